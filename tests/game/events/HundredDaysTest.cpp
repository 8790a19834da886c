// A hundred and twenty days with events, at random: days are skipped, midnight comes in play or while a popup waits,
// the phone's clock is anything, the server's is set back at times, and the game is killed at any moment. At the end
// every gift was given once: the player has what was promised.
#include "app/start/ActivitySystemOpenConfig.h"
#include "game/ads/AdManager.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/events/cyclegift/CycleGiftChain.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/signin/DressNpcManager.h"
#include "game/events/signin/SignInSystem.h"
#include "game/items/RewardText.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/core/data/JsonUtil.h"
#include "tests/game/events/Today.h"
#include "tests/support/PhoneGame.h"
#include "ui/panels/UISystem.h"
#include <random>

// Plays random days and keeps books beside the game: what a claim, payment or start should bring
// is booked with promise() under a reason that may occur once. The books lie in SaveUtils, next to
// the game's own records, so they must survive restarts and kills in step with them. begin() books
// what a new start owes, the helpers note a gift before they claim it, and the first test ends by
// comparing the player's goods with those at first plus those promised. The second test leaves the
// books aside and steps the clocks to just before and just after each countdown's end.
struct HundredDays : PhoneGameTest, testing::WithParamInterface<int> {
    HundredDays()
    {
        phone.Offer({ "activity_cyclegift2", "activity_cyclegift3", "activity_cyclegift4", "daily_goals_week" });
        for (int day = 1; day <= 7; ++day)
            setGoals(day, day);
        // Called here because a base class's constructor could not reach this override.
        begin();
    }

    void begin() override
    {
        loadGame();
        connect();
        Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
        // Another type than the one noted means that a new event has begun, so the counter goes
        // up. With the counter at 5, eventName(0) is "event 5" and eventName(-1) the one before
        // it.
        if (const int today = int(event().Daily_Type()); today != SaveUtils::GetInt("event's board")) {
            SaveUtils::SetInt("event's board", today);
            SaveUtils::SetInt("event", SaveUtils::GetInt("event") + 1);
            // The note was written while the previous event ran, about the one before that. If
            // event 4 was owed while event 5 ran, the counter now says 6, and 6 - 2 names event 4
            // again.
            if (const auto owed = SaveUtils::GetString("owed by the last event"); !owed.isEmpty())
                // Nobody has fetched these gifts for a whole day: they come by themselves.
                promise(RewardText::ParseList(owed), eventName(-2));
        }
        // The debt is noted right before a landing, so that the note and the state it describes
        // land together and begin() finds them in step after a kill.
        beforeLanding().listen(nullptr, [] { SaveUtils::SetString("owed by the last event", owedByLastEvent()); });

        const auto& season = BranchSystem::Instance(); // this player never plays a season, and is consoled for each
        if (const int board = int(season.Board()); board != SaveUtils::GetInt("season's board")) {
            SaveUtils::SetInt("season's board", board);
            SaveUtils::SetBool("season owes", false);
        }
        // The flag keeps the consolation from being booked again at each start while it waits to
        // be fetched. A new board clears the flag above, since a new season owes anew.
        if (season.HasConsolation() && !SaveUtils::GetBool("season owes")) {
            SaveUtils::SetBool("season owes", true);
            promise(BranchSystem::GuaranteedRewards(), nextReason("season"));
        }
    }

    static DailyActiveSystem& event() { return DailyActiveSystem::Instance(); }
    static DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }
    static SignInSystem& signIn() { return SignInSystem::Instance(); }
    static QString eventName(int offset) { return QString("event %1").arg(SaveUtils::GetInt("event") + offset); }

    // ---- The books

    static void promise(const Rewards& rewards, const QString& reason)
    {
        // Reasons are compared with all that were booked before, so a second payment for the same
        // one fails here, at once, and not just in the sum at the end.
        const QStringList before = SaveUtils::GetNames("reasons");
        EXPECT_FALSE(before.contains(reason)) << reason.toStdString() << " pays twice";
        SaveUtils::SetNames("reasons", before + QStringList { reason });
        // Each reward is a copy that may be changed for the books. They know coins under one
        // spelling, so both must add up under the same key.
        for (auto reward : rewards) {
            if (reward.name.startsWith("DressNpc_"))
                // An outfit that the player has already adds nothing.
                reward.num = 1 - int(promised().value(reward.name));
            else if (reward.name == "Coins")
                reward.name = "coins";
            // The base's promise() has to be named in full, since the one here hides it. Rewards
            // are booked one by one, so that an outfit that comes twice in one list counts 1 and
            // then 1 - 1 = 0.
            PhoneGameTest::promise({ reward });
        }
    }
    static Goods owned()
    {
        // Outfits are added to the base's goods as one piece each, and outfit 0 is skipped. A name
        // that is missing from this list would have its outfits promised but not found.
        Goods all = PhoneGameTest::owned();
        for (const char* name : { "Rozez", "Lily", "George", "Max", "Victoria" })
            for (const int outfit : DressNpcManager::Instance().GetNpcGetSkinList(name))
                if (outfit)
                    all[QString("DressNpc_%1_%2").arg(name).arg(outfit)] = 1;
        return all;
    }

    // ---- The day's event

    static QString owedByLastEvent()
    {
        using enum DailyActiveSystem::DayEnd;
        // An empty text stands for no debt. If the target was reached the event's own rewards are
        // owed, with any other end the guaranteed ones.
        const auto end = event().LastDay();
        return end == None
            ? ""
            : RewardText::WriteList(end == Reached ? event().LastRewardList() : DailyActiveSystem::GuaranteedRewards());
    }
    static void handIn(bool byCard)
    {
        const auto type = event().Daily_Type();
        // Noted before anything is handed in, so that the books hold what was on show beforehand.
        const Rewards gifts = event().ItemRewardList();
        const auto orders = event().Open(type);
        const bool isTargetMet = event().IsTargetMet();
        if (isTargetMet)
            event().TargetReached(type);
        // Without a card, or when there is no order to complete, the gifts are asked for directly.
        // Both ways must pay the same gifts, and just one of them may pay.
        const bool paid
            = byCard && !orders.isEmpty() ? event().CompleteTask(type, orders[0].id).has_value() : event().HandIn();
        // For two bools this says that payment implies a met target. The reverse may fail: the
        // target can be met and the gifts already taken.
        EXPECT_LE(paid, isTargetMet);
        if (paid)
            promise(gifts, eventName(0));
        // The second attempt is made only after a payment, and must be refused.
        EXPECT_FALSE(paid && event().HandIn());
    }
    static void lookAfterLastEvent() // as the menu does
    {
        // Read before PayLastDay(), because the debt is worked out from the state which that call
        // settles.
        const QString owed = owedByLastEvent();
        event().PayLastDay({ .isAddWait = true });
        if (!owed.isEmpty())
            promise(RewardText::ParseList(owed), eventName(-1));
        // Nothing is booked for this second call, so if it paid again the final sum would be too
        // high.
        event().PayLastDay({});
        // begin() has booked the consolation already; booking it here as well would count it
        // twice.
        BranchSystem::Instance().PayConsolation({});
    }

    // ---- The day's goals

    const Json remote = remoteValues();
    // For example, setGoals(3, 5) offers day 5's goals as those of day 3, and setGoals(3, 0)
    // offers a lone brace that no parser can finish.
    void setGoals(int day, int like) // `like`: the day whose goals are copied; 0: damaged goals
    {
        phone.onOffer[QString("daily_goals_%1").arg(day)]
            = like ? QString::fromStdString(remote["daily_goals_" + std::to_string(like)].write()) : "{";
    }
    // A clock that is set back may bring the same date again, and new goals with it: so days are counted as they turn.
    static QString countedDay(const QString& what, const QDateTime& end)
    {
        // The end is stored even when it lies earlier, so the way forward counts again. Ends on
        // Monday, Tuesday, Monday and Tuesday give the numbers 1, 2, 2 and 3.
        if (end.toSecsSinceEpoch() > SaveUtils::GetLong(what + "'s end"))
            SaveUtils::SetInt(what, SaveUtils::GetInt(what) + 1);
        SaveUtils::SetLong(what + "'s end", end.toSecsSinceEpoch());
        return QString("%1 %2: ").arg(what).arg(SaveUtils::GetInt(what));
    }
    static QString goalsDay() { return countedDay("goals of day", goals().DayEnd()); }
    static QString goalsWeek() { return countedDay("goals of week", goals().GetWeekEndTime()); }
    static void claimGoals()
    {
        // Both names are fixed before the first claim, so that everything claimed in this call is
        // booked under the same day and week.
        const QString day = goalsDay(), week = goalsWeek();
        const Rewards left = goals().Left();
        goals().ClaimLeft();
        if (!left.isEmpty())
            promise(counted(left), "what was left before " + day);
        // The loop runs over a copy, as claiming may change the game's own list meanwhile. Goals
        // that can't be claimed return false and aren't booked.
        for (const auto& goal : QList(goals().Goals()))
            if (goals().TryClaimDailyReward(goal.taskID, {}))
                promise({ goal.taskReward }, day + goal.taskID);
        const auto chest = goals().StageReward();
        if (goals().TryClaimStageReward({}))
            promise({ chest }, day + "chest");
        for (const auto& [score, reward] : QList(goals().WeekRewards()))
            if (goals().TryClaimWeekReward(score, {}))
                promise({ reward }, week + QString::number(score));
    }

    // ---- Signing in

    static Json signInData() { return Json::parse(signIn().GetSaveDataToFirestore().toQString().toUtf8()); }
    // The cycle's index keeps equal days apart: day 3 of cycle 2 is booked as "sign-in 2, day 3".
    static QString cycle() { return "sign-in " + signInData()["cycleIndex"].toQString(); }
    static Rewards counted(Rewards rewards) // without endless energy, since time can't be counted here
    {
        rewards.removeIf([](auto& reward) { return reward.IsInfiniteEnergyTime(); });
        return rewards;
    }
    static void claimDay(int day)
    {
        // ChickClaimPassReward() is true for what has been claimed, with true asking for the free
        // gift and false for the VIP's. So isFree and isVip mean that this part can still be had.
        const bool isFree = !signIn().ChickClaimPassReward(day, true),
                   isVip = signIn().IsVip() && !signIn().ChickClaimPassReward(day, false);
        const Rewards free = signIn().FreeRewards(day), vip = signIn().VipRewards(day);
        const bool isReached = day <= signIn().curDay();
        // One call claims both parts. It must succeed exactly when the day has come and at least
        // one part is open, so a day taken without VIP can be claimed again after VIP is bought.
        EXPECT_EQ(signIn().TryClaimReward(day), isReached && (isFree || isVip));
        if (isReached && isFree)
            promise(free, QString("%1, day %2").arg(cycle()).arg(day));
        if (isReached && isVip)
            promise(counted(vip), QString("%1, VIP day %2").arg(cycle()).arg(day));
    }
    static void claimLost() // claims all that a VIP hasn't taken in past cycles
    {
        // The list is a JSON text inside the record, and each of its entries is again a text of
        // rewards. It has to be read before the claim below empties it.
        Rewards lost;
        for (const QString& rewards :
            Quelto::JsonUtil::Deserialize<QStringList>(signInData()["lostRewardList"].toQString()))
            lost << RewardText::ParseList(rewards);
        signIn().ChickClaimLostReward();
        if (!lost.isEmpty())
            promise(counted(lost), "what was left before " + cycle());
    }

    // ---- Chains of gifts

    void takeGift(CycleGiftChain& chain)
    {
        if (!chain.IsOpen())
            return;
        const int index = chain.CurrentIndex();
        const auto& pack = chain.Packs()[index];
        const Rewards gifts = chain.RewardsOf(index);
        // Bought gifts aren't booked here but in deliver(), when the payment arrives. For a film,
        // index, gifts and end are captured when it starts, as the chain may have changed by the
        // time it is over.
        if (pack.price == CycleGiftPack::Money) {
            if (!chain.MoveOnPaid(index))
                buy(chain.ForSale(index));
        } else if (pack.price == CycleGiftPack::Advert)
            AdManager::Instance().PlayAd({}, ADTag::cycle_gift, [=, &chain, end = chain.GetEndTime()] {
                chain.Give(index, gifts, end); // the gifts also come after midnight, or when the chain has moved on
                promise(gifts, nextReason("film"));
            });
        else if (chain.Take(index)) {
            EXPECT_FALSE(chain.CanBuy(index));
            promise(gifts, nextReason("gift"));
            // A price is booked as a negative promise; a pack that costs 0 leaves the sum as it
            // is.
            promise({ { "gems", -pack.cost } }, nextReason("price"));
        }
    }
    // For gifts that may rightly come many times: "film 1", "film 2" and so on. Such reasons are
    // new by design, so a doubled gift of this kind shows in the final sum instead.
    static QString nextReason(const QString& kind)
    {
        SaveUtils::SetInt(kind, SaveUtils::GetInt(kind) + 1);
        return QString("%1 %2").arg(kind).arg(SaveUtils::GetInt(kind));
    }
    void endFilm(bool isWatched)
    {
        // The film is taken out of the phone, so it can end just once, and without one nothing is
        // called. A film that was broken off is closed without the reward callback, hence nothing
        // is booked for it.
        const QString film = std::exchange(phone.film, {});
        if (film.isEmpty())
            return;
        phone.callback("onAdShow", "2|" + film);
        if (isWatched)
            phone.callback("onReceiveReward", "0|1|" + film);
        phone.callback("onVideoAdClosed", film);
    }

    // ---- The store

    void buy(const PayPackDefinition& pack)
    {
        phone.asked = pack;
        Billing::Instance().TryMakePurchase(pack, {});
    }
    void deliver()
    {
        // There must be a payment underway; the callers check that.
        const QString text = phone.underway.takeFirst();
        const int before = PlayerData::Instance().Pay_Orders;
        const bool wasVip = signIn().IsVip();
        phone.callback("onPaymentMerchantWithPayload", text);
        // An unchanged count means that the game didn't accept the payment, so nothing may be
        // booked.
        if (PlayerData::Instance().Pay_Orders == before)
            return;
        const auto& order = *std::ranges::find(phone.orders, text.section('|', -1), &Phone::Order::token);
        // If this order makes the player a VIP, the later items are claimed day by day and booked
        // in claimDay() or claimLost(). Otherwise they are due at once, and are booked here with
        // the rest.
        const bool isNowVip = signIn().IsVip() && !wasVip;
        promise(
            order.pack.RewardItems + (isNowVip ? Rewards() : counted(order.pack.LaterItems)), "order " + order.token);
    }
};
// The parameter is the seed: each test runs with 0 to 11, and a failing number plays the same days
// again.
INSTANTIATE_TEST_SUITE_P(, HundredDays, testing::Range(0, 12));

TEST_P(HundredDays, EveryGiftIsGivenOnce)
{
    std::mt19937 dice(GetParam());
    // Gives 0 to end - 1, so end must be above 0. The plain remainder is used since the
    // generator's numbers are fixed by the standard, while those of the library's distributions
    // are not.
    const auto below = [&](int end) { return int(dice() % end); };
    const auto oneIn = [&](int n) { return !below(n); };
    phone.pays = [&] { return !oneIn(5); };
    constexpr qint64 minute = 60'000, day = 1440 * minute;
    const qint64 firstDay = clocks().server.now();
    const Goods atFirst = owned();

    // The server's clock decides, so days that are set back are played again and the number of
    // steps varies.
    while (clocks().server.now() < firstDay + 120 * day) {
        // Called at each step, even if nothing is claimed, so that countedDay() sees the days and
        // weeks turn.
        goalsDay();
        goalsWeek();
        // Of 19 equally likely numbers, 18 falls to the default, which ends the game. Goals and
        // chains have two numbers each and come twice as often.
        switch (below(19)) {
        case 0:
            Currencies::Instance().spent(CurrencyID(below(3)), below(1500)); // as if the player had spent so much
            break;
        case 1:
            for (int merges = below(400); merges > 0; --merges)
                MergeActionSystem::Instance().merged(MergeLevelType::mainLine);
            break;
        case 2:
            fulfilToday();
            break;
        case 3:
            handIn(oneIn(2));
            break;
        case 4:
            lookAfterLastEvent();
            break;
        case 5:
        case 6:
            claimGoals();
            break;
        case 7:
            claimDay(1 + below(7));
            break;
        case 8:
            claimLost();
            break;
        case 9:
            if (oneIn(4))
                buy(signIn().VipPack());
            break;
        case 10:
            if (!phone.underway.isEmpty())
                deliver();
            break;
        case 11:
            UISystem::Instance().HideAllUI(); // what lies in a popup is given
            break;
        case 12: // time passes in play, maybe over midnight
            clocks().server.set(clocks().server.now() + below(600) * minute);
            run(1.1);
            break;
        case 13:
            // The phone is 36 hours behind to 35 hours ahead of the server.
            clocks().device.set(clocks().server.now() + (below(72) - 36) * 60 * minute);
            break;
        case 14:
            run(below(30) / 10.);
            break;
        case 15:
        case 16:
            takeGift(*CycleGiftChain::All()[below(3)]);
            break;
        case 17:
            endFilm(!oneIn(4));
            break;
        default: // the game ends, and begins again on another day, or an earlier one
            const bool isKilled = oneIn(2);
            // The frame lets the last saves land. A killed game goes without it and loses what
            // hasn't landed, gifts and books alike.
            if (!isKilled)
                frame();
            // One pause in twelve goes back by up to 33 hours. Of the others, one in thirty skips
            // up to 39 days, and the rest last up to 50 hours, so often a date or two are passed.
            const qint64 pause = oneIn(12) ? -below(2000) * minute : oneIn(30) ? below(40) * day : below(3000) * minute;
            clocks().server.set(clocks().server.now() + pause);
            setGoals(1 + below(7), below(8));
            restart(phone.landed);
        }
        // In the other two thirds of the steps the next action falls into the same frame, so a
        // kill can undo several at once.
        if (oneIn(3))
            frame();
    }

    // Payments still on their way must arrive before the reckoning, or paid orders would be
    // missing from both sides.
    while (!phone.underway.isEmpty())
        deliver();
    frame();
    clocks().device.set(clocks().server.now() + 10 * day); // whatever season there was, it is over
    restart(phone.landed);                                 // maybe on a new day
    lookAfterLastEvent();
    frame();
    restart(phone.landed); // what was still owed is given
    Goods due = atFirst;
    due += promised();
    // Equality finds both kinds of error: a gift that was lost and one that came twice.
    EXPECT_EQ(owned(), due);
    const QStringList reasons = SaveUtils::GetNames("reasons");
    // The current event may still be open, so the check starts with the one before it. promise()
    // has seen to it that none paid twice; here each must have paid at all.
    for (int past = SaveUtils::GetInt("event") - 1; past > 0; --past)
        EXPECT_TRUE(reasons.contains(QString("event %1").arg(past))) << "nothing came for event " << past;
}

// What a countdown says comes true: until then everything stays, and after it the next event, goals or week are there.
TEST_P(HundredDays, CountdownsTellTheTruth)
{
    std::mt19937 dice(GetParam());
    constexpr qint64 second = 1000, minute = 60 * second;
    for (int visit = 0; visit < 15; ++visit) {
        clocks().server.set(clocks().server.now() + qint64(dice() % 4000) * minute);
        // The cast comes before the subtraction, because the dice are unsigned and 0 - 36 would
        // wrap around to a huge number.
        clocks().device.set(clocks().server.now() + (qint64(dice() % 72) - 36) * 60 * minute);
        if (dice() % 2) { // the other half plays on over midnight
            frame();
            restart(phone.landed);
        }
        run(1.1);
        // Half of the visits leave the event untouched, so its end must hold with and without a
        // score.
        if (dice() % 2)
            event().AddScore(event().Daily_Type(), 1);
        frame();

        const auto today = event().Daily_Type();
        const qint64 eventEnd = event().End().toMSecsSinceEpoch();
        if (eventEnd > clocks().server.now()) { // if the event's end is past, any start brings the next one
            // Five seconds before the end even a new start must keep the event; one second after
            // it, a start must bring another type.
            clocks().server.set(eventEnd - 5 * second);
            restart(phone.landed);
            EXPECT_EQ(event().Daily_Type(), today);
            clocks().server.set(eventEnd + second);
        }
        restart(phone.landed);
        EXPECT_NE(event().Daily_Type(), today);

        const auto goalsEnd = goals().DayEnd(), weekEnd = goals().GetWeekEndTime();
        // From here on there is no restart: the game itself has to notice the turn. After 1.1
        // seconds 1.9 are left, and after 3 more the end is 1.1 seconds past.
        clocks().server.set(goalsEnd.toMSecsSinceEpoch() - 3 * second);
        run(1.1);
        EXPECT_EQ(goals().DayEnd(), goalsEnd);
        EXPECT_EQ(goals().GetWeekEndTime(), weekEnd);
        run(3);
        EXPECT_EQ(goals().DayEnd(), goalsEnd.addDays(1));
        // A week that ends later than this day stays as it is. If it ends together with the day,
        // the next one ends seven days on.
        EXPECT_EQ(goals().GetWeekEndTime(), weekEnd > goalsEnd ? weekEnd : weekEnd.addDays(7));
        frame();
    }
}
