#include "tools/scenes/pass/TownSquare.h"
#include <cmath>

QImage inChalk(const QImage& piece)
{
    constexpr int reach = 3;
    QImage chalk(piece.size(), QImage::Format_ARGB32_Premultiplied);
    chalk.fill(Qt::transparent);
    std::minstd_rand random(5);
    const auto difference = [&piece](int x, int y, int toX, int toY) {
        const QRgb a = piece.pixel(x, y), b = piece.pixel(toX, toY);
        return std::max({ std::abs(qRed(a) - qRed(b)), std::abs(qGreen(a) - qGreen(b)), std::abs(qBlue(a) - qBlue(b)),
            std::abs(qAlpha(a) - qAlpha(b)) });
    };
    for (int y = reach; y < piece.height() - reach; ++y)
        for (int x = reach; x < piece.width() - reach; ++x) {
            if (!piece.pixel(x - reach, y) && !piece.pixel(x + reach, y) && !piece.pixel(x, y))
                continue;
            const int edge = std::max({ difference(x - reach, y, x + reach, y), difference(x, y - reach, x, y + reach),
                difference(x - 2, y - 2, x + 2, y + 2) });
            const double grain = .72 + .28 * double(random() % 1000) / 1000;
            const double line = std::clamp((edge - 46) / 70., 0., 1.) * grain;
            const double inside = y > 836 ? .34 * qAlpha(piece.pixel(x, y)) / 255. : 0; // the ground inside looks swept
            const double all = line + inside * (1 - line);
            if (all > 0)
                chalk.setPixel(x, y,
                    qPremultiply(qRgba(int(124 + 131 * line / all), int(69 + 186 * line / all),
                        int(40 + 215 * line / all), int(std::lround(255 * all)))));
        }
    return chalk;
}

static void drape(QPainter& painter, const QPainterPath& sheet)
{
    const QRectF area = sheet.boundingRect();
    QLinearGradient light(area.topLeft(), area.bottomLeft());
    light.setStops({ { 0, QColor(0x8FDBFF) }, { .5, QColor(0x3A9FEA) }, { 1, QColor(0x1F66B8) } });
    painter.fillPath(sheet, light);
    painter.save();
    painter.setClipPath(sheet);
    const double apart = 42, middle = area.center().x();
    for (double x = area.left() + apart / 2; x < area.right(); x += apart) {
        QPainterPath fold({ middle + (x - middle) * .7, area.top() });
        fold.cubicTo({ x - 16, area.top() + area.height() * .4 }, { x + 12, area.top() + area.height() * .6 },
            { middle + (x - middle) * 1.05, area.bottom() });
        painter.strokePath(fold, QPen(clear(0x10457E, .2), 20));
        painter.strokePath(fold.translated(-17, 0), QPen(clear(0xFFFFFF, .24), 9));
    }
    painter.restore();
}

// The cloth: taut between the highest points of a piece, and from there down to the ground.
static QPainterPath sheetOver(const QImage& piece, int from, int to)
{
    constexpr int solid = 150; // opacity from which a pixel belongs to the piece, and not to its shadow
    QList<QPointF> edge;
    double foot = 0;
    for (int x = from; x < to; ++x) {
        int top = 0, last = piece.height() - 1;
        while (top < piece.height() && qAlpha(piece.pixel(x, top)) < solid)
            ++top;
        while (last > top && qAlpha(piece.pixel(x, last)) < solid)
            --last;
        if (top == piece.height())
            continue;
        foot = std::max(foot, double(last));
        const QPointF next(x, top - 8.);
        while (edge.size() > 1) {
            const QPointF before = edge[edge.size() - 2], way = edge.last() - before, whole = next - before;
            if (way.x() * whole.y() - way.y() * whole.x() > 0)
                break;
            edge.removeLast();
        }
        edge << next;
    }
    if (edge.size() < 2)
        return {};
    const double left = edge.first().x() - 12, right = edge.last().x() + 12;
    QPainterPath sheet({ left, foot });
    for (const QPointF& point : edge)
        sheet.lineTo(point);
    sheet.lineTo(right, foot);
    const int waves = std::max(2, int((right - left) / 70));
    for (int i = waves; i > 0; --i) {
        const double end = left + (right - left) * (i - 1) / waves, half = (right - left) / waves / 2;
        sheet.quadTo({ end + half, foot + (i % 2 ? 22 : 8) }, { end, foot });
    }
    return sheet;
}

QImage underCloth(const QImage& piece)
{
    QImage covered(piece.size(), QImage::Format_ARGB32_Premultiplied);
    covered.fill(Qt::transparent);
    QPainter painter(&covered);
    painter.setRenderHint(QPainter::Antialiasing);
    const auto isEmpty = [&piece](int x) {
        for (int y = 0; y < piece.height(); ++y)
            if (qAlpha(piece.pixel(x, y)) > 150)
                return false;
        return true;
    };
    for (int x = 0; x < piece.width(); ++x) { // a cloth for each part that stands alone, such as each of two trees
        const int from = x;
        while (x < piece.width() && !isEmpty(x))
            ++x;
        if (x > from)
            drape(painter, sheetOver(piece, from, x));
    }
    return covered;
}

void bakersCloth(Scene& s)
{
    QPainterPath half({ 0, 76 });
    half.cubicTo({ 26, 62 }, { 46, 66 }, { 60, 72 });
    half.cubicTo({ 116, 100 }, { 92, 180 }, { 164, 240 });
    half.cubicTo({ 116, 284 }, { 36, 282 }, { 0, 276 });
    half.closeSubpath();
    const QPainterPath sheet = half.united(QTransform::fromScale(-1, 1).map(half)).translated(540, 0);
    s.line(sheet.translated(2, 14), 18, clear(0x46200A, .2));
    drape(s.painter, sheet);
}
