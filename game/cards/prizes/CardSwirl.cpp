/*
 * Lets small cards fly out of the middle into three turning rings, and back. Show makes one child
 * for each card; MoveTo only changes m_out over time, and onTick derives each card's place, turn
 * and size from m_out and m_time. All children are taken for cards, in their order, so nothing
 * else may be put into this item.
 */
#include "game/cards/prizes/CardSwirl.h"
#include "engine/drawing/Picture.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/paint/UiPart.h"

REGISTER(CardSwirl)

static const struct {
    // The limits are scaled to the real number: 54 cards give rings of 12, 18 and 24, and 27 cards
    // give 6, 9 and 12. The last limit equals the total, so no card is left over.
    int upTo; // where the ring ends, if the album has 54 cards
    double radius, speed;
} rings[] { { 12, 262, .5 }, { 30, 378, -.36 }, { 54, 494, .28 } };

void CardSwirl::Show(const QStringList& cards)
{
    for (const QString& card : cards) {
        auto* small = new UiPart(this);
        small->setSize({ 92, 122 });
        small->setVisible(false);
        const auto paint = [card](QPainter& painter, const QRectF& rect) {
            paint::shadow(painter, rect, 10, 4, 8);
            paint::box(painter, rect, 10, palette().milk);
            const QRectF photo = rect.adjusted(7, 7, -7, -20);
            painter.setClipRect(photo);
            paintPicture(painter, { photo.x(), photo.y(), photo.width(), photo.width() / .9 }, { .address = card });
        };
        small->Show({ "swirling|" + card, paint, paint::shadowSpill(4, 8) });
    }
}

void CardSwirl::onTick(double seconds)
{
    if (m_out == 0)
        return;
    m_time += seconds;
    const auto cards = childItems();
    const double count = double(cards.size());
    int first = 0;
    for (const auto& ring : rings) {
        const int end = int(std::lround(ring.upTo * count / 54));
        for (int i = first; i < end; ++i) {
            // Each card needs half of the whole way, and the last starts just before the half, so
            // all have arrived at 1. Card 27 of 54 starts at .25; when m_out is .5 its own way is
            // half done, and eased to .75.
            const double start = .5 * i / count; // the inner rings leave first
            const double out = std::clamp((m_out - start) / .5, 0., 1.), ease = out * (2 - out);
            // An even share of the circle, plus the ring's turning, plus a lead of 2.5 radians
            // that fades as the card arrives, which makes it spiral. The divisor can't be 0, since
            // an empty ring never enters this loop.
            const double way = 2 * M_PI * (i - first) / (end - first) + ring.speed * m_time + 2.5 * (1 - ease);
            const QPointF side(std::cos(way), std::sin(way));
            cards[i]->setVisible(out > 0);
            cards[i]->setPosition(side * ring.radius * ease - cards[i]->boundingRect().center());
            // The top of each card points outwards: one at the very top of its ring stands
            // upright.
            cards[i]->setRotation(qRadiansToDegrees(way) + 90);
            cards[i]->setScale(.3 + .7 * ease);
        }
        first = end;
    }
}

void CardSwirl::MoveTo(double out, double seconds)
{
    // Starts from where the cards are now, so they can be called back in the middle of their
    // flight without a jump.
    const auto step = [this, from = m_out, out](double share) { m_out = from + (out - from) * share; };
    motion::play(tw::value(seconds, step, QEasingCurve::Linear), this);
}

void CardSwirl::FlyOut(double seconds) { MoveTo(1, seconds); }
void CardSwirl::FlyHome(double seconds) { MoveTo(0, seconds); }
