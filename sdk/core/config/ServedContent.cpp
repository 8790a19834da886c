#include "sdk/core/config/ServedContent.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Single.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/saving/SaveUtils.h"
#include "sdk/core/time/TimerSystem.h"

namespace Quelto {

// Kept by this phone, whichever saved game it plays.
static constexpr auto collection = "served", startsKey = "failed starts", dayKey = "left out on";

ServedContent& ServedContent::Instance() { return single<ServedContent>(); }

void ServedContent::Count(int failed) { SaveUtils::SetInt2(collection, startsKey, failed); }

void ServedContent::BeginStart()
{
    const qint64 today = TimerSystem::UtcNow().date().toJulianDay();
    m_failed = SaveUtils::GetInt2(collection, startsKey);
    if (m_failed >= 2) {
        LogUtils::LogErrorToSDK("[ServedContent] two starts have failed: nothing that is served counts today");
        SaveUtils::SetLong2(collection, dayKey, today);
    }
    m_isLeftOut = SaveUtils::GetLong2(collection, dayKey) == today;
    m_isStarting = true;
    Count(m_failed + 1);
    // A start that the player leaves doesn't count as failed, unless they have waited for a minute.
    appPause().changed.listen(nullptr, [this, longest = loop().unscaledTime + 60](bool isPaused) {
        if (m_isStarting)
            Count(m_failed + (!isPaused || loop().unscaledTime > longest));
    });
}

void ServedContent::HasComeUp()
{
    m_isStarting = false;
    // After a start without served content, the count begins at 1: if that content was to blame, it is left out again
    // after one more failed start.
    Count(m_isLeftOut);
}

}
