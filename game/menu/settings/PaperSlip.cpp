#include "game/menu/settings/PaperSlip.h"
#include "engine/scene/Node.h"

REGISTER(PaperSlip)

void PaperSlip::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    constexpr double tear = 18;
    paint::shadow(painter, rect.adjusted(0, 0, 0, -tear), 16, 18, 30, .6);

    QPolygonF paper { rect.topLeft(), rect.topRight() };
    const int teeth = qRound(rect.width() / 30);
    for (int i = teeth * 2; i >= 0; --i)
        paper << QPointF(rect.x() + i * rect.width() / (teeth * 2), rect.bottom() - (i % 2 ? 0 : tear));
    painter.setPen(Qt::NoPen);
    painter.setBrush(paint::down(rect, { { 0, c.cardTop }, { 1, c.paper } }));
    painter.drawPolygon(paper);

    for (double y = rect.y() + 190; y < rect.bottom() - 50; y += 62) // the paper is ruled
        painter.fillRect(QRectF(rect.x(), y, rect.width(), 3), c.skyLow.lighter(122));
    painter.fillRect(QRectF(rect.x() + 56, rect.y(), 4, rect.height() - tear), c.coral.light.lighter(118));
}
