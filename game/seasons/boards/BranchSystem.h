// The seasons of the fair: three days each, on a board of their own, whose points open a track of gifts. Another one begins with
// the first start of the game on the day after, never in play. What was reached and not claimed in time is given by itself.
//
//   auto& season = BranchSystem::Instance();
//   if (season.CanEnter(season.Board()))
//       season.EnterGame(season.Board());
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "game/seasons/boards/BranchControlDefinition.h"
#include "game/seasons/boards/PointsBoard.h"

class BranchSystem : public PointsBoard {
public:
    static BranchSystem& Instance();
    void InitBranchSystem();       // at the start: looks whether it is time for another season
    void WelcomePlayer(int level); // whom it has waited for: all its days are his
    void FillTrack();              // the album of cards has begun, or is over: the gifts are others
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    // ---- The season that is there. It may be over: see IsRunning()
    const BranchControlDefinition* CurBranchDef() const; // null: none
    MergeLevelType Board() const;                        // none: none
    Saved<bool> isStallDone { "Is_Show_Branch" };        // its stall says so, until the player has closed it

    // ---- The one that ended, if the player could play it and has claimed nothing: it owes a consolation
    bool HasConsolation() const;
    const BranchControlDefinition* GetLastBranchControl() const;
    Rewards LastRewardList() const; // all that it would have given
    static Rewards GuaranteedRewards();
    void PayConsolation(QPointF from); // once

    // ---- Its board
    bool Serves(MergeLevelType type) const override { return IsBranch(type); }
    bool IsOpen(MergeLevelType type) const override; // it can be played, and has something left to give
    QString Title(MergeLevelType type) const override;
    QDateTime End(MergeLevelType type) const override;
    QList<BoardOrder> Open(MergeLevelType type) const override; // of the first three seasons
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;
    BoardScore Score(MergeLevelType type) const override; // its target is the next gift that wasn't claimed
    void AddScore(MergeLevelType type, int points) override;
    Rewards Prizes(MergeLevelType type) const override; // of that gift
    void ShowPanel(MergeLevelType type) override;       // the track; where there are orders, their list

    bool IsRunning(MergeLevelType board) const override;
    int OpenLevel() const override;
    int ReturnCurScore(MergeLevelType board) const override;
    const RewardLadder& Track(MergeLevelType board) const override;
    bool IsRare(MergeLevelType board, int goalPoint, int reward) const override;
    bool ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from) override;

private:
    bool IsCurrent(MergeLevelType board) const { return board != MergeLevelType::none && board == Board(); }
    bool IsWon() const;    // all of it was claimed
    bool IsMissed() const; // it is over, and nothing was
    void CheckSeason();
    void GoBack();
    void Leave();
    void KeepForReturn();
    void GiveLeft();
    void BeginSeason();
    void TakeUp(const Json& data);

    RewardLadder m_track;
    Saved<int> m_version { "currentVerson" }, m_lastVersion { "lastVerson" }, m_points { "Branch_Point" };
    Saved<int> m_branchVersion { "Branch_Version" }, m_loopCount { "Branch_LoopCount" }; // only kept, and copied
    Saved<QDateTime> m_start { "CurVersionTime" };
    Saved<QStringList> m_tasks { "Branch_CurTasks" }; // ids of the open orders
    // The season before this one as the cloud copy has it, or this one on its first day, by another clock.
    Saved<QString> m_before { "Branch_Before" };
};
