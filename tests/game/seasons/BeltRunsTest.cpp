// Runs at Andrew's belt, at random: goods are tapped, dragged and dropped anywhere, also when their plates have long
// gone, more are bought, and the game is killed at any moment. After each step all goods that left the oven are on the
// belt, on the board, served or gone, and the purse agrees with the test's own book. The suite plays some of these
// runs. VANTOREL_SEED plays 10,000 others.
#include "engine/run/Random.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/shell/wallet/Currencies.h"
#include "tests/support/PhoneGame.h"

struct BeltRuns : PhoneGameTest {
    BeltRuns()
    {
        phone.onOffer["battlepassOpen"] = R"({"isOpen": "false"})";
        begin();
        chance().seed(qEnvironmentVariableIntValue("VANTOREL_SEED"));
        Currencies::Instance().Add(CurrencyID::Coins, 1'000'000, "test");
        frame();
        atFirst = held();
    }
    void begin() override
    {
        loadGame();
        connect();
    }
    static int below(int end) { return chance().below(end); }
    static bool oneIn(int n) { return !below(n); }
    static RotateMergeManager& belt() { return RotateMergeManager::Instance(); }
    static qint64 today() { return clocks().server.now() / 86'400'000; }
    static const QList<MergeItemPtr> onTable() { return MergeMapData::Open()->Items().items(); }
    static MergeItemPtr any(const QList<MergeItemPtr>& items)
    {
        return items.value(below(std::max(1, int(items.size()))));
    }
    static BoardCell anyCell() { return { below(7), below(9) }; } // some cells are beside the board

    static int worth(const MergeItemPtr& item) { return 1 << (item->Definition.ChainPosition - 1); }
    static int worthOnTable()
    {
        int all = 0;
        for (const auto& item : onTable())
            all += worth(item);
        return all;
    }
    QList<MergeItemPtr> plates() const
    {
        QList<MergeItemPtr> items;
        for (const auto& plate : run->Plates())
            items << plate.item;
        return items;
    }

    void laid(const MergeItemPtr& item, const BoardEvents& events)
    {
        if (const auto how = events.first().kind; how == BoardEvent::Returned || how == BoardEvent::NoRoom)
            return;
        EXPECT_TRUE(away.contains(item) || onBelt.contains(item)) << "it was laid there before";
        away.removeOne(item);
        onBelt.removeOne(item);
        table += worth(item);
    }
    void pass(double seconds)
    {
        run->Tick(seconds);
        const auto now = plates();
        for (const auto& item : QList(onBelt))
            if (!now.contains(item)) {
                onBelt.removeOne(item);
                away << item;
            }
        for (const auto& item : now)
            if (!onBelt.contains(item)) {
                onBelt << item;
                --oven;
            }
    }
    void merge()
    {
        const auto wanted = run->goalList().mid(run->goalItemIndex());
        for (const auto& item : onTable())
            for (const auto& other : onTable())
                if (item != other && item->CanMergeWith(*other) && !wanted.contains(&item->Definition)) {
                    BoardRules::Drop(item, other->GridPos);
                    return;
                }
    }
    void serve()
    {
        auto item = any(onTable());
        for (const auto& other : onTable())
            if (&other->Definition == run->goalItemDef())
                item = other;
        const bool isWanted = item && &item->Definition == run->goalItemDef() && run->leftTime() > 0;
        EXPECT_EQ(item && run->Deliver(item), isWanted);
        EXPECT_FALSE(item && run->Deliver(item)) << "it is gone";
        if (!isWanted)
            return;
        table -= worth(item);
        if (run->IsWon()) {
            promise({ run->reward() });
            SaveUtils::SetLong("day of the last prize", began);
            ++won;
        }
    }
    void buy()
    {
        if (!Currencies::Instance().Spend(CurrencyID::Coins, run->price(), "quicklyGame"))
            return;
        promise({ { "coins", -run->price() } });
        if (oneIn(2)) {
            run->AddItems();
            oven += run->addItemCount();
        } else {
            run->AddTime();
            oven = std::max(oven, run->addItemCount());
        }
    }
    void compare()
    {
        EXPECT_EQ(worthOnTable(), table);
        EXPECT_EQ(plates(), onBelt);
        EXPECT_EQ(run->leftItemCount(), oven);
        for (const auto& item : onBelt + away)
            EXPECT_FALSE(onTable().contains(item)) << "it is in two places";
        compareAtHome();
    }
    void compareAtHome()
    {
        Goods due = atFirst, all = held();
        due += promised();
        all.remove("Coins_2"); // the day's event gives these when it is over
        EXPECT_EQ(all, due);
    }

    void play()
    {
        const bool isOpen = SaveUtils::GetLong("day of the last prize") < today();
        EXPECT_EQ(belt().IsOpen(), isOpen);
        run = belt().Begin();
        ASSERT_EQ(run != nullptr, isOpen);
        if (!run)
            return;
        began = today();
        table = worthOnTable();
        oven = run->leftItemCount();
        onBelt = away = {};
        MergeItemPtr inHand;
        for (int step = 0; step < 1500 && !run->IsWon() && !HasFailure(); ++step) {
            switch (below(12)) {
            case 0 ... 2:
                pass(chance().unit());
                break;
            case 3 ... 4:
                // One finger in twenty is late, and the plate gone.
                if (const auto item = oneIn(20) ? any(onTable() + away) : any(plates()))
                    laid(item, run->Put(item));
                break;
            case 5:
                if (!inHand)
                    inHand = any(plates());
                else if (oneIn(3))
                    laid(inHand, run->Drop(inHand, anyCell()));
                if (oneIn(3))
                    inHand = nullptr;
                break;
            case 6 ... 8:
                merge();
                break;
            case 9:
                if (const auto item = any(onTable()); item && item->Definition.ChainPosition < 5)
                    BoardRules::Drop(item, anyCell());
                break;
            case 10:
                serve();
                break;
            case 11:
                if (oneIn(run->leftTime() > 0 ? 100 : 4))
                    buy();
                if (oneIn(1000))
                    return leave();
            }
            compare();
        }
        leave();
    }
    void leave()
    {
        if (oneIn(2))
            phone.Land();
        if (oneIn(2))
            return restart(phone.landed);
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::mainLine);
        const int before = worthOnTable();
        run->Tick(5);
        for (const auto& item : plates() + away) { // a last touch comes too late
            run->Put(item);
            run->Drop(item, anyCell());
        }
        EXPECT_EQ(worthOnTable(), before) << "the town's board has nothing to do with it";
    }

    Goods atFirst;
    std::shared_ptr<RotateMergeRun> run;
    qint64 began = 0;
    QList<MergeItemPtr> onBelt, away;
    int table = 0, oven = 0, won = 0;
};

TEST_F(BeltRuns, NothingIsLostDoubledOrPaidTwice)
{
    const int runs = qEnvironmentVariableIsSet("VANTOREL_SEED") ? 10'000 : 60;
    for (int i = 0; i < runs && !HasFailure(); ++i) {
        SCOPED_TRACE(testing::Message() << "run " << i);
        setClocks(clocks().server.now() + (below(40) - 5) * 3'600'000ll); // the clock may go back, too
        play();
        compareAtHome();
    }
    EXPECT_GT(won, runs / 10);
    std::printf("%d of %d were won\n", won, runs);
}
