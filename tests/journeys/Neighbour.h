// Plays by touch alone, as somebody who knows what the screen shows and does what seems best right now, but is curious:
// opens this, drags that, sells, stores, goes home and comes back. Or he isn't, and plays to get on. Every new screen leaves
// a picture.
#pragma once
#include "tests/journeys/Player.h"
#include <QMap>
#include <QPointF>
#include <QSet>
#include <random>

class Neighbour {
public:
    // Another seed is led astray by other things.
    explicit Neighbour(int seed, bool isCurious = true, const QStringList& options = {});

    Player player;
    QString pictures = "first"; // how the names of his pictures begin
    std::function<void(const Json& state)> looked = [](auto&) {};
    int purchases = 0; // that he still feels like
    int picnics = 1;   // a visit

    int Level() { return Progress()["curLevelIndex"].toInt(); }
    Json Progress() { return Json::parse(player.ask("mmGetStringValue", { "GoalsTask", "" }).toText()); }
    QString Owned();           // as it is saved
    std::string Things();      // what lies on the main board, in its storage and in bags, or is on its way there
    bool Act();                // false: there is nothing more to do for now
    void Play(double minutes); // as long as there is something to do
    bool IsHome();             // whatever lies over it
    QStringList ComeHome();    // to the menu; which panels and lessons came by themselves until all was quiet
    void GoToFair();           // where the event of the day has its board
    void LookAround();         // the home screen's pages and buttons, and what calls there
    void ReadAlbum();          // its pages, a card on each, and its kiosk
    void GoOut();              // to all else in town that has opened: pass, team, season, belt and easel
    bool HasSeen(const QString& panel) const; // and kept its picture
    void Stroll();   // about the home screen, whatever comes; from everything else he finds his way back
    void FindHome(); // to the page that he plays from

private:
    struct Seen {
        QString path, text;
        QPointF middle;
        QString name() const { return path.section('/', -1); }
    };

    void Look();
    const Json& Lesson(); // that runs now
    void KeepPicture(const QString& page = {});
    bool Stray();
    void Swipe();
    void ExpectOneQuestion();   // at a time
    bool Leave();               // a screen that is in the way
    void Watch(double seconds); // what a touch has set off
    bool TouchFirst(const QStringList& places);
    bool Serve();
    bool Merge();
    bool Learn();
    bool Use();
    bool Shows(const QString& name) const;
    bool IsTired(); // no energy is left
    bool Rest();    // until there is some again
    bool TapProducer();
    bool Sell();       // what nobody wants
    bool FollowDots(); // touches what has a red dot or costs nothing, once a day
    void SeeThrough(); // a panel, until the page behind it is there again

    // NeighbourInTown.cpp
    bool Go(const QStringList& way);                             // from the home page
    void Gather(const QString& panel, const QStringList& gifts); // until nothing of them is left there
    void ClaimGoals();
    void OpenPass();
    void VisitTeam();
    void PlaySeason(double minutes);
    void PlayAtBelt();
    bool ServeAtBelt(QStringList dishes);
    void PlayPicnic();
    bool TakeTile();

    void Touch(const QString& place, double wait)
    {
        player.touch(place);
        player.wait(wait);
    }
    static QString ChainOf(const QString& item);
    static int LevelOf(const QString& item);
    int Below(int end) { return int(m_chance() % unsigned(end)); }
    static QString At(QPointF place) { return QString("%1 %2").arg(place.x()).arg(place.y()); }

    const bool m_isCurious;
    std::mt19937 m_chance;
    QList<Seen> m_seen, m_board;
    QString m_front; // panel
    Json m_lesson;
    double m_lookedAt = -1;
    int m_triesToLeave = 0;
    QSet<QString> m_pictures, m_followed;
    QDateTime m_chestOpens;                 // the one that takes time
    int m_free = 0;                         // cells
    QMap<QString, int> m_wanted, m_highest; // how many of an item; up to which level of a chain
    QStringList m_lacking;                  // chains
};
