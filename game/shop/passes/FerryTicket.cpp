/*
 * Paints a ticket in two layers that know nothing of each other: the paper with its bitten
 * outline, and the row or rows of day holes. TicketHoles gets the days, the number punched and
 * whether one is due from outside, and decides each hole's look from these alone. HoleOf() is the
 * one source of the layout, used for painting and by callers that place something on a hole.
 */
#include "game/shop/passes/FerryTicket.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(TicketPaper)
REGISTER(TicketHoles)

constexpr double stub = 690, head = 126; // stub: where the ticket tears off; head: the heading's height

// A larger inset shrinks the paper but widens the bites, so the face with inset 5 keeps a rim of
// the edge colour along the bites, too. The nine side bites sit at tenths of the height: 64, 128
// and so on to 576 for a height of 640.
static QPainterPath cut(const QRectF& rect, double inset)
{
    QPainterPath paper, bites;
    paper.addRoundedRect(rect.adjusted(inset, inset, -inset, -inset), 22, 22);
    constexpr int count = 9;
    for (int i = 0; i < count; ++i)
        for (const double x : { rect.left(), rect.right() })
            bites.addEllipse(QPointF(x, rect.y() + rect.height() * (i + 1) / (count + 1)), 15 + inset, 15 + inset);
    for (const double y : { rect.top(), rect.bottom() })
        bites.addEllipse(QPointF(rect.x() + stub, y), 28 + inset, 28 + inset);
    return paper.subtracted(bites);
}

void TicketPaper::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 22, 14, 20);
    painter.fillPath(cut(rect, 0), ramp().edge);
    const QPainterPath face = cut(rect, 5);
    painter.fillPath(face, paint::down(rect, { { 0, palette().cardTop }, { 1, palette().cardFoot } }));

    // Everything printed on the face goes through this intersection, or the heading and the stub's
    // shade would spill into the bites and round corners.
    const auto fill = [&](const QRectF& part, const QBrush& brush) {
        QPainterPath path;
        path.addRect(part);
        painter.fillPath(face & path, brush);
    };
    const QRectF title(rect.x(), rect.y(), rect.width(), head);
    fill(title, paint::down(title, { { 0, ramp().light }, { .6, ramp().base }, { 1, ramp().lip } }));
    fill({ rect.x(), rect.y() + 14, rect.width(), 5 }, QColor(255, 255, 255, 90));
    QColor shade = ramp().light;
    shade.setAlphaF(.3);
    fill({ rect.x() + stub, rect.y() + head, rect.width() - stub, rect.height() - head }, shade);

    QPen perforation(ramp().edge, 6);
    perforation.setDashPattern({ 2.4, 2.4 });
    painter.setPen(perforation);
    painter.setOpacity(.65);
    // Starts 46 below the top and stops 40 above the bottom to stay clear of the two large bites,
    // which have a radius of 33 on the face.
    painter.drawLine(rect.topLeft() + QPointF(stub, 46), rect.bottomLeft() + QPointF(stub, -40));
    painter.setOpacity(1);
}

QRectF TicketHoles::HoleOf(int day) const
{
    // Both divisions round up, with at most ten holes in a row: 30 days give 3 rows of 10, 7 days
    // give 1 row of 7. Day 12 of 30 is then in column 2 of the middle row. At least one day is
    // assumed, so that neither division is by zero.
    const int count = std::max(1, days()), rows = (count + 9) / 10, columns = (count + rows - 1) / rows;
    const double pitch = width() / columns;
    const QPointF middle((day % columns + .5) * pitch, height() / 2 + (day / columns - (rows - 1) / 2.) * pitch);
    return paint::square(middle, pitch * .84);
}

void TicketHoles::paint(QPainter& painter, const QRectF&) const
{
    const auto& colours = palette();
    for (int day = 0; day < days(); ++day) {
        const QRectF hole = HoleOf(day);
        const double side = hole.width(), rim = side * .07;
        const QRectF face = hole.adjusted(rim, rim, -rim, -rim);
        if (day < punched()) {
            paint::box(painter, hole, side / 2, colours.bark);
            paint::box(painter, face, side / 2, paint::down(face, { { 0, colours.bark }, { .5, colours.wood } }));
            continue;
        }
        // Holes are punched without gaps, so the number punched is also the index of the next one.
        // If it reaches days(), the loop ends before it and no hole glows.
        const bool isToday = isDue() && day == punched();
        // The glow is twice as wide as the hole and comes first, so that the hole lies on top of
        // it.
        if (isToday)
            paint::glow(painter, paint::square(hole.center(), side * 2), 1);
        paint::box(painter, hole, side / 2, isToday ? colours.honey.lip : ramp().base);
        paint::box(painter, face, side / 2, isToday ? colours.honey.light : ramp().pale(.85));
        paint::text(painter, hole, QString::number(day + 1),
            { .size = side * .54, .color = isToday ? colours.ink : ramp().edge });
    }
}
