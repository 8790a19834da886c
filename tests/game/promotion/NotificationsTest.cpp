// What the phone is told to say while nobody plays.
#include "base/TimeManager.h"
#include "engine/run/AppPause.h"
#include "game/offers/remote/OneAddOneGiftManager.h"
#include "game/offers/savingpot/SavingPotManager.h"
#include "game/promotion/PushNotificationSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/passes/CardManager.h"
#include "tests/game/events/Today.h"
#include "tests/support/Mainline.h"
#include <QRegularExpression>

struct Notifications : MainlineTest {
    static void setClocks(const QString& device, const QString& server)
    {
        clocks().device.set(timeFrom(device).toMSecsSinceEpoch());
        clocks().server.set(timeFrom(server).toMSecsSinceEpoch());
    }
    void beginAt(int level, const QString& device, const QString& server) // a player without a past
    {
        setClocks(device, server);
        restartGame([&] {
            restart();
            phone().store.clearAll();
            PlayerData::Instance().curLevelIndex = level;
        });
        Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
        loop().startSteps(nullptr, InitActivity);
        run(.2);
        emptyBoard();
        PushNotificationSystem::Instance().InitSystem();
        setClocks(device, server);
    }
    void beginAt(int level, const QString& time) { beginAt(level, time, time); }

    void leave() { appPause().changed(true); }
    void comeBack() { appPause().changed(false); }
    Json waiting() { return Json::parse(phone().CallStatic("waitingNotifications", {}).toString().toUtf8()); }
    // In their order, such as "01-06 12:00:01 title: text"; only the first of those that come again.
    QStringList planned()
    {
        QStringList all;
        const Json waiting = this->waiting();
        for (const auto& [key, one] : waiting.object())
            if (!key.starts_with("key_OneDayNoPlay") || key == "key_OneDayNoPlay1")
                all << QDateTime::fromMSecsSinceEpoch(one["at"].toInt(), Qt::UTC).toString("MM-dd hh:mm:ss ")
                        + one["title"].toQString() + ": " + one["text"].toQString();
        all.sort();
        return all;
    }

    static void spendEnergy()
    {
        Currencies::Instance().RefreshEnergyValue();
        Currencies::Instance().Spend(CurrencyID::Energy, 20, "test");
        Currencies::Instance().RefreshEnergyValue();
    }
    static void fillJar()
    {
        auto& jar = SavingPotManager::Instance();
        const int cost = int(jar.CanBuyValue * jar.Rate());
        Currencies::Instance().Add(CurrencyID::Energy, cost, "test");
        Currencies::Instance().Spend(CurrencyID::Energy, cost, "test");
    }
    static void handIn()
    {
        fulfilToday();
        ASSERT_TRUE(DailyActiveSystem::Instance().HandIn());
    }
    void putOven(int x, int coolDown) // puts an oven on the board that has just given all it had
    {
        auto& oven = m_kinds.emplace_back();
        oven.CategoryType = MergeItemDefinition::container;
        oven.CanSpawnCountByOneCharge = oven.TotalChargeCount = 1;
        oven.ChargeLoopCDSecond = coolDown;
        const auto item = std::make_shared<MergeItemData>(oven);
        board().ChangeItemData({ x, 1 }, item);
        while (coolDown && item->CanSpawnItem())
            item->SpawnOneItem();
    }
    void putChest(int x, int opensIn)
    {
        auto& chest = m_kinds.emplace_back();
        chest.CategoryType = MergeItemDefinition::finiteContainer;
        chest.BoxOpenTime = opensIn;
        const auto item = std::make_shared<MergeItemData>(chest);
        board().ChangeItemData({ x, 2 }, item);
        item->StartOpenDelay();
    }
    ~Notifications() override { emptyBoard(); }

private:
    std::list<MergeItemDefinition> m_kinds; // items refer to these
};

// January's offers: two for one until the 8th, the jar until the 11th, tea for three from the 9th to the 12th.
TEST_F(Notifications, TellWhatIsTrueAtItsTime)
{
    const QString home = "Vantorel|Mill Lane", offer = "two more hours|Two more hours", ferry = "Captain George";
    const QString fair = "stall at the fair", bakery = "Andrew has overslept", goals = "New goals";
    const auto buyTicket = [] { MonthCardManager::Instance().AddCard(); };
    const struct {
        const char* name;
        int level;
        QString device, server; // when the player leaves
        std::function<void()> before;
        QStringList planned; // when, and a word of the text
    } cases[] {
        { "all is calm", 1, "2026-01-06T07:00:00Z", {}, {}, { "01-07 08:00:00 " + home } },
        { "that would be less than a day", 1, "2026-01-06T08:00:01Z", {}, {}, { "01-08 08:00:00 " + home } },
        { "energy was spent", 1, "2026-01-06T07:00:00Z", {}, spendEnergy,
            { "01-06 07:40:01 energy", "01-07 08:00:00 " + home } },
        { "producers and chests keep the player waiting", 1, "2026-01-06T07:00:00Z", {},
            [&] { putOven(1, 0), putOven(2, 1800), putOven(3, 3600), putChest(1, 900), putChest(2, 600); },
            { "01-06 07:10:00 board", "01-06 08:00:00 ready", "01-07 08:00:00 " + home } },
        { "the player may be back in a minute", 1, "2026-01-06T07:00:00Z", {},
            [&] { putOven(1, 60), putChest(1, 299); },
            { "01-06 07:05:00 board|ready", "01-06 07:05:00 board|ready", "01-07 08:00:00 " + home } },
        { "they are ready", 1, "2026-01-06T07:00:00Z", {}, [&] { putOven(1, 60), putChest(1, 60), passSeconds(60); },
            { "01-07 08:00:00 " + home } },
        { "offers run, and the level is high enough", 12, "2026-01-06T07:00:00Z", {}, {},
            { "01-06 22:00:00 " + fair, "01-07 00:00:00 " + bakery, "01-07 00:05:00 " + goals, "01-07 08:00:00 " + home,
                "01-07 22:00:00 " + offer } },
        { "the level is too low for offers", 4, "2026-01-06T07:00:00Z", {}, {},
            { "01-07 00:05:00 " + goals, "01-07 08:00:00 " + home } },
        { "two for one was bought, and the second one waits", 12, "2026-01-06T07:00:00Z", {},
            [] { OneAddOneGiftManager::Instance().Bought(OneAddOneGiftManager::Instance().Pack()); },
            { "01-06 22:00:00 " + fair, "01-07 00:00:00 " + bakery, "01-07 00:05:00 " + goals,
                "01-07 08:00:00 " + home } },
        { "the first is about to end, and so is the fair; the jar is empty", 12, "2026-01-07T22:00:00Z", {}, {},
            { "01-08 00:00:00 " + bakery, "01-08 00:05:00 " + goals, "01-09 08:00:00 " + home } },
        { "there is enough in the jar", 12, "2026-01-07T22:00:00Z", {}, fillJar,
            { "01-08 00:00:00 " + bakery, "01-08 00:05:00 " + goals, "01-09 08:00:00 " + home,
                "01-10 22:00:00 " + offer } },
        { "the jar was taken home", 12, "2026-01-09T09:00:00Z", {},
            [] {
                fillJar();
                SavingPotManager::Instance().Bought(SavingPotManager::Instance().Pack());
            },
            { "01-09 22:00:00 " + fair, "01-10 00:00:00 " + bakery, "01-10 00:05:00 " + goals, "01-11 08:00:00 " + home,
                "01-11 22:00:00 " + offer } },
        { "the phone's clock is three hours behind", 12, "2026-01-06T07:00:00Z", "2026-01-06T10:00:00Z", {},
            { "01-06 19:00:00 " + fair, "01-06 21:00:00 " + bakery, "01-06 21:05:00 " + goals, "01-07 08:00:00 " + home,
                "01-07 19:00:00 " + offer } },
        { "tomorrow is Easter", 5, "2027-03-27T07:00:00Z", {}, {},
            { "03-27 22:00:00 " + fair, "03-28 00:00:00 The hen", "03-28 00:05:00 " + goals,
                "03-28 08:00:00 " + home } },
        { "the album is new", 15, "2026-01-06T07:00:00Z", {}, {},
            { "01-06 22:00:00 " + fair, "01-07 00:00:00 " + bakery, "01-07 00:05:00 " + goals, "01-07 08:00:00 " + home,
                "01-07 12:00:00 postcards", "01-07 22:00:00 " + offer } },
        { "its last day", 15, "2026-02-15T13:00:00Z", {}, handIn,
            { "02-15 22:00:00 " + offer, "02-16 00:05:00 " + goals, "02-17 08:00:00 " + home } },
        { "all that the fair wanted was handed in", 5, "2026-01-06T07:00:00Z", {}, handIn,
            { "01-07 00:05:00 " + goals, "01-07 08:00:00 " + home, "01-07 22:00:00 " + offer } },
        { "the ferry waits today", 1, "2026-01-06T07:00:00Z", {}, buyTicket,
            { "01-06 12:00:00 " + ferry, "01-07 08:00:00 " + home } },
        { "the ferry's gift was taken today", 1, "2026-01-06T07:00:00Z", {},
            [&] {
                buyTicket();
                MonthCardManager::Instance().ReceiveToday({});
            },
            { "01-07 08:00:00 " + home, "01-07 12:00:00 " + ferry } },
        { "the ticket is about to end", 1, "2026-01-06T07:00:00Z", {},
            [&] {
                buyTicket();
                passSeconds(29.5 * 24 * 60 * 60); // the evening before the ticket ends
            },
            { "02-06 08:00:00 " + home } },
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.name);
        beginAt(one.level, one.device, one.server.isEmpty() ? one.device : one.server);
        if (one.before)
            one.before();
        leave();
        QStringList expected = one.planned;
        if (one.level >= BranchSystem::Instance().OpenLevel()) { // the player has just met the fair's first season
            const QDate first = timeFrom(one.device).date();
            expected << first.addDays(2).toString("MM-dd 20:00:00 ") + "season at the fair"
                     << first.addDays(4).toString("MM-dd 00:00:00 ") + "new season|new board";
            expected.sort();
        }
        const QStringList all = planned();
        ASSERT_EQ(all.size(), expected.size()) << all.join('\n').toStdString();
        for (int i = 0; i < all.size(); ++i) {
            EXPECT_EQ(all[i].left(14), expected[i].left(14));
            EXPECT_TRUE(all[i].contains(QRegularExpression(expected[i].mid(15)))) << all[i].toStdString();
        }
    }
}

TEST_F(Notifications, SayHelloForAWeekAndAreTakenBackOnReturn)
{
    beginAt(12, "2026-01-06T07:00:00Z");
    spendEnergy();
    leave();
    const Json all = waiting();
    EXPECT_EQ(all["key_OneDayNoPlay14"]["at"].toInt() - all["key_OneDayNoPlay1"]["at"].toInt(), 13 * 12 * 3'600'000);
    EXPECT_EQ(all.object().size(), 21);
    comeBack();
    EXPECT_EQ(waiting().object().size(), 0);

    leave();
    run(1 / 60.); // the last frame
    restartGame(&SavedGameTest::kill);
    EXPECT_EQ(waiting().object().size(), 21);
    PushNotificationSystem::Instance().InitSystem();
    EXPECT_EQ(waiting().object().size(), 0);
}

TEST_F(Notifications, AreTwentyADay)
{
    beginAt(1, "2026-01-06T07:00:00Z");
    const auto plansUntil = [&](const char* back) { // energy, a producer and a chest; a long absence is planned, too
        emptyBoard();
        spendEnergy();
        putOven(1, 60);
        putChest(1, 60);
        leave();
        const auto all = planned().size();
        setClocks(back, back);
        comeBack();
        return all;
    };
    for (int hour = 10; hour < 16; ++hour)
        EXPECT_EQ(plansUntil(qPrintable(QString("2026-01-06T%1:00:00Z").arg(hour))), 4) << hour;
    EXPECT_EQ(plansUntil("2026-01-06T23:00:00Z"), 2) << "eighteen were shown";
    EXPECT_LE(plansUntil("2026-01-07T02:00:00Z"), 1) << "or one before which the player came back";
    EXPECT_EQ(plansUntil("2026-01-07T04:00:00Z"), 4) << "a new day";
}
