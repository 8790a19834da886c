#include "game/events/cyclegift/GiftMachine.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(GiftWorkshop)
REGISTER(GiftBelt)
REGISTER(GiftBeltArrow)
REGISTER(GiftGear)
REGISTER(GiftMachine)
REGISTER(GiftCrate)

// ---- The workshop

GiftWorkshop::GiftWorkshop(QQuickItem* parent) : UiBackdrop(parent)
{
    SetColor(palette().steel.lip.lighter(108));
    SetFoot(palette().steel.edge);
    SetPattern(.1);
    SetGlow(.35);
}

void GiftWorkshop::paint(QPainter& painter, const QRectF& rect) const
{
    UiBackdrop::paint(painter, rect);
    const QRectF floor(rect.x(), floorY(), rect.width(), rect.bottom() - floorY());
    painter.fillRect(floor.adjusted(0, -8, 0, 0), palette().shadow);
    painter.fillRect(floor, paint::down(floor, { { 0, palette().woodLight }, { 1, palette().bark.lighter(115) } }));
}

// ---- The belt

void GiftBelt::paint(QPainter& painter, const QRectF&) const
{
    const auto& colours = palette();
    const QColor rubber = colours.storm.lighter(112);
    QPolygonF corners;
    for (const QString& corner : way().split(", "))
        corners << QPointF(corner.section(' ', 0, 0).toDouble(), corner.section(' ', 1).toDouble());
    QPainterPath path;
    path.addPolygon(corners);
    const auto lay = [&](double width, const QColor& colour, double shift) {
        painter.strokePath(path.translated(0, shift), QPen(colour, width, Qt::SolidLine, Qt::FlatCap, Qt::MiterJoin));
    };
    lay(300, paint::faint(colours.night, .35), 26);
    lay(292, colours.bark, 8);
    lay(284, colours.honey.base, 0);
    lay(262, colours.sunLow, -3);
    lay(250, colours.bark, 0);
    lay(240, rubber.darker(125), 0);
    lay(226, rubber, 4);
}

void GiftBeltArrow::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double thick = 15;
    const QRectF line = rect.adjusted(thick / 2, thick / 2, -thick / 2, -thick / 2);
    painter.setPen(QPen(palette().sunLow.lighter(108), thick, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolyline(QPolygonF { line.topRight(), { line.left(), line.center().y() }, line.bottomRight() });
}

// ---- Gears

static QPolygonF wheel(QPointF middle, double radius, int teeth, double inset)
{
    QPolygonF rim;
    for (int i = 0; i < teeth; ++i)
        for (const auto& [share, reach] : { std::pair(-.28, .8), { -.18, 1. }, { .18, 1. }, { .28, .8 } }) {
            const double angle = (i + share) * 2 * M_PI / teeth;
            rim << middle + QPointF(std::cos(angle), std::sin(angle)) * (radius * reach - inset);
        }
    return rim;
}

void GiftGear::paint(QPainter& painter, const QRectF& rect) const
{
    const double radius = rect.width() / 2;
    painter.setPen(Qt::NoPen);
    painter.setBrush(ramp().edge);
    painter.drawPolygon(wheel(rect.center(), radius, teeth(), 1));
    painter.setBrush(paint::down(rect, { { 0, ramp().light }, { 1, ramp().base } }));
    painter.drawPolygon(wheel(rect.center(), radius, teeth(), 7));
    for (const auto& [share, colour] :
        { std::pair(.5, ramp().edge), { .45, ramp().lip }, { .2, ramp().edge }, { .14, ramp().pale(.7) } })
        paint::box(painter, paint::square(rect.center(), 2 * radius * share), radius * share, colour);
}

// ---- The machine

static void metal(QPainter& painter, const QRectF& rect, double round, const UiRamp& ramp)
{
    paint::box(painter, rect, round, ramp.edge);
    const QRectF face = rect.adjusted(5, 5, -5, -9);
    paint::box(
        painter, face, round - 5, paint::down(face, { { 0, ramp.pale(.3) }, { .5, ramp.base }, { 1, ramp.lip } }));
}

void GiftMachine::paint(QPainter& painter, const QRectF& rect) const
{
    metal(painter, { rect.x() + 54, rect.y() - 74, 84, 170 }, 18, ramp());
    metal(painter, { rect.x() + 38, rect.y() - 90, 116, 48 }, 20, palette().coral);
    paint::shadow(painter, rect, 60, 14, 24, .5);
    metal(painter, rect, 60, ramp());
    const QRectF screws = rect.adjusted(38, 38, -38, -48);
    for (const QPointF& screw : { screws.topLeft(), screws.topRight(), screws.bottomRight() }) {
        paint::box(painter, paint::square(screw, 24), 12, ramp().edge);
        paint::box(painter, paint::square(screw - QPointF(0, 2), 18), 9, ramp().pale(.7));
    }
    PaintHatch(painter, { rect.x() + 20, rect.y() + 210, 412, 110 });
    PaintDials(painter, rect);
}

void GiftMachine::PaintHatch(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const QRectF hole = rect.adjusted(8, 8, -8, 8);
    paint::box(painter, rect, 36, ramp().edge);
    paint::box(painter, hole, 30, colours.storm.darker(230));
    constexpr int strips = 9;
    const double wide = (hole.width() - 8) / strips;
    for (int i = 0; i < strips; ++i)
        paint::box(painter, { hole.x() + 5 + i * wide, hole.y() + 2, wide - 2, 64 }, 14,
            i % 2 ? colours.sunFoot.lighter(112) : colours.coral.base);
}

void GiftMachine::PaintDials(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const auto sunk = [&](const QRectF& place, double round, const QBrush& fill) {
        paint::box(painter, place, round, ramp().edge);
        paint::box(painter, place.adjusted(6, 8, -6, -6), round - 6, fill);
    };
    sunk({ rect.x() + 40, rect.y() + 56, 396, 124 }, 62, colours.milk);
    const QRectF window(rect.x() + 524, rect.y() + 46, 300, 214);
    sunk(window, 44, paint::down(window, { { 0, colours.skyLow }, { 1, colours.horizon } }));
    double y = rect.y() + 56;
    for (const UiRamp& lamp : { colours.coral, colours.honey, colours.green }) {
        const QRectF place(rect.x() + 868, y, 54, 54);
        sunk(place, 27, lamp.base);
        paint::box(painter, { place.x() + 14, place.y() + 11, 18, 12 }, 6, paint::faint(Qt::white, .7));
        y += 66;
    }
}

// ---- A crate

void GiftCrate::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    if (lit())
        paint::glow(painter, rect.adjusted(-70, -70, 70, 70), .9);
    const UiRamp& paintwork = lit() ? colours.honey : ramp();
    paint::shadow(painter, rect, 44, 18, 26, .6);
    paint::box(painter, rect, 44, paintwork.edge);
    const QRectF face = rect.adjusted(5, 5, -5, -13);
    paint::box(
        painter, face, 39, paint::down(face, { { 0, paintwork.light }, { .5, paintwork.base }, { 1, paintwork.lip } }));
    const QRectF window = rect.adjusted(27, 29, -27, 0).adjusted(0, 0, 0, -149);
    paint::box(painter, window.adjusted(-3, -7, 3, 3), 28, paint::faint(paintwork.edge, .75));
    paint::box(painter, window, 25,
        paint::down(window, { { 0, colours.grooveFoot }, { .3, colours.milk }, { 1, colours.cardTop } }));
}
