#include "game/ads/UIPanel_LoadingAD.h"
#include "base/Localization.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_LoadingAD)

void UIPanel_LoadingAD::OnInitUI()
{
    UIPanelBase::OnInitUI();
    loadingText->SetText(Localization::Translate("Obj/Name/LoadingText0"));
    motion::turn(loadingIcon);
}
