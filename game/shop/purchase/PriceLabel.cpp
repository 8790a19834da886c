#include "game/shop/purchase/PriceLabel.h"
#include "game/shop/purchase/StorePrices.h"

REGISTER(PriceLabel)

PriceLabel::PriceLabel(QObject* parent) : Behaviour(parent)
{
    StorePrices::Instance().came.listen(this, [this](const BillingPriceInfo& price) {
        if (price.PayId == m_payId)
            SetText(price.Price);
    });
}

void PriceLabel::Show(const PayPackDefinition& pack)
{
    m_payId = pack.PayID();
    const auto* price = StorePrices::Instance().Find(m_payId);
    SetText(price           ? price->Price
            : pack.Cost > 0 ? "US$" + QString::number(pack.Cost, 'f', 2)
                            : "???"); // only the store knows the price
    StorePrices::Instance().Ask(m_payId);
}

void PriceLabel::SetText(const QString& text)
{
    m_text = text;
    changed();
}
