#include "game/mainline/orders/Openings.h"
#include "game/mainline/orders/TaskGoalsManager.h"

bool Openings::Has(const QString& feature, int level) const
{
    return TaskGoalsManager::Instance().curLevelIndex() >= level || kept->contains(feature);
}

void Openings::KeepAt(int level)
{
    static constexpr std::pair<const char*, int> once[] { { "InviteFriends", 5 }, { "OneAddOneGift", 5 },
        { "CycleGift", 6 }, { "CombinatieGift", 6 }, { "dungeon1", 7 }, { "DailyGift", 8 }, { "RotateMerge", 9 },
        { "dungeon2", 12 } };
    QStringList open;
    for (const auto& [feature, first] : once)
        if (level >= first)
            open << feature;
    kept = open;
}
