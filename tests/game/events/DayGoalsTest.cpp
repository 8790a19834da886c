// The day's goals, over midnight and weeks, and whatever comes from afar or ends the game meanwhile.
#include "app/start/GameData.h"
#include "base/TimeManager.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/shell/wallet/Currencies.h"
#include "tests/game/mainline/Mainline.h"

struct DayGoalsTest : MainlineTest {
    DayGoalsTest()
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", 12 } });
        startAt("2026-01-06T10:00:00Z");
    }
    static void setClock(const QString& time)
    {
        const qint64 now = timeFrom(time).toMSecsSinceEpoch();
        clocks().device.set(now);
        clocks().server.set(now);
    }
    void startAt(const QString& time)
    {
        setClock(time);
        start();
    }
    void start()
    {
        restartGame([&] {
            restart();
            phone().settings.Set("remoteConfig", remote);
        });
        loop().startSteps(nullptr, InitActivity);
        run(.1);
    }
    Json remote = Json::Object(); // from the next start on
    static DailyTaskSystem& goals() { return DailyTaskSystem::Instance(); }
};

TEST_F(DayGoalsTest, First)
{
    ASSERT_TRUE(goals().IsDailyTaskOpen());
    ASSERT_FALSE(goals().Goals().isEmpty());
    for (auto& goal : goals().Goals())
        qInfo() << goal.taskID << goal.taskReward.name << goal.taskReward.num;
    Currencies::Instance().Spend(CurrencyID::Energy, 60, "test");
    EXPECT_EQ(goals().GetDailyTaskState("energy"), DailyTaskSystem::CanClaim);
    EXPECT_TRUE(goals().TryClaimDailyReward("energy", {}));
    EXPECT_FALSE(goals().TryClaimDailyReward("energy", {}));
    qInfo() << SaveUtils::GetString("SaveKey_DailyTaskData");
    start();
    EXPECT_EQ(goals().GetDailyTaskState("energy"), DailyTaskSystem::Claimed);
}
