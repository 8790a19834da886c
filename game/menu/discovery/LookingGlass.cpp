#include "game/menu/discovery/LookingGlass.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(LookingGlass)

constexpr QPointF middle { 540, 450 };
constexpr double radius = 372;

static QPainterPath disc(double more, QPointF shift = {})
{
    QPainterPath path;
    path.addEllipse(middle + shift, radius + more, radius + more);
    return path;
}

static void paintHandle(QPainter& painter)
{
    const auto& c = palette();
    const auto part = [&](const QRectF& rect, double round, const UiRamp& ramp) {
        const QRectF face = rect.adjusted(6, 6, -6, -6);
        paint::box(painter, rect, round, ramp.edge);
        paint::box(
            painter, face, round - 6, paint::down(face, { { 0, ramp.light }, { .5, ramp.base }, { 1, ramp.lip } }));
    };
    painter.save();
    painter.translate(middle);
    painter.rotate(48.6);
    part({ 400, -34, 120, 68 }, 20, c.honey);
    part({ 480, -58, 300, 116 }, 56, c.berry);
    part({ 500, -62, 44, 124 }, 20, c.honey);
    painter.restore();
}

static void paintGlass(QPainter& painter)
{
    const auto& c = palette();
    QRadialGradient sky(middle - QPointF(0, 40), radius);
    sky.setStops({ { 0, Qt::white }, { .5, c.sky.lighter(106) }, { 1, c.skyLow.darker(108) } });
    painter.fillPath(disc(4), sky);
    painter.save();
    painter.setClipPath(disc(2)); // a clipped edge is rough: this one lies under the rim
    painter.setOpacity(.8);
    paintPicture(painter, paint::square(middle, 2 * radius), { "rays" });
    painter.restore();
    paint::glow(painter, paint::square(middle, 1.8 * radius), 1);
}

static void paintRim(QPainter& painter)
{
    const auto& c = palette();
    const auto ring = [&](double outer, double inner, const QBrush& fill) {
        painter.fillPath(disc(outer).subtracted(disc(inner)), fill);
    };
    ring(58, 0, c.honey.edge.darker(118));
    QLinearGradient gold(0, middle.y() - radius - 50, 0, middle.y() + radius + 50);
    gold.setStops({ { 0, c.sunTop }, { .35, c.sunFoot }, { .7, c.honey.lip }, { 1, c.sunLow } });
    ring(51, 12, gold);
    ring(4, 0, c.honey.lip);
}

static void paintShine(QPainter& painter)
{
    const auto arc = [&](double r, double from, double length, double width, double light) {
        QPainterPath path;
        path.arcMoveTo(paint::square(middle, 2 * r), from);
        path.arcTo(paint::square(middle, 2 * r), from, length);
        painter.strokePath(path, QPen(QColor::fromRgbF(1, 1, 1, light), width, Qt::SolidLine, Qt::RoundCap));
    };
    arc(322, 119, 47, 30, .85);
    arc(322, 103, 5, 30, .85);
    arc(330, -72, 54, 18, .35);
}

void LookingGlass::paint(QPainter& painter, const QRectF&) const
{
    if (shine())
        return paintShine(painter);
    QColor dark = palette().night;
    dark.setAlphaF(.4);
    paintHandle(painter);
    painter.fillPath(disc(60, { 0, 24 }).subtracted(disc(0)), dark);
    paintGlass(painter);
    paintRim(painter);
}
