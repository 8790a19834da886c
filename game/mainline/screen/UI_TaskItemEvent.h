// The counter on an event's board that wants one thing: some items, or so many hearts or points. Its host stands behind it.
// Once all of that is there, one tap hands it in, or leads to the panel where the event pays.
//
// Each kind of board has a template, found by its name: "UI_TaskItemEvent_dungeon".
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
    REF_OPT(TouchItem, btn_Explain) // a tap on it, and the host says what is wanted
    REF_OPT(UiDot, t_Pieces)        // how many are there
    REF_OPT(ShowItemInfo, info)     // of what is lacking
    REF(QQuickItem, itemRoot)
    REF(TapShield, breathRoot)
    REF(UiButton, btn_Complete)
    REF_OPT(PrizeRow, prizes)
    REF_OPT(QQuickItem, cart) // that brings them; it rolls away once all is handed in
    Q_PROPERTY(int board READ board NOTIFY boardChanged)
    Q_PROPERTY(QStringList cells MEMBER m_cells)                         // templates for what is wanted, see TaskNeeds
    Q_PROPERTY(QString doneText MEMBER m_doneText)                       // on the button when all is there; a key
    Q_PROPERTY(QString lacking MEMBER m_lacking NOTIFY lackingChanged)   // an item that is wanted; empty: none
    Q_PROPERTY(QString lastStep MEMBER m_lastStep NOTIFY lackingChanged) // two of these become it
public:
    static bool IsWanted(MergeLevelType board);  // its event runs, and still wants something
    static QString HostOf(MergeLevelType board); // the picture of who stands there

    int board() const { return int(m_board); }

    void onCreated() override;
    void onTick(double) override;
    void Init(MergeLevelType board);
    void RefreshItem();  // something has come to the board, or has left it
    void RefreshScore(); // hearts or points have landed
    void Introduce();
    QQuickItem* ScoreIcon() const { return m_needs.ScoreIcon(); } // where they fly to; null: it wants items

    bool IsShowCompletedTween() const { return m_isServed; } // all is paid, and it is being shown
    Signal<> left;                                           // that is over, and it may go
    bool HasToTell() const; // all is there, and the panel where it is handed in hasn't come yet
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
    int m_pieces = -1; // nobody has counted them yet
    tw::PlayPtr m_breath;
    bool m_isComplete = false, m_isServed = false, m_hasTold = false;
    double m_completeSince = 0; // of the loop's unscaled time
};
