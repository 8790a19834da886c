// Step sequences: a long story told in one function that waits in between.
//
//   loop().startSteps(this, [this]() -> Steps {
//       co_await WaitSeconds { 0.5 };
//       co_await WaitUntil { [this] { return m_ready; } };
//       co_await showBase();            // another function that returns Steps: part of this run
//       co_await otherRun;              // a RunPtr: runs on its own
//   });
//
// Stopping a sequence stops those that wait for it; one that ends by a fault counts as stopped. A host that is switched
// off or destroyed stops its own: a panel that hides itself in its own sequence gets as far as the next co_await.
//
// Two traps. Hand the lambda itself to startSteps, never call it on the spot: its captures must live as long as the
// run. A Steps function takes its parameters by value for the same reason. And GCC 12 destroys some temporaries of a
// co_await twice: lambdas that capture more than plain values, and structs made from a list in braces. Name them first:
//
//       const Reward reward { "coin", 5 };
//       co_await show(reward);
#pragma once
#include "engine/wiring/Bond.h"
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

class Run;
using RunPtr = std::shared_ptr<Run>;

struct WaitFrame {};
struct WaitSeconds {
    double seconds;
    bool unscaled = false;
};
struct WaitUntil {
    template <std::predicate F> WaitUntil(F isReady) : test(std::move(isReady))
    {
        static_assert(std::is_trivially_destructible_v<F>,
            "capture `this`, references and plain values; a local of the sequence may be captured by reference");
    }
    std::function<bool()> test;
};

class Steps {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    struct Inner { // another Steps function as a part of this run
        explicit Inner(Handle handle) : called(handle) {}
        Q_DISABLE_COPY_MOVE(Inner)
        ~Inner() { called.destroy(); }
        bool await_ready() { return false; }
        void await_suspend(Handle caller);
        void await_resume();
        const Handle called;
    };
    struct promise_type {
        Run* run = nullptr;
        Handle caller {};
        std::exception_ptr fault;

        Steps get_return_object() { return Steps(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { fault = std::current_exception(); }

        std::suspend_always await_transform(WaitFrame);
        std::suspend_always await_transform(WaitSeconds wait);
        std::suspend_always await_transform(WaitUntil wait);
        std::suspend_always await_transform(RunPtr other);
        Inner await_transform(Steps steps) { return Inner(std::exchange(steps.m_handle, {})); }
    };

    Steps(Steps&& other) noexcept : m_handle(std::exchange(other.m_handle, {})) {}
    ~Steps();

private:
    friend class Run;
    explicit Steps(Handle handle) : m_handle(handle) {}
    Handle m_handle;
};

class Run : public std::enable_shared_from_this<Run> {
public:
    enum State { Running, Done, Stopped };
    State state = Running;
    const Bond host;
    bool outlivesHiding = false; // the run goes on while its host is hidden, but not once the host is gone

    Run(QObject* host, std::function<Steps()> body);
    void begin();             // runs to the first wait
    void step(quint64 frame); // goes on if what it waits for has come; once a frame
    void stop();              // from outside or inside; the run's local variables are destroyed

private:
    friend class Steps;
    template <class F> void enter(F f);
    void resume();
    void end(State how);
    void free();

    const char* const m_who; // the host's class, for the log
    bool m_inside = false;   // the run's code is on the stack: nothing of it may be freed
    quint64 m_frame = 0;
    std::function<Steps()> m_body;
    std::optional<Steps> m_root;
    Steps::Handle m_top {};        // the innermost function
    std::function<bool()> m_ready; // what the run waits for; empty: the next frame
    std::vector<std::weak_ptr<Run>> m_waiters;
};
