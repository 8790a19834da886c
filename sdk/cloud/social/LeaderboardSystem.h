// Boards of timed events, on which players compare their scores. No feature uses them yet.
// A player joins with a score and meets a group of others, sends later scores, looks how the group, friends, the team
// or everybody stands, and claims a reward at the end. SampleActivity_WeekendActivity.h shows such an event.
#pragma once
#include "sdk/cloud/social/LeaderboardData.h"
#include "sdk/cloud/social/SocialClient.h"

namespace Quelto {

struct CloudFuncParamsCore { // nothing is sent if one of the two is missing
    QString eventType, eventID;

    bool IsComplete() const { return !eventType.isEmpty() && !eventID.isEmpty(); }
    void Members(auto& member)
    {
        member("event_type", eventType);
        member("event_id", eventID);
    }
};

QString CurrentRegion(); // the phone's region, such as "Norway"

struct CloudFuncParams_Init : CloudFuncParamsCore {
    int score = 0;
    QString playerName;
    std::optional<QString> playerAvatar;
    int userLayer = 0, membersCount = 0;
    QString region = CurrentRegion();

    void Members(auto& member)
    {
        CloudFuncParamsCore::Members(member);
        member("score", score);
        member("name", playerName);
        member("avatar", playerAvatar);
        member("region", region);
        member("members_count", membersCount);
        member("user_layer", userLayer);
    }
};

struct CloudFuncParams_Refresh : CloudFuncParamsCore {
    QString playerName, playerAvatar;
    void Members(auto& member)
    {
        CloudFuncParamsCore::Members(member);
        member("name", playerName);
        member("avatar", playerAvatar);
    }
};

struct CloudFuncParams_Update : CloudFuncParamsCore {
    int score = 0;

    bool IsComplete() const { return CloudFuncParamsCore::IsComplete() && score >= 0; }
    void Members(auto& member)
    {
        CloudFuncParamsCore::Members(member);
        member("score", score);
    }
};

struct CloudFuncParams_Global : CloudFuncParamsCore {
    int membersCount = 0;
    QString region; // empty: the whole world

    void Members(auto& member)
    {
        CloudFuncParamsCore::Members(member);
        member("members_count", membersCount);
        member("region", region);
    }
};
struct CloudFuncParams_Region : CloudFuncParams_Global {
    CloudFuncParams_Region(const QString& eventType, const QString& eventID, int membersCount)
        : CloudFuncParams_Global { { eventType, eventID }, membersCount, CurrentRegion() }
    {
    }
};

class LeaderboardSystem : public SocialClient {
    using Player = LeaderboardPlayerDataBase;
    using Board = std::optional<LeaderboardData<>>;
    static constexpr std::array leaderboard { "leaderboard" };

public:
    enum class ClaimResult { Success, HasClaimed, Error };
    static constexpr const char* SnapMessage_Leaderboard = "leaderboard";

    static LeaderboardSystem& Instance();

    // For a game with functions of its own on the server: "mygame" calls "mygame-init" and so on.
    static void OverrideFunctionPrefix(const QString& func) { Instance().cloudFuncPrefix = func; }
    static QString CloudFunc_Learderboard_Init() { return Instance().cloudFuncPrefix + "-init"; }
    static QString CloudFunc_Learderboard_Refresh() { return Instance().cloudFuncPrefix + "-refresh"; }
    static QString CloudFunc_Learderboard_Get() { return Instance().cloudFuncPrefix + "-get"; }
    static QString CloudFunc_Learderboard_Update() { return Instance().cloudFuncPrefix + "-update"; }
    static QString CloudFunc_Learderboard_Claim() { return Instance().cloudFuncPrefix + "-claim"; }
    static QString CloudFunc_Learderboard_Friends() { return Instance().cloudFuncPrefix + "-friends"; }
    static QString CloudFunc_Learderboard_League() { return Instance().cloudFuncPrefix + "-league"; }
    static QString CloudFunc_Learderboard_Global() { return Instance().cloudFuncPrefix + "-global"; }

    const SocialCall<CloudFuncParams_Init, Player, Board> InitLeaderboardAsync { CloudFunc_Learderboard_Init,
        { "player", "leaderboard" }, {}, [this] { ListenForNotices(); } };
    const SocialCall<CloudFuncParams_Refresh, Player> RefreshPlayerProfileAsync { CloudFunc_Learderboard_Refresh,
        { "player" } };
    const SocialCall<CloudFuncParams_Update> UpdateLeaderboardAsync { CloudFunc_Learderboard_Update, {} };
    const SocialCall<CloudFuncParamsCore, ClaimResult, Player, Board> ClaimLeaderboardAsync_Group {
        CloudFunc_Learderboard_Claim, { "claim", "player", "leaderboard" }, { .message = AnswerFaults::Always }
    };
    const SocialCall<CloudFuncParamsCore, Board> RequestLeaderboardAsync_Group { CloudFunc_Learderboard_Get,
        leaderboard },
        RequestLeaderboardAsync_Friends { CloudFunc_Learderboard_Friends, leaderboard },
        RequestLeaderboardAsync_League { CloudFunc_Learderboard_League, leaderboard };
    const SocialCall<CloudFuncParams_Global, Board> RequestLeaderboardAsync_Global { CloudFunc_Learderboard_Global,
        leaderboard };
    const SocialCall<CloudFuncParams_Region, Board> RequestLeaderboardAsync_Region { CloudFunc_Learderboard_Global,
        leaderboard };

    // Raised once an InitLeaderboardAsync has succeeded: the player's rank in the group, by event.
    Signal<const QMap<QString, int>&> GroupRankChanged;

private:
    void ListenForNotices();

    QString cloudFuncPrefix = "leaderboard";
};

template <> struct PlainJson<LeaderboardSystem::ClaimResult> {
    static LeaderboardSystem::ClaimResult Read(const Json& claim);
};

}
