// The film of a new player's first start, told without a word: the Long Storm, the dark town, the first light in Mill
// Lane. A tap ends it. Its last picture, which the home page has too, stays until the film's owner takes it away.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"

class IntroFilm : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, storm)
    REF(QQuickItem, clouds)
    REF(QQuickItem, rain) // falls by a quarter of its height, over and over
    REF(QQuickItem, lightning)
    REF(QQuickItem, umbrella)
    REF(QQuickItem, night) // darkens the town after the Storm
    REF(QQuickItem, lane)
    REF(QQuickItem, dark) // darkens Mill Lane
    REF(QQuickItem, owl)
    REF(QQuickItem, lamp)
    REF(Burst, stars)
    REF(QQuickItem, logo)
    Q_PROPERTY(QList<QQuickItem*> eyes MEMBER eyes) // of neighbours who see the light, in the order in which they open
public:
    QList<QQuickItem*> eyes;
    bool isOver = false;

    void onCreated() override;

private:
    tw::SequencePtr Story();
};
