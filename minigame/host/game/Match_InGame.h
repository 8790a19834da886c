// The picnic: the screen on which a level of the tile game is played, with its helpers. UISystem::ChangeScreen brings it.
#pragma once
#include "minigame/host/game/UIPanelData_MatchInGame.h"
#include "minigame/package/view/MatchBoardView.h"
#include "ui/panels/UIPanelBase.h"

class Match_InGame : public UIPanelBase {
    Q_OBJECT
    REF(Match::MatchBoardView, board)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;

    void Begin(
        std::shared_ptr<const Match::MatchLevelConfig> level, Match::MatchGameMode mode); // in place of the last one
    const std::shared_ptr<Match::Manager_MatchGame>& Game() const { return m_game; }

private:
    std::shared_ptr<Match::Manager_MatchGame> m_game;
};
