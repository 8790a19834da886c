#include "minigame/host/game/Picnic.h"
#include "engine/scene/Node.h"
#include "minigame/package/view/MatchNormalItem.h"
#include <QPainterPath>

REGISTER(PicnicMeadow)
REGISTER(PicnicWood)
REGISTER(PicnicCloth)
REGISTER(PicnicHill)
REGISTER(PicnicTile)
REGISTER(TileHop)
REGISTER(AntWalk)

using paint::down, paint::faint;

static void clothOn(QPainter& painter, const QRectF& cloth)
{
    static const QColor linen(0xEAF8FC), check(0x3E9ED0);
    constexpr double stripe = 88;
    painter.save();
    QPainterPath edge;
    edge.addRoundedRect(cloth, 30, 30);
    painter.setClipPath(edge);
    painter.fillRect(cloth, linen);
    for (double way = stripe; way < std::max(cloth.width(), cloth.height()); way += 2 * stripe) {
        painter.fillRect(QRectF(cloth.x() + way, cloth.y(), stripe, cloth.height()), faint(check, .42));
        painter.fillRect(QRectF(cloth.x(), cloth.y() + way, cloth.width(), stripe), faint(check, .42));
    }
    painter.restore();
}

static void blanketOn(QPainter& painter, const QRectF& cloth)
{
    static const QColor thread(0xF8FFFF);
    paint::shadow(painter, cloth, 34, 8, 18, .5);
    for (double x = cloth.x() + 6; x < cloth.right() - 9; x += 20) // the fringe
        painter.fillRect(QRectF(x, cloth.y() - 12, 9, cloth.height() + 24), thread);
    clothOn(painter, cloth);
}

void PicnicMeadow::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.fillRect(rect, down(rect, { { 0, c.meadow }, { 1, c.meadowFoot } }));
    for (int i = 0; i < rect.width() * rect.height() / 30000; ++i) { // blades of grass
        painter.save();
        painter.translate(i * 271 % int(rect.width()), i * (i + 433) % int(rect.height()));
        painter.rotate(i * 31 % 50 - 25);
        paint::box(painter, { 0, 0, 8, 26 }, 4, faint(c.hedge, .4));
        painter.restore();
    }
    const double width = 1044;
    blanketOn(painter, { (rect.width() - width) / 2, blanket(), width, blanketFoot() - blanket() });

    const QRectF wood = rect.adjusted(0, board(), 0, 0);
    painter.fillRect(wood, c.bark);
    painter.fillRect(wood.adjusted(0, 6, 0, 0),
        down(wood, { { 0, c.woodLight }, { .12, c.wood.lighter(109) }, { 1, c.wood.darker(118) } }));
}

void PicnicWood::paint(QPainter& painter, const QRectF& rect) const
{
    static const QColor crust(0xF0BC7C);
    const auto& c = palette();
    paint::shadow(painter, rect, 48, 16, 26, places() ? .75 : .45);
    const QRectF wood = full() ? paint::slab(painter, rect, 48, c.coral.edge, c.coral.light, c.coral.base, 4, 12)
                               : paint::slab(painter, rect, 48, c.bark, crust, c.wood, 4, 12);
    if (!places())
        return;
    const QRectF hollow = wood.adjusted(18, 16, -18, -16);
    paint::box(painter, hollow, 32, c.bark);
    const QRectF floor = hollow.adjusted(4, 6, -4, -2);
    paint::box(painter, floor, 29, down(floor, { { 0, c.groove }, { .25, c.wood.darker(112) }, { 1, c.wood } }));
    for (int i = 1; i < places(); ++i)
        paint::box(painter, { floor.x() + floor.width() * i / places() - 2, floor.y() + 16, 4, floor.height() - 32 }, 2,
            faint(c.bark, .4));
}

void PicnicCloth::paint(QPainter& painter, const QRectF& rect) const
{
    paint::box(painter, rect, 34, palette().seaFoot);
    clothOn(painter, rect.adjusted(4, 4, -4, -6));
}

void PicnicHill::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto hill = [&](double top, const QBrush& fill) {
        QPainterPath path(rect.bottomLeft());
        path.lineTo(0, 50 + top);
        path.cubicTo(rect.width() * .28, top - 10, rect.width() * .7, top, rect.width(), 60 + top);
        path.lineTo(rect.bottomRight());
        painter.fillPath(path, fill);
    };
    hill(0, paint::mix(c.meadow, Qt::white, .5));
    hill(10, paint::down(rect, { { 0, c.meadow }, { 1, c.meadowFoot } }));
}

PicnicTile::PicnicTile(QQuickItem* parent) : UiPainted(Match::MatchNormalItem::whole, parent) {}

void PicnicTile::paint(QPainter& painter, const QRectF& rect) const
{
    Match::MatchNormalItem::LookOf(face()).paint(painter, rect);
}

QMarginsF PicnicTile::spill() const { return Match::MatchNormalItem::LookOf({}).spill; }

TileHop::Pose TileHop::At(double seconds) const
{
    constexpr double begins = .5, flight = .38, rest = 2, back = .25;
    const double time = std::fmod(seconds, begins + flight + rest + back) - begins - m_behind;
    const double share = std::clamp(std::min(time / flight, (flight + rest - m_behind - time) / back + 1), 0., 1.);
    const double size = 1 - .13 * (1 - share), lift = time < flight ? 4 * share * (1 - share) : 0;
    return { { size, size }, m_from * (1 - share) - QPointF(0, 70 * lift), 10 * lift };
}

AntWalk::Pose AntWalk::At(double seconds) const
{
    constexpr double speed = 46, growth = 60; // growth: the ant seems to come out of the grass
    const double gone = std::fmod(std::max(0., seconds * speed - m_behind), m_way + m_rest);
    const double size = std::clamp(std::min(gone, m_way - gone) / growth, 0., 1.);
    return { { size, size }, { -gone, 5 * std::sin(gone / 30) }, 4 * std::sin(gone / 5) };
}
