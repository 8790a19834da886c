#include "game/menu/wallpapers/UIPanel_PreviewSkin.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/shell/tips/ItemTips.h"

REGISTER(UIPanel_PreviewSkin)

Steps UIPanel_PreviewSkin::OnShowUI()
{
    const QString skin = ChooseSkinSystem::SkinOf(data<UIPanelData_PreviewSkin>()->type);
    const bool isPainted = AssetSystem::Instance().ContainsKey(skin); // TODO(seasons): all of them
    t_Title->SetText(skin.isEmpty() ? Localization::Translate("Obj/Name/MainBG_F01")
                                    : ChooseSkinSystem::Instance().GetSkinTitle(skin));
    img_skin->Show(isPainted ? skin : QString());
    cloth->setVisible(!isPainted);
    co_await UIPanelBase::OnShowUI();
}
