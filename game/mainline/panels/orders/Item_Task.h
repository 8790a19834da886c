// An open order as a row of a list: who asks, in their own words, what they want and what they pay.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/mainline/screen/TaskReward.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/words/UiText.h"

class Item_Task : public Node {
    Q_OBJECT
    REF(UiCard, completeBg)
    REF(Picture, headIcon)
    REF(UiText, t_Text)
    REF(QQuickItem, itemRoot)
    REF(UiButton, btn_Complete)
    REF(TaskReward, reward)
public:
    void Init(const BoardOrder& order, MergeLevelType board);
    void RefreshNeedItems();
    void Leave(); // the order was served: the row says thanks, and removes itself

    const QString& taskId() const { return m_taskId; }
    bool IsCompleteTask() const { return m_needs.IsComplete(); }
    bool IsCompletePart() const { return m_needs.IsCompletePart(); }

private:
    QString m_taskId;
    TaskNeeds m_needs;
};
