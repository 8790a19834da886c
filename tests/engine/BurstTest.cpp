/*
 * Compares pictures of a white screen to check that a burst draws nothing before play(), flies
 * into all four quarters, changes as it goes and leaves no trace at its end.
 */
#include "engine/drawing/Burst.h"
#include "engine/run/Random.h"
#include "tests/support/Game.h"

struct BurstTest : GameTest {};

TEST_F(BurstTest, ThrowsPicturesAndClearsUp)
{
    // A fixed seed makes the burst fly the same way in each run, so the picture comparisons can't
    // fail by chance.
    chance().seed(1);
    fromText("Rectangle { width: 1080; height: 2160; color: 'white' }");
    const QImage paper = picture();
    auto* burst = qobject_cast<Burst*>(fromText("Burst { x: 540; y: 1080; source: '2b50' }"));
    EXPECT_EQ(picture(), paper);
    burst->play(40);
    run(.2);
    const QImage early = picture("burst");
    int quarters = 0; // how many quarters of the screen the burst flies into
    for (const QPoint corner : { QPoint(0, 0), QPoint(270, 0), QPoint(0, 540), QPoint(270, 540) })
        quarters += early.copy({ corner, QSize(270, 540) }) != paper.copy({ corner, QSize(270, 540) });
    EXPECT_EQ(quarters, 4);
    run(.2);
    const QImage late = picture();
    EXPECT_NE(late, early);
    EXPECT_NE(late, paper); // the burst is still to be seen
    run(3);
    EXPECT_FALSE(burst->isPlaying());
    EXPECT_EQ(picture(), paper);
}
