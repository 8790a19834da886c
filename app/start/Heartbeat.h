// Lets time pass as it does outside, frame by frame. After a hold-up or a pause the game goes on where it was.
#pragma once
#include <QTimer>

class Heartbeat : public QObject {
public:
    Heartbeat();
    void beat();
    int interval() const { return m_timer.interval(); } // milliseconds to the next one

private:
    double passed(); // seconds since it was last asked
    void keepPace();
    void wake(); // somebody touches the game, or comes back to it
    bool eventFilter(QObject*, QEvent* event) override;

    QTimer m_timer;
    double m_last;  // seconds since the device began
    double m_woken; // of the loop's unscaled time
};
