// What the service of InvitePlayerSystem knows of a player. No feature uses it yet.
// That is who invited the player, whom the player invited and where they stand in the tree, and what the two of a pair
// have given for the reward that both get. Derive your own profile as FriendsData.h shows it.
#pragma once
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/PlainName.h"
#include "sdk/core/data/RewardPack.h"

namespace Quelto {

struct InvitePlayerProfile {
    QDateTime joinDate;
    QString name, avatar;
    int level = 0;

    void Members(auto& member)
    {
        member("join", joinDate);
        member("name", name, PlainNameJsonConverter());
        member("avatar", avatar);
        member("level", level);
    }
};

struct InvitePlayerTreeDonate { // an inviter and the invited player, and what they gave so far
    struct ItemPack {
        QString name;
        float num = 0;
        void Members(auto& member)
        {
            member("name", name);
            member("num", num);
        }
    };

    QString inviter_uid, invitee_uid;
    QString donate_inviter_uid, donate_invitee_uid;
    float progress = 0;
    bool claim_inviter = false, claim_invitee = false; // whether each has taken the reward
    ItemPack task_Inviter, task_Invitee;
    QList<ItemPack> reward_Inviter, reward_Invitee;
    int streak = 0;
    QString lastDonate_uid;
    QDateTime streakEnd;

    void Members(auto& member)
    {
        member("inviter_uid", inviter_uid);
        member("invitee_uid", invitee_uid);
        member("donate_inviter", donate_inviter_uid);
        member("donate_invitee", donate_invitee_uid);
        member("progress", progress);
        member("claim_inviter", claim_inviter);
        member("claim_invitee", claim_invitee);
        member("task_inviter", task_Inviter);
        member("task_invitee", task_Invitee);
        member("reward_inviter", reward_Inviter);
        member("reward_invitee", reward_Invitee);
        member("streak", streak);
        member("last_donate_uid", lastDonate_uid);
        member("streak_end", streakEnd);
    }
};

struct ClaimLevelState {
    bool HasClaimed = false, ShowTip = false;
    void Members(auto& member)
    {
        member("claim", HasClaimed);
        member("tip", ShowTip);
    }
};

template <std::derived_from<InvitePlayerProfile> Profile = InvitePlayerProfile> struct InvitePlayerFriends {
    QString uid;
    Profile profile;
    bool ShowJoinTip = false;
    QString assignnedPosition; // the friend's place in the tree
    bool hasAssignned = false;
    QMap<QString, ClaimLevelState> claimedLevel;

    void Members(auto& member)
    {
        member("uid", uid);
        member("profile", profile);
        member("join_tip", ShowJoinTip);
        member("assign_pos", assignnedPosition);
        member("assign", hasAssignned);
        member("level", claimedLevel);
    }
};

struct LevelProgressReward {
    int level = 0;
    std::optional<RewardPackContainer> rewards;
    void Members(auto& member)
    {
        member("level", level);
        member("rewards", rewards, RewardPackContainerJsonConverter());
    }
};

struct InvitePlayerFruit {
    int total_count = 0, claim_count = 0;
    QDateTime lastClaimDate;
    void Members(auto& member)
    {
        member("total_count", total_count);
        member("claim_count", claim_count);
        member("last_claim", lastClaimDate);
    }
};

template <std::derived_from<InvitePlayerProfile> Profile = InvitePlayerProfile> struct InvitePlayerData {
    Profile profile;
    QString tag; // for others to enter
    QString inviter_uid;
    Profile inviterProfile;
    std::optional<InvitePlayerTreeDonate> inviterDonate;
    QMap<QString, InvitePlayerTreeDonate> donate;
    std::optional<RewardPackContainer> assign_reward;
    QList<LevelProgressReward> levelProgressRewards;
    int donate_max = 0; // the progress at which both get their reward
    std::optional<RewardPackContainer> donate_max_reward;
    InvitePlayerFruit fruitInfo;
    QMap<QString, InvitePlayerFriends<Profile>> friends;

    bool HasAssignedByInviter() const { return inviterDonate.has_value(); }
    void Members(auto& member)
    {
        member("profile", profile);
        member("tag", tag);
        member("inviter_uid", inviter_uid);
        member("inviter_profile", inviterProfile);
        member("inviter_donate", inviterDonate);
        member("donate", donate);
        member("assign_reward", assign_reward, RewardPackContainerJsonConverter());
        member("level_progress_reward", levelProgressRewards);
        member("donate_max", donate_max);
        member("donate_max_reward", donate_max_reward, RewardPackContainerJsonConverter());
        member("fruit", fruitInfo);
        member("friends", friends);
    }
};

}
