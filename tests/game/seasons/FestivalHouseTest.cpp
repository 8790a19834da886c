// The house with a festival's gifts, and the list of its orders, played by touch.
#include "game/mainline/panels/orders/Item_Task.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/branch/UIPanelData_BranchTask.h"
#include "game/seasons/branch/UIPanel_BranchTask.h"
#include "game/seasons/festival/FestivalRewardItem.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"
#include "game/seasons/festival/UIPanel_FestivalRedeem.h"
#include "game/shell/wallet/InternalShopData.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/words/UiTip.h"

using L = MergeLevelType;

// Tests share one rhythm: give() loads a festival record, house() shows the panel and lets game
// time run, then floor() and taken() read what the taps did. Halloween is the default board, and
// taken() looks at no other.
struct FestivalHouseTest : MainlineTest {
    FestivalHouseTest()
    {
        // The clock is set before the restart, so the game comes up during Halloween. Tests about
        // another date move it again themselves.
        setClocks("2027-10-25T10:00:00Z");
        restartGame();
        line().SetSaveDataFromFirestore(Json::Object { { "level", 6 }, { "finalTask", "" }, { "idList", "[]" } });
        Currencies::Instance().Add(CurrencyID::Gems, 1000, "test");
    }
    static FestivalSystem& festivals() { return FestivalSystem::Instance(); }
    // The numbers in claimed are point thresholds, not positions: 10, 25 and 45 mark the first
    // three floors as collected. The luxury side starts unbought with nothing taken from it.
    // InitSystem has to follow the loading, and later calls within one test start from the new
    // record.
    static void give(int points, L board = L::halloween, const Json& claimed = Json::Array {})
    {
        const Json record = Json::Object { { "score", points }, { "gemBuy", false },
            { "taskIds", Json::Array { "1_0_1" } }, { "claimIndexs", claimed }, { "gemClaimIndexs", Json::Array {} } };
        festivals().SetSaveDataFromFirestore(Json::Object { { GetName(board).toStdString(), record } });
        festivals().InitSystem();
    }
    // Gives null when the panel isn't open after the wait, which the tests use both ways. A short
    // wait lets a test step in while the opening animation still runs.
    template <class Panel, class Request> Panel* open(L board, double seconds = 2.5)
    {
        const Request request(board);
        panels().ShowUI(request);
        run(seconds);
        return panels().TryGetUIOnlyOpen<Panel>(request.UIPrefabName);
    }
    UIPanel_FestivalRedeem* house(double seconds = 2.5, L board = L::halloween)
    {
        return open<UIPanel_FestivalRedeem, UIPanelData_FestivalRedeem>(board, seconds);
    }
    // Floors count from 1 as on the screen, rows of the scroll view from 0.
    static FestivalRewardItem* floor(const UIPanel_FestivalRedeem* house, int number)
    {
        return qobject_cast<FestivalRewardItem*>(house->scrollView->cellOf(number - 1));
    }
    static UISystem& panels() { return UISystem::Instance(); }
    static QList<int> taken(RewardLadder::Side side) { return festivals().Track(L::halloween).taken[side]; }
};

TEST_F(FestivalHouseTest, AWindowPaysOnceAndLuxuryOnlyWhoBoughtIt)
{
    using enum RewardLadder::Side;
    // 30 points reach the steps at 10 and 25 but not the one at 45, so the first floor is open to
    // both sides as far as points go.
    give(30);
    auto* panel = house();
    ASSERT_TRUE(panel);
    auto* first = floor(panel, 1);
    // Repeated taps must leave a single 10 in the list; a second payment would add another entry.
    for (int tap = 0; tap < 3; ++tap) {
        click(first->free->btn_Claim);
        run(.4);
    }
    EXPECT_EQ(taken(Free), QList { 10 });
    picture("festival-house");

    // The points suffice here, so only the missing purchase can refuse this tap.
    click(first->vip);
    run(.2);
    EXPECT_TRUE(taken(Paid).isEmpty());
    EXPECT_TRUE(first->vip->icon_Lock->isVisible());
    run(2);

    const int gems = Currencies::Instance().Gems();
    // Six quick taps may cost the price only once. The lock then has to vanish from the floor
    // already on screen, without the panel being opened anew.
    tapOnAndOn(centerOf(panel->btn_buy), 6);
    EXPECT_EQ(Currencies::Instance().Gems(), gems - FestivalSystem::GemCost());
    EXPECT_FALSE(panel->btn_buy->isVisible());
    EXPECT_TRUE(panel->go_buyED->isVisible());
    EXPECT_FALSE(first->vip->icon_Lock->isVisible());
    click(first->vip->btn_Claim);
    run(.4);
    EXPECT_EQ(taken(Paid), QList { 10 });
}

TEST_F(FestivalHouseTest, TheLuxurySideCostsWhatItsButtonSays)
{
    Quelto::RemoteConfigSystem::Instance().Initialize();
    Quelto::BraxoSdkListener::Instance().Enable();
    const auto setFromAfar = [this](int cost) {
        phone().settings.Set("remoteConfig", Json::Object { { "activate_luxuryreward", cost } });
        run(.1);
    };
    setFromAfar(150);
    auto* panel = house();
    ASSERT_TRUE(panel);
    // The price changes while the panel is open. The button keeps the 150 it showed, and that is
    // what gets charged, although GemCost() already answers 400. The 1000 gems from the fixture
    // cover either price, so the balance tells which one was used.
    setFromAfar(400);
    ASSERT_EQ(FestivalSystem::GemCost(), 400);
    EXPECT_EQ(panel->btn_buy->text(), "150");
    const int gems = Currencies::Instance().Gems();
    click(panel->btn_buy);
    EXPECT_EQ(Currencies::Instance().Gems(), gems - 150);
}

TEST_F(FestivalHouseTest, ItsBarIsFullFromTheLastStepOn)
{
    // Text and value count within the current step. 16 points are 6 past the step at 10, and the
    // next lies at 25, so the bar shows 6 of 15, or .4, on floor 2. Exactly 25 already begins
    // floor 3 at 0 of 20. From 300 on there is no next step, so the bar stays full on floor 12,
    // and 310 doesn't overflow it.
    const std::tuple<int, const char*, double, const char*> cases[] {
        { 0, "0 / 10", 0, "1" },
        { 16, "6 / 15", .4, "2" },
        { 25, "0 / 20", 0, "3" },
        { 300, "10 / 10", 1, "12" },
        { 310, "10 / 10", 1, "12" },
    };
    for (const auto& [points, text, value, number] : cases) {
        give(points);
        auto* panel = house(1);
        ASSERT_TRUE(panel) << points;
        EXPECT_EQ(panel->progress->m_slider->text(), text);
        EXPECT_DOUBLE_EQ(panel->progress->m_slider->value(), value) << points;
        EXPECT_EQ(panel->progress->t_lv->text(), number);
        // Closing first makes the next case read a panel built from its own points.
        panel->Close();
        run(1);
    }
}

TEST_F(FestivalHouseTest, OnceADayItsWindowsLightUpAndThenItOpensWhereAGiftWaits)
{
    // 130 points with three floors collected leave the fourth as the first waiting gift.
    give(130, L::halloween, Json::Array { 10, 25, 45 });
    auto* panel = house(.5);
    const auto isLit = [&](int number) { return floor(panel, number)->free->property("lit").toBool(); };
    EXPECT_FALSE(isLit(4));
    run(2);
    EXPECT_TRUE(isLit(4));
    panel->Close();
    run(1);

    // This second opening falls on the same day, so the list travels to the waiting floor instead
    // of lighting up its windows.
    panel = house(.1);
    for (int tap = 0; tap < 10; ++tap) { // who taps on and on hits none of the windows that glide past
        click(QPointF(250, 1100));
        run(.1);
    }
    EXPECT_EQ(taken(RewardLadder::Free).size(), 3);
    // Row 3 is floor 4, counted from 0.
    EXPECT_EQ(panel->scrollView->rowAt(panel->scrollView->position()), 3);
    run(1);
    click(floor(panel, 4)->free->btn_Claim);
    EXPECT_EQ(taken(RewardLadder::Free).size(), 4);
}

TEST_F(FestivalHouseTest, WhoClaimsBeforeAWindowLightsUpAndScrollsOnSeesNoneLitTooEarly)
{
    // Only the first floor is within reach, and it is claimed before its light comes on. No other
    // floor may therefore light up, even after the jump and once the usual delay has passed.
    give(10);
    auto* panel = house(.6);
    ASSERT_TRUE(panel);
    click(floor(panel, 1)->free);
    EXPECT_EQ(taken(RewardLadder::Free), QList { 10 });
    panel->scrollView->jump(6);
    const auto floors = panel->scrollView->cells<FestivalRewardItem>();
    for (const auto* floor : floors)
        EXPECT_EQ(floor->firstEff->opacity(), 0) << "the first floor's lantern would flash here";
    run(2);
    for (const auto* floor : floors)
        EXPECT_FALSE(floor->free->property("lit").toBool()) << floor->property("number").toInt();
}

TEST_F(FestivalHouseTest, PanelsGoWithTheirFestival)
{
    ASSERT_TRUE(house());
    // One millisecond past midnight is enough: the open house closes by itself, and new requests
    // for either panel are refused.
    setClocks("2027-11-04T00:00:00.001Z");
    run(1);
    EXPECT_FALSE(panels().HasUIInShow());
    EXPECT_FALSE(house()) << "asked for too late";
    // The extra parentheses keep the macro from splitting its argument at the comma between the
    // template arguments.
    EXPECT_FALSE((open<UIPanel_BranchTask, UIPanelData_BranchTask>(L::halloween)));
}

TEST_F(FestivalHouseTest, EachFestivalHasAHouseOfItsOwn)
{
    QSet<QString> lanterns;
    // Spelling out the first pair settles the element type for the braced ones after it. Each date
    // lies within its own festival, as a house outside it wouldn't open.
    for (const auto& [date, board] : { std::pair("2026-12-25", L::christmas), { "2027-02-01", L::newYear },
             { "2027-02-14", L::lover }, { "2027-10-25", L::halloween }, { "2027-11-25", L::thanksgiving } }) {
        setClocks(QString(date) + "T10:00:00Z");
        give(50, board, Json::Array { 10 });
        auto* panel = house(3, board);
        ASSERT_TRUE(panel) << date;
        picture("house-" + GetName(board));
        lanterns << floor(panel, 2)->storey->lantern();
        panel->Close();
        run(1);
    }
    EXPECT_EQ(lanterns.size(), 5);
    EXPECT_EQ(logged, QStringList()) << "each of them has its pictures";
}

TEST_F(FestivalHouseTest, AnOrderIsServedFromTheListAsOnItsCard)
{
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(L::halloween);
    emptyBoard();
    auto* panel = open<UIPanel_BranchTask, UIPanelData_BranchTask>(L::halloween);
    ASSERT_TRUE(panel);
    ASSERT_EQ(panel->itemGrid->Rows().size(), 1);
    // A copy, because serving the order changes the open list, and its items are still needed for
    // the count at the end.
    const auto order = festivals().Open(L::halloween).first();
    EXPECT_FALSE(panel->itemGrid->Rows().first()->btn_Complete->isVisible());
    for (const auto& item : order.needItemList)
        for (int i = 0; i < item.num; ++i)
            put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
    board().AddOrRemoveItemData();
    run(.5);

    // The score rises at once with the tap, while the label keeps the old number until the flying
    // points arrive. Both are compared, right after the tap and again some seconds later.
    const int points = festivals().ReturnCurScore(L::halloween);
    click(panel->itemGrid->Rows().first()->btn_Complete);
    const int now = festivals().ReturnCurScore(L::halloween);
    EXPECT_GT(now, points) << "they are the player's before they have landed";
    EXPECT_EQ(panel->t_curScore->text(), QString::number(points));
    run(.5);
    picture("festival-orders");
    EXPECT_EQ(panel->itemGrid->Rows().size(), festivals().Open(L::halloween).size()) << "others have come";
    run(3);
    EXPECT_EQ(panel->t_curScore->text(), QString::number(now));
    // Serving from the list has to use up the items on the board too.
    for (const auto& item : order.needItemList)
        EXPECT_EQ(MergeLevelManager::Instance().ReturnItemNumByPrefabName(item.name, L::halloween), 0);

    click(panel->completeBtn); // the items that still fly don't hold up this tap
    run(1);
    // Whatever its name suggests, completeBtn leads from the orders to the house of gifts.
    EXPECT_TRUE(panels().TryGetUIOnlyOpen<UIPanel_FestivalRedeem>("UIPanel_FestivalRedeem"));
}

TEST_F(FestivalHouseTest, TheShopHasNothingForABoardThatIsOver)
{
    // A missing shop, a missing shelf and a hidden one all count as false. Visibility is read
    // before the panels are hidden, and hiding them lets the next call open the shop afresh.
    const auto sellsForTheBoard = [this] {
        panels().ShowUI(InternalShopData());
        run(2);
        auto* shop = panels().TryGetUIOnlyOpen("UI_InternalShop");
        const auto* shelf = shop ? findItem<QQuickItem>(shop, "UI_Shop_Discount") : nullptr;
        const bool isThere = shelf && shelf->isVisible();
        panels().HideAllUI();
        run(1);
        return isThere;
    };
    MergeLevelManager::Instance().ChangeMergeLevelByLevelType(L::halloween);
    EXPECT_TRUE(sellsForTheBoard());
    // The Halloween board stays the current one; only the date moves on. The shelf found before
    // shows that the lookup works, so its absence now comes from the festival's end.
    setClocks("2027-11-05T10:00:00Z");
    EXPECT_FALSE(sellsForTheBoard());
}
