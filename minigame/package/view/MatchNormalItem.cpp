#include "minigame/package/view/MatchNormalItem.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Scene.h"
#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include "minigame/package/view/IceFaceController.h"
#include "minigame/package/view/RollEffectItem.h"

namespace Match {

constexpr QRectF tileFace { 3, 3, 132, 135 };
constexpr double tileRadius = 26, landing = .12; // seconds of the little hop after a flight

static void paintTile(QPainter& painter, const QRectF& rect, const QString& picture)
{
    const auto& colours = palette();
    painter.scale(rect.width() / MatchNormalItem::whole.width(), rect.height() / MatchNormalItem::whole.height());
    paint::shadow(painter, { 0, 8, 138, 150 }, tileRadius, 8, 12, .75);
    paint::box(painter, { 0, 0, 138, 158 }, tileRadius, paint::mix(colours.honey.edge, colours.bark, .4));
    paint::box(painter, { 3, 20, 132, 134 }, 24, paint::mix(colours.honey.base, colours.woodLight, .6));
    paint::box(painter, tileFace.adjusted(0, 0, 0, 3), 24, colours.shelfRim);
    paint::box(painter, tileFace, 24,
        paint::down(tileFace, { { 0, Qt::white }, { .5, colours.cardTop }, { 1, colours.cardFoot } }));
    painter.setPen(QPen(paint::faint(colours.line, .35), 3));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(QRectF(10, 9, 118, 122), 18, 18);
    if (picture.isEmpty())
        return;
    paint::ground(painter, { 29, 104, 80, 24 }, .35);
    paintPicture(painter, { 18, 16, 102, 102 }, { .address = picture });
}

static void paintDark(QPainter& painter, const QRectF& rect)
{
    const QColor dusk = paint::mix(palette().night, palette().linenRim, .3);
    paint::box(painter, rect, tileRadius * rect.width() / MatchNormalItem::whole.width(), paint::faint(dusk, .38));
}

MatchNormalItem::MatchNormalItem(int id, QQuickItem* parent) : UiPart(parent), id(id), m_dark(new UiPart(this))
{
    m_dark->setOpacity(0);
    m_dark->setVisible(false);
    m_dark->setZ(1); // above the tile's ice, too
    m_dark->Show({ "tile in the dark", paintDark });
    m_way = [this](double) { return Pose { m_home.middle }; };
    ShowFace({});
}

// ---- Where the tile belongs

QRectF MatchNormalItem::HomeRect() const
{
    const QSizeF size = whole * m_home.scale;
    return { m_home.middle - QPointF(size.width(), size.height()) / 2, size };
}

void MatchNormalItem::Settle(const Spot& home)
{
    const QPointF middle = Middle();
    setScale(scale() * m_home.scale / home.scale);
    m_home = home;
    setSize(whole * home.scale);
    m_dark->setSize(size());
    if (m_ice)
        m_ice->setSize(size());
    setPosition(middle + m_shift - QPointF(width(), height()) / 2);
}

void MatchNormalItem::Place()
{
    const Pose pose = m_way(m_time);
    setPosition(pose.middle + m_shift - QPointF(width(), height()) / 2);
    setScale(pose.scale);
    setRotation(pose.turn);
}

void MatchNormalItem::Go(double seconds, Way way, double delay)
{
    if (m_motion)
        m_motion->kill();
    m_time = 0;
    m_way = std::move(way);
    Place();
    m_motion = tw::play(tw::value(
                            seconds,
                            [this, seconds](double share) {
                                m_time = share * seconds;
                                setOpacity(1);
                                Place();
                            },
                            QEasingCurve::Linear),
        this);
    m_motion->delay = delay;
    m_motion->completed = [this] {
        setZ(m_home.z);
        update(); // drawn anew where the tile rests, or it would stay blurred
    };
    m_landsAt = loop().time + delay + seconds;
}

double MatchNormalItem::LandsIn() const { return std::max(0., m_landsAt - loop().time); }

void MatchNormalItem::IgnoreTapsUntilItLies()
{
    constexpr double aiming = .15; // seconds that a finger needs to aim
    m_hearsFrom = loop().unscaledTime + LandsIn() + aiming;
}

bool MatchNormalItem::HearsTaps() const { return loop().unscaledTime >= m_hearsFrom; }

// A point on the way of something thrown: up first, then down.
static QPointF thrown(QPointF from, QPointF to, double lift, double share)
{
    const QPointF top((from.x() + to.x()) / 2, std::min(from.y(), to.y()) - lift);
    const double left = 1 - share;
    return left * left * from + 2 * share * left * top + share * share * to;
}

static double hop(double share) { return share > 0 && share < 1 ? 4 * share * (1 - share) : 0; }

void MatchNormalItem::FallTo(const Spot& home, double top, double delay)
{
    constexpr double gravity = 15000; // units a second squared
    Settle(home);
    setZ(home.z);
    const double height = home.middle.y() - top, flight = std::sqrt(2 * height / gravity);
    Go(
        flight + landing,
        [=, this](double time) {
            const double share = std::min(1., time / flight);
            return Pose { m_home.middle
                - QPointF(0, height * (1 - share * share) + 14 * hop((time - flight) / landing)) };
        },
        delay);
    setOpacity(0); // invisible until the tile falls: its picture is drawn in a calm frame
}

void MatchNormalItem::FlyTo(const Spot& home, double delay)
{
    Settle(home);
    setZ(flying + home.z);
    const Pose from { Middle(), scale(), rotation() };
    const double way = QLineF(from.middle, home.middle).length(), flight = std::clamp(way / 3600, .16, .34);
    const double lift = std::min(way, 40 + .12 * way);
    Go(
        flight + landing,
        [=, this](double time) {
            const double linear = std::min(1., time / flight), share = linear * (1.3 - .3 * linear), left = 1 - share;
            return Pose { thrown(from.middle, m_home.middle, lift, share)
                    - QPointF(0, 9 * hop((time - flight) / landing)),
                1 + (from.scale - 1) * left + .1 * hop(share), from.turn * left };
        },
        delay);
}

void MatchNormalItem::SlideTo(const Spot& home)
{
    const QPointF before = m_way(m_time).middle + m_shift;
    if (m_slide)
        m_slide->kill();
    Settle(home);
    const QPointF way = before - m_way(m_time).middle;
    m_slide = tw::play(tw::value(
                           std::min(.4, .17 + std::hypot(way.x(), way.y()) / 2400),
                           [this, way](double share) {
                               m_shift = way * (1 - share);
                               Place();
                           },
                           QEasingCurve::OutBack),
        this);
    m_slide->completed = [this] { update(); };
    m_slide->begin();
}

// ---- On the way

void MatchNormalItem::Lift()
{
    setZ(flying + m_home.z);
    const double turn = id % 2 ? 5 : -5;
    Go(.1, [=, this](double time) {
        const double share = .5 + 5 * time; // starts half way up, for the finger is there already
        return Pose { m_home.middle - QPointF(0, 12 * share), 1 + .12 * share, turn * share };
    });
}

void MatchNormalItem::Refuse()
{
    if (LandsIn() > 0)
        return;
    Go(.24, [this](double time) {
        return Pose { m_home.middle + QPointF(10 * std::sin(time / .24 * 6 * M_PI) * (1 - time / .24), 0) };
    });
}

void MatchNormalItem::Hop(double height, double delay)
{
    Go(
        .24,
        [this, height](double time) {
            const double up = height * hop(time / .24);
            return Pose { m_home.middle - QPointF(0, up), 1 + up / 600 };
        },
        delay);
}

void MatchNormalItem::Swirl(QPointF middle, double radius, double seconds)
{
    const QPointF from = Middle();
    const double ring = radius * (.5 + .25 * (id % 3)); // one of three rings
    Go(seconds, [=, this](double time) {
        const double share = QEasingCurve(QEasingCurve::InOutQuad).valueForProgress(time / seconds);
        const QPointF way = from + (m_home.middle - from) * share - middle;
        const double far = std::hypot(way.x(), way.y()), out = std::pow(std::sin(M_PI * share), 2);
        const double angle = std::atan2(way.y(), way.x()) + 2 * M_PI * share, now = far + (ring - far) * out;
        return Pose { middle + QPointF(std::cos(angle), std::sin(angle)) * now };
    });
}

void MatchNormalItem::Pack(QPointF basket, double delay)
{
    setZ(flying + m_home.z);
    const QPointF from = Middle();
    const double spin = chance().between(-160, 160);
    Go(
        .36,
        [=](double time) {
            const double share = time / .36;
            return Pose { thrown(from, basket, 260, share), 1.1 - .8 * share * share, spin * share };
        },
        delay);
    m_motion->completed = [this] { destroyItem(this); };
}

// ---- How the tile looks

static QString pictureOfFace(const QString& face)
{
    return MatchItemsSpriteConfig::GetConfig().GetMatchItemSprite(face);
}

UiLook MatchNormalItem::LookOf(const QString& face)
{
    const QString picture = face.isEmpty() ? QString() : pictureOfFace(face);
    return { "tile " + picture, [picture](QPainter& painter, const QRectF& rect) { paintTile(painter, rect, picture); },
        paint::shadowSpill(8, 12) };
}

void MatchNormalItem::ShowFace(const QString& face)
{
    destroyItem(std::exchange(m_roll, {})); // its face may be another one by now
    m_face = face;
    Show(LookOf(face));
}

void MatchNormalItem::RollTo(const QString& face, const QStringList& others, double seconds)
{
    QStringList pictures;
    for (int steps = std::max(3, int(seconds * 12)); steps > 0 && !others.isEmpty(); --steps)
        pictures << pictureOfFace(others[chance().below(int(others.size()))]);
    ShowFace({});
    m_face = face;
    // No tap takes a tile whose face hasn't appeared.
    m_hearsFrom = std::max(m_hearsFrom, loop().unscaledTime + seconds);
    const double unit = width() / whole.width();
    // The part of the tile that shows the face.
    m_roll = new RollEffectItem(this, { 3 * unit, 3 * unit, 132 * unit, 128 * unit });
    m_roll->Init(pictures << pictureOfFace(face), seconds, [this] { ShowFace(m_face); });
}

void MatchNormalItem::SetCovered(bool covered, double delay)
{
    if (covered == std::exchange(m_isCovered, covered))
        return;
    if (m_fade)
        m_fade->kill();
    m_dark->setVisible(true);
    m_fade = tw::play(tw::fade(m_dark, covered, .3), m_dark);
    m_fade->delay = covered ? std::max(0., delay) : 0;
    m_fade->completed = [this] { m_dark->setVisible(m_isCovered); };
}

int MatchNormalItem::Ice() const { return m_ice ? m_ice->Left() : 0; }

void MatchNormalItem::SetIce(int left)
{
    if (left <= 0)
        return destroyItem(std::exchange(m_ice, {}));
    if (!m_ice) {
        m_ice = new IceFaceController(this);
        m_ice->setSize(size());
    }
    m_ice->SetLeft(left);
}

void MatchNormalItem::LoseIce(const QQuickItem* counter)
{
    if (auto* ice = std::exchange(m_ice, {}).get())
        ice->FlyTo(counter);
}

}
