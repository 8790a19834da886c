// An advert of the phone's, over the whole game. That stands still meanwhile, and with it all that moves by itself: the time
// is told by Pass().
#pragma once
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"

class UIPanel_PhoneAdvert : public TouchItem {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(QString, heading, SetHeading)
    LOOK(QString, text, SetText)
    LOOK(QString, yes, SetYes) // on the button that is there once it is over
    LOOK(double, seconds, SetSeconds)
    LOOK(double, watched, SetWatched) // so many of them
    REF(UiButton, cross)
    REF(UiButton, go)
    REF(UiBar, bar)
public:
    std::function<void(bool toItsEnd)> onAnswer; // once
    void Pass(double seconds);

    void onCreated() override;

signals:
    void lookChanged();
};
