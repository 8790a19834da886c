#include "game/mainline/screen/BoardEntry.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include <QCoreApplication>

struct BoardEntryTest : MainlineTest {
    BoardEntryTest()
    {
        catalogue().open(QCoreApplication::applicationDirPath() + "/tests/panels.rcc"); // stand-ins for menu and board
        MergeLevelManager::Instance().CloseMapData();
        panels.ShowUI(UIPanelDataBase("UI_MainMenu", UIShowLayer::MainMenu));
        run(1);
    }
    UISystem& panels = UISystem::Instance();
};

TEST_F(BoardEntryTest, TheBoardTakesTheMenusPlaceBehindTheAwning)
{
    int stands = 0;
    EXPECT_TRUE(BoardEntry::ShowMergePanelByLevelType(MergeLevelType::dungeon1, [&] { ++stands; }));
    run(.1);
    EXPECT_TRUE(panels.Curtain()->isVisible());
    run(4);
    EXPECT_EQ(stands, 1);
    EXPECT_FALSE(panels.Curtain()->isVisible() || panels.TryGetUI("UI_MainMenu"));
    EXPECT_TRUE(panels.TryGetUI("UIPanel_Merge"));
    EXPECT_EQ(MergeLevelManager::Instance().CurrentLevelType(), MergeLevelType::dungeon1);

    // Straight from one board to the other.
    EXPECT_TRUE(BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine, [&] { ++stands; }));
    run(2);
    EXPECT_EQ(stands, 2);
    EXPECT_EQ(MergeLevelManager::Instance().CurrentLevelType(), MergeLevelType::mainLine);
}

TEST_F(BoardEntryTest, WithoutABoardTheMenuStays)
{
    EXPECT_FALSE(BoardEntry::ShowMergePanelByLevelType(MergeLevelType::quickly_rotate));
    run(3);
    EXPECT_FALSE(panels.Curtain()->isVisible());
    EXPECT_TRUE(panels.TryGetUI("UI_MainMenu"));
}
