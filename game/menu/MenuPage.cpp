#include "game/menu/MenuPage.h"
#include "engine/Loop.h"
#include "ui/widgets/controls/UiClickable.h"
#include <QPointerEvent>

void MenuPage::SwallowTaps(double seconds)
{
    setFiltersChildMouseEvents(true);
    m_tapsFrom = std::max(m_tapsFrom, loop().unscaledTime + seconds);
}

bool MenuPage::childMouseEventFilter(QQuickItem* item, QEvent* event)
{
    const double now = loop().unscaledTime;
    if (now >= m_tapsFrom) {
        setFiltersChildMouseEvents(false);
        return false;
    }
    if (!event->isPointerEvent() || !static_cast<QPointerEvent*>(event)->isBeginEvent()
        || !qobject_cast<TouchItem*>(item))
        return false;
    SwallowTaps(LastClick::burst);
    return true;
}
