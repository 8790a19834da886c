#include "game/mainline/screen/TaskNeeds.h"
#include "base/AssetSystem.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "ui/widgets/layout/IconRoot.h"

void TaskNeeds::Add(const MergeRewardItem& item, const char* cell, QQuickItem* row)
{
    m_cells << qobject_cast<TaskItemNeed*>(AssetSystem::Instance().Instantiate(cell, row));
    m_cells.last()->Init(item, m_board);
}

void TaskNeeds::Init(const Rewards& items, MergeLevelType board, QQuickItem* row)
{
    m_board = board;
    for (const auto& item : items)
        Add(item, "TaskItemNeed", row);
}

void TaskNeeds::InitEvent(MergeLevelType board, QQuickItem* room)
{
    m_board = board;
    const auto& event = *BoardOrders::Of(board);
    const QString score = IsDungeon(board) || IsDailyActive(board) ? "Love" : "Points";
    const int target = event.Score(board).target;
    const auto wanted = target > 0 ? Rewards { { score, target } } : event.Open(board).value(0).needItemList;
    for (const auto& item : wanted)
        Add(item, target > 0 ? "TaskItemScore" : "TaskItemStand", room);
    for (int i = 0; i < m_cells.size(); ++i)
        m_cells[i]->setX(room->width() * (i + .5) / m_cells.size() - m_cells[i]->width() / 2);
}

static bool isScore(const MergeRewardItem& item) { return item.IsRewardLove() || item.IsRewardBranchPoint(); }

static int held(const MergeRewardItem& item, MergeLevelType board)
{
    return isScore(item) ? BoardOrders::Of(board)->Score(board).have
                         : MergeLevelManager::Instance().ReturnItemNumByPrefabName(item.name, board);
}

void TaskNeeds::Refresh()
{
    for (auto* cell : m_cells)
        cell->Refresh(held(cell->Item(), m_board));
    const auto lacking
        = std::stable_partition(m_cells.begin(), m_cells.end(), [](auto* cell) { return cell->IsHeld(); });
    m_held = int(lacking - m_cells.begin());
    for (int i = 1; i < m_cells.size(); ++i) // what is there comes first, where they stand in a row
        m_cells[i]->stackAfter(m_cells[i - 1]);
}

const QString& TaskNeeds::FirstLacking() const { return m_cells[m_held]->Item().name; }

QQuickItem* TaskNeeds::IconOf(const QString& itemName) const
{
    return (*std::find_if(m_cells.begin(), m_cells.end(), [&](auto* cell) {
        return cell->Item().name == itemName;
    }))->icon;
}

QQuickItem* TaskNeeds::ScoreIcon() const
{
    return !m_cells.isEmpty() && isScore(m_cells.first()->Item()) ? m_cells.first()->icon.get() : nullptr;
}
