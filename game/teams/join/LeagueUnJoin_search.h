// Looks for a team by its name.
#pragma once
#include "game/teams/join/LeagueUnJoin_join.h"
#include "ui/widgets/controls/UiField.h"

class LeagueUnJoin_search : public Node {
    Q_OBJECT
    REF(UiField, inputSearch)
    REF(UiButton, btnSearch)
    REF(UiText, txtSuggests)
    REF(UiButton, btnSearchUnionList)
    REF_OPT(LeagueUnJoin_join, goSearched) // shows the teams that are found
public:
    using Node::Node;
    void onCreated() override;
    void RefreshSearchUI();

private:
    void Search();
};
