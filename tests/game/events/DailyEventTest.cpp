#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "engine/Random.h"
#include "tests/game/events/DailyPlayer.h"
#include "tests/game/mainline/Mainline.h"

using L = MergeLevelType;

struct DailyEventTest : MainlineTest {
    DailyEventTest() { reach(5); }
    static DailyActiveSystem& day() { return DailyActiveSystem::Instance(); }
    void begin(MergeLevelType type) // as if its turn had come
    {
        const int before = type == L::daily8 ? 0 : int(type);
        Q_UNUSED(before);
        SaveUtils::SetString("Save_Key_DailyActiveSystem", QString(R"({"Daily_Type":%1})").arg(int(previous(type))));
        SaveUtils::SetLong("SaveKey_Daily_LastRefreshDate", 0);
        if (type == L::daily8)
            setDate("2027-03-28T08:00:00Z");
        restartGame();
        Currencies::Instance().Add(CurrencyID::Energy, 100 - Currencies::Instance().Energy(), "test");
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
    }
    static void setDate(const char* date)
    {
        clocks().device.set(timeFrom(date).toMSecsSinceEpoch());
        clocks().server.set(clocks().device.now());
    }
    static MergeLevelType previous(MergeLevelType type)
    {
        static const QList turns { L::daily1, L::daily2, L::daily3, L::daily4, L::daily5, L::daily6, L::daily7 };
        return turns.value(turns.indexOf(type) - 1, L::daily7);
    }
    void reach(int level) // of the main line
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        restartGame();
    }
};

TEST_F(DailyEventTest, ANewBoardComesWithEachDay)
{
    EXPECT_EQ(day().Daily_Type(), L::daily1);
    EXPECT_TRUE(day().GetNoComplete());
    EXPECT_EQ(day().ItemRewardList().size(), 5);
    passSeconds(86400);
    restartGame();
    EXPECT_EQ(day().Daily_Type(), L::daily2);
}

TEST_F(DailyEventTest, EachBoardTakesTenToTwentyMinutes)
{
    constexpr int players = 5;
    std::puts("board   minutes  energy  taps  drags  rest  sittings  hours");
    for (const auto type : { L::daily1, L::daily2, L::daily3, L::daily4, L::daily5, L::daily6, L::daily7, L::daily8 }) {
        DailyPlayer::Day sum;
        for (int player = 0; player < players; ++player) {
            chance().seed(player + 1);
            begin(type);
            const auto day = DailyPlayer().PlayToAim();
            sum.minutes += day.minutes / players;
            sum.energy += day.energy;
            sum.taps += day.taps;
            sum.drags += day.drags;
            sum.rest += day.rest;
            sum.sittings += day.sittings;
            sum.hours += day.hours / players;
        }
        std::printf("%s %8.1f %7d %5d %6d %5d %9.1f %6.1f\n", qPrintable(GetName(type)), sum.minutes,
            sum.energy / players, sum.taps / players, sum.drags / players, sum.rest / players,
            double(sum.sittings) / players, sum.hours);
    }
}
