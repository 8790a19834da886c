#include "tests/support/Game.h"
#include "ui/widgets/UiButton.h"

struct Widgets : GameTest {};

TEST_F(Widgets, ButtonAnswersTouch)
{
    auto* row = fromText(
        "Rectangle { width: 1080; height: 400; color: UiPalette.paper; Row { x: 40; y: 40; spacing: 20;"
        "UiButton { ramp: UiPalette.green; text: 'Go' }"
        "UiButton { ramp: UiPalette.teal; text: '35'; icon: '1fa99' }"
        "UiButton { ramp: UiPalette.cream; text: 'Back' } UiButton { ramp: UiPalette.coral; text: 'Leave' } } }");
    ASSERT_TRUE(row);
    auto* button = qobject_cast<UiButton*>(row->childItems()[0]->childItems()[0]);
    int clicks = 0;
    button->onClick = [&] { ++clicks; };
    click(button);
    EXPECT_EQ(clicks, 1);
    run(1);
    picture("buttons");
}
