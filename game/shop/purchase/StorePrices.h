// What the store asks for its products, in its own words and the player's money. It may not know that yet when the game
// starts: then it is asked again and again until it does.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QMap>
#include <QSet>

struct BillingPriceInfo {
    int PayId = 0;
    QString Price {};  // "4,99 €"
    float UsdCost = 0; // 0: the store hasn't told the price in dollars
};

class StorePrices {
public:
    static StorePrices& Instance();
    StorePrices();

    const BillingPriceInfo* Find(int payId) const; // null: the store hasn't answered yet
    void Ask(int payId);                           // `came` brings the answer, if there is any
    Signal<const BillingPriceInfo&> came;

    BillingPriceInfo SearchPriceInfo(int payId); // asks at once; if the store doesn't know yet, there is no price in it

private:
    const BillingPriceInfo* Read(int payId, const QString& answer);
    QMap<int, BillingPriceInfo> m_known;
    QSet<int> m_asked; // in the last half minute
};
