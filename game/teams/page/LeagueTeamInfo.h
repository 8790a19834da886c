// A team and its members: the player's own, or one that they may join. Leaders edit it here, and members leave it.
#pragma once
#include "game/teams/client/LeagueData.h"
#include "game/teams/look/TeamFlag.h"
#include "game/teams/look/TeamPhoto.h"
#include "game/teams/page/GoAction.h"
#include "game/teams/page/MemberManager.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class LeagueTeamInfo : public GoAction {
    Q_OBJECT
    REF(TeamFlag, imgLogo)
    REF(TeamPhoto, photo)
    REF(TeamPhoto, blurred) // the same photograph out of focus, over the sharp one
    REF(QQuickItem, flash)
    REF(UiRibbon, txtTeamName)
    REF(UiText, txtTeamDes)
    REF(UiText, txtCapaityCount)
    REF(UiText, txtCapaityDes)
    REF(UiText, txtTeamScoreCount)
    REF(UiText, txtTeamScore)
    REF(UiText, txtActivityType)
    REF(UiText, txtActivity)
    REF(UiText, txtRequiredLevel)
    REF(UiText, txtRequired)
    REF(UiText, txtTeamType)
    REF(UiText, txtTeamTypeDes)
    Q_PROPERTY(QList<QQuickItem*> plates MEMBER plates) // the plates with the team's facts
    REF(UiButton, btnEdit)
    REF(UiButton, btnLeave)
    REF(UiButton, btnEnter)
    REF(UiButton, btnClose)
    REF(MemberManager, memberScroll)
    REF(QQuickItem, goTip) // what the leader can do with a member
    REF(TouchItem, btnCloseTip)
    REF(UiButton, btnSet)
    REF(UiButton, btnRemove)
public:
    using GoAction::GoAction;
    QList<QQuickItem*> plates;
    std::function<void()> closeAction;

    void LeagueTeamInfoRefresh(const LeagueData& team);
    static void CheckIsPopChangeName();

    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void TeamsChanged();
    bool IsOwnTeam() const;
    void RefrshEnterState();
    void Enter();
    void LookAgain();
    void ShowMemberTip(const LeagueMemberData& member, const QQuickItem* dots);
    void SetTipState(bool show);

    LeagueData currentData;
    LeagueMemberData _data; // the member that goTip is about
};
