#include "game/seasons/quick/RotateMergeRun.h"
#include "base/TimeManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemChain.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "sdk/core/data/RandomUtil.h"

using Dishes = QList<const MergeItemDefinition*>;
using namespace Quelto::RandomUtil;

static constexpr double createTime = .8; // between two plates, in seconds

static Dishes drawGoals(const RotateMergeDefinition& row, int level)
{
    Dishes goals;
    for (int tries = 0; tries < 100 && goals.size() < row.goalCount; ++tries)
        if (const auto* dish = RandomElement(row.Dishes(RandomElement(row.goalPool), level));
            dish && !goals.contains(dish))
            goals << dish;
    std::ranges::stable_sort(goals, {}, &MergeItemDefinition::ChainPosition);
    return goals;
}

// Up to three goods of each chain, just below the first dish of it.
static Dishes firstGoods(const Dishes& goals)
{
    constexpr int enough = 20;
    QList<const MergeItemChain*> chains;
    Dishes goods;
    for (const auto* goal : goals) {
        if (chains.contains(goal->ChainObj) || goods.size() >= enough)
            continue;
        chains << goal->ChainObj;
        for (int position = std::max(goal->ChainPosition - 3, 1); position < goal->ChainPosition; ++position)
            goods << goal->ChainObj->At(position);
    }
    goods.removeAll(nullptr);
    return goods;
}

static MapDefinition drawMap(const Dishes& goals)
{
    MapDefinition map { MergeLevelType::quickly_rotate };
    for (int x = 1; x <= 5; ++x)
        for (int y = 1; y <= 7; ++y)
            map.cells << BoardCell(x, y);
    auto empty = map.cells;
    for (const auto* item : firstGoods(goals))
        if (!empty.isEmpty())
            map.items << MapDefinition::Item { item, RemoveRandomElement(empty), false, false };
    return map;
}

RotateMergeRun::RotateMergeRun(const RotateMergeDefinition& row, int level)
    : openTime(TimeManager::ServerUtcNow()),
      m_row(row),
      m_goalList(drawGoals(row, level)),
      m_reward(RandomElement(row.Prizes())),
      m_leftItemCount(row.firstItemCount),
      m_leftTime(row.time)
{
    m_board = std::make_shared<MergeMapData>(drawMap(m_goalList));
    All() << this;
}

std::shared_ptr<RotateMergeRun> RotateMergeRun::Begin(const RotateMergeDefinition& row, int level)
{
    const std::shared_ptr<RotateMergeRun> run(new RotateMergeRun(row, level));
    auto& boards = MergeLevelManager::Instance();
    boards.AddTemporarilyManager(run->m_board);
    boards.ChangeMergeLevelByLevelType(run->m_board->levelType);
    return run;
}

bool RotateMergeRun::IsOn() const { return !IsWon() && MergeMapData::Open() == m_board.get(); }

// ---- The belt

// Goods of a chain from which Andrew has ordered something, smaller than the dish that is wanted now.
MergeItemPtr RotateMergeRun::NextItem() const
{
    const auto* goal = goalItemDef();
    QList<const MergeItemChain*> chains;
    for (const auto* dish : m_goalList)
        if (!chains.contains(dish->ChainObj))
            chains << dish->ChainObj;
    const auto* chain = RandomElement(chains);
    const int end = std::min(chain->ChainSize(), goal->ChainPosition);
    int low = std::max(end - 4, 1);
    if (chain == goal->ChainObj) // so that goods on the board find their like
        for (const auto& item : m_board->Items())
            if (item->Definition.ChainObj == chain)
                low = std::min(low, item->Definition.ChainPosition);
    return std::make_shared<MergeItemData>(*chain->Items()[RandomInt(low, std::max(end - 1, low)) - 1]);
}

void RotateMergeRun::Tick(double seconds)
{
    if (!IsOn() || m_leftTime <= 0)
        return;
    m_leftTime = std::max(0., m_leftTime - seconds);
    for (auto& plate : m_plates)
        plate.way += seconds * moveSpeed;
    while (!m_plates.isEmpty() && m_plates.first().way >= beltLength)
        m_missed << m_plates.takeFirst().item;

    m_sinceItem += seconds;
    if (m_sinceItem < createTime)
        return;
    m_sinceItem -= createTime;
    if (m_leftItemCount <= 0)
        return;
    --m_leftItemCount;
    m_plates << Plate { NextItem(), m_sinceItem * moveSpeed };
}

BoardEvents RotateMergeRun::Taken(const MergeItemPtr& item, const BoardEvents& events)
{
    const auto how = events.first().kind;
    if (how != BoardEvent::Returned && how != BoardEvent::NoRoom) {
        m_plates.removeIf([&](auto& plate) { return plate.item == item; });
        m_missed.removeOne(item);
    }
    return events;
}

bool RotateMergeRun::CanTake(const MergeItemPtr& item) const
{
    return IsOn() && (m_missed.contains(item) || std::ranges::find(m_plates, item, &Plate::item) != m_plates.end());
}

BoardEvents RotateMergeRun::Put(const MergeItemPtr& item)
{
    if (!CanTake(item))
        return { { BoardEvent::Returned, item } };
    return Taken(item, BoardRules::PutNew(item));
}

BoardEvents RotateMergeRun::Drop(const MergeItemPtr& item, BoardCell cell)
{
    if (!CanTake(item))
        return { { BoardEvent::Returned, item } };
    return Taken(item, BoardRules::DropNew(item, cell));
}

// ---- The order

bool RotateMergeRun::Deliver(const MergeItemPtr& item)
{
    if (!IsOn() || m_leftTime <= 0 || !m_board->Has(item) || &item->Definition != goalItemDef())
        return false;
    m_board->ChangeItemData(item->GridPos, nullptr);
    m_board->AddOrRemoveItemData();
    ++m_goalItemIndex;
    if (IsWon())
        RotateMergeManager::Instance().CompeleteLevel_today(*this);
    return true;
}

QList<BoardOrder> RotateMergeRun::Open(MergeLevelType) const
{
    BoardOrder order;
    for (const auto* dish : m_goalList.mid(m_goalItemIndex))
        order.needItemList << MergeRewardItem { dish->PrefabName, 1 };
    return { order };
}

void RotateMergeRun::AddTime()
{
    m_leftTime += moreSeconds;
    m_leftItemCount = std::max(m_leftItemCount, addItemCount());
}
