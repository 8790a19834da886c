// The day's goals as the game's makers set them, as long as no server says anything else.
#pragma once
#include "engine/Json.h"

namespace remoteGoals {

Json week();          // "daily_goals_week": the tracks of points, which take turns
Json day(int number); // "daily_goals_1" is Monday's, and so on

}
