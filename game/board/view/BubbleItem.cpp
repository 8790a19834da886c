#include "game/board/view/BubbleItem.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/board/model/MergeMapData.h"
#include "game/board/view/BoardEffects.h"
#include "game/board/view/MergeGrid.h"
#include "ui/widgets/paint/UiPart.h"

// A bubble loses speed at the rate `slowing` a second, and rests below `slow` canvas units a second.
constexpr double side = MergeGrid::side, rim = 6, slowing = 2.2, slow = 12;

static void paintBubble(QPainter& painter, const QString& item)
{
    const QRectF ball(rim, rim, side - 2 * rim, side - 2 * rim);
    paint::icon(painter, paint::square(ball.center(), 92), "Items[" + item + "]");
    QRadialGradient skin(ball.center(), ball.width() / 2);
    QColor light = palette().blue.light, edge = palette().blue.base;
    light.setAlphaF(.12);
    skin.setColorAt(.55, light);
    edge.setAlphaF(.5);
    skin.setColorAt(.92, edge);
    skin.setColorAt(1, Qt::white);
    painter.setPen(QPen(QColor(255, 255, 255, 200), 3));
    painter.setBrush(skin);
    painter.drawEllipse(ball);
    paint::box(painter, { 38, 22, 40, 20 }, 10, QColor(255, 255, 255, 190));
}

BubbleItem::BubbleItem(const MergeItemPtr& item, QQuickItem* parent)
    : TouchItem(parent), ItemData(item), m_body(new UiPart(this))
{
    setSize({ side, side });
    m_body->setSize(size());
    const QString name = item->PrefabName();
    static_cast<UiPart*>(m_body)->Show(
        { "bubble|" + name, [name](QPainter& painter, const QRectF&) { paintBubble(painter, name); } });
    keepsFinger = true;
    onPress = [this](QPointF) { m_speed = {}; };
    onDrag = [this](QPointF canvas) { Drag(canvas); };
    onDrop = [this](QPointF) { m_isDragged = false; };
    onCancel = [this] { m_isDragged = false; };
    componentComplete();
}

bool BubbleItem::contains(const QPointF& point) const
{
    return QLineF(point, m_body->position() + QPointF(side, side) / 2).length() <= side / 2 - rim;
}

void BubbleItem::PlaceAt(QPointF center)
{
    const QSizeF room = parentItem()->size() - size();
    const QPointF corner = center - QPointF(side, side) / 2;
    setPosition({ std::clamp(corner.x(), 0., std::max(0., room.width())),
        std::clamp(corner.y(), 0., std::max(0., room.height())) });
    ItemData->GridPos = MergeGrid::CellAt(Center()); // when the bubble bursts, its item falls near this cell
}

void BubbleItem::Rise()
{
    AudioManager::PlayEffect(&AudioClipSO::Produce_Bubble);
    m_speed = QPointF(chance().between(5, 13), -chance().between(5, 13)) * Stage::unit;
    setScale(.3);
    tw::play(tw::scale(this, 1, .35, QEasingCurve::OutBack), this);
}

void BubbleItem::onHeld(bool held) { tw::play(tw::scale(m_body, held ? 1.14 : 1, .14, QEasingCurve::OutBack), m_body); }

void BubbleItem::Drag(QPointF canvas)
{
    const QPointF before = std::exchange(m_finger, canvas);
    if (!std::exchange(m_isDragged, true))
        return;
    const QPointF step = canvas - before;
    PlaceAt(Center() + step);
    m_speed = step * 60 * .5; // a bubble that is let go flies on
}

void BubbleItem::onTick(double seconds)
{
    if (m_isDragged) {
        m_speed *= std::exp(-20 * seconds); // a finger that rests puts the bubble down, and doesn't throw it
        return;
    }
    GiveWay(seconds);
    if (std::hypot(m_speed.x(), m_speed.y()) < slow) {
        m_bobbed += seconds;
        m_body->setY(10 * (std::cos(m_bobbed * M_PI) - 1));
        return;
    }
    loop().stir();
    const QPointF aim = Center() + m_speed * seconds;
    PlaceAt(aim);
    if (Center().x() != aim.x())
        m_speed.rx() *= -.7; // the bubble bounces off the edge
    if (Center().y() != aim.y())
        m_speed.ry() *= -.7;
    m_speed *= std::exp(-slowing * seconds);
}

void BubbleItem::GiveWay(double seconds)
{
    const auto push = [&](QPointF way, double force) {
        if (const double length = std::hypot(way.x(), way.y()); length > 0)
            m_speed += way / length * force * seconds;
    };
    const auto* board = MergeMapData::Open();
    if (const auto empty = board ? board->TryGetNearEmptyGrid(MergeGrid::CellAt(Center())) : std::nullopt)
        if (const QPointF way = MergeGrid::CenterOf(*empty) - Center(); std::hypot(way.x(), way.y()) > side / 2)
            push(way, 260);
    for (auto* sibling : parentItem()->childItems())
        if (const auto* other = qobject_cast<BubbleItem*>(sibling); other && other != this)
            if (const QPointF way = Center() - other->Center(); std::hypot(way.x(), way.y()) < side)
                push(way.isNull() ? QPointF(this < other ? 1 : -1, 0) : way, 900);
}

void BubbleItem::Break()
{
    AudioManager::PlayEffect(&AudioClipSO::Break_Bubble);
    setEnabled(false);
    effect::Drops(parentItem(), Center());
    const auto story = tw::sequence();
    story->append(tw::scale(this, 1.3, .12)).join(tw::fade(this, 0, .12));
    tw::play(story, this)->completed = [this] { destroyItem(this); };
}
