// What the game reports of itself, by the names that its features use. Nothing that goes wrong here reaches the caller.
#pragma once
#include "sdk/core/reports/AnalyticsUtils.h"

namespace AnalyticsUtil {

using To = Quelto::AnalyticsUtils;

inline constexpr auto trackMainLine = &To::TrackMainLine;             // label, value
inline constexpr auto recordCoreAction = &To::RecordCoreAction;       // label, how many more
inline constexpr auto commitCoreAction = &To::CommitCoreAction;       // label
inline constexpr auto trackActivityStart = &To::TrackActivityStart;   // label, catalogue
inline constexpr auto trackActivityStep = &To::TrackActivityStep;     // label, step
inline constexpr auto trackActivityEnd = &To::TrackActivityEnd;       // label
inline constexpr auto trackActivityEvent = &To::TrackActivityEvent;   // label, catalogue, value, whether it was bought
inline constexpr auto earnVirtualCurrency = &To::EarnVirtualCurrency; // currency, reason, amount, balance after it
inline constexpr auto trackScreenStart = &To::TrackScreenStart;       // the screen's name
inline constexpr auto trackScreenEnd = &To::TrackScreenEnd;
inline constexpr auto TrackRetentionStep = &To::TrackRetentionStep; // a tutorial step's id and name

inline void spendVirtualCurrency(const QString& currency, const QString& reason, int amount, int balance)
{
    To::SpendVirtualCurrency(currency, reason, amount, balance);
}

}
