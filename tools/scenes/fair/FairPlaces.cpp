/*
 * Paints the parts that the places share: the table's edge, rows of ornaments along it, and ropes.
 * A painter finishes its view first, then calls tableEdge, which covers everything from tableAt
 * down, and only then decorates the edge, often through along.
 */
#include "tools/scenes/fair/FairPlaces.h"

QRectF across(double top, double foot) { return { fairArea.x(), top, fairArea.width(), foot - top }; }

void tableEdge(Scene& s, Colour frame)
{
    s.shadow(540, tableAt + 4, 2600, 70, .5);
    s.fill(across(tableAt, fairArea.bottom()), { darker(frame, 210) });
    s.fill(across(tableAt + 5, fairArea.bottom()), { lighter(frame, 124), lighter(frame, 118) });
}

void along(const std::function<void(double x, int i)>& paint, double step)
{
    // One step more than fits on each side, so the row runs past both ends: a step of 150 gives 13
    // calls, from -360 to 1440.
    const int half = int(fairArea.width() / 2 / step) + 1;
    for (int i = -half; i <= half; ++i)
        paint(540 + i * step, i + half);
}

void rope(Scene& s, const QPainterPath& path, double width, Colour colour, Colour stripe)
{
    s.line(path.translated(0, width * .4), width, clear(0x2A1030, .3));
    s.line(path, width, QColor(darker(colour, 190)));
    s.line(path, width * .78, QColor(colour));
    // One stripe for every 1.1 widths: a length of 250 at width 22 gives 10.
    const int turns = int(path.length() / width / 1.1);
    for (int i = 0; i < turns; ++i) {
        const double share = (i + .5) / turns;
        s.painter.save();
        s.painter.translate(path.pointAtPercent(share));
        // Path angles count anticlockwise but the painter turns clockwise, hence the minus.
        s.painter.rotate(-path.angleAtPercent(share));
        QPainterPath turn({ -width * .22, width * .34 });
        turn.quadTo(-width * .02, 0, width * .22, -width * .34);
        s.line(turn, width * .2, QColor(stripe));
        s.painter.restore();
    }
}
