#include "engine/Node.h"
#include "engine/Tween.h"
#include "tests/support/Game.h"

struct LoopTest : GameTest {};

TEST_F(LoopTest, TweensMoveWithTheClock)
{
    auto* picture = fromText("Picture { source: '1fa99'; width: 100; height: 100 }");
    ASSERT_TRUE(picture);
    tw::play(tw::x(picture, 500, 1));
    run(2);
    EXPECT_EQ(picture->x(), 500);
    EXPECT_NE(this->picture("loop").pixelColor(275, 25), Qt::white);
}
