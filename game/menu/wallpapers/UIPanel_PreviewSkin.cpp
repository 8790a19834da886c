#include "game/menu/wallpapers/UIPanel_PreviewSkin.h"
#include "base/Localization.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/shell/tips/ItemTips.h"

REGISTER(UIPanel_PreviewSkin)

Steps UIPanel_PreviewSkin::OnShowUI()
{
    const QString skin = ChooseSkinSystem::SkinOf(data<UIPanelData_PreviewSkin>()->type);
    t_Title->SetText(skin.isEmpty() ? Localization::Translate("Obj/Name/MainBG_F01")
                                    : ChooseSkinSystem::Instance().GetSkinTitle(skin));
    // Without a festival, the harvest's picture is an example.
    img_skin->Show(skin.isEmpty() ? ChooseSkinSystem::SkinOf(MergeLevelType::thanksgiving) : skin);
    co_await UIPanelBase::OnShowUI();
}
