#include "minigame/host/MatchLives.h"
#include "engine/Node.h"
#include "minigame/package/state/GameManager.h"
#include "ui/panels/UISystem.h"

REGISTER(MatchLives)

void MatchLives::onCreated()
{
    SetIcon("2764-fe0f");
    onClick = [] {
        UISystem::Instance().ShowUI(
            UIPanelDataBase("UIPanel_Match_RecoveryLife", UIShowLayer::Popup), { .skipHide = true });
    };
    Match::GameManager::Instance().changed.listen(this, &MatchLives::Refresh);
    Refresh();
}

void MatchLives::Refresh() { SetValue(Match::GameManager::Instance().Power()); }
