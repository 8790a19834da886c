#include "game/shell/rewards/OwedRewards.h"
#include "base/SaveUtils.h"
#include "game/shell/GameManager.h"

static constexpr auto saveKey = "OwedRewards";

OwedRewards::OwedRewards()
{
    const Json saved = Json::parse(SaveUtils::GetString(saveKey).toUtf8());
    for (const Json& one : saved.array()) {
        Parcel parcel { ++m_lastId, {}, one["season"].toQString(), MergeLevelType(one["board"].toInt()) };
        for (const Json& reward : one["rewards"].array())
            parcel.rewards << MergeRewardItem { reward["name"].toQString(), int(reward["num"].toInt()) };
        m_parcels << parcel;
    }
}

void OwedRewards::Save() const
{
    Json all = Json::Array();
    for (const auto& parcel : m_parcels) {
        Json rewards = Json::Array();
        for (const auto& reward : parcel.rewards)
            rewards.add(Json::Object { { "name", reward.name }, { "num", reward.num } });
        all.add(Json::Object {
            { "season", parcel.season }, { "board", int(parcel.levelType) }, { "rewards", std::move(rewards) } });
    }
    SaveUtils::SetString(saveKey, QString::fromStdString(all.write()));
}

int OwedRewards::Owe(const Rewards& rewards, const QString& season, MergeLevelType levelType)
{
    Rewards sorted;
    for (const bool currencies : { false, true })
        for (const auto& reward : rewards) {
            if (!reward.IsValidReward() || reward.IsCurrency() != currencies)
                continue;
            const auto same
                = std::find_if(sorted.begin(), sorted.end(), [&](auto& other) { return other.name == reward.name; });
            if (same == sorted.end())
                sorted << MergeRewardItem { reward.name, reward.num };
            else
                same->num = int(std::min<qint64>(qint64(same->num) + reward.num, std::numeric_limits<int>::max()));
        }
    m_parcels << Parcel { ++m_lastId, sorted, season, levelType };
    Save();
    return m_lastId;
}

OwedRewards::Parcel* OwedRewards::Find(int id)
{
    const auto found = std::find_if(m_parcels.begin(), m_parcels.end(), [&](auto& parcel) { return parcel.id == id; });
    return found == m_parcels.end() ? nullptr : &*found;
}

const OwedRewards::Parcel* OwedRewards::Find(int id) const { return const_cast<OwedRewards*>(this)->Find(id); }

void OwedRewards::Give(int id, const QString& name, int num)
{
    auto* parcel = Find(id);
    if (!parcel)
        return;
    const auto reward = std::find_if(
        parcel->rewards.begin(), parcel->rewards.end(), [&](auto& one) { return one.name == name; });
    if (reward == parcel->rewards.end())
        return;
    const MergeRewardItem given { name, std::min(num, reward->num) };
    const QString season = parcel->season;
    const auto levelType = parcel->levelType;
    reward->num -= given.num;
    if (!reward->num)
        parcel->rewards.erase(reward);
    if (parcel->rewards.isEmpty())
        m_parcels.removeIf([&](auto& one) { return one.id == id; });
    Save();
    GameManager::Instance().Grant(given, season, levelType);
}

void OwedRewards::GiveAll(int id)
{
    while (const auto* parcel = Find(id)) {
        const MergeRewardItem reward = parcel->rewards.first();
        Give(id, reward.name, reward.num);
    }
}

void OwedRewards::GiveAll()
{
    for (const auto& parcel : QList(m_parcels))
        GiveAll(parcel.id);
}
