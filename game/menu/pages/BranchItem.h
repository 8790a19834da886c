// The stall of the season or of a festival, on the events page. Where all was won there it says so; a season's goes for good
// with a tap.
#pragma once
#include "game/menu/pages/StallItem.h"

class BranchItem : public StallItem {
    Q_OBJECT
public:
    static MergeLevelType OpenSeason(); // that has a stall; none: none

    void Show(MergeLevelType board) override;

protected:
    QString Description() const override;
    bool Enter() override;
};
