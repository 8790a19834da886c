/*
 * Tests step sequences: coroutines that the loop starts and takes further with each tick, until
 * they end, are stopped or throw. A test writes down words as its sequences get on, and told()
 * hands them over and empties the list, so each check sees only what is new. The fixture also
 * counts living locals and captures, which shows that an ended sequence has freed its frame and
 * its closure. Most of this turns on when control comes back: inside the starting call, in a later
 * tick, or not at all.
 */
#include "engine/wiring/Guard.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"

struct Local { // a local variable of a sequence, counted while it lives
    explicit Local(int& living) : count(&living) { ++living; }
    // A copy counts as well. There is no move constructor, so moving a Local into a capture or a
    // parameter copies it, and each copy takes itself off again.
    Local(const Local& other) : Local(*other.count) {}
    ~Local() { --*count; }
    int* count;
};

struct StepsTest : GameTest {
    // Runs while the loop of the base class still exists, so a sequence has to have ended by
    // itself or been stopped by now, not merely be thrown away with the loop.
    ~StepsTest() override { EXPECT_EQ(living, 0) << "locals and captures of a sequence that has ended"; }
    RunPtr start(std::function<Steps()> body) { return loop().startSteps(nullptr, std::move(body)); }
    RunPtr endless()
    {
        // The Local is a capture, not a variable of the body. A coroutine reads its captures from
        // the closure, so the closure has to live as long as the sequence, and go with it.
        return start([local = Local(living)]() -> Steps { co_await WaitSeconds { 1e9 }; });
    }
    std::string told() { return std::exchange(m_told, {}).join(' ').toStdString(); }
    void tell(const char* what) { m_told << what; }
    int living = 0;

private:
    QStringList m_told;
};

TEST_F(StepsTest, AStoryWaitsForFramesTimeFactsAndOthers)
{
    bool isReady = false;
    // The parameter is taken by value and so lives in the coroutine's own frame. A reference to
    // the caller's temporary could end sooner.
    const auto inner = [this](Local) -> Steps {
        tell("inner");
        co_await WaitSeconds { .1 };
        tell("innerEnd");
    };
    const auto other = start([this]() -> Steps {
        co_await WaitSeconds { 2 };
        tell("other");
    });
    const auto run = start([&, this]() -> Steps {
        tell("start");
        co_await WaitFrame {};
        tell("frame");
        co_await WaitSeconds { .5 };
        tell("seconds");
        co_await WaitUntil { [&] { return isReady; } };
        tell("ready");
        co_await inner(Local(living));
        // Six ticks make .9 seconds of game time up to innerEnd, so the other sequence still has
        // 1.1 to go. The run(2) below covers that.
        co_await other;
        tell("end");
    });
    EXPECT_EQ(told(), "start") << "it runs to the first wait inside the call";
    loop().tick(.1);
    EXPECT_EQ(told(), "frame");
    loop().tick(.4);
    EXPECT_EQ(told(), "");
    loop().tick(.1);
    EXPECT_EQ(told(), "seconds");
    loop().tick(.1);
    EXPECT_EQ(told(), "");
    isReady = true;
    loop().tick(.1);
    EXPECT_EQ(told(), "ready inner");
    loop().scale = 0; // WaitSeconds is game time, unless it says otherwise
    // The sequence above is named run too and hides the method, hence this->.
    this->run(1);
    EXPECT_EQ(told(), "");
    loop().scale = 1;
    loop().tick(.1);
    EXPECT_EQ(told(), "innerEnd");
    this->run(2);
    EXPECT_EQ(told(), "other end");
    EXPECT_EQ(run->state, Run::Done);
}

TEST_F(StepsTest, StoppingOneStopsThoseThatWaitForIt)
{
    const auto first = endless();
    const auto second = start([=, this]() -> Steps {
        const Local local(living);
        co_await first;
        tell("never");
    });
    const auto third = start([=, this]() -> Steps {
        co_await second;
        tell("never");
    });
    run(.1);
    // Stopping goes along the chain inside this call: first, then second, which waits for it, then
    // third. No tick is needed.
    first->stop();
    EXPECT_EQ(second->state, Run::Stopped);
    EXPECT_EQ(third->state, Run::Stopped);
    EXPECT_EQ(living, 0) << "at once";

    const auto done = start([]() -> Steps { co_return; });
    // A late waiter ends as the other one did. An empty pointer counts as done, so waiting for
    // nothing goes straight on.
    const std::pair<RunPtr, Run::State> cases[] { { first, Run::Stopped }, { done, Run::Done },
        { RunPtr(), Run::Done } };
    for (const auto& [other, state] : cases) { // the sequence has ended before another waits for it
        const auto late = start([other = other]() -> Steps { co_await other; });
        run(.1);
        EXPECT_EQ(late->state, state);
    }
    EXPECT_EQ(told(), "");
}

TEST_F(StepsTest, AHostTakesItsSequencesAlong)
{
    const std::pair<const char*, std::function<void(QQuickItem*)>> cases[] {
        { "hidden", [](auto* host) { host->setVisible(false); } },
        { "parent hidden", [](auto* host) { host->parentItem()->setVisible(false); } },
        { "destroyed", [](auto* host) { destroyItem(host); } },
        { "deleted", [](auto* host) { delete host; } },
    };
    for (const auto& [what, end] : cases) {
        // One case hides the host's parent, which would leave the hosts of the later cases hidden
        // from the start.
        stage().canvas->setVisible(true);
        auto* host = fromText("Probe {}");
        const auto run = loop().startSteps(host, [this]() -> Steps {
            const Local local(living);
            for (;;)
                co_await WaitFrame {};
        });
        loop().tick(.1);
        ASSERT_EQ(run->state, Run::Running);
        end(host);
        loop().tick(.1);
        EXPECT_EQ(run->state, Run::Stopped) << what;
        EXPECT_EQ(living, 0) << what;
    }
}

// A panel may close itself in its own sequence. What has to follow needs a host that stays.
TEST_F(StepsTest, OneThatEndsItselfGetsToItsNextWait)
{
    auto* panel = fromText("Probe {}");
    const auto hide = [=, this]() -> Steps {
        co_await WaitFrame {};
        // Hiding the host doesn't cut the step short: "hidden" is still told. The return to the
        // caller then counts as a wait, so the caller's "never" isn't reached.
        panel->setVisible(false);
        tell("hidden");
    };
    const auto never = [this]() -> Steps {
        tell("never");
        co_return;
    };
    loop().startSteps(panel, [=, this]() -> Steps { // gets to the wait for hide(), and no further
        const Local local(living);
        co_await hide();
        tell("never");
    });
    auto* other = fromText("Probe {}");
    loop().startSteps(other, [=, this]() -> Steps {
        const Local local(living);
        co_await WaitFrame {};
        destroyItem(other);
        tell("destroyed");
        // The called sequence doesn't even begin, because its host is gone by this wait.
        co_await never();
    });
    RunPtr self;
    self = start([&, local = Local(living)]() -> Steps {
        // The condition uses self, which is set only when start() has returned. So it relies on
        // being asked in a later tick, not inside the call. It returns true, yet the stop wins.
        co_await WaitUntil { [&] {
            self->stop();
            return true;
        } };
        tell("never");
    });
    run(.1);
    EXPECT_EQ(told(), "hidden destroyed");
    EXPECT_EQ(self->state, Run::Stopped);
}

TEST_F(StepsTest, AFaultIsOneLineAndEndsTheSequence)
{
    // With wait the fault comes in a later tick, without it inside the call that starts the
    // sequence.
    const auto fail = [](bool wait) -> Steps {
        if (wait)
            co_await WaitFrame {};
        throw std::runtime_error("broken");
    };
    auto* host = fromText("Probe {}");
    const auto failHidden = [=]() -> Steps {
        co_await WaitFrame {};
        host->setVisible(false);
        throw std::runtime_error("broken");
    };
    // The last body has no co_await, so it is a plain function that throws before there is any
    // Steps object. The case before it leaves the host hidden, so those that need the host shown
    // come earlier.
    const std::pair<const char*, std::function<Steps()>> cases[] {
        { "before the first wait", [=]() { return fail(false); } },
        { "later", [=]() { return fail(true); } },
        { "in a function it calls", [=]() -> Steps { co_await fail(true); } },
        { "in a test", []() -> Steps { co_await WaitUntil { []() -> bool { throw std::runtime_error("broken"); } }; } },
        { "after its own end", [=]() -> Steps { co_await failHidden(); } },
        { "before it is a sequence", []() -> Steps { throw std::runtime_error("broken"); } },
    };
    for (const auto& [what, body] : cases) {
        SCOPED_TRACE(what);
        logged.clear();
        const auto run = loop().startSteps(host, body);
        // In some cases the run has ended before this waits for it. Either way the waiter is
        // stopped without a log line of its own, so the log holds exactly one.
        const auto waiter = start([=, this]() -> Steps {
            const Local local(living);
            co_await run;
            tell("never");
        });
        this->run(.1);
        EXPECT_EQ(logged, QStringList("fault in Probe's step sequence: broken"));
        EXPECT_EQ(run->state, Run::Stopped);
        EXPECT_EQ(waiter->state, Run::Stopped);
    }
    // A fault passes through co_await to the caller like one from a plain function. Caught there,
    // it ends nothing.
    start([=, this]() -> Steps {
        try {
            co_await fail(true);
        } catch (const std::runtime_error&) {
            tell("caught");
        }
    });
    run(.1);
    EXPECT_EQ(told(), "caught");
}

TEST_F(StepsTest, ManyCallsInOneFrameFitTheStack)
{
    const auto add = [](int& sum) -> Steps {
        ++sum;
        co_return;
    };
    int sum = 0;
    start([&]() -> Steps {
        for (int i = 0; i < 300'000; ++i)
            co_await add(sum);
    });
    // Checked without a tick: all calls run inside start(). If each one that returns left a stack
    // frame behind, 300,000 of them would overflow the stack.
    EXPECT_EQ(sum, 300'000);
}

TEST_F(StepsTest, SequencesMayStartAndStopEachOther)
{
    std::vector<RunPtr> all;
    const std::function<Steps()> body = [&]() -> Steps {
        const Local local(living);
        for (int i = 0; i < 5; ++i) {
            co_await WaitFrame {};
            if (all.size() < 200)
                all.push_back(start(body));
            // The index stays below the size: 2 * 7 / 11 = 1, 200 * 7 / 11 = 127. It may well be
            // the running sequence itself, which then ends at its next wait.
            all[all.size() * 7 / 11]->stop();
        }
    };
    all.push_back(start(body));
    all.push_back(start(body));
    run(5);
    // Each sequence has five rounds and none is added beyond 200, so all must have come to an end.
    for (const auto& run : all)
        EXPECT_NE(run->state, Run::Running);
    EXPECT_GT(all.size(), 5u);
}
