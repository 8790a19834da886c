// What changes the whole screen: the awning between board and menu, and the bar at the top.
#include "engine/Guard.h"
#include "engine/Loop.h"
#include "engine/Scene.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"

UIPanel_TransitionAnimation* UISystem::Curtain() const
{
    return findItem<UIPanel_TransitionAnimation>(m_root, "curtain");
}

static void move(UISystem* host, Steps (UIPanel_TransitionAnimation::*how)(), UIPanel_TransitionAnimation* curtain,
    const UISystem::CallBack& finishCB)
{
    loop().startSteps(host, [=]() -> Steps {
        co_await (curtain->*how)();
        if (finishCB)
            guard("finishCB", finishCB);
        host->TryShowWaitShowUI();
    });
}

void UISystem::TransitionAnimationDown(const CallBack& finishCB)
{
    move(this, &UIPanel_TransitionAnimation::TransitionAnimationDown, Curtain(), finishCB);
}

void UISystem::TransitionAnimationUp(const CallBack& finishCB)
{
    move(this, &UIPanel_TransitionAnimation::TransitionAnimationUp, Curtain(), finishCB);
}

void UISystem::HideMergeUIAndShowMain()
{
    loop().startSteps(this, [this] { return ToMainMenu(); });
}

Steps UISystem::ToMainMenu()
{
    co_await Curtain()->TransitionAnimationDown();
    while (TryGetUIOnlyOpen("UIPanel_Merge") || ShowOf("UIPanel_Merge")) { // there may be two, or one on its way
        HideUI("UIPanel_Merge");
        co_await WaitFrame {};
    }
    const auto menus = TryGetUIList({ "UI_MainMenu" });
    if (std::all_of(menus.begin(), menus.end(), [](auto* menu) { return menu->m_state == UIPanelBase::Going; })) {
        ShowUI(UIPanelData_MainMenu());
        co_await WaitUntil { [this] { return !ShowOf("UI_MainMenu"); } }; // also where it can't be made
    }
    co_await Curtain()->TransitionAnimationUp();
    TryShowWaitShowUI();
    // TODO(menu): its shop page begins anew
}

void UISystem::HideTopResource()
{
    if (auto* bar = m_residents.value("UI_TopResource").get())
        bar->setVisible(false);
}

void UISystem::ShowTopResource()
{
    auto* bar = m_residents.value("UI_TopResource").get();
    if (!bar || bar->isVisible())
        return;
    bar->setVisible(true);
    for (const char* currency : { "Coins", "Energy", "Gems" }) // what changed meanwhile, it did not hear
        UI_Manager::InvokeRefreshEvent({}, QString("RefreshCurrency_") + currency);
}
