#include "app/start/Features.h"
#include "engine/wiring/Upstairs.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/chapter/UIPanel_Jigsaw.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"

void PlugInMenu()
{
    // An event's picture for the home page.
    GameManager::Instance().rewardRoutes << RewardRoute { [](auto& reward) { return reward.name == "MainBG_F01"; },
        [](auto&, auto&, auto& flight) { ChooseSkinSystem::Instance().SetFestivalSkin(flight.levelType); }, {}, true };
    TaskGoalsManager::Instance().levelCompleted.listen(
        nullptr, [](int level) { ChooseSkinSystem::Instance().CompleteLevel(level); });
    auto& square = DressUpManager::Instance();
    square.unlocked.listen(nullptr, [](int) { ChooseSkinSystem::Instance().WearSquare(); });
    square.begun.listen(nullptr, [] { ChooseSkinSystem::Instance().WearSquare(); });
    UIPanel_Jigsaw::pictureSeen().listen(nullptr, UI_MainMenu::ShowNewLevelView);
    setUpstairs<ItemBook>(&BookSaveSystem::Instance());
}
