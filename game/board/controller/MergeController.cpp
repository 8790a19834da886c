#include "game/board/controller/MergeController.h"
#include "base/AudioManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/model/Farewell.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/view/BoardEffects.h"
#include "game/board/view/BubbleItem.h"
#include "game/board/view/MergeGrid.h"
#include "game/board/view/MergeItem.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/MergeTwoSystem.h"
#include "ui/widgets/paint/UiPart.h"

REGISTER(MergeController)

struct CurrentBoard {
    QPointer<MergeController> controller;
};
struct EnergyOut : Signal<int> {};
struct Tapped : Signal<> {};

MergeController* MergeController::CurrentController() { return single<CurrentBoard>().controller; }
Signal<int>& MergeController::energyOut() { return single<EnergyOut>(); }
Signal<>& MergeController::tapped() { return single<Tapped>(); }

MergeController::MergeController(QQuickItem* parent)
    : Node(parent),
      m_grid(new MergeGrid(this)),
      m_frame(new UiPart(this)),
      m_light(new UiPart(this)),
      m_items(new QQuickItem(this)),
      m_air(new QQuickItem(this)),
      m_touch(new TouchItem(this))
{
    for (auto* part : { m_frame, m_light }) {
        part->setSize({ MergeGrid::side, MergeGrid::side });
        part->setVisible(false);
    }
    m_light->Show({ "mergeLight",
        [](QPainter& painter, const QRectF&) { paint::cell(painter, paint::CellFace::Sunny, false); } });

    m_air->setZ(1);
    m_touch->keepsFinger = true;
    m_touch->dragFrom = 0; // 0: an item leaves its cell as soon as the finger moves
    m_touch->onPress = [this](QPointF canvas) { Press(canvas); };
    m_touch->onDrag = [this](QPointF canvas) { DragItem(canvas); };
    m_touch->onDrop = [this](QPointF canvas) { Release(canvas); };
    m_touch->onClick = [this] { Release(m_held ? m_held->finger : QPointF()); };
    m_touch->onCancel = [this] { LetGo(); };
    m_touch->componentComplete();
}

QPointF MergeController::OnBoard(QPointF canvas) const { return mapFromItem(stage().canvas, canvas); }
QPointF MergeController::OnCanvas(QPointF board) const { return mapToItem(stage().canvas, board); }
QPointF MergeController::CanvasCenterOf(BoardCell cell) const { return OnCanvas(MergeGrid::CenterOf(cell)); }

MergeMapData* MergeController::Board() const
{
    return m_board && m_board.get() == MergeMapData::Open() ? m_board.get() : nullptr;
}

void MergeController::TellPanel(const char* what, const std::function<void(UIMergeBase&)>& tell) const
{
    if (m_panel)
        guard(what, [&] { tell(*m_panel); });
}

// ---- Building and clearing

void MergeController::InitMapInfo(UIMergeBase* panel)
{
    CleanMap();
    m_board = MergeLevelManager::Instance().CurrentMapData();
    if (!m_board)
        return qCritical("no board is open");
    single<CurrentBoard>().controller = this;
    m_panel = panel;
    m_grid->Build(m_board->Cells, MergeGrid::FloorOf(m_board->levelType));
    setImplicitSize(m_grid->width(), m_grid->height());
    for (auto* layer : { m_items, m_air, static_cast<QQuickItem*>(m_touch) })
        layer->setSize(m_grid->size());

    for (const auto& item : m_board->Items())
        AddView(item);
    for (const auto& bubble : m_board->bubbleDataList)
        AddBubble(bubble);
    RefreshLooks();

    const auto changed = [this] { m_isStale = true; };
    MergeActionSystem::Instance().MapDataChange.listen(this, changed);
    MergeActionSystem::Instance().AddOrRemoveItem.listen(this, changed);
    MergeTwoSystem::Instance().doubleEnergy.listen(this, changed);
    GameManager::Instance().paused.listen(this, [this](bool leaves) {
        if (leaves)
            CommitCounts(true);
    });
}

void MergeController::CleanMap()
{
    CommitCounts(true); // the game may end before another board opens
    if (CurrentController() != this)
        return;
    single<CurrentBoard>().controller.clear();
    MergeActionSystem::Instance().MapDataChange.forget(this);
    MergeActionSystem::Instance().AddOrRemoveItem.forget(this);
    MergeTwoSystem::Instance().doubleEnergy.forget(this);
    GameManager::Instance().paused.forget(this);

    m_held.reset();
    m_selected.reset();
    m_hinted.clear();
    m_isSold = m_isStale = false;
    for (auto* part : { m_frame, m_light })
        part->setVisible(false);
    m_views.clear();
    m_bubbles.clear();
    for (auto* layer : { m_items, m_air })
        for (auto* view : layer->childItems())
            destroyItem(view);
    // Whatever still flies to the bag is shown in it at once.
    RewardBoxManager::Instance().RemoveWaitTypeReward(m_board->levelType);
    m_board.reset();
    m_panel = nullptr;
}

MergeItem* MergeController::AddView(const MergeItemPtr& item)
{
    auto*& view = m_views[item.get()];
    if (view)
        return view;
    view = new MergeItem(item, m_items);
    view->FindHome();
    view->Rest();
    item->changed.listen(view, [this, view](MergeItemData::Change change) { ItemChanged(view, change); });
    return view;
}

BubbleItem* MergeController::AddBubble(const MergeItemPtr& bubble)
{
    auto*& view = m_bubbles[bubble.get()];
    if (view)
        return view;
    view = new BubbleItem(bubble, m_air);
    view->PlaceAt(m_board->HasCell(bubble->GridPos) ? MergeGrid::CenterOf(bubble->GridPos)
                                                    : QPointF(m_air->width(), m_air->height()) / 2);
    view->onClick = [this, bubble] {
        AudioManager::PlayEffect(&AudioClipSO::Tap_Eliminate);
        ResetTipCountDown();
        SetCurrentSelectData(bubble);
    };
    return view;
}

MergeItem* MergeController::TakeView(const MergeItemPtr& item)
{
    if (m_held && (m_held->item == item || m_held->below == item))
        LeanTo(nullptr);
    auto* view = m_views.take(item.get());
    if (view)
        item->changed.forget(view);
    if (m_held && m_held->item == item)
        m_held.reset();
    return view;
}

// ---- Following the model

void MergeController::onLate(double)
{
    if (m_isStale && Board())
        Follow();
}

// Also shows changes without an event: an order has taken an item, or another feature has added one.
void MergeController::Follow()
{
    m_isStale = false;
    const auto* board = Board();
    const auto isStored
        = [this](const MergeItemPtr& item) { return m_held && m_held->isStored && m_held->item == item; };
    for (auto* view : m_views.values())
        if (const auto item = view->ItemData; !board->Has(item) && !isStored(item))
            TakeView(item)->Vanish();
    for (auto* bubble : m_bubbles.values())
        if (!board->bubbleDataList.contains(bubble->ItemData)) {
            m_bubbles.remove(bubble->ItemData.get());
            bubble->Break();
        }
    for (const auto& item : board->Items())
        if (auto* view = ViewOf(item); !view)
            AddView(item)->PlayTween_CreateByScale();
        else if (view->FindHome())
            view->PlayTween_Flying();
    for (const auto& bubble : board->bubbleDataList)
        AddBubble(bubble);
    if (m_selected && !m_isSold && !ViewOf(m_selected) && !BubbleOf(m_selected))
        SetCurrentSelectData(nullptr);
    RefreshLooks();
}

void MergeController::RefreshLooks()
{
    const auto* board = Board();
    const auto wanted = BoardOrders::WantedItems(board->levelType);
    for (const auto cell : board->Cells) {
        const auto item = board->ItemAt(cell);
        auto* view = item ? ViewOf(item) : nullptr;
        auto face = paint::CellFace::Plain;
        if (view) {
            const bool isWanted = item->IsFree() && wanted.contains(item->PrefabName());
            view->RefreshAllStates(
                { .isWanted = isWanted, .isSelected = item == m_selected, .works = !Farewell::WhyAsleep(*item) });
            const bool isAway = !view->HasArrived();
            m_isStale |= isAway;
            face = item->IsInBox      ? paint::CellFace::Boxed
                : item->IsLocked      ? paint::CellFace::Locked
                : isWanted && !isAway ? paint::CellFace::Wanted
                                      : paint::CellFace::Plain;
        }
        m_grid->Show(cell, face);
    }
}

void MergeController::RefreshMergeItemByCompleteTask()
{
    m_isStale = true;
    TellPanel("RefreshBottomStore", [](auto& panel) { panel.RefreshBottomStore(-1, false); });
}

void MergeController::ItemChanged(MergeItem* view, MergeItemData::Change change)
{
    m_isStale = true;
    const auto item = view->ItemData;
    switch (change) {
    case MergeItemData::OpenedPack:
        AudioManager::PlayEffect(&AudioClipSO::Break_Cobweb);
        view->PlayTween_OpenPack();
        break;
    case MergeItemData::OpenedBox:
        if (loop().frame != std::exchange(m_boxBroke, loop().frame) || !loop().frame)
            AudioManager::PlayEffect(&AudioClipSO::Break_Box);
        effect::BoxBurst(m_air, view->Center());
        view->PlayTween_CreateByScale();
        break;
    case MergeItemData::ClearedCD:
        AudioManager::PlayEffect(&AudioClipSO::Recharge);
        view->SendClock();
        view->PlayTween_Selected();
        break;
    case MergeItemData::BeganToOpen:
        view->PlayTween_Selected(); // ends PlayTween_BoxJump
        break;
    default:
        break;
    }
    if (item == m_selected)
        TellPanel("RefreshSelectItemInfo", [](auto& panel) { panel.RefreshSelectItemInfo(); });
    if ((change == MergeItemData::OpenedPack || change == MergeItemData::OpenedBox) && item->IsFree())
        TellPanel("ShowNewDiscoveryView", [&](auto& panel) { panel.ShowNewDiscoveryView(item->PrefabName()); });
}

// ---- Selection

void MergeController::SetCurrentSelectData(const MergeItemPtr& item)
{
    m_selected = item;
    m_isSold = false;
    m_isStale = true;
    ShowFrame();
    TellPanel("RefreshSelectItemInfo", [](auto& panel) { panel.RefreshSelectItemInfo(); });
}

void MergeController::SellSelectedItem()
{
    if (!m_selected)
        return qCritical("Err:currentSelectItemData is null!");
    const auto events = BoardRules::Sell(m_selected);
    m_isSold = !events.isEmpty();
    Show(events);
    ShowFrame();
}

void MergeController::ShowFrame(double delay)
{
    tw::kill(m_frame);
    const bool isShown = m_selected && ViewOf(m_selected) && !(m_held && m_held->isFar);
    if (!isShown) {
        const auto farewell = tw::sequence();
        farewell->interval(.05).append(tw::fade(m_frame, 0, .08)).call([this] { m_frame->setVisible(false); });
        tw::play(farewell, m_frame);
        return;
    }
    m_frame->setVisible(true);
    constexpr double glow = paint::selectionGlow;
    m_frame->Show({ m_selected->IsLocked ? "selectedWeb" : "selection",
        [isLocked = m_selected->IsLocked](QPainter& painter, const QRectF&) { paint::selection(painter, isLocked); },
        { glow, glow, glow, glow } });
    m_frame->setPosition(MergeGrid::CornerOf(m_selected->GridPos));
    m_frame->setScale(.8);
    m_frame->setOpacity(0);
    const auto story = tw::sequence();
    story->interval(delay).append(tw::fade(m_frame, 1, .05)).join(tw::scale(m_frame, 1.1, .18));
    story->append(tw::scale(m_frame, 1, .18)).interval(.4);
    tw::play(story, m_frame)->completed = [this] { // the frame breathes until the selection changes
        const auto breath = tw::play(tw::scale(m_frame, 1.1, .4, QEasingCurve::InOutSine), m_frame);
        breath->loops = -1;
        breath->yoyo = true;
    };
}
