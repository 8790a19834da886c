// Benjamin's easel with the three pictures of this turn. A tap on a piece that is still to be won leads to its level.
// A piece that was just won is coloured in.
#pragma once
#include "minigame/host/OwnCounters.h"
#include "minigame/host/collection/UI_MatchCollectChestItem.h"
#include "minigame/host/jigsaw/EaselPicture.h"
#include "minigame/host/jigsaw/UI_Match_JigsawGroup.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SlideScrollView.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_Match_Jigsaw : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, counters) // the easel's own, hidden while the town's bar is there
    REF(ClockItem, clock)     // until the end of the turn
    REF(UiButton, btn_7day)
    REF(UiTitle, t_7day)
    REF(RedPoint, go_redTip)
    REF(UiRibbon, t_Title) // the picture's name
    REF(UiText, t_turn)    // the theme of all three pictures
    REF(SlideScrollView, slide)
    REF(QQuickItem, trans_Group) // the pages of `slide`, one for each picture
    REF(UiButton, btn_leftPage)
    REF(UiButton, btn_rightPage)
    REF(QQuickItem, small) // all three pictures, small
    REF(QQuickItem, sign)  // how many pieces are won
    REF(UiTitle, t_Collect)
    REF(UiDot, complete)          // a tick: all pieces are won
    REF(QQuickItem, go_TipFinger) // a hand on the chosen piece, while the player touches nothing
    REF(UI_MatchCollectChestItem, chest)
    REF(UiButton, btn_Start)
    REF(UiText, t_later)      // in place of btn_Start, once all pictures are finished
    REF(TouchItem, btn_Hurry) // covers the screen while a piece is coloured in: a tap ends that at once
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;

    const QList<UI_Match_JigsawGroup*>& jigsawGroups() const { return m_groups; }
    int NowGroupIndex() const { return m_nowGroup; }   // the picture that is played; -1: all are finished
    int NowSelectIndex() const { return m_nowSelect; } // the chosen piece of that picture

private:
    void ShowPictures();
    void RefreshPageButton(int page);
    void ShowCollected(int pieces);
    void SelectDefineIndex(int finish = -1);
    void OpenStart(int piece);
    Steps ShowNews();
    void EndUnlock(int group, int piece);
    void RefreshTipFinger(double seconds);

    QList<UI_Match_JigsawGroup*> m_groups;
    QList<EaselPicture*> m_small;
    int m_nowGroup = -1, m_nowSelect = -1;
    OwnCounters m_counters;
    double m_tipTime = 0; // seconds without a touch
    bool m_isLeft = false;
};
