#include "game/seasons/orders/SpecialOrdersManager.h"
#include "base/SaveUtils.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/shell/GameManager.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/data/RandomUtil.h"
#include <QRegularExpression>

using Quelto::RandomUtil::RandomInt, Quelto::RandomUtil::RandomElement, Quelto::RandomUtil::RemoveRandomElement;
using OrderDate = Quelto::DateTimeOffsetString2JsonConverter;
using OrderGoods = QList<const MergeItemDefinition*>;

static constexpr auto specialOrdersKey = "SaveKey_SpecialOrderData";

SpecialOrdersManager& SpecialOrdersManager::Instance() { return single<SpecialOrdersManager>(); }

// ---- Saving

void SpecialOrdersManager::Init()
{
    const QString text = SaveUtils::GetString(specialOrdersKey);
    if (text.isEmpty())
        return;
    const Json saved = Json::parse(text.toUtf8()), orders = Json::parse(saved["orderList"].toText());
    m_weekOrderStart = OrderDate::Read(saved["weekOrderStartTime"]).toUTC();

    static const QRegularExpression record(R"((?<=")\w+--[\w;]*--\w*(?=\\?"))"); // works in a damaged text, too
    size_t found = 0;
    for (const auto& one : record.globalMatch(text))
        if (const auto order = SpecialOrderData::Read(one.captured())) {
            (order->Type == SpecialOrderData::Week ? m_weekOrder : m_order) = order;
            ++found;
        }
    const bool hasWeek = saved.find("weekOrder"),
               isWeekKnown = saved.isObject() && !!saved.find("weekOrderStartTime") == m_weekOrderStart.isValid();
    if (isWeekKnown && orders.isArray() && found == orders.array().size() + hasWeek)
        return;
    SaveUtils::SetAside(specialOrdersKey);
    if (!isWeekKnown)
        m_weekOrderStart = TimeManager::ServerUtcNow(); // today's joker may have been paid: no other comes today
    else if (hasWeek && !m_weekOrder)
        m_weekOrderStart = {}; // the damaged order is replaced by another
    Save();
}

void SpecialOrdersManager::Save() const
{
    Json::Array orders;
    if (m_order)
        orders.push_back(m_order->GetSaveString());
    Json all = Json::Object { { "orderList", Json(std::move(orders)).write() } };
    if (m_weekOrder)
        all.set("weekOrder", m_weekOrder->GetSaveString());
    if (m_weekOrderStart.isValid()) {
        all.set("weekOrderComplete", m_weekOrder ? "False" : "True");
        all.set("weekOrderStartTime", OrderDate::Write(m_weekOrderStart));
    }
    SaveUtils::SetString(specialOrdersKey, QString::fromStdString(all.write()));
}

Json SpecialOrdersManager::GetSaveDataToFirestore() const { return SaveUtils::GetString(specialOrdersKey); }

// A cloud copy without orders counts, too: the cards that orders paid here aren't in its album.
void SpecialOrdersManager::SetSaveDataFromFirestore(const Json& data)
{
    SaveUtils::SetString(specialOrdersKey, data.toQString());
}

// ---- The collectors who are there

bool SpecialOrdersManager::ChickOpen() const { return upstairs<CardSeason>().IsRunning(); }
QDateTime SpecialOrdersManager::WeekOrderEnd() const { return m_weekOrderStart.addSecs(7200); }

static bool canPay(const SpecialOrderData& order)
{
    const auto& reward = order.RewardItems.first();
    return upstairs<CardSeason>().CanOpen(reward.name) && GameManager::Instance().CanGive(reward);
}

const SpecialOrderData* SpecialOrdersManager::Order(const QString& type) const
{
    const bool isWeek = type == SpecialOrderData::Week;
    const auto& order = isWeek ? m_weekOrder : m_order;
    const bool isItsTime
        = !isWeek || (TimeManager::IsGetServerUtcSuccess() && TimeManager::ServerUtcNow() < WeekOrderEnd());
    return order && isItsTime && ChickOpen() && canPay(*order) ? &*order : nullptr;
}

void SpecialOrdersManager::TryShowSpecialOrder()
{
    if (!ChickOpen())
        return;
    if (!Order(SpecialOrderData::Normal) && (m_order = Draw(SpecialOrderData::Normal, 1)))
        Save();
    TimeManager::TryExcuteWithServerUtc([] { Instance().BeginWeekend(); });
}

void SpecialOrdersManager::BeginWeekend()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (m_weekOrder && m_weekOrderStart > now) { // the clock was ahead
        m_weekOrderStart = now;
        Save();
    }
    const int day = now.date().dayOfWeek();
    const bool isThere = m_weekOrder && now < WeekOrderEnd(); // one that came late yesterday may still be there
    if (isThere || day < Qt::Saturday || m_weekOrderStart.date() == now.date())
        return;
    constexpr int saturday = 6, sunday = 7; // rewards: a joker, and a golden one
    m_weekOrder = Draw(SpecialOrderData::Week, day == Qt::Saturday ? saturday : sunday);
    if (!m_weekOrder)
        return;
    m_weekOrderStart = now;
    Save();
}

static bool isThereAnyway(const SpecialOrderData& order) // this collector also has an order of the level, or the oven
{
    const QString name = order.Collector();
    const auto orders = TaskGoalsManager::Instance().Open(MergeLevelType::mainLine);
    return std::ranges::count(orders, name, &BoardOrder::pictureName)
        || (name == "Andrew" && RotateMergeManager::Instance().IsUnlocked());
}

int SpecialOrdersManager::Newcomer() const
{
    QList<int> others { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11 };
    for (const auto& order : { m_order, m_weekOrder })
        if (order)
            others.removeOne(order->NPCIndex);
    others.removeIf([](int npc) { return isThereAnyway({ .NPCIndex = npc }); });
    return RandomElement(others);
}

void SpecialOrdersManager::StandApart()
{
    for (auto* order : { &m_order, &m_weekOrder })
        if (const int other = *order && isThereAnyway(**order) ? Newcomer() : 0) {
            (*order)->NPCIndex = other;
            Save();
        }
}

// ---- What the collectors ask for

// One item, or two that take about the same effort.
static QStringList pick(const OrderGoods& goods, int level)
{
    const auto levels = SpecialOrderData::LvList();
    const double above = levels.value(level - 2),                               // 0 for level 1
        upTo = level > levels.size() ? levels.last() / .75 : levels[level - 1]; // no more than two hours allow
    const int first = RandomInt(1, 2);
    for (const int count : { first, 3 - first }) {
        auto fitting = goods;
        fitting.removeIf([&](auto* item) {
            const int points = 10 * count * item->BatterPassExp;
            return points <= above || points > upTo;
        });
        QStringList items;
        while (items.size() < count && !fitting.isEmpty())
            items << RemoveRandomElement(fitting)->PrefabName;
        if (items.size() == count)
            return items;
    }
    return {};
}

std::optional<SpecialOrderData> SpecialOrdersManager::Draw(const QString& type, int level) const
{
    QStringList asked;
    for (const auto& order : { m_order, m_weekOrder })
        if (order)
            for (const auto& item : order->NeedItems)
                asked << item.name;
    OrderGoods all = MergeItemDefinition::All();
    all.removeIf([](auto* item) {
        return item->BatterPassExp < 1 || item->OutputChainLevel > TaskGoalsManager::Instance().curLevelIndex();
    });
    auto fresh = all;
    fresh.removeIf([&](auto* item) {
        return asked.contains(item->PrefabName)
            || (level == 7
                && MergeLevelManager::Instance().ReturnItemNumByPrefabName(item->PrefabName, MergeLevelType::mainLine));
    });
    auto items = pick(fresh, level);
    if (items.isEmpty())
        items = pick(all, level);
    const auto order = SpecialOrderData::Of(type, items, Newcomer());
    return order && canPay(*order) ? order : std::nullopt;
}

void SpecialOrdersManager::DrawNext()
{
    const int chance = RandomInt(1, 100);
    const int level = 1 + (chance > 15) + (chance > 40) + (chance > 70) + (chance > 90);
    const auto next = Draw(SpecialOrderData::Normal, level);
    m_order = next ? next : Draw(SpecialOrderData::Normal, 1);
}

// ---- Serving them

const SpecialOrderData* SpecialOrdersManager::Find(const QString& id) const
{
    for (const auto* type : { SpecialOrderData::Week, SpecialOrderData::Normal })
        if (const auto* order = Order(type); order && IdOf(*order) == id)
            return order;
    return nullptr;
}

QList<BoardOrder> SpecialOrdersManager::Open(MergeLevelType) const
{
    QList<BoardOrder> orders;
    for (const auto* type : { SpecialOrderData::Week, SpecialOrderData::Normal })
        if (const auto* order = Order(type))
            orders << BoardOrder { IdOf(*order), order->Collector(), QString("Man%1").arg(order->NPCIndex), {},
                order->NeedItems, order->RewardItems };
    return orders;
}

std::optional<BoardOrders::Delivered> SpecialOrdersManager::CompleteTask(MergeLevelType type, const QString& id)
{
    const auto* found = Serves(type) ? Find(id) : nullptr;
    if (!found || !MergeLevelManager::Instance().HasItems(type, found->NeedItems))
        return {};
    const SpecialOrderData order = *found;
    if (order.Type == SpecialOrderData::Week)
        m_weekOrder.reset();
    else
        DrawNext();
    Save();
    const Delivered delivered { MergeLevelManager::Instance().RemoveDateFromMap(type, order.NeedItems),
        order.RewardItems };
    GameManager::Instance().GiveRewardItem(
        order.RewardItems, "SpecialOrder_" + order.Type, {}, { .needFlyCurrency = false, .needRefresh = false });
    return delivered;
}

bool SpecialOrdersManager::TryRefreshOrderTask(const QString& id)
{
    const auto* order = Find(id);
    if (!order || order->Type != SpecialOrderData::Normal)
        return false;
    DrawNext();
    Save();
    return true;
}
