// A jigsaw is finished: its picture in a frame, with the day, or the energy for one that hung in the collection already. That
// was paid with the last piece; here it only flies.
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
    REF(UiText, t_GetDate)     // on its card
    REF(UiText, t_iscollected) // on the one in its place
    REF(UiTitle, t_energy)
    REF(UiButton, btn_Close)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    void ComeFrom(const QRectF& place); // on the canvas: the picture, in its frame

    bool m_isAgain = false;
};
