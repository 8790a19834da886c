#include "game/mainline/panels/chapter/JigsawPiece.h"
#include "engine/scene/Node.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(JigsawPiece)

void JigsawPiece::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto shape = jigsawShape(number(), rect);
    if (outline()) {
        painter.strokePath(shape, QPen(c.honey.base, 11, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.strokePath(shape, QPen(c.milk, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        return;
    }
    painter.fillPath(shape, paint::down(rect, { { 0, c.storm.lighter(135) }, { 1, c.storm } }));
    painter.save();
    painter.setClipPath(shape);
    paint::icon(painter, paint::square(rect.center() + QPointF(0, 10), .62 * rect.width()), "2601-fe0f", {}, .2);
    painter.strokePath(shape.translated(0, 5), QPen(QColor(255, 255, 255, 60), 6));
    painter.restore();
    painter.strokePath(shape, QPen(c.storm.darker(150), 3));
}
