/*
 * Runs a sequence as a chain of coroutines, of which m_top is the innermost. Awaiting another
 * Steps function makes that one the top, its return makes the caller the top again, and resume()
 * goes on until the top one waits. A wait leaves its test in m_ready, which step() asks once a
 * frame. All code of a run goes through enter(), which turns a fault into a stop and frees the
 * coroutines only when none of them is on the stack.
 */
#include "engine/run/Steps.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"

using Promise = Steps::promise_type;

Steps::~Steps()
{
    // Empty after a move, or once Inner has taken the handle over.
    if (m_handle)
        m_handle.destroy();
}

void Steps::Inner::await_suspend(Handle caller)
{
    // Nothing is resumed here: resume() sees that the top has changed and goes on with it. The
    // called function needs `run` before its own first wait.
    auto& promise = called.promise();
    promise.caller = caller;
    promise.run = caller.promise().run;
    promise.run->m_top = called;
}

void Steps::Inner::await_resume()
{
    // The fault goes on in the caller, at its co_await, where it can be caught.
    if (called.promise().fault)
        std::rethrow_exception(called.promise().fault);
}

std::suspend_always Promise::await_transform(WaitFrame)
{
    // m_ready stays empty, which lets the next step() go on.
    loop().expect(0);
    return {};
}

std::suspend_always Promise::await_transform(WaitSeconds wait)
{
    const double* clock = wait.unscaled ? &loop().unscaledTime : &loop().time;
    const double end = *clock + wait.seconds - 1e-9;
    const double latest = wait.seconds < 1 ? end : end + .05; // a long wait has time until the next calm frame
    run->m_ready = [=] {
        const bool isOver = *clock >= end;
        if (!isOver)
            loop().expect(latest - *clock);
        // The wish is renewed at each failed test, because tick() forgets it with every frame.
        return isOver;
    };
    loop().expect(latest - *clock);
    return {};
}

std::suspend_always Promise::await_transform(WaitUntil wait)
{
    run->m_ready = std::move(wait.test);
    return {};
}

std::suspend_always Promise::await_transform(RunPtr other)
{
    if (!other)
        return {};
    // Weak, so that a run isn't kept alive by those it waits for. A null `other` is no wait beyond
    // the next frame.
    if (other->state == Run::Running)
        other->m_waiters.push_back(run->weak_from_this());
    run->m_ready = [other, self = run] {
        if (other->state == Run::Stopped)
            self->stop();
        return other->state == Run::Done;
    };
    return {};
}

Run::Run(QObject* host, std::function<Steps()> body)
    : host(host), m_who(host ? writtenClass(host)->className() : ""), m_body(std::move(body))
{
}

template <class F> void Run::enter(F f)
{
    m_inside = true;
    // The stop comes while m_inside is still true, so end() leaves the freeing to the lines below.
    if (!guard(m_who, "step sequence", f))
        stop();
    m_inside = false;
    if (state != Running)
        free();
}

void Run::begin()
{
    enter([&] {
        m_root.emplace(m_body());
        m_top = m_root->m_handle;
        m_top.promise().run = this;
        resume();
    });
}

void Run::step(quint64 frame)
{
    // A run that began or went on in this frame has had its turn.
    if (state != Running || m_frame == frame)
        return;
    if (host.isBroken())
        stop();
    else
        enter([&] {
            // The state is asked after the test, which may itself have stopped the run.
            if ((!m_ready || m_ready()) && state == Running)
                resume();
        });
}

// Functions call and return by way of this loop, not one from inside the other: that would fill the stack.
void Run::resume()
{
    m_frame = loop().frame;
    // Cleared before the code goes on, since its next co_await fills it anew.
    m_ready = {};
    // If A calls B, the top is B while `now` is A, so B is resumed; when B is done the top is A
    // again. A plain wait leaves both equal and ends the loop.
    for (Steps::Handle now {}; state == Running && now != m_top;) {
        now = m_top;
        now.resume();
        if (!now.done()) // the function waits, or has called another one
            continue;
        const auto& promise = now.promise();
        // A fault in a called function is left to await_resume(); only the outermost one throws
        // from here, into the guard of enter().
        if (promise.caller && state == Running)
            m_top = promise.caller;
        else if (promise.fault)
            std::rethrow_exception(promise.fault);
        else if (state == Running)
            end(Done);
    }
}

void Run::stop()
{
    if (state == Running)
        end(Stopped);
}

void Run::end(State how)
{
    state = how;
    // Only a stop is passed on here. Those that wait for a run that is done notice it by their own
    // test, in step().
    for (const auto& waiter : std::exchange(m_waiters, {}))
        if (const auto run = waiter.lock(); run && how == Stopped)
            run->stop();
    if (!m_inside)
        free();
}

void Run::free()
{
    // The coroutines go before the body, whose captures their code and local variables may still
    // use.
    m_root.reset();
    m_body = {};
    m_ready = {};
}
