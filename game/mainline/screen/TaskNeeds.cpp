#include "game/mainline/screen/TaskNeeds.h"
#include "base/AssetSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "ui/widgets/layout/IconRoot.h"

void TaskNeeds::Init(const Rewards& items, MergeLevelType board, QQuickItem* row, const char* cell)
{
    m_board = board;
    for (const auto& item : items) {
        m_cells << qobject_cast<TaskItemNeed*>(AssetSystem::Instance().Instantiate(cell, row));
        m_cells.last()->Init(item, board);
    }
}

void TaskNeeds::Refresh()
{
    for (auto* cell : m_cells)
        cell->Refresh(MergeLevelManager::Instance().ReturnItemNumByPrefabName(cell->ItemName(), m_board));
    const auto lacking
        = std::stable_partition(m_cells.begin(), m_cells.end(), [](auto* cell) { return cell->IsHeld(); });
    m_held = int(lacking - m_cells.begin());
    for (int i = 1; i < m_cells.size(); ++i) // what is there comes first
        m_cells[i]->stackAfter(m_cells[i - 1]);
}

const QString& TaskNeeds::FirstLacking() const { return m_cells[m_held]->ItemName(); }

const QQuickItem* TaskNeeds::IconOf(const QString& itemName) const
{
    return (*std::find_if(m_cells.begin(), m_cells.end(), [&](auto* cell) {
        return cell->ItemName() == itemName;
    }))->icon;
}
