// Something that ends later, once, well or badly. A Promise is a handle: copies are the same promise.
//
//   Promise<QString> name;                        Promise<> has no value
//   name.Then([](const QString& value) { … }, [](const Error& error) { … });
//   name.Resolve("Ada");                          or name.Reject(Error("nobody there"))
//
// Callbacks run inside Resolve() or Reject(), in their order; one that is attached later runs at once. What a callback
// throws goes to whoever settled the promise, and the callbacks behind it are lost.
//
// A function that returns a promise makes a chain, which any fault on the way ends:
//
//   signIn().Then([] { return loadSave(); }).Then([](const Save& save) { … }, [](const Error& anyOfThem) { … });
//
// A sequence waits for one with `co_await Settled(name);` and reads name.Result() then. A rejected one throws there.
#pragma once
#include "engine/run/Steps.h"
#include "sdk/core/run/Error.h"
#include <QList>

namespace Quelto {

enum class Statuses { Pending, Resolved, Rejected };
using FailCallback = std::function<void(const Error&)>;

template <class T = void> class Promise {
    struct Nothing {};
    static constexpr bool isPlain = std::is_void_v<T>;

public:
    using Value = std::conditional_t<isPlain, Nothing, T>;
    using Values = std::conditional_t<isPlain, void, QList<Value>>; // what several promises give together
    using Step = std::function<Promise()>;

    static Promise Resolved(Value value = {})
    {
        const Promise promise;
        promise.settle(std::move(value));
        return promise;
    }
    static Promise Rejected(const Quelto::Error& error)
    {
        const Promise promise;
        promise.Reject(error);
        return promise;
    }

    Statuses State() const { return m_shared->state; }
    const Value& Result() const { return m_shared->result; }
    const Quelto::Error& Error() const { return m_shared->error; }

    void Resolve() const requires isPlain { settle({}); }
    void Resolve(Value value) const requires(!isPlain) { settle(std::move(value)); }
    void Reject(const Quelto::Error& error) const;

    // Both callbacks may be absent. A success callback takes the value or nothing. Returns this promise; with a
    // function that returns a promise, a new one that follows that.
    template <class F> auto Then(F success, FailCallback fail = {}) const
    {
        if constexpr (requires { typename decltype(call(success, Value()))::Step; })
            return chain(std::move(success), std::move(fail));
        else
            return attach(std::move(success), std::move(fail));
    }
    void Clear() const; // whoever waits hears nothing

    static Promise<Values> All(const QList<Promise>& promises); // the values in the order in which they came
    static Promise<Values> Sequence(QList<Step> steps);         // one after the other, up to the first fault

private:
    template <class> friend class Promise;
    using DoneCallback = std::function<void(const Value&)>;
    struct Shared {
        Statuses state = Statuses::Pending;
        Value result {};
        Quelto::Error error { {} };
        QList<DoneCallback> done;
        QList<FailCallback> fail;
    };

    template <class F> static decltype(auto) call(F& f, const Value& value)
    {
        if constexpr (std::invocable<F&, const Value&>)
            return f(value);
        else if constexpr (std::invocable<F&>)
            return f();
    }
    template <class F> static bool isAbsent(const F& f)
    {
        if constexpr (std::is_constructible_v<bool, const F&> && std::is_class_v<F>)
            return !f;
        else
            return std::is_null_pointer_v<F>;
    }

    void settle(Value value) const;
    template <class F> Promise attach(F success, FailCallback fail) const;
    template <class F> auto chain(F next, FailCallback fail) const;
    static void deliver(const Promise<Values>& all, const QList<Value>& values);
    static void runSteps(const Promise<Values>& all, QList<Step> steps, const QList<Value>& values);

    std::shared_ptr<Shared> m_shared = std::make_shared<Shared>();
};

template <class T> Steps Settled(Promise<T> promise)
{
    if (promise.State() == Statuses::Pending)
        co_await WaitUntil { [&promise] { return promise.State() != Statuses::Pending; } };
    if (promise.State() == Statuses::Rejected)
        throw promise.Error();
}

template <class T> void Promise<T>::settle(Value value) const
{
    const auto shared = m_shared; // a callback may drop the last handle
    if (shared->state != Statuses::Pending)
        return;
    shared->result = std::move(value);
    shared->state = Statuses::Resolved;
    shared->fail.clear();
    for (const auto& callback : std::exchange(shared->done, {}))
        callback(shared->result);
}

template <class T> void Promise<T>::Reject(const Quelto::Error& error) const
{
    const auto shared = m_shared;
    if (shared->state != Statuses::Pending)
        return;
    shared->error = error;
    shared->state = Statuses::Rejected;
    shared->done.clear();
    for (const auto& callback : std::exchange(shared->fail, {}))
        callback(shared->error);
}

template <class T> void Promise<T>::Clear() const
{
    m_shared->done.clear();
    m_shared->fail.clear();
}

template <class T> template <class F> Promise<T> Promise<T>::attach(F success, FailCallback fail) const
{
    const Promise self = *this; // a callback may drop the handle this was called on
    const auto& shared = self.m_shared;
    if (!isAbsent(success)) {
        if (shared->state == Statuses::Resolved)
            call(success, shared->result);
        else if (shared->state == Statuses::Pending)
            shared->done.append([success](const Value& value) mutable { call(success, value); });
    }
    if (fail) {
        if (shared->state == Statuses::Rejected)
            fail(shared->error);
        else if (shared->state == Statuses::Pending)
            shared->fail.append(std::move(fail));
    }
    return self;
}

template <class T> template <class F> auto Promise<T>::chain(F next, FailCallback fail) const
{
    using Next = decltype(call(next, Value()));
    const Next result;
    const auto pass = [result](const Quelto::Error& error) { result.Reject(error); };
    const auto goOn = [=](const Value& value) mutable {
        if (isAbsent(next))
            result.Reject(Quelto::Error("Invalid Next Promise"));
        else
            call(next, value).Then([result](const typename Next::Value& value) { result.settle(value); }, pass);
    };
    attach(goOn, [=](const Quelto::Error& error) {
        if (fail)
            fail(error);
        result.Reject(error);
    });
    return result;
}

template <class T> void Promise<T>::deliver(const Promise<Values>& all, const QList<Value>& values)
{
    if constexpr (isPlain)
        all.Resolve();
    else
        all.Resolve(values);
}

template <class T> auto Promise<T>::All(const QList<Promise>& promises) -> Promise<Values>
{
    const Promise<Values> all;
    const auto values = std::make_shared<QList<Value>>();
    if (promises.isEmpty())
        deliver(all, {});
    for (const Promise& one : promises)
        one.attach(
            [all, values, count = promises.size()](const Value& value) {
                values->append(value);
                if (values->size() == count)
                    deliver(all, *values);
            },
            [all](const Quelto::Error& error) { all.Reject(error); });
    return all;
}

template <class T> auto Promise<T>::Sequence(QList<Step> steps) -> Promise<Values>
{
    if constexpr (isPlain) // an absent step would leave a gap among the values, here it is only skipped
        steps.removeIf([](const Step& step) { return !step; });
    const Promise<Values> all;
    runSteps(all, steps, {});
    return all;
}

template <class T> void Promise<T>::runSteps(const Promise<Values>& all, QList<Step> steps, const QList<Value>& values)
{
    if (steps.isEmpty())
        return deliver(all, values);
    const Step step = steps.takeFirst();
    if (!step)
        return all.Reject(Quelto::Error("Invalid Function"));
    step().attach([=](const Value& value) { runSteps(all, steps, values + QList<Value> { value }); },
        [all](const Quelto::Error& error) { all.Reject(error); });
}

}
