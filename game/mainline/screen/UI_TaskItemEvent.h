// The counter on an event's board that wants one thing: some items, or so many hearts or points. Its host stands behind
// it. When all is there, one tap hands it in, or opens the panel where the event pays.
//
// Each kind of board has its own template, found by name: "UI_TaskItemEvent_dungeon".
#pragma once
#include "engine/scene/Touch.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/mainline/screen/TaskSpeech.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/surfaces/UiDot.h"

class UI_TaskItemEvent : public Node {
    Q_OBJECT
    REF(TaskItemNPCAnim, taskItemNPCAnim)
    REF(TaskSpeech, speech)
    REF(TouchItem, btn_OpenTask)
    REF_OPT(UiButton, btn_Rewards)
    REF_OPT(UiCard, rect_BG)
    REF_OPT(TouchItem, btn_Explain) // a tap lets the host say what is wanted
    REF_OPT(UiDot, t_Pieces)        // how many pieces are there
    REF_OPT(ShowItemInfo, info)     // explains the item that is lacking
    REF(QQuickItem, itemRoot)
    REF(TapShield, breathRoot)
    REF(UiButton, btn_Complete)
    REF_OPT(PrizeRow, prizes)
    REF_OPT(QQuickItem, cart) // a cart with the prizes, which rolls away when all is handed in
    Q_PROPERTY(int board READ board NOTIFY boardChanged)
    Q_PROPERTY(QStringList cells MEMBER m_cells)                         // see TaskNeeds::InitEvent
    Q_PROPERTY(QString doneText MEMBER m_doneText)                       // the button's text when all is there, a key
    Q_PROPERTY(QString lacking MEMBER m_lacking NOTIFY lackingChanged)   // an item that is still wanted; empty: none
    Q_PROPERTY(QString lastStep MEMBER m_lastStep NOTIFY lackingChanged) // two of these merge into `lacking`
public:
    static bool IsWanted(MergeLevelType board);  // the event runs, and still wants something
    static QString HostOf(MergeLevelType board); // the picture of the host

    int board() const { return int(m_board); }

    void onCreated() override;
    void onTick(double) override;
    void Init(MergeLevelType board);
    void RefreshItem();  // called when items have come to the board, or have left it
    void RefreshScore(); // called when hearts or points have landed
    void Introduce();
    QQuickItem* ScoreIcon() const { return m_needs.ScoreIcon(); } // where hearts or points fly to; null: there are none

    bool IsShowCompletedTween() const { return m_isServed; } // all was handed in, and that is being shown
    Signal<> left;                                           // raised when the counter may be removed
    bool HasToTell() const; // all is there, but the panel where it is handed in hasn't opened yet
    void ShowPanel();

signals:
    void boardChanged();
    void lackingChanged();

private:
    bool CountsScore() const { return ScoreIcon(); }
    void ShowPrizes();
    void Refresh();
    void ShowWay();
    void Explain();
    void TryBreath(bool start);
    void CompleteBtnClick();

    MergeLevelType m_board = MergeLevelType::none;
    TaskNeeds m_needs;
    QStringList m_cells = TaskNeeds::stands;
    QString m_doneText = "Obj/Main/Tasks/ButtonText4", m_lacking, m_lastStep;
    int m_pieces = -1; // -1: not counted yet
    tw::PlayPtr m_breath;
    bool m_isComplete = false, m_isServed = false, m_hasTold = false;
    double m_completeSince = 0; // by the loop's unscaledTime
};
