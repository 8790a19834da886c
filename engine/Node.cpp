/*
 * Decides when the hooks of nodes and behaviours run. Both call onCreated once their template is
 * complete, then turn active or inactive as their item gains or loses its window and visibility.
 * The first activation enters them in the loop's list, where they stay until they are destroyed;
 * the loop passes over inactive ones.
 */
#include "engine/Node.h"
#include "engine/Guard.h"
#include "engine/Loop.h"

static std::vector<void (*)()>& registrations()
{
    // Local to the function, so it exists as soon as the first static TypeRegistration needs it,
    // whichever source file is initialised first.
    static std::vector<void (*)()> all;
    return all;
}

TypeRegistration::TypeRegistration(void (*add)()) { registrations().push_back(add); }

void TypeRegistration::runAll()
{
    for (auto add : registrations())
        add();
}

Hooks::~Hooks()
{
    // What was never active is not in the list and need not touch the loop.
    if (m_listed)
        loop().forget(this);
}

void Hooks::setActive(bool on)
{
    if (on == m_active)
        return;
    // Set before the hook runs, so a repeated call from inside onEnabled or onDisabled returns at
    // once.
    m_active = on;
    if (on) {
        if (!m_listed)
            loop().add(this);
        m_listed = true;
        guard("onEnabled", [&] { onEnabled(); });
    } else {
        // Sequences are stopped by their QObject host, which Hooks itself is not. They end before
        // onDisabled runs.
        if (auto* host = dynamic_cast<QObject*>(this))
            loop().stopSteps(host);
        guard("onDisabled", [&] { onDisabled(); });
    }
}

// The template engine reports a forgotten reference only after componentComplete(), when the created hook would
// already have used it.
static bool hasAllReferences(const QObject* object)
{
    bool complete = true;
    const auto* meta = object->metaObject();
    for (int i = 0; i < meta->propertyCount(); ++i) {
        const auto property = meta->property(i);
        // Only required properties that point to QObjects count; optional references may stay
        // null.
        if (!property.isRequired() || !property.metaType().flags().testFlag(QMetaType::PointerToQObject)
            || property.read(object).value<QObject*>())
            continue;
        qWarning("%s: reference %s is missing", meta->className(), property.name());
        complete = false;
    }
    return complete;
}

void Node::componentComplete()
{
    QQuickItem::componentComplete();
    m_broken = !hasAllReferences(this);
    if (m_broken)
        return;
    guard("onCreated", [&] { onCreated(); });
    refreshActive();
}

void Node::itemChange(ItemChange change, const ItemChangeData& data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged || change == ItemSceneChange)
        refreshActive();
}

void Node::refreshActive()
{
    // Visibility and window can change while the template is still being built, which must not
    // enable anything before onCreated.
    if (isComponentComplete() && !m_broken)
        setActive(window() && isVisible());
}

void Behaviour::componentComplete()
{
    guard("onCreated", [&] { onCreated(); });
    // A behaviour is no item, so it follows its parent's signals. Without a parent item it stays
    // inactive.
    const auto refresh = [this] { setActive(item() && item()->window() && item()->isVisible()); };
    if (item()) {
        connect(item(), &QQuickItem::visibleChanged, this, refresh);
        connect(item(), &QQuickItem::windowChanged, this, refresh);
    }
    refresh();
}
