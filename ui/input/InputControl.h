// The finger on the home screen, wherever it comes down: what its pages are swiped by. While anything else has the screen,
// a panel or a lesson, it is silent.
//
//   InputControl::Instance().EVENT_MOUSE_DRAG.listen(this, &HVPageView::Drag);
#pragma once
#include "engine/Service.h"
#include "engine/Signal.h"
#include <QPointF>

class InputControl : public Service {
    Q_OBJECT
public:
    static InputControl& Instance() { return service<InputControl>(); }
    void onCreated() override;
    void onLate(double) override;
    bool eventFilter(QObject* window, QEvent* event) override;

    bool IsActive() const;
    void Rest() { m_rests = true; } // until the finger leaves: it moves something else

    Signal<QPointF> EVENT_MOUSE_DOWN, EVENT_MOUSE_UP; // points on the canvas
    Signal<QPointF> EVENT_MOUSE_DRAG;                 // how far since the last frame, once it has clearly moved

private:
    struct Finger {
        bool isDown = false;
        QPointF place;
    } m_now, m_before;
    int m_id = 0;
    bool m_rests = false, m_isStill = false;
};
