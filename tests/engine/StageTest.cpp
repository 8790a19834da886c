/*
 * Tests how the stage fits its canvas to windows of many shapes and converts points between
 * window, canvas and world. The canvas is at least 1080 wide and 2160 high, and grows in one
 * direction to fill the window. The keyboard, the safe area and minimizing are checked on the same
 * stage, so a test that depends on the scale sets the window's size first.
 */
#include "engine/run/AppPause.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"
#include <QTest>

struct StageTest : GameTest {
    void resize(QSize size)
    {
        stage().window.resize(size);
        const auto& stage = ::stage(); // a real window system takes a moment
        // Waits until canvas size times scale, rounded, is the window's size. Before that the
        // stage may still have the scale of the former window.
        EXPECT_TRUE(QTest::qWaitFor([&] { return (stage.canvas->size() * stage.scale()).toSize() == size; }));
    }
};

TEST_F(StageTest, EveryWindowShowsTheWholeCanvas)
{
    auto* item
        = fromText("Item { x: 100; y: 50; scale: .5; rotation: 20; Item { width: 150; height: 90; rotation: 30 } }");
    auto* inner = item->childItems()[0];
    auto* foot = fromText("Item { anchors.bottom: parent.bottom; anchors.right: parent.right }");
    const struct {
        QSize window;
        // The scale is the smaller of width / 1080 and height / 2160. For 800 x 600 that is 600 /
        // 2160 = .278, so the canvas is 2160 high and 800 / .278 = 2880 wide.
        QSizeF canvas;
    } cases[] { { { 540, 1080 }, { 1080, 2160 } }, { { 1080, 2400 }, { 1080, 2400 } }, { { 360, 800 }, { 1080, 2400 } },
        { { 800, 600 }, { 2880, 2160 } }, { { 1080, 1920 }, { 1215, 2160 } }, { { 508, 1015 }, { 1081.0640, 2160 } } };
    int fitted = 0;
    QObject::connect(&stage(), &Stage::fitted, [&] { ++fitted; });
    for (const auto& [window, canvas] : cases) {
        SCOPED_TRACE(testing::Message() << window.width() << " x " << window.height());
        resize(window);
        const auto& stage = ::stage();
        EXPECT_NEAR(stage.canvas->width(), canvas.width(), .02);
        EXPECT_NEAR(stage.canvas->height(), canvas.height(), .02);
        const float scale = stage.scale(); // float, as the scene is drawn
        EXPECT_GE(float(stage.canvas->width()) * scale, window.width()) << "something shines through at the edge";
        EXPECT_GE(float(stage.canvas->height()) * scale, window.height());
        EXPECT_EQ(foot->position(), QPointF(stage.canvas->width(), stage.canvas->height())) << "templates anchor to it";

        EXPECT_EQ(stage.canvasToWorld(stage.center() + QPointF(216, 432)), QPointF(1, -2)) << "y up, 216 to the unit";
        // The middle of the inner item, which is 150 x 90.
        const QPointF onCanvas = stage.canvas->mapFromItem(inner, QPointF(75, 45));
        EXPECT_LT(QLineF(stage.worldToCanvas(stage.worldOf(inner)), onCanvas).length(), 1e-6);
        const QPointF inWindow = inner->mapToScene({ 75, 45 });
        EXPECT_LT(QLineF(stage.windowToCanvas(inWindow), onCanvas).length(), 1e-6);
        EXPECT_LT(QLineF(stage.canvasToWindow(onCanvas), inWindow).length(), 1e-6);
    }
    EXPECT_GE(fitted, 4);
}

TEST_F(StageTest, TheKeyboardHidesNoFieldThatIsWrittenIn)
{
    resize({ 540, 1080 });
    auto* page = fromText("Item { anchors.fill: parent; TextInput { y: 300; width: 400; height: 100 }"
                          "TextInput { y: 1500; width: 400; height: 100 } }");
    auto *high = page->childItems()[0], *low = page->childItems()[1];
    high->forceActiveFocus();
    stage().setKeyboard(640);
    // The scale is .5, so the high field ends at 400 units, which is 200 in the window and well
    // above 640. Nothing has to move.
    EXPECT_EQ(stage().canvas->y(), 0);
    low->forceActiveFocus();
    // The low field ends at 1600 units, or 800 in the window, so the canvas has to move up by more
    // than 160.
    EXPECT_LT(low->mapRectToScene(low->boundingRect()).bottom(), 640);
    EXPECT_EQ(stage().windowToCanvas(low->mapToScene({})), QPointF(0, 1500)) << "touches still hit it";
    stage().setKeyboard(0);
    EXPECT_EQ(stage().canvas->y(), 0);
}

TEST_F(StageTest, AGameWhoseWindowIsAnIconPauses)
{
    QList<bool> heard;
    appPause().changed.listen(nullptr, [&](bool isOn) { heard << isOn; });
    stage().window.showMinimized();
    EXPECT_TRUE(appPause().isOn());
    stage().window.showNormal();
    EXPECT_EQ(heard, QList({ true, false }));
}

TEST_F(StageTest, TheSafeAreaIsInCanvasUnits)
{
    resize({ 540, 1080 });
    stage().setInsets({ 0, 40, 0, 10 });
    EXPECT_EQ(stage().safeArea(), QMarginsF(0, 80, 0, 20));
    resize({ 1080, 2160 });
    // The insets are given once, in window pixels, and follow the scale: 40 / .5 = 80 before, 40 /
    // 1 = 40 now.
    EXPECT_EQ(stage().safeArea(), QMarginsF(0, 40, 0, 10));
}

TEST_F(StageTest, AWindowWithoutASizeChangesNothing)
{
    const auto size = stage().canvas->size();
    // Releases the native window, while the QWindow object stays and can still be resized.
    stage().window.destroy(); // as on a phone that is still turning
    stage().window.resize(0, 0);
    EXPECT_EQ(stage().canvas->size(), size);
}
