// Counts down once a second. Bind to its `text` to show the time:
//
//   UiTag { text: clock.text; ClockItem { id: clock } }
//
//   clock->RefreshEndTime(offer.end);                        until a moment of the server's clock
//   clock->RefreshEndTime(season.end, TimeManager::UtcNow);  of the device's
//   clock->SetEndSecond(90, false, timeOver);                so many seconds of play
#pragma once
#include "base/TimeManager.h"
#include "engine/scene/Node.h"

class ClockItem : public Behaviour {
    Q_OBJECT
    Q_PROPERTY(QString text READ text NOTIFY changed)
public:
    const QString& text() const { return m_text; }
    QString over = "--:--"; // shown after the end, and if no end is set

    using Now = QDateTime (*)();
    void RefreshEndTime(const QDateTime& endtime, Now now = TimeManager::ServerUtcNow);
    void SetEndSecond(double add, bool pause, std::function<void()> endCB = {}); // the first second goes at once
    void StartTime() { m_isPause = false; }
    void Pause() { m_isPause = true; }
    void CleanCB() { m_endCB = {}; }

signals:
    void changed();

private:
    void Follow();
    void UpdataTime();

    QString m_text;
    bool m_isCountDown = false, m_isPause = true;
    double m_leftTime = 0;
    QDateTime m_endtime;
    Now m_now = TimeManager::ServerUtcNow;
    std::function<void()> m_endCB;
};
