// Benjamin's easel with the three pictures of this turn. A piece that is still to be won leads to its level, and one that
// was just won is coloured in.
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
    REF(QQuickItem, counters) // or those of the wallet
    REF(ClockItem, clock)     // until the end of the turn
    REF(UiButton, btn_7day)
    REF(UiTitle, t_7day)
    REF(RedPoint, go_redTip)
    REF(UiRibbon, t_Title) // the picture's name
    REF(UiText, t_turn)    // what all three are about
    REF(SlideScrollView, slide)
    REF(QQuickItem, trans_Group) // its pages
    REF(UiButton, btn_leftPage)
    REF(UiButton, btn_rightPage)
    REF(QQuickItem, small) // the same pictures
    REF(QQuickItem, sign)  // how many pieces are won
    REF(UiTitle, t_Collect)
    REF(UiDot, complete)          // all of them
    REF(QQuickItem, go_TipFinger) // on the chosen piece, while no finger comes
    REF(UI_MatchCollectChestItem, chest)
    REF(UiButton, btn_Start)
    REF(UiText, t_later)      // in its place, once all pictures are finished
    REF(TouchItem, btn_Hurry) // the whole screen, while a piece is coloured in
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;
    void onTick(double seconds) override;

    const QList<UI_Match_JigsawGroup*>& jigsawGroups() const { return m_groups; }
    int NowGroupIndex() const { return m_nowGroup; }   // the picture that is played; -1: all are finished
    int NowSelectIndex() const { return m_nowSelect; } // its chosen piece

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
    double m_tipTime = 0; // seconds without a finger
    bool m_isLeft = false;
};
