/*
 * Fills the invitation panel with translated words and the terms that InviteSystem holds, and lets
 * its button share the link.
 */
#include "game/promotion/UIPanel_InviteFriends.h"
#include "base/Localization.h"
#include "game/promotion/InviteSystem.h"

REGISTER(UIPanel_InviteFriends)

void UIPanel_InviteFriends::OnInitUI()
{
    using Localization::Translate;
    UIPanelBase::OnInitUI();
    // The reward and the goal level are copied into the texts here; terms that change later don't
    // show until this runs again.
    const auto& terms = InviteSystem::Instance();
    t_title->SetText(Translate("Tutorial/Invite/Title"));
    t_text->SetText(Translate("Tutorial/Invite/Text"));
    t_friend->SetText(Translate("Tutorial/Invite/Friend"));
    t_friendGets->SetText(Translate("Tutorial/Invite/FriendGets"));
    t_you->SetText(Translate("Tutorial/Invite/You"));
    t_RewardCount->SetText(QString::number(terms.GetRewardCount()));
    t_desc->SetText(Translate("Tutorial/Invite/Tip5", { QString::number(terms.GoalLevel()) }));
    btn_share1->SetText(Translate("Tutorial/Invite/Share"));
    btn_share1->onClick = [] { InviteSystem::ShareLink(); };
}
