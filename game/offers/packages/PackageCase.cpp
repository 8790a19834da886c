/*
 * Paints one part of a case at a time: the body, the open lid with what it holds, the two clasps
 * or the shut cover. `kind` picks a row of colours, radii and functions in `looks`, and `paint`
 * hands it to shared helpers: `half` draws an outer shell that a skin fills, `hollow` an inside
 * that the lid's lining fills. Skins and linings may paint past the edges, because both helpers
 * clip first and restore the painter afterwards. Later strokes cover earlier ones, so the order of
 * calls is part of the picture.
 */
#include "game/offers/packages/PackageCase.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PackageCase)

using paint::faint;

namespace {
struct Form { // the outline of a half: its corners may be rounder on one side
    QRectF rect;
    double top, foot;

    // Runs clockwise from the left side, and arcTo adds the straight sides between the corners.
    // Radii shrink with the inset, so that inner outlines stay parallel to the outer one: a radius
    // of 84 at inset 20 becomes 64, in a box of 128. The floor of 1 keeps the box from vanishing
    // when the inset exceeds the radius.
    QPainterPath Path(double inset = 0) const
    {
        const QRectF in = rect.adjusted(inset, inset, -inset, -inset);
        const double over = 2 * std::max(top - inset, 1.), under = 2 * std::max(foot - inset, 1.);
        QPainterPath path(in.topLeft() + QPointF(0, over / 2));
        path.arcTo({ in.topLeft(), QSizeF(over, over) }, 180, -90);
        path.arcTo({ in.right() - over, in.y(), over, over }, 90, -90);
        path.arcTo({ in.right() - under, in.bottom() - under, under, under }, 0, -90);
        path.arcTo({ in.x(), in.bottom() - under, under, under }, 270, -90);
        path.closeSubpath();
        return path;
    }
};
}

using Skin = void (*)(QPainter&, const Form&, const UiRamp&); // fills a half; what lies outside of it is clipped away
using Fitting = void (*)(QPainter&, const QRectF&);

// ---- Patterns

// Lines side by side, `step` from one to the next. A gradient draws all at once: one by one takes ten times as long.
static void lines(QPainter& painter, const QRectF& rect, const QColor& colour, double wide, const QPointF& step)
{
    // One repeat of the gradient spans `step`, with the line in its middle and edges that fade
    // over 2 units. For 4 wide and a step of 12 the stops are .25, .42, .58 and .75. They stay in
    // order only if `wide` is at least 2 and at most 2 less than the length of `step`.
    const double whole = std::hypot(step.x(), step.y()), half = wide / whole / 2, soft = 1 / whole;
    QLinearGradient across(rect.topLeft(), rect.topLeft() + step);
    across.setSpread(QGradient::RepeatSpread);
    const QColor none = faint(colour, 0);
    across.setStops({ { 0, none }, { .5 - half - soft, none }, { .5 - half + soft, colour },
        { .5 + half - soft, colour }, { .5 + half + soft, none }, { 1, none } });
    painter.fillRect(rect, across);
}

static void stripes(QPainter& painter, const QRectF& rect, const QColor& colour, double wide, double step, bool upright)
{
    lines(painter, rect, colour, wide, upright ? QPointF(step, 0) : QPointF(0, step));
}

static void lattice(QPainter& painter, const QRectF& rect, const QColor& colour, double wide, double step)
{
    // Each pass runs along one diagonal. The diamonds are `step` wide and high, while the lines
    // themselves lie closer, at `step` / 1.41: 98 gives about 69.
    for (int way : { 1, -1 })
        lines(painter, rect, colour, wide, { step / 2, way * step / 2 });
}

static void dots(QPainter& painter, const QRectF& rect, const QColor& colour, double across, double step)
{
    // Odd rows start half a step further right: with a step of 82, even rows have dots at 41 and
    // 123, odd ones at 82 and 164. Dots at the edge may hang over it, and the caller's clip cuts
    // them.
    for (int row = 0; row * step < rect.height(); ++row)
        for (double x = (row % 2 ? 1 : .5) * step; x < rect.width(); x += step)
            paint::box(painter, paint::square(rect.topLeft() + QPointF(x, (row + .5) * step), across), across, colour);
}

static void outline(QPainter& painter, const QPainterPath& path, const QPen& pen) { painter.strokePath(path, pen); }

// ---- What a case is made of

static void leather(QPainter& painter, const Form& form, const UiRamp&)
{
    QPen thread(faint(palette().lamp, .75), 5, Qt::SolidLine, Qt::FlatCap);
    // Dashes count in pen widths, so these are 20 long with gaps of 15. The flat cap matters, as a
    // square one would lengthen each dash into its gaps.
    thread.setDashPattern({ 4, 3 });
    outline(painter, form.Path(20), thread);
}

static void canvas(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    for (bool upright : { true, false })
        stripes(painter, form.rect, faint(ramp.edge, .12), 4, 12, upright);
    // The seam comes last, or the weave would run over it.
    leather(painter, form, ramp);
}

static void satin(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    stripes(painter, form.rect, faint(palette().milk, .6), 46, 92, true);
    // Both strokes follow one path, so 3 of the darker colour stay visible on each side of the
    // bright line.
    outline(painter, form.Path(16), QPen(ramp.lip, 10));
    outline(painter, form.Path(16), QPen(palette().sunTop, 4));
}

static void wicker(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    constexpr double wide = 76, high = 30;
    const QRectF& rect = form.rect;
    painter.fillRect(rect, ramp.edge);
    int row = 0;
    // Odd rows begin half a strand to the left, outside the rect, so that the joints alternate as
    // in a brick wall. Strands leave 4 free on each side of a joint or row in total, where the
    // dark fill shows through.
    for (double y = rect.y(); y < rect.bottom(); y += high, ++row)
        for (double x = rect.x() - (row % 2 ? wide / 2 : 0); x < rect.right(); x += wide) {
            const QRectF strand(x + 2, y + 2, wide - 4, high - 4);
            paint::box(painter, strand, high / 2, ramp.base);
            paint::box(painter, strand.adjusted(5, 3, -5, -11), high / 2, ramp.light);
        }
    // The rim is drawn after the strands because it hides their cut ends.
    outline(painter, form.Path(12), QPen(ramp.edge, 32));
    outline(painter, form.Path(10), QPen(ramp.base, 22));
    outline(painter, form.Path(6), QPen(ramp.light, 6));
}

static void planks(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    constexpr double high = 112;
    for (double y = form.rect.y(); y < form.rect.bottom(); y += high) {
        const QRectF plank(form.rect.x(), y, form.rect.width(), high - 7);
        // The dark strip is 7 higher than the plank on top of it and shows below as the gap to the
        // next one.
        painter.fillRect(plank.adjusted(0, 0, 0, 7), ramp.edge);
        painter.fillRect(plank, paint::down(plank, { { 0, ramp.light }, { .14, ramp.base }, { 1, ramp.lip } }));
        // One number sets both place and height of a grain line, which staggers them: .3 lies 120
        // in and 34 down, .78 lies 312 in and 87 down.
        for (double grain : { .3, .52, .78 })
            painter.fillRect(
                QRectF(plank.x() + 400 * grain, y + high * grain, plank.width() * .6, 3), faint(ramp.edge, .3));
        for (double x : { plank.x() + 26, plank.right() - 26 })
            paint::box(painter, paint::square({ x, plank.center().y() }, 14), 7, ramp.edge);
    }
}

static void steel(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    for (double y : { .3, .5, .7 }) { // pressed ribs
        const QRectF rib(form.rect.x() + 70, form.rect.y() + form.rect.height() * y, form.rect.width() - 140, 18);
        paint::box(painter, rib, 9, ramp.lip);
        // Only the lowest 6 of the rib's 18 are lightened, which makes it look pressed in.
        paint::box(painter, rib.adjusted(0, 12, 0, 0), 3, faint(palette().milk, .4));
    }
    for (double x = form.rect.x() + 96; x < form.rect.right() - 80; x += 112)
        for (double y : { form.rect.y() + 27, form.rect.bottom() - 27 }) {
            paint::box(painter, paint::square({ x, y }, 20), 10, ramp.edge);
            // Smaller and moved up and to the left, so that more of the dark rivet shows at its
            // lower right.
            paint::box(painter, paint::square({ x - 1, y - 2 }, 13), 7, palette().grey.light);
        }
}

static void enamel(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    dots(painter, form.rect, faint(palette().milk, .6), 30, 82);
    outline(painter, form.Path(14), QPen(ramp.lip, 14));
    // The milk line covers insets 9 to 17 of a darker one from 7 to 21, which leaves 2 of it
    // outside and 4 inside.
    outline(painter, form.Path(13), QPen(palette().milk, 8));
}

static void ribbed(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    for (double inset : { 18., 34. }) {
        outline(painter, form.Path(inset), QPen(faint(ramp.edge, .7), 7));
        // At inset 18 the dark line ends at 21.5, just where the light one begins (23 - 1.5):
        // together they read as one raised rib.
        outline(painter, form.Path(inset + 5), QPen(faint(ramp.light, .7), 3));
    }
}

static void cardboard(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    stripes(painter, form.rect, faint(ramp.lip, .3), 4, 22, false);
    const QRectF tape(form.rect.center().x() - 62, form.rect.y(), 124, form.rect.height());
    painter.fillRect(tape, faint(palette().milk, .6));
}

// ---- What the lid is lined with

static void gingham(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    // Where the see-through stripes cross they add up, two layers of .3 covering .51, and give the
    // cloth its third, darkest tone.
    for (bool upright : { true, false })
        stripes(painter, form.rect, faint(ramp.base, .3), 30, 62, upright);
}

static void ticking(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    stripes(painter, form.rect, faint(ramp.base, .4), 34, 86, true);
    // The pattern starts at the rect's left edge, so moving that by 43, half a step, puts the thin
    // line midway between two wide ones.
    stripes(painter, form.rect.adjusted(43, 0, 0, 0), faint(ramp.lip, .4), 5, 86, true);
}

static void quilt(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    painter.fillRect(form.rect, faint(ramp.light, .75));
    lattice(painter, form.rect, faint(ramp.lip, .6), 5, 98);
    // A pale copy 5 lower gives each seam a lit edge.
    lattice(painter, form.rect.translated(0, 5), faint(palette().milk, .6), 3, 98);
}

static void pegboard(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    painter.fillRect(form.rect, faint(ramp.light, .5));
    dots(painter, form.rect, faint(ramp.edge, .5), 13, 54);
}

static void net(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    painter.fillRect(form.rect, faint(ramp.light, .6));
    lattice(painter, form.rect, faint(palette().milk, .8), 6, 62);
}

static void boards(QPainter& painter, const Form& form, const UiRamp&)
{
    painter.fillRect(form.rect, palette().oddCell);
    stripes(painter, form.rect, palette().shelfRim, 6, 124, true);
}

static void confetti(QPainter& painter, const Form& form, const UiRamp& ramp)
{
    dots(painter, form.rect, faint(ramp.base, .5), 24, 76);
}

// ---- What keeps the lid shut

static const UiRamp& brass() { return palette().honey; }

static void plate(QPainter& painter, const QRectF& rect, double radius, const UiRamp& metal)
{
    // The face leaves 4 of the edge colour above but 8 below, so that the metal seems thick.
    // `radius` has to be larger than 4 for the face to keep round corners.
    const QRectF face = rect.adjusted(5, 4, -5, -8);
    paint::box(painter, rect, radius, metal.edge);
    paint::box(painter, face, radius - 4, paint::down(face, { { 0, metal.light }, { 1, metal.base } }));
}

static void lock(QPainter& painter, const QRectF& rect)
{
    plate(painter, rect, 20, brass());
    paint::box(painter, QRectF(rect.center().x() - 12, rect.y() + 38, 24, 42), 12, brass().edge);
}

static void buckle(QPainter& painter, const QRectF& rect)
{
    const QRectF strap(rect.center().x() - 32, rect.y() - 8, 64, rect.height() + 16);
    paint::box(painter, strap, 14, palette().bark);
    paint::box(painter, strap.adjusted(4, 3, -4, -8), 11, palette().wood);
    const QRectF frame = rect.adjusted(8, 28, -8, -28);
    QPainterPath ring;
    ring.addRoundedRect(frame, 12, 12);
    // The tongue belongs to the same path as the frame, so that each stroke covers both and no
    // dark edge is left where they meet.
    ring.moveTo(frame.center());
    ring.lineTo(frame.right(), frame.center().y());
    outline(painter, ring, QPen(brass().edge, 20));
    outline(painter, ring, QPen(brass().light, 10));
}

static void bow(QPainter& painter, const QRectF& rect)
{
    paint::icon(painter, paint::square(rect.center(), 140), "1f380");
}

static void hasp(QPainter& painter, const QRectF& rect)
{
    plate(painter, rect.adjusted(6, 0, -6, 0), 16, palette().grey);
    paint::box(painter, QRectF(rect.x() + 24, rect.center().y() - 6, rect.width() - 48, 18), 9, palette().grey.edge);
}

static void rope(QPainter& painter, const QPainterPath& path)
{
    outline(painter, path, QPen(palette().bark, 28, Qt::SolidLine, Qt::RoundCap));
    outline(painter, path, QPen(palette().sunLow, 20, Qt::SolidLine, Qt::RoundCap));
    QPen twist(palette().woodLight, 20, Qt::SolidLine, Qt::FlatCap);
    // At a width of 20 these are marks of 5 with gaps of 13. Round caps, as on the strokes below,
    // would add 10 at each end and close the gaps.
    twist.setDashPattern({ .25, .65 });
    outline(painter, path, twist);
}

static void peg(QPainter& painter, const QRectF& rect)
{
    QPainterPath loop;
    loop.addEllipse(rect.adjusted(10, 18, -10, -18));
    rope(painter, loop);
    plate(painter, paint::square(rect.center(), 44), 22, palette().cream);
}

static void seal(QPainter& painter, const QRectF& rect)
{
    const auto& wax = palette().coral;
    for (const auto& [across, colour] : { std::pair(108., wax.edge), { 98., wax.base }, { 74., wax.lip } })
        paint::box(painter, paint::square(rect.center(), across), across / 2, colour);
    paint::icon(painter, paint::square(rect.center(), 56), "2b50");
}

// ---- How the case is carried

static void grip(QPainter& painter, const QRectF& rect, const UiRamp& ramp)
{
    painter.save();
    // Cuts off the top of the rounded bar, which starts 60 higher, and leaves a handle open at the
    // top. The margins of 20 at the sides and below leave room for the thick pen.
    painter.setClipRect(rect.adjusted(-20, 0, 20, 20), Qt::IntersectClip);
    const QRectF bar = rect.adjusted(20, -60, -20, -20);
    painter.setPen(QPen(ramp.edge, 40));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(bar, 38, 38);
    painter.setPen(QPen(paint::down(rect, { { 0, ramp.light }, { 1, ramp.lip } }), 28));
    painter.drawRoundedRect(bar, 38, 38);
    painter.restore();
    // Drawn after the restore, because the mounts reach 24 above the clip. Each is centred on one
    // side of the bar, 20 in from the rect, and covers its cut end.
    for (double x : { rect.x() - 10, rect.right() - 50 })
        plate(painter, { x, rect.y() - 24, 60, 52 }, 14, brass());
}

static UiRamp wood() { return { palette().sand, palette().woodLight, palette().wood, palette().bark }; }

static void leatherGrip(QPainter& painter, const QRectF& rect) { grip(painter, rect, wood()); }
static void steelGrip(QPainter& painter, const QRectF& rect) { grip(painter, rect, palette().grey); }

static void pouch(QPainter& painter, const QRectF& rect)
{
    const QRectF bag = rect.adjusted(-6, -50, 6, -2);
    plate(painter, bag, 46, wood());
    QPen thread(faint(palette().lamp, .9), 5, Qt::SolidLine, Qt::FlatCap);
    thread.setDashPattern({ 4, 3 });
    QPainterPath flap(bag.topLeft() + QPointF(20, 44));
    // A curve with one control point goes halfway to it: in a bag 156 high it runs from 44 down to
    // 78 and not to 112, and so passes under the stud.
    flap.quadTo(bag.center() + QPointF(0, 34), bag.topRight() + QPointF(-20, 44));
    outline(painter, flap, thread);
    plate(painter, paint::square(bag.center() + QPointF(0, 12), 50), 25, brass());
}

static void ropeGrip(QPainter& painter, const QRectF& rect)
{
    QPainterPath path(rect.topLeft());
    // The curve sinks to three quarters of its control points' depth: in a rect 108 high they lie
    // 128 down and the rope's middle 96, so it hangs within the rect.
    path.cubicTo(rect.bottomLeft() + QPointF(20, 20), rect.bottomRight() + QPointF(-20, 20), rect.topRight());
    rope(painter, path);
    for (const QPointF& knot : { rect.topLeft(), rect.topRight() })
        plate(painter, paint::square(knot, 54), 27, palette().cream);
}

static void address(QPainter& painter, const QRectF& rect) // in place of a handle: a parcel is sent, not carried
{
    const QRectF paper = rect.adjusted(-10, -46, 10, -8);
    paint::box(painter, paper, 12, palette().shelfRim);
    paint::box(painter, paper.adjusted(3, 3, -3, -5), 10, palette().cardTop);
    for (int line : { 0, 1, 2 })
        paint::box(painter, { paper.x() + 24, paper.y() + 34 + line * 30., 150. - line * 34, 9 }, 4, palette().hint);
    paint::icon(painter, { paper.right() - 104, paper.y() + 24, 88, 88 }, "1f4ee");
}

// ---- All cases

namespace {
struct Look {
    UiRamp ramp;
    Skin skin;
    double lid = 84, foot = 84; // radius of the corners above and below
    bool hasCorners;            // brass corners
    Fitting clasp, handle;
    Skin lining;
    UiRamp cloth; // the lining, and the pocket on it
    const char *photo, *beside;
};
}

static const Look& looks(int kind) // in the order of PackageCase::Kind
{
    const auto& p = palette();
    // Built at the first call, with copies of the colours as they are then. A new kind needs its
    // row at the same place as in the enum; the assert catches a wrong number of rows, but not a
    // wrong order.
    static const Look all[] {
        { p.teal, leather, 84, 84, true, lock, leatherGrip, gingham, p.coral, "chapter02_Skin", "1f302" },
        { p.green, canvas, 220, 150, false, buckle, pouch, ticking, p.honey, "chapter06_Skin", "1f302" },
        { p.rose, satin, 320, 200, false, bow, ropeGrip, quilt, p.rose, "chapter05_Skin", "1f452" },
        { wood(), wicker, 84, 110, false, buckle, leatherGrip, gingham, p.green, "chapter02_Skin", "1f956" },
        { p.coral, steel, 60, 60, false, hasp, steelGrip, pegboard, p.steel, "chapter04_Skin", "1f528" },
        { wood(), planks, 30, 30, false, peg, ropeGrip, boards, p.green, "chapter03_Skin", "1f33b" },
        { p.steel, planks, 150, 60, true, lock, ropeGrip, net, p.teal, "chapter08_Skin", "1f3a3" },
        { p.berry, ribbed, 320, 200, false, hasp, steelGrip, quilt, p.berry, "chapter07_Skin", "1f3ba" },
        { { p.oddCellFoot, p.oddCell, p.oddCellRim, p.wood }, cardboard, 24, 24, false, seal, address, confetti,
            p.coral, "chapter01_Skin", "1f302" },
        { p.blue, enamel, 130, 130, false, hasp, steelGrip, gingham, p.honey, "chapter01_Skin", "1f34e" },
    };
    static_assert(std::size(all) == PackageCase::KindCount);
    return all[kind];
}

static void half(QPainter& painter, const Form& form, const Look& look)
{
    const auto& ramp = look.ramp;
    painter.fillPath(form.Path(), ramp.edge);
    painter.save();
    // The clip lies 6 inside, so the edge colour filled above remains as a rim. IntersectClip
    // keeps a clip that the painter already has.
    painter.setClipPath(form.Path(6), Qt::IntersectClip);
    painter.fillRect(form.rect, paint::down(form.rect, { { 0, ramp.light }, { .35, ramp.base }, { 1, ramp.lip } }));
    look.skin(painter, form, ramp);
    // Light and shade go over the skin, so that its pattern is shaded along with the ground.
    painter.fillRect(form.rect,
        paint::down(form.rect,
            { { 0, faint(Qt::white, .25) }, { .15, faint(Qt::white, 0) }, { .7, faint(ramp.edge, 0) },
                { 1, faint(ramp.edge, .35) } }));
    painter.restore();
    // Needs the restore before it: the stroke reaches from about 0 to 6.5 inside the outline, and
    // the clip would cut away nearly all of it.
    outline(painter, form.Path(3), QPen(ramp.edge, 7));
}

static void corner(QPainter& painter, const QPointF& at, double right, double down)
{
    painter.save();
    painter.translate(at);
    // The shape is drawn for the upper left corner; a factor of -1 mirrors it, shine included, to
    // the right or to the foot.
    painter.scale(right, down);
    QPainterPath metal(QPointF(0, 126));
    metal.lineTo(0, 84);
    metal.quadTo(0, 0, 84, 0);
    metal.lineTo(126, 0);
    metal.quadTo(116, 116, 0, 126);
    QLinearGradient shine(0, 0, 110, 110);
    shine.setStops({ { 0, palette().sunTop }, { 1, brass().base } });
    painter.setPen(QPen(brass().edge, 6));
    painter.setBrush(shine);
    painter.drawPath(metal);
    paint::box(painter, paint::square({ 46, 46 }, 20), 10, brass().edge);
    painter.restore();
}

// The hollow of a half, darker towards its rim.
static void hollow(QPainter& painter, const Form& form, const UiRamp& ramp, const std::function<void()>& fill)
{
    painter.fillPath(form.Path(), ramp.edge);
    painter.save();
    painter.setClipPath(form.Path(6), Qt::IntersectClip);
    // The fill runs inside the clip and before the shade, which has to darken whatever it paints.
    fill();
    const QColor& shade = palette().shadow;
    painter.fillRect(form.rect,
        paint::down(form.rect,
            { { 0, faint(shade, .42) }, { .3, faint(shade, .05) }, { .7, faint(shade, 0) },
                { 1, faint(shade, .25) } }));
    painter.restore();
}

void PackageCase::PaintLid(QPainter& painter, const QRectF& rect) const
{
    const auto& look = looks(kind());
    half(painter, { rect, look.lid, 84 }, look);
    // The radius shrinks by the width of the rim to stay parallel to it: 84 gives 38. Below 66 the
    // floor of 20 takes over, as for a lid of 30, where the difference would be negative.
    const Form inside { rect.adjusted(46, 46, -46, -24), std::max(look.lid - 46, 20.), 44 };
    const QRectF& in = inside.rect;
    hollow(painter, inside, look.ramp, [&] {
        painter.fillRect(in, palette().awningMilk);
        look.lining(painter, inside, look.cloth);
    });
    if (look.hasCorners)
        for (bool right : { false, true })
            corner(painter, right ? rect.topRight() : rect.topLeft(), right ? -1 : 1, 1);

    painter.save();
    // From here to the matching restore, coordinates count from the photo's middle and tilt with
    // it.
    painter.translate(rect.topLeft() + QPointF(228, 268));
    painter.rotate(-7);
    const QRectF photo(-131, -168, 262, 336);
    paint::shadow(painter, photo, 14, 8, 18);
    paint::box(painter, photo, 14, palette().line);
    paint::box(painter, photo.adjusted(3, 3, -3, -3), 11, palette().cardTop);
    const QRectF view = photo.adjusted(16, 16, -16, -70);
    painter.save();
    painter.setClipRect(view, Qt::IntersectClip);
    // The picture is 560 high, but the view shows only 250 of it, starting 60 below its top. The
    // inner save and restore limit the clip to the picture, so that the caption under it isn't cut
    // off.
    paint::icon(painter, { view.center().x() - 140, view.y() - 60, 280, 560 }, look.photo);
    painter.restore();
    const paint::Lettering ink { .size = 36, .color = palette().coral.lip };
    const QRectF words(photo.x() + 12, view.bottom() + 6, photo.width() - 24, 58);
    paint::words(painter, words, paint::set(note(), ink, { words.width(), words.height(), 1 }), ink);
    painter.restore();

    const auto put = [&](const char* picture, QPointF middle, double side, double turn = 0) {
        painter.save();
        painter.translate(rect.topLeft() + middle);
        // The picture is centred on the moved origin, so it turns around its own middle.
        painter.rotate(turn);
        paint::icon(painter, paint::square({}, side), picture);
        painter.restore();
    };
    // Things further back come first: the glow, then the picture beside, then the gems, of which
    // the large one overlaps the two others.
    put("glow", { 638, 334 }, 620);
    put(look.beside, { 470, 370 }, 240, -4);
    if (gems()) {
        put("1f48e", { 810, 374 }, 220, 18);
        put("1f48e", { 578, 374 }, 200, -14);
        put("1f48e", { 681, 313 }, 290);
    } else
        put("1f5fa-fe0f", { 700, 330 }, 300, 6);
    put("2728", { 858, 196 }, 84);
    put("2728", { 500, 186 }, 64);

    const auto pocket = [&](double top, double foot) { // covers the lower half of the gems, or of the map
        QPainterPath path(in.topLeft() + QPointF(5, top));
        // The control point lies 64 lower than the ends, so the edge sags by 32 in the middle.
        // Both edges sag alike, which lets one function draw the whole pocket (390 to 640) and the
        // band along its top (390 to 424).
        path.quadTo(in.center().x(), in.y() + top + 64, in.right() - 5, in.y() + top);
        path.lineTo(in.right() - 5, in.y() + foot);
        path.quadTo(in.center().x(), in.y() + foot + 64, in.x() + 5, in.y() + foot);
        path.closeSubpath();
        return path;
    };
    const auto& cloth = look.cloth;
    painter.save();
    // The pocket is painted after `hollow` has dropped its clip, so it needs one of its own to
    // stay within the rounded corners.
    painter.setClipPath(inside.Path(5), Qt::IntersectClip);
    const QRectF low = in.adjusted(0, 400, 0, 0);
    painter.fillPath(pocket(390, 640), paint::down(low, { { 0, cloth.base }, { 1, cloth.lip } }));
    painter.fillPath(pocket(390, 424), cloth.light);
    outline(painter, pocket(390, 424), QPen(cloth.edge, 4));
    QPen seam(faint(cloth.light, .8), 5, Qt::CustomDashLine, Qt::RoundCap);
    seam.setDashPattern({ 4, 3 });
    outline(painter, pocket(446, 640), seam);
    if (kind() == LunchBox) // a fork and a knife, where other cases have the number of gems
        put("1f374", { rect.width() / 2, 568 }, 132);
    painter.restore();
}

void PackageCase::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& look = looks(kind());
    if (part() == Lid)
        return PaintLid(painter, rect);
    if (part() == Clasps) {
        // The same clasp is painted at both ends of the rect, each in a field of 92 by 112.
        for (double x : { rect.x(), rect.right() - 92 })
            look.clasp(painter, { x, rect.y(), 92, 112 });
        return;
    }
    if (part() == Cover) {
        // The lid's radius goes to the foot here, whereas PaintLid puts it at the top: shutting
        // the lid turns it over.
        half(painter, { rect, 84, look.lid }, look);
        const QRectF badge = paint::square(rect.center(), 300);
        // A radius of half the side makes the square a disc.
        paint::box(painter, badge, 150, look.ramp.edge);
        paint::box(painter, badge.adjusted(8, 8, -8, -12), 142, palette().cardTop);
        return paint::icon(painter, paint::square(rect.center(), 200), look.beside);
    }
    paint::shadow(painter, rect, look.foot, 24, 30, .6);
    half(painter, { rect, 84, look.foot }, look);
    // Leaves 164 of the shell free at the foot, where the handle goes, but only 42 to 44 on the
    // other sides.
    const Form inside { rect.adjusted(44, 42, -44, -164), 50, 50 };
    hollow(painter, inside, look.ramp, [&] { painter.fillRect(inside.rect, look.ramp.lip); });
    for (double x : { rect.x() + 180, rect.right() - 260 }) // hinges
        plate(painter, { x, rect.y() - 26, 80, 60 }, 16, brass());
    if (look.hasCorners)
        for (bool right : { false, true })
            corner(painter, right ? rect.bottomRight() : rect.bottomLeft(), right ? -1 : 1, -1);
    // Comes last, on top of the shell. Its field starts 72 above the foot and is 108 high, so 36
    // of it hang below the rect.
    look.handle(painter, { rect.center().x() - 140, rect.bottom() - 72, 280, 108 });
}
