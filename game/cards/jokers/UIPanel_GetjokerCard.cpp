#include "game/cards/jokers/UIPanel_GetjokerCard.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_GetjokerCard)

using Localization::Translate;

void UIPanel_GetjokerCard::OnInitUI()
{
    JokerPanel::OnInitUI();
    t_Fantastic->SetText(Translate("Obj/CollectCards/JokerTip5"));
    btn_TapToChoose->SetText(Translate("Obj/CollectCards/JokerTip6"));
    btn_TapToChoose->onClick = [this] {
        auto& ui = UISystem::Instance();
        // False: another joker's panel waits behind this one.
        const bool isOnly = ui.TryGetUIList({ UIPanelData->UIPrefabName }).size() == 1;
        Close();
        ui.ShowUI(UIPanelData_ChooseNow_Vorl(joker->card()), { .skipHide = isOnly && !CoversOthers() });
    };
}

Steps UIPanel_GetjokerCard::OnShowUI()
{
    const auto* request = data<UIPanelData_GetjokerCard_Vorl>();
    closePanelCB = request->closePanelCB;
    ShowJoker(request->jokeyCardName);
    t_GetNew->SetText(Translate("Obj/Desc/" + joker->card()));
    co_await JokerPanel::OnShowUI();
}

Steps UIPanel_GetjokerCard::OnHideUI()
{
    if (closePanelCB)
        closePanelCB(); // opens the other rewards behind the choice of a card
    co_await JokerPanel::OnHideUI();
}
