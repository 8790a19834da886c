// People, plants and things.
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>
#include <numbers>

using std::numbers::pi;

// Looks a picture up by name and loads it on first use, so a scene that shows the same emoji
// dozens of times reads it once. The reference points into m_pictures; thing() scales from it at
// once and doesn't keep it.
const QImage& Scene::pictureOf(const char* name)
{
    // A new name gets an empty image here, and an empty image is the mark for "not loaded yet".
    // The reference matters: with a copy, the loaded picture would be lost when the method
    // returns.
    auto& picture = m_pictures[name];
    // The leading :: picks the free function from Townsfolk, which this method's own name would
    // otherwise hide. That function ends the program if there is no picture, so no empty image is
    // kept as a result.
    if (picture.isNull())
        picture = ::pictureOf(m_emoji, name);
    return picture;
}

// Puts an emoji or a painted figure into the scene. x is the middle and foot the lower edge of a
// square of the given size: with a foot of 1000 and a size of 200 the picture reaches from 800 to
// 1000 and turns around 900.
void Scene::thing(const char* emoji, double x, double foot, double size, const Stand& how)
{
    // Scaling makes a new image, so the haze below tints this copy and leaves the one in
    // m_pictures as it was.
    QImage drawn
        = pictureOf(emoji).scaled(QSize(1, 1) * std::lround(size), Qt::KeepAspectRatio, Qt::SmoothTransformation);
    if (how.haze > 0) {
        QPainter air(&drawn);
        // SourceAtop keeps the transparency of what is already there, so the air settles on the
        // figure's own pixels. The default mode would fill the whole square around it.
        air.setCompositionMode(QPainter::CompositionMode_SourceAtop);
        air.fillRect(drawn.rect(), clear(how.air, how.haze));
    }
    // The shadow comes before the picture, so that it lies underneath, and before the transform,
    // so that it stays flat on the ground when the figure is turned or flipped.
    if (how.ground > 0)
        shadow(x + size * .04, foot - size * .03, size * .95, size * .24, how.ground);
    painter.save();
    // Moving the origin to the middle of the figure makes the turn and the flip happen around that
    // middle.
    painter.translate(x, foot - size / 2);
    painter.rotate(how.turn);
    // The call nearest to the drawing acts first: the picture is flipped, then turned. A positive
    // turn therefore leans clockwise for flipped figures, too.
    painter.scale(how.flip ? -1 : 1, 1);
    painter.drawImage(QPointF(-size / 2, -size / 2), drawn);
    painter.restore();
}

// The order of the list is the order of painting, so later entries cover earlier ones.
void Scene::things(const QList<Placed>& all)
{
    for (const auto& one : all)
        thing(one.emoji, one.x, one.foot, one.size, one.how);
}

static QColor shaded(const QColor& colour) // the dark side of clay: yellow turns orange, white turns blue
{
    const int hue = colour.hsvHue(), saturation = colour.hsvSaturation(), value = colour.value();
    // Greys and white come first because they have no usable hue: Qt reports -1 for it. They get a
    // fixed blue, and white with its value of 255 ends at 255 * 88 / 100 = 224.
    if (saturation < 36)
        return QColor::fromHsv(214, 62, value * 88 / 100);
    // A yellow with hue 50 moves to 34, towards orange. The smallest hue let in is 26, so the
    // result stays at 10 or more, and the cap at 255 keeps the saturation in the range that
    // fromHsv accepts.
    if (hue > 25 && hue < 66)
        return QColor::fromHsv(hue - 16, std::min(255, saturation + 60), value * 88 / 100);
    return colour.darker(140);
}

// Shades a circle like a lump of clay lit from the upper left. It sets a brush but no pen, so it
// counts on the painter having none; bar(), pines() and rainbow() put Qt::NoPen back for that
// reason.
void Scene::ball(double x, double y, double radius, Colour colour, double opacity)
{
    // The focal point, moved up and to the left, is where the light spot sits. The gradient's
    // radius is 15 percent larger than the ball, so the rim stops short of the darkest colour.
    QRadialGradient gradient(x, y, radius * 1.15, x - radius * .38, y - radius * .45);
    gradient.setColorAt(0, clear(lighter(colour, 128), opacity));
    gradient.setColorAt(.5, clear(colour, opacity));
    gradient.setColorAt(1, clear(shaded(colour).rgb(), opacity));
    painter.setBrush(gradient);
    painter.drawEllipse(QPointF(x, y), radius, radius);
}

// Heaps up 36 balls in four domes, one in front of the other. The random numbers come from a
// generator of its own, started with the seed, so a bush keeps its shape no matter how often
// chance() was called before.
void Scene::bush(double x, double foot, double width, double height, Colour colour, int seed)
{
    // The factor pulls neighbouring seeds apart: 3 becomes 23758, and 4 becomes 31677. The product
    // is an int, so seeds have to stay below about 271,000.
    std::minstd_rand random(seed * 7919 + 1);
    // Gives one of 1009 evenly spaced values, from included and to excluded. An additional call
    // anywhere in the loop shifts the numbers that follow and so reshapes every bush.
    const auto between = [&](double from, double to) { return from + (to - from) * double(random() % 1009) / 1009; };
    for (int layer = 0; layer < 4; ++layer) // dark at the foot, light in the crown
        for (int i = 0; i < 9; ++i) {
            // The angle runs from the left over the top to the right. Each ball gets its own ninth
            // of the half circle and strays only within it, which avoids large gaps. Later layers
            // reach less far out, by factors of 1, .76, .52 and .28, and leave a dark rim of the
            // earlier ones.
            const double angle = pi * (i + between(.1, .9)) / 9, out = (1 - layer * .24) * between(.75, 1);
            const double radius = std::min(width, height) * between(.2, .29) * (1 - layer * .1);
            // Taking the radius off the reach keeps the balls inside the bush's box: the highest
            // possible one ends at foot - height, the lowest at foot.
            const double reachX = width / 2 - radius, reachY = height - 2 * radius;
            // The factor rises from layer to layer: 84, 92, 100, 108.
            ball(x - std::cos(angle) * reachX * out, foot - radius - std::sin(angle) * reachY * out, radius,
                lighter(colour, 84 + layer * 8));
        }
}

// Paints from back to front: shadow, trunk, two side crowns, the middle crown, then the blossoms.
// The crown's top is at 1.18 times the size (.58 + .6), so a tree of size 600 needs about 708
// pixels above its foot.
void Scene::tree(double x, double foot, double size, Colour leaves, const char* blossom, int count)
{
    shadow(x, foot, size * .8, size * .14, .4);
    // The outline goes up the left side, across and down the right side as its mirror image. The
    // trunk ends at .7 of the size, inside the middle crown, which hides the flat cut.
    QPainterPath trunk({ x - size * .14, foot });
    trunk.cubicTo({ x - size * .05, foot - size * .2 }, { x - size * .05, foot - size * .4 },
        { x - size * .07, foot - size * .7 });
    trunk.lineTo(x + size * .07, foot - size * .7);
    trunk.cubicTo({ x + size * .05, foot - size * .4 }, { x + size * .05, foot - size * .2 }, { x + size * .14, foot });
    round(trunk, 0x8A5A3C);
    // The seeds are fixed, so trees of one size share the same crown shape; what differs between
    // them is where the blossoms fall.
    bush(x - size * .3, foot - size * .42, size * .62, size * .48, darker(leaves, 105), 3);
    bush(x + size * .3, foot - size * .44, size * .62, size * .5, darker(leaves, 107), 5);
    bush(x, foot - size * .58, size * .8, size * .6, leaves, 8);
    for (int i = 0; i < count; ++i)
        thing(blossom, x + size * chance(-.5, .5), foot - size * chance(.45, 1.05), size * .1, hidden);
}

// Lays a strip of soil and sets flowers along it, taking them from the list in turn and starting
// over at its end. The list needs at least one name, because its size is the divisor in that
// remainder.
void Scene::bed(double x, double y, double width, std::initializer_list<const char*> flowers, double size)
{
    QPainterPath soil;
    soil.addRoundedRect(x, y - size * .18, width, size * .42, size * .2, size * .2);
    fill(soil.translated(0, 10), { 0x4A2A14, 0x4A2A14 }, .4);
    fill(soil, { 0x9A6238, 0x6B3F1F });
    // Rounded down: a bed of width 400 with flowers of size 100 has 400 / 62, that is 6. A bed too
    // narrow for one flower gets none, and the loop's division by count is then not reached.
    const int count = int(width / (size * .62));
    // The half step centres the row, so that both ends keep the same margin. Odd flowers stand a
    // little lower, which makes the row look less straight.
    for (int i = 0; i < count; ++i)
        thing(flowers.begin()[i % flowers.size()], x + width * (i + .5) / count, y + size * .04 + (i % 2) * size * .08,
            size * chance(.92, 1.08), { .ground = .2 });
}

void Scene::hive(double x, double foot, double size)
{
    shadow(x, foot, size * 1.3, size * .3);
    // Rings are .27 of the size high but only .24 apart, so they overlap and show no seams. The
    // square of i makes the dome round: the widths are 1, .95, .78, .51 and .13 of the size.
    for (int i = 0; i < 5; ++i) {
        const double width = size * (1 - .13 * i * i / 2.4);
        fill(rounded({ x - width / 2, foot - size * .24 * (i + 1), width, size * .27 }, size * .13),
            { 0xFFDB7A, 0xF0AE3C, 0xC8801E });
    }
    ball(x, foot - size * .2, size * .1, 0x4A2A14);
}

// A mound with two mirrored sides. The control points next to the crest are as high as the crest
// itself, so that the sides meet without a kink. The lower edge bulges to .15 of the height below
// foot.
void Scene::drift(double x, double foot, double width, double height)
{
    QPainterPath snow({ x - width / 2, foot });
    snow.cubicTo({ x - width * .36, foot - height * .2 }, { x - width * .3, foot - height }, { x, foot - height });
    snow.cubicTo({ x + width * .3, foot - height }, { x + width * .36, foot - height * .2 }, { x + width / 2, foot });
    snow.quadTo({ x, foot + height * .3 }, { x - width / 2, foot });
    fill(snow, { 0xFFFFFF, 0xE4EEFC, 0xC4D8F4 });
}

// Sets a row of firs across the whole scene, each as far from the last as its own width asks for.
// The height must be above zero, or x wouldn't advance and the loop wouldn't end.
void Scene::pines(double foot, double height, Colour colour)
{
    // The row starts and ends beyond the edges, so that no gap shows there.
    for (double x = all.left() - 40; x < all.right() + 60;) {
        const double tall = height * chance(.7, 1.1), wide = tall * .3;
        QPainterPath tree({ x, foot - tall });
        for (const int side : { 1, -1 })
            for (int i = 1; i <= 4; ++i) {
                // The outline starts at the top, goes down the right side through levels 1 to 4
                // and up the left side through 4 to 1. Running the levels backwards on the left
                // keeps it one closed line.
                const int level = side > 0 ? i : 5 - i;
                const QPointF tip(x + side * wide * (.3 + .175 * level), foot - tall * (1 - .24 * level));
                const QPointF notch(x + side * wide * .16 * level, foot - tall * (1 - .24 * level) - tall * .012);
                // Going down, a branch's tip comes before the notch under it; going up, the notch
                // comes first. Without the swap the left side would cross itself.
                tree.lineTo(side > 0 ? tip : notch);
                tree.lineTo(side > 0 ? notch : tip);
            }
        tree.closeSubpath();
        // A pen in the tree's own colour with round joins blunts the points of the branches.
        painter.setPen(QPen(QColor(colour), tall * .035, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.setBrush(QColor(colour));
        painter.drawPath(tree);
        // ball() and other shapes would otherwise get this outline, too.
        painter.setPen(Qt::NoPen);
        x += wide * chance(1.1, 1.7);
    }
    // A strip along the foot closes the gaps between the trees.
    fill(QRectF(all.left(), foot - height * .16, all.width(), height * .2), { colour, colour });
}

// Spreads leaves like a fan around one point on the ground. Each leaf is drawn upright from the
// origin, and the painter's rotation does the leaning.
void Scene::fronds(double x, double foot, double length, Colour colour, int count)
{
    for (int i = 0; i < count; ++i) {
        // Takes places from both ends inwards: with five leaves the order is 0, 4, 1, 3, 2.
        const int place = i % 2 ? count - 1 - i / 2 : i / 2; // the middle ones in front
        // lean runs from left to right within -1 and 1; for five leaves it is -.8, -.4, 0, .4 and
        // .8. The outer ones turn by 65.6 degrees and are a fifth shorter before chance() varies
        // them.
        const double lean = (place + .5) / count * 2 - 1, own = length * (1 - .25 * std::abs(lean)) * chance(.9, 1.05);
        painter.save();
        painter.translate(x, foot);
        painter.rotate(lean * 82);
        QPainterPath leaf({ 0, 0 });
        // The tip is moved sideways in the direction of the lean, so the outer leaves droop while
        // the middle one stays straight.
        leaf.cubicTo({ -own * .22, -own * .35 }, { -own * .15, -own * .8 }, { lean * own * .22, -own });
        leaf.cubicTo({ own * .15, -own * .8 }, { own * .22, -own * .35 }, { 0, 0 });
        // The middle leaf gets a factor of 118, and a lean of .8 gives 90. Below 100, lighter()
        // darkens, so the outer leaves fall into shade.
        const QColor shade = QColor(colour).lighter(int(118 - 34 * std::abs(lean)));
        fill(leaf, { shade.lighter(120).rgb(), shade.rgb(), shade.darker(150).rgb() });
        QPainterPath rib({ 0, 0 });
        rib.quadTo({ 0, -own * .55 }, { lean * own * .2, -own * .94 });
        painter.strokePath(rib, QPen(clear(shade.lighter(150).rgb(), .7), own * .018, Qt::SolidLine, Qt::RoundCap));
        painter.restore();
    }
}

// A dark stroke with a narrower light one on it, moved up and to the left, looks like a round rod.
// The round caps reach half a width beyond both ends.
void Scene::bar(QPointF from, QPointF to, double width, Colour colour)
{
    painter.setPen(QPen(QColor(colour).darker(128), width, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(from, to);
    const QPointF light(-width * .16, -width * .16);
    painter.setPen(QPen(QColor(colour).lighter(112), width * .55, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(from + light, to + light);
    painter.setPen(Qt::NoPen);
}

// Knits the stripes by drawing the same line once per colour, with dashes that leave room for the
// other colours. Without stripes only the shadow and the ribs appear.
void Scene::scarf(const QPainterPath& line, double width, const QList<Colour>& stripes)
{
    // Flat caps are needed, because round or square ones would lengthen each dash into its
    // neighbours.
    QPen wool(clear(0x2A1030, .3), width, Qt::SolidLine, Qt::FlatCap);
    painter.strokePath(line.translated(width * .05, width * .14), wool);
    const double length = .55, count = double(stripes.size()); // in widths of the scarf
    for (int i = 0; i < count; ++i) {
        wool.setColor(QColor(stripes[i]));
        // Qt measures dashes in pen widths, so the stripes grow with the scarf. With three colours
        // a dash is .55 long and the gap 1.1.
        wool.setDashPattern({ length, length * (count - 1) });
        // The offset says how far into the pattern the line begins. For the second of three
        // colours it is two lengths, so one length of gap remains, and the dash starts where the
        // first colour's ended.
        wool.setDashOffset(length * (count - i));
        painter.strokePath(line, wool);
    }
    wool.setColor(clear(0x46200A, .16)); // the scarf's ribs
    wool.setDashPattern({ .05, .087 });
    wool.setDashOffset(0);
    painter.strokePath(line, wool);
}

// Dresses a figure in a scarf whose places are shares of the figure's size. The hanging end is
// drawn first, so that the loop around the neck covers its upper cut.
void Scene::inScarf(const char* who, double x, double foot, double size, const QList<Colour>& stripes)
{
    thing(who, x, foot, size, hidden);
    QPainterPath end({ x + size * .1, foot - size * .33 }), around({ x - size * .2, foot - size * .4 });
    end.quadTo({ x + size * .15, foot - size * .2 }, { x + size * .12, foot - size * .06 });
    around.quadTo({ x, foot - size * .27 }, { x + size * .2, foot - size * .4 });
    scarf(end, size * .12, stripes);
    scarf(around, size * .13, stripes);
}

void Scene::clock(double x, double y, double radius, double hours)
{
    // way counts turns clockwise from the top: 0 is twelve o'clock, .25 is three o'clock. out is
    // the share of the radius.
    const auto at = [&](double way, double out) {
        return QPointF(x + std::sin(way * 2 * pi) * radius * out, y - std::cos(way * 2 * pi) * radius * out);
    };
    shadow(x + 6, y + 10, radius * 2.4, radius * 2.4, .4);
    ball(x, y, radius, 0xB8733C);
    fill(oval({ x, y }, radius * .8, radius * .8), { 0xFFFFFF, 0xFFF0D8 });
    for (int hour = 0; hour < 12; ++hour)
        ball(at(hour / 12., .66).x(), at(hour / 12., .66).y(), radius * .05, 0xC8503A);
    bar({ x, y }, at(hours / 12, .36), radius * .13, 0x5A3216);
    // The long hand takes the hours as whole turns, of which only the fraction shows. At 3.25 it
    // points to the right, a quarter past, while the short hand is at 3.25 / 12 = .27 of a turn.
    bar({ x, y }, at(hours, .54), radius * .09, 0x5A3216);
}

void Scene::shelf(double x, double y, double width, const QList<Placed>& on, Colour wood)
{
    shadow(x + width / 2, y + 34, width, 50, .3);
    bar({ x, y + 10 }, { x + width, y + 10 }, 26, wood);
    // The things on the shelf carry places in the scene, not relative to the shelf, so moving the
    // shelf means moving them as well.
    things(on);
}

void Scene::table(double x, double top, double width, Colour cloth)
{
    const double height = width * .62, flat = width * .2; // the table's cloth reaches the ground
    // top is the middle line of the oval table top, not its upper edge. For a width of 500 the
    // cloth's lowest point is 310 below it, and the plate is 100 deep.
    const QRectF plate(x - width / 2, top - flat / 2, width, flat),
        hem(x - width * .56, top + height - flat, width * 1.12, flat);
    shadow(x + 8, top + height - flat * .3, width * 1.35, flat * 1.9, .45);
    QPainterPath skirt(QPointF(plate.left(), top));
    skirt.cubicTo(
        { plate.left(), top + height * .5 }, { hem.left(), top + height * .6 }, { hem.left(), hem.center().y() });
    // Qt counts angles counterclockwise, so 180 degrees from the left end run through the bottom
    // to the right end. The curve before it ends exactly at the arc's start.
    skirt.arcTo(hem, 180, 180);
    skirt.cubicTo({ hem.right(), top + height * .6 }, { plate.right(), top + height * .5 }, { plate.right(), top });
    skirt.closeSubpath();
    round(skirt, cloth);
    painter.save();
    // Keeps the fold lines, which flare out towards the hem, inside the cloth. The restore after
    // the loop lifts the clip again, or the table top would be cut off.
    painter.setClipPath(skirt);
    for (int fold = 1; fold < 8; ++fold) {
        const double share = fold / 8. - .5;
        QPainterPath line(QPointF(x + share * width * .98, top + flat * .4));
        line.quadTo({ x + share * width, top + height * .6 }, { x + share * width * 1.13, top + height });
        painter.strokePath(line, QPen(clear(0x46200A, .1), width * .035, Qt::SolidLine, Qt::RoundCap));
    }
    painter.restore();
    // The table top comes last and covers the straight upper edge of the skirt.
    QPainterPath face;
    face.addEllipse(plate);
    fill(face, { lighter(cloth, 104), lighter(cloth, 116) });
    painter.strokePath(face, QPen(QColor(255, 255, 255, 130), 4));
}

// Draws a track that runs to the point end on the horizon. Places are given by near, which is 1 at
// the foot and 0 at that point; widths shrink with it.
void Scene::rails(QPointF end, double foot, double width)
{
    const auto across = [&](double near, double from, double to) {
        return std::pair(QPointF(end.x() + from * width * near, end.y() + (foot - end.y()) * near),
            QPointF(end.x() + to * width * near, end.y() + (foot - end.y()) * near));
    };
    const auto [left, right] = across(1, -.62, .62);
    fill(polygon({ end, right, left }), { 0xC8A88A, 0xA88A78 });
    // Multiplying puts the sleepers closer together the farther away they are: 1, .86, .74 and so
    // on. The product doesn't reach zero, so the loop needs its lower limit.
    for (double near = 1; near > .03; near *= .86) {
        const auto [from, to] = across(near, -.5, .5);
        bar(from, to, 62 * near, 0x9A6A48);
    }
    // A bar has one width along its length, so a rail is made of short pieces, each thinner than
    // the one before.
    for (const double rail : { -.34, .34 })
        for (double near = 1; near > .01; near *= .8)
            bar(across(near, rail, 0).first, across(near * .8, rail, 0).first, 30 * near, 0xB8C0D8);
}

void Scene::boat(double x, double foot, double size, Colour hull, bool flip)
{
    painter.save();
    painter.translate(x, foot);
    // From here to the restore one unit is the boat's size, and y = 0 is the foot. The negative
    // factor mirrors the boat, whose bow points to the right when it isn't flipped.
    painter.scale(flip ? -size : size, size);
    const auto box = [&](QRectF rect, Colour colour, double round) {
        const auto path = rounded(rect, round);
        fill(path, { lighter(colour, 108), darker(colour, 120) });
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
    // The hull follows the mast and the cabin, so that it covers the cabin's lower edge.
    QPainterPath body({ -.5, -.25 });
    body.cubicTo({ -.2, -.2 }, { .2, -.2 }, { .54, -.32 });
    body.cubicTo({ .5, -.16 }, { .42, -.02 }, { .34, .02 });
    body.lineTo(-.38, .02);
    body.cubicTo({ -.46, -.04 }, { -.5, -.14 }, { -.5, -.25 });
    fill(body, { lighter(hull, 118), hull, darker(hull, 145) });
    QPainterPath rim({ -.5, -.235 });
    rim.cubicTo({ -.2, -.185 }, { .2, -.185 }, { .53, -.305 });
    painter.strokePath(rim, QPen(QColor(0xFFF3DC), .035, Qt::SolidLine, Qt::RoundCap));
    painter.restore();
    // After the restore these are scene pixels again. Three streaks of foam, each lower, shorter
    // and fainter than the last, lie over the bottom of the hull.
    for (int i = 0; i < 3; ++i)
        painter.fillPath(
            rounded({ x - size * (.5 - .04 * i), foot - size * (.01 - .035 * i), size * (.96 - .1 * i), size * .022 },
                size * .011),
            QColor(255, 255, 255, 110 - 30 * i));
    // The light of the windows is drawn without the boat's transform, so it has to mirror its own
    // offset.
    glow(x - (flip ? -1 : 1) * size * .12, foot - size * .33, size * .5, 0xFFC85A, .7);
}

void Scene::rainbow(double x, double foot, double radius, double strength)
{
    int band = 0;
    for (const Colour colour : { 0xFF6A6Au, 0xFFA85Au, 0xFFE06Au, 0x8FE07Au, 0x6AC4FFu, 0xB88AF5u }) {
        // The rings are .055 of the radius apart and .06 wide, and the small overlap keeps the sky
        // from showing between them.
        const double out = radius * (1 - .055 * band++);
        painter.setPen(QPen(clear(colour, strength), radius * .06));
        painter.setBrush(Qt::NoBrush);
        // drawArc takes sixteenths of a degree. Starting at the right and going over the top, this
        // is the upper half of a circle whose middle is at (x, foot).
        painter.drawArc(QRectF(x - out, foot - out, 2 * out, 2 * out), 0, 180 * 16);
    }
    painter.setPen(Qt::NoPen);
}

void Scene::bubble(double x, double y, double radius)
{
    // The skin is nearly clear in the middle and gets denser towards the rim, as the opacities 20,
    // 50, 120 and 190 show.
    QRadialGradient gradient(x, y, radius);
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
