#include "game/promotion/messages/NewsPaper.h"
#include "engine/Node.h"

REGISTER(NewsPaper)

static void sheet(QPainter& painter, const QRectF& rect, const QColor& top, const QColor& foot)
{
    paint::box(painter, rect, 10, palette().board);
    const QRectF face = rect.adjusted(3, 3, -3, -6);
    paint::box(painter, face, 8, paint::down(face, { { 0, top }, { 1, foot } }));
}

static void holes(QPainter& painter, const QRectF& rect, double y)
{
    constexpr int count = 30;
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.setBrush(Qt::black);
    painter.setPen(Qt::NoPen);
    for (int i = 0; i <= count; ++i)
        painter.drawEllipse(QPointF(rect.x() + i * rect.width() / count, y), 7, 7);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
}

static void cutHere(QPainter& painter, const QRectF& rect)
{
    QPen dashes(palette().line, 5, Qt::CustomDashLine, Qt::RoundCap);
    dashes.setDashPattern({ 3, 2.6 });
    painter.setPen(dashes);
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(rect.adjusted(28, 34, -28, -34), 30, 30);
}

void NewsPaper::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 10, 18, 30, .6);
    if (!isCoupon()) { // there is another page behind it
        painter.save();
        painter.translate(rect.center());
        painter.rotate(1.4);
        painter.translate(-rect.center());
        sheet(painter, rect, c.oddCell, c.oddCell);
        painter.restore();
    }
    sheet(painter, rect, isCoupon() ? c.cell : c.cardTop, c.cell);
    if (!isCoupon()) { // what it is called stands on red
        const QRectF band(rect.x() + 3, rect.y() + 3, rect.width() - 6, 146);
        painter.setPen(Qt::NoPen);
        painter.setBrush(paint::down(band, { { 0, c.coral.light }, { .55, c.coral.base }, { 1, c.coral.lip } }));
        painter.drawRoundedRect(band, 8, 8);
        paint::box(painter, { band.x(), band.bottom() - 6, band.width(), 6 }, 0, c.coral.edge);
    }
    if (isCoupon()) {
        cutHere(painter, rect);
        holes(painter, rect, rect.top());
    } else if (hasCoupon())
        holes(painter, rect, rect.bottom());
}
