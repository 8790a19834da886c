// Samples to begin a weekend's event from. No feature uses them.
// Each joins the player to a board, sends the player's scores and claims the reward. The second one tells more of its
// players than their scores.
#pragma once
#include "sdk/cloud/activity/ActivityBase.h"
#include "sdk/cloud/social/LeaderboardSystem.h"

namespace Quelto {

// The common course of both samples: Join asks for the board, and its answer sets the state that
// lets the update, request and claim calls through. Before that answer, and after a failed one,
// those calls do nothing. The callbacks write into this object, so it has to live until the
// answers have come.
template <class Player, class Member> class SampleActivity : public Activity::ActivityBase {
    using State = Activity::ActivityModuleState;
    using Board = std::optional<Quelto::LeaderboardData<Member>>;

public:
    Player PlayerData;
    Board LeaderboardData;
    State CloudFunctionState() const { return m_cloudFunctionState; }

    void InitActivity(const QString&) override { SetInitState(State::Success); } // a real one reads its dates here
    virtual void InitLeaderboardAsync() = 0;
    void UpdateLeaderBoardAsync()
    {
        if (IsJoined())
            boards.UpdateLeaderboardAsync(CloudFuncParams_Update { Event(), 1 });
    }
    void RequestLeaderBoardAsync_Group()
    {
        // The answer replaces the whole board. An empty one makes IsJoined false, so later calls
        // do nothing until a new Join brings a board.
        if (IsJoined())
            boards.RequestLeaderboardAsync_Group(Event(), [this](const Board& board) { LeaderboardData = board; });
    }
    void ClaimLeaderBoardAsync()
    {
        if (IsJoined())
            boards.ClaimLeaderboardAsync_Group(
                Event(), [this](LeaderboardSystem::ClaimResult, const Player& player, const Board& board) {
                    // Player and board are taken over whatever the result of the claim is.
                    PlayerData = player; // a real one pays here, after a Success
                    LeaderboardData = board;
                });
    }

protected:
    // Takes params of any type derived from CloudFuncParams_Init, so the second sample can send
    // its level along.
    void Join(const std::derived_from<CloudFuncParams_Init> auto& params)
    {
        boards.InitLeaderboardAsync(
            params,
            [this](const Player& player, const Board& board) {
                PlayerData = player;
                LeaderboardData = board;
                m_cloudFunctionState = State::Success;
            },
            [this](const QString&) { m_cloudFunctionState = State::Error; });
    }

private:
    // Both are needed: the state can be Success with an empty board, and Event reads the board
    // without a check.
    bool IsJoined() const { return m_cloudFunctionState == State::Success && LeaderboardData; }
    CloudFuncParamsCore Event() const { return { LeaderboardData->EventType(), LeaderboardData->EventID() }; }

    LeaderboardSystem& boards = LeaderboardSystem::Instance();
    State m_cloudFunctionState = State::None;
};

struct SampleActivity_WeekendActivity : SampleActivity<LeaderboardPlayerDataBase, LeaderboardMemberDataBase> {
    void InitLeaderboardAsync() override
    {
        Join(CloudFuncParams_Init { { "weekend_activity", "weekend_activity_1" }, 50, "player1", "avatar1" });
    }
};

template <class Record> struct WithLevel : Record {
    int Level = 0;
    void Members(auto& member)
    {
        // This method hides the record's own Members, so without this call only the level would be
        // visited.
        Record::Members(member);
        member("level", Level);
    }
};
using CloudFuncParams_CustomInit = WithLevel<CloudFuncParams_Init>;
using LeaderboardCustomPlayerData = WithLevel<LeaderboardPlayerDataBase>;
using LeaderboardCustomMemberData = WithLevel<LeaderboardMemberDataBase>;

struct SampleActivity_WeekendActivityWithCustomData
    : SampleActivity<LeaderboardCustomPlayerData, LeaderboardCustomMemberData> {
    void InitLeaderboardAsync() override
    {
        // The inner braces fill CloudFuncParams_Init; the last number, 100, is the Level.
        Join(CloudFuncParams_CustomInit {
            { { "weekend_activity", "weekend_activity_1" }, 0, "player1", "avatar1", 0, 50 }, 100 });
    }
};

}
