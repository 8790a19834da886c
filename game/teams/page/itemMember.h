// A member in the team's list. The team's leader sees three dots there, to remove that member or make them leader.
#pragma once
#include "engine/drawing/Picture.h"
#include "game/teams/client/LeaguePlayerData.h"
#include "game/teams/look/Portrait.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/surfaces/UiTag.h"
#include "ui/widgets/words/UiTitle.h"

class itemMember : public UiClickable {
    Q_OBJECT
    REF(UiCard, imgBG)
    REF(Picture, medal)
    REF(QQuickItem, imgRankingBG)
    REF(UiTitle, txtRanking)
    REF(Portrait, img_avatar)
    REF(UiText, txtMemberName)
    REF(UiTitle, txtVipName) // the golden name of a member with the month's pass
    REF(UiText, txtHelpCount)
    REF(UiText, txtLevelNum)
    REF(UiTag, txtLeader)
    REF(UiButton, btnTip)
public:
    using UiClickable::UiClickable;
    std::function<void(const LeagueMemberData&, UiButton* dots)> clickShowTipEvent;

    void SetData(const LeagueMemberData& member);

private:
    bool IsShowTip() const;
    LeagueMemberData _data;
};
