#include "game/menu/HVPageView.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomWhereTeamsAreFound)
{
    HVPageView::SkipToPage(HVPageView::Team);
    run(2);
    for (const auto& [tab, name] : { std::pair { "tab1", "team-search" }, { "tab2", "team-found" } }) {
        does(QString("touch UI_MainMenu/teamTabs/") + tab);
        look(name);
    }
    show("UIPanel_ChooseLeagueFlag");
}
