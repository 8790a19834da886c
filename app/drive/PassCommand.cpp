#include "app/drive/DriveCommand.h"
#include "game/seasons/pass/BattlePassSystem.h"

static const DriveCommand passPoints { "points", "NUMBER: for the month's pass, as the day's goals bring them",
    [](Drive&, double number) { BattlePassSystem::Instance().AddExpByCompleteDailyTask(int(number)); } };
