// The small movements that widgets share. Each gives its play, so that the next one can end it. Place and scale of the
// item stay free for others.
#pragma once
#include "engine/Tween.h"

namespace motion {

tw::PlayPtr press(QQuickItem* item, bool held); // a little smaller while a finger is on it
tw::PlayPtr pulse(QQuickItem* item);            // for the one main call of a screen, without end
tw::PlayPtr refuse(QQuickItem* item);           // shakes its head, with a sound
tw::PlayPtr turn(QQuickItem* item);             // an hourglass: over and over, with a rest between

}
