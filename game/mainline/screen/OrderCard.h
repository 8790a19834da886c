// What all orders in the strip have in common: who asks, what they want, and how much of it is there. Once all of it is, one
// tap serves them.
#pragma once
#include "engine/run/Steps.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/OrderStrip.h"
#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/mainline/screen/TaskSpeech.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"

class OrderCard : public StripCard {
    Q_OBJECT
    REF(TaskItemNPCAnim, taskItemNPCAnim)
    REF(UiCard, rect_BG) // green once all is there; until then it keeps its own colour, and so does what is wanted
    REF(QQuickItem, itemRoot)
    REF(QQuickItem, successLight)
    REF(UiButton, btn_Complete)
    REF(TaskSpeech, speech)
public:
    void onCreated() override;
    void RefreshItem() override;
    void CompleteBtnClick();

    const BoardOrder& order() const { return m_order; }
    bool IsShowCompletedTween() const { return m_isServed; } // all is paid, and it is being shown
    Signal<> left;                                           // that is over, and the card may go

protected:
    // Who gave the order takes it back; the figure comes after so many seconds.
    void Init(BoardOrders& giver, const BoardOrder& order, MergeLevelType board, double delay);
    virtual void ShowComplete(bool complete);
    virtual QQuickItem* Pay() const { return nullptr; } // a picture of what flies off when it is served
    virtual void Thank() = 0;

    MergeLevelType m_board = MergeLevelType::none;
    TaskNeeds m_needs;

private:
    Steps Leave();

    BoardOrders* m_giver = nullptr;
    BoardOrder m_order;
    UiRamp m_ramp;
    bool m_isServed = false;
};
