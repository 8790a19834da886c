/*
 * Writes down what InputControl tells of a finger, as one line of words in heard: "down", "up"
 * and, for each drag, its rounded sideways way. Comparing that line checks order and distance at
 * once. Single fingers go through the window with press(), moveTo() and release(), while several
 * fingers are made as touch events and handed straight to eventFilter(). Events come out as frames
 * run, so each step is followed by run().
 */
#include "ui/input/InputControl.h"
#include "tests/support/Game.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include <QPointingDevice>
#include <QTouchEvent>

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
    // Three moves give two drags: the first one turns the touch into a swipe and isn't told. With
    // a step of 4 the finger goes 12 in all, which is still a tap.
    EXPECT_EQ(heard, "down 30 30 up ");
}

TEST_F(InputControlTest, FollowsOneFingerOfAHand)
{
    const QPointingDevice screen("screen", 1, QInputDevice::DeviceType::TouchScreen,
        QPointingDevice::PointerType::Finger, QInputDevice::Capability::Position, 5, 0);
    const auto touch = [&](QEvent::Type type, const QList<QEventPoint>& fingers) {
        QTouchEvent event(type, &screen, Qt::NoModifier, fingers);
        input.eventFilter(nullptr, &event);
        run(1 / 60.);
    };
    const auto finger = [](int id, QEventPoint::State state, double x) {
        return QEventPoint(id, state, { x, 500 }, { x, 500 });
    };
    touch(QEvent::TouchBegin, { finger(1, QEventPoint::Pressed, 100) });
    // The second finger stands first in the list, so the one to follow has to be found by its id
    // and not by its place.
    touch(QEvent::TouchUpdate, { finger(2, QEventPoint::Pressed, 400), finger(1, QEventPoint::Updated, 120) });
    touch(QEvent::TouchUpdate, { finger(2, QEventPoint::Released, 400), finger(1, QEventPoint::Updated, 140) });
    touch(QEvent::TouchUpdate, { finger(2, QEventPoint::Pressed, 400), finger(1, QEventPoint::Updated, 150) });
    touch(QEvent::TouchUpdate, { finger(2, QEventPoint::Updated, 400), finger(1, QEventPoint::Released, 150) });
    touch(QEvent::TouchEnd, { finger(2, QEventPoint::Released, 300) });
    // The move from 100 to 120 begins the swipe. Those to 140 and 150 are told as 40 and 20, twice
    // the way in the events. The other finger leaves no trace, though it outlasts the first.
    EXPECT_EQ(heard, "down 40 20 up ");

    touch(QEvent::TouchBegin, { finger(3, QEventPoint::Pressed, 100) }); // and then the game was in the background
    heard.clear();
    touch(QEvent::TouchBegin, { finger(4, QEventPoint::Pressed, 100) });
    touch(QEvent::TouchEnd, { finger(4, QEventPoint::Released, 100) });
    // Finger 3 was never lifted. Its lost touch and the whole of finger 4 together give one "up"
    // and no second "down".
    EXPECT_EQ(heard, "up ");
}

TEST_F(InputControlTest, IsSilentWhileSomethingElseHasTheScreen)
{
    press({ 300, 1000 });
    // Comes before a frame has run, so even the "down" of this press is never told.
    input.Rest();
    run(.1);
    release({ 300, 1000 });
    run(.1);
    EXPECT_EQ(heard, "");
    swipe(4);
    EXPECT_EQ(heard, "down up ") << "the finger had left";
    UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon("Soon"));
    run(1);
    heard.clear();
    swipe(30);
    EXPECT_EQ(heard, "");
}
