/*
 * Paints a sheet of paper with a rim and a line inside it, then a wooden head over its upper edge.
 */
#include "game/menu/book/ChainLeaf.h"
#include "engine/scene/Node.h"

REGISTER(ChainLeaf)

void ChainLeaf::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    // The sheet starts at 40 and the head reaches down to 88, so they overlap by 48; the head is
    // painted last to lie on top.
    const QRectF sheet = rect.adjusted(0, 40, 0, 0), head(40, 0, rect.width() - 80, 88);
    paint::box(painter, sheet, 44, c.cellRim);
    paint::box(painter, sheet.adjusted(4, 4, -4, -10), 40, c.cellFoot);
    painter.setPen(QPen(c.cellRim.lighter(113), 3));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(sheet.adjusted(16, 16, -16, -22), 30, 30);
    painter.setPen(Qt::NoPen);
    paint::slab(painter, head, 44, c.bark, c.woodLight, c.wood, 5, 8);
}
