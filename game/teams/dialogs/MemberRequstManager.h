// The list of players who want to join the team.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/teams/client/LeaguePlayerData.h"

class MemberRequstManager : public RecyclingList {
    Q_OBJECT
public:
    void InitData(const QList<LeagueMemberData>& applicants);
    void onCreated() override;

private:
    QList<LeagueMemberData> _data;
};
