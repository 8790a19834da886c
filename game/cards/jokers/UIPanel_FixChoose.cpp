#include "game/cards/jokers/UIPanel_FixChoose.h"
#include "base/Localization.h"
#include "game/cards/jokers/UIPanel_FixChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_FixChoose)

using Localization::Translate;

bool UIPanel_FixChoose::IsOnOffer() const { return CollectCardSystem::Instance().HasJokeyCard(); }

void UIPanel_FixChoose::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_CardYouWant->SetText(Translate("Obj/CollectCards/JokerTip7"));
    btn_Confirm->SetText(Translate("Obj/CollectCards/Confirm"));
    btn_Cancel->SetText(Translate("Obj/CollectCards/Cancel"));
    btn_Cancel->onClick = [this] { Close(); };
    btn_Confirm->onClick = [this] {
        const auto& wanted = *data<UIPanel_FixChooseData>();
        if (!CollectCardSystem::Instance().ExchangeJokeyToCard(wanted.isGoldJokey, wanted.cardName))
            return;
        for (const char* behind : { "UIPanel_ChooseNow", "UIPanel_JokerCardChoose" })
            UISystem::Instance().HideUI(behind);
        Close();
    };
}

Steps UIPanel_FixChoose::OnShowUI()
{
    const auto& wanted = *data<UIPanel_FixChooseData>();
    item_ChooseCard->RefreshCard(wanted.cardName, wanted.onlyLackOne);
    item_ChooseCard->face->SetSide(CardFace::Front); // as it will lie in the album
    co_await OfferPanel::OnShowUI();
}
