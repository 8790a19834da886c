// What a finger does on the board.
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"
#include "game/board/view/StoreItem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPart.h"

using Item = MergeItemDefinition;

// While a lesson binds the player, only what it names can be moved or used.
static bool isTaught(BoardCell cell, BoardCell UI_TutorManager::*allowed)
{
    const auto& lesson = UI_TutorManager::Instance();
    return !lesson.IsBinding() || cell == lesson.*allowed;
}

void MergeController::Press(QPointF canvas)
{
    const auto* board = Board();
    const auto item = board ? board->ItemAt(MergeGrid::CellAt(OnBoard(canvas))) : nullptr;
    const auto* view = item ? ViewOf(item) : nullptr;
    if (view && view->IsNearHome())
        TakeItem(item, canvas);
}

void MergeController::TakeItem(const MergeItemPtr& item, QPointF canvas, const DropRule& drop)
{
    LetGo();
    StopHint();
    const bool isStored = !ViewOf(item);
    auto* view = AddView(item);
    if (isStored)
        view->setPosition(OnBoard(canvas) - QPointF(MergeItem::side, MergeItem::side) / 2);
    m_held = Held { .item = item,
        .from = canvas,
        .finger = canvas,
        .lag = view->Center() - OnBoard(canvas),
        .drop = drop,
        .isStored = isStored,
        // A lesson on two equal items lets the player drag either one.
        .moves = item->IsFree() && item->Definition.CanMove
            && (isTaught(item->GridPos, &UI_TutorManager::curMergeDragStartPos)
                || isTaught(item->GridPos, &UI_TutorManager::curMergeDragEndPos)),
        .isFar = isStored };
    if (m_held->moves)
        view->Lift();
}

void MergeController::DragItem(QPointF canvas)
{
    if (!m_held || !Board())
        return;
    m_held->finger = canvas;
    if (!m_held->moves)
        return;
    if (!m_held->isFar && QLineF(m_held->from, canvas).length() > TouchItem::dragDistance) {
        m_held->isFar = true;
        SetCurrentSelectData(m_held->item);
        if (!m_held) // whoever hears of the selection may end the drag
            return;
    }
    if (const bool isOverStore = IsOverStore(canvas); isOverStore != std::exchange(m_held->isOverStore, isOverStore))
        ViewOf(m_held->item)->Lift(isOverStore ? .8 : 1.18);
    const auto below = m_board->ItemAt(CellUnder(canvas, *m_held));
    LeanTo(m_held->isFar && below && m_held->item->CanMergeWith(*below) ? below : nullptr);
    FollowFinger(0);
}

// While the held item leans to an equal one, it sticks to that cell, even if the finger is a little beside it.
BoardCell MergeController::CellUnder(QPointF canvas, const Held& held) const
{
    const QPointF point = OnBoard(canvas);
    const bool sticks
        = held.below && QLineF(point, MergeGrid::CenterOf(held.below->GridPos)).length() < .7 * MergeGrid::side;
    return sticks ? held.below->GridPos : MergeGrid::CellAt(point);
}

bool MergeController::IsOverStore(QPointF canvas) const
{
    return storeTrans && storeTrans->isVisible()
        && storeTrans->contains(storeTrans->mapFromItem(stage().canvas, canvas));
}

void MergeController::LeanTo(const MergeItemPtr& below)
{
    if (m_held->below == below)
        return;
    const QPointF before = ViewOf(m_held->item)->Center();
    for (const auto& [item, on] : { std::pair(m_held->below, false), { below, true } })
        if (auto* view = item ? ViewOf(item) : nullptr)
            view->Welcome(on);
    m_held->below = below;
    ShowLight(below);
    m_held->lag = {};
    FollowFinger(0);
    m_held->lag = before - ViewOf(m_held->item)->Center(); // the item glides to its new place, without a jump
}

void MergeController::ShowLight(const MergeItemPtr& under)
{
    m_light->setVisible(under != nullptr);
    if (under)
        m_light->setPosition(MergeGrid::CornerOf(under->GridPos));
}

void MergeController::FollowFinger(double seconds)
{
    QPointF place = OnBoard(m_held->finger);
    if (m_held->below)
        place += (MergeGrid::CenterOf(m_held->below->GridPos) - place) * .45;
    if (m_held->finger != m_held->from) // a mere tap doesn't move the item
        m_held->lag *= std::exp(-22 * seconds);
    ViewOf(m_held->item)->setPosition(place + m_held->lag - QPointF(MergeItem::side, MergeItem::side) / 2);
}

void MergeController::Release(QPointF canvas)
{
    if (!m_held || !Board())
        return LetGo();
    if (m_held->isFar)
        return DropItem(canvas);
    const auto item = m_held->item;
    LetGo();
    Tap(item);
}

void MergeController::LetGo()
{
    if (!m_held)
        return;
    const Held held = *std::exchange(m_held, {});
    if (auto* below = held.below ? ViewOf(held.below) : nullptr)
        below->Welcome(false);
    ShowLight(nullptr);
    if (held.isStored)
        ShowToStore(held.item, TakeView(held.item));
    else if (held.moves)
        ViewOf(held.item)->PlayTween_Flying();
    if (held.isFar)
        ShowFrame(.2);
}

BoardEvents MergeController::Put(const Held& held, QPointF canvas) const
{
    const auto cell = CellUnder(canvas, held);
    if (m_board->HasCell(cell))
        return held.isStored ? held.drop(held.item, cell) : BoardRules::Drop(held.item, cell);
    if (!held.isStored && IsOverStore(canvas)) {
        const auto events = BoardRules::ToStore(held.item, StoreItem::IndexAt(storeTrans, canvas));
        if (events.first().kind != BoardEvent::NoRoom)
            return events;
        Say(OnBoard(canvas) - QPointF(0, MergeGrid::side), "Obj/code/Backpack/Text1");
    }
    return { { BoardEvent::Returned, held.item } };
}

void MergeController::DropItem(QPointF canvas)
{
    if (!m_held || !Board())
        return LetGo();
    const auto cell = IsOverStore(canvas) ? BoardCell() : CellUnder(canvas, *m_held);
    // The finger may have held the item before the lesson began.
    if (!isTaught(m_held->item->GridPos, &UI_TutorManager::curMergeDragStartPos)
        || !isTaught(cell, &UI_TutorManager::curMergeDragEndPos))
        return LetGo();
    const Held held = *std::exchange(m_held, {});
    auto& lesson = UI_TutorManager::Instance();
    const bool isAsked = held.item->GridPos == lesson.curMergeDragStartPos && cell == lesson.curMergeDragEndPos;
    if (auto* below = held.below ? ViewOf(held.below) : nullptr)
        below->Rest();
    ShowLight(nullptr);
    const auto there = m_board->ItemAt(cell);
    const auto events = Put(held, canvas);
    m_merges.number += !held.isStored
        && std::any_of(events.begin(), events.end(), [](auto& event) { return event.kind == BoardEvent::Merged; });
    const auto& stored = m_board->storePackList.items();
    const auto leaving = stored.contains(there) ? there : held.item; // there: has changed places with a stored item
    const int place = int(stored.indexOf(leaving));
    auto* toStore = place >= 0 ? TakeView(leaving) : nullptr;
    Show(events);
    if (held.isStored || toStore)
        TellPanel("RefreshBottomStore", [=](auto& panel) { panel.RefreshBottomStore(place, true); });
    if (toStore)
        ShowToStore(leaving, toStore);
    if (isAsked)
        lesson.GoNextTutor();
    if (toStore && !held.isStored)
        UI_TutorManager::SetKnown("YurnBackPack"); // the player has found the storage: no lesson needs to show it
}

// The first tap selects an item, the next one uses it. A golden hour (nocdbuff) begins with the first tap.
void MergeController::Tap(const MergeItemPtr& item)
{
    ResetTipCountDown();
    if (const double now = loop().unscaledTime; item->GridPos == m_usedUp.cell && now < m_usedUp.until) {
        m_usedUp.until = now + LastClick::pause; // what the producer has left there waits until the finger rests
        return;
    }
    auto* view = ViewOf(item);
    if (!isTaught(item->GridPos, &UI_TutorManager::curMergeClickPos))
        return view->PlayTween_Selected();
    if (item->IsInBox) {
        AudioManager::PlayEffect(&AudioClipSO::put_down);
        Say(view->Center(), "Tip/Box/Closed");
        return view->Refuse();
    }
    view->PlayTween_Selected();
    const bool isChosen = item == m_selected && !m_isSold;
    if (!isChosen)
        SetCurrentSelectData(item->Definition.CanSelect ? item : nullptr);
    if (isChosen || item->Definition.CategoryType == Item::nocdbuff)
        Use(item);
    else
        AudioManager::PlayEffect(&AudioClipSO::Tap_Eliminate);
    tapped()();
}

void MergeController::Use(const MergeItemPtr& item)
{
    const auto kind = item->Definition.CategoryType;
    const auto cell = item->GridPos;
    const bool wasWorking = item->IsBuffStart();
    const auto events = BoardRules::Tap(item, CanvasCenterOf(cell));
    const bool gives = std::any_of(events.begin(), events.end(),
        [](auto& event) { return event.kind == BoardEvent::Thrown || event.kind == BoardEvent::ToBag; });
    m_taps.number += gives;
    if (!gives)
        AudioManager::PlayEffect(kind == Item::consumable ? &AudioClipSO::Use_Coins : &AudioClipSO::Tap_Eliminate);
    if ((kind == Item::timeBoster && !m_board->Has(item))
        || (kind == Item::nocdbuff && !wasWorking && item->IsBuffStart()))
        ShowTimeBoosterEffect(cell);
    Show(events);
    TellPanel("RefreshSelectItemInfo", [](auto& panel) { panel.RefreshSelectItemInfo(); });
}

bool MergeController::TakeFromStore(const MergeItemPtr& item, QPointF from)
{
    const auto events = BoardRules::FromStore(item);
    Show(events, from);
    TellPanel("RefreshBottomStore", [](auto& panel) { panel.RefreshBottomStore(-1, true); });
    return ViewOf(item);
}
