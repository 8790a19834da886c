#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/boards/BranchDefinition.h"
#include "game/seasons/boards/BranchRewardDefinition.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/DungeonSystem.h"
#include "game/seasons/boards/FestivalRewardDefinition.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/branch/Branch_Slider.h"
#include "game/shell/GameManager.h"

static RewardRoute badges() // badges count for the season whose board is open, and for nothing else
{
    return { [](auto& reward) { return reward.IsRewardSubEXP(); },
        [](auto& reward, auto&, auto&) {
            BranchSystem::Instance().AddScore(MergeLevelManager::Instance().CurrentLevelType(), reward.num);
        } };
}

// Points for an order count when it is served. Others go to the festival that runs, or wait for the next one.
static RewardRoute points()
{
    const auto count = [](auto& reward, auto& season, auto& flight) {
        auto& festivals = FestivalSystem::Instance();
        if (const auto board = festivals.OpenFestival(); board != MergeLevelType::none)
            festivals.AddScore(board, reward.num);
        else
            OwedRewards::Instance().Keep(reward, season, flight.levelType);
    };
    return { [](auto& reward) { return reward.IsRewardBranchPoint(); }, count, Branch_Slider::Fly };
}

void PlugInFair()
{
    GameManager::Instance().rewardRoutes << badges() << points();
    BoardOrders::All() << &BranchSystem::Instance() << &FestivalSystem::Instance() << &DungeonSystem::Instance();
    TaskGoalsManager::Instance().changeLevelAction.listen(nullptr, [](int level) {
        BranchSystem::Instance().WelcomePlayer(level);
        FestivalSystem::Instance().refreshed();
        DungeonSystem::Instance().CheckDungeonEventByOpen();
    });
}

void LoadFairTables()
{
    LoadGroup({ { "MergeSpurLineReward", BranchRewardDefinition::LoadDefinition },
        { "MergeFestivalReward", FestivalRewardDefinition::LoadDefinition },
        { "MergeSpurLine", BranchDefinition::Init },
        { "MergeDungeonSummary", DungeonDefinition::LoadDungeonDefinitions } });
}

// A player who had almost all of a festival, but didn't claim its picture, gets the picture when the festival is over.
static void giveOwedPictures()
{
    constexpr int almostAll = 290;
    const auto& festivals = FestivalSystem::Instance();
    for (const auto board : FestivalSystem::All())
        if (festivals.IsOver(board) && festivals.ReturnCurScore(board) >= almostAll)
            ChooseSkinSystem::Instance().AddFestivalSkin(board);
}

// If an older game took a cloud copy, it left the fair's boards on this phone as they were before the fair opened.
static void forgetOldBoards()
{
    if (!SaveUtils::HasKey("FestivalData") && !SaveUtils::HasKey("CurVersionTime")) // the fair has never been here
        MergeLevelManager::Instance().ForgetFair();
}

// One step: if last year's festivals can't be settled, they don't begin anew either, and the next start tries again.
static void loadFestivals()
{
    FestivalSystem::Instance().InitSystem();
    giveOwedPictures();
    FestivalSystem::Instance().BeginNextYear();
}

void LoadFair()
{
    LoadGroup({ { "the fair's boards", forgetOldBoards } });
    LoadGroup(
        { { "BranchSystem", [] { BranchSystem::Instance().InitBranchSystem(); } }, { "FestivalSystem", loadFestivals },
            { "DungeonSystem", [] { DungeonSystem::Instance().InitDungeonSystem(); } } });
}
