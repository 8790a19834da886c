// An outfit in full size, as it will be worn.
#pragma once
#include "game/events/signin/TailorWindow.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class Picture;

class UIPanel_DressNpcPreview : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Picture.h")
    REF(UiRibbon, t_outfit)
    REF(TailorWindow, window)
    REF(Picture, trans_Skin)
public:
    Steps OnShowUI() override;
};
