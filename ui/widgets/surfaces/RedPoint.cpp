#include "ui/widgets/surfaces/RedPoint.h"
#include "sdk/core/time/TimerSystem.h"

REGISTER(RedPoint)

static auto& everySecond() { return Quelto::TimerSystem::Instance().OnUpdatePerSecond; }

void RedPoint::Ask(std::function<QString()> question)
{
    m_question = std::move(question);
    Refresh();
}

void RedPoint::onEnabled()
{
    RedPointAnimation::onEnabled();
    everySecond().listen(this, &RedPoint::Refresh);
    Refresh();
}

void RedPoint::onDisabled()
{
    RedPointAnimation::onDisabled();
    everySecond().forget(this);
}

Nudge::Pose RedPoint::At(double seconds) const
{
    return m_bounces && IsShown() ? RedPointAnimation::At(seconds) : Pose();
}

void RedPoint::Refresh()
{
    const QString text = m_question ? m_question() : QString();
    item()->setOpacity(!text.isEmpty()); // not setVisible(): a hidden dot would never ask again
    if (!text.isEmpty())
        item()->setProperty("text", text);
}
