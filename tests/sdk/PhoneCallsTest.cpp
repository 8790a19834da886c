// Each operation beside the call that must reach the phone, and its answer where there is no phone's side.
#include "sdk/bridge/BraxoSdk.h"
#include "tests/sdk/Phone.h"

using namespace Quelto;

struct PhoneCall {
    const char* name;
    std::function<QString()> call; // its answer, as AskedPhone writes values
    const char* asked;
    const char* without = "";
    bool isTried = false; // a fault of the phone's side counts as if there were none
};

template <class F> static QString answerOf(const F& call)
{
    if constexpr (std::is_void_v<decltype(call())>)
        return call(), QString();
    else
        return AskedPhone::Text(QVariant::fromValue(call()));
}

// clang-format off
#define ANSWER(operation) #operation, [] { return answerOf([] { return BraxoSdk::Instance().operation; }); }
#define CALL(operation, ...) { ANSWER(operation), __VA_ARGS__ }
#define TRIED(operation, asked, ...) { ANSWER(operation), asked, "" __VA_ARGS__, true }

static const std::vector<PhoneCall> calls {
    // Start-up, lifecycle and diagnostics
    CALL(LogError("a"), "logError('a')"),
    CALL(OnResume(), "onResume()"),
    CALL(OnPause(), "onPause()"),
    CALL(OnStart(), "onStart()"),
    CALL(OnStop(), "onStop()"),
    CALL(OnDestroy(), "onDestroy()"),
    CALL(OnExit(), "onQuit()"),
    CALL(OnKill(), "onKill()"),
    CALL(ForceQuit(), "forceQuit()"),
    TRIED(isDebugMode(), "isDebugMode()", "false"),
    // Ads, offer wall and cross-promotion
    CALL(ShowBanner("a", 2), "showBanner('a', 2)"),
    CALL(ShowBanner(1), "showBanner(1)"),
    CALL(ShowBanner("a", 2, 3), "showBanner('a', 2, 3)"),
    CALL(HasBanner("a"), "hasBanner('a')", "false"),
    CALL(CloseBanner(), "closeBanner()"),
    CALL(ShowAd("a"), "showFullAd('a')"),
    CALL(ShowAd("a", BraxoSdk::FullAdType::once), "showFullAd('a')"),
    CALL(HasInterstitial("a"), "hasFull('a')", "false"),
    CALL(ShowMore(), "moreGame()"),
    CALL(HasRewardAd(), "hasRewardAd()", "false"),
    CALL(HasRewardAd("a"), "hasRewardAd('a')", "false"),
    CALL(IsAdSystemAvailable(), "isAdSystemAvailable()", "false"),
    CALL(ShowRewardAd(1), "showRewardAd(1)"),
    CALL(ShowRewardedInterstitial(1), "showRewardedInterstitial(1)"),
    CALL(ShowRewardAd("a", 2), "showRewardAd('a', 2)"),
    CALL(ShowRewardedInterstitial("a", 2), "showRewardedInterstitial('a', 2)"),
    CALL(ShowNativeAd("a", 2), "showNative('a', 2)"),
    CALL(ShowNativeAd("a", 2, 3, "d"), "showNativeBanner('a', 2, 3, 'd')", "false"),
    CALL(ShowNativeAdWithFrame("a", 2.5f, 3.5f, 4.5f, 5.5f, "f"),
        "showNativeBanner('a', 2.5f, 3.5f, 4.5f, 5.5f, 'f')", "false"),
    CALL(CloseNativeAd("a"), "closeNativeBanner('a')"),
    CALL(HideNativeAd("a"), "hideNative('a')"),
    CALL(HasNativeAd("a"), "hasNative('a')", "false"),
    CALL(ShowHouseIconAd(10.9, -3.7, 100.5, 50.2, "e"), "showHouseIconAd(10, -3, 100, 50, 'e')"),
    CALL(CloseHouseIconAd(), "closeHouseIconAd()"),
    CALL(ShowHouseBannerAd(1.5f, 2.5f, 3.5f, 4.5f, "e"), "showHouseBannerAd(1, 2, 3, 4, 'e')"),
    CALL(CloseHouseBannerAd(), "closeHouseBannerAd()"),
    CALL(ShowHouseVideoAd("a"), "showHouseVideoAd('a')"),
    CALL(HasHouseAd(), "hasHouseAd()", "false"),
    TRIED(NoAd(), "noAd()"),
    TRIED(DisplayOfferwall(), "displayOfferwall()"),
    TRIED(CheckOfferwallCredits(), "checkOfferwallCredits()"),
    TRIED(GetMoreGames(), "getMoreGames()"),
    TRIED(ClickMoreGame("a", "b"), "clickMoreGame('a', 'b')"),
    TRIED(GetLoadingPromotion(), "getLoadingPromotion()", "''"),
    TRIED(CrossPromotionResPrepared(), "crossPromotionResPrepared()"),
    TRIED(CrossPromotionFinished(), "crossPromotionFinished()"),
    // Payments and billing
    CALL(HasPaid(1), "query(1)"),
    CALL(Pay(1), "pay(1)"),
    TRIED(CheckSubscriptionActive(1), "isSubscriptionActive(1)", "false"),
    CALL(SetPayVerifyUrl("a"), "setPayVerifyUrl('a')"),
    CALL(PayWithPayload(1, "b"), "pay(1, 'b')"),
    CALL(PayWithPayload2(1, "b", "c"), "pay(1, 'b', 'c')"),
    CALL(GetPaymentDatas(), "getPaymentDatas()", "'{}'"),
    CALL(GetPaymentData(1), "getPaymentData(1)", "'{}'"),
    CALL(GetPaymentDataAsyn(1), "getPaymentDataAsyn(1)"),
    CALL(GetPaymentDatasAsyn("a"), "getPaymentDatasAsyn('a')"),
    CALL(IsPaymentValid(), "isPaymentValid()", "false"),
    TRIED(ConsumePurchase("a"), "consumePurchase('a')"),
    TRIED(ShippingGoods("a"), "shippingGoods('a')"),
    // Key-value store
    CALL(MMStoreWithId("a"), "mmStoreWithId('a')"),
    CALL(MMRemoveKey("a"), "mmRemoveKey('a')"),
    CALL(MMRemoveKey2("a", "b"), "mmRemoveKey2('a', 'b')"),
    CALL(MMDeleteAll(), "mmClearAll()"),
    CALL(MMContainsKey("a"), "mmContainsKey('a')", "false"),
    CALL(MMContainsKey2("a", "b"), "mmContainsKey2('a', 'b')", "false"),
    CALL(MMSetStringValue("a", "b"), "mmSetStringValue('a', 'b')"),
    CALL(MMSetStringValue2("a", "b", "c"), "mmSetStringValue2('a', 'b', 'c')"),
    CALL(MMGetStringValue("a", "b"), "mmGetStringValue('a', 'b')", "'b'"),
    CALL(MMGetStringValue2("a", "b", "c"), "mmGetStringValue2('a', 'b', 'c')", "'c'"),
    CALL(MMSetIntValue("a", 2), "mmSetIntValue('a', 2)"),
    CALL(MMSetIntValue2("a", "b", 3), "mmSetIntValue2('a', 'b', 3)"),
    CALL(MMGetIntValue("a", 2), "mmGetIntValue('a', 2)", "2"),
    CALL(MMGetIntValue2("a", "b", 3), "mmGetIntValue2('a', 'b', 3)", "3"),
    CALL(MMSetLongValue("a", 2), "mmSetLongValue('a', 2L)"),
    CALL(MMSetLongValue2("a", "b", 3), "mmSetLongValue2('a', 'b', 3L)"),
    CALL(MMGetLongValue("a", 2), "mmGetLongValue('a', 2L)", "2L"),
    CALL(MMGetLongValue2("a", "b", 3), "mmGetLongValue2('a', 'b', 3L)", "3L"),
    CALL(MMSetBoolValue("a", true), "mmSetBoolValue('a', true)"),
    CALL(MMSetBoolValue2("a", "b", true), "mmSetBoolValue2('a', 'b', true)"),
    CALL(MMGetBoolValue("a", true), "mmGetBoolValue('a', true)", "true"),
    CALL(MMGetBoolValue2("a", "b", true), "mmGetBoolValue2('a', 'b', true)", "true"),
    TRIED(MMSetStringValueWithExpiredSeconds("a", "b", 3), "mmSetStringValueWithExpiredSeconds('a', 'b', 3)"),
    // Social login and game services
    CALL(RealNameVerify("a", "b"), "realNameVerify('a', 'b')"),
    CALL(PlayerFinder(), "playerFinder()"),
    CALL(LogoutFacebook(), "logoutFacebook()"),
    CALL(Login(), "login()"),
    CALL(VerifyIdCard(), "verifyIdCard()"),
    CALL(IsLogin(), "isLogin()", "false"),
    CALL(Logout(), "logout()"),
    CALL(Invite(), "invite()"),
    CALL(Challenge("a", "b"), "challenge('a', 'b')"),
    CALL(Me(), "me()", "''"),
    CALL(GetFriends(), "friends()", "''"),
    CALL(Like(), "like()"),
    CALL(GetFacebookUserInfo(), "getFacebookUserInfo()", "''"),
    CALL(IsGoogleLogin(), "isGoogleLogin()", "false"),
    CALL(SilentLoginGoogle(), "silentLoginGoogle()"),
    CALL(LoginGoogle(), "loginGoogle()"),
    CALL(LogoutGoogle(), "logoutGoogle()"),
    CALL(DisplayLeaderboards(), "showGoogleLeaderBoards()"),
    CALL(DisplayLeaderboard("a"), "showGoogleLeaderBoard('a')"),
    CALL(DisplayArchievements(), "showGoogleAchievements()"),
    CALL(UpdateArchievement("a", 2), "updateGoogleAchievement('a', 2)"),
    CALL(UpdateLeaderboard("a", 2), "updateGoogleLeaderBoard('a', 2L)"),
    CALL(WriteSavedGame("a", "b"), "writeSavedGame('a', 'b')"),
    CALL(ShowSavedGameUI(), "showSavedGamesUI()"),
    TRIED(InvitePlayers("a"), "invitePlayers('a')"),
    // Cloud sign-in and providers
    CALL(SignOutFirestore(), "signOutFirestore()"),
    CALL(SignInWith("a"), "signInWith('a')"),
    TRIED(GetFirebaseUserId(), "getFirebaseUserId()", "''"),
    TRIED(IsProviderLinked("a"), "isProviderLinked('a')", "false"),
    TRIED(GetProviderLinkedDisplayName("a"), "getProviderLinkedDisplayName('a')", "''"),
    TRIED(IsAnonymous(), "isAnonymous()", "false"),
    TRIED(SignIn(), "signIn()"),
    TRIED(CanUnlink("a"), "canUnlink('a')", "false"),
    TRIED(UnlinkProvider("a"), "unlinkProvider('a')"),
    TRIED(SetSignInProvider("a", "b", "c"), "setSignInProvider('a', 'b', 'c')"),
    TRIED(SignInWithPlayGames(), "signInWithPlayGames()"),
    TRIED(SignInWithFacebook(), "signInWithFacebook()"),
    TRIED(SignInWithEmailAndPassword("a", "b"), "signInWithEmailAndPassword('a', 'b')"),
    // Cloud documents, cloud functions and realtime chat
    CALL(ClubSendChat("a", "b"), "sendChat('https://chat.example/', 'chats/a', 'b')"),
    CALL(ClubListenChat("a"), "listen('https://chat.example/', 'chats/a')"),
    CALL(ClubSendChat("a", "b", "c"), "sendChat('c', 'chats/a', 'b')"),
    CALL(ClubListenChat("a", "b"), "listen('b', 'chats/a')"),
    CALL(ClubUnlistenChat("a", "b"), "unlistenFirebaseDatabase('b', 'chats/a')"),
    CALL(ClubDeleteChat("a", "b"), "deleteFirebaseDatabasePath('b', 'chats/a')"),
    CALL(ReadFirestore("a"), "readFirestore('a')"),
    CALL(ReadFirestore("a", "b"), "readFirestore('a', 'b')"),
    CALL(MergeFirestore("a", "b"), "mergeFirestore('a', 'b')"),
    CALL(SetFirestore("a", "b"), "setFirestore('a', 'b')"),
    CALL(UpdateFirestore("a", "b", "c"), "updateFirestore('a', 'b', 'c')"),
    CALL(DeleteFirestore("a"), "deleteFirestore('a')"),
    CALL(SnapshotFirestore("a"), "snapshotFirestore('a')"),
    CALL(CloudFunction("a"), "cloudfunction('a')"),
    CALL(CloudFunction("a", "b"), "cloudfunction('a', 'b')"),
    // Remote configuration and segments
    CALL(GetRemoteConfigInt("a"), "getRemoteConfigInt('a')", "0"),
    CALL(GetRemoteConfigLong("a"), "getRemoteConfigLong('a')", "0L"),
    CALL(GetRemoteConfigDouble("a"), "getRemoteConfigDouble('a')", "0d"),
    CALL(GetRemoteConfigBoolean("a"), "getRemoteConfigBoolean('a')", "false"),
    CALL(GetRemoteConfigString("a"), "getRemoteConfigString('a')", "''"),
    TRIED(CheckSegmentStatus(), "checkSegmentStatus()"),
    TRIED(GetProductSegment(), "getProductSegment()", "'default'"),
    // Analytics and user properties
    CALL(TrackScreen("a", "b"), "trackScreen('a', 'b')"),
    CALL(SaveUserAttribute("a"), "saveUserAttribute('a')"),
    CALL(TrackEvent("a", "b", "c", 4), "trackEvent('a', 'b', 'c', 4)"),
    CALL(TrackEvent("a", "b"), "trackEvent('a', 'b')"),
    CALL(TrackMainLine("a", 2), "trackMainLine('a', 2)"),
    CALL(RecordCoreAction("a", 2), "recordCoreAction('a', 2)"),
    CALL(CommitCoreAction("a"), "commitCoreAction('a')"),
    CALL(TrackActivityStart("a", "b"), "trackActivityStart('a', 'b')"),
    CALL(TrackActivityEnd("a"), "trackActivityEnd('a')"),
    CALL(TrackActivityStep("a", 2), "trackActivityStep('a', 2)"),
    CALL(TrackActivityEvent("a", "b", 3.5f, true), "trackActivityEvent('a', 'b', 3.5f, true)"),
    CALL(SpendVirtualCurrency("a", "b", 3, 4, "e"), "spendVirtualCurrency('a', 'b', 3, 4, 'e')"),
    CALL(EarnVirtualCurrency("a", "b", 3, 4), "earnVirtualCurrency('a', 'b', 3, 4)"),
    CALL(TrackScreenStart("a"), "trackScreenStart('a')"),
    CALL(TrackScreenEnd("a"), "trackScreenEnd('a')"),
    CALL(TrackFinishLevel("a"), "logFinishLevel('a')"),
    CALL(TrackFinishAchievement("a"), "logFinishAchievement('a')"),
    CALL(TrackFinishTutorial("a"), "logFinishTutorial('a')"),
    CALL(SetUserTag("a"), "setUserTag('a')"),
    CALL(SetUserProperty("a", "b"), "setUserProperty('a', 'b')"),
    TRIED(TrackRetentionStep(1, "b"), "trackRetentionStep(1, 'b')"),
    TRIED(TrackEngagement(1), "trackEngagement(1L)"),
    TRIED(RecordVirtualCurrency("a", 2), "recordVirtualCurrency('a', 2)"),
    // Notifications and in-app messages
    CALL(GetPushToken(), "getPushToken()", "''"),
    CALL(PushNotification("a", "b", "c", 4, true, "f", "g", "h", 9, false, "k", "l"),
        "pushMessage('a', 'b', 'c', 4, true, 'f', 'g', 'h', 9, false, 'k', 'l')"),
    CALL(PushLocalNotification("a", "b", "c", 4, 5, true, "g", "h"),
        "pushLocalMessage('a', 'b', 'c', 4, 5, true, 'g', 'h')"),
    CALL(CancelLocalNotification("a"), "cancelLocalMessage('a')"),
    TRIED(InAppMessageClicked("a"), "inAppMessageClicked('a')"),
    TRIED(ShowInAppMessage("a"), "showInAppMessage('a')"),
    TRIED(RequestPostNotificationPermission(), "requestPostNotificationPermission()"),
    TRIED(IsPostNotificationPermissionGranted(), "isPostNotificationPermissionGranted()", "false"),
    // Dialogs, sharing and help
    CALL(ShowProgressBar(), "showProgressBar()"),
    CALL(CopyText("a"), "copyText('a')"),
    CALL(ShowUserAgreementDialog(), "showUserAgreementDialog()"),
    CALL(ShowPrivacyDialog(), "showPrivacyDialog()"),
    CALL(OpenAlbum(), "openAlbum()"),
    CALL(OpenPhoto(), "openCamera()"),
    CALL(Share(), "share()"),
    CALL(ShareOnFacebook("a"), "shareOnFacebook('a')"),
    CALL(ShareWithURL("a", "b", "c", "d"), "share('a', 'b', 'c', 'd')"),
    CALL(Alert("a", "b"), "alert('a', 'b')"),
    CALL(Toast("a"), "toast('a')"),
    CALL(DisplayUrl("a", "https://b/"), "displayUrl('a', 'https://b/')"),
    CALL(HasGDPR(), "hasGDPR()", "true"),
    CALL(ResetGDPR(), "resetGDPR()"),
    CALL(Suport("a", "b"), "support('a', 'b')"),
    CALL(JoinQQGroup("a", "b"), "joinQQGroup('a', 'b')"),
    TRIED(CheckHelpEngagement(), "checkHelpEngagement()"),
    TRIED(SharePhotos("a"), "sharePhotos('a')"),
    // Store pages, other apps and links
    CALL(Rate(), "rate()"),
    CALL(CheckUpdate(), "checkUpdate()"),
    CALL(InAppReview(), "inAppReview()"),
    CALL(CacheUrl("a"), "cacheUrl('a')", "''"),
    CALL(CacheUrl(1, "b"), "cacheUrl(1, 'b')"),
    CALL(HasApp("a"), "hasApp('a')", "false"),
    CALL(LaunchApp("a"), "launchApp('a')"),
    CALL(GetApp("a"), "getApp('a')"),
    TRIED(CheckAppInstalled("a"), "checkAppInstalled('a')", "false"),
    TRIED(OpenFacebookPage("a"), "openFacebook('a', '')"),
    TRIED(OpenPromoteUrl("a", "market://b"), "openPromoteUrl('a', 'market://b')"),
    TRIED(OpenUrl("http://a/"), "openUrl('http://a/')"),
    // Device and application information
    TRIED(GetLocation(), "getLocation()", "''"),
    CALL(IsCNProviderPlatform(), "isCNProviderPlatform()", "''"),
    CALL(GetExtraData(), "getExtraData()", "null"),
    CALL(GetConfig(1), "getConfig(1)", "'_'"),
    CALL(GetConfig("a", 2), "getConfig('a', 2)", "''"),
    CALL(IsNetworkConnected(), "isNetworkConnected()", "true"),
    CALL(HasNotch(), "hasNotch()", "true"),
    CALL(GetNotchHeight(), "getNotchHeight()", "0"),
    CALL(EncodeParams("a"), "encodeParams('a')", "''"),
    TRIED(GetAppstore(), "getAppstore()", "''"),
};
// clang-format on

struct PhoneCalls : PhoneTest {};

TEST_F(PhoneCalls, ReachThePhone)
{
    connect();
    for (const auto& [name, call, asked, without, isTried] : calls) {
        phone.asked.clear();
        call();
        EXPECT_EQ(phone.asked, QStringList(asked)) << name;
    }
}

TEST_F(PhoneCalls, HaveAnAnswerWithoutThePhone)
{
    for (const auto& [name, call, asked, without, isTried] : calls)
        EXPECT_EQ(call(), without) << name;
    EXPECT_EQ(phone.asked, QStringList());
}

TEST_F(PhoneCalls, FaultsReachTheCallerOnlyWhereTheyMatter)
{
    connect();
    phone.fails = true;
    for (const auto& [name, call, asked, without, isTried] : calls)
        if (isTried)
            EXPECT_EQ(call(), without) << name;
        else
            EXPECT_THROW(call(), std::runtime_error) << name;
}

TEST_F(PhoneCalls, GiveThePhonesOwnAnswer)
{
    connect();
    auto& sdk = BraxoSdk::Instance();
    phone.answer = "text";
    EXPECT_EQ(sdk.GetConfig(1), "text");
    phone.answer = QString();
    EXPECT_TRUE(sdk.GetConfig(1).isNull());
    EXPECT_EQ(sdk.GetLocation(), "");
    EXPECT_FALSE(sdk.GetLocation().isNull());
    phone.answer = false;
    EXPECT_FALSE(sdk.HasNotch());
    phone.answer = 7;
    EXPECT_EQ(sdk.GetNotchHeight(), 7);
    phone.answer = qint64(1) << 40;
    EXPECT_EQ(sdk.MMGetLongValue("a", 0), qint64(1) << 40);
    phone.answer = .5;
    EXPECT_EQ(sdk.GetRemoteConfigDouble("a"), .5);
}
