/*
 * Checks the frame loop: the order of the phases in a frame, how game time, unscaled time and the
 * wall clocks advance, and what becomes of items and delayed actions that come or go meanwhile.
 * The tests move time themselves through tick() or run(), so results can be compared with plain
 * numbers. Probes note their hooks in Probe::heard; a test empties it with take() and then
 * compares what the next ticks added.
 */
#include "engine/run/Clock.h"
#include "engine/run/Tween.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"

struct LoopTest : GameTest {
    ~LoopTest() override
    {
        // Both are static and outlive the test, while a reaction may capture its locals, so they
        // must go before another test creates probes.
        Probe::reaction = {};
        Probe::heard.clear();
    }
};

TEST_F(LoopTest, AFrameHasItsOrder)
{
    auto* item = fromText("FixedProbe { objectName: 'a'; NumberAnimation on x { to: 900; duration: 900 } }");
    // Gets onCreated, onEnabled and onStart out of the way, so that only what recurs in a frame is
    // compared.
    run(.1);
    QObject::connect(item, &QQuickItem::xChanged, [] { Probe::heard << "animation"; });
    tw::play(tw::value(1, [](double) { Probe::heard << "tween"; }));
    loop().startSteps(nullptr, []() -> Steps {
        for (;;) {
            co_await WaitFrame {};
            Probe::heard << "sequence";
        }
    });
    Probe::take();
    loop().atEndOfFrame([] { Probe::heard << "end"; });
    // 50 fixed steps make a second, as the table in the next test shows, so .02 holds a single
    // onFixed.
    loop().tick(.02);
    EXPECT_EQ(Probe::take(), "a.onFixed animation a.onTick tween sequence a.onLate end");
}

TEST_F(LoopTest, GameTimeCanBeSlowedAndStopped)
{
    const struct {
        double scale, seconds, gameTime;
        int fixedSteps;
    } cases[] { { 1, 1, 1, 50 }, { .5, 1, .5, 25 }, { 0, 1, 0, 0 }, { 2, 1, 2, 100 } };
    fromText("FixedProbe { objectName: 'a' }");
    run(.5);
    for (const auto& [scale, seconds, gameTime, fixedSteps] : cases) {
        const double time = loop().time, unscaled = loop().unscaledTime;
        Probe::take();
        loop().scale = scale;
        run(seconds);
        EXPECT_NEAR(loop().time - time, gameTime, 1e-9);
        EXPECT_NEAR(loop().unscaledTime - unscaled, seconds, 1e-9);
        // Fixed steps follow scaled time: a second at scale .5 is .5 of game time, hence 25 steps.
        // One step either way is allowed, since a span need not begin on a step's boundary.
        EXPECT_NEAR(Probe::heard.filter("onFixed").size(), fixedSteps, 1) << "at " << scale;
    }
}

TEST_F(LoopTest, APhoneThatSleptComesBackSoftly)
{
    fromText("FixedProbe { objectName: 'a' }");
    const double time = loop().time, unscaled = loop().unscaledTime;
    loop().tick(3600);
    EXPECT_NEAR(loop().time - time, Loop::longestFrame, 1e-9);
    EXPECT_NEAR(loop().unscaledTime - unscaled, 3600, 1e-6);
    // An hour at 50 steps a second would ask for 180,000 of them in this one frame.
    EXPECT_LE(Probe::heard.filter("onFixed").size(), 50);
}

TEST_F(LoopTest, NewcomersWaitForTheNextFrame)
{
    fromText("Probe { objectName: 'a' }");
    run(.1);
    Probe::reaction = [this](Probe& probe, const QString& hook) {
        if (probe.objectName() == "a" && hook == "onTick") {
            Probe::reaction = {};
            fromText("Probe { objectName: 'new' }");
        }
    };
    Probe::take();
    loop().tick(.01);
    // The newcomer is created and enabled inside a's onTick, yet gets neither onTick nor onLate in
    // this frame; its onStart opens the next one.
    EXPECT_EQ(Probe::take(), "a.onTick new.onCreated new.onEnabled a.onLate");
    loop().tick(.01);
    EXPECT_EQ(Probe::take(), "new.onStart a.onTick new.onTick a.onLate new.onLate");
}

TEST_F(LoopTest, ItemsMayComeAndGoWhileTheyTick)
{
    std::vector<QPointer<QQuickItem>> all;
    const auto add = [&] { all.push_back(fromText("Probe { objectName: 'a' }")); };
    for (int i = 0; i < 30; ++i)
        add();
    int turn = 0;
    Probe::reaction = [&](Probe& probe, const QString& hook) {
        if (hook != "onTick" && hook != "onLate")
            return;
        EXPECT_TRUE(probe.isActive());
        // Steps of 7 scatter the picks: among 30 items turn 1 takes place 7 and turn 5 takes 35 %
        // 30 = 5. A freed item reads null, and a new one is added instead, up to 100.
        auto* other = all[++turn * 7 % all.size()].data();
        if (!other || other == &probe) {
            if (all.size() < 100)
                add();
        } else if (turn % 4 == 0)
            delete other;
        else if (turn % 4 == 1)
            destroyItem(other);
        else
            other->setVisible(turn % 4 == 2);
    };
    run(1);
    Probe::reaction = {};
    Probe::take();
    loop().tick(.01);
    const auto shown = std::count_if(all.begin(), all.end(), [](auto& item) { return item && item->isVisible(); });
    EXPECT_EQ(Probe::heard.filter("onTick").size(), shown);
}

TEST_F(LoopTest, QtKeepsOurTime)
{
    const struct {
        const char* qml;
        double early, late, tolerance; // after 0.3 and 0.5 seconds
    } cases[] {
        { "NumberAnimation on value { from: 0; to: 100; duration: 1000 }", 30, 50, 3 },
        { "Timer { running: true; repeat: true; interval: 100; onTriggered: parent.value++ }", 3, 5, 1 },
        { "SequentialAnimation on value { PauseAnimation { duration: 400 } PropertyAction { value: 7 } }", 0, 7, 0 },
    };
    for (const auto& [qml, early, late, tolerance] : cases) {
        SCOPED_TRACE(qml);
        // If these idle seconds were counted into the animation made next, it would read 100 where
        // 30 is expected.
        run(10); // nothing moves for a while
        auto* item = fromText(QByteArray("Item { property real value; ") + qml + "}");
        ASSERT_TRUE(item);
        run(.3);
        EXPECT_NEAR(item->property("value").toDouble(), early, tolerance);
        run(.2);
        EXPECT_NEAR(item->property("value").toDouble(), late, tolerance);
        destroyItem(item);
    }
}

TEST_F(LoopTest, DelayedActionsNeedTheirHost)
{
    auto* shown = fromText("Probe {}");
    auto* hidden = fromText("Probe {}");
    auto* destroyed = fromText("Item {}");
    auto* deleted = new QObject;
    QStringList happened;
    const auto plan
        = [&](QObject* host, const char* name) { loop().after(.5, host, [&happened, name] { happened << name; }); };
    plan(shown, "shown");
    plan(hidden, "hidden");
    plan(destroyed, "destroyed");
    plan(deleted, "deleted");
    plan(nullptr, "none");
    loop().after(.5, nullptr, [] { throw std::runtime_error("too late"); });
    const double due = loop().unscaledTime + .5;
    loop().scale = 0; // after() goes by unscaled time
    run(.4);
    hidden->setVisible(false);
    delete deleted;
    EXPECT_TRUE(happened.isEmpty());
    // onTick runs before step sequences, so the item is destroyed just ahead of its action. The
    // 1e-6 absorbs rounding in the summed time, and exchange gives the item away once.
    Probe::reaction = [&](Probe& probe, const QString& hook) {
        if (&probe == shown && hook == "onTick" && loop().unscaledTime > due - 1e-6)
            destroyItem(std::exchange(destroyed, nullptr)); // in the frame in which its action is due
    };
    run(.2);
    // A hidden host still counts, and so does having none; a destroyed or deleted host silences
    // its action.
    EXPECT_EQ(happened.join(' ').toStdString(), "shown hidden none");
    EXPECT_EQ(logged, QStringList("fault in step sequence: too late"));
}

TEST_F(LoopTest, ANestedEventLoopLetsNoTimePass)
{
    fromText("Probe { objectName: 'a' }");
    // Ticks again from within the running frame, as a nested event loop would; such a tick must
    // return without counting a frame.
    Probe::reaction = [](Probe&, const QString&) { loop().tick(1); };
    const auto frame = loop().frame;
    loop().tick(.01);
    EXPECT_EQ(loop().frame, frame + 1);
}

TEST_F(LoopTest, WallClocksCanBeSet)
{
    clocks().device.set(1000);
    clocks().server.set(5000);
    loop().scale = 0;
    // At scale 0 the clocks still advance, in milliseconds: 1000 + 2000 = 3000. Setting the device
    // back to 0 later leaves the server at 5000 + 2000 + 1000 = 8000.
    run(2);
    EXPECT_EQ(clocks().device.now(), 3000);
    clocks().device.set(0);
    run(1);
    EXPECT_EQ(clocks().device.now(), 1000);
    EXPECT_EQ(clocks().server.now(), 8000);
    clocks().device.release();
    EXPECT_GT(clocks().device.now(), 1'700'000'000'000);
}
