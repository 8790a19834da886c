/*
 * Paints the place where a day's event is held: a room or landscape above, and a table or bank in
 * front of it. placeOf() keeps a row for each of the eight days, with its pictures, its colours
 * and the two functions that paint the back and the front; paint() looks up the row of its board
 * and calls them, the back first. The landscapes are put together from air(), hill() and water(),
 * which cover one another, so the order of the calls is part of the picture. Sizes are largely
 * shares of the wall, so a scene grows with its item.
 */
#include "game/events/daily/DailyPlace.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(DailyPlace)

using paint::down;
using paint::faint;
using Scene = void (*)(QPainter&, const QRectF&);

// ---- Rooms and landscapes, down to where the table begins

static void wallpaper(QPainter& painter, const QRectF& wall, const QColor& top, const QColor& foot, double stripe)
{
    painter.fillRect(wall, down(wall, { { 0, top }, { 1, foot } }));
    // A stripe of 0 means a plain wall; without that test the loop would never move on. A stripe
    // of 45 paints at 0, 90, 180 and so on.
    for (double x = 0; stripe && x < wall.width(); x += 2 * stripe)
        painter.fillRect(QRectF(wall.x() + x, wall.y(), stripe, wall.height()), faint(Qt::white, .24));
}

static void kitchen(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    wallpaper(painter, wall, c.horizon, c.sand, 0);
    // Three rows of tiles fill the height: a wall 300 high gets lines at 100 and 200, and upright
    // ones at 50, 150, 250 and onwards.
    const double tile = wall.height() / 3;
    for (double y = wall.y() + tile; y < wall.bottom(); y += tile)
        painter.fillRect(QRectF(wall.x(), y, wall.width(), 4), faint(c.cream.edge, .22));
    for (double x = wall.x() + tile / 2; x < wall.right(); x += tile)
        painter.fillRect(QRectF(x, wall.y(), 4, wall.height()), faint(c.cream.edge, .22));
}

static void bakery(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    wallpaper(painter, wall, c.rose.base.lighter(112), c.rose.light, 45);
}

static void parlour(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    wallpaper(painter, wall, c.teal.light, c.milk, 60);
}

static void air(QPainter& painter, const QRectF& wall, const QColor& low)
{
    const auto& c = palette();
    painter.fillRect(wall, down(wall, { { 0, c.skyLow }, { .9, low } }));
    const double size = wall.height() * .5;
    paint::icon(painter, { wall.x() + wall.width() * .78, wall.y() - size * .1, size, size }, "2601-fe0f", {}, .8);
}

static void hill(
    QPainter& painter, const QRectF& wall, double from, double to, double rise, const QColor& light, const QColor& dark)
{
    // from and to are shares of the wall's width and may lie outside 0 to 1, which lets a hill run
    // off the side. The ellipse is twice as high as the hill, with its middle on the wall's lower
    // edge: only the upper half is meant to be seen, so water and table must be painted later. The
    // dark colour is reached at that edge.
    const QRectF area(wall.x() + wall.width() * from, wall.bottom() - wall.height() * rise, wall.width() * (to - from),
        wall.height() * rise * 2);
    painter.setPen(Qt::NoPen);
    painter.setBrush(down(area, { { 0, light }, { .5, dark } }));
    painter.drawEllipse(area);
}

static void orchard(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    air(painter, wall, c.horizon);
    hill(painter, wall, -.2, .7, .42, c.farHill, c.farHillFoot);
    hill(painter, wall, .35, 1.3, .34, c.hill, c.hillFoot);
    const double tree = wall.height() * .62;
    // The trees reach a little below the wall's edge, by .06 of their size, so that the bank
    // painted afterwards hides their feet.
    for (const double at : { .3, .56, .68, .95 })
        paint::icon(
            painter, { wall.x() + wall.width() * at - tree / 2, wall.bottom() - tree * .94, tree, tree }, "1f333");
}

static void water(QPainter& painter, const QRectF& wall, double depth, const QColor& top, const QColor& foot)
{
    // depth is the share of the wall that the water covers from below: .36 of a wall 500 high is
    // the lowest 180.
    const QRectF area = wall.adjusted(0, wall.height() * (1 - depth), 0, 0);
    painter.fillRect(area, down(area, { { 0, top }, { 1, foot } }));
    for (int i = 0; i < 14; ++i) {
        // The remainders scatter the ripples without chance, so they lie in the same spots at
        // every repaint. For i = 6 that is 89/997 of the width and 20/101 of the height.
        const double x = area.x() + (i * 181 % 997) / 997. * area.width(), y = (i * 37 % 101) / 101. * area.height();
        paint::box(painter, { x, area.y() + y, 60, 6 }, 3, faint(Qt::white, .5));
    }
}

static void lagoon(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    wallpaper(painter, wall, c.berry.light, c.rose.light, 0);
    hill(painter, wall, -.1, .45, .56, c.rose.light, c.rose.base);
    hill(painter, wall, .6, 1.2, .62, c.rose.light, c.rose.base);
    // Comes after the hills, to cover their feet: they rise to .56 and .62 of the wall, and the
    // water hides the lowest .36.
    water(painter, wall, .36, c.rose.base, c.berry.base);
}

static void harbour(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    air(painter, wall, c.horizon);
    water(painter, wall, .44, c.sea, c.seaFoot);
    const double boat = wall.height() * .5;
    // The picture reaches down to .76 of the wall's height while the water starts at .56, so it
    // has to be painted after the water to stand in it.
    paint::icon(painter, { wall.x() + wall.width() * .58, wall.y() + wall.height() * .26, boat, boat }, "26f5");
}

static void river(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    air(painter, wall, c.horizon);
    hill(painter, wall, -.15, .6, .6, c.farHill, c.farHillFoot);
    hill(painter, wall, .45, 1.2, .5, c.hill, c.hillFoot);
    water(painter, wall, .3, c.teal.light, c.teal.base);
}

static void springMeadow(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    air(painter, wall, c.rose.light);
    hill(painter, wall, -.2, .65, .44, c.farHill, c.farHillFoot);
    hill(painter, wall, .3, 1.25, .52, c.meadow, c.meadowFoot);
    const char* const flowers[] { "1f337", "1f33c", "1f338" };
    const double size = wall.height() * .2;
    // i % 3 chooses both the height and the picture, so the flowers that stand higher, at 0, 3, 6
    // and 9, are all of the first kind.
    for (int i = 0; i < 11; ++i)
        paint::icon(painter,
            { wall.x() + (i + .2) / 11 * wall.width(), wall.bottom() - size * (i % 3 ? .95 : 1.4), size, size },
            flowers[i % 3]);
}

// ---- The table that the host stands behind

static void board(QPainter& painter, const QRectF& front, const QColor& light, const QColor& base, const QColor& rim)
{
    // The rim fills the whole front, and the next fill starts 8 lower, which leaves it as a strip
    // along the upper edge.
    painter.fillRect(front, rim);
    const QRectF top = front.adjusted(0, 8, 0, 0);
    // The stops at .3 and .32 lie so close that the colour changes almost at once: above is the
    // table's top, below it the side that faces the player.
    painter.fillRect(top, down(top, { { 0, light }, { .3, light }, { .32, base }, { 1, base.darker(118) } }));
}

static void table(QPainter& painter, const QRectF& front)
{
    const auto& c = palette();
    board(painter, front, c.woodLight.lighter(114), c.woodLight, c.bark);
}

static void quay(QPainter& painter, const QRectF& front)
{
    const auto& c = palette();
    board(painter, front, c.laneFoot, c.lane, c.groove);
}

static void bank(QPainter& painter, const QRectF& front)
{
    const auto& c = palette();
    board(painter, front, c.meadow, c.hillFoot, c.hedge);
}

// ---- The eight days

namespace {
struct Place {
    const char* picture;
    QStringList things;
    UiRamp ramp;
    Scene behind, front;
};
}

static const Place& placeOf(MergeLevelType day)
{
    // The table is built at the first call and then kept, which is why a reference to a row may be
    // handed out. The ramps in it are those that the palette had at that moment.
    static const auto& c = palette();
    static const QMap<MergeLevelType, Place> places {
        { MergeLevelType::daily1, { "1f4d6", { "1f9c2", "1f963" }, c.coral, kitchen, table } },
        { MergeLevelType::daily2, { "1f9c1", { "1f95e", "1f361" }, c.rose, bakery, table } },
        { MergeLevelType::daily3, { "1f350", { "1f9fa", "1f352" }, c.green, orchard, bank } },
        { MergeLevelType::daily4, { "1f496", { "1f338", "1f48c" }, c.berry, lagoon, quay } },
        { MergeLevelType::daily5, { "1f980", { "2693", "1f41a" }, c.blue, harbour, quay } },
        { MergeLevelType::daily6, { "1f30d", { "1f986", "267b-fe0f" }, c.teal, river, bank } },
        { MergeLevelType::daily7, { "1f367", { "1f366", "1f352" }, c.steel, parlour, table } },
        { MergeLevelType::daily8, { "1f95a", { "1f423", "1f407" }, c.honey, springMeadow, bank } },
    };
    const auto place = places.find(day);
    // A board that isn't one of the eight gets the first row in the order of the keys, so callers
    // needn't check for a missing place.
    return place == places.end() ? *places.begin() : *place;
}

QString DailyPlace::PictureOf(MergeLevelType board) { return placeOf(board).picture; }
QStringList DailyPlace::ThingsOf(MergeLevelType board) { return placeOf(board).things; }
UiRamp DailyPlace::RampOf(MergeLevelType board) { return placeOf(board).ramp; }
// paint() divides the picture here too: of a height of 1000, the wall takes 760 and the table 240.
double DailyPlace::FrontAt(double height) { return height * .76; }

// ---- Painting

static void evening(QPainter& painter, const QRectF& wall)
{
    const auto& c = palette();
    // The veil is denser at the top than at the foot. The lamps come after it, so they aren't
    // dimmed.
    painter.fillRect(wall, down(wall, { { 0, faint(c.night, .78) }, { 1, faint(c.awningBook, .5) } }));
    QPainterPath string(wall.topLeft() + QPointF(-10, 10));
    // The curve passes halfway between its ends and the control point: on a wall 500 high it hangs
    // from 10 down to 80.
    string.quadTo({ wall.center().x(), wall.y() + wall.height() * .3 }, wall.topRight() + QPointF(10, 10));
    paint::lamps(painter, string, 9);
}

void DailyPlace::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& place = placeOf(MergeLevelType(board()));
    if (radius() > 0) {
        QPainterPath frame;
        frame.addRoundedRect(rect, radius(), radius());
        painter.setClipPath(frame);
    }
    const double edge = FrontAt(rect.height());
    const QRectF front = rect.adjusted(0, edge, 0, 0);
    // With isFront() just the table is painted and the space above stays untouched, so the item
    // can be laid over a figure that stands behind the table.
    if (!isFront()) {
        const QRectF wall(rect.x(), rect.y(), rect.width(), edge);
        place.behind(painter, wall);
        paint::icon(painter, paint::square({ wall.x() + wall.width() * .8, wall.center().y() }, wall.width() * .8),
            "rays", {}, isEvening() ? 0 : .5);
        if (isEvening())
            evening(painter, wall);
    }
    place.front(painter, front);
    // evening() darkens the wall alone and is skipped with isFront(), so the table gets its own
    // veil here and looks the same either way.
    if (isEvening())
        painter.fillRect(front, faint(palette().night, .4));
}
