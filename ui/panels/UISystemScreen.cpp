// What changes the whole screen: the awning between board and menu, and the bar at the top.
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Guard.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"

UIPanel_TransitionAnimation* UISystem::Curtain() const
{
    return findItem<UIPanel_TransitionAnimation>(m_root, "curtain");
}

static void move(UISystem* host, const std::function<Steps()>& how, const UISystem::CallBack& finishCB)
{
    loop().startSteps(host, [=]() -> Steps {
        co_await how();
        if (finishCB)
            guard("finishCB", finishCB);
        host->TryShowWaitShowUI();
    });
}

void UISystem::TransitionAnimationDown(const CallBack& finishCB)
{
    move(
        this, [curtain = Curtain()] { return curtain->TransitionAnimationDown(); }, finishCB);
}

void UISystem::TransitionAnimationUp(const CallBack& finishCB)
{
    move(
        this, [curtain = Curtain()] { return curtain->TransitionAnimationUp(); }, finishCB);
}

void UISystem::ChangeScreen(const UIRequest& screen, const UIChangeOptions& options)
{
    loop().startSteps(this, [=, this] { return ToScreen(screen, options); });
}

void UISystem::HideMergeUIAndShowMain(const UIChangeOptions& options) { ChangeScreen(UIPanelData_MainMenu(), options); }

bool UISystem::HasScreen() const
{
    return std::ranges::any_of(Open(),
        [](auto* panel) { return IsScreen(panel->UIPanelData->layer) && panel->m_state != UIPanelBase::Going; });
}

bool UISystem::Stands() const
{
    const auto* front = Front();
    return !HasInShowingUI() && (!front || front->m_movesUntil <= loop().unscaledTime);
}

Steps UISystem::ToScreen(UIRequest screen, UIChangeOptions options)
{
    co_await Curtain()->TransitionAnimationDown(options.dress);
    if (options.downCB)
        guard("downCB", options.downCB);
    const UIRequest home = std::make_shared<UIPanelData_MainMenu>();
    QList<UIShowLayer> others { UIShowLayer::Normal };
    if (screen->UIPrefabName != home->UIPrefabName) // on the way to the menu, a menu that is open stays
        others << UIShowLayer::MainMenu;
    for (const auto layer : others)
        for (QString old; !(old = NameOn(layer)).isEmpty();) { // a layer may have two panels, or one on its way
            HideUI(old);
            co_await WaitFrame {};
        }
    for (const auto& next : QList { screen, home }) // the menu comes if the new screen can't be made
        if (!HasScreen()) {
            ShowUI(next);
            co_await WaitUntil { [&] { return !ShowOf(next->UIPrefabName); } };
        }
    if (options.standsCB) {
        guard("standsCB", options.standsCB);
        co_await WaitUntil { [this] { return Stands(); } };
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
    for (const char* currency : { "Coins", "Energy", "Gems" }) // a hidden bar doesn't hear of changes
        UI_Manager::InvokeRefreshEvent({}, QString("RefreshCurrency_") + currency);
}
