#include "engine/scene/Stage.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Touch.h"
#include "engine/wiring/Single.h"
#include <QGuiApplication>
#include <QInputMethod>
#include <QMouseEvent>
#include <QStyleHints>

Stage& stage() { return single<Stage, true>(); }

QQuickWindow& Stage::openWindow()
{
    if (!open) {
        open = std::make_unique<QQuickWindow>();
        open->resize(540, 1080);
    }
    return *open;
}

Stage::Stage() : window(openWindow()), canvas(new QQuickItem(window.contentItem()))
{
    // Lists measure a drag in their own units, which are the canvas's, whatever the window's size.
    QGuiApplication::styleHints()->setStartDragDistance(dragDistance);
    canvas->setObjectName("canvas");
    canvas->setTransformOrigin(QQuickItem::TopLeft);
    connect(&window, &QWindow::widthChanged, this, &Stage::fit);
    connect(&window, &QWindow::heightChanged, this, &Stage::fit);
    connect(&window, &QWindow::screenChanged, this, &Stage::fit); // another screen may have another pixel ratio
    connect(&window, &QQuickWindow::activeFocusItemChanged, this, &Stage::rise);
    const auto* keyboard = QGuiApplication::inputMethod();
    connect(keyboard, &QInputMethod::keyboardRectangleChanged, this,
        [this, keyboard] { setKeyboard(keyboard->keyboardRectangle().top()); });
    window.installEventFilter(this);
    fit();
}

Stage::~Stage() // the items go before the engine that made them, and what they had begun goes with them
{
    destroyItem(canvas);
    loop().clear();
    if (!keepsWindow)
        open.reset();
}

void Stage::touch(QEvent::Type type, QPointF point, quint64 ms)
{
    const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
    const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, point, window.mapToGlobal(point), button, held, Qt::NoModifier);
    event.setTimestamp(ms);
    QCoreApplication::sendEvent(&window, &event);
}

bool Stage::isFingerOn(const QQuickItem* item) const
{
    const auto* holder = window.mouseGrabberItem();
    return holder && (holder == item || item->isAncestorOf(holder));
}

void Stage::takeFingerFrom(const QQuickItem* item)
{
    if (isFingerOn(item))
        window.mouseGrabberItem()->ungrabMouse();
}

void Stage::ignoreFingers(double seconds) { m_hearsFrom = loop().unscaledTime + seconds; }

double Stage::sinceTouch() const { return window.mouseGrabberItem() ? 0 : loop().unscaledTime - m_released; }

bool Stage::isTypedOn(QPointF point) const
{
    const auto* item = qobject_cast<TouchItem*>(window.mouseGrabberItem());
    return item && item->isTyped && itemUnder(window.contentItem(), point) == item;
}

void Stage::follow(const QTouchEvent& fingers)
{
    // Both events mean that no earlier finger is down, even if the phone has never told of its end.
    if (fingers.type() == QEvent::TouchBegin || fingers.type() == QEvent::TouchCancel) {
        takeFingerFrom(canvas);
        m_finger.reset();
    }
    for (const auto& finger : fingers.points()) {
        const auto tell = [&](QEvent::Type type) {
            m_fingerAt = finger.scenePosition();
            touch(type, m_fingerAt, fingers.timestamp());
        };
        if (finger.state() == QEventPoint::Pressed && m_finger && isTypedOn(finger.scenePosition())) {
            m_finger.reset();
            touch(QEvent::MouseButtonRelease, m_fingerAt, fingers.timestamp());
        }
        if (finger.state() == QEventPoint::Pressed && !m_finger) {
            m_finger = finger.id();
            tell(QEvent::MouseButtonPress);
        } else if (finger.id() == m_finger && finger.state() == QEventPoint::Updated)
            tell(QEvent::MouseMove);
        else if (finger.id() == m_finger && finger.state() == QEventPoint::Released) {
            m_finger.reset();
            tell(QEvent::MouseButtonRelease);
        }
    }
}

bool Stage::eventFilter(QObject*, QEvent* event)
{
    const auto pointOf
        = [this](QEvent* mouse) { return windowToCanvas(static_cast<QMouseEvent*>(mouse)->scenePosition()); };
    switch (event->type()) {
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
    case QEvent::TouchCancel: // the phone takes the finger for itself
        follow(*static_cast<QTouchEvent*>(event));
        event->accept(); // without this, Qt would make a mouse event of it, too
        return true;
    case QEvent::MouseButtonPress:
        m_pressed = pointOf(event);
        return loop().unscaledTime < m_hearsFrom;
    case QEvent::MouseButtonRelease:
        m_released = loop().unscaledTime;
        noteTap(pointOf(event));
        return false;
    default:
        return false;
    }
}

void Stage::noteTap(QPointF releasedAt)
{
    constexpr double wander = 100; // canvas units that a child's finger may wander while it presses a button
    m_tap = QLineF(m_pressed, releasedAt).length() < wander ? Tap { m_pressed, m_released } : Tap();
}

static void updateBelow(QQuickItem* item)
{
    if (item->flags() & QQuickItem::ItemHasContents)
        item->update();
    for (auto* child : item->childItems())
        updateBelow(child);
}

void Stage::redraw() { updateBelow(canvas); }

void Stage::fit()
{
    if (window.size().isEmpty()) // a phone that is still turning, or hides the game
        return;
    m_scale = std::min(window.width() / design.width(), window.height() / design.height());
    canvas->setScale(m_scale);
    // Drawn with the precision of a float, a page must still reach the window's last row.
    const double spare = float(m_scale) == m_scale ? 0 : .01;
    canvas->setSize(QSizeF(window.size()) / m_scale + QSizeF(spare, spare));
    redraw(); // what was painted for another scale is not sharp any more
    emit fitted();
}

void Stage::setInsets(QMarginsF windowPixels)
{
    m_insets = windowPixels;
    emit fitted();
}

void Stage::setKeyboard(double top)
{
    m_keyboard = top;
    rise();
}

void Stage::rise()
{
    const auto* field = window.activeFocusItem();
    const bool isWriting = m_keyboard > 0 && field && field->flags() & QQuickItem::ItemAcceptsInputMethod;
    constexpr double air = 60; // between the text field and the keyboard
    const double foot = isWriting ? field->mapRectToItem(canvas, field->boundingRect()).bottom() + air : 0;
    const double y = isWriting ? std::min(0., m_keyboard - foot * m_scale) : 0;
    if (y == canvas->y())
        return;
    canvas->setY(y);
    ignoreFingers(.3); // the canvas has moved under the player's fingers
}

QPointF Stage::canvasToWorld(QPointF point) const
{
    point -= center();
    return { point.x() / unit, -point.y() / unit };
}

QPointF Stage::worldToCanvas(QPointF point) const { return center() + QPointF(point.x(), -point.y()) * unit; }

QPointF Stage::worldOf(const QQuickItem* item) const
{
    return canvasToWorld(item->mapToItem(canvas, item->transformOriginPoint()));
}
