// Finding and removing the children of an item. No feature uses it yet.
#pragma once
#include <QQuickItem>

namespace TransformExtension {

// Finds children by objectName. With `recursion`, all that is below a child is searched before the next child;
// findItem() of engine/ prefers the nearest one instead.
QQuickItem* GetChildByName(const QQuickItem* trans, const QString& name, bool recursion);
QList<QQuickItem*> GetChildrenByName(const QQuickItem* trans, const QString& name, bool recursion);

// Destroys the children from the last to the first. Those that checkAction refuses stay.
void DestoryAllChildren(
    const QQuickItem* trans, double delayDestoryTime = 0, const std::function<bool(QQuickItem*)>& checkAction = {});

}
