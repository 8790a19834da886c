#include "game/shell/wallet/UI_Currency_Item.h"
#include "base/MyTimer.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/InfiniteEnergySystem.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(UI_Currency_Item)

void UI_Currency_Item::onCreated()
{
    HearCurrency(CurrencyID(m_currency), this, [this] { Refresh(); });
    if (m_currency == Energy)
        GameManager::Instance().UpdateEnergyCountDownEvent.listen(this, &UI_Currency_Item::UpdateCountDown);
}

void UI_Currency_Item::onEnabled() { Refresh(); }

void UI_Currency_Item::Refresh()
{
    const auto amount = Currencies::Instance().Amount(CurrencyID(m_currency));
    if (m_currency == Gems && isActive() && amount < value()) // tells what a quick tap has cost
        UiTip::Say(this, "−" + QString::number(value() - amount));
    SetValue(amount);
    UpdateCountDown();
}

void UI_Currency_Item::UpdateCountDown()
{
    if (m_currency != Energy)
        return;
    const auto& endless = InfiniteEnergySystem::Instance();
    SetEndless(endless.IsInInfiniteEnergy());
    const auto left = this->endless() ? endless.Left() : Currencies::Instance().NextAddEnergyDate();
    SetTimer(MyTimer::ReturnClock(left));
}
