// What a phone shows over a game: its store, an advert, a sign-in. Plain, and gone with the answer.
#pragma once
#include "engine/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/paint/UiPainted.h"
#include "ui/widgets/popup/UiPopup.h"
#include "ui/widgets/surfaces/UiBar.h"

class UIPanel_PhoneDialog : public Node {
    Q_OBJECT
    LOOK(QString, title, SetTitle)
    LOOK(QString, picture, SetPicture)
    LOOK(QString, heading, SetHeading)
    LOOK(QString, text, SetText)
    LOOK(QString, yes, SetYes) // on the buttons; an empty one isn't there
    LOOK(QString, no, SetNo)
    LOOK(double, seconds, SetSeconds) // an advert: it can't be answered with yes before
    LOOK(bool, asksName, SetAsksName) // with a line to write in
    REF(UiPopup, popup)
    REF(UiButton, agree)
    REF(UiButton, refuse)
    REF(UiField, field)
    REF(UiBar, bar)
public:
    std::function<void(bool yes, const QString& name)> onAnswer; // once
    void Open(const QString& name = {});

    void onCreated() override;
    void onTick(double) override;

signals:
    void lookChanged();

private:
    bool IsOver() const;
    double m_since = 0;
    bool m_agreed = false;
};
