// A jar that fills while the player spends energy, or gems. Once there is enough in it, all of it is his for a small price.
//
// One jar stands there for a few days, then comes the next one. What nobody took home until then is gone. The last ones are
// kept: where a clock was wrong, their time comes once more.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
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
    bool IsBought() const { return !m_jars.isEmpty() && m_jars.first().isBought; } // in this round
    QDateTime GetEndTime() const { return m_pot.window.end; }
    PotType m_openType() const { return m_pot.type; }

    int GetPotValue() const;
    static constexpr int CanBuyValue = 200, PotMaxValue = 300;
    double Rate() const { return m_pot.rate; } // so many are spent for one in the jar
    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // its route; also gives what has fallen in since it was asked for

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

    Signal<> DataRefreshAction; // there is more in it, or it was bought

private:
    struct Jar { // of one round
        PotType type = PotType::none;
        qint64 start = 0; // then the round began, in seconds since 1970
        float value = 0;
        bool isBought = false, hasShownFull = false, hasShownCanBuy = false;

        void Members(auto& member)
        {
            member("type", type);
            member("start", start);
            member("value", value);
            member("isBought", isBought);
            member("hasShownFull", hasShownFull);
            member("hasShownCanBuy", hasShownCanBuy);
        }
    };
    static int CountOf(const Jar& jar);
    void ReadOldJar();
    void ChooseRound(const QDateTime& now);
    void AddPotValue(CurrencyID currency, int cost);
    void Save() const;

    SavingPotDefinition m_pot; // of this round alone
    QList<Jar> m_jars;         // the one that stands there comes first
    Saved<QDateTime> m_firstTime { "Pot_firstTime" };
};

inline SavingPotManager& pot() { return SavingPotManager::Instance(); }
