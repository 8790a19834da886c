#include "ui/widgets/UiClickable.h"
#include "base/AudioManager.h"
#include "ui/widgets/UiMotion.h"

void UiClickable::onHeld(bool held)
{
    if (onClick)
        motion::press(this, held);
}

bool UiClickable::takesClick()
{
    if (onClick)
        AudioManager::PlayEffect(&AudioClipSO::Button);
    return true;
}
