/*
 * Paints a volume from back to front: shadow, cover board, stitching and brass corners, and then
 * either the pages or a medal with an item. The cover property alone decides between the two.
 * Pages, bookmark and the medal's height are measured from the origin, so the rect is expected to
 * begin at 0, 0.
 */
#include "game/menu/book/OpenBook.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(OpenBook)

static QPen stitch(double width, QColor color, double opacity)
{
    color.setAlphaF(opacity);
    return QPen(color, width);
}

// The brass plate on the upper left corner, smaller by `inset` on each side.
static QPainterPath brass(double inset, double radius)
{
    // The tips draw back faster than the sides, so the rim stays visible there: an inset of 6
    // moves the sides by 6, but the end from 146 to 136.4.
    const double end = 146 - inset * 1.6;
    QPainterPath plate({ inset, end });
    plate.lineTo(inset, radius + inset);
    plate.quadTo(inset, inset, radius + inset, inset);
    plate.lineTo(end, inset);
    plate.quadTo(96 - inset, 96 - inset, inset, end);
    return plate;
}

static void paintCorners(QPainter& painter, const QRectF& rect)
{
    const auto& gold = palette().honey;
    QLinearGradient shine(0, 0, 100, 100);
    shine.setStops({ { 0, gold.light.lighter(115) }, { .5, gold.base }, { 1, gold.lip } });
    // One plate serves for the four corners: the origin moves to the corner, and a scale of -1
    // mirrors the axes. The gradient is mirrored with it, so each plate is brightest at its outer
    // corner.
    for (const auto& [x, y] : { std::pair(1, 1), { -1, 1 }, { 1, -1 }, { -1, -1 } }) {
        painter.save();
        painter.translate(x > 0 ? rect.left() : rect.right(), y > 0 ? rect.top() : rect.bottom());
        painter.scale(x, y);
        painter.fillPath(brass(0, 50), gold.edge);
        painter.fillPath(brass(6, 46), shine);
        painter.restore();
    }
}

void OpenBook::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 54, 26, 44, .6);
    paint::box(painter, rect, 54, ramp().edge.darker(115));
    const QRectF board = rect.adjusted(5, 4, -5, -12);
    paint::box(painter, board, 50,
        paint::down(board, { { 0, ramp().base.lighter(112) }, { .1, ramp().lip.lighter(112) }, { 1, ramp().lip } }));
    painter.setPen(stitch(3, palette().lamp, .4));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(rect.adjusted(14, 14, -14, -20), 42, 42);
    // The painter keeps its pen, so the stitching has to be switched off before the rest is
    // painted.
    painter.setPen(Qt::NoPen);
    paintCorners(painter, rect);
    cover().isEmpty() ? PaintPages(painter, rect) : PaintMedal(painter, rect);
}

void OpenBook::PaintPages(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    // Each sheet ends 4 further left and 7 higher than the one below, so a strip of every sheet
    // shows at the right and the foot. The alternating colours keep the strips apart.
    for (int i = 0; i < 5; ++i)
        paint::box(painter, QRectF(34 + i * 2, 40, rect.width() - 52 - i * 6, rect.height() - 70 - i * 7), 26,
            i % 2 ? c.cellFoot : c.oddCellRim);
    const QRectF page(40, 38, rect.width() - 82, rect.height() - 106);
    QLinearGradient fold(page.topLeft(), page.topRight());
    fold.setStops({ { 0, c.cellRim }, { .045, c.cell }, { .12, c.milk }, { 1, c.paper } });
    paint::box(painter, page, 24, fold);

    // Starts where the page ends, at height - 68, and hangs 32 below the book. spill() reserves 40
    // more at the bottom for it.
    const QRectF band(rect.width() - 220, rect.height() - 68, 86, 100); // the bookmark
    for (const double inset : { 0., 5. }) {
        QPainterPath silk;
        const double foot = band.bottom() - inset * 2;
        silk.addPolygon(QPolygonF(
            { band.topLeft() + QPointF(inset, 0), band.topRight() - QPointF(inset, 0), { band.right() - inset, foot },
                { band.center().x(), band.bottom() - 26 - inset }, { band.left() + inset, foot } }));
        painter.fillPath(silk, inset ? c.berry.base : c.berry.edge);
    }
}

void OpenBook::PaintMedal(QPainter& painter, const QRectF& rect) const
{
    const QRectF medal = paint::square({ rect.center().x(), rect.height() * .42 }, 520);
    // A radius of half the side turns the box into a disc. The next two are inset more at the
    // bottom than at the top, which leaves a thicker lower rim.
    paint::box(painter, medal, 260, palette().honey.edge);
    paint::box(painter, medal.adjusted(8, 6, -8, -12), 250, palette().honey.light);
    paint::box(painter, medal.adjusted(24, 22, -24, -28), 236, palette().milk);
    paint::icon(painter, paint::square(medal.center(), 330), cover());
}
