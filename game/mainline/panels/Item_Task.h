// An open order as a row of a list: who asks, in their own words, what they want and what they pay.
#pragma once
#include "engine/Node.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/TaskNeeds.h"

class Picture;
class TaskReward;
class UiButton;
class UiCard;
class UiText;

class Item_Task : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Picture.h")
    Q_MOC_INCLUDE("game/mainline/screen/TaskReward.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiCard.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiCard, completeBg)
    REF(Picture, headIcon)
    REF(UiText, t_Text)
    REF(QQuickItem, itemRoot)
    REF(UiButton, btn_Complete)
    REF(TaskReward, reward)
public:
    void InitMainLineNeedItems(const BoardOrder& order);
    void RefreshNeedItems();
    void Leave(); // served: it says goodbye, and is gone then

    const QString& taskId() const { return m_taskId; }
    bool IsCompleteTask() const { return m_needs.IsComplete(); }
    bool IsCompletePart() const { return m_needs.IsCompletePart(); }

private:
    void Init(const BoardOrder& order, MergeLevelType board);

    QString m_taskId;
    MergeLevelType m_board = MergeLevelType::mainLine;
    TaskNeeds m_needs;
};
