/*
 * Paints layered scenes into one image in memory. The methods paint at once through one shared
 * painter, so the order of calls is the order of depth: what comes later covers what was there,
 * and water and shade work on what they find. Areas are filled with gradients, things are picture
 * files that are loaded once and scaled for each use, and light is screened on top. What looks
 * accidental comes mostly from one generator behind chance, so one draw more or less changes all
 * that follow. Methods that set a pen on the painter leave it at NoPen again, because the others
 * fill without outlines.
 */
#include "Scene.h"
#include <cmath>
#include <numbers>

using std::numbers::pi;

// Share 0 gives from and 1 gives to, with each channel going its own straight way between them.
// The result is opaque.
QColor mixed(Colour from, Colour to, double share)
{
    const QColor a(from), b(to);
    const auto part = [&](double x, double y) { return float(x + (y - x) * share); };
    return QColor::fromRgbF(part(a.redF(), b.redF()), part(a.greenF(), b.greenF()), part(a.blueF(), b.blueF()));
}

// Colours are plain 0xRRGGBB, whose top byte QColor ignores, so the opacity has to be set apart.
static QColor clear(Colour colour, double opacity)
{
    QColor made(colour);
    made.setAlphaF(float(opacity));
    return made;
}

static QPainterPath rounded(const QRectF& rect, double radius)
{
    QPainterPath path;
    path.addRoundedRect(rect, radius, radius);
    return path;
}

Scene::Scene(const QDir& emoji) : image(all.size().toSize(), QImage::Format_ARGB32_Premultiplied), m_emoji(emoji)
{
    // A new QImage holds undefined pixels. They are set here because water and the screened lights
    // read what is already in the image.
    image.fill(Qt::black);
    painter.begin(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.setPen(Qt::NoPen);
}

// Reaches from but not to, in steps of 1/10007 of the range. So int(chance(96, 106)) gives 96 to
// 105.
double Scene::chance(double from, double to) { return from + (to - from) * double(m_random() % 10007) / 10007; }

// ---- Areas

void Scene::fill(const QPainterPath& path, const QList<Colour>& colours, double opacity)
{
    // The gradient runs from the top to the bottom of the shape's own bounds, so the same colours
    // stretch or shrink with the shape.
    const QRectF area = path.boundingRect();
    QLinearGradient gradient(area.topLeft(), area.bottomLeft());
    // The colours are spread evenly: three of them lie at 0, .5 and 1. With a single colour the
    // divisor is held at 1, and the area becomes plain.
    for (int i = 0; i < colours.size(); ++i)
        gradient.setColorAt(i / std::max(1., colours.size() - 1.), clear(colours[i], opacity));
    painter.fillPath(path, gradient);
}

// Goes through the path version, so both spread their colours alike.
void Scene::fill(const QRectF& rect, const QList<Colour>& colours, double opacity)
{
    QPainterPath path;
    path.addRect(rect);
    fill(path, colours, opacity);
}

// Lays a hilly ridge through the heights of crest, spaced evenly over the width, and fills it down
// to foot. Give at least two heights, as the spacing is the width divided by one less than their
// number: seven over 1080 lie 180 apart.
void Scene::land(const QList<double>& crest, double foot, const QList<Colour>& colours)
{
    const double step = all.width() / (crest.size() - 1.);
    QPainterPath line({ 0, crest[0] });
    for (int i = 1; i < crest.size(); ++i) {
        const double x = i * step;
        // Both control points lie halfway along and level with their own end, so the line is flat
        // at each height and the slopes join without a kink.
        line.cubicTo({ x - step / 2, crest[i - 1] }, { x - step / 2, crest[i] }, { x, crest[i] });
    }
    QPainterPath land = line;
    land.lineTo(all.width(), foot);
    land.lineTo(0, foot);
    fill(land, colours);
    // The light rim is 8 wide and moved down by half of that, so it stays inside the land and the
    // crest remains sharp.
    painter.strokePath(line.translated(0, 4), QPen(clear(QColor(colours[0]).lighter(118).rgb(), .6), 8));
}

void Scene::water(double top, double foot, Colour colour, double clearness)
{
    // The reflection is read from a copy, since the image itself is being painted on.
    const QImage above = image.copy();
    const int height = int(foot - top);
    for (int row = 0; row < height; ++row) {
        const double near = double(row) / height;
        const int from = std::max(0, int(top - 2 - row * .9));
        // Far rows sway by 2 in short waves, near ones by almost 15 in longer ones. Each row is
        // drawn 20 too wide on either side, more than it can sway, so no gap opens at the borders.
        const double wave = std::sin(row * (.5 - .3 * near)) * (2 + 13 * near);
        painter.drawImage(QRectF(-20 + wave, top + row, all.width() + 40, 1), above, QRectF(0, from, all.width(), 1));
    }
    const QRectF area(0, top, all.width(), height);
    // The less clear the water, the more its colour covers the reflection: clearness .66 lays it
    // on at .34.
    fill(area, { colour, QColor(colour).darker(150).rgb() }, 1 - clearness);
    // One crest for seven rows; the nearer it lies, the longer and thicker it is.
    for (int i = 0; i < height / 7; ++i) { // the crests of small waves
        const double near = chance(.02, 1), length = 30 + 150 * near;
        const QRectF wave(chance(-60, all.width()), top + near * height, length, 2 + 5 * near);
        painter.fillPath(rounded(wave, wave.height() / 2), QColor(255, 255, 255, int(chance(20, 75))));
    }
}

void Scene::boards(const QRectF& rect, int count, Colour colour, bool upright)
{
    const double size = (upright ? rect.width() : rect.height()) / count;
    for (int i = 0; i < count; ++i) {
        const QRectF board = upright ? QRectF(rect.x() + i * size, rect.y(), size, rect.height())
                                     : QRectF(rect.x(), rect.y() + i * size, rect.width(), size);
        // A factor under 100 darkens, so the boards differ a little both ways from the colour
        // given.
        const QColor own = QColor(colour).lighter(int(chance(96, 106)));
        fill(board, { own.lighter(106).rgb(), own.darker(106).rgb() });
        // A dark gap at the end of each board and a light edge at its start make the boards look
        // raised.
        const QRectF gap = upright ? QRectF(board.right() - 3, rect.y(), 3, rect.height())
                                   : QRectF(rect.x(), board.bottom() - 4, rect.width(), 4);
        painter.fillRect(gap, clear(QColor(colour).darker(190).rgb(), .55));
        const QRectF edge
            = upright ? QRectF(board.x(), rect.y(), 3, rect.height()) : QRectF(rect.x(), board.y(), rect.width(), 3);
        painter.fillRect(edge, QColor(255, 255, 255, 45));
    }
}

void Scene::cobbles(double top, double foot, Colour colour)
{
    // The darker ground is what shows in the joints, since the stones are laid smaller than their
    // places.
    fill(QRectF(0, top, all.width(), foot - top),
        { QColor(colour).darker(118).rgb(), QColor(colour).darker(128).rgb() });
    // Each row is 13 percent taller than the one before: 14, 15.8, 17.9. That gives the depth. y
    // must move on before height grows, or rows would drift apart. Starting each row at a random
    // place left of the picture keeps the joints from lining up.
    for (double y = top + 3, height = 14; y < foot; y += height, height *= 1.13)
        for (double x = chance(-height * 2, 0); x < all.width();) {
            const double width = height * chance(1.7, 2.6);
            const QRectF stone(x + 2, y + 1, width - 5, height - 4);
            const QColor own = QColor(colour).lighter(int(chance(94, 110)));
            // The stone is laid twice, dark in full and then light but 16 percent of the row
            // height shorter, so a dark lower edge remains.
            painter.fillPath(rounded(stone, height * .36), own.darker(112));
            painter.fillPath(rounded(stone.adjusted(0, 0, 0, -height * .16), height * .34), own);
            x += width;
        }
}

// ---- Things

void Scene::shadow(double x, double y, double width, double height, double strength)
{
    // The gradient is made for a circle of radius 1, and the painter's scale then flattens circle
    // and gradient together into an ellipse.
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

// Puts a picture with the middle of its lower edge at x, foot. How says whether it is turned,
// mirrored, hazed, or given a shadow; ground is that shadow's strength.
void Scene::thing(const QString& picture, double x, double foot, double size, const Stand& how)
{
    // A reference into the store, so the picture loaded below is kept for the next use. The plain
    // ending is tried first, the one with fe0f only if that gave no picture.
    auto& made = m_pictures[picture];
    if (made.isNull())
        for (const char* ending : { ".webp", "-fe0f.webp" })
            if (const QString file = m_emoji.filePath(picture + ending); made.isNull() && QFile::exists(file))
                made = QImage(file).convertToFormat(QImage::Format_ARGB32_Premultiplied);
    // A picture that is missing or can't be read ends the program, as a scene with a hole in it is
    // of no use.
    if (made.isNull())
        qFatal("there is no picture %s", qPrintable(picture));

    // Scaled from the stored original each time, so a small use doesn't blur a later large one.
    QImage drawn = made.scaled(QSize(1, 1) * std::lround(size), Qt::KeepAspectRatio, Qt::SmoothTransformation);
    if (how.haze > 0) {
        QPainter air(&drawn);
        // SourceAtop tints only where the picture has pixels and keeps their transparency, so no
        // square of haze appears around it.
        air.setCompositionMode(QPainter::CompositionMode_SourceAtop);
        air.fillRect(drawn.rect(), clear(how.air, how.haze));
    }
    // The shadow goes under the picture and is painted before the turn, so it stays flat on the
    // ground when the thing leans.
    if (how.ground > 0)
        shadow(x + size * .04, foot - size * .03, size * .95, size * .24, how.ground);
    painter.save();
    // Moves the origin to the middle of the picture, so that turn and flip work around it. For
    // foot 1060 and size 820 that is y 650.
    painter.translate(x, foot - size / 2);
    painter.rotate(how.turn);
    painter.scale(how.flip ? -1 : 1, 1);
    painter.drawImage(QPointF(-size / 2, -size / 2), drawn);
    painter.restore();
}

// The order of the list is the order of depth: later entries cover earlier ones.
void Scene::things(std::initializer_list<Placed> all)
{
    for (const auto& one : all)
        thing(one.picture, one.x, one.foot, one.size, one.how);
}

// Shoulders first, then the shadow of the chin, then the head over both. At size 300 the shoulders
// are 111 high and the head reaches from 87 to 279, so it overlaps the collar.
void Scene::person(const QString& head, double x, double foot, double size, Colour clothes)
{
    const auto at = [&](double across, double up) { return QPointF(x + across * size, foot - up * size); };
    QPainterPath body(at(-.37, 0));
    body.cubicTo(at(-.37, .2), at(-.33, .35), at(-.1, .37));
    body.lineTo(at(.1, .37));
    body.cubicTo(at(.33, .35), at(.37, .2), at(.37, 0));
    QLinearGradient cloth(at(-.37, 0), at(.37, 0));
    cloth.setColorAt(0, QColor(clothes).lighter(118));
    cloth.setColorAt(1, QColor(clothes).darker(125));
    painter.fillPath(body, cloth);
    shadow(x, foot - .36 * size, size * .5, size * .16, .3);
    thing(head, x, foot - .29 * size, size * .64, { .ground = 0 });
}

static QColor shaded(const QColor& colour) // as clay is: yellow turns orange, white turns blue
{
    const int hue = colour.hsvHue(), saturation = colour.hsvSaturation(), value = colour.value();
    // Near-greys are dealt with first, because for a colour without any hue Qt gives -1, which
    // means nothing in the test below.
    if (saturation < 36)
        return QColor::fromHsv(214, 62, value * 88 / 100);
    // A yellow of hue 45 becomes 29, an orange, and gets stronger as well as a little darker.
    if (hue > 25 && hue < 66)
        return QColor::fromHsv(hue - 16, std::min(255, saturation + 60), value * 88 / 100);
    return colour.darker(140);
}

void Scene::ball(double x, double y, double radius, Colour colour, double opacity)
{
    // The bright point lies up and to the left of the centre, which makes the disc look round. The
    // gradient reaches 15 percent past the rim, so the darkest shade isn't quite used.
    QRadialGradient gradient(x, y, radius * 1.15, x - radius * .38, y - radius * .45);
    gradient.setColorAt(0, clear(QColor(colour).lighter(128).rgb(), opacity));
    gradient.setColorAt(.5, clear(colour, opacity));
    gradient.setColorAt(1, clear(shaded(colour).rgb(), opacity));
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(x, y), radius, radius);
}

void Scene::bush(double x, double foot, double width, double height, Colour colour, int seed)
{
    // A generator of its own, so a bush looks the same for the same seed wherever it stands and
    // takes nothing from chance. The range is scaled by hand, since the distributions of the
    // standard library may differ from one library to another.
    std::minstd_rand random(seed * 7919 + 1);
    const auto between = [&](double from, double to) { return from + (to - from) * double(random() % 1009) / 1009; };
    // Four layers of nine balls along a half circle. Each layer is drawn in by a further 24
    // percent and is 8 percent lighter, so the light crown lies over the dark rim.
    for (int layer = 0; layer < 4; ++layer) // dark at the foot, light in the crown
        for (int i = 0; i < 9; ++i) {
            const double angle = pi * (i + between(.1, .9)) / 9, out = (1 - layer * .24) * between(.75, 1);
            const double radius = std::min(width, height) * between(.2, .29) * (1 - layer * .1);
            // The radius is taken off the reach, so the balls stay within width and height, and
            // the lowest rest on foot.
            const double reachX = width / 2 - radius, reachY = height - 2 * radius;
            ball(x - std::cos(angle) * reachX * out, foot - radius - std::sin(angle) * reachY * out, radius,
                QColor(colour).lighter(84 + layer * 8).rgb());
        }
}

void Scene::window(const QRectF& rect, bool lit, double frame)
{
    if (lit)
        glow(rect.center().x(), rect.center().y(), rect.height() * 1.5, 0xFFB347, .5);
    // The brown shape reaches 5 units lower than the pale frame laid on it, and that strip is the
    // shadow of the sill.
    painter.fillPath(rounded(rect.adjusted(-frame, -frame, frame, frame + 3), frame), QColor(0x7C4520));
    painter.fillPath(rounded(rect.adjusted(-frame, -frame, frame, frame - 2), frame), QColor(0xFFF1D6));
    fill(rounded(rect, frame * .4), lit ? QList<Colour> { 0xFFF6BE, 0xFFC04A } : QList<Colour> { 0xC9F0FF, 0x62AEE0 });
    const double bar = frame * .7;
    painter.fillRect(QRectF(rect.center().x() - bar / 2, rect.y(), bar, rect.height()), QColor(0xFFF1D6));
    painter.fillRect(QRectF(rect.x(), rect.y() + rect.height() * .42, rect.width(), bar), QColor(0xFFF1D6));
}

void Scene::awning(const QRectF& rect, Colour colour, int stripes)
{
    const double width = rect.width() / stripes;
    // The shadow on the wall goes first, so that the scallops hang over it.
    fill(QRectF(rect.x(), rect.bottom(), rect.width(), 34), { 0x46200A, 0x46200A }, .18);
    for (int i = 0; i < stripes; ++i) {
        const Colour own = i % 2 ? 0xFFF6E3 : colour;
        QPainterPath stripe;
        stripe.addRect(rect.x() + i * width, rect.y(), width, rect.height());
        // A circle centred on the lower edge gives each stripe a scallop of half its width.
        // Winding fill keeps the overlap of circle and stripe from becoming a hole.
        stripe.addEllipse(QRectF(rect.x() + i * width, rect.bottom() - width / 2, width, width));
        stripe.setFillRule(Qt::WindingFill);
        fill(stripe.simplified(), { QColor(own).lighter(108).rgb(), own, QColor(own).darker(118).rgb() });
    }
    painter.fillPath(rounded({ rect.x() - 8, rect.y() - 12, rect.width() + 16, 20 }, 10), QColor(0xB8733C));
}

// Builds a house from back to front: shadow, wall, roof, windows and door, and last the haze. x is
// the middle of the wall and foot its lower edge.
void Scene::house(const House& h)
{
    // Colours of wall, roof and door pass through here, so one haze value fades them alike; at 0
    // they stay as given.
    const auto air = [&](Colour colour) { return mixed(colour, h.air, h.haze).rgb(); };
    const double left = h.x - h.width / 2, top = h.foot - h.height, over = h.width * .09;
    if (h.haze < .3)
        shadow(h.x + 10, h.foot, h.width * 1.3, 50, .3);

    QPainterPath wall;
    wall.addRect(left, top, h.width, h.height);
    if (h.gable) {
        // The gable begins one unit inside the wall, so the two shapes overlap and are united
        // without a seam. The wall path then holds both, which the haze at the end relies on.
        QPainterPath point({ left, top + 1 });
        point.lineTo(h.x, top - h.roofHeight);
        point.lineTo(left + h.width, top + 1);
        wall = wall.united(point);
    }
    QLinearGradient side(left, 0, left + h.width, 0);
    side.setColorAt(0, QColor(air(h.wall)).lighter(108));
    side.setColorAt(.6, QColor(air(h.wall)));
    side.setColorAt(1, QColor(air(h.wall)).darker(118));
    painter.fillPath(wall, side);
    fill(QRectF(left, h.foot - h.height * .07, h.width, h.height * .07), { air(0xB59C88), air(0x8F7767) });

    if (h.gable) {
        const QPointF ridge(h.x, top - h.roofHeight);
        // Each slope is three strokes: a shadow 12 lower, the roof, and a thin light on its upper
        // side. The right slope is darker, as the light comes from the left.
        for (const double away : { -1., 1. }) {
            const QPointF eave(h.x + away * (h.width / 2 + over), top + over * 1.1);
            painter.setPen(QPen(clear(0x46200A, .22), h.width * .13, Qt::SolidLine, Qt::RoundCap));
            painter.drawLine(ridge + QPointF(0, 12), eave + QPointF(0, 12));
            painter.setPen(
                QPen(QColor(air(h.roof)).darker(away > 0 ? 128 : 108), h.width * .12, Qt::SolidLine, Qt::RoundCap));
            painter.drawLine(ridge, eave);
            painter.setPen(
                QPen(QColor(air(h.roof)).lighter(away > 0 ? 104 : 122), h.width * .05, Qt::SolidLine, Qt::RoundCap));
            painter.drawLine(ridge - QPointF(0, h.width * .025), eave - QPointF(0, h.width * .025));
        }
        painter.setPen(Qt::NoPen);
    } else {
        QPainterPath roof({ left - over, top + 8 });
        roof.lineTo(left + h.width * .12, top - h.roofHeight);
        roof.lineTo(left + h.width * .88, top - h.roofHeight);
        roof.lineTo(left + h.width + over, top + 8);
        roof.closeSubpath();
        // The shadow under the eaves goes on the wall before the roof covers its upper edge.
        fill(QRectF(left, top, h.width, 40), { 0x46200A, air(h.wall) }, .3);
        fill(roof, { QColor(air(h.roof)).lighter(118).rgb(), air(h.roof), QColor(air(h.roof)).darker(122).rgb() });
        painter.save();
        // The arcs run past the roof on all sides and the clip cuts them; restore must follow, or
        // everything after would be clipped too.
        painter.setClipPath(roof);
        painter.setPen(QPen(clear(0x46200A, .16), 4));
        // Eleven tiles to the width, in rows .8 of a tile apart so that they overlap. Odd rows are
        // shifted by half a tile. Angles count in sixteenths of a degree: from 180 on for 180 more
        // is the lower half of the circle.
        const double tile = h.width / 11;
        for (int row = 0; row * tile * .8 < h.roofHeight + 10; ++row)
            for (double x = left - tile * (row % 2 ? 1.5 : 2); x < left + h.width + tile * 2; x += tile)
                painter.drawArc(
                    QRectF(x, top + 8 - h.roofHeight + row * tile * .8 - tile, tile, tile), 180 * 16, 180 * 16);
        painter.restore();
        painter.setPen(Qt::NoPen);
    }

    const double storey = h.height / h.floors, place = h.width / h.columns;
    // The narrower of the two limits wins, so windows fit both many columns and low storeys. A
    // place 120 wide in a storey 187 high gives 55, not 78.
    const double width = std::min(place * .46, storey * .42), height = width * 1.25;
    for (int floor = 0; floor < h.floors; ++floor)
        for (int column = 0; column < h.columns; ++column) {
            const QRectF glass(
                left + (column + .5) * place - width / 2, top + floor * storey + (storey - height) / 2, width, height);
            // The door takes the place of the middle window on the lowest floor; with four columns
            // that is the third. A door colour of 0 means no door, and the window stays.
            if (floor == h.floors - 1 && column == h.columns / 2 && h.door) {
                const QRectF door(glass.x() - width * .1, h.foot - storey * .68, width * 1.2, storey * .68);
                painter.fillPath(rounded(door.adjusted(-7, -7, 7, 0), 16), QColor(air(0xFFF1D6)));
                fill(rounded(door, 12),
                    { QColor(air(h.door)).lighter(118).rgb(), QColor(air(h.door)).darker(112).rgb() });
                ball(door.right() - width * .2, door.center().y() + 6, width * .07, 0xFFCF4A);
            } else
                window(glass, h.lit, std::max(4., width * .1));
        }
    // A gable of 90 or less has no room for a window of its own.
    if (h.gable && h.roofHeight > 90)
        window(QRectF(h.x - width * .36, top - h.roofHeight * .42, width * .72, width * .72), h.lit,
            std::max(4., width * .09));
    // The windows are painted without air, so a thinner veil over the whole wall brings them into
    // the distance.
    if (h.haze > 0) // glass too
        painter.fillPath(wall, clear(h.air, h.haze * .6));
}

// Two strokes make it round: a dark one in full width and a light one about half as wide, moved up
// and to the left. The round ends reach half the width beyond both points, which counts where bars
// must meet.
void Scene::bar(QPointF from, QPointF to, double width, Colour colour)
{
    painter.setPen(QPen(QColor(colour).darker(128), width, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(from, to);
    const QPointF light(-width * .16, -width * .16);
    painter.setPen(QPen(QColor(colour).lighter(112), width * .55, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(from + light, to + light);
    painter.setPen(Qt::NoPen);
}

void Scene::pines(double foot, double height, Colour colour)
{
    for (double x = -40; x < all.width() + 60;) {
        // A tree's width follows its height, and the step to the next follows that width, so tall
        // trees get more room.
        const double tall = height * chance(.7, 1.1), wide = tall * .3;
        QPainterPath tree({ x, foot - tall });
        for (const int side : { 1, -1 })
            for (int i = 1; i <= 4; ++i) {
                // One outline all round: down the right side by levels 1 to 4, then up the left by
                // 4 to 1. On the way up notch and tip change places, or the line would cross
                // itself.
                const int level = side > 0 ? i : 5 - i;
                const QPointF tip(x + side * wide * (.3 + .175 * level), foot - tall * (1 - .24 * level));
                const QPointF notch(x + side * wide * .16 * level, foot - tall * (1 - .24 * level) - tall * .012);
                tree.lineTo(side > 0 ? tip : notch);
                tree.lineTo(side > 0 ? notch : tip);
            }
        tree.closeSubpath();
        painter.setPen(QPen(QColor(colour), tall * .035, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.setBrush(QColor(colour));
        painter.drawPath(tree);
        painter.setPen(Qt::NoPen);
        x += wide * chance(1.1, 1.7);
    }
    // A strip along the foot closes the gaps between the trunks.
    fill(QRectF(0, foot - height * .16, all.width(), height * .2), { colour, colour });
}

void Scene::fronds(double x, double foot, double length, Colour colour, int count)
{
    for (int i = 0; i < count; ++i) {
        // For five leaves the order is 0, 4, 1, 3, 2, from the outside in.
        const int place = i % 2 ? count - 1 - i / 2 : i / 2; // the middle ones in front
        // Lean goes from nearly -1 on the left to nearly 1 on the right. With five leaves the
        // outermost have .8, are turned by about 66 degrees and are a fifth shorter than the
        // middle one.
        const double lean = (place + .5) / count * 2 - 1, own = length * (1 - .25 * std::abs(lean)) * chance(.9, 1.05);
        painter.save();
        painter.translate(x, foot);
        painter.rotate(lean * 82);
        QPainterPath leaf({ 0, 0 });
        leaf.cubicTo({ -own * .22, -own * .35 }, { -own * .15, -own * .8 }, { lean * own * .22, -own });
        leaf.cubicTo({ own * .15, -own * .8 }, { own * .22, -own * .35 }, { 0, 0 });
        const QColor shade = QColor(colour).lighter(int(118 - 34 * std::abs(lean)));
        fill(leaf, { shade.lighter(120).rgb(), shade.rgb(), shade.darker(150).rgb() });
        QPainterPath rib({ 0, 0 });
        rib.quadTo({ 0, -own * .55 }, { lean * own * .2, -own * .94 });
        painter.strokePath(rib, QPen(clear(shade.lighter(150).rgb(), .7), own * .018, Qt::SolidLine, Qt::RoundCap));
        painter.restore();
    }
}

void Scene::boat(double x, double foot, double size, Colour hull, bool flip)
{
    painter.save();
    painter.translate(x, foot);
    // From here to restore the boat is drawn in shares of its size, with y 0 at foot and up being
    // negative. Widths of strokes and radii scale with it, and flip mirrors the whole drawing.
    painter.scale(flip ? -size : size, size);
    const auto box = [&](QRectF rect, Colour colour, double round) {
        const auto path = rounded(rect, round);
        fill(path, { QColor(colour).lighter(108).rgb(), QColor(colour).darker(120).rgb() });
    };
    box({ -.02, -.86, .035, .6 }, 0x7C4520, .01);
    QPainterPath pennant({ .012, -.85 });
    pennant.lineTo(.17, -.79);
    pennant.lineTo(.012, -.73);
    fill(pennant, { 0xFFCF4A, 0xF09A2E });
    box({ -.3, -.46, .36, .26 }, 0xFFF3DC, .03);
    box({ -.34, -.5, .44, .07 }, hull, .03);
    for (const double window : { -.25, -.1 })
        box({ window, -.39, .1, .11 }, 0xFFD45C, .02);
    QPainterPath body({ -.5, -.25 });
    body.cubicTo({ -.2, -.2 }, { .2, -.2 }, { .54, -.32 });
    body.cubicTo({ .5, -.16 }, { .42, -.02 }, { .34, .02 });
    body.lineTo(-.38, .02);
    body.cubicTo({ -.46, -.04 }, { -.5, -.14 }, { -.5, -.25 });
    fill(body, { QColor(hull).lighter(118).rgb(), hull, QColor(hull).darker(145).rgb() });
    QPainterPath rim({ -.5, -.235 });
    rim.cubicTo({ -.2, -.185 }, { .2, -.185 }, { .53, -.305 });
    painter.strokePath(rim, QPen(QColor(0xFFF3DC), .035, Qt::SolidLine, Qt::RoundCap));
    painter.restore();
    // These stripes of foam are outside the scaled part and count in units of the picture. Each is
    // shorter, lower and fainter than the last, with alpha 110, 80 and 50.
    for (int i = 0; i < 3; ++i)
        painter.fillPath(
            rounded({ x - size * (.5 - .04 * i), foot - size * (.01 - .035 * i), size * (.96 - .1 * i), size * .022 },
                size * .011),
            QColor(255, 255, 255, 110 - 30 * i));
    // The light belongs to the middle of the cabin, at -.12 and .33 up. As the painter is no
    // longer mirrored here, flip has to be worked in by hand.
    glow(x - (flip ? -1 : 1) * size * .12, foot - size * .33, size * .5, 0xFFC85A, .7);
}

void Scene::rainbow(double x, double foot, double radius, double strength)
{
    int band = 0;
    for (const Colour colour : { 0xFF6A6Au, 0xFFA85Au, 0xFFE06Au, 0x8FE07Au, 0x6AC4FFu, 0xB88AF5u }) {
        // The bands lie .055 of the radius apart but are .06 wide, so they overlap slightly and no
        // sky shows between them.
        const double out = radius * (1 - .055 * band++);
        painter.setPen(QPen(clear(colour, strength), radius * .06));
        painter.setBrush(Qt::NoBrush);
        painter.drawArc(QRectF(x - out, foot - out, 2 * out, 2 * out), 0, 180 * 16);
    }
    painter.setPen(Qt::NoPen);
}

void Scene::table(double x, double top, double width, Colour cloth)
{
    // All measures follow from width. The hem is 12 percent wider than the top, so the cloth
    // flares out.
    const double height = width * .62, flat = width * .2; // its cloth reaches the ground
    const QRectF plate(x - width / 2, top - flat / 2, width, flat),
        hem(x - width * .56, top + height - flat, width * 1.12, flat);
    shadow(x + 8, top + height - flat * .3, width * 1.35, flat * 1.9, .45);
    QPainterPath skirt(QPointF(plate.left(), top));
    skirt.cubicTo(
        { plate.left(), top + height * .5 }, { hem.left(), top + height * .6 }, { hem.left(), hem.center().y() });
    // Angles run against the clock, so from 180 on for 180 more follows the lower, nearer half of
    // the hem from left to right.
    skirt.arcTo(hem, 180, 180);
    skirt.cubicTo({ hem.right(), top + height * .6 }, { plate.right(), top + height * .5 }, { plate.right(), top });
    skirt.closeSubpath();
    QLinearGradient side(hem.left(), 0, hem.right(), 0);
    side.setColorAt(0, QColor(cloth).darker(106));
    side.setColorAt(.35, QColor(cloth));
    side.setColorAt(1, QColor(cloth).darker(138));
    painter.fillPath(skirt, side);
    painter.save();
    painter.setClipPath(skirt);
    // Seven folds; the middle one falls straight, the outer ones lean outwards with the cloth. The
    // clip keeps them on it.
    for (int fold = 1; fold < 8; ++fold) {
        const double share = fold / 8. - .5;
        QPainterPath line(QPointF(x + share * width * .98, top + flat * .4));
        line.quadTo({ x + share * width, top + height * .6 }, { x + share * width * 1.13, top + height });
        painter.strokePath(line, QPen(clear(0x46200A, .1), width * .035, Qt::SolidLine, Qt::RoundCap));
    }
    painter.restore();
    QPainterPath face;
    face.addEllipse(plate);
    // The top comes after the skirt and the folds and covers their upper ends.
    fill(face, { QColor(cloth).lighter(104).rgb(), QColor(cloth).lighter(116).rgb() });
    painter.strokePath(face, QPen(QColor(255, 255, 255, 130), 4));
}

void Scene::bubble(double x, double y, double radius)
{
    QRadialGradient gradient(x, y, radius);
    // Almost clear in the middle and densest at the rim, so what is behind the bubble stays
    // visible.
    gradient.setColorAt(0, QColor(255, 255, 255, 20));
    gradient.setColorAt(.72, QColor(190, 235, 255, 50));
    gradient.setColorAt(.88, QColor(255, 190, 240, 120));
    gradient.setColorAt(1, QColor(255, 255, 255, 190));
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(x, y), radius, radius);
    painter.setBrush(QColor(255, 255, 255, 220));
    painter.save();
    painter.translate(x - radius * .42, y - radius * .45);
    painter.rotate(-42);
    painter.drawEllipse(QPointF(), radius * .24, radius * .13);
    painter.restore();
}

// ---- Light

void Scene::glow(double x, double y, double radius, Colour colour, double strength)
{
    QRadialGradient gradient(x, y, radius);
    // Eleven stops follow a curve that falls faster than a straight fade: halfway out about 27
    // percent of the strength is left, and at the rim nothing, so the circle has no visible edge.
    for (int i = 0; i <= 10; ++i)
        gradient.setColorAt(i / 10., clear(colour, strength * std::pow(1 - i / 10., 1.9)));
    painter.save();
    // Screen can lighten but not darken, so a glow over a bright place changes little. Restore
    // brings back the usual mode and brush.
    painter.setCompositionMode(QPainter::CompositionMode_Screen);
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(x, y), radius, radius);
    painter.restore();
}

void Scene::sun(double x, double y, double radius, Colour colour)
{
    // The wide glow and the narrow one add up towards the disc, which covers their brightest part.
    glow(x, y, radius * 6, colour, .8);
    glow(x, y, radius * 2.6, colour, .9);
    painter.setBrush(QColor(colour));
    painter.drawEllipse(QPointF(x, y), radius, radius);
}

void Scene::beam(QPointF from, QPointF to, double width, Colour colour)
{
    // A unit vector along the beam and one across it. From and to must differ, since their
    // distance is the divisor.
    const QPointF ahead = (to - from) / std::hypot(to.x() - from.x(), to.y() - from.y()), aside(-ahead.y(), ahead.x());
    painter.save();
    painter.setCompositionMode(QPainter::CompositionMode_Screen);
    // Eight shapes lie inside each other. The middle gets all eight and the rim just one, which
    // softens it. At the far end the beam reaches width to either side, so it is twice as broad as
    // width.
    for (int i = 1; i <= 8; ++i) { // soft edges
        QLinearGradient fade(from, to);
        fade.setColorAt(0, clear(colour, .22));
        fade.setColorAt(1, clear(colour, 0));
        painter.setBrush(fade);
        const QPointF far = aside * width * i / 8, near = aside * 15 * i / 8;
        painter.drawPolygon(QPolygonF({ from - near, from + near, to + far, to - far }));
    }
    painter.restore();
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
        // A ray is moved by at most .15 of its share of the circle and reaches at most .3 to
        // either side. Together that is less than half a share, so neighbours don't overlap.
        const double middle = 2 * pi * (i + chance(-.15, .15)) / count, half = pi / count * chance(.3, .6);
        const auto at
            = [&](double angle) { return QPointF(x + std::cos(angle) * radius, y + std::sin(angle) * radius); };
        painter.drawPolygon(QPolygonF({ { x, y }, at(middle - half), at(middle + half) }));
    }
    painter.restore();
}

void Scene::lights(QPointF from, QPointF to, double sag, int count, const QList<Colour>& colours)
{
    QPainterPath line(from);
    // A curve of this kind goes only halfway to its control point, so the point lies twice as low
    // as the cord is to sag.
    line.quadTo((from + to) / 2 + QPointF(0, 2 * sag), to);
    painter.strokePath(line, QPen(QColor(0x5A3216), 5));
    for (int i = 0; i < count; ++i) {
        // Lamps are spread by the cord's length and hang 17 below it, half a step in from both
        // ends. Their colours repeat in turn, so the list must hold at least one.
        const QPointF place = line.pointAtPercent((i + .5) / count) + QPointF(0, 17);
        const Colour colour = colours[i % colours.size()];
        glow(place.x(), place.y(), 75, colour, .75);
        painter.fillRect(QRectF(place.x() - 5, place.y() - 19, 10, 10), QColor(0x5A3216));
        ball(place.x(), place.y(), 13, colour);
        ball(place.x() - 2, place.y() - 2, 7, 0xFFFFF0);
    }
}

void Scene::shade(const QList<Colour>& colours, double strength)
{
    QLinearGradient gradient(0, 0, 0, all.height());
    // White leaves a picture unchanged when multiplied, so the colours are mixed from white:
    // strength 0 does nothing, and at .4 a channel of 200 becomes 233.
    for (int i = 0; i < colours.size(); ++i)
        gradient.setColorAt(i / std::max(1., colours.size() - 1.), mixed(0xFFFFFF, colours[i], strength));
    painter.save();
    painter.setCompositionMode(QPainter::CompositionMode_Multiply);
    painter.fillRect(all, gradient);
    painter.restore();
}

void Scene::stars(int count, double foot)
{
    for (int i = 0; i < count; ++i) {
        // The power moves stars upwards, as a draw of .5 becomes about .41 of foot. Size is a
        // radius, and about one star in six is over 4 and gets a glow.
        const double x = chance(0, all.width()), y = foot * std::pow(chance(0, 1), 1.3), size = chance(1.5, 4.5);
        if (size > 4)
            glow(x, y, 26, 0xBFD8FF, .7);
        painter.setBrush(QColor(255, 255, 240, int(chance(120, 250))));
        painter.drawEllipse(QPointF(x, y), size, size);
    }
}
