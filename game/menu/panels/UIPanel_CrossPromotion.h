// Recommends another game of ours. Whoever has installed it gets a thank-you here, once.
#pragma once
#include "engine/drawing/MaskedPicture.h"
#include "engine/drawing/Picture.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/motion/BtnOutlineFX.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

// Keeps no state of its own about the promotion: what was installed or claimed is asked of the
// activity whenever it is needed.
class UIPanel_CrossPromotion : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, txt_title)
    REF(UiText, txt_desc)
    REF(MaskedPicture, bgGO)
    REF(Picture, loadingIcon)
    REF(PrizeRow, prizes)
    REF(UiButton, btn_ok)
    REF(BtnOutlineFX, btnOutlineFX)
public:
    void OnInitUI() override;

private:
    // The picture arrives through a callback; until then an icon turns in its place.
    void LoadBackground();
    void Refresh();
    // Closes the panel if the promotion is over.
    void ClaimOrOpen();
};
