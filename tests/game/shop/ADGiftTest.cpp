#include "game/shop/passes/ADGift.h"
#include "app/start/Features.h"
#include "engine/run/Clock.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/passes/UIPanel_ADGift.h"
#include "game/shop/passes/UI_Shop_AD.h"
#include "game/shop/purchase/Billing.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct NoAdverts : SavedGameTest {
    NoAdverts() { startHour(0); }
    static void startHour(int hours)
    {
        clocks().server.set(timeFrom("2026-03-01T10:00:00Z").toMSecsSinceEpoch() + hours * 3'600'000ll);
    }
};

TEST_F(NoAdverts, LastThirtyDaysAndThankWhoComesBackSoon)
{
    PlayerData::Instance().AddADGift();
    for (const auto& [hours, state] : { std::pair(30 * 24 - 1, ADGift::Running), { 30 * 24, ADGift::ForSaleAgain },
             { 33 * 24 - 1, ADGift::ForSaleAgain }, { 33 * 24, ADGift::ForSale } }) {
        startHour(hours);
        EXPECT_EQ(ADGift::Now(), state) << hours;
        EXPECT_EQ(ADGift::Pack().RewardItems.size(), state == ADGift::ForSaleAgain) << hours;
    }
}

TEST_F(NoAdverts, PaidTwiceTheyLastTwiceAsLong)
{
    PlayerData::Instance().AddADGift();
    startHour(24);
    PlayerData::Instance().AddADGift();
    startHour(60 * 24 - 1);
    EXPECT_EQ(ADGift::Now(), ADGift::Running);
    startHour(60 * 24);
    EXPECT_EQ(ADGift::Now(), ADGift::ForSaleAgain);
}

TEST_F(NoAdverts, TheShopsSectionFollows)
{
    auto* section = open<UI_Shop_AD>("UI_Shop_AD");
    ASSERT_TRUE(section);
    run(.1);
    EXPECT_TRUE(section->btn_buyAD->isVisible());
    picture("no-adverts-sale");
    PlayerData::Instance().AddADGift();
    run(.1);
    EXPECT_FALSE(section->btn_buyAD->isVisible());
    EXPECT_EQ(section->clock->text(), "29d 23h");
    picture("no-adverts-run");
    startHour(29 * 24);
    run(.1);
    startHour(31 * 24);
    run(.1);
    EXPECT_TRUE(section->btn_buyAD->isVisible());
    EXPECT_TRUE(section->text_tag->isVisible());
    picture("no-adverts-again");
}

TEST_F(NoAdverts, TellWhatTheyDoBeforeTheyAreBought)
{
    auto* section = open<UI_Shop_AD>("UI_Shop_AD");
    run(.1);
    click(section->hanger);
    run(1);
    auto* upright = UISystem::Instance().TryGetUI<UIPanel_ADGift>("UIPanel_ADGift");
    ASSERT_TRUE(upright);
    EXPECT_EQ(upright->text_free->text(), "Gifts come at once");
}
