#include "app/drive/Hand.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"
#include <QtTest/qtesttouch.h>

struct TouchTest : GameTest {
    TouchItem* listenTo(TouchItem* item)
    {
        item->onPress = [this](QPointF) { m_told << "press"; };
        item->onDrag = [this](QPointF) { m_told << "drag"; };
        item->onDrop = [this](QPointF) { m_told << "drop"; };
        item->onClick = [this] { m_told << "click"; };
        item->onCancel = [this] { m_told << "cancel"; };
        return item;
    }
    std::string told() // a drag of many moves is told once
    {
        m_told.erase(std::unique(m_told.begin(), m_told.end()), m_told.end());
        return std::exchange(m_told, {}).join(' ').toStdString();
    }
    void touch(const std::function<void(QTest::QTouchEventSequence&)>& act)
    {
        static auto* const device = QTest::createTouchDevice();
        auto fingers = QTest::touchEvent(&stage().window, device);
        act(fingers);
    }

private:
    QStringList m_told;
};

TEST_F(TouchTest, AFingerClicksOrDrags)
{
    auto* item = listenTo(static_cast<TouchItem*>(fromText("TouchItem { x: 100; y: 100; width: 200; height: 200 }")));
    const struct {
        QPointF from, to;
        const char* told;
    } cases[] {
        { { 150, 150 }, { 150, 150 }, "press click" },
        { { 150, 150 }, { 171, 171 }, "press click" }, // a trembling finger
        { { 150, 150 }, { 172, 172 }, "press drag drop" },
        { { 150, 150 }, { 900, 900 }, "press drag drop" },
        { { 110, 110 }, { 95, 110 }, "press" }, // slipped off
        { { 50, 50 }, { 150, 150 }, "" },
    };
    for (const QSize window : { QSize(540, 1080), QSize(270, 540), QSize(1080, 2160) }) {
        stage().window.resize(window);
        QCoreApplication::processEvents();
        for (const auto& [from, to, expected] : cases) {
            drag(from, to);
            EXPECT_EQ(told(), expected) << to.x() << " in a window " << window.width() << " wide";
            EXPECT_FALSE(item->isHeld() || item->isDragged());
        }
    }
}

TEST_F(TouchTest, AFingerMayWanderOnWhatCantBeDragged)
{
    auto* item = static_cast<TouchItem*>(fromText("TouchItem { width: 200; height: 200 }"));
    int clicks = 0;
    item->onClick = [&] { ++clicks; };
    drag({ 20, 20 }, { 180, 180 });
    EXPECT_EQ(clicks, 1);
    drag({ 20, 20 }, { 220, 20 });
    EXPECT_EQ(clicks, 1);
}

// Tapping fast is how this game is played. Qt makes a double click of every second tap.
TEST_F(TouchTest, EveryFastTapCounts)
{
    auto* item = static_cast<TouchItem*>(fromText("TouchItem { width: 200; height: 200 }"));
    int clicks = 0;
    item->onClick = [&] { ++clicks; };
    for (int i = 0; i < 10; ++i) {
        touch([](auto& finger) { finger.press(1, { 50, 50 }); });
        touch([](auto& finger) { finger.release(1, { 50, 50 }); });
        run(.05);
    }
    EXPECT_EQ(clicks, 10);
}

TEST_F(TouchTest, ASecondFingerPressesNothing)
{
    auto* root
        = fromText("Item { TouchItem { width: 200; height: 200 } TouchItem { x: 400; width: 200; height: 200 } }");
    int first = 0, second = 0;
    static_cast<TouchItem*>(root->childItems()[0])->onClick = [&] { ++first; };
    static_cast<TouchItem*>(root->childItems()[1])->onPress = [&](QPointF) { ++second; };
    touch([](auto& finger) { finger.press(1, { 50, 50 }); });
    touch([](auto& finger) { finger.stationary(1).press(2, { 250, 50 }); });
    touch([](auto& finger) { finger.stationary(1).release(2, { 250, 50 }); });
    touch([](auto& finger) { finger.release(1, { 50, 50 }); });
    EXPECT_EQ(first, 1);
    EXPECT_EQ(second, 0);
}

TEST_F(TouchTest, TwoThumbsTypeOnWhatIsMadeForIt)
{
    auto* root
        = fromText("Item { TouchItem { width: 400; height: 200 } TouchItem { x: 400; width: 200; height: 200 } }");
    auto* keys = listenTo(static_cast<TouchItem*>(root->childItems()[0]));
    keys->isTyped = true;
    touch([](auto& finger) { finger.press(1, { 50, 50 }); });
    touch([](auto& finger) { finger.stationary(1).press(2, { 150, 50 }); });
    EXPECT_EQ(told(), "press click press");
    touch([](auto& finger) { finger.release(1, { 50, 50 }).stationary(2); });
    EXPECT_EQ(told(), "");
    touch([](auto& finger) { finger.stationary(2).press(1, { 250, 50 }); }); // beside the keys
    EXPECT_EQ(told(), "");
    touch([](auto& finger) { finger.stationary(1).release(2, { 150, 50 }); });
    EXPECT_EQ(told(), "click");
    touch([](auto& finger) { finger.release(1, { 250, 50 }); });
    EXPECT_EQ(told(), "");
}

// By itself, a list of Qt would follow each finger in turn.
TEST_F(TouchTest, AListFollowsOneFinger)
{
    auto* list = fromText("Flickable { width: 1080; height: 1000; contentWidth: 9000; contentHeight: 1000;"
                          "TouchItem { width: 9000; height: 1000 } }");
    const auto place = [list] { return list->property("contentX").toDouble(); };
    const auto passes = [this](const auto& act) {
        touch(act);
        run(1 / 60.);
    };
    passes([](auto& fingers) { fingers.press(1, { 400, 50 }); });
    for (int x = 380; x >= 300; x -= 20)
        passes([=](auto& fingers) { fingers.move(1, { x, 50 }); });
    const double before = place();
    EXPECT_GT(before, 100);
    passes([](auto& fingers) { fingers.stationary(1).press(2, { 50, 300 }); });
    passes([](auto& fingers) { fingers.stationary(1).move(2, { 300, 300 }); });
    EXPECT_EQ(place(), before);
    passes([](auto& fingers) { fingers.move(1, { 290, 50 }).move(2, { 50, 300 }); });
    EXPECT_EQ(place(), before + 20);
    run(.2);
    passes([](auto& fingers) { fingers.release(1, { 290, 50 }).stationary(2); });
    EXPECT_FALSE(list->property("dragging").toBool());
    passes([](auto& fingers) { fingers.move(2, { 300, 300 }); });
    passes([](auto& fingers) { fingers.release(2, { 300, 300 }); });
    run(1);
    EXPECT_EQ(place(), before + 20);
}

TEST_F(TouchTest, AFingerThatStopsAListHitsNothingInIt)
{
    auto* list = fromText("Flickable { width: 1080; height: 2000; contentHeight: 90000;"
                          "TouchItem { objectName: 'item'; width: 1080; height: 90000 } }");
    listenTo(findItem<TouchItem>(list, "item"));
    const auto place = [list] { return list->property("contentY").toDouble(); };
    drag({ 500, 1500 }, { 500, 900 }, 4);
    run(.2);
    told();
    const double before = place();
    click({ 500, 500 });
    EXPECT_EQ(told(), "");
    run(.5);
    EXPECT_NEAR(place(), before, 1);
    click({ 500, 500 });
    EXPECT_EQ(told(), "press click");
}

TEST_F(TouchTest, AListTakesTheFingerUnlessTheItemKeepsIt)
{
    for (const QSize window : { QSize(540, 1080), QSize(270, 540) })
        for (const bool keepsFinger : { false, true }) {
            SCOPED_TRACE(testing::Message() << window.width() << (keepsFinger ? " keeps" : ""));
            stage().window.resize(window);
            QCoreApplication::processEvents();
            auto* list = fromText("Flickable { width: 1080; height: 200; contentWidth: 4000; contentHeight: 200;"
                                  "TouchItem { objectName: 'cell'; width: 4000; height: 200 } }");
            auto* cell = listenTo(findItem<TouchItem>(list, "cell"));
            cell->keepsFinger = keepsFinger;
            drag({ 500, 100 }, { 475, 100 });
            EXPECT_EQ(told(), "press click");
            EXPECT_EQ(list->property("contentX").toDouble(), 0) << "less than a drag, in canvas units";
            drag({ 900, 100 }, { 300, 100 });
            EXPECT_EQ(told(), keepsFinger ? "press drag drop" : "press drag cancel");
            EXPECT_EQ(list->property("contentX").toDouble() > 300, !keepsFinger);
            run(3);
            destroyItem(list);
        }
}

// Qt gives the finger to an item after its press, even to one that this press has hidden.
TEST_F(TouchTest, APressMayCloseItsOwnScreen)
{
    const std::function<void(QQuickItem*)> cases[] { [](auto* item) { item->parentItem()->setVisible(false); },
        [](auto* item) { item->setEnabled(false); }, [](auto* item) { destroyItem(item->parentItem()); } };
    for (const auto& close : cases) {
        auto* root = fromText("Item { TouchItem { width: 200; height: 200 } }");
        auto* item = listenTo(static_cast<TouchItem*>(root->childItems()[0]));
        item->onPress = [&](QPointF) { close(item); };
        press({ 100, 100 });
        EXPECT_FALSE(item->isHeld());
        MoveTo({ 180, 180 });
        release({ 180, 180 });
        EXPECT_EQ(told(), "cancel");
        destroyItem(root);
    }
}

// A card in a strip: upwards lifts it, sideways scrolls.
TEST_F(TouchTest, AnItemMayDecideWithItsFirstDragWhoGetsTheFinger)
{
    auto* strip = fromText("Flickable { y: 1000; width: 1080; height: 200; contentWidth: 4000; contentHeight: 200;"
                           "flickableDirection: Flickable.HorizontalFlick;"
                           "TouchItem { objectName: 'card'; width: 4000; height: 200 } }");
    auto* card = listenTo(findItem<TouchItem>(strip, "card"));
    card->onDrag = [card](QPointF point) { card->setKeepMouseGrab(1100 - point.y() > std::abs(point.x() - 500)); };
    drag({ 500, 1100 }, { 800, 700 });
    EXPECT_EQ(told(), "press drop");
    EXPECT_EQ(strip->property("contentX").toDouble(), 0);
    run(1);
    drag({ 500, 1100 }, { 100, 900 });
    EXPECT_EQ(told(), "press cancel");
    EXPECT_GT(strip->property("contentX").toDouble(), 200);
}

TEST_F(TouchTest, ADragEndsWithItsItem)
{
    const std::pair<const char*, std::function<void(QQuickItem*)>> cases[] {
        { "hidden", [](auto* item) { item->setVisible(false); } },
        { "parent hidden", [](auto* item) { item->parentItem()->setVisible(false); } },
        { "off", [](auto* item) { item->setEnabled(false); } },
        { "destroyed", [](auto* item) { destroyItem(item); } },
    };
    for (const auto& [what, end] : cases) {
        SCOPED_TRACE(what);
        auto* root = fromText("Item { TouchItem { width: 200; height: 200 } }");
        const QPointer<TouchItem> item = listenTo(static_cast<TouchItem*>(root->childItems()[0]));
        press({ 100, 100 });
        moveTo({ 200, 200 });
        end(item);
        EXPECT_EQ(told(), "press drag cancel");
        EXPECT_FALSE(item->isHeld());
        moveTo({ 300, 300 });
        release({ 300, 300 });
        run(.1);
        EXPECT_EQ(told(), "");
        destroyItem(root);
    }
}

TEST_F(TouchTest, ADraggedItemMayMoveToAnotherParent)
{
    auto* root = fromText("Item { Item { x: 15; y: 500; TouchItem { width: 150; height: 150 } } Item { x: 5; y: 7 } }");
    auto* piece = listenTo(static_cast<TouchItem*>(root->childItems()[0]->childItems()[0]));
    auto* layer = root->childItems()[1];
    piece->onDrag = [=](QPointF point) {
        if (piece->parentItem() != layer)
            reparentInPlace(piece, layer);
        piece->setPosition(point - layer->position() - QPointF(75, 75));
    };
    drag({ 90, 575 }, { 690, 1175 });
    EXPECT_EQ(told(), "press drop");
    EXPECT_EQ(centerOf(piece), QPointF(690, 1175));
}

TEST_F(TouchTest, AHandlerMayDestroyThePanelItStandsIn)
{
    const std::pair<const char*, std::function<void(TouchItem&, std::function<void()>)>> cases[] {
        { "press", [](auto& item, auto act) { item.onPress = [=](QPointF) { act(); }; } },
        { "drag", [](auto& item, auto act) { item.onDrag = [=](QPointF) { act(); }; } },
        { "drop", [](auto& item, auto act) { item.onDrop = [=](QPointF) { act(); }; } },
        { "click", [](auto& item, auto act) { item.onClick = act; } },
        { "cancel", [](auto& item, auto act) { item.onCancel = act; } },
    };
    for (const auto& [what, set] : cases) {
        SCOPED_TRACE(what);
        const QPointer<QQuickItem> panel = fromText("Flickable { width: 1080; height: 500; contentHeight: 900;"
                                                    "TouchItem { objectName: 'item'; width: 500; height: 400 } }");
        auto* item = findItem<TouchItem>(panel, "item");
        set(*item, [&] {
            item->onClick = item->onCancel = {}; // one of these may be running
            destroyItem(panel);
        });
        click({ 100, 100 });
        drag({ 100, 100 }, { 400, 100 });
        drag({ 100, 300 }, { 100, 0 });
        run(.1);
        EXPECT_FALSE(panel);
    }
}

TEST_F(TouchTest, AFaultInAHandlerIsOneLine)
{
    auto* item = static_cast<TouchItem*>(fromText("TouchItem { width: 500; height: 500 }"));
    const auto fail = [](auto...) { throw std::runtime_error("broken"); };
    item->onPress = item->onDrag = item->onDrop = fail;
    item->onClick = item->onCancel = fail;
    click(item);
    drag({ 10, 10 }, { 400, 400 }, 1);
    press({ 10, 10 });
    item->setVisible(false);
    QStringList expected;
    for (const char* handler : { "onPress", "onClick", "onPress", "onDrag", "onDrop", "onPress", "onCancel" })
        expected << QString("fault in TouchItem's %1: broken").arg(handler);
    EXPECT_EQ(logged, expected);
}
