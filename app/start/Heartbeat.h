// Lets time pass as it does outside, frame by frame. After a hold-up or a pause the game goes on where it was.
#pragma once
#include <QTimer>

class Heartbeat : public QObject {
public:
    Heartbeat();
    void beat();
    int interval() const { return m_timer.interval(); } // milliseconds to the next frame

private:
    double passed(); // seconds since the last call
    void keepPace();
    void wake(); // the player touches the game, or comes back to it
    bool eventFilter(QObject*, QEvent* event) override;

    QTimer m_timer;
    double m_last;  // when passed() was last called, in seconds since the device began
    double m_woken; // when the game was last touched, in the loop's unscaled time
};
