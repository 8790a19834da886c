// A panel of the card album that shows what belongs to its season. When the season ends, its buttons would do nothing,
// so the panel closes. The player is told, and gets what they have earned (CollectCardSystem::EndSeason).
#pragma once
#include "game/offers/OfferPanel.h"
#include <QDateTime>

class SeasonPanel : public OfferPanel {
    Q_OBJECT
public:
    Steps OnShowUI() override;

protected:
    // For a button: opens `panel` over this one, which stays visible.
    static std::function<void()> Opens(const char* panel);
    bool IsOnOffer() const override;

private:
    QDateTime m_season; // when the season that is shown began; no date: no album ran
};
