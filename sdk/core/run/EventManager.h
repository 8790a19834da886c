// The SDK's event bus: anybody raises an event by name, anybody hears it, and neither knows the other.
//
//   EventManager::RegisterEvent("LanguageChanged", this, &Panel::OnLanguage);     method and object make the handler
//   EventManager::ExecuteEvent("LanguageChanged", language);                      at once, in the order of registration
#pragma once
#include "sdk/core/run/EventBus.h"

namespace Quelto {

class EventManager : public EventBus<EventManager> {
    friend EventBus;
    template <class F> static void Raise(F tellAll)
    {
        try {
            tellAll();
        } catch (...) { // whoever raises an event must not suffer from who hears it
        }
    }
};

}
