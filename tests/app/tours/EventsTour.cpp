/*
 * Takes the daily event through a week and then through its whole life. Seven days in a row give
 * each day's event its turn on the panels; afterwards the goals are reached and claimed, the board
 * is opened, fulfilled and handed in, and at last the server's clock runs past the day. State
 * carries over from step to step, so the event that is fulfilled is the one of the loop's last
 * day, and the order of the steps matters.
 */
#include "engine/run/Clock.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/UIPanelData_Daily.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/events/goals/DailyTaskSystem.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"
#include "game/menu/HVPageView.h"
#include "game/shell/wallet/InternalShopData.h"
#include "tests/app/tours/Languages.h"
#include "tests/game/events/Today.h"

TEST_P(Languages, HaveRoomOnEachDayOfTheWeek)
{
    for (const char* panel : { "UIPanel_DressNpcPage", "UIPanel_SignIn" })
        show(panel);
    show(UIPanelData_DressNpcPreview("Rozez_1"));
    auto& daily = DailyActiveSystem::Instance;
    for (int day = 2; day <= 8; ++day) {
        // Only one digit fits behind the 0: days 2 to 8 give 2026-03-02 to 2026-03-08, seven days
        // in a row and so each weekday once.
        comeBack(qPrintable(QString("2026-03-0%1T10:00:00Z").arg(day)), QString("day%1-comes").arg(day));
        const auto today = daily().Daily_Type();
        const QString name = '-' + GetName(today);
        show(UIPanelData_Daily(DailyOpenType::NORMAL), name);
        show(UIPanelData_DungeonTask(today), name);
        show("UIPanel_DailyTask", name);
        HVPageView::SkipToPage(HVPageView::Events);
        look("page-events" + name);
    }
    auto& wallet = Currencies::Instance();
    for (const auto& [currency, goal] :
        { std::pair { CurrencyID::Energy, 60 }, { CurrencyID::Coins, 100 }, { CurrencyID::Gems, 5 } })
        wallet.Spend(currency, goal, "tour");
    panels().ShowUI(UIPanelDataBase("UIPanel_DailyTask", UIShowLayer::Popup));
    look("goals-reached");
    auto& goals = DailyTaskSystem::Instance();
    // The loop walks over a list of its own, so a claim may change the system's goals meanwhile.
    for (const auto& goal : QList(goals.Goals()))
        goals.TryClaimDailyReward(goal.taskID, stage().center());
    look("goals-claimed", 4);
    close();

    does("open " + GetName(daily().Daily_Type()));
    look("event-board", 4);
    show(InternalShopData(), "-event");
    fulfilToday();
    show(UIPanelData_DungeonTask(daily().Daily_Type()), "-done");
    EXPECT_TRUE(daily().HandIn());
    run(3);
    close();
    panels().HideMergeUIAndShowMain();
    run(4);
    close(); // popups that have opened by themselves
    HVPageView::SkipToPage(HVPageView::Events);
    look("page-events-done");
    // In milliseconds, this is 24 hours on from the server's present time. The device's clock
    // isn't set here.
    clocks().server.set(clocks().server.now() + 86'400'000);
    look("page-events-over");
}
