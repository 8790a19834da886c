#include "game/shell/panels/RainFall.h"
#include "engine/scene/Node.h"
#include <random>

REGISTER(RainFall)

void RainFall::paint(QPainter& painter, const QRectF& rect) const
{
    std::minstd_rand place; // without a seed, so the rain is the same every time
    painter.setPen(QPen(QColor(220, 235, 255, 120), 4, Qt::SolidLine, Qt::RoundCap));
    for (int drop = 0; drop < 90; ++drop) {
        const double x = std::uniform_real_distribution(0., rect.width() + 40)(place);
        const double y = std::uniform_real_distribution(0., rect.height())(place);
        const QLineF streak(x, y, x - 22, y + 90);
        painter.drawLine(streak);
        // The end of a streak that leaves the item is drawn at the top, where the item below shows it.
        if (streak.y2() > rect.height())
            painter.drawLine(streak.translated(0, -rect.height()));
    }
}
