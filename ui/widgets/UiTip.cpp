/*
 * Shows a short text in a bubble over an item and removes it after about two seconds. Say() runs
 * the whole course: it destroys the previous tip, makes a new one on the canvas, sets its text,
 * places it and plays it. The order matters, because placing needs the measured size and the
 * animation starts from the final place.
 */
#include "ui/widgets/UiTip.h"
#include "engine/Scene.h"
#include "engine/Stage.h"
#include "ui/widgets/UiMotion.h"

REGISTER(UiTip)

static paint::Lettering letters() { return { .size = 38, .color = palette().milk, .weight = QFont::DemiBold }; }

UiTip::UiTip(QQuickItem* parent) : UiPainted({ 400, 92 }, parent)
{
    connect(this, &UiTip::lookChanged, this, &UiTip::Measure);
}

void UiTip::Measure()
{
    m_words = paint::set(text(), letters(), { .width = 800, .shrinks = false });
    setImplicitSize(std::ceil(m_words.area.width()) + 72, m_words.area.height() + 44);
}

void UiTip::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 44, 8, 20);
    paint::box(painter, rect, 44, palette().lamp);
    paint::box(painter, rect.adjusted(4, 4, -4, -4), 40, palette().ink);
    paint::words(painter, rect, m_words, letters());
}

void UiTip::Say(const QQuickItem* over, const QString& text)
{
    // The tip destroys itself at the end of Play(), and a plain pointer would then dangle.
    static QPointer<UiTip> last;
    destroyItem(last);
    last = new UiTip(stage().canvas);
    last->SetText(text);
    PlaceOver(last, over);
    last->Play();
}

void UiTip::PlaceOver(QQuickItem* bubble, const QQuickItem* item)
{
    constexpr double gap = 14;
    const auto safe
        = QRectF({}, stage().canvas->size()).marginsRemoved(stage().safeArea() + QMarginsF(gap, gap, gap, gap));
    const QRectF there = item->mapRectToItem(stage().canvas, item->boundingRect());
    const double width = bubble->width(), above = there.top() - bubble->height() - gap;
    // std::clamp needs its upper bound not below the lower one. A bubble wider than the safe area
    // therefore starts at the left edge.
    bubble->setX(std::clamp(there.center().x() - width / 2, safe.left(), std::max(safe.left(), safe.right() - width)));
    // With the item's top at 100 and a bubble 92 high, above is 100 - 92 - 14 = -6, so the bubble
    // goes below the item.
    bubble->setY(above < safe.top() ? there.bottom() + gap : above);
}

void UiTip::Play()
{
    setOpacity(0);
    setScale(.7);
    const auto story = tw::sequence();
    story->append(tw::scale(this, 1, .22, QEasingCurve::OutBack)).join(tw::fade(this, 1, .1));
    story->interval(1.6).append(tw::fade(this, 0, .25)).join(tw::y(this, y() - 30, .25));
    motion::play(story, this)->completed = [this] { destroyItem(this); };
}
