#include "game/shop/purchase/Billing.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/shop/purchase/StorePrices.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using namespace Quelto::ConvertExtensions;

using Quelto::BraxoSdk, Quelto::BraxoSdkListener;

// ---- What travels with a purchase: all that is needed to give it, whatever has changed when it is delivered

static Json written(const MergeRewardItem& reward)
{
    Json json = Json::Object { { "name", reward.name }, { "num", reward.num } };
    if (!reward.source.isEmpty())
        json.set("source", reward.source);
    json.set("IsCurrency", reward.IsCurrency());
    return json;
}

static QString written(const PayPackDefinition& pack)
{
    Json json = Json::Object { { "saveid", pack.SaveID }, { "payid", pack.PayIdText },
        { "cost", SaveUtils::FloatText(pack.Cost).toDouble() } };
    if (!pack.RewardItems.isEmpty()) {
        Json rewards = Json::Array();
        for (const auto& reward : pack.RewardItems)
            rewards.add(written(reward));
        json.set("rewarditems", rewards);
    }
    if (pack.MergeLevel != MergeLevelType::mainLine)
        json.set("board", int(pack.MergeLevel));
    if (pack.refreshTime > 0)
        json.set("until", pack.refreshTime);
    return QString::fromStdString(json.write());
}

static std::optional<PayPackDefinition> read(int payId, const QString& text)
{
    const Json json = Json::parse(text.toUtf8());
    const bool isOther = json.find("payid") && Text(json["payid"]) != QString::number(payId); // a cheaper one
    const auto rewards = Quelto::TryFromJson<Rewards>(json["rewarditems"]);
    const auto* known = PayPackDefinition::Find(Text(json["saveid"]));
    PayPackDefinition pack = known ? *known : PayPackDefinition { Text(json["saveid"]), QString::number(payId) };
    if (isOther || !rewards || !pack.IsValid())
        return {};
    pack.RewardItems = *rewards;
    pack.Cost = Float(json["cost"], pack.Cost);
    pack.MergeLevel = MergeLevelType(Int(json["board"], int(pack.MergeLevel)));
    pack.refreshTime = Long(json["until"], pack.refreshTime);
    return pack;
}

// ---- The road

void Billing::TryMakePurchase(PayPackDefinition pack, QPointF from, Refresh refresh)
{
    if (!pack.IsValid())
        return;
    if (const float cost = StorePrices::Instance().SearchPriceInfo(pack.PayID()).UsdCost; cost > 0)
        pack.Cost = cost;
    m_asked[pack.SaveID] = { from, std::move(refresh) };
    BraxoSdk::Instance().PayWithPayload2(pack.PayID(), pack.SaveID, written(pack));
}

void Billing::QueryOrder()
{
    HoldBack(); // it may have been open
    auto& store = BraxoSdkListener::Instance();
    store.OnPaymentMerchantWithPayloadSuccess.listen(
        this, [this](auto, int payId, auto& payload, auto& token) { Deliver(payId, payload, token); });
    store.OnPaymentMerchantSuccess.listen(this, [this](auto, int payId, auto& token) { Deliver(payId, "", token); });
    store.OnPaymentShippingResult.listen(
        this, [](int state, auto& token) { OrderBook::Instance().Shipped(token, state == 1); });
    store.OnPaymentEvent.listen(this, [this](BraxoSdk::PaymentResult result, int) {
        if (result == BraxoSdk::PaymentResult::PaymentSystemError)
            TellClosed();
    });

    for (const auto& order : OrderBook::Instance().Of(BillingInfo::Owed))
        guard("an owed purchase", [&] { Deliver(order.payID, order.payload, order.purchaseToken); });
    BraxoSdk::Instance().HasPaid(-1);
}

void Billing::HoldBack()
{
    auto& store = BraxoSdkListener::Instance();
    store.OnPaymentMerchantWithPayloadSuccess.forget(this);
    store.OnPaymentMerchantSuccess.forget(this);
    store.OnPaymentShippingResult.forget(this);
    store.OnPaymentEvent.forget(this);
}

void Billing::TellClosed() // of all else the store itself tells the player
{
    if (!std::exchange(m_asked, {}).isEmpty())
        UISystem::Instance().ShowUI(
            UIPanelData_ShowText(Localization::Translate("Shop/TillClosed"), UIShowLayer::TopPopup),
            { .skipHide = true });
}

// All of it in one frame, so it is saved as a whole or not at all. Whatever ends it before, the store delivers it again.
void Billing::Deliver(int payId, const QString& payload, const QString& token)
{
    auto& book = OrderBook::Instance();
    if (!book.IsGiven(token)) {
        const auto pack = read(payId, payload);
        if (!pack)
            return Quelto::LogUtils::LogErrorToSDK(
                QString("a purchase that isn't ours: payID:%1; payload:%2").arg(payId).arg(payload));
        SetOff(*pack); // the only step that may fail, so it is the first
        const bool isAwaited = m_asked.contains(pack->SaveID);
        const Asked asked = m_asked.take(pack->SaveID);
        Give(*pack, isAwaited ? &asked : nullptr);
        if (!token.isEmpty()) // the store always sends one
            book.Add({ payId, token, payload, TimeManager::UtcNow() });
        guard("what the player has paid", [&] { Count(*pack); });
        if (asked.refresh)
            guard("who has bought something", [&] { asked.refresh(*pack); });
    }
    m_toShip << token;
    if (!m_shipping || m_shipping->state != Run::Running)
        m_shipping = loop().startSteps(this, [this] { return Ship(); });
}

void Billing::SetOff(const PayPackDefinition& pack) const
{
    const auto isMeant = [&](const PurchaseRoute& route) {
        return route.saveId.endsWith(':') ? pack.SaveID.startsWith(route.saveId) : pack.SaveID == route.saveId;
    };
    if (const auto route = std::ranges::find_if(purchaseRoutes, isMeant); route != purchaseRoutes.end())
        route->delivered(pack);
}

void Billing::Give(const PayPackDefinition& pack, const Asked* asked)
{
    auto& game = GameManager::Instance();
    Rewards rewards = pack.RewardItems;
    if (pack.PayID() == 49)
        rewards << MergeRewardItem { "energy", 400 };
    if (pack.PayID() > 12) // the others are coins or gems alone
        game.GiveRewardItem(rewards, "Billing",
            RewardPopup { .levelType = pack.MergeLevel,
                .isAddWait = !asked,
                .desc = asked ? "" : Localization::Translate("Shop/CameLater") });
    else
        game.GiveRewardItem(
            rewards, "Billing", asked ? asked->from : stage().center(), { .levelType = pack.MergeLevel });
    AudioManager::PlayEffect(&AudioClipSO::Shop_Buy);
}

void Billing::Count(const PayPackDefinition& pack)
{
    auto& player = PlayerData::Instance();
    player.Pay_Orders = player.Pay_Orders + 1;
    player.Pay_Totals = player.Pay_Totals + pack.Cost;
    auto& phone = BraxoSdk::Instance();
    phone.SetUserProperty("paid_total", SaveUtils::FloatText(player.Pay_Totals));
    phone.SetUserProperty("avg_order_price", SaveUtils::FloatText(player.Pay_Totals / player.Pay_Orders));
    phone.SetUserProperty(
        "last_pay_days", Quelto::DateTimeOffsetString2JsonConverter::Write(TimeManager::UtcNow()).toQString());
    phone.SetUserProperty("total_pay_num", QString::number(player.Pay_Orders));
}

Steps Billing::Ship()
{
    co_await WaitFrame {};
    while (!BraxoSdk::Instance().SyncSaves()) // a full disk: what is only in memory may still be lost
        co_await WaitSeconds { 1, true };
    for (const QString& token : std::exchange(m_toShip, {}))
        BraxoSdk::Instance().ShippingGoods(token);
    saved();
}
