/*
 * Turns what the phone's side calls, a name with one text, into signals with typed values on one
 * shared listener. Enable wires both directions: it installs the callback that leads into Receive,
 * and it tells the phone's side when the game pauses, becomes active or quits. Receive looks the
 * name up in a constant table, whose entry either fires a signal or runs an operation of the
 * listener. Small readers in between split the text and put its fields into the order that the
 * signal expects.
 */
#include "sdk/bridge/BraxoSdkListener.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"
#include "native/NativeSide.h"
#include "sdk/bridge/BraxoSdkListenerAds.h"
#include <QGuiApplication>

namespace Quelto {
using L = BraxoSdkListener;
using T = const CallbackText&;
using Payment = BraxoSdk::PaymentResult;
using Ad = BraxoSdk::AdEventType;
using Google = BraxoSdk::GoogleEventType;
using Sns = BraxoSdk::SnsEventType;

// A callback tells a signal, which gets the text as it is, nothing, or the values that are read from the text. A text
// is read only while somebody listens. Callbacks that do more have an operation.
struct Callback {
    // For signals without values; the text is dropped, whatever it holds. The type of the member
    // named in a table entry picks the constructor.
    Callback(const char* name, Signal<> L::*signal) : name(name), run([=](L& to, auto&) { (to.*signal)(); }) {}
    Callback(const char* name, Signal<const QString&> L::*signal)
        : name(name), run([=](L& to, const QString& text) { (to.*signal)(text); })
    {
    }
    // Read must return a tuple that fits the signal's values in number and order, because
    // std::apply spreads it into the call.
    template <class... Values, class Read>
    Callback(const char* name, Signal<Values...> L::*signal, Read read) : name(name)
    {
        run = [=](L& to, const QString& text) {
            // Without a listener the text is neither parsed nor held, so this callback is gone.
            // The temporary CallbackText lives until the signal has returned.
            if ((to.*signal).isHeard())
                std::apply(to.*signal, read(CallbackText(text)));
        };
    }
    Callback(const char* name, void (L::*operation)(const QString&)) : name(name), run(std::mem_fn(operation)) {}
    // For operations that take no text, such as CompletedLoadPayData and OnResumeAd; what the
    // phone sends along is ignored.
    Callback(const char* name, void (L::*operation)()) : name(name), run([=](L& to, auto&) { (to.*operation)(); }) {}

    const char* name;
    // Gives all kinds of entries one shape, so that Receive needn't know which kind it runs.
    std::function<void(L&, const QString& text)> run;

    // As a static member, the table is initialized with the access rights of Callback, a friend of
    // the listener. That lets entries name private operations.
    static const Callback all[];
};

// Takes the first field as a status where 0 means success. For logins, "0" gives (LoginSuccess, 0)
// and "1" gives (LoginFailed, 0). The trailing 0 fills the signal's number, which carries a count
// only for challenges.
template <class Type> static auto byStatus(Type success, Type failure)
{
    return [=](T text) { return std::tuple(text.number(1) == 0 ? success : failure, 0); };
}

static auto always(Sns what)
{
    return [=](T) { return std::tuple(what, 0); };
}

// The whole text is taken as the leaderboard, and the data stays empty: onSubmitFailure tells
// (true, false, text, "").
static auto leaderBoard(bool submitted, bool success)
{
    return [=](T text) { return std::tuple(submitted, success, text.whole, QString("")); };
}

// This text is separated by commas, so it is split anew from the whole text.
static std::tuple<int, qint64> subscription(T text)
{
    const CallbackText parts(text.whole, ',');
    // Too few parts give billing id -1 and value 0, and the listeners are still told. "7,1200"
    // gives (7, 1200).
    if (parts.size() < 2)
        return { -1, 0 };
    return { parts.number(1), parts.longNumber(2) };
}

// The status comes second in the text, but success goes first in the signal: "5|0|a.png" becomes
// (true, 5, "a.png") and "5|1" becomes (false, 5, ""). The path is read only on success, so a
// failure may come without one.
static std::tuple<bool, int, QString> cachedUrl(T text)
{
    const bool success = text.number(2) == 0;
    return { success, text.number(1), success ? text.field(3) : "" };
}

// Receive takes the first entry that matches, so a second one with the same name would never run.
// Mind the first letter on the right: onDeepLinkReceived and onPaymentSuccessWithPurchase are
// operations that keep the text when nobody listens, while OnDeepLinkReceived and
// OnPaymentSuccessWithPurchase are the bare signals. Both spellings compile, but naming the signal
// would lose texts that come early.
const Callback Callback::all[] = {
    // Start-up and system
    { "onInitialized", &L::OnInitialized },
    { "onRemoteConfigPrepared", &L::OnRemoteConfigPrepared },
    { "onPauseGameMusic", &L::OnPauseGameMusic },
    { "onResumeGameMusic", &L::OnResumeGameMusic },
    { "onGameMessage", &L::OnGameMessage },
    { "onReceiveServerExtra", &L::OnReceiveServerExtra },
    { "onReceiveNotificationData", &L::OnReceiveNotificationData },
    { "onReceiveIdCardVerifiedResult", &L::OnReceiveIdCardVerifiedResult },
    { "onDeepLinkReceived", &L::onDeepLinkReceived },
    { "onNetworkChanged", &L::OnNetworkChangedEvent,
        [](T text) {
            using Status = BraxoSdk::NetworkStatus;
            // Zero and negative numbers both count as not reachable.
            return std::tuple(text.number(1) > 0 ? Status::StatusReachable : Status::StatusNotReachable);
        } },
    { "onServerResult", &L::OnReceiveServerResult, // id|status|text
        [](T text) { return std::tuple(text.number(1), text.number(2) == 0, text.field(3)); } },
    { "onCacheUrlResult", &L::OnCacheUrlResult, cachedUrl }, // tag|status|path

    // Payments
    { "onPaymentSuccess", &L::onPaymentSuccess },
    { "onPaymentSuccessWithPayload", &L::onPaymentSuccessWithPayload },
    { "onPaymentMerchantWithPayload", &L::onPaymentMerchantWithPayload },
    { "onPaymentSuccessWithPurchase", &L::onPaymentSuccessWithPurchase },
    { "onPaymentMerchant", &L::OnPaymentMerchantSuccess, // billing id|transaction id
        [](T text) { return std::tuple(Payment::Success, text.number(1), text.field(2)); } },
    { "onPaymentFail", &L::OnPaymentEvent, [](T text) { return std::tuple(Payment::Failed, text.number(1)); } },
    { "onPaymentFailure", &L::onPaymentFailure },
    { "onPaymentCanceled", &L::OnPaymentEvent, [](T text) { return std::tuple(Payment::Cancel, text.number(1)); } },
    { "onPaymentSystemError", &L::onPaymentSystemError },
    { "onPaymentSystemValid", &L::onPaymentSystemValid },
    { "onPaymentShippingResult", &L::OnPaymentShippingResult, // purchase token|state
        [](T text) { return std::tuple(text.number(2), text.field(1)); } },
    { "onCheckSubscriptionResult", &L::OnCheckSubscriptionResult, subscription }, // billing id,value
    { "onRestoreSuccess", &L::OnRestoreSuccessEvent, [](T text) { return std::tuple(text.number(1)); } },
    { "onRestoreFailure", &L::OnRestoreFailureEvent },
    { "onConsumeSuccess", &L::OnConsumeSuccess },
    { "onConsumeError", &L::OnConsumeError },
    { "onPaymentData", &L::OnPaymentData },
    { "onReceiveBillPrices", &L::OnReceivePaymentsPrice },
    { "onStoreLoaded", &L::OnStoreLoaded },
    { "CompletedLoadPayData", &L::CompletedLoadPayData },
    { "OnHandlePaymentPurchaseData", &L::OnHandlePaymentPurchaseData },

    // Cloud account, documents, saved games and chat
    { "onSignInSuccess", &L::OnSignInSuccess },
    { "onSignInFailed", &L::OnSignInFailed },
    { "onFirestoreConnected", &L::OnFirestoreConnected },
    { "onFirestoreConnectError", &L::OnFirestoreConnectError },
    { "onFirestoreLinkError", &L::OnFirestoreLinkError },
    { "onFirestoreUnlinked", &L::OnFirestoreUnlinked },
    { "onFirestoreUnlinkedError", &L::OnFirestoreUnlinkedError },
    { "onFirestoreReadData", &L::OnFirestoreReadData },
    { "onFirestoreReadFail", &L::OnFirestoreReadFail },
    { "onFirestoreUpdateSuccess", &L::OnFirestoreUpdateSuccess },
    { "onFirestoreUpdateFail", &L::OnFirestoreUpdateFail },
    { "onFirestoreMergeSuccess", &L::OnFirestoreMergeSuccess },
    { "onFirestoreMergeFail", &L::OnFirestoreMergeFail },
    { "onFirestoreSetSuccess", &L::OnFirestoreSetSuccess },
    { "onFirestoreSetFail", &L::OnFirestoreSetFail },
    { "onFirestoreSnapshot", &L::OnFirestoreSnapshot },
    { "onCloudFunctionResult", &L::OnCloudFunctionResult },
    { "onCloudFunctionFailed", &L::OnCloudFunctionFailed },
    { "onSavedGameRead", &L::OnSavedGameRead },
    { "onSaveGameSuccess", &L::OnSaveGameSuccess },
    { "onSaveGameFailed", &L::OnSavedGameRead }, // a failed save has no signal of its own
    { "onChatMessage", &L::OnChatMessage },
    { "onChatMessageChanged", &L::OnChatMessageChanged },
    { "onChatMessageRemoved", &L::OnChatMessageRemoved },

    // In-app messages, promotion and sharing
    { "onInAppMessageDisplayed", &L::onInAppMessageDisplayed },
    { "onInAppMessageEvent", &L::OnInAppMessageEvent },
    { "onGetMoreGames", &L::OnGetMoreGames },
    { "onLoadingPromotion", &L::OnLoadingPromotion },
    { "onCrossPromotionDisplayed", &L::OnCrossPromotionDisplayed },
    { "onInvitedPlayerData", &L::OnInvitedPlayerData },
    { "onShareSuccess", &L::OnShareSuccess },

    // Ads. BraxoSdkListenerAds.h says how their texts are built
    { "onReceiveReward", &L::OnAdEvent, AdCallbacks::Reward },
    { "onFullAdClosed", &L::OnAdEvent, AdCallbacks::Tagged<Ad::FullAdClosed, BraxoSdk::ADTYPE_INTERTITIAL> },
    { "onFullAdClicked", &L::OnAdEvent, AdCallbacks::Tagged<Ad::FullAdClicked, BraxoSdk::ADTYPE_INTERTITIAL> },
    { "onVideoAdClosed", &L::OnAdEvent, AdCallbacks::Tagged<Ad::RewardAdClosed, BraxoSdk::ADTYPE_VIDEO> },
    { "onBannerAdClicked", &L::OnAdEvent, AdCallbacks::Tagged<Ad::BannerAdClicked, BraxoSdk::ADTYPE_BANNER> },
    { "onCrossAdClicked", &L::OnAdEvent, AdCallbacks::Tagged<Ad::CrossAdClicked, BraxoSdk::ADTYPE_OTHER> },
    { "onAdShow", &L::OnAdEvent, AdCallbacks::Shown },
    { "onAdClicked", &L::OnAdEvent, AdCallbacks::Clicked },
    { "adLoaded", &L::OnAdEvent, AdCallbacks::TagFirst<Ad::AdLoadCompleted> },
    { "adReward", &L::OnAdEvent, AdCallbacks::RewardTagFirst },
    { "adShowFailed", &L::OnAdEvent, AdCallbacks::TagFirst<Ad::AdLoadFailed> },
    { "adDidShown", &L::OnAdEvent, AdCallbacks::TagFirst<Ad::AdShown> },
    { "adDidClose", &L::OnAdEvent, AdCallbacks::TagFirst<Ad::AdClosed> },
    { "adDidClick", &L::OnAdEvent, AdCallbacks::ClickedTagFirst },
    { "onAdLoaded", &L::OnAdLoaded },
    { "onOfferwallAdCredited", &L::onOfferwallAdCredited },
    { "OnResumeAd", &L::OnResumeAd },

    // Sign-in with the phone's platform, leaderboards and achievements
    { "onSilentLoginGoogle", &L::OnSilentLoginGoogleEvent,
        GoogleCallbacks::Flag<Google::SilentLoginSuccess, Google::SilentLoginFailed> },
    { "onLoginGoogleSuccess", &L::OnLoginGoogleEvent,
        [](T text) { return std::tuple(Google::LoginSuccess, text.whole); } },
    { "onLoginGoogleFailure", &L::OnLoginGoogleEvent, [](T) { return std::tuple(Google::LoginFailed, ""); } },
    { "onLogoutGoogle", &L::OnLogoutGoogleEvent, GoogleCallbacks::Flag<Google::LogoutSuccess, Google::LogoutFailed> },
    { "onUpdateLeaderBoard", &L::OnUpdateLeaderBoardEvent,
        GoogleCallbacks::IdAndFlag<Google::UpdateLeaderBoardSuccess, Google::UpdateLeaderBoardFailed> },
    { "onUpdateAchievement", &L::OnUpdateAchievementEvent,
        GoogleCallbacks::IdAndFlag<Google::UpdateAchievementSuccess, Google::UpdateAchievementFailed> },
    { "signInAppleSuccess", &L::SignInAppleSuccess },
    { "signInAppleFailure", &L::SignInAppleFailure },
    { "onLoginAppleSuccess", &L::OnLoginAppleSuccess },
    { "onLoginAppleFailed", &L::OnLoginAppleFailed },
    { "onGameCenterLoginSuccess", &L::OnGameCenterLoginSuccessEvent },
    { "onGameCenterLoginFailure", &L::OnGameCenterLoginFailureEvent },
    { "onSubmitSuccess", &L::OnLeaderBoardEvent, leaderBoard(true, true) },
    { "onSubmitFailure", &L::OnLeaderBoardEvent, leaderBoard(true, false) },
    { "onLoadSuccess", &L::OnLeaderBoardEvent, // leaderboard|data
        [](T text) { return std::tuple(false, true, text.field(1), text.field(2)); } },
    { "onLoadFailure", &L::OnLeaderBoardEvent, leaderBoard(false, false) },

    // Social networks
    { "onReceiveLoginResult", &L::OnSNSEvent, byStatus(Sns::LoginSuccess, Sns::LoginFailed) },
    { "onReceiveInviteResult", &L::OnSNSEvent, byStatus(Sns::InviteSuccess, Sns::InviteFailed) },
    { "onReceiveLikeResult", &L::OnSNSEvent, byStatus(Sns::LikeSuccess, Sns::LikeFailed) },
    { "onReceiveChallengeResult", &L::OnSNSEvent, // how many were challenged
        [](T text) {
            // The number is both the verdict and a value: "3" gives (ChallengeSuccess, 3), "0"
            // gives (ChallengeFailed, 0).
            const int count = text.number(1);
            return std::tuple(count >= 1 ? Sns::ChallengeSuccess : Sns::ChallengeFailed, count);
        } },
    { "snsLoginSuccess", &L::OnSNSEvent, always(Sns::LoginSuccess) },
    { "snsLoginFailure", &L::OnSNSEvent, always(Sns::LoginFailed) },
    { "snsShareSuccess", &L::OnSNSEvent, always(Sns::ShareSuccess) },
    { "snsShareFailure", &L::OnSNSEvent, always(Sns::ShareFailed) },
    { "snsShareCancel", &L::OnSNSEvent, always(Sns::ShareCancel) },
};

BraxoSdkListener& BraxoSdkListener::Instance() { return single<BraxoSdkListener>(); }

void BraxoSdkListener::Enable()
{
    // A second call must change nothing, or the handlers would be connected again and the phone's
    // side would hear each pause, resume and quit twice.
    if (std::exchange(m_enabled, true))
        return;
    // Runs the given operations from left to right, all within one guard. It captures nothing, so
    // the handlers below can keep copies of it.
    const auto tell
        = [](auto... operations) { guard("the phone's side", [&] { (..., (BraxoSdk::Instance().*operations)()); }); };
    // Only the start of a pause is passed on here. The resume comes from the application state
    // below, so OnPause and OnResume needn't come in pairs.
    appPause().changed.listen(this, [tell](bool isPaused) {
        if (isPaused)
            tell(&BraxoSdkBase::OnPause);
    });
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [tell](Qt::ApplicationState state) {
        if (state == Qt::ApplicationActive) // even if the window only gets the keyboard back
            tell(&BraxoSdkBase::OnResume);
    });
    // Stop goes before destroy, the order in which Android ends an activity.
    connect(qGuiApp, &QGuiApplication::aboutToQuit, this,
        [tell] { tell(&BraxoSdkBase::OnStop, &BraxoSdkBase::OnDestroy); });
    // If there is no phone's side, the handlers above stay connected but no callbacks arrive. The
    // callback is installed last, when those handlers are already in place.
    if (auto* phone = TheNativeSide())
        phone->callback = [](Text name, Text text) { Instance().Receive(name, text); };
}

void BraxoSdkListener::Receive(Text name, Text text)
{
    // Upper and lower case count: onAdLoaded and adLoaded are different entries that fire
    // different signals.
    const auto found = std::find_if(
        std::begin(Callback::all), std::end(Callback::all), [&](const Callback& one) { return name == one.name; });
    // An unknown name is only logged, cut to 100 characters, and its text is dropped.
    if (found == std::end(Callback::all))
        qWarning("the phone's side calls %s, which the game doesn't know", qPrintable(name.left(100)));
    else
        guard("the phone", found->name, [&] { found->run(*this, text); });
}
}
