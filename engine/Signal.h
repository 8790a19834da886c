// One class tells, others listen:
//
//   Signal<int> spent;                              a member of the class that tells
//   wallet.spent.listen(this, &Panel::OnSpent);     or with a lambda; a null host: as long as the signal lives
//   wallet.spent.forget(this);
//   spent(5);
//
// Listeners hear it in the order in which they came, each guarded: a fault in one costs a log line, and the others hear
// it all the same. Who comes or leaves while it is told, does so from the next time on; who is gone hears nothing.
#pragma once
#include "engine/Bond.h"
#include "engine/Guard.h"
#include <QList>
#include <array>
#include <cstring>
#include <functional>

template <class... Values> class Signal {
public:
    using Call = std::function<void(Values...)>;

    void listen(QObject* host, Call call) { m_listeners.append({ Bond(host), {}, std::move(call) }); }
    // A method may take its values in its own way: an int or a const int& hears the same signal.
    template <class T, class C, class... Given> void listen(T* host, void (C::*method)(Given...))
    {
        m_listeners.append(
            { Bond(host), idOf<T>(method), [host, method](Values... values) { (host->*method)(values...); } });
    }

    void forget(const QObject* host)
    {
        m_listeners.removeIf([host](const Listener& one) { return one.host.isTo(host); });
    }
    template <class T, class C, class... Given> // the last one, if it came repeatedly
    void forget(T* host, void (C::*method)(Given...))
    {
        if (const auto i = lastIndexOf(host, idOf<T>(method)); i >= 0)
            m_listeners.removeAt(i);
    }
    void forgetAll() { m_listeners.clear(); }

    template <class T, class C, class... Given> bool hasListener(T* host, void (C::*method)(Given...)) const
    {
        return lastIndexOf(host, idOf<T>(method)) >= 0;
    }
    bool isHeard() const
    {
        return std::any_of(m_listeners.begin(), m_listeners.end(), [](auto& one) { return !one.host.isBroken(); });
    }

    void operator()(Values... values)
    {
        each([&](const Call& call) { guard("a listener", [&] { call(values...); }); });
    }
    void tellUntilFault(Values... values) // the fault goes to the caller, and those behind it hear nothing
    {
        each([&](const Call& call) { call(values...); });
    }

private:
    using MethodId = std::array<char, 2 * sizeof(void*)>;
    struct Listener {
        Bond host;
        MethodId method;
        Call call;
    };

    template <class T, class... Given> static MethodId idOf(void (T::*method)(Given...))
    {
        MethodId id {};
        static_assert(sizeof method <= sizeof id);
        std::memcpy(id.data(), &method, sizeof method);
        return id;
    }
    qsizetype lastIndexOf(const QObject* host, const MethodId& method) const
    {
        qsizetype i = m_listeners.size() - 1;
        while (i >= 0 && !(m_listeners[i].host.isTo(host) && m_listeners[i].method == method))
            --i;
        return i;
    }
    template <class F> void each(F f)
    {
        const auto now = m_listeners; // shared, not copied, unless somebody comes or leaves meanwhile
        for (const auto& one : now)
            if (!one.host.isBroken())
                f(one.call);
        m_listeners.removeIf([](const Listener& one) { return one.host.isBroken(); });
    }

    QList<Listener> m_listeners;
};
