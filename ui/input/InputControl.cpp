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
    const auto& fingers = static_cast<QPointerEvent*>(event)->points();
    for (const auto& finger : fingers) {
        const bool isFirst = !m_now.isDown || fingers.size() == 1; // the phone may have kept the end of the one before
        const bool comes = isFirst && finger.state() == QEventPoint::Pressed;
        if (comes)
            m_id = finger.id();
        if (finger.id() == m_id) // further fingers don't count
            m_now = { (comes || m_now.isDown) && finger.state() != QEventPoint::Released,
                stage().windowToCanvas(finger.scenePosition()) };
    }
    m_now.isDown = m_now.isDown && event->type() != QEvent::TouchCancel;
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
