/*
 * Paints three pieces of scenery with colours from the palette. Later fills cover earlier ones, so
 * the order of the calls makes the picture: bars lie over the sky, boards over the feet of the
 * flowers. What reaches beyond a piece is either clipped or announced by its spill.
 */
#include "game/offers/funds/Greenhouse.h"
#include "engine/scene/Node.h"

REGISTER(GreenhouseWall)
REGISTER(TrellisEnd)
REGISTER(WindowBox)

void GreenhouseWall::paint(QPainter& painter, const QRectF& rect) const
{
    painter.fillRect(rect,
        night()
            ? paint::down(rect, { { 0, palette().night }, { .3, palette().berry.edge }, { 1, palette().berry.base } })
            : paint::down(rect,
                { { 0, palette().skyTop.lighter(112) }, { .35, palette().sky },
                    { 1, palette().wanted.lighter(112) } }));
    // Places follow from i and not from chance, so each repaint shows the same sky. At a width of
    // 1080, spark 4 stands at 1108 - 1080 = 28.
    for (int i = 0; night() && i < 40; ++i)
        paint::icon(
            painter, paint::square({ std::fmod(i * 277., rect.width()), 30 + i * 37. }, 14 + i % 4 * 10), "spark");
    // The light part is 3 smaller on each side. Bars stick out of the picture by the same 3, so no
    // dark rim shows at their ends.
    const auto bar = [&](const QRectF& place) {
        painter.fillRect(place, palette().deskSeam.lighter(115));
        painter.fillRect(place.adjusted(3, 3, -3, -3), palette().milk);
    };
    painter.setRenderHint(QPainter::Antialiasing, false); // ten times as fast
    for (double x = rect.left() - 12; x < rect.right(); x += 264)
        bar({ x, -3, 24, rect.height() + 6 });
    for (double y = 470; y < rect.bottom(); y += 400)
        bar({ -3, y, rect.width() + 6, 22 });
    paint::icon(painter, paint::square({ rect.right() - 200, 0 }, 1200), "rays", {}, .5);
}

void TrellisEnd::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& honey = palette().honey;
    // The box is made 200 longer on the side where the frame goes on, and clipped there: only the
    // outer end shows round corners.
    const QRectF whole = foot() ? rect.adjusted(0, -200, 0, 0) : rect.adjusted(0, 0, 0, 200);
    painter.setClipRect(rect);
    paint::box(painter, whole, 50, honey.edge);
    paint::box(painter, whole.adjusted(5, 4, -5, -4), 46, honey.light);
    paint::box(painter, whole.adjusted(16, 15, -16, -15), 38, honey.lip);
    paint::box(painter, whole.adjusted(20, 19, -20, -19), 35, palette().milk);
}

void WindowBox::paint(QPainter& painter, const QRectF& rect) const
{
    // Both ends of the fade have the same hue, so only the opacity changes along it.
    QColor shade = palette().hedge, none = shade;
    shade.setAlphaF(.55);
    none.setAlphaF(0);
    const QRectF foot(rect.x(), -60, rect.width(), 66);
    painter.fillRect(foot, paint::down(foot, { { 0, none }, { 1, shade } }));
    static const char* const flowers[] { "1f337", "1f33b", "1f33c", "1f339", "1f33f" };
    // Eleven flowers fill a width of 1080. The index runs 0, 3, 1, 4, 2, so neighbours differ. The
    // tall ones begin at 10 - 124 = -114, which the spill of 124 has room for.
    for (int i = 0; i * 101 - 30 < rect.width(); ++i) {
        const double size = i % 3 ? 110 : 124;
        paint::icon(painter, { i * 101. - 30, 10 - size, size, size }, flowers[i * 3 % 5]);
    }
    const QRectF face = rect.adjusted(0, 6, 0, 0);
    painter.fillRect(rect, palette().bark.darker(125));
    painter.fillRect(face,
        paint::down(face,
            { { 0, palette().woodLight.lighter(108) }, { .12, palette().wood.lighter(108) },
                { 1, palette().groove } }));
    QColor seam = palette().bark;
    seam.setAlphaF(.35);
    for (const double y : { 86., 176. })
        painter.fillRect(QRectF(rect.x(), y, rect.width(), 5), seam);
}
