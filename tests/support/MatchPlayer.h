// Three who play the tile game without any help, each by a simple habit. Levels are as hard as their wins say.
#pragma once
#include "minigame/package/rules/Manager_MatchGame.h"

struct MatchPlayer {
    enum Habit {
        Looks, // for what free tiles can finish now, best with the fewest; else he goes on with what he has
        Skims, // as well, but of equal tiles always takes the lowest, which frees the fewest others
        Taps   // what has its like in the tray, else anything
    };
    static bool Wins(std::shared_ptr<const Match::MatchLevelConfig> level, const QStringList& jigsawFaces, Habit habit);
    static void Lose(Match::Manager_MatchGame& game); // by taking what has the fewest of its like in the tray
};
