#include "game/teams/page/GoNoWifi.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/teams/LeagueManager.h"

REGISTER(GoNoWifi)

void GoNoWifi::onCreated()
{
    btnAgain->onClick = [this] {
        constexpr double patience = 5; // an answer lights the lamp; that there is none, nobody tells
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
