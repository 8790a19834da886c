#include "game/teams/look/ClubPart.h"
#include "engine/scene/Node.h"

REGISTER(ClubPart)

using paint::faint;

static void paintWindow(QPainter& painter, const QRectF& rect, bool isLit)
{
    const auto& c = palette();
    paint::box(painter, rect, 14, isLit ? c.bark : c.clubShade);
    const QRectF pane = rect.adjusted(6, 6, -6, -6);
    if (isLit)
        paint::box(painter, pane, 9, paint::down(pane, { { 0, c.sunTop }, { 1, c.sunFoot.lighter(110) } }));
    else
        paint::box(painter, pane, 9, paint::down(pane, { { 0, c.storm }, { 1, c.storm.lighter(140) } }));
    const QColor bar = isLit ? c.milk : c.clubShade.lighter(130);
    painter.fillRect(QRectF(pane.center().x() - 4, pane.y(), 8, pane.height()), bar);
    painter.fillRect(QRectF(pane.x(), pane.center().y() - 4, pane.width(), 8), bar);
}

static void paintShutters(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double half = rect.width() / 2;
    for (const double x : { 0., half }) {
        const QRectF leaf(x, 0, half, rect.height());
        const QRectF face = paint::slab(painter, leaf, 12, c.coral.edge, c.clubRoof, c.coral.lip, 4, 8);
        for (double y = face.y() + 16; y < face.bottom() - 18; y += 20)
            paint::box(painter, { face.x() + 10, y, face.width() - 20, 9 }, 4, faint(c.coral.edge, .55));
    }
}

static void paintPlanks(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double high = rect.height() * .24;
    for (const auto& [y, turn, light] : { std::tuple { .35, -9., c.sand }, { .7, 7., c.sandFoot } }) {
        painter.save();
        painter.translate(rect.center().x(), rect.height() * y);
        painter.rotate(turn);
        const QRectF plank(-rect.width() * .59, -high / 2, rect.width() * 1.18, high);
        paint::slab(painter, plank, 6, c.groove, light.darker(104), light.darker(116), 3, 6);
        painter.restore();
    }
}

static void paintDoor(QPainter& painter, const QRectF& rect, bool isOld)
{
    const auto& c = palette();
    const QRectF face = isOld ? paint::slab(painter, rect, 16, c.clubShade, c.woodLight, c.wood.darker(115), 7, 0)
                              : paint::slab(painter, rect, 16, c.bark, c.clubRoof, c.coral.lip, 7, 0);
    if (!isOld)
        for (const double y : { .1, .55 })
            paint::box(painter,
                { face.x() + face.width() * .18, face.y() + face.height() * y, face.width() * .64,
                    face.height() * .32 },
                10, faint(c.coral.edge, .35));
    paint::box(painter, paint::square({ face.right() - 18, face.center().y() + 6 }, 18), 9, c.honey.light);
}

static void paintDoorAjar(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double wide = rect.width(), high = rect.height();
    painter.setPen(Qt::NoPen);
    for (const auto& [inset, colour] : { std::pair { 0., c.bark }, { 5., c.clubRoof.darker(108) } }) {
        painter.setBrush(colour);
        painter.drawPolygon(QPolygonF { { inset, inset }, { wide - inset, high * .05 + inset },
            { wide - inset, high - inset * 1.4 }, { inset, high * .95 - inset } });
    }
    paint::box(painter, { wide * .72, high * .5, 10, 16 }, 5, c.honey.light);
}

static void paintSign(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double round = std::min(34., 10 + rect.height() * .16);
    paint::shadow(painter, rect, round, 8, 16, .6);
    const QRectF face = paint::slab(painter, rect, round, c.bark, c.sand.darker(104), c.wood, 4, 9);
    if (rect.height() < 140) { // a low sign is one board with a grain; a high one has four nails
        paint::box(painter, { face.x() + 10, face.center().y(), face.width() - 20, 3 }, 1, faint(c.bark, .25));
        return;
    }
    for (const double x : { face.x() + 24, face.right() - 24 })
        for (const double y : { face.y() + 24, face.bottom() - 24 }) {
            paint::box(painter, paint::square({ x, y }, 16), 8, c.bark.darker(115));
            paint::box(painter, paint::square({ x - 1, y - 2 }, 7), 4, c.lamp);
        }
}

static void paintNote(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    paint::shadow(painter, rect, 8, 10, 18, .6);
    const QRectF paper = paint::slab(painter, rect, 8, c.line, c.cardTop, c.cell, 3, 6);
    for (double y = 94; y < paper.bottom() - 20; y += 56)
        painter.fillRect(QRectF(40, y, rect.width() - 80, 3), faint(c.line, .6));
    paint::icon(painter, paint::square({ rect.center().x(), 2 }, 76), "1f4cc");
}

static void paintFlowerBox(QPainter& painter, const QRectF& rect)
{
    const auto& c = palette();
    const double high = rect.height() * .44;
    const char* const kinds[] { "1f337", "1f33c", "1f33b" };
    const int count = int(rect.width() / 78);
    for (int i = 0; i < count; ++i)
        paint::icon(painter, { i * 78 - 6., i % 2 ? -14. : 0, 120, 120 }, kinds[i % 3]);
    const QRectF box(0, rect.bottom() - high, rect.width(), high);
    paint::shadow(painter, box, 14, 8, 14, .5);
    const QRectF face = paint::slab(painter, box, 14, c.bark, c.sand.darker(104), c.wood, 4, 7);
    paint::box(painter, { face.x() + 10, face.center().y(), face.width() - 20, 3 }, 1, faint(c.bark, .25));
}

static void paintLamp(QPainter& painter, const QRectF& rect, bool isLit)
{
    const auto& c = palette();
    const double side = rect.width();
    if (isLit)
        paint::glow(painter, rect.adjusted(-side, -side * .7, side, side), .9);
    paint::box(painter, { side * .44, 0, side * .12, side * .3 }, 3, c.bark);
    painter.setPen(Qt::NoPen);
    painter.setBrush(c.bark);
    painter.drawPolygon(
        QPolygonF { { side * .5, side * .14 }, { side * .92, side * .42 }, { side * .08, side * .42 } });
    const QRectF glass(side * .2, side * .38, side * .6, side * .62);
    paint::slab(painter, glass, side * .12, c.bark, isLit ? c.sunTop : c.storm.lighter(150),
        isLit ? c.sunFoot : c.storm, side * .07, side * .1);
}

QMarginsF ClubPart::spill() const
{
    switch (piece()) {
    case Planks:
        return QMarginsF() + width() * .12;
    case Sign:
    case Doorstep:
        return paint::shadowSpill(8, 16);
    case Note:
        return paint::shadowSpill(10, 18) + QMarginsF(0, 36, 0, 0);
    case FlowerBox:
        return paint::shadowSpill(8, 14) + QMarginsF(6, 14, 60, 0);
    case Lamp:
        return isLit() ? QMarginsF() + width() : QMarginsF();
    default:
        return {};
    }
}

void ClubPart::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    switch (piece()) {
    case Chimney: {
        const QColor brick = isOld() ? c.linenFold.darker(115) : c.clubRoof.darker(112);
        paint::slab(painter, rect.adjusted(8, 12, -8, 0), 6, brick.darker(170), brick.lighter(106), brick, 5, 0);
        paint::slab(
            painter, { 0, 0, rect.width(), 34 }, 10, brick.darker(170), brick.lighter(130), brick.lighter(112), 4, 7);
        break;
    }
    case Window:
        return paintWindow(painter, rect, isLit());
    case Shutters:
        return paintShutters(painter, rect);
    case Planks:
        return paintPlanks(painter, rect);
    case Door:
        return paintDoor(painter, rect, isOld());
    case Doorway:
        paint::slab(painter, rect, 16, c.bark, c.sunTop, c.sunFoot, 8, 0);
        break;
    case DoorAjar:
        return paintDoorAjar(painter, rect);
    case Sign:
        return paintSign(painter, rect);
    case Note:
        return paintNote(painter, rect);
    case FlowerBox:
        return paintFlowerBox(painter, rect);
    case Doorstep:
        paint::shadow(painter, rect, 14, 8, 16, .5);
        paint::slab(painter, rect, 14, c.linenRim, c.awningMilk, c.locked, 4, 9);
        break;
    case Lamp:
        paintLamp(painter, rect, isLit());
    }
}
