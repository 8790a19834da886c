// An expedition on the events page: a mine's mouth, shut until the town is large enough.
#pragma once
#include "game/menu/pages/StallItem.h"

class DungeonItem : public StallItem {
    Q_OBJECT
public:
    void Show(MergeLevelType board) override;

protected:
    QString Description() const override;
};
