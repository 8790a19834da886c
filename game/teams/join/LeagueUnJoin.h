// Who has no team finds one here, or founds it.
#pragma once
#include "game/teams/join/LeagueUnJoin_create.h"
#include "game/teams/join/LeagueUnJoin_search.h"
#include "game/teams/page/GoAction.h"
#include "ui/widgets/controls/UiTabs.h"

class LeagueUnJoin : public GoAction {
    Q_OBJECT
    REF(UiTabs, toggleGroup)
    REF(LeagueUnJoin_join, goJoin) // shows what is found, too
    REF(LeagueUnJoin_search, goSearch)
    REF(LeagueUnJoin_create, goCreate)
public:
    using GoAction::GoAction;
    enum Tab { Join, Search, Create };
    void onCreated() override;
    void LeagueInit(); // the player comes here
    void RefreshUI();  // something has changed: what he writes stays

private:
    void ShowToggle(int tab);
};
