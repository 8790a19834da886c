/*
 * Paints a tilted seal of wax, two stars inside each other over a soft shadow, with the first two
 * lines of `text` on it. An empty text paints nothing.
 */
#include "game/offers/packages/DiscountSeal.h"
#include "engine/scene/Node.h"

REGISTER(DiscountSeal)

static void star(QPainter& painter, QPointF middle, double radius, const QBrush& fill)
{
    constexpr int points = 18;
    QPolygonF edge;
    // The 36 corners, 10 degrees apart, lie in turn on the full radius and at .9 of it, which
    // makes 18 blunt points.
    for (int i = 0; i < 2 * points; ++i) {
        const double angle = i * M_PI / points;
        edge << middle + QPointF(std::cos(angle), std::sin(angle)) * (i % 2 ? radius * .9 : radius);
    }
    painter.setPen(Qt::NoPen);
    painter.setBrush(fill);
    painter.drawPolygon(edge);
}

void DiscountSeal::paint(QPainter& painter, const QRectF& rect) const
{
    if (text().isEmpty())
        return;
    const auto& wax = palette().coral;
    const QPointF middle = rect.center();
    const double radius = rect.width() / 2 - 3;
    paint::shadow(painter, rect.adjusted(12, 12, -12, -12), radius, 10, 20);
    star(painter, middle, radius, wax.edge);
    star(painter, middle, radius - 7, paint::down(rect, { { 0, wax.light }, { .6, wax.base }, { 1, wax.lip } }));

    painter.translate(middle);
    painter.rotate(-10);
    // `part` picks a line of the text; `top` counts from the seal's middle, which is the origin
    // after the translate.
    const auto line = [&](int part, double top, double high, double size) {
        const QRectF room(-90, top, 180, high);
        const auto letters = paint::on(wax, size);
        paint::words(
            painter, room, paint::set(text().section('\n', part, part), letters, { room.width(), high, 1 }), letters);
    };
    line(0, -64, 80, 70);
    line(1, 10, 54, 44);
}
