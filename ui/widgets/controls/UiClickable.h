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

struct LastClick {                          // the last click that a widget has taken
    static constexpr double burst = .25;    // seconds: who taps faster hasn't read what stands there now
    static constexpr double patience = 1.5; // seconds: by then the player has read what stands there now
    static constexpr double pause = .6;     // seconds: who taps faster just taps on and on

    QPointer<const QQuickItem> widget;
    double time = -1e9;  // by the loop's unscaledTime
    double until = -1e9; // until then, another tap at the same place counts as this one
};
LastClick& lastClick();

// For contains(). A finger is larger than a small item, so every item can be touched on at least 110 x 110. One that is
// still drawn larger as it comes in can only be touched where it will rest.
bool IsInReach(const QQuickItem* item, const QPointF& point);

// True: a finger has come down beside the item. For the event filter of items that go away then.
bool IsTouchBeside(const QQuickItem* item, QEvent* windowEvent);
