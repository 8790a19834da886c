// The game's own event bus. No feature listens to it: they use the SDK's, sdk/core/run/EventManager.h.
// Here a fault in a handler reaches the code that raised the event.
#pragma once
#include "sdk/core/run/EventBus.h"

namespace Kovrel {

class EventManager : public Quelto::EventBus<EventManager> {
    friend EventBus;
    template <class F> static void Raise(F tellAll) { tellAll(); }
};

}
