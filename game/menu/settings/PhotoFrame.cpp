#include "game/menu/settings/PhotoFrame.h"
#include "engine/scene/Node.h"

REGISTER(PhotoFrame)

void PhotoFrame::paint(QPainter& painter, const QRectF& rect) const
{
    const auto inside = [&](double inset) { return rect.adjusted(inset, inset, -inset, -inset); };
    paint::shadow(painter, rect, radius(), 8, 16);
    paint::box(painter, rect, radius(), ramp().edge);
    paint::box(painter, inside(4), radius() - 4, ramp().light);
    const QRectF photo = inside(band());
    paint::box(painter, photo, radius() - band(),
        paint::down(photo, { { 0, palette().skyLow }, { 1, palette().sky.lighter(108) } }));
}
