/*
 * Shows one card large, with a title and a line on how to go on; a tap on the card opens its tip.
 */
#include "game/cards/trade/UIPanel_ShowCollectCard.h"
#include "base/Localization.h"
#include "game/cards/CardFace.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "game/items/UIPanelData_ShowCollectCard.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_ShowCollectCard)

void UIPanel_ShowCollectCard::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const QString card = data<UIPanelData_ShowCollectCard>()->cardName;
    text_title->SetText(Localization::Translate("Obj/CollectCards/NewCard"));
    text_continue->SetText(Localization::Translate("Obj/Chain/DiacoverDescribe4"));
    face->Show(card);
    // The name is captured by copy, since the handler outlives this method.
    btn_ShowInfo->onClick = [card] { UISystem::Instance().ShowUI(UIPanel_CardTipData_Vorl(card)); };
}
