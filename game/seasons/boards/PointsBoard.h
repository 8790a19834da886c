// A board whose points open gifts, step by step: a season's, or a festival's. Tracks, bars and stalls ask it, and so serve both.
// All of them begin and end by the device's clock.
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

    static PointsBoard* Of(MergeLevelType board); // null: it has no such points

    virtual bool IsRunning(MergeLevelType board) const = 0; // now. Its countdown: End()
    virtual int OpenLevel() const = 0;                      // of the town; before it nobody enters
    bool IsUnlocked() const;
    bool CanEnter(MergeLevelType board) const override { return IsRunning(board) && IsUnlocked(); }
    QDateTime Now(MergeLevelType) const override { return TimeManager::UtcNow(); }
    bool EnterGame(MergeLevelType board) const; // opens it, unless the player is there; false: it is shut

    // ---- Its track, whose steps are known by their points. While it doesn't run, nothing there is ready.
    virtual int ReturnCurScore(MergeLevelType board) const = 0;
    virtual const RewardLadder& Track(MergeLevelType board) const = 0;
    virtual bool IsRare(MergeLevelType, int /*goalPoint*/, int /*reward*/) const { return false; }
    virtual bool ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from)
        = 0; // false: it wasn't ready

    struct Band {                // the steps before and after so many points
        int have = 0, width = 0; // beyond the one before, and from there to the next
        int number = 0;          // of the next, from 1 on; the last one, if all are reached
        double Share() const { return width > 0 ? std::min(1., double(have) / width) : 1; }
        QString Text() const { return QString("%1 / %2").arg(std::min(have, width)).arg(width); }
    };
    Band GetPointProgress(MergeLevelType board, int points) const;
    int GetCanClaimRewardCount(MergeLevelType board) const; // of the free side
    bool HasCanClaim(MergeLevelType board) const;           // on either side
    int GetCurrentIndex(MergeLevelType board) const;        // the first step whose free gift is still there; -1: none
    bool HasClaimAllReward(MergeLevelType board) const { return GetCurrentIndex(board) < 0; }
    Rewards GetRewardItem(MergeLevelType board, int count) const; // so many of the best, for a stall

    Signal<> refreshed; // points, a claim, a purchase, another season
};
