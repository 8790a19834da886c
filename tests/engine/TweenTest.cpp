#include "engine/run/Tween.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"

struct TweenTest : GameTest {
    QQuickItem* const item = fromText("Item {}");
    std::function<void()> tell(const char* what)
    {
        return [=, this] { m_told << what; };
    }
    std::string told() { return std::exchange(m_told, {}).join(' ').toStdString(); }

private:
    QStringList m_told;
};

TEST_F(TweenTest, EachPropertyGoesFromWhereItIs)
{
    const struct {
        const char* property;
        tw::ClipPtr clip;
        double from, half, to;
    } cases[] {
        { "x", tw::x(item, 30, 1, QEasingCurve::Linear), 10, 20, 30 },
        { "y", tw::y(item, -10, 1, QEasingCurve::Linear), 10, 0, -10 },
        { "scale", tw::scale(item, 2, 1, QEasingCurve::Linear), 1, 1.5, 2 },
        { "rotation", tw::turn(item, 90, 1, QEasingCurve::Linear), 0, 45, 90 },
        { "opacity", tw::fade(item, 0, 1), 1, .25, 0 }, // slower towards the end, unless told otherwise
    };
    item->setPosition({ 10, 10 }); // a clip begins where the item is when it plays, not when it is made
    for (const auto& [property, clip, from, half, to] : cases) {
        SCOPED_TRACE(property);
        EXPECT_EQ(item->property(property).toDouble(), from);
        tw::play(clip);
        run(.5);
        EXPECT_NEAR(item->property(property).toDouble(), half, 1e-6);
        run(.5);
        EXPECT_NEAR(item->property(property).toDouble(), to, 1e-9);
    }
    tw::play(tw::move(item, { 100, 200 }, 1));
    run(1);
    EXPECT_EQ(item->position(), QPointF(100, 200));
}

TEST_F(TweenTest, AStoryPutsItsPartsInOrder)
{
    const auto story = tw::sequence();
    story->append(tw::x(item, 100, 1, QEasingCurve::Linear))
        .join(tw::fade(item, 0, .5, QEasingCurve::Linear))
        .interval(.5)
        .call(tell("call"))
        .append(tw::x(item, 0, 1, QEasingCurve::Linear))
        .insert(2, tw::y(item, 50, .1))
        .callAt(.25, tell("early"));
    tw::play(story, item)->completed = tell("end");
    const struct {
        double time, x, opacity, y;
        const char* told;
    } moments[] { { .25, 25, .5, 0, "early" }, { .5, 50, 0, 0, "" }, { 1.25, 100, 0, 0, "" },
        { 1.5, 100, 0, 0, "call" }, { 2, 50, 0, 0, "" }, { 2.5, 0, 0, 50, "end" } };
    double now = 0;
    for (const auto& [time, x, opacity, y, heard] : moments) {
        SCOPED_TRACE(time);
        run(time - std::exchange(now, time));
        EXPECT_NEAR(item->x(), x, 1e-6);
        EXPECT_NEAR(item->opacity(), opacity, 1e-6);
        EXPECT_NEAR(item->y(), y, 1e-6);
        EXPECT_EQ(told(), heard);
    }
}

// However long the frames are, every call happens once, in its order.
TEST_F(TweenTest, LoopsLoseNoCall)
{
    const struct {
        int loops;
        bool yoyo;
        const char* told;
    } cases[] {
        { 1, false, "a b c d end" },
        { 3, false, "a b c d a b c d a b c d end" },
        { 3, true, "a b c d c b a b c d end" },
        { 2, true, "a b c d c b a end" },
    };
    for (const auto& [loops, yoyo, expected] : cases)
        for (const double frame : { 1 / 60., 1 / 30., .1, .35, .7, 1. }) {
            SCOPED_TRACE(testing::Message() << loops << (yoyo ? " to and fro" : " times") << ", frames of " << frame);
            const auto inner = tw::sequence(), story = tw::sequence();
            inner->call(tell("b")).interval(.3).call(tell("c"));
            story->call(tell("a")).interval(.1).append(inner).append(tw::x(item, 9, .3)).call(tell("d"));
            const auto play = tw::play(story);
            play->loops = loops;
            play->yoyo = yoyo;
            play->completed = tell("end");
            for (double time = 0; time < 3; time += frame)
                loop().tick(frame);
            EXPECT_EQ(told(), expected);
        }
}

TEST_F(TweenTest, ALoopBeginsWithEverythingAtItsStart)
{
    const auto story = tw::sequence();
    story->append(tw::x(item, 100, 1, QEasingCurve::Linear)).append(tw::y(item, 100, 1, QEasingCurve::Linear));
    const auto play = tw::play(story, item);
    play->loops = 2;
    run(2.5);
    EXPECT_NEAR(item->x(), 50, 1e-6);
    EXPECT_EQ(item->y(), 0);
    play->rewind();
    EXPECT_EQ(item->x(), 0);
    run(1.5);
    EXPECT_NEAR(item->y(), 50, 1e-6);
    run(2.5);
    EXPECT_EQ(item->position(), QPointF(100, 100));
    EXPECT_FALSE(play->isAlive());
}

TEST_F(TweenTest, EveryEndIsHeardOnceOrNotAtAll)
{
    const struct {
        const char* what;
        std::function<void(QPointer<QQuickItem>, tw::PlayPtr)> end;
        const char* told;
        double x;
    } cases[] {
        { "by itself", [](auto, auto) { loop().run(1); }, "completed killed", 100 },
        { "killed", [](auto, auto play) { play->kill(), play->kill(true); }, "killed", 50 },
        { "completed", [](auto, auto play) { play->kill(true), play->kill(); }, "completed killed", 100 },
        { "by target", [](auto item, auto) { tw::kill(item); }, "killed", 50 },
        { "by id", [](auto, auto) { tw::killId(7, true); }, "completed killed", 100 },
        { "target destroyed", [](auto item, auto) { destroyItem(item), tw::kill(item); }, "", 50 },
        { "target deleted", [](auto item, auto play) { delete item, play->kill(true), loop().run(1); }, "", 0 },
        { "of another", [](auto, auto) { tw::kill(nullptr), tw::killId(0), tw::killId(8), tw::kill(stage().canvas); },
            "", 50 },
    };
    for (const auto& [what, end, expected, x] : cases) {
        SCOPED_TRACE(what);
        const QPointer<QQuickItem> target = fromText("Item {}");
        const auto play = tw::play(tw::x(target, 100, 1, QEasingCurve::Linear), nullptr, 7);
        play->completed = tell("completed");
        play->killed = tell("killed");
        run(.5);
        end(target, play);
        EXPECT_EQ(told(), expected);
        EXPECT_NEAR(target ? target->x() : 0, x, 1e-6);
        tw::clear();
        EXPECT_EQ(told(), "");
    }
}

TEST_F(TweenTest, CallbacksMayEndOrBeginAnything)
{
    const auto story = tw::sequence();
    tw::PlayPtr play;
    story->callAt(.1, [&] { play->kill(); }).callAt(.1, tell("never")).insert(.1, tw::y(item, 9, 0));
    play = tw::play(story);
    loop().tick(1);
    loop().tick(1);
    EXPECT_EQ(item->y(), 0) << "nothing more after it has ended";

    std::function<void()> again = [&] {
        tw::kill(item);
        tw::play(tw::x(item, item->x() + 1, .1), item)->killed = again;
    };
    again();
    run(1);
    tw::kill(item);
    EXPECT_GT(item->x(), 4) << "each end begins the next one";
    again = {};

    const auto last = tw::play(tw::value(.1, [&](double) { destroyItem(item); }), item);
    last->completed = tell("never");
    run(1);
    EXPECT_EQ(told(), "");
}

TEST_F(TweenTest, TheOneAddedLastWins)
{
    tw::play(tw::x(item, 100, 1));
    tw::play(tw::x(item, -100, 1));
    run(2);
    EXPECT_EQ(item->x(), -100);
}

TEST_F(TweenTest, APlayHasItsOwnPace)
{
    auto play = tw::play(tw::x(item, 100, 1, QEasingCurve::Linear));
    play->delay = .5;
    run(.75);
    EXPECT_NEAR(item->x(), 25, 1e-6);
    play->paused = true;
    run(1);
    EXPECT_NEAR(item->x(), 25, 1e-6);
    play->paused = false;
    play->speed = 2;
    run(.25);
    EXPECT_NEAR(item->x(), 75, 1e-6);
    loop().scale = 0;
    run(1);
    EXPECT_NEAR(item->x(), 75, 1e-6);
    play->unscaled = true;
    run(1);
    EXPECT_EQ(item->x(), 100);
}

TEST_F(TweenTest, AFaultIsOneLineAndTheRestGoesOn)
{
    const auto story = tw::sequence();
    story->append(tw::value(1, [](double) { throw std::runtime_error("broken"); })).join(tw::x(item, 100, 1)).call([] {
        throw std::runtime_error("call");
    });
    tw::play(story)->completed = [] { throw std::runtime_error("end"); };
    run(2);
    EXPECT_EQ(item->x(), 100);
    EXPECT_EQ(logged,
        QStringList({ "fault in tween: broken", "fault in tween's callback: call", "fault in tween's end: end" }));
}

TEST_F(TweenTest, AnEndlessPlayOfNoLengthLetsTheFrameEnd)
{
    int calls = 0;
    const auto story = tw::sequence();
    story->call([&] { ++calls; });
    tw::play(story)->loops = -1;
    run(.1);
    EXPECT_GT(calls, 0);
}

TEST_F(TweenTest, WhatNeverEndsRestsWhileNobodySeesIt)
{
    tw::play(tw::turn(item, 360, 1), item)->loops = -1;
    run(.3);
    item->setVisible(false);
    const double before = item->rotation();
    EXPECT_GT(before, 0);
    run(.4);
    EXPECT_EQ(item->rotation(), before);
    item->setVisible(true);
    run(.1);
    EXPECT_GT(item->rotation(), before);
}

TEST_F(TweenTest, OnlyWhatEndsKeepsTheLoopAwake)
{
    const auto isCalm = [] { return loop().calmFor() > 0; };
    tw::play(tw::turn(item, 360, 1), item)->loops = -1;
    run(5);
    EXPECT_TRUE(isCalm());
    tw::play(tw::x(item, 100, 1), item)->delay = 1;
    EXPECT_FALSE(isCalm()) << "it may begin with the next frame";
    run(.9);
    EXPECT_TRUE(isCalm());
    run(1);
    EXPECT_FALSE(isCalm());
    run(.3);
    EXPECT_TRUE(isCalm());
}

TEST_F(TweenTest, NoCalmFrameIsLateForWhatIsDue)
{
    run(5);
    loop().after(2, item, [] {});
    EXPECT_NEAR(loop().calmFor(), 2.05, 1e-6) << "a long wait ends with a frame that comes anyway";
    loop().after(.9, item, [] {});
    EXPECT_NEAR(loop().calmFor(), .9, 1e-6);
    run(.5);
    tw::play(tw::x(item, 100, 1), item)->delay = .3;
    run(.2);
    EXPECT_NEAR(loop().calmFor(), .1, 1e-6);
    run(3);
    EXPECT_GT(loop().calmFor(), 100);
    loop().startSteps(item, []() -> Steps { co_await WaitFrame {}; });
    EXPECT_LE(loop().calmFor(), 0);
}
