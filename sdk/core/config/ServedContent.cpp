#include "sdk/core/config/ServedContent.h"
#include "engine/AppPause.h"
#include "engine/Single.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/run/GameUtil.h"
#include "sdk/core/saving/SaveUtils.h"
#include <QCryptographicHash>

namespace Quelto {

// The phone's own, whosever game is on it: how many starts have failed, and the print of what was last served by each name.
static constexpr auto collection = "served", startsKey = "failed starts", leftOutKey = "left out";

ServedContent& ServedContent::Instance() { return single<ServedContent>(); }

void ServedContent::Count(int failed) { SaveUtils::SetInt2(collection, startsKey, failed); }

void ServedContent::LeaveOut(bool isLeftOut)
{
    m_isLeftOut = isLeftOut;
    SaveUtils::SetBool2(collection, leftOutKey, isLeftOut);
}

void ServedContent::BeginStart()
{
    m_failed = SaveUtils::GetInt2(collection, startsKey);
    m_isStarting = true;
    m_isLeftOut = SaveUtils::GetBool2(collection, leftOutKey);
    if (m_failed >= 2 && !m_isLeftOut) {
        LogUtils::LogErrorToSDK("[ServedContent] two starts have failed: nothing that is served counts any more");
        LeaveOut(true);
    }
    MayUse("the game", GameUtil::GetVersion().toUtf8()); // a newer one may bear it
    Count(m_failed + 1);
    appPause().changed.listen(nullptr, [this](bool isPaused) { // who leaves it meanwhile may not come back
        if (m_isStarting)
            Count(m_failed + !isPaused);
    });
}

void ServedContent::HasComeUp()
{
    m_isStarting = false;
    Count(0);
}

bool ServedContent::MayUse(const QString& name, const QByteArray& content)
{
    if (!m_isStarting && !m_isLeftOut)
        return true;
    const QString print = QCryptographicHash::hash(content, QCryptographicHash::Md5).toHex();
    const QString before = SaveUtils::GetString2(collection, name);
    if (print != before)
        SaveUtils::SetString2(collection, name, print);
    if (m_isLeftOut && !before.isEmpty() && print != before) {
        LeaveOut(false);
        m_failed = 0; // it has two starts again
        Count(1);
    }
    return !m_isLeftOut;
}

}
