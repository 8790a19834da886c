// The small movements that widgets share, with their sounds. Each gives its play, so that the next one can end it.
#pragma once
#include "engine/Tween.h"

namespace motion {

tw::PlayPtr press(QQuickItem* item, bool held); // a little smaller while a finger is on it
tw::PlayPtr pulse(QQuickItem* item);            // for the one main call of a screen, without end
tw::PlayPtr refuse(QQuickItem* item);           // shakes its head
tw::PlayPtr turn(QQuickItem* item);             // an hourglass: over and over, with a rest between

}
