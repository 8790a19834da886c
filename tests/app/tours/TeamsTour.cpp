/*
 * Looks at the teams from outside, where one can search for them, and from inside, as the leader
 * of a new team. The second test has the team made by the game and then writes a member straight
 * into its data: first as someone who waits to join, later as one of the members. Each panel is
 * opened after the data that it shows is in place.
 */
#include "game/menu/HVPageView.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/dialogs/UIPanel_LeagueRemoveMember.h"
#include "game/teams/dialogs/UIPanel_LeagueSetLeader.h"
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

TEST_P(Languages, HaveRoomInTheTeamsHouse)
{
    auto& teams = LeagueManager::Instance();
    // The team isn't there at once. After three seconds the pointer is checked, because everything
    // below goes through it.
    teams.CreateLeague({ .leagueName = "EarlyBirds", .leagueFlag = "flag_1" });
    run(3);
    ASSERT_TRUE(teams.leagueData);
    // The server doesn't know the members below.
    phone().settings.Set("cloudCalls", Json::Object { { "league-request", "silent" } });
    HVPageView::SkipToPage(HVPageView::Team);
    // A reference, so the changes below reach the manager's own team and not a copy.
    LeagueData& team = *teams.leagueData;
    // A long name and a number of four digits put the panels' room to the test.
    LeagueMemberData member;
    member.FirebaseID = "lily";
    member.PlayerName = "Wilhelmina of the Mil";
    member.Score = 99;
    member.HelpsCount = 1234;
    team.WaitJoinList = { member };
    show("UIPanel_LeagueMemberRequst");
    show("UIPanel_LeagueInfo");
    show("UIPanel_LeagueLeave");
    show("UIPanel_RequestLoading");
    show(RemoveMemberData(member));
    show(SetLeaderMemberData(member));

    // The same member now joins, under the id as key. The members are sorted after the change and
    // before the panel is opened, so the list is in order when it is shown.
    team.Members[member.FirebaseID] = member;
    team.SortMembers();
    does("touch UI_League_JoinedSocail/info");
    look("team-members");
    // The dots are on the panel that the tap before has opened, so this can't come earlier.
    does("touch UI_League_TeamInfo/dots");
    run(1);
    expectRoomFor({}, "the leader's bubble");
}
