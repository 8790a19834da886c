// What the phone's side tells the game: callbacks with a name and one text, told on as typed signals. The table in
// BraxoSdkListener.cpp says which callback does what. What was bought is held while nobody listens, and never lost.
#pragma once
#include "engine/wiring/Signal.h"
#include "sdk/bridge/BraxoSdk.h"
#include <QObject>
#include <QQueue>

namespace Quelto {
class BraxoSdkListener : public QObject {
public:
    using Text = const QString&;
    using PaymentResult = BraxoSdk::PaymentResult;
    using GoogleEventType = BraxoSdk::GoogleEventType;

    static BraxoSdkListener& Instance();
    void Enable(); // begins to hear the phone's side, and to tell it when the game sleeps, wakes and ends
    void Receive(Text callback, Text text);

    // Start-up and system
    Signal<> OnInitialized, OnRemoteConfigPrepared, OnPauseGameMusic, OnResumeGameMusic;
    Signal<Text> OnGameMessage, OnReceiveServerExtra, OnReceiveNotificationData, OnReceiveIdCardVerifiedResult;
    Signal<Text> OnDeepLinkReceived;
    Signal<BraxoSdk::NetworkStatus> OnNetworkChangedEvent;
    Signal<int, bool, Text> OnReceiveServerResult; // id, success, text
    Signal<bool, int, Text> OnCacheUrlResult;      // success, tag, path

    // Payments; the numbers are billing ids
    Signal<PaymentResult, int> OnPaymentEvent;
    Signal<PaymentResult, int, Text> OnPaymentWithPayloadEvent;
    Signal<PaymentResult, int, Text> OnPaymentMerchantSuccess;                  // merchant's transaction id
    Signal<PaymentResult, int, Text, Text> OnPaymentMerchantWithPayloadSuccess; // payload, merchant's transaction id
    Signal<Text> OnPaymentSuccessWithPurchase;
    Signal<int, Text> OnPaymentShippingResult; // state, purchase token
    Signal<bool> OnPaymentSystemValid;
    Signal<int, qint64> OnCheckSubscriptionResult;
    Signal<int> OnRestoreSuccessEvent;
    Signal<> OnRestoreFailureEvent;
    Signal<Text> OnConsumeSuccess, OnConsumeError, OnPaymentData, OnReceivePaymentsPrice, OnStoreLoaded;

    // Cloud account, documents, saved games and chat
    Signal<Text> OnSignInSuccess, OnSignInFailed;
    Signal<Text> OnFirestoreConnected, OnFirestoreConnectError, OnFirestoreLinkError;
    Signal<Text> OnFirestoreUnlinked, OnFirestoreUnlinkedError;
    Signal<Text> OnFirestoreReadData, OnFirestoreReadFail, OnFirestoreUpdateSuccess, OnFirestoreUpdateFail;
    Signal<Text> OnFirestoreMergeSuccess, OnFirestoreMergeFail, OnFirestoreSetSuccess, OnFirestoreSetFail;
    Signal<Text> OnFirestoreSnapshot, OnCloudFunctionResult, OnCloudFunctionFailed;
    Signal<Text> OnSavedGameRead, OnSaveGameSuccess;
    Signal<Text> OnChatMessage, OnChatMessageChanged, OnChatMessageRemoved;

    // In-app messages, promotion and sharing
    Signal<> OnCrossPromotionDisplayed;
    Signal<Text> OnInAppMessageDisplayed, OnInAppMessageEvent, OnGetMoreGames, OnLoadingPromotion;
    Signal<Text> OnInvitedPlayerData, OnShareSuccess;

    // Ads
    Signal<BraxoSdk::AdEventType, int, Text, int> OnAdEvent; // reward id or -1, the ad's tag, BraxoSdk::AdType
    Signal<Text> OnAdLoaded, OnOfferwallAdCredited;
    Signal<> OnResumeAdEvent;

    // Sign-in with the phone's platform, leaderboards and social networks
    Signal<GoogleEventType> OnSilentLoginGoogleEvent, OnLogoutGoogleEvent;
    Signal<GoogleEventType, Text> OnLoginGoogleEvent, OnUpdateLeaderBoardEvent, OnUpdateAchievementEvent;
    Signal<BraxoSdk::SnsEventType, int> OnSNSEvent;
    Signal<bool, bool, Text, Text> OnLeaderBoardEvent; // submitted or loaded, success, leaderboard, data
    Signal<Text> SignInAppleSuccess, SignInAppleFailure, OnLoginAppleSuccess, OnLoginAppleFailed;
    Signal<Text> OnGameCenterLoginSuccessEvent;
    Signal<> OnGameCenterLoginFailureEvent;

    // What came while nobody listened, the oldest first. A QStringList is told by itself, a frame after somebody has
    // begun to listen. The queues and the link wait until a listener fetches them.
    QStringList LastPaySuccessData, LastPayWithLoadSuccessData, LastPayMerchantWithLoadSuccessData, offerwallCredits;
    QQueue<QString> OnPaymentSuccessWithPurchaseDelayQueue;
    QQueue<QString> inAppMessageDisplayed_DelayDisplay;
    QString DeepLinkReceivedData; // the latest link

    void CompletedLoadPayData(); // hands the lists to those who listen by now
    void AddPaymentPurchaseData(Text data) { OnPaymentSuccessWithPurchaseDelayQueue.enqueue(data); }
    void OnHandlePaymentPurchaseData(); // tells what the queue holds, if anybody listens
    void ClearOnAdEvent() { OnAdEvent.forgetAll(); }
    void OnResumeAd() { OnResumeAdEvent(); }

private:
    friend struct Callback;
    void onDeepLinkReceived(Text link);
    void onInAppMessageDisplayed(Text json);
    void onPaymentSuccess(Text text);
    void onPaymentSuccessWithPayload(Text text);
    void onPaymentMerchantWithPayload(Text text);
    void onPaymentSuccessWithPurchase(Text purchase);
    void onPaymentFailure(Text text);
    void onOfferwallAdCredited(Text credit);
    void onPaymentSystemError(Text);
    void onPaymentSystemValid(Text);
    void Hold(QStringList& list, Text text);

    bool m_enabled = false, m_replayWaits = false;
};
}
