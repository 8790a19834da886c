// The game's own event bus, beside the SDK's. Here a fault in a handler reaches the code that raised the event.
#pragma once
#include "sdk/core/run/EventBus.h"

namespace Kovrel {

class EventManager : public Quelto::EventBus<EventManager> {
    friend EventBus;
    template <class F> static void Raise(F tellAll) { tellAll(); }
};

}
