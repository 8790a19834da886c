// How much the player has of one currency, in the bar at the top. Energy also tells when there will be more of it, or
// how long it costs nothing.
#pragma once
#include "game/shell/wallet/Currencies.h"
#include "ui/widgets/words/UiCounter.h"

class UI_Currency_Item : public UiCounter {
    Q_OBJECT
    Q_PROPERTY(Currency currency MEMBER m_currency)
public:
    enum Currency { Coins = int(CurrencyID::Coins), Gems = int(CurrencyID::Gems), Energy = int(CurrencyID::Energy) };
    Q_ENUM(Currency)

    void onCreated() override;
    void onEnabled() override;

private:
    void Refresh();
    void UpdateCountDown();

    Currency m_currency = Coins;
};
