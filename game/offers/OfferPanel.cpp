#include "game/offers/OfferPanel.h"
#include "game/shop/goods/SeenOffers.h"
#include "ui/panels/UISystem.h"

Steps OfferPanel::OnShowUI()
{
    if (!IsOnOffer()) { // the offer has ended while the panel waited for its turn
        Close();
        co_return;
    }
    SeenOffers::Instance().Add(UIPanelData->UIPrefabName);
    co_await UIPanelBase::OnShowUI();
    m_isShown = true;
}

void OfferPanel::onTick(double)
{
    // The popup with what was bought may be about to open. Until then this panel's dark mask stays, and the popup
    // closes the panel anyway.
    if (m_isShown && !UISystem::Instance().HasInShowingUI() && !IsOnOffer()) {
        m_isShown = false;
        Close();
    }
}
