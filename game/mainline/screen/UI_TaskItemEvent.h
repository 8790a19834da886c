// The counter on an event's board that wants one thing: some items, or so many hearts or points. Its host stands behind it.
// Once all of that is there, one tap hands it in; where the event pays in its panel, the panel comes by itself.
#pragma once
#include "engine/Signal.h"
#include "engine/Touch.h"
#include "game/board/model/BoardOrders.h"
#include "game/mainline/screen/TaskItemNPCAnim.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/mainline/screen/TaskSpeech.h"
#include "ui/widgets/controls/TapShield.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"

class UI_TaskItemEvent : public Node {
    Q_OBJECT
    REF(TaskItemNPCAnim, taskItemNPCAnim)
    REF(TaskSpeech, speech)
    REF(TouchItem, btn_OpenTask)
    REF(UiButton, btn_Rewards)
    REF(UiCard, rect_BG)
    REF(QQuickItem, itemRoot)
    REF(TapShield, breathRoot)
    REF(UiButton, btn_Complete)
public:
    static bool IsWanted(MergeLevelType board);  // its event runs, and still wants something
    static QString HostOf(MergeLevelType board); // the picture of who stands there

    void onCreated() override;
    void Init(MergeLevelType board);
    void RefreshItem();  // something has come to the board, or has left it
    void RefreshScore(); // hearts or points have landed
    void Introduce();
    QQuickItem* ScoreIcon() const { return m_needs.ScoreIcon(); } // where they fly to; null: it wants items

    bool IsShowCompletedTween() const { return m_isServed; } // all is paid, and it is being shown
    Signal<> left;                                           // that is over, and it may go
    bool HasToTell() const; // all is there, and the panel where it is handed in hasn't come yet
    void ShowPanel();

private:
    bool CountsScore() const { return ScoreIcon(); }
    void Refresh();
    void TryBreath(bool start);
    void CompleteBtnClick();

    MergeLevelType m_board = MergeLevelType::none;
    TaskNeeds m_needs;
    tw::PlayPtr m_breath;
    bool m_isComplete = false, m_isServed = false, m_hasTold = false;
    double m_completeSince = 0; // of the loop's unscaled time
};
