// What all cards in the strip of orders have in common: who asks, what they want, and how much of that the player has.
// When all is there, one tap serves the order.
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
    // Green once the order can be served. Until then, the trays of the wanted items have the card's colour, too.
    REF(UiCard, rect_BG)
    REF(QQuickItem, itemRoot)
    REF(QQuickItem, successLight)
    REF(UiButton, btn_Complete)
    REF(TaskSpeech, speech)
public:
    void onCreated() override;
    void RefreshItem() override;
    void CompleteBtnClick();

    const BoardOrder& order() const { return m_order; }
    bool IsShowCompletedTween() const { return m_isServed; } // the order was served, and that is being shown
    Signal<> left;                                           // raised when the card may be removed

protected:
    // `giver` takes the served order; the figure comes after `delay` seconds.
    void Init(BoardOrders& giver, const BoardOrder& order, MergeLevelType board, double delay);
    virtual void ShowComplete(bool complete);
    // A picture of the pay, which flies off when the order is served.
    virtual QQuickItem* Pay() const { return nullptr; }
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
