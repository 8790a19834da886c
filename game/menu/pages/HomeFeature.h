// The buttons at the sides of the home page: one row for each feature, in HomeFeature.cpp.
#pragma once
#include "base/TimeManager.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QStringList>
#include <functional>

struct HomeFeature {
    enum Side { Left, Right };
    struct Text : std::function<QString()> { // the same for ever, or asked for anew each second
        using function::function;
        Text(const char* always) : function([=] { return always; }) {}
    };

    QString name; // for lessons: "UI_MainMenu/follow"
    Side side;
    Text picture;
    Text label; // its key
    std::function<bool()> isOpen;
    std::function<void()> open; // a tap

    std::function<QDateTime()> end = {};            // counts down in place of the label, and with it the button goes
    QDateTime (*now)() = TimeManager::ServerUtcNow; // the clock of that end: the one that `isOpen` asks, too
    std::function<QString()> news = {};             // the dot: "!", "3"; empty: none
    std::function<UiRamp()> ramp = [] { return palette().cream; };

    bool IsShown() const;
    static QList<HomeFeature>& All(); // from top to foot: first what can be played
};
