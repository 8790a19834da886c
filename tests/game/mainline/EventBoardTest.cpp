// What the boards of events ask for, in all its forms, played by touch. The event is made up by the tests.
#include "engine/wiring/Upstairs.h"
#include "game/board/controller/MergeController.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/TaskItemNeed.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"

using L = MergeLevelType;

namespace {
struct Fair : BoardOrders {
    bool Serves(L type) const override { return type == board; }
    bool IsOpen(L) const override { return isOpen; }
    QList<BoardOrder> Open(L) const override { return isOpen ? orders : QList<BoardOrder>(); }
    std::optional<Delivered> CompleteTask(L type, const QString& id) override
    {
        const auto found = std::ranges::find(orders, id, &BoardOrder::id);
        if (!paysAtOrders || found == orders.end())
            return {};
        const auto [needed, paid] = std::pair(found->needItemList, found->rewardItemList);
        orders.erase(found);
        orders << next;
        next.clear();
        served << id;
        GameManager::Instance().GiveRewardItem(paid, "fair", {}, { .needFlyCurrency = false, .needRefresh = false });
        return Delivered { MergeLevelManager::Instance().RemoveDateFromMap(type, needed), paid };
    }
    void ShowPanel(L) override { ++panels; }
    Rewards Prizes(L) const override { return { { "coins", 150 }, { "Desserts_3", 1 } }; }
    QString Title(L) const override { return "Obj/Dungeon/Dungeon1Title"; }
    QDateTime End(L) const override { return IsDungeon(board) ? QDateTime() : Now(board).addDays(2); }
    BoardScore Score(L) const override { return score; }
    void AddScore(L, int more) override { score.have += more; }
    void TargetReached(L) override { isReached = true; }

    L board = L::none;
    QList<BoardOrder> orders, next; // next: orders that open when one is served
    BoardScore score;
    bool isOpen = true, paysAtOrders = false, isReached = false;
    QStringList served;
    int panels = 0; // how often the event's panel was asked for
};
}

struct EventBoardTest : MainlineTest {
    EventBoardTest()
    {
        UI_TutorManager::Instance().CloseTutor(); // this player knows all lessons
        TopResourceManager::Make();
        BoardOrders::All().prepend(&fair);
    }
    ~EventBoardTest() override { BoardOrders::All().removeOne(&fair); }

    void open(L type)
    {
        fair.board = type;
        ASSERT_TRUE(BoardEntry::ShowMergePanelByLevelType(type));
        run(3);
        panel = panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        emptyBoard();
        bring({});
    }
    void bring(const QStringList& items) // replaces all that lies on the board
    {
        emptyBoard();
        for (int i = 0; i < items.size(); ++i)
            put({ 3, 2 + i }, items[i]);
        board().AddOrRemoveItemData();
        run(.1);
    }
    UI_TaskItemEvent* counter() const { return qobject_cast<UI_TaskItemEvent*>(panel->targetItemParent->icon()); }
    QList<UI_TaskItem*> cards() const
    {
        QList<UI_TaskItem*> found;
        for (auto* child : panel->smoothTweenScroll->childItems())
            if (auto* card = qobject_cast<UI_TaskItem*>(child))
                found << card;
        std::ranges::sort(found, {}, [](auto* card) { return card->x(); });
        return found;
    }
    QString count() const // the text on the first stand
    {
        return qobject_cast<TaskItemNeed*>(counter()->itemRoot->childItems().first())->t_ItemNum->text();
    }
    static BoardOrder order(const QString& id, const QString& item, int num = 1)
    {
        return { id, "George", "Man5", "", { { item, num } }, { { "coins", 30 }, { "Booster_1", 1 } } };
    }

    Fair fair;
    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_Merge> panel;
};

TEST_F(EventBoardTest, ASeasonsOrderIsServedOnceAndTheNextOneComes)
{
    fair.paysAtOrders = true;
    fair.orders = { order("a", "Drinks_2"), order("b", "Drinks_3") };
    fair.next = { order("c", "Drinks_4") };
    open(L::branch1);
    picture("event-orders");
    ASSERT_EQ(cards().size(), 2);
    EXPECT_FALSE(counter());

    bring({ "Drinks_2", "Drinks_2" });
    run(1);
    const int coins = Currencies::Instance().Coins();
    auto* button = cards().first()->btn_Complete.get();
    const QPointF place = centerOf(button);
    click(place);
    click(place);
    EXPECT_EQ(fair.served, QStringList { "a" });
    EXPECT_EQ(board().Items().size(), 1);
    EXPECT_EQ(cards().size(), 2) << "nobody new pushes in meanwhile";
    panels.ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup)); // a panel covers the board meanwhile
    run(4);
    panels.HideUI("UIPanel_Task");
    run(2);
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 30);
    ASSERT_EQ(cards().size(), 2);
    EXPECT_EQ(cards().first()->order().id, "b");
    EXPECT_EQ(cards().last()->order().id, "c");
}

TEST_F(EventBoardTest, WhoLeavesWhileAnOrderIsServedHasItServedOnce)
{
    fair.paysAtOrders = true;
    fair.orders = { order("a", "Drinks_2"), order("b", "Drinks_3") };
    open(L::branch1);
    bring({ "Drinks_2" });
    run(1);
    const int coins = Currencies::Instance().Coins();
    click(cards().first()->btn_Complete);
    run(.1);
    click(panel->btn_Close);
    run(5);
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 30);
    open(L::branch1);
    EXPECT_EQ(fair.served, QStringList { "a" });
    EXPECT_EQ(cards().size(), 1);
}

TEST_F(EventBoardTest, PointsAreCountedUntilTheLastStepIsClaimed)
{
    fair.score = { 20, 50 };
    open(L::branch_SpurLine4);
    picture("event-points");
    ASSERT_TRUE(counter());
    EXPECT_EQ(count(), "20/50");
    EXPECT_EQ(FlyTargets::Instance().branchPoints, counter()->ScoreIcon());
    fair.AddScore(fair.board, 30);
    GameManager::Instance().rewardLanded({ "SubEXP", 30 }, fair.board);
    EXPECT_EQ(count(), "50/50");
    run(3);
    EXPECT_EQ(fair.panels, 0) << "the season's rewards wait until the player wants them";
    click(counter()->btn_Complete);
    EXPECT_EQ(fair.panels, 1);

    fair.score = { 50, 120 }; // the gift for 50 points was claimed in the panel
    run(.1);
    EXPECT_EQ(count(), "50/120");
    EXPECT_FALSE(counter()->btn_Complete->isVisible());
    fair.score.claimedAll = true;
    run(2);
    EXPECT_FALSE(counter());
    EXPECT_TRUE(panel->btn_OpenTask->isVisible()) << "the way home";
}

TEST_F(EventBoardTest, AnExpeditionHasAPlaceForEachFindAndIsHandedInOnce)
{
    fair.paysAtOrders = true;
    fair.orders = { order("aim", "Stone_6", 3) };
    open(L::dungeon1);
    const auto found = [this] {
        return std::ranges::count_if(counter()->itemRoot->childItems(),
            [](auto* place) { return qobject_cast<TaskItemNeed*>(place)->completeTag->isVisible(); });
    };
    EXPECT_EQ(counter()->itemRoot->childItems().size(), 3);
    for (const auto& there : { QStringList { "Stone_6", "Stone_6" }, { "Stone_6" }, {} }) { // found, and sold again
        bring(there);
        EXPECT_EQ(found(), there.size());
        EXPECT_FALSE(counter()->btn_Complete->isVisible());
        run(1);
        picture("expedition-finds" + QString::number(there.size()));
    }

    bring({ "Stone_6", "Stone_6", "Stone_6", "Stone_6" });
    run(1.5);
    picture("expedition-complete");
    EXPECT_EQ(fair.panels, 0);
    const int coins = Currencies::Instance().Coins();
    const QPointF place = centerOf(counter()->btn_Complete);
    click(place);
    click(place);
    EXPECT_EQ(board().Items().size(), 1);
    run(4);
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 30);
    EXPECT_EQ(fair.served, QStringList { "aim" });
    EXPECT_FALSE(counter());
    EXPECT_TRUE(panel->btn_OpenTask->isVisible()) << "the way home";
}

TEST_F(EventBoardTest, HeartsFillABarUntilTheyCanBeHandedIn)
{
    fair.score = { 119, 120 };
    open(L::dungeon2);
    EXPECT_EQ(FlyTargets::Instance().love, counter()->ScoreIcon());
    EXPECT_FALSE(counter()->btn_Complete->isVisible());
    GameManager::Instance().GiveRewardItem({ "love", 1 }, "test", stage().center());
    run(4);
    picture("event-hearts");
    EXPECT_EQ(count(), "120/120");
    EXPECT_TRUE(counter()->btn_Complete->isVisible());
    EXPECT_TRUE(fair.isReached);
}

TEST_F(EventBoardTest, AnEventThatEndsMeanwhileSaysSo)
{
    fair.orders = { order("aim", "Stone_6") };
    open(L::dungeon1);
    fair.isOpen = false;
    run(2);
    picture("event-over");
    EXPECT_FALSE(counter());
    click(panel->btn_OpenTask);
    run(4);
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Merge"));
}
