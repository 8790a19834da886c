/*
 * Builds houses, roofs, mills and a lighthouse from the scene's fills, strokes and gradients.
 * house() works from back to front: ground shadow, wall, plinth, roof, windows and door, then a
 * veil of haze. street() varies one pattern house and calls house() for each, and roofs() is a
 * street set up for the distance. The mill and the lighthouse are drawn in fixed units from their
 * foot and scaled to the wanted height.
 */
#include "tools/scenes/drawing/Scene.h"

// A haze of 0 keeps the colour, and 1 leaves nothing but air.
static Colour inAir(const House& house, Colour colour) { return mixed(colour, house.air, house.haze); }
static QPointF eaves(const House& house) { return { house.x, house.foot - house.height }; } // the middle of the eaves

static QPainterPath wallOf(const House& house)
{
    const auto [x, top] = eaves(house);
    QPainterPath wall({ x - house.width / 2, house.foot });
    wall.lineTo(x - house.width / 2, top);
    // With a gable the wall runs up to the ridge as one shape of five corners; otherwise it ends
    // at the eaves, and tiles() adds the roof above.
    if (house.gable)
        wall.lineTo(x, top - house.roofHeight);
    wall.lineTo(x + house.width / 2, top);
    wall.lineTo(x + house.width / 2, house.foot);
    return wall;
}

void Scene::house(const House& house)
{
    // From a haze of .3 on, a house stands too far off for a shadow on the ground.
    if (house.haze < .3)
        shadow(house.x + 10, house.foot, house.width * 1.3, 50, .3);
    const auto wall = wallOf(house);
    round(wall, inAir(house, house.wall));
    const double plinth = house.height * .07;
    fill(QRectF(house.x - house.width / 2, house.foot - plinth, house.width, plinth),
        { inAir(house, 0xB59C88), inAir(house, 0x8F7767) });
    if (house.gable)
        gable(house);
    else
        tiles(house);
    // Comes after the roof, as the gable's own window lies between its slopes.
    windows(house);
    // Frames and panes have fixed colours that inAir() doesn't touch, so a veil over the wall's
    // outline covers them: at a haze of .5, it has an opacity of .3.
    if (house.haze > 0) // the windows lie in the haze, too
        painter.fillPath(wall, clear(house.air, house.haze * .6));
}

void Scene::gable(const House& house)
{
    const Colour roof = inAir(house, house.roof);
    const double over = house.width * .09;
    const QPointF ridge = eaves(house) - QPointF(0, house.roofHeight);
    // `width` is a share of the house's width, and `lower` moves both ends of the stroke down.
    const auto line = [&](const QColor& colour, double width, QPointF eave, double lower) {
        painter.setPen(QPen(colour, house.width * width, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(ridge + QPointF(0, lower), eave + QPointF(0, lower));
    };
    // Each slope is three strokes on top of each other: a shadow 12 lower, the roof, and a thin
    // light edge slightly higher. On a house 240 wide they are 31, 29 and 12 thick. The right
    // slope gets the darker shades.
    for (const int side : { -1, 1 }) {
        const QPointF eave = eaves(house) + QPointF(side * (house.width / 2 + over), over * 1.1);
        line(clear(0x46200A, .22), .13, eave, 12);
        line(darker(roof, side > 0 ? 128 : 108), .12, eave, 0);
        line(lighter(roof, side > 0 ? 104 : 122), .05, eave, -house.width * .025);
    }
    // Back to the state the constructor set up; otherwise the ellipses and polygons drawn later
    // would get an outline in the roof's colour.
    painter.setPen(Qt::NoPen);
}

void Scene::tiles(const House& house)
{
    const Colour colour = inAir(house, house.roof);
    const auto [x, top] = eaves(house);
    const double half = house.width / 2, ridge = top - house.roofHeight;
    // Wider at the eaves than at the ridge: 283 against 182 for a house 240 wide. The foot hangs 8
    // below the top of the wall.
    QPainterPath roof({ x - half * 1.18, top + 8 });
    for (const QPointF corner :
        { QPointF(x - half * .76, ridge), { x + half * .76, ridge }, { x + half * 1.18, top + 8 } })
        roof.lineTo(corner);
    // The roof's shadow on the wall. It is painted first, so that the roof covers its upper edge.
    fill(QRectF(x - half, top, house.width, 40), { 0x46200A, inAir(house, house.wall) }, .3);
    fill(roof, { lighter(colour, 118), colour, darker(colour, 122) });
    painter.save();
    // The rows of arcs start and end outside the roof, and the clip trims them to its slanted
    // sides. The restore ends the clip and removes the pen.
    painter.setClipPath(roof);
    painter.setPen(QPen(clear(0x46200A, .16), 4));
    const double tile = house.width / 11;
    // Rows are .8 of a tile apart and thus overlap; odd ones are shifted by half a tile. Angles
    // count in sixteenths of a degree, and the half turn from 180 draws the lower half of each
    // circle. A house 240 wide with a roof 150 high gets 10 rows.
    for (int row = 0; row * tile * .8 < house.roofHeight + 10; ++row)
        for (double at = x - half - tile * (row % 2 ? 1.5 : 2); at < x + half + tile * 2; at += tile)
            painter.drawArc(QRectF(at, ridge + 8 + row * tile * .8 - tile, tile, tile), 180 * 16, 180 * 16);
    painter.restore();
}

void Scene::windows(const House& house)
{
    const auto [x, top] = eaves(house);
    const double storey = house.height / house.floors, place = house.width / house.columns;
    // The tighter of column and storey sets the size. On the default house, 120 and 150 allow 55
    // and 63, so windows are 55 wide and 69 high.
    const double width = std::min(place * .46, storey * .42), height = width * 1.25, frame = std::max(4., width * .1);
    for (int floor = 0; floor < house.floors; ++floor)
        for (int column = 0; column < house.columns; ++column) {
            const double middle = x - house.width / 2 + (column + .5) * place;
            // The door takes the place of a window on the lowest floor: the right one of two
            // columns, the middle one of three. A door colour of 0 means none. That is tested
            // before inAir(), whose result has full alpha and so is not 0 even for black.
            if (house.door && floor == house.floors - 1 && column == house.columns / 2)
                door({ middle - width * .6, house.foot - storey * .68, width * 1.2, storey * .68 },
                    inAir(house, house.door));
            else
                window({ middle - width / 2, top + (floor + .5) * storey - height / 2, width, height }, house.lit,
                    frame, house.glass);
        }
    // A lower gable has no room for a window.
    if (house.gable && house.roofHeight > 90)
        window(
            { x - width * .36, top - house.roofHeight * .42, width * .72, width * .72 }, house.lit, frame, house.glass);
}

void Scene::door(const QRectF& rect, Colour colour)
{
    // The frame stands out by 7 at the sides and the top, but not at the foot, where the door
    // meets the ground.
    painter.fillPath(rounded(rect.adjusted(-7, -7, 7, 0), 16), QColor(0xFFF1D6));
    fill(rounded(rect, 12), { lighter(colour, 118), darker(colour, 112) });
    ball(rect.right() - rect.width() * .17, rect.center().y() + 6, rect.width() * .06, 0xFFCF4A);
}

void Scene::street(int count, House house, const QList<Colour>& walls, const QList<Colour>& roofs)
{
    // `house` is a copy that the loop overwrites, so sizes are taken from the untouched first one.
    // Otherwise the growth would add up from house to house.
    const House first = house;
    for (int i = 0; i < count; ++i) {
        house.x = first.x + i * first.width * 1.07;
        // i * 5 % 3 runs 0, 2, 1 and repeats: a height of 300 becomes 300, 468, 384.
        house.height = first.height * (1 + .28 * (i * 5 % 3));
        house.wall = walls[i % walls.size()];
        house.roof = roofs[i % roofs.size()];
        // The second house of each three stays dark, even in a lit street.
        house.lit = first.lit && i % 3 != 1;
        this->house(house);
    }
}

void Scene::roofs(double foot, double size, const Air& air, double from)
{
    // The first and the last of the nine middles lie 8.56 sizes apart, about 1113 for a size of
    // 130, with `from` as the first. The door is 0, so the single floor has windows only.
    street(9,
        { .x = from,
            .foot = foot,
            .width = size,
            .height = size * .7,
            .roofHeight = size * .55,
            .door = 0,
            .floors = 1,
            .lit = air.lit,
            .haze = air.haze,
            .air = air.colour },
        { 0xFFDDB0, 0xF6B7C8, 0xBFE3F0, 0xFFE7A0 }, { 0xD9603F, 0x4E7FB0, 0x9A5AA8 });
}

void Scene::snowOn(const House& house)
{
    // x is the left edge of the wall here, not the middle as in House.
    const double w = house.width, x = house.x - w / 2, y = house.foot - house.height;
    QPainterPath snow({ x - 22, y + 14 });
    // Up over the ridge, a tenth of the width higher than the roof, then down to the right. The
    // curves below lead back along the ragged lower edge, which is measured by the width alone.
    // Call it after house(), or the roof covers the snow.
    snow.lineTo(x + w / 2, y - house.roofHeight - w * .1);
    snow.lineTo(x + w + 22, y + 14);
    snow.quadTo({ x + w + 2, y + 8 }, { x + w * .84, y - w * .1 });
    snow.quadTo({ x + w * .68, y - w * .14 }, { x + w * .5, y - w * .34 });
    snow.quadTo({ x + w * .34, y - w * .14 }, { x + w * .18, y - w * .1 });
    snow.quadTo({ x - 2, y + 8 }, { x - 22, y + 14 });
    fill(snow, { 0xFFFFFF, 0xDCEEFC });
}

void Scene::window(const QRectF& rect, bool lit, double frame, const QList<Colour>& glass)
{
    // The light comes first, so that it falls on the wall around the window and the frame stays
    // clear.
    if (lit)
        glow(rect.center().x(), rect.center().y(), rect.height() * 1.5, 0xFFB347, .5);
    // The brown shape reaches 5 lower than the light frame painted over it, which leaves a shaded
    // sill.
    painter.fillPath(rounded(rect.adjusted(-frame, -frame, frame, frame + 3), frame), QColor(0x7C4520));
    painter.fillPath(rounded(rect.adjusted(-frame, -frame, frame, frame - 2), frame), QColor(0xFFF1D6));
    fill(rounded(rect, frame * .4), lit ? QList<Colour> { 0xFFF6BE, 0xFFC04A } : glass);
    const double bar = frame * .7;
    painter.fillRect(QRectF(rect.center().x() - bar / 2, rect.y(), bar, rect.height()), QColor(0xFFF1D6));
    painter.fillRect(QRectF(rect.x(), rect.y() + rect.height() * .42, rect.width(), bar), QColor(0xFFF1D6));
}

void Scene::awning(const QRectF& rect, Colour colour, int stripes)
{
    const double width = rect.width() / stripes;
    fill(QRectF(rect.x(), rect.bottom(), rect.width(), 34), { 0x46200A, 0x46200A }, .18);
    for (int i = 0; i < stripes; ++i) {
        const Colour own = i % 2 ? 0xFFF6E3 : colour;
        QPainterPath stripe;
        stripe.addRect(rect.x() + i * width, rect.y(), width, rect.height());
        // A circle as wide as the stripe, centred on the lower edge: stripes of 50 hang 25 below
        // the rect.
        stripe.addEllipse(QRectF(rect.x() + i * width, rect.bottom() - width / 2, width, width));
        // Rectangle and circle overlap. Under the default odd-even rule, the upper half of the
        // circle would be a hole.
        stripe.setFillRule(Qt::WindingFill);
        fill(stripe.simplified(), { lighter(own, 108), own, darker(own, 118) });
    }
    painter.fillPath(rounded({ rect.x() - 8, rect.y() - 12, rect.width() + 16, 20 }, 10), QColor(0xB8733C));
}

void Scene::mill(double x, double foot, double height, Colour wall, const QList<Colour>& glass)
{
    painter.save();
    painter.translate(x, foot);
    // All sizes up to the restore belong to a mill 300 high with its foot at 0, 0, so upwards is
    // negative.
    painter.scale(height / 300, height / 300);
    QPainterPath tower({ -62, 0 });
    tower.lineTo(-40, -230);
    tower.lineTo(40, -230);
    tower.lineTo(62, 0);
    round(tower, wall);
    QPainterPath cap({ -52, -226 });
    cap.cubicTo({ -44, -300 }, { 44, -300 }, { 52, -226 });
    fill(cap, { 0xC8606A, 0x8A3E62 });
    window({ -16, -170, 32, 42 }, false, 5, glass);
    painter.restore();
}

void Scene::sails(double x, double foot, double height, bool torn)
{
    painter.save();
    painter.translate(x, foot);
    painter.scale(height / 300, height / 300);
    // The hub, in the same units as mill(). The sails meet the tower only if both calls get the
    // same x, foot and height.
    painter.translate(0, -236);
    painter.rotate(24);
    for (int sail = 0; sail < 4; ++sail) {
        bar({ 0, 0 }, { 0, -216 }, 10, 0x8A5A5A);
        // Cloths are counted from the tip inwards. The torn sail starts at the fourth and so keeps
        // the two nearest the hub.
        for (int cloth = torn && sail == 1 ? 3 : 0; cloth < 5; ++cloth)
            fill(rounded({ 6, -210. + 34 * cloth, 46, 30 }, 5), { 0xFFE9D0, 0xE8B8B0 });
        painter.rotate(90);
    }
    painter.restore();
    // Painted after the restore, hence in scene coordinates: .787 of the height is the hub's 236
    // of 300. It hides the place where the four bars cross.
    ball(x, foot - height * .787, height * .05, 0xB8733C);
}

void Scene::windmill(double x, double foot, double height, Colour wall, bool torn, const QList<Colour>& glass)
{
    mill(x, foot, height, wall, glass);
    sails(x, foot, height, torn);
}

void Scene::lighthouse(double x, double foot, double height)
{
    painter.save();
    painter.translate(x, foot);
    // Drawn as if 600 high; the tip of the cap is at 596.
    painter.scale(height / 600, height / 600);
    bush(0, 20, 380, 120, 0x7A6A88, 9);
    for (int i = 0; i < 6; ++i) {
        // The rings narrow from 78 to 42 on either side, and each one's upper edge is the next
        // one's lower edge. Six times 76 makes 456, where the gallery sits.
        const double low = 78 - 6 * i, high = 78 - 6 * (i + 1), up = 76 * i;
        QPainterPath ring({ -low, -up });
        ring.lineTo(-high, -up - 76);
        ring.lineTo(high, -up - 76);
        ring.lineTo(low, -up);
        round(ring, i % 2 ? 0xFFF1DC : 0xE8504A);
    }
    bar({ -58, -456 }, { 58, -456 }, 18, 0x4A3A60);
    // The middle of the lamp is 497 of 600 up, so a beam that should leave it starts at foot -
    // height * .83.
    fill(QRectF(-32, -532, 64, 70), { 0xFFF9D0, 0xFFC94A });
    QPainterPath cap({ -50, -530 });
    cap.lineTo(0, -596);
    cap.lineTo(50, -530);
    fill(cap, { 0xF0625A, 0xA8303A });
    painter.restore();
}
