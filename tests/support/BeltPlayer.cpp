/*
 * Plays a belt run in simulated time and counts the seconds that it takes. Play tries its moves in
 * a fixed order and waits a little when none succeeds. A move first looks for something
 * worthwhile, then lets the run tick on through Pass for as long as the hand needs, and acts only
 * if the run is still open. Merge and Take weigh what they find with Worth.
 */
#include "tests/support/BeltPlayer.h"
#include "engine/run/Random.h"
#include "game/board/model/MergeMapData.h"

static const QList<MergeItemPtr> onTable() { return MergeMapData::Open()->Items().items(); } // as they are now

double BeltPlayer::Play()
{
    while (Serve() || Merge() || Take() || Pass(.2)) {}
    return m_seconds;
}

bool BeltPlayer::Pass(double seconds)
{
    // Time goes in whole frames and rounds up: .05 seconds take two frames and add .067 to
    // m_seconds.
    for (constexpr double frame = 1. / 30; seconds > 0; seconds -= frame) {
        m_run.Tick(frame);
        m_seconds += frame;
    }
    return !m_run.IsWon() && m_run.leftTime() > 0;
}

// How much an item helps with the dishes to come: more the nearer it is to one, and most for the next dish. 0: none.
int BeltPlayer::Worth(const MergeItemData& item) const
{
    // The first dish that the item can still grow into decides. An item at position 2 gives 100 *
    // 4 = 400 for the next dish, but 4 for a later one.
    for (int i = m_run.goalItemIndex(); i < m_run.goalList().size(); ++i)
        if (const auto* dish = m_run.goalList()[i]; dish->ChainObj == item.Definition.ChainObj)
            if (item.Definition.ChainPosition <= dish->ChainPosition)
                return (i == m_run.goalItemIndex() ? 100 : 1) * (1 << item.Definition.ChainPosition);
    return 0;
}

bool BeltPlayer::Serve()
{
    for (const auto& item : onTable())
        if (&item->Definition == m_run.goalItemDef())
            return Pass(m_habits.tap) && m_run.Deliver(item);
    return false;
}

bool BeltPlayer::Merge()
{
    MergeItemPtr from, to;
    const auto wanted = m_run.goalList().mid(m_run.goalItemIndex());
    // The first pair that fits is kept, and a better one replaces it only with the chance
    // m_habits.sees: at 0 the first pair stays. Dishes that are still wanted aren't merged away.
    for (const auto& item : onTable())
        for (const auto& other : onTable())
            if (item->CanMergeWith(*other) && item != other && !wanted.contains(&item->Definition)
                && (!from || (chance().unit() < m_habits.sees && Worth(*item) > Worth(*from)))) {
                from = item;
                to = other;
            }
    if (!from || !Pass(m_habits.drag))
        return false;
    BoardRules::Drop(from, to->GridPos);
    return true;
}

bool BeltPlayer::Take()
{
    MergeItemPtr best;
    for (const auto& [item, way] : m_run.Plates())
        if (const int worth = Worth(*item); worth > 0 && way < m_run.beltLength - 300)
            if (!best || (chance().unit() < m_habits.sees && worth > Worth(*best)))
                best = item;
    if (!best || !Pass(m_habits.tap))
        return false;
    return m_run.Put(best).first().kind == BoardEvent::Made;
}
