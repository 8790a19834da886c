// The panel of the month's pass, played by touch.
#include "base/LanguageManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/panels/BattlePassRankRewardItem.h"
#include "game/seasons/pass/panels/UIPanel_BattlePass.h"
#include "tests/support/Boards.h"
#include "tests/support/OwnTable.h"
#include "ui/panels/UISystem.h"

using enum RewardLadder::Side;

struct PassPanel : BoardTest {
    using Stage = BattlePassDefinition;

    PassPanel()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 4 } });
        startOn("2026-10-02T10:00:00Z");
        BattlePassSystem::Instance().hasShownPanel = true; // the player has seen the panel this month
    }
    void startOn(const char* time)
    {
        setClocks(time);
        restartGame(&SavedGameTest::restart);
        run(.3);
    }
    static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }
    static void reach(int stage) { pass().AddExpByCompleteDailyTask(Stage::Find(stage)->allExp - pass().TotalExp()); }
    void open(double seconds = 5)
    {
        pass().OpenBPPanel();
        run(seconds);
        panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_BattlePass>("UIPanel_BattlePass");
        ASSERT_TRUE(panel);
    }
    void close()
    {
        panel->Close();
        run(1);
    }
    BattlePassRankRewardItem& row(int stage)
    {
        return *static_cast<BattlePassRankRewardItem*>(panel->wrapContent->cellOf(stage));
    }
    int firstInView() { return panel->wrapContent->rowAt(panel->wrapContent->position()); }
    bool isGaining() { return panel->go_AnimMask->isVisible(); }

    QPointer<UIPanel_BattlePass> panel;
};

TEST_F(PassPanel, CountsUpWhatWasGainedSinceTheLastVisit)
{
    reach(7);
    open(1);
    EXPECT_TRUE(isGaining());
    EXPECT_FALSE(row(1).free->btn_claim->isVisible()); // not before the line has come to this row
    close();                                           // closed too early: the gain is shown again
    open(1);
    EXPECT_TRUE(isGaining());
    run(4);
    EXPECT_FALSE(isGaining());
    EXPECT_TRUE(row(7).free->btn_claim->isVisible());
    EXPECT_FALSE(row(8).free->btn_claim->isVisible());
    EXPECT_EQ(pass().AnimShowExp(), pass().TotalExp());
    picture("pass-panel");

    pass().AddExpByCompleteDailyTask(5); // points while the panel is open, but no new stage
    run(.2);
    EXPECT_TRUE(isGaining());
    run(1.5);
    EXPECT_FALSE(isGaining());
    EXPECT_TRUE(panel->m_topProgress->m_progress->text().startsWith("5 / "));

    reach(12);
    run(1);
    click(panel->column); // a touch shows the end at once
    run(.1);
    EXPECT_FALSE(isGaining());
    EXPECT_TRUE(row(12).free->btn_claim->isVisible());
    EXPECT_EQ(panel->m_middleProgress->value(), panel->m_middleProgress->GetProgressValue(12));
}

TEST_F(PassPanel, OpensAtTheFirstGiftThatWaits)
{
    reach(20);
    open();
    close();
    for (int stage = Stage::gift; stage <= 20; ++stage) {
        if (stage % 6 == 0) {
            open(1);
            EXPECT_EQ(firstInView(), stage);
            close();
        }
        EXPECT_TRUE(pass().TryClaimReward(stage, Free, {}));
    }
    open(1); // no gift waits: opens at the next stage
    EXPECT_EQ(firstInView(), 21);
    pass().Bought(); // now all golden gifts wait
    run(1);
    EXPECT_EQ(firstInView(), 1);
    EXPECT_TRUE(panel->go_bought->isVisible());
    EXPECT_FALSE(panel->btn_Buy->isVisible());
}

TEST_F(PassPanel, GoesOnToWhatIsLeftOutOfView)
{
    reach(12);
    open();
    EXPECT_EQ(firstInView(), 10);
    for (int stage = 10; stage <= 12; ++stage) {
        EXPECT_EQ(firstInView(), 10);
        EXPECT_TRUE(pass().TryClaimReward(stage, Free, {}));
        run(.1);
    }
    run(1);
    EXPECT_EQ(firstInView(), Stage::gift);
    for (int stage = Stage::gift; stage <= 3; ++stage)
        EXPECT_TRUE(pass().TryClaimReward(stage, Free, {}));
    run(1);
    EXPECT_EQ(firstInView(), 4) << "its button was cut off";
}

TEST_F(PassPanel, SpeaksALanguageThatIsChosenWhileItIsOpen)
{
    reach(4);
    open();
    const auto words = [this] {
        return QStringList { panel->t_Title->text(), panel->t_free->text(), panel->m_topProgress->t_lv->text(),
            row(1).free->btn_claim->text(), panel->btn_GrandPrize->t_title->text() };
    };
    const QStringList before = words();
    LanguageManager::SetNewLanguage("Deutsch");
    run(1);
    for (int i = 0; i < before.size(); ++i)
        EXPECT_NE(words()[i], before[i]);
}

TEST_F(PassPanel, SparksOnlyWhileItsLevelLineRuns)
{
    reach(9);
    open(1);
    const auto& line = *panel->m_middleProgress;
    const double start = line.value();
    const auto untilItRuns = [&] {
        for (int frames = 0; frames < 300 && line.value() == start; ++frames)
            run(1 / 60.);
        run(.3);
    };
    untilItRuns();
    EXPECT_TRUE(panel->eff_Line->isPlaying());
    LanguageManager::SetNewLanguage("Deutsch"); // the points count up once more, and then the line runs again
    run(1);
    EXPECT_EQ(line.value(), start);
    EXPECT_FALSE(panel->eff_Line->isPlaying());
    untilItRuns();
    EXPECT_TRUE(panel->eff_Line->isPlaying());
    click(panel->go_AnimMask); // skips the rest
    run(1);
    EXPECT_FALSE(panel->eff_Line->isPlaying());
}

TEST_F(PassPanel, LeadsFromALockedGiftToThePurchase)
{
    open();
    click(row(2).free); // a locked gift only says how to get there
    run(1);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_BattlePass"));
    click(row(2).vip);
    run(1);
    EXPECT_TRUE(UISystem::Instance().IsFirstUI("UIPanel_BuyBattlePass"));
}

TEST_F(PassPanel, BeginsAMonthAtItsGrandPrize)
{
    BattlePassSystem::Instance().hasShownPanel = false;
    open(.4);
    EXPECT_GT(firstInView(), 25);
    const QPointF gift { 240, 1040 }; // where the first row's gift will stop
    for (int tap = 0; tap < 9; ++tap) {
        run(.2);
        click(gift);
    }
    run(.1);
    EXPECT_EQ(firstInView(), Stage::gift);
    EXPECT_EQ(pass().GetRewardStateInPoint(Stage::gift, Free), RewardLadder::Ready)
        << "the taps fell on what slid past";
    run(1);
    click(gift);
    EXPECT_EQ(pass().GetRewardStateInPoint(Stage::gift, Free), RewardLadder::Taken);
}

TEST_F(PassPanel, LeavesNothingOfTheLastMonthWhenTheNextOneBegins)
{
    reach(3);
    open();
    EXPECT_TRUE(row(1).free->btn_claim->isVisible());
    const QString title = panel->t_Title->text();
    setClocks("2026-11-01T00:00:05Z");
    pass().InitSystem();
    run(4);
    EXPECT_NE(panel->t_Title->text(), title);
    EXPECT_FALSE(row(1).free->btn_claim->isVisible());
    EXPECT_EQ(panel->m_middleProgress->value(), panel->m_middleProgress->GetProgressValue(0));
    click(row(1).free);
    EXPECT_EQ(pass().GetRewardStateInPoint(1, Free), RewardLadder::Locked);
}

TEST_F(PassPanel, PaysTheGrandPrizeToBuyersOnce)
{
    reach(Stage::MaxStage());
    open();
    panel->wrapContent->jump(Stage::MaxStage());
    click(panel->btn_GrandPrize); // only says that it is for buyers
    EXPECT_EQ(pass().GetGrandPrizeRewardState(), RewardLadder::Unpaid);
    pass().Bought();
    run(1);
    panel->wrapContent->jump(Stage::MaxStage());
    run(1);
    click(panel->btn_GrandPrize);
    run(1);
    EXPECT_EQ(pass().GetGrandPrizeRewardState(), RewardLadder::Taken);
    EXPECT_TRUE(panel->btn_GrandPrize->tick->isVisible());

    close();
    pass().SetAnimShowExp(0); // a game from the cloud counts up all points once more
    open(1);
    EXPECT_TRUE(isGaining());
    EXPECT_FALSE(panel->btn_GrandPrize->go_GrandPizeLVMask->isVisible()) << "nothing waits behind the last stage";
}

TEST_F(PassPanel, SellsNothingWhereThisGameLacksAGoldenGift)
{
    useTable("MergeBattlepass", R"([
        { "Stage": 1, "CountExp": 25, "Reward_Free": "coins,30", "Reward_Unlock": "gems,5" },
        { "Stage": 2, "CountExp": 50, "Reward_Free": "coins,40", "Reward_Unlock": "Spaceship_1,1" },
        { "Stage": 3, "CountExp": 75, "Reward_Free": "gems,5", "Reward_Unlock": "energy,50" }])");
    startOn("2026-10-02T11:00:00Z");
    open();
    EXPECT_FALSE(panel->btn_Buy->isVisible());
    picture("pass-unsold");
    click(row(1).vip);
    run(2);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_BuyBattlePass"));
    picture("pass-unsold-why");
    click(findItem(UISystem::Instance().TryGetUI("UIPanel_LockAndComingSoon"), "continue"));
    run(1);
    EXPECT_TRUE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_BattlePass"));
}
