#include "game/shop/purchase/PayButton.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/purchase/Billing.h"

REGISTER(PayButton)

PayButton::PayButton(QQuickItem* parent) : UiButton(parent)
{
    costs = true;
    connect(&m_price, &PriceLabel::changed, this, [this] { SetText(m_price.text()); });
}

void PayButton::Sell(const PayPackDefinition& pack, std::function<void()> bought)
{
    m_pack = pack;
    m_price.Show(pack);
    const auto tell = [button = QPointer(this), bought = std::move(bought)](const PayPackDefinition&) {
        if (button && bought)
            bought();
    };
    onClick = [=, this] { Billing::Instance().TryMakePurchase(m_pack, FlyTargets::MiddleOf(this), tell); };
}
