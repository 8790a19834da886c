// A stored item in the storage panel. A tap brings it back to the board, a drag gives it another place.
#pragma once
#include "engine/scene/Touch.h"
#include "game/board/model/MergeItemData.h"

class MergeItem;

class Item_Storage : public TouchItem {
    Q_OBJECT
public:
    Item_Storage(const MergeItemPtr& item, bool isWanted, QPointF place, QQuickItem* parent);
    const MergeItemPtr itemData;

    std::function<void(QPointF canvas)> onMoved; // the player has dropped the item there
    void GoTo(QPointF place);
    void Leave();

private:
    QPointF m_place, m_grip;
};
