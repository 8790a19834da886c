#include "app/start/Heartbeat.h"
#include "engine/run/AppPause.h"
#include "engine/run/Tween.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/Game.h"

struct HeartbeatTest : GameTest {
    Heartbeat heart;
    QQuickItem* pulsing = fromText("Rectangle { width: 10; height: 10 }");
    HeartbeatTest()
    {
        tw::play(tw::scale(pulsing, 2, 1), pulsing)->loops = -1;
        click(stage().center());
    }
    int framesPerSecond()
    {
        heart.beat();
        return 1000 / heart.interval();
    }
};

TEST_F(HeartbeatTest, RestsOnceNobodyHasTouchedTheGameForHalfAMinute)
{
    run(25);
    EXPECT_EQ(framesPerSecond(), 20);
    run(10);
    EXPECT_EQ(framesPerSecond(), 10);
    press(stage().center());
    EXPECT_GE(1000 / heart.interval(), 60) << "the next frame shows what the finger does";
    release(stage().center());
    run(25);
    EXPECT_EQ(framesPerSecond(), 20);
    run(10);
    EXPECT_EQ(framesPerSecond(), 10);
    appPause().changed(true);
    appPause().changed(false);
    EXPECT_GE(1000 / heart.interval(), 60) << "who comes back is there";
    run(25);
    EXPECT_EQ(framesPerSecond(), 20);
}

TEST_F(HeartbeatTest, WhatEndsOrIsDueKeepsItsPaceWhileTheGameRests)
{
    run(40);
    heart.beat(); // the next beat counts only from here, however slow this machine is
    loop().after(.05, pulsing, [] {});
    EXPECT_GE(framesPerSecond(), 20);
    run(1);
    EXPECT_EQ(framesPerSecond(), 10);
    tw::play(tw::x(pulsing, 100, 1), pulsing);
    run(.5);
    EXPECT_GE(framesPerSecond(), 60);
}

TEST_F(HeartbeatTest, ACountdownMissesNoSecondWhileTheGameRests)
{
    constexpr double late = .0007; // as the system's timers are
    QList<double> told;
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(pulsing, [&] { told << loop().unscaledTime; });
    run(40);
    told.clear();
    for (int frames = 0; frames < 300; ++frames) {
        heart.beat();
        loop().tick(heart.interval() / 1000. + late);
    }
    ASSERT_GT(told.size(), 20);
    for (int i = 1; i < told.size(); ++i)
        EXPECT_NEAR(told[i] - told[i - 1], 1, .02);
}
