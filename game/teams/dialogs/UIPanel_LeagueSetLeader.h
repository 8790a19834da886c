// Asks the leader whether somebody else shall lead the team from now on.
#pragma once
#include "game/teams/dialogs/LeagueQuestion.h"

struct SetLeaderMemberData : UIPanelDataBase {
    explicit SetLeaderMemberData(const LeagueMemberData& member)
        : UIPanelDataBase("UIPanel_LeagueSetLeader", UIShowLayer::Popup), memberData(member)
    {
    }
    LeagueMemberData memberData;
};

class UIPanel_LeagueSetLeader : public LeagueQuestion {
    Q_OBJECT
public:
    void OnInitUI() override;

protected:
    void Agree(const Done& done, const Done& failed) override;
};
