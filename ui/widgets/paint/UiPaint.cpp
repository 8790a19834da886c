/*
 * Paints the basic shapes of the widgets: boxes, shadows, glows, raised faces, signs and dots. The
 * larger ones are stacks of box() calls with gradients from down(), and anything given by name
 * goes through icon(), which draws a sign from strokes or else a picture. slab() and sweet()
 * return the face they painted, so that the caller can place its content there. box() leaves its
 * pen and brush set in the painter; shadow() and ground() restore the painter's state, and icon()
 * its opacity.
 */
#include "ui/widgets/paint/UiPaint.h"
#include "engine/drawing/Picture.h"
#include <QPainterPath>

namespace paint {

void box(QPainter& painter, const QRectF& rect, double radius, const QBrush& fill)
{
    // Callers may pass a radius less some inset, which can fall below 0; it then counts as 0.
    radius = std::clamp(radius, 0., std::min(rect.width(), rect.height()) / 2);
    painter.setPen(Qt::NoPen);
    painter.setBrush(fill);
    painter.drawRoundedRect(rect, radius, radius);
}

QRectF square(QPointF middle, double side) { return { middle - QPointF(side, side) / 2, QSizeF(side, side) }; }

QBrush down(const QRectF& rect, std::initializer_list<QGradientStop> stops)
{
    // The gradient is laid in the coordinates of `rect`, so it fits only a shape painted there.
    QLinearGradient gradient(rect.topLeft(), rect.bottomLeft());
    gradient.setStops(stops);
    return gradient;
}

QColor faint(QColor color, double opacity)
{
    // Replaces the colour's own alpha rather than multiplying it.
    color.setAlphaF(opacity);
    return color;
}

QColor mix(const QColor& colour, const QColor& other, double share)
{
    const auto part = [=](double own, double others) { return own + (others - own) * share; };
    // Share 0 gives `colour`, 1 gives `other`; the result is opaque whatever the alpha of the two.
    return QColor::fromRgbF(
        part(colour.redF(), other.redF()), part(colour.greenF(), other.greenF()), part(colour.blueF(), other.blueF()));
}

void lamps(QPainter& painter, const QPainterPath& string, int count)
{
    painter.strokePath(string, QPen(palette().night, 5));
    for (int i = 0; i < count; ++i) {
        // Each lamp hangs in the middle of its part of the string: with four, at 12.5, 37.5, 62.5
        // and 87.5 percent.
        const QPointF at = string.pointAtPercent((i + .5) / count) + QPointF(0, 16);
        glow(painter, square(at, 120), .6);
        box(painter, square(at, 27), 13.5, i % 2 ? palette().lamp : palette().honey.light);
    }
}

// Starts and ends with no slope, so that a fade shows no edge: .25 gives about .16, .5 gives .5.
static double smooth(double share) { return share * share * (3 - 2 * share); }

static QRgb shade(double strength)
{
    QColor color = palette().shadow;
    color.setAlphaF(std::clamp(strength, 0., 1.));
    // Premultiplied, as the format of the shadow's image demands.
    return qPremultiply(color.rgba());
}

constexpr double reach = .7, depth = .3; // a shadow's spread outside and inside its shape

// Looks up each pixel's shade by its distance from the shape's rounded edge. Entry 0 of the table
// lies `reach` outside the edge, entry 255 `depth` inside it. With spread 20, a point on the edge
// itself is 14 units in from the outer limit: 14 * 12.75 gives entry 178, about .66 of `strength`.
void shadow(QPainter& painter, const QRectF& shape, double radius, double offset, double spread, double strength)
{
    std::array<QRgb, 256> shades;
    for (int i = 0; i < 256; ++i)
        shades[i] = shade(strength * .85 * smooth(i / 255.));

    // Keeps the division for `steps` away from 0.
    spread = std::max(spread, 1.);
    radius = std::clamp(radius, 0., std::min(shape.width(), shape.height()) / 2);
    const QRectF below = shape.translated(0, offset);
    const QPointF middle = below.center();
    // Half the size of the inner rectangle whose corners are the centres of the corner circles;
    // distances are measured from it.
    const double flatX = shape.width() / 2 - radius, flatY = shape.height() / 2 - radius;
    const double edge = radius + spread * reach, steps = 255 / (spread * (reach + depth));

    // The shadow is painted pixel by pixel: stacked shapes would show their steps.
    const QTransform toPixels = painter.worldTransform(), back = toPixels.inverted();
    const double more = spread * reach;
    // Only pixels that lie on the device are computed, however large the shape.
    const QRect area = toPixels.mapRect(below.adjusted(-more, -more, more, more)).toAlignedRect()
        & QRect(0, 0, painter.device()->width(), painter.device()->height());
    if (area.isEmpty())
        return;
    // The image starts with undefined content; the loop below writes every pixel of it.
    QImage image(area.size(), QImage::Format_ARGB32_Premultiplied);
    const QRgb* straight = nullptr; // all rows between the corners are alike
    for (int row = 0; row < area.height(); ++row) {
        auto* line = reinterpret_cast<QRgb*>(image.scanLine(row));
        // The middle of the row's first pixel, taken back into canvas units and seen from the
        // shadow's middle.
        const QPointF start = back.map(QPointF(area.x() + .5, area.y() + row + .5)) - middle;
        // Without rotation, y stays the same along a row, and between the corners the shade
        // depends on x alone.
        if (back.m12() == 0 && std::abs(start.y()) <= flatY) {
            if (straight) {
                std::copy_n(straight, area.width(), line);
                continue;
            }
            straight = line;
        }
        for (int column = 0; column < area.width(); ++column) {
            // One pixel to the right is a step of (m11, m12) in canvas units, which also holds for
            // a rotated painter.
            const double x = std::abs(start.x() + column * back.m11()) - flatX;
            const double y = std::abs(start.y() + column * back.m12()) - flatY;
            // Beside a straight side the distance is x or y alone; only at a corner is the root
            // needed. Inside the inner rectangle it is 0.
            const double away = x <= 0 ? std::max(y, 0.) : y <= 0 ? x : std::sqrt(x * x + y * y);
            line[column] = shades[std::clamp(int((edge - away) * steps), 0, 255)];
        }
    }
    painter.save();
    // The image is already in device pixels and must not be transformed a second time.
    painter.resetTransform();
    painter.drawImage(area.topLeft(), image);
    painter.restore();
}

QMarginsF shadowSpill(double offset, double spread)
{
    const auto whole = [](double room) { return std::max(0., 4 * std::ceil(room / 4)); }; // whole pixels stay sharp
    const double side = spread * reach;
    // Left, top, right, bottom. Offset 8 and spread 20 need 14, 6, 14 and 22 units, rounded up to
    // 16, 8, 16 and 24.
    return { whole(side), whole(side - offset), whole(side), whole(side + offset) };
}

void ground(QPainter& painter, const QRectF& rect, double strength)
{
    QRadialGradient gradient(0, 0, 1);
    for (int i = 0; i <= 12; ++i) {
        QColor color = palette().shadow;
        // Full strength over the inner third, since 1.5 * (1 - 4/12) is 1, then a soft fall to 0
        // at the rim.
        color.setAlphaF(strength * smooth(std::min(1., 1.5 * (1 - i / 12.))));
        gradient.setColorAt(i / 12., color);
    }
    painter.save();
    painter.translate(rect.center());
    // Stretches the circle of radius 1, and its gradient with it, to an ellipse that fills `rect`.
    painter.scale(rect.width() / 2, rect.height() / 2);
    painter.setPen(Qt::NoPen);
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(), 1, 1);
    painter.restore();
}

void glow(QPainter& painter, const QRectF& rect, double strength) { icon(painter, rect, "glow", {}, strength); }

QRectF slab(QPainter& painter, const QRectF& rect, double radius, const QColor& rim, const QColor& top,
    const QColor& foot, double side, double below)
{
    radius = std::min(radius, std::min(rect.width(), rect.height()) / 2);
    const QRectF face = rect.adjusted(side, side, -side, -below);
    box(painter, rect, radius, rim);
    // The radius shrinks by the inset, so that the rim keeps its width around the corners.
    box(painter, face, radius - side, down(face, { { 0, top }, { 1, foot } }));
    return face;
}

QRectF sweet(QPainter& painter, const QRectF& rect, double radius, const UiRamp& ramp, bool held, bool gloss)
{
    const double small = std::min(rect.width(), rect.height());
    // Full size from 110 units on, half at 55 or less; a shape 88 high gets .8.
    const double unit = std::clamp(small / 110, .5, 1.); // small shapes have finer rims
    radius = std::min(radius, small / 2);
    box(painter, rect, radius, ramp.edge);
    box(painter, rect.adjusted(2, 4 * unit, -2, -3), radius - 2, ramp.lip);

    // Held, the face moves down by 6 units times `unit` and keeps its height: top and bottom shift
    // alike, and content placed on the returned face moves along.
    const QRectF face = rect.adjusted(2, (held ? 8 : 2) * unit, -2, (held ? -6 : -12) * unit);
    const QRectF inner = face.adjusted(4 * unit, 4 * unit, -4 * unit, -4 * unit);
    box(painter, face, radius - 2, ramp.base.lighter(110));
    box(painter, inner, radius - 2 - 4 * unit,
        down(inner, { { 0, ramp.light }, { .55, ramp.base }, { 1, ramp.base.darker(104) } }));
    if (gloss) {
        // The gloss covers the upper 41 percent of the face, inset at the sides.
        const QRectF shine(face.x() + 10 * unit, face.y() + 7 * unit, face.width() - 20 * unit, face.height() * .41);
        box(painter, shine, radius - 10 * unit, QColor(255, 255, 255, 64));
    }
    return face;
}

static QPainterPath strokesOf(const QString& sign) // in a square from 0 to 1
{
    static const QHash<QString, QPolygonF> lines {
        { "plus", { { .5, .14 }, { .5, .86 }, { .5, .5 }, { .14, .5 }, { .86, .5 } } },
        { "cross", { { .2, .2 }, { .8, .8 }, { .5, .5 }, { .2, .8 }, { .8, .2 } } },
        { "tick", { { .16, .54 }, { .4, .78 }, { .84, .26 } } },
        { "back", { { .64, .16 }, { .3, .5 }, { .64, .84 } } },
        { "next", { { .36, .16 }, { .7, .5 }, { .36, .84 } } },
    };
    QPainterPath path;
    // An unknown name gives an empty path, which is how isSign tells signs from pictures.
    path.addPolygon(lines.value(sign));
    return path;
}

bool isSign(const QString& name) { return !strokesOf(name).isEmpty(); }

static void sign(QPainter& painter, const QRectF& rect, const QString& name, const Lettering& look)
{
    const QTransform place(rect.width(), 0, 0, rect.height(), rect.x(), rect.y());
    // The points are mapped before they are stroked, so the line keeps an even thickness even if
    // `rect` is not square.
    const QPainterPath strokes = place.map(strokesOf(name));
    const double thick = rect.width() * .23;
    const auto draw = [&](double width, const QColor& color, double lower = 0) {
        painter.strokePath(strokes.translated(0, lower), { color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin });
    };
    if (look.outline > 0) {
        // A stroke lies half on each side of its line, hence twice the outline. The second pass,
        // moved by heavier(look), must also come before the sign's own colour, which covers the
        // middle of both.
        draw(thick + 2 * look.outline, look.edge);
        draw(thick + 2 * look.outline, look.edge, heavier(look));
    }
    draw(thick, look.color);
}

void icon(QPainter& painter, const QRectF& rect, const QString& name, const Lettering& signLook, double opacity)
{
    if (name.isEmpty())
        return;
    const double before = painter.opacity();
    // Multiplied with the painter's opacity, so an icon in a faded item fades with it.
    painter.setOpacity(before * opacity);
    if (isSign(name))
        sign(painter, rect, name, signLook);
    else
        paintPicture(painter, rect, { .address = name });
    painter.setOpacity(before);
}

void dot(QPainter& painter, const QRectF& rect, const UiRamp& ramp, const QString& text, const QString& icon)
{
    const double height = rect.height();
    const QRectF face = rect.adjusted(5, 5, -5, -5);
    box(painter, rect, height / 2, Qt::white);
    box(painter, face, height / 2,
        icon.isEmpty()
            ? down(face, { { 0, ramp.light }, { .6, ramp.base } })
            : down(face, { { 0, ramp.base }, { 1, ramp.lip } })); // a picture stands out on the deeper colour
    // The parameters `text` and `icon` hide the functions of the same name, so the calls need
    // paint::.
    paint::text(painter, rect, text, { .size = height * .62, .color = on(ramp, 0).color });
    // Signs get .56 of the height and pictures .76; an empty name draws nothing.
    paint::icon(painter, square(rect.center(), height * (isSign(icon) ? .56 : .76)), icon);
}

}
