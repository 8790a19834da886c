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
    for (QString board; !(board = NameOn(UIShowLayer::Normal)).isEmpty();) { // there may be two, or one on its way
        HideUI(board);
        co_await WaitFrame {};
    }
    const UIPanelData_MainMenu home;
    const auto menus = TryGetUIList({ home.UIPrefabName });
    if (std::all_of(menus.begin(), menus.end(), [](auto* menu) { return menu->m_state == UIPanelBase::Going; })) {
        ShowUI(home);
        co_await WaitUntil { [&] { return !ShowOf(home.UIPrefabName); } }; // also where it can't be made
    }
    co_await Curtain()->TransitionAnimationUp();
    TryShowWaitShowUI();
}

UIPanelBase* UISystem::TopBar() const
{
    for (UIPanelBase* part : m_residents)
        if (part && part->parentItem() == GetUIParent(UIShowLayer::TopResouce))
            return part;
    return nullptr;
}

void UISystem::HideTopResource()
{
    if (auto* bar = TopBar())
        bar->setVisible(false);
}

void UISystem::ShowTopResource()
{
    auto* bar = TopBar();
    if (!bar || bar->isVisible())
        return;
    bar->setVisible(true);
    for (const char* currency : { "Coins", "Energy", "Gems" }) // what changed meanwhile, it did not hear
        UI_Manager::InvokeRefreshEvent({}, QString("RefreshCurrency_") + currency);
}
