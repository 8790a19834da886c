#include "game/cards/jokers/UIPanel_ChooseNow.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/cards/jokers/UIPanel_JokerCardChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_ChooseNow)

using Localization::Translate;

void UIPanel_ChooseNow::OnInitUI()
{
    JokerPanel::OnInitUI();
    t_Desc->SetText(Translate("Obj/CollectCards/JokerTip3"));
    btn_Confirm->SetText(Translate("Obj/CollectCards/JokerTip4"));
    btn_Confirm->onClick
        = [this] { UISystem::Instance().ShowUI(UIPanel_JokerCardChooseData(joker->card()), { .skipHide = true }); };
}

Steps UIPanel_ChooseNow::OnShowUI()
{
    const QString& named = data<UIPanelData_ChooseNow_Vorl>()->jokerCardName;
    ShowJoker(named.isEmpty() ? CollectCardSystem::Instance().GetRecentJokeyCardName() : named);
    title->SetText(joker->title());
    t_LeftTime->RefreshEndTime(CollectCardSystem::Instance().JokeyCardEnd(joker->card()));
    co_await JokerPanel::OnShowUI();
}
