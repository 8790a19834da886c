// An item that answers a finger. Distances are canvas units, whatever the window's size. Handlers are guarded.
#pragma once
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"

class TouchItem : public Node {
    Q_OBJECT
    Q_PROPERTY(bool held READ isHeld NOTIFY heldChanged)
public:
    static constexpr double dragDistance = Stage::dragDistance;

    explicit TouchItem(QQuickItem* parent = nullptr);
    bool isHeld() const { return m_held; }
    bool isDragged() const { return m_dragged; }

    std::function<void()> onClick;        // released on it; with onDrag or onDrop only if it was no drag
    std::function<void(QPointF)> onPress; // points on the canvas
    std::function<void(QPointF)> onDrag;  // from the first move beyond dragDistance on
    std::function<void(QPointF)> onDrop;  // a drag ended here
    std::function<void()> onCancel;       // a list took the finger, or the item was hidden

    // A Flickable around the item takes a drag over after the first onDrag, unless the item keeps the finger: always by
    // keepsFinger, or for one drag by setKeepMouseGrab(true) in that onDrag.
    bool keepsFinger = false;
    double dragFrom = dragDistance; // 0: every move is a drag, and only a still finger clicks
    bool isTyped = false;           // for keys typed with both thumbs: a new finger lifts the one that is still down

signals:
    void heldChanged();
    void clicked(); // before onClick, for what stands inside the item

protected:
    QPointF pressedAt() const { return m_from; } // on the canvas
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent*) override {} // Qt's own handler would undo the press of a quick tap
    void mouseUngrabEvent() override;
    virtual void onHeld(bool) {}               // for widgets, to look pressed
    virtual bool takesClick() { return true; } // for widgets: false keeps the click from onClick

private:
    void setHeld(bool held);
    template <class... Point>
    void tell(const char* event, std::function<void(Point...)> handler, std::type_identity_t<Point>... point);
    bool m_held = false, m_dragged = false;
    QPointF m_from;
};
