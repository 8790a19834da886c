// The picnic: the screen on which a level of the tile game is played, with its helpers. UISystem::ChangeScreen brings it.
#pragma once
#include "engine/drawing/Burst.h"
#include "game/shell/wallet/UI_Currency_Item.h"
#include "minigame/host/OwnCounters.h"
#include "minigame/host/game/PropButton.h"
#include "minigame/host/game/UIPanelData_MatchInGame.h"
#include "minigame/package/view/MatchBoardView.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

class Match_InGame : public UIPanelBase {
    Q_OBJECT
    REF(Match::MatchBoardView, board)
    REF(QQuickItem, counters) // the picnic's own, hidden while the town's bar is there
    REF(UiButton, btn_Option)
    REF(UI_Currency_Item, gems)
    REF(QQuickItem, limitTime_BG) // the clock of a level with a time limit
    REF(UiTitle, text_time)
    REF(QQuickItem, collect) // how much ice the player has won; hidden in levels without ice
    REF(UiText, text_IceCubeValue)
    REF(UiBar, turn) // how much of the pile is gone
    REF(PropButton, btn_Recycle)
    REF(PropButton, btn_Rollback)
    REF(PropButton, btn_Shuffle)
    REF(Burst, confetti)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void OnBackKey() override { btn_Option->onClick(); }
    void onTick(double seconds) override;
    bool eventFilter(QObject* window, QEvent* event) override; // each helper has a key

    // Begins a level in place of the last one.
    void Begin(std::shared_ptr<const Match::MatchLevelConfig> level, Match::MatchGameMode mode);
    const std::shared_ptr<Match::Manager_MatchGame>& Game() const { return m_game; }

    static Match_InGame* Open(); // null: no level is played
    // A lost level goes on, whatever panel is in front of it. False: none is lost here.
    static bool GoOn();

private:
    std::array<PropButton*, 3> Helpers() const { return { btn_Recycle, btn_Rollback, btn_Shuffle }; }
    void BeginGroup();
    void Refresh();
    void ShowIceItemCollectHintInfo();
    void End();
    void ShowEnd(bool isWon);

    std::shared_ptr<Match::Manager_MatchGame> m_game;
    OwnCounters m_counters;
    double m_untilItLies = 0; // seconds until all tiles have rained in
    bool m_isJigsaw = false, m_isLeft = false, m_wasInFront = false;
    bool m_hasShownEnd = false; // the panel of the level's end has been opened
};
