/*
 * Notes the start of the running season when the panel opens, and stays on offer only while a
 * season with that start runs.
 */
#include "game/cards/SeasonPanel.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UISystem.h"

Steps SeasonPanel::OnShowUI()
{
    const auto& album = CollectCardSystem::Instance();
    m_season = album.IsRunning() ? album.startTime() : QDateTime();
    co_await OfferPanel::OnShowUI();
}

std::function<void()> SeasonPanel::Opens(const char* panel)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup), { .skipHide = true }); };
}

bool SeasonPanel::IsOnOffer() const
{
    const auto& album = CollectCardSystem::Instance();
    // Comparing the starts also catches a new season that has followed at once.
    return album.IsRunning() && album.startTime() == m_season;
}
