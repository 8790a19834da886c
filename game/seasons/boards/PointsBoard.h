// A board whose points open gifts, step by step: a season's, or a festival's. Tracks, bars and stalls ask this class,
// and so serve both. Seasons and festivals begin and end by the phone's clock.
//
//   auto& fair = *PointsBoard::Of(MergeLevelType::halloween);
//   fair.ClaimReward(MergeLevelType::halloween, 60, RewardLadder::Free, from);
#pragma once
#include "base/TimeManager.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"
#include "game/shell/rewards/RewardLadder.h"

class PointsBoard : public BoardOrders {
public:
    using Side = RewardLadder::Side;

    static PointsBoard* Of(MergeLevelType board); // null: the board has no such points

    virtual bool IsRunning(MergeLevelType board) const = 0; // for its countdown, see End()
    virtual int OpenLevel() const = 0;                      // the level of the town that opens the board
    bool IsUnlocked() const;
    bool CanEnter(MergeLevelType board) const override { return IsRunning(board) && IsUnlocked(); }
    QDateTime Now(MergeLevelType) const override { return TimeManager::UtcNow(); }
    bool EnterGame(MergeLevelType board) const; // opens the board, unless the player is there; false: it is shut

    // ---- The board's track of gifts, whose steps are known by their points. Only a board that IsRunning() has gifts
    // to claim.
    virtual int ReturnCurScore(MergeLevelType board) const = 0;
    virtual const RewardLadder& Track(MergeLevelType board) const = 0;
    virtual bool IsRare(MergeLevelType, int /*goalPoint*/, int /*reward*/) const { return false; }
    virtual bool ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from)
        = 0; // false: it can't be claimed now

    struct Band {                // how far so many points are between two steps
        int have = 0, width = 0; // points since the step before; points from there to the next step
        int number = 0;          // the next step's, from 1 on; the last step's, if all are reached
        double Share() const { return width > 0 ? std::min(1., double(have) / width) : 1; }
        QString Text() const { return QString("%1 / %2").arg(std::min(have, width)).arg(width); }
    };
    Band GetPointProgress(MergeLevelType board, int points) const;
    int GetCanClaimRewardCount(MergeLevelType board) const; // gifts of the free side
    bool HasCanClaim(MergeLevelType board) const;           // on either side
    int GetCurrentIndex(MergeLevelType board) const;        // the first step whose free gift is still there; -1: none
    bool HasClaimAllReward(MergeLevelType board) const { return GetCurrentIndex(board) < 0; }
    Rewards GetRewardItem(MergeLevelType board, int count) const; // the best `count` gifts, to show on a stall

    Signal<> refreshed; // points, gifts, the luxury side or the season have changed
};
