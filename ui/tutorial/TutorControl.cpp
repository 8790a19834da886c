/*
 * Looks up a control by panel name and path, depth first among the visible items, and gives its
 * rectangle on the canvas.
 */
#include "ui/tutorial/TutorControl.h"
#include "engine/scene/Stage.h"
#include "ui/panels/UISystem.h"

static QQuickItem* findSeen(QQuickItem* root, const QStringList& way)
{
    if (way.isEmpty() || !root->isVisible())
        return way.isEmpty() ? root : nullptr;
    for (auto* child : root->childItems()) {
        const bool isNext = child->objectName() == way.first() && child->isVisible();
        // A child that doesn't match is searched with the whole way, so the path may leave out
        // levels between two names. If a match leads nowhere, the next sibling is tried.
        if (auto* found = findSeen(child, isNext ? way.mid(1) : way))
            return found;
    }
    return nullptr;
}

QQuickItem* TutorControl::Find() const
{
    auto* panel = UISystem::Instance().TryGetUI(window);
    return panel ? findSeen(panel, m_way.split('/', Qt::SkipEmptyParts)) : nullptr;
}

QRectF TutorControl::PlaceOf(const QQuickItem* item)
{
    return item->mapRectToItem(stage().canvas, item->boundingRect());
}
