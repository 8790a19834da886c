#include "game/cards/SeasonPanel.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"

using Localization::Translate;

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

namespace {
struct ToldOf : QDateTime {}; // several panels may go with one season
}

Steps SeasonPanel::OnHideUI()
{
    if (m_season.isValid() && !SeasonPanel::IsOnOffer()
        && std::exchange<QDateTime>(single<ToldOf>(), m_season) != m_season)
        UISystem::Instance().AddToWaitShowList(UIPanelData_LoginTip(Translate("Obj/CollectCards/SeasonOver/Title"),
            Translate("Obj/CollectCards/SeasonOver/Text"), Translate("Obj/CollectCards/SeasonOver/Button")));
    co_await OfferPanel::OnHideUI();
}
