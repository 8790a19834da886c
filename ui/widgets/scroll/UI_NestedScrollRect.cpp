#include "ui/widgets/scroll/UI_NestedScrollRect.h"
#include "ui/widgets/scroll/Pager.h"

REGISTER(UI_NestedScrollRect)

void UI_NestedScrollRect::onCreated()
{
    for (auto* around = item()->parentItem(); around && !anotherScrollRect; around = around->parentItem())
        if (around->inherits("QQuickFlickable"))
            anotherScrollRect = around;
    Pager::TakeDrags(item(), m_thisIsUpAndDown);
    if (anotherScrollRect)
        Pager::TakeDrags(anotherScrollRect, !m_thisIsUpAndDown);
}
