/*
 * Drives the tutorial layer frame by frame, as the game would, and measures where its speech
 * lands, how dark it is and how far its hand goes. A test opens the layer, hands it a step with
 * Show, then moves the clock with run and tells Follow what is lit. Show gets a pointer, so the
 * step is a local that lives until the test ends.
 */
#include "tests/support/Game.h"
#include "ui/tutorial/UI_TutorDialog.h"
#include "ui/tutorial/UI_TutorLayer.h"
#include <QCoreApplication>

struct TutorLayerTest : GameTest {
    // The first test ends at 1280 by 800, so the window is put back to 540 by 1080.
    ~TutorLayerTest() override { resize({ 540, 1080 }); }
    static void resize(QSize window)
    {
        stage().window.resize(window);
        // Handles the events of the new size at once, before the caller measures the layer.
        QCoreApplication::processEvents();
    }
};

TEST_F(TutorLayerTest, NobodySpeaksOverWhatIsLit)
{
    auto* layer = open<UI_TutorLayer>("UI_TutorLayer");
    auto* speech = layer->findChild<UI_TutorDialog*>();
    const UI_TutorAtomBaseData step(Json::Object { { "say", "Lesson/Merge" } });
    for (const QSize window : { QSize(360, 640), QSize(360, 860), QSize(800, 1280), QSize(1280, 800) }) {
        resize(window);
        const QRectF screen = layer->boundingRect();
        const QRectF bar(60, 20, 200, 80), order(0, 500, 300, 120), row(screen.center().x(), 700, 150, 150),
            lastRow(40, screen.height() - 430, 150, 150), storage(200, screen.height() - 130, 700, 130);
        // Equal places stand for a tap, different ones for a drag from touch to goal.
        for (const auto& [touch, goal] : { std::pair(bar, bar), { order, order }, { row, row }, { row, lastRow },
                 { row, storage }, { lastRow, storage }, { storage, storage } }) {
            const QList<TutorLight> lights { { touch }, { goal, TutorLight::Goal } };
            layer->Show(&step);
            // Sixty frames make one second, so the speech is measured after it had time to move.
            for (int i = 0; i < 60; ++i) {
                run(1 / 60.);
                layer->Follow(true, lights);
            }
            const QRectF said = speech->mapRectToItem(layer, speech->boundingRect());
            EXPECT_TRUE(screen.contains(said));
            EXPECT_FALSE(said.intersects(touch) || said.intersects(goal)) << window.width() << ", " << touch.y();
        }
    }
}

// A step may open a popup, which brings the next lesson at once: until its own dark is there, the screen must not
// flash.
TEST_F(TutorLayerTest, StaysDarkFromOneLessonToTheNext)
{
    auto* layer = open<UI_TutorLayer>("UI_TutorLayer");
    const UI_TutorAtomBaseData step(Json::Object { { "dark", true } });
    // A hidden layer counts as 0, whatever opacity it still has.
    const auto darkness = [&] { return layer->isVisible() ? layer->opacity() * layer->night->opacity() : 0; };
    layer->Show(&step);
    run(.5);
    EXPECT_EQ(darkness(), 1);

    layer->Follow(false, {});
    EXPECT_FALSE(layer->isEnabled()) << "it keeps touches from what came";
    run(.05);
    EXPECT_GT(darkness(), .9);
    layer->Show(&step);
    EXPECT_GT(darkness(), .9);

    layer->Show(nullptr);
    run(.5);
    EXPECT_EQ(darkness(), 0);
    EXPECT_FALSE(layer->isVisible());
}

// A child who taps everywhere has to see the whole way of the hand all the same.
TEST_F(TutorLayerTest, TheHandShowsTheWholeWayToWhoTapsOnAndOn)
{
    auto* layer = open<UI_TutorLayer>("UI_TutorLayer");
    const UI_TutorAtomBaseData step(Json::Object { { "dark", true } });
    const QList<TutorLight> lights { { { 100, 900, 150, 150 } }, { { 700, 900, 150, 150 }, TutorLight::Goal } };
    layer->Show(&step);
    double furthest = 0;
    for (int frame = 0; frame < 180; ++frame) {
        // Every 24 frames is a tap each .4 s, eight in three seconds, beside both lights.
        if (frame % 24 == 0)
            click({ 900, 300 });
        run(1 / 60.);
        layer->Follow(true, lights);
        // A faded hand doesn't count as seen. The goal's middle is 700 + 150 / 2 = 775.
        if (layer->hand->opacity() > .9)
            furthest = std::max(furthest, layer->hand->x() + layer->hand->width() / 2);
    }
    EXPECT_NEAR(furthest, 775, 5);
}
