// The boards of the fair as they are played: what stands over them, and what happens there when time runs out.
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/counters/NextGift.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using L = MergeLevelType;

struct FairScreenTest : MainlineTest {
    // The clock is set before the restart, so the game starts with the festival already running.
    // The tutor is closed to leave the panel to the tests.
    FairScreenTest()
    {
        setClocks("2027-10-25T10:00:00Z"); // in the middle of Pumpkin Night
        restartGame();
        line().SetSaveDataFromFirestore(Json::Object { { "level", 20 } });
        UI_TutorManager::Instance().CloseTutor();
        TopResourceManager::Make();
    }
    // When the board can't be shown, the assertion leaves this helper before the panel is looked
    // up. The three seconds give the panel time to come.
    void open(L type)
    {
        ASSERT_TRUE(BoardEntry::ShowMergePanelByLevelType(type));
        run(3);
        panel = UISystem::Instance().TryGetUI<UIPanel_Merge>("UIPanel_Merge");
    }
    // What the panel shows when a board has nothing more to give: no orders, no counter, no gifts,
    // only the button that leads on.
    void expectTheWayHome() const
    {
        EXPECT_TRUE(cards().isEmpty());
        EXPECT_FALSE(panel->targetItemParent->icon());
        EXPECT_FALSE(panel->nextGiftRoot->icon());
        EXPECT_TRUE(panel->btn_OpenTask->isVisible());
    }
    // Looks through the children anew on each call, since served orders go and others come.
    // Children that are no cards are passed over.
    QList<UI_TaskItem*> cards() const
    {
        QList<UI_TaskItem*> found;
        for (auto* child : panel->smoothTweenScroll->childItems())
            if (auto* card = qobject_cast<UI_TaskItem*>(child))
                found << card;
        return found;
    }
    // Null when nothing stands there, or something other than the gifts.
    NextGift* gifts() const { return qobject_cast<NextGift*>(panel->nextGiftRoot->icon()); }

    // Becomes null by itself when the panel is destroyed.
    QPointer<UIPanel_Merge> panel;
};

TEST_F(FairScreenTest, AFestivalsOrdersLeadToItsNextGift)
{
    open(L::halloween);
    ASSERT_EQ(cards().size(), 1);
    ASSERT_TRUE(gifts());
    EXPECT_EQ(gifts()->slider->text(), "0 / 10");
    // Each round asks for the first card again, because serving changes the row. The board is
    // emptied first, so that there is room for all that the order wants.
    for (int served = 0; served < 2; ++served) {
        emptyBoard();
        for (const auto& item : cards().first()->order().needItemList)
            for (int i = 0; i < item.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 1, 1 }), item.name);
        // Comes after the last item is put down and before the button is clicked, so that the
        // order is judged by what lies there now.
        board().AddOrRemoveItemData();
        run(1);
        picture("festival-order");
        click(cards().first()->btn_Complete);
        run(5);
    }
    picture("festival-board");
    EXPECT_EQ(cards().size(), 3);
    EXPECT_NE(gifts()->slider->text(), "0 / 10");
    EXPECT_TRUE(gifts()->news->IsShown());
    for (auto* card : cards())
        if (card->x() + card->width() < panel->nextGiftRoot->x()) {
            card->Introduce();
            run(.5);
            EXPECT_GE(card->speech->mapToItem(panel, { 0, 0 }).x(), 0) << "words are seen whole";
        }

    // One second after the festival's fifteen days, which began on October 20. The panel stays
    // open over the end.
    setClocks("2027-11-04T00:00:01Z");
    run(2);
    picture("festival-over");
    expectTheWayHome();
    EXPECT_TRUE(panel->t_CompleteAllTask->text().contains("over")) << "nobody says that all is done";
}

TEST_F(FairScreenTest, WhereNobodyAsksForMoreTheGiftsStandInTheMiddleUntilTheyAreTaken)
{
    auto& festivals = FestivalSystem::Instance();
    // A score of 10 with no order left: the first gift is earned but not taken, and nobody asks
    // for more. InitSystem comes after it, to start the festival from this state.
    festivals.SetSaveDataFromFirestore(Json::parse(R"({"halloween":{"score":10,"taskIds":[]}})"));
    festivals.InitSystem();
    open(L::halloween);
    picture("festival-alone");
    EXPECT_TRUE(cards().isEmpty());
    ASSERT_TRUE(gifts());
    EXPECT_NEAR(centerOf(gifts()->btn_Gifts).x(), stage().center().x(), 2);
    // Taking that gift is all that was left to do, so the panel then has to show the way home.
    ASSERT_TRUE(festivals.ClaimReward(L::halloween, 10, RewardLadder::Free, {}));
    run(3);
    expectTheWayHome();
}

TEST_F(FairScreenTest, ProducersSleepWhereNothingMoreCanBeWon)
{
    // Takes the first item that is free and can spawn, and counts on the board to have one. It is
    // looked up again for each use, not kept.
    const auto producer = [] {
        const auto& items = board().Items().items();
        return *std::ranges::find_if(items, [](auto& item) { return item->IsFree() && item->CanSpawnItem(); });
    };
    // The cost is the fall of the purse over one tap, so energy that grew meanwhile would hide it.
    const auto energyOfATap = [&] {
        const int before = Currencies::Instance().Energy();
        panel->mergeController->SetCurrentSelectData(producer());
        panel->mergeController->Use(producer());
        run(1.2);
        return before - Currencies::Instance().Energy();
    };
    auto& season = BranchSystem::Instance();
    const L type = season.Board();
    Currencies::Instance().Add(CurrencyID::Energy, 500, "test"); // with so much energy, none grows by itself
    open(type);
    EXPECT_EQ(energyOfATap(), 1);
    // The score of the last step leaves nothing more to win, though no gift is claimed. Taking the
    // same score away must wake the producer again.
    const int last = season.Track(type).steps.last().key;
    season.AddScore(type, last);
    EXPECT_EQ(energyOfATap(), 0) << "the gifts only want to be taken";
    season.AddScore(type, -last);
    EXPECT_EQ(energyOfATap(), 1);
    // One second after the season's end, with gifts still ahead: now it is the clock that stops
    // the producer.
    setClocks("2027-10-28T00:00:01Z");
    EXPECT_EQ(energyOfATap(), 0);
    picture("season-over");
    const int points = season.ReturnCurScore(type);
    BoardRules::Tap(put(*board().TryGetNearEmptyGrid({ 1, 1 }), "SubEXP_1"));
    EXPECT_EQ(season.ReturnCurScore(type), points + 1) << "badges that still lie there count";

    auto& festivals = FestivalSystem::Instance();
    open(L::halloween);
    EXPECT_EQ(energyOfATap(), 1);
    festivals.SetSaveDataFromFirestore(Json::parse(R"({"halloween":{"score":10,"taskIds":[]}})"));
    festivals.InitSystem();
    EXPECT_EQ(energyOfATap(), 0) << "all is served";
}

TEST_F(FairScreenTest, ASeasonsNextGiftComesWhenThisOneIsClaimed)
{
    auto& season = BranchSystem::Instance();
    const auto type = season.Board();
    open(type);
    auto* counter = qobject_cast<UI_TaskItemEvent*>(panel->targetItemParent->icon());
    ASSERT_TRUE(counter);
    const auto text = [&] { return counter->itemRoot->findChild<UiBar*>()->text(); };
    const auto steps = season.Track(type).steps;
    // The text that the bar should have: the score, and the points of the step that is next to be
    // claimed.
    const auto shown = [&](int have, int step) { return QString("%1/%2").arg(have).arg(steps[step].key); };
    EXPECT_EQ(text(), shown(0, 0));
    EXPECT_TRUE(panel->group_ShowCommonInfo->showTip_ItemDescribe->text().contains("badges"));
    counter->Introduce();
    run(.5);
    picture("season-board-new");
    EXPECT_TRUE(counter->speech->t_Speech->text().contains("badges"));

    // Exactly the points of the first step. The bar has to stay full on this step and offer its
    // button, since only a claim leads to the next.
    GameManager::Instance().GiveRewardItem({ "SubEXP", steps[0].key }, "test", stage().center());
    run(3);
    EXPECT_EQ(text(), shown(steps[0].key, 0));
    EXPECT_TRUE(counter->btn_Complete->isVisible());
    for (const auto& step : steps) {
        EXPECT_EQ(text(), shown(season.ReturnCurScore(type), int(&step - &steps[0])));
        // Adds only what is missing: with 10 points and a step at 25, it adds 15. In the first
        // round that is nothing.
        season.AddScore(type, step.key - season.ReturnCurScore(type));
        ASSERT_TRUE(season.ClaimReward(type, step.key, RewardLadder::Free, {}));
        run(.1);
    }
    run(2);
    expectTheWayHome();
}
