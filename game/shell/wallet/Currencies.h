// The player's wallet. All coins, gems, energy and needles come and go here; energy grows back by itself, also while
// the game is closed.
//
//   if (Currencies::Instance().Spend(CurrencyID::Coins, price, "ShopItem"))
//       …
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QDateTime>
#include <QMap>
#include <chrono>

class QQuickItem;

// The wallet holds Coins, Gems, Energy and Needle.
enum class CurrencyID { NONE, Exp, Coins, Gems, Energy, Free, AD, GemsOrCoins, Pay, Needle };

class Currencies {
public:
    static Currencies& Instance();

    static constexpr std::chrono::seconds chargeEnergySeconds { 120 }; // in which one energy grows

    void Init(); // reads what is saved

    int Amount(CurrencyID currency) const { return m_amounts.value(currency); }
    int Coins() const { return Amount(CurrencyID::Coins); }
    int Gems() const { return Amount(CurrencyID::Gems); }
    int Energy() const { return Amount(CurrencyID::Energy); }
    int Needle() const { return Amount(CurrencyID::Needle); }

    bool CanAfford(CurrencyID currency, int cost) const;
    bool CanAffordOrTip(CurrencyID currency, int cost); // if not, the player is led to the shop
    bool Spend(CurrencyID currency, int cost, const QString& reason);
    bool Add(CurrencyID currency, int addNum, const QString& reason, bool refreshUI = true);
    void NotEnoughCoinsOrGems(CurrencyID currency);

    void RefreshEnergyValue();                                       // lets energy grow; called once a second
    static constexpr int mostEnergy = 100, mostEnergyWithPass = 200; // beyond this, no energy grows by itself
    int MaxAutoAddCount_Energy() const { return isPassPaid() ? mostEnergyWithPass : mostEnergy; }
    bool IsEnergyFull() const { return Energy() >= MaxAutoAddCount_Energy(); }
    bool IsCountingEnergy() const { return m_energySince.isValid(); }
    std::chrono::milliseconds NextAddEnergyDate() const; // until the next energy, and a second: countdowns round down
    int ReturnRecoveryEnergyTime() const;                // seconds until energy is full

    void TrickEnergy(); // reports what energy was spent for

    Json GetData_ToFirestore() const;             // for the cloud copy
    void ResetData_ByFirestore(const Json& data); // saves the cloud copy; Init() reads it

    Signal<CurrencyID, int> spent; // the amount that was spent
    Signal<CurrencyID> shortOf;
    std::function<bool()> isPassPaid = [] { return false; }; // the month's pass lets more energy grow

private:
    void Set(CurrencyID currency, int amount);
    void CountEnergySince(const QDateTime& start); // no date: energy is full

    QMap<CurrencyID, int> m_amounts; // empty before Init()
    QDateTime m_energySince;
    QMap<QString, int> m_energySpent; // by reason
};

// Tells every counter of this currency to show it anew. Experience counts as a currency here.
void RefreshCurrency(CurrencyID currency);
void HearCurrency(CurrencyID currency, QQuickItem* owner, std::function<void()> refresh);
