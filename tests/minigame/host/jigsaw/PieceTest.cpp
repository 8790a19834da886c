// The panels around one piece of the jigsaw: what its first game costs, and that a win is shown as it was booked.
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/OwnCounters.h"
#include "minigame/host/jigsaw/UIPanel_Match_Complation_Active.h"
#include "minigame/host/jigsaw/UIPanel_Match_JigsawStart.h"
#include "minigame/host/jigsaw/UIpanelData_Match_JigsawStart.h"
#include "minigame/package/state/GameManager.h"
#include "tests/support/Boards.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/TutorControl.h"
#include "ui/tutorial/UI_TutorManager.h"

using Match::GamePropType, Match::JigsawActiveManager;

struct PieceTest : BoardTest {
    static constexpr int piece = 17;

    PieceTest()
    {
        setClocks("2026-12-02T12:00:00Z");
        jigsaw.mType = JigsawActiveManager::normal;
        single<Match::GlobalGameConfig>().mJigsawConfig_.OpenLevel = 0;
        manager.Init();
        jigsaw.ChickActive_Jigsaw();
        wallet.Add(CurrencyID::Coins, 250 - wallet.Coins(), "test");
    }
    UIPanel_Match_JigsawStart* open()
    {
        const QRectF onTheEasel(452, 1010, 175, 220);
        panels.ShowUI(UIpanelData_Match_JigsawStart(0, piece, onTheEasel));
        run(2);
        return panels.IsFirstUI<UIPanel_Match_JigsawStart>("UIPanel_Match_JigsawStart");
    }
    bool isOnTheWay() { return panels.Curtain()->isVisible() || panels.TryGetUI("Match_InGame"); }
    void win(int won)
    {
        jigsaw._GameItemIndex = won;
        manager.SetCurLvReward();
        manager.WinLevel();
    }

    UISystem& panels = UISystem::Instance();
    JigsawActiveManager& jigsaw = JigsawActiveManager::Instance();
    MatchGameManager& manager = MatchGameManager::Instance();
    Currencies& wallet = Currencies::Instance();
    Match::GameManager& player = Match::GameManager::Instance();
};

TEST_F(PieceTest, IsPaidForOnceEvenWithoutALifeToPlayIt)
{
    player.ChangePower(-player.Power());
    auto* start = open();
    picture("piece");
    EXPECT_EQ(start->t_play->text(), "100");
    click(start->btn_start);
    run(2);
    EXPECT_EQ(wallet.Coins(), 150);
    EXPECT_FALSE(isOnTheWay());
    auto* more = panels.IsFirstUI("UIPanel_Match_RecoveryLife");
    ASSERT_TRUE(more);
    player.ChangePower(1);
    more->Close();
    run(2);
    EXPECT_EQ(panels.IsFirstUI("UIPanel_Match_JigsawStart"), start) << "the player comes back to it";
    picture("piece-again");
    EXPECT_EQ(start->t_play->text(), "Free");
    click(start->btn_start);
    run(3);
    EXPECT_EQ(wallet.Coins(), 150);
    EXPECT_TRUE(isOnTheWay());
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Match_JigsawStart"));
}

TEST_F(PieceTest, CostsNothingInALessonThatEndsWithTheTap)
{
    TopResourceManager::Make();
    run(1);
    auto& lessons = UI_TutorManager::Instance();
    ASSERT_TRUE(lessons.RunTutorWithName("SettingChangePosTip"));
    auto* start = open();
    lessons.ForceEndTutor();
    run(1);
    EXPECT_EQ(start->t_play->text(), "Free");
    const auto lights = UI_TutorData::MakeStep(UI_TutorData::Steps("FirstMatchGame").back())->Lights();
    EXPECT_TRUE(lights.value(0).place.contains(TutorControl::PlaceOf(start->t_play))) << "it says that it is free";
    click(start->btn_start);
    run(3);
    EXPECT_EQ(wallet.Coins(), 250);
    EXPECT_TRUE(isOnTheWay());
}

TEST_F(PieceTest, ThatWasWonMeanwhileCostsAndStartsNothing)
{
    auto* start = open();
    win(piece);
    click(start->btn_start);
    run(3);
    EXPECT_EQ(wallet.Coins(), 250);
    EXPECT_FALSE(isOnTheWay());
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Match_JigsawStart"));
}

TEST_F(PieceTest, IsColouredAsItWasBookedAndOnlyTheButtonLeavesIt)
{
    for (const int before : { 0, 1, 2 })
        win(before);
    win(piece);
    const auto energy = wallet.Energy();
    const Rewards booked = manager.curMatchLvReward();
    panels.ShowUI(UIPanelDataBase("UIPanel_Match_Complation_Active", UIShowLayer::Popup));
    run(.5);
    auto* won = panels.IsFirstUI<UIPanel_Match_Complation_Active>("UIPanel_Match_Complation_Active");
    EXPECT_EQ(won->t_Collect->text(), "3/25");
    run(3);
    EXPECT_EQ(won->t_Collect->text(), "4/25");
    EXPECT_EQ(won->trans_reward->item()->childItems().size(), booked.size());
    picture("piece-won");
    click(QPointF(20, 20));
    click(centerOf(won->t_Collect));
    run(1);
    EXPECT_EQ(panels.IsFirstUI("UIPanel_Match_Complation_Active"), won);
    EXPECT_EQ(wallet.Energy(), energy);
    panels.PressBack(); // the phone's back key does what the button does
    run(.2);
    EXPECT_TRUE(panels.Curtain()->isVisible());
}

TEST_F(PieceTest, TheLastOneBringsAChestWhosePrizesFlyToAWalletInSight)
{
    TopResourceManager::Make();
    for (int won = 0; won < JigsawActiveManager::pieces; ++won)
        win(won);
    panels.ShowUI(UIPanelDataBase("UIPanel_Match_Complation_Active", UIShowLayer::Popup));
    run(5);
    auto* won = panels.IsFirstUI<UIPanel_Match_Complation_Active>("UIPanel_Match_Complation_Active");
    EXPECT_EQ(won->t_Collect->text(), "25/25");
    OwnCounters counters;
    EXPECT_TRUE(counters.Refresh(true, .1));
    click(won->chest);
    run(1);
    auto* prizes = panels.TryGetUIOnlyOpen("UIPanel_ShowRewards");
    ASSERT_TRUE(prizes);
    EXPECT_FALSE(counters.Refresh(false, .1));
    prizes->Close();
    run(1);
    EXPECT_FALSE(counters.Refresh(true, 1)) << "they are on their way";
    EXPECT_TRUE(FlyTargets::Instance().gems);
    EXPECT_TRUE(counters.Refresh(true, 1));
    EXPECT_FALSE(FlyTargets::Instance().gems);
}
