// A place of the top store. It takes one item only, from a certain level on; a tap brings that back to the board.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/words/UiText.h"

class MergeItemDefinition;

class Item_TopStorage : public TouchItem {
    Q_OBJECT
    REF(UiCell, cell)
    REF(QQuickItem, trans_lock)
    REF(UiText, t_level) // that opens it
public:
    void SetData(const MergeItemDefinition& item);
    void Refresh();

private:
    void Take();
    const MergeItemDefinition* m_item = nullptr;
};
