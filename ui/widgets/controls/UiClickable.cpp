/*
 * Answers a press with motion and a taken click with a sound and an entry in lastClick(), and
 * holds two tests for where a finger is.
 */
#include "ui/widgets/controls/UiClickable.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QPointerEvent>

REGISTER(UiClickable)

void UiClickable::onHeld(bool held)
{
    if (onClick)
        motion::press(this, held);
}

bool UiClickable::takesClick()
{
    constexpr double pause = .5;
    if (onClick) {
        const double now = loop().unscaledTime;
        lastClick() = { this, now, now + pause };
        AudioManager::PlayEffect(&AudioClipSO::Button);
    }
    return true;
}

LastClick& lastClick() { return single<LastClick>(); }

bool IsInReach(const QQuickItem* item, const QPointF& point)
{
    constexpr double reach = 110;
    // An item 60 wide gets (110 - 60) / 2 = 25 more on either side, one of 110 or wider gets none.
    const double x = std::max(0., (reach - item->width()) / 2), y = std::max(0., (reach - item->height()) / 2);
    const QPointF origin = item->transformOriginPoint();
    // The point comes in the item's unscaled coordinates. At scale 2, a point 10 from the origin
    // is seen 20 from it, and that distance is tested against the resting size.
    const QPointF atRest = origin + (point - origin) * std::max(1., item->scale());
    return item->boundingRect().adjusted(-x, -y, x, y).contains(atRest);
}

bool IsTouchBeside(const QQuickItem* item, QEvent* windowEvent)
{
    if (!windowEvent->isPointerEvent())
        return false;
    const auto* touch = static_cast<QPointerEvent*>(windowEvent);
    return touch->isBeginEvent() && !item->contains(item->mapFromScene(touch->points().first().scenePosition()));
}
