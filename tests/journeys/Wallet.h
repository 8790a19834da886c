// Compares what somebody's wallet does with what his screen says. Whatever comes or goes was a number there: the payment of
// an order, a prize, a price. So nothing is paid twice, and nothing gets lost, also where the phone ends the program.
#pragma once
#include "tests/journeys/EventBook.h"
#include "tests/journeys/Player.h"
#include <QMap>
#include <QSet>

class Wallet {
public:
    explicit Wallet(Player& player) : m_player(player) {}

    void Look(const Json& state); // at least once between two touches
    void ExpectCounters();        // once all is still, the screen shows what is saved
    Money All();                  // with what is still on its way home
    void Restart();               // that has come without a word
    int energySpent = 0;          // on boards

private:
    struct Change {
        QString what;
        int amount, looks;
        QDateTime at;
        QSet<int> parts;
        bool isSaid = false; // by a screen, with all of its parts
    };
    void Hear(const Json& report, QMap<QString, int>& told);
    int Saved(const char* currency) const;
    QStringList WrongCounters();

    Player& m_player;
    QMap<QString, int> m_owned;
    QDateTime m_seen;
    double m_grown = 0;            // energy since then that may have come without a word
    std::vector<Change> m_changes; // that no screen has told yet
    QList<QSet<int>> m_said;       // lately
};
