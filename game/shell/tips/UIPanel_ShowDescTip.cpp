/*
 * Reads the item from the panel's request and emits filled() once hero is set, so its bindings
 * update before the base show step.
 */
#include "game/shell/tips/UIPanel_ShowDescTip.h"
#include "base/AssetSystem.h"
#include "game/shell/tips/ItemTips.h"

REGISTER(UIPanel_ShowDescTip)

Steps UIPanel_ShowDescTip::OnShowUI()
{
    const auto& item = data<UIPanelData_ShowTip>()->item;
    m_hero = AssetSystem::PictureOfItem(item.PrefabName);
    t_title->SetText(item.GetTranslatedItemName());
    t_desc->SetText(item.GetTranslatedItemDesc());
    emit filled();
    co_await UIPanelBase::OnShowUI();
}
