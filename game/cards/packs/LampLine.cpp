/*
 * Hangs lamps on a curve whose middle just touches the lower edge: the control point lies two
 * heights down, and a quadratic curve goes only halfway to it.
 */
#include "game/cards/packs/LampLine.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(LampLine)

void LampLine::paint(QPainter& painter, const QRectF& rect) const
{
    QPainterPath string(rect.topLeft() - QPointF(20, 0));
    string.quadTo({ rect.center().x(), rect.bottom() + rect.height() }, rect.topRight() + QPointF(20, 0));
    paint::lamps(painter, string, int(rect.width() / 130));
}
