// After each level its pieces of the chapter's picture are uncovered, and with the last ones the chapter's story is told.
// Whoever shows it has ended the level and paid for it: this panel gives nothing.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/drawing/Label.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Touch.h"
#include "engine/wiring/Signal.h"
#include "game/items/MergeRewardItem.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiTitle.h"

class JigsawPiece;

class UIPanel_Jigsaw : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, go_CompeleteNode) // the banner that comes first
    REF(UiTitle, t_Complete)
    REF(QQuickItem, go_Light)
    REF(UiRibbon, t_Title)
    REF(QQuickItem, scene) // the framed picture: it makes room for the story
    REF(Picture, img_skin_now)
    REF(QQuickItem, jigsawRoot)   // the covers, the first piece first
    REF(QQuickItem, jiasawBGRoot) // the outlines of new pieces
    REF(UiTitle, t_Episode)
    REF(QQuickItem, go_Story)
    REF(Label, t_desc)
    REF(QQuickItem, prizes) // of the chapter: the player has them already
    REF(TouchItem, btn_SkipStory)
    REF(TouchItem, btn_Hurry) // the whole screen
    REF(UiButton, btn_Continue)
    REF(Burst, stars)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

    static Signal<>& pictureSeen(); // and the player is on the way to the menu

private:
    void RefreshJigsaw();
    void BackToMenu();
    void Hurry();
    Steps Watch(double seconds);
    Steps Uncover();
    Steps ShowStory();
    void ShowPrizes();
    void ShowCompelete();

    bool m_isCompleteChapter = false, m_canPointBtn = true, m_isHurried = false;
    QString m_story;
    Rewards m_prizes;
    QList<int> m_new; // pieces, from 0
    QList<JigsawPiece*> m_covers, m_outlines;
};
