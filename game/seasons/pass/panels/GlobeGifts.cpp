#include "game/seasons/pass/panels/GlobeGifts.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GlobeGifts)

static QPointF middleOf(const QQuickItem* item) { return item->position() + item->boundingRect().center(); }

void GlobeGifts::onStart()
{
    const QPointF middle = boundingRect().center();
    for (auto* child : childItems())
        if (auto* picture = qobject_cast<Picture*>(child)) {
            const QPointF home = middleOf(picture);
            m_gifts << Gift { picture, home - middle, picture->rotation(), home.y() < m_ground };
        }
}

void GlobeGifts::Shake()
{
    if (m_time - m_shaken > .4) // not while the gifts are still on their way up
        m_shaken = m_time;
}

// 0: at rest, 1: up in the whirl
static double whirl(double seconds)
{
    constexpr double rise = .35, sink = 2;
    if (seconds >= sink)
        return 0;
    if (seconds < rise)
        return QEasingCurve(QEasingCurve::OutQuad).valueForProgress(std::max(0., seconds / rise));
    return 1 - QEasingCurve(QEasingCurve::InOutSine).valueForProgress((seconds - rise) / (sink - rise));
}

void GlobeGifts::onTick(double seconds)
{
    if (loop().idleMotionsRest())
        return;
    m_time += seconds;
    if (whirl(m_time - m_shaken) > 0)
        loop().stir();
    if (!m_isLeaving)
        for (int i = 0; i < m_gifts.size(); ++i)
            Place(m_gifts[i], i);
}

void GlobeGifts::Place(const Gift& gift, int number) const
{
    constexpr double speed = 34, fades = 70;
    const double radius = width() / 2, room = radius - gift.picture->width() / 2 - 20;
    QPointF place = gift.home;
    double seen = 1;
    if (gift.falls) {
        const double top = -std::sqrt(std::max(0., room * room - place.x() * place.x()));
        const double way = m_ground - radius - top;
        const double sunk = std::fmod(gift.home.y() - top + m_time * speed, way);
        place = { place.x() + 12 * std::sin(m_time + number), top + sunk };
        seen = std::min({ 1., sunk / fades, (way - sunk) / fades });
    }
    const double up = whirl(m_time - m_shaken - .012 * number);
    const double angle = 2.4 * number + 5 * m_time, out = room * (.4 + number % 4 * .2);
    place = place * (1 - up) + QPointF(std::cos(angle), .8 * std::sin(angle)) * out * up;
    gift.picture->setPosition(place + boundingRect().center() - gift.picture->boundingRect().center());
    gift.picture->setRotation(gift.turn + 360 * up);
    gift.picture->setOpacity(std::max(seen, up));
}

double GlobeGifts::FlyTo(QPointF place)
{
    constexpr double burst = .25, flight = .45, apart = .04;
    m_isLeaving = true;
    const QPointF to = place - boundingRect().center();
    for (int i = 0; i < m_gifts.size(); ++i) {
        Picture* picture = m_gifts[i].picture;
        const QPointF corner = picture->boundingRect().center(), middle = boundingRect().center();
        const QPointF out = m_gifts[i].home * 1.25 + middle - corner;
        const auto way = tw::sequence();
        way->interval(i * apart)
            .append(tw::move(picture, out, burst))
            .join(tw::fade(picture, 1, burst))
            .append(tw::move(picture, to + middle - corner, flight, QEasingCurve::InQuad))
            .join(tw::scale(picture, .3, flight, QEasingCurve::InQuad))
            .append(tw::fade(picture, 0, .08));
        motion::play(way, picture);
    }
    return double(m_gifts.size()) * apart + burst + flight + .08;
}
