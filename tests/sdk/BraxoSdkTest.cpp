/*
 * Checks what the game's calls to the phone turn into, and which of them are held back. With
 * PhoneTest a pretend phone notes the calls that reach it in phone.asked, and it can be made to
 * fail. Nothing reaches it before connect() has built the bridge, so several tests act before and
 * after that on purpose. BaseTest uses the variant without a phone, which keeps values itself and
 * gives fixed answers.
 */
#include "sdk/bridge/BraxoSdk.h"
#include "engine/run/Clock.h"
#include "sdk/bridge/BraxoSdk_WebGL.h"
#include "tests/sdk/Phone.h"

using namespace Quelto;

struct BraxoSdkTest : PhoneTest {
    BraxoSdkBase& sdk = BraxoSdk::Instance();

    // Plays one absence and returns how many adverts the return brought. The notes are cleared
    // just before OnResume(), so adverts that meanwhile asked for aren't counted.
    int adsAfterPause(const std::function<void()>& meanwhile, double seconds = 2)
    {
        sdk.OnPause();
        meanwhile();
        run(seconds);
        phone.asked.clear();
        sdk.OnResume();
        return phone.asked.count("showFullAd('home')");
    }
};

TEST_F(BraxoSdkTest, AFaultAtStartLeavesTheGameWithoutThePhone)
{
    EXPECT_EQ(&sdk, &BraxoSdk::Instance());
    // The fault is logged and not thrown on, and afterwards the sdk gives its answers for a
    // missing phone, such as "_".
    phone.fails = true;
    connect();
    EXPECT_EQ(logged, QStringList("BraxoSdk Init Error:::\n\nthe phone is wet"));
    EXPECT_EQ(sdk.GetConfig(1), "_");
    EXPECT_EQ(phone.asked, QStringList());

    phone.fails = false;
    single<BraxoSdk_Android>().CreateBridge();
    EXPECT_EQ(phone.asked, QStringList("onCreate(QObject*)"));

    EXPECT_FALSE(sdk.HasInit());
    // BeginInit() lets one caller through: the first gets true, later ones false.
    EXPECT_TRUE(sdk.BeginInit());
    EXPECT_FALSE(sdk.BeginInit());
    EXPECT_TRUE(sdk.HasInit());
}

TEST_F(BraxoSdkTest, WhatIsSavedBeforeThereIsABridgeIsAFault)
{
    sdk.MMSetIntValue("level", 7);
    EXPECT_EQ(logged, QStringList("mmSetIntValue is called before there is a bridge to the phone"));
    // Without a native side there is no bridge to wait for, so the same call adds nothing to the
    // log, which still has one entry at the end.
    SetNativeSide(nullptr); // a game that has no phone may ask as it likes
    sdk.MMSetIntValue("level", 7);
    connect();
    sdk.MMSetIntValue("level", 7);
    EXPECT_EQ(logged.size(), 1);
}

TEST_F(BraxoSdkTest, AnAdMayGreetWhoComesBack)
{
    clocks().device.set(1700000000000);
    connect();
    const auto nothing = [] {};
    EXPECT_EQ(adsAfterPause(nothing), 0); // such adverts were never switched on
    sdk.InitBackHomeAd("home", 1000);
    sdk.enableBackHomeAd(true);
    // This advert starts the waiting time too, so five seconds go by before the first absence.
    sdk.ShowAd("custom");
    run(5);
    EXPECT_EQ(adsAfterPause(nothing), 1);
    sdk.OnResume(); // without a pause
    EXPECT_EQ(phone.asked.count("showFullAd('home')"), 1);
    run(1.9); // two seconds must have passed since the last advert
    EXPECT_EQ(adsAfterPause(nothing), 0);
    run(5);
    // An absence of .9 seconds is too short for an advert, where two seconds were enough above.
    EXPECT_EQ(adsAfterPause(nothing, .9), 0);
    run(5);
    sdk.OnResume();
    EXPECT_EQ(phone.asked.count("showFullAd('home')"), 0);

    sdk.ShowAd("full", BraxoSdk::FullAdType::once); // a minute must pass after such an advert
    // The time is measured when the pause begins. The first pause comes after 59 seconds and
    // brings nothing, though 61 have passed on return; the second begins at 61 and brings the
    // advert.
    run(59);
    EXPECT_EQ(adsAfterPause(nothing), 0);
    EXPECT_EQ(adsAfterPause(nothing), 1);
}

TEST_F(BraxoSdkTest, NoAdGreetsWhoWasCalledAway)
{
    clocks().device.set(1700000000000);
    sdk.InitBackHomeAd("home", 1000);
    sdk.enableBackHomeAd(true);
    const auto adsAfter = [&](const std::function<void()>& meanwhile) {
        // Seventy seconds are more than any waiting time after an earlier advert, so a 0 below is
        // due to the call made during the absence.
        run(70);
        return adsAfterPause([&] {
            meanwhile(); // noted even while there is no phone's side
            connect();
        });
    };
    const std::vector<std::function<void()>> covering {
        [&] { sdk.ShowAd("a"); },
        [&] { sdk.ShowAd("a", BraxoSdk::FullAdType::back); },
        [&] { sdk.ShowMore(); },
        [&] { sdk.ShowRewardAd(1); },
        [&] { sdk.ShowRewardAd("a", 1); },
        [&] { sdk.ShowRewardedInterstitial(1); },
        [&] { sdk.OnExit(); },
        [&] { sdk.OnKill(); },
        [&] { sdk.Pay(1); },
        [&] { sdk.Share(); },
        [&] { sdk.Rate(); },
        [&] { sdk.Alert("a", "b"); },
    };
    for (size_t i = 0; i < covering.size(); ++i)
        EXPECT_EQ(adsAfter(covering[i]), 0) << i;
    // These variants don't count as being called away, so the advert comes. They also show that
    // adsAfter() can return something other than 0.
    EXPECT_EQ(adsAfter([&] { sdk.PayWithPayload(1, "a"); }), 1);
    EXPECT_EQ(adsAfter([&] { sdk.ShowRewardedInterstitial("a", 1); }), 1);
    EXPECT_EQ(adsAfter([&] { sdk.ShareWithURL("a", "b", "c"); }), 1);
}

TEST_F(BraxoSdkTest, TheProgressBarHidesOnce)
{
    sdk.ShowProgressBar(); // doesn't count without the phone's side
    connect();
    // The bar asked for before connect() wasn't counted, so there is nothing to hide and the phone
    // isn't asked.
    sdk.HideProgressBar();
    for (int i = 0; i < 2; ++i)
        sdk.ShowProgressBar();
    // One call hides the bar however often it was shown, and the second finds nothing left to
    // hide.
    for (int i = 0; i < 2; ++i)
        sdk.HideProgressBar();
    EXPECT_EQ(phone.asked, QStringList({ "showProgressBar()", "showProgressBar()", "hideProgressBar()" }));
}

TEST_F(BraxoSdkTest, ChatStaysInsideTheTeam)
{
    connect();
    // A team's id becomes part of a path, so ids that are empty or contain slashes, double dots or
    // control characters are refused, as is a lone dot. Eight ids with three calls each make the
    // 24 log entries.
    for (const char* id : { "", "a/b/c", "/", ".", "..", "a..b", "a\nb", "a\x7f" }) {
        sdk.ClubSendChat(id, "hello", "address");
        sdk.ClubListenChat(id, "address");
        sdk.ClubDeleteChat(id, "address");
    }
    EXPECT_EQ(phone.asked, QStringList());
    EXPECT_EQ(logged.size(), 24);
    // Single dots, hyphens, spaces and accented letters are allowed within an id and go into the
    // path unchanged.
    sdk.ClubDeleteChat("a.b-1 é", "address");
    EXPECT_EQ(phone.asked, QStringList("deleteFirebaseDatabasePath('address', 'chats/a.b-1 é')"));
}

TEST_F(BraxoSdkTest, OnlyPagesAndTheStoreOpen)
{
    connect();
    for (const char* odd :
        { "file:///etc/passwd", "intent:x", "javascript:alert(1)", "a.example", "https://", "https://a:b/" }) {
        sdk.OpenUrl(odd);
        sdk.OpenPromoteUrl("app", odd);
        sdk.DisplayUrl("title", odd);
    }
    sdk.OpenUrl("");
    EXPECT_EQ(phone.asked, QStringList());
    // Six addresses with three calls each make 18, and OpenUrl("") adds one. OpenPromoteUrl() does
    // accept an empty address, since it also has the app's name.
    EXPECT_EQ(logged.size(), 19);
    sdk.OpenPromoteUrl("app", "");
    EXPECT_EQ(phone.asked, QStringList("openPromoteUrl('app', '')"));
}

TEST_F(BraxoSdkTest, SomeCallsPrepareWhatTheySend)
{
    connect();
    // The payload is percent-encoded as UTF-8: the space becomes %20, the bar %7C and é %C3%A9,
    // while ~ stays. Without a PayUrlFunc the address is sent as null.
    sdk.ChangeSkuWithPayload(1, 2, "a b|é~");
    sdk.PayUrlFunc = [] { return "url"; };
    sdk.ChangeSkuWithPayload(1, 2, "");
    // Neither an empty nor a null value is sent, so these two calls leave no trace in the list
    // below.
    sdk.SetFirestore("a", "");
    sdk.SetFirestore("a", QString());
    sdk.AppFeedback("a", "b");
    sdk.AppFeedback("a", "b", "c", "d");
    sdk.HelpEngagement("a", "b");
    sdk.TrackActivityStart("a");
    sdk.ShareWithURL("a", "b", QString());
    // Both forms of AppFeedback() and HelpEngagement() open this same page, whatever they are
    // given.
    const QString form = "displayUrl('Contact Us', 'https://feedback.example/form')";
    EXPECT_EQ(phone.asked,
        QStringList({ "setPayVerifyUrl(null)", "changeSku(1, 2, 'a%20b%7C%C3%A9~')", "setPayVerifyUrl('url')",
            "changeSku(1, 2, '')", form, form, form, "trackActivityStart('a', '')",
            "share('a', 'b', null, '#Vantorel')" }));
    phone.fails = true;
    // HelpEngagement() keeps the phone's fault to itself, while AppFeedback() passes it on to the
    // caller.
    EXPECT_NO_THROW(sdk.HelpEngagement("a", "b"));
    EXPECT_THROW(sdk.AppFeedback("a", "b"), std::runtime_error);
}

TEST_F(BraxoSdkTest, ThePlayersPictureStandsInTheirProfile)
{
    connect();
    // A picture given as text is returned as it is, and one given as an object is returned as its
    // JSON. A profile that has none or can't be read gives an empty text.
    for (const auto& [me, picture] : std::vector<std::pair<const char*, const char*>> {
             { R"({"name":"Ann","picture":"https://a.example/b"})", "https://a.example/b" },
             { R"({"picture":{"url":"c"}})", R"({"url":"c"})" },
             { R"({"name":"Ann"})", "" },
             { R"({"picture")", "" },
             { "{}", "" },
         }) {
        phone.answer = me;
        EXPECT_EQ(sdk.GetMePictureURL(), picture) << me;
    }
}

struct BaseTest : GameTest {
    BraxoSdk_WebGL sdk;
};

TEST_F(BaseTest, SavesByItself)
{
    // The two parts of a key are joined with an underscore, so the value can also be read under
    // "a_b".
    sdk.MMSetStringValue2("a", "b", "x");
    EXPECT_EQ(sdk.MMGetStringValue("a_b", ""), "x");
    // 2 to the power of 33 doesn't fit into 32 bits, so this shows that nothing is cut off on the
    // way.
    sdk.MMSetLongValue("long", qint64(1) << 33);
    EXPECT_EQ(sdk.MMGetLongValue("long", 0), qint64(1) << 33);
    EXPECT_EQ(sdk.MMGetLongValue("none", -5), -5);
    sdk.MMSetBoolValue("bool", true);
    EXPECT_EQ(sdk.MMGetStringValue("bool", ""), "True");
    EXPECT_TRUE(sdk.MMGetBoolValue("bool", false));
    EXPECT_TRUE(sdk.MMGetBoolValue("none", true));
    sdk.MMSetIntValue2("a", "int", 3);
    EXPECT_EQ(sdk.MMGetIntValue2("a", "int", 0), 3);
    // "bool" holds the text "True". Read as an int it gives the fallback, but read as a long it
    // throws; in the same way a stored number can't be read as a bool.
    EXPECT_EQ(sdk.MMGetIntValue("bool", 4), 4);
    EXPECT_THROW(sdk.MMGetLongValue("bool", 0), std::invalid_argument);
    EXPECT_THROW(sdk.MMGetBoolValue("long", false), std::invalid_argument);
    sdk.MMRemoveKey("long");
    EXPECT_FALSE(sdk.MMContainsKey("long"));
    sdk.MMDeleteAll();
    EXPECT_FALSE(sdk.MMContainsKey2("a", "b"));
}

TEST_F(BaseTest, HasAHarmlessAnswerForEverything)
{
    EXPECT_TRUE(sdk.IsPayEnabled() && sdk.IsNetworkConnected() && sdk.HasGDPR());
    EXPECT_TRUE(sdk.IsPostNotificationPermissionGranted());
    EXPECT_FALSE(sdk.HasNotch() || sdk.HasRewardAd() || sdk.IsPaymentValid() || sdk.IsAnonymous());
    EXPECT_EQ(sdk.GetConfig(1), "_");
    EXPECT_EQ(sdk.GetConfig("a", 1), "");
    EXPECT_EQ(sdk.GetFirebaseUserId(), "DEFAULT_USERID");
    // The provider's name is compared with regard to case, so "Password" is unknown and gives an
    // empty text.
    EXPECT_EQ(sdk.GetProviderLinkedDisplayName("password"), "Email");
    EXPECT_EQ(sdk.GetProviderLinkedDisplayName("Password"), "");
    EXPECT_EQ(sdk.GetScreenHeight(), stage().window.height());
}
