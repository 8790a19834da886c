// The clock of the teams' server. That of a phone may be hours off: then its player would see no request, and no gift of his
// would be taken.
#pragma once
#include <QDateTime>

class TeamClock {
public:
    static QDateTime Now();
    static void Hear(const QDateTime& server); // an answer tells what it was there

private:
    std::optional<qint64> m_ahead; // of the game's own, in ms
};
