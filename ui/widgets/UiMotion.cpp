/*
 * Starts the small shared movements and hands back each play; pulse and turn loop without end
 * unless somebody stops them.
 */
#include "ui/widgets/UiMotion.h"
#include "engine/Sound.h"

namespace motion {

tw::PlayPtr press(QQuickItem* item, bool held)
{
    if (held)
        sound().play("Button");
    return tw::play(held ? tw::scale(item, .97, .08) : tw::scale(item, 1, .18, QEasingCurve::OutBack));
}

tw::PlayPtr pulse(QQuickItem* item)
{
    const auto play = tw::play(tw::scale(item, 1.04, .45, QEasingCurve::InOutSine));
    play->loops = -1;
    play->yoyo = true;
    return play;
}

tw::PlayPtr refuse(QQuickItem* item)
{
    sound().play("put_down");
    // Makes three full swings of 10 to each side: at share 1/12 the item stands 10 to the right.
    // If x is not what was last written, the new place becomes home; at 1 the item is put exactly
    // there.
    const auto swing = [item, home = item->x(), last = item->x()](double share) mutable {
        if (item->x() != last) // a layout has moved it meanwhile
            home = item->x();
        last = share < 1 ? home + 10 * std::sin(share * 6 * M_PI) : home;
        item->setX(last);
    };
    return tw::play(tw::value(.24, swing, QEasingCurve::Linear), item);
}

tw::PlayPtr turn(QQuickItem* item)
{
    const auto story = tw::sequence();
    for (double degrees : { 180, 360 })
        story->append(tw::turn(item, degrees, .6, QEasingCurve::InOutCubic)).interval(.3);
    const auto play = tw::play(story, item);
    play->loops = -1;
    return play;
}

}
