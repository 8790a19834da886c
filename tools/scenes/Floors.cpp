// What the cells of an event's board are laid with: every second one with paper lines where recipes are sorted, with a wafer
// on the day of the ice cream, the others plain. The atlas UISpriteAtlas_…_Map of a board names its floor. The goods lie on
// it, so it is light and quiet.
#include "Scene.h"
#include <QtMath>
#include <cmath>

// The patterns below count in these units. The tile is painted at twice the scale, so 150 units
// become 300 pixels.
static constexpr double side = 150;

// Strokes with the painter's brush, not its pen. So one setBrush in tile colours both the filled
// shapes and the lines of a pattern, while the pen stays off.
static void line(QPainter& painter, const QPainterPath& path, double width)
{
    painter.strokePath(path, QPen(painter.brush(), width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

static void paper(QPainter& painter)
{
    // Five rules, at 46, 70, 94, 118 and 142. The last ends at 145, just where the face of the
    // tile does; the clip set in tile trims the sides.
    for (double y = 46; y < side; y += 24)
        painter.drawRect(QRectF(0, y, side, 3));
}

static void sprinkles(QPainter& painter)
{
    for (int i = 0; i < 16; ++i) {
        painter.save();
        // Four rows of four, with every second row shifted by 14. Number 5 is column 1 of row 1
        // and lands at 18 + 38 + 14 = 70, 26 + 34 = 60. Its turn of 365 degrees shows as 5, so the
        // sprinkles look strewn, yet come out the same on each run.
        painter.translate(18 + i % 4 * 38 + i / 4 % 2 * 14, 26 + i / 4 * 34);
        painter.rotate(i * 73);
        painter.drawRoundedRect(QRectF(-9, -3, 18, 6), 3, 3);
        painter.restore();
    }
}

static void leaves(QPainter& painter)
{
    // The first entry spells out std::tuple so that the type of the list can be deduced; the bare
    // braces after it take that type.
    for (const auto& [x, y, turn] : { std::tuple(38., 44., 30.), { 106., 58., 150. }, { 58., 106., 80. } }) {
        painter.save();
        painter.translate(x, y);
        painter.rotate(turn);
        QPainterPath leaf({ -26, 0 });
        leaf.quadTo(0, -22, 26, 0);
        leaf.quadTo(0, 22, -26, 0);
        painter.drawPath(leaf);
        painter.restore();
    }
}

static void hearts(QPainter& painter)
{
    for (const auto& [x, y, size] : { std::tuple(44., 50., 1.), { 104., 100., 1.3 } }) {
        // Drawn from the lower tip up round the left lobe to the notch, then down the right one.
        // At size 1 and y 50 the tip is at 70 and the notch at 40.
        QPainterPath heart({ x, y + 20 * size });
        heart.cubicTo(x - 44 * size, y - 8 * size, x - 18 * size, y - 34 * size, x, y - 10 * size);
        heart.cubicTo(x + 18 * size, y - 34 * size, x + 44 * size, y - 8 * size, x, y + 20 * size);
        painter.drawPath(heart);
    }
}

static void waves(QPainter& painter)
{
    for (double y = 40; y < side; y += 30) {
        // Starts ten units outside and ends at 190, so that the round ends of the line fall beyond
        // the clip.
        QPainterPath wave({ -10, y });
        for (double x = -10; x < side + 10; x += 40)
            wave.cubicTo(x + 14, y - 16, x + 26, y + 16, x + 40, y);
        line(painter, wave, 6);
    }
}

static void ripples(QPainter& painter)
{
    for (const auto& [x, y, radius] : { std::tuple(52., 58., 34.), { 52., 58., 18. }, { 110., 112., 26. } }) {
        QPainterPath ring;
        ring.addEllipse(QPointF(x, y), radius, radius * .8);
        line(painter, ring, 5);
    }
}

static void wafer(QPainter& painter)
{
    // Begins a whole side to the left, because grooves that start outside still cross the lower
    // corner. The second way is the mirror image: at 30 one groove runs from 30 to 180, the other
    // from 120 to -30.
    for (double at = -side; at < side; at += 30)
        for (const double way : { 1., -1. }) {
            QPainterPath groove({ way > 0 ? at : side - at, 0 });
            groove.lineTo(way > 0 ? at + side : -at, side);
            line(painter, groove, 5);
        }
}

static void paintedEgg(QPainter& painter)
{
    for (double y = 36; y < side; y += 48) {
        QPainterPath zigzag({ 0, y });
        // Odd points lie 18 lower, at x 25, 75 and 125. The dots below use the same x, so each
        // hangs 14 under a low point.
        for (int i = 1; i <= 6; ++i)
            zigzag.lineTo(i * 25, y + i % 2 * 18);
        line(painter, zigzag, 6);
        for (double x = 25; x < side; x += 50)
            painter.drawEllipse(QPointF(x, y + 32), 5, 5);
    }
}

// One board's floor. The name goes into the file name, top and foot are the ends of the face's
// gradient, and mark is the brush that tile sets before it calls pattern.
struct Floor {
    const char* name;
    Colour rim, top, foot, mark;
    void (*pattern)(QPainter&);
};
static const Floor floors[] {
    { "daily1", 0xD9A46A, 0xFFF0D2, 0xFFF7E4, 0xE59A7C, paper },
    { "daily2", 0xE58FAE, 0xFFDCE6, 0xFFE8EE, 0xF7A9C2, sprinkles },
    { "daily3", 0x86BD4F, 0xE2F5B9, 0xECF9CC, 0xC3E58A, leaves },
    { "daily4", 0xB98BDB, 0xF1DCFF, 0xF7E9FF, 0xE2BDF8, hearts },
    { "daily5", 0x62B2DE, 0xD3EFFF, 0xE1F5FF, 0xA6DBF7, waves },
    { "daily6", 0x53B7A8, 0xCDF3EA, 0xDCF8F1, 0x9FE0D3, ripples },
    { "daily7", 0xDDA35A, 0xFFE3B0, 0xFFECC6, 0xF3C37F, wafer },
    { "daily8", 0xE0B13C, 0xFFF1B5, 0xFFF6CE, 0xFFD56B, paintedEgg },
};

static QImage tile(const Floor& floor, bool isPlain)
{
    QImage image(QSize(side, side) * 2, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(2, 2);
    painter.setPen(Qt::NoPen);
    painter.fillPath(rounded({ 1, 1, side - 2, side - 2 }, 20), QColor(floor.rim));
    const QRectF face(5, 10, side - 10, side - 15);
    QLinearGradient light(face.topLeft(), face.bottomLeft());
    // isPlain counts as 0 or 1 here, so a plain tile goes 45 percent of the way to white and a
    // patterned one keeps its colours.
    light.setColorAt(0, QColor(mixed(floor.top, 0xFFFFFF, isPlain * .45)));
    light.setColorAt(1, QColor(mixed(floor.foot, 0xFFFFFF, isPlain * .45)));
    painter.fillPath(rounded(face, 17), light);
    // Clip, brush and opacity are set after the face is filled, so they touch the pattern alone
    // and leave the rim free of it.
    painter.setClipPath(rounded(face, 17));
    painter.setBrush(QColor(floor.mark));
    painter.setOpacity(.7);
    if (!isPlain)
        floor.pattern(painter);
    return image;
}

void paintFloors(const QDir& to)
{
    for (const auto& floor : floors)
        for (const bool isPlain : { false, true }) {
            // Two files for each floor, such as floor_daily1.png and floor_daily1_plain.png. If
            // one can't be saved, qFatal ends the run, and those written before it remain.
            const QString file = to.filePath(QString("floor_%1%2.png").arg(floor.name, isPlain ? "_plain" : ""));
            if (!tile(floor, isPlain).save(file))
                qFatal("%s can't be written", qPrintable(file));
        }
}
