#include "game/cards/jokers/UIPanel_ChooseNow.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/cards/jokers/UIPanel_JokerCardChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_ChooseNow)

using Localization::Translate;

static const CollectCardSystem& album() { return CollectCardSystem::Instance(); }

bool UIPanel_ChooseNow::IsOnOffer() const { return album().HasJokeyCard(); }

void UIPanel_ChooseNow::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_Desc->SetText(Translate("Obj/CollectCards/JokerTip3"));
    btn_Confirm->SetText(Translate("Obj/CollectCards/JokerTip4"));
    btn_Confirm->onClick = [this] { UISystem::Instance().ShowUI(UIPanel_JokerCardChooseData(joker->card())); };
}

Steps UIPanel_ChooseNow::OnShowUI()
{
    const auto* request = dynamic_cast<UIPanelData_ChooseNow_Vorl*>(UIPanelData.get());
    const bool isNamed = request && !request->jokerCardName.isEmpty();
    joker->Show(isNamed ? request->jokerCardName : album().GetRecentJokeyCardName());
    title->SetText(joker->title());
    t_LeftTime->RefreshEndTime(album().GetRecentJokeyCardLeftTime()); // whichever goes first
    co_await OfferPanel::OnShowUI();
}
