#include "game/mainline/screen/BoardEntry.h"
#include "base/AssetSystem.h"
#include "game/ads/InterstitialADManager.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/screen/OrderStrip.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "ui/panels/UISystem.h"

static constexpr auto screen = "UIPanel_Merge", menu = "UI_MainMenu";

static void showBoard(MergeLevelType type, const std::function<void()>& finishCB, bool animUp)
{
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(type);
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
        if (auto* board = UISystem::Instance().TryGetUI<UIPanel_Merge>(screen))
            board->InitTask();
        if (animUp)
            UISystem::Instance().TransitionAnimationUp(stands);
        else
            stands();
    };
    UISystem::Instance().ShowUI(UIPanelDataBase(screen, UIShowLayer::Normal), { .endCB = shown });
}

bool BoardEntry::ShowMergePanelByLevelType(MergeLevelType type, const std::function<void()>& finishCB, bool animUp)
{
    // Asked first: behind the awning there would be no way back.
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
