// The day's goals by touch: on Miss Lena's exercise sheet, and on the slate beside the orders.
#include "game/events/goals/UIPanel_DailyTask.h"
#include "game/events/goals/UI_DailyTask_WeekItem.h"
#include "game/events/goals/UI_TopDailyTask.h"
#include "game/mainline/screen/BoardEntry.h"
#include "tests/game/events/DayGoals.h"
#include "ui/panels/UISystem.h"

struct DayGoalsPanel : DayGoals {
    static UIPanel_DailyTask* panel() { return UISystem::Instance().IsFirstUI<UIPanel_DailyTask>("UIPanel_DailyTask"); }
    void open()
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_DailyTask", UIShowLayer::Popup));
        run(2);
        ASSERT_TRUE(panel());
    }
    template <class T> static QList<T*> in(const QQuickItem* parent) // sorted from top to foot, then from left to right
    {
        QList<T*> all;
        for (auto* item : parent->childItems())
            if (auto* one = qobject_cast<T*>(item))
                all << one;
        // The order of childItems() needn't be the order on the screen, so the rows are sorted by
        // y and then x. lines() and clickWeek() depend on that.
        std::ranges::sort(all, {}, [](auto* item) { return std::pair(item->y(), item->x()); });
        return all;
    }
    // With coins ready and merge collected this gives "COINS (merge)", if they stand in that
    // order; a goal still in progress keeps its small letters.
    static QString lines() // goals that are ready in capitals, collected ones in brackets
    {
        QStringList lines;
        for (const auto* row : in<UI_DailyTaskItem>(panel()->itemGrid)) {
            const QString goal = row->Goal().taskID;
            lines << (row->IsReady() ? goal.toUpper() : row->IsClaimed() ? "(" + goal + ")" : goal);
        }
        return lines.join(' ');
    }
    // The panel has to be open with at least one row in it. Callers keep the point, not the
    // button, because the rows move after a claim.
    QPointF firstButton() const { return centerOf(in<UI_DailyTaskItem>(panel()->itemGrid).first()->btn_Claim); }
    void clickWeek(int place) { click(in<UI_DailyTask_WeekItem>(panel()->bottomWeekItems)[place]->reward); }
};

TEST_F(DayGoalsPanel, AreCollectedPageByPage)
{
    merge(3);
    spend(CurrencyID::Coins, 20);
    open();
    EXPECT_EQ(lines(), "COINS MERGE");
    const QPointF place = firstButton();
    const auto taps = [&](int count) {
        while (count-- > 0) {
            click(place);
            run(.3);
        }
        run(2);
    };
    // Three taps at one point, 0.3 seconds apart, pay only the 2 gems for coins. Merge moves up to
    // that point meanwhile, but needs a new tap after the list has come to rest.
    EXPECT_EQ(gained([&] { taps(3); }), 2) << "the next one slid under the finger";
    EXPECT_EQ(lines(), "MERGE (coins)");
    EXPECT_EQ(gained([&] { taps(1); }), 1);
    // With both goals of the first page collected the second page opens, and its goal in progress
    // stands above the collected ones.
    EXPECT_EQ(lines(), "energy (merge) (coins)");

    const auto takeAll = [&] {
        click(panel()->stageRewardParent);
        clickWeek(0);
        clickWeek(1);
        run(1);
    };
    // All 7 gems come from the week's first step. The chest brings no gems, and the second step
    // needs 30 points where merge and coins gave 20.
    EXPECT_EQ(gained(takeAll), 7);
    EXPECT_EQ(gained(takeAll), 0);
    EXPECT_FALSE(goals().HasRewardToClaim());
    picture("goals-collected");

    spend(CurrencyID::Energy, 5);
    run(1);
    EXPECT_EQ(gained([&] { taps(1); }), 3);
    // Spent outside gained(), or the 4 gems would cancel out the 4 that the goal pays.
    spend(CurrencyID::Gems, 4);
    run(1);
    EXPECT_EQ(gained([&] { taps(1); }), 4);
    EXPECT_EQ(lines(), "(merge) (coins) (energy) (late)");
    EXPECT_FALSE(panel()->go_hideTask->isVisible());
}

TEST_F(DayGoalsPanel, TurnThePageAtMidnightUnderTheFinger)
{
    merge(3);
    open();
    // One second before midnight, so the 1.1 seconds with the finger down carry the press from one
    // day into the next.
    setTime("2026-01-06T23:59:59Z");
    EXPECT_EQ(lines(), "MERGE coins");
    const QPointF place = firstButton();
    const int gems = wallet().Gems();
    press(place);
    run(1.1);
    merge(3); // counts for the new day's goal
    release(place);
    for (int taps = 0; taps < 2; ++taps, run(.3))
        click(place); // the new goal is still being written there
    // The same words as before, but for the new day: its three merges were made after midnight.
    // Neither the release nor the two taps may have paid anything.
    EXPECT_EQ(lines(), "MERGE coins");
    EXPECT_EQ(wallet().Gems(), gems);
    run(4);
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_ShowRewards")) << "yesterday's goal was reached, too";
    UISystem::Instance().HideUI("UIPanel_ShowRewards");
    run(2);
    // Yesterday's gem is paid once its popup is closed. The click after it, at the same old point,
    // then collects the new day's goal for the second gem.
    EXPECT_EQ(wallet().Gems(), gems + 1);
    click(place);
    EXPECT_EQ(wallet().Gems(), gems + 2);
}

TEST_F(DayGoalsPanel, AreThereAgainAfterWhatWasLeftYesterday)
{
    spend(CurrencyID::Coins, 20);
    setTime("2026-01-07T08:00:00Z");
    start();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_DailyTask", UIShowLayer::Popup));
    run(4);
    // The 20 coins spent yesterday reached a goal that nobody collected. Its popup lies in front
    // of the panel, which has to be first again once the popup is hidden.
    ASSERT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_ShowRewards"));
    UISystem::Instance().HideUI("UIPanel_ShowRewards");
    run(2);
    EXPECT_TRUE(panel());
}

TEST_F(DayGoalsPanel, GiveEachRewardOfTheWeekItsPlaceOnTheRuler)
{
    struct Case {
        std::vector<int> scores;
        int points;
        double reached;
    };
    // Each step gets an equal share of the ruler, whatever its score. With 100, 300 and 600, 50
    // points are half of the first third, 1/6, and 200 are one third and half of the next, .5.
    // With 0 and 10, 5 points are the first half and half of the second, .75. Points beyond the
    // last step stop at 1.
    for (const auto& [scores, points, reached] : { Case { { 100, 300, 600 }, 0, 0 }, { { 100, 300, 600 }, 50, 1 / 6. },
             { { 100, 300, 600 }, 200, .5 }, { { 100, 300, 600 }, 900, 1 }, { { 0, 10 }, 5, .75 },
             { { 10, 20, 30, 40, 50, 60, 70, 80, 90 }, 90, 1 }, { {}, 50, 0 } }) {
        Json::Array track;
        for (const int score : scores)
            track.push_back(Json::Object { { "Score", score }, { "Reward", "gems,1" } });
        remote.set("daily_goals_week",
            Json::Object { { "start", "2026-01-05T00:00:00Z" }, { "week", Json::Object { { "1", track } } } });
        // weekTime has to name the running week, or the points would start from 0 again.
        SaveUtils::SetString(savedKey,
            QString(R"({"weekTime":"1/5/2026 12:00:00 AM +00:00","weekOpenID":"1","weekPoint":"%1"})").arg(points));
        start();
        open();
        EXPECT_EQ(panel()->trans_WeekContent->isVisible(), !scores.empty());
        if (scores.empty())
            continue;
        EXPECT_DOUBLE_EQ(panel()->slider_WeekProgress->reached(), reached) << points;
        double end = 0;
        for (const auto* item : in<UI_DailyTask_WeekItem>(panel()->bottomWeekItems)) {
            const QRectF place = item->mapRectToItem(stage().canvas, item->boundingRect());
            // Measured on the canvas from left to right; neighbours may overlap by one pixel at
            // most.
            EXPECT_GE(place.left(), end - 1);
            end = place.right();
        }
        EXPECT_LE(end, stage().canvas->width());
        EXPECT_EQ(in<UI_DailyTask_WeekItem>(panel()->bottomWeekItems).size(), scores.size());
    }
}

TEST_F(DayGoalsPanel, ShowThemselvesOnceAndThenWaitBesideTheOrders)
{
    put({ 4, 4 }, "Blender_4");
    const auto slate = [] { return findItem(stage().canvas, "dailyGoals"); };
    // At level 2 there is neither slate nor panel. The first start at level 3 brings both, and the
    // second only the slate, because the panel has already shown itself.
    for (const auto& [level, isOpen, comes] : { std::tuple(2, false, false), { 3, true, true }, { 3, true, false } }) {
        setLevel(level);
        start();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(4);
        EXPECT_EQ(!!slate(), isOpen);
        EXPECT_EQ(!!panel(), comes);
    }
    const auto isMarked = [&] { return qobject_cast<UI_TopDailyTask*>(slate()->parentItem())->redPoint->IsShown(); };
    EXPECT_FALSE(isMarked());
    merge(200);
    EXPECT_TRUE(isMarked());
    picture("goals-slate");
    click(slate());
    run(2);
    ASSERT_TRUE(panel());
    click(firstButton());
    run(2);
    // The goal and the week's first step are both taken before the mark has to be gone.
    clickWeek(0);
    EXPECT_FALSE(isMarked());
}

TEST_F(DayGoalsPanel, DontShowThemselvesToWhoWasFaster)
{
    setLevel(3);
    start();
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    // In the test above four seconds are enough for the panel to come by itself; here the finger
    // is down on the slate after two.
    run(2);
    const QPointF slate = centerOf(findItem(stage().canvas, "dailyGoals"));
    press(slate);
    for (const int level : { 2, 3 }) {
        setLevel(level);
        single<DailyTaskStrip>().Enter();
    }
    run(1);
    EXPECT_FALSE(panel()) << "under the finger";
    release(slate);
    run(1);
    // Letting go is a click on the slate, which opens the panel. After it is closed, three more
    // seconds have to pass without the panel coming a second time by itself.
    ASSERT_TRUE(panel());
    panel()->Close();
    run(3);
    EXPECT_FALSE(panel());
}
