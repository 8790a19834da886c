// A widget to click. It gives way under the finger and sounds when the click is taken: a press may still become the
// drag of a list. Without onClick it is no button and does neither.
#pragma once
#include "engine/scene/Touch.h"

class UiClickable : public TouchItem {
    Q_OBJECT
public:
    using TouchItem::TouchItem;

protected:
    void onHeld(bool held) override;
    bool takesClick() override;
};

struct LastClick {                          // that a widget has taken
    static constexpr double burst = .25;    // seconds: who taps faster hasn't read what stands there now
    static constexpr double patience = 1.5; // by then he has
    static constexpr double pause = .6;     // who taps faster than that taps on and on

    QPointer<const QQuickItem> widget;
    double time = -1e9;  // of the loop's unscaled time
    double until = -1e9; // a tap there before is still the same one
};
LastClick& lastClick();

// A finger is larger than a small item: it has at least 110 x 110 to touch. What comes in larger than it is has only the
// place where it will rest. For contains().
bool IsInReach(const QQuickItem* item, const QPointF& point);

// A finger has come down elsewhere. For the event filter of whatever goes away then.
bool IsTouchBeside(const QQuickItem* item, QEvent* windowEvent);
