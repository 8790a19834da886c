// Once it is told to, it draws every frame of a driven game as the running one would, and keeps those that were late.
#pragma once
#include "engine/data/Json.h"
#include <QSet>
#include <functional>

// Of the processor, with what Qt paints in a thread of its own: neither unpacked pictures nor a busy machine count.
double MillisecondsOf(const std::function<void()>& act);

class FrameWatch {
public:
    // Those since the last call. From now on a frame is late that takes more milliseconds than this, but for the first
    // one of a new screen.
    Json LateOnes(double over);
    void Pass(double seconds);
    void Time(const std::function<void()>& act); // between two frames; the next one has to wait for it

    QString command; // the last one

private:
    Json::Array m_late;
    double m_over = 0;  // 0: nobody looks
    double m_spent = 0; // milliseconds of the processor since the last frame
    int m_count = 0;
    QSet<const void*> m_screens; // seen so far
};
