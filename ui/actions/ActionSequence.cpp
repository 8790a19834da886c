#include "ui/actions/ActionSequence.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/Nudge.h"
#include <QMetaEnum>

using tw::ClipPtr;

namespace {
class Warped : public tw::Clip { // plays another clip, whose time `warp` bends
public:
    Warped(ClipPtr clip, std::function<double(double)> warp) : m_clip(std::move(clip)), m_warp(std::move(warp))
    {
        length = m_clip->length;
    }
    void at(double time, double before, const tw::Play& play) override
    {
        m_clip->at(m_warp(time), m_warp(before), play);
    }
    void rewind() override { m_clip->rewind(); }

private:
    const ClipPtr m_clip;
    const std::function<double(double)> m_warp;
};
}

static ClipPtr call(std::function<void()> action)
{
    const auto one = tw::sequence();
    one->call(std::move(action));
    return one;
}

static QEasingCurve easeOf(const Json& step)
{
    if (const auto& points = step["easeAnimationCurve_"].array(); !points.empty()) { // [[time, value], …]
        QEasingCurve curve(QEasingCurve::TCBSpline);
        for (const Json& point : points)
            curve.addTCBSegment({ point[0].toDouble(), point[1].toDouble() }, 0, 0, 0);
        return curve;
    }
    const int type = QMetaEnum::fromType<QEasingCurve::Type>().keyToValue(step["easeType_"].toText().c_str());
    return type < 0 ? QEasingCurve::OutQuad : QEasingCurve::Type(type);
}

static bool isRelative(const Json& step) { return step["relative_"].toBool(true); }

// Moves a value from what it is to another one, or with `isFrom` the other way round. Both are read at the step's
// start.
template <class Value> static ClipPtr change(const Json& step, bool isFrom, auto get, auto set, auto otherThan)
{
    struct Range {
        Value first, last;
    };
    const auto begin = [=] {
        const Value now = get(), other = otherThan(now);
        return isFrom ? Range { other, now } : Range { now, other };
    };
    const auto show = [=, range = std::optional<Range>()](double share) mutable {
        if (!range)
            range = begin();
        set(range->first + (range->last - range->first) * share);
    };
    return tw::value(step["duration_"].toDouble(1), show, easeOf(step));
}

template <class Value> static ClipPtr change(const Json& step, Value given, auto get, auto set)
{
    return change<Value>(step, step["from_"].toBool(), get, set,
        [given, isOffset = isRelative(step)](Value now) { return isOffset ? now + given : given; });
}

using Get = double (QQuickItem::*)() const;
using Set = void (QQuickItem::*)(double);
static ClipPtr change(const Json& step, const char* field, double usual, QQuickItem* item, Get get, Set set)
{
    return change<double>(
        step, step[field].toDouble(usual), [=] { return (item->*get)(); }, [=](double value) { (item->*set)(value); });
}

static ClipPtr move(const Json& step, QQuickItem* item)
{
    const bool isOneAxis = step["separateCoordinateAxis_"].toBool(); // another step may move the other axis
    const Json &place = step["position_"], &value = step["separateAxisValue_"];
    QPointF to(place[0].toDouble(), place[1].toDouble());
    if (isOneAxis)
        to = { value.toDouble(), value.toDouble() };
    if (step["useWorldCoordinate"].toBool() && !isRelative(step)) // `to` is a point of the canvas
        to = item->parentItem()->mapFromItem(stage().canvas, to) - item->position();

    auto* nudge = Nudge::Of(item);
    const auto set = [nudge](auto& part, auto value) {
        part = value;
        nudge->update();
    };
    if (!isOneAxis)
        return change<QPointF>(
            step, to, [=] { return nudge->shift; }, [=](QPointF shift) { set(nudge->shift, shift); });
    double& (QPointF::*axis)() = step["axisType_"].toText() == "Y" ? &QPointF::ry : &QPointF::rx;
    return change<double>(
        step, (to.*axis)(), [=] { return (nudge->shift.*axis)(); },
        [=](double shift) { set((nudge->shift.*axis)(), shift); });
}

static ClipPtr turn(const Json& step, QQuickItem* item) // turns the shorter way round
{
    const double to = step["rotation_"].toDouble();
    const auto other = [to, isOffset = isRelative(step)](double now) {
        const double way = isOffset ? to : to - now;
        return now + std::remainder(way, 360);
    };
    return change<double>(
        step, step["from_"].toBool(true), [=] { return item->rotation(); },
        [=](double degrees) { item->setRotation(degrees); }, other);
}

void ActionSequence::Reset(QQuickItem* target)
{
    if (auto* nudge = Nudge::Find(target)) {
        nudge->shift = {};
        nudge->update();
    }
}

static tw::SequencePtr link(const Json& sequence, QQuickItem* item);

// A sequence within a sequence, with its own rounds and ease.
static ClipPtr nested(const Json& step, QQuickItem* item)
{
    const ClipPtr once = link(step, item);
    const std::string& kind = step["loopType_"].toText();
    const auto rounds = tw::sequence();
    for (int round = 0; round < std::clamp<int64_t>(step["loopTime_"].toInt(1), 1, 1000); ++round)
        if (kind == "Yoyo" && round % 2)
            rounds->append(std::make_shared<Warped>(once, [once](double time) { return once->length - time; }));
        else if (kind == "Incremental" && round)
            rounds->append(link(step, item)); // each round goes on from where the last one ended
        else
            rounds->call([once] { once->rewind(); }).append(once);
    if (step["easeType_"].isNull())
        return rounds;
    return std::make_shared<Warped>(rounds, [length = rounds->length, ease = easeOf(step)](double time) {
        return time < 0 ? time : ease.valueForProgress(time / length) * length;
    });
}

using Kind = ClipPtr (*)(const Json& step, QQuickItem* item);
static const std::pair<std::string_view, Kind> kinds[] = {
    { "Sequence", nested },
    { "Delay",
        [](const Json&, QQuickItem*) -> ClipPtr { return tw::sequence(); } }, // just the delay that each step has
    { "Transform/Move", move },
    { "Transform/Rotate", turn },
    { "Transform/Scale",
        [](const Json& step, QQuickItem* item) {
            return change(step, "scale_", 1, item, &QQuickItem::scale, &QQuickItem::setScale);
        } },
    { "CanvasGroup/Alpha",
        [](const Json& step, QQuickItem* item) {
            return change(step, "opacity_", 1, item, &QQuickItem::opacity, &QQuickItem::setOpacity);
        } },
    { "Object/Activate or deactivate",
        [](const Json& step, QQuickItem* item) {
            const bool flips = step["reverseSet"].toBool(), on = step["activate"].toBool(true);
            return call([=] { item->setVisible(flips ? !item->isVisible() : on); });
        } },
    { "Object/Destroy", // another item, by its name or path
        [](const Json& step, QQuickItem*) {
            return call([name = step["WillDestoryGameObject_"].toQString()] {
                if (auto* other = name.isEmpty() ? nullptr : findItem(stage().canvas, name))
                    destroyItem(other);
            });
        } },
    { "UI/Release panel", // at once: it doesn't move out
        [](const Json& step, QQuickItem*) {
            return call([name = step["windowName_"].toQString()] {
                if (auto* panel = UISystem::Instance().TryGetUIOnlyOpen(name))
                    destroyItem(panel);
            });
        } },
    { "Change scene", // `scenePath_` names a screen: the menu or a board
        [](const Json& step, QQuickItem*) {
            return call([name = step["scenePath_"].toQString()] {
                auto& panels = UISystem::Instance();
                if (name == UIPanelData_MainMenu().UIPrefabName)
                    panels.HideMergeUIAndShowMain();
                else
                    panels.ChangeScreen(UIPanelDataBase(name, UIShowLayer::Normal));
            });
        } },
    { "UI/Tell panel to leave",
        [](const Json& step, QQuickItem*) {
            return call([name = step["windowName_"].toQString()] { UISystem::Instance().HideUI(name); });
        } },
    { "Log",
        [](const Json& step, QQuickItem*) {
            return call([text = step["logInfo"].toQString()] { qInfo("%s", qPrintable(text)); });
        } },
};

static tw::SequencePtr link(const Json& sequence, QQuickItem* item)
{
    const auto line = tw::sequence();
    for (const Json& step : sequence["tweenList_"].array()) {
        const auto& name = step["kind"].toText();
        const auto* kind
            = std::find_if(std::begin(kinds), std::end(kinds), [&](auto& one) { return one.first == name; });
        if (kind == std::end(kinds)) {
            qWarning("there is no action '%s'", name.c_str());
            continue;
        }
        if (kind->second == nested && step["tweenList_"].array().empty())
            continue; // an empty sequence takes no time, whatever its delay
        const auto delayed = tw::sequence();
        delayed->interval(step["delayTime_"].toDouble()).append(kind->second(step, item));
        if (step["isParallel_"].toBool() && name != "Delay")
            line->insert(step["parallelTime_"].toDouble(), delayed);
        else
            line->append(delayed);
    }
    return line;
}

tw::PlayPtr ActionSequence::Run(QQuickItem* target, const ClipPtr& last) const
{
    const auto line = link(m_steps, target);
    if (isEmpty())
        line->interval(.1);
    if (last)
        line->append(last);
    const auto play = tw::play(line, target);
    play->loops = int(m_steps["loopTime_"].toInt(1));
    play->yoyo = m_steps["loopType_"].toText() == "Yoyo";
    play->unscaled = true; // panels come and go while the game stands still
    play->begin();
    return play;
}
