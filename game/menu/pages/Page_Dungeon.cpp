#include "game/menu/pages/Page_Dungeon.h"
#include "base/AssetSystem.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "sdk/core/time/TimerSystem.h"

REGISTER(Page_Dungeon)

void Page_Dungeon::onCreated()
{
    dailyGo = qobject_cast<DailyGoItem*>(AssetSystem::Instance().Instantiate("DailyGoItem", layout));
    dailyGo->setVisible(false);
}

void Page_Dungeon::InitUI()
{
    DailyActiveSystem::Instance().refreshDaily.listen(this, &Page_Dungeon::InitDailyAcitve);
    // TODO(seasons): FestivalSystem::refreshFestival and BranchSystem::RefreshBranchEvent show their stalls anew,
    // DungeonSystem's CheckDungeonEventByOpen those of the expeditions. CheckDungeonEventByComplete leads to the one that is
    // done, and closes it
}

// Every stall is made once, and stays.
void Page_Dungeon::Refresh()
{
    // TODO(seasons): a BranchItem for an open festival, above the day's event
    InitDailyAcitve();
    // TODO(seasons): a BranchItem for the branch, and a DungeonItem for each expedition that DungeonSystem names
}

void Page_Dungeon::InitDailyAcitve()
{
    dailyGo->setVisible(DailyActiveSystem::Instance().GetNoComplete());
    if (DailyActiveSystem::Instance().GetNoComplete())
        dailyGo->Init();
    stage->Refresh();
}

void Page_Dungeon::OnEnter()
{
    Refresh();
    if (dailyGo->isVisible() && !IsInSight()) // a finger that drew the page in has seen it open
        dailyGo->RollOut();
}

void Page_Dungeon::onEnabled()
{
    MenuPage::onEnabled();
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(stage.get(), &FairStage::Refresh); // midnight may come
}

void Page_Dungeon::onDisabled()
{
    Quelto::TimerSystem::Instance().OnUpdatePerSecond.forget(stage.get());
    MenuPage::onDisabled();
}
