#include "game/teams/look/ClubRoof.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(ClubRoof)

void ClubRoof::paint(QPainter& painter, const QRectF& rect) const
{
    const double wide = rect.width(), high = rect.height();
    const auto outline = [&](double inset) {
        QPainterPath path({ slope() + inset, inset + 6 });
        path.quadTo(slope() + 4 + inset, inset, slope() + 16, inset);
        path.lineTo(wide - slope() - 16, inset);
        path.quadTo(wide - slope() - 4 - inset, inset, wide - slope() - inset, inset + 6);
        path.lineTo(wide - inset, high - inset);
        path.lineTo(inset, high - inset);
        path.closeSubpath();
        return path;
    };
    painter.fillPath(outline(0), tile().darker(200));
    painter.setClipPath(outline(5));
    const double step = size() * .56;
    // From the lowest row up, since each lies over the one below.
    for (int row = std::ceil(high / step); row >= 0; --row)
        for (int i = -1; i * size() < wide + size(); ++i) {
            const QRectF edge(i * size() + (row % 2 ? size() / 2 : 0), row * step - size() * .3, size(), size() * .95);
            const QRectF face = edge.adjusted(2, 0, -2, -size() * .09);
            paint::box(painter, edge, size() * .45, tile().darker(150));
            paint::box(painter, face, size() * .42,
                paint::down(face, { { 0, tile().darker(120) }, { 1, (i + row) % 3 ? tile() : tile().lighter(108) } }));
        }
}
