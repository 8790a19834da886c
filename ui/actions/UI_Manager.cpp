/*
 * Keeps one signal per group name in a single shared hash. Registering adds a listener in its
 * owner's name, and invoking hands the parameter to the listeners of that group.
 */
#include "ui/actions/UI_Manager.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include <QHash>

struct RefreshGroups : QHash<QString, Signal<const QString&>> {};

static bool isSwitchedOff(const QQuickItem* item) // true: the item itself is hidden, not only a parent
{
    // Under a hidden parent isVisible() is false for the item too, so its own switch can't be told
    // and it doesn't count as switched off.
    return !item->isVisible() && (!item->parentItem() || item->parentItem()->isVisible());
}

void UI_Manager::RegisterRefreshEvent(QQuickItem* owner, const Refresh& refresh, const QString& group)
{
    single<RefreshGroups>()[group].listen(owner, [=](const QString& parameter) {
        if (!isSwitchedOff(owner))
            refresh(parameter);
    });
}

void UI_Manager::UnRegisterRefreshEvent(const QString& group) { single<RefreshGroups>().remove(group); }

void UI_Manager::UnRegisterRefreshEvent(const QQuickItem* owner)
{
    for (auto& group : single<RefreshGroups>())
        group.forget(owner);
}

void UI_Manager::InvokeRefreshEvent(const QString& parameter, const QString& group)
{
    auto listeners = single<RefreshGroups>().value(group); // a copy: a listener may remove the group
    listeners(parameter);
}
