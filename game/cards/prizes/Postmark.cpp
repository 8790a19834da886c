/*
 * Paints a round stamp from back to front: a shadow, a scalloped disc in the edge colour, the
 * coloured face above it, two pale rings, six stars and the text across the middle. The sizes hang
 * on the width of the rect, so the stamp scales as a whole, apart from fixed details such as the
 * pen widths.
 */
#include "game/cards/prizes/Postmark.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(Postmark)

static QPainterPath scallops(QPointF middle, double radius)
{
    constexpr int count = 28;
    QPainterPath path;
    // The small circles overlap the disc. Under the default odd-even rule the overlaps would be
    // holes; winding joins all of it into one shape.
    path.setFillRule(Qt::WindingFill);
    path.addEllipse(middle, radius, radius);
    for (int i = 0; i < count; ++i) {
        const double way = 2 * M_PI * i / count;
        path.addEllipse(middle + radius * QPointF(std::cos(way), std::sin(way)), radius * .085, radius * .085);
    }
    return path;
}

void Postmark::paint(QPainter& painter, const QRectF& rect) const
{
    const UiRamp& ink = ramp();
    const QPointF middle = rect.center();
    const double radius = rect.width() / 2 * .9;
    paint::shadow(painter, paint::square(middle, 2 * radius), radius, 12, 24, .6);
    painter.fillPath(scallops(middle + QPointF(0, 6), radius), ink.edge);
    // The face is 7 smaller and sits 6 higher than the disc below, so about 13 of the edge shows
    // at the bottom and 1 at the top.
    painter.fillPath(
        scallops(middle, radius - 7), paint::down(rect, { { 0, ink.light }, { .6, ink.base }, { 1, ink.lip } }));
    painter.setBrush(Qt::NoBrush);
    for (const auto& [share, wide] : { std::pair { .87, 7. }, { .8, 3. } }) {
        painter.setPen(QPen(paint::faint(palette().milk, .85), wide));
        painter.drawEllipse(middle, radius * share, radius * share);
    }
    const double star = radius * .24;
    for (const int row : { -1, 1 })
        for (const int column : { -1, 0, 1 }) {
            // The outer stars are smaller and sit nearer the middle line, which bends each row
            // along the ring. At width 420 the radius is 189 and a star 45.36: the outer ones lie
            // 52 to the side and 94.5 up or down, the middle one 105.84.
            const QPointF place
                = middle + QPointF(column * star * 1.15, row * (radius * .56 - std::abs(column) * star * .25));
            paintPicture(painter, paint::square(place, column ? star * .8 : star), { .address = "2b50" });
        }
    const auto letters = paint::on(ink, radius * .44);
    const QRectF room = QRectF(middle, QSizeF()).adjusted(-radius * .76, -radius * .32, radius * .76, radius * .3);
    paint::words(painter, room, paint::set(text(), letters, { room.width(), room.height(), 2 }), letters);
}
