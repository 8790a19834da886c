// The buttons of the home page: one row for each feature, in HomeFeature.cpp. They stand at both sides of the page.
// What is only for sale lies on the market stall, which is a button itself; a single offer stands in the stall's place.
#pragma once
#include "base/TimeManager.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QStringList>
#include <functional>

struct HomeFeature {
    enum Place { Left, Right, Stall };
    struct Text : std::function<QString()> { // a text that never changes, or is asked for anew each second
        using function::function;
        Text(const char* always) : function([=] { return always; }) {}
    };

    QString name; // for lessons: "UI_MainMenu/follow"
    Place place;
    Text picture;
    Text label; // the text's key, or a text from afar
    std::function<bool()> isOpen;
    std::function<void()> open; // called by a tap

    std::function<QDateTime()> end = {};            // counts down in place of the label; then the button goes
    bool keepsLabel = false;                        // the label stands below the countdown
    QDateTime (*now)() = TimeManager::ServerUtcNow; // the clock for `end`: the one that `isOpen` asks, too
    std::function<QString()> news = {};             // the dot: "!", "3"; empty: none
    std::function<UiRamp()> ramp = [] { return palette().cream; };

    bool IsShown() const;
    bool IsOnPage() const;                     // IsShown, and not on the stall
    static QList<HomeFeature>& All();          // from top to foot: first what can be played
    static QList<const HomeFeature*> OnSale(); // what could lie on the stall now
};
