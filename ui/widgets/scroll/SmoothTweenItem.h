// Makes the item it stands in a card of a SmoothTweenScrollRectExtend.
#pragma once
#include "engine/scene/Node.h"
#include "engine/wiring/Signal.h"

class SmoothTweenItem : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(bool disableOnRemove MEMBER disableOnRemove)
    Q_PROPERTY(bool pinLeft MEMBER pinLeft)
public:
    bool disableOnRemove = false; // a removed card is hidden, not destroyed
    bool pinLeft = false; // stays at the left where a short row stands in the middle, maybe above another pinned card
    Signal<> settled;     // the card has come to its new place
};
