// Making, finding and destroying items of the scene.
#pragma once
#include <QQuickItem>

class QQmlComponent;

// The created hook runs inside this call; null and one log line where the template is faulty.
QQuickItem* instantiate(QQmlComponent& component, QQuickItem* parent);

// Hides and detaches at once and runs the hooks of the whole subtree; memory is freed at the end of the frame, because
// an item must never be deleted inside its own click or drag.
void destroyItem(QQuickItem* item);

// Finds an item by objectName, also among those that a Repeater or list made. A path is split at "/".
QQuickItem* findItem(QQuickItem* root, const QString& path);
template <class T> T* findItem(QQuickItem* root, const QString& path) { return qobject_cast<T*>(findItem(root, path)); }

// The children of one class, in their order; also those that a Repeater made.
template <class T> QList<T*> childrenOf(const QQuickItem* parent)
{
    QList<T*> found;
    for (auto* child : parent->childItems())
        if (auto* one = qobject_cast<T*>(child))
            found << one;
    return found;
}

// The order in which Qt draws the children: the front one last.
QList<QQuickItem*> inDrawingOrder(QList<QQuickItem*> children);

// The item that gets a touch at this point of the window; null: none.
QQuickItem* itemUnder(QQuickItem* root, QPointF scenePoint);

// Puts an item into another parent, which owns it from now on, without moving it on the screen: place, size and turn
// are kept. The item stands last there, in front of the others.
void reparentInPlace(QQuickItem* item, QQuickItem* parent);
