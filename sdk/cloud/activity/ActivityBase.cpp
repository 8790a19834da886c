/*
 * Takes a timed activity through its rounds. EnterRound checks the settings, the saved data and
 * the window in that order, and its result becomes the activity's state, which listeners are told
 * of. Entering a round also sets a timer that has ActivitySystem open the activity again.
 */
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto::Activity {
using enum ActivityModuleState;

ActivityModuleState ActivityBase::InitState() const
{
    const auto all = ActivitySystem::Instance().InitState();
    return all == Success ? m_state : all;
}

void ActivityBase::SetInitState(ActivityModuleState state)
{
    m_state = state;
    OnActivityStateChanged();
}

bool ActivityBase::OpenRound(const ActivityConfigBase& config, ActivityDataBase& data)
{
    // The timer of the round before must not fire once the activity is closed or faulty.
    m_round.reset();
    SetInitState(EnterRound(config, data));
    return m_state == Success;
}

ActivityModuleState ActivityBase::EnterRound(const ActivityConfigBase& config, ActivityDataBase& data)
{
    if (config.LoadState != Success)
        return config.LoadState;
    data.LoadFromLocal();
    if (data.LoadState != Success)
        return Error;
    const QDateTime now = TimerSystem::ServerUtcNow();
    if (!config.Window.Holds(now))
        return Closed;
    const QDateTime end = config.Window.At(config.Window.Round(now)).end;
    // A saved end of 8 January is past on the 13th, so the data is cleared. On the 6th, with the
    // end moved to the 9th, the data stays and only its date changes.
    if (!data.EndDate.isValid() || data.EndDate < now)
        data.Clear();
    if (data.EndDate != end) { // where only the end was moved, the round goes on
        data.EndDate = end;
        data.SaveToLocal();
    }
    RefreshAfter(end);
    return Success;
}

void ActivityBase::RefreshAfter(const QDateTime& end)
{
    m_round = std::make_unique<QObject>();
    if (end >= TimerSystem::ServerUtcNow())
        // A millisecond later, since no round holds at the end itself.
        TimerSystem::Instance().AddTimer(end.addMSecs(1), m_round.get(), [this] {
            // This state must come first, as RefreshActivity(false) passes over activities without
            // it.
            SetInitState(NeedRefresh);
            ActivitySystem::Instance().RefreshActivity(false);
        });
}
}
