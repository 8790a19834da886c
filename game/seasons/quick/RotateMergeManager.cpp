#include "game/seasons/quick/RotateMergeManager.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/Openings.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"

// A prize that was won while the clock was ahead counts for today, so that nobody waits for the day that it had shown.
void RotateMergeManager::InitSystem()
{
    if (const QDateTime now = TimeManager::ServerUtcNow(); lastOpenTime->isValid() && NextDay() > now.addDays(2))
        lastOpenTime = now;
}

int RotateMergeManager::GetOpenLv()
{
    int first = -1;
    for (const auto& row : RotateMergeDefinition::All())
        if (row.startLevel >= 1 && (first < 0 || row.startLevel < first))
            first = row.startLevel;
    return first;
}

bool RotateMergeManager::IsUnlocked()
{
    const int level = TaskGoalsManager::Instance().curLevelIndex(), first = GetOpenLv();
    return first > 0 && Openings::Instance().Has("RotateMerge", first)
        && RotateMergeDefinition::For(level)->CanBePlayed(level);
}

// A clock that was put back brings no second prize.
bool RotateMergeManager::IsClaimReward_today() const
{
    return lastOpenTime->isValid() && TimeManager::ServerUtcNow() < NextDay();
}

QDateTime RotateMergeManager::NextDay() const { return lastOpenTime->toUTC().date().addDays(1).startOfDay(Qt::UTC); }

std::shared_ptr<RotateMergeRun> RotateMergeManager::Begin()
{
    if (!IsOpen())
        return nullptr;
    const int level = TaskGoalsManager::Instance().curLevelIndex();
    return RotateMergeRun::Begin(*RotateMergeDefinition::For(level), level);
}

void RotateMergeManager::CompeleteLevel_today(const RotateMergeRun& run)
{
    lastOpenTime = run.openTime;
    GameManager::Instance().GiveRewardItem(
        Rewards { run.reward() }, "rotateMergeLevel", RewardPopup { .skipHide = true, .delay = 2.4 });
}
