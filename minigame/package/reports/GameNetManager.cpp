/*
 * Sends a request to mURL_ and, after each bad answer, calls itself with one attempt less until an
 * answer is good or none is left.
 */
#include "minigame/package/reports/GameNetManager.h"
#include "engine/data/Http.h"
#include "engine/wiring/Single.h"

namespace Match {

GameNetManager& GameNetManager::Instance() { return single<GameNetManager>(); }

void GameNetManager::GetServerTimeSpan(std::function<void(const QString& answer)> succeeded,
    std::function<void()> failed, int retryTimes, int timeOutSecond)
{
    // The first request counts as an attempt too: 3 means at most three requests, 0 means `failed`
    // without any. The timeout holds for each one anew, and either callback may be empty.
    if (retryTimes < 1)
        return failed ? failed() : void();
    sendRequest({ .url = mURL_, .timeout = double(timeOutSecond) }, this, [=, this](const HttpAnswer& answer) {
        if (!answer.isGood())
            GetServerTimeSpan(succeeded, failed, retryTimes - 1, timeOutSecond);
        else if (succeeded)
            succeeded(QString::fromUtf8(answer.body));
    });
}

}
