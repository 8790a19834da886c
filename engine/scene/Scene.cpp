#include "engine/scene/Scene.h"
#include "engine/run/Loop.h"
#include "engine/scene/Node.h"
#include "engine/wiring/Guard.h"
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QSet>

QQuickItem* instantiate(QQmlComponent& component, QQuickItem* parent)
{
    auto* context = component.creationContext();
    if (!context && parent)
        context = qmlContext(parent);
    const int missingOutside = std::exchange(Hooks::missingReferences, 0);
    QObject* object
        = component.isReady() ? component.beginCreate(context ?: component.engine()->rootContext()) : nullptr;
    auto* item = qobject_cast<QQuickItem*>(object);
    if (item) { // the parent is set before the created hook runs
        item->setParent(parent);
        item->setParentItem(parent);
    }
    if (object)
        component.completeCreate();
    const bool isMissing = std::exchange(Hooks::missingReferences, missingOutside); // missing ones are logged already
    if (item && !component.isError() && !isMissing) {
        QQmlEngine::setObjectOwnership(item, QQmlEngine::CppOwnership);
        return item;
    }
    if (!isMissing)
        qWarning("template: %s",
            component.isError() ? qPrintable(component.errorString().trimmed())
                                : qPrintable(component.url().toString() + ": its root is not an item"));
    if (item)
        destroyItem(item);
    else
        delete object;
    return nullptr;
}

static void collect(QObject* object, QSet<const QObject*>& known, QList<QPointer<QObject>>& family)
{
    if (known.contains(object))
        return;
    known.insert(object);
    family << object;
    if (const auto* item = qobject_cast<QQuickItem*>(object))
        for (auto* child : item->childItems())
            collect(child, known, family);
    for (auto* child : object->children())
        collect(child, known, family);
}

static void freeItem(QQuickItem* item)
{
    if (!item)
        return;
    if (!qmlContext(item)) // made in C++: such an item doesn't quieten the bindings below it
        while (!item->childItems().isEmpty())
            freeItem(item->childItems().first()); // may free others with it
    delete item;
}

void destroyItem(QQuickItem* item)
{
    if (!item)
        return;
    item->setVisible(false); // first: whoever holds a part of the item may put that elsewhere now
    QSet<const QObject*> known;
    QList<QPointer<QObject>> family; // QPointer: a hook may free any of them
    collect(item, known, family);
    for (const auto& object : family)
        if (auto* hooks = dynamic_cast<Hooks*>(object.data()))
            hooks->destroy();
    loop().forget(known);

    // A visual child that belongs to another object would outlive the item. Such a child goes last: a Repeater wants to
    // end its own.
    for (const auto& object : family)
        if (auto* child = qobject_cast<QQuickItem*>(object); child && child != item && !known.contains(child->parent()))
            child->setParent(item);
    QQuickItem* bin = nullptr;
    if (auto* parent = item->parentItem(); parent && !Hooks::switching) { // switching: Qt may walk the parent's list
        bin = new QQuickItem; // as large as the parent, because bindings still look at it
        bin->setSize(parent->size());
        item->setParentItem(bin);
    }
    loop().atEndOfFrame([item = QPointer(item), bin] {
        freeItem(item);
        delete bin;
    });
}

static QQuickItem* findByName(QQuickItem* root, QStringView name)
{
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
    for (const auto name : QStringView(path).split(u'/', Qt::SkipEmptyParts))
        if (root)
            root = findByName(root, name);
    return root;
}

QList<QQuickItem*> inDrawingOrder(QList<QQuickItem*> children)
{
    std::stable_sort(children.begin(), children.end(), [](auto* a, auto* b) { return a->z() < b->z(); });
    return children;
}

QQuickItem* itemUnder(QQuickItem* root, QPointF scenePoint)
{
    if (!root->isVisible() || !root->isEnabled())
        return nullptr;
    const QPointF point = root->mapFromScene(scenePoint);
    if (root->clip() && !root->clipRect().contains(point))
        return nullptr;
    const auto children = inDrawingOrder(root->childItems());
    const auto front = std::find_if(children.begin(), children.end(), [](auto* child) { return child->z() >= 0; });
    const auto find = [&](auto first, auto end) -> QQuickItem* {
        while (end != first)
            if (auto* hit = itemUnder(*--end, scenePoint))
                return hit;
        return nullptr;
    };
    if (auto* hit = find(front, children.end()))
        return hit;
    if (root->acceptedMouseButtons() && root->contains(point))
        return root;
    return find(children.begin(), front); // those with a negative z lie behind their parent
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
    const QPointF place = item->mapToScene(item->transformOriginPoint());
    const double scale = worldScale(item), turn = worldTurn(item), parentScale = worldScale(parent);
    item->setParent(parent); // the item must no longer die with its old parent
    item->setParentItem(parent);
    if (parentScale) // 0: the parent has yet to grow, and the item grows with it
        item->setScale(scale / parentScale);
    item->setRotation(turn - worldTurn(parent));
    item->setPosition(parent->mapFromScene(place) - item->transformOriginPoint());
}
