/*
 * Paints the studio's wall and floor and the wooden parts of the easel from simple shapes.
 * StudioRoom lets the backdrop paint first and lays blots and planks over it. EaselWood is one
 * bar, used upright or lying, which can carry a row of four paints above its upper edge.
 */
#include "minigame/host/jigsaw/Studio.h"
#include "engine/scene/Node.h"

REGISTER(StudioRoom)
REGISTER(EaselWood)

using paint::down;

StudioRoom::StudioRoom(QQuickItem* parent) : UiBackdrop(parent)
{
    SetColor(0x8E7BD8);
    SetFoot(0x5F4AA8);
    SetGlow(.7);
}

void StudioRoom::paint(QPainter& painter, const QRectF& rect) const
{
    static const QColor plankTop(0xC98A50), plankFoot(0xA9682F);
    const auto& c = palette();
    UiBackdrop::paint(painter, rect);

    const auto blot = [&](double x, double y, double size, const UiRamp& ramp) { // x from the middle
        painter.setBrush(paint::faint(ramp.light, .7));
        painter.drawEllipse(QPointF(rect.center().x() + x, y), size, size * .92);
    };
    // The blots are fills alone; a pen left over from the backdrop would give them an outline.
    painter.setPen(Qt::NoPen);
    blot(-470, 420, 60, c.coral);
    blot(-428, 470, 26, c.coral);
    blot(464, 560, 70, c.teal);
    blot(430, 630, 28, c.teal);
    blot(-496, 1180, 48, c.honey);
    blot(490, 1260, 56, c.blue);
    blot(-454, 1230, 20, c.honey);

    constexpr double plank = 122;
    // The dark ground goes first, since the gaps between the planks let it show. With the floor at
    // 1560, the first plank runs from 1568 to 1684 and the next starts at 1690, which leaves a
    // joint of 6.
    painter.fillRect(rect.adjusted(0, floor(), 0, 0), c.bark.darker(125));
    for (double y = floor() + 8; y < rect.bottom(); y += plank) {
        const QRectF wood(rect.x(), y, rect.width(), plank - 6);
        painter.fillRect(wood, down(wood, { { 0, plankTop }, { 1, plankFoot } }));
    }
}

void EaselWood::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    // The face is set in by 4, but by 9 at the bottom, so the bark below looks like the thickness
    // of the wood.
    const QRectF face = rect.adjusted(4, 4, -4, -9);
    // The gradient runs across the shorter side: from top to bottom on a lying bar, from left to
    // right on an upright one.
    QLinearGradient grain(face.topLeft(), rect.width() > rect.height() ? face.bottomLeft() : face.topRight());
    grain.setStops({ { 0, 0xF0BC7C }, { .5, 0xD08F4E }, { 1, 0xB06C34 } });
    paint::box(painter, rect, radius(), c.bark);
    paint::box(painter, face, radius() - 3, grain);
    if (!paints())
        return;
    // Four paints, each 48 wide and 58 after the last, end 48 before the right edge. They start at
    // -44, above the item, for which spill() makes room, and reach 12 down into the wood.
    double x = rect.right() - 270;
    for (const auto& colour : { c.coral.base, c.honey.base, c.green.base, c.blue.base }) {
        paint::box(painter, { x, -44, 48, 56 }, 10, colour.darker(160));
        paint::box(painter, { x + 3, -41, 42, 48 }, 8, c.milk);
        paint::box(painter, { x + 3, -41, 42, 22 }, 8, colour);
        x += 58;
    }
}
