// Prizes in small cells, side by side in the Row or Grid that holds it. The cells stay from one filling to the next.
//
//   Row { spacing: 12; PrizeRow { id: prizes } }
//
//   prizes->Show(pack.rewards, { .hasInfo = true });
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/prizes/SimpleItem.h"

class PrizeRow : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(double cell MEMBER m_cell) // width and height of a cell
public:
    void Show(const Rewards& rewards, const SimpleItem::Parts& parts, int ticked = 0); // ticks off the first `ticked`

private:
    double m_cell = 150;
    QList<SimpleItem*> m_cells;
};
