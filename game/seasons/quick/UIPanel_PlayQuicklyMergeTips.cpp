#include "game/seasons/quick/UIPanel_PlayQuicklyMergeTips.h"
#include "base/Localization.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_PlayQuicklyMergeTips)

using Localization::Translate;

void UIPanel_PlayQuicklyMergeTips::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("MiniEvent/Entry"));
    t_Content->SetText(Translate("MiniEvent/Tip2/Content"));
    btn_Yes->SetText(Translate("MiniEvent/Start"));
    btn_No->SetText(Translate("Obj/Avatar/Later"));
    btn_Yes->onClick
        = [this] { UISystem::Instance().HideUI(this, {}, [] { OrderQuicklyMergeManager::ShowQuicklyMergePanel(); }); };
    btn_No->onClick = [this] { Close(); };
}

bool UIPanel_PlayQuicklyMergeTips::IsOnOffer() const { return RotateMergeManager::Instance().IsOpen(); }
