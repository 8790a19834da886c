#include "game/shell/panels/RainFall.h"
#include "engine/Node.h"
#include <random>

REGISTER(RainFall)

void RainFall::paint(QPainter& painter, const QRectF& rect) const
{
    std::minstd_rand place; // the same rain every time
    const double step = rect.height() / 4;
    painter.setPen(QPen(QColor(220, 235, 255, 120), 4, Qt::SolidLine, Qt::RoundCap));
    for (int drop = 0; drop < 90; ++drop) {
        const double x = std::uniform_real_distribution(0., rect.width() + 40)(place);
        const double y = std::uniform_real_distribution(0., step)(place);
        for (double top = y - step; top < rect.height(); top += step)
            painter.drawLine(QPointF(x, top), QPointF(x - 22, top + 90));
    }
}
