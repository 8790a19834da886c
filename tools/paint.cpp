// Paints the pictures that no package has: light, patterns, the flags of the teams and a few things.
// Usage: paint ANIMALS TO, both folders. A new picture needs one line in main().
#include <QCoreApplication>
#include <QDir>
#include <QImage>
#include <QPainter>
#include <QPainterPath>
#include <cmath>
#include <functional>
#include <numbers>

using std::numbers::pi;

// Runs from 0 at `from` to 1 at `to`, level at both ends, so edges made with it have no visible
// kink. The two must differ, as their difference divides. Halfway it gives .5.
static double smoothstep(double from, double to, double value)
{
    const double t = std::clamp((value - from) / (to - from), 0., 1.);
    return t * t * (3 - 2 * t);
}

// White, as strong as `strength` says; x and y run from -1 to 1, the middle is 0, 0.
static QImage light(int size, const std::function<double(double x, double y)>& strength)
{
    // Not premultiplied: setPixel writes full white beside a low alpha, which a premultiplied
    // format doesn't allow.
    QImage image(size, size, QImage::Format_ARGB32);
    for (int row = 0; row < size; ++row)
        for (int column = 0; column < size; ++column) {
            // Takes the middle of the pixel, so the picture is even on both sides: of 256 pixels
            // the first lies at -.996 and the last at .996.
            const auto place = [size](int pixel) { return (pixel + .5) / size * 2 - 1; };
            const double alpha = std::clamp(strength(place(column), place(row)), 0., 1.);
            image.setPixel(column, row, qRgba(255, 255, 255, std::lround(alpha * 255)));
        }
    return image;
}

// Falls from 1 in the middle to 0 at the circle that touches the edges; halfway it is about .31.
// The corners lie further out than 1, and without max the power of a negative number would not be
// a number.
static double glow(double x, double y) { return std::pow(std::max(0., 1 - std::hypot(x, y)), 1.7); }

static double rays(double x, double y)
{
    // Nine waves round the circle make nine rays. The number has to be whole, or a seam would show
    // on the left, where atan2 jumps from pi to -pi.
    const double distance = std::hypot(x, y), wave = std::sin(9 * std::atan2(y, x) + .8);
    // The first factor turns the wave into rays with soft edges, the second fades them outwards,
    // and the last empties the very middle, where they would run together.
    return smoothstep(-.15, .15, wave) * std::pow(std::max(0., 1 - distance), 1.1) * smoothstep(0, .1, distance);
}

static void paper(QPainter& painter) // confetti
{
    QPainterPath scrap;
    scrap.addRoundedRect(2, 9, 36, 22, 5, 5);
    painter.fillPath(scrap, Qt::white);
}

static void snowflake(QPainter& painter) // a flake so far away that it is a dot
{
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::white);
    painter.drawEllipse(QRectF(2, 2, 28, 28));
}

static void spark(QPainter& painter)
{
    // The last colour is fully transparent, and a gradient goes on with its last colour beyond its
    // radius, so the corners of the square stay empty. In colours of eight digits the first two
    // are the alpha.
    QRadialGradient light(24, 24, 23);
    light.setStops({ { 0, "#FFFBD8" }, { .25, "#FFD86A" }, { .45, "#B0FF9A3A" }, { 1, "#00FF7A2A" } });
    painter.fillRect(QRectF(0, 0, 48, 48), light);
}

static void petal(QPainter& painter)
{
    QPainterPath shape({ 32, 60 });
    // The control points lie outside the picture of 64, but the curve stays short of them: halfway
    // it is at x 6.25, and the one on the other side at 55.5.
    shape.cubicTo(-6, 44, 4, 8, 24, 4);
    shape.quadTo(30, 12, 34, 10); // a notch in its tip
    shape.cubicTo(60, 6, 66, 42, 32, 60);
    QLinearGradient blush(32, 4, 32, 60);
    blush.setStops({ { 0, "#FFE6F0" }, { .6, "#FFB4CE" }, { 1, "#F07BA6" } });
    painter.fillPath(shape, blush);
}

static double stars(double x, double y) // two stars with four points, for a tile of 120 pixels
{
    const auto star = [&](double middle) {
        // Times 60 turns the distance into pixels of the tile. Along an axis the two powers cancel
        // out and the star reaches 17 pixels; on a diagonal it ends at about 7 each way, which
        // gives the four points.
        const double across = std::pow(std::abs(x - middle) * 60, .8), down = std::pow(std::abs(y - middle) * 60, .8);
        return 1 - smoothstep(-1, 1, std::pow(across + down, 1.25) - 17);
    };
    // The stars are centred on pixels 30 and 90, both ways. With 17 pixels each they stay clear of
    // the tile's edges, so the tiles join without a cut.
    return std::max(star(-.5), star(.5));
}

static QImage canvas(int size, const std::function<void(QPainter&)>& draw)
{
    QImage image(size, size, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds whatever was in memory, so it has to be emptied before painting.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    // Each picture has a painter of its own, so a drawing function may leave it moved, turned or
    // clipped.
    draw(painter);
    return image;
}

// A quarter of a spider's web: spokes from the corner, and threads that sag between them.
static QPainterPath webCorner(QPointF corner, double turn, double length)
{
    constexpr int fields = 4;
    // The spoke may be a fraction: .5 is the direction midway between two spokes. As y runs
    // downwards, a turn of 0 opens the quarter to the right and down, and pi to the left and up.
    const auto at = [&](double spoke, double distance) {
        const double angle = turn + spoke * pi / 2 / fields;
        return corner + QPointF(std::cos(angle), std::sin(angle)) * distance;
    };
    QPainterPath path;
    for (int spoke = 0; spoke <= fields; ++spoke) {
        path.moveTo(corner);
        path.lineTo(at(spoke, length));
    }
    for (int thread = 1; thread <= 3; ++thread) {
        // Divided by 3.4 rather than 3, so that the spokes stick out past the last thread: of 190
        // the threads lie at about 56, 112 and 168.
        const double distance = length * thread / 3.4;
        path.moveTo(at(0, distance));
        // The control point between two spokes lies nearer to the corner, at .84 of the distance,
        // and pulls the thread inwards.
        for (int field = 0; field < fields; ++field)
            path.quadTo(at(field + .5, distance * .84), at(field + 1, distance));
    }
    return path;
}

static void web(QPainter& painter)
{
    QPainterPath cell;
    cell.addRoundedRect(3, 3, 294, 294, 40, 40);
    painter.setClipPath(cell);
    // Dark first and 9 wide, then white and 5 wide on top, which leaves a dark rim of 2 at each
    // side of the threads. The web can so be seen on light ground too.
    for (const auto& [color, width] : { std::pair { QColor(110, 80, 70, 90), 9 }, { QColor(255, 255, 255, 245), 5 } }) {
        painter.setPen(QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.drawPath(webCorner({ 8, 8 }, 0, 190));
        painter.drawPath(webCorner({ 292, 292 }, pi, 104));
    }
}

struct Flag {
    // Name of the animal's picture in the ANIMALS folder, without its ending.
    const char* animal;
    // The sheet runs from `light` above to `base` below; `edge` is the rim around it.
    QColor light, base, edge;
};

// The order matters: main() numbers the pictures by it, from flag_1 for the eagle to flag_12 for
// the llama. A flag put in between would rename those after it.
static const Flag flags[] = {
    { "1f985", "#FFE066", "#FFAE22", "#A95A05" }, // eagle
    { "1f988", "#A8E6FF", "#4FB4F4", "#155594" }, // shark
    { "1f9ac", "#C6F08A", "#6FBF3C", "#2A6B16" }, // bison
    { "1f989", "#D6A2FF", "#9858EA", "#4F2490" }, // owl
    { "1f418", "#FFB3A0", "#F0625A", "#93222B" }, // elephant
    { "1f40e", "#9BF2DF", "#25B7A5", "#0F665C" }, // horse
    { "1f405", "#BCE0F5", "#5C8FD6", "#2B4A8C" }, // tiger
    { "1f9a4", "#FFD3E6", "#F07BAE", "#99305F" }, // dodo
    { "1f9a5", "#FFF3C4", "#F2CF63", "#9A6B10" }, // sloth
    { "1f428", "#FFCB9A", "#F08A3C", "#98430C" }, // koala
    { "1f40a", "#FFE9D0", "#DDAE72", "#7C4520" }, // crocodile
    { "1f999", "#C9D2FF", "#7C86E8", "#363C96" }, // llama
};

static QPainterPath pennant(double inset)
{
    // The tip moves up by more than the inset, since it lies between two slanting edges and the
    // rim would otherwise get thin there.
    const double left = 34 + inset, right = 222 - inset, top = 22 + inset, tip = 246 - inset * 1.6;
    QPainterPath path({ left, top });
    for (const QPointF corner :
        { QPointF(right, top), { right, 196 - inset / 2 }, { 128, tip }, { left, 196 - inset / 2 } })
        path.lineTo(corner);
    path.closeSubpath();
    return path;
}

static void paintFlag(QPainter& painter, const Flag& flag, const QImage& animal)
{
    const auto down = [](QColor top, QColor foot) {
        QLinearGradient gradient(0, 20, 0, 240);
        gradient.setColorAt(0, top);
        // Reaches the lower colour at y 196, where the sides end and the tip begins; below that it
        // stays the same.
        gradient.setColorAt(.8, foot);
        return QBrush(gradient);
    };
    const auto sheet = [&](double inset, const QBrush& fill) {
        // The pen has the colour of the sheet and adds 6 all round, so with an inset of 0 the
        // sheet spans x 28 to 228.
        painter.setPen(QPen(fill, 12, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin)); // rounds the corners
        painter.setBrush(fill);
        painter.drawPath(pennant(inset));
    };
    // From the back to the front, each smaller than the last: the rim, a white line, then the
    // coloured sheet.
    sheet(0, flag.edge);
    sheet(6, QColor(255, 255, 255, 230));
    sheet(11, down(flag.light, flag.base));
    // The last sheet's wide pen is still set and would make the pole fatter.
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor("#7C4520"));
    painter.drawRoundedRect(12, 6, 232, 24, 12, 12);
    painter.setBrush(down("#D99A58", "#B8733C"));
    painter.drawRoundedRect(16, 9, 224, 15, 7, 7);
    painter.drawImage(QRectF(50, 44, 156, 156), animal);
}

// ---- Things, in the manner of the emoji pictures: round corners, light from above on the left

static void solid(QPainter& painter, const QPainterPath& shape, QColor color)
{
    const QRectF box = shape.boundingRect();
    // The shade is laid over the shape's own box, so a small knob runs from light to dark just as
    // a large box does.
    QLinearGradient shade(box.topLeft(), { box.left() + box.width() * .35, box.bottom() });
    shade.setColorAt(0, color.lighter(122));
    shade.setColorAt(.45, color);
    shade.setColorAt(1, color.darker(128));
    painter.fillPath(shape, shade);
    painter.save();
    // The outline is moved right and down and clipped to the shape. It thus shows as a light edge
    // inside the upper left, while at the lower right most of it falls outside. The restore gives
    // back the clip of the caller.
    painter.setClipPath(shape);
    painter.strokePath(shape.translated(2, 3), QPen(QColor(255, 255, 255, 70), 5));
    painter.restore();
}

static void block(QPainter& painter, QRectF box, double radius, QColor color)
{
    QPainterPath shape;
    shape.addRoundedRect(box, radius, radius);
    solid(painter, shape, color);
}

static void knob(QPainter& painter, QPointF middle, double radius, QColor color)
{
    QPainterPath shape;
    shape.addEllipse(middle, radius, radius);
    solid(painter, shape, color);
}

// A vessel, wider above than below.
static QPainterPath jug(double top, double foot, double above, double below)
{
    // Symmetrical about x 128, where `above` and `below` are half widths: jug(42, 172, 72, 48) is
    // 144 wide at y 42 and 96 at the foot, whose corners are rounded.
    QPainterPath shape({ 128 - above, top });
    shape.lineTo(128 + above, top);
    shape.lineTo(128 + below, foot - 12);
    shape.quadTo(128 + below - 2, foot, 128 + below - 16, foot);
    shape.lineTo(128 - below + 16, foot);
    shape.quadTo(128 - below + 2, foot, 128 - below, foot - 12);
    shape.closeSubpath();
    return shape;
}

static const QColor wood("#C47F45"), darkWood("#9A5A2E"), gold("#FFC53D"), berry("#EE5D7B"), steel("#5E6A7D");

static void blender(QPainter& painter)
{
    // Painted first, so that the jug covers both ends of the handle.
    QPainterPath handle({ 186, 66 });
    handle.cubicTo(238, 62, 238, 138, 176, 136);
    painter.strokePath(handle, QPen(steel, 15, Qt::SolidLine, Qt::RoundCap));
    solid(painter, jug(42, 172, 72, 48), "#CDEBFA");
    // Narrower than the glass and lower at the top, so that the glass shows around the drink.
    solid(painter, jug(84, 168, 59, 44), "#FF9EC0"); // strawberry
    for (const QPointF bubble : { QPointF(104, 108), { 142, 126 }, { 122, 146 } })
        knob(painter, bubble, 7, "#FFD3E2");
    // The shine follows after the drink and its bubbles, as it lies on the glass in front of them.
    painter.strokePath(jug(58, 158, 56, 40), QPen(QColor(255, 255, 255, 110), 5));
    block(painter, { 50, 28, 156, 24 }, 11, berry);
    block(painter, { 108, 10, 40, 24 }, 10, berry);
    block(painter, { 78, 164, 100, 20 }, 8, steel);
    block(painter, { 58, 180, 140, 64 }, 22, berry);
    knob(painter, { 128, 212 }, 18, gold);
}

static void chest(QPainter& painter)
{
    QPainterPath lid({ 22, 122 });
    // The curve rises three quarters of the way to its control points, so the lid's top is at y
    // 45.5 and not at 20.
    lid.cubicTo(22, 20, 234, 20, 234, 122);
    lid.closeSubpath();
    solid(painter, lid, wood);
    block(painter, { 26, 118, 204, 108 }, 14, darkWood);
    for (const double x : { 52., 184. }) {
        block(painter, { x, 58, 22, 62 }, 6, gold);
        block(painter, { x, 122, 22, 104 }, 6, gold);
    }
    block(painter, { 18, 108, 220, 22 }, 9, gold);
    // The lock comes after the golden band that it sits on, with the keyhole last.
    block(painter, { 104, 96, 48, 56 }, 13, gold.lighter(108));
    knob(painter, { 128, 118 }, 8, darkWood);
    block(painter, { 124, 118, 8, 22 }, 4, darkWood);
}

static void parcel(QPainter& painter)
{
    block(painter, { 26, 62, 204, 164 }, 22, "#4FA9EE");
    block(painter, { 116, 62, 24, 164 }, 4, "#FFF3DC");
    block(painter, { 26, 130, 204, 24 }, 4, "#FFF3DC");
    // The side mirrors the loop about x 128. Both start and end at the same point, which the knot
    // below covers.
    for (const double side : { -1., 1. }) { // a bow
        QPainterPath loop({ 128, 66 });
        loop.cubicTo(128 + side * 24, 6, 128 + side * 92, 8, 128 + side * 76, 48);
        loop.cubicTo(128 + side * 66, 72, 128 + side * 30, 70, 128, 66);
        solid(painter, loop, "#FFF3DC");
    }
    knob(painter, { 128, 62 }, 15, "#FFE2A8");
}

static void crate(QPainter& painter)
{
    block(painter, { 34, 58, 188, 156 }, 10, darkWood.darker(130)); // the dark inside of the crate
    // Boards of 40 at every 46 leave gaps of 6, through which the dark inside shows.
    for (const double y : { 92., 138., 184. })
        block(painter, { 20, y, 216, 40 }, 9, wood);
    for (const double x : { 26., 200. })
        block(painter, { x, 78, 30, 152 }, 9, wood.lighter(114));
    // The nails sit where the middle of a board, 92 + 20, meets the middle of a post, 26 + 15.
    for (const double y : { 112., 158., 204. })
        for (const double x : { 41., 215. })
            knob(painter, { x, y }, 5, steel);
}

static void dresser(QPainter& painter)
{
    // The feet go first: the body reaches 10 over them, so no gap can show.
    for (const double x : { 62., 172. })
        block(painter, { x, 222, 22, 26 }, 7, darkWood);
    block(painter, { 48, 20, 160, 212 }, 16, darkWood);
    block(painter, { 38, 12, 180, 24 }, 11, wood);
    // Drawers of 40 at every 48 leave 8 of the dark body between them, and the last ends at 228,
    // just above the body's end at 232.
    for (const double y : { 44., 92., 140., 188. }) {
        block(painter, { 62, y, 132, 40 }, 9, wood);
        knob(painter, { 128, y + 20 }, 9, gold);
    }
}

static void rucksack(QPainter& painter) // green: the bag below the board is the pink one
{
    block(painter, { 26, 20, 204, 52 }, 25, gold.darker(112)); // a rolled blanket
    block(painter, { 44, 56, 168, 184 }, 40, "#4E9A58");
    block(painter, { 44, 56, 168, 88 }, 34, "#79C26B");
    block(painter, { 78, 168, 100, 58 }, 16, "#79C26B");
    // Last of all, so the straps run over blanket and bag; each buckle sits at the middle of its
    // strap, 11 from the edge.
    for (const double x : { 74., 160. }) {
        block(painter, { x, 14, 22, 146 }, 7, darkWood);
        knob(painter, { x + 11, 146 }, 10, gold);
    }
}

static void sewingMachine(QPainter& painter)
{
    block(painter, { 14, 196, 228, 40 }, 14, darkWood);
    block(painter, { 160, 74, 52, 130 }, 14, "#E0568C");
    block(painter, { 36, 60, 176, 62 }, 28, "#F07BAE");
    block(painter, { 40, 104, 44, 50 }, 12, "#E0568C");
    block(painter, { 58, 150, 7, 50 }, 3, steel);
    block(painter, { 36, 190, 56, 10 }, 4, steel);
    knob(painter, { 218, 92 }, 26, gold);
    knob(painter, { 218, 92 }, 10, darkWood);
    // The wooden ends come after the thread and cover its top and foot, so it looks wound between
    // them.
    block(painter, { 108, 24, 36, 40 }, 8, "#4FA9EE"); // thread
    block(painter, { 102, 18, 48, 10 }, 5, wood);
    block(painter, { 102, 56, 48, 10 }, 5, wood);
}

static void catBasket(QPainter& painter) // only the basket: the cat looks out of it
{
    // The inset leaves the top at y 30, as the rim painted at the end lies over it. Elsewhere the
    // smaller shape leaves 6 of the dark one to be seen as an edge.
    const auto body = [](double inset) {
        QPainterPath path({ 24 + inset, 30 });
        path.lineTo(276 - inset, 30);
        path.lineTo(248 - inset, 166 - inset);
        path.quadTo(243 - inset, 190 - inset, 220 - inset, 190 - inset);
        path.lineTo(80 + inset, 190 - inset);
        path.quadTo(57 + inset, 190 - inset, 52 + inset, 166 - inset);
        path.closeSubpath();
        return path;
    };
    painter.fillPath(body(0), QColor("#7C4520"));
    painter.save();
    painter.setClipPath(body(6));
    QLinearGradient light(0, 0, 300, 0);
    light.setStops({ { 0, "#E0A35E" }, { .35, "#F6CB8B" }, { 1, "#B8733C" } });
    painter.fillRect(0, 0, 300, 200, light);
    // Every second row is moved by 21, half the step of 42, so the strands alternate. Those that
    // reach over the edge are cut by the clip.
    for (int line = 0; line < 7; ++line) // the basket's weave
        for (int i = 0; i < 8; ++i)
            painter.fillRect(6 + i * 42 + line % 2 * 21, 40 + line * 23, 21, 16, QColor(124, 69, 32, 97));
    painter.restore();
    painter.setPen(QPen(QColor("#7C4520"), 6));
    painter.setBrush(QColor("#FFD596"));
    painter.drawRoundedRect(9, 9, 282, 38, 18, 18);
}

// Gems and coins that the shop sells by the heap, each heap in something that was never made for it.
struct Heap {
    // The name of the picture to save, then the pictures of one piece and of what the heap lies
    // in.
    const char *name, *thing, *in;
    double width;     // of the thing that holds the heap
    QPointF foot;     // middle of the lowest row
    int pieces, rows; // `pieces` lie in the lowest row, and one less in each row above
};
// No heap may have more rows than pieces in its lowest row, as each row has one less: 4 pieces in
// 3 rows are 4 + 3 + 2 = 9.
static const Heap heaps[] {
    { "gems_teapot", "1f48e", "1fad6", 196, { 122, 88 }, 2, 2 },
    { "gems_boot", "1f48e", "1f97e", 200, { 88, 92 }, 2, 2 },
    { "gems_bucket", "1f48e", "1faa3", 190, { 128, 88 }, 3, 2 },
    { "gems_bath", "1f48e", "1f6c1", 226, { 114, 124 }, 4, 3 },
    { "gems_truck", "1f48e", "1f6fb", 250, { 170, 124 }, 3, 3 },
    { "gems_boat", "1f48e", "1f6f6", 250, { 128, 136 }, 5, 4 },
    { "coins_socks", "1fa99", "1f9e6", 196, { 122, 82 }, 2, 2 },
    { "coins_tin", "1fa99", "1f96b", 180, { 128, 84 }, 2, 2 },
    { "coins_handbag", "1fa99", "1f45c", 206, { 128, 128 }, 3, 2 },
    { "coins_trolley", "1fa99", "1f6d2", 230, { 110, 116 }, 4, 3 },
    { "coins_bed", "1fa99", "1f6cf-fe0f", 240, { 138, 142 }, 4, 3 },
    { "coins_sledge", "1fa99", "1f6f7", 250, { 136, 130 }, 4, 4 },
};

static void paintHeap(QPainter& painter, const Heap& heap, const QImage& thing, const QImage& in)
{
    const double size = 78;
    // The top row goes first, so that each lower row lies in front of the one above it.
    for (int row = heap.rows - 1; row >= 0; --row)
        for (int i = 0; i < heap.pieces - row; ++i) {
            // Centres the row on the foot with steps of 46.8, so the pieces overlap. Three pieces
            // lie at -1, 0 and 1 steps, the two above them at -.5 and .5, over the gaps.
            const double x = heap.foot.x() + (i - (heap.pieces - row - 1) / 2.) * size * .6;
            painter.drawImage(QRectF(x - size / 2, heap.foot.y() - size / 2 - row * 30, size, size), thing);
        }
    // Stands on the lower edge of the picture and covers the foot of the heap, which so seems to
    // lie inside.
    painter.drawImage(QRectF(128 - heap.width / 2, 256 - heap.width, heap.width, heap.width), in);
}

// ---- Signs of the offers on the home page: each shows the thing that opens there

// The saving pot: full of one thing, under a checked cloth.
static void jar(QPainter& painter, const QImage& thing)
{
    QPainterPath glass;
    glass.addRoundedRect(34, 62, 188, 184, 50, 50);
    solid(painter, glass, "#BFE6F8");
    painter.save();
    // Keeps the things within the round corners of the glass.
    painter.setClipPath(glass);
    for (const QPointF middle :
        { QPointF(74, 136), { 182, 136 }, { 128, 124 }, { 82, 200 }, { 176, 200 }, { 128, 186 } })
        painter.drawImage(QRectF(middle.x() - 46, middle.y() - 46, 92, 92), thing);
    painter.restore();
    // After the restore: under the clip the inner half of this line alone would be seen.
    painter.strokePath(glass, QPen(QColor("#E9F8FF"), 8));
    painter.setPen(QPen(QColor(255, 255, 255, 190), 11, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(QPointF(58, 112), QPointF(58, 184));

    QPainterPath cloth({ 52, 26 });
    cloth.quadTo(128, 2, 204, 26);
    cloth.lineTo(230, 86);
    // Four waves of 51 lead from x 230 back to 26, where the path is closed up to its start. Each
    // hangs down between its ends, as its control point lies 30 lower.
    for (int wave = 0; wave < 4; ++wave)
        cloth.quadTo(230 - wave * 51 - 25.5, 116, 230 - (wave + 1) * 51, 86);
    cloth.closeSubpath();
    solid(painter, cloth, "#FFF3E4");
    painter.save();
    painter.setClipPath(cloth);
    // Stripes of 20 at every 40, half transparent, so that they are darker where they cross, as in
    // woven cloth.
    for (int i = 0; i < 6; ++i) {
        painter.fillRect(QRectF(26 + i * 40, 0, 20, 120), QColor(226, 62, 70, 130));
        painter.fillRect(QRectF(0, 4 + i * 40, 256, 20), QColor(226, 62, 70, 130));
    }
    painter.restore();
    block(painter, { 44, 58, 168, 13 }, 6, gold);
}

static void plate(QPainter& painter, double y, double width)
{
    // The height is half of the oval's, while the plate's width is a whole one. The golden oval
    // lies lower and is a little taller, and so shows as the rim below the white one.
    const auto oval = [&](double down, double height) {
        QPainterPath shape;
        shape.addEllipse(QPointF(128, y + down), width / 2, height);
        return shape;
    };
    solid(painter, oval(7, 17), gold.darker(112));
    solid(painter, oval(0, 16), "#FFF6EC");
}

static void teaStand(QPainter& painter, const QList<QImage>& cakes)
{
    QPainterPath ring;
    ring.addEllipse(QPointF(128, 24), 14, 14);
    painter.strokePath(ring, QPen(gold.darker(108), 9));
    block(painter, { 122, 38, 12, 190 }, 5, gold);
    const auto cake = [&](int i, double x, double foot) {
        // Begins again when there are fewer cakes than places. The list must not be empty, or this
        // would divide by zero.
        painter.drawImage(QRectF(x - 39, foot - 72, 78, 78), cakes[i % cakes.size()]);
    };
    plate(painter, 100, 112);
    cake(0, 128, 102);
    // Lower tiers are painted later, so their cakes stand in front of the plate above: these reach
    // up to y 96, and that plate lies at 100.
    plate(painter, 166, 176);
    for (int i = 0; i < 2; ++i)
        cake(i + 1, 88 + i * 80, 168);
    plate(painter, 230, 244);
    for (int i = 0; i < 3; ++i)
        cake(i, 50 + i * 78, 233);
}

static void cakeStand(QPainter& painter) // the plate is 62 from the top; something else is put on it
{
    // Takes whole widths and heights, unlike the oval in plate().
    const auto oval = [](double y, double width, double height) {
        QPainterPath shape;
        shape.addEllipse(QPointF(128, y), width / 2, height / 2);
        return shape;
    };
    const QColor china("#EEDCFF"), rim("#8B5FB8");
    // From the foot upwards, so that the stem covers the middle of the foot and the plate covers
    // the top of the stem.
    painter.fillPath(oval(158, 140, 42), rim);
    solid(painter, oval(154, 130, 32), china);
    block(painter, { 110, 72, 36, 82 }, 6, "#D9BDF5");
    painter.fillPath(oval(66, 252, 72), rim);
    painter.fillPath(oval(62, 240, 60), QColor("#F6ECFF"));
    painter.fillPath(oval(58, 194, 40), QColor("#E3CCFA"));
}

static void loaf(QPainter& painter)
{
    QPainterPath crust({ 14, 152 });
    crust.cubicTo(14, 74, 74, 42, 128, 42);
    crust.cubicTo(182, 42, 242, 74, 242, 152);
    crust.cubicTo(242, 200, 194, 216, 128, 216);
    crust.cubicTo(62, 216, 14, 200, 14, 152);
    solid(painter, crust, "#E2923A");
    for (const double x : { 70., 128., 186. }) {
        QPainterPath cut({ x - 26, 160 });
        cut.quadTo(x - 20, 92, x + 22, 66);
        cut.quadTo(x + 16, 130, x - 26, 160);
        // The same cut in dark, a little to the left and lower, gives it a shaded edge.
        painter.fillPath(cut.translated(-3, 5), QColor("#9A5220"));
        painter.fillPath(cut, QColor("#FFE4A8"));
    }
}

static void cover(QPainter& painter, QPointF foot, double radius) // a silver cover for food
{
    // The foot is the middle of the lower edge, and the measures of the dome follow the radius.
    // With control points at 1.28 the dome is .96 of the radius high, about 75 for a radius of 78.
    QPainterPath dome({ foot.x() - radius, foot.y() });
    dome.cubicTo(foot.x() - radius, foot.y() - radius * 1.28, foot.x() + radius, foot.y() - radius * 1.28,
        foot.x() + radius, foot.y());
    dome.closeSubpath();
    // Before the dome, which then covers the lower part of the knob.
    knob(painter, foot - QPointF(0, radius * 1.04), radius * .15, gold);
    solid(painter, dome, "#C3D0DE");
    QPainterPath shine({ foot.x() - radius * .62, foot.y() - radius * .22 });
    shine.quadTo(foot.x() - radius * .56, foot.y() - radius * .66, foot.x() - radius * .2, foot.y() - radius * .78);
    painter.strokePath(shine, QPen(QColor(255, 255, 255, 200), radius * .11, Qt::SolidLine, Qt::RoundCap));
    // Wider than the dome by a tenth at each side and painted over its lower edge.
    block(painter, { foot.x() - radius * 1.1, foot.y() - 8, radius * 2.2, 16 }, 8, "#AEBCCC");
}

static void giftMachine(QPainter& painter, const QColor& metal, const QImage& gift) // a present comes out of its hatch
{
    block(painter, { 40, 22, 36, 70 }, 8, metal);
    block(painter, { 32, 12, 52, 24 }, 9, "#F0524A");
    block(painter, { 14, 66, 228, 108 }, 26, metal);
    for (int i = 0; i < 3; ++i)
        knob(painter, { 138. + i * 36, 96 }, 12, QList<QColor> { "#F0524A", "#FFC23D", "#7BD63F" }[i]);
    block(painter, { 40, 116, 176, 58 }, 14, "#2A3350");
    block(painter, { 6, 212, 244, 34 }, 16, gold);
    block(painter, { 22, 216, 212, 18 }, 8, "#5D6280");
    // In front of the hatch and the belt, as the present is on its way from one to the other.
    painter.drawImage(QRectF(66, 108, 124, 124), gift);
}

static void giftLift(QPainter& painter, const QImage& gift)
{
    for (const double x : { 34., 204. })
        block(painter, { x, 26, 18, 222 }, 8, gold);
    // The cable goes first: the beam and the wheel cover its upper end, the roof of the cabin its
    // lower one.
    block(painter, { 122, 30, 12, 60 }, 4, "#8A93A8");
    block(painter, { 18, 10, 220, 34 }, 14, "#3E94B5");
    knob(painter, { 128, 36 }, 24, gold);
    block(painter, { 46, 78, 164, 20 }, 8, "#3E94B5");
    block(painter, { 46, 206, 164, 26 }, 10, "#3E94B5");
    // Reaches 10 below the top of the floor and is painted after it, so the gift stands on the
    // floor rather than behind it.
    painter.drawImage(QRectF(62, 84, 132, 132), gift);
}

static void trayForTwo(QPainter& painter, const QImage& cake) // one cake is to be seen, the second is a surprise
{
    // Moves the whole picture up, so that it ends at y 200 instead of 214.
    painter.translate(0, -14);
    cover(painter, { 178, 176 }, 62);
    // After the cover, which begins at about x 110, so that the cake overlaps it and can be seen
    // whole down to the tray.
    painter.drawImage(QRectF(6, 70, 122, 122), cake);
    block(painter, { 4, 178, 248, 28 }, 14, gold);
    block(painter, { 26, 200, 204, 14 }, 7, gold.darker(125));
}

static void trolley(QPainter& painter)
{
    for (const double x : { 44., 200. })
        block(painter, { x, 104, 12, 116 }, 5, gold.darker(110));
    cover(painter, { 128, 108 }, 78);
    block(painter, { 20, 110, 216, 20 }, 9, wood);
    block(painter, { 32, 178, 192, 18 }, 8, wood);
    // A jug is centred on 128, so 92 and 146 put the cups at 101 and 155, each 27 from the middle.
    for (const double x : { 92., 146. }) // cups for later
        solid(painter, jug(146, 180, 20, 13).translated(x - 119, 0), "#FFF6EC");
    for (const double x : { 50., 206. }) {
        knob(painter, { x, 224 }, 21, steel);
        knob(painter, { x, 224 }, 8, gold);
    }
}

static void lunchBox(QPainter& painter)
{
    // Ends at y 66, below the upper edge of the box, which is painted over it.
    QPainterPath handle({ 88, 66 });
    handle.cubicTo(88, 6, 168, 6, 168, 66);
    painter.strokePath(handle, QPen(steel, 15, Qt::SolidLine, Qt::RoundCap));
    const QColor blue("#2F9DF0"), silver("#C3D0DE");
    block(painter, { 18, 58, 220, 176 }, 34, blue);
    block(painter, { 18, 58, 220, 72 }, 30, blue.lighter(118));
    for (const double y : { 92., 174., 208. })
        for (const double x : { 52., 90., 128., 166., 204. })
            knob(painter, { x, y }, 8, "#E9F8FF");
    // The seam hides where the lighter lid ends, and the clasps below go over the seam.
    block(painter, { 14, 120, 228, 16 }, 7, "#FFF3DC");
    for (const double x : { 60., 172. })
        block(painter, { x, 104, 24, 48 }, 8, silver);
}

static void easel(QPainter& painter, const QImage& ship) // one piece of the easel's picture is still to be won
{
    for (const double foot : { 30., 226. }) {
        QPainterPath leg({ 128, 20 });
        leg.lineTo(foot, 242);
        // Two strokes over one another leave a dark edge of 4 at each side of the wood.
        painter.strokePath(leg, QPen(darkWood, 20, Qt::SolidLine, Qt::RoundCap));
        painter.strokePath(leg, QPen(wood, 12, Qt::SolidLine, Qt::RoundCap));
    }
    block(painter, { 116, 6, 24, 60 }, 8, wood);
    block(painter, { 22, 36, 212, 164 }, 12, gold);
    // Leaves 16 of the golden frame on each side.
    const QRectF picture(38, 52, 180, 132);
    QLinearGradient dusk(picture.topLeft(), picture.bottomLeft());
    // The stops at .66 and .67 lie so close together that sky and sea meet in a sharp line, at
    // about y 140.
    dusk.setStops({ { 0, "#6C5BD0" }, { .4, "#F58BA5" }, { .66, "#FFD07A" }, { .67, "#5BA8F8" }, { 1, "#3C84DC" } });
    painter.fillRect(picture, dusk);
    painter.drawImage(QRectF(42, 62, 116, 116), ship);
    QPainterPath piece, knobs;
    piece.addRect(150, 52, 68, 66);
    knobs.addEllipse(QPointF(142, 86), 15, 15);
    knobs.addEllipse(QPointF(184, 126), 15, 15);
    // One shape made of the rectangle and its two knobs, so that the outline below runs around the
    // whole and not across it.
    painter.fillPath(piece | knobs, QColor("#FFF6E2"));
    painter.strokePath((piece | knobs).simplified(), QPen(QColor("#E0BE84"), 4));
    block(painter, { 12, 194, 232, 22 }, 9, wood);
}

static void vine(QPainter& painter) // the vine blooms in stars; golden leaves are for buyers
{
    QPainterPath stem({ 132, 246 });
    stem.cubicTo(96, 190, 164, 130, 128, 66);
    painter.strokePath(stem, QPen(QColor("#6B35B5"), 17, Qt::SolidLine, Qt::RoundCap));
    painter.strokePath(stem, QPen(QColor("#B98BF2"), 8, Qt::SolidLine, Qt::RoundCap));
    // The side is -1 or 1 and mirrors the leaf, whose tip lies 112 beside its root and 34 above
    // it.
    const auto leaf = [&](QPointF root, double side, QColor color) {
        QPainterPath shape(root);
        shape.cubicTo(root + QPointF(side * 18, -66), root + QPointF(side * 88, -62), root + QPointF(side * 112, -34));
        shape.cubicTo(root + QPointF(side * 84, 22), root + QPointF(side * 26, 26), root);
        solid(painter, shape, color);
        QPainterPath vein(root + QPointF(side * 12, -4));
        vein.quadTo(root + QPointF(side * 52, -26), root + QPointF(side * 88, -30));
        painter.strokePath(vein, QPen(QColor(255, 255, 255, 120), 5, Qt::SolidLine, Qt::RoundCap));
    };
    leaf({ 122, 218 }, -1, "#9858EA");
    leaf({ 132, 194 }, 1, gold);
    leaf({ 134, 142 }, -1, "#9858EA");
    QPolygonF star;
    for (int i = 0; i < 10; ++i) {
        // Ten corners, 36 degrees apart, lie by turns 54 and 27 from the middle. Taking .5 off
        // starts with a tip that points up.
        const double angle = (i * .2 - .5) * pi;
        star << QPointF(128, 66) + (i % 2 ? 27 : 54) * QPointF(std::cos(angle), std::sin(angle));
    }
    QPainterPath blossom;
    blossom.addPolygon(star);
    // addPolygon leaves the last side open, and the stroke would have a gap there.
    blossom.closeSubpath();
    // Under the filled star, so just the outer half of the line, 6 wide, stays as its edge.
    painter.strokePath(blossom, QPen(gold.darker(125), 12, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    solid(painter, blossom, gold.lighter(106));
}

static void appleTree(QPainter& painter, const QImage& apple) // stands for the town's levels: each is an apple
{
    QPainterPath trunk({ 100, 250 });
    trunk.quadTo(118, 200, 108, 120);
    trunk.lineTo(150, 120);
    trunk.quadTo(140, 200, 158, 250);
    trunk.closeSubpath();
    solid(painter, trunk, darkWood);
    QPainterPath crown;
    for (const auto& [x, y, radius] : { std::tuple { 66., 118., 52. }, { 190., 118., 52. }, { 92., 66., 54. },
             { 166., 66., 54. }, { 128., 118., 58. } })
        crown.addEllipse(QPointF(x, y), radius, radius);
    // With the default rule, places covered by two circles would count as holes. simplified() then
    // leaves a single outline, so that the light edge of solid() doesn't follow each circle
    // through the crown.
    crown.setFillRule(Qt::WindingFill);
    solid(painter, crown.simplified(), "#57B92E");
    for (const QPointF place : { QPointF(36, 84), QPointF(96, 24), QPointF(156, 78), QPointF(92, 108) })
        painter.drawImage(QRectF(place, QSizeF(66, 66)), apple);
}

static void marketStall(QPainter& painter, const QList<QImage>& wares)
{
    for (const double x : { 26., 214. })
        block(painter, { x, 80, 16, 130 }, 4, darkWood);
    // Steps of 56 let wares of 76 overlap, and a third one ends at x 232. The counter is painted
    // next and hides their feet.
    for (int i = 0; i < wares.size(); ++i)
        painter.drawImage(QRectF(44 + i * 56, 100, 76, 76), wares[i]);
    block(painter, { 10, 164, 236, 80 }, 14, wood);
    block(painter, { 10, 164, 236, 18 }, 8, wood.lighter(115));
    constexpr int stripes = 5;
    constexpr double width = 256. / stripes;
    for (int i = 0; i < stripes; ++i) {
        // Stripes are 51.2 wide below and 43.2 above, so the awning narrows towards its top. Five
        // of them begin and end in red.
        QPainterPath stripe({ i * width, 74 });
        stripe.lineTo(20 + i * 216. / stripes, 12);
        stripe.lineTo(20 + (i + 1) * 216. / stripes, 12);
        stripe.lineTo((i + 1) * width, 74);
        // A half circle from the right end to the left one. The negative sweep leads it through
        // the lower side, so the hem hangs down.
        stripe.arcTo(i * width, 74 - width / 2, width, width, 0, -180);
        solid(painter, stripe, i % 2 ? "#FFF6E3" : "#F26A5E");
    }
}

static void ferryTicket(QPainter& painter, const QImage& ship)
{
    // Turns and shrinks the ticket about its middle, which is brought to 0, 0 for that and back
    // again. At full size the turned card would reach about 130 from the middle, more than the 128
    // there are.
    painter.translate(128, 128);
    painter.rotate(-9);
    painter.scale(.95, .95);
    painter.translate(-128, -128);
    QPainterPath card, holes;
    card.addRoundedRect(6, 46, 244, 164, 20, 20);
    // Centred on the card's upper and lower edges, so half of each circle is cut out, at both ends
    // of the dashed line.
    for (const double y : { 46., 210. })
        holes.addEllipse(QPointF(182, y), 15, 15);
    card -= holes;
    solid(painter, card, "#FFF3DC");
    painter.save();
    painter.setClipPath(card);
    painter.fillRect(QRectF(0, 40, 256, 44), QColor("#FFAE22"));
    painter.restore();
    painter.setPen(QPen(QColor("#D97C0C"), 6, Qt::DashLine, Qt::RoundCap));
    painter.drawLine(QPointF(182, 74), QPointF(182, 190));
    painter.drawImage(QRectF(36, 82, 124, 124), ship);
    for (const double y : { 112., 146., 180. })
        knob(painter, { 216, y }, 11, y < 120 ? darkWood : QColor("#FFD27A"));
    // At the very end, so that the coloured band doesn't cover the inner half of the outline.
    painter.strokePath(card, QPen(QColor("#A95A05"), 5));
}

static void joker(QPainter& painter, const QColor& card, const QImage& face)
{
    // Turns card and face together about the middle of the picture.
    painter.translate(128, 128);
    painter.rotate(7);
    painter.translate(-128, -128);
    block(painter, { 38, 8, 180, 240 }, 28, card);
    painter.drawImage(QRectF(14, 14, 228, 228), face);
}

int main(int count, char** arguments)
{
    // Qt finds the plugins that read and write image formats with its help. No text is painted, so
    // it needn't be an application with a screen.
    const QCoreApplication program(count, arguments);
    // The program's own name is the first of the three.
    if (count != 3)
        qFatal("usage: paint ANIMALS TO");
    const QDir animals(arguments[1]), to(arguments[2]);
    // A picture that can't be written ends the program, and those saved before it stay. The folder
    // has to exist, as saving doesn't make one.
    const auto save = [&](const QString& name, const QImage& image) {
        if (!image.save(to.filePath(name + ".png")))
            qFatal("%s can't be written", qPrintable(to.filePath(name + ".png")));
    };
    // The sizes belong to the functions: most use fixed coordinates, so another size would crop
    // the picture or leave room at its edge rather than scale it.
    save("glow", light(256, glow));
    save("rays", light(200, rays));
    save("pattern", light(120, stars));
    save("web", canvas(300, web));
    save("paper", canvas(40, paper));
    save("snowflake", canvas(32, snowflake));
    save("spark", canvas(48, spark));
    save("petal", canvas(64, petal));
    save("catbasket", canvas(300, catBasket));
    // Functions that need nothing but the painter; those that take pictures or colours follow
    // below, each in a lambda of its own.
    for (const auto& [name, draw] :
        { std::pair { "blender", &blender }, { "chest", &chest }, { "parcel", &parcel }, { "crate", &crate },
            { "dresser", &dresser }, { "rucksack", &rucksack }, { "trolley", &trolley }, { "lunchbox", &lunchBox },
            { "vine", &vine }, { "cakestand", &cakeStand }, { "sewingmachine", &sewingMachine }, { "loaf", &loaf } })
        save(name, canvas(256, draw));
    // A picture that is absent or can't be decoded ends the program here, rather than leaving a
    // hole in what is painted with it.
    const auto emoji = [&](const char* code) {
        const QImage image(animals.filePath(QString(code) + ".webp"));
        if (image.isNull())
            qFatal("%s can't be read", code);
        return image;
    };
    for (const auto& heap : heaps)
        save(heap.name, canvas(256, [&](QPainter& p) { paintHeap(p, heap, emoji(heap.thing), emoji(heap.in)); }));
    save("jar_energy", canvas(256, [&](QPainter& p) { jar(p, emoji("26a1")); }));
    save("jar_gems", canvas(256, [&](QPainter& p) { jar(p, emoji("1f48e")); }));
    save("teastand", canvas(256, [&](QPainter& p) {
        teaStand(p, { emoji("1f370"), emoji("1f9c1"), emoji("1f950") });
    }));
    save("tray", canvas(256, [&](QPainter& p) { trayForTwo(p, emoji("1f9c1")); }));
    save("giftmachine", canvas(256, [&](QPainter& p) { giftMachine(p, "#25B7A5", emoji("1f381")); }));
    save("giftmachine_spare", canvas(256, [&](QPainter& p) { giftMachine(p, "#F08DB1", emoji("1f381")); }));
    save("easel", canvas(256, [&](QPainter& p) { easel(p, emoji("26f5")); }));
    save("giftlift", canvas(256, [&](QPainter& p) { giftLift(p, emoji("1f381")); }));
    save("appletree", canvas(256, [&](QPainter& p) { appleTree(p, emoji("1f34e")); }));
    save("marketstall", canvas(256, [&](QPainter& p) {
        marketStall(p, { emoji("1f48e"), emoji("1f381"), emoji("1f9c1") });
    }));
    save("ferryticket", canvas(256, [&](QPainter& p) { ferryTicket(p, emoji("26f5")); }));
    save("Home_Joker_Card", canvas(256, [&](QPainter& p) { joker(p, "#8B5FD8", emoji("1f0cf")); }));
    save("Home_Joker_GoldenCard", canvas(256, [&](QPainter& p) { joker(p, gold, emoji("1f0cf")); }));
    // Raised before it is used, so the first flag gets 1.
    int number = 0;
    for (const auto& flag : flags) {
        const QImage animal = emoji(flag.animal);
        save(QString("flag_%1").arg(++number), canvas(256, [&](QPainter& p) { paintFlag(p, flag, animal); }));
    }
}
