// A place of the top store, for one certain item, from a certain level on. A tap brings the item back to the board.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/words/UiText.h"

class MergeItemDefinition;

class Item_TopStorage : public TouchItem {
    Q_OBJECT
    REF(UiCell, cell)
    REF(QQuickItem, trans_lock)
    REF(UiText, t_level) // the level that opens this place
public:
    void SetData(const MergeItemDefinition& item);
    void Refresh();

private:
    void Take();
    const MergeItemDefinition* m_item = nullptr;
};
