#include "game/teams/page/GoNoWifi.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/teams/LeagueManager.h"

REGISTER(GoNoWifi)

void GoNoWifi::onCreated()
{
    btnAgain->onClick = [this] {
        // Seconds. An answer replaces this view, but nobody tells that none will come.
        constexpr double patience = 5;
        btnAgain->SetWaiting(true);
        loop().after(patience, btnAgain, [this] { btnAgain->SetWaiting(false); });
        LeagueManager::Instance().TryAgain();
    };
}

void GoNoWifi::RefreshUI()
{
    textNoWifi->SetText(Localization::Translate("Obj/Team/Connectiontitle"));
    textNoWifiTip->SetText(Localization::Translate("Obj/Team/Connectioncontent"));
    btnAgain->SetText(Localization::Translate("Obj/Team/TryAgain"));
}
