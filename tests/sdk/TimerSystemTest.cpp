/*
 * Checks timers, the beat once a second, the turn of the day and the server's time, which is
 * worked out here from a phone clock the tests set by hand. Callbacks made by note() add words to
 * heard, pass() or tick() moves the loop on, and told() takes the words out, so their order shows
 * the order of the calls. Countdowns follow game time and deadlines the corrected clock. A new
 * timer begins in a later frame, not within AddTimer.
 */
#include "sdk/core/time/TimerSystem.h"
#include "engine/run/Clock.h"
#include "engine/run/Pace.h"
#include "sdk/core/time/TimerService.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct TimerSystemTest : GameTest {
    TimerSystemTest()
    {
        clocks().server.release(); // the server's time is worked out from the phone's clock
        setDevice("2026-03-01T12:00:00Z");
    }
    static QDateTime at(const char* time) { return QDateTime::fromString(time, Qt::ISODate); }
    static void setDevice(const char* time) { clocks().device.set(at(time).toMSecsSinceEpoch()); }
    static void pass(double seconds) { loop().run(seconds, 1 / 16.); } // such frames add up without rounding
    std::function<void()> note(const QString& text)
    {
        // The text is copied, since the callback runs long after the argument is gone.
        return [=, this] { heard << text; };
    }
    QString told() { return std::exchange(heard, {}).join(" "); }

    TimerSystem& timers = TimerSystem::Instance();
    QStringList heard;
};

TEST_F(TimerSystemTest, ALongFrameGivesItsSecondsOneByOne)
{
    timers.OnUpdatePerSecond.listen(nullptr, note("frame"));
    timers.OnLateUpdatePerSecond.listen(nullptr, note("late"));
    // That is 15 frames of 1/16 second; the next one fills the second.
    pass(0.9375);
    EXPECT_EQ(told(), "");
    pass(0.0625);
    EXPECT_EQ(told(), "frame late");

    // This frame brings three seconds of game time but tells one. The other two follow in the next
    // two frames, although no game time passes in them, and the last frame has nothing left to
    // tell.
    loop().scale = 3;
    loop().tick(1);
    EXPECT_EQ(told(), "frame late");
    loop().scale = 0;
    loop().tick(1);
    loop().tick(1);
    loop().tick(1);
    EXPECT_EQ(told(), "frame late frame late");
}

TEST_F(TimerSystemTest, ACountdownRunsInGameTimeAndEndsOnce)
{
    loop().tick(0);
    timers.AddTimer(2.5f, nullptr, note("end"));
    loop().scale = 0;
    pass(5);
    loop().scale = 1;
    // The 5 seconds at scale 0 didn't count. These 39 frames end one short of 2.5 seconds, and the
    // 40th ends the countdown.
    pass(2.4375);
    EXPECT_EQ(told(), "");
    pass(0.0625);
    EXPECT_EQ(told(), "end");
    pass(5);
    EXPECT_EQ(told(), "");
}

TEST_F(TimerSystemTest, ADeadlineFollowsTheCorrectedClock)
{
    timers.InitSystem();
    timers.AddTimer(at("2026-03-01T12:00:10Z"), nullptr, note("end"));
    timers.AddTimer(at("2026-03-01T11:00:00Z"), nullptr, note("past"));
    // Even a deadline that has passed needs two frames, one to begin and one to end.
    pass(0.0625);
    EXPECT_EQ(told(), "");
    pass(0.0625);
    EXPECT_EQ(told(), "past");
    setDevice("2026-03-05T12:00:00Z"); // the player turns the phone's clock
    // So far 9.125 seconds have gone by, and turning the phone's clock by four days adds nothing.
    // The second of sleep does count and carries the time past the 10 seconds.
    pass(9);
    EXPECT_EQ(told(), "");
    pace().heldUp += 1; // the device slept
    pass(0.0625);
    EXPECT_EQ(told(), "end");
}

// Somebody plays another day within one run: by the drive's "clock", or by the phone's setting "serverClock".
TEST_F(TimerSystemTest, AServersClockThatIsSetByHandMovesAllThatWaitsForIt)
{
    timers.InitSystem();
    timers.AddTimer(at("2026-03-02T08:00:00Z"), nullptr, note("end"));
    timers.RefreshOnNextDay.listen(nullptr, note("day"));
    pass(1);
    EXPECT_EQ(told(), "");
    clocks().server.set(at("2026-03-02T08:00:00Z").toMSecsSinceEpoch());
    pass(1);
    EXPECT_EQ(told(), "end day");
    // The clock set by hand goes on running: 1 + 59 seconds make 08:01:00. Once released, the time
    // is the phone's start plus the 61 seconds of this test, as if nothing had been set.
    pass(59);
    EXPECT_EQ(TimerSystem::ServerUtcNow(), at("2026-03-02T08:01:00Z"));
    clocks().server.release();
    EXPECT_EQ(TimerSystem::ServerUtcNow(), at("2026-03-01T12:01:01Z"));
}

TEST_F(TimerSystemTest, OnlyARunningTimerCanBeRemoved)
{
    const auto early = timers.AddTimer(1.f, nullptr, note("early"));
    EXPECT_FALSE(timers.RemoveTimer(early)); // a timer that hasn't begun yet can't be removed
    const auto other = timers.AddTimer(1.f, nullptr, note("other"));
    EXPECT_NE(early->TimerID, other->TimerID);
    // One frame lets both timers begin, and from then on an ID is enough to remove one. The
    // refused attempt above left early untouched, so it still ends.
    pass(0.125);
    EXPECT_TRUE(timers.RemoveTimer(other->TimerID));
    pass(2);
    EXPECT_EQ(told(), "early");
    EXPECT_FALSE(timers.RemoveTimer(early));
    EXPECT_FALSE(timers.RemoveTimer(std::shared_ptr<TimerBase>()));

    timers.AddTimer(1.f, nullptr, note("a"));
    pass(0.125);
    timers.RemoveAllTimer();
    timers.AddTimer(1.f, nullptr, note("b"));
    pass(2);
    EXPECT_EQ(told(), "b");
}

TEST_F(TimerSystemTest, AFaultAndADeadHostEndTheirOwnTimerOnly)
{
    auto host = std::make_unique<QObject>();
    // Three timers end in the same frame. The first throws, the second has lost its host and stays
    // silent, and the third adds a timer while the others are being worked through; none of this
    // may keep the rest from ending.
    timers.AddTimer(0.f, nullptr, [this] {
        heard << "fault";
        throw std::runtime_error("broken");
    });
    timers.AddTimer(0.f, host.get(), note("dead"));
    timers.AddTimer(0.f, nullptr, [this] { timers.AddTimer(0.f, nullptr, note("next")); });
    host.reset();
    pass(1);
    EXPECT_EQ(told(), "fault next");
}

TEST_F(TimerSystemTest, TheDayTurnsAtMidnightUtc)
{
    setDevice("2026-03-01T23:59:57Z");
    timers.InitSystem();
    // This listener throws at each beat, which must not keep the day from turning. The clock
    // starts three seconds before midnight, so 2 seconds are too few and the next 5 cross it once.
    timers.OnLateUpdatePerSecond.listen(nullptr, [] { throw std::runtime_error("broken"); });
    timers.RefreshOnNextDay.listen(nullptr, note("day"));
    pass(2);
    EXPECT_EQ(told(), "");
    pass(5);
    EXPECT_EQ(told(), "day");
    EXPECT_EQ(TimerSystem::ServerUtcNow().date(), QDate(2026, 3, 2));
}

TEST_F(TimerSystemTest, WhoWaitsForTheTimeFailsAfterFiveAttempts)
{
    setDevice("1960-01-01T00:00:00Z"); // a time that can't be right
    TimerSystem::TryExcuteWithServerUtc(note("time"), note("none"));
    TimerSystem::TryExcuteWithServerUtc(note("time 2"), [] { throw std::runtime_error("broken"); });
    // The fifth attempt fails between 6.5 and 7.5 seconds. The second caller's own failure
    // callback throws, yet the first caller is still told. After that, new callers hear of the
    // failure at once.
    pass(6.5);
    EXPECT_EQ(told(), "");
    pass(1);
    EXPECT_EQ(told(), "none");

    TimerSystem::TryExcuteWithServerUtc(note("time 3"), note("none at once"));
    EXPECT_EQ(told(), "none at once");
}

TEST_F(TimerSystemTest, WhoWaitsForTheTimeHearsItTheLastOneFirst)
{
    setDevice("1960-01-01T00:00:00Z");
    TimerSystem::TryExcuteWithServerUtc(note("first"));
    TimerSystem::TryExcuteWithServerUtc([] { throw std::runtime_error("broken"); });
    TimerSystem::TryExcuteWithServerUtc(note("last"));
    setDevice("2026-03-01T12:00:00Z");
    // A corrected phone clock isn't noticed by itself; the next attempt, about a second later,
    // finds it.
    EXPECT_FALSE(TimerSystem::IsGetServerUtcSuccess());
    pass(1.125);
    EXPECT_EQ(told(), "last first");
    TimerSystem::TryExcuteWithServerUtc(note("at once"));
    EXPECT_EQ(told(), "at once");
}

TEST_F(TimerSystemTest, AnswersAreCheckedBeforeTheyCount)
{
    auto& clock = ServerClock::Instance();
    for (const char* answer : { "", "<html>", "[]", "{}", R"({"result":"no","value":5000})", R"({"result":"ok"})",
             R"({"result":"ok","value":-5})", R"({"result":"ok","value":"soon"})", R"({"result":null,"value":5})" }) {
        clock.ParseServerUtc(answer);
        EXPECT_FALSE(TimerSystem::IsGetServerUtcSuccess()) << answer;
    }
    // A number written as text is accepted, and Now() gives it back unchanged as no frame has
    // passed.
    clock.ParseServerUtc(R"({"result":"ok","value":"5000"})");
    EXPECT_EQ(clock.Now(), 5000);
}

TEST_F(TimerSystemTest, TheOlderServiceTakesItsTimeFromTheDevice)
{
    auto& service = TimerService::Instance();
    service.OnGetServerTime.listen(nullptr, [this](bool isDirty) { heard << (isDirty ? "dirty" : "clean"); });
    service.AssertTimeUnDirty(true);
    EXPECT_EQ(told(), "");
    // Marking the time as dirty fetches a new one from the device at once, so listeners already
    // hear that it is clean.
    service.MarkRemoteTimeDirty();
    EXPECT_EQ(told(), "clean");
    EXPECT_EQ(service.RemoteLastUpdatedTime(), at("2026-03-01T12:00:00Z").toSecsSinceEpoch());
    EXPECT_EQ(service.UtcNow(), at("2026-03-01T12:00:00Z"));
}
