#include "game/board/view/StoreItem.h"
#include "engine/scene/Scene.h"
#include "game/board/controller/MergeController.h"
#include "game/board/model/BoardOrders.h"
#include "game/board/view/MergeItem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(StoreItem)

StoreItem::StoreItem(QQuickItem* parent) : TouchItem(parent)
{
    setImplicitSize(120, 120);
    onPress = [this](QPointF canvas) { m_from = canvas; };
    onClick = [this] { Bring(); };
    onDrag = [this](QPointF canvas) { Pull(canvas); };
    onDrop = [this](QPointF canvas) { PutBack([=](MergeController& board) { board.DropItem(canvas); }); };
    onCancel = [this] { PutBack(&MergeController::LetGo); };
}

void StoreItem::InitItem(int index, const MergeItemPtr& item)
{
    curIndex = index;
    const auto* board = MergeMapData::Open();
    const bool isWanted = item && board && BoardOrders::WantedItems(board->levelType).contains(item->PrefabName());
    if (!m_view || m_view->ItemData != item) {
        destroyItem(m_view);
        m_view = item ? new MergeItem(item, this) : nullptr;
        if (m_view)
            m_view->setSize(size());
    }
    if (m_view)
        m_view->RefreshAllStates({ .isWanted = isWanted, .works = false });
}

void StoreItem::geometryChange(const QRectF& now, const QRectF& before)
{
    TouchItem::geometryChange(now, before);
    if (m_view)
        m_view->setSize(now.size());
}

void StoreItem::Bring()
{
    auto* board = MergeController::CurrentController();
    if (board && m_view && !board->TakeFromStore(m_view->ItemData, FlyTargets::MiddleOf(this)))
        motion::refuse(this);
}

void StoreItem::Pull(QPointF canvas)
{
    auto* board = MergeController::CurrentController();
    if (!board || !m_view)
        return;
    const QPointF way = canvas - m_from;
    if (!m_isOut && (std::abs(way.y()) > std::abs(way.x()) || mapFromItem(stage().canvas, canvas).y() < 0)) {
        m_isOut = true;
        setKeepMouseGrab(true); // if not, the row would scroll with the finger
        m_view->setVisible(false);
        board->TakeItem(m_view->ItemData, canvas);
    }
    if (m_isOut)
        board->DragItem(canvas);
}

void StoreItem::PutBack(const std::function<void(MergeController&)>& letGo)
{
    if (!std::exchange(m_isOut, false))
        return;
    if (auto* board = MergeController::CurrentController())
        letGo(*board);
    if (m_view) // no view: the board has taken the item
        m_view->setVisible(true);
}

MergeItemPtr StoreItem::ItemData() const { return m_view ? m_view->ItemData : nullptr; }

void StoreItem::Await(double seconds)
{
    m_view->setScale(0);
    const auto arrival = tw::sequence();
    arrival->interval(seconds).call([this] { m_view->setScale(1.15); }).append(tw::scale(m_view, 1, .14));
    tw::play(arrival, m_view);
}

StoreItem* StoreItem::Find(const QQuickItem* strip, const std::function<bool(const StoreItem&)>& fits)
{
    for (auto* child : strip->childItems()) {
        auto* place = qobject_cast<StoreItem*>(child);
        if (place ? fits(*place) : bool(place = Find(child, fits)))
            return place;
    }
    return nullptr;
}

int StoreItem::IndexAt(const QQuickItem* strip, QPointF canvas)
{
    const auto* place
        = Find(strip, [=](const StoreItem& one) { return one.m_view && FlyTargets::MiddleOf(&one).x() > canvas.x(); });
    return place ? place->curIndex : -1;
}
