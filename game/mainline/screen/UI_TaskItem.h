// An open order in the strip over the board: who asks, what they want, and what they pay. Once all of it is there, one tap
// serves it.
#pragma once
#include "engine/Node.h"
#include "engine/Signal.h"
#include "game/board/model/BoardOrders.h"

class IconRoot;
class Picture;
class SmoothTweenItem;
class TaskItemNeed;
class TouchItem;
class UiButton;
class UiCard;
class UiText;

class UI_TaskItem : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Picture.h")
    Q_MOC_INCLUDE("engine/Touch.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/SmoothTweenItem.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiCard.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(SmoothTweenItem, smoothTweenItem)
    REF(Picture, figure)
    REF(TouchItem, btn_Figure)
    REF(UiCard, rect_BG)
    REF(QQuickItem, itemRoot)
    REF(QQuickItem, successLight)
    REF(UiButton, btn_Complete)
    REF(QQuickItem, rewardRoot) // until it can be served
    REF(QQuickItem, payBubble)  // from then on
    REF(UiText, t_Coins)
    REF(UiText, t_Pay)
    REF(IconRoot, extraReward)
public:
    void onCreated() override;
    void InitMainLineItem(const BoardOrder& order);
    void RefreshMainLineItem();

    const QString& taskId() const { return m_order.id; }
    bool IsCompleteTask() const { return m_isComplete; }
    bool IsCompletePart() const { return m_isCompletePart; }
    bool IsShowCompletedTween() const { return m_isServed; } // all is paid, and it is being shown
    Signal<> left;                                           // that is over, and the card may go

private:
    void CompleteBtnClick();
    void ShowDelivery(const QList<QPair<QString, QPointF>>& items, const Rewards& rewards);
    void ShowComplete(bool complete);

    BoardOrder m_order;
    QList<TaskItemNeed*> m_needs;
    bool m_isComplete = false, m_isCompletePart = false, m_isServed = false;
};
