/*
 * Feeds callback names and texts into BraxoSdkListener::Receive, as the phone would, and checks
 * which signals come out and with which values. `hearAll` subscribes to the signals and writes
 * each event as one line into `heard`; `check` then runs tables of cases against that list and the
 * log. Most tests subscribe first, because some texts are stored while nobody listens. The later
 * tests cover that storing, for purchases, messages and links, and finally the calls that go the
 * other way when the application sleeps or ends.
 */
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/sdk/Phone.h"
#include <QGuiApplication>

using namespace Quelto;

struct ListenerTest : PhoneTest {
    BraxoSdkListener& listener = BraxoSdkListener::Instance();
    QStringList heard; // "OnAdEvent 6,3,Energy,2"

    // Keeps null apart from empty, which would otherwise look alike in the joined line.
    static QString Text(const QString& value) { return value.isNull() ? "null" : value; }
    // Enums, bools and integers are shown as numbers, so `true` appears as 1.
    template <class T> static QString Text(T value) { return QString::number(qint64(value)); }

    // `name` is kept as a pointer, so it has to outlive the subscription, as string literals do. A
    // signal without values gives the bare name; otherwise a space and the values, joined by
    // commas, follow.
    template <class... Values> void hear(const char* name, Signal<Values...>& signal)
    {
        signal.listen(nullptr, [this, name](Values... values) {
            heard << name + QString(sizeof...(values) ? " " : "") + QStringList { Text(values)... }.join(',');
        });
    }
    void hearAll()
    {
// Builds the recorded name from the signal's own identifier, so the two can't drift apart.
#define HEAR(signal) hear(#signal, listener.signal);
        // clang-format off
        HEAR(OnInitialized) HEAR(OnRemoteConfigPrepared) HEAR(OnPauseGameMusic) HEAR(OnResumeGameMusic)
        HEAR(OnGameMessage) HEAR(OnReceiveServerExtra) HEAR(OnReceiveNotificationData)
        HEAR(OnReceiveIdCardVerifiedResult) HEAR(OnDeepLinkReceived) HEAR(OnNetworkChangedEvent)
        HEAR(OnReceiveServerResult) HEAR(OnCacheUrlResult) HEAR(OnPaymentEvent) HEAR(OnPaymentWithPayloadEvent)
        HEAR(OnPaymentMerchantSuccess) HEAR(OnPaymentMerchantWithPayloadSuccess) HEAR(OnPaymentSuccessWithPurchase)
        HEAR(OnPaymentShippingResult) HEAR(OnPaymentSystemValid) HEAR(OnCheckSubscriptionResult)
        HEAR(OnRestoreSuccessEvent) HEAR(OnRestoreFailureEvent) HEAR(OnConsumeSuccess) HEAR(OnConsumeError)
        HEAR(OnPaymentData) HEAR(OnReceivePaymentsPrice) HEAR(OnStoreLoaded) HEAR(OnSignInSuccess) HEAR(OnSignInFailed)
        HEAR(OnFirestoreConnected) HEAR(OnFirestoreConnectError) HEAR(OnFirestoreLinkError) HEAR(OnFirestoreUnlinked)
        HEAR(OnFirestoreUnlinkedError) HEAR(OnFirestoreReadData) HEAR(OnFirestoreReadFail)
        HEAR(OnFirestoreUpdateSuccess) HEAR(OnFirestoreUpdateFail) HEAR(OnFirestoreMergeSuccess)
        HEAR(OnFirestoreMergeFail) HEAR(OnFirestoreSetSuccess) HEAR(OnFirestoreSetFail) HEAR(OnFirestoreSnapshot)
        HEAR(OnCloudFunctionResult) HEAR(OnCloudFunctionFailed) HEAR(OnSavedGameRead) HEAR(OnSaveGameSuccess)
        HEAR(OnChatMessage) HEAR(OnChatMessageChanged) HEAR(OnChatMessageRemoved) HEAR(OnCrossPromotionDisplayed)
        HEAR(OnInAppMessageDisplayed) HEAR(OnInAppMessageEvent) HEAR(OnGetMoreGames) HEAR(OnLoadingPromotion)
        HEAR(OnInvitedPlayerData) HEAR(OnShareSuccess) HEAR(OnAdEvent) HEAR(OnAdLoaded) HEAR(OnOfferwallAdCredited)
        HEAR(OnResumeAdEvent) HEAR(OnSilentLoginGoogleEvent) HEAR(OnLogoutGoogleEvent) HEAR(OnLoginGoogleEvent)
        HEAR(OnUpdateLeaderBoardEvent) HEAR(OnUpdateAchievementEvent) HEAR(OnSNSEvent) HEAR(OnLeaderBoardEvent)
        HEAR(SignInAppleSuccess) HEAR(SignInAppleFailure) HEAR(OnLoginAppleSuccess) HEAR(OnLoginAppleFailed)
        HEAR(OnGameCenterLoginSuccessEvent) HEAR(OnGameCenterLoginFailureEvent)
        // clang-format on
#undef HEAR
    }
    struct Case {
        const char *callback, *text, *expected; // "": nobody is told, and one line is logged
    };
    void check(const std::vector<Case>& cases)
    {
        for (const auto& [callback, text, expected] : cases) {
            // Without clearing, events and log lines of the case before would count for this one.
            heard.clear();
            logged.clear();
            listener.Receive(callback, text);
            EXPECT_EQ(heard.join("; "), expected) << callback << ' ' << text;
            // A case expects either events or exactly one log line; a text that is ignored
            // silently can't be put into such a table.
            EXPECT_EQ(logged.size(), *expected ? 0 : 1) << callback << ' ' << text;
        }
    }
};

TEST_F(ListenerTest, TextsAreHandedOnAsTheyAre)
{
    hearAll();
    // For these the callback is `on` plus the name, and the signal is `On` plus the same name.
    const char* const sameName[] = { "GameMessage", "ReceiveServerExtra", "ReceiveNotificationData",
        "ReceiveIdCardVerifiedResult", "DeepLinkReceived", "PaymentSuccessWithPurchase", "ConsumeSuccess",
        "ConsumeError", "PaymentData", "StoreLoaded", "SignInSuccess", "SignInFailed", "FirestoreConnected",
        "FirestoreConnectError", "FirestoreLinkError", "FirestoreUnlinked", "FirestoreUnlinkedError",
        "FirestoreReadData", "FirestoreReadFail", "FirestoreUpdateSuccess", "FirestoreUpdateFail",
        "FirestoreMergeSuccess", "FirestoreMergeFail", "FirestoreSetSuccess", "FirestoreSetFail", "FirestoreSnapshot",
        "CloudFunctionResult", "CloudFunctionFailed", "SavedGameRead", "SaveGameSuccess", "ChatMessage",
        "ChatMessageChanged", "ChatMessageRemoved", "InAppMessageDisplayed", "InAppMessageEvent", "GetMoreGames",
        "LoadingPromotion", "InvitedPlayerData", "ShareSuccess", "AdLoaded", "OfferwallAdCredited", "LoginAppleSuccess",
        "LoginAppleFailed" };
    for (const QString name : sameName) {
        heard.clear();
        // Outer spaces, an empty part and quotes show that the text is neither trimmed nor split.
        // The double space expected below is the separator from `hear` followed by the text's own
        // first space.
        listener.Receive("on" + name, " a||{\"b\"} ");
        EXPECT_EQ(heard.join("; "), "On" + name + "  a||{\"b\"} ");
    }
    // Here callback and signal differ by more than the first letter; a failed save even arrives at
    // OnSavedGameRead.
    check({
        { "onReceiveBillPrices", "x", "OnReceivePaymentsPrice x" },
        { "onSaveGameFailed", "x", "OnSavedGameRead x" },
        { "signInAppleSuccess", "x", "SignInAppleSuccess x" },
        { "signInAppleFailure", "x", "SignInAppleFailure x" },
        { "onGameCenterLoginSuccess", "x", "OnGameCenterLoginSuccessEvent x" },
    });
}

// The first value of a payment event tells the outcome: 1 success, 2 failure, 3 canceled, 4 system
// error, 5 system valid. The second is the number from the text, or -1 for the two system
// callbacks, which don't read it.
TEST_F(ListenerTest, PaymentTextsAreReadOrCostALogLine)
{
    // Has to come first: a payment success that nobody listens for is stored unread, so its case
    // would show neither an event nor a log line.
    hearAll();
    // Numbers may carry spaces and a plus sign but must fit an int: 2147483648 is one too many.
    // Surplus parts are dropped, like `q` in "12|p|q", while a missing part refuses the text. An
    // empty part counts as present, so "5||t" passes and "5|p" doesn't. The subscription text is
    // split at a comma: "7|9" has none and gives -1,0 without a log line, whereas "7,x" costs one.
    check({
        { "onPaymentSuccess", "17", "OnPaymentEvent 1,17" },
        { "onPaymentSuccess", " +17 ", "OnPaymentEvent 1,17" },
        { "onPaymentSuccess", "", "" },
        { "onPaymentSuccess", "2147483648", "" },
        { "onPaymentSuccessWithPayload", "12|p|q", "OnPaymentWithPayloadEvent 1,12,p" },
        { "onPaymentSuccessWithPayload", "12", "" },
        { "onPaymentSuccessWithPayload", "x|p", "" },
        { "onPaymentMerchantWithPayload", "5||t", "OnPaymentMerchantWithPayloadSuccess 1,5,,t" },
        { "onPaymentMerchantWithPayload", "5|p", "" },
        { "onPaymentMerchant", "5|t", "OnPaymentMerchantSuccess 1,5,t" },
        { "onPaymentFail", "4", "OnPaymentEvent 2,4" },
        { "onPaymentFail", "four", "" },
        { "onPaymentFailure", "4", "OnPaymentEvent 2,4; OnPaymentWithPayloadEvent 2,4,null" },
        { "onPaymentCanceled", "4", "OnPaymentEvent 3,4" },
        { "onPaymentSystemError", "?", "OnPaymentEvent 4,-1" },
        { "onPaymentSystemValid", "?", "OnPaymentEvent 5,-1; OnPaymentSystemValid 1" },
        { "onPaymentShippingResult", "tok|3", "OnPaymentShippingResult 3,tok" },
        { "onPaymentShippingResult", "tok|x", "" },
        { "onCheckSubscriptionResult", "7,5000000000", "OnCheckSubscriptionResult 7,5000000000" },
        { "onCheckSubscriptionResult", "7|9", "OnCheckSubscriptionResult -1,0" },
        { "onCheckSubscriptionResult", "7,x", "" },
        { "onRestoreSuccess", "7", "OnRestoreSuccessEvent 7" },
        { "onRestoreFailure", "?", "OnRestoreFailureEvent" },
    });
    listener.Receive("onPaymentFail", "secret-token");
    EXPECT_FALSE(logged.join("").contains("secret")) << "purchase tokens don't belong into a log";
}

// The values of OnAdEvent are the kind of event, the reward's number or -1, a name or Default, and
// the kind of ad, which is 1 for full, 2 for video and 3 for banner callbacks.
TEST_F(ListenerTest, AdTextsBecomeOneEvent)
{
    hearAll();
    // A reward needs a 0 and a number: "0|3|Energy" gives event 6, but "0" alone and "1|3" give 7.
    // The kind of ad comes first in onAdShow and onAdClicked but second in adDidClick, and it
    // selects the event: onAdClicked gives 9 for kind 2 and 21 for kind 5. An unreadable kind
    // becomes 0, while a missing one depends on the callback: -1 for adLoaded, 1 for adDidClick.
    // In adReward the second part is the reward's number instead.
    check({
        { "onReceiveReward", "0|3|Energy", "OnAdEvent 6,3,Energy,2" },
        { "onReceiveReward", "1|3", "OnAdEvent 7,3,Default,2" },
        { "onReceiveReward", "0", "OnAdEvent 7,-1,Default,2" },
        { "onReceiveReward", "0|3|Energy|x", "" },
        { "onReceiveReward", "0|x", "" },
        { "onFullAdClosed", "", "OnAdEvent 10,-1,Default,1" },
        { "onFullAdClicked", "a", "OnAdEvent 12,-1,a,1" },
        { "onVideoAdClosed", "a", "OnAdEvent 8,-1,a,2" },
        { "onBannerAdClicked", "a", "OnAdEvent 13,-1,a,3" },
        { "onCrossAdClicked", "a|b", "OnAdEvent 14,-1,a,-1" },
        { "onAdShow", "1|a", "OnAdEvent 11,-1,a,1" },
        { "onAdShow", "2|a", "OnAdEvent 5,-1,a,2" },
        { "onAdShow", "4|a", "OnAdEvent 17,-1,a,4" },
        { "onAdShow", "", "OnAdEvent 11,-1,Default,1" },
        { "onAdClicked", "2|a", "OnAdEvent 9,-1,a,2" },
        { "onAdClicked", "5|a", "OnAdEvent 21,-1,a,5" },
        { "onAdClicked", "abc|a", "OnAdEvent 12,-1,a,0" },
        { "adLoaded", "", "OnAdEvent 15,-1,Default,-1" },
        { "adLoaded", "a", "OnAdEvent 15,-1,a,-1" },
        { "adLoaded", "a|x", "OnAdEvent 15,-1,a,0" },
        { "adReward", "a|5", "OnAdEvent 6,5,a,2" },
        { "adShowFailed", "a|2", "OnAdEvent 16,-1,a,2" },
        { "adDidShown", "a|2", "OnAdEvent 17,-1,a,2" },
        { "adDidClose", "a|2", "OnAdEvent 18,-1,a,2" },
        { "adDidClick", "a", "OnAdEvent 12,-1,a,1" },
        { "adDidClick", "a|4", "OnAdEvent 20,-1,a,4" },
        { "adDidClick", "", "OnAdEvent 12,-1,Default,1" },
        { "OnResumeAd", "", "OnResumeAdEvent" },
    });
    listener.ClearOnAdEvent();
    heard.clear();
    // While someone listens, an unreadable number costs a log line, as "0|x" does above; with the
    // listeners cleared there is no trace of it.
    listener.Receive("onReceiveReward", "x|y");
    EXPECT_EQ(heard + logged, QStringList()) << "what nobody listens for isn't read";
}

// In onServerResult and onCacheUrlResult a 0 in the text becomes true, shown as 1. The cache
// result then also needs its path: "7|0" is refused, while "7|1" passes with an empty one.
TEST_F(ListenerTest, SignInSocialAndDeviceTextsAreRead)
{
    hearAll();
    // onNetworkChanged adds one, so 2 becomes 3 and -1 becomes 0. A leader board event holds 1 for
    // submitting or 0 for loading, then whether it worked, the board and a score, which only a
    // successful load must bring. Without a bar onUpdateAchievement reports -1 as the name, but
    // "first|" keeps its name. An empty text means 1 to onSilentLoginGoogle, whereas
    // onReceiveLikeResult refuses it. An unknown callback costs a log line too.
    check({
        { "onInitialized", "?", "OnInitialized" },
        { "onRemoteConfigPrepared", "", "OnRemoteConfigPrepared" },
        { "onPauseGameMusic", "", "OnPauseGameMusic" },
        { "onResumeGameMusic", "", "OnResumeGameMusic" },
        { "onCrossPromotionDisplayed", "", "OnCrossPromotionDisplayed" },
        { "onSilentLoginGoogle", "0", "OnSilentLoginGoogleEvent 0" },
        { "onSilentLoginGoogle", "", "OnSilentLoginGoogleEvent 1" },
        { "onLogoutGoogle", "1", "OnLogoutGoogleEvent 5" },
        { "onLoginGoogleSuccess", "Ann", "OnLoginGoogleEvent 2,Ann" },
        { "onLoginGoogleFailure", "", "OnLoginGoogleEvent 3," },
        { "onUpdateLeaderBoard", "top|0", "OnUpdateLeaderBoardEvent 6,top" },
        { "onUpdateAchievement", "first|", "OnUpdateAchievementEvent 9,first" },
        { "onUpdateAchievement", "first", "OnUpdateAchievementEvent 9,-1" },
        { "onReceiveLoginResult", "0", "OnSNSEvent 1,0" },
        { "onReceiveInviteResult", "2", "OnSNSEvent 4,0" },
        { "onReceiveLikeResult", "", "" },
        { "onReceiveChallengeResult", "3", "OnSNSEvent 5,3" },
        { "onReceiveChallengeResult", "0", "OnSNSEvent 6,0" },
        { "snsLoginSuccess", "", "OnSNSEvent 1,0" },
        { "snsLoginFailure", "", "OnSNSEvent 2,0" },
        { "snsShareSuccess", "", "OnSNSEvent 9,0" },
        { "snsShareFailure", "", "OnSNSEvent 10,0" },
        { "snsShareCancel", "", "OnSNSEvent 11,0" },
        { "onSubmitSuccess", "top", "OnLeaderBoardEvent 1,1,top," },
        { "onSubmitFailure", "top", "OnLeaderBoardEvent 1,0,top," },
        { "onLoadSuccess", "top|9", "OnLeaderBoardEvent 0,1,top,9" },
        { "onLoadSuccess", "top", "" },
        { "onLoadFailure", "top", "OnLeaderBoardEvent 0,0,top," },
        { "onGameCenterLoginFailure", "?", "OnGameCenterLoginFailureEvent" },
        { "onNetworkChanged", "2", "OnNetworkChangedEvent 3" },
        { "onNetworkChanged", "-1", "OnNetworkChangedEvent 0" },
        { "onNetworkChanged", "wifi", "" },
        { "onServerResult", "7|0|a", "OnReceiveServerResult 7,1,a" },
        { "onServerResult", "7|0", "" },
        { "onCacheUrlResult", "7|0|/path", "OnCacheUrlResult 1,7,/path" },
        { "onCacheUrlResult", "7|1", "OnCacheUrlResult 0,7," },
        { "onCacheUrlResult", "7|0", "" },
        { "onNothingWeKnow", "", "" },
    });
}

TEST_F(ListenerTest, BoughtGoodsWaitForTheirListeners)
{
    // Nobody listens yet, so the texts are stored unread: the empty one and "broken" aren't logged
    // at this point and are dropped on delivery.
    for (const char* text : { "", "17", "broken", "18" })
        listener.Receive("onPaymentSuccess", text);
    listener.Receive("onPaymentSuccessWithPayload", "5|gems");
    listener.CompletedLoadPayData(); // nobody listens yet: the goods wait
    run(1);
    EXPECT_EQ(logged, QStringList());

    // Delivery starts once someone listens, without a second call to CompletedLoadPayData. This
    // first listener throws, and the one after it must still get both 17 and 18.
    listener.OnPaymentEvent.listen(nullptr, [](auto, int) { throw std::runtime_error("the shop is on fire"); });
    hear("paid", listener.OnPaymentEvent);
    run(0.1);
    EXPECT_EQ(heard, QStringList({ "paid 1,17", "paid 1,18" }));
    // Purchases with a payload have a signal of their own, which is still without a listener, so
    // this one stays stored.
    EXPECT_EQ(listener.LastPayWithLoadSuccessData, QStringList("5|gems"));

    hear("paid", listener.OnPaymentWithPayloadEvent);
    // The same round can be asked for by a callback from the phone. `mid(2)` below skips the two
    // purchases delivered before.
    listener.Receive("CompletedLoadPayData", "");
    run(0.1);
    EXPECT_EQ(heard.mid(2), QStringList("paid 1,5,gems"));
}

TEST_F(ListenerTest, APurchaseThatIsPutBackWaitsForTheNextRound)
{
    listener.Receive("onPaymentSuccessWithPurchase", "1|o|t|p");
    // A round without listeners must leave the purchase in the queue.
    listener.OnHandlePaymentPurchaseData();
    listener.OnPaymentSuccessWithPurchase.listen(nullptr, [&](const QString& purchase) {
        heard << purchase;
        // Puts the purchase back while the round is still running. A round that also took what is
        // added meanwhile would never end; here the purchase is heard once and then waits again.
        listener.AddPaymentPurchaseData(purchase);
    });
    listener.OnHandlePaymentPurchaseData();
    EXPECT_EQ(heard, QStringList("1|o|t|p"));
    EXPECT_EQ(listener.OnPaymentSuccessWithPurchaseDelayQueue, heard);
}

TEST_F(ListenerTest, MessagesAndLinksAreKept)
{
    for (const char* text : { "a", "b" }) {
        listener.Receive("onInAppMessageDisplayed", text);
        listener.Receive("onDeepLinkReceived", text);
    }
    // Messages line up in order of arrival, while a new link replaces the one before.
    EXPECT_EQ(listener.inAppMessageDisplayed_DelayDisplay, QStringList({ "a", "b" }));
    EXPECT_EQ(listener.DeepLinkReceivedData, "b");
}

TEST_F(ListenerTest, ThePhoneLearnsWhenTheGameSleepsAndEnds)
{
    connect();
    listener.Enable();
    // Enabling again must not connect again, or the calls expected below would come twice.
    listener.Enable();
    // Four changes of state lead to just one onPause and one onResume, so not each change is
    // passed on.
    for (const auto state :
        { Qt::ApplicationHidden, Qt::ApplicationSuspended, Qt::ApplicationInactive, Qt::ApplicationActive })
        emit qGuiApp->applicationStateChanged(state);
    // Qt declares aboutToQuit as a private signal, which can't be emitted from outside, hence the
    // call by name. Quitting brings an onPause of its own before onStop and onDestroy.
    QMetaObject::invokeMethod(qGuiApp, "aboutToQuit");
    EXPECT_EQ(phone.asked, QStringList({ "onPause()", "onResume()", "onPause()", "onStop()", "onDestroy()" }));

    hear("message", listener.OnGameMessage);
    // Comes in through the phone's `callback`, where the tests above call Receive themselves.
    phone.callback("onGameMessage", "a|b");
    EXPECT_EQ(heard, QStringList("message a|b"));
}
