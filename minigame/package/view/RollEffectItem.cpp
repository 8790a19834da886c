#include "minigame/package/view/RollEffectItem.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"

namespace Match {

RollEffectItem::RollEffectItem(QQuickItem* tile, const QRectF& window)
    : QQuickItem(tile), m_items { new Picture(this), new Picture(this) }
{
    setPosition(window.topLeft());
    setSize(window.size());
    setClip(true);
    for (auto* item : m_items) {
        const double size = .77 * width();
        item->setSize({ size, size });
        item->setX((width() - size) / 2);
    }
}

void RollEffectItem::Init(QStringList pictures, double seconds, std::function<void()> finished)
{
    const auto roll = [this, pictures](double share) {
        const double step = share * (pictures.size() - 1), rest = (height() - m_items[0]->height()) / 2;
        for (int i : { int(step), int(step) + 1 }) {
            auto* item = m_items[i % 2];
            item->setSource(pictures.value(i));
            item->setY(rest + (step - i) * height());
        }
    };
    const auto play = tw::play(tw::value(seconds, roll, QEasingCurve::OutCubic), this);
    play->begin();
    play->completed = [this, finished, face = m_items[(pictures.size() - 1) % 2]] {
        face->setScale(.65);
        tw::play(tw::scale(face, 1, .65, QEasingCurve::OutBack), this)->completed = finished;
    };
}

}
