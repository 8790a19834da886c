// The board on the screen: what a touch does, and how it is answered.
#include "engine/Sound.h"
#include "tests/support/BoardScreen.h"

struct BoardView : BoardScreen {};

TEST_F(BoardView, LooksLikeABoard)
{
    tap({ 4, 4 });
    run(1);
    picture("board");

    press(at({ 3, 5 }) + QPointF(30, 30));
    run(.1);
    picture("m1");
    for (int i = 1; i <= 12; ++i) {
        moveTo(at({ 3, 5 }) + QPointF(30, -12.5 * i));
        if (i == 4 || i == 8)
            picture(QString("m%1").arg(i / 4 + 1));
    }
    run(.2);
    picture("m4");
    release(at({ 3, 4 }) + QPointF(30, 0));
    for (int i = 5; i < 13; ++i) {
        run(.05);
        picture(QString("m%1").arg(i));
    }
}
#include "engine/Burst.h"
TEST_F(BoardView, Debug)
{
    drag(at({ 3, 5 }), at({ 3, 4 }));
    for (int i = 0; i < 10; ++i) {
        run(.05);
        if (i % 2 || getenv("ALL")) picture(QString("d%1").arg(i));
    }
}
