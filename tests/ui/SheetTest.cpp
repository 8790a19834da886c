#include "tests/support/Game.h"

struct Sheet : GameTest {};

TEST_F(Sheet, Draw)
{
    ASSERT_TRUE(open("UIPanel_WidgetSheet"));
    run(1);
    picture("sheet");
    EXPECT_EQ(logged.join("\n").toStdString(), "");
}
