#include "game/shop/purchase/StorePrices.h"
#include "base/SaveUtils.h"
#include "engine/data/Json.h"
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/data/ConvertExtensions.h"

using namespace Quelto::ConvertExtensions;

StorePrices::StorePrices()
{
    Quelto::BraxoSdkListener::Instance().OnPaymentData.listen(nullptr, [this](const QString& text) { // text: "5|{…}"
        if (const auto* price = Read(text.section('|', 0, 0).toInt(), text.section('|', 1)))
            came(BillingPriceInfo(*price));
    });
}

StorePrices& StorePrices::Instance() { return single<StorePrices>(); }

const BillingPriceInfo* StorePrices::Find(int payId) const
{
    const auto found = m_known.constFind(payId);
    return found == m_known.cend() ? nullptr : &*found;
}

void StorePrices::Ask(int payId)
{
    constexpr double patience = 30; // seconds
    if (payId <= 0 || Find(payId) || m_asked.contains(payId))
        return;
    m_asked << payId;
    Quelto::BraxoSdk::Instance().GetPaymentDataAsyn(payId);
    loop().after(patience, nullptr, [payId] {
        Instance().m_asked.remove(payId);
        Instance().Ask(payId);
    });
}

BillingPriceInfo StorePrices::SearchPriceInfo(int payId)
{
    const auto* known = Find(payId);
    if (!known)
        known = Read(payId, Quelto::BraxoSdk::Instance().GetPaymentData(payId));
    return known ? *known : BillingPriceInfo { payId };
}

// Null: the store doesn't know the price yet, which it says in several ways.
const BillingPriceInfo* StorePrices::Read(int payId, const QString& answer)
{
    const Json data = Json::parse(answer.toUtf8());
    BillingPriceInfo price { payId, Text(data["price"]), Float(data["usd"]) };
    if (price.Price.isEmpty() && price.UsdCost > 0)
        price.Price = "US$" + SaveUtils::FloatText(price.UsdCost);
    if (payId <= 0 || QStringList { "", "0", "$0", "???" }.contains(price.Price))
        return nullptr;
    return &*m_known.insert(payId, price);
}
