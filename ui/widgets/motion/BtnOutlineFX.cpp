#include "ui/widgets/motion/BtnOutlineFX.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"
#include <QPainterPath>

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
    StopFX();
    const auto story = tw::sequence();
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
    PlaceLight(0);
}

void BtnOutlineFX::PlaceLight(double share)
{
    constexpr double rounds = 2, gap = 9, fade = .08;
    const double radius = parentItem()->property("radius").toDouble();
    QPainterPath rim;
    rim.addRoundedRect(boundingRect().adjusted(4, 4, -4, -8), radius, radius);
    const double length = rim.length(), strength = std::min({ 1., share / fade, (1 - share) / fade });
    for (size_t i = 0; i < m_light.size(); ++i) {
        const double way = share * rounds * length - i * gap;
        m_light[i]->setVisible(strength > 0 && way > 0);
        m_light[i]->setOpacity(strength * (1 - double(i) / sparks));
        m_light[i]->setPosition(rim.pointAtPercent(std::fmod(std::max(way, 0.), length) / length) - QPointF(22, 22));
    }
}
