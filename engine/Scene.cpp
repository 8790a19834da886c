/*
 * Builds items from templates, destroys them, finds them by name or point, and moves them between
 * parents without a visible jump. An item made by instantiate() belongs to C++ and ends through
 * destroyItem(), which runs its last hooks at once but leaves the deletion to the end of the
 * loop's frame. So a handler may destroy the very item that it runs in.
 */
#include "engine/Scene.h"
#include "engine/Guard.h"
#include "engine/Loop.h"
#include "engine/Node.h"
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QSet>

QQuickItem* instantiate(QQmlComponent& component, QQuickItem* parent)
{
    auto* context = component.creationContext();
    // The component's own context comes first, then the parent's, then the engine's root.
    if (!context && parent)
        context = qmlContext(parent);
    QObject* object
        = component.isReady() ? component.beginCreate(context ?: component.engine()->rootContext()) : nullptr;
    auto* item = qobject_cast<QQuickItem*>(object);
    if (item) { // the parent is set before the created hook runs
        item->setParent(parent);
        item->setParentItem(parent);
    }
    // A creation that has begun must be completed even if the object is no item and is deleted
    // next.
    if (object)
        component.completeCreate();
    if (!item || component.isError()) {
        qWarning("template: %s", qPrintable(component.errorString().trimmed()));
        delete object;
        return nullptr;
    }
    // Keeps the script engine's garbage collector from deleting an item that has no parent.
    QQmlEngine::setObjectOwnership(item, QQmlEngine::CppOwnership);
    return item;
}

// Visits an object before what is below it. Visual children come first, then the remaining QObject
// children, such as behaviours; `seen` keeps a child that is both from being visited twice.
// Components are templates, not living objects, and are skipped.
template <class F> static void eachBelow(QObject* object, const F& f)
{
    f(object);
    QSet<QObject*> seen;
    if (const auto* item = qobject_cast<QQuickItem*>(object))
        for (auto* child : item->childItems()) {
            seen.insert(child);
            eachBelow(child, f);
        }
    for (auto* child : object->children())
        if (!seen.contains(child) && !qobject_cast<QQmlComponent*>(child))
            eachBelow(child, f);
}

static void adoptVisualChildren(QQuickItem* item) // those with another QObject parent would outlive it
{
    for (auto* child : item->childItems()) {
        adoptVisualChildren(child);
        child->setParent(item);
    }
}

void destroyItem(QQuickItem* item)
{
    if (!item)
        return;
    // Runs while the tree is still whole, so hooks can reach their parents and children. Each
    // object hears onDisabled, if it was active, before onDestroyed.
    eachBelow(item, [](QObject* object) {
        if (auto* hooks = dynamic_cast<Hooks*>(object)) {
            hooks->setActive(false);
            guard("onDestroyed", [&] { hooks->onDestroyed(); });
        }
    });
    adoptVisualChildren(item);
    item->setVisible(false);
    item->setParentItem(nullptr);
    // The pointer turns null if the item dies earlier, with its parent or through a second call,
    // and deleting null does nothing.
    loop().atEndOfFrame([item = QPointer(item)] { delete item; });
}

static QQuickItem* findByName(QQuickItem* root, QStringView name)
{
    // Direct children win over deeper ones of the same name.
    for (auto* child : root->childItems())
        if (child->objectName() == name)
            return child;
    for (auto* child : root->childItems())
        if (auto* found = findByName(child, name))
            return found;
    return nullptr;
}

QQuickItem* findItem(QQuickItem* root, const QString& path)
{
    // Each part may lie at any depth below the one before: "shop/buy" finds shop somewhere under
    // root, then buy somewhere under shop. Once a part is missing, the result is null.
    for (const auto name : QStringView(path).split(u'/'))
        if (root)
            root = findByName(root, name);
    return root;
}

static void collectUnder(QQuickItem* item, QPointF scenePoint, QList<QQuickItem*>& hits)
{
    const QPointF point = item->mapFromScene(scenePoint);
    // Hidden or disabled items, and clipping ones that the point misses, rule out all below them.
    // Without clipping, children are tested even where they stick out of their parent.
    if (!item->isVisible() || !item->isEnabled() || (item->clip() && !item->clipRect().contains(point)))
        return;
    auto children = item->childItems();
    // Equal z keeps the order of the children, and walking backwards puts the front one first: A,
    // B, C with z 0, 1, 0 are visited as B, C, A.
    std::stable_sort(children.begin(), children.end(), [](auto* a, auto* b) { return a->z() < b->z(); });
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        collectUnder(*child, scenePoint, hits);
    if (item->acceptedMouseButtons() && item->contains(point))
        hits << item;
}

QList<QQuickItem*> itemsUnder(QQuickItem* root, QPointF scenePoint)
{
    QList<QQuickItem*> hits;
    collectUnder(root, scenePoint, hits);
    return hits;
}

static double worldScale(const QQuickItem* item)
{
    double scale = 1;
    for (; item; item = item->parentItem())
        scale *= item->scale();
    return scale;
}

static double worldTurn(const QQuickItem* item)
{
    double degrees = 0;
    for (; item; item = item->parentItem())
        degrees += item->rotation();
    return degrees;
}

void reparentInPlace(QQuickItem* item, QQuickItem* parent)
{
    // Place, scale and turn are measured before the parent changes. The origin point is used
    // because scaling and rotating the item leave it where it is.
    const QPointF place = item->mapToScene(item->transformOriginPoint());
    const double scale = worldScale(item), turn = worldTurn(item);
    item->setParentItem(parent);
    // An item of scale 1 under a parent of 2 gets 0.5 under a parent of 4. The new parent's total
    // scale must not be zero.
    item->setScale(scale / worldScale(parent));
    item->setRotation(turn - worldTurn(parent));
    item->setPosition(parent->mapFromScene(place) - item->transformOriginPoint());
}
