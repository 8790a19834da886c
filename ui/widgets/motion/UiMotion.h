// The small movements that widgets share. They run in real time: a paused game's buttons still answer. Each gives its
// play, so that the next one can end it. Place and scale of the item stay free for others.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"

namespace motion {

tw::PlayPtr play(tw::ClipPtr clip, QQuickItem* item, int id = 0);

// Shows a value on its way, and ends what `part` showed before. If nobody sees the widget, the value is there at once.
void glide(const Node* widget, QQuickItem* part, double from, double to, double seconds,
    const std::function<void(double)>& show);

tw::PlayPtr press(QQuickItem* item, bool held); // a little smaller while a finger is on it
tw::PlayPtr pulse(QQuickItem* item);            // for the one main call of a screen, without end
tw::PlayPtr refuse(QQuickItem* item);           // shakes its head, with a sound
tw::PlayPtr turn(QQuickItem* item);             // an hourglass: over and over, with a rest between
tw::PlayPtr shine(QQuickItem* rays);            // slowly round, without end

// The share that a motion without end shows, if it runs over `way` canvas units: it moves by so many pixels at a time,
// and in between nothing is drawn anew.
double inSteps(double share, double way, double pixels = 1);

// Draws the item as one picture, which costs next to nothing to move; switch it on a frame before. In software, the
// picture hides all that lies behind it once it holds a plain Rectangle: in a see-through item, give that a radius.
void asPicture(QQuickItem* item, bool on);

}
