// A jar that fills while the player spends energy, or gems. Once there is enough in it, all of it is his for a small price.
#pragma once
#include "engine/Signal.h"
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

enum class PotType { none, Energy, Gems };

class SavingPotManager {
public:
    static SavingPotManager& Instance() { return single<SavingPotManager>(); }

    void Init();
    void ToggleLevelToUnlock(); // the player is back home: it may be time for his first one
    bool IsOpenSavingPot() const;
    QDateTime GetEndTime() const;
    PotType m_openType() const;

    int GetPotValue() const;
    static constexpr int CanBuyValue = 200, PotMaxValue = 300;
    double Rate() const; // so many are spent for one in the jar
    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // its route

    Signal<> DataRefreshAction; // there is more in it, or it was bought
};
