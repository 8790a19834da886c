#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "game/shell/player/PlayerData.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

CrossPromotionADSystem& CrossPromotionADSystem::Instance() { return single<CrossPromotionADSystem>(); }

bool CrossPromotionADSystem::MayShow() const
{
    return IsReady() && !PlayerData::Instance().IsSparedAdverts() && !UI_TutorManager::Instance().IsTutoring();
}

void CrossPromotionADSystem::ShowAD()
{
    if (!MayShow())
        ShowFinish();
}

bool CrossPromotionADSystem::TryShowADAuto()
{
    if (!MayShow()) // the player may have paid meanwhile
        ShowFinish();
    if (!IsAsked())
        return false;
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_CrossPromotionAD", UIShowLayer::Popup));
    return true;
}
