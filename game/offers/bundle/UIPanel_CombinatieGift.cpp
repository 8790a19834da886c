#include "game/offers/bundle/UIPanel_CombinatieGift.h"
#include "base/Localization.h"
#include "game/offers/bundle/CombinatieGiftManager.h"

REGISTER(UIPanel_CombinatieGift)

using Localization::Translate;

static CombinatieGiftManager& offer() { return CombinatieGiftManager::Instance(); }

bool UIPanel_CombinatieGift::IsOnOffer() const { return offer().IsOpen(); }

void UIPanel_CombinatieGift::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("Obj/Chain/GiftBagDescribe5"));
    t_all->SetText(Translate("Tea/WholeStand"));
    btn_buyAll->SetSub(Translate("Tea/AllPlates"));
}

Steps UIPanel_CombinatieGift::OnShowUI()
{
    const std::pair<TeaDish*, PayButton*> parts[] { { trans_gift1, btn_gift1Buy }, { trans_gift2, btn_gift2Buy }, { trans_gift3, btn_gift3Buy } };
    t_time->RefreshEndTime(offer().GetEndTime());
    co_await OfferPanel::OnShowUI();
}
