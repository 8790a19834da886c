#include "ui/input/InputControl.h"
#include "engine/Stage.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QPointerEvent>

void InputControl::onCreated() { stage().window.installEventFilter(this); }

bool InputControl::eventFilter(QObject*, QEvent* event)
{
    if (!event->isPointerEvent())
        return false;
    const auto* touch = static_cast<QPointerEvent*>(event);
    const bool ends = touch->isEndEvent() || event->type() == QEvent::TouchCancel;
    m_now.isDown = !ends && (m_now.isDown || touch->isBeginEvent());
    if (touch->pointCount())
        m_now.place = stage().windowToCanvas(touch->points().first().scenePosition());
    return false;
}

bool InputControl::IsActive() const
{
    // TODO(promotion): nor while the promotion of another game covers this one
    return !m_rests && UISystem::Instance().IsOnlyShowMainMenuUI() && !UI_TutorManager::Instance().IsTutoring();
}

void InputControl::onLate(double)
{
    constexpr double judgeDistance = 10;
    m_rests = m_rests && m_now.isDown;
    const auto [isDown, place] = m_now;
    const Finger before = std::exchange(m_before, m_now);
    if (!IsActive())
        m_before = {}; // a finger that is still there then comes down anew
    else if (isDown != before.isDown) {
        m_isStill = isDown;
        (isDown ? EVENT_MOUSE_DOWN : EVENT_MOUSE_UP)(place);
    } else if (m_isStill)
        m_isStill = QLineF(before.place, place).length() <= judgeDistance;
    else if (isDown)
        EVENT_MOUSE_DRAG(place - before.place);
}
