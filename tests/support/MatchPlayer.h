// Three players of the tile game, each with a simple habit and no helpers. Their wins tell how hard a level is.
#pragma once
#include "minigame/package/rules/Manager_MatchGame.h"

struct MatchPlayer {
    enum Habit {
        Looks, // completes three of a kind, best with the fewest taps, or goes on with what is in the tray
        Skims, // plays like Looks, but of equal tiles takes the lowest, which frees the fewest others
        Taps   // takes what has its like in the tray, or anything
    };
    static bool Wins(std::shared_ptr<const Match::MatchLevelConfig> level, const QStringList& jigsawFaces, Habit habit);
    static void Lose(Match::Manager_MatchGame& game); // by taking what has the fewest of its like in the tray
};
