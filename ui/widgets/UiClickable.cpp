/*
 * Gives clickable widgets their press movement and click sound, both only when onClick is set, and
 * tells when a touch begins beside an item.
 */
#include "ui/widgets/UiClickable.h"
#include "base/AudioManager.h"
#include "ui/widgets/UiMotion.h"
#include <QPointerEvent>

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

bool IsTouchBeside(const QQuickItem* item, QEvent* windowEvent)
{
    if (!windowEvent->isPointerEvent())
        return false;
    const auto* touch = static_cast<QPointerEvent*>(windowEvent);
    // Only the beginning of a touch counts, judged by its first point.
    return touch->isBeginEvent() && !item->contains(item->mapFromScene(touch->points().first().scenePosition()));
}
