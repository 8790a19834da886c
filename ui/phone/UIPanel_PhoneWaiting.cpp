#include "ui/phone/UIPanel_PhoneWaiting.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_PhoneWaiting)

void UIPanel_PhoneWaiting::onEnabled() { motion::turn(hourglass); }
