// The growth fund for star levels, played by touch from the star in the top bar on.
#include "game/offers/funds/GrowthFundManager.h"
#include "game/offers/funds/Item_LevelGrowthFund.h"
#include "game/offers/funds/UIPanel_LevelGrowthFund.h"
#include "game/shell/player/MergeLevelDefinition.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shop/purchase/Billing.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using enum RewardLadder::Side;

struct LevelGrowthFund : MainlineTest {
    LevelGrowthFund()
    {
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        UI_TutorManager::SetKnown("YurnLevelReward2");
        TopResourceManager::Make();
        run(.5);
    }
    TopResourceManager& bar() { return *panels.TryGetUI<TopResourceManager>("UI_TopResource"); }
    static void reachStar(int level)
    {
        const auto& row = MergeLevelDefinition::All()[level - 1];
        PlayerData::Instance().Experience = row.AllExp - row.CountExp;
    }
    void open(double seconds = 5)
    {
        click(bar().gO_Exp);
        run(seconds);
        panel = panels.TryGetUIOnlyOpen<UIPanel_LevelGrowthFund>("UIPanel_LevelGrowthFund");
        ASSERT_TRUE(panel);
    }
    void close()
    {
        panel->Close();
        run(1);
    }
    Item_LevelGrowthFund& cell(int level)
    {
        return *static_cast<Item_LevelGrowthFund*>(panel->scrollManager->cellOf(level - 1));
    }
    int firstInView() { return panel->scrollManager->rowAt(panel->scrollManager->position()) + 1; }
    static int gems() { return Currencies::Instance().Gems(); }

    UISystem& panels = UISystem::Instance();
    GrowthFundManager& funds = GrowthFundManager::Instance();
    QPointer<UIPanel_LevelGrowthFund> panel;
};

TEST_F(LevelGrowthFund, GrowsWithWhatWasGainedSinceTheLastVisit)
{
    reachStar(8);
    open(1.7);
    EXPECT_FALSE(cell(1).btn_claimFree->isVisible()); // not before the vine has grown
    picture("fund-grows");
    close(); // closed too early: next time the vine grows again
    open(1.7);
    EXPECT_TRUE(panel->go_animMask->isVisible());
    run(3);
    EXPECT_FALSE(panel->go_animMask->isVisible());
    EXPECT_EQ(panel->t_level->text(), "Star level 8");
    EXPECT_TRUE(cell(7).flower->open());
    EXPECT_FALSE(cell(8).flower->open());
    close();

    PlayerData::Instance().AddExperience(5); // no new level: only the number changes
    open(.6);
    EXPECT_FALSE(panel->go_animMask->isVisible());
    EXPECT_EQ(panel->t_levelProgress->text(), "0 / 90");
    run(1);
    EXPECT_EQ(panel->t_levelProgress->text(), "5 / 90");
    close();

    reachStar(9);
    open(1.7);
    click(panel->t_title); // a touch shows the end at once
    run(.1);
    EXPECT_FALSE(panel->go_animMask->isVisible());
    EXPECT_TRUE(cell(8).flower->open());
}

TEST_F(LevelGrowthFund, OpensAtTheFirstLevelWithAReward)
{
    reachStar(30);
    open();
    close();
    for (int level = 1; level < 30; ++level) {
        if (level % 7 == 1) {
            open(1);
            EXPECT_EQ(firstInView(), level);
            close();
        }
        funds.TryClaimLevelReward(level, Free, {});
    }
    open(1); // nothing waits: the next flower is in view
    EXPECT_EQ(firstInView(), 27);
}

TEST_F(LevelGrowthFund, GoesOnToWhatIsLeftOutOfView)
{
    reachStar(13);
    open();
    EXPECT_EQ(firstInView(), 10);
    for (int level = 10; level <= 12; ++level) {
        EXPECT_EQ(firstInView(), 10);
        click(cell(level).btn_claimFree);
        run(.1);
    }
    run(1);
    EXPECT_EQ(firstInView(), 1);
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnLevelReward1")); // who has been here needs no lesson that leads here
}

TEST_F(LevelGrowthFund, PaysEachLeafOnceAndTheGoldenOnesToBuyers)
{
    reachStar(4);
    open();
    const int before = gems();
    for (int tap = 0; tap < 2; ++tap) {
        click(cell(3).btn_claimFree); // 3 gems
        run(.4);
    }
    EXPECT_EQ(gems(), before + 3);
    picture("fund-picked");

    EXPECT_TRUE(cell(3).leaf_Vip->lock->isVisible());
    click(cell(3).btn_claimVip); // a locked leaf leads to the purchase
    run(1);
    EXPECT_TRUE(funds.LevelFund().IsBought(1));
    EXPECT_EQ(gems(), before + 3);
    EXPECT_FALSE(cell(3).leaf_Vip->lock->isVisible());
    EXPECT_TRUE(panel->go_bought->isVisible());
    EXPECT_FALSE(panel->btn_buyGroup->isVisible());
    for (int tap = 0; tap < 2; ++tap) {
        click(cell(3).btn_claimVip); // 15 gems
        run(.4);
    }
    EXPECT_EQ(gems(), before + 18);
}

TEST_F(LevelGrowthFund, SellsTheGroupThatIsInView)
{
    open(1);
    for (const auto& [row, group] : { std::pair(0, 1), { 5, 1 }, { 9, 2 }, { 99, 10 }, { 16, 2 } }) {
        panel->scrollManager->jump(row);
        run(.1);
        EXPECT_EQ(panel->CurGroup(), group) << row;
        EXPECT_EQ(panel->btn_buyGroup->Pack().SaveID, funds.LevelFund().Pack(group).SaveID);
    }
    EXPECT_EQ(panel->t_levels->text(), "Star levels 11 to 20");
    click(panel->btn_buyGroup); // too soon after the price has changed
    run(2);
    EXPECT_FALSE(funds.LevelFund().IsBought(2));
    click(panel->btn_buyGroup);
    run(.5);
    EXPECT_TRUE(funds.LevelFund().IsBought(2));

    reachStar(13);
    close();
    open();
    EXPECT_EQ(panel->CurGroup(), 2);
    click(cell(10).btn_claimVip); // level 10 is in view, but belongs to the group before
    EXPECT_EQ(panel->t_levels->text(), "Star levels 1 to 10");
    run(.5);
    EXPECT_TRUE(funds.LevelFund().IsBought(1));
}

TEST_F(LevelGrowthFund, WhoCantWaitBuysNothing)
{
    reachStar(13);
    open(2);
    const QPointF leaf { 820, 1068 };
    click(leaf); // shows the end at once
    for (const double pause : { .4, .2, .2, .2 }) {
        run(pause);
        click(leaf);
    }
    run(1);
    EXPECT_FALSE(funds.LevelFund().IsBought(2));
    click(leaf);
    run(.5);
    EXPECT_TRUE(funds.LevelFund().IsBought(2));
}

TEST_F(LevelGrowthFund, TheStarGlowsWhileThereIsSomethingToPick)
{
    const auto& gift = *bar().gO_Exp->gift;
    EXPECT_FALSE(gift.IsShown());
    reachStar(2);
    run(1.1);
    EXPECT_TRUE(gift.IsShown());
    open();
    click(cell(1).btn_claimFree);
    EXPECT_FALSE(gift.IsShown());

    click(bar().gO_Gem); // leaves for the shop, and comes back by the star
    run(1);
    EXPECT_TRUE(panels.IsFirstUI("UI_InternalShop"));
    click(bar().gO_Exp);
    run(1);
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_LevelGrowthFund"));
    close();

    panels.ShowUI(TopPopupData());
    run(1);
    click(bar().gO_Exp);
    run(1);
    EXPECT_FALSE(panels.TryGetUIOnlyOpen("UIPanel_LevelGrowthFund"));
}

TEST_F(LevelGrowthFund, IsExplainedAtTheSecondLevel)
{
    SaveUtils::SetBool("Tutorial_YurnLevelReward2", false);
    reachStar(2);
    panels.ShowUI(UIPanelData_MainMenu());
    run(1);
    ASSERT_TRUE(UI_TutorManager::Instance().TeachOnce("YurnLevelReward1"));
    run(1);
    open(4);
    EXPECT_TRUE(UI_TutorManager::Instance().IsTutoring("YurnLevelReward2"));
    picture("fund-lesson");
    click(cell(1).btn_claimFree);
    run(1);
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());
    EXPECT_EQ(funds.LevelHasReward(), 0);
}
