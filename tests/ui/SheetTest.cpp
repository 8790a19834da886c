#include "tests/support/Game.h"

struct Sheet : GameTest {};

TEST_F(Sheet, Draw)
{
    ASSERT_TRUE(open("UIPanel_WidgetSheet"));
    run(1);
    picture("sheet");
    for (int i = 1; i < 4; ++i) {
        click(findItem(stage().canvas, QString("tabs/tab%1").arg(i)));
        run(1);
        picture(QString("sheet%1").arg(i));
    }
    EXPECT_EQ(logged.join("\n").toStdString(), "");
}
