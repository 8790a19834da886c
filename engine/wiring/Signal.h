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
#include "engine/wiring/Bond.h"
#include "engine/wiring/Guard.h"
#include <QList>
#include <array>
#include <cstring>
#include <functional>
#include <memory>

class Listeners { // what all signals have in common is compiled once
public:
    void forget(const QObject* host);
    void forgetAll() { m_all.clear(); }
    bool isHeard() const;

protected:
    using MethodId = std::array<char, 2 * sizeof(void*)>;
    struct Listener {
        Bond host;
        MethodId method;
        std::shared_ptr<const void> call; // a Signal's Call
    };

    void add(QObject* host, const MethodId& method, std::shared_ptr<const void> call);
    qsizetype lastIndexOf(const QObject* host, const MethodId& method) const;
    void forgetLast(const QObject* host, const MethodId& method);
    void forgetBroken();

    QList<Listener> m_all;
};

template <class... Values> class Signal : public Listeners {
public:
    using Call = std::function<void(Values...)>;

    void listen(QObject* host, Call call) { add(host, {}, std::make_shared<Call>(std::move(call))); }
    void listenFirst(QObject* host, Call call) // hears before all who listen already
    {
        listen(host, std::move(call));
        m_all.move(m_all.size() - 1, 0);
    }
    // A method may take its values in its own way: an int or a const int& hears the same signal.
    template <class T, class C, class... Given> void listen(T* host, void (C::*method)(Given...))
    {
        add(host, idOf<T>(method),
            std::make_shared<Call>([host, method](Values... values) { (host->*method)(values...); }));
    }

    using Listeners::forget;
    template <class T, class C, class... Given> // if the method listens repeatedly, only the last one goes
    void forget(T* host, void (C::*method)(Given...))
    {
        forgetLast(host, idOf<T>(method));
    }

    template <class T, class C, class... Given> bool hasListener(T* host, void (C::*method)(Given...)) const
    {
        return lastIndexOf(host, idOf<T>(method)) >= 0;
    }

    void operator()(Values... values)
    {
        each([&](const Call& call) { guard("a listener", [&] { call(values...); }); });
    }
    void tellUntilFault(Values... values) // a listener's fault goes to the caller, and later listeners hear nothing
    {
        each([&](const Call& call) { call(values...); });
    }

private:
    template <class T, class... Given> static MethodId idOf(void (T::*method)(Given...))
    {
        MethodId id {};
        static_assert(sizeof method <= sizeof id);
        std::memcpy(id.data(), &method, sizeof method);
        return id;
    }
    template <class F> void each(F f)
    {
        const auto now = m_all; // shared, not copied, unless somebody comes or leaves meanwhile
        for (const auto& one : now)
            if (!one.host.isBroken())
                f(*static_cast<const Call*>(one.call.get()));
        forgetBroken();
    }
};
