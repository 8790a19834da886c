#include "game/shop/purchase/OrderBook.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"

using namespace Quelto::ConvertExtensions;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr auto saveKey = "billings_purchase_token";
static constexpr auto cloudCollection = "billings"; // for those who help players

static Json written(const BillingInfo& order)
{
    Json json = Json::Object { { "payID", order.payID }, { "orderID", "" }, { "purchaseToken", order.purchaseToken },
        { "payload", order.payload }, { "purchaseDate", DateText::Write(order.purchaseDate) } };
    if (order.consumeDate.isValid())
        json.set("consumeDate", DateText::Write(order.consumeDate));
    if (order.consumeFail)
        json.set("consumeFail", order.consumeFail);
    if (order.isOwed)
        json.set("isOwed", true);
    return json;
}

static BillingInfo orderOf(const Json& json)
{
    return { Int(json["payID"]), json["purchaseToken"].toQString(), json["payload"].toQString(),
        DateText::Read(json["purchaseDate"]), DateText::Read(json["consumeDate"]), Int(json["consumeFail"]),
        json["isOwed"].toBool() };
}

OrderBook::Orders OrderBook::Read(const Json& book)
{
    Orders orders;
    for (const auto& [token, order] : book.object())
        orders[QString::fromStdString(token)] = orderOf(order);
    return orders;
}

OrderBook::Orders OrderBook::ReadSaved()
{
    Orders orders = Read(Json::parse(SaveUtils::GetString(saveKey).toUtf8()));
    for (const Json& order : SaveUtils::GetList(saveKey)) // of a damaged book, what is whole
        orders[order["purchaseToken"].toQString()] = orderOf(order);
    return orders;
}

Json OrderBook::Write(const Orders& orders)
{
    Json::Object book;
    for (const auto& [token, order] : orders.asKeyValueRange())
        book.emplace_back(token.toStdString(), written(order));
    return book;
}

OrderBook::Orders& OrderBook::All()
{
    if (!m_orders)
        m_orders = ReadSaved();
    return *m_orders;
}

void OrderBook::Save()
{
    const QString book = QString::fromStdString(Write(All()).write());
    SaveUtils::SetString(saveKey, book);
    auto& cloud = Quelto::FirebaseSystem::Instance();
    cloud.SetFirestoreAsync(cloudCollection, book, {}, [=, &cloud] { cloud.SetFirestoreAsync(cloudCollection, book); });
}

bool OrderBook::IsGiven(const QString& token)
{
    const auto order = All().constFind(token);
    return order != All().cend() && !order->isOwed;
}

void OrderBook::Add(const BillingInfo& order)
{
    All()[order.purchaseToken] = order;
    Save();
}

void OrderBook::Shipped(const QString& token, bool isDone)
{
    const auto order = All().find(token);
    if (order == All().end() || order->consumeDate.isValid())
        return;
    if (isDone)
        order->consumeDate = TimeManager::UtcNow();
    else
        ++order->consumeFail;
    Save();
}

QList<BillingInfo> OrderBook::Owed()
{
    auto owed = All().values();
    owed.removeIf([](const BillingInfo& order) { return !order.isOwed; });
    return owed;
}

Json OrderBook::GetSaveDataToFirestore() { return Write(All()); }

// What is saved here is of the same player's game, or gone already.
void OrderBook::SetSaveDataFromFirestore(const Json& data)
{
    Orders orders = Read(data);
    for (auto order : ReadSaved())
        if (!orders.contains(order.purchaseToken)) {
            order.isOwed = true;
            orders[order.purchaseToken] = order;
        }
    SaveUtils::SetString(saveKey, QString::fromStdString(Write(orders).write()));
}
