#include "game/offers/OfferPanel.h"
#include "game/shop/goods/SeenOffers.h"
#include "ui/panels/UISystem.h"

Steps OfferPanel::OnShowUI()
{
    if (!IsOnOffer()) { // it waited too long for its turn
        Close();
        co_return;
    }
    SeenOffers::Instance().Add(UIPanelData->UIPrefabName);
    co_await UIPanelBase::OnShowUI();
    m_isShown = true;
}

void OfferPanel::onTick(double)
{
    // What was in it may be about to come in front: until it is there, its dark stays, and then it is closed anyway.
    if (m_isShown && !UISystem::Instance().HasInShowingUI() && !IsOnOffer()) {
        m_isShown = false;
        Close();
    }
}
