// The stall of the season or of a festival, on the events page. It goes when its time is over; a season's that is won says so
// until a tap.
#pragma once
#include "game/menu/pages/StallItem.h"

class BranchItem : public StallItem {
    Q_OBJECT
public:
    static MergeLevelType OpenSeason(); // that has a stall; none: none

    void onCreated() override;
    void Show(MergeLevelType board) override;

protected:
    QString Description() const override;
    bool Enter() override;

private:
    bool IsSeasonWon() const;
};
