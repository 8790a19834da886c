#include "ui/widgets/motion/UiMotion.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/motion/Nudge.h"
#include <QQmlProperty>
#include <QtMath>

namespace motion {

constexpr int letGo = 1, down = 2; // ids of motions: a button comes back up, or goes down under the finger

tw::PlayPtr play(tw::ClipPtr clip, QQuickItem* item, int id)
{
    auto play = tw::play(std::move(clip), item, id);
    play->unscaled = true;
    return play;
}

void glide(const Node* widget, QQuickItem* part, double from, double to, double seconds,
    const std::function<void(double)>& show)
{
    tw::kill(part);
    if (widget->isActive())
        play(tw::value(
                 seconds, [=](double share) { show(from + (to - from) * share); }, QEasingCurve::OutCubic),
            part);
    else
        show(to);
}

double inSteps(double share, double way, double pixels)
{
    const double steps = std::ceil(way * stage().scale() * stage().window.effectiveDevicePixelRatio() / pixels);
    return steps > 0 ? std::round(steps * share) / steps : share;
}

static tw::PlayPtr scale(QQuickItem* item, double to, double seconds, QEasingCurve ease, int id)
{
    const auto step = [nudge = Nudge::Of(item), to, from = std::optional<double>()](double share) mutable {
        if (!from)
            from = nudge->scale;
        nudge->scale = *from + (to - *from) * share;
        nudge->update();
    };
    return play(tw::value(seconds, step, ease), item, id);
}

tw::PlayPtr press(QQuickItem* item, bool held)
{
    tw::killId(down); // after a quick tap, the way down would go on, and end last
    return held ? scale(item, .97, .08, QEasingCurve::OutQuad, down)
                : scale(item, 1, .18, QEasingCurve::OutBack, letGo);
}

tw::PlayPtr pulse(QQuickItem* item)
{
    const auto step = [item, nudge = Nudge::Of(item)](double share) {
        constexpr double growth = .04;
        const double way = growth / 2 * item->width(); // asked each time, since a template may set the width last
        const double size = 1 + growth * inSteps(share, way, 2);
        if (size != std::exchange(nudge->scale, size))
            nudge->update();
    };
    const auto play = motion::play(tw::value(.45, step, QEasingCurve::InOutSine), item);
    play->loops = -1;
    play->yoyo = true;
    return play;
}

tw::PlayPtr refuse(QQuickItem* item)
{
    AudioManager::PlayEffect(&AudioClipSO::put_down);
    const auto swing = [nudge = Nudge::Of(item)](double share) {
        nudge->shift.setX(10 * std::sin(share * 6 * M_PI));
        nudge->update();
    };
    return play(tw::value(.24, swing, QEasingCurve::Linear), item);
}

tw::PlayPtr turn(QQuickItem* item)
{
    const auto story = tw::sequence();
    for (double degrees : { 180, 360 })
        story->append(tw::turn(item, degrees, .6, QEasingCurve::InOutCubic)).interval(.3);
    const auto turning = play(story, item);
    turning->loops = -1;
    return turning;
}

tw::PlayPtr shine(QQuickItem* rays)
{
    constexpr double nextRay = 40, seconds = 8; // nextRay: degrees until the rays look the same
    const auto turn = [rays](double share) { // in steps of a pixel at the edge or more, so as not to draw all the time
        const double pixel = qRadiansToDegrees(2 / (rays->width() * stage().scale()));
        const double step = std::max(pixel, nextRay / seconds / 10);
        rays->setRotation(step * std::round(nextRay * share / step));
    };
    const auto shining = play(tw::value(seconds, turn, QEasingCurve::Linear), rays);
    shining->loops = -1;
    return shining;
}

void asPicture(QQuickItem* item, bool on)
{
    if (on)
        tw::killId(letGo, true); // a button that still moves would make the picture anew in each frame
    const double pixels = stage().scale() * stage().window.effectiveDevicePixelRatio();
    QQmlProperty::write(item, "layer.textureSize", (item->size() * pixels).toSize());
    QQmlProperty::write(item, "layer.smooth", true);
    QQmlProperty::write(item, "layer.enabled", on);
    for (auto* picture : on ? item->parentItem()->childItems() : QList<QQuickItem*>())
        // Drawn in software, the picture comes a frame late: until then the item itself is shown.
        if (picture->property("sourceItem").value<QQuickItem*>() == item) {
            picture->setProperty("hideSource", false);
            loop().after(0, picture, [picture] { picture->setProperty("hideSource", true); });
        }
}

}
