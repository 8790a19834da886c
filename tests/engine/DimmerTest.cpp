/*
 * Checks that a dimmer darkens all but its windows and that touches follow the same shape.
 * Pictures come out at half the scene's size, so pixel (125, 125) shows the point (250, 250).
 */
#include "engine/drawing/Dimmer.h"
#include "tests/support/Game.h"

// Three layers, made in the order the members are declared: the item that counts touches, white
// paper to measure the shade on, and the dimmer.
struct DimmerTest : GameTest {
    TouchItem* below = qobject_cast<TouchItem*>(fromText("TouchItem { width: 1080; height: 2160 }"));
    QQuickItem* paper = fromText("Rectangle { width: 1080; height: 2160; color: 'white' }");
    Dimmer* dimmer = qobject_cast<Dimmer*>(fromText("Dimmer { width: 1080; height: 2160; color: '#80000000' }"));
    int clicksBelow = 0, clicksInTheDark = 0;
    DimmerTest()
    {
        below->onClick = [this] { ++clicksBelow; };
        dimmer->onClick = [this] { ++clicksInTheDark; };
        dimmer->setWindows({ { { 100, 100, 300, 300 }, 150, 1 }, { { 600, 100, 300, 300 }, 0, .5 } });
    }
};

TEST_F(DimmerTest, LightsItsWindows)
{
    const QImage image = picture("dimmer");
    // Half-black over white leaves 255 - 128 = 127. The window of strength .5 takes away only 64,
    // which gives 191.
    EXPECT_NEAR(image.pixelColor(20, 20).red(), 127, 1);
    EXPECT_NEAR(image.pixelColor(52, 52).red(), 127, 1); // a round window has no corner
    EXPECT_EQ(image.pixelColor(125, 125), Qt::white);
    EXPECT_NEAR(image.pixelColor(375, 125).red(), 191, 1);
    dimmer->setWindows({});
    EXPECT_NEAR(picture().pixelColor(125, 125).red(), 127, 1);
}

TEST_F(DimmerTest, TouchesFallThroughTheWindowsOnly)
{
    click({ 250, 250 });
    click({ 750, 250 });
    EXPECT_EQ(clicksBelow, 2);
    EXPECT_EQ(clicksInTheDark, 0);
    for (const QPointF dark : { QPointF(500, 250), QPointF(105, 105), QPointF(250, 900) })
        click(dark);
    EXPECT_EQ(clicksBelow, 2);
    EXPECT_EQ(clicksInTheDark, 3);
}

TEST_F(DimmerTest, DragGoesOnBelowTheDark)
{
    QPointF end;
    below->onDrop = [&](QPointF point) { end = point; };
    // The press lands in a window and the release in the dark, yet the item that took the press
    // gets the drop.
    drag({ 250, 250 }, { 250, 1200 });
    EXPECT_EQ(end, QPointF(250, 1200));
    EXPECT_EQ(clicksInTheDark, 0);
}
