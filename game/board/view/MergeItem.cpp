#include "game/board/view/MergeItem.h"
#include "base/TimeManager.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Scene.h"
#include "game/board/view/BoardEffects.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiCell.h"

// The number that tells a picture: these flags, and in the higher bits how much of the waiting time is left, or how a
// box looks.
enum Look {
    InBox = 1,
    Locked = 2,
    Wanted = 4,
    Selected = 8,
    Producer = 16,
    Ready = 32,
    Twice = 64,
    Best = 128,
    Boosted = 256,
    Gives = 512 // the item gives something, but its kind has no bolt
};
constexpr int clockBits = 10, clockSteps = 24;
static const QRectF clockPlace(100, 6, 44, 44);

using Item = MergeItemDefinition;

MergeItem::MergeItem(const MergeItemPtr& item, QQuickItem* parent) : QQuickItem(parent), ItemData(item)
{
    setFlag(ItemHasContents);
    setSize({ side, side });
    RefreshAllStates();
}

static int clockOf(const MergeItemData& item) // 0: the picture has no clock
{
    const bool works = item.IsBuffStart();
    const auto coolDown = works ? MergeItemData::CoolDown { item.buffDieTime, item.Definition.BuffSeconds }
                                : item.GetCoolDown().value_or(MergeItemData::CoolDown {});
    if (!coolDown.end.isValid() || coolDown.seconds <= 0)
        return 0;
    const auto now = works ? TimeManager::ServerUtcNow() : TimeManager::UtcNow();
    const double left = now.msecsTo(coolDown.end) / 1000. / coolDown.seconds;
    return std::clamp(int(std::ceil(left * clockSteps)), 1, clockSteps);
}

static int lookOf(const MergeItemData& item, const MergeItem::Marks& marks)
{
    if (item.IsInBox)
        return InBox | int(qHash(indexOf(item.GridPos)) % paint::boxLooks) << clockBits;
    const auto& definition = item.Definition;
    int look = (item.IsLocked ? Locked : 0) | (marks.isWanted ? Wanted : 0) | (marks.isSelected ? Selected : 0)
        | (definition.IsBestOfItsKind() && !item.IsLocked ? Best : 0);
    if (item.IsLocked || !marks.works)
        return look;
    const bool isReady = item.CanSpawnItem();
    if (definition.NeedShowChargeIcon)
        look |= Producer | (isReady ? Ready : 0);
    if (definition.NeedShowParticle && isReady)
        look |= Gives;
    if (isReady && definition.CanUseDoubleEnergy() && MergeTwoSystem::Instance().DoubleEnergyType())
        look |= Twice;
    if (item.IsBoosterStart() || item.IsAffectedByBooster())
        look |= Boosted;
    return look | clockOf(item) << clockBits;
}

void MergeItem::RefreshAllStates(const Marks& marks)
{
    m_marks = marks;
    setObjectName(ItemData->IsInBox ? "box" : ItemData->PrefabName() + (ItemData->IsLocked ? "_web" : ""));
    const int look = lookOf(*ItemData, marks);
    if (look == std::exchange(m_look, look))
        return;
    update();
    Twinkle(look & Gives);
}

void MergeItem::Twinkle(bool on)
{
    if (on == bool(m_sparkle))
        return;
    if (!on)
        return destroyItem(std::exchange(m_sparkle, nullptr));
    auto* sparkle = new Picture(this);
    sparkle->setSource("2728");
    sparkle->setSize({ 56, 56 });
    sparkle->setPosition({ 92, 4 }); // not in the lower right corner, where many boxes show what they hold
    const auto twinkle = tw::sequence();
    twinkle->interval(1.4).append(tw::scale(sparkle, .5, .2)).append(tw::scale(sparkle, 1, .4, QEasingCurve::OutBack));
    tw::play(twinkle, sparkle)->loops = -1;
    m_sparkle = sparkle;
}

QSGNode* MergeItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    const QString key = QString("item%1|").arg(m_look) + (m_look & InBox ? QString() : ItemData->PrefabName());
    return paintedNode(old, this, key, {}, [this](QPainter& painter) { Paint(painter); });
}

static void paintClock(QPainter& painter, const QRectF& rect, int steps)
{
    const auto& c = palette();
    paint::box(painter, rect, rect.width() / 2, Qt::white);
    paint::box(painter, rect.adjusted(4, 4, -4, -4), rect.width() / 2, c.blue.light);
    painter.setBrush(c.blue.lip);
    painter.drawPie(rect.adjusted(4, 4, -4, -4), 90 * 16, steps * 360 * 16 / clockSteps);
    painter.setPen(QPen(Qt::white, 4, Qt::SolidLine, Qt::RoundCap));
    painter.drawPolyline(QPolygonF { rect.center() - QPointF(0, 11), rect.center(), rect.center() + QPointF(8, 0) });
}

void MergeItem::Paint(QPainter& painter) const
{
    const auto has = [this](Look what) { return (m_look & what) != 0; };
    const QRectF cell(0, 0, side, side);
    painter.scale(width() / side, height() / side); // the storage shows items smaller than a cell
    if (has(InBox))
        return paint::boxOnCell(painter, m_look >> clockBits);
    if (has(Ready) || has(Boosted) || has(Gives))
        paint::glow(painter, cell, .95);
    for (int layers = has(Boosted) ? 3 : 0; layers > 0; --layers)
        paintPicture(painter, cell, { .address = "glow", .tint = palette().honey.base });
    const double size = has(Selected) ? 136 : has(Producer) ? 132 : 120;
    paint::onCell(painter, "Items[" + ItemData->PrefabName() + "]", size, has(Locked) ? .8 : 1);
    if (has(Locked))
        return paint::webOnCell(painter);
    if (has(Best))
        paint::icon(painter, { 4, 104, 40, 40 }, "2b50");
    if (has(Wanted))
        paint::dot(painter, { 102, 100, 44, 44 }, palette().green, {}, "tick");
    else if (has(Twice))
        paint::dot(painter, { 98, 98, 50, 48 }, palette().berry, "x2");
    else if (has(Ready))
        paint::dot(painter, { 100, 98, 48, 48 }, palette().berry, {}, "26a1");
    if (const int steps = m_look >> clockBits)
        paintClock(painter, clockPlace, steps);
}

void MergeItem::SendClock()
{
    const int steps = m_look >> clockBits;
    if (!steps)
        return;
    auto* clock = new UiPart(this);
    clock->setSize(clockPlace.size());
    clock->setPosition(clockPlace.topLeft());
    clock->Show({ QString("clock%1").arg(steps),
        [steps](QPainter& painter, const QRectF& rect) { paintClock(painter, rect, steps); } });
    const QPointF middle = boundingRect().center() - clock->boundingRect().center();
    auto flight = tw::sequence();
    flight->append(tw::move(clock, middle, .5, QEasingCurve::OutSine)).join(tw::scale(clock, 1.6, .5));
    flight->interval(.2).call([this] { effect::Glow(parentItem(), Center()); });
    flight->append(tw::fade(clock, 0, .1));
    tw::play(flight, clock)->completed = [clock] { destroyItem(clock); };
}
