#include "sdk/core/reports/SDKHelper.h"
#include "engine/data/Json.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/reports/QueltoHttpHelper.h"
#include "sdk/core/run/SceneAttachment.h"

namespace Quelto {

static const QList<int> checkInterval { 10, 30, 60 }; // seconds
static double lastSavePlayGameTime = 0; // goes on when the game begins anew, as loop().time does

SDKHelper::SDKHelper() { SceneAttachment::AddPauseListener(this, &SDKHelper::OnPause); }

SDKHelper& SDKHelper::Instance() { return service<SDKHelper>(); }

void SDKHelper::OnPause(bool paused)
{
    if (paused)
        TrackEngagementTime();
}

void SDKHelper::TrackEngagementTime()
{
    const double elapsed = loop().time - lastSavePlayGameTime;
    if (elapsed < 5)
        return;
    lastSavePlayGameTime = loop().time;
    BraxoSdk::Instance().TrackEngagement(qint64(elapsed));
    if (OnEngagementTime)
        OnEngagementTime(int(elapsed));
}

static bool isTrue(const Json& value) { return ConvertExtensions::Text(value).trimmed().toLower() == "true"; }

// Once the answer says "no", the rest of it doesn't count.
static void readNews(const QString& answer, const SDKHelper::News& callBack)
{
    const Json all = Json::parse(answer.toUtf8());
    const Json& response = all["response"];
    const bool success = all["result"].toText() == "ok" && isTrue(response["success"]);
    const bool hasNewMsg = success && isTrue(response["hasnew"]);
    callBack(success, hasNewMsg, hasNewMsg ? ConvertExtensions::Text(response["content"]) : QString());
}

void SDKHelper::HelpEngagement(const QString& projectId, const QString& uid, const QString& userInfoJson, News callBack)
{
    if (projectId.isEmpty() || uid.isEmpty() || userInfoJson.isEmpty())
        return;
    StopCheckHelpEngagementCoroutine();
    m_poll = loop().startSteps(this, [=, this]() -> Steps {
        const auto lastInterval = std::make_shared<int>(-1);
        co_await WaitSeconds { 3 };
        for (;;) {
            *lastInterval = GetSACheckInterval(*lastInterval);
            co_await WaitSeconds { double(*lastInterval) };
            const QueltoHttpHelper::Answered answered = [=](const QString& answer) {
                *lastInterval = -1;
                if (callBack)
                    readNews(answer, callBack);
            };
            const QueltoHttpHelper::Texts form { { "projectId", projectId }, { "customerId", uid } };
            QueltoHttpHelper::Instance().MakeRequest(WebAddresses::Instance().helpDesk, answered, form, {}, 10);
        }
    });
}

void SDKHelper::StopCheckHelpEngagementCoroutine()
{
    if (const auto poll = std::exchange(m_poll, nullptr))
        poll->stop();
}

int SDKHelper::GetSACheckInterval(int lastInterval)
{
    if (lastInterval < 0) {
        m_checkTimes = 2;
        m_noSolutionTimes = 0;
        return GetSAMax(checkInterval);
    }
    if (m_checkTimes > 0) {
        --m_checkTimes;
        return lastInterval;
    }
    m_checkTimes = 2;
    return ++m_noSolutionTimes < 3 ? checkInterval[chance().below(checkInterval.size())] : GetSAMax(checkInterval);
}

int SDKHelper::GetSAMax(const QList<int>& candidates)
{
    const int largest = candidates.isEmpty() ? 0 : *std::max_element(candidates.begin(), candidates.end());
    return largest < 1 ? 88 : largest;
}

}
