// What a festival's background would look like, for whoever asks about it among the prizes.
#pragma once
#include "game/menu/wallpapers/Painting.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_PreviewSkin : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(Painting, img_skin)
public:
    Steps OnShowUI() override;
};
