/*
 * Goes to the picnic's game and its panels, to the easel and its passes, and through the winning
 * of a piece of the jigsaw. The helpers are tapped in a game that has just begun, and the last
 * panel is shown only after a level is won.
 */
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/jigsaw/UIpanelData_Match_JigsawStart.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomAtThePicnic)
{
    does("picnic ice 1");
    look("Match_InGame", 6);
    for (const char* helper : { "aside", "undo" }) { // each says why it can't help
        does(QString("touch Match_InGame/") + helper);
        look(QString("Match_InGame-") + helper, .5);
    }
    show("UIPanel_Match_RecoveryLife");
    show("UIPanel_Match_ExitGame");
    show("UIPanel_Match_GameOver");
}

TEST_P(Languages, HaveRoomOnTheEasel)
{
    show("UIPanel_Match_Jigsaw");
    show("UIPanel_Match_7DayPass");
    show("UIPanel_Match_PassBuy");
}

TEST_P(Languages, HaveRoomAroundAPieceOfTheJigsaw)
{
    auto& jigsaw = Match::JigsawActiveManager::Instance();
    // The rest needs a running jigsaw, so the test ends here if none is active.
    ASSERT_TRUE(jigsaw.ChickActive_Jigsaw());
    constexpr int piece = 17;
    show(UIpanelData_Match_JigsawStart(0, piece));
    // The start panel is asked for piece 17 by its request, but the manager must be told as well.
    // Its index is set before the reward is chosen and the level is won, so that both are about
    // the same piece.
    jigsaw._GameItemIndex = piece;
    MatchGameManager::Instance().SetCurLvReward();
    MatchGameManager::Instance().WinLevel();
    show("UIPanel_Match_Complation_Active");
}
