// How the player sees what BoardRules has done.
#include "base/AudioManager.h"
#include "base/Localization.h"
#include "base/Saved.h"
#include "engine/Loop.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/view/BoardEffects.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"
#include "game/board/view/StoreItem.h"
#include "game/shell/wallet/TopPopupData.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"

using Item = MergeItemDefinition;

void MergeController::Show(const BoardEvents& events, std::optional<QPointF> from)
{
    if (!Board())
        return;
    if (!events.isEmpty() && (events.first().kind == BoardEvent::Thrown || events.first().kind == BoardEvent::ToBag))
        AudioManager::PlayEffect(&AudioClipSO::Produce);
    QHash<const MergeItemData*, QPointF> places; // of what has left, for what comes out of it
    const auto placeOf = [&](const MergeItemPtr& item) {
        if (const auto* view = ViewOf(item))
            return view->Center();
        if (const auto* bubble = BubbleOf(item))
            return bubble->Center();
        return places.value(item.get(), MergeGrid::CenterOf(item->GridPos));
    };
    QList<MergeItem*> leaving; // into what follows, if that is made of them
    for (const auto& [kind, item, other] : events) {
        auto* view = ViewOf(item);
        switch (kind) {
        case BoardEvent::Returned:
        case BoardEvent::Moved:
            if (!view)
                break;
            view->FindHome();
            view->PlayTween_Flying();
            if (item == m_selected)
                ShowFrame(.15);
            if (&item == &events.first().item)
                AudioManager::PlayEffect(&AudioClipSO::put_down);
            break;
        case BoardEvent::Merged:
            ShowMerge(item, std::exchange(leaving, {}));
            break;
        case BoardEvent::Made:
            if (view) { // a finger has brought it from the storage
                view->FindHome();
                view->PlayTween_Flying();
            } else if (from)
                AddView(item)->PlayTween_FlyingFromStore(OnBoard(*from));
            else
                AddView(item)->PlayTween_CreateByScale(.1);
            if (view || from || item == m_selected) { // the last one was sold, and is back
                SetCurrentSelectData(item);
                ShowFrame(view ? .2 : from ? 1 : .15);
            }
            break;
        case BoardEvent::Thrown:
            AddView(item)->PlayTween_CreateByFly(placeOf(other));
            if (other == m_selected && other->IsInBubble && other->PrefabName() == item->PrefabName()) // it was popped
                SetCurrentSelectData(item);
            break;
        case BoardEvent::Bubble: {
            const QPointF place = placeOf(other);
            auto* bubble = AddBubble(item);
            bubble->PlaceAt(place);
            bubble->Rise();
            break;
        }
        case BoardEvent::Gone:
            places[item.get()] = placeOf(item);
            if (view)
                leaving << TakeView(item);
            else if (auto* bubble = m_bubbles.take(item.get()))
                bubble->Break();
            break;
        case BoardEvent::UsedUp:
            places[item.get()] = placeOf(item);
            AudioManager::PlayEffect(&AudioClipSO::Break_Initial);
            effect::Splinters(m_air, places[item.get()]);
            if (view)
                TakeView(item)->Vanish();
            break;
        case BoardEvent::Eaten:
            if (view)
                TakeView(item)->LeaveTo(placeOf(other), .3, .4, [this, other = other] {
                    if (auto* eater = ViewOf(other)) {
                        effect::Glow(m_grid, eater->Center());
                        eater->PlayTween_Selected();
                    }
                });
            break;
        case BoardEvent::Asks:
            ShowAsk(item, other);
            break;
        case BoardEvent::ToBag:
            ShowToBag(item, placeOf(other));
            break;
        case BoardEvent::Waits:
            if (view)
                view->Refuse();
            if (item->Definition.CategoryType == Item::container)
                Say(placeOf(item), "Tip/Container/Recharge");
            break;
        case BoardEvent::NoRoom:
            if (view)
                view->Refuse();
            Say(view || !from ? placeOf(item) : OnBoard(*from), "Obj/code/Eliminate/Text");
            break;
        case BoardEvent::NoEnergy:
            ShowNoEnergy(item);
            break;
        }
        if (auto* made = ViewOf(item); made && made != view)
            TellPanel("ShowNewDiscoveryView",
                [&, name = item->PrefabName()](auto& panel) { panel.ShowNewDiscoveryView(name); });
    }
    for (auto* view : leaving)
        view->Vanish();
    Follow();
}

// They slide together, and the new one bursts out of the light.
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
    effect::Glow(m_grid, place, slide);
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
    // TODO(cards): a pack of cards is offered to be opened at once
    if (!rewardBoxTrans)
        return landed();
    auto* flying = new MergeItem(item, m_air);
    flying->setPosition(from - flying->boundingRect().center());
    flying->setScale(.5);
    const QPointF bag = mapFromItem(rewardBoxTrans, rewardBoxTrans->boundingRect().center());
    flying->LeaveTo(bag, .1 * QLineF(from, bag).length() / Stage::unit + .4, .8, landed);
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
        view->PlayTween_Flying(); // it waits at home: the board may change before the player has decided
    const auto type = tool->Definition.CategoryType == Item::splitUp ? SecondConfirmType::MagicWand
                                                                     : SecondConfirmType::UniversalPrefb;
    UISystem::Instance().ShowUI(UIPanelData_MergeItemSecondConfirm(type, target->Definition, [=] {
        const auto events = BoardRules::UseTool(tool, target);
        if (auto* controller = CurrentController())
            controller->Show(events);
    }));
}

void MergeController::ShowNoEnergy(const MergeItemPtr& item)
{
    if (auto* view = ViewOf(item))
        view->Refuse();
    Saved<int> count { "noEnergyCount" };
    const int before = count;
    count = before + 1;
    energyOut()(before);
    // TODO(offers): the second time behind the newcomer pack
    UISystem::Instance().ShowUI(TopPopupData());
}

void MergeController::Say(QPointF board, const char* text) const
{
    const QPointF above = OnCanvas(board) - QPointF(0, MergeGrid::side / 2);
    TextTipSystem::Instance().ShowTip(
        stage().canvasToWorld(above), Localization::Translate(text), TextTipColorType::Yellow);
}

// A wave over the whole board.
void MergeController::ShowTimeBoosterEffect(BoardCell from)
{
    for (auto* view : m_views)
        if (const auto& item = *view->ItemData; item.IsFree() && !(item.GridPos == from)) {
            const auto way = item.GridPos - from;
            view->PlayTween_BoxExpand((std::hypot(way.x, way.y) - 1) * .1);
        }
}
