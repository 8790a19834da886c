// How a panel comes and goes.
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiClickable.h"

constexpr double untilCovered = .5, untilBack = .1;

template <class... Values> static void tell(const std::function<void(Values...)>& callBack, Values... values)
{
    if (callBack)
        guard("a panel's callback", [&] { callBack(values...); });
}

static void freezeHome(bool freeze) { Quelto::EventManager::ExecuteEvent("dressupanimsetfreezeevent", freeze); }

QList<UISystem::ShowPtr> UISystem::Shows() const
{
    QList<ShowPtr> running;
    for (const auto& one : m_shows)
        if (const auto show = one.lock(); show && !show->isOver)
            running << show;
    return running;
}

UISystem::ShowPtr UISystem::ShowOf(const QString& prefabName) const
{
    for (const auto& show : Shows())
        if (show->name == prefabName)
            return show;
    return nullptr;
}

QString UISystem::NameOn(UIShowLayer layer) const
{
    for (const auto* panel : Open())
        if (panel->UIPanelData->layer == layer)
            return panel->UIPanelData->UIPrefabName;
    for (const auto& show : Shows())
        if (show->layer == layer)
            return show->name;
    return {};
}

void UISystem::ShowUI(const UIRequest& request, const UIShowOptions& options)
{
    if (!request || request->UIPrefabName.isEmpty())
        return;
    if (options.CanSameAsLast)
        request->DataUniqueID = QString::number(++m_repeats);
    freezeHome(true);
    const QString id = request->UIUniqueID();
    m_shows.removeIf([](auto& show) { return show.expired(); });
    for (const auto& other : Shows())
        if (other->id == id)
            return;
    const bool isScreen = IsScreen(request->layer), isTapped = lastClick().time == loop().unscaledTime;
    if (isTapped) // what the player opens needn't open by itself any more
        m_waiting.removeIf([&](auto& other) { return other->UIUniqueID() == id && IsNameOnly(*other); });
    const auto show = std::make_shared<Show>(
        request->UIPrefabName, id, request->layer, !options.skipHide && !isScreen, isTapped || isScreen);
    m_shows << show;
    loop().startSteps(this, [=, this, show = std::weak_ptr(show)] { return ShowSteps(request, options, show.lock()); });
}

void UISystem::Prepare(UIPanelBase& panel, const UIRequest& request, const Show& show)
{
    panel.UIPanelData = request;
    panel.m_coversOthers = show.covers;
    panel.m_isWanted = show.isWanted;
    panel.m_isCovered = false;
    panel.SetState(UIPanelBase::Coming);
    panel.SetMainGroupAlpha(false);
    panel.SetMaskGroupAlpha(false, false);
}

void UISystem::PutInFront(UIPanelBase& panel)
{
    // A popup may have opened while its screen was still on the way: the screen then takes its place behind the popup.
    const auto layer = panel.UIPanelData->layer;
    const auto isInFront = [&](const auto& other) {
        return other
            && (other->staysInSight ? other->UIPanelData->layer >= layer
                                    : other->UIPanelData->layer > layer && IsScreen(layer));
    };
    const auto place = std::find_if(m_open.begin(), m_open.end(), isInFront);
    if (place != m_open.end() && (*place)->parentItem() == panel.parentItem())
        panel.stackBefore(*place);
    m_open.insert(place, &panel);
    TextTipSystem::Instance().HideTip();
    panel.setVisible(true);
    panel.setEnabled(true);
    panel.m_movesUntil = loop().unscaledTime + .6; // a guess until ShowTween() tells: the panel moves as one picture
    Arrange();
}

Steps UISystem::ShowSteps(UIRequest request, UIShowOptions options, ShowPtr show)
{
    if (show->covers && Arrange())
        co_await WaitSeconds { untilCovered, true };
    if (show->isOver)
        co_return;

    const QPointer<UIPanelBase> panel = GetOrCreateUI(*request);
    const auto isOver = [&] {
        if (!panel && !std::exchange(show->isOver, true)) // can't be made, or was destroyed: as if nobody had asked
            Settle();
        return show->isOver;
    };
    if (isOver())
        co_return;
    show->panel = panel;
    Prepare(*panel, request, *show);
    tell(options.startCB);
    if (!isOver() && !panel->m_isInit) {
        panel->m_isInit = true;
        guard(panel->className(), "OnInitUI", [&] { panel->OnInitUI(); });
        co_await WaitFrame {};
    }
    if (isOver())
        co_return;

    show->covers = false;
    if (!IsScreen(request->layer))
        ReplaceFront(panel); // only now: the old panel's dark stays until the new one comes
    PutInFront(*panel);
    tell(request->ShowStartCallBack, panel.data());
    if (isOver())
        co_return;
    const auto steps = panel->m_steps = loop().startSteps(panel, [panel] { return panel->OnShowUI(); });
    steps->outlivesHiding = true;
    co_await WaitUntil { [steps = steps.get()] { return steps->state != Run::Running; } };
    if (isOver()) {
        steps->stop();
        co_return;
    }
    if (steps->state == Run::Stopped) // a fault in OnShowUI: the panel is shown as it is
        panel->SetMainGroupAlpha(true);
    panel->SetState(UIPanelBase::Shown);
    show->isOver = true;
    Arrange();
    tell(panel->UIPanelData->ShowEndCallBack, panel.data());
    if (!panel->opensQuietly)
        AudioManager::PlayEffect(&AudioClipSO::Window_Open);
    tell(options.endCB);
    CheckFreeze();
}

void UISystem::HideUI(const QString& prefabName, const CallBack& startCB, const CallBack& endCB)
{
    auto* panel = TryGetUIOnlyOpen(prefabName);
    if (!panel || panel->m_state == UIPanelBase::Going)
        if (const auto show = ShowOf(prefabName)) {
            if (!show->panel) { // the panel wasn't made yet
                show->isOver = true;
                tell(startCB);
                tell(endCB);
                return Settle();
            }
            panel = show->panel;
        }
    if (panel)
        HideUI(panel, startCB, endCB);
}

void UISystem::HideUI(UIPanelBase* panel, const CallBack& startCB, const CallBack& endCB)
{
    if (!panel)
        qWarning("popup UI is null.");
    else if (panel->m_state == UIPanelBase::Coming || panel->m_state == UIPanelBase::Shown)
        loop().startSteps(this, [=, this] { return HideSteps(panel, startCB, endCB); });
}

void UISystem::HideAllUI()
{
    for (auto* panel : Open())
        if (!IsNeverCovered(panel))
            HideUI(panel);
}

Steps UISystem::HideSteps(QPointer<UIPanelBase> panel, CallBack startCB, CallBack endCB)
{
    for (const auto& show : Shows())
        if (show->panel == panel)
            show->isOver = true;
    panel->StopSteps();
    panel->SetState(UIPanelBase::Going);
    tell(startCB);
    AudioManager::PlayEffect(&AudioClipSO::Window_Close);
    FadeMasks();
    const UIRequest request = panel->UIPanelData;
    tell(request->HideStartCallBack, panel.data());
    const auto steps = panel->m_steps = loop().startSteps(panel, [panel] { return panel->OnHideUI(); });
    steps->outlivesHiding = true;
    co_await WaitUntil { [steps = steps.get()] { return steps->state != Run::Running; } };

    m_open.removeAll(panel);
    if (panel) {
        panel->SetState(UIPanelBase::Idle);
        tell(request->HideEndCallBack, panel.data());
        CycleOrDestoryUI(panel);
    }
    tell(endCB);
    TryShowWaitShowUI();
    if (auto* next = Front()) {
        next->setEnabled(true); // its buttons take no taps yet, but it keeps touches from what is below
        co_await WaitSeconds { untilBack, true };
    }
    Arrange();
    CheckFreeze();
}

void UISystem::Settle()
{
    Arrange();
    CheckFreeze();
    TryShowWaitShowUI();
}

void UISystem::CheckFreeze() // the home screen moves while nothing is in front of it
{
    freezeHome(HasUIInShow() || Curtain()->isVisible());
}
