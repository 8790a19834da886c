// Plays by touch alone, as somebody who knows what the screen shows and does what seems best right now, but is curious:
// opens this, drags that, sells, stores, goes home and comes back. Every new screen leaves a picture.
#pragma once
#include "tests/journeys/Player.h"
#include <QMap>
#include <QPointF>
#include <QSet>
#include <random>

class Neighbour {
public:
    explicit Neighbour(int seed); // another one is led astray by other things

    Player player;

    int Level() { return Progress()["curLevelIndex"].toInt(); }
    Json Progress() { return Json::parse(player.ask("mmGetStringValue", { "GoalsTask", "" }).toText()); }
    QString Owned(); // as it is saved
    void Act();
    void Stroll();   // about the home screen, whatever comes; from everything else he finds his way back
    void FindHome(); // to the page that he plays from

private:
    struct Seen {
        QString path, text;
        QPointF middle;
        QString name() const { return path.section('/', -1); }
    };

    void Look();
    void KeepPicture();
    bool Stray();
    void Swipe();
    void ExpectOneQuestion(); // at a time
    bool Leave();             // a screen that is in the way
    bool TouchFirst(const QStringList& places);
    bool Merge();
    bool Learn();
    bool Use();
    bool Rest(); // until there is energy again
    bool TapProducer();

    void Touch(const QString& place, double wait)
    {
        player.touch(place);
        player.wait(wait);
    }
    int Below(int end) { return int(m_chance() % unsigned(end)); }
    static QString At(QPointF place) { return QString("%1 %2").arg(place.x()).arg(place.y()); }
    static QString ChainOf(const QString& item) { return item.section('_', 0, 0); }
    static int LevelOf(const QString& item) { return item.section('_', 1, 1).toInt(); }

    std::mt19937 m_chance;
    QList<Seen> m_seen, m_board;
    QString m_front; // panel
    int m_triesToLeave = 0;
    QSet<QString> m_pictures;
    int m_free = 0;                         // cells
    QMap<QString, int> m_wanted, m_highest; // how many of an item; up to which level of a chain
    QStringList m_lacking;                  // chains
};
