// The SDK's event bus: anybody raises an event by name, anybody hears it, and neither knows the other.
//
//   EventManager::RegisterEvent("LanguageChanged", this, &Panel::OnLanguage);     method and object make the handler
//   EventManager::ExecuteEvent("LanguageChanged", language);                      at once, in the order of registration
//
// The first handler of a name decides about the types of its arguments (up to const and &): another one with other
// types throws, a raise with other types does nothing, without a word. The first fault silences the handlers behind it
// for this raise, so nothing that saves or pays hangs on an event. Objects that die leave by themselves.
#pragma once
#include "engine/Signal.h"
#include <QString>

namespace Quelto {

class EventManager {
public:
    EventManager() = delete;

    template <class T, class C, class... Args>
    static void RegisterEvent(const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        auto& signal = signalFor<Kind<Args>...>(globalEvents(), eventName);
        if (!signal.hasListener(host, handler))
            signal.listen(host, handler);
    }
    template <class T, class C, class... Args>
    static void UnregisterEvent(const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        if (GetDelegate(eventName))
            signalFor<Kind<Args>...>(globalEvents(), eventName).forget(host, handler);
    }
    template <class... Args> static void ExecuteEvent(const QString& eventName, const Args&... args)
    {
        raise<Kind<Args>...>(GetDelegate(eventName), args...);
    }

    // The same for events of one object. Here a handler that registers twice hears it twice.
    template <class T, class C, class... Args>
    static void RegisterEvent(QObject* obj, const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        signalFor<Kind<Args>...>(eventsOf(obj), eventName).listen(host, handler);
    }
    template <class T, class C, class... Args>
    static void UnregisterEvent(QObject* obj, const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        if (GetDelegate(obj, eventName))
            signalFor<Kind<Args>...>(eventsOf(obj), eventName).forget(host, handler);
    }
    template <class... Args> static void ExecuteEvent(QObject* obj, const QString& eventName, const Args&... args)
    {
        raise<Kind<Args>...>(GetDelegate(obj, eventName), args...);
    }

private:
    struct Handlers {
        virtual ~Handlers() = default;
        virtual bool isHeard() const = 0;
    };
    template <class... Values> struct HandlersOf final : Handlers {
        Signal<Values...> signal;
        bool isHeard() const override { return signal.isHeard(); }
    };
    using HandlersPtr = std::shared_ptr<Handlers>;
    using Events = QHash<QString, HandlersPtr>;
    struct Tables;

    // Texts in quotes are raised as QString.
    template <class T, class Plain = std::decay_t<T>>
    using Kind = std::conditional_t<std::is_same_v<Plain, const char*> || std::is_same_v<Plain, char*>, QString, Plain>;

    static Events& globalEvents();
    static Events& eventsOf(QObject* obj); // throws without one
    static HandlersPtr GetDelegate(const QString& eventName);
    static HandlersPtr GetDelegate(QObject* obj, const QString& eventName);
    static void refuseUnless(bool fits, const char* why);

    template <class... Values> static Signal<Values...>& signalFor(Events& events, const QString& eventName)
    {
        refuseUnless(!eventName.isNull(), "an event needs a name");
        HandlersPtr& handlers = events[eventName];
        if (!dynamic_cast<HandlersOf<Values...>*>(handlers.get())) {
            refuseUnless(!handlers || !handlers->isHeard(), "the event's other handlers take other arguments");
            handlers = std::make_shared<HandlersOf<Values...>>();
        }
        return static_cast<HandlersOf<Values...>&>(*handlers).signal;
    }
    template <class... Values> static void raise(const HandlersPtr& handlers, const Values&... values)
    {
        if (auto* fitting = dynamic_cast<HandlersOf<Values...>*>(handlers.get()))
            try {
                fitting->signal.tellUntilFault(values...);
            } catch (...) { // whoever raises an event must not suffer from who hears it
            }
    }
};

}
