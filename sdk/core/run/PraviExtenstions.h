// Small operations on items that may be gone. No feature uses them yet.
#pragma once
#include "engine/scene/Node.h"

namespace Quelto::PraviExtenstions {

// The item's behaviour of this kind; an item without one gets one. Null if the item is null.
template <class T> T* SafeGetComponent(QQuickItem* item)
{
    if (!item)
        return nullptr;
    if (auto* found = item->findChild<T*>(QString(), Qt::FindDirectChildrenOnly))
        return found;
    auto* made = new T(item);
    made->componentComplete();
    return made;
}
template <class T> T* SafeGetComponent(const Behaviour* behaviour)
{
    return behaviour ? SafeGetComponent<T>(behaviour->item()) : nullptr;
}

inline void SetVisible(QQuickItem* item, bool show) // what is not shown takes no touches, but keeps its place
{
    if (!item)
        return;
    item->setOpacity(show);
    item->setEnabled(show);
}

}
