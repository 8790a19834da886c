#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/board/model/RewardBoxManager.h"
#include "ui/tutorial/UI_TutorManager.h"

UIPanel_OpenCardPakageData::UIPanel_OpenCardPakageData(const QString& cardPackName, MergeLevelType bag)
    : UIPanel_OpenCardPakageData(
        cardPackName, [=] { return RewardBoxManager::Instance().ReduceRewardItem(bag, { cardPackName, 1 }); })
{
    HideEndCallBack = [](UIPanelBase*) {
        if (!UI_TutorManager::IsKnown("StartCollectCard"))
            UI_TutorManager::Instance().TeachOnce("BackMain");
    };
}
