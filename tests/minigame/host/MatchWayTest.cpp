// From Benjamin's easel to the picnic and back, by touch: what stands when the curtain rises, and what each way costs.
#include "game/ads/AdManager.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/Match_InGame.h"
#include "minigame/host/game/Picnic.h"
#include "minigame/host/game/UIPanel_Match_ExitGame.h"
#include "minigame/host/game/UIPanel_Match_GameOver.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "tests/support/MatchPlayer.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using Match::GamePropType;

struct MatchWay : BoardTest {
    MatchWay()
    {
        restartGame([this] {
            restart();
            const Json turn = Json::Object { { "activeid", "Seasons" }, { "start_time", "2026-01-01T00:00:00Z" },
                { "end_time", "2027-01-01T00:00:00Z" }, { "isopen", 2 } };
            phone().settings.Set("remoteConfig", Json::Object { { "match_active", Json::Array { turn } } });
        });
        phone().settings.Set("advert", "succeed");
        phone().settings.Set("advertSeconds", 3);
        Quelto::BraxoSdkListener::Instance().Enable();
        UI_TutorManager::SetKnown("FirstMatchTile");
        TopResourceManager::Make();
        start(3);
    }
    void start(int piece)
    {
        EXPECT_TRUE(easel().StartGame(0, piece, true));
        run(4);
        ASSERT_TRUE(picnic());
    }
    void lose()
    {
        MatchPlayer::Lose(*picnic()->Game());
        run(4);
    }
    template <class T> static T* front(const char* name) { return UISystem::Instance().IsFirstUI<T>(name); }
    static Match_InGame* picnic() { return front<Match_InGame>("Match_InGame"); }
    static UIPanel_Match_ExitGame* pause() { return front<UIPanel_Match_ExitGame>("UIPanel_Match_ExitGame"); }
    static UIPanel_Match_GameOver* lost() { return front<UIPanel_Match_GameOver>("UIPanel_Match_GameOver"); }
    static MatchGameManager& easel() { return MatchGameManager::Instance(); }

    static Match::GameManager& player() { return Match::GameManager::Instance(); }
};

TEST_F(MatchWay, OnceMoreAndHomeCostALifeEachAndTheSecondTapNothing)
{
    EXPECT_EQ(player().Power(), 5);
    EXPECT_TRUE(UI_TutorManager::IsKnown("FirstMatchGame")) << "the way here needs no lesson any more";
    for (const bool isHome : { false, true }) {
        const auto before = picnic()->Game();
        click(picnic()->btn_Option);
        run(1);
        picture("match-exit");
        EXPECT_FALSE(pause()->go_pass->isVisible()) << "nothing is lost yet";
        const auto* button = isHome ? pause()->btn_Home.get() : pause()->btn_Retry.get();
        const QPointF place = centerOf(button);
        click(place);
        click(place);
        easel().RetryGame();
        run(.35);
        picture("match-loading");
        while (UISystem::Instance().Curtain()->IsDown())
            run(1 / 60.);
        EXPECT_EQ(player().Power(), isHome ? 3 : 4);
        if (isHome)
            EXPECT_TRUE(front<UIPanelBase>("UIPanel_Match_Jigsaw"));
        else
            EXPECT_TRUE(picnic() && picnic()->Game() != before);
        run(3);
    }
}

TEST_F(MatchWay, TheLastLifeIsForGoingHome)
{
    player().ChangePower(-4);
    click(picnic()->btn_Option);
    run(1);
    EXPECT_FALSE(pause()->btn_Retry->isVisible());
    player().ChangeGamePropCount(GamePropType::ePowerUnlimitTimeProp, 600);
    EXPECT_TRUE(pause()->btn_Retry->isVisible());
    click(pause()->btn_Retry);
    run(3);
    EXPECT_EQ(player().Power(), 1);
}

TEST_F(MatchWay, WhoTapsOnAndOnHitsNothingOfALostLevel)
{
    for (const double aSecond : { 2.5, 4., 8. })
        for (const QPointF button : { QPointF(264, 1525), QPointF(714, 1525) }) {
            MatchPlayer::Lose(*picnic()->Game());
            tapOnAndOn(button, aSecond);
            ASSERT_TRUE(lost()) << aSecond << " taps a second";
            EXPECT_FALSE(lost()->btn_Continue->waiting());
            Match_InGame::GoOn();
            run(1);
        }
}

TEST_F(MatchWay, AnAdvertLetsALostLevelGoOn)
{
    lose();
    picture("match-lost");
    ASSERT_TRUE(lost());
    QStringList promised;
    for (const auto* tile : childrenOf<PicnicTile>(lost()->trans_TipImg))
        if (tile->isVisible() && tile->y() < 200) // only the tiles above the tray
            promised << tile->face();
    phone().settings.Set("advert", "fail");
    click(lost()->btn_Continue);
    run(10);
    ASSERT_TRUE(lost()) << "it stays";
    phone().settings.Set("advert", "succeed");
    click(lost()->btn_Continue);
    run(10);
    ASSERT_TRUE(picnic());
    EXPECT_FALSE(picnic()->Game()->IsGameOver());
    EXPECT_EQ(picnic()->Game()->CollectingItems().size(), 4);
    QStringList steppedAside;
    for (const auto& stack : picnic()->Game()->Aside())
        steppedAside << picnic()->Game()->Tiles()[stack.value(0)].mFaceTypeStr_;
    EXPECT_EQ(steppedAside, promised);
    EXPECT_EQ(player().Power(), 5);
}

TEST_F(MatchWay, WhoLeftDuringTheAdvertHasWhatItPromised)
{
    const int before = player().GetGamePropCount(GamePropType::eMatchRecycleProp);
    lose();
    click(lost()->btn_Continue);
    easel().LeaveGame();
    run(10);
    EXPECT_EQ(player().GetGamePropCount(GamePropType::eMatchRecycleProp), before + 1);
}

TEST_F(MatchWay, ThePassLetsALostLevelGoOn)
{
    lose();
    click(lost()->btn_Retry);
    run(1);
    ASSERT_TRUE(pause());
    EXPECT_TRUE(pause()->go_pass->isVisible());
    picture("match-exit-lost");
    easel().passBought();
    run(2);
    ASSERT_TRUE(picnic());
    EXPECT_FALSE(picnic()->Game()->IsGameOver());
}

TEST_F(MatchWay, ALevelOfAJigsawThatHasGoneLeadsHomeAndCostsNothing)
{
    Match::JigsawActiveManager::Instance()._GameItemIndex = -1; // as after the start of a new turn
    easel().RetryGame();
    run(3);
    EXPECT_TRUE(front<UIPanelBase>("UIPanel_Match_Jigsaw"));
    EXPECT_EQ(player().Power(), 5);
}

TEST_F(MatchWay, APicnicThatDoesNotComeCostsNothing)
{
    easel().RetryGame();
    while (UISystem::Instance().Curtain()->isVisible()) {
        UISystem::Instance().HideUI("Match_InGame");
        run(1 / 60.);
    }
    EXPECT_TRUE(front<UIPanelBase>("UIPanel_Match_Jigsaw"));
    EXPECT_EQ(player().Power(), 5);
}

TEST_F(MatchWay, AnAdvertOfALevelThatWasLeftClosesNothingInTheNextOne)
{
    phone().settings.Set("advertSeconds", 10);
    lose();
    click(lost()->btn_Continue);
    easel().BackToEasel();
    run(3);
    start(3);
    click(picnic()->btn_Option);
    run(5);
    EXPECT_TRUE(pause());
}

TEST_F(MatchWay, ALostLevelHasAWayOnEvenIfAllPanelsWereClosed)
{
    lose();
    UISystem::Instance().HideAllUI(); // as before another saved game, which may not come after all
    run(2);
    EXPECT_TRUE(lost());
}
