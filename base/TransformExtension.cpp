#include "base/TransformExtension.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include <QPointer>

QQuickItem* TransformExtension::GetChildByName(const QQuickItem* trans, const QString& name, bool recursion)
{
    return GetChildrenByName(trans, name, recursion).value(0);
}

QList<QQuickItem*> TransformExtension::GetChildrenByName(const QQuickItem* trans, const QString& name, bool recursion)
{
    QList<QQuickItem*> found;
    if (!trans)
        return found;
    for (auto* child : trans->childItems()) {
        if (child->objectName() == name)
            found << child;
        if (recursion)
            found << GetChildrenByName(child, name, true);
    }
    return found;
}

void TransformExtension::DestoryAllChildren(
    const QQuickItem* trans, double delayDestoryTime, const std::function<bool(QQuickItem*)>& checkAction)
{
    if (!trans)
        return;
    QList<QPointer<QQuickItem>> children; // destroying one may destroy others
    for (auto* child : trans->childItems())
        children.prepend(child);
    for (const auto& child : children) {
        if (!child || (checkAction && !checkAction(child)))
            continue;
        if (delayDestoryTime > 0)
            loop().after(delayDestoryTime, child, [child] { destroyItem(child); });
        else
            destroyItem(child);
    }
}
