#include "ui/widgets/surfaces/UiChest.h"
#include "engine/scene/Node.h"

REGISTER(UiChest)

// Everything below is drawn on a square of 420.

static void band(QPainter& painter, const QRectF& rect, double radius)
{
    const auto& gold = palette().honey;
    paint::box(painter, rect, radius, gold.edge);
    const QRectF face = rect.adjusted(4, 4, -4, -6);
    paint::box(painter, face, radius - 4, paint::down(face, { { 0, gold.light }, { .6, gold.base }, { 1, gold.lip } }));
}

void UiChest::paint(QPainter& painter, const QRectF& rect) const
{
    painter.save();
    painter.translate(rect.topLeft());
    painter.scale(rect.width() / 420, rect.height() / 420);
    paint::ground(painter, { 0, 356, 420, 84 }, .5);
    if (open())
        PaintTreasure(painter);
    PaintBody(painter);
    if (!open())
        PaintLid(painter);

    const QRectF lock = paint::square({ 210, open() ? 286. : 234. }, 124);
    band(painter, lock, 62);
    paint::box(painter, lock.adjusted(14, 13, -14, -15), 50, palette().cardTop);
    paint::icon(painter, paint::square(lock.center(), 78), icon());
    painter.restore();
}

void UiChest::PaintBody(QPainter& painter) const
{
    const QRectF body(34, 196, 352, 198);
    paint::sweet(painter, body, 40, ramp(), false, false);
    for (double x : { 74., 300. })
        band(painter, { x, body.y() + 2, 46, body.height() - 6 }, 14);
}

void UiChest::PaintLid(QPainter& painter) const
{
    const QRectF lid(20, 78, 380, 152);
    paint::sweet(painter, lid, 76, ramp());
    for (double x : { 74., 300. })
        band(painter, { x, lid.y() + 4, 46, lid.height() - 12 }, 14);
    band(painter, { 16, 204, 388, 34 }, 14);
}

void UiChest::PaintTreasure(QPainter& painter) const
{
    const QRectF lid(26, 18, 368, 150), inside(40, 128, 340, 120);
    paint::box(painter, lid, 70, ramp().edge);
    paint::box(painter, lid.adjusted(10, 10, -10, 0), 62, ramp().lip);
    paint::box(painter, inside, 30, palette().bark);
    static const std::pair<const char*, QRectF> treasure[] { { "1fa99", { 60, 96, 130, 130 } },
        { "1f48e", { 230, 92, 130, 130 } }, { "1fa99", { 262, 138, 110, 110 } }, { "2b50", { 135, 66, 150, 150 } } };
    if (!empty()) {
        paint::glow(painter, { -30, -40, 480, 420 }, 1);
        for (const auto& [picture, place] : treasure)
            paint::icon(painter, place, picture);
    }
    band(painter, { 28, 190, 364, 30 }, 14);
}
