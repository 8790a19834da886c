#include "game/offers/remote/UIPanel_DailyGift.h"
#include "base/Localization.h"
#include "game/offers/remote/DailyGiftManager.h"

REGISTER(UIPanel_DailyGift)

using Localization::Translate;

static const DailyGiftManager& trolley() { return DailyGiftManager::Instance(); }

bool UIPanel_DailyGift::IsOnOffer() const // closes once its pack is sold: the next one is for the next visit
{
    return trolley().ChickOpen() && trolley().Pack() == trans_RewardList->buy->Pack();
}

void UIPanel_DailyGift::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("Package/DailyPack/Title"));
    t_desc->SetText(Translate("Tea/OneDishAtATime"));
}

Steps UIPanel_DailyGift::OnShowUI()
{
    trans_RewardList->Sell(trolley().Pack());
    m_stepsToCome = trolley().StepsToCome();
    emit served();
    clock->RefreshEndTime(trolley().GetEndTime());
    co_await OfferPanel::OnShowUI();
    SwallowTaps(TeaDish::untilItStands); // a price slides past the finger
    trans_RewardList->DropThings(TeaDish::untilItStands);
}
