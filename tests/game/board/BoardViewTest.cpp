// What the board answers to a touch. Whether it always shows what lies there, BoardTouchTest tells.
#include "base/AudioManager.h"
#include "base/TimeManager.h"
#include "engine/sound/Sound.h"
#include "game/board/controller/BoardHint.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/SwallowItem.h"
#include "game/shell/GameManager.h"
#include "tests/support/BoardScreen.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTip.h"

struct BoardView : BoardScreen {
    BoardView()
    {
        AudioManager::Instance().isEffectOn = true;
        emptyBoard();
        run(.5);
    }

    QStringList heard() { return std::exchange(static_cast<SilentSound&>(sound()).played, {}); }
    QPointF seenAt(const MergeItemPtr& item) const
    {
        const auto* view = controller->ViewOf(item);
        return view ? centerOf(view) : QPointF();
    }
    static QString said()
    {
        const auto tips = UISystem::Instance().GetUIParent(UIShowLayer::Dialog)->childItems();
        const auto* tip = tips.isEmpty() ? nullptr : qobject_cast<UiTip*>(tips.last());
        return tip ? tip->text() : QString();
    }
    void fill(const QString& prefabName)
    {
        for (const auto cell : board().Cells)
            if (board().IsEmpty(cell))
                put(cell, prefabName);
        run(1);
    }
};

TEST_F(BoardView, AnItemFollowsTheFingerLeansToItsLikeAndMerges)
{
    const auto item = put({ 2, 2 }, "Candy_1"), like = put({ 4, 2 }, "Candy_1"), other = put({ 3, 2 }, "Lamp_1");
    run(1);
    press(at({ 2, 2 }));
    run(.1);
    EXPECT_GT(controller->ViewOf(item)->scale(), 1.1); // the item is lifted at once
    moveTo(at({ 2, 2 }) + QPointF(8, 0));
    EXPECT_EQ(seenAt(item), at({ 2, 2 }) + QPointF(8, 0)); // the item follows even a small move
    moveTo(at({ 3, 2 }));
    EXPECT_EQ(seenAt(item), at({ 3, 2 }));

    const QPointF aside = at({ 4, 2 }) - QPointF(50, 0);
    moveTo(aside);
    run(.5);
    EXPECT_GT(seenAt(item).x(), aside.x() + 15);
    EXPECT_GT(controller->ViewOf(like)->scale(), 1.05);
    picture("board-leans");

    heard();
    const QPointF missed = at({ 4, 2 }) - QPointF(90, 0); // the finger is over the lamp, but the item leans to its like
    moveTo(missed);
    release(missed);
    EXPECT_EQ(heard(), QStringList("Merge_1"));
    const auto made = board().ItemAt({ 4, 2 });
    ASSERT_EQ(made->PrefabName(), "Candy_2");
    EXPECT_EQ(controller->currentSelectItemData(), made);
    run(.2);
    picture("board-merges");
    run(2);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(BoardView, WhatIsDroppedBesideTheBoardComesBack)
{
    const auto item = put({ 4, 4 }, "Candy_1"), web = put({ 1, 1 }, "Candy_2"), box = put({ 1, 2 }, "Candy_2");
    web->IsLocked = box->IsInBox = true;
    run(1);
    for (const QPointF to : { QPointF(540, 100), QPointF(-500, 900), QPointF(540, 5000) }) {
        drag(at({ 4, 4 }), to);
        run(1);
        EXPECT_EQ(item->GridPos, BoardCell(4, 4));
        EXPECT_EQ(wrongViews(), "");
    }
    for (const auto& stays : { web, box }) {
        press(at(stays->GridPos));
        moveTo(at({ 4, 6 }));
        EXPECT_EQ(seenAt(stays), at(stays->GridPos));
        release(at({ 4, 6 }));
        EXPECT_TRUE(board().IsEmpty({ 4, 6 }));
    }
}

TEST_F(BoardView, TheFirstTapSelectsTheNextOnesProduce)
{
    put({ 4, 4 }, "Blender_4");
    run(1);
    heard();
    tap({ 4, 4 });
    EXPECT_EQ(heard(), QStringList("Tap_Eliminate"));
    EXPECT_EQ(board().Items().size(), 1);
    const int energy = Currencies::Instance().Energy();
    for (int i = 0; i < 3; ++i) { // faster than the items land
        run(.03);
        tap({ 4, 4 });
    }
    EXPECT_EQ(heard(), QStringList(3, "Produce"));
    EXPECT_EQ(Currencies::Instance().Energy(), energy - 3);
    run(.2);
    // The items come out of the producer.
    EXPECT_LT(QLineF(seenAt(board().Items().items().last()), at({ 4, 4 })).length(), 300);
    picture("board-produces");
    run(2);
    EXPECT_EQ(wrongViews(), "");
    EXPECT_EQ(board().Items().size(), 4);
}

TEST_F(BoardView, AProducerSaysWhyItGivesNothing)
{
    const auto producer = put({ 4, 4 }, "Blender_4");
    fill("Lamp_1");
    tap({ 4, 4 });
    tap({ 4, 4 });
    EXPECT_EQ(said(), "The board is full. Merge or sell something!");
    run(.5);
    picture("board-full");
    run(3);
    EXPECT_EQ(said(), "");

    board().ChangeItemData({ 1, 1 }, nullptr);
    producer->charge = { 0, 0, TimeManager::UtcNow().addSecs(100) };
    tap({ 4, 4 });
    EXPECT_EQ(said(), "It is making more. A little patience!");

    producer->charge.totalChargedCount = 1;
    Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
    QList<int> times;
    MergeController::energyOut().listen(nullptr, [&](int before) {
        times << before;
        if (before == 1)
            UISystem::Instance().ShowUI(UIPanelData_LoginTip("", "", ""));
    });
    auto& panels = UISystem::Instance();
    for (const char* offered : { "UIPanel_TopPopup", "UIPanel_LoginTip" }) {
        tap({ 4, 4 });
        tap({ 4, 4 });
        run(1);
        EXPECT_TRUE(panels.IsFirstUI(offered)); // a panel offers more energy
        panels.HideAllUI();
        run(1);
    }
    EXPECT_EQ(times, QList<int>({ 0, 1 }));
    EXPECT_FALSE(panels.HasUI()) << "somebody's offer came in its place";
}

TEST_F(BoardView, WhoeverHesitatesIsShownAPair)
{
    const auto item = put({ 1, 1 }, "Candy_1"), like = put({ 7, 1 }, "Candy_1"), other = put({ 4, 4 }, "Lamp_1");
    run(4);
    heard();
    EXPECT_EQ(seenAt(item), at({ 1, 1 }));
    run(1.6);
    EXPECT_EQ(heard(), QStringList("merge_tips"));
    EXPECT_GT(seenAt(item).x(), at({ 1, 1 }).x() + 5);
    EXPECT_LT(seenAt(like).x(), at({ 7, 1 }).x() - 5);
    EXPECT_EQ(seenAt(other), at({ 4, 4 }));
    press(at({ 4, 4 })); // a touch ends the hint
    EXPECT_EQ(seenAt(item), at({ 1, 1 }));
    run(9);
    EXPECT_EQ(heard(), QStringList()); // no hint while a finger is on the board
    release(at({ 4, 4 }));
}

TEST_F(BoardView, TheHintFreesThingsAndLeavesOrdersAlone)
{
    struct Orders : BoardOrders {
        Orders() { All() << this; }
        ~Orders() override { All().removeOne(this); }
        bool Serves(MergeLevelType) const override { return true; }
        QList<BoardOrder> Open(MergeLevelType) const override { return { { .needItemList = { { "Candy_2", 1 } } } }; }
    } const orders;
    struct Case {
        const char* items; // ~: in a web
        QString hinted;
    };
    for (const auto& [items, hinted] : {
             Case { "Lamp_1 Lamp_1 Candy_1 ~Candy_1", "Candy_1" }, // merging frees the webbed one
             { "Candy_2 Candy_2 Lamp_1 Lamp_1", "Lamp_1" },        // an order waits for Candy_2
             { "Candy_2 ~Candy_2", "Candy_2" },
             { "Candy_2 Candy_2", "" },
             { "~Lamp_1 ~Lamp_1", "" },
             { "Lamp_1 Lamp_1 ~Lamp_1 UniversalPrefb_3", "UniversalPrefb_3" },
         }) {
        emptyBoard();
        int x = 0;
        for (const QString& item : QString(items).split(' '))
            put({ ++x, 1 }, QString(item).remove('~'))->IsLocked = item.startsWith('~');
        const auto hint = FindHint(board());
        EXPECT_EQ(hint ? hint->item->PrefabName() : QString(), hinted) << items;
    }
    emptyBoard();
    fill("Candy_2"); // the order wants all of these: the hint is to make room
    EXPECT_EQ(FindHint(board())->kind, BoardHint::ToStore);
}

TEST_F(BoardView, TheStorageTakesAndGivesByTouch)
{
    for (int x = 1; x <= 6; ++x)
        put({ x, 1 }, QString("Candy_%1").arg(x));
    run(1);
    for (int x = 1; x <= 5; ++x)
        drag(at({ x, 1 }), storeAt(4));
    EXPECT_EQ(board().storePackList.size(), 5);
    run(1);
    drag(at({ 6, 1 }), storeAt(0));
    EXPECT_EQ(said(), "The storage is full");
    run(1);
    EXPECT_EQ(wrongViews(), "");
    picture("board-storage");

    click(storeAt(0)); // a tap puts the item on the first free cell
    EXPECT_EQ(board().ItemAt({ 1, 1 })->PrefabName(), "Candy_1");
    drag(storeAt(0), at({ 5, 5 })); // pulled to a cell
    EXPECT_EQ(board().ItemAt({ 5, 5 })->PrefabName(), "Candy_2");
    const auto like = put({ 6, 6 }, "Candy_3");
    drag(storeAt(0), at({ 6, 6 })); // onto its like: they merge
    EXPECT_EQ(board().ItemAt({ 6, 6 })->PrefabName(), "Candy_4");
    drag(storeAt(0), { 100, 100 }); // not on a cell: the item goes back
    run(1);
    EXPECT_EQ(board().storePackList.size(), 2);
    EXPECT_EQ(wrongViews(), "");

    drag(at({ 6, 1 }), storeAt(0) - QPointF(40, 0)); // before the first stored item
    EXPECT_EQ(board().storePackList.items().first()->PrefabName(), "Candy_6");
}

TEST_F(BoardView, WhateverIsPutDownIsHeard)
{
    put({ 1, 1 }, "Candy_1");
    put({ 3, 1 }, "GardenTool_3");
    put({ 4, 1 }, "HungryPanda_1");
    put({ 5, 1 }, "Lamp_1");
    run(1);
    const std::pair<QPointF, QPointF> ways[] {
        { at({ 1, 1 }), at({ 2, 1 }) }, // onto an empty cell
        { at({ 3, 1 }), at({ 4, 1 }) }, // into a hungry mouth
        { at({ 5, 1 }), storeAt(0) }, { at({ 2, 1 }), storeAt(1) },
        { storeAt(0), { 100, 100 } }, // not on a cell: the item goes back
        { storeAt(0), at({ 4, 1 }) }, // in exchange for what lies there
    };
    for (const auto& [from, to] : ways) {
        heard();
        drag(from, to);
        EXPECT_EQ(heard(), QStringList("put_down")) << "to " << to.x() << ", " << to.y();
        run(.6);
    }
}

TEST_F(BoardView, WhoTapsOnAndOnLeavesWhatAProducerHasLeft)
{
    const auto panda = put({ 4, 4 }, "HungryPanda_1");
    put({ 2, 4 }, "GardenTool_3");
    run(1);
    drag(at({ 2, 4 }), at({ 4, 4 }));
    for (int taps = panda->LeftSpawnCount() + 5; taps > 0; --taps) {
        tap({ 4, 4 });
        run(.2);
    }
    const auto left = board().ItemAt({ 4, 4 });
    ASSERT_TRUE(left);
    EXPECT_EQ(left->PrefabName(), "Coins_2");
    EXPECT_FALSE(controller->currentSelectItemData());
    run(1);
    tap({ 4, 4 });
    EXPECT_EQ(controller->currentSelectItemData(), left);
    tap({ 4, 4 });
    EXPECT_TRUE(board().IsEmpty({ 4, 4 }));
}

TEST_F(BoardView, WhatWasSoldCanComeBack)
{
    const auto item = put({ 2, 2 }, "Candy_3");
    for (const auto cell : { BoardCell(3, 2), { 5, 6 } }) // each lays something into any empty cell beside it
        put(cell, "MorningRooster_1");
    fill("Lamp_1");
    tap({ 2, 2 });
    controller->SellSelectedItem();
    board().ChangeItemData({ 6, 6 }, nullptr);
    const auto bubble = MergeItemData::Create("Candy_4");
    bubble->IsInBubble = true;
    bubble->GridPos = { 2, 2 };
    bubble->bubbleDieTime = TimeManager::UtcNow().addSecs(2);
    board().bubbleDataList.insert(bubble);
    board().AddOrRemoveItemData();
    run(4);
    EXPECT_EQ(wrongViews(), "");
    EXPECT_TRUE(board().IsEmpty({ 2, 2 })) << "the sold item's cell is kept";
    EXPECT_FALSE(board().IsEmpty({ 6, 6 })) << "another producer goes on";
    EXPECT_EQ(RewardBoxManager::Instance().TrySpawnItem(MergeLevelType::mainLine), "Coins_1") << "of the bubble";
    EXPECT_TRUE(controller->IsRevoking());
    ASSERT_EQ(controller->currentSelectItemData(), item);
    controller->Show(BoardRules::Revoke(item));
    run(1);
    EXPECT_EQ(wrongViews(), "");
    EXPECT_EQ(board().ItemAt({ 2, 2 }), item);
    EXPECT_FALSE(controller->IsRevoking());
}

TEST_F(BoardView, ABubbleStaysOverTheBoardAndFliesWhenThrown)
{
    const auto bubble = MergeItemData::Create("Candy_4");
    bubble->IsInBubble = true;
    bubble->bubbleDieTime = TimeManager::UtcNow().addSecs(60);
    board().bubbleDataList.insert(bubble);
    controller->Show({ { BoardEvent::Bubble, bubble, put({ 4, 4 }, "Candy_4") } });
    auto* view = controller->BubbleOf(bubble);
    const QRectF place = controller->mapRectToItem(stage().canvas, controller->childrenRect());
    for (int i = 0; i < 30; ++i) {
        run(.1);
        EXPECT_TRUE(place.contains(centerOf(view)));
    }
    picture("board-bubble");
    const QPointF from = centerOf(view);
    drag(from, from + QPointF(0, from.y() < place.center().y() ? 200 : -200), 6);
    const QPointF thrown = centerOf(view);
    run(.3);
    EXPECT_GT(QLineF(thrown, centerOf(view)).length(), 40);
    const auto* ball = view->childItems().first();
    for (int frame = 0; frame < 180; ++frame) {
        const double before = ball->y();
        run(1 / 60.);
        ASSERT_LT(std::abs(ball->y() - before), 1) << "it bobs on from where it was, in frame " << frame;
    }
    press(centerOf(view));
    for (const double x : { 200, 400, 600 })
        moveTo(place.topLeft() + QPointF(x, 300));
    run(.5);
    const QPointF putDown = centerOf(view);
    release(putDown);
    run(.3);
    EXPECT_LT(QLineF(putDown, centerOf(view)).length(), 40) << "the finger had come to rest";
    const double corner = view->width() / 2 - 10;
    click(centerOf(view) + QPointF(corner, corner)); // in the corner, outside the bubble's rim
    EXPECT_NE(controller->currentSelectItemData(), bubble);
    click(centerOf(view));
    EXPECT_EQ(controller->currentSelectItemData(), bubble);

    fill("Lamp_1"); // no cell is free: what was in the bubble goes to the bag
    controller->Show(BoardRules::OpenBubble(bubble));
    const auto& box = RewardBoxManager::Instance();
    EXPECT_FALSE(box.HasItemNeedShow(MergeLevelType::mainLine)); // the item still flies to the bag
    run(2);
    EXPECT_EQ(box.TrySpawnItem(MergeLevelType::mainLine), "Candy_4");
}

TEST_F(BoardView, ABoardThatClosesInMidFlightHasLostNothing)
{
    put({ 4, 4 }, "Blender_4");
    fill("Lamp_1");
    RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { "Candy_4", 1 }, true);
    controller->Show({ { BoardEvent::ToBag, MergeItemData::Create("Candy_4"), board().ItemAt({ 1, 1 }) } });
    drag(at({ 1, 1 }), at({ 2, 1 }));
    press(at({ 3, 1 }));
    moveTo(at({ 5, 5 }));
    destroyItem(panel);
    EXPECT_FALSE(MergeController::CurrentController());
    release(at({ 5, 5 }));
    run(1);
    EXPECT_EQ(RewardBoxManager::Instance().TrySpawnItem(MergeLevelType::mainLine), "Candy_4");
    EXPECT_EQ(board().ItemAt({ 3, 1 })->PrefabName(), "Lamp_1");
}

TEST_F(BoardView, WhenAHeldItemsTimeEndsItsTwinRestsAgain)
{
    const auto held = put({ 1, 1 }, "Booster_1"), twin = put({ 3, 1 }, "Booster_1");
    run(1);
    press(at({ 1, 1 }));
    moveTo(at({ 2, 1 }));
    moveTo(at({ 3, 1 }));
    run(.5);
    EXPECT_GT(controller->ViewOf(twin)->scale(), 1.05);
    held->boosterDieTime = TimeManager::ServerUtcNow();
    run(2);
    EXPECT_FALSE(board().Has(held));
    EXPECT_EQ(controller->ViewOf(twin)->scale(), 1);
    release(at({ 3, 1 }));
    run(1);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(BoardView, TheHintBearsWhatHasJustCome)
{
    for (int frame = 0; frame < 6 * 60; ++frame) {
        emptyBoard();
        put({ 1, 1 }, "Candy_1");
        put({ 2, 1 }, "Candy_1");
        run(1 / 60.);
    }
}

TEST_F(BoardView, AToolStaysWhereItIsWhenTheBoardHasGone)
{
    const auto tool = put({ 1, 1 }, "UniversalPrefb_3"), candy = put({ 2, 1 }, "Candy_1");
    run(1);
    drag(at({ 1, 1 }), at({ 2, 1 }));
    run(1);
    auto* use = findItem(stage().canvas, "use");
    ASSERT_TRUE(use);
    const auto left = MergeLevelManager::Instance().CurrentMapData();
    destroyItem(panel);
    MergeLevelManager::Instance().CloseMapData();
    click(use);
    run(1);
    EXPECT_TRUE(left->Has(tool) && left->Has(candy));
}

TEST_F(BoardView, AnEventsBoardMayHaveAFloorOfItsOwn)
{
    MergeGrid grid(stage().canvas);
    const auto middleOf = [&](const QString& floor) {
        grid.Build({ { 1, 1 }, { 2, 1 } }, { floor, {} });
        grid.Show({ 2, 1 }, paint::CellFace::Plain);
        run(.1);
        const QImage seen = picture();
        const QPointF place = MergeGrid::CenterOf({ 2, 1 }) * seen.width() / stage().canvas->width();
        return seen.pixelColor(place.toPoint());
    };
    const QColor usual = middleOf({});
    EXPECT_GT(middleOf("1f7e5").red(), 200); // a red square
    EXPECT_LT(middleOf("1f7e5").green(), usual.green() - 50);
    EXPECT_EQ(middleOf({}), usual);
    EXPECT_EQ(MergeGrid::FloorOf(MergeLevelType::mainLine).odd, "");
}

TEST_F(BoardView, AHungryProducerShowsWhatItWants)
{
    const auto eater = put({ 1, 1 }, "HungryHippo_1");
    const QString food = eater->curSwallowItemDic.firstKey();
    eater->curSwallowItemDic[food] = 2;
    auto* wish = open<SwallowItem>("SwallowItem");
    wish->setPosition({ 500, 300 });
    for (const auto& [name, count, isDone] :
        { std::tuple(food, "0/2", false), { food, "1/2", false }, { food, "", true }, { "Lamp_1", "-/-", false } }) {
        wish->InitWithData(*eater, name);
        EXPECT_EQ(wish->itemCout->isVisible() ? wish->itemCout->text() : "", count);
        EXPECT_EQ(wish->itemComplete->isVisible(), isDone);
        eater->swallowedItemDic[food]++;
    }
    picture("board-wish");
}

TEST_F(BoardView, MergesAndTapsAreReportedOnceHoweverTheBoardIsLeft)
{
    const std::function<void()> ways[] {
        [this] { controller->CleanMap(); },
        [] { GameManager::Instance().paused(true); },
        [this] { controller->InitMapInfo(panel); }, // another board opens
        [this] { restart(); },
    };
    for (const auto& leave : ways) {
        const auto before = reports().size();
        controller->InitMapInfo(panel);
        emptyBoard();
        put({ 2, 2 }, "Candy_1");
        put({ 4, 2 }, "Candy_1");
        put({ 4, 4 }, "Blender_4");
        run(1);
        drag(at({ 2, 2 }), at({ 4, 2 }));
        tap({ 4, 4 });
        tap({ 4, 4 });
        run(1);
        leave();
        const auto sent = reports().mid(before);
        for (const char* what : { "recordCoreAction", "commitCoreAction" })
            EXPECT_EQ(sent.count(what), 2) << &leave - ways << ' ' << sent.toStdString();
    }
}
