#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/pages/Page_League.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/Currencies.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/join/LeagueUnJoin.h"
#include "game/teams/page/GoNoWifi.h"
#include "game/teams/page/LeagueJoined.h"
#include "game/teams/page/LeagueLock.h"
#include "tests/support/OnlineGame.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

struct TeamPage : OnlineGameTest {
    TeamPage()
    {
        PlayerData::Instance().SetPlayerName("Mia");
        reach(LeagueManager::UnLockLevel);
        page = open<Page_League>("Page_League");
        page->setSize(stage().canvas->size());
        page->InitUI();
        page->Refresh();
    }
    static void reach(int level)
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
    }
    static LeagueData team(const QString& name, const QString& flag, const QStringList& avatars, int members)
    {
        LeagueData one;
        one.LeagueID = one.LeagueName = name;
        one.LeagueFlag = flag;
        one.MembersCount = members;
        for (const auto& avatar : avatars) {
            one.Members_InOrder.emplaceBack();
            one.Members_InOrder.last().PlayerAvatar = avatar;
        }
        return one;
    }
    template <class View> View* view() // null: another view is open
    {
        run(1);
        for (auto* item : page->trans_Content->childItems())
            if (auto* view = qobject_cast<View*>(item); view && view->isVisible())
                return view;
        return nullptr;
    }
    void connect()
    {
        teams().InitLeagueManager();
        run(1);
    }
    LeagueUnJoin_create* form()
    {
        click(findItem(page, "sale"));
        run(1);
        return findItem<LeagueUnJoin_create>(page, "form");
    }
    static int gems() { return Currencies::Instance().Gems(); }

    static LeagueManager& teams() { return LeagueManager::Instance(); }
    Page_League* page;
};

TEST_F(TeamPage, ShowsWhereThePlayerStands)
{
    EXPECT_TRUE(view<GoNoWifi>());
    picture("team-nowifi");
    reach(LeagueManager::UnLockLevel - 1);
    page->Refresh();
    EXPECT_TRUE(view<LeagueLock>());
    EXPECT_FALSE(findItem(page, "joinTeams")->isVisible());
    picture("team-lock");

    reach(LeagueManager::UnLockLevel);
    connect();
    EXPECT_TRUE(view<LeagueUnJoin>());

    teams().isInGuide = true;
    teams().changed();
    EXPECT_TRUE(view<LeagueLock>());
    picture("team-lesson");
    click(findItem(page, "joinTeams"));
    EXPECT_TRUE(view<LeagueUnJoin>());

    EXPECT_FALSE(UI_TutorManager::IsKnown("YurnLeagueGuide"));
    teams().leaguePlayerData->LeagueID = "team1";
    teams().changed();
    EXPECT_TRUE(view<LeagueJoined>());
    EXPECT_TRUE(UI_TutorManager::IsKnown("YurnLeagueGuide")) << "nobody is led to a team that they are in";
}

TEST_F(TeamPage, HasHousesToChooseFrom)
{
    connect();
    auto* lane = view<LeagueUnJoin>();
    lane->goJoin->unionScroll->InitData({
        team("CakePolice", "flag_3", { "Avatar1", "Avatar2", "Avatar3", "Avatar4" }, 31),
        team("SlowButSure", "flag_9", { "Avatar5", "Avatar6", "Avatar7" }, 12),
        team("TeaSharks", "flag_2", {}, 47),
        team("LostSocks", "flag_6", { "Avatar8", "Avatar9" }, 2),
        team("FiveMoreMinutes", "flag_10", { "Avatar10", "Avatar11", "Avatar1" }, 26),
        team("NoDrama", "flag_12", { "Avatar2", "Avatar3" }, 19),
        team("NightOwls", "flag_4", { "Avatar2", "Avatar3" }, 50),
    });
    run(1);
    picture("team-join");
}

TEST_F(TeamPage, TellsWhatCameOfAskingToJoin)
{
    connect();
    auto& player = *teams().leaguePlayerData;
    player.JoinLeagueID = "Owls";
    player.JoinResult = "wait";
    teams().otherLeagueData = team("Owls", "flag_4", {}, 3);
    teams().changed();
    auto* lane = view<LeagueUnJoin>()->goJoin.get();
    EXPECT_TRUE(lane->btnView->isVisible());
    EXPECT_FALSE(lane->goSale->isVisible());
    click(lane->btnDoor);
    run(.3);
    picture("team-asked");

    player.JoinResult = "reject";
    teams().changed();
    player.JoinResult = player.JoinLeagueID = {}; // the server has forgotten the refusal
    teams().changed();
    run(.5);
    EXPECT_TRUE(lane->goRefuse->isVisible());
    EXPECT_FALSE(lane->btnView->isVisible());
    EXPECT_EQ(lane->txtTribalName->text(), "Owls");
    picture("team-refused");
    page->setX(page->width());
    page->OnEnter();
    page->setX(0);
    run(.5);
    EXPECT_TRUE(lane->goSale->isVisible());
}

TEST_F(TeamPage, TellsTheServerAgainThatARefusalWasRead)
{
    connect();
    phone().settings.Set("cloudCalls", Json::Object { { "league-process_join_callback", "fail" } });
    teams().leaguePlayerData->JoinLeagueID = "Owls";
    teams().leaguePlayerData->JoinResult = "reject";
    teams().changed();
    run(1);
    EXPECT_EQ(teams().leaguePlayerData->JoinResult, "reject");
    phone().settings.Set("cloudCalls", Json::Object());
    view<LeagueUnJoin>()->goJoin->RefreshJoinUI(); // the player opens the tab again
    run(1);
    EXPECT_EQ(teams().leaguePlayerData->JoinResult, "");
}

TEST_F(TeamPage, KnowsWhoRefusedThePlayerWhenItHearsTheNameLater)
{
    connect();
    auto& player = *teams().leaguePlayerData;
    player.JoinLeagueID = "Owls";
    player.JoinResult = "reject";
    teams().changed();
    player.JoinResult = player.JoinLeagueID = {};
    teams().otherLeagueData = team("Owls", "flag_4", {}, 3);
    teams().changed();
    EXPECT_EQ(view<LeagueUnJoin>()->goJoin->txtTribalName->text(), "Owls");
}

TEST_F(TeamPage, AsksForHousesAgain)
{
    for (const char* way : { "fail", "silent" }) {
        phone().settings.Set("cloudCalls", Json::Object { { "league-recommend", way } });
        connect();
        auto* lane = view<LeagueUnJoin>()->goJoin.get();
        lane->RefreshJoinUI();
        run(6);
        EXPECT_TRUE(lane->btnAgain->isVisible()) << way;
        phone().settings.Set("cloudCalls", Json::Object());
        click(lane->btnAgain);
        run(1);
        EXPECT_FALSE(lane->btnAgain->isVisible()) << way;
    }
}

TEST_F(TeamPage, SpeaksOfASearchOnlyAfterOne)
{
    connect();
    auto* street = view<LeagueUnJoin>();
    EXPECT_FALSE(street->goJoin->goNoResult->isVisible());
    street->toggleGroup->Choose(LeagueUnJoin::Search);
    street->toggleGroup->onChange(LeagueUnJoin::Search);
    run(1);
    auto* some = street->goSearch->btnSearchUnionList.get();
    click(some);
    run(1);
    EXPECT_FALSE(street->goJoin->goNoResult->isVisible());
    EXPECT_FALSE(some->waiting());
    street->goJoin->RefreshSearchUI("Nobody");
    run(1);
    EXPECT_TRUE(street->goJoin->goNoResult->isVisible());
}

TEST_F(TeamPage, GoesInByTheDoor)
{
    connect();
    auto& houses = *view<LeagueUnJoin>()->goJoin->unionScroll;
    houses.setVisible(true);
    houses.InitData({ team("NightOwls", "flag_4", {}, 50) });
    run(1);
    const auto goIn = [this] { click(findItem(page, "teams/view")); };
    goIn();
    run(1);
    EXPECT_TRUE(view<LeagueTeamInfo>());
    EXPECT_FALSE(view<LeagueUnJoin>());
    findItem<UiButton>(page, "close")->onClick();
    EXPECT_TRUE(view<LeagueUnJoin>());

    goIn();
    run(.3);
    teams().leaguePlayerData->LeagueID = "team1"; // another team lets the player in
    teams().changed();
    EXPECT_TRUE(view<LeagueJoined>());
    EXPECT_FALSE(view<LeagueTeamInfo>());
    EXPECT_FALSE(page->door->isVisible());
}

TEST_F(TeamPage, KeepsWhatThePlayerWritesWhenSomethingElseChanges)
{
    connect();
    auto* form = this->form();
    form->inputTeamName->SetText("EarlyBirds");
    form->inputDescription->SetText("Up before the baker. Quiet until the second cup.");
    click(form->btnTypeArrowLeft);
    teams().changed();
    run(.5);
    EXPECT_EQ(form->inputTeamName->text(), QString("EarlyBirds"));
    EXPECT_TRUE(form->goPrivate->isVisible());
    picture("team-found");
}

TEST_F(TeamPage, AsksAFounderForAName)
{
    PlayerData::Instance().SetPlayerName("Player_123456");
    connect();
    form();
    EXPECT_TRUE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_ChangeName"));
}

TEST_F(TeamPage, SellsTheHouseOnce)
{
    Currencies::Instance().Add(CurrencyID::Gems, 200, "test");
    connect();
    const int before = gems();
    auto* form = this->form();
    form->inputTeamName->SetText("EarlyBirds");
    const auto replies = [this](const char* replies) { phone().settings.Set("functions", Json::parse(replies)); };
    replies(R"({ "league-create": { "result": "error", "message": "same_name" } })");
    click(form->btnCreate);
    run(2);
    EXPECT_TRUE(view<LeagueUnJoin>());
    EXPECT_FALSE(form->btnCreate->waiting());

    replies("{}");
    phone().settings.Set("cloudCalls", Json::parse(R"({ "league-create": 3 })"));
    tapOnAndOn(centerOf(form->btnCreate), 5);
    EXPECT_TRUE(view<LeagueJoined>());
    EXPECT_EQ(teams().leagueData->LeagueName, "EarlyBirds");
    EXPECT_EQ(gems(), before - LeagueManager::cost);
}
