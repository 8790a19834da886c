// There and back.
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/UIPanelData_MatchInGame.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UISystem.h"

void MatchGameManager::DOLoading(int group, int index)
{
    const auto& jigsaw = Match::JigsawActiveManager::Instance();
    if (const auto level
        = Match::MatchLevelConfig::Load(jigsaw.GetGameDifficulty(group, index), jigsaw.GetGameLevelIndex(group, index)))
        UISystem::Instance().ChangeScreen(UIPanelData_MatchInGame(level));
}

static void takeLife()
{
    if (auto& lives = Match::GameManager::Instance(); !lives.IsPowerUnlimit())
        lives.ChangePower(-1);
}

void MatchGameManager::RetryGame()
{
    takeLife();
    const auto& jigsaw = Match::JigsawActiveManager::Instance();
    DOLoading(jigsaw.GameGroupIndex(), jigsaw._GameItemIndex);
}

void MatchGameManager::LeaveGame()
{
    takeLife();
    BackToEasel();
}

void MatchGameManager::BackToEasel()
{
    UISystem::Instance().HideMergeUIAndShowMain();
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_Match_Jigsaw", UIShowLayer::Popup));
}
