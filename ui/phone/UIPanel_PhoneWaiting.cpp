#include "ui/phone/UIPanel_PhoneWaiting.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_PhoneWaiting)

void UIPanel_PhoneWaiting::onEnabled()
{
    stage().takeFingerFrom(stage().canvas); // a finger that was down before can't press anything either
    motion::turn(hourglass);
    setOpacity(0); // mostly the answer comes before the hourglass has to be seen
    motion::play(tw::fade(this, 1, .2), this)->delay = .25;
}
