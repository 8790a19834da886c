/*
 * Switches a chest between two looks: closed, with its progress on the bar, and ready, with a
 * wiggling box. Both ways lead through SetReady(), which stops the old motion before it sets the
 * box's angle, so the calls may be repeated in any order.
 */
#include "game/menu/book/BookChest_Item.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(BookChest_Item)

void BookChest_Item::onCreated()
{
    btn_Open->onClick = [this] { onClick(); }; // the button does what a tap on its card does
}

void BookChest_Item::SetTexts(const QString& name, const QString& open)
{
    title->SetText(name);
    btn_Open->SetText(open);
}

void BookChest_Item::ShowReady() { SetReady(true); }

void BookChest_Item::ShowClosed(int now, int goal)
{
    SetReady(false);
    slider->SetText(QString("%1 / %2").arg(now).arg(goal));
    // `goal` has to be above 0, as it divides: 3 of 10 fills .3 of the bar.
    slider->SetValue(double(now) / goal);
}

void BookChest_Item::SetReady(bool ready)
{
    m_ready = ready;
    emit changed();
    tw::kill(boxIcon);
    boxIcon->setRotation(ready ? -6 : 0);
    if (!ready)
        return;
    // Three full swings around -6 degrees that die away: at share 1 the angle is -6 again, so the
    // loop begins anew without a jump.
    const auto wiggle
        = [this](double share) { boxIcon->setRotation(-6 + 8 * std::sin(share * 6 * M_PI) * (1 - share)); };
    const auto story = tw::sequence();
    story->append(tw::value(.8, wiggle, QEasingCurve::Linear)).interval(2.2);
    motion::play(story, boxIcon)->loops = -1;
}
