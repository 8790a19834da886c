#include "game/offers/remote/UIPanel_DailyGift.h"
#include "base/Localization.h"
#include "game/offers/remote/DailyGiftManager.h"

REGISTER(UIPanel_DailyGift)

using Localization::Translate;

static const DailyGiftManager& offer() { return DailyGiftManager::Instance(); }

bool UIPanel_DailyGift::IsOnOffer() const // the next dish, or the next day's, is for the next visit
{
    return offer().ChickOpen() && offer().Pack() == trans_RewardList->buy->Pack();
}

void UIPanel_DailyGift::OnInitUI()
{
    OfferPanel::OnInitUI();
    t_title->SetText(Translate("Package/DailyPack/Title"));
    t_desc->SetText(Translate("Tea/OneDishAtATime"));
}

Steps UIPanel_DailyGift::OnShowUI()
{
    trans_RewardList->Sell(offer().Pack());
    m_stepsToCome = offer().StepsToCome();
    emit served();
    clock->RefreshEndTime(offer().GetEndTime());
    co_await OfferPanel::OnShowUI();
    SwallowTaps(TeaDish::untilItStands); // a price slides past the finger
    trans_RewardList->DropThings(TeaDish::untilItStands);
}
