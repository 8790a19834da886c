/*
 * Paints a sheet with a shadow, a darker lower edge and a striped border. The stripes are a
 * repeating gradient used as a brush, and the border is the area between two rounded rectangles.
 */
#include "game/menu/panels/LetterPaper.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(LetterPaper)

static QBrush stripes()
{
    const auto& c = palette();
    // The slanted line is about 124 long, so each of the four stripes is about 31 wide.
    QLinearGradient slanted(0, 0, 88, 88);
    slanted.setSpread(QGradient::RepeatSpread);
    constexpr double soft = .006; // a short change between two colours: sharp edges would be jagged
    double at = 0;
    for (const QColor& color : { c.coral.base, c.milk, c.blue.base, c.milk }) {
        // The first colour holds from .006 to .244 and the next from .256 to .494; the gradient
        // blends between them.
        slanted.setColorAt(at + soft, color);
        at += .25;
        slanted.setColorAt(at - soft, color);
    }
    return slanted;
}

void LetterPaper::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 20, 18, 30, .7);
    paint::box(painter, rect, 22, c.board);
    const QRectF sheet = rect.adjusted(3, 0, -3, -7);
    paint::box(painter, sheet, 20, paint::down(sheet, { { 0, c.milk }, { 1, c.cell } }));

    constexpr double band = 16;
    const QRectF outside = sheet.adjusted(0, 30, 0, 0), inside = outside.adjusted(band, band, -band, -band);
    // The path's default odd-even rule leaves the inner rectangle unpainted.
    QPainterPath border;
    border.addRoundedRect(outside, 22, 22);
    border.addRoundedRect(inside, 14, 14);
    painter.fillPath(border, stripes());
}
