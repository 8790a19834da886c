#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "base/Localization.h"
#include "game/shell/player/PlayerData.h"

REGISTER(UIPanel_NewAvatarTips)

using Localization::Translate;

void UIPanel_NewAvatarTips::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_cancel->onClick = [this] { Close(); };
    btn_changeAvatar->onClick = [this] { ChangeAvatar(); };
}

Steps UIPanel_NewAvatarTips::OnShowUI()
{
    const QString& avatar = data<UIPanelData_NewAvatarTips>()->m_avatarName;
    if (avatar.isEmpty()) {
        Close();
        co_return;
    }
    t_title->SetText(Translate("BP/Avatar/Title"));
    t_desc->SetText(Translate("BP/Avatar/Content"));
    btn_changeAvatar->SetText(Translate("Obj/Avatar/Wear"));
    btn_cancel->SetText(Translate("Obj/Avatar/Later"));
    trans_icon->Show(avatar);
    co_await UIPanelBase::OnShowUI();
}

void UIPanel_NewAvatarTips::ChangeAvatar()
{
    const QString& avatar = data<UIPanelData_NewAvatarTips>()->m_avatarName;
    if (avatar.startsWith("Avatar_BP"))
        PlayerData::Instance().SetLocalPlayerHeadIcon(avatar);
    Close();
}
