// Wall clocks. Nothing in the game reads the system's clock by itself; a test sets these and lets them run.
#pragma once
#include <QDateTime>
#include <optional>

class WallClock {
public:
    qint64 now() const;  // milliseconds since 1970, UTC
    void set(qint64 ms); // the clock runs on from there as time passes for the game
    void release();      // the system's clock again
    bool isSet() const { return m_set.has_value(); }

private:
    std::optional<qint64> m_set;
    double m_since = 0;
};

struct Clocks {
    WallClock device, server;
};
Clocks& clocks();

QDateTime timeFrom(const QString& text); // like 2026-03-01T10:00:00Z, UTC also without the Z; invalid: it is no time
