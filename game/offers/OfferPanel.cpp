#include "game/offers/OfferPanel.h"

Steps OfferPanel::OnShowUI()
{
    co_await UIPanelBase::OnShowUI();
    m_isShown = true;
}

void OfferPanel::onTick(double)
{
    if (m_isShown && !IsOnOffer()) {
        m_isShown = false;
        Close();
    }
}
