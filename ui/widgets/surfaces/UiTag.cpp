#include "ui/widgets/surfaces/UiTag.h"
#include "engine/scene/Node.h"

REGISTER(UiTag)

UiTag::UiTag(QQuickItem* parent) : UiPainted({ 56, 56 }, parent)
{
    connect(this, &UiTag::lookChanged, this,
        [this] { setImplicitWidth(std::ceil(paint::measure(m_text, { .size = 32 }).width() + 44)); });
}

QMarginsF UiTag::spill() const
{
    const double lean = std::sin(qDegreesToRadians(std::abs(turn()))) * width() / 2;
    return paint::shadowSpill(5, 22) + QMarginsF(2, lean, 2, lean);
}

void UiTag::paint(QPainter& painter, const QRectF& rect) const
{
    painter.translate(rect.center());
    painter.rotate(turn());
    painter.translate(-rect.center());
    paint::shadow(painter, rect, 18, 5, 22, .4);
    const QRectF face = rect.adjusted(5, 5, -5, -8);
    paint::box(painter, rect, 18, ramp().edge);
    paint::box(painter, face, 13, paint::down(face, { { 0, ramp().light }, { .6, ramp().base } }));
    paint::text(painter, face, text(), paint::on(ramp(), 32, 3));
}
