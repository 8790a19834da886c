// All who wait at the team's door.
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
