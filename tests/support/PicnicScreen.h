// A small screen around the tile game's board, as large as the real one, with any pile on it.
#pragma once
#include "minigame/package/view/MatchBoardView.h"
#include "tests/support/Game.h"

class PicnicScreen : public Game {
public:
    PicnicScreen();
    void begin(const QByteArray& level, Match::MatchGameMode mode = Match::MatchGameMode::eJigsaw);

    Match::MatchNormalItem* tile(int id) const; // null: it is gone
    QPointF at(int id) const { return board->PlaceOf(id).center(); }
    QList<int> free() const; // tiles that can be taken
    void tap(int id) { click(at(id)); }
    // How the screen differs from the game after all has come to rest. Empty: it doesn't.
    QString wrongViews() const;

    QPointer<Match::MatchBoardView> board;
    std::shared_ptr<Match::Manager_MatchGame> game;
};
