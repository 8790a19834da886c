#include "ui/phone/UIPanel_PhoneWaiting.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_PhoneWaiting)

void UIPanel_PhoneWaiting::onEnabled()
{
    stage().takeFingerFrom(stage().canvas); // one that was down before presses nothing either
    motion::turn(hourglass);
    setOpacity(0); // mostly the answer is there before anybody has to see it
    motion::play(tw::fade(this, 1, .2), this)->delay = .25;
}
