#include "game/shell/panels/GameLogo.h"
#include "engine/scene/Node.h"

REGISTER(GameLogo)

void GameLogo::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double unit = rect.height() / 120; // the sign is 120 units high; letters and lines grow with it
    const double radius = 40 * unit;
    paint::shadow(painter, rect, radius, 10 * unit, 18 * unit);
    const QRectF face = paint::slab(painter, rect, radius, c.bark, c.sunLow, c.honey.lip, 5 * unit, 11 * unit);
    const QRectF line = face.marginsRemoved(QMarginsF(1, 1, 1, 1) * 9 * unit);
    painter.setPen(QPen(c.sunTop, 3 * unit));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(line, radius - 14 * unit, radius - 14 * unit);

    const paint::Lettering letters { .size = 72 * unit, .outline = 5 * unit, .edge = c.honey.edge };
    const auto words = paint::set(text(), letters, { .width = line.width() - 30 * unit, .lines = 1 });
    paint::words(painter, face, words, letters);
}
