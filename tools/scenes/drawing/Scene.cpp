/*
 * Paints with one painter on one image, in the coordinates of `all`. The constructor opens the
 * painter and leaves it without a pen; methods here that change its blend mode or transform put
 * them back. Strokes cover what is there, and water() and shade() work on what is painted so far,
 * so the order of calls decides the picture. Random sizes and places come from one seeded sequence
 * in chance(), and an extra call shifts all that follow.
 */
#include "tools/scenes/drawing/Scene.h"
#include <cmath>
#include <numbers>

using std::numbers::pi;

// ---- Colours

Colour lighter(Colour colour, int percent) { return QColor(colour).lighter(percent).rgb(); }
// Divides the brightness by percent / 100: 200 halves it, 100 leaves it. The result has full
// alpha, unlike a plain literal such as 0xD9603F, so the two don't compare as equal.
Colour darker(Colour colour, int percent) { return QColor(colour).darker(percent).rgb(); }

Colour mixed(Colour from, Colour to, double share)
{
    // From 200 to 100 with a share of .25 gives 175. A share of 0 keeps `from`, and 1 gives `to`.
    const auto part = [&](int a, int b) { return int(std::lround(a + (b - a) * share)); };
    return qRgb(part(qRed(from), qRed(to)), part(qGreen(from), qGreen(to)), part(qBlue(from), qBlue(to)));
}

QColor clear(Colour colour, double opacity)
{
    QColor made(colour);
    made.setAlphaF(float(opacity));
    return made;
}

QPainterPath rounded(const QRectF& rect, double radius)
{
    QPainterPath path;
    path.addRoundedRect(rect, radius, radius);
    return path;
}

QPainterPath polygon(const QPolygonF& corners)
{
    QPainterPath path;
    path.addPolygon(corners);
    // A fill closes the shape by itself, but a stroke would lack its last side.
    path.closeSubpath();
    return path;
}

QPainterPath oval(QPointF middle, double halfWidth, double halfHeight)
{
    QPainterPath path;
    path.addEllipse(middle, halfWidth, halfHeight);
    return path;
}

// `image` is declared before `painter` and so outlives it, which a painter needs that stays open
// as long as the scene.
Scene::Scene(const QDir& emoji, const QRectF& area)
    : all(area), image(all.size().toSize(), QImage::Format_ARGB32_Premultiplied), m_emoji(emoji)
{
    image.fill(Qt::black);
    painter.begin(&image);
    // Callers use the area's own coordinates: in an area that starts at -100, 50, that point lands
    // on pixel 0, 0.
    painter.translate(-all.topLeft());
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    // Ellipses and polygons are drawn with just a brush on the strength of this. Whoever sets a
    // pen must take it away again.
    painter.setPen(Qt::NoPen);
}

// Wipes what is already painted, too, so it belongs before the first stroke.
void Scene::cutOut() { image.fill(Qt::transparent); }

// Cuts the range into 10007 steps, and `to` itself is not reached: chance(96, 106) turned into an
// int gives 96 to 105.
double Scene::chance(double from, double to) { return from + (to - from) * double(m_random() % 10007) / 10007; }

// ---- Areas

void Scene::fill(const QPainterPath& path, const QList<Colour>& colours, double opacity)
{
    // The colours span the path's bounding box, so a slanted shape is still coloured straight
    // down.
    const QRectF area = path.boundingRect();
    QLinearGradient gradient(area.topLeft(), area.bottomLeft());
    // Three colours sit at 0, .5 and 1. The lower limit of 1 keeps a single colour from dividing
    // by zero.
    for (int i = 0; i < colours.size(); ++i)
        gradient.setColorAt(i / std::max(1., colours.size() - 1.), clear(colours[i], opacity));
    painter.fillPath(path, gradient);
}

void Scene::fill(const QRectF& rect, const QList<Colour>& colours, double opacity)
{
    QPainterPath path;
    path.addRect(rect);
    fill(path, colours, opacity);
}

void Scene::round(const QPainterPath& path, Colour colour)
{
    const QRectF area = path.boundingRect();
    QLinearGradient gradient(area.topLeft(), area.topRight());
    // The brightest stop lies at .3 and the darkest at the right edge; on a shape 100 wide the
    // highlight is 30 from the left.
    for (const auto& [place, made] : { std::pair(0., lighter(colour, 106)), { .3, lighter(colour, 114) },
             { .55, colour }, { 1., darker(colour, 142) } })
        gradient.setColorAt(place, QColor(made));
    painter.fillPath(path, gradient);
}

void Scene::line(const QPainterPath& path, double width, const QColor& colour)
{
    painter.strokePath(path, QPen(colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Scene::land(const QList<double>& crest, double foot, const QList<Colour>& colours)
{
    // The heights are spread evenly over the full width: five of them on 1080 lie 270 apart.
    const double step = all.width() / (crest.size() - 1.);
    QPainterPath line({ all.left(), crest[0] });
    for (int i = 1; i < crest.size(); ++i) {
        const double x = all.left() + i * step;
        // Both control points lie halfway across, each at the height of its own end. The curve is
        // therefore level at each given height: no kinks between pieces, and no overshoot.
        line.cubicTo({ x - step / 2, crest[i - 1] }, { x - step / 2, crest[i] }, { x, crest[i] });
    }
    QPainterPath land = line;
    land.lineTo(all.right(), foot);
    land.lineTo(all.left(), foot);
    fill(land, colours);
    // Half the stroke's width equals the shift, so the light band begins at the crest and reaches
    // 8 below it, not into the sky.
    painter.strokePath(line.translated(0, 4), QPen(clear(lighter(colours[0], 118), .6), 8));
}

void Scene::water(double top, double foot, Colour colour, double clearness)
{
    // The rows below are painted into the same image, so the mirror reads from a copy taken
    // beforehand.
    const QImage above = image.copy();
    const int height = int(foot - top);
    for (int row = 0; row < height; ++row) {
        const double near = double(row) / height;
        // The source is counted in image pixels, not scene coordinates, hence the subtraction of
        // all.top(). Row 100 shows what lies 92 pixels above the waterline; beyond the image's
        // top, the first row is repeated.
        const int from = std::max(0, int(top - all.top() - 2 - row * .9));
        // The sideways swing grows from 2 to just under 15 pixels towards the foot. The strip is
        // 20 wider on both sides, so no bare edge shows.
        const double wave = std::sin(row * (.5 - .3 * near)) * (2 + 13 * near);
        painter.drawImage(
            QRectF(all.left() - 20 + wave, top + row, all.width() + 40, 1), above, QRectF(0, from, all.width(), 1));
    }
    const QRectF area(all.left(), top, all.width(), height);
    // With a clearness of .55 the colour covers the mirror at .45.
    fill(area, { colour, darker(colour, 150) }, 1 - clearness);
    for (int i = 0; i < height / 7; ++i) { // the crests of small waves
        const double near = chance(.02, 1), length = 30 + 150 * near;
        const QRectF wave(chance(all.left() - 60, all.right()), top + near * height, length, 2 + 5 * near);
        painter.fillPath(rounded(wave, wave.height() / 2), QColor(255, 255, 255, int(chance(20, 75))));
    }
}

void Scene::boards(const QRectF& rect, int count, Colour colour, bool upright)
{
    const double size = (upright ? rect.width() : rect.height()) / count;
    for (int i = 0; i < count; ++i) {
        const QRectF board = upright ? QRectF(rect.x() + i * size, rect.y(), size, rect.height())
                                     : QRectF(rect.x(), rect.y() + i * size, rect.width(), size);
        const QColor own = QColor(colour).lighter(int(chance(96, 106)));
        fill(board, { own.lighter(106).rgb(), own.darker(106).rgb() });
        // Gap and light edge are painted inside the board, so the boards still add up to the rect.
        // The light lies on the left or upper side, the gap opposite.
        const QRectF gap = upright ? QRectF(board.right() - 3, rect.y(), 3, rect.height())
                                   : QRectF(rect.x(), board.bottom() - 4, rect.width(), 4);
        painter.fillRect(gap, clear(darker(colour, 190), .55));
        const QRectF edge
            = upright ? QRectF(board.x(), rect.y(), 3, rect.height()) : QRectF(rect.x(), board.y(), rect.width(), 3);
        painter.fillRect(edge, QColor(255, 255, 255, 45));
    }
}

void Scene::cobbles(double top, double foot, Colour colour)
{
    fill(QRectF(all.left(), top, all.width(), foot - top), { darker(colour, 118), darker(colour, 128) });
    // Rows grow by 13 percent towards the viewer: 14, 15.8, 17.9. y moves on by the old height
    // before that grows. The last row can reach below `foot`, so what borders there is painted
    // afterwards.
    for (double y = top + 3, height = 14; y < foot; y += height, height *= 1.13)
        for (double x = all.left() + chance(-height * 2, 0); x < all.right();) {
            const double width = height * chance(1.7, 2.6);
            const QRectF stone(x + 2, y + 1, width - 5, height - 4);
            const QColor own = QColor(colour).lighter(int(chance(94, 110)));
            // The darker stone is full size and the lighter one on top is shorter by 16 percent of
            // the row's height, which leaves a shaded lip at the foot.
            painter.fillPath(rounded(stone, height * .36), own.darker(112));
            painter.fillPath(rounded(stone.adjusted(0, 0, 0, -height * .16), height * .34), own);
            x += width;
        }
}

void Scene::bricks(Colour colour)
{
    fill(all, { darker(colour, 128), darker(colour, 128) });
    // Bricks of 200 x 80 in steps of 210 x 90 leave joints of 10. Odd rows are shifted by half a
    // step, and the start at -110 still puts their first brick 5 beyond the left edge.
    for (int row = 0; row * 90 < all.height(); ++row)
        for (double x = all.left() - 110 + 105 * (row % 2); x < all.right(); x += 210)
            fill(rounded({ x, all.top() + 90 * row, 200, 80 }, 14),
                { darker(colour, int(chance(96, 104))), darker(colour, 108) });
}

// ---- Light

void Scene::shadow(double x, double y, double width, double height, double strength)
{
    // A circle of radius 1 that the scale below stretches, so that the gradient becomes oval along
    // with the shape.
    QRadialGradient gradient(0, 0, 1);
    gradient.setColorAt(0, clear(0x2A1030, strength));
    gradient.setColorAt(.55, clear(0x2A1030, strength * .6));
    gradient.setColorAt(1, clear(0x2A1030, 0));
    painter.save();
    painter.translate(x, y);
    painter.scale(width / 2, height / 2);
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(), 1, 1);
    painter.restore();
}

void Scene::glow(double x, double y, double radius, Colour colour, double strength)
{
    QRadialGradient gradient(x, y, radius);
    // Eleven stops follow a curve that falls steeply near the middle: halfway out, .27 of the
    // strength is left.
    for (int i = 0; i <= 10; ++i)
        gradient.setColorAt(i / 10., clear(colour, strength * std::pow(1 - i / 10., 1.9)));
    painter.save();
    // Screen can only brighten, so a glow doesn't grey what is already light. Without the restore,
    // later strokes would be blended this way, too.
    painter.setCompositionMode(QPainter::CompositionMode_Screen);
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(x, y), radius, radius);
    painter.restore();
}

void Scene::sun(double x, double y, double radius, Colour colour)
{
    glow(x, y, radius * 6, colour, .8);
    glow(x, y, radius * 2.6, colour, .9);
    painter.setBrush(QColor(colour));
    painter.drawEllipse(QPointF(x, y), radius, radius);
}

void Scene::rays(double x, double y, double radius, Colour colour, double strength, int count)
{
    QRadialGradient gradient(x, y, radius);
    gradient.setColorAt(0, clear(colour, strength));
    gradient.setColorAt(1, clear(colour, 0));
    painter.save();
    painter.setCompositionMode(QPainter::CompositionMode_Screen);
    painter.setBrush(gradient);
    for (int i = 0; i < count; ++i) {
        // With 18 rays each has 20 degrees. It strays by up to 3 and is 3 to 6 wide on either
        // side, at most 9 from its middle line, so neighbours don't overlap.
        const double middle = 2 * pi * (i + chance(-.15, .15)) / count, half = pi / count * chance(.3, .6);
        const auto at
            = [&](double angle) { return QPointF(x + std::cos(angle) * radius, y + std::sin(angle) * radius); };
        painter.drawPolygon(QPolygonF({ { x, y }, at(middle - half), at(middle + half) }));
    }
    painter.restore();
}

void Scene::gold(double x, double y)
{
    // Covers the whole picture, so gold() comes before anything that should remain visible.
    fill(all, { 0xF59A2A, 0xFFC74A, 0xFFEFA8 });
    glow(x, y, all.width() * .8, 0xFFF0A0, .9);
    rays(x, y, all.width() * 1.3, 0xFFFBD0, .8, 16);
}

void Scene::beam(QPointF from, QPointF to, double width, Colour colour)
{
    // A step of length 1 along the beam, and the same step turned by 90 degrees. The two points
    // must differ.
    const QPointF ahead = (to - from) / std::hypot(to.x() - from.x(), to.y() - from.y()), aside(-ahead.y(), ahead.x());
    painter.save();
    painter.setCompositionMode(QPainter::CompositionMode_Screen);
    // Eight shapes lie inside each other. The middle is in all of them and the rim in one, so at
    // `from` a full colour channel reaches 1 - .78^8 = .86 in the middle, but .22 at the rim.
    for (int i = 1; i <= 8; ++i) { // soft edges
        QLinearGradient fade(from, to);
        fade.setColorAt(0, clear(colour, .22));
        fade.setColorAt(1, clear(colour, 0));
        painter.setBrush(fade);
        // Both are measured from the middle line: the beam is 30 across at `from` and twice
        // `width` at `to`.
        const QPointF far = aside * width * i / 8, near = aside * 15 * i / 8;
        painter.drawPolygon(QPolygonF({ from - near, from + near, to + far, to - far }));
    }
    painter.restore();
}

void Scene::lights(QPointF from, QPointF to, double sag, int count, const QList<Colour>& colours)
{
    QPainterPath line(from);
    // A quadratic curve gets halfway to its control point, so 2 * sag makes the cord hang by
    // `sag`.
    line.quadTo((from + to) / 2 + QPointF(0, 2 * sag), to);
    painter.strokePath(line, QPen(QColor(0x5A3216), 5));
    for (int i = 0; i < count; ++i) {
        // Half a step from either end: four lights sit at .125, .375, .625 and .875.
        const QPointF place = line.pointAtPercent((i + .5) / count) + QPointF(0, 17);
        const Colour colour = colours[i % colours.size()];
        glow(place.x(), place.y(), 75, colour, .75);
        painter.fillRect(QRectF(place.x() - 5, place.y() - 19, 10, 10), QColor(0x5A3216));
        ball(place.x(), place.y(), 13, colour);
        ball(place.x() - 2, place.y() - 2, 7, 0xFFFFF0);
    }
}

void Scene::stars(int count, double foot)
{
    for (int i = 0; i < count; ++i) {
        const double x = chance(all.left(), all.right());
        // The power draws stars upwards: .5 becomes .41 of the way down to `foot`.
        const double y = all.top() + (foot - all.top()) * std::pow(chance(0, 1), 1.3), size = chance(1.5, 4.5);
        // Sizes run from 1.5 to 4.5, so about one star in six gets a halo.
        if (size > 4)
            glow(x, y, 26, 0xBFD8FF, .7);
        painter.setBrush(QColor(255, 255, 240, int(chance(120, 250))));
        painter.drawEllipse(QPointF(x, y), size, size);
    }
}

void Scene::firework(double x, double y, double radius, Colour colour)
{
    glow(x, y, radius * 1.4, colour, .6);
    // The balls grow outwards: with a radius of 200 they measure 6.3, 9.8 and 13.3.
    for (int ray = 0; ray < 14; ++ray)
        for (const double out : { .45, .7, .95 }) {
            const double way = 2 * pi * ray / 14;
            ball(x + std::cos(way) * radius * out, y + std::sin(way) * radius * out, radius * .07 * out,
                lighter(colour, 125));
        }
}

void Scene::sparkle(double x, double y, double size)
{
    const QPointF middle(x, y);
    QPainterPath path(middle - QPointF(0, size));
    // Each side runs from tip to tip with the middle as its control point, which pulls it inwards
    // and makes the points sharp.
    for (const QPointF tip : { QPointF(size, 0), { 0, size }, { -size, 0 }, { 0, -size } })
        path.quadTo(middle, middle + tip);
    painter.fillPath(path, Qt::white);
}

void Scene::shade(const QList<Colour>& colours, double strength)
{
    QLinearGradient gradient(all.topLeft(), all.bottomLeft());
    // The colours are first mixed with white, which multiplying leaves without effect, so a
    // strength of 0 changes nothing. Lights painted after this call are not dimmed.
    for (int i = 0; i < colours.size(); ++i)
        gradient.setColorAt(i / std::max(1., colours.size() - 1.), QColor(mixed(0xFFFFFF, colours[i], strength)));
    painter.save();
    painter.setCompositionMode(QPainter::CompositionMode_Multiply);
    painter.fillRect(all, gradient);
    painter.restore();
}
