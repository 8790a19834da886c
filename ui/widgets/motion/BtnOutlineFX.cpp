/*
 * Draws a running light from 22 small glows that follow each other along a rounded rim just inside
 * this item. StartFX plays an endless sequence that calls PlaceLight with a share from 0 to 1
 * while the light is lit; PlaceLight asks placeOn for each glow's point. StopFX ends the sequence
 * and hides the glows.
 */
#include "ui/widgets/motion/BtnOutlineFX.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include <QTransform>

REGISTER(BtnOutlineFX)

constexpr double oneRound = 8.7, lit = 2, goesOut = 7, stars = 6.2; // seconds
constexpr int sparks = 22;

BtnOutlineFX::BtnOutlineFX(QQuickItem* parent) : Node(parent)
{
    const UiLook look { "light on a rim",
        [](QPainter& painter, const QRectF& rect) { paint::glow(painter, rect, 1); } };
    for (int i = 0; i < sparks; ++i) {
        auto* part = new UiPart(this);
        part->Show(look);
        part->setSize({ 44, 44 });
        // The glows shrink towards the tail: the last has about .33 of the head's size.
        part->setScale(1 - .7 * i / sparks);
        part->setVisible(false);
        m_light.push_back(part);
    }
}

void BtnOutlineFX::onEnabled()
{
    if (autoPlayFX)
        StartFX();
}

void BtnOutlineFX::onDisabled()
{
    if (autoPlayFX)
        StopFX();
}

void BtnOutlineFX::StartFX()
{
    // A second start begins the round anew, so two sequences never move the same glows.
    StopFX();
    const auto story = tw::sequence();
    // One round: dark until 2 s, light from 2 to 7 s, stars at 6.2 s, then 1.7 s of dark.
    story->insert(lit,
        tw::value(
            goesOut - lit, [this](double share) { PlaceLight(share); }, QEasingCurve::Linear));
    story->callAt(stars, [this] { starParticle->play(12); });
    story->interval(oneRound - goesOut);
    m_sequence = motion::play(story, this);
    m_sequence->loops = -1;
}

void BtnOutlineFX::StopFX()
{
    if (const auto sequence = std::exchange(m_sequence, {}))
        sequence->kill();
    for (auto* part : m_light)
        part->setVisible(false);
}

// The point `way` units along a rounded rim, clockwise from the upper left, as seen from the rim's middle. A
// QPainterPath takes a hundred times as long.
static QPointF placeOn(QSizeF rim, double radius, double way)
{
    // On a rim of 200 by 100 with radius 20, way 170 passes the upper side's 160 and goes 10
    // units, or .5 rad, into the corner.
    const double arc = M_PI_2 * radius;
    QTransform turned; // so that each side is the upper one
    for (int side = 0; side < 4; ++side, turned.rotate(90), rim.transpose()) {
        const double straight = rim.width() - 2 * radius, up = -rim.height() / 2;
        if (way < straight)
            return turned.map(QPointF(way - straight / 2, up));
        way -= straight;
        if (const double angle = way / radius; way < arc)
            return turned.map(QPointF(straight / 2 + radius * std::sin(angle), up + radius * (1 - std::cos(angle))));
        way -= arc;
    }
    // Reached only if rounding leaves a rest after the fourth corner.
    return {};
}

void BtnOutlineFX::PlaceLight(double share)
{
    constexpr double rounds = 2, gap = 9, fade = .08;
    const QRectF rim = boundingRect().adjusted(4, 4, -4, -8);
    // A parent without a radius counts as 0, and a large one is cut so that no straight side gets
    // a negative length.
    const double radius = std::min({ parentItem()->property("radius").toDouble(), rim.width() / 2, rim.height() / 2 });
    const double length = 2 * (rim.width() + rim.height()) - (8 - 2 * M_PI) * radius;
    const double strength = std::min({ 1., share / fade, (1 - share) / fade });
    for (size_t i = 0; i < m_light.size(); ++i) {
        // Two rounds in all, each glow 9 units behind the one before; those still short of the
        // start stay hidden.
        const double way = share * rounds * length - i * gap;
        m_light[i]->setVisible(strength > 0 && way > 0);
        m_light[i]->setOpacity(strength * (1 - double(i) / sparks));
        m_light[i]->setPosition(
            rim.center() + placeOn(rim.size(), radius, std::fmod(std::max(way, 0.), length)) - QPointF(22, 22));
    }
}
