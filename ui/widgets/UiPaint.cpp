/*
 * Draws the shapes and letters that the widgets are painted with. Shapes end in box, called from
 * the outer one inward, so that each later box leaves a rim of the one before; text turns letters
 * into a path to give them an outline. The painter keeps the pen and brush that box sets.
 */
#include "ui/widgets/UiPaint.h"
#include "engine/Fonts.h"
#include <QFontMetricsF>
#include <QPainterPath>

namespace paint {

void box(QPainter& painter, const QRectF& rect, double radius, const QBrush& fill)
{
    // A radius that is too large gives a pill, one below 0 square corners, so callers may subtract
    // insets freely.
    radius = std::clamp(radius, 0., std::min(rect.width(), rect.height()) / 2);
    painter.setPen(Qt::NoPen);
    painter.setBrush(fill);
    painter.drawRoundedRect(rect, radius, radius);
}

QBrush down(const QRectF& rect, std::initializer_list<QGradientStop> stops)
{
    QLinearGradient gradient(rect.topLeft(), rect.bottomLeft());
    gradient.setStops(stops);
    return gradient;
}

void shadow(QPainter& painter, const QRectF& shape, double radius, double offset, double spread, double strength)
{
    constexpr int layers = 9; // each a step wider
    QColor color = palette().shadow;
    color.setAlphaF(.12 * strength);
    for (int i = 0; i < layers; ++i) {
        // With a spread of 20 the layers go from -6 to 14 in steps of 2.5. Where the faint layers
        // overlap the shadow darkens, so it fades outwards.
        const double wider = spread * (i / (layers - 1.) - .3);
        box(painter, shape.translated(0, offset).adjusted(-wider, -wider, wider, wider), radius + wider, color);
    }
}

QMarginsF shadowSpill(double offset, double spread)
{
    // Must follow the widest layer in shadow: offset 10 and spread 20 need 16 at the sides, 6
    // above and 26 below.
    const double side = spread * .7 + 2;
    return { side, std::max(0., side - offset), side, side + offset };
}

void sweet(QPainter& painter, const QRectF& rect, double radius, const UiRamp& ramp, bool held)
{
    // Cut before the insets are taken off: on a height of 40, a radius of 36 becomes 20, then 16
    // and 14 inside, so the rims stay even.
    radius = std::min(radius, std::min(rect.width(), rect.height()) / 2);
    box(painter, rect, radius, ramp.edge);
    box(painter, rect.adjusted(4, 4, -4, -4), radius - 4, ramp.lip);
    const QRectF face(rect.x() + 4, rect.y() + (held ? 10 : 4), rect.width() - 8, rect.height() - 18);
    box(painter, face, radius - 4, ramp.base.lighter(110));
    const QRectF inner = face.adjusted(2, 2, -2, -2);
    box(painter, inner, radius - 6,
        down(inner, { { 0, ramp.light }, { .55, ramp.base }, { 1, ramp.base.darker(104) } }));
    const QRectF gloss(face.x() + 8, face.y() + 5, face.width() - 16, face.height() * .42);
    box(painter, gloss, radius - 10, QColor(255, 255, 255, 64));
}

QFont font(const Lettering& lettering)
{
    QFont font(fonts().family());
    font.setPixelSize(std::max(1, qRound(lettering.size)));
    font.setWeight(lettering.weight);
    return font;
}

QSizeF measure(const QString& text, const Lettering& lettering)
{
    const QFontMetricsF metrics(font(lettering));
    return { metrics.horizontalAdvance(text) + 2 * lettering.outline, metrics.height() };
}

void text(
    QPainter& painter, const QRectF& rect, const QString& text, const Lettering& lettering, Qt::Alignment alignment)
{
    const QFont face = font(lettering);
    const QFontMetricsF metrics(face);
    const double width = metrics.horizontalAdvance(text);
    const double x = alignment & Qt::AlignLeft ? rect.x() + lettering.outline
        : alignment & Qt::AlignRight           ? rect.right() - width - lettering.outline
                                               : rect.center().x() - width / 2;
    // Centres the line's full height: ascent 40 and descent 10 around 60 put the baseline at 75.
    const double baseline = rect.center().y() + (metrics.ascent() - metrics.descent()) / 2;
    QPainterPath letters;
    letters.addText(x, baseline, face, text);
    if (lettering.outline > 0) { // heavier below, as if lit from above
        // A stroke lies half inside the letter, so the pen is twice the outline; the fill must
        // come last to cover the inner half.
        const QPen pen(lettering.edge, 2 * lettering.outline, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
        painter.strokePath(letters, pen);
        painter.strokePath(letters.translated(0, lettering.outline * .75), pen);
    }
    painter.fillPath(letters, lettering.color);
}

}
