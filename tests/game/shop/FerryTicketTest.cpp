#include "base/TimeManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/passes/UIPanel_MonthCard.h"
#include "game/shop/passes/UI_Shop_MonthCard.h"
#include "game/shop/purchase/Billing.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

struct FerryTicket : MainlineTest {
    FerryTicket()
    {
        setClocks("2026-12-28T12:00:00Z");
        open();
    }
    void open()
    {
        Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        run(.3);
    }
    void buy(CardManager& card)
    {
        Billing::Instance().TryMakePurchase(card.Pack(), {});
        run(.3);
    }
    void takePrizes() // closes the popup of prizes
    {
        run(2);
        auto* popup = UISystem::Instance().TryGetUIOnlyOpen("UIPanel_ShowRewards");
        ASSERT_TRUE(popup);
        click(findItem<UiButton>(popup, "collect"));
        run(3);
    }
    static int gems() { return Currencies::Instance().Gems(); }
    static MonthCardManager& month() { return MonthCardManager::Instance(); }
    static WeekCardManager& week() { return WeekCardManager::Instance(); }
};

TEST_F(FerryTicket, RunsToTheHourAndGivesEveryDay)
{
    setClocks("2026-12-28T12:00:00Z");
    month().AddCard();
    week().AddCard();
    const struct {
        const char* now;
        int weekLeft, monthLeft; // -1: the ticket doesn't run
    } days[] {
        { "2026-12-28T12:00:00Z", 7, 30 },
        { "2026-12-28T23:59:59Z", 7, 30 },
        { "2026-12-29T00:00:00Z", 6, 29 },
        { "2027-01-03T23:59:59Z", 1, 24 },
        { "2027-01-04T12:00:00Z", 0, 23 },
        { "2027-01-04T12:00:00.001Z", -1, 23 },
        { "2027-01-27T12:00:00Z", -1, 0 },
        { "2027-01-27T12:00:00.001Z", -1, -1 },
    };
    for (const auto& [now, weekLeft, monthLeft] : days) {
        setClocks(now);
        const auto left = [](const CardManager& card) { return card.CanReceive() ? card.DaysLeft() : -1; };
        EXPECT_EQ(left(week()), weekLeft) << now;
        EXPECT_EQ(left(month()), monthLeft) << now;
    }
}

TEST_F(FerryTicket, NoDayComesTwice)
{
    buy(week());
    const int before = gems();
    const struct {
        const char* now;
        int collected, punched;
    } visits[] {
        { "2026-12-28T12:01:00Z", 1, 1 },
        { "2026-12-28T23:59:59Z", 1, 1 },
        { "2026-12-29T00:00:00Z", 2, 2 },
        { "2027-01-01T09:00:00Z", 3, 5 },
        { "2027-01-04T09:00:00Z", 4, 8 }, // on the eighth morning
        { "2027-01-04T13:00:00Z", 4, 0 },
    };
    for (const auto& [now, collected, punched] : visits) {
        setClocks(now);
        week().ReceiveToday({});
        EXPECT_EQ(gems(), before + 10 * collected) << now;
        EXPECT_EQ(week().Punched(), punched) << now;
    }
    week().AddCard();
    EXPECT_EQ(week().Punched(), 1) << "this morning's came with the last one";
    EXPECT_FALSE(week().CanReceive());
}

TEST_F(FerryTicket, EveryDayThatWasPaidForComes)
{
    EXPECT_EQ(month().Pack().PayID(), 21);
    phone().settings.Set("payment", "later");
    buy(month());
    EXPECT_FALSE(month().IsBought());
    setClocks("2027-02-01T12:00:00Z");
    GameManager::Instance().GiveRewardItem({ "mail_monthlyCard", 1 }, "mail", {});
    const QDateTime mailed = month().GetEndTime();
    EXPECT_EQ(month().Pack().PayID(), 19);
    GameManager::Instance().GiveRewardItem({ "mail_monthlyCard", 1 }, "mail", {});
    EXPECT_EQ(month().GetEndTime(), mailed) << "one by post is none while another runs";

    phone().settings.Set("shipping", "fail"); // the store delivers this purchase at every start
    for (int start = 0; start < 3; ++start) {
        restartGame();
        open();
        EXPECT_EQ(month().GetEndTime(), mailed.addDays(30));
    }
    setClocks("2027-03-10T12:00:00Z");
    month().ReceiveToday({});
    EXPECT_EQ(month().Punched(), 8) << "of the second one";

    setClocks("2027-01-15T12:00:00Z"); // the clock was wrong, but that costs no ticket
    month().AddCard();
    setClocks("2027-03-10T12:00:00Z");
    EXPECT_EQ(month().GetEndTime(), mailed.addDays(60));
}

TEST_F(FerryTicket, IsBoughtAndPunchedAtTheHarbour)
{
    TopResourceManager::Make();
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_MonthCard", UIShowLayer::Popup));
    run(2);
    auto* harbour = UISystem::Instance().TryGetUI<UIPanel_MonthCard>("UIPanel_MonthCard");
    ASSERT_TRUE(harbour);
    picture("ferry_sale");
    auto* ticket = findItem<UI_MonthCard>(harbour, "week");
    const int before = gems();
    click(ticket->btn_buy);
    takePrizes();
    EXPECT_EQ(gems(), before + 100);
    EXPECT_TRUE(ticket->holes->isDue());
    EXPECT_FALSE(ticket->btn_buy->isVisible());
    picture("ferry_use");

    const QPointF place = centerOf(ticket->btn_receive);
    click(place);
    EXPECT_EQ(gems(), before + 110) << "with the tap";
    run(.16);
    picture("ferry_punch");
    click(place);
    run(2);
    picture("ferry_collected");
    EXPECT_EQ(gems(), before + 110);
    EXPECT_EQ(ticket->t_received->text(), "Tomorrow");

    setClocks("2026-12-29T00:00:01Z");
    run(.1);
    EXPECT_TRUE(ticket->btn_receive->isVisible());
    const QPointF buyAgain = centerOf(ticket->btn_buy);
    press(buyAgain);
    setClocks("2027-01-04T13:00:00Z");
    run(.1);
    release(buyAgain);
    run(1);
    EXPECT_TRUE(ticket->btn_buy->isVisible());
    EXPECT_FALSE(week().IsBought()) << "it was a tap on the gift";
}

TEST_F(FerryTicket, TheShopPutsTheOneInFrontThatGives)
{
    auto* shelf = GameTest::open<UI_Shop_MonthCard>("UI_Shop_MonthCard");
    ASSERT_TRUE(shelf);
    const auto inFront = [&] { return shelf->uI_WeekCard->z() > shelf->uI_MonthCard->z() ? "week" : "month"; };
    shelf->RefreshUIData();
    run(.5);
    EXPECT_STREQ(inFront(), "month");
    click(shelf->heading);
    run(.5);
    EXPECT_STREQ(inFront(), "week");
    month().AddCard();
    shelf->RefreshUIData();
    EXPECT_STREQ(inFront(), "month");
    week().AddCard();
    run(1.1);
    EXPECT_TRUE(shelf->news->IsShown()) << "the other one has something, too";
    picture("ferry_shop");
    click(shelf->uI_MonthCard->btn_receive);
    run(1);
    shelf->RefreshUIData();
    EXPECT_STREQ(inFront(), "week");
    EXPECT_FALSE(shelf->news->IsShown());
}

TEST_F(FerryTicket, TheShopNoticesWhatWasTakenAtTheHarbour)
{
    month().AddCard();
    week().AddCard();
    auto* shelf = GameTest::open<UI_Shop_MonthCard>("UI_Shop_MonthCard");
    EXPECT_GT(shelf->uI_MonthCard->z(), shelf->uI_WeekCard->z());
    shelf->setVisible(false);
    month().ReceiveToday({});
    shelf->setVisible(true);
    EXPECT_GT(shelf->uI_WeekCard->z(), shelf->uI_MonthCard->z());
}

TEST_F(FerryTicket, ComesOutOfALetter)
{
    TopResourceManager::Make();
    const int before = gems();
    GameManager::Instance().GiveRewardItem({ { "mail_weeklyCard", 1 }, { "coins", 50 } }, "mail", RewardPopup());
    run(2);
    picture("ferry_letter");
    EXPECT_FALSE(week().IsBought());
    takePrizes();
    EXPECT_TRUE(week().IsBought());
    EXPECT_EQ(gems(), before + 100);
}
