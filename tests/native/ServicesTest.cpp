// The smaller services of the phone.
#include "engine/run/Clock.h"
#include "tests/native/PhoneTest.h"
#include <QClipboard>
#include <QGuiApplication>
#include <QVersionNumber>

struct ServicesTest : PhoneTest {
    struct Screen : PhoneScreen { // a player who always agrees
        QStringList seen;
        // Answers inside the call, before Ask returns, and keeps just the title, so seen mixes
        // titles, notices and addresses in the order they came.
        void Ask(const PhoneDialog& dialog, std::function<void(const PhoneChoice&)> chosen) override
        {
            seen << dialog.title;
            chosen({ true, dialog.name });
        }
        void Say(const QString& notice) override { seen << notice; }
        void ShowWaiting(bool on) override { seen << (on ? "waiting" : "done"); }
        void ShowBanner(int place) override { seen << "banner " + QString::number(place); }
        void OpenLink(const QString& address) override { seen << address; }
    } screen;
};

TEST_F(ServicesTest, TheGameHearsThatThePhoneIsReady)
{
    const QStringList ready { "onInitialized", "onRemoteConfigPrepared", "onAdLoaded 2" };
    // A null pointer and no argument at all are both taken, and a second onCreate tells everything
    // again.
    EXPECT_EQ(answersTo("onCreate", { QVariant::fromValue<void*>(nullptr) }), ready);
    EXPECT_EQ(answersTo("onCreate"), ready);
}

TEST_F(ServicesTest, AdvertsEndAsTheSettingSays)
{
    // Rewarded adverts are 2 and full ones 1 in onAdShow. onReceiveReward begins with 0 when the
    // reward is given and 1 when it isn't; the 3 is the number passed to showRewardAd.
    struct {
        const char *setting, *rewarded, *full;
    } const cases[] {
        { "succeed", "onAdShow 2|Energy, onReceiveReward 0|3|Energy, onVideoAdClosed Energy",
            "onAdShow 1|Break, onFullAdClosed Break" },
        { "cancel", "onAdShow 2|Energy, onVideoAdClosed Energy", "onAdShow 1|Break, onFullAdClosed Break" },
        { "fail", "onAdShow 2|Energy, onReceiveReward 1|3|Energy", "onAdShow 1|Break, onFullAdClosed Break" },
        { "none", "onReceiveReward 1|3|Energy", "onFullAdClosed Break" },
    };
    for (const auto& [setting, rewarded, full] : cases) {
        SCOPED_TRACE(setting);
        set("advert", setting);
        EXPECT_EQ(call("hasRewardAd", { "Energy" }), QString(setting) != "none");
        // Watching to the end takes longer; the other endings must have come within half a second.
        const double seconds = QString(setting) == "succeed" ? 5.5 : .5;
        call("showRewardAd", { "Energy", 3 });
        EXPECT_EQ(answers(seconds).join(", "), rewarded);
        // Empties the list of what comes after the advert, so the next comparison sees its own
        // answers alone.
        answers(2);
        call("showFullAd", { "Break" });
        EXPECT_EQ(answers(seconds).join(", "), full);
        answers(2);
    }
    set("advert", "succeed");
    // With none set before, no advert was there; succeed brings one, and it is told without any
    // call.
    EXPECT_EQ(answers(), QStringList("onAdLoaded 2"));
    call("showRewardAd", { "Energy", 3 });
    // The first advert is still showing, so the second is refused with 1, its own number and its
    // own name.
    EXPECT_EQ(
        answersTo("showRewardAd", { "Other", 4 }), QStringList({ "onAdShow 2|Energy", "onReceiveReward 1|4|Other" }));
}

TEST_F(ServicesTest, TellsAboutItself)
{
    const auto id = call("getConfig", { 11 });
    restart();
    EXPECT_EQ(call("getConfig", { 11 }), id);
    EXPECT_NE(id, "");
    EXPECT_GE(QVersionNumber::fromString(call("getConfig", { 9 }).toString()), QVersionNumber(1, 0, 0));
    EXPECT_EQ(call("hasNotch"), false);
    EXPECT_EQ(call("getProductSegment"), "default");
    set("online", false);
    EXPECT_EQ(answers(), QStringList("onNetworkChanged 0"));
    set("deviceClock", "2026-03-01T10:00:00Z");
    run(5);
    // 10:00:00 on that day is 1772359200'000, and the five seconds that ran add 5'000.
    EXPECT_NEAR(clocks().device.now(), 1772359205'000, 50);
}

TEST_F(ServicesTest, RemoteValuesConvert)
{
    set("remoteConfig", Json::parse(R"({"limit":"12","open":true,"offer":{"a":1},"huge":99999999999})"));
    EXPECT_EQ(answers(), QStringList("onRemoteConfigPrepared"));
    // Values are turned into what the getter returns: the text 12 becomes a number, a number too
    // large stops at the largest int, an object is written as JSON. pushpopcd isn't set above and
    // still gives 900, so there are built-in values behind the setting.
    const std::tuple<const char*, const char*, QVariant> cases[] {
        { "getRemoteConfigInt", "limit", 12 },
        { "getRemoteConfigInt", "huge", std::numeric_limits<int>::max() },
        { "getRemoteConfigInt", "absent", 0 },
        { "getRemoteConfigInt", "pushpopcd", 900 },
        { "getRemoteConfigBoolean", "open", true },
        { "getRemoteConfigBoolean", "absent", false },
        { "getRemoteConfigString", "offer", R"({"a":1})" },
        { "getRemoteConfigString", "limit", "12" },
        { "getRemoteConfigString", "absent", "" },
    };
    for (const auto& [method, key, value] : cases)
        EXPECT_EQ(call(method, { key }), value) << method << ' ' << key;
}

TEST_F(ServicesTest, ReportsNameTheirValuesButNoPrivateOnes)
{
    call("trackEvent", { "shop", "open", "gems", 5 });
    call("trackActivityEvent", { "race", "event", 1.5f, true });
    call("support", { "mia@home.example", "help" });
    EXPECT_EQ(call("hasApp", { "other" }), false);
    const auto log = read("reports.log");
    EXPECT_TRUE(
        log.contains(R"("kind":"trackEvent","values":{"category":"shop","action":"open","label":"gems","value":5}})"));
    EXPECT_TRUE(log.contains(R"("value":1.5,"iap":true}})"));
    // A request for support is counted, but neither address nor text goes into the log.
    EXPECT_TRUE(log.contains(R"("kind":"support","values":{}})"));
    EXPECT_FALSE(log.contains("mia@"));
    EXPECT_EQ(logged, QStringList());
}

TEST_F(ServicesTest, NotificationsComeInTime)
{
    clocks().device.set(1'700'000'000'000);
    phone->screen = &screen;
    call("requestPostNotificationPermission");
    EXPECT_EQ(call("isPostNotificationPermissionGranted"), true);
    // The key serves as title too. seconds counts from now to the first time, interval from one
    // time to the next; 0 means once.
    const auto push = [&](const char* key, int seconds, int interval) {
        call("pushLocalMessage", { key, key, "text", seconds, interval, true, "", "" });
    };
    push("once", 10, 0);
    push("often", 20, 10);
    push("never", 15, 0);
    call("cancelLocalMessage", { "never" });
    // The question for permission was seen too and must not be counted.
    screen.seen.clear();
    run(8);
    EXPECT_EQ(screen.seen, QStringList());
    // 43 seconds have passed after this: once came at 10, often at 20, 30 and 40. The next often
    // is due at 50, so it is the one entry left below.
    run(35);
    EXPECT_EQ(screen.seen, QStringList({ "once\ntext", "often\ntext", "often\ntext", "often\ntext" }));
    const Json left = Json::parse(call("waitingNotifications").toString().toUtf8());
    EXPECT_EQ(left.object().size(), 1);

    push("missed", 10, 0);
    restart();
    // The screen was set on the phone that restart() destroyed, so the new one must be given it
    // again.
    phone->screen = &screen;
    screen.seen.clear();
    // 1000 seconds after the start, long past second 53, when missed was due.
    clocks().device.set(1'700'001'000'000);
    run(3);
    EXPECT_EQ(screen.seen, QStringList()) << "a phone tells it while the game is closed";
    EXPECT_TRUE(read("reports.log").contains("missed"));
}

TEST_F(ServicesTest, ADamagedNotificationKeepsNoOtherBack)
{
    // Cut-off JSON, put straight into the place where the phone keeps its notifications. It must
    // cost one log entry and not stop b, which is due at once.
    phone->store.set("a", "{\"ti", "phone:notifications");
    call("pushLocalMessage", { "b", "b", "text", 0, 0, true, "", "" });
    run(3);
    EXPECT_TRUE(read("reports.log").contains(R"("kind":"notification","values":"b")"));
    EXPECT_EQ(logged.size(), 1);
}

TEST_F(ServicesTest, OpensOnlyPagesAndTheStore)
{
    phone->screen = &screen;
    for (const char* address : { "https://play.example/a?b=c", "http://play.example/", "market://details?id=a" })
        call("openUrl", { address });
    EXPECT_EQ(screen.seen.size(), 3);
    call("getApp", { "com.other&evil=1" });
    // & and = are escaped, so the id can't add a parameter to the address. takeLast() brings seen
    // back to three, which the count below relies on.
    EXPECT_EQ(screen.seen.takeLast(), "market://details?id=com.other%26evil%3D1");
    for (const char* odd :
        { "file:///etc/passwd", "javascript:alert(1)", "", "play.example", "https://", "--help", "https://a b/;rm" })
        call("openUrl", { odd });
    EXPECT_EQ(screen.seen.size(), 3);
    EXPECT_EQ(logged.size(), 7);
    const auto log = read("reports.log");
    // The log keeps scheme and host and drops path and query, which may hold private values.
    EXPECT_TRUE(log.contains(R"("kind":"link","values":"https://play.example")"));
    EXPECT_FALSE(log.contains("b=c"));
}

TEST_F(ServicesTest, SharesThroughTheClipboard)
{
    phone->screen = &screen;
    call("copyText", { "code 5" });
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "code 5");
    QImage(8, 4, QImage::Format_RGB32).save(folder.filePath("a.png"));
    call("sharePhotos", { folder.filePath("a.png") });
    EXPECT_EQ(QGuiApplication::clipboard()->image().width(), 8);
    call("sharePhotos", { "nowhere.png" });
    EXPECT_EQ(screen.seen.last(), "The picture can't be read");
    EXPECT_EQ(answersTo("share", { "id", "https://a.example", "Look", "" }),
        QStringList({ "onShareSuccess id", "snsShareSuccess" }));
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "Look https://a.example");
}

TEST_F(ServicesTest, AnInvitationTellsWhoseItIs)
{
    phone->screen = &screen;
    set("share", "succeed");
    call("invitePlayers", { "a b" });
    run(.1);
    const QString link = QGuiApplication::clipboard()->text(), id = call("getConfig", { 11 }).toString();
    // The link holds the id of this phone and, after #, the percent-encoded text. Coming in by it,
    // as invitedBy does below, must give that id back.
    EXPECT_EQ(link, "https://vantorel.example/join/" + id + "#a%20b");
    set("invitedBy", link);
    EXPECT_EQ(call("mmGetStringValue", { "_attribution_data", "" }), id);
}

TEST_F(ServicesTest, GamesKeepTheBestScore)
{
    // Scores and the silent login answer 1 before loginGoogle and 0 after it. The restart in
    // between shows that the login is kept on disk, so this order of calls matters.
    EXPECT_EQ(answersTo("updateGoogleLeaderBoard", { "stars", 5ll }), QStringList("onUpdateLeaderBoard stars|1"));
    EXPECT_EQ(answersTo("silentLoginGoogle"), QStringList("onSilentLoginGoogle 1"));
    EXPECT_EQ(answersTo("loginGoogle"), QStringList("onLoginGoogleSuccess Marigold"));
    restart();
    EXPECT_EQ(answersTo("silentLoginGoogle"), QStringList("onSilentLoginGoogle 0"));
    EXPECT_EQ(answersTo("updateGoogleLeaderBoard", { "stars", 5ll }), QStringList("onUpdateLeaderBoard stars|0"));
    EXPECT_EQ(answersTo("writeSavedGame", { "a", "data" }), QStringList("onSaveGameSuccess a"));
    EXPECT_EQ(answersTo("showSavedGamesUI"), QStringList("onSavedGameRead data"));
}
