#include "game/seasons/pass/panels/PassGlobe.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(GlobeBack)
REGISTER(GlobeGlass)
REGISTER(GlobeFoot)

using paint::faint;

void GlobeBack::paint(QPainter& painter, const QRectF& rect) const
{
    const auto ball = [&](double out, const QBrush& fill) {
        const QRectF round = rect.adjusted(-out, -out, out, out);
        paint::box(painter, round, round.width() / 2, fill);
    };
    ball(14, palette().blue.edge.darker(140));
    ball(8, paint::mix(palette().sky, Qt::white, .7));
    ball(-6, paint::down(rect, { { 0, look().skyTop }, { .55, look().skyMiddle }, { .8, look().skyLow } }));
}

void GlobeGlass::paint(QPainter& painter, const QRectF& rect) const
{
    const double radius = rect.width() / 2, unit = radius / 424;
    const QColor tint = paint::mix(palette().sky, Qt::white, .2);
    QRadialGradient rim(rect.center(), radius);
    rim.setStops({ { .72, faint(tint, 0) }, { 1, faint(tint, .62) } });
    paint::box(painter, rect, radius, rim);

    // `from` and `to` are degrees.
    const auto shine = [&](double inside, double from, double to, double thick, double strength) {
        QPainterPath arc;
        const QRectF round = paint::square(rect.center(), 2 * (radius - inside * unit));
        arc.arcMoveTo(round, from);
        arc.arcTo(round, from, to - from);
        painter.strokePath(arc, QPen(faint(Qt::white, strength), thick * unit, Qt::SolidLine, Qt::RoundCap));
    };
    shine(52, 126, 166, 30, .85);
    shine(52, 111, 115, 30, .85);
    shine(40, -43, -14, 16, .45);
}

static QPainterPath drift(double down) // what has fallen on the foot's left shoulder, and drips from it
{
    QPainterPath path({ -10, 118 + down });
    path.cubicTo(-20, 64, 40, 56, 80, 70);
    path.cubicTo(110, 54, 164, 64, 176, 96 + down);
    path.cubicTo(182, 122 + down, 148, 126 + down, 140, 110 + down);
    path.cubicTo(130, 108 + down, 118, 112 + down, 114, 128 + down);
    path.cubicTo(110, 152 + down, 84, 150 + down, 82, 128 + down);
    path.cubicTo(72, 114 + down, 56, 118 + down, 52, 132 + down);
    path.cubicTo(48, 176 + down, 12, 176 + down, 10, 140 + down);
    path.cubicTo(4, 138 + down, -8, 134 + down, -10, 118 + down);
    return path;
}

void GlobeFoot::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& gold = palette().honey;
    const UiRamp& wood = look().foot;
    const QRectF body = rect.adjusted(0, 90, 0, 0), plate(150, 0, rect.width() - 300, 130);
    paint::shadow(painter, body, 60, 16, 40, .6);
    paint::slab(painter, body, 60, wood.edge.darker(140), paint::mix(wood.light, wood.base, .7), wood.lip, 5, 10);
    paint::slab(painter, plate, 50, gold.edge, paint::mix(gold.light, Qt::white, .35), gold.lip.lighter(115), 5, 10);
    const QRectF field = plate.adjusted(90, 16, -90, -32);
    paint::slab(painter, field, 28, gold.edge, palette().sunTop, palette().sunTop, 3, 0);

    for (const bool isRight : { false, true }) {
        painter.save();
        if (isRight) {
            painter.translate(rect.width(), 0);
            painter.scale(-1, 1);
        }
        painter.fillPath(drift(7), paint::mix(look().ground, look().groundFoot, .6));
        painter.fillPath(drift(0), look().ground);
        painter.restore();
    }
}
