#include "game/shop/purchase/Billing.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/tips/UIPanel_ShowText.h"
#include "game/shop/purchase/OrderBook.h"
#include "game/shop/purchase/StorePrices.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"

using Quelto::BraxoSdk, Quelto::BraxoSdkListener;
using namespace Quelto::JsonUtil;

// What travels with a purchase: all that is needed to give it, even if the pack has changed when it is delivered.
namespace {
struct Payload {
    QString saveid, payid;
    double cost = 0;
    std::optional<Rewards> rewarditems {}, lateritems {};
    MergeLevelType board = MergeLevelType::mainLine;
    qint64 until = 0;   // when the offer ended
    QString account {}; // the account that has paid; empty: a guest, or a version of the game that didn't tell

    void Members(auto& member)
    {
        member("saveid", saveid);
        member("payid", payid);
        member("cost", cost);
        member("rewarditems", rewarditems);
        member("lateritems", lateritems);
        member("board", board);
        member("until", until);
        member("account", account);
    }
};
}

Billing& Billing::Instance() { return service<Billing>(); }

// ---- At the till

static const double untilItComes = qInf(); // for a pack that is paid for: its delivery may take days

// The date belongs to the name, since tomorrow's pack is another one.
static QString nameOf(const PayPackDefinition& pack) { return pack.SaveID + '/' + QString::number(pack.refreshTime); }

static void tell(const char* key)
{
    UISystem::Instance().ShowUI(
        UIPanelData_ShowText(Localization::Translate(key), UIShowLayer::TopPopup), { .skipHide = true });
}

bool Billing::MakesWait(const QString& pack, QPointF from)
{
    const auto asked = std::ranges::find(m_asked, pack, &Asked::pack);
    if (asked == m_asked.end())
        return false;
    const double now = loop().unscaledTime;
    if (now < asked->busyUntil) {
        TextTipSystem::Instance().ShowTip(
            stage().canvasToWorld(from), Localization::Translate("Shop/AtTheTill"), TextTipColorType::Yellow);
        return true;
    }
    constexpr double untilRead = 3; // seconds; after a quicker tap, the player hasn't read the warning
    if (now - std::exchange(asked->warnedAt, now) > untilRead)
        return false;
    tell("Shop/MaybePaid");
    return true;
}

void Billing::TryMakePurchase(PayPackDefinition pack, QPointF from, Refresh refresh)
{
    if (!pack.IsValid())
        return;
    if (!Quelto::cloud().IsGameOfAccount()) // the pack would be missing in the player's own game
        return TextTipSystem::Instance().ShowTip(
            stage().canvasToWorld(from), Localization::Translate("Obj/Account/WhichTown"), TextTipColorType::Yellow);
    const QString name = nameOf(pack);
    if (MakesWait(name, from))
        return;
    if (const float cost = StorePrices::Instance().SearchPriceInfo(pack.PayID()).UsdCost; cost > 0)
        pack.Cost = cost;
    const QString buyer = Quelto::FirebaseSystem::LastCache_FirebaseID();
    if (!buyer.isEmpty() && !m_buyers->contains(buyer))
        m_buyers = m_buyers.get() + QStringList(buyer);
    const auto orNone = [](const Rewards& all) { return all.isEmpty() ? std::nullopt : std::optional(all); };
    const Payload payload { pack.SaveID, pack.PayIdText, SaveUtils::FloatText(pack.Cost).toDouble(),
        orNone(pack.RewardItems), orNone(pack.LaterItems), pack.MergeLevel, pack.refreshTime, buyer };
    constexpr double patience = 10 * 60; // seconds; a payment that takes longer may take days, or was never made
    End(name);
    m_asked.prepend({ name, pack.PayID(), true, from, std::move(refresh), loop().unscaledTime + patience });
    m_askedPacks = m_askedPacks.get() + QStringList(name);
    BraxoSdk::Instance().PayWithPayload2(pack.PayID(), pack.SaveID, Serialize(payload));
}

void Billing::QueryOrder()
{
    HoldBack(); // QueryOrder may have been called before
    auto& store = BraxoSdkListener::Instance();
    store.OnPaymentMerchantWithPayloadSuccess.listen(
        this, [this](auto, int payId, auto& payload, auto& token) { Deliver(payId, payload, token); });
    store.OnPaymentMerchantSuccess.listen(this, [this](auto, int payId, auto& token) { Deliver(payId, "", token); });
    store.OnPaymentShippingResult.listen(
        this, [](int state, auto& token) { OrderBook::Instance().Shipped(token, state == 1); });
    store.OnPaymentEvent.listen(this, [this](BraxoSdk::PaymentResult result, int payId) {
        using enum BraxoSdk::PaymentResult;
        result == PaymentSystemError ? TellClosed() : Hear(payId, result == Success);
    });

    for (const QString& pack : m_askedPacks.get()) // from earlier runs of the game
        if (std::ranges::find(m_asked, pack, &Asked::pack) == m_asked.end())
            m_asked << Asked { pack };
    for (const auto& order : OrderBook::Instance().Owed())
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

// The store names a product, not a pack: it means the pack of this product that was asked for last.
void Billing::Hear(int payId, bool isPaid)
{
    const auto asked = std::ranges::find(m_asked, payId, &Asked::payId);
    if (asked == m_asked.end())
        return;
    if (isPaid)
        asked->busyUntil = untilItComes;
    else
        End(asked->pack);
}

Billing::Asked Billing::End(const QString& pack)
{
    if (QStringList packs = m_askedPacks; packs.removeAll(pack))
        m_askedPacks = packs;
    const auto asked = std::ranges::find(m_asked, pack, &Asked::pack);
    return asked == m_asked.end() ? Asked() : m_asked.takeAt(asked - m_asked.begin());
}

// The store itself tells of all other failures. Whether the player has paid is unknown now: the next tap warns them.
void Billing::TellClosed()
{
    bool isMeant = false;
    for (Asked& asked : m_asked)
        if (loop().unscaledTime < asked.busyUntil && asked.busyUntil < untilItComes) {
            asked.busyUntil = 0;
            isMeant = true;
        }
    if (isMeant)
        tell("Shop/TillClosed");
}

// ---- Delivered

// A guest's game may belong to any account by now, so what a guest has paid for goes to whoever plays. So does what was
// paid for in an account that nobody can enter any more.
bool Billing::IsForThisGame(const QString& buyer) const
{
    using Quelto::FirebaseSystem;
    return buyer.isEmpty() || FirebaseSystem::IsLetGo(buyer) || buyer == FirebaseSystem::AccountOfGame()
        || m_buyers->contains(buyer);
}

// All happens in one frame, so it is saved as a whole or not at all. If the game ends before, the store delivers again.
void Billing::Deliver(int payId, const QString& text, const QString& token)
{
    if (!Quelto::cloud().IsGameOfAccount()) { // the pack is for the player's own game, which may be back any moment
        if (!m_askingAgain || m_askingAgain->state != Run::Running)
            m_askingAgain = loop().startSteps(this, []() -> Steps {
                const auto& cloud = Quelto::cloud();
                co_await WaitUntil { [&cloud] { return cloud.IsFirebaseLinked() && cloud.IsGameOfAccount(); } };
                BraxoSdk::Instance().HasPaid(-1);
            });
        return;
    }
    auto& book = OrderBook::Instance();
    if (!book.IsGiven(token)) {
        const auto payload = Deserialize<Payload>(text);
        if (!book.IsOwed(token) && !IsForThisGame(payload.account))
            return; // the store will deliver the pack again when the buyer's game is back
        const PayPackDefinition pack { .SaveID = payload.saveid,
            .PayIdText = QString::number(payId),
            .RewardItems = payload.rewarditems.value_or(Rewards()),
            .Cost = float(payload.cost),
            .refreshTime = payload.until,
            .MergeLevel = payload.board,
            .LaterItems = payload.lateritems.value_or(Rewards()) };
        // The player may have paid for a cheaper product.
        const bool isOther = !payload.payid.isEmpty() && payload.payid.toInt() != payId;
        if (isOther || !pack.IsValid())
            return Quelto::LogUtils::LogErrorToSDK(
                QString("a purchase that isn't ours: payID:%1; payload:%2").arg(payId).arg(text));

        SetOff(pack); // first, since only this step may fail
        const Asked asked = End(nameOf(pack));
        Give(pack, asked);
        if (!token.isEmpty()) // without a token the book couldn't tell purchases apart; the store always sends one
            book.Add({ payId, token, text, TimeManager::UtcNow() });
        guard("what the player has paid", [&] { Count(pack); });
        if (asked.refresh)
            guard("who has bought something", [&] { asked.refresh(pack); });
    }
    m_toShip << token;
    if (!m_shipping || m_shipping->state != Run::Running)
        m_shipping = loop().startSteps(this, [this] { return Ship(); });
}

void Billing::SetOff(const PayPackDefinition& pack) const
{
    const auto isMeant = [&](const PurchaseRoute& route) {
        const bool isFamily = route.saveId.endsWith(':') || route.saveId.endsWith('_');
        return isFamily ? pack.SaveID.startsWith(route.saveId) : pack.SaveID == route.saveId;
    };
    if (const auto route = std::ranges::find_if(purchaseRoutes, isMeant); route != purchaseRoutes.end())
        route->delivered(pack);
}

void Billing::Give(const PayPackDefinition& pack, const Asked& asked)
{
    auto& game = GameManager::Instance();
    Rewards rewards = pack.RewardItems;
    if (pack.PayID() == 49)
        rewards << MergeRewardItem { "energy", 400 };
    if (pack.PayID() > 12) // up to 12: only coins or gems, which need no popup
        game.GiveRewardItem(rewards, "Billing",
            RewardPopup { .levelType = pack.MergeLevel,
                .isAddWait = !asked.isAwaited,
                .desc = asked.isAwaited ? "" : Localization::Translate("Shop/CameLater") });
    else
        game.GiveRewardItem(
            rewards, "Billing", asked.isAwaited ? asked.from : stage().center(), { .levelType = pack.MergeLevel });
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
    while (!BraxoSdk::Instance().SyncSaves()) // the disk may be full: what is only in memory could still be lost
        co_await WaitSeconds { 1, true };
    for (const QString& token : std::exchange(m_toShip, {}))
        guard("the shipping of a purchase", [&] { BraxoSdk::Instance().ShippingGoods(token); });
    saved();
}
