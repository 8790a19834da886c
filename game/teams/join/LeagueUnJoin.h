// The team page of a player without a team, who can join, search for or found one here.
#pragma once
#include "game/teams/join/LeagueUnJoin_create.h"
#include "game/teams/join/LeagueUnJoin_search.h"
#include "game/teams/page/GoAction.h"
#include "ui/widgets/controls/UiTabs.h"

class LeagueUnJoin : public GoAction {
    Q_OBJECT
    REF(UiTabs, toggleGroup)
    REF(LeagueUnJoin_join, goJoin) // the lane; it shows the teams that goSearch finds, too
    REF(LeagueUnJoin_search, goSearch)
    REF(LeagueUnJoin_create, goCreate)
public:
    using GoAction::GoAction;
    enum Tab { Join, Search, Create };
    void onCreated() override;
    void LeagueInit(); // called when the player opens the page
    void RefreshUI();  // called when something has changed; what the player is writing stays

private:
    void ShowToggle(int tab);
};
