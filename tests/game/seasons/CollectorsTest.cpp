// What the collectors want, what they pay, and when the weekend's collectors come. At the end some random weeks, in
// which the game is killed at any moment and older copies come from the cloud. VANTOREL_SEED plays a longer time alone.
#include "app/savegame/PlayerFirestoreData.h"
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/game/cards/CardPhone.h"
#include <random>

using Order = SpecialOrderData;

// Checks what the collectors ask and pay, how they are saved and when the weekend's come, first by
// single cases and then by random weeks. begin() stands for a start of the game: level, connection
// and album come first, because the orders depend on them. beginAt() plants a saved text before
// such a start. bring() puts the goods into the store of the main line's board, and serve()
// delivers them under the order's id, which is worth nothing once the order is served or replaced.
struct Collectors : CardPhoneTest {
    static constexpr auto key = "SaveKey_SpecialOrderData";
    static SpecialOrdersManager& collectors() { return SpecialOrdersManager::Instance(); }
    static const Order* normal() { return collectors().Order(Order::Normal); }
    static const Order* week() { return collectors().Order(Order::Week); }

    void begin() override
    {
        loadGame();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        connect();
        album().InitSystem();
        collectors().TryShowSpecialOrder();
    }
    void beginAt(const char* time, const QString& saved = {})
    {
        setClocks(time);
        phone.landed[key] = saved;
        restart(phone.landed);
    }
    static void put(const QString& item)
    {
        MergeLevelManager::Instance().Find(MergeLevelType::mainLine)->storePackList.insert(MergeItemData::Create(item));
    }
    static void bring(const Order& order)
    {
        for (const auto& item : order.NeedItems)
            put(item.name);
    }
    static bool serve(const QString& id) { return collectors().CompleteTask(MergeLevelType::mainLine, id).has_value(); }
    static bool serve(const Order* order)
    {
        // A missing order gives false, so a test can hand over week() without asking first.
        if (order)
            bring(*order);
        return order && serve(collectors().IdOf(*order));
    }
    int level = 15;
};

TEST_F(Collectors, PayForWhatTheirItemsTake)
{
    begin();
    // The remarks give the points of orders near the borders: 15 still pay the first pack and 16
    // the second, while 150 still pay a Joker_Card.
    const std::pair<const char*, const char*> orders[] {
        { "Desserts_1;", "Season_Pack1" },
        { "Candy_4;Candy_3;", "Season_Pack1" }, // 15 points
        { "Desserts_5;", "Season_Pack2" },      // 16
        { "Lamp_5;Lamp_3;", "Season_Pack2" },   // 28
        { "Candy_5;Candy_4;", "Season_Pack3" },
        { "Lamp_6;Candy_3;", "Season_Pack3" }, // 50
        { "Lamp_6;Lamp_3;", "Season_Pack4" },
        { "Desserts_7;Desserts_4;", "Season_Pack4" }, // 72
        { "Desserts_7;Candy_4;", "Season_Pack5" },
        { "Lamp_7;Candy_4;", "Season_Pack5" }, // 100
        { "Lamp_7;Lamp_4;", "Joker_Card" },
        { "Desserts_8;Lamp_5;", "Joker_Card" }, // 150
        { "Candy_8;", "Joker_GoldenCard" },
    };
    const auto read = [](const char* items) { return Order::Read(QString("normal--%1--3").arg(items)); };
    for (const auto& [items, reward] : orders)
        EXPECT_EQ(read(items)->RewardItems, (Rewards { { reward, 1 } })) << items;

    // A list from the server counts if six rising numbers above zero can be read from it; the x,
    // the spaces and the last semicolon don't spoil it. Otherwise the game's own borders stay, by
    // which Desserts_2 is of level 1 instead of 2.
    for (const auto& [list, isSet] : { std::pair("10;20;30;40;50;60", true), std::pair("10;20;x;30;40; 50 ;60;", true),
             std::pair("10;20;30;40;50", false), std::pair("10;20;30;40;50;60;70", false),
             std::pair("10;30;20;40;50;60", false), std::pair("0;20;30;40;50;60", false), std::pair("soon", false) }) {
        phone.onOffer["specialorderlvlist"] = list;
        again();
        EXPECT_EQ(read("Desserts_2;")->Level, isSet ? 2 : 1) << list;
        EXPECT_TRUE(normal()) << list;
    }
}

TEST_F(Collectors, AskForWhatThePlayerCanMake)
{
    chance().seed(7);
    begin();
    ASSERT_TRUE(normal());
    EXPECT_EQ(normal()->Level, 1);
    constexpr int orders = 3000;
    std::array<int, 8> levels {};
    for (int i = 0; i < orders; ++i) {
        const Order last = *normal();
        ASSERT_TRUE(collectors().TryRefreshOrderTask(collectors().IdOf(last)));
        // The old id has gone with its order, so a second tap can't draw once more.
        EXPECT_FALSE(collectors().TryRefreshOrderTask(collectors().IdOf(last)));
        ASSERT_TRUE(normal());
        EXPECT_NE(normal()->NeedItems, last.NeedItems);
        ++levels[normal()->Level];
        for (const auto& item : normal()->NeedItems)
            EXPECT_LE(MergeItemDefinition::Find(item.name)->OutputChainLevel, level);
    }
    // The place in the list is the level. With 3000 draws a share of 30 percent strays by about
    // 0.8 points as a rule, so a tolerance of 3 leaves ample room.
    const int chances[] { 0, 15, 25, 30, 20, 10, 0, 0 }; // in percent
    for (int i = 0; i < 8; ++i)
        EXPECT_NEAR(levels[i] * 100. / orders, chances[i], 3) << i;
}

TEST_F(Collectors, AreServedInOneStep)
{
    beginAt("2026-03-02T10:00:00Z", R"({"orderList":"[\"normal--Candy_6;Lamp_3;--7\"]"})");
    const Goods before = held();
    const Order order = *normal();
    const QString id = collectors().IdOf(order);
    EXPECT_FALSE(serve(id)) << "nothing was there";
    bring(order);
    EXPECT_TRUE(BoardOrders::WantedItems(MergeLevelType::mainLine).contains(order.NeedItems[0].name));
    frame();
    // The moment between: the goods are there and saved, but the order isn't served yet. The test
    // comes back to it below.
    const auto brought = phone.landed;
    EXPECT_TRUE(serve(id));
    EXPECT_FALSE(serve(id));
    const QString next = collectors().IdOf(*normal());
    frame();

    Goods paid = before;
    paid.Add(order.RewardItems);
    const auto isThere
        = [&] { return MergeLevelManager::Instance().HasItems(MergeLevelType::mainLine, order.NeedItems); };
    again();
    EXPECT_EQ(held(), paid);
    EXPECT_FALSE(isThere());
    EXPECT_EQ(collectors().IdOf(*normal()), next);

    restart(brought); // killed before the delivery was saved
    // held() leaves out the goods in the store, so being equal to the beginning means that no
    // reward was saved without its delivery.
    EXPECT_EQ(held(), before);
    setClocks(album().EndTime().toMSecsSinceEpoch());
    run(2);
    // The order is open again and its goods are there, so only the end of the album can refuse it.
    // The goods must stay with the player.
    EXPECT_FALSE(serve(id)) << "the album is over";
    EXPECT_TRUE(collectors().Open(MergeLevelType::mainLine).isEmpty());
    EXPECT_TRUE(isThere());
}

TEST_F(Collectors, ComeOnceADayAtTheWeekend)
{
    beginAt("2026-03-06T23:59:00Z");
    EXPECT_FALSE(week());

    againAt(timeFrom("2026-03-07T00:30:00Z"));
    ASSERT_TRUE(week());
    EXPECT_EQ(week()->RewardItems[0].name, "Joker_Card");
    const QString saturdays = collectors().IdOf(*week());
    EXPECT_FALSE(collectors().TryRefreshOrderTask(saturdays));
    // It came at 00:30 and stays for two hours, so five seconds are left, and the restart must not
    // replace it.
    againAt(timeFrom("2026-03-07T02:29:55Z"));
    EXPECT_EQ(collectors().IdOf(*week()), saturdays);
    bring(*week());
    setClocks("2026-03-07T02:30:00Z");
    EXPECT_FALSE(week() || serve(saturdays)) << "two hours are over";
    againAt(timeFrom("2026-03-07T20:00:00Z"));
    EXPECT_FALSE(week());

    againAt(timeFrom("2026-03-08T23:00:00Z"));
    ASSERT_TRUE(week());
    EXPECT_EQ(week()->RewardItems[0].name, "Joker_GoldenCard");
    againAt(timeFrom("2026-03-09T00:30:00Z")); // the weekend's order has half an hour left
    EXPECT_TRUE(serve(week()));
    const QString copy = collectors().GetSaveDataToFirestore().toQString();
    // Sunday's order is served. Neither a clock set back, nor the rest of Sunday, nor the days
    // after may bring another, and a second phone that starts from the copy must agree.
    for (const char* time :
        { "2026-03-06T10:00:00Z", "2026-03-08T23:30:00Z", "2026-03-09T10:00:00Z", "2026-03-13T23:00:00Z" }) {
        againAt(timeFrom(time));
        EXPECT_FALSE(week()) << time;
        beginAt(time, copy); // on another phone
        EXPECT_FALSE(week()) << time;
    }
    againAt(timeFrom("2026-03-14T10:00:00Z"));
    EXPECT_TRUE(serve(week()));
    for (int start = 0; start < 3; ++start) {
        again();
        EXPECT_FALSE(week());
    }
    againAt(timeFrom("2026-03-21T10:00:00Z"));
    againAt(timeFrom("2026-03-17T10:00:00Z")); // the phone's clock was ahead
    // The order was begun on the 21st at ten. With the clock set right its two hours count from
    // the new start, so it ends about noon on the 17th and not days later.
    EXPECT_LT(collectors().WeekOrderEnd(), timeFrom("2026-03-17T12:01:00Z"));
    EXPECT_TRUE(week());
}

TEST_F(Collectors, AreSavedAsOtherGamesKnowThem)
{
    const QString whole = R"({"orderList":"[\"normal--Candy_3;Drinks_4;--7\"]","weekOrder":"week--Desserts_8;--2",)"
                          R"("weekOrderComplete":"False","weekOrderStartTime":"3/7/2026 9:05:00 AM +00:00"})";
    beginAt("2026-03-07T10:00:00Z", whole);
    EXPECT_EQ(normal()->Collector(), "Lily");
    EXPECT_EQ(collectors().WeekOrderEnd(), timeFrom("2026-03-07T11:05:00Z"));
    // Loading and saving must give back the same text, sign by sign, down to the list that is JSON
    // inside a JSON string.
    EXPECT_EQ(collectors().GetSaveDataToFirestore().toQString(), whole);
    EXPECT_TRUE(serve(week()));
    EXPECT_EQ(collectors().GetSaveDataToFirestore().toQString(),
        QString(whole).remove(R"("weekOrder":"week--Desserts_8;--2",)").replace("False", "True"));

    // What is damaged costs itself alone.
    struct Damage {
        const char *what, *by;
        bool isNormalThere, isWeekThere, isWeekNew;
    };
    // In the first four cases the normal order can't be read and a new one takes its place, while
    // the weekend's stays. The two cases that break the JSON itself keep the normal order, which
    // stands before the break, but lose the weekend's start time behind it, so a new weekend order
    // comes.
    for (const auto& [what, by, isNormalThere, isWeekThere, isWeekNew] : {
             Damage { "normal--", "normal-", false, true, false },
             Damage { "--7", "--7--8", false, true, false },
             Damage { "Drinks_4", "Moonbeam_4", false, true, false }, // an item of a newer game
             Damage { "Candy_3;Drinks_4;", "", false, true, false },
             Damage { "Desserts_8", "", true, true, true },
             Damage { "\"False\"", "\"False", true, true, true },
             Damage { "3/7/2026", "some day", true, true, true },
             Damage { ";--7\\", ";--7", true, true, true },
         }) {
        SCOPED_TRACE(by);
        const QString damaged = QString(whole).replace(what, by);
        ASSERT_NE(damaged, whole);
        beginAt("2026-03-07T10:00:00Z", damaged);
        EXPECT_EQ(collectors().IdOf(*normal()) == "normal--Candy_3;Drinks_4;--7", isNormalThere);
        EXPECT_EQ(week() != nullptr, isWeekThere);
        // The saved order ends at 11:05, one begun now at 12:00; half past eleven lies between and
        // tells them apart.
        EXPECT_TRUE(!week() || (collectors().WeekOrderEnd() > timeFrom("2026-03-07T11:30:00Z")) == isWeekNew);
        // The damaged text is kept under a second key. The save itself is whole again after that,
        // so the next start must not report it once more.
        EXPECT_EQ(phone.now.value(QString(key) + "_damaged"), damaged);
        phone.now.remove(QString(key) + "_damaged");
        again();
        EXPECT_FALSE(phone.now.contains(QString(key) + "_damaged")) << "the player is told again";
    }
    beginAt("2026-03-07T10:00:00Z", R"({"orderList":"[\"normal--\"]"})");
    EXPECT_TRUE(normal() && week());
    beginAt("2026-03-07T10:00:00Z", QString(whole).replace("--7", "--77"));
    EXPECT_EQ(normal()->Collector(), "William") << "of eleven";
}

// The test's own record, saved among the game's values. After a kill or an older copy it goes back
// together with the game, so both speak of the same moment.
struct CollectorBook {
    QStringList begun, paid; // weekend days whose collector came, and was served

    void Members(auto& member)
    {
        member("begun", begun);
        member("paid", paid);
    }
};

struct WeeksWithCollectors : Collectors, testing::WithParamInterface<int> {
    static constexpr qint64 minute = 60'000;
    const bool isLong = qEnvironmentVariableIsSet("VANTOREL_SEED");
    std::mt19937 dice { uint(GetParam()) };
    CollectorBook book;
    QList<Json> copies; // copies in the cloud
    QStringList ids;    // ids of all orders, also of those that are gone
    Goods atFirst;
    int served = 0;

    WeeksWithCollectors()
    {
        chance().seed(GetParam());
        setSeason("Season1", "2026-03-01", 9999);
        begin();
        atFirst = all();
        frame();
    }
    int below(int end) { return int(dice() % end); }
    bool oneIn(int n) { return !below(n); }
    // Items are counted on the board and in both stores, so one that merely moves between them
    // doesn't change the sum.
    static Goods all()
    {
        Goods all = held();
        const auto& board = *MergeLevelManager::Instance().Find(MergeLevelType::mainLine);
        for (const auto* items : { &board.Items(), &board.storePackList, &board.topStorePackList })
            for (const auto& item : items->items())
                ++all[item->PrefabName()];
        all.remove("Coins_2"); // the town's events give these as a consolation
        return all;
    }

    void begin() override
    {
        Collectors::begin();
        book = Quelto::JsonUtil::Deserialize<CollectorBook>(SaveUtils::GetString("book"));
        visit();
    }
    void write() { SaveUtils::SetString("book", Quelto::JsonUtil::Serialize(book)); }
    static QString day(const QDateTime& time) { return time.date().toString(Qt::ISODate); }
    // Goes back the two hours from the end to the day on which the order began: one that came on
    // Sunday at 23:00 ends on Monday at 01:00, but belongs to Sunday.
    static QString weekendDay() { return day(collectors().WeekOrderEnd().addSecs(-7200)); }
    void visit()
    {
        collectors().TryShowSpecialOrder();
        ASSERT_TRUE(normal());
        ids << collectors().IdOf(*normal());
        const QDateTime now = TimeManager::ServerUtcNow();
        if (week()) {
            ids << collectors().IdOf(*week());
            if (!book.begun.contains(weekendDay())) {
                // An order that the book doesn't know has only just come, so it must be today's.
                EXPECT_EQ(weekendDay(), day(now));
                book.begun << weekendDay();
                write();
            }
        }
        // At the weekend an order is there, unless today's has come before and is served or over.
        // Qt counts Saturday as 6 and Sunday as 7.
        EXPECT_TRUE(week() || now.date().dayOfWeek() < Qt::Saturday || book.begun.contains(day(now)));
    }
    void serveAny()
    {
        const Order order = week() && oneIn(2) ? *week() : *normal();
        const QString id = collectors().IdOf(order);
        // About one item in eight is left out, so that incomplete deliveries are tried, too. What
        // is put there is promised at once, since the player owns it from then on.
        for (const auto& item : order.NeedItems)
            if (!oneIn(8)) {
                put(item.name);
                promise({ item });
            }
        if (oneIn(4))
            return; // served later, maybe after a restart
        // Asked before serving, as goods left from earlier steps may fill the gaps.
        const bool may = MergeLevelManager::Instance().HasItems(MergeLevelType::mainLine, order.NeedItems);
        EXPECT_EQ(serve(id), may);
        EXPECT_FALSE(serve(id));
        if (!may)
            return;
        promise(order.RewardItems);
        for (const auto& item : order.NeedItems)
            promise({ { item.name, -1 } });
        ++served;
        if (order.Type == Order::Week) {
            EXPECT_FALSE(book.paid.contains(weekendDay())) << "a second joker";
            book.paid << weekendDay();
        }
        write();
    }
    static Json copy()
    {
        Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
        // The test's two records are added to the copy by hand; otherwise they would speak of
        // another moment than the game that is taken over.
        for (const char* name : { "promised", "book" })
            copy.set(name, SaveUtils::GetString(name));
        return copy;
    }
    void takeOver(const Json& copy)
    {
        PlayerFirestoreData::FirestoreDataToLocalData(copy);
        for (const char* name : { "promised", "book" })
            SaveUtils::SetString(name, copy[name].toQString());
        // Starts from phone.now and not from phone.landed, as what was just taken over needn't
        // have landed yet.
        restart(phone.now);
    }
};

static QList<int> seedsOfWeeks()
{
    return qEnvironmentVariableIsSet("VANTOREL_SEED") ? QList { qEnvironmentVariableIntValue("VANTOREL_SEED") }
                                                      : QList { 1, 2 };
}
INSTANTIATE_TEST_SUITE_P(
    Play, WeeksWithCollectors, testing::ValuesIn(seedsOfWeeks()), testing::PrintToStringParamName());

TEST_P(WeeksWithCollectors, NothingIsLostOrPaidTwice)
{
    while (served < (isLong ? 2000 : 40) && !HasFailure()) {
        // Half of the numbers serve an order. Steps 8 and 9 need a second throw as well, and when
        // it fails they end in the last branch, which kills the game.
        const int what = below(12);
        SCOPED_TRACE(testing::Message() << "step " << what << " on " << qPrintable(TimeManager::UtcNow().toString()));
        if (what < 6)
            serveAny();
        else if (what == 6)
            collectors().TryRefreshOrderTask(ids[below(int(ids.size()))]);
        else if (what == 7) {
            setClocks(clocks().server.now() + below(300) * minute);
            run(.1);
            visit();
        } else if (what == 8 && oneIn(3))
            copies << copy();
        else if (what == 9 && !copies.isEmpty() && oneIn(5)) {
            frame();
            // One of the four latest copies. With fewer of them the index could fall below zero
            // and is held at the first: for two copies and a throw of 3, 2 - 1 - 3 gives -2, so 0
            // is taken.
            takeOver(copies[std::max(0, int(copies.size()) - 1 - below(4))]);
        } else { // the game is killed, and begins again later
            // In about a third of the kills this frame is left out, and what happened since the
            // last save is lost.
            if (!oneIn(3))
                frame();
            if (oneIn(3))
                setClocks(clocks().server.now() + below(1000) * minute);
            restart(phone.landed);
        }
        // What the player has must equal the beginning plus all promises. The promises are saved
        // with the game, so after a kill both go back together, and a difference means that
        // something was lost or paid twice.
        Goods due = atFirst;
        due += promised();
        EXPECT_EQ(all(), due);
        // Steps can stay unsaved for a while, so a later kill may take back more than one.
        if (oneIn(2))
            frame();
    }
}
