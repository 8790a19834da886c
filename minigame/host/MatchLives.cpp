#include "minigame/host/MatchLives.h"
#include "base/MyTimer.h"
#include "ui/panels/UISystem.h"

REGISTER(MatchLives)

void MatchLives::onCreated()
{
    SetIcon("2764-fe0f");
    onClick = [] {
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_Match_RecoveryLife", UIShowLayer::Popup), { .skipHide = true });
    };
    Follow(this, &MatchLives::Refresh);
}

void MatchLives::Refresh()
{
    auto& player = Match::GameManager::Instance();
    SetValue(player.Power());
    SetEndless(player.IsPowerUnlimit());
    SetTimer(TimeLeft());
}

QString MatchLives::TimeLeft()
{
    auto& player = Match::GameManager::Instance();
    const int left = player.IsPowerUnlimit() ? player.PowerUnlimitSecond() : player.PowerRecoverySecond();
    return MyTimer::ReturnClock(std::chrono::seconds(left));
}
