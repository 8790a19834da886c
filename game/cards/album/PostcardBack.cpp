#include "game/cards/album/PostcardBack.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PostcardBack)

static void paintStamp(QPainter& painter, const QRectF& stamp)
{
    const auto& c = palette();
    paint::shadow(painter, stamp, 4, 3, 8, .4);
    painter.fillRect(stamp, c.milk);
    constexpr int holes = 9; // along each side of the stamp, as wide as the gaps between them
    for (int i = 0; i < holes; ++i)
        for (const QPointF side : { QPointF(0, 0), { 0, 1 } }) {
            const double share = (i + .5) / holes;
            const double step = stamp.width() / holes / 2;
            const QPointF across(stamp.left() + share * stamp.width(), side.y() ? stamp.bottom() : stamp.top());
            const QPointF down(side.y() ? stamp.right() : stamp.left(), stamp.top() + share * stamp.height());
            paint::box(painter, paint::square(across, step), step, c.paper);
            paint::box(painter, paint::square(down, step), step, c.paper);
        }
    const QRectF face = stamp.adjusted(13, 13, -13, -13);
    painter.fillRect(face, paint::down(face, { { 0, c.berry.light }, { 1, c.berry.lip } }));
    paintPicture(painter, paint::square(face.center(), face.width() * .8), { .address = "1f31b" });
}

static void paintPostmark(QPainter& painter, QPointF middle)
{
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(paint::faint(palette().ink, .55), 5));
    painter.drawEllipse(middle, 52, 52);
    painter.drawEllipse(middle, 36, 36);
    for (int i = 0; i < 4; ++i) { // the postmark's waves
        QPainterPath wave(middle + QPointF(-136, -30 + i * 20));
        for (int bow = 0; bow < 3; ++bow)
            wave.quadTo(
                wave.currentPosition() + QPointF(16, bow % 2 ? 14 : -14), wave.currentPosition() + QPointF(32, 0));
        painter.drawPath(wave);
    }
}

void PostcardBack::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 18, 14, 26, .6);
    paint::box(painter, rect, 18, c.boxed);
    const QRectF face = rect.adjusted(3, 3, -3, -8);
    paint::box(painter, face, 16, paint::down(face, { { 0, c.cardTop }, { 1, c.paper } }));
    const double fold = rect.width() * .68;
    painter.setPen(QPen(c.line, 4));
    painter.drawLine(QPointF(fold, 30), QPointF(fold, rect.height() - 36));
    for (int i = 0; i < 2; ++i) // lines for the address
        painter.drawLine(
            QPointF(fold + 34, rect.height() - 80 + i * 40), QPointF(rect.width() - 34, rect.height() - 80 + i * 40));
    paintStamp(painter, { rect.width() - 150, 26, 118, 138 });
    if (arrived())
        paintPostmark(painter, { rect.width() - 142, 116 });
}
