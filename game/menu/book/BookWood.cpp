/*
 * Paints the wooden parts of the book's screen, one static method per piece. paint() picks the
 * method by the `piece` number, and the ledge borrows the board's painting for its wood. The
 * methods measure from 0, so they expect a rect that starts there.
 */
#include "game/menu/book/BookWood.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(BookWood)

using paint::faint;

// Only the plate casts a shadow beyond its own rect, and needs room for it.
QMarginsF BookWood::spill() const { return piece() == Plate ? paint::shadowSpill(8, 14) : QMarginsF(); }

void BookWood::paint(QPainter& painter, const QRectF& rect) const
{
    // The order has to be that of the enum Piece, whose value is the index; a new piece needs its
    // place in both.
    static constexpr decltype(&PaintWall) pieces[] { PaintWall, PaintBoard, PaintLedge, PaintPlate };
    pieces[piece()](painter, rect);
}

void BookWood::PaintWall(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    painter.fillRect(rect, paint::down(rect, { { 0, c.wood.darker(104) }, { 1, c.bark } }));
    for (double x = 0; x < rect.width(); x += 120) {
        painter.fillRect(QRectF(x, 0, 5, rect.height()), faint(c.bark.darker(130), .45));
        painter.fillRect(QRectF(x + 5, 0, 4, rect.height()), faint(c.lamp, .14));
    }
    painter.setOpacity(.5);
    paintPicture(painter, paint::square({ rect.center().x(), 950 }, 1300), { .address = "glow", .tint = c.sunLow });
}

void BookWood::PaintBoard(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    // The lowest 10 units stay uncovered, so that the dark wood behind shows as the board's lower
    // edge.
    const QRectF front = rect.adjusted(0, 0, 0, -10);
    painter.fillRect(rect, c.bark.darker(115));
    painter.fillRect(front,
        paint::down(
            front, { { 0, c.woodLight.lighter(107) }, { .2, c.wood.lighter(108) }, { 1, c.wood.darker(110) } }));
    painter.fillRect(QRectF(0, 0, rect.width(), 5), faint(c.lamp, .8));
}

void BookWood::PaintLedge(QPainter& painter, const QRectF& rect)
{
    // The wood takes the upper 24 units and a fading shadow the rest: 56 units at a height of 80.
    const QRectF wood(0, 0, rect.width(), 24), below(0, 24, rect.width(), rect.height() - 24);
    painter.fillRect(
        below, paint::down(below, { { 0, faint(palette().shadow, .5) }, { 1, faint(palette().shadow, 0) } }));
    PaintBoard(painter, wood);
}

void BookWood::PaintPlate(QPainter& painter, const QRectF& rect)
{
    const auto& gold = palette().honey;
    const double round = rect.height() / 2;
    paint::shadow(painter, rect, round, 8, 14);
    paint::box(painter, rect, round, palette().bark.darker(160));
    // The dark rim is 9 wide below but only 3 above, which makes the plate look thick.
    const QRectF face = rect.adjusted(4, 3, -4, -9);
    paint::box(painter, face, round - 4,
        paint::down(face, { { 0, gold.light.lighter(110) }, { .5, gold.base }, { 1, gold.lip } }));
}
