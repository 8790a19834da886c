#include "ui/widgets/surfaces/UiDot.h"
#include "engine/scene/Node.h"

REGISTER(UiDot)

UiDot::UiDot(QQuickItem* parent) : UiPainted({ 46, 46 }, parent)
{
    connect(this, &UiDot::lookChanged, this, &UiDot::Measure);
}

void UiDot::Measure()
{
    const double size = height();
    setImplicitWidth(std::max(size, std::ceil(paint::measure(text(), { .size = size * .62 }).width() + size * .5)));
}

void UiDot::geometryChange(const QRectF& now, const QRectF& before)
{
    UiPainted::geometryChange(now, before);
    if (now.height() != before.height())
        Measure();
}

void UiDot::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, rect.height() / 2, 4, 12, .35);
    paint::dot(painter, rect, ramp(), text(), icon());
}
