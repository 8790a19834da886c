// The film of a new player's first start, told without a word: the Long Storm, the dark town, the first light in Mill
// Lane. A tap ends it. Its last picture stays until whoever made the film takes it away.
#pragma once
#include "engine/Burst.h"
#include "engine/Touch.h"
#include "engine/Tween.h"

class IntroFilm : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, town) // everything but storm and name
    REF(QQuickItem, goods)
    REF(QQuickItem, storm)
    REF(QQuickItem, clouds)
    REF(QQuickItem, rain) // falls by a quarter of its height, over and over
    REF(QQuickItem, lightning)
    REF(QQuickItem, umbrella)
    REF(QQuickItem, night)
    REF(QQuickItem, owl)
    REF(QQuickItem, earlyBird)
    REF(Burst, stars)
    REF(QQuickItem, logo)
    Q_PROPERTY(QList<QQuickItem*> lights MEMBER lights) // in the order in which they go on
    Q_PROPERTY(QList<QQuickItem*> people MEMBER people)
public:
    QList<QQuickItem*> lights, people;
    bool isOver = false;

    void onCreated() override;

private:
    tw::SequencePtr Story();
};
