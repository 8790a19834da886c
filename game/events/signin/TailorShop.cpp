/*
 * Paints the pieces of the tailor's shop with plain shapes in the palette's colours and a few
 * icons. The paint() methods share no state: what a piece looks like depends on its rect, the
 * palette and, for those that have one, a flag from the header such as tied or golden. Within a
 * piece the order of the calls is the order of the layers, so what comes later covers what came
 * before. Many shapes are the same box laid two or three times, smaller each time, so that the
 * darker one below stays visible as an edge.
 */
#include "game/events/signin/TailorShop.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(TailorStage)
REGISTER(TailorFrame)
REGISTER(TailorCurtain)
REGISTER(TailorDresser)
REGISTER(TailorDrawer)
REGISTER(TailorButton)

using paint::box;
using paint::down;
using paint::faint;

// ---- The window

void TailorStage::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const double floor = rect.bottom() - 152, middle = rect.center().x();
    if (inside()) {
        constexpr double quay = 1.084; // where the quay ends in the picture, in widths of it
        // The picture is twice as high as wide and has its quay on the floor line. It must fill
        // the width and also reach up to y = 0, so the larger need wins: at 948 x 480 the floor is
        // at 328, which needs a width of only 303, and the 948 decides.
        const double wide = std::max(rect.width(), floor / quay);
        paint::icon(painter, { middle - wide / 2, floor - quay * wide, wide, 2 * wide }, "chapter02_Skin");
        painter.fillRect(rect, faint(colours.horizon, .3));
    } else {
        painter.fillRect(rect, down(rect, { { 0, colours.rose.base.lighter(112) }, { 1, colours.cell } }));
        paint::icon(painter, paint::square({ middle, floor - 140 }, 1290), "rays", {}, .75);
    }
    paint::icon(painter, paint::square({ middle, floor - 140 }, 640), "glow");
    const QRectF boards(rect.x(), floor, rect.width(), rect.bottom() - floor);
    painter.fillRect(boards, down(boards, { { 0, colours.wood }, { .1, colours.woodLight }, { 1, colours.sand } }));

    const QRectF stage(middle - 220, rect.bottom() - 126, 440, 90);
    // The stage is three boxes: the second one sits 12 higher and ends 18 sooner, which leaves the
    // first to be seen as the rim below it, and the pale third one is the top to stand on.
    box(painter, stage, 45, colours.berry.lip);
    box(painter, stage.adjusted(6, -12, -6, -18), 42, colours.berry.light);
    box(painter, stage.adjusted(34, -2, -34, -32), 30, colours.berry.pale(.75));
    paint::ground(painter, stage.adjusted(60, 0, -60, -24));

    paint::icon(painter, { rect.x() + 120, rect.bottom() - 216, 150, 150 }, "1f9f5");
    paint::icon(painter, { rect.x() + 40, rect.bottom() - 170, 120, 120 }, "2702-fe0f");
}

void TailorFrame::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const QRectF hole = rect.adjusted(side, side, -side, -side);
    const auto shaped = [](const QRectF& from, double radius) {
        QPainterPath path;
        path.addRoundedRect(from, radius, radius);
        return path;
    };
    const QPainterPath inside = shaped(hole, 24);
    // The hole is cut out of every ring, so whatever lies behind the frame stays visible through
    // it.
    const auto ring = [&](double inset, double radius, const QBrush& fill) {
        painter.fillPath(shaped(rect.adjusted(inset, inset, -inset, -inset), radius) - inside, fill);
    };
    if (glass()) {
        // A slanting band of light, 100 wide. At the bottom it lies .45 of the hole's height
        // further left: in a frame of 1000 x 540 the hole is 488 high, so the band moves by about
        // 220. Cutting it with the hole keeps it off the frame.
        QPainterPath shine(hole.topLeft() + QPointF(330, 0));
        shine.lineTo(hole.topLeft() + QPointF(430, 0));
        shine.lineTo(hole.bottomLeft() + QPointF(430 - hole.height() * .45, 0));
        shine.lineTo(hole.bottomLeft() + QPointF(330 - hole.height() * .45, 0));
        painter.fillPath(shine & inside, faint(Qt::white, .13));
    }
    // Each ring reaches to the hole and covers the inner part of the one before. With a side of 26
    // this leaves 6 of dark wood, 15 of gold and 5 of dark wood.
    ring(0, 40, colours.bark.darker(150));
    ring(6, 36, down(rect, { { 0, colours.honey.light }, { 1, colours.honey.lip } }));
    ring(side - 5, 27, colours.bark.darker(150));
}

void TailorCurtain::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& cloth = palette().coral;
    const double wide = rect.width(), high = rect.height(), tie = high * .58;
    QPainterPath shape;
    // The path begins at (0, 0), not at the corner of rect. The cloth narrows to .24 of the width
    // at the tie, 60 of 250, and widens again to .34 at the hem.
    if (tied()) {
        shape.lineTo(wide, 0);
        shape.cubicTo(wide * .92, high * .37, wide * .48, high * .48, wide * .24, tie);
        shape.cubicTo(wide * .4, high * .74, wide * .4, high * .88, wide * .34, high);
        shape.lineTo(0, high);
        shape.closeSubpath();
    } else
        shape.addRect(rect);
    QLinearGradient folds(0, 0, tied() ? wide : 210, tied() ? 60 : 0);
    folds.setSpread(QGradient::RepeatSpread);
    // An even count gives the first and the last stop the same colour, so the repeated folds join
    // without a seam. Hanging straight, a pattern of 210 holds four folds of 52.5 each.
    constexpr int count = 8;
    for (int i = 0; i <= count; ++i)
        folds.setColorAt(double(i) / count, i % 2 ? cloth.base : cloth.lip);
    painter.setBrush(folds);
    painter.setPen(QPen(cloth.edge, 5));
    painter.drawPath(shape);
    if (tied()) {
        // The band reaches 18 beyond the cloth's narrowest point. The lighter box on it is 2
        // narrower and 5 lower, and what is left of the darker one is its edge.
        box(painter, { -10, tie - 14, wide * .24 + 28, 30 }, 14, palette().honey.lip);
        box(painter, { -10, tie - 14, wide * .24 + 26, 25 }, 12, palette().sunFoot);
    }
}

// ---- The dresser

void TailorDresser::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const QColor rim = colours.bark.darker(150);
    const QRectF body = rect.adjusted(0, 0, 0, -36);
    // spill() in the header names the same 14 and 30; change them together.
    paint::shadow(painter, body, 44, 14, 30);
    // The feet come before the body, which hides their upper 34. The lower 36 fill the strip that
    // body leaves free, down to the end of rect.
    for (const double x : { rect.x() + 70, rect.right() - 160 })
        box(painter, { x, body.bottom() - 34, 90, 70 }, 20, rim);
    box(painter, body, 44, rim);
    const QRectF face = body.adjusted(6, 5, -6, -11);
    box(painter, face, 40, down(face, { { 0, colours.wood }, { .05, colours.wood.darker(112) }, { 1, colours.bark } }));
}

void TailorDrawer::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const double middle = rect.center().y() - 4;
    // The golden drawer has the larger shadow, and spill() allows for that one in both looks.
    paint::shadow(painter, rect, 30, golden() ? 16 : 8, golden() ? 30 : 12, .6);
    box(painter, rect, 30, golden() ? colours.honey.edge : colours.bark.darker(130));
    const QRectF face = rect.adjusted(4, 4, -4, -10);
    box(painter, face, 26,
        golden() ? down(face, { { 0, colours.sunTop }, { .15, colours.honey.light }, { 1, colours.honey.base } })
                 : down(face, { { 0, colours.sand }, { .15, colours.woodLight }, { 1, colours.wood } }));

    const QRectF plate(rect.x() + 22, middle - 52, 150, 104);
    paint::slab(painter, plate, 24, colours.bark, colours.cardTop, colours.paper, 4, 8);

    // From left to right: plate, paper, velvet. They end at 656 of 980, and the rest of the front
    // stays empty here.
    const QRectF paper(rect.x() + 188, middle - 66, 150, 132), velvet(rect.x() + 350, middle - 66, 306, 132);
    box(painter, paper, 28, colours.wood.darker(112));
    box(painter, paper.adjusted(3, 8, -3, -3), 25, colours.cell);
    paint::icon(painter, paint::square(paper.center(), 170), "glow", {}, .9);
    box(painter, velvet, 28, colours.berry.edge);
    const QRectF soft = velvet.adjusted(3, 8, -3, -3);
    box(painter, soft, 25,
        down(soft, { { 0, colours.berry.lip.lighter(112) }, { 1, colours.berry.light.darker(112) } }));
    // One glow for each of the two places on the velvet, 144 apart.
    for (const double x : { soft.x() + 78, soft.right() - 78 })
        paint::icon(painter, paint::square({ x, soft.center().y() }, 170), "glow", {}, .5);
}

void TailorButton::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const UiRamp ramp = sewn() ? colours.coral
                               : UiRamp { colours.berry.light.darker(130), colours.berry.lip.lighter(130),
                                     colours.berry.lip, colours.berry.edge.darker(130) };
    box(painter, rect, 36, ramp.edge);
    box(painter, rect.adjusted(4, 3, -4, -7), 32, ramp.base);
    box(painter, rect.adjusted(13, 12, -13, -16), 23, ramp.light);
    // The holes lie around a point 2 above the centre, since the button's face is 12 from the top
    // but 16 from the bottom.
    for (const double x : { -8.5, 8.5 })
        for (const double y : { -10., 6. })
            box(painter, paint::square(rect.center() + QPointF(x, y), 10), 5, ramp.edge);
}
