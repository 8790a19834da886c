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
    if (order.whose)
        json.set("whose", int(order.whose));
    if (!order.account.isEmpty())
        json.set("account", order.account);
    return json;
}

static QString written(const QMap<QString, BillingInfo>& orders)
{
    Json::Object book;
    for (const auto& [token, order] : orders.asKeyValueRange())
        book.emplace_back(token.toStdString(), written(order));
    return QString::fromStdString(Json(std::move(book)).write());
}

static BillingInfo orderOf(const Json& json)
{
    return { Int(json["payID"]), json["purchaseToken"].toQString(), json["payload"].toQString(),
        DateText::Read(json["purchaseDate"]), DateText::Read(json["consumeDate"]), Int(json["consumeFail"]),
        BillingInfo::Whose(Int(json["whose"])), json["account"].toQString() };
}

OrderBook::Orders& OrderBook::All()
{
    if (m_orders)
        return *m_orders;
    m_orders.emplace();
    Read(Json::parse(SaveUtils::GetString(saveKey).toUtf8()));
    for (const Json& order : SaveUtils::GetList(saveKey)) // of a damaged book, what is whole
        m_orders->insert(order["purchaseToken"].toQString(), orderOf(order));
    return *m_orders;
}

void OrderBook::Read(const Json& book)
{
    for (const auto& [token, order] : book.object())
        m_orders->insert(QString::fromStdString(token), orderOf(order));
}

void OrderBook::Save()
{
    const QString book = written(All());
    SaveUtils::SetString(saveKey, book);
    auto& cloud = Quelto::FirebaseSystem::Instance();
    guard("the order book's copy", [&] {
        cloud.SetFirestoreAsync(
            cloudCollection, book, {}, [=, &cloud] { cloud.SetFirestoreAsync(cloudCollection, book); });
    });
}

bool OrderBook::IsGiven(const QString& token)
{
    const auto order = All().constFind(token);
    return order != All().cend() && order->whose != BillingInfo::Owed;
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

QList<BillingInfo> OrderBook::Of(BillingInfo::Whose whose)
{
    auto orders = All().values();
    orders.removeIf([=](const BillingInfo& order) { return order.whose != whose; });
    return orders;
}

Json OrderBook::GetSaveDataToFirestore()
{
    Json::Object book;
    for (const auto& order : Of(BillingInfo::Given))
        book.emplace_back(order.purchaseToken.toStdString(), written(order));
    return book;
}

void OrderBook::LeaveGame(const QString& former, const QString& account)
{
    for (auto& order : All()) {
        if (order.whose == BillingInfo::Given) {
            order.whose = former.isEmpty() ? BillingInfo::Owed : BillingInfo::Elsewhere;
            order.account = former;
        }
        if (order.whose == BillingInfo::Elsewhere && order.account == account) { // unless its copy has it
            order.whose = BillingInfo::Owed;
            order.account.clear();
        }
    }
}

void OrderBook::SetSaveDataFromFirestore(const Json& data)
{
    All();
    Read(data);
    SaveUtils::SetString(saveKey, written(All()));
}
