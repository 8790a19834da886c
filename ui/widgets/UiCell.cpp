/*
 * Paints a board cell in layers: tile and face, then the item, then at most one mark. All of it is
 * laid out on a square of 150 that paint scales to the real size, so the numbers below hold for
 * any size.
 */
#include "ui/widgets/UiCell.h"
#include "engine/Node.h"

REGISTER(UiCell)

constexpr double side = 150, selectionGlow = 40;

UiCell::UiCell(QQuickItem* parent) : UiPainted({ side, side }, parent)
{
    // raised keeps the last state inside the lambda, so that z changes only with the selection and
    // not with every other change of look. The higher z puts the glow above the neighbours.
    connect(this, &UiCell::lookChanged, this, [this, raised = false]() mutable {
        if (const bool before = std::exchange(raised, m_selected); before != m_selected)
            setZ(m_selected ? 1 : 0);
    });
}

// The glow reaches 40 beyond a selected cell, so its picture needs that much room.
QMarginsF UiCell::spill() const { return QMarginsF(1, 1, 1, 1) * (selected() ? selectionGlow : 0); }

void UiCell::PaintFace(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QRectF tile = rect.adjusted(1, 1, -1, -1), face = tile.adjusted(4, 9, -4, -4);
    paint::box(painter, tile, 20, odd() ? c.oddCellRim : c.cellRim);
    if (boxed() || locked())
        paint::box(painter, rect.adjusted(3, 6, -3, -3), 19, boxed() ? c.boxed : c.locked);
    else
        paint::box(painter, face, 17,
            paint::down(face, { { 0, odd() ? c.oddCell : c.cell }, { 1, odd() ? c.oddCellFoot : c.cellFoot } }));
    if (wanted()) {
        paint::box(painter, rect.adjusted(6, 6, -6, -6), 18, c.wantedRim);
        paint::box(painter, rect.adjusted(10, 10, -10, -10), 14, c.wanted);
    }
    // These boxes cover the wanted ones. Each leaves a ring of the one before: 4 of blue, 6 of
    // white, 4 of blue, then the face.
    if (selected()) {
        const double glow = selectionGlow;
        paint::glow(painter, rect.adjusted(-glow, -glow, glow, glow), .9);
        paint::box(painter, rect.adjusted(-3, -3, 3, 3), 26, c.blue.base);
        paint::box(painter, rect.adjusted(1, 1, -1, -1), 22, Qt::white);
        paint::box(painter, rect.adjusted(7, 7, -7, -7), 16, c.blue.base);
        paint::box(painter, rect.adjusted(11, 11, -11, -11), 12, c.cellFoot);
    }
}

void UiCell::PaintItem(QPainter& painter, const QRectF& rect) const
{
    // The order decides: a selected producer gets 136, a boxed cell 132 whatever else it is.
    const double large = boxed() ? 132 : selected() ? 136 : producer() ? 132 : 120;
    const QPointF middle = rect.center() - QPointF(0, boxed() ? 0 : 3);
    if (producer() && !selected())
        paint::glow(painter, rect, .95);
    paint::ground(painter, boxed() ? QRectF(15, 100, 120, 40) : QRectF(25, 104, 100, 34), boxed() ? .5 : .38);
    paint::icon(painter, paint::square(middle, large), boxed() ? "1f4e6" : icon(), {}, locked() && !boxed() ? .8 : 1);
}

void UiCell::paint(QPainter& painter, const QRectF& rect) const
{
    painter.scale(rect.width() / side, rect.height() / side);
    const QRectF cell(0, 0, side, side);
    PaintFace(painter, cell);
    if (boxed() || !icon().isEmpty())
        PaintItem(painter, cell);
    if (boxed())
        return;
    // Only the first match is drawn, so a wanted producer shows the tick and not its own mark.
    if (locked())
        paint::icon(painter, cell.adjusted(2, 2, -2, -2), "web");
    else if (wanted())
        paint::dot(painter, { 102, 100, 44, 44 }, palette().green, {}, "tick");
    else if (producer())
        paint::dot(painter, { 100, 98, 48, 48 }, palette().berry, {}, "26a1");
}
