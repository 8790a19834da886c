// Every method that the game may ask for, by hand: "b hasBanner s" takes a text (s) and answers a yes or no (b). The
// letters are s text, i int, l long, f float, d double, b bool, v nothing.
#include "tests/native/PhoneTest.h"

// Rows are parted by a semicolon and a space, where a line break counts as a space; without one,
// two rows would run together. A row without a third word takes no arguments, and a name with
// several sets of arguments has a row for each.
static const char methods[] = R"(
v onCreate; v logError s; v onResume; v onPause; v onStart; v onStop; v onDestroy; v onQuit; v onKill;
v forceQuit; b isDebugMode; v showBanner si; v showBanner i; v showBanner sii; b hasBanner s; v closeBanner;
v showFullAd s; b hasFull s; v moreGame; b hasRewardAd; b hasRewardAd s; b isAdSystemAvailable;
v showRewardAd i; v showRewardedInterstitial i; v showRewardAd si; v showRewardedInterstitial si;
v showNative si; b showNativeBanner siis; b showNativeBanner sffffs; v closeNativeBanner s; v hideNative s;
b hasNative s; v showHouseIconAd iiiis; v closeHouseIconAd; v showHouseBannerAd iiiis; v closeHouseBannerAd;
v showHouseVideoAd s; b hasHouseAd; v noAd; v displayOfferwall; v checkOfferwallCredits; v getMoreGames;
v clickMoreGame ss; s getLoadingPromotion; v crossPromotionResPrepared; v crossPromotionFinished; v query i;
v pay i; b isSubscriptionActive i; v setPayVerifyUrl s; v changeSku iis; v pay is; v pay iss;
s getPaymentDatas; s getPaymentData i; v getPaymentDataAsyn i; v getPaymentDatasAsyn s; b isPaymentValid;
v consumePurchase s; v shippingGoods s; v mmStoreWithId s; v mmRemoveKey s; v mmRemoveKey2 ss; v mmClearAll;
b mmContainsKey s; b mmContainsKey2 ss; v mmSetStringValue ss; v mmSetStringValue2 sss; s mmGetStringValue ss;
s mmGetStringValue2 sss; v mmSetIntValue si; v mmSetIntValue2 ssi; i mmGetIntValue si; i mmGetIntValue2 ssi;
v mmSetLongValue sl; v mmSetLongValue2 ssl; l mmGetLongValue sl; l mmGetLongValue2 ssl; v mmSetBoolValue sb;
v mmSetBoolValue2 ssb; b mmGetBoolValue sb; b mmGetBoolValue2 ssb; v mmSetStringValueWithExpiredSeconds ssi;
v realNameVerify ss; v playerFinder; v logoutFacebook; v login; v verifyIdCard; b isLogin; v logout; v invite;
v challenge ss; s me; s friends; v like; s getFacebookUserInfo; b isGoogleLogin; v silentLoginGoogle;
v loginGoogle; v logoutGoogle; v showGoogleLeaderBoards; v showGoogleLeaderBoard s; v showGoogleAchievements;
v updateGoogleAchievement si; v updateGoogleLeaderBoard sl; v writeSavedGame ss; v showSavedGamesUI;
v invitePlayers s; v signOutFirestore; v signInWith s; s getFirebaseUserId; b isProviderLinked s;
s getProviderLinkedDisplayName s; b isAnonymous; v signIn; b canUnlink s; v unlinkProvider s;
v setSignInProvider sss; v signInWithPlayGames; v signInWithFacebook; v signInWithEmailAndPassword ss;
v sendChat sss; v listen ss; v unlistenFirebaseDatabase ss; v deleteFirebaseDatabasePath ss;
v readFirestore s; v readFirestore ss; v mergeFirestore ss; v setFirestore ss; v updateFirestore sss;
v deleteFirestore s; v snapshotFirestore s; v cloudfunction s; v cloudfunction ss; i getRemoteConfigInt s;
l getRemoteConfigLong s; d getRemoteConfigDouble s; b getRemoteConfigBoolean s; s getRemoteConfigString s;
v checkSegmentStatus; s getProductSegment; v trackScreen ss; v saveUserAttribute s; v trackEvent sssi;
v trackEvent ss; v trackMainLine si; v recordCoreAction si; v commitCoreAction s; v trackActivityStart ss;
v trackActivityEnd s; v trackActivityStep si; v trackActivityEvent ssfb; v spendVirtualCurrency ssiis;
v earnVirtualCurrency ssii; v trackScreenStart s; v trackScreenEnd s; v logFinishLevel s;
v logFinishAchievement s; v logFinishTutorial s; v setUserTag s; v setUserProperty ss;
v trackRetentionStep is; v trackEngagement l; v recordVirtualCurrency si; s getPushToken;
v pushMessage sssibsssibss; v pushLocalMessage sssiibss; v cancelLocalMessage s; v inAppMessageClicked s;
v showInAppMessage s; v requestPostNotificationPermission; b isPostNotificationPermissionGranted;
v showProgressBar; v hideProgressBar; v copyText s; v showUserAgreementDialog; v showPrivacyDialog;
v openAlbum; v openCamera; v share; v shareOnFacebook s; v share ssss; v alert ss; v toast s; v displayUrl ss;
b hasGDPR; v resetGDPR; v support ss; v joinQQGroup ss; v checkHelpEngagement; v sharePhotos s; v rate;
v checkUpdate; v inAppReview; s cacheUrl s; v cacheUrl is; b hasApp s; v launchApp s; v getApp s;
b checkAppInstalled s; v openFacebook ss; v openPromoteUrl ss; v openUrl s; s getLocation;
s isCNProviderPlatform; s getExtraData; s getConfig i; s getConfig si; b isNetworkConnected; b hasNotch;
i getNotchHeight; s encodeParams s; s getAppstore;
)";

struct EveryMethod : PhoneTest {
    // Serves twice: its values are the arguments of a call, and their types are what an answer is
    // held against. So each letter must give exactly the type meant: 1 is an int, 1ll a qlonglong
    // and 1.f a float, which QVariant keeps apart from a double.
    static QVariant valueOf(QChar type)
    {
        switch (type.toLatin1()) {
        case 's':
            return QString("a");
        case 'i':
            return 1;
        case 'l':
            return 1ll;
        case 'f':
            return 1.f;
        case 'd':
            return 1.;
        case 'b':
            return true;
        default:
            // Covers "v": an invalid QVariant has the same type id as the answer of a method that
            // returns nothing.
            return {};
        }
    }
};

TEST_F(EveryMethod, HasAnAnswerOfItsType)
{
    listen();
    // simplified() turns line breaks into single spaces, so a row at the end of a line is split
    // off like the others.
    for (const QString& row : QString(methods).simplified().split("; ")) {
        // Only the last row still has its semicolon, as no space follows it there; chopped() gets
        // 1 for that row and 0 for the rest. "s getAppstore;" becomes "s" and "getAppstore".
        const auto words = row.chopped(row.endsWith(';')).split(' ');
        QVariantList arguments;
        // value(2) gives an empty text when the row has no third word, where [2] would reach past
        // the end. "si" becomes the arguments "a" and 1.
        for (const QChar type : words.value(2))
            arguments << valueOf(type);
        // All rows run on the same phone in the order of the list, so a row meets whatever the
        // earlier ones have left behind, onKill and forceQuit included.
        const QVariant answer = phone->CallStatic(words[1], arguments);
        // Only the type counts, not the value: "b hasBanner s" calls hasBanner("a") and wants a
        // bool.
        EXPECT_EQ(answer.typeId(), valueOf(words[0][0]).typeId()) << row.toStdString();
        EXPECT_EQ(heard, QStringList()) << row.toStdString() << " answered inside the call";
        // Lets callbacks that are due soon arrive and drops them, or they would be blamed on the
        // next row.
        run(.02);
        heard.clear();
    }
    // A call that finds no method gives an invalid answer, which looks right for a "v" row. The
    // log is what tells the two apart. Other lines are allowed there, since "a" and 1 are often no
    // sensible arguments.
    for (const auto& line : logged)
        EXPECT_FALSE(line.startsWith("the phone's side has no")) << line.toStdString();
}
