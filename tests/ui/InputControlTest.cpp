#include "ui/input/InputControl.h"
#include "tests/support/Game.h"
#include "ui/panels/UISystem.h"

struct InputControlTest : GameTest {
    InputControlTest()
    {
        UISystem::Instance().ShowUI(UIPanelDataBase("UI_MainMenu", UIShowLayer::MainMenu));
        run(1);
        input.EVENT_MOUSE_DOWN.listen(nullptr, [this](QPointF) { heard += "down "; });
        input.EVENT_MOUSE_UP.listen(nullptr, [this](QPointF) { heard += "up "; });
        input.EVENT_MOUSE_DRAG.listen(
            nullptr, [this](QPointF way) { heard += QString::number(qRound(way.x())) + " "; });
    }
    void swipe(double step)
    {
        press({ 300, 1000 });
        run(1 / 60.);
        for (int i = 1; i <= 3; ++i)
            moveTo({ 300 + i * step, 1000 });
        release({ 300 + 3 * step, 1000 });
        run(1 / 60.);
    }
    InputControl& input = InputControl::Instance();
    QString heard;
};

TEST_F(InputControlTest, TellsASwipeFromATap)
{
    swipe(4);
    EXPECT_EQ(heard, "down up ");
    heard.clear();
    swipe(30);
    EXPECT_EQ(heard, "down 30 30 up ");
}

TEST_F(InputControlTest, IsSilentWhileSomethingElseHasTheScreen)
{
    press({ 300, 1000 });
    input.Rest();
    run(.1);
    release({ 300, 1000 });
    run(.1);
    EXPECT_EQ(heard, "");
    swipe(4);
    EXPECT_EQ(heard, "down up ") << "the finger had left";
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LockAndComingSoon", UIShowLayer::Popup));
    run(1);
    heard.clear();
    swipe(30);
    EXPECT_EQ(heard, "");
}
