// A reward whose name begins with "group_" stands for a list of rewards among the remote values, and becomes one of
// them by chance.
#pragma once
#include <QHash>
#include <QStringList>

namespace Quelto {
class RemoteConfigGroupReward {
public:
    static constexpr const char* GROUP_REWARD_LIST = "group_";

    static RemoteConfigGroupReward& Instance();
    QStringList TryGetGroupRewardList(const QString& groupName); // empty: no such group
    QString TryGetOneInGroupReward_ByRandom(const QString& groupName);

private:
    QHash<QString, QStringList> group_rewards; // a group that was read stays as it is until the game ends
};
}
