/*
 * Swaps the main board for the belt's screen and back. The way in is refused, with nothing
 * changed, while the curtain is visible, the belt is closed or its screen is not among the assets.
 * On the way back the belt is hidden from within the transition, and if the main board can't be
 * shown, the main screen comes instead.
 */
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "base/AssetSystem.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"

static constexpr auto beltScreen = "UIPanel_RotateMerge";

bool OrderQuicklyMergeManager::ShowQuicklyMergePanel()
{
    auto& panels = UISystem::Instance();
    if (panels.Curtain()->isVisible() || !RotateMergeManager::Instance().IsOpen()
        || !AssetSystem::Instance().ContainsKey(beltScreen))
        return false;
    panels.ChangeScreen(UIPanelDataBase(beltScreen, UIShowLayer::Normal));
    return true;
}

void OrderQuicklyMergeManager::Leave()
{
    auto& panels = UISystem::Instance();
    if (!panels.IsBaseUI(beltScreen)) // the player has left already
        return;
    panels.TransitionAnimationDown([&panels] {
        panels.HideUI(beltScreen, {}, [&panels] {
            if (!BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine, {}, true))
                panels.HideMergeUIAndShowMain();
        });
    });
}
