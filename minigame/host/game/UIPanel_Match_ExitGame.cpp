#include "minigame/host/game/UIPanel_Match_ExitGame.h"
#include "base/Localization.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/MatchLives.h"
#include "ui/panels/UISystem.h"

REGISTER(UIPanel_Match_ExitGame)

void UIPanel_Match_ExitGame::OnInitUI()
{
    UIPanelBase::OnInitUI();
    using Localization::Translate;
    title->SetText(Translate("Match/Break"));
    note->SetText(Translate("Match/LeaveHeart"));
    btn_Home->SetText(Translate("Match/ToEasel"));
    btn_Retry->SetText(Translate("Match/Again"));
    offer->SetText(Translate("Match/PassOffer"));
    btn_Home->onClick = [] { MatchGameManager::Instance().LeaveGame(); };
    btn_Retry->onClick = [] { MatchGameManager::Instance().RetryGame(); };
    MatchLives::Follow(this, &UIPanel_Match_ExitGame::Refresh);
}

Steps UIPanel_Match_ExitGame::OnShowUI()
{
    auto& match = MatchGameManager::Instance();
    btn_BuyPass->Sell(match.GetBuyPayBack());
    const bool isLost = UISystem::Instance().TryGetUIOnlyOpen("UIPanel_Match_GameOver");
    go_pass->setVisible(!match.isbuypass() && isLost);
    if (!isLost) // the level still goes on: to begin anew isn't the main choice
        btn_Retry->SetRamp(palette().cream);
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_Match_ExitGame::Refresh()
{
    auto& player = Match::GameManager::Instance();
    note->setVisible(!player.IsPowerUnlimit());
    btn_Retry->setVisible(player.IsPowerUnlimit() || player.Power() > 1);
}
