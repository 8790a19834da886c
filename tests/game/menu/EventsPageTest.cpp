// The events page, and the end of a day's event as the player finds it on coming home.
#include "base/Localization.h"
#include "game/events/daily/UI_Panel_Daily.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/pages/BranchItem.h"
#include "game/menu/pages/DailyGoItem.h"
#include "game/menu/pages/DungeonItem.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/menu/pages/Page_Dungeon.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "sdk/core/run/EventManager.h"
#include "tests/game/events/Today.h"
#include "tests/game/menu/AtHome.h"
#include "tests/support/OwnTable.h"
#include "ui/widgets/motion/Nudge.h"

using L = MergeLevelType;
using DayEnd = DailyActiveSystem::DayEnd;

struct EventsPage : AtHome {
    EventsPage() : AtHome(5) {}
    Page_Dungeon* page()
    {
        panels().HideAllUI();
        run(1);
        HVPageView::SkipToPage(HVPageView::Events);
        run(1);
        auto* menu = panels().TryGetUI<UI_MainMenu>("UI_MainMenu");
        return qobject_cast<Page_Dungeon*>(menu->pageView->PageAt(HVPageView::Events));
    }

    QStringList expeditions() // titles from top to foot
    {
        QStringList titles;
        for (auto* child : page()->layout->childItems())
            if (auto* stall = qobject_cast<DungeonItem*>(child); stall && stall->isVisible()) {
                const QString closed = stall->property("closed").toString();
                titles << stall->text_title->text() + (closed.isEmpty() ? "" : ": " + closed);
            }
        return titles;
    }

    static DailyActiveSystem& day() { return DailyActiveSystem::Instance(); }
};

TEST_F(EventsPage, SaysWhatIsOpenAndWhatComesNext)
{
    const auto expect = [&](const char* now, const QString& open, const QString& comes, const QString& when) {
        SCOPED_TRACE(now);
        auto* page = this->page();
        picture(QString("events-%1").arg(now));
        auto* stall = findItem<DailyGoItem>(page, "DailyGoItem");
        EXPECT_EQ(
            stall && stall->isVisible() ? stall->text_title->text() + ", " + stall->text_countDown->text() : "", open);
        EXPECT_EQ(page->stage->title->text(), comes);
        EXPECT_EQ(page->stage->day->text(), when);
    };
    reach(4);
    comeHome();
    expect("locked", "", "Lost Recipes", "From level 5 on");

    reach(5);
    comeHome();
    expect("open", "Lost Recipes, 13h 59m", "Sweet Day", "Tomorrow");
    passSeconds(14 * 60 * 60);
    run(1.1);
    expect("late", "Lost Recipes, Open late", "Sweet Day", "Next time");

    start();
    comeHome();
    expect("the next day", "Sweet Day, 23h 59m", "Fruit Picking", "Tomorrow");
    fulfilToday();
    ASSERT_TRUE(day().HandIn());
    run(1);
    expect("done", "", "Fruit Picking", "Tomorrow");
}

TEST_F(EventsPage, AStallLeadsToItsBoard)
{
    comeHome();
    auto* stall = findItem<DailyGoItem>(page(), "DailyGoItem");
    click(stall->btn_desc);
    run(1);
    EXPECT_TRUE(panels().TryGetUIOnlyOpen("UIPanel_ShowText"));
    panels().HideUI("UIPanel_ShowText");
    run(1);
    const QPointF place = centerOf(stall->btn_enter);
    click(place);
    click(place);
    run(4);
    EXPECT_EQ(MergeLevelManager::Instance().CurrentLevelType(), L::daily1);
    EXPECT_EQ(panels().TryGetUIList({ "UIPanel_Merge" }).size(), 1);

    Quelto::TimerSystem::Instance().InitSystem();
    SaveUtils::SetString("monthCardPop", ""); // the ferry's tickets haven't been offered today
    fulfilToday();
    ASSERT_TRUE(day().HandIn());
    run(3);
    click(findItem(panels().TryGetUI("UIPanel_ShowRewards"), "collect"));
    run(8);
    EXPECT_TRUE(panels().IsOnlyShowMainMenuUI()) << "at home nobody wants anything now";
}

TEST_F(EventsPage, ExpeditionsOpenAsTheTownGrowsAndGoOnceTheyAreDone)
{
    useTable("MergeDungeonSummary", R"([
        {"DungeonType": "dungeon1", "State": "conduct", "Title_Key": "Obj/Dungeon/Dungeon1Title", "UnlockChapter": "5",
            "Aim": "Candy_2,1", "Reward1": "gems,10"},
        {"DungeonType": "dungeon2", "State": "conduct", "Title_Key": "Obj/Dungeon/Dungeon2Title", "UnlockChapter": "8",
            "Score": "love,20", "Reward1": "gems,10"},
        {"DungeonType": "dungeon3", "State": "conduct", "Title_Key": "Obj/Dungeon/Dungeon3Title", "UnlockChapter": "9",
            "Aim": "Candy_2,1", "Reward1": "gems,10"}])");
    start();
    comeHome();
    EXPECT_EQ(expeditions(), (QStringList { "Old Quarry", "Heart Lagoon: Opens at level 8" }));
    picture("events-expeditions");
    auto* lane = page()->scroll.get();
    lane->setProperty("contentY", 500);
    run(.5);
    click(findItem<DungeonItem>(page()->layout, "DungeonItem")->btn_enter);
    run(4);
    ASSERT_EQ(MergeLevelManager::Instance().CurrentLevelType(), L::dungeon1);

    MergeLevelManager::Instance().Find(L::dungeon1)->storePackList.insert(MergeItemData::Create("Candy_2"));
    ASSERT_TRUE(DungeonSystem::Instance().HandIn(L::dungeon1, 0));
    comeHome();
    EXPECT_EQ(expeditions().value(0), "Old Quarry") << "the player sees it go";
    picture("events-expedition-done");
    run(5);
    EXPECT_EQ(expeditions(), (QStringList { "Heart Lagoon: Opens at level 8" }));
    comeHome();
    EXPECT_EQ(expeditions().size(), 1);
}

TEST_F(EventsPage, ASeasonThatIsWonSaysSoUntilATapOrTheNextSeason)
{
    constexpr int days = 24 * 60 * 60;
    const auto win = [&] {
        season().AddScore(season().Board(), 100'000);
        for (const auto& step : QList(season().Track(season().Board()).steps))
            season().ClaimReward(season().Board(), step.key, RewardLadder::Free, {});
    };
    reach(12);
    const auto first = season().Board();
    win();
    comeHome();
    auto* stall = findItem<BranchItem>(page()->layout, "BranchItem");
    picture("events-season-won"); // lays out the stalls
    run(.5);
    EXPECT_EQ(BranchItem::OpenSeason(), first);
    EXPECT_EQ(stall->btn_enter->text(), "All done!");
    click(stall->btn_enter);
    run(1.5);
    EXPECT_FALSE(stall->isVisible());
    EXPECT_EQ(BranchItem::OpenSeason(), L::none);

    passSeconds(4 * days);
    start();
    win();
    passSeconds(4 * days);
    start();
    EXPECT_NE(season().Board(), first);
    comeHome();
    stall = findItem<BranchItem>(page()->layout, "BranchItem");
    EXPECT_EQ(stall->btn_enter->text(), "Play");
    passSeconds(3 * days);
    run(2.5);
    EXPECT_FALSE(stall->isVisible()) << "it is missed, not won";
    EXPECT_EQ(BranchItem::OpenSeason(), L::none);
}

TEST_F(EventsPage, TheNextFestivalOpensWhereTheLastOneHasClosed)
{
    struct Case {
        const char *before, *title, *after, *next;
    };
    for (const auto& [before, title, after, next] :
        { Case { "2027-02-10T23:59:50Z", "Lucky New Year", "2027-02-11T00:00:01Z", "Sweethearts" },
            { "2027-11-03T23:59:50Z", "Pumpkin Night", "2027-11-20T00:00:01Z", "Harvest Table" } }) {
        setClocks(before);
        start();
        comeHome();
        auto* page = this->page();
        const auto isOpen = [page](const QString& festival) {
            const auto stalls = page->layout->childItems();
            return std::ranges::any_of(stalls, [&](auto* child) {
                auto* stall = qobject_cast<BranchItem*>(child);
                return stall && stall->isVisible() && stall->text_title->text() == festival;
            });
        };
        EXPECT_TRUE(isOpen(title)) << title;
        run(20);
        EXPECT_FALSE(isOpen(title)) << title;
        setClocks(after);
        run(1.3); // the stalls look at the clock once a second
        page->Refresh();
        run(1);
        EXPECT_TRUE(isOpen(next)) << next;
    }
}

TEST_F(EventsPage, AStallOpensWhereNobodyHasSeenItOpenYet)
{
    comeHome();
    auto* awning = findItem<DailyGoItem>(page(), "DailyGoItem")->awning.get();
    for (const bool isDrawnIn : { false, true }) { // true: a finger pulls the page in
        HVPageView::SkipToPage(HVPageView::Team);
        run(1);
        if (isDrawnIn)
            drag({ 900, 1000 }, { 300, 1000 });
        else
            HVPageView::SkipToPage(HVPageView::Events);
        EXPECT_EQ(Nudge::Of(awning)->pose.stretch.y() < .5, !isDrawnIn);
        run(1);
        EXPECT_EQ(Nudge::Of(awning)->pose.stretch.y(), 1);
    }
}

TEST_F(EventsPage, SpeaksAnotherLanguageAtOnce)
{
    comeHome();
    auto* page = this->page();
    Localization::SpeakLike([](const QString& english) { return english.toUpper(); });
    Quelto::EventManager::ExecuteEvent("RefreshEvent_LanguageChanged");
    EXPECT_EQ(findItem<DailyGoItem>(page, "DailyGoItem")->text_title->text(), "LOST RECIPES");
    EXPECT_EQ(page->stage->day->text(), "TOMORROW");
}

TEST_F(EventsPage, AMissedDayIsConsoledOnceHoweverItsPanelGoes)
{
    const std::pair<const char*, std::function<void(UI_Panel_Daily*)>> ways[] {
        { "taken", [&](auto* panel) { click(panel->btn_award); } },
        { "closed", [&](auto* panel) { click(findItem(panel, "close")); } },
        { "covered by something else, then closed with all",
            [&](auto*) {
                panels().ShowUI(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
                run(1);
                panels().HideAllUI();
            } },
    };
    int expected = 0;
    for (const auto& [way, close] : ways) {
        SCOPED_TRACE(way);
        passSeconds(24 * 60 * 60);
        start();
        for (int again = 0; again < 2; ++again) { // killed before the panel closes, so it comes again
            comeHome();
            ASSERT_TRUE(panels().TryGetUIOnlyOpen("UI_Panel_Daily"));
            if (!again)
                start(&SavedGameTest::kill);
        }
        EXPECT_EQ(bags(), expected);
        picture("events-missed");
        close(panels().TryGetUIOnlyOpen<UI_Panel_Daily>("UI_Panel_Daily"));
        run(.1);
        start(&SavedGameTest::kill);
        EXPECT_EQ(bags(), ++expected);
        comeHome();
        EXPECT_FALSE(panels().TryGetUIOnlyOpen("UI_Panel_Daily"));
    }
}

TEST_F(EventsPage, WhoHadItAllButForgotToHandInGetsTheGifts)
{
    const auto dotAtHome
        = [] { return std::ranges::find(HomeFeature::All(), QString("dailyEvent"), &HomeFeature::name)->news(); };
    EXPECT_EQ(dotAtHome(), "");
    fulfilToday();
    EXPECT_EQ(dotAtHome(), "!");
    const Rewards gifts = day().ItemRewardList();
    const int coins = Currencies::Instance().Coins();
    passSeconds(24 * 60 * 60);
    start();
    comeHome();
    EXPECT_TRUE(panels().TryGetUIOnlyOpen("UIPanel_ShowRewards"));
    picture("events-reached");
    for (int times = 0; times < 2; ++times) { // killed with the popup open
        start(&SavedGameTest::kill);
        EXPECT_EQ(Currencies::Instance().Coins(), coins + 55);
        comeHome();
        EXPECT_FALSE(panels().TryGetUIOnlyOpen("UIPanel_ShowRewards"));
    }
}

TEST_F(EventsPage, ItsPanelOnlyOpensWithSomethingToSay)
{
    comeHome();
    panels().HideAllUI();
    run(1);
    const auto isOpen = [&](DailyOpenType kind) {
        panels().ShowUI(UIPanelData_Daily(kind));
        run(1);
        const bool is = panels().TryGetUIOnlyOpen("UI_Panel_Daily");
        panels().HideUI("UI_Panel_Daily");
        run(1);
        return is;
    };
    EXPECT_FALSE(isOpen(DailyOpenType::DAILYEND));
    EXPECT_TRUE(isOpen(DailyOpenType::NORMAL));
    fulfilToday();
    ASSERT_TRUE(day().HandIn());
    run(1);
    panels().HideAllUI();
    run(1);
    EXPECT_FALSE(isOpen(DailyOpenType::NORMAL));
    EXPECT_EQ(bags(), 0);
}
