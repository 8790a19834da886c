// A year at the fair, at random. Its player earns badges and hearts, serves orders, claims gifts, and buys luxury sides
// and things that come when their board is over. Windows end in play or while the game is closed, the phone's clock is
// anything, an older copy comes from the cloud, and the game is killed at any moment. After each step the boards, the
// purse and the bags must agree with the test's own book, which knows only the tables, the clocks and what the player
// did. The suite plays the first weeks of some of these years. VANTOREL_SEED plays one to its end, and tells about it.
#include "app/savegame/PlayerFirestoreData.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/items/RewardText.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/support/Owed.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <random>

using L = MergeLevelType;
using enum RewardLadder::Side;

// What the game should have, by the rules of this test. It is stored in the game's own save, so a
// game that starts from an earlier save also gets the book of that moment.
struct FairBook {
    struct Points { // for one season or festival
        int count = 0;
        bool isLuxury = false;
        QStringList orders; // open ones
        // The points of the steps that were taken on each side, not their places in the track.
        QList<int> free, paid;

        // Names the fields for the JSON. One that is missing here would be forgotten at the next
        // start.
        void Members(auto& member)
        {
            member("count", count);
            member("isLuxury", isLuxury);
            member("orders", orders);
            member("free", free);
            member("paid", paid);
        }
        QList<int>& Taken(RewardLadder::Side side) { return side == Free ? free : paid; }
    };
    QMap<QString, Points> points; // by the names of their boards
    struct Season {
        QString board;
        // Milliseconds at a midnight in UTC. The 0 of a new book lies so far back that turnSeason
        // begins the first season at once.
        qint64 start = 0;
        bool isMissed = false, isConsoled = false; // isMissed: the season is over, and the player could have played it

        void Members(auto& member)
        {
            member("board", board);
            member("start", start);
            member("isMissed", isMissed);
            member("isConsoled", isConsoled);
        }
    };
    Season season, before; // before: a season that a wrong clock may have ended, or `season` as it was dated first
    QStringList closed;    // boards that were found closed with a full bag, and the day
    int level = 1, hearts = 0;
    int waiting = 0;      // points for the next festival
    QStringList finished; // expeditions

    void Members(auto& member)
    {
        member("points", points);
        member("season", season);
        member("before", before);
        member("closed", closed);
        member("level", level);
        member("hearts", hearts);
        member("waiting", waiting);
        member("finished", finished);
    }
};

struct FairTables { // the game's tables, read without the game
    struct Step {
        int points;
        // The side of the ladder is the index: free gifts first, luxury ones second.
        std::array<QStringList, 2> gifts; // gifts of both sides
    };
    struct Order {
        QString id;
        Rewards wanted, pays;
        QStringList next;
    };
    struct Expedition {
        int level;
        Rewards wanted, prizes;
        int hearts;
    };
    QMap<L, QList<Step>> steps;
    QMap<L, QList<Order>> orders;
    QMap<L, Expedition> expeditions;
};

// The order counts. Seasons follow one another in this order, and the numbers 4 to 8 in the tables
// lead to these places.
static const QList<L> seasonBoards { L::branch_SpurLine4, L::branch_SpurLine5, L::branch_SpurLine6, L::branch_SpurLine7,
    L::branch_SpurLine8 };
static const QList<L> festivalBoards { L::halloween, L::christmas, L::lover, L::thanksgiving, L::newYear };

static qint64 firstDayOf(L festival)
{
    static const QMap<L, const char*> days { { L::christmas, "2026-12-20" }, { L::newYear, "2027-01-27" },
        { L::lover, "2027-02-11" }, { L::halloween, "2027-10-20" }, { L::thanksgiving, "2027-11-20" } };
    return timeFrom(QString(days[festival]) + "T00:00:00Z").toMSecsSinceEpoch();
}

// Reads the same configuration as the game but works it out anew, so that a mistake in the game's
// own reading can't hide in the expected values.
static FairTables readFairTables()
{
    FairTables all;
    const Json tables = Json::parse(catalogue().read("net_config"));
    // The last digit of the type chooses the board: a type that starts with "Festival" and ends in
    // 1 is halloween, while a season that ends in 4 is the first of its list.
    const auto boardOf = [](const Json& row) {
        const QString type = row["ActivityType"].toQString();
        const int number = type.right(1).toInt();
        return type.startsWith("Festival") ? festivalBoards[number - 1] : seasonBoards[number - 4];
    };
    // Joins the numbered columns, such as Aim1 to Aim4, into one list. A column that a row lacks
    // is skipped.
    const auto cells = [](const Json& row, const char* column) {
        Rewards all;
        for (const char* number : { "1", "2", "3", "4" })
            if (const Json* cell = row.find(std::string(column) + number))
                all << RewardText::ParseList(cell->toQString());
        return all;
    };
    // Keeps the first two parts of a cell, so "a,b,c" becomes "a,b".
    const auto gift = [](const Json& cell) { return cell.toQString().section(',', 0, 1); };
    // Seasons have no luxury side: both gifts of a row are free, and the second list stays empty,
    // so isLeft finds nothing there.
    for (const Json& row : tables["MergeSpurLineReward"].array())
        all.steps[boardOf(row)] << FairTables::Step { row["CountPoints"].toQString().toInt(),
            { QStringList { gift(row["Reward1"]), gift(row["Reward2"]) }, QStringList() } };
    for (const Json& row : tables["MergeFestivalReward"].array())
        all.steps[boardOf(row)] << FairTables::Step { row["CountPoints"].toQString().toInt(),
            { QStringList { gift(row["Reward1"]) }, QStringList { gift(row["Reward2"]) } } };
    for (const Json& row : tables["MergeFestival"].array())
        all.orders[boardOf(row)] << FairTables::Order { row["ID"].toQString(), cells(row, "Aim"), cells(row, "Reward"),
            row["Next"].toQString().split(';', Qt::SkipEmptyParts) };
    // Only the rows for an open expedition count. Of a score such as "love,20" the 20 is kept, and
    // an empty cell becomes 0, which means that no hearts are asked for.
    for (const Json& row : tables["MergeDungeonSummary"].array())
        if (row["State"].toQString() == "conduct")
            all.expeditions[*GetLevelType(row["DungeonType"].toQString())]
                = { row["UnlockChapter"].toQString().toInt(), RewardText::ParseList(row["Aim"].toQString()),
                      cells(row, "Reward"), row["Score"].toQString().section(',', 1).toInt() };
    return all;
}

struct FairYear : PhoneGameTest, testing::WithParamInterface<int> {
    static constexpr qint64 minute = 60'000, day = 1440 * minute;
    const bool isWatched = qEnvironmentVariableIsSet("VANTOREL_SEED");
    // All chance in the test comes from here, so a seed gives the same year again. One roll more
    // or less changes everything after it.
    std::mt19937 dice { uint(GetParam()) };
    const FairTables tables = readFairTables();
    FairBook book;
    QList<Json> copies; // copies in the cloud
    qsizetype parcelsBefore = 0;
    // What the player had before anything was promised. compare() adds the promises to it.
    Goods atFirst;

    // Starts up to 60 days after December 1, at half a minute past a full minute, so that steps of
    // whole minutes don't begin right on a midnight. The goods are counted before anything else is
    // done, because all later sums rest on them. The level is then from 1 to 30.
    FairYear() // begins on any day before or in the winter's festivals
    {
        phone.onOffer["battlepassOpen"] = R"({"isOpen": "false"})";
        phone.pays = [] { return true; };
        setClocks(timeFrom("2026-12-01T00:00:30Z").toMSecsSinceEpoch() + below(1440 * 60) * minute);
        begin();
        atFirst = all();
        grow(below(30));
        frame();
        copies << copy(); // a copy from before the fair
        // Without these blocks the first copy is like one from a game that had no fair. takeOver
        // knows it by the missing "branchTask".
        for (const char* block : { "branchTask", "festivalDic", "dungeonSystem" })
            copies[0].set(block, nullptr);
    }
    // From 0 to end - 1, so end must be above 0.
    int below(int end) { return int(dice() % end); }
    bool oneIn(int n) { return !below(n); }
    static BranchSystem& season() { return BranchSystem::Instance(); }
    static FestivalSystem& festivals() { return FestivalSystem::Instance(); }
    static DungeonSystem& expeditions() { return DungeonSystem::Instance(); }

    // ---- The book

    void plugIn() override
    {
        PhoneGameTest::plugIn();
        // With the pass, energy would grow while the test counts it.
        Currencies::Instance().isPassPaid = [] { return false; };
        auto& bags = GameManager::Instance().rewardRoutes.last();
        // Keeps the old grant and calls it at the end, so the reward still reaches the bag. A
        // consolation is noted here because it may be paid by other ways than the test's own call.
        // It is only right while the book has one open.
        bags.grant = [this, give = bags.grant](auto& reward, auto& reason, auto& flight) {
            if (reward.name == "Coins_2")
                promise({ reward }); // the day's events give these, too
            if (reason == "BRANCHEND") {
                EXPECT_TRUE(isUnconsoled());
                book.season.isConsoled = true;
                tell("is consoled");
            }
            give(reward, reason, flight);
        };
        Billing::Instance().purchaseRoutes.prepend(
            { "forTheFair", [](auto& pack) { promise(worth(pack.RewardItems)); } });
        book = Quelto::JsonUtil::Deserialize<FairBook>(SaveUtils::GetString("book"));
        parcelsBefore = parcels().size();
        // What was tapped is noted first. Otherwise a save could hold a gift or an order that its
        // own book doesn't know, and the next start would find them at odds.
        beforeLanding().listen(nullptr, [this] {
            noteTapped();
            SaveUtils::SetString("book", Quelto::JsonUtil::Serialize(book));
        });
    }
    // Follows the start of the game in the book. The season is turned before points are handed
    // out, and the picture of a festival is added when the festival is over with at least 290
    // points, whether or not its gift was claimed.
    void begin() override
    {
        loadGame();
        for (const auto board : festivalBoards)
            if (auto& points = book.points[GetName(board)]; !points.count && points.orders.isEmpty())
                points.orders << tables.orders[board].first().id;
        turnSeason();
        for (const auto board : festivalBoards)
            if (now() > end(board) && book.points[GetName(board)].count >= 290)
                win(board);
        // The waiting points are taken out before they are handed over. When no festival runs,
        // addPoints puts them back.
        addPoints(std::exchange(book.waiting, 0));
        connect();
    }
    // The points go to the festival that runs now, or they wait.
    void addPoints(int count) // adds points from a letter, or that have waited for a festival
    {
        const auto running = std::ranges::find_if(festivalBoards, [this](auto board) { return isRunning(board); });
        (running == festivalBoards.end() ? book.waiting : book.points[GetName(*running)].count) += count;
    }
    // Works in a fixed order: a wrong date is put right, then gifts that are left are handed out,
    // and only then may another season replace this one. Turned round, the gifts would be judged
    // by the wrong dates or lost with the old points.
    void turnSeason() // turns as each start of the game does
    {
        const qint64 today = now() - now() % day;
        const auto runs
            = [](const FairBook::Season& one) { return one.start <= now() && now() <= one.start + 3 * day; };
        QList<L> over = festivalBoards;
        over.removeIf([this](auto board) { return isRunning(board); });
        // The season in the book doesn't run by this clock, but the one before it does. Another
        // board means that a wrong clock had begun a new season: that one is now over, and the two
        // change places. The same board was only dated anew, and gets its first date back unless
        // it is won.
        if (!runs(book.season) && runs(book.before)) {
            tell("the clock is right again");
            if (book.before.board != book.season.board) {
                over << seasonBoard();
                std::swap(book.before, book.season);
            } else if (!isWon())
                book.season.start = book.before.start;
        }
        // A season can't begin in the future. With a start on the 10th and a clock at the 8th, it
        // begins on the 8th, and the old date is kept in case the clock is put right. A season
        // that is won gets the 5th instead, so that it stays over.
        if (const qint64 latest = today - (isWon() ? 3 * day : 0); book.season.start > latest) {
            if (!isWon())
                book.before = book.season;
            book.season.start = latest;
        }
        if (!isRunning(seasonBoard()))
            over << seasonBoard();
        takeLeft(over);
        // A season that starts on March 1 runs until midnight of March 4 and keeps its place for
        // one more day. After midnight of March 5 the next one begins, and a consolation still
        // open would be gone.
        if (now() > book.season.start + 4 * day) {
            EXPECT_FALSE(isUnconsoled()) << "it is lost";
            const int last = int(seasonBoards.indexOf(seasonBoard()));
            // After the last board comes the first: (4 + 1) % 5 is 0. An empty book has no board,
            // which gives index -1, and so also 0. The points are cleared because the board may
            // have been played five seasons ago.
            book.before = std::exchange(book.season, { GetName(seasonBoards[(last + 1) % 5]), today });
            book.points[book.season.board] = {};
            tell("another season begins");
        } else if (isMissed() && book.level >= 10)
            book.season.isMissed = true;
    }
    // Over without a single gift taken. takeLeft also notes gifts as taken, so points that were
    // enough for a step rule this out.
    bool isMissed() { return !isRunning(seasonBoard()) && book.points[book.season.board].free.isEmpty(); }
    bool isUnconsoled()
    {
        const auto& season = book.season;
        return season.isMissed && !season.isConsoled && book.points[season.board].free.isEmpty();
    }
    // More than isUnconsoled: if a clock that was set back makes the season run again, nothing is
    // due for now.
    bool isConsolationDue() { return isUnconsoled() && !isRunning(seasonBoard()); }

    // Seasons and festivals follow the phone's own clock, which may be wrong. The length of the
    // test is measured by the server's.
    static qint64 now() { return clocks().device.now(); }
    L seasonBoard() const { return GetLevelType(book.season.board).value_or(L::none); }
    bool isWon()
    {
        return !book.season.board.isEmpty()
            && book.points[book.season.board].free.size() == tables.steps[seasonBoard()].size();
    }
    // The last moment that still counts: isRunning includes it.
    qint64 end(L board) const { return IsBranch(board) ? book.season.start + 3 * day : firstDayOf(board) + 15 * day; }
    bool isRunning(L board) const
    {
        if (IsBranch(board))
            return board == seasonBoard() && now() <= end(board);
        return firstDayOf(board) < now() && now() <= end(board);
    }
    // Expeditions depend on the level alone and stay open until they are finished. The other
    // boards need their time as well, and level 10 for a season or 6 for a festival.
    bool canEnter(L board) const
    {
        if (IsDungeon(board))
            return book.level >= tables.expeditions[board].level && !book.finished.contains(GetName(board));
        return isRunning(board) && book.level >= (IsBranch(board) ? 10 : 6);
    }
    bool isReady(L board, const FairTables::Step& step, RewardLadder::Side side)
    {
        return isRunning(board) && isLeft(board, step, side);
    }
    // Earned and not yet taken, whatever the clock says. isReady adds the clock, while takeLeft
    // needs it for boards that are over.
    bool isLeft(L board, const FairTables::Step& step, RewardLadder::Side side)
    {
        auto& points = book.points[GetName(board)];
        return points.count >= step.points && !points.Taken(side).contains(step.points) && !step.gifts[side].isEmpty()
            && (side == Free || points.isLuxury);
    }
    // One list for each parcel, in the order in which they are owed, so that a count taken earlier
    // still marks where the new ones begin.
    static QList<Rewards> parcels() // what is owed for boards that are over
    {
        QList<Rewards> all;
        const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
        for (const Json& parcel : owed.array())
            if (const QString from = parcel["season"].toQString(); from == "branchReward" || from == "halloween") {
                all << Rewards();
                for (const Json& reward : parcel["rewards"].array())
                    all.last() << MergeRewardItem { reward["name"].toQString(), int(reward["num"].toInt()) };
            }
        return all;
    }
    // Compares the new parcels with the steps that the book still has open, and marks those as
    // taken. Where the game chose a gift itself, the table can only say the least that must have
    // come. Otherwise both sides must be equal. What came is then promised, so that compare()
    // expects it in the purse.
    void takeLeft(const QList<L>& over) // what wasn't claimed in time comes by itself
    {
        Goods came, known;
        for (const Rewards& parcel : parcels().mid(parcelsBefore))
            came.Add(parcel);
        bool isAllKnown = true; // false: the game has chosen some of the gifts
        for (const auto board : over)
            for (const auto& step : tables.steps[board])
                for (const auto side : { Free, Paid }) {
                    if (!isLeft(board, step, side))
                        continue;
                    tell(qPrintable("is given what is left of " + GetName(board)), step.points);
                    book.points[GetName(board)].Taken(side) << step.points;
                    for (const QString& gift : step.gifts[side])
                        if (gift.startsWith("DynamicReward") || gift.startsWith("RewardBox"))
                            isAllKnown = false;
                        else if (!gift.startsWith("MainBG"))
                            known.Add(RewardText::ParseList(gift));
                }
        for (const auto& [name, count] : known.asKeyValueRange())
            EXPECT_GE(came.value(name), count) << qPrintable(name);
        EXPECT_TRUE(!isAllKnown || came == known);
        for (const auto& [name, count] : came.asKeyValueRange())
            promise({ { name, int(count) } });
    }
    // Promises 1 less what was promised already: 1 the first time, and 0 after that.
    void win(L board) // the festival's picture, which counts once
    {
        const QString picture = ChooseSkinSystem::SkinOf(board);
        PhoneGameTest::promise({ { picture, 1 - int(promised().value(picture)) } });
    }
    // Enters one claimed step into the book. It only writes down, so whether the claim was allowed
    // has to be checked before the call, while the step isn't marked yet.
    void take(L board, const FairTables::Step& step, RewardLadder::Side side)
    {
        const auto& track = PointsBoard::Of(board)->Track(board).steps;
        const auto shown = std::ranges::find(track, step.points, &RewardLadder::Step::key)->rewards[side];
        tell(qPrintable("takes from " + GetName(board)), step.points);
        book.points[GetName(board)].Taken(side) << step.points;
        const auto& gifts = step.gifts[side];
        EXPECT_EQ(shown.size(), gifts.size());
        for (int i = 0; i < gifts.size(); ++i)
            if (gifts[i].startsWith("MainBG"))
                win(board);
            else if (gifts[i].startsWith("DynamicReward") || gifts[i].startsWith("RewardBox"))
                promise({ shown.value(i) }); // the game has chosen this gift, and shows it
            else
                promise(RewardText::ParseList(gifts[i]));
        // The last gift ends a season at once. Won on March 5, it is dated to March 2, so its
        // three days ended at this day's midnight, and the next season begins after one more day.
        if (IsBranch(board) && isWon())
            book.season.start = now() - now() % day - 3 * day;
    }

    // ---- What the game says

    static Rewards worth(Rewards items) // what an event's own goods are worth when the event is over
    {
        for (auto& [name, num, source] : items)
            if (const auto* item = MergeItemDefinition::Find(name); item && item->isOfEvent) {
                num *= std::max(1, item->PriceCoins / 4);
                name = "coins";
            }
        return items;
    }
    // All that the player has, in the purse and in the bags of the boards. Goods of an event are
    // counted as their worth in coins, so the sum stays the same when the game turns them into
    // coins.
    static Goods all()
    {
        Goods all = held();
        all.remove("Points"); // points wait for a festival
        all["Needle"] += Currencies::Instance().Needle();
        const auto& skins = ChooseSkinSystem::Instance();
        for (const auto board : festivalBoards)
            if (const QString picture = ChooseSkinSystem::SkinOf(board); skins.ReturnUnLockSkinList().contains(picture))
                all[picture] = 1;
        const Json bags = RewardBoxManager::Instance().GetSaveDataToFirestore();
        for (const auto& [board, items] : bags.object())
            for (const Json& item : board == "mainLine" ? Json::Array() : items.array())
                ++all[item.toQString()];
        // Added up again, since several items may have become coins.
        Goods worthAll;
        for (const auto& [name, count] : all.asKeyValueRange())
            worthAll.Add(worth({ { name, int(count) } }));
        return worthAll;
    }
    // The one place where game and book meet. The goods must be those of the start plus all
    // promises: too few means something was lost, too many that something was paid twice.
    void compare()
    {
        Goods due = atFirst;
        due += promised();
        EXPECT_EQ(all(), due);
        EXPECT_EQ(GetName(season().Board()), book.season.board);
        EXPECT_EQ(season().HasConsolation(), isConsolationDue());
        for (const auto board : seasonBoards + festivalBoards) {
            const auto& fair = *PointsBoard::Of(board);
            auto& points = book.points[GetName(board)];
            SCOPED_TRACE(qPrintable(GetName(board)));
            EXPECT_EQ(fair.CanEnter(board), canEnter(board));
            // The book has dates for one season only. Of the other boards it just knows that they
            // can't be entered.
            if (IsBranch(board) && board != seasonBoard())
                continue;
            EXPECT_EQ(fair.End(board).toMSecsSinceEpoch(), end(board));
            EXPECT_EQ(fair.ReturnCurScore(board), points.count);
            for (const auto& step : tables.steps[board])
                for (const auto side : { Free, Paid })
                    EXPECT_EQ(
                        fair.Track(board).Of(step.points, side) == RewardLadder::Ready, isReady(board, step, side))
                        << step.points << " on side " << side;
            // Compared as lists, so the orders must also stand in the same sequence.
            QStringList orders;
            for (const auto& order : fair.Open(board))
                orders << order.id;
            EXPECT_EQ(orders, canEnter(board) ? points.orders : QStringList());
        }
        for (const auto board : tables.expeditions.keys())
            EXPECT_EQ(expeditions().IsOpen(board), canEnter(board)) << qPrintable(GetName(board));
    }

    // ---- What the player does

    void tell(const char* what, int how = 0) const
    {
        if (isWatched)
            std::printf("%s  %s %d\n", qPrintable(TimeManager::UtcNow().toString(Qt::ISODate)), what, how);
    }
    // Four times in five it chooses among the boards that can be entered. Otherwise, or when there
    // are none, a shut one may come up too, and the steps have to find that it refuses. The list
    // must not be empty.
    L any(QList<L> boards) // mostly one where there is something to do
    {
        const auto all = boards;
        if (!oneIn(5))
            boards.removeIf([this](auto board) { return !canEnter(board); });
        if (boards.isEmpty())
            boards = all;
        return boards[below(int(boards.size()))];
    }
    L anyBoard() { return any(festivalBoards + tables.expeditions.keys() + QList<L> { seasonBoard() }); }
    L anyWithPoints() { return any(festivalBoards + QList<L> { seasonBoard() }); }
    void enter(L board)
    {
        if (!canEnter(board))
            return;
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(board);
    }
    // Badges on a season's own board count even when its time is over. On other boards the book
    // notes nothing, so compare() would find points that went astray.
    void play() // plays on the open board
    {
        const L open = MergeLevelManager::Instance().CurrentLevelType(); // a panel may have led there
        const int count = 1 + below(open == L::dungeon2 ? 800 : 80);
        GameManager::Instance().GiveRewardItem({ open == L::dungeon2 ? "love" : "SubEXP", count }, "test", {});
        if (open == L::dungeon2)
            book.hearts += count;
        else if (open == seasonBoard())
            book.points[book.season.board].count += count;
    }
    void getLetter()
    {
        const int count = 1 + below(10);
        GameManager::Instance().GiveRewardItem({ "Points", count }, "mail", QPointF());
        addPoints(count);
    }
    static void put(L board, const Rewards& items)
    {
        for (const auto& item : items)
            for (int i = 0; i < item.num; ++i)
                MergeLevelManager::Instance().Find(board)->storePackList.insert(MergeItemData::Create(item.name));
    }
    // Up to eight orders in a row, because one that is served may open the next.
    void serve(L board)
    {
        for (int orders = 1 + below(8); orders > 0; --orders)
            serveOne(board);
    }
    // Chooses one of the open orders, and returns when there is none. The goods are put there only
    // if the board can be entered. The second try must fail in any case, since an order pays once.
    void serveOne(L board)
    {
        auto& points = book.points[GetName(board)];
        const auto& orders = tables.orders[board];
        const auto order = std::ranges::find(
            orders, points.orders.value(below(std::max(1, int(points.orders.size())))), &FairTables::Order::id);
        if (order == orders.end())
            return;
        const bool may = canEnter(board);
        if (may)
            put(board, order->wanted);
        EXPECT_EQ(festivals().CompleteTask(board, order->id).has_value(), may);
        EXPECT_FALSE(festivals().CompleteTask(board, order->id));
        if (may)
            served(board, *order);
    }
    void served(L board, const FairTables::Order& order)
    {
        auto& points = book.points[GetName(board)];
        points.orders.removeOne(order.id);
        // New orders go to the end, and one that is already open isn't added twice, as two orders
        // may lead to the same next one.
        for (const QString& next : order.next)
            if (!points.orders.contains(next))
                points.orders << next;
        // Points count for this festival at once. The rest goes to the player.
        for (const auto& reward : order.pays)
            if (reward.name.toLower() == "points")
                points.count += reward.num;
            else
                promise({ reward });
    }
    // What should happen is worked out before the first claim, because that claim changes it. The
    // second must be refused even if the first was right.
    void claim(L board, const FairTables::Step& step, RewardLadder::Side side)
    {
        auto& fair = *PointsBoard::Of(board);
        const bool may = isReady(board, step, side);
        EXPECT_EQ(fair.ClaimReward(board, step.points, side, {}), may);
        EXPECT_FALSE(fair.ClaimReward(board, step.points, side, {}));
        if (may)
            take(board, step, side);
    }
    void claim()
    {
        const L board = anyWithPoints();
        const auto& steps = tables.steps[board];
        // One step by chance, often one that isn't ready. Otherwise the whole track is tried from
        // the first step to the last.
        if (oneIn(3))
            return claim(board, steps[below(int(steps.size()))], oneIn(2) ? Free : Paid);
        for (const auto& step : steps)
            for (const auto side : { Free, Paid })
                claim(board, step, side);
    }
    void buyLuxury(L board)
    {
        auto& points = book.points[GetName(board)];
        // The gems are read before the purchase, which takes 100 of them.
        const bool may = isRunning(board) && !points.isLuxury && Currencies::Instance().Gems() >= 100;
        EXPECT_EQ(festivals().BuyGemReward(board), may);
        if (may)
            buysLuxury(board);
    }
    void buysLuxury(L board)
    {
        tell(qPrintable("buys the luxury side of " + GetName(board)));
        book.points[GetName(board)].isLuxury = true;
        promise({ { "gems", -100 } });
    }
    // Plays through the panels, where a tap may do anything that its button offers. The goods are
    // laid out first, so that the buttons of orders can succeed. After each tap noteTapped finds
    // out what has happened.
    void tapAbout() // taps on a track of gifts, or in the panel with what a board wants
    {
        const L board = anyBoard();
        UISystem::Instance().HideAllUI();
        if (IsFestivalBranch(board) && oneIn(2))
            FestivalSystem::OpenFestivalRedeem(board);
        else
            BoardOrders::Of(board)->ShowPanel(board);
        if (IsDungeon(board) && canEnter(board))
            put(board, tables.expeditions[board].wanted);
        for (const auto& order : tables.orders[board])
            if (isRunning(board) && book.points[GetName(board)].orders.contains(order.id))
                put(board, order.wanted);
        run(.5);
        picture(); // lays out the rows
        for (int taps = 8; taps > 0; --taps, run(.3)) {
            // Gathered anew for each tap, since a tap may close a panel or change its rows.
            QList<UiButton*> buttons;
            for (const char* name :
                { "UIPanel_BranchRedeem", "UIPanel_FestivalRedeem", "UIPanel_BranchTask", "UIPanel_DungeonTask" })
                if (const auto* panel = UISystem::Instance().TryGetUIOnlyOpen(name))
                    buttons << panel->findChildren<UiButton*>();
            buttons.removeIf([](auto* button) { return !button->isVisible(); });
            if (buttons.isEmpty())
                break;
            if (oneIn(20) && !IsDungeon(board)) // the event ends under the finger
                setClocks(std::max(now(), end(board) - 300));
            click(buttons[below(int(buttons.size()))]);
            noteTapped();
        }
    }
    // Finds what the game did by itself after taps, by looking for things that are done in the
    // game and still open in the book. Each one must have been allowed, and is then entered as if
    // the test had done it.
    void noteTapped()
    {
        for (const auto board : festivalBoards + QList<L> { seasonBoard() }) {
            auto& points = book.points[GetName(board)];
            if (!points.isLuxury && festivals().ChickGemBuy(board)) {
                EXPECT_TRUE(isRunning(board));
                buysLuxury(board);
            }
            for (const auto& step : tables.steps[board])
                for (const auto side : { Free, Paid })
                    if (PointsBoard::Of(board)->Track(board).Of(step.points, side) == RewardLadder::Taken
                        && !points.Taken(side).contains(step.points)) {
                        tell("taps on step", step.points);
                        // Checked before take(), which marks the step, so that it would no longer
                        // be ready.
                        EXPECT_TRUE(isReady(board, step, side)) << step.points;
                        take(board, step, side);
                    }
            QStringList orders;
            for (const auto& order : festivals().Open(board))
                orders << order.id;
            // An order that the book has open and the game no longer shows was served. This only
            // holds while the board can be entered, as compare() expects no orders on a shut one.
            for (const auto& order : tables.orders[board])
                if (canEnter(board) && points.orders.contains(order.id) && !orders.contains(order.id)) {
                    tell("taps on an order");
                    served(board, order);
                }
        }
        for (const auto board : tables.expeditions.keys())
            if (canEnter(board) && !expeditions().IsOpen(board)) {
                tell("taps on an expedition");
                finished(board);
            }
    }
    // Hands in by one of two ways, chosen anew for each try, so the second may also come by the
    // other way. It must fail in both cases.
    void handIn(L board)
    {
        const auto& expedition = tables.expeditions[board];
        const bool may = canEnter(board) && (!expedition.hearts || book.hearts >= expedition.hearts);
        if (canEnter(board))
            put(board, expedition.wanted);
        const auto pay = [&] {
            return oneIn(2) ? expeditions().HandIn(board, .9)
                            : expeditions().CompleteTask(board, GetName(board)).has_value();
        };
        EXPECT_EQ(pay(), may);
        EXPECT_FALSE(pay());
        if (may)
            finished(board);
    }
    void finished(L board)
    {
        tell(qPrintable("finishes " + GetName(board)));
        book.finished << GetName(board);
        promise(tables.expeditions[board].prizes);
    }
    // Nothing is promised here. The payment may arrive much later, and the route from plugIn
    // writes the goods down when the pack is granted.
    void buy(L board) // buys something for the board's bag, and gems
    {
        phone.asked = { .SaveID = "forTheFair",
            .PayIdText = "14",
            .RewardItems = { { "CoinChest", 1 + below(2) }, { "Pumpkin_5", 2 }, { "gems", 50 + below(100) } },
            .Cost = 1,
            .MergeLevel = board };
        Billing::Instance().TryMakePurchase(phone.asked, {});
    }
    // The bag of a closed board may be found full on one day only. If "halloween 20760" is in the
    // book and the bag is still full on day 20761, the check fails. The list is replaced on each
    // visit, so a bag that was emptied is forgotten.
    void comeHome()
    {
        UISystem::Instance().HideAllUI();
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(L::mainLine);
        run(1);
        const Json bags = RewardBoxManager::Instance().GetSaveDataToFirestore();
        QStringList closed;
        for (const auto& [name, items] : bags.object()) {
            const auto board = *GetLevelType(QString::fromStdString(name));
            if (board == L::mainLine || canEnter(board) || items.array().empty())
                continue;
            // Whole days since 1970, by the server's clock for expeditions and by the phone's for
            // the other boards.
            const qint64 today = (IsDungeon(board) ? clocks().server.now() : now()) / day;
            closed << QString("%1 %2").arg(name.c_str()).arg(today);
            const QStringList before = book.closed.filter(QString("%1 ").arg(name.c_str()));
            EXPECT_TRUE(before.isEmpty() || before.contains(closed.last())) << "closed on another day, too: " << name;
        }
        book.closed = closed;
    }
    // Level 40 is the highest. The book and the game are set together.
    void grow(int levels)
    {
        book.level = std::min(book.level + levels, 40);
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(
            Json::Object { { "level", book.level }, { "keptOpen", "" } });
    }

    // ---- Time, and the cloud

    void startAgain(qint64 pause)
    {
        setClocks(clocks().server.now() + pause);
        if (oneIn(15))
            clocks().device.set(now() + (below(80) - 40) * day);
        restart(oneIn(15) && !phone.safe.isEmpty() ? phone.safe : phone.landed); // safe: what is left after a power cut
    }
    // The promises and the book travel with the copy, as they must describe the same moment as the
    // game's own data.
    Json copy() const
    {
        Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
        copy.set("promised", SaveUtils::GetString("promised"));
        copy.set("book", Quelto::JsonUtil::Serialize(book));
        return copy;
    }
    // Takes over the copy and, with it, the book that belongs to it. The open orders of the shop
    // are left before the data changes, and the restart comes last, so that the game begins from
    // the new data.
    void takeOver(Json copy)
    {
        tell("takes a copy of level", int(copy["mainLineTask"]["level"].toInt()));
        FairBook other = Quelto::JsonUtil::Deserialize<FairBook>(copy["book"].toQString());
        // The fair stays as it is on the phone, so the present book is kept. Only the level and
        // the waiting points follow the copy.
        if (copy["branchTask"].isNull()) { // a copy from before the fair leaves it as it is
            other = book;
            other.level = int(copy["user_level"].toInt());
            other.waiting = 0;
        } else
            other.before = {};
        other.closed.clear();
        copy.set("book", Quelto::JsonUtil::Serialize(other));
        OrderBook::Instance().LeaveGame();
        PlayerFirestoreData::FirestoreDataToLocalData(copy);
        for (const char* name : { "promised", "book" })
            SaveUtils::SetString(name, copy[name].toQString());
        // Runs after the copy's promises are in place, so win() adds a picture only if they lack
        // it.
        for (const auto board : festivalBoards) // a picture that was won stays, even if the copy lacks it
            if (all().value(ChooseSkinSystem::SkinOf(board)))
                win(board);
        restart(phone.now);
    }
};

static QList<int> seedsOfYears()
{
    return qEnvironmentVariableIsSet("VANTOREL_SEED") ? QList { qEnvironmentVariableIntValue("VANTOREL_SEED") }
                                                      : QList { 6, 8, 11 }; // years in which much happens
}
INSTANTIATE_TEST_SUITE_P(Play, FairYear, testing::ValuesIn(seedsOfYears()), testing::PrintToStringParamName());

// Takes one random step after another and compares after each. It stops at the first failure,
// since game and book would only drift further apart.
TEST_P(FairYear, NothingIsLostOrPaidTwice)
{
    const qint64 end = clocks().server.now() + (isWatched ? 365 : 40) * day;
    while (clocks().server.now() < end && !HasFailure()) {
        // The number of cases sets how often a step comes: orders get 4 of 24, the end of the game
        // gets the last 2.
        const int what = below(24);
        SCOPED_TRACE(testing::Message() << "step " << what << " on " << qPrintable(TimeManager::UtcNow().toString()));
        tell("step", what);
        switch (what) {
        case 0 ... 1:
            enter(anyBoard());
            break;
        case 2 ... 4:
            play();
            break;
        case 5 ... 8:
            serve(any(festivalBoards));
            break;
        case 9 ... 11:
            claim();
            break;
        case 12:
            buyLuxury(any(festivalBoards));
            break;
        case 13:
            // Seldom, as each expedition can be finished only once: about one step in 120.
            if (oneIn(5))
                handIn(any(tables.expeditions.keys()));
            break;
        case 14:
            if (oneIn(3))
                buy(anyBoard());
            else if (oneIn(5))
                getLetter();
            break;
        case 15:
            if (!phone.underway.isEmpty())
                phone.Deliver(dice);
            break;
        case 16:
            // Tried at any time, whether or not something is due. The grant in plugIn checks that
            // it was right to pay.
            season().PayConsolation({});
            EXPECT_FALSE(isConsolationDue());
            break;
        case 17:
            if (oneIn(4))
                comeHome();
            break;
        case 18: // what lies in a popup is given
            UISystem::Instance().HideAllUI();
            run(1);
            break;
        case 19: // time passes in play, maybe over an end
            // Up to 15 hours, so some windows end while the game is open.
            setClocks(clocks().server.now() + below(900) * minute);
            if (oneIn(4)) // the phone's own clock may be wrong
                clocks().device.set(now() + (below(80) - 40) * day);
            run(1.1);
            break;
        case 20:
            copies << copy();
            if (oneIn(5))
                grow(1 + below(8));
            break;
        case 21:
            if (oneIn(2))
                tapAbout();
            else if (oneIn(8)) {
                frame();
                // One time in five the copy from before the fair, otherwise one of the last four.
                // With three copies these are 2, 1, 0 and 0 again.
                takeOver(copies[oneIn(5) ? 0 : std::max(0, int(copies.size()) - 1 - below(4))]);
            }
            break;
        default: // the game ends, and begins again later
            // One time in three the game ends right after the last step, without another frame.
            if (!oneIn(3))
                frame();
            // Mostly less than three days, and sometimes up to 39, which passes over whole seasons
            // and festivals.
            startAgain(oneIn(30) ? below(40) * day : below(4000) * minute);
        }
        compare();
        if (oneIn(3))
            frame();
    }

    // Payments that are still on their way have to arrive, or their goods would be missing from
    // the last count.
    while (!phone.underway.isEmpty())
        phone.Deliver(dice);
    frame();
    // Five days are more than the four after which a season is replaced. Coming home and starting
    // again gives the game the chance to clear the bags of closed boards and to pay what it owes.
    // The second visit does the same for what the first one brought.
    for (int visit = 0; visit < 2; ++visit) {
        startAgain(5 * day); // another season begins
        comeHome();
        frame();
        startAgain(0);
        takeOwed();
        compare();
        // Nothing may be owed now but the points that wait for a festival.
        EXPECT_EQ(owed(), (Goods { { { "Points", book.waiting } } }));
    }
}
