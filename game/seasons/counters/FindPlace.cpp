/*
 * Paints a small setting chosen by the board: a nest, a pegboard, a spotlight or, for all other
 * boards, an arched hollow with a sill. Being lit changes only the hollow, which gains rays, and
 * the spotlight, which grows stronger. Each is built from back to front, so the order of the calls
 * decides what covers what.
 */
#include "game/seasons/counters/FindPlace.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(FindPlace)

static void glow(QPainter& painter, const QRectF& rect, const QColor& colour)
{
    QRadialGradient light(rect.center(), rect.width() / 2);
    light.setColorAt(0, colour);
    // It fades to the same colour without opacity, so the hue stays, and the corners beyond the
    // radius remain clear.
    light.setColorAt(1, paint::faint(colour, 0));
    painter.fillRect(rect, light);
}

static void sill(QPainter& painter, const QRectF& rect, const UiRamp& ramp)
{
    const QRectF board(rect.x(), rect.bottom() - 34, rect.width(), 34);
    paint::box(painter, board, 12, ramp.edge);
    // 3 are left at the top and 9 at the foot, so the edge colour looks like the front of a thick
    // board.
    const QRectF face = board.adjusted(4, 3, -4, -9);
    paint::box(painter, face, 9, paint::down(face, { { 0, ramp.light }, { 1, ramp.base } }));
}

static void hollow(QPainter& painter, const QRectF& rect, bool isLit)
{
    const auto& c = palette();
    const QRectF room = rect.adjusted(14, 11, -14, -16);
    // The arch is a half circle as wide as the room, on straight sides. A rect 128 wide leaves a
    // room of 100, so the curve starts 50 below its top. The sweep of -180 goes clockwise from the
    // left over the top.
    const double round = room.width() / 2;
    QPainterPath arch(room.bottomLeft());
    arch.lineTo(room.x(), room.y() + round);
    arch.arcTo({ room.x(), room.y(), room.width(), 2 * round }, 180, -180);
    arch.lineTo(room.bottomRight());
    // A stroke lies half outside the path, and the fill hides the inner half. What stays is a
    // light band of 6 with 5 of ink around it: 11 in all, just the room's distance from the top.
    painter.strokePath(arch, QPen(c.ink, 22));
    painter.strokePath(arch, QPen(c.sunLow, 12));
    painter.fillPath(arch, paint::down(room, { { 0, c.ink }, { 1, c.bark.lighter(135) } }));
    painter.setClipPath(arch);
    glow(painter, paint::square(room.center() + QPointF(0, room.height() * .14), room.width() * 1.3),
        paint::faint(c.sunFoot, .6));
    if (isLit)
        paint::icon(
            painter, paint::square(room.center() + QPointF(0, room.height() * .14), room.height() * 1.2), "rays");
    // The sill is wider than the arch and would be cut off by the clip.
    painter.setClipping(false);
    sill(painter, rect, { c.lamp, c.cream.lip, c.ink, c.ink });
}

static void nest(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const QRectF bowl(rect.x() + 6, rect.bottom() - rect.height() * .36, rect.width() - 12, rect.height() * .36);
    paint::ground(painter, bowl.adjusted(0, bowl.height() * .7, 0, bowl.height() * .1));
    QPainterPath twigs;
    twigs.moveTo(bowl.topLeft());
    twigs.cubicTo(bowl.bottomLeft(), bowl.bottomRight(), bowl.topRight());
    // The rim sags to three tenths of the bowl's height, half as deep as its control point. The
    // curve below reaches three quarters, so the shadow that starts at seven tenths lies under the
    // foot.
    twigs.quadTo(bowl.center() + QPointF(0, bowl.height() * .1), bowl.topLeft());
    painter.strokePath(twigs, QPen(c.ink, 8, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.fillPath(twigs, paint::down(bowl, { { 0, c.woodLight }, { 1, c.bark } }));
    painter.setClipPath(twigs);
    // Dividing by 13 puts the first and last of 14 twigs at the two ends of the bowl. They lean
    // left and right in turn and so cross; the clip trims what sticks out.
    for (int i = 0; i < 14; ++i) {
        const double x = bowl.x() + bowl.width() * i / 13, lean = i % 2 ? 26 : -26;
        painter.setPen(QPen(i % 3 ? c.wood : c.sunLow, 5, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(QPointF(x - lean, bowl.y()), QPointF(x + lean, bowl.bottom()));
    }
    painter.setPen(Qt::NoPen);
    painter.setClipping(false);
}

static void peg(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const QRectF board = rect.adjusted(5, 8, -5, -4);
    paint::shadow(painter, board, 26, 6, 14);
    paint::slab(painter, board, 26, c.coral.edge, c.sand, c.sandFoot);
    // Holes every 34; the limits keep them off the right and lower edge. 4.5 is half of 9, so each
    // is round.
    for (double y = board.y() + 28; y < board.bottom() - 20; y += 34)
        for (double x = board.x() + 26; x < board.right() - 16; x += 34)
            paint::box(painter, paint::square({ x, y }, 9), 4.5, paint::faint(c.bark, .5));
    const QPointF hook(board.center().x(), board.y() + 22);
    paint::box(painter, paint::square(hook, 26), 13, c.steel.edge);
    paint::box(painter, paint::square(hook - QPointF(2, 3), 16), 8, c.steel.light);
}

static void spotlight(QPainter& painter, const QRectF& rect, bool isLit)
{
    const auto& c = palette();
    // Scales all opacities alike: unlit, the top of the beam falls from .85 to about .47.
    const double light = isLit ? 1 : .55;
    QPainterPath beam(QPointF(rect.center().x() - 14, rect.y()));
    beam.lineTo(rect.center().x() + 14, rect.y());
    // The beam ends 22 above the bottom, which is the middle of the pool of light, 44 high. The
    // pool covers its straight end, and the lamp, drawn last, covers the top.
    beam.lineTo(rect.right() - 4, rect.bottom() - 22);
    beam.lineTo(rect.x() + 4, rect.bottom() - 22);
    painter.fillPath(beam,
        paint::down(rect, { { 0, paint::faint(c.sunTop, .85 * light) }, { 1, paint::faint(c.sunTop, .2 * light) } }));
    const QRectF floor(rect.x() + 4, rect.bottom() - 44, rect.width() - 8, 44);
    painter.setBrush(paint::faint(c.sunTop, .8 * light));
    painter.drawEllipse(floor);
    painter.setBrush(c.night);
    painter.drawEllipse(paint::square({ rect.center().x(), rect.y() + 4 }, 34));
}

void FindPlace::paint(QPainter& painter, const QRectF& rect) const
{
    switch (MergeLevelType(board())) {
    case MergeLevelType::dungeon3:
        return nest(painter, rect);
    case MergeLevelType::dungeon4:
        return peg(painter, rect);
    case MergeLevelType::dungeon5:
        return spotlight(painter, rect, isLit());
    default:
        return hollow(painter, rect, isLit());
    }
}
