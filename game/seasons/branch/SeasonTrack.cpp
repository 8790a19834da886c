/*
 * Draws one piece of a season's gift track: the ground behind it, a row, a length of line or a
 * mark. The board picks an entry in a table, with the mark's picture, the colours of a row and
 * three painting functions; SeasonTrack::paint calls the function for its piece. The step changes
 * only colours, and the ground ignores it. Functions for rows draw on a slab that is laid before
 * they are called, while those for grounds and lines fill their place themselves. The functions
 * keep nothing from one call to the next.
 */
#include "game/seasons/branch/SeasonTrack.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QMap>
#include <QPainterPath>

REGISTER(SeasonTrack)

using paint::faint;
using paint::mix;

// ---- Grounds

static void fill(QPainter& painter, const QRectF& ground, const QColor& top, const QColor& foot)
{
    painter.fillRect(ground, paint::down(ground, { { 0, top }, { 1, foot } }));
}

// `one` is drawn again and again, each row half a step further.
static void scatter(const QRectF& ground, QSizeF step, const std::function<void(QPointF)>& one)
{
    // Odd rows start half a step left of the edge, so the pattern is staggered and leaves no gap
    // there. With a step of 230 x 66, row 0 stands at x 0, 230 and so on, 26.4 down, and row 1 at
    // -115, 115, 92.4 down. Both steps must be above zero, or the loops never end.
    for (int row = 0; row * step.height() < ground.height(); ++row)
        for (double x = -step.width() * (row % 2 ? .5 : 0); x < ground.width(); x += step.width())
            one(ground.topLeft() + QPointF(x, (row + .4) * step.height()));
}

static void sea(QPainter& painter, const QRectF& ground)
{
    const auto& c = palette();
    fill(painter, ground, mix(c.teal.light, c.blue.light, .5), mix(c.blue.lip, c.teal.base, .5));
    painter.setPen(QPen(faint(c.sky, .33), 7, Qt::SolidLine, Qt::RoundCap));
    scatter(ground, { 230, 66 }, [&](QPointF at) {
        // Two curves of 44 each, the first bulging up and the second down. Their control points
        // lie on one straight line through the joint, so the wave has no kink in the middle.
        QPainterPath wave(at);
        wave.quadTo(at + QPointF(22, -16), at + QPointF(44, 0));
        wave.quadTo(at + QPointF(66, 16), at + QPointF(88, 0));
        painter.drawPath(wave);
    });
}

static void cafe(QPainter& painter, const QRectF& ground)
{
    const auto& c = palette();
    fill(painter, ground, c.horizon, c.sand);
    // Stripes of 60 in every 120, so the ground shows through between them. They are counted from
    // 0 to the width, which fits a ground whose left edge is at 0.
    for (double x = 0; x < ground.width(); x += 120)
        painter.fillRect(QRectF(x, ground.y(), 60, ground.height()), faint(c.rose.light, .5));
    scatter(ground, { 240, 170 }, [&](QPointF at) {
        paint::icon(painter, { at.x() + 60, at.y() - 20, 64, 64 }, "1f43e", {}, .22);
    });
}

static void sewingRoom(QPainter& painter, const QRectF& ground) // a quilted cloth
{
    const auto& c = palette();
    fill(painter, ground, mix(c.berry.light, Qt::white, .35), mix(c.berry.light, c.berry.base, .45));
    constexpr double tile = 150;
    painter.setPen(QPen(faint(Qt::white, .4), 5, Qt::DashLine, Qt::RoundCap));
    // Each line moves sideways by the ground's height on its way across, so it runs at 45 degrees,
    // and the two directions make diamonds. The start at minus the height fills the left corners:
    // on a ground 600 high the first line goes from x -600 to 0.
    for (double x = -ground.height(); x < ground.width(); x += tile) {
        painter.drawLine(ground.topLeft() + QPointF(x, 0), ground.bottomLeft() + QPointF(x + ground.height(), 0));
        painter.drawLine(ground.bottomLeft() + QPointF(x, 0), ground.topLeft() + QPointF(x + ground.height(), 0));
    }
}

static void classroom(QPainter& painter, const QRectF& ground) // a blackboard
{
    const auto& c = palette();
    fill(painter, ground, c.slate, c.slateShade);
    painter.setPen(QPen(faint(c.chalk, .13), 4));
    for (double y = ground.y() + 60; y < ground.bottom(); y += 90)
        painter.drawLine(QPointF(0, y), QPointF(ground.width(), y));
    const QStringList sums { "2+2", "a b c", "7", "3x3", "A+", "1/2" };
    // Counts across all calls of the lambda and starts at 0 with each painting, so a redraw puts
    // the same sum in the same spot. After the sixth the list begins again.
    int n = 0;
    scatter(ground, { 360, 270 }, [&](QPointF at) {
        paint::text(painter, { at.x() + 20, at.y() - 30, 200, 80 }, sums[n++ % sums.size()],
            { .size = 64, .color = faint(c.chalk, .2) });
    });
}

static void gym(QPainter& painter, const QRectF& ground)
{
    const auto& c = palette();
    fill(painter, ground, mix(c.teal.light, Qt::white, .45), mix(c.teal.light, c.teal.base, .6));
    for (double x = 0; x < ground.width(); x += 90) // floorboards
        painter.fillRect(QRectF(x, ground.y(), 4, ground.height()), faint(c.teal.edge, .12));
    painter.setPen(QPen(faint(Qt::white, .6), 12));
    // The radius is fixed: only the centre follows the size of the ground.
    painter.drawEllipse(ground.center(), 330, 330);
    painter.drawLine(ground.left(), ground.center().y(), ground.right(), ground.center().y());
    painter.setPen(QPen(faint(c.honey.base, .5), 12));
    painter.drawRect(ground.adjusted(60, 60, -60, -60));
}

// ---- Rows: what lies on the face of one

static void grain(QPainter& painter, const QRectF& face, const QColor& ink)
{
    // The lines lie 38, 74 and 110 below the top of the face, so it has to be at least 113 high to
    // hold them.
    for (int line = 0; line < 3; ++line)
        painter.fillRect(QRectF(face.x() + 16, face.y() + 38 + 36 * line, face.width() - 32, 3), faint(ink, .25));
}

static void plank(QPainter& painter, const QRectF& face, const QColor& ink)
{
    grain(painter, face, ink);
    // 26 is the margin of 12 and the nail's own 14, so the nails keep the same distance from all
    // four edges. A radius of half the side makes each box a disc.
    for (const double x : { face.x() + 12, face.right() - 26 })
        for (const double y : { face.y() + 12, face.bottom() - 26 }) {
            paint::box(painter, { x, y, 14, 14 }, 7, ink);
            paint::box(painter, { x + 3, y + 2, 6, 6 }, 3, palette().lamp);
        }
}

static void shelf(QPainter& painter, const QRectF& face, const QColor& ink) // a shelf with a paper edge, as for cakes
{
    const auto& c = palette();
    grain(painter, face, ink);
    constexpr double scallop = 40;
    // Whole scallops only: the count is rounded down and the rest is shared out. A face of 850
    // gets 21 scallops of about 40.5 each, and one narrower than 40 gets none.
    const int count = int(face.width() / scallop);
    const double width = face.width() / count;
    for (int i = 0; i < count; ++i) {
        const QRectF paper(face.x() + i * width, face.bottom() - 26, width, 52);
        QPainterPath scrap;
        // Angles run anticlockwise from the right, so 0 to 180 is the upper half of the oval. Its
        // centre lies on the lower edge of the face, so the paper rises 26 above that edge and
        // does not hang below it.
        scrap.moveTo(paper.center());
        scrap.arcTo(paper, 0, 180);
        painter.fillPath(scrap, c.milk);
        paint::box(painter, paint::square(paper.center() - QPointF(0, 12), 8), 4, faint(ink, .5));
    }
}

static void fabric(QPainter& painter, const QRectF& face, const QColor& ink)
{
    for (double x = face.x() + 14; x < face.right() - 14; x += 44) // the weave
        painter.fillRect(QRectF(x, face.y(), 16, face.height()), faint(Qt::white, .16));
    // drawRoundedRect also fills with the current brush; one left from earlier drawing would hide
    // the weave.
    painter.setBrush(Qt::NoBrush);
    // The dark seam comes first and 3 lower, so that it looks like the shadow of the white one.
    for (const auto& [down, colour] : { std::pair(3., faint(ink, .55)), { 0., QColor(Qt::white) } }) { // the seam
        painter.setPen(QPen(colour, 5, Qt::DashLine, Qt::RoundCap));
        painter.drawRoundedRect(face.adjusted(12, 12, -12, -12).translated(0, down), 16, 16);
    }
}

static void desk(QPainter& painter, const QRectF& face, const QColor& ink) // a desk with a groove for pens
{
    grain(painter, face, ink);
    const QRectF groove(face.x() + 40, face.y() + 8, face.width() - 80, 14);
    paint::box(painter, groove, 7, faint(ink, .55));
    // This piece ends 140 from the right and the next begins at 150, so the next, drawn later,
    // covers its tip.
    paint::box(painter, { face.right() - 330, face.y() + 6, 190, 12 }, 6, palette().coral.base);
    paint::box(painter, { face.right() - 150, face.y() + 6, 26, 12 }, 5, palette().lamp);
}

static void mat(QPainter& painter, const QRectF& face, const QColor& ink)
{
    // The seams stand at a quarter, a half and three quarters of the width: at 200, 400 and 600 on
    // a face of 800.
    for (int seam = 1; seam < 4; ++seam)
        painter.fillRect(QRectF(face.x() + face.width() * seam / 4, face.y(), 5, face.height()), faint(ink, .3));
    painter.setPen(QPen(faint(Qt::white, .7), 6, Qt::SolidLine, Qt::RoundCap));
    for (const double y : { face.y() + 12, face.bottom() - 12 })
        painter.drawLine(QPointF(face.x() + 24, y), QPointF(face.right() - 24, y));
}

// ---- Lines: each piece fits below the one before

static void cord(QPainter& painter, const QRectF& line, const UiRamp& colour)
{
    // The full width in the edge colour first; the core leaves 4 of it on each side as a rim.
    painter.fillRect(line, colour.edge);
    painter.fillRect(line.adjusted(4, 0, -4, 0), paint::mix(colour.light, colour.base, .3));
}

static void rope(QPainter& painter, const QRectF& line, const UiRamp& colour)
{
    cord(painter, line, colour);
    // The strands are drawn from edge to edge and would cross the rim without this clip. It stays
    // set on return, so the line has to be the last thing painted.
    painter.setClipRect(line.adjusted(4, 0, -4, 0));
    painter.setPen(QPen(colour.lip, 5));
    // Eight strands to a piece, so the pattern goes on unbroken in the next one. At a height of
    // 160 strand 0 rises from 14 on the left to 0 on the right, and strand 8 would end at 160,
    // where the next piece starts. Heights count from 0, not from the top of `line`.
    const double strand = line.height() / 8;
    for (int i = -1; i < 9; ++i)
        painter.drawLine(QPointF(line.left(), strand * (i + .7)), QPointF(line.right(), strand * i));
}

static void wool(QPainter& painter, const QRectF& line, const UiRamp& colour)
{
    const auto thread = [&](double from, const QColor& ink, double thick) {
        const auto at = [&](double y) {
            // Five whole waves to a piece, so it ends in the phase in which the next begins. A
            // twentieth of the way down the sine is 1 and the thread lies 8 to the right; the one
            // that starts at M_PI lies 8 to the left.
            return QPointF(line.center().x() + 8 * std::sin(from + 10 * M_PI * y / line.height()), y);
        };
        // The path runs 6 past both ends, and the clip cuts it there, so no slanted thread end
        // shows at a joint.
        QPainterPath path(at(-6));
        for (double y = -3; y <= line.height() + 6; y += 3)
            path.lineTo(at(y));
        painter.strokePath(path, QPen(ink, thick));
    };
    painter.setClipRect(line);
    // Both outlines before both colours: otherwise the second outline would cut through the first
    // thread wherever they cross.
    for (const double from : { 0., M_PI })
        thread(from, colour.edge, 16);
    thread(0, colour.base, 10);
    thread(M_PI, colour.light, 10);
}

static void tape(QPainter& painter, const QRectF& line, const UiRamp& colour)
{
    cord(painter, line, colour);
    constexpr int marks = 10;
    // Half a gap is left at each end, which makes a whole one between two pieces. Marks 0 and 5
    // are the long ones, so every fifth is long across the joints, too.
    for (int i = 0; i < marks; ++i)
        painter.fillRect(QRectF(line.x() + 4, (i + .5) * line.height() / marks, i % 5 ? 9 : 17, 4), colour.edge);
}

static void chalk(QPainter& painter, const QRectF& line, const UiRamp& colour)
{
    painter.fillRect(line.adjusted(7, 0, -7, 0), faint(colour.light, .75));
    // Remainders scatter the crumbs without chance, so each redraw looks the same: crumb 1 lies
    // 37/101 across and 61/97 down, crumb 2 at 74/101 and 25/97. Every third has the colour of the
    // board, as if chalk were missing there.
    for (int i = 0; i < 90; ++i) // chalk crumbs
        paint::box(painter,
            { line.x() + 2 + i * 37 % 101 / 101. * (line.width() - 8), i * 61 % 97 / 97. * line.height(), 5, 5 }, 2,
            i % 3 ? colour.light : faint(palette().slate, .8));
}

static void skippingRope(QPainter& painter, const QRectF& line, const UiRamp& colour) // a rope with beads
{
    painter.fillRect(line.adjusted(11, 0, -11, 0), colour.edge);
    constexpr int beads = 5;
    const double high = line.height() / beads;
    for (int i = 0; i < beads; ++i) {
        // 2 are left free above and below each bead, so the gap is 4 between beads and also
        // between pieces.
        const QRectF bead(line.x(), i * high + 2, line.width(), high - 4);
        paint::box(painter, bead, 10, colour.edge);
        const QRectF face = bead.adjusted(4, 4, -4, -4);
        paint::box(
            painter, face, 7, paint::down(face, { { 0, colour.light }, { 1, i % 2 ? colour.base : colour.lip } }));
    }
}

// ---- The five seasons

namespace {
struct Look {
    const char* mark;
    UiRamp row; // `edge` is the rim, and the colour of what is drawn on the row
    void (*ground)(QPainter&, const QRectF&);
    void (*onRow)(QPainter&, const QRectF& face, const QColor& ink);
    void (*line)(QPainter&, const QRectF&, const UiRamp& colour);
};
}

static const Look& lookOf(int board)
{
    using L = MergeLevelType;
    // All of this is built on the first call and kept. The ramps are copies, so they keep the
    // colours that the palette had then.
    static const auto& c = palette();
    static const UiRamp wood { c.woodLight.lighter(118), c.woodLight, c.wood, c.bark };
    static const QMap<L, Look> looks {
        { L::branch_SpurLine4, { "1f6df", wood, sea, plank, rope } },
        { L::branch_SpurLine5, { "1f369", wood, cafe, shelf, wool } },
        { L::branch_SpurLine6, { "1f9f5", c.rose, sewingRoom, fabric, tape } },
        { L::branch_SpurLine7, { "1f34e", wood, classroom, desk, chalk } },
        { L::branch_SpurLine8, { "1f3d0", c.blue, gym, mat, skippingRope } },
    };
    // A board without an entry gets the first one. The map is sorted by key, so that is the season
    // with the lowest enum value, whatever the order of the lines above.
    const auto look = looks.find(L(board));
    return look == looks.end() ? *looks.begin() : *look;
}

// Only a row casts a shadow beyond its rect. 10 and 16 have to match the shadow in paint, or the
// room kept free no longer fits it.
QMarginsF SeasonTrack::spill() const { return piece() == Row ? paint::shadowSpill(10, 16) : QMarginsF(); }

void SeasonTrack::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto& look = lookOf(board());
    if (piece() == Ground)
        return look.ground(painter, rect);
    if (piece() == Line)
        return look.line(painter, rect, step() == Coming ? c.grey : c.honey);
    if (piece() == Mark) {
        // The label has a fixed place and size, whatever the rect. The inner box leaves 3 at the
        // top and 5 at the foot, which makes the rim look thick below.
        const QRectF label(22, 36, 88, 60);
        paintPicture(painter, rect, { .address = look.mark, .grey = step() == Coming });
        paint::box(painter, label, 30, step() == Coming ? c.grey.edge : c.coral.edge);
        return paint::box(painter, label.adjusted(4, 3, -4, -5), 26, c.cardTop);
    }

    // Ready takes the place of the season's colours. Taken keeps them, but mixes the two face
    // colours with the groove's and leaves lip and edge as they are, so the row turns dull and its
    // drawing stays clear.
    UiRamp colour = step() == Ready ? c.honey : look.row;
    if (step() == Taken)
        colour = { mix(colour.light, c.groove, .4), mix(colour.base, c.groove, .4), colour.lip, colour.edge };
    // From back to front: the shadow, the slab over it, then the season's drawing on the face that
    // the slab returns.
    paint::shadow(painter, rect, 26, 10, 16, .7);
    const QRectF face = paint::slab(painter, rect, 26, colour.edge, colour.light, colour.base, 4, 12);
    look.onRow(painter, face, colour.edge);
}
