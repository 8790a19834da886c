// A jigsaw is finished: its picture in a frame, with the day. If the picture was in the collection already, the player
// gets energy: it was paid with the last piece, and only flies here.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiGoldFrame.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_Match_JigsawGetCollection : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiGoldFrame, img_Collection)
    REF(UiRibbon, t_Name)
    REF(UiText, t_GetDate)     // the day on which the picture was finished
    REF(UiText, t_iscollected) // in place of the day, if the picture was in the collection already
    REF(UiTitle, t_energy)
    REF(UiButton, btn_Close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void ComeFrom(const QRectF& place); // the picture in its frame comes from `place` on the canvas

    bool m_isAgain = false;
};
