// The teams to choose from, a house each.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/teams/client/LeagueData.h"

class UnionManager : public RecyclingList {
    Q_OBJECT
public:
    std::function<void(const LeagueData&, const QQuickItem* door)> viewAction; // the player wants to see this team
    void onCreated() override;
    void InitData(const QList<LeagueData>& teams); // the houses rise one after the other

private:
    QList<LeagueData> m_teams;
};
