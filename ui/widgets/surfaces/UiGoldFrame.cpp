#include "ui/widgets/surfaces/UiGoldFrame.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(UiGoldFrame)

UiGoldFrame::UiGoldFrame(QQuickItem* parent) : UiPainted({ 280, 382 }, parent) {}

void UiGoldFrame::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto& gold = c.honey;
    paint::shadow(painter, rect, 22, 22, 30, .6);
    paint::box(painter, rect, 22, gold.edge.darker(140));
    const QRectF face = rect.adjusted(4, 4, -4, -9), canvas = rect.adjusted(band(), band(), -band(), -band());
    paint::box(painter, face, 19, paint::down(face, { { 0, c.sunTop }, { .3, c.sunFoot }, { 1, gold.lip } }));
    paint::box(painter, canvas.adjusted(-4, -4, 4, 4), 12, gold.edge.darker(120));
    paint::box(painter, canvas, 9, c.fieldShade);
    if (!picture().isEmpty())
        PaintPicture(painter, canvas);
}

void UiGoldFrame::PaintPicture(QPainter& painter, const QRectF& canvas) const
{
    painter.save();
    painter.setClipRect(canvas);
    const double height = tall() > 0 ? tall() * canvas.width() : canvas.height();
    paintPicture(painter, { canvas.x(), canvas.y() - (height - canvas.height()) * .42, canvas.width(), height },
        { .address = picture() });
    painter.setOpacity(.1); // glass
    painter.translate(canvas.center() - QPointF(canvas.width() * .3, 0));
    painter.rotate(24);
    painter.fillRect(
        QRectF(-canvas.width() * .17, -canvas.height(), canvas.width() * .34, 2 * canvas.height()), Qt::white);
    painter.restore();
}
