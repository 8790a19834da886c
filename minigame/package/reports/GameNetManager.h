// Asks a web service for the date. No feature uses it yet: the game's clock is TimerSystem.
#pragma once
#include <QObject>
#include <functional>

namespace Match {

class GameNetManager : public QObject {
public:
    static GameNetManager& Instance();

    QString mURL_; // where the service is, which answers a plain request with the date

    // One of the two is called, once: `succeeded` with the answer as it came, or `failed` after so many attempts.
    void GetServerTimeSpan(std::function<void(const QString& answer)> succeeded, std::function<void()> failed,
        int retryTimes, int timeOutSecond);
};

}
