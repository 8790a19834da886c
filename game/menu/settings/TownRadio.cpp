#include "game/menu/settings/TownRadio.h"
#include "engine/scene/Node.h"

REGISTER(TownRadio)

void TownRadio::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QColor dark = c.bark.darker(130), cloth = c.bark.lighter(125);
    paint::shadow(painter, rect, 54, 18, 30, .55);
    const QRectF body = paint::slab(painter, rect, 54, c.bark, c.woodLight, c.wood);
    const QRectF front = body.adjusted(8, 8, -8, -8);
    paint::box(painter, front, 40, dark);
    paint::box(painter, front.adjusted(4, 4, -4, -4), 36, cloth);
    for (double x = front.x() + 24; x + 26 < front.right(); x += 60)
        paint::box(painter, { x, front.y() + 6, 26, front.height() - 12 }, 13, cloth.darker(114));

    const QRectF scale(36, 28, rect.width() - 72, 50);
    paint::box(painter, scale, 25, dark);
    paint::box(painter, scale.adjusted(5, 5, -5, -4), 20, c.lamp);
    int mark = 0;
    for (double x = scale.x() + 36; x < scale.right() - 30; x += 30)
        paint::box(painter, { x, scale.y() + 11, 4, mark++ % 4 ? 12. : 24. }, 2, c.wood);

    for (int dial = 0; dial < 3; ++dial) { // a plate for each switch
        const QRectF plate(24 + dial * 300, 92, 288, 206);
        paint::box(painter, plate, 34, dark);
        const QRectF face = plate.adjusted(5, 7, -5, -5);
        paint::box(painter, face, 30, paint::down(face, { { 0, c.paper.darker(104) }, { 1, c.cellFoot } }));
    }
}
