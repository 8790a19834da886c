// A panel of the card album that shows what belongs to its season. When that ends it goes, and the player is told
// (CollectCardSystem_Vorl): nobody is left with dead buttons, and what he has earned is his.
#pragma once
#include "game/offers/OfferPanel.h"
#include <QDateTime>

class SeasonPanel : public OfferPanel {
    Q_OBJECT
public:
    Steps OnShowUI() override;

protected:
    static std::function<void()> Opens(const char* panel); // for a button: over this one, which stays in sight
    bool IsOnOffer() const override;

private:
    QDateTime m_season; // its start, of the one that is shown; none: there was no album
};
