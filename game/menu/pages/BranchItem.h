// The stall of the season or of a festival, on the events page. The stall goes when the event is over. If the player
// has won all that a season gives, its stall says so until a tap.
#pragma once
#include "game/menu/pages/StallItem.h"

class BranchItem : public StallItem {
    Q_OBJECT
public:
    static MergeLevelType OpenSeason(); // the season's board; none: it has no stall now

    void onCreated() override;
    void Show(MergeLevelType board) override;

protected:
    QString Description() const override;
    bool Enter() override;

private:
    bool IsSeasonWon() const;
};
