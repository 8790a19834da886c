// What the home page tells of the fair's season, and what waits there for who has missed one.
#include "game/events/daily/UI_Panel_Daily.h"
#include "game/menu/UIPanel_TopBanner.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/pages/HomeButton.h"
#include "tests/game/menu/AtHome.h"

struct SeasonAtHome : AtHome {
    SeasonAtHome() : AtHome(12) {}
    static UIPanel_TopBanner* strip() { return findItem<UIPanel_TopBanner>(stage().canvas, "banner"); }
    static HomeButton* button()
    {
        auto* found = findItem<HomeButton>(stage().canvas, "season");
        return found && found->isVisible() ? found : nullptr;
    }
};

TEST_F(SeasonAtHome, IsShownOnceAndSaysHowFarTheNextGiftIs)
{
    const auto sees = [&](const QString& points) { // on the season's bar
        for (int i = 0; i < 120; ++i, run(1))
            if (strip()->item->t_Chapter->text() == "Cat Café" && strip()->item->progress->text() == points)
                return true;
        return false;
    };
    comeHome();
    ASSERT_TRUE(UI_TutorManager::Instance().IsTutoring());
    picture("season-lesson");
    click(button());
    run(2);
    EXPECT_TRUE(panels().TryGetUI("UIPanel_BranchRedeem"));
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());
    panels().HideAllUI();

    const int first = season().Track(season().Board()).steps.first().key;
    EXPECT_TRUE(sees(QString("0/%1").arg(first)));
    picture("season-home");
    season().AddScore(season().Board(), first);
    EXPECT_TRUE(sees(QString("%1/%1").arg(first)));

    passSeconds(3 * 24 * 60 * 60);
    run(2);
    EXPECT_FALSE(button());
}

TEST_F(SeasonAtHome, PointsWonMeanwhileFlyIntoTheBarOnce)
{
    UI_TutorManager::SetKnown("BranchChangePosTip");
    comeHome();
    comeHome(); // the tailor's window opens by itself
    panels().HideAllUI();
    run(1);
    const MergeLevelType board = season().Board();
    const auto steps = season().Track(board).steps;
    const auto* bar = strip()->item->progress.get();
    const auto shown = [&] { return strip()->item->t_Chapter->text() == "Cat Café" ? bar->text() : QString(); };
    const auto goal = [&](int points) { return QString("%1/%2").arg(points).arg(steps.first().key); };
    const auto returnWith = [&](int points) { // everything the bar says until it rests
        panels().HideUI("UI_MainMenu");
        run(1);
        season().AddScore(board, points);
        panels().ShowUI(UIPanelData_MainMenu());
        QStringList said;
        for (int frame = 0; frame < 60 * 5; ++frame, run(1 / 60.))
            if (const QString text = shown(); !text.isEmpty() && !said.endsWith(text))
                said << text;
        return said;
    };
    const int first = steps.first().key;
    EXPECT_EQ(returnWith(2), QStringList({ goal(0), goal(1), goal(2) }));
    returnWith(0);
    EXPECT_EQ(shown(), "") << "the chapter comes first again";
    EXPECT_EQ(returnWith(first).last(), goal(first + 2));
    EXPECT_EQ(bar->shown(), 1);

    panels().HideUI("UI_MainMenu");
    season().AddScore(board, 30);
    run(1);
    panels().ShowUI(UIPanelData_MainMenu());
    run(1.2);
    panels().ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
    run(1);
    panels().HideUI("UIPanel_Task");
    run(3);
    EXPECT_EQ(shown(), goal(first + 32)) << "a popup came in between";
}

TEST_F(SeasonAtHome, NothingCoversTheTownUntilAllNewPointsAreInTheBar)
{
    UI_TutorManager::SetKnown("BranchChangePosTip");
    comeHome();
    comeHome(); // the tailor's window opens by itself
    panels().HideAllUI();
    panels().HideUI("UI_MainMenu");
    run(1);
    season().AddScore(season().Board(), 30);
    OwedRewards::Instance().KeepForHome({ { "coins", 5 } }, "test", "For you");
    panels().ShowUI(UIPanelData_MainMenu());
    const auto isCovered = [&] { return panels().TryGetUI("UIPanel_ShowRewards") != nullptr; };
    for (int frame = 0; frame < 60 * 8 && !isCovered(); ++frame)
        run(1 / 60.);
    EXPECT_TRUE(isCovered());
    EXPECT_EQ(strip()->item->progress->text().section('/', 0, 0), "30");
}

TEST_F(SeasonAtHome, WhoHasMissedOneIsConsoledOnce)
{
    passSeconds(3 * 24 * 60 * 60);
    start();
    const auto comes = [&] {
        comeHome();
        auto* panel = panels().TryGetUIOnlyOpen<UI_Panel_Daily>("UI_Panel_Daily");
        return panel ? panel->text_title->text() : QString();
    };
    EXPECT_EQ(comes(), "Cat Café");
    picture("season-missed");
    start(&SavedGameTest::kill);
    const int before = bags();
    ASSERT_EQ(comes(), "Cat Café") << "nobody has closed it yet";
    click(panels().TryGetUIOnlyOpen<UI_Panel_Daily>("UI_Panel_Daily")->btn_award);
    run(2);
    EXPECT_EQ(bags(), before + 1);
    EXPECT_NE(comes(), "Cat Café");
}
