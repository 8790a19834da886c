/*
 * Turns the name of a reward group into the rewards it stands for: the remote value of that name
 * is parsed as a JSON list of texts and kept in group_rewards, and one entry can be drawn from it
 * by chance.
 */
#include "sdk/core/config/RemoteConfigGroupReward.h"
#include "engine/data/Json.h"
#include "engine/run/Random.h"
#include "engine/wiring/Single.h"
#include "sdk/core/config/RemoteConfigSystem.h"

namespace Quelto {
RemoteConfigGroupReward& RemoteConfigGroupReward::Instance() { return single<RemoteConfigGroupReward>(); }

QStringList RemoteConfigGroupReward::TryGetGroupRewardList(const QString& groupName)
{
    if (!groupName.startsWith(GROUP_REWARD_LIST))
        return {};
    if (const auto known = group_rewards.constFind(groupName); known != group_rewards.cend())
        return *known;
    const QString value = RemoteConfigSystem::Instance().GetRemoteConfig_String(groupName);
    if (value.isEmpty())
        return {};

    Json::Fault fault;
    const Json list = Json::parse(value.toUtf8(), &fault);
    const auto& names = list.array();
    // One entry that isn't text rejects the whole list: ["a", 5] gives no rewards at all, not just
    // "a".
    if (!list.isArray() || !std::all_of(names.begin(), names.end(), [](const Json& name) { return name.isText(); })) {
        qCritical("the remote value %s is no list of rewards. %s", qPrintable(groupName), fault.what.c_str());
        return {};
    }
    QStringList rewards;
    for (const Json& name : names)
        rewards << name.toQString();
    // An empty list isn't kept, so the next call asks for the remote value again.
    if (!rewards.isEmpty())
        group_rewards[groupName] = rewards;
    return rewards;
}

QString RemoteConfigGroupReward::TryGetOneInGroupReward_ByRandom(const QString& groupName)
{
    const QStringList rewards = TryGetGroupRewardList(groupName);
    // An empty list has no valid index; value() then gives an empty text, where operator[] would
    // read out of range.
    return rewards.value(chance().below(rewards.size()));
}
}
