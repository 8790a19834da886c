/*
 * Paints a note that hangs by a thread from a pin, with an icon at the left and its text beside
 * it. It works from back to front, so the pin comes last and covers the lower end of the thread.
 */
#include "game/menu/discovery/ClueNote.h"
#include "engine/scene/Node.h"

REGISTER(ClueNote)

static void paintPin(QPainter& painter, QPointF head, const UiRamp& ramp)
{
    QColor shade = palette().shadow;
    shade.setAlphaF(.4);
    // The shade lies 2 to the right and 8 below, which lifts the pin off the paper.
    paint::box(painter, paint::square(head + QPointF(2, 8), 38), 19, shade);
    paint::box(painter, paint::square(head, 38), 19, ramp.edge);
    paint::box(painter, paint::square(head, 32), 16, ramp.base);
    paint::box(painter, { head.x() - 10, head.y() - 12, 13, 10 }, 5, QColor(255, 255, 255, 190));
}

void ClueNote::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QPointF head(rect.center().x(), 0);
    paint::shadow(painter, rect, 14, 12, 20, .7);
    const QRectF paper = paint::slab(painter, rect, 14, c.bark, ramp().pale(.76), ramp().pale(.86), 3, 8);

    paint::icon(painter, { paper.x() + 31, paper.center().y() - 49, 98, 98 }, icon());
    // Begins 28 after the icon, which ends at 129, and leaves 24 free at the right.
    const QRectF line(paper.x() + 157, paper.y(), paper.width() - 181, paper.height());
    const paint::Lettering letters { .size = 50, .color = c.ink };
    paint::words(painter, line, paint::set(text(), letters, { line.width(), line.height() }), letters,
        Qt::AlignLeft | Qt::AlignVCenter);

    // Drawn twice, 12 wide and then 6, which leaves a dark edge of 3 on both sides. string() moves
    // the upper end sideways.
    for (const auto& [color, width] : { std::pair(c.coral.edge, 12), { c.coral.light, 6 } }) {
        painter.setPen(QPen(color, width, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(head, head + QPointF(string(), -56));
    }
    painter.setPen(Qt::NoPen);
    paintPin(painter, head, pin());
}
