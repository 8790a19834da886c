#include "game/seasons/quick/UIPanel_RotateMerge.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/view/BoardEffects.h"
#include "game/board/view/MergeItem.h"
#include "game/items/MergeItemChain.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/seasons/quick/UI_ChainLineItem.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "sdk/core/run/EventManager.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_RotateMerge)

using Localization::Translate;

static constexpr int beltHurry = 20; // seconds before the bell rings

void UIPanel_RotateMerge::OnInitUI()
{
    UIMergeBase::OnInitUI();
    for (const auto& [label, key] : { std::pair(t_oven, "MiniEvent/Oven"), { t_toCome, "MiniEvent/OvenLeft" },
             { t_missed, "MiniEvent/Missed" }, { t_rule, "MiniEvent/Rule" }, { t_forAll, "MiniEvent/Prize" } })
        label->SetText(Translate(key));
    btn_leave->SetText(Translate("Obj/Chain/QuitGameButton"));
    btn_Close->onClick = [this] {
        if (m_run && !m_run->IsWon())
            OpenMenu("Obj/Chain/QuitGameTitle");
    };
    appPause().changed.listen(this, [this](bool isOn) {
        if (!isOn && Runs()) // the player needs a moment after coming back
            OpenMenu();
    });
    btn_start->onClick = [this] {
        m_isBegun = true;
        go_startPop->Close();
    };
    btn_leave->onClick = [this] {
        Quelto::AnalyticsUtils::TrackEventWithTypes("MiniEvent_rotateMerge_Close");
        Leave();
    };
    go_startPop->onClosed = [this] {
        if (!m_isBegun)
            btn_leave->onClick();
    };
    btn_addItemCount->onClick = [this] {
        if (m_run && m_run->IsOn())
            AskForItems();
    };
    connect(trans_MoveItem, &RotateMergeBelt::missed, this, [this] {
        const auto bite = tw::sequence();
        for (const double size : { 1.12, .96, 1.06, 1. })
            bite->append(tw::scale(max, size, .09, QEasingCurve::InOutSine));
        tw::play(bite, max);
        AudioManager::PlayEffect(&AudioClipSO::chew);
    });
}

Steps UIPanel_RotateMerge::OnShowUI()
{
    ShowWallet(false);
    AudioManager::Instance().PlayInMergeBGM(true);
    m_run = RotateMergeManager::Instance().Begin();
    if (!m_run) {
        co_await UIPanelBase::OnShowUI();
        co_return;
    }
    andrew->setSource(BoardOrder::FigureOf("Andrew"));
    max->setSource(BoardOrder::FigureOf("Max"));
    prize->Show(m_run->reward().ShowRewardPrefabName());
    t_prize->SetText("x" + m_run->reward().ShowRewardCountTxt());
    m_shownItems = m_run->leftItemCount();
    trans_MoveItem->Begin(m_run);
    RefreshCounts();
    RefreshCurOrderItem();
    co_await UIMergeBase::OnShowUI();
}

Steps UIPanel_RotateMerge::OnHideUI()
{
    AudioManager::Instance().PlayInMergeBGM(false);
    co_await UIMergeBase::OnHideUI();
    // Another board may have been opened meanwhile, and stays open.
    if (auto& boards = MergeLevelManager::Instance(); IsOrderQuickly(boards.CurrentLevelType()))
        boards.CloseMapData();
    UISystem::Instance().ShowTopResource();
    UIPanel_Merge::onEnterAndRefreshRedPointState()();
}

bool UIPanel_RotateMerge::IsFree() const
{
    const auto& panels = UISystem::Instance();
    return panels.IsFirstUI("UIPanel_RotateMerge") && !panels.HasInShowingUI() && !panels.Curtain()->isVisible()
        && !UI_TutorManager::Instance().IsTutoring() && !go_startPop->isVisible();
}

bool UIPanel_RotateMerge::Runs() const
{
    return m_isBegun && !m_isLeft && IsFree() && !m_run->IsWon() && m_run->leftTime() > 0;
}

void UIPanel_RotateMerge::onTick(double seconds)
{
    if (m_isLeft)
        return;
    const bool runs = Runs();
    for (QQuickItem* part : { static_cast<QQuickItem*>(mergeController), static_cast<QQuickItem*>(trans_MoveItem) })
        part->setEnabled(runs); // a finger lets go of what it holds when the run stops
    if (runs)
        return Go(seconds);
    if (!IsFree())
        return;
    if (!m_run)
        Leave();
    else if (!m_isBegun)
        OpenMenu();
    else if (!m_run->IsWon())
        AskForTime();
    else if ((m_sinceWon += seconds) > 3.5) // the prizes have been shown meanwhile
        Leave();
}

void UIPanel_RotateMerge::Go(double seconds)
{
    ShowWallet(false);
    m_run->Tick(seconds);
    trans_MoveItem->Ride(seconds);
    RefreshCounts();
    CallToTheDish();
    if (m_run->leftItemCount() > 0)
        m_isOffered = false;
    else if (UI_TutorManager::Instance().TeachOnce("RotateMergeAddItem"))
        return;
    else if (!m_isOffered && m_run->Plates().isEmpty() && stage().sinceTouch() > .6 // the player isn't in a move
        && m_run->leftTime() > beltHurry)                                           // more goods would still be of use
        AskForItems();
}

void UIPanel_RotateMerge::RefreshCounts()
{
    const int left = m_run->leftItemCount();
    m_shownItems = std::min(m_shownItems + 1, left);
    go_ItemCount->setVisible(left > 10);
    btn_addItemCount->setVisible(left <= 10);
    for (const auto& label : { t_leftItemCount, t_leftItemCount2 })
        label->SetText(QString::number(m_shownItems));

    const int seconds = int(std::ceil(m_run->leftTime()));
    if (seconds == std::exchange(m_seconds, seconds))
        return;
    clockItem->SetText(QString("%1:%2").arg(seconds / 60).arg(seconds % 60, 2, 10, QChar('0')));
    if (seconds > beltHurry)
        return;
    AudioManager::PlayEffect(seconds > 0 ? &AudioClipSO::clockTick : &AudioClipSO::ovenBell);
    const auto swing = [this](double share) { clock->setRotation(7 * (1 - share) * std::sin(share * 8 * M_PI)); };
    tw::play(tw::value(.6, swing, QEasingCurve::Linear), clock);
}

// The wanted dish jumps if it was made before its turn.
void UIPanel_RotateMerge::CallToTheDish()
{
    for (const auto& item : MergeMapData::Open()->Items())
        if (auto* view = &item->Definition == m_run->goalItemDef() ? mergeController->ViewOf(item) : nullptr;
            view && view->IsHome())
            view->PlayTween_BoxJump();
}

void UIPanel_RotateMerge::OpenMenu(const char* title)
{
    go_startPop->SetTitle(Translate(title));
    btn_start->SetText(Translate(m_isBegun ? "Obj/Note/Continue" : "MiniEvent/Start"));
    btn_leave->setVisible(m_isBegun);
    Rewards dishes;
    for (const auto* dish : m_run->goalList())
        dishes << MergeRewardItem { dish->PrefabName, 1 };
    trans_OrderList->Show(dishes, { .hasCount = false, .showBG = true }, m_run->goalItemIndex());
    trans_RewardList->Show({ m_run->reward() }, { .hasInfo = true });
    go_startPop->Open();
    SwallowTaps(.5); // taps meant for plates would hit the button that leaves
}

void UIPanel_RotateMerge::ShowWallet(bool show)
{
    counters->setVisible(!show);
    if (show)
        UISystem::Instance().ShowTopResource();
    else
        UISystem::Instance().HideTopResource();
}

void UIPanel_RotateMerge::Offer(UIPanelData_WatchAD offer)
{
    offer.canUse = [run = m_run] { return run->IsOn(); };
    ShowWallet(true);
    UISystem::Instance().ShowUI(std::move(offer), { .skipHide = true });
}

void UIPanel_RotateMerge::AskForItems()
{
    m_isOffered = true;
    const char* title = m_run->leftItemCount() > 0 ? "MiniEvent/Oven" : "MiniEvent/Title";
    Offer({ Translate(title), Translate("MiniEvent/NoItem/Content"), m_run->price(), "MiniEvent_rotateMerge_AddItem",
        [run = m_run] { run->AddItems(); }, [] {} });
}

void UIPanel_RotateMerge::AskForTime()
{
    const auto leave = [self = QPointer(this)] {
        if (self)
            self->Leave();
    };
    Offer({ Translate("MiniEvent/Tip/Title"), Translate("MiniEvent/Tip/Content"), m_run->price(),
        "MiniEvent_rotateMerge_AddTime", [run = m_run] { run->AddTime(); }, leave });
}

void UIPanel_RotateMerge::Leave()
{
    if (std::exchange(m_isLeft, true))
        return;
    Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
    OrderQuicklyMergeManager::Leave();
}

// ---- Orders

// The wanted dish is Andrew's as soon as it is selected or made; the rest is show.
void UIPanel_RotateMerge::RefreshSelectItemInfo()
{
    const auto item = mergeController->currentSelectItemData();
    if (!item || !m_run || !m_run->Deliver(item))
        return;
    auto* dish = mergeController->TakeView(item);
    if (!dish) // the dish was made in this very frame
        return RefreshCurOrderItem();
    constexpr double admired = .3; // seconds
    loop().after(admired, dish, [=, this] {
        AudioManager::PlayEffect(&AudioClipSO::taskFinishFlyNear);
        const QPointF plate = mergeController->mapFromItem(trans_Order, trans_Order->boundingRect().center());
        dish->LeaveTo(plate, .35, 1.2, [this] {
            AudioManager::PlayEffect(&AudioClipSO::finishTaskAndGetStar);
            effect::Sparks(trans_Order->parentItem(), trans_Order->position() + trans_Order->boundingRect().center());
            Jump(1);
            if (m_served == m_run->goalItemIndex()) // the next dish is shown already: the last two came quickly
                return;
            const auto eaten = tw::scale(trans_Order, 0, .3, QEasingCurve::InBack);
            tw::play(eaten, trans_Order)->completed = [this] { RefreshCurOrderItem(); };
        });
    });
}

void UIPanel_RotateMerge::Jump(int times)
{
    tw::kill(andrew);
    const auto joy = tw::sequence();
    for (; times > 0; --times)
        joy->append(tw::y(andrew, -50, .16)).append(tw::y(andrew, 0, .16, QEasingCurve::InQuad));
    tw::play(joy, andrew);
}

void UIPanel_RotateMerge::RefreshCurOrderItem()
{
    tw::kill(trans_Order); // the dish before may still shrink
    m_orders = int(m_run->goalList().size());
    m_served = m_run->goalItemIndex();
    emit ordersChanged();
    if (m_run->IsWon())
        return Celebrate();
    const auto& dish = *m_run->goalItemDef();
    trans_Order->setSource("Items[" + dish.PrefabName + "]");
    trans_Order->setScale(0);
    tw::play(tw::scale(trans_Order, 1, .5, QEasingCurve::OutBack), trans_Order);
    RefreshChainTips(dish);
}

void UIPanel_RotateMerge::RefreshChainTips(const MergeItemDefinition& dish)
{
    const auto steps = dish.ChainObj->Items().first(dish.ChainPosition);
    const int columns = std::max(3, int(steps.size() + 1) / 2); // in two rows
    trans_chainTips->setProperty("columns", columns);
    while (trans_chainTips->childItems().size() < steps.size())
        AssetSystem::Instance().Instantiate("UI_ChainLineItem", trans_chainTips);
    for (int i = 0; auto* child : trans_chainTips->childItems()) {
        auto* step = qobject_cast<UI_ChainLineItem*>(child);
        step->setVisible(i < steps.size());
        step->setWidth(trans_chainTips->width() / columns);
        if (i < steps.size())
            step->SetData(steps[i]->PrefabName, i + 1 < steps.size() && (i + 1) % columns);
        ++i;
    }
}

void UIPanel_RotateMerge::Celebrate()
{
    Quelto::AnalyticsUtils::TrackEventWithTypes("MiniEvent_rotateMerge_Compelete");
    const int seconds = int(m_run->leftTime());
    t_thanks->SetText(
        seconds > 0 ? Translate("MiniEvent/Won", { QString::number(seconds) }) : Translate("MiniEvent/WonLast"));
    go_ItemCount->setVisible(true);
    btn_addItemCount->setVisible(false); // nobody needs more goods
    AudioManager::PlayEffect(&AudioClipSO::complete);
    confetti->play(60);
    Jump(3);
    ShowWallet(true);
}
