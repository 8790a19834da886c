#include "ui/widgets/words/UiTip.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UiTip)

static paint::Lettering letters(QColor color = {}) { return { .size = 38, .color = color, .weight = QFont::DemiBold }; }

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
    paint::box(painter, rect, 44, color());
    paint::box(painter, rect.adjusted(4, 4, -4, -4), 40, palette().ink);
    paint::words(painter, rect, m_words, letters(color()));
}

void UiTip::Say(const QQuickItem* over, const QString& text)
{
    static QPointer<UiTip> last;
    destroyItem(last);
    last = new UiTip(stage().canvas);
    last->SetText(text);
    PlaceOver(last, over);
    last->Play();
}

static QRectF room()
{
    constexpr double margin = 20;
    return QRectF({}, stage().canvas->size())
        .marginsRemoved(stage().safeArea() + QMarginsF(margin, margin, margin, margin));
}

void UiTip::PlaceAt(QQuickItem* bubble, QPointF middle)
{
    const QSizeF size = bubble->size();
    const QRectF free = room().adjusted(0, 0, -size.width(), -size.height());
    bubble->setX(std::clamp(middle.x() - size.width() / 2, free.left(), std::max(free.left(), free.right())));
    bubble->setY(std::clamp(middle.y() - size.height() / 2, free.top(), std::max(free.top(), free.bottom())));
}

void UiTip::PlaceOver(QQuickItem* bubble, const QQuickItem* item)
{
    const QRectF there = item->mapRectToItem(stage().canvas, item->boundingRect());
    const double half = bubble->height() / 2, away = half + 14;
    const bool fits = there.top() - away - half >= room().top();
    PlaceAt(bubble, { there.center().x(), fits ? there.top() - away : there.bottom() + away });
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
