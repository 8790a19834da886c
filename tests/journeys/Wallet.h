// Compares a player's wallet with what the screen says. Whatever comes or goes must have been a number there: what an
// order pays, a prize, a price. So nothing is paid twice, and nothing gets lost, even when the phone ends the program.
#pragma once
#include "tests/journeys/EventBook.h"
#include "tests/journeys/Player.h"
#include <QMap>
#include <QSet>

class Wallet {
public:
    explicit Wallet(Player& player) : m_player(player) {}

    void Look(const Json& state); // to be called at least once between two touches
    void ExpectCounters();        // once all is still, the screen shows what is saved
    Money All();                  // includes prizes that still wait in popups
    void Restart();               // forgets changes that no screen has to tell
    int energySpent = 0;          // energy that taps on boards have cost

private:
    struct Change {
        QString what;
        int amount, looks;
        QDateTime at;
        QSet<int> parts;
        bool isSaid = false; // a screen has shown the amount, or all its parts
    };
    void Hear(const Json& report, QMap<QString, int>& told);
    int Saved(const char* currency) const;
    QStringList WrongCounters();

    Player& m_player;
    QMap<QString, int> m_owned;
    QDateTime m_seen;
    double m_grown = 0;            // energy that may have grown since m_seen
    std::vector<Change> m_changes; // changes that no screen has shown yet
    QList<QSet<int>> m_said;       // the numbers on the last few screens
};
