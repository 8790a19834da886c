#include "tests/support/Game.h"
#include "ui/actions/ActionSequence.h"
#include "ui/actions/GameActionManager.h"
#include "ui/actions/UI_Base.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"

struct Actions : GameTest {
    QQuickItem* item = fromText("Item { x: 100; y: 50; width: 10; height: 10; opacity: .8; rotation: 10 }");

    // `list` is short for the whole, like [ { kind: 'Delay' } ]
    static ActionSequence steps(const QByteArray& list)
    {
        return ActionSequence(Json::parse("{ tweenList_: " + list + " }", nullptr, true));
    }
    QPointF place() const { return item->mapToItem(item->parentItem(), QPointF()); }
};

TEST_F(Actions, StepsFollowEachOtherUnlessTheySayWhen)
{
    const auto play = steps(R"([
        { kind: 'Transform/Scale', scale_: .5, duration_: .3, relative_: false, from_: true, easeType_: 'Linear' },
        { kind: 'CanvasGroup/Alpha', opacity_: 0, duration_: .3, relative_: false, from_: true, easeType_: 'Linear',
          isParallel_: true },
        { kind: 'Delay', delayTime_: .2, isParallel_: true },
        { kind: 'Object/Activate or deactivate', activate: false }
    ])")
                          .Run(item);
    EXPECT_NEAR(play->length(), .5, 1e-6);
    EXPECT_EQ(item->scale(), .5); // set at once, before the next picture
    EXPECT_EQ(item->opacity(), 0);
    run(.15);
    EXPECT_NEAR(item->scale(), .75, .03);
    EXPECT_NEAR(item->opacity(), .4, .03);
    run(.3);
    EXPECT_EQ(item->scale(), 1);
    EXPECT_EQ(item->opacity(), .8);
    EXPECT_TRUE(item->isVisible());
    run(.1);
    EXPECT_FALSE(item->isVisible());
}

TEST_F(Actions, ValuesAreOffsetsOrNotAndStartsOrEnds)
{
    struct Case {
        const char* step;
        double first, last;
    };
    for (const auto& [step, first, last] : {
             Case { "rotation_: 30", 40, 10 }, // without from_: false, the value is where the motion starts
             Case { "rotation_: 30, from_: false", 10, 40 },
             Case { "rotation_: 30, from_: false, relative_: false", 10, 30 },
             Case { "rotation_: 350, from_: false, relative_: false", 10, -10 }, // turns the shorter way
             Case { "rotation_: 30, relative_: false", 30, 10 },
         }) {
        SCOPED_TRACE(step);
        item->setRotation(10);
        steps(QByteArray("[ { kind: 'Transform/Rotate', ") + step + " } ]").Run(item);
        EXPECT_NEAR(item->rotation(), first, 1e-6);
        run(1.1);
        EXPECT_NEAR(item->rotation(), last, 1e-6);
    }
}

TEST_F(Actions, MovesLeaveTheItemsOwnPlaceAlone)
{
    steps(R"([
        { kind: 'Transform/Move', separateCoordinateAxis_: true, separateAxisValue_: 30 },
        { kind: 'Transform/Move', separateCoordinateAxis_: true, axisType_: 'Y', separateAxisValue_: 40,
          isParallel_: true }
    ])")
        .Run(item);
    run(1.1);
    item->setX(200);
    item->setRotation(0);
    EXPECT_EQ(place(), QPointF(230, 90));
    steps("[ { kind: 'Transform/Move', position_: [7, 8], relative_: false, useWorldCoordinate: true } ]").Run(item);
    run(1.1);
    EXPECT_EQ(place(), QPointF(7, 8));
    ActionSequence::Reset(item);
    EXPECT_EQ(place(), QPointF(200, 50));
}

TEST_F(Actions, ASequenceInsideAnotherHasItsOwnRounds)
{
    struct Case {
        const char* kind;
        double middle, last; // the value in the second round, and after the third
    };
    for (const auto& [kind, middle, last] :
        { Case { "Restart", 1.5, 2 }, Case { "Yoyo", 1.5, 2 }, Case { "Incremental", 2.5, 4 } }) {
        SCOPED_TRACE(kind);
        item->setScale(1);
        const auto play = steps(QByteArray("[ { kind: 'Sequence', tweenList_: [] , delayTime_: 9 },"
                                           "{ kind: 'Sequence', loopTime_: 3, loopType_: '")
            + kind + "', tweenList_: [ { kind: 'Transform/Scale', easeType_: 'Linear' } ] } ]")
                              .Run(item);
        EXPECT_NEAR(play->length(), 3, 1e-6);
        run(1.5);
        EXPECT_NEAR(item->scale(), middle, .05);
        run(1.6);
        EXPECT_NEAR(item->scale(), last, 1e-6);
    }
}

TEST_F(Actions, AStepCanTakeItemsAndPanelsAway)
{
    auto* other = fromText("Item { objectName: 'lantern' }");
    const QPointer<QQuickItem> lantern = other;
    auto& panels = UISystem::Instance();
    panels.ShowUI(UIPanelData_LoginTip("a", "b", "c"));
    run(1);
    ASSERT_TRUE(panels.TryGetUIOnlyOpen("UIPanel_LoginTip"));
    steps(R"([ { kind: 'Object/Destroy', WillDestoryGameObject_: 'lantern', delayTime_: .5 },
               { kind: 'UI/Release panel', windowName_: 'UIPanel_LoginTip' } ])")
        .Run(item);
    run(.3);
    EXPECT_TRUE(lantern);
    run(.5);
    EXPECT_FALSE(lantern);
    EXPECT_FALSE(panels.HasUIInShow());
}

TEST_F(Actions, AStepChangesTheScreen)
{
    steps("[ { kind: 'Change scene', scenePath_: 'UI_MainMenu' } ]").Run(item);
    run(3);
    EXPECT_TRUE(UISystem::Instance().IsOnlyShowMainMenuUI());
}

TEST_F(Actions, MotionsComeAndGoWhileTheGameRuns)
{
    auto& actions = GameActionManager::Instance();
    ASSERT_TRUE(actions.AddGameAction("Spins", "Spins round", steps("[ { kind: 'Delay' } ]")));
    EXPECT_FALSE(actions.AddGameAction("Spins", "another"));
    EXPECT_FALSE(actions.AddGameAction("another", "Spins round"));
    actions.DeleteGameActionByDescription("Spins round");
    EXPECT_FALSE(actions.GetActionByName("Spins"));
    actions.DeleteGameActionByName("Spins");
}

TEST_F(Actions, LeavingEndsTheArrivalFirst)
{
    auto* frame = fromText(R"(Item {
        UI_Base { enterActionDescription_: "Popup comes"; outActionDescription_: "Popup goes" }
        Item { UI_Base { enterActionDescription_: "nobody wrote this" } }
    })");
    const auto elements = UI_Base::In(frame);
    ASSERT_EQ(elements.size(), 2);
    EXPECT_NEAR(elements[0]->RunEnterAction(), .32, 1e-6);
    EXPECT_EQ(elements[1]->RunEnterAction(), 0);
    run(.05);
    EXPECT_LT(frame->opacity(), 1);
    elements[0]->RunOutAction();
    EXPECT_EQ(frame->opacity(), 1);
    EXPECT_EQ(frame->scale(), 1);
    run(.5);
    EXPECT_EQ(frame->opacity(), 0);
}

TEST_F(Actions, AGroupTellsWhoeverIsThereAndSwitchedOn)
{
    QStringList heard;
    const auto listen = [&](QQuickItem* owner, const QString& name) {
        UI_Manager::RegisterRefreshEvent(
            owner, [&heard, name](const QString& text) { heard << name + text; }, "coins");
    };
    const auto raise = [&](const QString& text) {
        heard.clear();
        UI_Manager::InvokeRefreshEvent(text, "coins");
        return heard;
    };
    auto *other = fromText("Item {}"), *gone = fromText("Item {}");
    UI_Manager::RegisterRefreshEvent(
        item, [](const QString&) { throw std::runtime_error("broken"); }, "coins");
    listen(item, "item");
    listen(item, "item");
    listen(other, "other");
    listen(gone, "gone");
    destroyItem(gone);
    run(.1);
    EXPECT_EQ(raise("+"), QStringList({ "item+", "item+", "other+" }));
    other->setVisible(false);
    EXPECT_EQ(raise("!"), QStringList({ "item!", "item!" }));
    other->setVisible(true);
    UI_Manager::UnRegisterRefreshEvent(item);
    EXPECT_EQ(raise(""), QStringList({ "other" }));
    UI_Manager::RegisterRefreshEvent(
        item, [](const QString&) { UI_Manager::UnRegisterRefreshEvent("coins"); }, "coins");
    raise("");
    EXPECT_EQ(raise(""), QStringList());
}
