/*
 * Plays an event board by the rules alone, without a screen, and keeps count of energy, taps,
 * drags and time. PlayFor makes one move per round, in the order serve, use, merge and tap a
 * producer, and rests when none is possible. A move raises its count and then calls Pass, which
 * moves the clocks and lets the board tick. The board changes with each move, so the helpers look
 * at it afresh instead of remembering it.
 */
#include "tests/support/FairPlayer.h"
#include "engine/run/Clock.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemChain.h"
#include "game/seasons/boards/PointsBoard.h"
#include "game/shell/wallet/Currencies.h"

using Item = MergeItemDefinition;

static MergeMapData& board() { return *MergeMapData::Open(); }
static const QList<MergeItemPtr> items() { return board().Items().items(); } // as they are now: they change meanwhile

// The event's board must be open already and must have orders, since the result of Of is
// dereferenced. m_board has to stay declared before m_orders, which is initialised from it.
FairPlayer::FairPlayer()
    : m_board(MergeLevelManager::Instance().CurrentLevelType()), m_orders(*BoardOrders::Of(m_board))
{
}

void FairPlayer::Pass(double seconds)
{
    // The minutes are worked out anew from the counts and not from `seconds`. So a move raises its
    // count before it calls Pass, and a Pass from outside moves the clocks without adding playing
    // time.
    m_played.minutes = (m_played.taps + 2.5 * m_played.drags + m_played.rest) / 60.;
    clocks().device.set(clocks().device.now() + qint64(seconds * 1000));
    clocks().server.set(clocks().device.now());
    Currencies::Instance().RefreshEnergyValue();
    BoardRules::Tick();
}

// How many of these no order asks for: only they may be merged.
int FairPlayer::Spare(const MergeItemData& item) const
{
    // With three free items and orders for two of them, one is spare. The result is negative when
    // orders ask for more than there is.
    int spare = 0;
    for (const auto& other : items())
        spare += other->IsFree() && &other->Definition == &item.Definition;
    for (const auto& order : m_orders.Open(m_board))
        for (const auto& need : order.needItemList)
            spare -= need.name == item.PrefabName() ? need.num : 0;
    return spare;
}

static bool isThere(const BoardOrder& order)
{
    return std::ranges::all_of(order.needItemList, [](auto& need) {
        return std::ranges::count_if(items(), [&](auto& item) {
            return item->IsFree() && item->PrefabName() == need.name;
        }) >= need.num;
    });
}

bool FairPlayer::IsDone() const
{
    // What counts as done depends on the board: all rewards claimed if it has points, the target
    // reached if it has a score, or else the goods for every open order lying there. With no open
    // orders the last one is true at once.
    if (const auto* points = PointsBoard::Of(m_board))
        return points->HasClaimAllReward(m_board);
    if (const auto score = m_orders.Score(m_board); score.target)
        return score.have >= score.target;
    return std::ranges::all_of(m_orders.Open(m_board), isThere);
}

bool FairPlayer::Serve()
{
    auto* points = PointsBoard::Of(m_board);
    if (!points)
        return false;
    // One claim or order ends the move, as the lists may have changed by then. A claim that fails
    // just leads on to the next step.
    for (const int step : points->Track(m_board).AllReady(RewardLadder::Free))
        if (points->ClaimReward(m_board, step, RewardLadder::Free, {})) {
            ++m_played.taps;
            Pass(1);
            return true;
        }
    for (const auto& order : m_orders.Open(m_board))
        if (isThere(order) && m_orders.CompleteTask(m_board, order.id)) {
            ++m_played.taps;
            Pass(1);
            return true;
        }
    return false;
}

// Taps energy and coins, and hearts and badges once they can't be merged any further.
bool FairPlayer::Use()
{
    // Hearts and badges wait while they can merge. Energy that is found lowers the count: 100
    // spent and 20 found leave 80.
    for (const auto& item : items()) {
        const auto& gives = item->Definition.Strength;
        if (item->IsFree() && item->Definition.CategoryType == Item::consumable
            && (!(gives.IsRewardLove() || gives.IsRewardSubEXP()) || !item->CanMerge())) {
            if (gives.IsRewardEnergy())
                m_played.energy -= gives.num;
            BoardRules::Tap(item);
            ++m_played.taps;
            Pass(1);
            return true;
        }
    }
    return false;
}

bool FairPlayer::Merge()
{
    // A locked partner costs one spare item, but two free ones cost two. With three free and two
    // ordered, the single spare may open a web, but no free pair is merged.
    for (const bool isFind : { true, false }) // first what frees an item from its web
        for (const auto& item : items())
            if (item->IsFree() && Spare(*item) >= (isFind ? 1 : 2))
                for (const auto& other : items())
                    if (other->IsLocked == isFind && item->CanMergeWith(*other)) {
                        BoardRules::Drop(item, other->GridPos);
                        ++m_played.drags;
                        Pass(2);
                        if (isFind)
                            m_played.lastFind = m_played.minutes;
                        return true;
                    }
    return false;
}

bool FairPlayer::TapProducer()
{
    // The first producer that is ready is tapped. NoEnergy only lowers the flag, and PlayFor stops
    // at its next round; energy is counted for items that were really thrown.
    for (const auto& item : items())
        if (item->IsFree() && item->Definition.CategoryType == Item::container && item->CanSpawnItem()) {
            for (const auto& event : BoardRules::Tap(item))
                if (event.kind == BoardEvent::NoEnergy)
                    m_hasEnergy = false;
                else if (event.kind == BoardEvent::NoRoom)
                    throw std::logic_error("the board is full");
                else if (event.kind == BoardEvent::Thrown)
                    ++m_played.energy;
            ++m_played.taps;
            Pass(1);
            return true;
        }
    return false;
}

bool FairPlayer::PlayFor(double minutes)
{
    // The limit counts from the minutes played so far, so calls can follow each other, and each
    // call tries again for energy. IsDone is asked before the limits, so a win with the last move
    // still counts.
    const double end = m_played.minutes + minutes;
    for (m_hasEnergy = true; !IsDone();) {
        if (!m_hasEnergy || m_played.minutes >= end)
            return false;
        if (!Serve() && !Use() && !Merge() && !TapProducer()) {
            m_played.rest += 10;
            Pass(10);
        }
    }
    return true;
}
