// The month's pass for sale: what a tap on its price does, and when there is nothing to buy.
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/panels/UIPanel_BuyBattlePass.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct PassOffer : BoardTest {
    PassOffer()
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 6 } });
        setClocks("2026-03-31T22:59:00Z");
        restartGame();
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        phone().settings.Set("payment", "succeed");
        run(.3);
    }
    static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }
    static UIPanel_BuyBattlePass* offer()
    {
        return UISystem::Instance().TryGetUI<UIPanel_BuyBattlePass>("UIPanel_BuyBattlePass");
    }
    UIPanel_BuyBattlePass* openOffer()
    {
        pass().OpenBPVipBuyPanel();
        run(4);
        return offer();
    }
};

TEST_F(PassOffer, ThePassIsSoldByATapAndItsPanelGoes)
{
    auto* panel = openOffer();
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->btn_Buy->text(), "$9.99");
    click(panel->btn_Buy);
    run(4);
    EXPECT_TRUE(pass().IsPay());
    EXPECT_FALSE(offer());

    panel = openOffer(); // the panel can be looked at once more
    ASSERT_TRUE(panel);
    EXPECT_FALSE(panel->btn_Buy->isVisible());
    EXPECT_TRUE(panel->yours->isVisible());
}

TEST_F(PassOffer, NobodyBuysAMonthThatIsAsGoodAsOver)
{
    auto* panel = openOffer();
    ASSERT_TRUE(panel);
    const QString title = panel->lbl_title->text();
    for (const char* late : { "2026-03-31T23:00:00Z", "2026-04-01T00:00:00Z" }) {
        setClocks(late);
        run(1 / 60.);
        click(panel->btn_Buy);
        run(2);
        EXPECT_FALSE(pass().IsPay()) << late;
    }
    EXPECT_EQ(panel->lbl_CD->text(), "0");
    EXPECT_TRUE(panel->btn_Buy->disabled());

    pass().InitSystem(); // the next month begins, and the same panel sells its pass
    run(2);
    EXPECT_NE(panel->lbl_title->text(), title);
    EXPECT_NE(panel->lbl_CD->text(), "0");
    EXPECT_EQ(panel->btn_Buy->Pack(), pass().Pack());
    click(panel->btn_Buy);
    run(4);
    EXPECT_TRUE(pass().IsPay());
}

TEST_F(PassOffer, OneThatComesByPostTakesTheOfferAway)
{
    auto* panel = openOffer();
    ASSERT_TRUE(panel);
    pass().Bought();
    EXPECT_FALSE(panel->btn_Buy->isVisible());
    EXPECT_TRUE(panel->yours->isVisible());
}

TEST_F(PassOffer, WhatAMonthBringsLeadsIntoThePassOnce)
{
    for (const bool isThere : { false, true }) {
        EXPECT_EQ(UISystem::Instance().TryGetUI("UIPanel_BattlePass") != nullptr, isThere);
        pass().OpenBPTutorPanel(false);
        run(4);
        click(findItem(UISystem::Instance().TryGetUI("UIPanel_TutorBattlepass"), "continue"));
        run(4);
        EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_TutorBattlepass"));
        EXPECT_EQ(UISystem::Instance().TryGetUIList({ "UIPanel_BattlePass" }).size(), 1);
    }
}
