#include "game/promotion/messages/NewsPaper.h"
#include "engine/scene/Node.h"

REGISTER(NewsPaper)

static void sheet(QPainter& painter, const QRectF& rect, const QColor& top)
{
    paint::box(painter, rect, 10, palette().board);
    const QRectF face = rect.adjusted(3, 3, -3, -6);
    paint::box(painter, face, 8, paint::down(face, { { 0, top }, { 1, palette().cell } }));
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

static void page(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    painter.save();
    painter.translate(rect.center());
    painter.rotate(1.4);
    painter.translate(-rect.center());
    sheet(painter, rect, c.oddCell); // another sheet behind the first
    painter.restore();
    sheet(painter, rect, c.cardTop);

    const auto& red = c.coral; // a red band for the paper's name
    const QRectF band(rect.x() + 3, rect.y() + 3, rect.width() - 6, 146);
    paint::box(painter, band, 8, paint::down(band, { { 0, red.light }, { .55, red.base }, { 1, red.lip } }));
    paint::box(painter, { band.x(), band.bottom() - 6, band.width(), 6 }, 0, red.edge);
    paint::box(painter, { rect.x() + 52, rect.y() + 206, rect.width() - 104, 4 }, 2, c.ink);
}

static void coupon(QPainter& painter, const QRectF& rect)
{
    sheet(painter, rect, palette().cell);
    QPen dashes(palette().line, 5, Qt::CustomDashLine, Qt::RoundCap);
    dashes.setDashPattern({ 3, 2.6 });
    painter.setPen(dashes);
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(rect.adjusted(28, 34, -28, -34), 30, 30);
}

void NewsPaper::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 10, 18, 30, .6);
    (isCoupon() ? coupon : page)(painter, rect);
    if (isCoupon() || hasCoupon())
        holes(painter, rect, isCoupon() ? rect.top() : rect.bottom());
}
