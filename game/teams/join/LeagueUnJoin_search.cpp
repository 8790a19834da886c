#include "game/teams/join/LeagueUnJoin_search.h"
#include "base/Localization.h"
#include "ui/widgets/controls/AwaitAnswer.h"

REGISTER(LeagueUnJoin_search)

void LeagueUnJoin_search::onCreated()
{
    btnSearch->onClick = [this] { Search(); };
    inputSearch->onDone = [this](const QString&) { Search(); };
    btnSearchUnionList->onClick = [this] { goSearched->RefreshJoinUI(AwaitAnswer(btnSearchUnionList.get())); };
}

void LeagueUnJoin_search::Search() { goSearched->RefreshSearchUI(inputSearch->text()); }

void LeagueUnJoin_search::RefreshSearchUI()
{
    inputSearch->SetText({});
    inputSearch->SetHint(Localization::Translate("Obj/Team/Enter"));
    btnSearch->SetText(Localization::Translate("Obj/Team/Search"));
    txtSuggests->SetText(Localization::Translate("Obj/Team/Recommend"));
    btnSearchUnionList->SetText(Localization::Translate("Obj/Team/View"));
    btnSearchUnionList->SetWaiting(false);
    goSearched->ShowNoTeams();
}
