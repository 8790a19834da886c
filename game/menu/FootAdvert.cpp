#include "game/menu/FootAdvert.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/run/EventManager.h"
#include "ui/widgets/layout/ScreenInsets.h"
#include <QScreen>

REGISTER(FootAdvert)

constexpr auto coveredEvent = "dressupanimsetfreezeevent";

static auto& phone() { return Quelto::BraxoSdk::Instance(); }

void FootAdvert::onEnabled()
{
    Quelto::EventManager::RegisterEvent(coveredEvent, this, &FootAdvert::Cover);
    Cover(true); // while the screen comes, it may still make room for the advert
}

void FootAdvert::onDisabled()
{
    Quelto::EventManager::UnregisterEvent(coveredEvent, this, &FootAdvert::Cover);
    Show(false);
    MakeRoom(false);
}

void FootAdvert::Cover(bool covered)
{
    if (covered)
        MakeRoom(GameManager::Instance().IsShowBannerAD() && (m_hasRoom || phone().HasBanner("Default")));
    Show(m_hasRoom && !covered);
}

void FootAdvert::MakeRoom(bool room)
{
    constexpr double height = 60. / 160; // inches
    if (std::exchange(m_hasRoom, room) != room)
        ScreenInsets::Instance().SetBanner(room ? stage().window.screen()->physicalDotsPerInch() * height : 0);
}

void FootAdvert::Show(bool on)
{
    if (std::exchange(m_isShown, on) != on)
        on ? phone().ShowBanner(4) : phone().CloseBanner();
}
