// The stall of the day's event, on the events page.
#pragma once
#include "game/menu/pages/StallItem.h"

class DailyGoItem : public StallItem {
    Q_OBJECT
public:
    void Show(MergeLevelType board) override;

protected:
    QString Description() const override;
    bool Enter() override;
};
