#include "game/mainline/screen/BoardEntry.h"
#include "base/AssetSystem.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/BoardRules.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/OrderStrip.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "ui/panels/UISystem.h"

static constexpr auto screen = "UIPanel_Merge", menu = "UI_MainMenu";

// The orders' pictures are loaded a few in each frame while the awning hides them, so that it goes up smoothly.
static Steps showOrders(QPointer<UIPanel_Merge> board, std::function<void()> stands)
{
    board->smoothTweenScroll->setOpacity(0);
    co_await untilImagesCome();
    if (board)
        board->smoothTweenScroll->setOpacity(1);
    UISystem::Instance().TransitionAnimationUp(stands);
}

static void showBoard(MergeLevelType type, const std::function<void()>& finishCB, bool animUp)
{
    if (MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type))
        BoardRules::CatchUp();
    const auto stands = [=] {
        if (type == MergeLevelType::mainLine) {
            TaskGoalsManager::Instance().TrackLevelStart();
            for (auto* feature : StripFeature::All())
                feature->Enter();
        }
        if (finishCB)
            finishCB();
    };
    const auto shown = [=] {
        auto& panels = UISystem::Instance();
        auto* board = panels.TryGetUI<UIPanel_Merge>(screen);
        if (board)
            board->InitTask();
        if (board && animUp)
            loop().startSteps(&panels, [=] { return showOrders(board, stands); });
        else if (animUp)
            panels.TransitionAnimationUp(stands);
        else
            stands();
    };
    UISystem::Instance().ShowUI(UIPanelDataBase(screen, UIShowLayer::Normal), { .endCB = shown });
}

bool BoardEntry::ShowMergePanelByLevelType(MergeLevelType type, const std::function<void()>& finishCB, bool animUp)
{
    // Asked before the awning comes down: behind it there would be no way back.
    if (!MergeLevelManager::Instance().Find(type) || !AssetSystem::Instance().ContainsKey(screen))
        return false;
    auto& panels = UISystem::Instance();
    if (!panels.TryGetUI(menu)) {
        showBoard(type, finishCB, animUp);
        return true;
    }
    const auto stands = [finishCB] {
        if (finishCB)
            finishCB();
        InterstitialADManager::Instance().TryPlayInterstitialAD(InterstitialADManager::enterMerge, .5);
    };
    panels.TransitionAnimationDown([=, &panels] { panels.HideUI(menu, {}, [=] { showBoard(type, stands, true); }); });
    return true;
}
