#include "game/mainline/panels/questions/UIPanel_FixSell.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/wiring/Guard.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"

REGISTER(UIPanel_FixSell)

void UIPanel_FixSell::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    t_title->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text3"));
    btn_Cancel->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text7"));
    btn_Cancel->onClick = [this] { Close(); };

    const auto* request = data<UIPanelData_FixSell>();
    btn_FixSell->onClick = [this, request] {
        guard("a sale", request->sell);
        Close();
    };
    if (const auto* item = MergeItemDefinition::Find(request->prefabName)) {
        t_ItemName->SetText(Translate("Obj/Eliminate/DoubleConfirmation/Text4", { item->GetTranslatedItemName() }));
        t_Describe->SetText(Translate(
            request->isWanted ? "Obj/Eliminate/DoubleConfirmation/Text5" : "Obj/Eliminate/DoubleConfirmation/Text6"));
        tF_ItemBg->SetIcon(AssetSystem::PictureOfItem(item->PrefabName));
        btn_FixSell->SetText(QString::number(item->SellValue));
    }
}
