// An advert that the phone shows over the whole game. The game stands still meanwhile, so nothing moves by itself:
// Pass() tells the advert how much time has passed.
#pragma once
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"

class UIPanel_PhoneAdvert : public TouchItem {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(QString, heading, SetHeading)
    LOOK(QString, text, SetText)
    LOOK(QString, yes, SetYes) // text of the button that appears when the advert is over
    LOOK(double, seconds, SetSeconds)
    LOOK(double, watched, SetWatched) // how many of the seconds are over
    REF(UiButton, cross)
    REF(UiButton, go)
    REF(UiBar, bar)
public:
    std::function<void(bool toItsEnd)> onAnswer; // called once, when the player closes the advert
    void Pass(double seconds);

    void onCreated() override;

signals:
    void lookChanged();
};
