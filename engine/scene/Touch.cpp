#include "engine/scene/Touch.h"
#include "engine/wiring/Guard.h"
#include <QMouseEvent>
#include <QScopedValueRollback>

REGISTER(TouchItem)

TouchItem::TouchItem(QQuickItem* parent) : Node(parent) { setAcceptedMouseButtons(Qt::LeftButton); }

static QPointF canvasPoint(const QMouseEvent* event) { return stage().windowToCanvas(event->scenePosition()); }

// The handler comes as a copy, because it may put another one in its place.
template <class... Point>
void TouchItem::tell(const char* event, std::function<void(Point...)> handler, std::type_identity_t<Point>... point)
{
    if (handler)
        guard(className(), event, [&] { handler(point...); });
}

void TouchItem::setHeld(bool held)
{
    if (held == m_held)
        return;
    m_held = held;
    setKeepMouseGrab(held && keepsFinger); // a Flickable looks at it before the next press comes here
    guard(className(), "onHeld", [&] { onHeld(held); });
    emit heldChanged();
}

// A finger that comes down on a rolling list stops it, and hits nothing of what slides by.
static bool isRollingBy(const QQuickItem* item)
{
    constexpr double crawl = 100; // units a second: one can aim at that
    for (item = item->parentItem(); item; item = item->parentItem())
        if (item->inherits("QQuickFlickable") && item->property("moving").toBool()
            && std::hypot(
                   item->property("horizontalVelocity").toDouble(), item->property("verticalVelocity").toDouble())
                > crawl)
            return true;
    return false;
}

void TouchItem::mousePressEvent(QMouseEvent* event)
{
    if (isRollingBy(this))
        return event->ignore(); // the list takes it
    m_from = canvasPoint(event);
    m_dragged = false;
    setHeld(true);
    tell("onPress", onPress, m_from);
    if (!isVisible() || !isEnabled()) // onPress has done that: Qt won't tell that this press is over
        mouseUngrabEvent();
}

void TouchItem::mouseMoveEvent(QMouseEvent* event)
{
    if (!m_held)
        return;
    const QPointF point = canvasPoint(event), way = point - m_from;
    const bool isFar = std::hypot(way.x(), way.y()) > dragFrom;
    m_dragged = m_dragged || (isFar && (onDrag || onDrop)); // a child's finger wanders while it presses a button
    if (m_dragged)
        tell("onDrag", onDrag, point);
}

void TouchItem::mouseReleaseEvent(QMouseEvent* event)
{
    if (!m_held)
        return;
    setHeld(false);
    if (std::exchange(m_dragged, false))
        tell("onDrop", onDrop, canvasPoint(event));
    else if (contains(event->position()))
        guard(className(), "onClick", [&, click = onClick] { // a copy: the handler may put another one in its place
            if (takesClick() && click) {
                emit clicked();
                click();
            }
        });
}

void TouchItem::mouseUngrabEvent() // comes after a normal release, too; the item isn't held any more then
{
    if (!m_held)
        return;
    const QScopedValueRollback isSwitching(switching, switching + 1); // the item may be going out of sight just now
    setHeld(false);
    m_dragged = false;
    tell("onCancel", onCancel);
}
