// The callbacks that hold what nobody listens for yet, most of them payments. Texts are held in memory only: the store
// hands out an unfinished purchase again after a restart, until the shop has granted and consumed it.
#include "engine/run/Loop.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/bridge/CallbackText.h"

namespace Quelto {
// Only one link is kept, so a newer one replaces an older one that nobody has fetched.
void BraxoSdkListener::onDeepLinkReceived(Text link)
{
    if (OnDeepLinkReceived.isHeard())
        OnDeepLinkReceived(link);
    else
        DeepLinkReceivedData = link;
}

// Unlike links, messages queue up, and none replaces another. No replay is started for them.
void BraxoSdkListener::onInAppMessageDisplayed(Text json)
{
    if (OnInAppMessageDisplayed.isHeard())
        OnInAppMessageDisplayed(json);
    else
        inAppMessageDisplayed_DelayDisplay.enqueue(json);
}

void BraxoSdkListener::onPaymentSuccess(Text text)
{
    // The text is held unparsed, so a replay can send it through this same method as if it had
    // just arrived.
    if (OnPaymentEvent.isHeard())
        OnPaymentEvent(PaymentResult::Success, CallbackText(text).number(1));
    else
        Hold(LastPaySuccessData, text);
}

void BraxoSdkListener::onPaymentSuccessWithPayload(Text text) // billing id|payload
{
    const CallbackText parts(text);
    if (OnPaymentWithPayloadEvent.isHeard())
        OnPaymentWithPayloadEvent(PaymentResult::Success, parts.number(1), parts.field(2));
    else
        Hold(LastPayWithLoadSuccessData, text);
}

void BraxoSdkListener::onPaymentMerchantWithPayload(Text text) // billing id|payload|merchant's transaction id
{
    const CallbackText parts(text);
    if (OnPaymentMerchantWithPayloadSuccess.isHeard())
        OnPaymentMerchantWithPayloadSuccess(PaymentResult::Success, parts.number(1), parts.field(2), parts.field(3));
    else
        Hold(LastPayMerchantWithLoadSuccessData, text);
}

// An unheard purchase goes to a queue that Hold's replay doesn't touch;
// OnHandlePaymentPurchaseData empties it.
void BraxoSdkListener::onPaymentSuccessWithPurchase(Text purchase)
{
    if (OnPaymentSuccessWithPurchase.isHeard())
        OnPaymentSuccessWithPurchase(purchase);
    else
        AddPaymentPurchaseData(purchase);
}

void BraxoSdkListener::onOfferwallAdCredited(Text credit) // the offer wall tells of a credit only once
{
    if (OnOfferwallAdCredited.isHeard())
        OnOfferwallAdCredited(credit);
    else
        Hold(offerwallCredits, credit);
}

// A failure is told on both signals, each only if heard, with an empty payload on the second. It
// is never held.
void BraxoSdkListener::onPaymentFailure(Text text)
{
    const CallbackText parts(text);
    if (OnPaymentEvent.isHeard())
        OnPaymentEvent(PaymentResult::Failed, parts.number(1));
    if (OnPaymentWithPayloadEvent.isHeard())
        OnPaymentWithPayloadEvent(PaymentResult::Failed, parts.number(1), QString());
}

void BraxoSdkListener::onPaymentSystemError(Text)
{
    if (!OnPaymentEvent.isHeard())
        return;
    BraxoSdk::Instance().SetPaymentSystemValid(false);
    // No single purchase is concerned, so -1 stands in place of a billing id.
    OnPaymentEvent(PaymentResult::PaymentSystemError, -1);
}

void BraxoSdkListener::onPaymentSystemValid(Text)
{
    if (OnPaymentEvent.isHeard()) {
        BraxoSdk::Instance().SetPaymentSystemValid(true);
        OnPaymentEvent(PaymentResult::PaymentSystemValid, -1);
    }
    // This signal is told whether or not anybody listens to OnPaymentEvent.
    OnPaymentSystemValid(true);
}

// Keeps a text for replay and makes sure that exactly one waiting task serves all four lists.
// Empty texts are dropped.
void BraxoSdkListener::Hold(QStringList& list, Text text)
{
    if (text.isEmpty())
        return;
    list << text;
    if (std::exchange(m_replayWaits, true))
        return;
    loop().startSteps(this, [this]() -> Steps {
        // The condition does the work itself: each check tries to replay, and the wait ends once
        // all four lists are empty. One list without a listener keeps it going.
        co_await WaitUntil { [this] {
            CompletedLoadPayData();
            return (
                LastPaySuccessData + LastPayWithLoadSuccessData + LastPayMerchantWithLoadSuccessData + offerwallCredits)
                .isEmpty();
        } };
        // Reset only now, so texts held again during a replay rely on the running task, and the
        // next Hold after it starts a new one.
        m_replayWaits = false;
    });
}

void BraxoSdkListener::CompletedLoadPayData()
{
    // Each list is replayed only if its own signal is heard; otherwise it stays untouched.
    const auto replay = [this](QStringList& held, const auto& signal, void (BraxoSdkListener::*tell)(Text)) {
        if (!signal.isHeard())
            return;
        // The list is emptied before the loop because the operation may add to it again. If three
        // texts are held and the listener leaves after the first, the second and third go back in
        // their old order.
        for (const auto& text : std::exchange(held, {})) // if the listener leaves meanwhile, the rest is held again
            guard("a held payment", [&] { (this->*tell)(text); });
    };
    replay(LastPaySuccessData, OnPaymentEvent, &BraxoSdkListener::onPaymentSuccess);
    replay(LastPayWithLoadSuccessData, OnPaymentWithPayloadEvent, &BraxoSdkListener::onPaymentSuccessWithPayload);
    replay(LastPayMerchantWithLoadSuccessData, OnPaymentMerchantWithPayloadSuccess,
        &BraxoSdkListener::onPaymentMerchantWithPayload);
    replay(offerwallCredits, OnOfferwallAdCredited, &BraxoSdkListener::onOfferwallAdCredited);
}

void BraxoSdkListener::OnHandlePaymentPurchaseData()
{
    // Leaving here keeps the queue whole for a later call. If the listener leaves during the loop,
    // the remaining purchases are queued again.
    if (!OnPaymentSuccessWithPurchase.isHeard())
        return;
    // The queue is emptied first, since the shop may put a purchase back.
    for (const auto& purchase : std::exchange(OnPaymentSuccessWithPurchaseDelayQueue, {}))
        onPaymentSuccessWithPurchase(purchase);
}
}
