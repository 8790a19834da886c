// Finding and removing the children of an item. No feature uses it yet.
#pragma once
#include <QQuickItem>

namespace TransformExtension {

// By objectName. With `recursion` all that is below a child is searched before the next child; findItem() of engine/
// prefers the nearest one instead.
QQuickItem* GetChildByName(const QQuickItem* trans, const QString& name, bool recursion);
QList<QQuickItem*> GetChildrenByName(const QQuickItem* trans, const QString& name, bool recursion);

// From the last to the first; those that the check refuses stay.
void DestoryAllChildren(
    const QQuickItem* trans, double delayDestoryTime = 0, const std::function<bool(QQuickItem*)>& checkAction = {});

}
