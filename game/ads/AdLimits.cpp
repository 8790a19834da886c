#include "game/ads/AdLimits.h"
#include "base/TimeManager.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/ConvertExtensions.h"

using Quelto::ConvertExtensions::Int;

int AdLimits::LeftWatchADTime() const
{
    if (m_hourBegan < 1)
        return 0;
    constexpr int hour = 3600;
    const auto left = TimeManager::UtcNow().secsTo(SaveUtils::FromTicks(m_hourBegan).addSecs(hour));
    return left < 0 || left > hour ? 0 : int(left); // more than an hour: the clock was ahead and has been set right
}

AdLimits::Counts AdLimits::Left() const
{
    if (LeftWatchADTime() > 0)
        return { m_all, Json::parse(m_of->toUtf8()) };
    auto& remote = Quelto::RemoteConfigSystem::Instance();
    const int all = remote.GetRemoteConfig_Int("reward_ads_times");
    Counts fresh { all < 1 ? 25 : all,
        Json::Object { { "ClearItemCD", 2 }, { "Energy", 4 }, { "dailydeals_needle", 5 } } };
    const Json limits = Json::parse(remote.GetRemoteConfig_String("ads_limit").toUtf8());
    for (const auto& [purpose, count] : limits.object())
        fresh.of.set(purpose, Int(count));
    return fresh;
}

bool AdLimits::HasAdTimes(const QString& purpose) const
{
    const auto left = Left();
    const Json* own = left.of.find(purpose.toStdString());
    return left.all > 0 && (!own || own->toInt() > 0);
}

void AdLimits::MinusAdTimes(const QString& purpose)
{
    auto left = Left();
    bool begins = LeftWatchADTime() == 0;
    if (const Json* own = left.of.find(purpose.toStdString())) {
        const int rest = int(own->toInt()) - 1;
        left.of.set(purpose.toStdString(), rest);
        begins |= purpose == "Energy" && rest < 1; // the last advert for energy begins the hour anew
    }
    if (begins)
        m_hourBegan = SaveUtils::Ticks(TimeManager::UtcNow());
    m_all = left.all - 1;
    m_of = QString::fromStdString(left.of.write());
}
