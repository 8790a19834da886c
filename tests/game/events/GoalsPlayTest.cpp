// A player who plays when there is energy, and collects the goals that are reached. There are no refills: only a full
// bar in the morning, and what grows back.
#include "base/TimeManager.h"
#include "engine/run/Random.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/shop/goods/ShopSystem.h"
#include "tests/support/Mainline.h"
#include "tests/support/OrderPlayer.h"

struct GoalsPlay : MainlineTest {
    static DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }

    static void buySomething(CurrencyID currency) // buys the cheapest thing there is
    {
        auto& shop = ShopSystem::Instance();
        std::optional<std::pair<ShopTag, ShopPack>> best;
        for (const auto& [shelf, packs] :
            { std::pair(ShopTag::daily, shop.DailyGoods()), { ShopTag::boxpack, shop.boxPackDataList() } })
            for (const auto& pack : packs)
                if (pack->currencyID == currency && !pack->IsSoldOut()
                    && Currencies::Instance().CanAfford(currency, pack->cost)
                    && (!best || pack->cost < best->second->cost))
                    best = { shelf, pack };
        if (best)
            shop.BuyShopItem(best->first, best->second, {});
    }

    static void lookAtGoals()
    {
        for (const auto& goal : QList(goals().Goals())) {
            if (goal.ishide > goals().GetShowDailyIndex() || goals().TryClaimDailyReward(goal.taskID, {}))
                continue;
            const bool isOpen = goals().GetDailyTaskState(goal.taskID) == DailyTaskSystem::InProgress;
            if (isOpen && goal.taskType == dailyTaskType::spendCoin)
                buySomething(CurrencyID::Coins);
            else if (isOpen && goal.taskType == dailyTaskType::spendGem)
                buySomething(CurrencyID::Gems);
        }
    }
};

// "build/t_game_events --gtest_filter=GoalsPlay.*" prints the days.
TEST_F(GoalsPlay, TwoVisitsOpenTheChestAndADayIsEnoughForAllFromFirstToLastLevel)
{
    // Energy: the bar is full twice, and a little grows back meanwhile; or it is full four times.
    constexpr int twoVisits = 210, ordinaryDay = 400;
    chance().seed(1);
    setClocks("2026-01-05T08:00:00Z");
    goals().TryInitSystem();

    struct {
        QDate date;
        // Energy spent until the chest was opened, and until all goals were collected.
        int energy = 0, chest = 0, all = 0;
    } day;
    int days = 0;
    Currencies::Instance().spent.listen(
        nullptr, [&](CurrencyID currency, int cost) { day.energy += currency == CurrencyID::Energy ? cost : 0; });

    OrderPlayer player(0);
    player.between = [&] {
        if (const QDate today = TimeManager::ServerUtcNow().date(); today != day.date) {
            if (day.energy >= ordinaryDay) {
                ++days;
                const auto when = day.date.toString("ddd d MMM, level ") + QString::number(line().curLevelIndex());
                std::printf("%-22s energy %4d  chest %4d  all %4d\n", qPrintable(when), day.energy, day.chest, day.all);
                EXPECT_GT(day.chest, 50) << "it takes a little: " << when.toStdString();
                EXPECT_LE(day.chest, twoVisits) << when.toStdString();
                EXPECT_GT(day.all, twoVisits) << "there is something for who stays: " << when.toStdString();
                EXPECT_LE(day.all, ordinaryDay) << when.toStdString();
            }
            day = { today };
            run(.1); // as if the game were opened again
            ShopSystem::Instance().TryRefreshAllData();
        }
        if (!goals().IsDailyTaskOpen())
            return;
        lookAtGoals();
        if (goals().TryClaimStageReward({}))
            day.chest = day.energy;
        if (!day.all && goals().GetLeftTaskCount() == 0)
            day.all = day.energy;
    };
    while (!line().IsCompleteAllChapter())
        player.PlayLevel();
    EXPECT_GT(days, 10);
}
