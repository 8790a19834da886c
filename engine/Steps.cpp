/*
 * Runs coroutines as stacks of nested functions, driven once a frame. step() asks m_ready, set by
 * the last wait, whether to go on, and resume() continues m_top, the innermost function. A
 * co_await of another Steps moves m_top down to it, and its end moves m_top back up.
 */
#include "engine/Steps.h"
#include "engine/Guard.h"
#include "engine/Loop.h"

using Promise = Steps::promise_type;

Steps::~Steps()
{
    if (m_handle)
        m_handle.destroy();
}

// A null parent means that the root has ended: m_top becomes null, by which resume() knows it, and
// control returns there.
std::coroutine_handle<> Steps::Final::await_suspend(Handle ended) noexcept
{
    const auto& promise = ended.promise();
    promise.run->m_top = promise.parent;
    return promise.parent ? std::coroutine_handle<>(promise.parent) : std::noop_coroutine();
}

Steps::Inner::~Inner()
{
    if (child)
        child.destroy();
}

std::coroutine_handle<> Steps::Inner::await_suspend(Handle parent)
{
    auto& promise = child.promise();
    promise.parent = parent;
    promise.run = parent.promise().run;
    promise.run->m_top = child;
    return child;
}

// An exception climbs function by function: the caller gets it here and may catch it.
void Steps::Inner::await_resume()
{
    if (child.promise().error)
        std::rethrow_exception(child.promise().error);
}

std::suspend_always Promise::await_transform(WaitFrame) { return {}; }

std::suspend_always Promise::await_transform(WaitSeconds wait)
{
    const double* clock = wait.unscaled ? &loop().unscaledTime : &loop().time;
    // A hair early, since summed frame times can fall short: ten times 0.1 gives
    // 0.9999999999999999.
    run->m_ready = [clock, end = *clock + wait.seconds - 1e-9] { return *clock >= end; };
    return {};
}

std::suspend_always Promise::await_transform(WaitUntil wait)
{
    run->m_ready = std::move(wait.test);
    return {};
}

std::suspend_always Promise::await_transform(RunPtr other)
{
    if (other->state == Run::Running)
        other->m_waiters.push_back(run->weak_from_this());
    run->m_ready = [other, self = run] {
        if (other->state == Run::Stopped)
            self->stop();
        return other->state == Run::Done;
    };
    return {};
}

void Run::begin()
{
    m_root.emplace(m_body());
    m_root->m_handle.promise().run = this;
    m_top = m_root->m_handle;
    resume();
}

void Run::step(quint64 frame)
{
    if (state != Running || m_frame == frame)
        return;
    // m_hosted tells a host that has died from a run that was given none.
    if (m_hosted && !m_host) {
        stop();
        return;
    }
    bool go = true;
    const auto keep = shared_from_this();
    if (m_ready && !guard("step sequence's wait", [&] { go = m_ready(); }))
        stop();
    if (go && state == Running)
        resume();
}

void Run::resume()
{
    const auto keep = shared_from_this();
    m_frame = loop().frame;
    // Cleared, since WaitFrame sets no test and the last one would be asked again.
    m_ready = {};
    m_inside = true;
    m_top.resume();
    m_inside = false;
    if (state == Stopped) // from within: only now is it suspended and can be freed
        m_root.reset();
    else if (!m_top) {
        // A run that ended by an exception counts as Done too, so those that wait for it go on.
        if (const auto error = m_root->m_handle.promise().error)
            guard("step sequence", [&] { std::rethrow_exception(error); });
        end(Done);
    }
}

void Run::stop()
{
    if (state == Running)
        end(Stopped);
}

// A function that is just running can't be freed, so with m_inside set resume() frees it later.
// Otherwise the frames go before m_body, whose captures they use.
void Run::end(State how)
{
    const auto keep = shared_from_this();
    state = how;
    if (how == Stopped)
        for (const auto& waiter : std::exchange(m_waiters, {}))
            if (const auto run = waiter.lock())
                run->stop();
    if (m_inside)
        return;
    m_root.reset();
    m_body = {};
    m_ready = {};
}
