// The game's clocks. Days change at midnight, UTC.
//
// An end, and the question whether it has come, ask the same clock. What is earned or paid goes by ServerUtcNow(), like
// the "today" of a daily gift, price or limit; Quelto::TimerSystem tells when the next day begins:
//     if (!ExtensionTool::IsDateToday(lastGift, TimeManager::ServerUtcNow())) …
// Charges, cool-downs and what counts adverts go by UtcNow(), and TomorrowUtc() is the next midnight by that clock.
#pragma once
#include "engine/run/Service.h"
#include "sdk/core/time/TimerSystem.h"

class TimeManager : public Service {
    Q_OBJECT
public:
    static TimeManager& Instance();

    static QDateTime UtcNow() { return Quelto::TimerSystem::UtcNow(); } // the device's clock
    // The server's clock; the device's until the server's is known.
    static QDateTime ServerUtcNow() { return Quelto::TimerSystem::ServerUtcNow(); }
    static bool IsGetServerUtcSuccess() { return Quelto::TimerSystem::IsGetServerUtcSuccess(); }
    static void TryExcuteWithServerUtc(
        std::function<void()> successedCB, std::function<void()> failedCB = {}, int waitMilliseconds = 0);

    static QDateTime TomorrowUtc(); // the next midnight
    static std::chrono::milliseconds GetTomorrowRefreshTimeSpan();

    // A day by the player's own clock begins at this hour. While an instance exists, the game's event bus tells of
    // each.
    static constexpr int HourOfCossDay = 3;
    static constexpr auto LocalCrossDayEvent = "TimeManagerLocalCrossDayEvent";
    static bool IsCrossDay(
        const QDateTime& last, const QDateTime& now, bool couldBackCross = false, int hour = HourOfCossDay);
    static bool IsCrossDayLocal(const QDateTime& last, bool couldBackCross = false);

    void onTick(double seconds) override;

private:
    double m_sinceTest = 0;
    QDateTime m_lastTest = UtcNow();
};
