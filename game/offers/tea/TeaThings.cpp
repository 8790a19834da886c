/*
 * Paints the tea room and the things in it from simple shapes and gradients. What is painted later
 * covers what came before, so the calls run from back to front: shadow, dark rim, then the metal
 * or china set a little further in. Gold and silver things share oval() and rod(), and their shine
 * comes from gold() and silver(), which stretch it over the rect they are given. TeaRoom paints
 * the wall first and then, from table() downwards, either a floor or a laid table.
 */
#include "game/offers/tea/TeaThings.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(TeaRoom)
REGISTER(TeaLedge)
REGISTER(TeaStand)
REGISTER(TeaPlate)
REGISTER(TeaTray)
REGISTER(TeaCover)
REGISTER(TeaTrolley)

// ---- The room

TeaRoom::TeaRoom(QQuickItem* parent) : UiBackdrop(parent)
{
    SetColor(palette().teaRoom);
    SetFoot(palette().teaRoomFoot);
    SetRays(.42);
    SetGlow(.8);
}

static QPolygonF hem(const QRectF& cloth, double step, double depth) // bows along its foot
{
    QPainterPath lace(cloth.topLeft());
    lace.lineTo(cloth.topRight());
    lace.lineTo(cloth.bottomRight());
    // Runs from right to left, one curve for each bow. Such a curve gets only half way to its
    // control point, so a depth of 66 hangs 33 below the cloth. The 1 to spare keeps a rounding
    // remainder at the left edge from adding another bow.
    for (double x = cloth.right(); x > cloth.left() + 1; x -= step)
        lace.quadTo(x - step / 2, cloth.bottom() + depth, x - step, cloth.bottom());
    return lace.toFillPolygon();
}

static void paintTable(QPainter& painter, const QRectF& table)
{
    const auto& colours = palette();
    // Begins 6 higher than the cloth that is laid over it, which leaves a coloured edge along the
    // top.
    painter.fillRect(table.adjusted(0, -6, 0, 0), colours.coral.edge.lighter(150));
    painter.fillRect(table,
        paint::down(table, { { 0, colours.awningMilk }, { .3, colours.paper }, { 1, colours.paper.darker(118) } }));
    // A fold every 118, and one more for the rest: a width of 1000 gives 8 + 1 = 9, the last one
    // starting at 934.
    const int folds = int(table.width() / 118) + 1;
    for (int i = 0; i < folds; ++i) {
        const QRectF fold(table.x() + i * 118 - 10, table.y(), 70, table.height());
        QColor shade = colours.wood;
        QLinearGradient soft(fold.topLeft(), fold.topRight());
        // Clear at both sides and darkest in the middle, so the fold shows no hard edge.
        for (const auto& [place, strength] : { std::pair(0., 0.), { .5, .18 }, { 1., 0. } }) {
            shade.setAlphaF(strength);
            soft.setColorAt(place, shade);
        }
        painter.fillRect(fold, soft);
    }
    // The number of bows is rounded first and the step then stretched to fit, so that only whole
    // bows hang there: 1000 / 90 gives 11 bows, each about 90.9 wide.
    const int bows = qRound(table.width() / 90);
    const double step = table.width() / bows;
    const QRectF lace(table.x(), table.y() + 4, table.width(), 88);
    painter.setPen(QPen(colours.coral.light.darker(112), 6));
    painter.setBrush(paint::down(lace, { { 0, Qt::white }, { 1, colours.awningMilk } }));
    painter.drawPolygon(hem(lace, step, 66));
    // With a radius of 9 a box of 18 is a round dot. The half step puts it at the middle of its
    // bow.
    for (int i = 0; i < bows; ++i)
        paint::box(
            painter, paint::square({ lace.x() + (i + .5) * step, lace.bottom() + 10 }, 18), 9, colours.coral.light);
}

static void paintFloor(QPainter& painter, const QRectF& floor)
{
    const auto& colours = palette();
    painter.fillRect(floor, paint::down(floor, { { 0, colours.woodLight }, { 1, colours.wood } }));
    const QRectF board(floor.x(), floor.y() - 44, floor.width(), 44);
    painter.fillRect(board, paint::down(board, { { 0, Qt::white }, { .8, colours.paper }, { 1, colours.line } }));
    QColor gap = colours.bark;
    gap.setAlphaF(.35);
    // The step grows after each gap, so the boards look wider the nearer they are: the gaps lie
    // 40, 100, 190 and 310 below the top of the floor.
    for (double y = floor.y() + 40, step = 60; y < floor.bottom(); y += step, step += 30)
        painter.fillRect(QRectF(floor.x(), y, floor.width(), 4), gap);
}

void TeaRoom::paint(QPainter& painter, const QRectF& rect) const
{
    UiBackdrop::paint(painter, rect);
    painter.setRenderHint(QPainter::Antialiasing, false); // the stripes are straight: smoothing would only take longer
    constexpr double stripe = 62, step = 126;
    // Counts back from the centre so that one stripe always stands in the middle. For a rect from
    // 0 to 1000, 469 mod 126 is 91, and one step less gives -35; from there a stripe comes to
    // stand at 469 to 531. The step less also fills the left edge.
    for (double x = std::fmod(rect.center().x() - stripe / 2, step) - step; x < rect.right(); x += step)
        painter.fillRect(QRectF(x, rect.y(), stripe, table()), QColor(255, 255, 255, 22));
    painter.setRenderHint(QPainter::Antialiasing);
    const QRectF below(rect.x(), table(), rect.width(), rect.bottom() - table());
    if (bare())
        paintFloor(painter, below);
    else
        paintTable(painter, below);
}

// ---- Things of metal

static void oval(QPainter& painter, const QRectF& rect, const QBrush& fill)
{
    // The rings and handles leave a wide pen in the painter, which would otherwise run around the
    // next oval.
    painter.setPen(Qt::NoPen);
    painter.setBrush(fill);
    painter.drawEllipse(rect);
}

// The brightest place is at .35 of the width, so the light seems to come from the left. The
// gradient lies where rect lies, not where the shape is: a caller can widen or narrow the rect to
// shift the shine.
static QLinearGradient across(const QRectF& rect, const QColor& side, const QColor& light, const QColor& far)
{
    QLinearGradient shine(rect.topLeft(), rect.topRight());
    shine.setStops({ { 0, side }, { .35, light }, { 1, far } });
    return shine;
}
static QBrush gold(const QRectF& rect)
{
    const auto& honey = palette().honey;
    return across(rect, honey.lip, palette().sunTop, honey.lip.lighter(108));
}
static QBrush silver(const QRectF& rect)
{
    const auto& linen = palette().linenFold;
    return across(rect, linen.darker(116), Qt::white, linen.darker(108));
}
static QColor goldRim() { return palette().honey.edge.darker(118); }

static void rod(QPainter& painter, const QRectF& rect) // a golden rod
{
    // Half of the shorter side makes round ends whether the rod stands or lies: 16 for a post 32
    // wide, 5 for a rail 10 high. The rim's radius grows by the same 4 as its sides, so it is
    // equally thick around the ends.
    const double round = std::min(rect.width(), rect.height()) / 2;
    paint::box(painter, rect.adjusted(-4, -4, 4, 4), round + 4, goldRim());
    paint::box(painter, rect, round, gold(rect));
}

static void goldOval(QPainter& painter, const QRectF& rect)
{
    // The rim shows 3 above but 6 below, which gives the oval some thickness towards the viewer.
    oval(painter, rect.adjusted(-4, -3, 4, 6), goldRim());
    oval(painter, rect, gold(rect));
}

void TeaLedge::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 28, 10, 20, .6);
    paint::slab(painter, rect, 28, palette().bark, palette().woodLight.lighter(112), palette().wood, 5, 10);
}

void TeaStand::paint(QPainter& painter, const QRectF& rect) const
{
    const double middle = rect.center().x();
    const QRectF foot(rect.x() + 5, rect.bottom() - 76, rect.width() - 10, 74);
    paint::ground(painter, foot.adjusted(-50, 20, 50, 36), .5);
    const QRectF ring = paint::square({ middle, rect.y() + 73 }, 112);
    painter.setBrush(Qt::NoBrush);
    // The same ring is drawn twice, 34 wide in the dark colour and then 24 wide in gold, so 5 of
    // the rim stay on either side. Half of the golden pen, 12, lies outside the ring, and the
    // gradient is widened by as much.
    for (const auto& [width, colour] :
        { std::pair(34., QBrush(goldRim())), { 24., gold(ring.adjusted(-12, 0, 12, 0)) } }) {
        painter.setPen(QPen(colour, width));
        painter.drawEllipse(ring);
    }
    // The rod runs on to the middle of the foot. The collar and the foot come after it and hide
    // its two ends.
    rod(painter, { middle - 16, ring.bottom() + 10, 32, foot.center().y() - ring.bottom() - 10 });
    goldOval(painter, { middle - 32, ring.bottom() + 8, 64, 28 });
    goldOval(painter, foot);
}

void TeaPlate::paint(QPainter& painter, const QRectF& rect) const
{
    paint::ground(painter, rect.adjusted(0, 44, 0, 30), .45);
    oval(painter, rect, goldRim());
    const QRectF rim = rect.adjusted(4, 0, -4, -8), china = rect.adjusted(16, 0, -16, -20);
    oval(painter, rim, gold(rim));
    oval(painter, china, paint::down(china, { { 0, palette().linen }, { 1, Qt::white } }));

    const QPointF middle = china.center();
    QPolygonF doily;
    constexpr int points = 72;
    for (int i = 0; i < points; ++i) {
        // 72 points stand 5 degrees apart, and every second one is drawn in to .95, which makes 36
        // small teeth.
        const double angle = i * 2 * M_PI / points, far = i % 2 ? .95 : 1;
        doily << middle + QPointF(std::cos(angle) * (china.width() / 2 - 38), std::sin(angle) * 34) * far;
    }
    // The last oval() left the painter without a pen, so the doily gets no outline.
    painter.setBrush(ramp().pale(.76));
    painter.drawPolygon(doily);
    oval(painter, QRectF(china.x() + 60, middle.y() - 24, china.width() - 120, 48), QColor(255, 255, 255, 140));
}

void TeaTray::paint(QPainter& painter, const QRectF& rect) const
{
    const QColor rim = palette().linenRim;
    paint::ground(painter, rect.adjusted(-20, 90, 20, 36), .5);
    for (const double x : { rect.x() + 36, rect.right() - 36 }) {
        painter.setBrush(Qt::NoBrush);
        // Starts from a square without size and widens it around its middle to 60 by 92.
        const QRectF handle = paint::square({ x, rect.center().y() - 10 }, 0).adjusted(-30, -46, 30, 46);
        for (const auto& [width, colour] :
            { std::pair(26., QBrush(rim)), { 16., silver(handle.adjusted(-8, 0, 8, 0)) } }) {
            painter.setPen(QPen(colour, width));
            painter.drawEllipse(handle);
        }
    }
    // The tray begins 40 from the side, while a handle reaches from 6 to 66. Painted after the
    // handles, it hides their inner part, and they seem to be fixed behind it.
    const QRectF tray = rect.adjusted(40, 0, -40, 0), edge = tray.adjusted(5, 0, -5, -14),
                 base = tray.adjusted(34, 12, -34, -34);
    oval(painter, tray, rim);
    oval(painter, edge, silver(edge));
    oval(painter, base, paint::down(base, { { 0, palette().linenFold }, { 1, palette().linen } }));
}

void TeaCover::paint(QPainter& painter, const QRectF& rect) const
{
    const QColor rim = palette().linenRim;
    const double middle = rect.center().x(), foot = rect.height() * .16, top = rect.y() + rect.height() * .16;
    const QRectF knob = paint::square({ middle, rect.y() + rect.height() * .1 }, rect.height() * .18);
    oval(painter, knob.adjusted(-4, -4, 4, 4), rim);
    oval(painter, knob, silver(knob));

    // The curve climbs only three quarters of the way to its control points, so these lie higher
    // than the crown is meant to be. With a height of 100 from y = 0 they are at 0 and low is at
    // 92, which puts the crown at 23. The inset draws in the sides and the top but leaves low
    // alone, so bell(5) over bell(0) keeps a dark rim there.
    const auto bell = [&](double inset) {
        const double left = rect.x() + rect.width() * .04 + inset, right = rect.right() - rect.width() * .04 - inset,
                     low = rect.bottom() - foot / 2;
        QPainterPath path({ left, low });
        path.cubicTo(left, top - foot + inset, right, top - foot + inset, right, low);
        path.quadTo(middle, low + foot, left, low);
        return path;
    };
    painter.setPen(Qt::NoPen);
    painter.fillPath(bell(0), rim);
    painter.fillPath(bell(5), silver(rect.adjusted(30, 0, -30, 0)));
    const QRectF band(rect.x(), rect.bottom() - foot, rect.width(), foot * .62);
    paint::box(painter, band, band.height() / 2, rim);
    paint::box(painter, band.adjusted(5, 4, -5, -6), band.height() / 2, silver(band));
    QPainterPath shine; // a window mirrored in the silver
    shine.addEllipse(
        QRectF(rect.x() + rect.width() * .2, top + rect.height() * .16, rect.width() * .13, rect.height() * .3));
    painter.fillPath(shine, QColor(255, 255, 255, 170));
}

void TeaTrolley::paint(QPainter& painter, const QRectF& rect) const
{
    const double wheel = 130;
    paint::ground(painter, { rect.x() - 20, rect.bottom() - 40, rect.width() + 40, 76 }, .55);
    // A post is 32 wide, so 60 and 92 put its middle 76 from either side, right above the wheels.
    // It ends 20 below the top of the tyre, which is painted later and covers the end.
    for (const double x : { rect.x() + 60, rect.right() - 92 })
        rod(painter, { x, rect.y() + 20, 32, rect.height() - wheel });
    for (const double x : { rect.x() + 76, rect.right() - 76 }) {
        const QRectF tyre = paint::square({ x, rect.bottom() - wheel / 2 }, wheel);
        oval(painter, tyre, palette().bark.darker(130));
        oval(painter, tyre.adjusted(14, 14, -14, -14), goldRim());
        oval(painter, tyre.adjusted(19, 19, -19, -19), gold(tyre));
        oval(painter, paint::square(tyre.center(), 34), goldRim());
    }
    // The boards come last because the posts pass behind both of them.
    for (const double y : { rect.y(), rect.y() + shelf() }) {
        const QRectF board(rect.x(), y, rect.width(), 76);
        paint::shadow(painter, board, 30, 10, 20, .5);
        paint::slab(painter, board, 30, palette().bark, palette().woodLight.lighter(112), palette().wood, 6, 12);
        rod(painter, { board.x() + 24, board.y() + 14, board.width() - 48, 10 });
    }
}
