// How a MergeItem moves.
#include "base/AnimTools.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"

using Ease = QEasingCurve;

constexpr double inFrontOfAll = 10000;

bool MergeItem::FindHome()
{
    m_homeZ = ItemData->Definition.Hierarchy * 100 + indexOf(ItemData->GridPos);
    const QPointF home = MergeGrid::CornerOf(ItemData->GridPos);
    return home != std::exchange(m_home, home);
}

void MergeItem::Rest()
{
    tw::kill(this);
    m_isJumping = false;
    setPosition(m_home);
    setScale(1);
    setRotation(0);
    setZ(m_homeZ);
}

void MergeItem::Play(const tw::SequencePtr& motion, bool inFront, std::function<void()> completed)
{
    tw::kill(this);
    m_isJumping = false;
    setRotation(0);
    setZ(inFront ? inFrontOfAll : m_homeZ);
    tw::play(motion, this)->completed = completed ? std::move(completed) : [this] { Rest(); };
}

tw::SequencePtr MergeItem::InPlace()
{
    auto motion = tw::sequence();
    if (!IsHome())
        motion->append(tw::move(this, m_home, .12));
    return motion;
}

void MergeItem::Lift(double scale)
{
    tw::kill(this);
    m_isJumping = false;
    setRotation(0);
    setZ(inFrontOfAll);
    tw::play(tw::scale(this, scale, .09, Ease::OutBack), this);
}

void MergeItem::PlayTween_Flying(double seconds)
{
    auto motion = tw::sequence();
    motion->append(tw::move(this, m_home, seconds)).join(tw::scale(this, 1, seconds));
    motion->append(tw::scale(this, .93, .05)).append(tw::scale(this, 1, .12, Ease::OutBack));
    Play(motion, true);
}

// A high curve: the farther it leads, the higher and longer.
tw::ClipPtr MergeItem::FlyTo(QPointF to)
{
    const QPointF from = position();
    const double distance = QLineF(from, to).length();
    const QPointF top((from.x() + to.x()) / 2, from.y() - distance);
    return tw::value(
        .1 * distance / Stage::unit + .4,
        [=, this](double share) { setPosition(AnimTools::Bezier(from, top, to, share)); }, Ease::OutSine);
}

// The item flies out of a producer, and lands with weight.
void MergeItem::PlayTween_CreateByFly(QPointF fromCenter)
{
    setPosition(fromCenter - QPointF(side, side) / 2);
    setScale(.4);
    auto motion = tw::sequence();
    motion->append(FlyTo(m_home));
    const double seconds = motion->length;
    motion->insert(0, tw::scale(this, 1.1, seconds * .6)).insert(seconds * .6, tw::scale(this, 1, seconds * .4));
    motion->append(tw::scale(this, .88, .06)).append(tw::scale(this, 1, .16, Ease::OutBack));
    Play(motion, true);
}

void MergeItem::PlayTween_CreateByScale(double delay)
{
    setPosition(m_home);
    setScale(0);
    auto motion = tw::sequence();
    motion->interval(delay).call([this] { setScale(.4); });
    motion->append(tw::scale(this, 1.15, .16)).append(tw::scale(this, 1, .14, Ease::InOutSine));
    Play(motion);
}

void MergeItem::PlayTween_FlyingFromStore(QPointF fromCenter, double seconds)
{
    const double third = seconds / 3;
    const QPointF from = fromCenter - QPointF(side, side) / 2;
    setPosition(from);
    setScale(.8);
    auto motion = tw::sequence();
    motion->append(tw::move(this, from + (m_home - from) * .9, 2 * third)).append(tw::move(this, m_home, third));
    motion->insert(0, tw::scale(this, 1.6, 1.4 * third, Ease::OutBack))
        .insert(1.4 * third, tw::scale(this, .8, .6 * third, Ease::InQuad))
        .insert(2 * third, tw::scale(this, 1, third, Ease::OutBack));
    Play(motion, true);
}

void MergeItem::PlayTween_Selected()
{
    auto motion = InPlace();
    const auto swing = [this, more = scale() - 1](double share) { // from the size under the finger
        const double left = (1 - share) * (1 - share);
        setScale(1 + more * left * left + .12 * left * std::sin(share * 5 * M_PI));
    };
    motion->insert(0, tw::value(.6, swing, Ease::Linear));
    Play(motion);
}

void MergeItem::PlayTween_OpenPack()
{
    auto motion = InPlace();
    motion->insert(0, tw::scale(this, .6, .15, Ease::OutSine)).append(tw::scale(this, 1, .18, Ease::OutBack));
    Play(motion);
}

void MergeItem::PlayTween_BoxJump()
{
    if (m_isJumping)
        return;
    constexpr double step = .1875;
    const auto at = [](int steps) { return steps * step; };
    auto motion = tw::sequence();
    motion->insert(0, tw::scale(this, 1.15, step)).insert(at(1), tw::scale(this, 1, step));
    motion->insert(at(1), tw::y(this, m_home.y() - 30, step));
    for (const int steps : { 2, 4 })
        motion->insert(at(steps), tw::turn(this, 15, step)).insert(at(steps + 1), tw::turn(this, 0, step));
    motion->insert(at(6), tw::scale(this, 1.15, step)).insert(at(6), tw::y(this, m_home.y(), step));
    motion->insert(at(7), tw::scale(this, 1, step)).interval(.5);
    Play(motion);
    m_isJumping = true;
}

void MergeItem::PlayTween_CanMerge(QPointF lean)
{
    auto motion = tw::sequence();
    constexpr double step = .375;
    motion->interval(.1);
    for (const auto& [way, size, ease] : { std::tuple(1., 1.15, Ease::OutQuad), { .8, 1.1, Ease::InQuad },
             { 1., 1.15, Ease::OutQuad }, { 0., 1., Ease::InQuad } })
        motion->append(tw::move(this, m_home + lean * way, step, ease)).join(tw::scale(this, size, step, ease));
    Play(motion, true);
}

void MergeItem::PlayTween_BoxExpand(double delay)
{
    auto motion = InPlace();
    motion->interval(delay)
        .append(tw::scale(this, 1.3, .15, Ease::OutSine))
        .append(tw::scale(this, 1, .1, Ease::InSine));
    Play(motion);
}

void MergeItem::Welcome(bool on)
{
    auto motion = InPlace();
    motion->insert(0, tw::scale(this, on ? 1.12 : 1, .12, Ease::OutBack));
    Play(motion, false, [] {}); // stays larger until the held item has moved on
}

void MergeItem::Refuse()
{
    auto motion = InPlace();
    const auto swing = [this](double share) { setRotation(8 * std::sin(share * 6 * M_PI)); };
    motion->append(tw::value(.24, swing, Ease::Linear));
    Play(motion);
}

void MergeItem::LeaveTo(QPointF center, double seconds, double scale, std::function<void()> then)
{
    auto motion = tw::sequence();
    motion->append(tw::move(this, center - QPointF(side, side) / 2, seconds))
        .join(tw::scale(this, scale, seconds, Ease::InQuad));
    Play(motion, true, [this, then] {
        if (then)
            then();
        destroyItem(this);
    });
}

void MergeItem::LeaveInCurveTo(QPointF center, std::function<void()> then)
{
    auto motion = tw::sequence();
    motion->append(FlyTo(center - QPointF(side, side) / 2));
    const double growing = motion->length - .4; // the item has its full size a moment before it lands
    motion->insert(0, tw::scale(this, 1, growing));
    Play(motion, true, [this, then] {
        then();
        destroyItem(this);
    });
}
