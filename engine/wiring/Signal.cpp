#include "engine/wiring/Signal.h"

void Listeners::add(QObject* host, const MethodId& method, std::shared_ptr<const void> call)
{
    m_all.append({ Bond(host), method, std::move(call) });
}

void Listeners::forget(const QObject* host)
{
    m_all.removeIf([host](const Listener& one) { return one.host.isTo(host); });
}

void Listeners::forgetLast(const QObject* host, const MethodId& method)
{
    if (const auto i = lastIndexOf(host, method); i >= 0)
        m_all.removeAt(i);
}

void Listeners::forgetBroken()
{
    m_all.removeIf([](const Listener& one) { return one.host.isBroken(); });
}

bool Listeners::isHeard() const
{
    return std::any_of(m_all.begin(), m_all.end(), [](const Listener& one) { return !one.host.isBroken(); });
}

qsizetype Listeners::lastIndexOf(const QObject* host, const MethodId& method) const
{
    qsizetype i = m_all.size() - 1;
    while (i >= 0 && !(m_all[i].host.isTo(host) && m_all[i].method == method))
        --i;
    return i;
}
