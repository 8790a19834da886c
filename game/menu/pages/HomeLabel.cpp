#include "game/menu/pages/HomeLabel.h"
#include "engine/scene/Node.h"

REGISTER(HomeLabel)

void HomeLabel::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double clock = isTime() ? 34 : 0;
    const paint::Lettering letters { .size = 28, .color = isTime() ? c.lamp : c.ink };
    const paint::Room room { .width = rect.width() - 26 - clock,
        .height = rect.height() - 8,
        .lines = lines(),
        .least = lines() == 1 ? 20. : 24. };
    auto words = paint::set(text(), letters, room);
    words.isCut &= lines() == 1; // no fault in several lines: they are for titles from afar, of any length
    const double width = std::max(116., words.area.width() + clock + 26);
    const QRectF plate(rect.center().x() - width / 2, rect.y(), width, std::max(46., words.area.height() + 8));
    paint::box(painter, plate, 23, isTime() ? c.lamp : c.bark);
    paint::box(painter, plate.adjusted(3, 3, -3, -3), 20, isTime() ? c.ink : c.cream.light);

    const double left = plate.center().x() - (words.area.width() + clock) / 2;
    if (isTime())
        paint::icon(painter, { left, rect.y() + 8, 30, 30 }, "23f0");
    paint::words(painter, { left + clock, plate.y(), words.area.width(), plate.height() }, words, letters);
}
