// A player by touch alone, who knows what the screen shows, and does what seems best right now. A curious one also
// opens this, drags that, sells, stores, goes home and comes back; others play to get on. Every new screen leaves a
// picture.
#pragma once
#include "tests/journeys/Player.h"
#include <QMap>
#include <QPointF>
#include <QSet>
#include <random>

class Neighbour {
public:
    // With another seed, a curious player is led astray by other things.
    explicit Neighbour(int seed, bool isCurious = true, const QStringList& options = {});

    Player player;
    QString pictures = "first"; // how the names of the pictures begin
    std::function<void(const Json& state)> looked = [](auto&) {};
    int purchases = 0; // how many more the neighbour would like to make
    int picnics = 1;   // how many to play in one visit

    int Level() { return Progress()["curLevelIndex"].toInt(); }
    Json Progress() { return Json::parse(player.ask("mmGetStringValue", { "GoalsTask", "" }).toText()); }
    QString Owned();           // goals, main board, storage, bag, coins and gems, as they are saved
    std::string Things();      // what lies on the main board, in its storage and in bags, or is on its way there
    bool Act();                // false: there is nothing more to do for now
    void Play(double minutes); // ends early when there is nothing more to do
    bool IsHome();             // the home page is there, whatever lies over it
    QStringList ComeHome();    // to the menu; gives what came by itself until all was quiet
    void GoToFair();           // to the board of the day's event
    void LookAround();         // opens the home screen's pages and buttons, and follows red dots
    void ReadAlbum();          // opens the album's pages, a card on each, and its kiosk
    void GoOut();              // visits all else that has opened: pass, team, season, belt and easel
    bool HasSeen(const QString& panel) const; // by its picture
    void Stroll();   // does anything on the home screen, and finds the way back from everything else
    void FindHome(); // to the home page

private:
    struct Seen {
        QString path, text;
        QPointF middle;
        QString name() const { return path.section('/', -1); }
    };

    void Look();
    const Json& Lesson(); // the lesson that runs now
    void KeepPicture(const QString& page = {});
    bool Stray();
    void Swipe();
    void ExpectOneQuestion();   // no two popups lie over each other
    bool Leave();               // closes a screen that is in the way
    void Watch(double seconds); // looks at what a touch has set off
    bool TouchFirst(const QStringList& places);
    bool Serve();
    bool Merge();
    bool Learn();
    bool Use();
    bool Shows(const QString& name) const;
    bool IsTired(); // no energy is left
    bool Rest();    // until there is energy again
    bool TapProducer();
    bool Sell();       // sells the cheapest item that nobody wants
    bool FollowDots(); // touches what has a red dot or costs nothing, once a day
    void SeeThrough(); // plays with a panel until the menu is there again

    // NeighbourInTown.cpp
    bool Go(const QStringList& way);                             // touches these places, beginning on the home page
    void Gather(const QString& panel, const QStringList& gifts); // touches these gifts until none is left on the panel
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
    QString m_front; // the panel or screen in front
    Json m_lesson;
    double m_lookedAt = -1;
    int m_triesToLeave = 0;
    QSet<QString> m_pictures, m_followed;
    QDateTime m_chestOpens;                 // when the chest that takes time is open
    int m_free = 0;                         // free cells of the board
    QMap<QString, int> m_wanted, m_highest; // m_wanted: how many of an item; m_highest: up to which level of a chain
    QStringList m_lacking;                  // chains of which something is still missing
};
