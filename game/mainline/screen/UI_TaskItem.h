// An open order in the strip over the board: who asks, what they want, and what they pay. Once all of it is there, one tap
// serves it. An event's board that wants one thing alone has a counter instead: UI_TaskItemEvent.
#pragma once
#include "engine/Signal.h"
#include "engine/Steps.h"
#include "engine/Touch.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/OrderStrip.h"
#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/mainline/screen/TaskReward.h"
#include "game/mainline/screen/TaskSpeech.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/words/UiText.h"

class UI_TaskItem : public StripCard {
    Q_OBJECT
    REF(TaskItemNPCAnim, taskItemNPCAnim)
    REF(TouchItem, btn_OpenTask)
    REF(UiCard, rect_BG)
    REF(QQuickItem, itemRoot)
    REF(QQuickItem, successLight)
    REF(UiButton, btn_Complete)
    REF(TaskReward, reward)
    REF(QQuickItem, bubble) // what the figure thinks of: something that is not there yet, in the end the money
    REF(IconRoot, wish)
    REF(UiText, t_Pay)
    REF(TaskSpeech, speech)
public:
    void onCreated() override;
    void Init(const BoardOrder& order, MergeLevelType board, int cardIndex); // their figures come one after the other
    void RefreshItem() override;
    void CompleteBtnClick();
    void Introduce(); // the figure says why it has come
    bool IsSpeaking() const { return speech->isVisible(); }

    const BoardOrder& order() const { return m_order; }
    QString ReturnHeadIcon() const { return BoardOrder::HeadOf(m_order.characterPic); }
    bool IsShowCompletedTween() const { return m_isServed; } // all is paid, and it is being shown
    Signal<> left;                                           // that is over, and the card may go

private:
    void WriteButton();
    void ShowComplete(bool complete);
    Steps Leave();

    BoardOrder m_order;
    MergeLevelType m_board = MergeLevelType::none;
    TaskNeeds m_needs;
    bool m_isServed = false;
};
