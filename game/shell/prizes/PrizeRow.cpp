#include "game/shell/prizes/PrizeRow.h"
#include "base/AssetSystem.h"

REGISTER(PrizeRow)

void PrizeRow::Show(const Rewards& rewards, const SimpleItem::Parts& parts, int ticked)
{
    while (m_cells.size() < rewards.size()) {
        m_cells << qobject_cast<SimpleItem*>(AssetSystem::Instance().Instantiate("SimpleItem", item()));
        m_cells.last()->setSize({ m_cell, m_cell });
    }
    for (int i = 0; i < m_cells.size(); ++i)
        if (i < rewards.size()) {
            auto own = parts;
            own.showYes |= i < ticked;
            m_cells[i]->RefreshItem(rewards[i], own);
        } else
            m_cells[i]->setVisible(false);
}
