/*
 * Paints one piece of a calendar, chosen by piece(), so a whole calendar takes several of these
 * items laid over one another. spill() must name how far the chosen piece draws outside its rect,
 * and so has to follow any change to the painting. The leaf and its curl are two separate shapes
 * that meet along the cut corner; both take their measures from the same margins of 4 and 50 and
 * from corner.
 */
#include "game/events/daily/DailyCalendar.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(DailyCalendar)

using paint::down;

static constexpr QSizeF corner { 150, 180 }; // the loose corner of the leaf, which curls

// ---- The leaves of the days to come

static void below(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    paint::shadow(painter, rect, 40, 20, 34, .8);
    const auto sheet = [&](const QMarginsF& inset, const QColor& paper) {
        const QRectF area = rect.marginsRemoved(inset);
        paint::box(painter, area, 34, c.groove);
        paint::box(painter, area.adjusted(4, 0, -4, -7), 31, paper);
    };
    // The order matters: the green sheet reaches the bottom, and the yellow one laid over it ends
    // 24 higher, which leaves a green strip to be seen below.
    sheet({ 14, 0, 14, 0 }, c.green.pale(.5));
    sheet({ 10, 0, 10, 24 }, c.sunLow);
}

// ---- Today's leaf

static QPainterPath leafShape(const QRectF& rect, double inset)
{
    const QRectF paper = rect.adjusted(4 + inset, 0, -4 - inset, -50 - inset);
    QPainterPath shape(paper.topLeft());
    shape.lineTo(paper.topRight());
    shape.lineTo(paper.right(), paper.bottom() - corner.height());
    shape.lineTo(paper.right() - corner.width(), paper.bottom());
    shape.lineTo(paper.left() + 36, paper.bottom());
    shape.quadTo(paper.bottomLeft(), paper.bottomLeft() - QPointF(0, 36));
    shape.closeSubpath();
    return shape;
}

static QPainterPath curlShape(const QRectF& rect, double inset)
{
    // With an inset of 0 these are the two ends of the slanted cut in leafShape(), and closing the
    // path runs along that cut. An inset of 5 draws both ends inwards, so that the groove colour
    // stays as a rim.
    const QPointF high(rect.right() - 4 - inset, rect.bottom() - 50 - corner.height() + inset),
        low(rect.right() - 4 - corner.width() + inset, rect.bottom() - 50 - 2 * inset);
    QPainterPath shape(high);
    shape.quadTo({ low.x() + 34, high.y() - 4 }, { low.x() + 2, high.y() + 16 });
    shape.quadTo({ low.x() + 12, low.y() - 90 }, low);
    shape.closeSubpath();
    return shape;
}

static void leaf(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    painter.fillPath(leafShape(rect, 0), c.groove);
    painter.fillPath(
        leafShape(rect, 5), down(rect, { { 0, c.paper.darker(108) }, { .09, c.cardTop }, { 1, c.paper } }));
    painter.fillPath(curlShape(rect, 0), c.groove);
    const QRectF curl = curlShape(rect, 5).boundingRect();
    QLinearGradient back(curl.topLeft(), curl.center() + QPointF(10, 10));
    back.setColorAt(0, Qt::white);
    back.setColorAt(1, c.fieldShade);
    painter.fillPath(curlShape(rect, 5), back);
}

// ---- The binding

static void binding(QPainter& painter, const QRectF& rect, const UiRamp& ramp)
{
    paint::box(painter, rect, 36, ramp.edge);
    const QRectF face = rect.adjusted(5, 4, -5, -8);
    paint::box(painter, face, 32, down(face, { { 0, ramp.light }, { .5, ramp.base }, { 1, ramp.lip } }));
    constexpr int rings = 10;
    // The rings spread evenly from 60 after the left end to 60 before the right one: at a width of
    // 1020 they start at 60 and step by 96.7, and the last covers 930 to 960. The dark hole is
    // painted first, so that the ring seems to go into it.
    for (int i = 0; i < rings; ++i) {
        const double x = rect.left() + 60 + i * (rect.width() - 150) / (rings - 1), y = rect.top() - 26;
        paint::box(painter, { x + 4, y + 38, 22, 22 }, 11, ramp.edge);
        paint::box(painter, { x, y, 30, 62 }, 15, palette().steel.edge);
        const QRectF wire(x + 4, y + 3, 22, 56);
        paint::box(painter, wire, 11, down(wire, { { 0, Qt::white }, { 1, palette().linenFold } }));
    }
}

static void line(QPainter& painter, const QRectF& rect)
{
    QPainterPath rope({ 0, 10 });
    rope.quadTo({ rect.width() / 2, rect.height() - 26 }, { rect.width(), 10 });
    painter.strokePath(rope, QPen(palette().bark, 12));
    painter.strokePath(rope, QPen(palette().sunLow, 7));
}

QMarginsF DailyCalendar::spill() const
{
    // 20 and 34 are the shadow's numbers in below(), and 26 is how far the rings stand above the
    // binding. Change them together.
    return piece() == Below ? paint::shadowSpill(20, 34) : QMarginsF(0, piece() == Binding ? 26 : 0, 0, 0);
}

void DailyCalendar::paint(QPainter& painter, const QRectF& rect) const
{
    switch (piece()) {
    case Below:
        return below(painter, rect);
    case Leaf:
        return leaf(painter, rect);
    case Binding:
        return binding(painter, rect, ramp());
    case Line:
        return line(painter, rect);
    }
}
