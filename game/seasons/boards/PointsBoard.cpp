/*
 * Works out a board's progress and its claimable gifts from the track that the derived class
 * supplies. Nothing is kept here, so no answer has to be refreshed after a claim or new points.
 * The walks over the track count on its steps standing by rising points.
 */
#include "game/seasons/boards/PointsBoard.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/rewards/FlyTargets.h"

PointsBoard* PointsBoard::Of(MergeLevelType board) { return dynamic_cast<PointsBoard*>(BoardOrders::Of(board)); }

bool PointsBoard::IsUnlocked() const { return TaskGoalsManager::Instance().curLevelIndex() >= OpenLevel(); }

bool PointsBoard::EnterGame(MergeLevelType board) const
{
    // Being on the board already is enough, so a player who is there isn't held up by CanEnter().
    const bool isHere = FlyTargets::Instance().board == board;
    return isHere || (CanEnter(board) && BoardEntry::ShowMergePanelByLevelType(board));
}

// With steps at 10 and 30, 15 points give have 5, width 20, number 2. Exactly 10 points already
// count to the next band, with have 0. For 40 points the loop runs out and leaves have 30 of width
// 20, which Share() and Text() cap.
PointsBoard::Band PointsBoard::GetPointProgress(MergeLevelType board, int points) const
{
    Band band;
    int before = 0;
    for (const auto& step : Track(board).steps) {
        band = { points - before, step.key - before, band.number + 1 };
        if (points < step.key)
            break;
        before = step.key;
    }
    return band;
}

int PointsBoard::GetCanClaimRewardCount(MergeLevelType board) const
{
    return int(Track(board).AllReady(RewardLadder::Free).size());
}

bool PointsBoard::HasCanClaim(MergeLevelType board) const
{
    const auto& track = Track(board);
    return !track.AllReady(RewardLadder::Free).isEmpty() || !track.AllReady(RewardLadder::Paid).isEmpty();
}

// Steps without a free gift are passed over but still counted, so the index fits Track().steps and
// not a list of free gifts.
int PointsBoard::GetCurrentIndex(MergeLevelType board) const
{
    const auto& track = Track(board);
    const auto isLeft = [&](auto& step) {
        return !step.rewards[RewardLadder::Free].isEmpty() && !track.taken[RewardLadder::Free].contains(step.key);
    };
    const auto left = std::ranges::find_if(track.steps, isLeft);
    return left == track.steps.end() ? -1 : int(left - track.steps.begin());
}

Rewards PointsBoard::GetRewardItem(MergeLevelType board, int count) const
{
    Rewards best;
    for (const auto& [points, rewards] : Track(board).steps) {
        const auto& [free, paid] = rewards;
        // The first luxury gift stands for the step, else the second free one; value(1) gives a
        // default gift where there is no second.
        const auto gift = paid.isEmpty() ? free.value(1) : paid.first();
        // A festival gives so much energy that it is nothing special.
        const bool isPlain = IsFestivalBranch(board) && gift.IsRewardEnergy();
        if (best.size() < count && gift.IsValidReward() && !isPlain && !best.contains(gift))
            best << gift;
    }
    return best;
}
