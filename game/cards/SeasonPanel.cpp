#include "game/cards/SeasonPanel.h"
#include "game/cards/module/CollectCardSystem.h"

Steps SeasonPanel::OnShowUI()
{
    const auto& album = CollectCardSystem::Instance();
    m_season = album.IsRunning() ? album.startTime() : QDateTime();
    co_await OfferPanel::OnShowUI();
}

bool SeasonPanel::IsOnOffer() const
{
    const auto& album = CollectCardSystem::Instance();
    return album.IsRunning() && album.startTime() == m_season;
}
