/*
 * Swallows taps on child items until m_tapsFrom. SwallowTaps() sets that time and switches the
 * event filter on; the first event after it switches the filter off again.
 */
#include "ui/widgets/controls/TapShield.h"
#include "engine/run/Loop.h"
#include "ui/widgets/controls/UiButton.h"
#include <QPointerEvent>

REGISTER(TapShield)

void TapShield::SwallowTaps(double seconds)
{
    m_seenFrom = loop().unscaledTime;
    // A shorter call doesn't cut a longer one short.
    m_tapsFrom = std::max(m_tapsFrom, m_seenFrom + seconds);
    setFiltersChildMouseEvents(true);
}

bool TapShield::childMouseEventFilter(QQuickItem* item, QEvent* event)
{
    const double now = loop().unscaledTime;
    if (now >= m_tapsFrom) {
        setFiltersChildMouseEvents(false);
        return false;
    }
    const auto* button = qobject_cast<UiButton*>(item);
    if (!event->isPointerEvent() || !static_cast<QPointerEvent*>(event)->isBeginEvent()
        || !qobject_cast<TouchItem*>(item) || (button && button->quick))
        return false;
    // Only taps soon after SwallowTaps() prolong the wait, so steady tapping can't lock the panel
    // for good.
    if (now < m_seenFrom + LastClick::patience)
        m_tapsFrom = std::max(m_tapsFrom, now + LastClick::burst);
    return true;
}
