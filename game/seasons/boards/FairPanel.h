// A panel of a season or a festival. It closes when the season or festival is over.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/offers/OfferPanel.h"

class FairPanel : public OfferPanel {
    Q_OBJECT
    Q_PROPERTY(int board READ Board NOTIFY dressed)
public:
    Steps OnHideUI() override;
    int Board() const { return int(curLevelType); }

signals:
    void dressed();

protected:
    bool IsOnOffer() const override;

    MergeLevelType curLevelType = MergeLevelType::none; // set from the panel's data
};
