/*
 * Closes itself at a press, and lets its card grow from 70% to full size once it is placed.
 */
#include "game/shell/tips/InfoBubble.h"
#include "engine/scene/Scene.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

void InfoBubble::onCreated()
{
    onPress = [this](QPointF) { destroyItem(this); };
}

void InfoBubble::PointAt(const QQuickItem* button)
{
    UiTip::PlaceOver(trans_Back, button);
    trans_Back->setScale(.7);
    motion::play(tw::scale(trans_Back, 1, .22, QEasingCurve::OutBack), trans_Back);
}
