// The seasons of the fair: three days each, on a board of their own, whose points open a track of gifts. The next
// season begins when the game starts more than a day after the end, never in play. Gifts that were reached but not
// claimed in time are given when the game next starts.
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
    void InitBranchSystem();       // when the game starts: begins the next season if it is time
    void WelcomePlayer(int level); // at OpenLevel() the season starts again, so that the player has all its days
    void FillTrack();              // the album of postcards has begun or ended: the gifts change with it
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    // ---- The latest season. It may be over: see IsRunning()
    const BranchControlDefinition* CurBranchDef() const; // null: none
    MergeLevelType Board() const;                        // none: there is no season
    Saved<bool> isStallDone { "Is_Show_Branch" };        // the stall shows the season as won until the player closes it

    // ---- The season that ended. A consolation is due if the player could have played it and claimed nothing
    bool HasConsolation() const;
    const BranchControlDefinition* GetLastBranchControl() const;
    Rewards LastRewardList() const; // all the gifts of its track
    static Rewards GuaranteedRewards();
    void PayConsolation(QPointF from); // only once

    // ---- The season's board
    bool Serves(MergeLevelType type) const override { return IsBranch(type); }
    bool IsOpen(MergeLevelType type) const override; // the board can be played, and gifts are left
    QString Title(MergeLevelType type) const override;
    QDateTime End(MergeLevelType type) const override;
    QList<BoardOrder> Open(MergeLevelType type) const override; // only the first three seasons have orders
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;
    BoardScore Score(MergeLevelType type) const override; // its target is the first gift that wasn't claimed
    void AddScore(MergeLevelType type, int points) override;
    Rewards Prizes(MergeLevelType type) const override; // the first gift that wasn't claimed
    void ShowPanel(MergeLevelType type) override;       // the track, or the list of orders if the season has any

    bool IsRunning(MergeLevelType board) const override;
    int OpenLevel() const override;
    int ReturnCurScore(MergeLevelType board) const override;
    const RewardLadder& Track(MergeLevelType board) const override;
    bool IsRare(MergeLevelType board, int goalPoint, int reward) const override;
    bool ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from) override;

private:
    bool IsCurrent(MergeLevelType board) const { return board != MergeLevelType::none && board == Board(); }
    bool IsWon() const;    // every gift was claimed
    bool IsMissed() const; // the season is over, and no gift was claimed
    void CheckSeason();
    void GoBack();
    void Leave();
    void KeepForReturn();
    void GiveLeft();
    void BeginSeason();
    void TakeUp(const Json& data);

    RewardLadder m_track;
    Saved<int> m_version { "currentVerson" }, m_lastVersion { "lastVerson" }, m_points { "Branch_Point" };
    // No rule needs these two: they are kept for the cloud copy.
    Saved<int> m_branchVersion { "Branch_Version" }, m_loopCount { "Branch_LoopCount" };
    Saved<QDateTime> m_start { "CurVersionTime" };
    Saved<QStringList> m_tasks { "Branch_CurTasks" }; // ids of the open orders
    // What GoBack() returns to: the season before this one, or this one as it was before a wrong clock moved its first
    // day. Written like the cloud copy.
    Saved<QString> m_before { "Branch_Before" };
};
