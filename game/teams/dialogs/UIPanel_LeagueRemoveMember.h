// Asks the leader whether somebody shall really leave the team.
#pragma once
#include "game/teams/dialogs/LeagueQuestion.h"

struct RemoveMemberData : UIPanelDataBase {
    explicit RemoveMemberData(const LeagueMemberData& member)
        : UIPanelDataBase("UIPanel_LeagueRemoveMember", UIShowLayer::Popup), memberData(member)
    {
    }
    LeagueMemberData memberData;
};

class UIPanel_LeagueRemoveMember : public LeagueQuestion {
    Q_OBJECT
public:
    void OnInitUI() override;

protected:
    void Agree(const Done& done, const Done& failed) override;
};
