/*
 * Plays the tile game with simple habits, to a win or on purpose to a loss. Each turn of Wins
 * sorts the tiles anew by face, into those in the tray and those that can be taken, rates each
 * face with Worth and takes a tile of the best. Nothing is remembered between turns, so the game
 * itself holds the whole state.
 */
#include "tests/support/MatchPlayer.h"
#include "engine/run/Random.h"
#include <map>
#include <tuple>

using namespace Match;

namespace {
struct Kind {
    int tray = 0;
    QList<int> free;
};

auto Worth(const Kind& kind, MatchPlayer::Habit habit)
{
    // Tuples compare from left to right: a triple that can be completed beats any other, and fewer
    // missing tiles beat more. Two in the tray and one free give (true, -1, 0), ahead of (true,
    // -3, 0) for three free ones; one in the tray and one free give only (false, 1, 1).
    const int missing = 3 - kind.tray, free = int(kind.free.size());
    if (habit == MatchPlayer::Taps)
        return std::tuple(kind.tray > 0, 0, 0);
    return free >= missing ? std::tuple(true, -missing, 0) : std::tuple(false, kind.tray, free);
}
}

bool MatchPlayer::Wins(std::shared_ptr<const MatchLevelConfig> level, const QStringList& jigsawFaces, Habit habit)
{
    const auto game = std::make_shared<Manager_MatchGame>(std::move(level), jigsawFaces);
    while (!game->IsGameOver()) {
        std::map<QString, Kind> kinds;
        for (const int tile : game->CollectingItems())
            ++kinds[game->Tiles()[tile].mFaceTypeStr_].tray;
        for (int tile = 0; tile < int(game->Tiles().size()); ++tile)
            if (game->CanColect(tile))
                kinds[game->Tiles()[tile].mFaceTypeStr_].free += tile;

        // Faces of equal worth pool their tiles here, and a higher worth empties the pool first.
        QList<int> best;
        auto most = Worth({}, habit);
        for (const auto& [face, kind] : kinds)
            if (!kind.free.isEmpty())
                if (const auto worth = Worth(kind, habit); best.isEmpty() || worth >= most) {
                    if (worth != most)
                        best.clear();
                    best += kind.free;
                    most = worth;
                }
        // No tile can be taken although the game goes on: this counts as not won.
        if (best.isEmpty())
            return false;
        game->Collect(habit == Skims ? std::ranges::min(best) : best[chance().below(int(best.size()))]);
    }
    return game->IsWon();
}

void MatchPlayer::Lose(Manager_MatchGame& game)
{
    const auto faceOf = [&](int tile) { return game.Tiles()[tile].mFaceTypeStr_; };
    while (!game.IsGameOver()) {
        // The key is how many of the same face are in the tray, and the map is sorted, so first()
        // is the rarest. Of equal counts the last tile stays.
        QMap<qsizetype, int> free;
        for (int tile = 0; tile < int(game.Tiles().size()); ++tile)
            if (game.CanColect(tile))
                free[std::ranges::count(game.CollectingItems(), faceOf(tile), faceOf)] = tile;
        game.Collect(free.first());
    }
}
