#include "ui/widgets/surfaces/UiFrame.h"
#include "engine/scene/Node.h"

REGISTER(UiFrame)

void UiFrame::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, radius(), 18, 30, .55);
    paint::box(painter, rect, radius(), c.bark);
    const QRectF wood = rect.adjusted(6, 6, -6, -10);
    paint::box(painter, wood, radius() - 6,
        paint::down(wood, { { 0, c.woodLight.lighter(112) }, { .12, c.woodLight }, { 1, c.wood } }));

    const QRectF groove = rect.adjusted(band() + 1, band() + 3, -band() - 1, -band() - 4);
    paint::box(painter, groove, radius() - band() + 1, c.bark);
    const QRectF sheet = groove.adjusted(4, 4, -4, -4);
    paint::box(painter, sheet, radius() - band() - 3,
        paper().isValid() ? QBrush(paper()) : paint::down(sheet, { { 0, c.milk }, { 1, c.paper } }));
}
