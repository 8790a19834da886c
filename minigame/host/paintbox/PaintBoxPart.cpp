#include "minigame/host/paintbox/PaintBoxPart.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PaintBoxPart)

using paint::box;
using paint::down;
using paint::faint;

static constexpr int days = 7;
static constexpr double firstDot = 46, nextDot = 139; // the week's dots, from the left; the brush moves along them

const UiRamp& PaintBoxPart::ColourOf(int day)
{
    const auto& c = palette();
    static const UiRamp colours[days] {
        c.coral,
        { 0xFFC27A, 0xFA8A28, 0xD0690F, 0x9C4A08 },
        { 0xFFEC8A, 0xFFC52E, 0xE09A10, 0xA96A05 },
        c.teal,
        c.blue,
        { 0x9FB4FF, 0x5672EC, 0x3C52C0, 0x2B3A9A },
        { 0xFFC4DE, 0xF27FB2, 0xC9567F, 0x8E2F58 },
    };
    return colours[std::clamp(day, 1, days) - 1];
}

static const QColor enamel { 0xFBF5EA }, enamelShade { 0xB9A58E };

static void paintTable(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    constexpr double board = 138;
    painter.fillRect(rect, c.bark.darker(120));
    // Off: straight edges don't need it, and painting is ten times as fast.
    painter.setRenderHint(QPainter::Antialiasing, false);
    for (double y = 0; y < rect.bottom(); y += board) {
        const QRectF plank(rect.x(), y, rect.width(), board - 5);
        painter.fillRect(plank, down(plank, { { 0, paint::mix(c.woodLight, c.wood, .4) }, { 1, c.wood.darker(108) } }));
    }
}

static void paintCase(QPainter& painter, const QRectF& rect, double rim)
{
    const auto& coral = palette().coral;
    paint::shadow(painter, rect, 66, 26, 50, .6);
    const QRectF face
        = paint::slab(painter, rect, 66, coral.edge.darker(170), coral.light.darker(110), coral.lip, 5, 14);
    const QRectF inside = face.adjusted(rim, rim, -rim, -rim);
    box(painter, inside, 52, enamelShade);
    box(painter, inside.adjusted(3, 6, -3, 0), 50,
        down(inside, { { 0, enamel.darker(108) }, { .12, enamel }, { 1, enamel } }));
}

static void paintLid(QPainter& painter, const QRectF& rect)
{
    paintCase(painter, rect, 19);
    const QRectF inside = rect.adjusted(27, 30, -27, -33);
    QPainterPath edge;
    edge.addRoundedRect(inside, 44, 44);
    painter.setClipPath(edge);
    for (int day = 1; day <= days; ++day) { // Benjamin has tried out his colours: a rainbow
        painter.setPen(QPen(faint(PaintBoxPart::ColourOf(day).base, .82), 31));
        painter.drawEllipse(QPointF(inside.x() + 270, inside.bottom() + 20), 449. - day * 29, 449. - day * 29);
    }
}

static void paintWeek(QPainter& painter, const QRectF& rect)
{
    const double middle = rect.center().y() + 4;
    QLinearGradient line(firstDot, 0, firstDot + (days - 1) * nextDot, 0);
    for (int day = 1; day <= days; ++day)
        line.setColorAt((day - 1.) / (days - 1), PaintBoxPart::ColourOf(day).base);
    painter.fillRect(QRectF(firstDot, middle - 17, (days - 1) * nextDot, 34), line);
    for (int day = 1; day <= days; ++day)
        box(painter, paint::square({ firstDot + (day - 1) * nextDot, middle }, 52), 26,
            PaintBoxPart::ColourOf(day).base);
}

static void paintTrough(QPainter& painter, const QRectF& rect)
{
    box(painter, rect, rect.height() / 2, enamelShade);
    box(painter, rect.adjusted(3, 7, -3, 0), rect.height() / 2 - 3, enamel.darker(118));
    for (int day = 0; day < days; ++day)
        box(painter, paint::square({ firstDot + day * nextDot, rect.center().y() + 4 }, 52), 26, enamel);
}

static void paintPan(QPainter& painter, const QRectF& rect, const UiRamp& colour, bool isEmpty)
{
    box(painter, rect, 46, enamelShade);
    box(painter, rect.adjusted(0, 5, 0, 0), 44, Qt::white);
    const QRectF pan = rect.adjusted(11, 11, -11, -11), cake = pan.adjusted(4, 9, -4, -4);
    box(painter, pan, 36, isEmpty ? enamelShade : colour.edge);
    box(painter, cake, 32,
        isEmpty ? down(cake, { { 0, enamel.darker(112) }, { .3, enamel }, { 1, Qt::white } })
                : down(cake, { { 0, colour.light }, { .4, colour.base }, { 1, colour.base } }));
    QPainterPath edge;
    edge.addRoundedRect(cake, 32, 32);
    painter.setClipPath(edge);
    const double w = cake.width(), step = cake.height() / 4;
    for (int i = 0; i < 5; ++i) { // strokes of the brush
        QPainterPath stroke({ -20, 40 + i * step });
        stroke.cubicTo(w * .3, -6 + i * step, w * .7, 80 + i * step, w + 40, 20 + i * step);
        const QColor mark = isEmpty ? faint(colour.base, i % 2 ? .22 : .1)
            : i % 2                 ? faint(Qt::white, .13)
                                    : faint(colour.edge, .1);
        painter.strokePath(stroke, QPen(mark, 26, Qt::SolidLine, Qt::RoundCap));
    }
    const QRectF shine(cake.x() + 30, cake.y() + 8, w * .34, 9);
    box(painter, shine, 5, faint(Qt::white, .6));
    box(painter, { shine.right() + 12, shine.y(), 22, 9 }, 5, faint(Qt::white, .6));
}

static void paintGoldenWell(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double round = rect.height() / 2;
    box(painter, rect, round, c.berry.edge);
    box(painter, rect.adjusted(3, 3, -3, -3), round - 3, c.honey.light.darker(104));
    const QRectF velvet = rect.adjusted(9, 9, -9, -9);
    box(painter, velvet, round - 9,
        down(velvet, { { 0, c.berry.base.darker(120) }, { 1, c.berry.light.darker(108) } }));
}

static QRectF paintPaper(QPainter& painter, const QRectF& rect, double radius)
{
    const auto& c = palette();
    paint::shadow(painter, rect, radius, 6, 10, .5);
    return paint::slab(painter, rect, radius, c.line.darker(108), c.cardTop, c.cardFoot, 3, 3);
}

static void paintBand(QPainter& painter, const QRectF& rect, const UiRamp& colour)
{
    const QRectF face = paintPaper(painter, rect, 28);
    for (const double y : { face.y() + 11, face.bottom() - 17 })
        box(painter, { face.x() + 9, y, face.width() - 18, 6 }, 3, faint(colour.base, .7));
}

static void paintLabel(QPainter& painter, const QRectF& rect)
{
    const QRectF face = paintPaper(painter, rect, 50);
    const double step = (face.width() - 54) / days;
    for (const double y : { face.y() + 25, face.bottom() - 37 })
        for (int day = 1; day <= days; ++day)
            box(painter, { face.x() + 27 + (day - 1) * step, y, step - 4, 12 }, 6, PaintBoxPart::ColourOf(day).base);
}

QMarginsF PaintBoxPart::spill() const
{
    switch (piece()) {
    case Lid:
    case Box:
        return paint::shadowSpill(26, 50);
    case Band:
    case Label:
        return paint::shadowSpill(6, 10);
    default:
        return {};
    }
}

void PaintBoxPart::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double round = rect.height() / 2;
    switch (piece()) {
    case Table:
        return paintTable(painter, rect);
    case Lid:
        return paintLid(painter, rect);
    case Box:
        return paintCase(painter, rect, 10);
    case Hinge:
        paint::slab(painter, rect, 16, c.honey.edge.darker(115), c.honey.light, c.honey.light.darker(110), 4, 8);
        break;
    case Trough:
        return paintTrough(painter, rect);
    case Week:
        return paintWeek(painter, rect);
    case Pan:
        return paintPan(painter, rect, ColourOf(day()), isEmpty());
    case Well:
        box(painter, rect, round, faint(ColourOf(day()).edge, .55));
        box(painter, rect.adjusted(3, 5, -3, -1), round - 3,
            down(rect, { { 0, enamel.darker(110) }, { .5, Qt::white } }));
        break;
    case GoldenWell:
        return paintGoldenWell(painter, rect);
    case Band:
        return paintBand(painter, rect, ColourOf(day()));
    case Label:
        paintLabel(painter, rect);
    }
}
