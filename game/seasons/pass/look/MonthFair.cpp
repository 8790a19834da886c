/*
 * Paints the fair from back to front: two large pictures, the ground that covers their feet, then
 * two more pictures and four small things.
 */
#include "game/seasons/pass/look/MonthFair.h"
#include "game/seasons/pass/look/MonthSky.h"

REGISTER(MonthFair)

void MonthFair::paint(QPainter& painter, const QRectF& rect) const
{
    const auto stand = [&](const QString& picture, const QRectF& place, double opacity = 1) {
        // Places are meant for a width of 1080 and keep to the middle: at 1200 everything moves 60
        // to the right.
        paint::icon(painter, place.translated(rect.center().x() - 540, 0), picture, {}, opacity);
    };
    const auto& l = look();
    stand(l.fair.value(0), { 60, 150, 230, 230 }, .9);
    stand(l.fair.value(1), { 800, 190, 210, 210 }, .95);
    MonthLand::FairGround(painter, rect, l);
    stand(l.fair.value(2), { 300, 140, 270, 270 });
    stand(l.fair.value(3), { 530, 140, 270, 270 });
    constexpr QRectF places[] { { 180, 330, 130, 130 }, { 820, 346, 110, 110 }, { 278, 360, 90, 90 },
        { 740, 370, 80, 80 } };
    // value() gives an empty text where a month lists fewer than four, while an index would reach
    // past the list's end.
    for (int i = 0; i < 4; ++i)
        stand(l.things.value(i), places[i]);
}
