// How the player sees what BoardRules has done.
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/Saved.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/view/BoardEffects.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"
#include "game/board/view/StoreItem.h"
#include "game/items/CardSeason.h"
#include "game/shell/wallet/TopPopupData.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/controls/UiClickable.h"

using Item = MergeItemDefinition;

void MergeController::Show(const BoardEvents& events, std::optional<QPointF> from)
{
    if (!Board())
        return;
    if (!events.isEmpty())
        PlaySoundOf(events.first());
    Departed departed;
    for (const auto& event : events) {
        const auto* before = ViewOf(event.item);
        ShowEvent(event, from, departed);
        if (const auto* made = ViewOf(event.item); made && made != before)
            TellPanel("ShowNewDiscoveryView",
                [name = event.item->PrefabName()](auto& panel) { panel.ShowNewDiscoveryView(name); });
    }
    for (auto* view : departed.views)
        view->Vanish();
    Follow();
}

void MergeController::PlaySoundOf(const BoardEvent& first) const
{
    const auto& [kind, item, other] = first;
    const bool isStored = m_board->storePackList.contains(item) || m_board->topStorePackList.contains(item);
    if (kind == BoardEvent::Thrown || kind == BoardEvent::ToBag)
        AudioManager::PlayEffect(&AudioClipSO::Produce);
    else if (kind == BoardEvent::Made || kind == BoardEvent::Eaten || (kind == BoardEvent::Gone && isStored)
        || ((kind == BoardEvent::Returned || kind == BoardEvent::Moved) && (isStored || ViewOf(item))))
        AudioManager::PlayEffect(&AudioClipSO::put_down);
}

QPointF MergeController::PlaceOf(const MergeItemPtr& item, const Departed& departed) const
{
    if (const auto* view = ViewOf(item))
        return view->Center();
    if (const auto* bubble = BubbleOf(item))
        return bubble->Center();
    return departed.places.value(item.get(), MergeGrid::CenterOf(item->GridPos));
}

void MergeController::ShowEvent(const BoardEvent& event, std::optional<QPointF> from, Departed& departed)
{
    const auto& [kind, item, other] = event;
    switch (kind) {
    case BoardEvent::Returned:
    case BoardEvent::Moved:
        return ShowAtHome(item);
    case BoardEvent::Merged:
        return ShowMerge(item, std::exchange(departed.views, {}));
    case BoardEvent::Made:
        return ShowMade(item, from);
    case BoardEvent::Thrown:
        AddView(item)->PlayTween_CreateByFly(PlaceOf(other, departed));
        // The player has popped the selected bubble.
        if (other == m_selected && other->IsInBubble && other->PrefabName() == item->PrefabName())
            SetCurrentSelectData(item);
        return;
    case BoardEvent::Bubble: {
        const QPointF place = PlaceOf(other, departed);
        auto* bubble = AddBubble(item);
        bubble->PlaceAt(place);
        return bubble->Rise();
    }
    case BoardEvent::Gone:
        departed.places[item.get()] = PlaceOf(item, departed);
        if (ViewOf(item))
            departed.views << TakeView(item);
        else if (auto* bubble = m_bubbles.take(item.get()))
            bubble->Break();
        return;
    case BoardEvent::UsedUp:
        return ShowUsedUp(item, departed.places[item.get()] = PlaceOf(item, departed));
    case BoardEvent::Eaten:
        return ShowEaten(item, other, PlaceOf(other, departed));
    case BoardEvent::Asks:
        return ShowAsk(item, other);
    case BoardEvent::ToBag:
        return ShowToBag(item, PlaceOf(other, departed));
    case BoardEvent::Waits:
        Refuse(item);
        if (const char* why = Farewell::WhyAsleep(*item))
            Say(PlaceOf(item, departed), why);
        else if (item->Definition.NeedEnergy)
            Say(PlaceOf(item, departed), "Tip/Container/Recharge");
        else if (item->Definition.CategoryType == Item::timeBoster)
            Say(PlaceOf(item, departed), "Tip/TimeBooster/Idle");
        return;
    case BoardEvent::NoRoom:
        Refuse(item);
        m_idle = untilHint - .3; // soon a hint shows what would make room
        return Say(ViewOf(item) || !from ? PlaceOf(item, departed) : OnBoard(*from),
            // At Andrew's belt nothing can be sold.
            IsOrderQuickly(m_board->levelType) ? "MiniEvent/Full" : "Obj/code/Eliminate/Text");
    case BoardEvent::NoEnergy:
        return ShowNoEnergy(item);
    }
}

void MergeController::ShowAtHome(const MergeItemPtr& item)
{
    auto* view = ViewOf(item);
    if (!view)
        return;
    view->FindHome();
    view->PlayTween_Flying();
    if (item == m_selected)
        ShowFrame(.15);
}

void MergeController::ShowMade(const MergeItemPtr& item, std::optional<QPointF> from)
{
    auto* view = ViewOf(item);
    const bool isOfBelt = IsOrderQuickly(m_board->levelType);
    const double flight = view ? .2 : isOfBelt ? .3 : .9;
    if (view) { // the finger has brought the item from the storage
        view->FindHome();
        view->PlayTween_Flying();
    } else if (from)
        AddView(item)->PlayTween_FlyingFromStore(OnBoard(*from), flight);
    else
        AddView(item)->PlayTween_CreateByScale(.1);
    if ((view || from) && !isOfBelt)
        effect::Glow(m_items, MergeGrid::CenterOf(item->GridPos), flight);
    if (view || from || item == m_selected) { // item == m_selected: the player has bought back what they had sold
        SetCurrentSelectData(item);
        ShowFrame(view ? .2 : from && !isOfBelt ? 1 : .15);
    }
}

void MergeController::ShowUsedUp(const MergeItemPtr& item, QPointF place)
{
    AudioManager::PlayEffect(&AudioClipSO::Break_Initial);
    effect::Splinters(m_air, place);
    m_usedUp = { item->GridPos, loop().unscaledTime + LastClick::pause };
    if (ViewOf(item))
        TakeView(item)->Vanish();
}

void MergeController::ShowEaten(const MergeItemPtr& food, const MergeItemPtr& eater, QPointF mouth)
{
    if (!ViewOf(food))
        return;
    TakeView(food)->LeaveTo(mouth, .3, .4, [this, eater] {
        if (auto* view = ViewOf(eater)) {
            effect::Glow(m_items, view->Center());
            view->PlayTween_Selected();
        }
    });
}

// The two items slide together, and the new one bursts out of the light.
void MergeController::ShowMerge(const MergeItemPtr& made, const QList<MergeItem*>& of)
{
    constexpr double slide = .09;
    const QPointF place = MergeGrid::CenterOf(made->GridPos);
    for (auto* view : of) {
        if (view->ItemData->IsLocked)
            AudioManager::PlayEffect(&AudioClipSO::Break_Cobweb);
        view->LeaveTo(place, slide, .7);
    }
    AddView(made)->PlayTween_CreateByScale(slide);
    AudioManager::PlayMergeSound(of.isEmpty() ? made->Definition.Level : of.first()->ItemData->Definition.Level);
    effect::Glow(m_items, place, slide);
    effect::Sparks(m_air, place, slide);
    SetCurrentSelectData(made);
    ShowFrame(.15);
}

void MergeController::ShowToBag(const MergeItemPtr& item, QPointF from)
{
    const auto type = m_board->levelType;
    const auto landed = [this, type, name = item->PrefabName()] {
        RewardBoxManager::Instance().RemoveWaitReward(type, { name, 1 });
        TellPanel("RefreshRewardBox", [](auto& panel) { panel.RefreshRewardBox(); });
    };
    if (upstairs<CardSeason>().Pack(item->PrefabName())) {
        landed();
        return UISystem::Instance().ShowUI(UIPanel_OpenCardPakageData(item->PrefabName(), type));
    }
    if (!rewardBoxTrans)
        return landed();
    auto* flying = new MergeItem(item, m_air);
    flying->setPosition(from - flying->boundingRect().center());
    flying->setScale(.5);
    const QPointF bag = mapFromItem(rewardBoxTrans, rewardBoxTrans->boundingRect().center());
    flying->LeaveInCurveTo(bag, landed);
}

void MergeController::ShowToStore(const MergeItemPtr& item, MergeItem* view)
{
    auto* place = storeTrans ? StoreItem::Find(storeTrans, [&](auto& one) { return one.ItemData() == item; }) : nullptr;
    if (!place)
        return view->Vanish();
    constexpr double seconds = .16;
    place->Await(seconds);
    view->LeaveTo(mapFromItem(place, place->boundingRect().center()), seconds, place->width() / MergeItem::side);
}

void MergeController::ShowAsk(const MergeItemPtr& tool, const MergeItemPtr& target)
{
    if (auto* view = ViewOf(tool))
        view->PlayTween_Flying(); // the tool waits on its cell: the board may change before the player has decided
    const bool isWand = tool->Definition.CategoryType == Item::splitUp;
    const auto type = isWand ? SecondConfirmType::MagicWand : SecondConfirmType::UniversalPrefb;
    UISystem::Instance().ShowUI(UIPanelData_MergeItemSecondConfirm(type, target->Definition, [=] {
        // The player may have left the board meanwhile.
        if (auto* controller = CurrentController(); controller && controller->Board())
            controller->Show(BoardRules::UseTool(tool, target));
        UI_TutorManager::SetKnown(isWand ? "MergeUseMagicWand" : "MergeUseUniversal"); // no lesson needs to show how
    }));
}

void MergeController::ShowNoEnergy(const MergeItemPtr& item)
{
    Refuse(item);
    auto& panels = UISystem::Instance();
    if (panels.HasInShowingUI()) // a second tap came before the panel that answers the first one
        return;
    Saved<int> count { "noEnergyCount" };
    const int before = count;
    count = before + 1;
    energyOut()(before);
    if (!panels.HasInShowingUI()) // a listener of energyOut may have opened an offer
        panels.ShowUI(TopPopupData());
}

void MergeController::Refuse(const MergeItemPtr& item) const
{
    if (auto* view = ViewOf(item))
        view->Refuse();
}

void MergeController::Say(QPointF board, const char* text) const
{
    const QPointF above = OnCanvas(board) - QPointF(0, MergeGrid::side / 2);
    TextTipSystem::Instance().ShowTip(
        stage().canvasToWorld(above), Localization::Translate(text), TextTipColorType::Yellow);
}

// A wave over the whole board, which begins at the booster.
void MergeController::ShowTimeBoosterEffect(BoardCell from)
{
    for (auto* view : m_views)
        if (const auto& item = *view->ItemData; item.IsFree() && !(item.GridPos == from)) {
            const auto way = item.GridPos - from;
            const double delay = (std::hypot(way.x, way.y) - 1) * .1;
            view->PlayTween_BoxExpand(delay);
            effect::Hourglass(m_air, view->Center(), delay);
        }
}
