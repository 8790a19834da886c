// After each level, uncovers its pieces of the chapter's picture. With the last pieces, the chapter's story is told.
// The panel gives nothing: before it opens, the level is finished and the reward paid.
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
    REF(QQuickItem, go_CompeleteNode) // the banner "One more light!", which comes first
    REF(UiTitle, t_Complete)
    REF(QQuickItem, go_Light)
    REF(UiRibbon, t_Title)
    REF(QQuickItem, scene) // the framed picture, which moves up for the story
    REF(Picture, img_skin_now)
    REF(QQuickItem, jigsawRoot)   // the storm clouds over the pieces, in their order
    REF(QQuickItem, jiasawBGRoot) // the outlines of new pieces
    REF(UiTitle, t_Episode)
    REF(QQuickItem, go_Story)
    REF(Label, t_desc)
    REF(QQuickItem, prizes) // the chapter's prizes, which the player has already
    REF(TouchItem, btn_SkipStory)
    REF(TouchItem, btn_Hurry) // covers the whole screen
    REF(UiButton, btn_Continue)
    REF(Burst, stars)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

    static Signal<>& pictureSeen(); // raised when the player goes on to the menu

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
    QList<int> m_new; // the level's pieces, from 0
    QList<JigsawPiece*> m_covers, m_outlines;
};
