// What an event bus is made of. A bus derives from this and says in `Raise` what a fault in a handler means:
//
//   class EventManager : public EventBus<EventManager> { … };
//
// The first handler of a name decides about the types of its arguments (up to const and &): another one with other
// types throws, a raise with other types does nothing, without a word. The first fault silences the handlers behind it
// for this raise, so nothing that saves or pays hangs on an event. Objects that die leave by themselves.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QString>

namespace Quelto {

struct EventTables {
    struct Handlers {
        virtual ~Handlers() = default;
        virtual bool isHeard() const = 0;
    };
    using HandlersPtr = std::shared_ptr<Handlers>;
    using Events = QHash<QString, HandlersPtr>;

    Events global;
    QHash<const QObject*, Events> ofObjects;
    QObject listener; // hears when an object dies, as another may get its address

    Events& eventsOf(QObject* obj); // throws if `obj` is null
    static void refuseUnless(bool fits, const char* why);
};

template <class Bus> class EventBus {
public:
    EventBus() = delete;

    template <class T, class C, class... Args>
    static void RegisterEvent(const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        auto& signal = signalFor<Kind<Args>...>(tables().global, eventName);
        if (!signal.hasListener(host, handler))
            signal.listen(host, handler);
    }
    template <class T, class C, class... Args>
    static void UnregisterEvent(const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        if (GetDelegate(eventName))
            signalFor<Kind<Args>...>(tables().global, eventName).forget(host, handler);
    }
    template <class... Args> static void ExecuteEvent(const QString& eventName, const Args&... args)
    {
        raise<Kind<Args>...>(GetDelegate(eventName), args...);
    }

    // These are for the events of one object. Here a handler that registers twice hears an event twice.
    template <class T, class C, class... Args>
    static void RegisterEvent(QObject* obj, const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        signalFor<Kind<Args>...>(tables().eventsOf(obj), eventName).listen(host, handler);
    }
    template <class T, class C, class... Args>
    static void UnregisterEvent(QObject* obj, const QString& eventName, T* host, void (C::*handler)(Args...))
    {
        if (GetDelegate(obj, eventName))
            signalFor<Kind<Args>...>(tables().eventsOf(obj), eventName).forget(host, handler);
    }
    template <class... Args> static void ExecuteEvent(QObject* obj, const QString& eventName, const Args&... args)
    {
        raise<Kind<Args>...>(GetDelegate(obj, eventName), args...);
    }

private:
    struct Tables : EventTables {}; // a type for each bus, so that each has its own tables
    static Tables& tables() { return single<Tables>(); }

    using HandlersPtr = EventTables::HandlersPtr;
    template <class... Values> struct HandlersOf final : EventTables::Handlers {
        Signal<Values...> signal;
        bool isHeard() const override { return signal.isHeard(); }
    };

    // Texts in quotes are raised as QString.
    template <class T, class Plain = std::decay_t<T>>
    using Kind = std::conditional_t<std::is_same_v<Plain, const char*> || std::is_same_v<Plain, char*>, QString, Plain>;

    static HandlersPtr GetDelegate(const QString& eventName) { return tables().global.value(eventName); }
    static HandlersPtr GetDelegate(QObject* obj, const QString& eventName)
    {
        return tables().ofObjects.value(obj).value(eventName);
    }

    template <class... Values>
    static Signal<Values...>& signalFor(EventTables::Events& events, const QString& eventName)
    {
        EventTables::refuseUnless(!eventName.isNull(), "an event needs a name");
        HandlersPtr& handlers = events[eventName];
        if (!dynamic_cast<HandlersOf<Values...>*>(handlers.get())) {
            EventTables::refuseUnless(
                !handlers || !handlers->isHeard(), "the event's other handlers take other arguments");
            handlers = std::make_shared<HandlersOf<Values...>>();
        }
        return static_cast<HandlersOf<Values...>&>(*handlers).signal;
    }
    template <class... Values> static void raise(const HandlersPtr& handlers, const Values&... values)
    {
        if (auto* fitting = dynamic_cast<HandlersOf<Values...>*>(handlers.get()))
            Bus::Raise([&] { fitting->signal.tellUntilFault(values...); });
    }
};

}
