#include "ui/widgets/words/ClockItem.h"
#include "base/MyTimer.h"

REGISTER(ClockItem)

void ClockItem::RefreshEndTime(const QDateTime& endtime, Now now)
{
    m_isCountDown = false;
    m_endtime = endtime;
    m_now = now;
    Follow();
}

void ClockItem::SetEndSecond(double add, bool pause, std::function<void()> endCB)
{
    m_isCountDown = true;
    m_leftTime = add;
    m_isPause = pause;
    m_endCB = std::move(endCB);
    Follow();
}

void ClockItem::Follow()
{
    auto& second = Quelto::TimerSystem::Instance().OnUpdatePerSecond;
    second.forget(this);
    second.listen(this, &ClockItem::UpdataTime);
    UpdataTime();
}

void ClockItem::UpdataTime()
{
    if (!m_isCountDown) {
        const qint64 left = m_now().msecsTo(m_endtime);
        m_text = m_endtime.isValid() && left >= 0
            ? MyTimer::ReturnTextUntilSecond_MaxShowTwo(std::chrono::milliseconds(left))
            : over;
        emit changed();
        return;
    }
    if (!m_isPause)
        m_leftTime -= 1;
    m_text = MyTimer::ReturnTextUntilSecond_MaxShowTwo(m_leftTime);
    emit changed();
    if (m_leftTime <= 0)
        if (const auto endCB = std::exchange(m_endCB, {}))
            endCB();
}
