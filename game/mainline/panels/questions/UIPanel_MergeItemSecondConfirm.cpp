#include "game/mainline/panels/questions/UIPanel_MergeItemSecondConfirm.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/wiring/Guard.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/items/MergeItemChain.h"
#include "game/items/MergeItemDefinition.h"

REGISTER(UIPanel_MergeItemSecondConfirm)

static void show(UiCell* cell, const MergeItemDefinition* item)
{
    cell->SetIcon(item ? AssetSystem::PictureOfItem(item->PrefabName) : QString());
}

void UIPanel_MergeItemSecondConfirm::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    btn_cancel->SetText(Translate("Obj/Chain/CodeButton1"));
    btn_confirm->SetText(Translate("Obj/Wallpaper/Btn1"));
    btn_cancel->onClick = [this] { Close(); };

    const auto* request = data<UIPanelData_MergeItemSecondConfirm>();
    btn_confirm->onClick = [this, request] {
        guard("the use of a tool", request->m_confirmCB);
        Close();
    };
    const bool isWand = request->m_type == SecondConfirmType::MagicWand;
    const auto* goal = &request->m_goalDef;
    const auto* result = isWand ? MergeItemChain::GetBeforeChainItem(goal) : MergeItemChain::GetAfterChainItem(goal);
    const auto* tool = MergeItemDefinition::Find(isWand ? "MagicWand" : "UniversalPrefb_3");
    const QString name = tool ? tool->GetTranslatedItemName() : QString();
    t_title->SetText(name);
    t_desc->SetText(Translate("Tutorial/UniversalPrefb2", { name }));
    show(item1, tool);
    show(item2, goal);
    show(itemEnd1, result);
    show(itemEnd2, result);
    itemEnd2->setVisible(isWand);
}
