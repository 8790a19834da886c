// Tells the phone's side how long somebody has played, and may ask the help desk again and again for news.
#pragma once
#include "engine/run/Service.h"
#include "engine/run/Steps.h"

namespace Quelto {

class SDKHelper : public Service {
    Q_OBJECT
public:
    SDKHelper();
    static SDKHelper& Instance();

    void TrackEngagementTime(); // at a pause and when a board closes; under 5 s it waits for more
    std::function<void(int seconds)> OnEngagementTime;

    // Asks the help desk mostly once a minute, for the first time in a minute, until it is stopped or called again. No
    // feature uses it yet.
    using News = std::function<void(bool success, bool hasNewMsg, const QString& msgContent)>;
    void HelpEngagement(const QString& projectId, const QString& uid, const QString& userInfoJson, News callBack);
    void StopCheckHelpEngagementCoroutine();

    int GetSACheckInterval(int lastInterval); // in seconds; `lastInterval` below 0: an answer came in
    static int GetSAMax(const QList<int>& candidates);

private:
    void OnPause(bool paused);

    RunPtr m_poll;
    int m_checkTimes = -1, m_noSolutionTimes = 0;
};

}
