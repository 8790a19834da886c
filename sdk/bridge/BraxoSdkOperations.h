// Every operation of BraxoSdkBase, in one table. BraxoSdkBase and BraxoSdk_Android are both made from it; Init and
// InitAsync alone stand elsewhere, in sdk/core/run/NativeStart.h. No #pragma once: each of the two classes includes the
// table with macros of its own.
//
//   TELL(operation, (parameters), "method", what it is sent)
//   ASK(result, operation, (parameters), the base's answer, answer without the phone's side, "method", what it is sent)
//   KEEP(operation, (parameters), what the base does, "method", what it is sent)
//   HERE(result, operation, (parameters), answer)             the phone is never asked
//   OWN(result, operation, (parameters), answer of the base)  the rest is written out in BraxoSdk_Android…cpp
//
// TRY_…: after a fault of the phone's side, the call goes on as if that side were missing. STAMP_…: notes the time
// first, because the phone then covers the game.
#ifdef TELL // an editor may read this file by itself
// clang-format off

// Start-up, lifecycle and diagnostics
TELL(LogError,             (Text errorMessage), "logError", errorMessage)
OWN(void, OnResume,        ())
OWN(void, OnPause,         ())
TELL(OnStart,              (),                  "onStart")
TELL(OnStop,               (),                  "onStop")
TELL(OnDestroy,            (),                  "onDestroy")
STAMP_TELL(OnExit,         (),                  "onQuit")
STAMP_TELL(OnKill,         (),                  "onKill")
TELL(ForceQuit,            (),                  "forceQuit")
HERE(void, SdkLog,         (Text message))
TRY_ASK(bool, isDebugMode, (),                  false, false, "isDebugMode")

// Ads, offer wall and cross-promotion
TELL(ShowBanner,                      (Text tag, int pos),            "showBanner", tag, pos)
TELL(ShowBanner,                      (int pos),                      "showBanner", pos)
OWN(void, ShowBanner,                 (Text tag, int pos, int animate))
ASK(bool, HasBanner,                  (Text tag),                     false, false, "hasBanner", tag)
TELL(CloseBanner,                     (),                             "closeBanner")
STAMP_TELL(ShowAd,                    (Text tag),                     "showFullAd", tag)
OWN(void, ShowAd,                     (Text tag, FullAdType adType))
ASK(bool, HasInterstitial,            (Text tag),                     false, false, "hasFull", tag)
STAMP_TELL(ShowMore,                  (),                             "moreGame")
ASK(bool, HasRewardAd,                (),                             false, false, "hasRewardAd")
HERE(bool, HasRewardedInterstitial,   (),                             false)
ASK(bool, HasRewardAd,                (Text tag),                     false, false, "hasRewardAd", tag)
ASK(bool, IsAdSystemAvailable,        (),                             false, false, "isAdSystemAvailable")
STAMP_TELL(ShowRewardAd,              (int rewardId),                 "showRewardAd", rewardId)
STAMP_TELL(ShowRewardedInterstitial,  (int rewardId),                 "showRewardedInterstitial", rewardId)
STAMP_TELL(ShowRewardAd,              (Text tag, int rewardId),       "showRewardAd", tag, rewardId)
TELL(ShowRewardedInterstitial,        (Text tag, int rewardId),       "showRewardedInterstitial", tag, rewardId)
HERE(void, MuteAudio,                 (bool mute))
OWN(void, InitBackHomeAd,             (Text adPos, int minPauseMillisecond = 20000))
OWN(void, enableBackHomeAd,           (bool enabled))
OWN(void, BackHomeAdTimeDelta,        (int minAdTimeDelta = 2000))
TELL(ShowNativeAd,                    (Text tag, int yPercent),       "showNative", tag, yPercent)
ASK(bool, ShowNativeAd,               (Text tag, int xPixel, int yPixel, Text configJson),
    false, false, "showNativeBanner", tag, xPixel, yPixel, configJson)
ASK(bool, ShowNativeAdWithFrame, (Text tag, float xPixel, float yPixel, float width, float height, Text configJson),
    false, false, "showNativeBanner", tag, xPixel, yPixel, width, height, configJson)
TELL(CloseNativeAd,                   (Text tag),                     "closeNativeBanner", tag)
TELL(HideNativeAd,                    (Text tag),                     "hideNative", tag)
ASK(bool, HasNativeAd,                (Text tag),                     false, false, "hasNative", tag)
TELL(ShowHouseIconAd,                 (float x, float y, float w, float h, Text configJson),
    "showHouseIconAd", int(x), int(y), int(w), int(h), configJson)
TELL(CloseHouseIconAd,                (),                             "closeHouseIconAd")
TELL(ShowHouseBannerAd,               (float x, float y, float w, float h, Text configJson),
    "showHouseBannerAd", int(x), int(y), int(w), int(h), configJson)
TELL(CloseHouseBannerAd,              (),                             "closeHouseBannerAd")
TELL(ShowHouseVideoAd,                (Text configJson),              "showHouseVideoAd", configJson)
ASK(bool, HasHouseAd,                 (),                             false, false, "hasHouseAd")
HERE(void, LoadAd,                    (Text tag))
HERE(void, ShowPopupIconAd,           ())
TRY_TELL(NoAd,                        (),                             "noAd")
TRY_TELL(DisplayOfferwall,            (),                             "displayOfferwall")
TRY_TELL(CheckOfferwallCredits,       (),                             "checkOfferwallCredits")
TRY_TELL(GetMoreGames,                (),                             "getMoreGames")
TRY_TELL(ClickMoreGame,               (Text package, Text promotion), "clickMoreGame", package, promotion)
TRY_ASK(QString, GetLoadingPromotion, (),                             "", "", "getLoadingPromotion")
TRY_TELL(CrossPromotionResPrepared,   (),                             "crossPromotionResPrepared")
TRY_TELL(CrossPromotionFinished,      (),                             "crossPromotionFinished")

// Payments and billing
HERE(void, SetPaymentSystemValid,  (bool valid))
TELL(HasPaid,                      (int billingId),                   "query", billingId)
HERE(bool, IsPayEnabled,           (),                                true)
STAMP_TELL(Pay,                    (int billingId),                   "pay", billingId)
OWN(bool, CheckSubscriptionActive, (int billingId),                   false)
TELL(SetPayVerifyUrl,              (Text url),                        "setPayVerifyUrl", url)
OWN(void, ChangeSkuWithPayload,    (int oldBillingID, int newBillingID, Text payloadData))
TELL(PayWithPayload,               (int billingId, Text payloadData), "pay", billingId, payloadData)
TELL(PayWithPayload2,              (int billingId, Text itemId, Text payloadData),
    "pay", billingId, itemId, payloadData)
ASK(QString, GetPaymentDatas,      (),                                "{}", "{}", "getPaymentDatas")
ASK(QString, GetPaymentData,       (int billingId),                   "{}", "{}", "getPaymentData", billingId)
TELL(GetPaymentDataAsyn,           (int billingId),                   "getPaymentDataAsyn", billingId)
TELL(GetPaymentDatasAsyn,          (Text billingIds),                 "getPaymentDatasAsyn", billingIds)
ASK(bool, IsPaymentValid,          (),                                false, false, "isPaymentValid")
HERE(void, RestorePayments,        ())
TRY_TELL(ConsumePurchase,          (Text purchaseToken),              "consumePurchase", purchaseToken)
TRY_TELL(ShippingGoods,            (Text merchantTransactionId),      "shippingGoods", merchantTransactionId)

// Social login and game services
TELL(RealNameVerify,              (Text idcard, Text name),            "realNameVerify", idcard, name)
TELL(PlayerFinder,                (),                                  "playerFinder")
TELL(LogoutFacebook,              (),                                  "logoutFacebook")
TELL(Login,                       (),                                  "login")
TELL(VerifyIdCard,                (),                                  "verifyIdCard")
HERE(int, GetIdCardVerifyedAge,   (),                                  0)
ASK(bool, IsLogin,                (),                                  false, false, "isLogin")
TELL(Logout,                      (),                                  "logout")
TELL(Invite,                      (),                                  "invite")
TELL(Challenge,                   (Text title, Text message),          "challenge", title, message)
ASK(QString, Me,                  (),                                  "", "", "me")
ASK(QString, GetFriends,          (),                                  "", "", "friends")
TELL(Like,                        (),                                  "like")
OWN(QString, GetMePictureURL,     (),                                  "")
ASK(QString, GetFacebookUserInfo, (),                                  "", "", "getFacebookUserInfo")
ASK(bool, IsGoogleLogin,          (),                                  false, false, "isGoogleLogin")
TELL(SilentLoginGoogle,           (),                                  "silentLoginGoogle")
TELL(LoginGoogle,                 (),                                  "loginGoogle")
TELL(LogoutGoogle,                (),                                  "logoutGoogle")
TELL(DisplayLeaderboards,         (),                                  "showGoogleLeaderBoards")
TELL(DisplayLeaderboard,          (Text leaderBoardId),                "showGoogleLeaderBoard", leaderBoardId)
TELL(DisplayArchievements,        (),                                  "showGoogleAchievements")
TELL(UpdateArchievement,          (Text achievementId, int step),      "updateGoogleAchievement", achievementId, step)
TELL(UpdateLeaderboard,           (Text learderboardId, qint64 score), "updateGoogleLeaderBoard", learderboardId, score)
TELL(WriteSavedGame,              (Text name, Text data),              "writeSavedGame", name, data)
TELL(ShowSavedGameUI,             (),                                  "showSavedGamesUI")
HERE(QString, GetMeFirstName,     (),                                  "FirstName")
HERE(QString, GetMeLastName,      (),                                  "LastName")
HERE(QString, GetMeId,            (),                                  "MeId")
HERE(QString, GetMeName,          (),                                  "MeName")
HERE(void, FetchFriends,          (bool invitable))
HERE(void, FetchScores,           ())
TRY_TELL(InvitePlayers,           (Text tag),                          "invitePlayers", tag)

// Cloud sign-in and providers
TELL(SignOutFirestore,                         (),                "signOutFirestore")
TELL(SignInWith,                               (Text provider),   "signInWith", provider)
TRY_ASK(QString, GetFirebaseUserId,            (),                "DEFAULT_USERID", "", "getFirebaseUserId")
HERE(QString, GetFirebaseUserName,             (),                "DEFAULT_NAME")
HERE(void, SignInWithApple,                    ())
HERE(void, HideSignInWithApple,                ())
TRY_ASK(bool, IsProviderLinked,                (Text providerId), false, false, "isProviderLinked", providerId)
TRY_ASK(QString, GetProviderLinkedDisplayName, (Text providerId),
    ProviderName(providerId), "", "getProviderLinkedDisplayName", providerId)
TRY_ASK(bool, IsAnonymous,                     (),                false, false, "isAnonymous")
TRY_TELL(SignIn,                               (),                "signIn")
TRY_ASK(bool, CanUnlink,                       (Text providerId), false, false, "canUnlink", providerId)
TRY_TELL(UnlinkProvider,                       (Text providerId), "unlinkProvider", providerId)
TRY_TELL(SetSignInProvider,                    (Text providerId, Text email, Text password),
    "setSignInProvider", providerId, email, password)
TRY_TELL(SignInWithPlayGames,                  (),                "signInWithPlayGames")
TRY_TELL(SignInWithFacebook,                   (),                "signInWithFacebook")
TRY_TELL(SignInWithEmailAndPassword,           (Text email, Text password),
    "signInWithEmailAndPassword", email, password)
HERE(void, SignInWithGameCenter,               ())

// Cloud documents, cloud functions and realtime chat
OWN(void, ClubSendChat,     (Text leagueID, Text json))
OWN(void, ClubListenChat,   (Text leagueID))
OWN(void, ClubSendChat,     (Text leagueID, Text json, Text url))
OWN(void, ClubListenChat,   (Text leagueID, Text url))
OWN(void, ClubUnlistenChat, (Text leagueID, Text url))
OWN(void, ClubDeleteChat,   (Text leagueID, Text url))
TELL(ReadFirestore,         (Text collectionName),                  "readFirestore", collectionName)
TELL(ReadFirestore,         (Text collectionName, Text docementId), "readFirestore", collectionName, docementId)
TELL(MergeFirestore,        (Text collectionName, Text jsonData),   "mergeFirestore", collectionName, jsonData)
OWN(void, SetFirestore,     (Text collectionName, Text jsonData))
TELL(UpdateFirestore,       (Text collectionName, Text translationId, Text jsonData),
    "updateFirestore", collectionName, translationId, jsonData)
TELL(DeleteFirestore,       (Text collectionName),                  "deleteFirestore", collectionName)
TELL(SnapshotFirestore,     (Text collectionName),                  "snapshotFirestore", collectionName)
TELL(CloudFunction,         (Text funcName),                        "cloudfunction", funcName)
TELL(CloudFunction,         (Text funcName, Text funcParamsJson),   "cloudfunction", funcName, funcParamsJson)

// Remote configuration and segments
ASK(int, GetRemoteConfigInt,        (Text remoteKey), 0, 0, "getRemoteConfigInt", remoteKey)
ASK(qint64, GetRemoteConfigLong,    (Text remoteKey), 0, 0, "getRemoteConfigLong", remoteKey)
ASK(double, GetRemoteConfigDouble,  (Text remoteKey), 0, 0, "getRemoteConfigDouble", remoteKey)
ASK(bool, GetRemoteConfigBoolean,   (Text remoteKey), false, false, "getRemoteConfigBoolean", remoteKey)
ASK(QString, GetRemoteConfigString, (Text remoteKey), "", "", "getRemoteConfigString", remoteKey)
TRY_TELL(CheckSegmentStatus,        (),               "checkSegmentStatus")
TRY_ASK(QString, GetProductSegment, (),               "default", "default", "getProductSegment")

// Analytics and user properties
HERE(void, setUserProperty,     (Text v1, Text v2))
TELL(TrackScreen,               (Text screenClass, Text screenName), "trackScreen", screenClass, screenName)
TELL(SaveUserAttribute,         (Text dataJsonString),               "saveUserAttribute", dataJsonString)
TELL(TrackEvent,                (Text category, Text action, Text label, int value),
    "trackEvent", category, action, label, value)
TELL(TrackEvent,                (Text category, Text keyValueData),  "trackEvent", category, keyValueData)
TELL(TrackMainLine,             (Text label, int value),             "trackMainLine", label, value)
TELL(RecordCoreAction,          (Text label, int count),             "recordCoreAction", label, count)
TELL(CommitCoreAction,          (Text label),                        "commitCoreAction", label)
TELL(TrackActivityStart,        (Text label, Text catalog = ""),     "trackActivityStart", label, catalog)
TELL(TrackActivityEnd,          (Text label),                        "trackActivityEnd", label)
TELL(TrackActivityStep,         (Text label, int value),             "trackActivityStep", label, value)
TELL(TrackActivityEvent,        (Text label, Text catalog, float value, bool iap),
    "trackActivityEvent", label, catalog, value, iap)
TELL(SpendVirtualCurrency,      (Text label, Text itemid, int value, int currentValue, Text catalog = ""),
    "spendVirtualCurrency", label, itemid, value, currentValue, catalog)
TELL(EarnVirtualCurrency,       (Text label, Text itemid, int value, int currentValue),
    "earnVirtualCurrency", label, itemid, value, currentValue)
TELL(TrackScreenStart,          (Text label),                        "trackScreenStart", label)
TELL(TrackScreenEnd,            (Text label),                        "trackScreenEnd", label)
TELL(TrackFinishLevel,          (Text level),                        "logFinishLevel", level)
TELL(TrackFinishAchievement,    (Text achievement),                  "logFinishAchievement", achievement)
TELL(TrackFinishTutorial,       (Text tutorial),                     "logFinishTutorial", tutorial)
TELL(SetUserTag,                (Text tag),                          "setUserTag", tag)
TELL(SetUserProperty,           (Text key, Text value),              "setUserProperty", key, value)
TRY_TELL(TrackRetentionStep,    (int stepId, Text stepName),         "trackRetentionStep", stepId, stepName)
TRY_TELL(TrackEngagement,       (qint64 seconds),                    "trackEngagement", seconds)
TRY_TELL(RecordVirtualCurrency, (Text name, int value),              "recordVirtualCurrency", name, value)

// Notifications and in-app messages
ASK(QString, GetPushToken,                         (),             "", "", "getPushToken")
TELL(PushNotification, (Text key, Text title, Text content, int pushTime, bool localTimeZone, Text fbIds, Text uuids,
        Text topics, int iosBadge, bool useSound, Text soundName, Text userInfo),
    "pushMessage", key, title, content, pushTime, localTimeZone, fbIds, uuids, topics, iosBadge, useSound, soundName,
    userInfo)
TELL(PushLocalNotification, (Text key, Text title, Text content, int pushTime, int interval, bool useSound,
        Text soundName, Text userInfo),
    "pushLocalMessage", key, title, content, pushTime, interval, useSound, soundName, userInfo)
TELL(CancelLocalNotification,                      (Text key),     "cancelLocalMessage", key)
HERE(QString, GetPushData,                         (),             "{}")
HERE(void, InAppMessageDismissed,                  ())
TRY_TELL(InAppMessageClicked,                      (Text id),      "inAppMessageClicked", id)
TRY_TELL(ShowInAppMessage,                         (Text message), "showInAppMessage", message)
TRY_TELL(RequestPostNotificationPermission,        (),             "requestPostNotificationPermission")
TRY_ASK(bool, IsPostNotificationPermissionGranted, (),             true, false, "isPostNotificationPermissionGranted")

// Key-value store
OWN(bool, SyncSaves, (), true) // true: what was saved so far stays, also after a power cut
TELL(MMStoreWithId, (Text collection), "mmStoreWithId", collection)
KEEP(MMRemoveKey, (Text key), preferences().Remove(key), "mmRemoveKey", key)
KEEP(MMRemoveKey2, (Text collection, Text key),
    preferences().Remove(Join(collection, key)), "mmRemoveKey2", collection, key)
KEEP(MMDeleteAll, (), preferences().RemoveAll(), "mmClearAll")
ASK(bool, MMContainsKey, (Text key), preferences().Has(key), false, "mmContainsKey", key)
ASK(bool, MMContainsKey2, (Text collection, Text key),
    preferences().Has(Join(collection, key)), false, "mmContainsKey2", collection, key)
KEEP(MMSetStringValue, (Text key, Text value),
    preferences().SetString(key, value), "mmSetStringValue", key, value)
KEEP(MMSetStringValue2, (Text collection, Text key, Text value),
    preferences().SetString(Join(collection, key), value), "mmSetStringValue2", collection, key, value)
ASK(QString, MMGetStringValue, (Text key, Text fallback),
    preferences().GetString(key, fallback), fallback, "mmGetStringValue", key, fallback)
ASK(QString, MMGetStringValue2, (Text collection, Text key, Text fallback),
    preferences().GetString(Join(collection, key), fallback), fallback, "mmGetStringValue2", collection, key, fallback)
KEEP(MMSetIntValue, (Text key, int value),
    preferences().SetInt(key, value), "mmSetIntValue", key, value)
KEEP(MMSetIntValue2, (Text collection, Text key, int value),
    preferences().SetInt(Join(collection, key), value), "mmSetIntValue2", collection, key, value)
ASK(int, MMGetIntValue, (Text key, int fallback),
    preferences().GetInt(key, fallback), fallback, "mmGetIntValue", key, fallback)
ASK(int, MMGetIntValue2, (Text collection, Text key, int fallback),
    preferences().GetInt(Join(collection, key), fallback), fallback, "mmGetIntValue2", collection, key, fallback)
KEEP(MMSetLongValue, (Text key, qint64 value),
    preferences().SetLong(key, value), "mmSetLongValue", key, value)
KEEP(MMSetLongValue2, (Text collection, Text key, qint64 value),
    preferences().SetLong(Join(collection, key), value), "mmSetLongValue2", collection, key, value)
ASK(qint64, MMGetLongValue, (Text key, qint64 fallback),
    preferences().GetLong(key, fallback), fallback, "mmGetLongValue", key, fallback)
ASK(qint64, MMGetLongValue2, (Text collection, Text key, qint64 fallback),
    preferences().GetLong(Join(collection, key), fallback), fallback, "mmGetLongValue2", collection, key, fallback)
KEEP(MMSetBoolValue, (Text key, bool value),
    preferences().SetBool(key, value), "mmSetBoolValue", key, value)
KEEP(MMSetBoolValue2, (Text collection, Text key, bool value),
    preferences().SetBool(Join(collection, key), value), "mmSetBoolValue2", collection, key, value)
ASK(bool, MMGetBoolValue, (Text key, bool fallback),
    preferences().GetBool(key, fallback), fallback, "mmGetBoolValue", key, fallback)
ASK(bool, MMGetBoolValue2, (Text collection, Text key, bool fallback),
    preferences().GetBool(Join(collection, key), fallback), fallback, "mmGetBoolValue2", collection, key, fallback)
TRY_TELL(MMSetStringValueWithExpiredSeconds, (Text key, Text value, int expireDurationInSecond),
    "mmSetStringValueWithExpiredSeconds", key, value, expireDurationInSecond)

// Dialogs, sharing and help
OWN(void, ShowProgressBar,    ())
OWN(void, HideProgressBar,    ())
TELL(CopyText,                (Text str),                 "copyText", str)
OWN(void, AppFeedback,        (Text sectionUrl, Text systemInfo))
OWN(void, AppFeedback,        (Text sectionUrl, Text ticketUrl, Text userSurveyUrl, Text systemInfo))
TELL(ShowUserAgreementDialog, (),                         "showUserAgreementDialog")
TELL(ShowPrivacyDialog,       (),                         "showPrivacyDialog")
TELL(OpenAlbum,               (),                         "openAlbum")
TELL(OpenPhoto,               (),                         "openCamera")
STAMP_TELL(Share,             (),                         "share")
TELL(ShareOnFacebook,         (Text tag),                 "shareOnFacebook", tag)
TELL(ShareWithURL,            (Text shareID, Text url, Text quote, Text hashTag = ShareHashTag),
    "share", shareID, url, quote, hashTag)
STAMP_TELL(Alert,             (Text title, Text message), "alert", title, message)
TELL(Toast,                   (Text message),             "toast", message)
OWN(void, DisplayUrl,         (Text title, Text url))
ASK(bool, HasGDPR,            (),                         true, true, "hasGDPR")
TELL(ResetGDPR,               (),                         "resetGDPR")
TELL(Suport,                  (Text email, Text data),    "support", email, data)
TELL(JoinQQGroup,             (Text id, Text token),      "joinQQGroup", id, token)
HERE(void, Share,             (Text contentURL, Text tag, Text quote))
OWN(void, HelpEngagement,     (Text uid, Text userInfoJson))
TRY_TELL(CheckHelpEngagement, (),                         "checkHelpEngagement")
TRY_TELL(SharePhotos,         (Text path),                "sharePhotos", path)

// Store pages, other apps and links
STAMP_TELL(Rate,                 (),                                   "rate")
TELL(CheckUpdate,                (),                                   "checkUpdate")
TELL(InAppReview,                (),                                   "inAppReview")
ASK(QString, CacheUrl,           (Text url),                           "", "", "cacheUrl", url)
TELL(CacheUrl,                   (int tag, Text url),                  "cacheUrl", tag, url)
ASK(bool, HasApp,                (Text packageName),                   false, false, "hasApp", packageName)
TELL(LaunchApp,                  (Text packageName),                   "launchApp", packageName)
TELL(GetApp,                     (Text packageName),                   "getApp", packageName)
TRY_ASK(bool, CheckAppInstalled, (Text packageName),                   false, false, "checkAppInstalled", packageName)
TRY_TELL(OpenFacebookPage,       (Text pageId),                        "openFacebook", pageId, QString(""))
OWN(void, OpenPromoteUrl,        (Text pkgNameOrAppstoreId, Text Url))
OWN(void, OpenUrl,               (Text Url))

// Device and application information
HERE(int, GetScreenWidth,          (),                               ScreenSize().width())
HERE(int, GetScreenHeight,         (),                               ScreenSize().height())
OWN(QString, GetLocation,          (),                               "")
ASK(QString, IsCNProviderPlatform, (),                               "", "", "isCNProviderPlatform")
ASK(QString, GetExtraData,         (),                               "", QString(), "getExtraData")
HERE(QString, GetAppStoreVersion,  (),                               "Default")
ASK(QString, GetConfig,            (int configId),                   "_", "_", "getConfig", configId)
ASK(QString, GetConfig,            (Text packageName, int configId), "", "", "getConfig", packageName, configId)
ASK(bool, IsNetworkConnected,      (),                               true, true, "isNetworkConnected")
ASK(bool, HasNotch,                (),                               false, true, "hasNotch")
ASK(int, GetNotchHeight,           (),                               0, 0, "getNotchHeight")
ASK(QString, EncodeParams,         (Text dataStr),                   "", "", "encodeParams", dataStr)
HERE(bool, IsIPhoneX,              (),                               false)
TRY_ASK(QString, GetAppstore,      (),                               "", "", "getAppstore")

// clang-format on
#undef TELL
#undef TRY_TELL
#undef STAMP_TELL
#undef ASK
#undef TRY_ASK
#undef KEEP
#undef HERE
#undef OWN
#endif
