/*
 * Moves the pack from its arrival to its end, in the order Show, Tear, Open, Leave. The swing is
 * worked out frame by frame in onTick from m_angle and m_speed, while all else is played as
 * motions. m_shakesFrom chooses between the two kinds of swing: below 0 the pack hangs freely,
 * otherwise it is the moment at which the shaking began.
 */
#include "game/cards/packs/PackFigure.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(PackFigure)

void PackFigure::Show(int rarity)
{
    for (auto* piece : { whole.get(), strip.get(), pouch.get() })
        piece->SetRarity(rarity);
    // Home is where the line stands now, so this must be called while the line is at rest.
    const double home = line->y();
    line->setY(home - 1500);
    motion::play(tw::y(line, home, .4, QEasingCurve::OutBack), line);
}

void PackFigure::onTick(double seconds)
{
    seconds = std::min(seconds, .1); // after a long frame the pack would swing wildly
    m_time += seconds;
    if (m_shakesFrom >= 0) {
        const double since = m_time - m_shakesFrom;
        // The shaking grows from 1 degree to 5, which it reaches after .8 seconds, at about nine
        // swings a second.
        m_angle = std::min(1 + 5 * since, 5.) * std::sin(since * 56);
        m_speed = 0;
    } else {
        constexpr double pull = 34, drag = 1.7;
        // A damped pendulum: the speed is changed first and the angle then uses the new speed,
        // which keeps the swing from growing by itself.
        m_speed -= (pull * m_angle + drag * m_speed) * seconds;
        m_angle += m_speed * seconds;
    }
    if (!line->isVisible())
        return;
    // The slight sway and the breathing below aren't part of m_angle, so they alone don't stir the
    // loop.
    if (std::abs(m_angle) + std::abs(m_speed) > .5)
        loop().stir();
    swing->setRotation(m_angle + .7 * std::sin(1.9 * m_time)); // the pack never hangs quite still
    whole->setScale(1 + .012 * (1 + std::sin(3.1 * m_time)));
}

void PackFigure::RunLight(double share) // the light runs from left to right along the tear
{
    constexpr int sparkles = 14;
    if (!light->isVisible())
        AudioManager::PlayEffect(&AudioClipSO::cardPackTear);
    light->setVisible(true);
    light->setWidth(share * whole->width());
    sparks->setX(light->width());
    // Catches up with the light however long a frame was: at a share of .5 seven bursts have been
    // played, at 1 all fourteen.
    for (; m_sparked < sparkles * share; ++m_sparked)
        sparks->play(2);
}

void PackFigure::Tear(double seconds)
{
    m_shakesFrom = m_time;
    swing->setEnabled(false);
    AudioManager::PlayEffect(&AudioClipSO::cardPackShake);
    const double half = seconds / 2;
    const auto run = [this](double share) { RunLight(share); };
    // With 1.2 seconds the pack only shakes for .6, then the light runs for .6 and arrives just
    // when the caller opens the pack.
    motion::play(tw::value(half, run, QEasingCurve::InQuad), light)->delay = half;
}

void PackFigure::Open()
{
    AudioManager::PlayEffect(&AudioClipSO::cardPackOpen);
    // Open may come before the light has arrived; a run that went on would make the light visible
    // again.
    tw::kill(light);
    light->setVisible(false);
    whole->setVisible(false);
    strip->setVisible(true);
    m_shakesFrom = -1;
    m_speed = 160; // without the pack the strip is light, and swings wide
    const auto flight = tw::sequence();
    flight->append(tw::y(line, line->y() - 1500, .5, QEasingCurve::InBack)).call([this] { line->setVisible(false); });
    motion::play(flight, line);

    const QPointF home = pouch->position();
    // The pouch takes over the middle and the width of the hidden pack, wherever it has swung to,
    // so the exchange isn't noticed.
    const QPointF from = mapFromItem(whole, whole->boundingRect().center()) - pouch->boundingRect().center();
    pouch->setVisible(true);
    pouch->setPosition(from);
    pouch->setScale(whole->width() / pouch->width());
    motion::play(tw::move(pouch, home, .22, QEasingCurve::InQuad), pouch);
    motion::play(tw::scale(pouch, 1, .3, QEasingCurve::OutBack), pouch);

    loop().after(.2, this, [this] { // the pouch has landed
        if (rays)
            rays->setOpacity(1);
        stars->play(14);
        glow->setVisible(true);
        glow->setScale(0);
        motion::play(tw::scale(glow, 1, .3, QEasingCurve::OutBack), glow);
    });
}

void PackFigure::Leave()
{
    glow->setVisible(false);
    motion::play(tw::y(pouch, pouch->y() + 900, .25, QEasingCurve::InBack), pouch);
}
