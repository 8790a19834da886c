/*
 * Checks the start of the native side and what depends on the phone afterwards: remote values,
 * reward groups and game messages. The phone is a stub whose answers the tests set and whose calls
 * they count. Starting is measured in loop time, so long waits are simulated by ticks. Remote
 * values are stored until onRemoteConfigPrepared arrives, which is why the tests change
 * `phone.answer` first and then call `refresh`.
 */
#include "sdk/core/run/NativeStart.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/RemoteConfigGroupReward.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/reports/GameMessageUtil.h"
#include "tests/sdk/Phone.h"

using namespace Quelto;

struct NativeStartTest : PhoneTest {
    // Returns the loop time that passes until InitAsync is done, with the phone reporting itself
    // ready after `readyAfter` seconds. `connect` empties the list of calls, so `phone.asked`
    // afterwards holds only what the start asked for.
    double secondsToStart(double readyAfter)
    {
        connect();
        const double begin = loop().unscaledTime;
        const auto run = loop().startSteps(nullptr, NativeStart::InitAsync);
        loop().after(readyAfter, nullptr, [this] { phone.callback("onInitialized", ""); });
        // A run that has finished before the first tick skips the loop and yields exactly 0.
        while (run->state == Run::Running)
            loop().tick(1 / 60.);
        return loop().unscaledTime - begin;
    }
};

TEST_F(NativeStartTest, WaitsForThePhoneButNotForEver)
{
    // Two seconds until the phone reports, and half a second on top.
    EXPECT_NEAR(secondsToStart(2), 2.5, .1);
    EXPECT_EQ(phone.asked, QStringList("onStart()"));
    EXPECT_EQ(secondsToStart(2), 0) << "it has started before";
    EXPECT_EQ(phone.asked, QStringList());

    renewSingles();
    // A report after 1000 seconds comes too late: the wait ends after 10, followed by the same
    // half second. Without new singles the start would still count as done and take no time.
    EXPECT_NEAR(secondsToStart(1000), 10.5, .1);
}

TEST_F(NativeStartTest, StartsWithAPhoneThatFails)
{
    phone.fails = true;
    connect();
    bool completed = false;
    NativeStart::Init([&] { completed = true; });
    // A failing phone isn't waited for. Only the half second remains, which lies between .4 and .4
    // + .2 = .6.
    run(.4);
    EXPECT_FALSE(completed);
    run(.2);
    EXPECT_TRUE(completed);
    EXPECT_EQ(logged.size(), 1);
    EXPECT_EQ(BraxoSdk::Instance().GetPaymentDatas(), "{}");
}

struct RemoteValuesTest : PhoneTest {
    RemoteValuesTest()
    {
        connect();
        values.Initialize();
    }
    void refresh() { BraxoSdkListener::Instance().Receive("onRemoteConfigPrepared", ""); }

    RemoteConfigSystem& values = RemoteConfigSystem::Instance();
};

TEST_F(RemoteValuesTest, AreAskedOnceUntilFreshOnesCome)
{
    phone.answer = "";
    values.GetRemoteConfig_String("a");
    phone.answer = "text";
    EXPECT_EQ(values.GetRemoteConfig_String("a"), "text") << "an empty value is asked again";
    phone.answer = 7;
    EXPECT_EQ(values.GetRemoteConfig_String("a"), "text");
    // The stored "text" doesn't serve as an int, so the phone is asked a third time, and its 7
    // replaces what was stored.
    EXPECT_EQ(values.GetRemoteConfig_Int("a", 5), 7);
    EXPECT_EQ(values.GetRemoteConfig_String("a"), "7");
    EXPECT_EQ(phone.asked.size(), 3);
    phone.answer = "fresh";
    refresh();
    EXPECT_EQ(values.GetRemoteConfig_String("a"), "fresh");
}

TEST_F(RemoteValuesTest, ListenersHearOfFreshOnes)
{
    QStringList heard;
    // `name` is copied, because it refers to a temporary that is gone by the time the listener is
    // called.
    const auto hearAs
        = [&](const QString& name) { return [&heard, name](const QString& key) { heard << name + key; }; };
    values.AddRemoteChangeListener("a", hearAs("replaced "));
    // Takes the place of the listener before it, since a key holds one. Its exception must not
    // keep `b` from hearing.
    values.AddRemoteChangeListener("a", [](auto&) { throw std::runtime_error("deaf"); });
    values.AddRemoteChangeListener("b", hearAs("early "));
    refresh();
    values.AddRemoteChangeListener("c", hearAs("late "));
    refresh();
    // `b` hears of both refreshes; `c`, added after the first, is heard once.
    EXPECT_EQ(heard, QStringList({ "early b", "late c", "early b" }));
}

TEST_F(RemoteValuesTest, AGroupBecomesOneOfItsRewards)
{
    auto& groups = RemoteConfigGroupReward::Instance();
    // `coins` isn't treated as a group, so the phone isn't even asked, whereas `group_a` is looked
    // up.
    EXPECT_TRUE(groups.TryGetOneInGroupReward_ByRandom("coins").isNull());
    EXPECT_EQ(phone.asked, QStringList());
    // An entry that isn't text, an object and an unclosed array each give null and one log line.
    // They aren't kept, so the group can be read anew after a refresh; a good list stays, even
    // through later refreshes.
    for (const char* faulty : { "[1]", "{}", "[\"a\"" }) {
        phone.answer = faulty;
        refresh();
        EXPECT_TRUE(groups.TryGetOneInGroupReward_ByRandom("group_a").isNull());
    }
    EXPECT_EQ(logged.size(), 3);
    phone.answer = R"(["coins","gems"])";
    refresh();
    QSet<QString> got;
    for (int i = 0; i < 100; ++i)
        got << groups.TryGetOneInGroupReward_ByRandom("group_a");
    EXPECT_EQ(got, QSet<QString>({ "coins", "gems" }));
    phone.answer = R"(["stars"])";
    refresh();
    EXPECT_EQ(groups.TryGetGroupRewardList("group_a"), QStringList({ "coins", "gems" })) << "it was read already";
}

struct GameMessageTest : PhoneTest {};

TEST_F(GameMessageTest, ReachTheListenersOfTheirTypeAndOpenOnlyWebLinks)
{
    connect();
    struct Ear : QObject {
        void hear(const QString& data) { heard << data; }
        QStringList heard;
    } ear;
    auto& messages = GameMessageUtil::Instance();
    messages.Register("news", &ear, &Ear::hear);
    // The text is split at its first bar, so "news|a|b" hands on "a|b". Nothing arrives without a
    // type, without data or for a type nobody registered. `promote` opens the https and market
    // links but not the file, the intent or the text without a scheme.
    for (const char* text : { "news|a|b", "news|", "|a", "news", "", "other|c", "promote|https://a.example/?b=c d",
             "promote|market://details?id=a", "promote|file:///etc/passwd", "promote|-rf", "promote|intent:x" })
        BraxoSdkListener::Instance().Receive("onGameMessage", text);
    EXPECT_EQ(ear.heard, QStringList("a|b"));
    EXPECT_EQ(phone.asked, QStringList({ "openUrl('https://a.example/?b=c d')", "openUrl('market://details?id=a')" }));
    messages.UnRegister("news", &ear, &Ear::hear);
    messages.OnGameMessageListener("news|c");
    EXPECT_EQ(ear.heard.size(), 1);
}
