/*
 * Plays short one-off movements through the item's Nudge, so its own place and scale stay
 * untouched. Both jumps share punchScale and its mark on the item; the fall also changes opacity
 * and visibility.
 */
#include "ui/widgets/motion/ObjectAnim.h"
#include "engine/run/Tween.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/UiMotion.h"

namespace ObjectAnim {

static void punchScale(QQuickItem* obj, double seconds, double growth)
{
    constexpr const char* mark = "punched";
    if (obj->property(mark).toBool())
        return;
    obj->setProperty(mark, true);
    const auto swing = [nudge = Nudge::Of(obj), growth](double share) {
        // Three waves that die away: with growth .4 the first peak, at share 1/12, is about 1.24.
        // At share 1 the last factor is 0, so the scale ends at exactly 1.
        nudge->scale = 1 + growth * std::exp(-5 * share) * std::sin(share * 6 * M_PI) * (1 - share);
        nudge->update();
    };
    tw::play(tw::value(seconds, swing, QEasingCurve::Linear), obj)->killed = [obj] { obj->setProperty(mark, {}); };
}

void PlayGrabbed(QQuickItem* obj) { punchScale(obj, .96, .4); }
void PlayNewUIIconObjectAppear(QQuickItem* obj) { punchScale(obj, 1.5, .05); }

void PlayFallOff(QQuickItem* obj)
{
    const auto fall = [obj, nudge = Nudge::Of(obj)](double share) {
        const bool isGone = share >= 1;
        // At the end shift and opacity go back to rest, so that an item shown again stands in its
        // place.
        nudge->shift = { 0, isGone ? 0 : 90 * share * share };
        nudge->update();
        obj->setOpacity(isGone ? 1 : 1 - share);
        obj->setVisible(!isGone);
    };
    motion::play(tw::value(.45, fall, QEasingCurve::Linear), obj);
}

}
