#include "engine/scene/Node.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include <QMetaProperty>
#include <QQmlInfo>

static std::vector<void (*)()>& registrations()
{
    static std::vector<void (*)()> all;
    return all;
}

TypeRegistration::TypeRegistration(void (*add)()) { registrations().push_back(add); }

void TypeRegistration::runAll()
{
    for (auto add : registrations())
        add();
}

static const std::vector<QMetaProperty>& requiredReferences(const QMetaObject* type)
{
    static std::map<const QMetaObject*, std::vector<QMetaProperty>> known; // thousands of items share a class
    const auto [place, isNew] = known.try_emplace(type);
    for (int i = 0; isNew && i < type->propertyCount(); ++i)
        if (const auto property = type->property(i);
            property.isRequired() && property.metaType().flags().testFlag(QMetaType::PointerToQObject))
            place->second.push_back(property);
    return place->second;
}

Hooks::~Hooks()
{
    if (m_active)
        loop().remove(this);
}

// Qt reports a forgotten reference too, but only after the created hook has used it.
void Hooks::create()
{
    const auto* type = writtenClass(m_self);
    m_class = type->className();
    bool complete = true;
    for (const auto& reference : requiredReferences(type))
        if (!reference.read(m_self).value<QObject*>()) {
            qmlWarning(m_self) << "reference " << reference.name() << " is missing";
            complete = false;
            ++missingReferences;
        }
    if (!complete)
        return;
    m_life = Creating;
    guard(m_class, "onCreated", [&] { onCreated(); });
    if (m_life == Creating)
        m_life = Alive;
}

void Hooks::setActive(bool on)
{
    if (on == m_active || m_life != Alive)
        return;
    m_active = on;
    ++switching;
    if (on) {
        loop().add(this);
        guard(m_class, "onEnabled", [&] { onEnabled(); });
    } else {
        loop().remove(this);
        loop().stopSteps(m_self);
        guard(m_class, "onDisabled", [&] { onDisabled(); });
    }
    --switching;
}

void Hooks::destroy()
{
    setActive(false);
    const auto before = std::exchange(m_life, Destroyed);
    if (before == Creating || before == Alive)
        guard(m_class, "onDestroyed", [&] { onDestroyed(); });
}

void Node::componentComplete()
{
    QQuickItem::componentComplete();
    create();
    setActive(window() && isVisible());
}

void Node::itemChange(ItemChange change, const ItemChangeData& data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged || change == ItemSceneChange)
        setActive(window() && isVisible());
}

void Behaviour::componentComplete()
{
    create();
    const auto refresh = [this] { setActive(item() && item()->window() && item()->isVisible()); };
    if (item()) {
        connect(item(), &QQuickItem::visibleChanged, this, refresh);
        connect(item(), &QQuickItem::windowChanged, this, refresh);
    }
    refresh();
}
