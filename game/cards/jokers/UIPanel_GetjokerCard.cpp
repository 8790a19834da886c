#include "game/cards/jokers/UIPanel_GetjokerCard.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_GetjokerCard)

using Localization::Translate;

void UIPanel_GetjokerCard::OnInitUI()
{
    UIPanelBase::OnInitUI();
    t_Fantastic->SetText(Translate("Obj/CollectCards/JokerTip5"));
    btn_TapToChoose->SetText(Translate("Obj/CollectCards/JokerTip6"));
    btn_TapToChoose->onClick = [this] {
        UISystem::Instance().ShowUI(UIPanelData_ChooseNow_Vorl(joker->card()));
        Close();
    };
}

Steps UIPanel_GetjokerCard::OnShowUI()
{
    joker->Show(data<UIPanelData_GetjokerCard_Vorl>()->jokeyCardName);
    t_GetNew->SetText(Translate("Obj/Desc/" + joker->card()));
    co_await UIPanelBase::OnShowUI();
}

Steps UIPanel_GetjokerCard::OnHideUI()
{
    co_await UIPanelBase::OnHideUI();
    if (const auto& others = data<UIPanelData_GetjokerCard_Vorl>()->closePanelCB) // what came with it
        others();
}
