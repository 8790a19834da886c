#include "ui/widgets/UiClickable.h"
#include "engine/Sound.h"
#include "ui/widgets/UiMotion.h"

void UiClickable::onHeld(bool held)
{
    if (onClick)
        motion::press(this, held);
}

bool UiClickable::takesClick()
{
    if (onClick)
        sound().play("Button");
    return true;
}
