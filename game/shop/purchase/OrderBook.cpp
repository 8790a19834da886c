#include "game/shop/purchase/OrderBook.h"
#include "base/ExtensionTool.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"

using namespace Quelto::ConvertExtensions;
using DateText = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr auto saveKey = "billings_purchase_token";
static constexpr auto anybody = "anybody";
static constexpr int keptWhole = 200;

static QString whoPlays()
{
    const QString account = Quelto::FirebaseSystem::LastCache_FirebaseID();
    return account.isEmpty() ? anybody : account; // nobody can bring a guest's game back
}

static bool isHere(const BillingInfo& order) { return order.lackedBy.isEmpty(); }
static bool isOwed(const BillingInfo& order)
{
    return !isHere(order)
        && (order.lackedBy == anybody || order.lackedBy == whoPlays()
            || Quelto::FirebaseSystem::IsLetGo(order.lackedBy));
}

// ---- As it is saved

static Json written(const BillingInfo& order)
{
    Json json = Json::Object();
    if (!order.payload.isEmpty())
        json = Json::Object { { "payID", order.payID }, { "orderID", "" }, { "purchaseToken", order.purchaseToken },
            { "payload", order.payload }, { "purchaseDate", DateText::Write(order.purchaseDate) } };
    if (order.consumeDate.isValid())
        json.set("consumeDate", DateText::Write(order.consumeDate));
    if (order.consumeFail)
        json.set("consumeFail", order.consumeFail);
    if (!isHere(order))
        json.set("lackedBy", order.lackedBy);
    return json;
}

static Json written(const QList<BillingInfo>& orders)
{
    Json::Object book;
    for (const auto& order : orders)
        book.emplace_back(order.purchaseToken.toStdString(), written(order));
    return book;
}

static BillingInfo orderOf(const QString& token, const Json& json)
{
    return { Int(json["payID"]), token, json["payload"].toQString(), DateText::Read(json["purchaseDate"]),
        DateText::Read(json["consumeDate"]), Int(json["consumeFail"]), json["lackedBy"].toQString() };
}

static OrderBook::Orders ordersOf(const Json& book)
{
    OrderBook::Orders orders;
    for (const auto& [name, order] : book.object()) {
        const QString token = QString::fromStdString(name);
        orders[token] = orderOf(token, order);
    }
    return orders;
}

OrderBook::OrderBook()
{
    Json::Fault fault;
    m_orders = ordersOf(Json::parse(SaveUtils::GetString(saveKey).toUtf8(), &fault));
    for (const Json& order : SaveUtils::GetList(saveKey)) // takes what is whole from a damaged book
        if (const QString token = order["purchaseToken"].toQString(); !token.isEmpty())
            m_orders[token] = orderOf(token, order);
    if (!fault.what.empty() && PlayerData::Instance().Pay_Orders > 0)
        m_hasGaps = true;
}

// Thousands of purchases must fit into the cloud's document: of older ones, only the token stays.
static void shorten(OrderBook::Orders& orders)
{
    QList<BillingInfo*> whole;
    for (auto& order : orders)
        if (isHere(order) && !order.payload.isEmpty())
            whole << &order;
    std::ranges::sort(whole, std::greater(), &BillingInfo::purchaseDate);
    for (auto* old : whole.mid(keptWhole))
        *old = { .purchaseToken = old->purchaseToken };
}

OrderBook& OrderBook::Instance() { return single<OrderBook>(); }

void OrderBook::Save()
{
    shorten(m_orders);
    SaveUtils::SetString(saveKey, QString::fromStdString(written(m_orders.values()).write()));
    guard("the account's list of purchases", [this] { SaveInAccount(); });
}

void OrderBook::SaveInAccount() const
{
    const Json book = GetSaveDataToFirestore();
    if (Quelto::cloud().IsFirebaseLinked() && Quelto::cloud().IsGameOfAccount() && !book.object().empty())
        Quelto::BraxoSdk::Instance().MergeFirestore(CollectionName, QString::fromStdString(book.write()));
}

// ---- What was given

bool OrderBook::IsGiven(const QString& token) const
{
    const auto order = m_orders.constFind(token);
    return order != m_orders.cend() && !isOwed(*order);
}

bool OrderBook::IsOwed(const QString& token) const { return m_orders.contains(token) && !IsGiven(token); }

void OrderBook::Add(const BillingInfo& order)
{
    m_orders[order.purchaseToken] = order;
    Save();
}

void OrderBook::Shipped(const QString& token, bool isDone)
{
    const auto order = m_orders.find(token);
    if (order == m_orders.end() || order->consumeDate.isValid())
        return;
    if (isDone)
        order->consumeDate = TimeManager::UtcNow();
    else
        ++order->consumeFail;
    Save();
}

bool OrderBook::HasPaidToday() const
{
    return std::ranges::any_of(
        m_orders, [](auto& order) { return ExtensionTool::IsDateToday(order.purchaseDate, TimeManager::UtcNow()); });
}

QStringList OrderBook::GivenPacks() const
{
    QStringList packs;
    for (const auto& order : m_orders)
        if (isHere(order) && !order.payload.isEmpty())
            packs << Json::parse(order.payload.toUtf8())["saveid"].toQString();
    return packs;
}

// ---- When one game replaces another

QList<BillingInfo> OrderBook::Owed() const
{
    if (m_hasGaps)
        return {};
    auto orders = m_orders.values();
    orders.removeIf([](auto& order) { return !isOwed(order) || order.payload.isEmpty(); });
    return orders;
}

void OrderBook::LeaveGame()
{
    for (auto& order : m_orders)
        if (isHere(order))
            order.lackedBy = whoPlays();
}

void OrderBook::SetSaveDataFromFirestore(const Json& data)
{
    m_orders.insert(ordersOf(data));
    m_hasGaps = !data.isObject();
    Save();
}

OrderBook::Orders OrderBook::Lacking(const Json& data) const
{
    auto orders = ordersOf(data);
    orders.removeIf([this](auto order) { return m_orders.contains(order.key()); });
    return orders;
}

void OrderBook::Recall(const Json& data)
{
    const auto given = Lacking(data);
    m_orders.insert(given);
    if (!given.isEmpty())
        Save();
}

bool OrderBook::Inherit(const Json& copy, const Json& list)
{
    auto lacking = Lacking(list);
    lacking.insert(Lacking(copy));
    const bool isWholeAgain = m_hasGaps && list.isObject();
    if (lacking.isEmpty() && !isWholeAgain)
        return false;
    for (auto& order : lacking)
        order.lackedBy = whoPlays();
    m_orders.insert(lacking);
    if (isWholeAgain)
        FillGaps();
    Save();
    return true;
}

void OrderBook::FillGaps() // the oldest purchases fill the gaps, as many as PlayerData counts
{
    QList<BillingInfo*> owed;
    for (auto& order : m_orders)
        if (isOwed(order))
            owed << &order;
    std::ranges::sort(owed, {}, &BillingInfo::purchaseDate);
    const auto unknown = PlayerData::Instance().Pay_Orders - std::ranges::count_if(m_orders, isHere);
    for (auto* order : owed.mid(0, std::max<qsizetype>(0, unknown)))
        order->lackedBy = "";
    m_hasGaps = false;
}

Json OrderBook::GetSaveDataToFirestore() const
{
    auto orders = m_orders.values();
    orders.removeIf([](auto& order) { return !isHere(order); });
    return written(orders);
}
