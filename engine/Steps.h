// Step sequences: a long story told in one function that waits in between.
//
//   loop().startSteps(this, [this]() -> Steps {
//       co_await WaitSeconds { 0.5 };
//       co_await WaitUntil { [this] { return m_ready; } };
//       co_await showBase();            // another function that returns Steps: part of this run
//   });
//
// Stopping a sequence stops those that wait for it. A host that is switched off or destroyed stops its own.
// Hand the lambda itself to startSteps, never call it on the spot: its captures must live as long as the run.
#pragma once
#include <QPointer>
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
    std::function<bool()> test;
};

class Steps {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    struct Final { // the innermost function has ended: back to the one that called it
        bool await_ready() noexcept { return false; }
        std::coroutine_handle<> await_suspend(Handle ended) noexcept;
        void await_resume() noexcept {}
    };
    struct Inner { // another Steps function as a part of this run
        explicit Inner(Handle handle) : child(handle) {}
        Inner(Inner&& other) noexcept : child(std::exchange(other.child, {})) {}
        ~Inner();
        bool await_ready() { return false; }
        std::coroutine_handle<> await_suspend(Handle parent);
        void await_resume();
        Handle child;
    };
    struct promise_type {
        Run* run = nullptr;
        Handle parent {};
        std::exception_ptr error;

        Steps get_return_object() { return Steps(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        Final final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }

        std::suspend_always await_transform(WaitFrame);
        std::suspend_always await_transform(WaitSeconds wait);
        std::suspend_always await_transform(WaitUntil wait);
        std::suspend_always await_transform(RunPtr other); // a sequence that runs on its own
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

    Run(QObject* host, std::function<Steps()> body) : m_host(host), m_hosted(host), m_body(std::move(body)) {}
    void begin();             // runs to the first wait
    void step(quint64 frame); // goes on if what it waits for has come; once a frame
    void stop();              // from outside or inside; its locals are destroyed
    const QObject* host() const { return m_host; }

private:
    friend class Steps;
    void resume();
    void end(State how);

    QPointer<QObject> m_host;
    bool m_hosted, m_inside = false;
    quint64 m_frame = 0;
    std::function<Steps()> m_body;
    std::optional<Steps> m_root;
    Steps::Handle m_top {}; // the innermost function
    std::function<bool()> m_ready;
    std::vector<std::weak_ptr<Run>> m_waiters;
};
