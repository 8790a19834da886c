// A jar that fills while the player spends energy, or gems. Once there is enough in it, it can be bought cheaply.
//
// A jar stands there for a few days, then comes the next one, and what the player hasn't taken home is gone. The last
// jars are kept: where a clock was wrong, their time comes once more.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"

enum class PotType { none, Energy, Gems };

struct SavingPotDefinition { // a jar, as it is set from afar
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
    void ToggleLevelToUnlock(); // called when the player is back home: it may be time for their first jar
    bool IsOpenSavingPot() const;
    // The jar that stands there now was bought.
    bool IsBought() const { return !m_jars.isEmpty() && m_jars.first().isBought; }
    QDateTime GetEndTime() const { return m_pot.window.end; }
    PotType m_openType() const { return m_pot.type; }

    int GetPotValue() const;
    static constexpr int CanBuyValue = 200, PotMaxValue = 300;
    double Rate() const { return m_pot.rate; } // energy or gems to be spent for one in the jar
    PayPackDefinition Pack() const;
    // Called when the store delivers; also gives what has fallen into the jar since the player began to pay.
    void Bought(const PayPackDefinition& pack);

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // takes effect at the next start of the game

    Signal<> DataRefreshAction; // there is more in the jar, or it was bought

private:
    struct Jar { // the jar of one round
        PotType type = PotType::none;
        qint64 start = 0; // when the round began, in seconds since 1970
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

    SavingPotDefinition m_pot; // the jar that stands there now, with only this round
    QList<Jar> m_jars;         // the one that stands there now comes first
    Saved<QDateTime> m_firstTime { "Pot_firstTime" };
};

inline SavingPotManager& pot() { return SavingPotManager::Instance(); }
