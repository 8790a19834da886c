// The clock of the teams' server. A phone's own may be hours off: by that one the player would see no requests, and the
// server would refuse their gifts.
#pragma once
#include <QDateTime>

class TeamClock {
public:
    static QDateTime Now();
    static void Hear(const QDateTime& server); // the time that the server has written into its answer

private:
    std::optional<qint64> m_ahead; // how far the server is ahead of the game's own clock, in ms
};
