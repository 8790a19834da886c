// A jar that fills while the player spends energy, or gems. Once there is enough in it, all of it is his for a small price.
//
// One jar stands there for a few days, then comes the next one. What nobody took home until then is gone.
#pragma once
#include "base/Saved.h"
#include "engine/Signal.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"

enum class PotType { none, Energy, Gems };

struct SavingPotDefinition { // as it is set from afar
    PotType type = PotType::none;
    Quelto::TimeWindow window {};
    float rate = 0;
    int payID = 0;
};

class SavingPotManager {
public:
    static SavingPotManager& Instance();
    SavingPotManager();

    void Init();
    void ToggleLevelToUnlock(); // the player is back home: it may be time for his first one
    bool IsOpenSavingPot() const;
    bool IsBought() const { return m_jar->isBought; } // in this round
    QDateTime GetEndTime() const { return m_pot.window.end; }
    PotType m_openType() const { return m_pot.type; }

    int GetPotValue() const;
    static constexpr int CanBuyValue = 200, PotMaxValue = 300;
    double Rate() const { return m_pot.rate; } // so many are spent for one in the jar
    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // its route

    Signal<> DataRefreshAction; // there is more in it, or it was bought

private:
    struct Jar {
        Saved<float> value;
        Saved<bool> isBought;
    };
    void ChooseRound();
    void Clear();
    void AddPotValue(CurrencyID currency, int cost);
    void Save();

    SavingPotDefinition m_pot; // of this round alone
    Jar m_energy { Saved<float>("Pot_energyValue"), Saved<bool>("Pot_EnergyBuy") },
        m_gems { Saved<float>("Pot_gemsValue"), Saved<bool>("Pot_GemBuy") };
    Jar* m_jar = &m_energy; // that stands there
    Saved<bool> m_hasShownFull { "Pot_ShowPop" }, m_hasShownCanBuy { "Pot_ShowPop_canbuy" };
    Saved<QDateTime> m_lastSave { "Pot_saveTime" }, m_firstTime { "Pot_firstTime" };
};

inline SavingPotManager& pot() { return SavingPotManager::Instance(); }
