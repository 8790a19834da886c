/*
 * Finds the painted thing or picture under a finger and lets it hop. A press is mapped from the
 * canvas to this item, then the children are searched down to the innermost hit.
 */
#include "ui/sheet/SheetGround.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/paint/UiPainted.h"

REGISTER(SheetGround)

static QQuickItem* thingAt(QQuickItem* parent, QPointF point)
{
    const auto children = parent->childItems();
    // Backwards, because among siblings of equal z the later ones are drawn on top.
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        const QPointF here = parent->mapToItem(*child, point);
        // A child that is hidden or doesn't contain the point is left out with all that is in it.
        if (!(*child)->isVisible() || !(*child)->contains(here))
            continue;
        // What lies deeper wins over the item that holds it.
        if (auto* inner = thingAt(*child, here))
            return inner;
        if (qobject_cast<UiPainted*>(*child) || qobject_cast<Picture*>(*child))
            return *child;
    }
    return nullptr;
}

static void hop(QQuickItem* thing)
{
    // Adds 14 to the width, but at most a fifth: a width of 140 grows to 1.1, one of 20 to 1.2 and
    // not 1.7.
    const double larger = 1 + 14 / std::max(70., thing->width());
    const auto story = tw::sequence();
    story->append(tw::scale(thing, larger, .1)).append(tw::scale(thing, 1, .24, QEasingCurve::OutBack));
    // Ends a hop still under way, so that two don't pull at the same scale.
    tw::kill(thing);
    tw::play(story, thing);
}

SheetGround::SheetGround(QQuickItem* parent) : TouchItem(parent)
{
    onPress = [this](QPointF point) {
        if (auto* thing = thingAt(this, mapFromItem(stage().canvas, point)))
            hop(thing);
    };
}
