/*
 * Remembers a day by the server's clock and the panels seen on it; once that day is over, the list
 * counts as empty.
 */
#include "game/shop/goods/SeenOffers.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"

SeenOffers& SeenOffers::Instance() { return single<SeenOffers>(); }

bool SeenOffers::IsOfToday() const { return ExtensionTool::IsDateToday(m_day, TimeManager::ServerUtcNow()); }

bool SeenOffers::Has(const QString& panel) const { return IsOfToday() && m_panels->contains(panel); }

void SeenOffers::Add(const QString& panel)
{
    if (Has(panel))
        return;
    // Built before m_day changes, or an older day's panels would count as today's.
    m_panels = (IsOfToday() ? m_panels.get() : QStringList()) + QStringList { panel };
    m_day = TimeManager::ServerUtcNow();
}
