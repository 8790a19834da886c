// Compares what somebody's wallet does with what his screen says. Whatever comes or goes was a number there: the payment of
// an order, a prize, a price. So nothing is paid twice, and nothing gets lost, also where the phone ends the program.
#pragma once
#include "tests/journeys/Player.h"
#include <QDateTime>
#include <QMap>
#include <QSet>

class Wallet {
public:
    explicit Wallet(Player& player) : m_player(player) {}

    void Look(const Json& state); // at least once between two touches
    void ExpectCounters();        // once all is still, the screen shows what is saved

private:
    struct Change {
        QString what;
        int amount, looks;
        QDateTime at;
    };
    void Hear(const Json& report, QMap<QString, int>& told);
    int Saved(const char* currency);

    Player& m_player;
    QMap<QString, int> m_owned;
    std::vector<Change> m_changes; // that no screen has told yet
    QList<QSet<int>> m_said;       // lately
};
