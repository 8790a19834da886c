// A player who comes home and has no lesson to learn there.
#pragma once
#include "game/board/model/RewardBoxManager.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

struct AtHome : MainlineTest {
    explicit AtHome(int level)
    {
        // The clock is set before the game starts, so everything that depends on the date sees the
        // same day in every run.
        setClocks("2026-05-04T10:00:00Z");
        reach(level);
    }
    void reach(int level)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        // The lessons are marked as known before the start, so none of them can cover the menu
        // that a test wants to use.
        for (const char* lesson : { "ShowPaper", "SettingChangePosTip", "OpenDressNpcPage", "YurnLevelChest1",
                 "YurnStarChest1", "YurnLevelReward1", "YurnLeagueGuide", "FirstMatchGame" })
            UI_TutorManager::SetKnown(lesson);
        start();
    }
    // Takes the way to restart as a pointer to a member of SavedGameTest, so a test can also start
    // again after a kill.
    void start(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        startWithoutPass(how);
        OwedRewards::Instance().GiveAll();
        TopResourceManager::Make();
    }
    void comeHome()
    {
        // The menu is hidden first, so that showing it counts as a new arrival.
        panels().HideUI("UI_MainMenu");
        run(1);
        panels().ShowUI(UIPanelData_MainMenu());
        run(4);
    }

    static UISystem& panels() { return UISystem::Instance(); }
    static BranchSystem& season() { return BranchSystem::Instance(); }
    static int bags() // bags of coins that the player has
    {
        int sum = 0;
        // An entry can stand for several bags, so the numbers are added and not the entries.
        for (const auto& reward : RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine))
            sum += reward.name == "Coins_2" ? reward.num : 0;
        return sum;
    }
};
