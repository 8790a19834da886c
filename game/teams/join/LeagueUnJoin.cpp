#include "game/teams/join/LeagueUnJoin.h"
#include "base/Localization.h"
#include "game/teams/page/LeagueTeamInfo.h"

REGISTER(LeagueUnJoin)

void LeagueUnJoin::onCreated()
{
    toggleGroup->onChange = [this](int tab) { ShowToggle(tab); };
    goJoin->goSale->onClick = [this] {
        toggleGroup->Choose(Create);
        ShowToggle(Create);
    };
}

void LeagueUnJoin::LeagueInit()
{
    toggleGroup->Choose(Join);
    ShowToggle(Join);
}

void LeagueUnJoin::ShowToggle(int tab)
{
    SwallowTaps(.4);
    toggleGroup->SetLabels({ Localization::Translate("Obj/Team/Join"), Localization::Translate("Obj/Team/Search"),
        Localization::Translate("Obj/Team/Create") });
    goJoin->setVisible(tab != Create);
    goSearch->setVisible(tab == Search);
    goCreate->setVisible(tab == Create);
    if (tab == Join)
        goJoin->RefreshJoinUI();
    else if (tab == Search) {
        goSearch->RefreshSearchUI();
        goJoin->RefreshText(); // the player's request to join may have ended behind the form
    } else {
        goCreate->RefreshCreateUI();
        LeagueTeamInfo::CheckIsPopChangeName();
    }
}

void LeagueUnJoin::RefreshUI()
{
    if (toggleGroup->chosen() != Create)
        goJoin->RefreshText();
}
