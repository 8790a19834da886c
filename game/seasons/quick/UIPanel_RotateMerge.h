// Andrew's kitchen in the rush hour: a board with the belt around it, his orders, the clock, and what is still in the
// oven. The panel shows one RotateMergeRun, and lets it go on only while nothing covers the panel.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "game/board/controller/UIMergeBase.h"
#include "game/seasons/quick/RotateMergeBelt.h"
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/popup/UiPopup.h"

class UIPanel_RotateMerge : public UIMergeBase {
    Q_OBJECT
    REF(UiButton, btn_Close)
    REF(RotateMergeBelt, trans_MoveItem)
    REF(Picture, andrew)
    REF(Picture, max) // he eats what nobody takes

    REF(QQuickItem, counters) // clock and prize; hidden while the wallet's counters show
    REF(QQuickItem, clock)
    REF(UiTitle, clockItem)
    REF(IconRoot, prize)
    REF(UiText, t_prize)

    REF(Picture, trans_Order) // the dish that is wanted now; trans_chainTips shows the way there
    REF(QQuickItem, trans_chainTips)
    Q_PROPERTY(int orders MEMBER m_orders NOTIFY ordersChanged)
    Q_PROPERTY(int served MEMBER m_served NOTIFY ordersChanged)
    REF(UiText, t_thanks) // in the orders' place, once all are served
    REF(Burst, confetti)

    REF(QQuickItem, go_ItemCount) // goods left in the oven: a sign, or btn_addItemCount once they are few
    REF(UiButton, btn_addItemCount)
    REF(UiText, t_oven)
    REF(UiText, t_toCome)
    REF(UiText, t_missed)
    REF(UiTitle, t_leftItemCount)
    REF(UiTitle, t_leftItemCount2)

    REF(UiPopup, go_startPop) // the menu, also for a pause
    REF(UiText, t_rule)
    REF(UiText, t_forAll)
    REF(PrizeRow, trans_OrderList)
    REF(PrizeRow, trans_RewardList)
    REF(UiButton, btn_start)
    REF(UiButton, btn_leave)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;
    void RefreshSelectItemInfo() override;

signals:
    void ordersChanged();

private:
    bool IsFree() const; // nothing covers the panel
    bool Runs() const;   // the run goes on, and its clock
    void OpenMenu(const char* title = "MiniEvent/Menu");
    void Go(double seconds);
    void RefreshCounts();
    void CallToTheDish();
    void ShowWallet(bool show);
    void Offer(UIPanelData_WatchAD offer);
    void AskForItems();
    void AskForTime();
    void Leave();

    void RefreshCurOrderItem();
    void RefreshChainTips(const MergeItemDefinition& dish);
    void Jump(int times); // Andrew jumps for joy
    void Celebrate();

    std::shared_ptr<RotateMergeRun> m_run;
    bool m_isBegun = false, m_isOffered = false, m_isLeft = false;
    double m_sinceWon = 0; // seconds
    int m_seconds = -1;    // what the clock shows
    int m_shownItems = 0;  // counts up to what was bought
    int m_orders = 0, m_served = 0;
};
