#include "game/shop/shelves/ShelfSign.h"
#include "engine/scene/Node.h"

REGISTER(ShelfSign)

void ShelfSign::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const paint::Lettering letters { .size = 46, .color = c.lamp, .outline = 3, .edge = c.bark.darker(170) };
    const auto words = paint::set(text(), letters, { .width = rect.width() - 320, .lines = 1 }); // room for a clock
    const double left = icon().isEmpty() ? 30 : 98;
    const QRectF plaque(rect.x(), rect.y(), left + words.area.width() + 30, rect.height());

    QColor line = c.wood;
    line.setAlphaF(.6);
    painter.fillRect(QRectF(plaque.right(), rect.center().y() - 2, rect.right() - plaque.right(), 4), line);
    paint::shadow(painter, plaque, 34, 6, 14);
    paint::slab(painter, plaque, 34, c.bark.darker(125), c.wood.darker(120), c.bark, 2, 5);
    paint::icon(painter, { rect.x() + 18, rect.y() + 1, 68, 68 }, icon());
    paint::words(painter, { left, rect.y() - 2, words.area.width(), rect.height() }, words, letters);
}
