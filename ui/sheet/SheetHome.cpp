/*
 * Passes two clicks on to callbacks that the owner must set first, and shows a visited place by
 * name and picture, which springs up from .7 of its size.
 */
#include "ui/sheet/SheetHome.h"
#include "engine/run/Tween.h"

REGISTER(SheetHome)

void SheetHome::onCreated()
{
    play->onClick = [this] { onPlay(); };
    leave->onClick = [this] { onLeave(); };
}

void SheetHome::Visit(const QString& name, const QString& picture)
{
    title->SetText(name);
    place->setSource(picture);
    place->setScale(.7);
    tw::play(tw::scale(place, 1, .32, QEasingCurve::OutBack));
}
