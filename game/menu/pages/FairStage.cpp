#include "game/menu/pages/FairStage.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"

REGISTER(FairStage)

using Localization::Translate;

void FairStage::Refresh()
{
    const auto& daily = DailyActiveSystem::Instance();
    const QDateTime now = TimeManager::ServerUtcNow(), end = daily.End();
    const QStringList level { QString::number(DailyActiveSystem::firstLevel) };
    const bool isLocked = TaskGoalsManager::Instance().curLevelIndex() < DailyActiveSystem::firstLevel;
    const bool isOver = now >= end; // the next event comes with the next start of the game

    const auto next = daily.NextType(isLocked || isOver ? now : end);
    place->SetBoard(int(next));
    title->SetText(DailyDefinition::TitleOf(next));
    day->SetText(isLocked ? Translate("Obj/Fair/FromLevel", level)
                          : Translate(isOver ? "Obj/Fair/NextVisit" : "Obj/Fair/Tomorrow"));
    speech->SetText(isLocked        ? Translate("Obj/Fair/Locked", level)
            : isOver                ? Translate("Obj/Fair/Over")
            : daily.GetNoComplete() ? Translate("Obj/Fair/Open")
                                    : Translate("Obj/Fair/Done"));

    plate->setVisible(!isLocked && !isOver && !daily.GetNoComplete()); // an open event's stall has a clock of its own
    if (std::exchange(m_end, end) != end)
        countDown->RefreshEndTime(end);
}
