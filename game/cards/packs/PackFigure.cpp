#include "game/cards/packs/PackFigure.h"
#include "base/AudioManager.h"
#include "engine/Loop.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(PackFigure)

static constexpr double small = .68;          // once it has fallen
static constexpr QPointF place { 540, 1560 }; // of its torn edge then

QPointF PackFigure::Mouth() const { return place; }

void PackFigure::Show(int rarity)
{
    for (auto* piece : { whole.get(), strip.get(), pouch.get() })
        piece->SetRarity(rarity);
    const double home = line->y();
    line->setY(home - 1500);
    motion::play(tw::y(line, home, .45, QEasingCurve::OutBack), line);
}

void PackFigure::onTick(double seconds)
{
    m_time += seconds;
    if (m_shakesFrom >= 0) {
        const double since = m_time - m_shakesFrom;
        m_angle = std::min(1 + 5 * since, 5.) * std::sin(since * 56);
        m_speed = 0;
    } else {
        constexpr double pull = 34, drag = 1.7;
        m_speed -= (pull * m_angle + drag * m_speed) * seconds;
        m_angle += m_speed * seconds;
    }
    if (std::abs(m_angle) + std::abs(m_speed) > .5)
        loop().stir();
    swing->setRotation(m_angle + .7 * std::sin(1.9 * m_time)); // never quite still
    whole->setScale(1 + .012 * (1 + std::sin(3.1 * m_time)));
}

void PackFigure::Tear(double seconds)
{
    m_shakesFrom = m_time;
    const auto run = [this](double share) { // from the left to the right
        light->setVisible(true);
        light->setWidth(share * whole->width());
        sparks->setX(light->x() + light->width());
        if (int(share * 14) != int(light->property("sparks").toInt())) {
            light->setProperty("sparks", int(share * 14));
            sparks->play(3);
        }
    };
    motion::play(tw::value(seconds * .5, run, QEasingCurve::InQuad), light)->delay = seconds * .5;
}

void PackFigure::Fall()
{
    tw::kill(light);
    light->setVisible(false);
    m_shakesFrom = -1;
    m_speed = 160;
    whole->setVisible(false);
    strip->setVisible(true);
    pouch->setVisible(true);

    const double middle = pouch->height() / 2, torn = (PackFoil::tear - middle) * small; // from its middle
    const QPointF to = place - QPointF(0, torn) - pouch->boundingRect().center();
    motion::play(tw::move(pouch, to, .26, QEasingCurve::InQuad), pouch);
    motion::play(tw::scale(pouch, small, .26, QEasingCurve::OutBack), pouch);
    motion::play(tw::y(line, line->y() - 1700, .5, QEasingCurve::InBack), line)->delay = .1;
    shine->setVisible(true);
    shine->setScale(0);
    motion::play(tw::scale(shine, 1, .35, QEasingCurve::OutBack), shine)->delay = .12;
}

void PackFigure::Leave()
{
    motion::play(tw::fade(this, 0, .2), this);
    motion::play(tw::y(pouch, pouch->y() + 300, .25, QEasingCurve::InQuad), pouch);
}
