// Three months of the pass at random. Its player collects the day's goals, claims stages, and buys the pass or gets it
// by post, late or twice. The phone's clock is anything, at times nobody tells the server's, months end in play or
// while the game is closed, an older copy comes from the cloud, and the game is killed at any moment. After each step
// the pass, the square, the purse and the bag must agree with the test's own book. VANTOREL_SEED plays one game alone,
// and tells about it.
#include "app/savegame/PlayerFirestoreData.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/items/RewardText.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/OrderBook.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/support/Owed.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UISystem.h"
#include <random>

using enum RewardLadder::Side;
using PassTable = BattlePassDefinition;

struct PassBook {
    int month = -1;            // since the year 0; -1: none has begun yet
    int points = 0, later = 0; // later: gained after the month's end, or while the date wasn't known
    bool isPaid = false, hasGrandPrize = false;
    int passes = 0, waiting = 0;         // passes: all that were ever given; waiting: those for months to come
    QList<QString> freeGifts, paidGifts; // as they were shown: the gift above the first stage, then the stages
    QList<int> freeTaken, paidTaken;

    void Members(auto& member)
    {
        member("month", month);
        member("points", points);
        member("later", later);
        member("isPaid", isPaid);
        member("hasGrandPrize", hasGrandPrize);
        member("passes", passes);
        member("waiting", waiting);
        member("freeGifts", freeGifts);
        member("paidGifts", paidGifts);
        member("freeTaken", freeTaken);
        member("paidTaken", paidTaken);
    }
    const QList<QString>& Gifts(RewardLadder::Side side) const { return side == Free ? freeGifts : paidGifts; }
    QList<int>& Taken(RewardLadder::Side side) { return side == Free ? freeTaken : paidTaken; }
};

struct ThreeMonths : PhoneGameTest, PassPoints, testing::WithParamInterface<int> {
    static constexpr qint64 minute = 60'000, day = 1440 * minute;
    static constexpr auto letter = "mail_battlepass";
    const bool isWatched = qEnvironmentVariableIsSet("VANTOREL_SEED");
    std::mt19937 dice { uint(GetParam()) };
    PassBook book;
    QList<PassBook> lastBooks; // books of the four months before, latest first; a wrong clock may have made some up
    bool isSetOpen = true;     // whether remote values open the pass
    qint64 serverError = 0;    // milliseconds by which the game's date is wrong, while no server tells the right one
    QList<Json> copies;        // copies in the cloud
    Goods atFirst;

    ThreeMonths()
    {
        phone.Offer({ "daily_goals_week", "daily_goals_1", "daily_goals_2", "daily_goals_3", "daily_goals_4",
            "daily_goals_5", "daily_goals_6", "daily_goals_7" });
        auto stages = Json::parse(catalogue().read("net_config"))["MergeBattlepass"].array();
        for (const char* month : { "1", "4", "7", "10" }) { // these have rewards of their own
            stages[0].set(std::string("Reward_Free") + month, "coins,44");
            stages[1].set(std::string("Reward_Free") + month, "BPDecoration,1");
            stages[2].set(std::string("Reward_Unlock") + month, "gems,55");
        }
        for (Json& stage : stages)
            stage.set("Reward_Unlock5", ""); // May's portrait would be neither in the purse nor in the bag
        setTables(Json::Object { { "MergeBattlepass", stages } });
        setClocks(timeFrom("2026-03-02T10:00:00Z").addMonths(3 * GetParam() % 12).toMSecsSinceEpoch());
        phone.pays = [this] { return !oneIn(5); };
        begin();
        atFirst = all();
        Json old = copy(); // a copy from before the pass
        old.set("battlePass", nullptr);
        old.set("dressUp", nullptr);
        old.set("book", "");
        old.set("lastBooks", "");
        copies << old;
    }
    int below(int end) { return int(dice() % end); }
    bool oneIn(int n) { return !below(n); }
    static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }
    static DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }

    // ---- The book

    void plugIn() override
    {
        PhoneGameTest::plugIn();
        // With the pass, energy would grow while the test counts it.
        Currencies::Instance().isPassPaid = [] { return false; };
        setUpstairs<PassPoints>(this);
        pass().refreshed.listen(nullptr, [this] { lookAtMonth(); });
        for (auto& route : Billing::Instance().purchaseRoutes)
            if (route.saveId == "batterpass")
                route.delivered = [this, deliver = route.delivered](auto& pack) {
                    getPass();
                    deliver(pack);
                };
        for (auto& route : GameManager::Instance().rewardRoutes)
            if (route.takes({ letter, 1 })) {
                route.grant = [this, give = route.grant](auto& reward, auto& season, auto& flight) {
                    for (int i = 0; i < reward.num; ++i)
                        getPass();
                    give(reward, season, flight);
                };
                break;
            }
        book = Quelto::JsonUtil::Deserialize<PassBook>(SaveUtils::GetString("book"));
        lastBooks = Quelto::JsonUtil::Deserialize<QList<PassBook>>(SaveUtils::GetString("lastBooks"));
        beforeLanding().listen(nullptr, [this] {
            noteTapped();
            SaveUtils::SetString("book", Quelto::JsonUtil::Serialize(book));
            SaveUtils::SetString("lastBooks", Quelto::JsonUtil::Serialize(lastBooks));
        });
    }
    void begin() override
    {
        loadGame();
        connect();
        EXPECT_EQ(book.month, isTimeKnown() ? monthNow() : book.month);
    }
    void AddExpByCompleteDailyTask(int points) override // called by the day's goals
    {
        points *= 1 + GetParam() % 3; // some play more than others, and get to the last stage
        book.later += points;
        settle();
        pass().AddExpByCompleteDailyTask(points);
    }

    void getPass()
    {
        ++book.passes;
        ++book.waiting;
        tell("has got a pass, and waiting are", book.waiting);
        settle();
    }
    static bool isTimeKnown() { return TimeManager::IsGetServerUtcSuccess(); }
    static int monthNow(int seconds = 0) // the month now, or so much later
    {
        const QDate today = TimeManager::ServerUtcNow().addSecs(seconds).date();
        return today.year() * 12 + today.month() - 1;
    }
    bool isRunning() const { return isTimeKnown() && book.month == monthNow(); }
    bool isOnSale() const { return isRunning() && book.month == monthNow(60 * 60) && !book.isPaid; }
    int points() const
    {
        const bool isOver = isTimeKnown() && !isRunning();
        return std::min(book.points + (isOver ? 0 : book.later), PassTable::MaxExperience());
    }
    bool isReached(int stage) const { return stage == 0 || PassTable::Find(stage)->allExp <= points(); }
    bool isReady(int stage, RewardLadder::Side side)
    {
        return book.month >= 0 && isReached(stage) && !book.Taken(side).contains(stage)
            && !book.Gifts(side)[stage].isEmpty() && (side == Free || book.isPaid);
    }
    bool isGrandPrizeReady() const
    {
        return book.isPaid && !book.hasGrandPrize && points() == PassTable::MaxExperience();
    }
    static bool isPiece(const QString& gift) { return gift.startsWith("BPDecoration"); }
    void take(int stage, RewardLadder::Side side)
    {
        book.Taken(side) << stage;
        if (const QString& gift = book.Gifts(side)[stage]; !isPiece(gift))
            promise(RewardText::ParseList(gift));
    }
    void takeGrandPrize()
    {
        book.hasGrandPrize = true;
        promise(PassTable::finallyVipReward);
        tell("has got the grand prize");
    }

    void lookAtMonth()
    {
        if (pass().MonthIndex() > 0 && pass().MonthIndex() != book.month % 12 + 1)
            turnMonth();
        settle();
    }
    void turnMonth()
    {
        EXPECT_TRUE(isTimeKnown());
        tell("the month ends, with points", book.points);
        for (const auto side : { Free, Paid })
            for (int stage = 0; book.points > 0 && stage <= PassTable::MaxStage(); ++stage)
                if (isReady(stage, side) && !isPiece(book.Gifts(side)[stage]))
                    take(stage, side);
        if (isGrandPrizeReady())
            takeGrandPrize();
        const PassBook ended = book;
        const auto left = std::ranges::find(lastBooks, monthNow(), &PassBook::month);
        book = left == lastBooks.end() ? PassBook { .month = monthNow() } : *left;
        lastBooks.removeIf([&](auto& one) { return one.month == book.month; });
        if (ended.month >= 0)
            lastBooks.prepend(ended);
        book.later = ended.later;
        book.passes = ended.passes;
        book.waiting = ended.waiting;
        if (lastBooks.size() > 4)
            if (const PassBook oldest = lastBooks.takeLast(); oldest.isPaid && oldest.month > book.month)
                ++book.waiting; // this pass was bought for a month that is still to come
        book.freeGifts.clear();
        book.paidGifts.clear();
        for (int stage = 0; stage <= PassTable::MaxStage(); ++stage) {
            book.freeGifts << RewardText::WriteList({ pass().RewardOf(stage, Free) });
            book.paidGifts << (stage ? RewardText::WriteList({ pass().RewardOf(stage, Paid) }) : "");
        }
    }
    void spendPoints() // once a gift was taken for these points, they don't go to the next month
    {
        if (!isTimeKnown())
            book.points += std::exchange(book.later, 0);
    }
    void settle()
    {
        if (!isRunning())
            return;
        book.points += std::exchange(book.later, 0);
        if (!book.isPaid && book.waiting) {
            book.isPaid = true;
            --book.waiting;
        }
    }

    // ---- What the game says

    static Goods all()
    {
        Goods all = held();
        all["Needle"] += Currencies::Instance().Needle();
        all.Add(RewardText::ParseList(pass().GetSaveDataToFirestore()["owed"].toQString()));
        all.remove("Coins_2"); // the day's event gives these
        return all;
    }
    void compare()
    {
        Goods due = atFirst, has = all();
        due += promised();
        has[letter] += book.passes - PlayerData::Instance().Pay_Orders;
        EXPECT_EQ(has, due);
        EXPECT_EQ(pass().TotalExp(), points());
        EXPECT_EQ(pass().IsPay(), book.isPaid);
        EXPECT_EQ(pass().CanBuy(), isSetOpen && isOnSale());
        if (book.month < 0)
            return;
        for (const auto side : { Free, Paid })
            for (int stage = 0; stage <= PassTable::MaxStage(); ++stage)
                EXPECT_EQ(pass().GetRewardStateInPoint(stage, side) == RewardLadder::Ready, isReady(stage, side))
                    << stage << " on side " << side;
        QList<int> pieces;
        for (const int stage : book.freeTaken)
            if (isPiece(book.freeGifts[stage]))
                pieces << int(pieces.size()) + 1;
        EXPECT_EQ(DressUpManager::Instance().unlockList(), pieces);
    }

    // ---- What the player does

    void tell(const char* what, int how = 0) const
    {
        if (isWatched)
            std::printf("%s  %s %d\n", qPrintable(TimeManager::ServerUtcNow().toString(Qt::ISODate)), what, how);
    }
    void collectGoals()
    {
        for (const auto currency : { CurrencyID::Energy, CurrencyID::Coins, CurrencyID::Gems })
            Currencies::Instance().spent(currency, below(500)); // as if the player had spent so much
        for (int merges = below(300); merges > 0; --merges)
            MergeActionSystem::Instance().merged(MergeLevelType::mainLine);
        promise(goals().Left());
        goals().ClaimLeft();
        for (const auto& goal : QList(goals().Goals()))
            if (goals().TryClaimDailyReward(goal.taskID, {}))
                promise({ goal.taskReward });
    }
    void claim(int stage, RewardLadder::Side side)
    {
        const bool may = isReady(stage, side);
        EXPECT_EQ(pass().TryClaimReward(stage, side, {}), may);
        EXPECT_FALSE(pass().TryClaimReward(stage, side, {}));
        if (!may)
            return;
        spendPoints();
        take(stage, side);
    }
    void claimGrandPrize()
    {
        const bool may = isGrandPrizeReady();
        EXPECT_EQ(pass().TryClaimGrandPrize(), may);
        EXPECT_FALSE(pass().TryClaimGrandPrize());
        if (!may)
            return;
        spendPoints();
        takeGrandPrize();
    }
    void tapAbout() // taps in the pass, or on its offer
    {
        if (!UISystem::Instance().HasUIInShow())
            oneIn(2) ? pass().OpenBPPanel() : pass().OpenBPVipBuyPanel();
        for (int taps = 10; taps > 0; --taps) {
            run(.5);
            const auto orders = phone.orders.size();
            click(QPointF(240 + 300 * below(3), below(2160))); // on both sides of the track, and between them
            EXPECT_TRUE(phone.orders.size() == orders || isOnSale()) << "it would end at once";
            noteTapped();
        }
    }
    void noteTapped()
    {
        for (const auto side : { Free, Paid })
            for (int stage = 0; stage <= PassTable::MaxStage(); ++stage)
                if (pass().GetRewardStateInPoint(stage, side) == RewardLadder::Taken
                    && !book.Taken(side).contains(stage)) {
                    tell("taps on stage", stage);
                    EXPECT_TRUE(isReady(stage, side)) << stage;
                    spendPoints();
                    take(stage, side);
                }
        if (pass().GetGrandPrizeRewardState() == RewardLadder::Taken && !book.hasGrandPrize) {
            EXPECT_TRUE(isGrandPrizeReady());
            spendPoints();
            takeGrandPrize();
        }
    }
    void buy() // a player who is sure taps until the store answers
    {
        phone.asked = pass().Pack();
        for (int taps = 1 + below(3); taps > 0 && pass().CanBuy(); --taps)
            Billing::Instance().TryMakePurchase(pass().Pack(), {});
    }
    void getLetter()
    {
        const MergeRewardItem passes { letter, 1 + below(2) };
        promise({ passes });
        if (oneIn(2))
            GameManager::Instance().GiveRewardItem({ passes }, "mail", RewardPopup());
        else
            GameManager::Instance().GiveRewardItem(passes, "mail", QPointF());
    }
    void comeHome()
    {
        if (pass().IsNewMonth())
            pass().WelcomeMonth();
        EXPECT_FALSE(pass().IsNewMonth());
    }

    // ---- Time, and the cloud

    qint64 time() const { return clocks().server.now() - serverError; } // the true time
    // The phone's own clock is wrong at times. Without a network the game knows no other clock.
    void turnPhoneClock() { clocks().device.set(isTimeKnown() ? time() + (below(80) - 40) * day : -1e12); }
    void setClocksForStart(bool isOnline)
    {
        const qint64 now = time();
        serverError = !isOnline || oneIn(20) ? (below(80) - 40) * day : 0;
        clocks().server.set(now + serverError);
        clocks().device.set(isOnline ? now : -1e12);
    }
    void hearTime()
    {
        setClocksForStart(true);
        Quelto::ServerClock::Instance().RequestTime();
        loop().run(40, 1);
        EXPECT_EQ(book.month, monthNow());
    }
    void startAgain(qint64 pause, bool isOnline)
    {
        clocks().server.set(clocks().server.now() + pause);
        setClocksForStart(isOnline);
        isSetOpen = !oneIn(10);
        phone.onOffer["battlepassOpen"] = QString(R"({"isOpen": "%1"})").arg(isSetOpen ? "true" : "false");
        restart(oneIn(15) && !phone.safe.isEmpty() ? phone.safe : phone.landed); // safe: what is left after a power cut
    }

    Json copy() const
    {
        Json copy = Json::parse(PlayerFirestoreData::LocalToFirestoreJson().toUtf8());
        copy.set("promised", SaveUtils::GetString("promised"));
        copy.set("book", Quelto::JsonUtil::Serialize(book));
        copy.set("lastBooks", Quelto::JsonUtil::Serialize(lastBooks));
        return copy;
    }
    void takeOver(const Json& copy)
    {
        OrderBook::Instance().LeaveGame();
        PlayerFirestoreData::FirestoreDataToLocalData(copy);
        for (const char* name : { "promised", "book", "lastBooks" })
            SaveUtils::SetString(name, copy[name].toQString());
        restart(phone.now);
    }
};

static QList<int> seedsOfMonths()
{
    return qEnvironmentVariableIsSet("VANTOREL_SEED") ? QList { qEnvironmentVariableIntValue("VANTOREL_SEED") }
                                                      : QList { 1, 2, 3, 4 };
}
INSTANTIATE_TEST_SUITE_P(Play, ThreeMonths, testing::ValuesIn(seedsOfMonths()), testing::PrintToStringParamName());

TEST_P(ThreeMonths, NothingIsLostOrPaidTwice)
{
    const qint64 end = time() + 92 * day;
    while (time() < end && !HasFailure()) {
        const int what = below(25);
        SCOPED_TRACE(
            testing::Message() << "step " << what << " on " << TimeManager::ServerUtcNow().toString().toStdString());
        tell("step", what);
        switch (what) {
        case 0 ... 5:
            collectGoals();
            break;
        case 6 ... 9:
            claim(below(PassTable::MaxStage() + 1), oneIn(2) ? Free : Paid);
            break;
        case 10: // claims all there is
            for (int stage = 0; stage <= PassTable::MaxStage(); ++stage)
                for (const auto side : { Free, Paid })
                    claim(stage, side);
            break;
        case 11:
            claimGrandPrize();
            break;
        case 12:
            buy();
            break;
        case 13:
            if (!phone.underway.isEmpty())
                phone.Deliver(dice);
            break;
        case 14:
            if (oneIn(10))
                getLetter();
            break;
        case 15:
            comeHome();
            break;
        case 16: // what lies in a popup is given
            UISystem::Instance().HideAllUI();
            run(1);
            break;
        case 17:
            if (!isTimeKnown())
                hearTime();
            break;
        case 18 ... 19: // time passes in play, maybe over the month's end
            clocks().server.set(clocks().server.now() + below(900) * minute);
            turnPhoneClock();
            run(1.1);
            break;
        case 20:
            copies << copy();
            break;
        case 21:
            if (oneIn(15)) {
                frame();
                takeOver(copies[oneIn(4) ? 0 : below(int(copies.size()))]);
            }
            break;
        case 22:
            tapAbout();
            break;
        default: // the game ends, and begins again later
            if (!oneIn(3))
                frame();
            startAgain(oneIn(30) ? below(40) * day : below(2000) * minute, !oneIn(5));
        }
        compare();
        if (oneIn(3))
            frame();
    }

    phone.pays = [] { return true; };
    while (!phone.underway.isEmpty())
        phone.Deliver(dice);
    frame();
    for (int month = 0; month < 2; ++month) {
        startAgain(32 * day, true);
        comeHome();
        frame();
        startAgain(0, true);
        takeOwed();
        compare();
        EXPECT_TRUE(owed().isEmpty());
    }
    EXPECT_EQ(PlayerData::Instance().Pay_Orders, phone.orders.size());
}
