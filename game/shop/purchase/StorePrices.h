// What the phone's store asks for its products, in its own words and the player's money. Each is asked for once, and known
// until the game ends.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QMap>
#include <QSet>

struct BillingPriceInfo {
    int PayId = 0;
    QString Price {};  // "4,99 €"
    float UsdCost = 0; // 0: the store hasn't told
};

class StorePrices {
public:
    static StorePrices& Instance();
    StorePrices();

    const BillingPriceInfo* Find(int payId) const; // null: not known yet
    void Ask(int payId);                           // `came` brings the answer, maybe never
    Signal<const BillingPriceInfo&> came;

    BillingPriceInfo SearchPriceInfo(int payId); // asks at once. Without an answer there is no price in it

private:
    const BillingPriceInfo* Read(int payId, const QString& answer);
    QMap<int, BillingPriceInfo> m_known;
    QSet<int> m_asked;
};
