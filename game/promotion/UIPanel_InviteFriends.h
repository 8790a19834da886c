// Invites the player to bring friends: what the friends get, what the player gets, and the button that shares the link.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_InviteFriends : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_text)
    REF(UiText, t_friend)
    REF(UiText, t_friendGets)
    REF(UiText, t_you)
    REF(UiPlate, t_RewardCount)
    REF(UiText, t_desc)
    REF(UiButton, btn_share1)
public:
    void OnInitUI() override;
};
