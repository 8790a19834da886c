#include "game/promotion/carousel/CrossPromotionADSystem.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

static Steps showOnMenu() // nobody is called away from a board, or on his way to one
{
    co_await WaitUntil { [] { return !UISystem::Instance().HasUI() && stage().sinceTouch() > 1; } };
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_CrossPromotionAD", UIShowLayer::Popup));
}

void CrossPromotionADSystem::ShowAD()
{
    const bool isAsked = m_asked && m_asked->state == Run::Running;
    if (IsReady() && !isAsked && !UI_TutorManager::Instance().IsTutoring())
        m_asked = loop().startSteps(&host, showOnMenu);
}
