#include "game/shop/purchase/PayButton.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/StorePrices.h"
#include <QRegularExpression>

REGISTER(PayButton)

PayButton::PayButton(QQuickItem* parent) : UiButton(parent)
{
    costs = true;
    connect(&m_price, &PriceLabel::changed, this, [this] { SetText(m_price.text()); });
}

void PayButton::Sell(const PayPackDefinition& pack, std::function<void()> bought)
{
    if (pack.SaveID != m_pack.SaveID)
        Renew();
    m_pack = pack;
    m_price.Show(pack);
    const auto tell = [button = QPointer(this), bought = std::move(bought)](const PayPackDefinition&) {
        if (button && bought)
            bought();
    };
    onClick = [=, this] { Billing::Instance().TryMakePurchase(m_pack, FlyTargets::MiddleOf(this), tell); };
}

static QString write(double dollars) { return QString::number(dollars, 'f', 2); }

bool PayButton::AsksOwnPrice() const
{
    const auto* asked = StorePrices::Instance().Find(m_pack.PayID());
    return !asked || (asked->UsdCost > 0 && write(asked->UsdCost) == write(m_pack.Cost));
}

QString PayButton::OldPrice(double dollars) const
{
    const QRegularExpression now("\\b" + QRegularExpression::escape(write(m_pack.Cost)) + "\\b");
    const bool isKnown = AsksOwnPrice() && dollars > m_pack.Cost && text().contains(now); // \b: not within "MX$115.99"
    return isKnown ? QString(text()).replace(now, write(dollars)) : "";
}
