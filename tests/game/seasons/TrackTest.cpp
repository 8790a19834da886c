// The track of a season's gifts and the bar of its points, played by touch. The season is made up by the tests.
#include "game/seasons/branch/BranchRedeemCell.h"
#include "game/seasons/branch/Branch_Slider.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/seasons/branch/UIPanel_ActiveReward.h"
#include "game/seasons/branch/UIPanel_BranchRedeem.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

using L = MergeLevelType;

namespace {
// Twelve steps with goals from 10 to 120, each giving one coin and one Drinks_2, so the number of
// coins tells how many steps were paid. Tests set points and runs directly, and call refreshed()
// where the panel should hear of it at once.
struct Season : PointsBoard {
    Season()
    {
        for (int step = 1; step <= 12; ++step)
            track.steps << RewardLadder::Step { 10 * step, { Rewards { { "coins", 1 }, { "Drinks_2", 1 } } } };
        // Read anew at each call, so a change of points or runs opens or shuts the steps without
        // touching the track.
        track.isOpen = [this](int goal, auto) { return runs && points >= goal; };
    }
    bool Serves(L type) const override { return type == board; }
    QList<BoardOrder> Open(L) const override { return {}; }
    QString Title(L type) const override { return "Obj/SpurLine/" + GetName(type).section('_', 1) + "Title"; }
    QDateTime End(L) const override { return TimeManager::UtcNow().addDays(2); }
    bool IsRunning(L) const override { return runs; }
    bool IsOpen(L type) const override { return CanEnter(type) && !HasClaimAllReward(type); }
    int OpenLevel() const override { return level; }
    int ReturnCurScore(L) const override { return points; }
    const RewardLadder& Track(L) const override { return track; }
    // Of each step at 30, 60, 90 and 120 only the first reward, number 0, is not rare.
    bool IsRare(L, int goal, int reward) const override { return goal % 30 == 0 && reward; }
    bool ClaimReward(L, int goal, Side side, QPointF from) override
    {
        // Take() comes first, as HasClaimAllReward() must already count this step. The season then
        // ends with its last gift, and refreshed() is sent only after runs is set, so whoever
        // listens sees the season as over. A step that gives nothing sends no signal and returns
        // false.
        const auto rewards = track.Take(goal, side);
        runs = runs && !HasClaimAllReward(board);
        GameManager::Instance().GiveRewardItem(rewards, "fair", from);
        if (!rewards.isEmpty())
            refreshed();
        return !rewards.isEmpty();
    }

    L board = L::branch_SpurLine4;
    int points = 0, level = 1;
    bool runs = true;
    RewardLadder track;
};
}

struct TrackTest : BoardTest {
    // The list holds a plain pointer to a member of the test, so the destructor must take it out
    // again before the season is destroyed.
    TrackTest() { BoardOrders::All().prepend(&season); }
    ~TrackTest() override { BoardOrders::All().removeOne(&season); }

    // A short time leaves the panel still on its way in, which some tests need. A failed
    // ASSERT_TRUE here ends only open(), not the test that called it.
    void open(double seconds = 2)
    {
        panels.ShowUI(UIPanelData_BranchRedeem(season.board));
        run(seconds);
        panel = panels.TryGetUIOnlyOpen<UIPanel_BranchRedeem>("UIPanel_BranchRedeem");
        ASSERT_TRUE(panel);
    }
    // Steps count from 1 as in the track, the list's rows from 0.
    BranchRedeemCell* step(int number) const
    {
        return qobject_cast<BranchRedeemCell*>(panel->scrollController->cellOf(number - 1));
    }

    Season season;
    UISystem& panels = UISystem::Instance();
    // Turns null when the panel is deleted, so EXPECT_FALSE(panel) means that it is really gone
    // and not just hidden.
    QPointer<UIPanel_BranchRedeem> panel;
};

TEST_F(TrackTest, PaysEachStepOnceAndGoesWithTheLastOne)
{
    // Enough for the goals 10, 20 and 30. Step 4 at 40 still lacks 5, which is the number its cell
    // has to show.
    season.points = 35;
    open();
    picture("season-track");
    const int coins = Currencies::Instance().Coins();
    for (const int number : { 2, 1 }) { // in any order
        // The place is noted before the first click, so that the second one hits the same spot
        // whatever has become of the button. Two steps with two clicks each must pay two coins,
        // not four.
        const QPointF claim = centerOf(step(number)->btnClaim);
        click(claim);
        run(.5);
        click(claim);
        run(.5);
    }
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 2);
    EXPECT_TRUE(step(3)->btnClaim->isVisible());
    EXPECT_EQ(step(4)->textMissing->text(), "5");

    season.points = 500;
    season.refreshed();
    for (int number = 3; number <= 12; ++number) {
        ASSERT_TRUE(panel);
        // The row has to be in view before its button can be clicked.
        panel->scrollController->jump(number - 1);
        run(.5);
        click(step(number)->btnClaim);
        run(.5);
    }
    // Two coins from before and one for each of the ten steps from 3 to 12.
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 12);
    EXPECT_TRUE(panel) << "there are fireworks first";
    picture("season-done");
    run(4);
    EXPECT_FALSE(panel);
}

TEST_F(TrackTest, OpensAtTheFirstGiftThatIsLeftAndNoTapMeetsWhatSlidesThere)
{
    season.points = 500;
    // The gift at 40 is the first one left although the one at 50 is taken, so the list has to
    // stop at step 4, which is row 3.
    season.track.taken[RewardLadder::Free] = { 10, 20, 30, 50 };
    const int coins = Currencies::Instance().Coins();
    // After .1 seconds the list is still sliding. The eight taps at one spot take .8 seconds,
    // while claimable gifts pass below; none of them may be paid.
    open(.1);
    for (int tap = 0; tap < 8; ++tap) {
        click(QPointF(898, 1300));
        run(.1);
    }
    EXPECT_EQ(Currencies::Instance().Coins(), coins);
    EXPECT_EQ(panel->scrollController->rowAt(panel->scrollController->position()), 3);
    run(1);
    click(step(4)->btnClaim);
    run(1);
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 1);
}

TEST_F(TrackTest, LeavesTheListToAFingerThatScrollsAlready)
{
    season.points = 500;
    season.track.taken[RewardLadder::Free] = { 10, 20, 30, 40, 50 };
    open(.1);
    drag({ 500, 1500 }, { 500, 1300 }, 30);
    // The first gift left is that of step 6, but the list must not slide there under the finger:
    // its position may not exceed the 200 that the finger itself has moved.
    EXPECT_LE(panel->scrollController->position(), 200);
    EXPECT_GT(panel->scrollController->position(), 100);
}

TEST_F(TrackTest, GoesWithItsSeason)
{
    open();
    // Nobody calls refreshed() here, so the panel has to find out by itself, within a second, that
    // the season is over.
    season.runs = false;
    run(1);
    EXPECT_FALSE(panel);
    panels.ShowUI(UIPanelData_BranchRedeem(season.board)); // both panels are asked for too late
    panels.ShowUI(UIPanel_ActiveRewardData(season.board));
    run(1);
    EXPECT_FALSE(panels.HasUIInShow());
}

TEST_F(TrackTest, LeadsToTheBoardOnceTheTownIsLargeEnough)
{
    // This is what OpenLevel() returns: with 6 the way to the board is hidden, with 1 it is
    // offered.
    season.level = 6;
    open();
    EXPECT_FALSE(panel->btnEnterGame->isVisible());
    panel->Close();
    run(1);
    season.level = 1;
    open();
    click(panel->btnEnterGame);
    run(3);
    EXPECT_EQ(FlyTargets::Instance().board, season.board);
    open();
    click(panel->btnEnterGame); // on the season's board, the button only closes the track
    run(3);
    EXPECT_EQ(FlyTargets::Instance().board, season.board);
    EXPECT_FALSE(panel);
}

TEST_F(TrackTest, WhoTapsOnWhileItGoesUsesNothingOnTheBoardBelow)
{
    season.EnterGame(season.board);
    // It lies on the board below the panel, where the taps will land.
    const auto badge = put({ 4, 4 }, "SubEXP_1"); // two taps use it up
    run(3);
    open();
    season.runs = false;
    const auto tap = [this] { click(QPointF(540, 1205)); };
    // These taps are .1 seconds apart and go on while the panel closes, so the later ones could
    // already meet the board. The badge must outlast all eight; the two taps after them, each
    // after a rest of half a second, are meant and use it up.
    for (int i = 0; i < 8; ++i) {
        tap();
        run(.1);
    }
    EXPECT_TRUE(board().Has(badge));
    for (int i = 0; i < 2; ++i) {
        run(.5);
        tap();
    }
    run(.5);
    EXPECT_FALSE(board().Has(badge));
}

TEST_F(TrackTest, TheNextGiftsHaveAPanelOfTheirOwn)
{
    const auto next = [this] {
        panels.ShowUI(UIPanel_ActiveRewardData(season.board));
        run(1);
        return panels.TryGetUIOnlyOpen<UIPanel_ActiveReward>("UIPanel_ActiveReward");
    };
    // Just reaches the first goal, so the popup offers that gift. Once it is taken, the next goal
    // is 20, and the popup can only lead to the board.
    season.points = 10;
    auto* popup = next();
    ASSERT_TRUE(popup);
    picture("season-next-gift");
    click(popup->btn_GetReward);
    run(1);
    EXPECT_EQ(season.track.taken[RewardLadder::Free], QList { 10 });
    popup = next();
    ASSERT_TRUE(popup);
    EXPECT_FALSE(popup->btn_GetReward->isVisible());
    EXPECT_TRUE(popup->btn_EnterGame->isVisible());
}

TEST_F(TrackTest, ThePointsBarCountsUpAsTheyLandAndGoes)
{
    const auto bar = [] { return findItem<Branch_Slider>(stage().canvas, "Branch_Slider"); };
    const auto fly = [] { GameManager::Instance().GiveRewardItem_anim({ { "points", 7 } }, QPointF(540, 1500)); };
    fly();
    EXPECT_FALSE(bar()) << "no board of theirs is open";

    FlyTargets::Instance().board = season.board;
    season.points = 10; // the points that fly are counted already
    fly();
    ASSERT_TRUE(bar());
    // Seven of the ten points are still in the air, so the bar starts at 10 - 7 = 3 and counts up
    // as they land.
    EXPECT_EQ(bar()->slider->text(), "3 / 10");
    run(.6);
    picture("season-points");
    run(1.5);
    EXPECT_EQ(bar()->slider->text(), "10 / 10") << "a step that was just reached is full";
    EXPECT_GE(bar()->y(), 0);
    run(2);
    // The bar's lower edge has left the top of the stage.
    EXPECT_LT(bar()->y() + bar()->height(), 1);

    // Without the seven that fly there are 10, exactly the first goal. Where the bar ended at 10 /
    // 10 before, it now starts on the step from 10 to 20.
    season.points = 17;
    fly();
    EXPECT_EQ(bar()->slider->text(), "0 / 10") << "the next step begins";
}

TEST_F(TrackTest, EachSeasonHasALookOfItsOwn)
{
    // Shows each kind of step in one picture: 10 and 30 are taken, 20, 40 and 50 wait to be
    // claimed, and from 60 on nothing is reached.
    season.points = 53;
    season.track.taken[RewardLadder::Free] = { 10, 30 };
    for (const auto board :
        { L::branch_SpurLine4, L::branch_SpurLine5, L::branch_SpurLine6, L::branch_SpurLine7, L::branch_SpurLine8 }) {
        // Serves() compares with this field, so the one season answers for each board in turn.
        season.board = board;
        open();
        picture("track-" + GetName(board));
        panel->Close();
        run(1);
    }
    EXPECT_EQ(logged, QStringList()) << "each of them has its pictures";
}
