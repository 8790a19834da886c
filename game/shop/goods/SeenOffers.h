// The offers that the player has seen today. None opens by itself twice a day, however often the game is started.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class SeenOffers {
public:
    static SeenOffers& Instance();

    void Add(const QString& panel);
    bool Has(const QString& panel) const;

private:
    bool IsOfToday() const;

    Saved<QDateTime> m_day { "SeenOffers_day" };
    Saved<QStringList> m_panels { "SeenOffers_panels" };
};
