// Once LateOnes has been called, draws every frame of a driven game as a game in a window would, and keeps those that
// were late.
#pragma once
#include "engine/data/Json.h"
#include <QSet>
#include <functional>

// The processor's time for `act`, with what Qt paints for it in a thread of its own. Neither the unpacking of pictures
// nor other programs count.
double MillisecondsOf(const std::function<void()>& act);

class FrameWatch {
public:
    // The late frames since the last call. From now on a frame is late if it takes more than `over` milliseconds, but
    // for the first one of a new screen.
    Json LateOnes(double over);
    void Pass(double seconds);
    void Time(const std::function<void()>& act); // runs `act` between two frames; its time counts for the next frame

    QString command; // the last command, which late frames name

private:
    Json::Array m_late;
    double m_over = 0;  // 0: no frame is drawn or timed yet
    double m_spent = 0; // milliseconds of the processor since the last frame
    int m_count = 0;
    QSet<const void*> m_screens; // seen so far
};
