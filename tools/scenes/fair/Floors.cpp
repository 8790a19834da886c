// Floors for the cells of events' boards: every second cell with paper lines where recipes are sorted, with a wafer on
// the day of the ice cream, the others plain. A board's atlas UISpriteAtlas_…_Map names its floor. Goods lie on the
// floor, so it is light and quiet.
#include "tools/scenes/drawing/Scene.h"
#include <QtMath>
#include <cmath>

// Draws the floor pictures and writes them as PNG files: paintFloors goes through the table and
// has tile paint each row twice, once with its pattern and once plain and paler. Patterns work in
// a square of 150 units, which tile doubles to 300 pixels. They rely on the state tile has set on
// the painter: no pen, the mark colour as brush, reduced opacity, and a clip to the face of the
// tile. That is why they choose no colours and may run over the edges.
static constexpr double side = 150;

static void line(QPainter& painter, const QPainterPath& path, double width)
{
    // tile switches the pen off for filled shapes, so the stroke borrows the brush; lines and
    // fills thus share the mark colour.
    painter.strokePath(path, QPen(painter.brush(), width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

static void paper(QPainter& painter)
{
    for (double y = 46; y < side; y += 24)
        painter.drawRect(QRectF(0, y, side, 3));
}

static void sprinkles(QPainter& painter)
{
    for (int i = 0; i < 16; ++i) {
        painter.save();
        // Four rows of four, with every second row shifted by 14. For i = 6, column 2 and row 1
        // give x = 18 + 76 + 14 = 108 and y = 26 + 34 = 60.
        painter.translate(18 + i % 4 * 38 + i / 4 % 2 * 14, 26 + i / 4 * 34);
        // Steps of 73 degrees give the sixteen sprinkles sixteen different directions, without
        // chance, so each run paints the same tile.
        painter.rotate(i * 73);
        painter.drawRoundedRect(QRectF(-9, -3, 18, 6), 3, 3);
        painter.restore();
    }
}

static void leaves(QPainter& painter)
{
    for (const auto& [x, y, turn] : { std::tuple(38., 44., 30.), { 106., 58., 150. }, { 58., 106., 80. } }) {
        painter.save();
        painter.translate(x, y);
        painter.rotate(turn);
        QPainterPath leaf({ -26, 0 });
        // A quadratic curve reaches half way to its control point, so the leaf is 22 wide, not 44,
        // and 52 long.
        leaf.quadTo(0, -22, 26, 0);
        leaf.quadTo(0, 22, -26, 0);
        painter.drawPath(leaf);
        painter.restore();
    }
}

static void hearts(QPainter& painter)
{
    for (const auto& [x, y, size] : { std::tuple(44., 50., 1.), { 104., 100., 1.3 } }) {
        QPainterPath heart({ x, y + 20 * size });
        heart.cubicTo(x - 44 * size, y - 8 * size, x - 18 * size, y - 34 * size, x, y - 10 * size);
        heart.cubicTo(x + 18 * size, y - 34 * size, x + 44 * size, y - 8 * size, x, y + 20 * size);
        painter.drawPath(heart);
    }
}

static void waves(QPainter& painter)
{
    for (double y = 40; y < side; y += 30) {
        QPainterPath wave({ -10, y });
        // Each step adds one crest and one trough. The wave runs from -10 to 190, so its round
        // ends lie outside the tile and are clipped away.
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
    // Starts at -side because a slanting groove that enters from the left begins outside the tile.
    // For at = -60 one groove runs from (-60, 0) to (90, 150), and its mirror image from (210, 0)
    // to (60, 150).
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
        for (int i = 1; i <= 6; ++i)
            zigzag.lineTo(i * 25, y + i % 2 * 18);
        line(painter, zigzag, 6);
        // The dots stand at 25, 75 and 125, where the zigzag is at its lowest, 14 below its
        // points. Those of the last row, at y = 164, fall outside the tile.
        for (double x = 25; x < side; x += 50)
            painter.drawEllipse(QPointF(x, y + 32), 5, 5);
    }
}

static void fossils(QPainter& painter)
{
    QPainterPath shell({ 75, 78 });
    for (double turn = 0; turn < 17; turn += .25)
        shell.lineTo(75 + std::cos(turn) * turn * 2.5, 78 + std::sin(turn) * turn * 2.5);
    line(painter, shell, 6);
}

static void moons(QPainter& painter)
{
    // The second disc is cut out of the path rather than painted over, so the face with its
    // gradient shows through the hollow of the crescent.
    for (const auto& [x, y, size] : { std::tuple(46., 50., 20.), { 106., 104., 26. } })
        painter.drawPath(
            oval({ x, y }, size, size).subtracted(oval({ x + size * .5, y - size * .3 }, size * .86, size * .86)));
    for (const auto& [x, y] : { std::pair(106., 44.), { 42., 108. } })
        painter.drawEllipse(QPointF(x, y), 6, 6);
}

static void paws(QPainter& painter)
{
    for (const auto& [x, y] : { std::pair(46., 54.), { 104., 108. } }) {
        painter.drawEllipse(QPointF(x, y + 8), 15, 12);
        for (const auto& [aside, up] : { std::pair(-17., 6.), { -6., 15. }, { 6., 15. }, { 17., 6. } })
            painter.drawEllipse(QPointF(x + aside, y - up), 5, 7);
    }
}

static void snow(QPainter& painter)
{
    for (const auto& [x, y, size] : { std::tuple(48., 52., 24.), { 104., 106., 20. } })
        for (int i = 0; i < 3; ++i) {
            // 1.0472 is a third of pi, or 60 degrees. Each stroke passes through the middle, so
            // three of them make six arms.
            const QPointF end(std::cos(i * 1.0472) * size, std::sin(i * 1.0472) * size);
            line(painter, polygon({ QPointF(x, y) - end, QPointF(x, y) + end }), 6);
        }
}

static void rivets(QPainter& painter)
{
    QPainterPath seam;
    seam.addRoundedRect(QRectF(24, 28, side - 48, side - 53), 14, 14);
    line(painter, seam, 4);
    // The rivets sit 18 inside each edge of the seam, which ends at 126 across but at 125 down;
    // hence 42 in one line and 43 in the other.
    for (const double x : { 42., side - 42 })
        for (const double y : { 46., side - 43 })
            painter.drawEllipse(QPointF(x, y), 7, 7);
}

static void staves(QPainter& painter)
{
    for (double y = 46; y <= 106; y += 15)
        painter.drawRect(QRectF(0, y, side, 3));
    for (const auto& [x, y] : { std::pair(42., 92.), { 104., 77. } }) {
        painter.drawEllipse(QPointF(x, y), 11, 8);
        // The right side of the stem, x + 11, meets the right end of the note's head.
        painter.drawRect(QRectF(x + 7, y - 50, 4, 50));
    }
}

static void planks(QPainter& painter)
{
    for (int i = 0; i < 5; ++i) {
        painter.drawRect(QRectF(30 * i - 1.5, 0, 3, side));
        // The remainder scatters the joints, so that neighbouring planks don't break at the same
        // height: y is 30, 97, 64, 31 and 98.
        painter.drawRect(QRectF(30 * i, 30 + i * 67 % 100, 30, 3));
    }
}

static void straw(QPainter& painter)
{
    for (int i = 0; i < 14; ++i) {
        painter.save();
        painter.translate(22 + i * 61 % 110, 28 + i * 37 % 100);
        painter.rotate(i * 47);
        painter.drawRoundedRect(QRectF(-22, -2, 44, 4), 2, 2);
        painter.restore();
    }
}

// The name goes into the file names, so it must be unique in the table. The rim shows around the
// face, which shades from top to foot; the mark colours the pattern. Rows are filled by position,
// so the order of the fields matters.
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
    { "dungeon1", 0xA8744A, 0xF2C27C, 0xFAD89C, 0xDDA663, fossils },
    { "dungeon2", 0xD9709C, 0xD3CCF8, 0xE2DCFD, 0xB5AAEE, waves },
    { "dungeon3", 0x78A83E, 0xD3EE9C, 0xE2F6B8, 0xB4DA72, leaves },
    { "dungeon4", 0xA85E38, 0xF5C69C, 0xFBD8B6, 0xE0A478, rivets },
    { "dungeon5", 0x8E2340, 0xF3C3CC, 0xF9D6DC, 0xDF9CAB, staves },
    { "branch_SpurLine4", 0x3DA5B4, 0x7DD3DA, 0x98E0E0, 0x66C6CF, waves },
    { "branch_SpurLine5", 0x96684C, 0xC6E0D2, 0xD9EEE2, 0xA4CCB9, paws },
    { "branch_SpurLine6", 0xB07AC4, 0xEED8F6, 0xF6E6FB, 0xD8B0E6, sprinkles },
    { "branch_SpurLine7", 0x4A8FC4, 0xBCE0F8, 0xD0EBFC, 0x94C6EC, paper },
    { "branch_SpurLine8", 0x3FA488, 0xFADCB0, 0xFDE9CA, 0xEDC088, planks },
    { "halloween", 0x6A45B0, 0xCBB4F5, 0xDAC8FB, 0xB698EC, moons },
    { "christmas", 0xC23B40, 0xD3E5F8, 0xE4F0FD, 0xA9CBEC, snow },
    { "lover", 0xD9668C, 0xB6DEBC, 0xCBEBCD, 0x94CA9E, leaves },
    { "thanksgiving", 0xB07430, 0xF9DC92, 0xFDE8B2, 0xEBC064, straw },
    { "newYear", 0xB5302C, 0xFFD9A4, 0xFFE6C0, 0xF4B572, waves },
};

static QImage tile(const Floor& floor, bool isPlain)
{
    // Twice the side in pixels, matched by the scale of 2 below; change both together, or the
    // drawing no longer fits the image.
    QImage image(QSize(side, side) * 2, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(2, 2);
    painter.setPen(Qt::NoPen);
    painter.fillPath(rounded({ 1, 1, side - 2, side - 2 }, 20), QColor(floor.rim));
    // The rim covers 1 to 149, so 4 of it stay visible at the sides and the bottom, and 9 at the
    // top.
    const QRectF face(5, 10, side - 10, side - 15);
    QLinearGradient light(face.topLeft(), face.bottomLeft());
    // isPlain counts as 0 or 1 here, so a patterned tile keeps its own colours and a plain one
    // mixes in white by .45.
    light.setColorAt(0, QColor(mixed(floor.top, 0xFFFFFF, isPlain * .45)));
    light.setColorAt(1, QColor(mixed(floor.foot, 0xFFFFFF, isPlain * .45)));
    painter.fillPath(rounded(face, 17), light);
    painter.setClipPath(rounded(face, 17));
    painter.setBrush(QColor(floor.mark));
    // Set after the face is painted, so that just the pattern lets the colour beneath show
    // through.
    painter.setOpacity(.7);
    if (!isPlain)
        floor.pattern(painter);
    return image;
}

void paintFloors(const QDir& to)
{
    for (const auto& floor : floors)
        for (const bool isPlain : { false, true }) {
            const QString file = to.filePath(QString("floor_%1%2.png").arg(floor.name, isPlain ? "_plain" : ""));
            // Saving creates no directories, so the target must exist. A failure ends the program
            // at once, with the files before it already written.
            if (!tile(floor, isPlain).save(file))
                qFatal("%s can't be written", qPrintable(file));
        }
}
