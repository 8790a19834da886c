/*
 * Plays through the team page and its dialogs on one phone and checks what the player sees after
 * each tap. Each test begins as the leader of a newly founded team; it then alters the phone's own
 * data, or the server's through TeamStore so that the phone knows nothing of it, and opens the
 * page with show(). The page shows the team it was given until it is refreshed or an answer of the
 * server changes it. Answers and movements need time, so a run() stands between a tap and most
 * checks.
 */
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/dialogs/LeagueQuestion.h"
#include "game/teams/page/LeagueTeamInfo.h"
#include "native/Records.h"
#include "native/TeamStore.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/OnlineGame.h"
#include "ui/panels/UISystem.h"

struct TeamInfo : OnlineGameTest { // the player has founded a team
    // The clock is set before anything is stored, so pictures and once-a-day rules come out the
    // same on any day.
    TeamInfo()
    {
        setClocks("2026-03-02T10:00:00Z");
        phone().settings.Set("town", "none");
        PlayerData::Instance().curLevelIndex = level;
        PlayerData::Instance().SetPlayerName("Rosalie");
        TaskGoalsManager::Instance().LoadData();
        Currencies::Instance().Add(CurrencyID::Gems, 100, "test");
        teams().InitLeagueManager();
        run(1);
        teams().CreateLeague({ .leagueName = "EarlyBirds", .leagueFlag = "flag_1" });
        run(1);
        EXPECT_TRUE(teams().IsLeagueLeader());
    }
    static LeagueManager& teams() { return LeagueManager::Instance(); }
    // Works on its own copy and returns it. The player is already a member, so the loop adds one
    // fewer: 18 gives m1 to m17, with scores falling from 44. It adds or overwrites members but
    // removes none, so a smaller number after a larger one would leave too many.
    static LeagueData full(LeagueData team, int members)
    {
        team.LeagueDescription = "Up before the baker. Quiet until the second cup.";
        static const char* const names[] = { "Andrew", "Lily", "CaptainGeorge", "MissLena", "Max" };
        for (int i = 1; i < members; ++i) {
            LeagueMemberData member;
            member.FirebaseID = "m" + QString::number(i);
            member.PlayerName = i <= 5 ? QString(names[i - 1]) : "Player" + QString::number(i);
            member.PlayerAvatar = "Avatar" + QString::number(1 + i % 11);
            member.Score = 45 - i;
            member.HelpsCount = 70 - i;
            // Only the first member has a pass, so the page shows both kinds of row.
            if (i == 1)
                member.battlePassEndDate = TeamClock::Now().addDays(9);
            team.Members[member.FirebaseID] = member;
        }
        team.SortMembers();
        team.MembersCount = members;
        return team;
    }
    // Opens the page at the first call and afterwards only gives it another team. If the page has
    // been destroyed meanwhile, the pointer is null and it is opened anew.
    LeagueTeamInfo* show(const LeagueData& team)
    {
        if (!view)
            view = open<LeagueTeamInfo>("UI_League_TeamInfo");
        view->LeagueTeamInfoRefresh(team);
        run(2.5);
        return view;
    }
    // Needs an open page. Ask again after scrolling instead of keeping the pointer, as the list
    // may use its cells for other members.
    itemMember* row(int index) { return qobject_cast<itemMember*>(view->memberScroll->cellOf(index)); }
    template <class Panel = UIPanelBase> static Panel* opened(const char* panel)
    {
        return UISystem::Instance().TryGetUIOnlyOpen<Panel>(panel);
    }

    static constexpr int level = 20;
    QPointer<LeagueTeamInfo> view;
};

// One page for three roles: leader, member and visitor. The phone's own data are changed directly,
// so no call to the server is needed between them.
TEST_F(TeamInfo, OffersWhatThePlayerMayDo)
{
    using enum LeaguePlayerState;
    LeagueData team = full(*teams().leagueData, 18);
    teams().leagueData = team;
    show(team);
    EXPECT_TRUE(view->btnEdit->isVisible() && view->btnLeave->isVisible());
    EXPECT_FALSE(view->btnEnter->isVisible());
    EXPECT_TRUE(row(0)->btnTip->isVisible());
    picture("team-members");

    team.LeaderFirebaseID = "m1";
    team.SortMembers();
    teams().leagueData = team;
    show(team);
    EXPECT_TRUE(view->btnLeave->isVisible());
    EXPECT_FALSE(view->btnEdit->isVisible() || row(1)->btnTip->isVisible());

    auto& player = *teams().leaguePlayerData;
    // Without a team of their own, the player sees this one from outside.
    player.LeagueID.clear();
    struct Case {
        int members, from;
        const char *door, *says;
        bool isOpen;
    };
    // A player who already waits at a door can't ask at another: here the button says "Asked",
    // elsewhere it still says "Join" but is shut. A level of 21 against the player's 20 shows the
    // number itself. The case of 50 must come last, because full() doesn't take members away.
    for (const auto& [members, from, door, says, isOpen] : {
             Case { 18, level, "", "Join", true }, Case { 18, level + 1, "", "21", false },
             Case { 18, 0, "here", "Asked", false }, Case { 18, 0, "elsewhere", "Join", false },
             Case { 50, 0, "", "Join", true }, // the team is full, which only a tap tells
         }) {
        team = full(team, members);
        team.LimitCount = from;
        player.JoinLeagueID = *door ? door == QString("here") ? team.LeagueID : "t9" : QString();
        player.JoinResult = *door ? "wait" : "";
        show(team);
        EXPECT_FALSE(view->btnLeave->isVisible());
        EXPECT_EQ(view->btnEnter->text(), says);
        EXPECT_EQ(view->btnEnter->disabled(), !isOpen) << says;
    }
    // The last case still stands: 50 members and an open button. The tap must be answered on the
    // phone, without a request.
    click(view->btnEnter);
    EXPECT_FALSE(view->btnEnter->waiting()) << "nobody asks to come into a full house";
}

TEST_F(TeamInfo, TheLeaderIsAskedAboutTheTappedMember)
{
    teams().leagueData = full(*teams().leagueData, 18);
    show(*teams().leagueData);
    click(row(2)); // anywhere on the member
    run(.5);
    EXPECT_TRUE(view->goTip->isVisible());
    picture("team-leader");
    click(row(0));
    run(.5);
    EXPECT_FALSE(view->goTip->isVisible()) << "a tap beside it only closes it";

    // A row near the top, one further down and one near the end, since the bubble has to find room
    // at each. The list is moved so that the row comes third where it can: 14 jumps to 12, while 1
    // stays at 0.
    for (const int index : { 1, 14, 16 }) { // wherever the member stands in the list
        view->memberScroll->jump(std::max(0, index - 2));
        const QString name = row(index)->txtMemberName->text();
        click(row(index)->btnTip);
        run(.5);
        // The row isn't tapped again between the two buttons, so the bubble must still be there
        // after the first question has closed.
        for (auto* button : { view->btnSet.get(), view->btnRemove.get() }) {
            click(button);
            run(1);
            auto* question = opened<LeagueQuestion>(
                button == view->btnSet ? "UIPanel_LeagueSetLeader" : "UIPanel_LeagueRemoveMember");
            ASSERT_TRUE(question) << index;
            EXPECT_TRUE(question->tip->text().contains(name)) << name.toStdString();
            question->Close();
            run(1);
        }
        click(row(index)->btnTip); // the button lies under the bubble's veil
        run(.5);
        EXPECT_FALSE(view->goTip->isVisible());
    }
}

// The question may close only when the server has agreed. After a failure it stays, with its
// button free for another try; the pointer becomes null by itself when the panel is gone.
TEST_F(TeamInfo, AQuestionStaysUntilTheServerAgrees)
{
    const auto answers = [this](const char* way) {
        phone().settings.Set("cloudCalls", Json::Object { { "league-leave", way } });
    };
    teams().isOnTeamPage = true; // on the team page, a panel covers the screen meanwhile
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LeagueLeave", UIShowLayer::Popup));
    run(1);
    const QPointer question = opened<LeagueQuestion>("UIPanel_LeagueLeave");
    picture("team-leave");
    answers("fail");
    click(question->btnSure);
    // Checked before any time passes: the button must wait from the tap on, so a second tap can't
    // ask twice.
    EXPECT_TRUE(question->btnSure->waiting());
    run(3);
    ASSERT_TRUE(question);
    EXPECT_FALSE(question->btnSure->waiting());
    EXPECT_TRUE(teams().IsInLeague());

    answers("succeed");
    click(question->btnSure);
    run(2);
    EXPECT_FALSE(question);
    EXPECT_FALSE(teams().IsInLeague());
}

// The guest waits at the door both on the phone and on the server, so the only reason to refuse is
// that the player no longer leads. From the refusal the page must learn this, hide the edit button
// and close the list of guests.
TEST_F(TeamInfo, WhoLeadsNoMoreSeesItWhenRefused)
{
    LeagueMemberData guest;
    guest.FirebaseID = "guest";
    teams().leagueData->WaitJoinList = { guest };
    show(*teams().leagueData);
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LeagueMemberRequst", UIShowLayer::Popup));
    run(1);
    EXPECT_TRUE(opened("UIPanel_LeagueMemberRequst"));

    TeamStore server(phone().cloud); // another member leads by now, but this phone hasn't heard it
    const Json team = server.Team(teams().leagueData->LeagueID);
    server.PutTeam(
        With(With(team, "leader_uid", "other"), "join", Json::Array { Json::Object { { "uid", "guest" } } }));
    teams().ProcessJoinLeague({ true, "guest", teams().leagueData->LeagueID });
    run(2);
    EXPECT_FALSE(view->btnEdit->isVisible());
    EXPECT_FALSE(opened("UIPanel_LeagueMemberRequst")) << "the player leads no more";
}

TEST_F(TeamInfo, WhoIsTooLowByNowIsToldTheLevel)
{
    const LeagueData team = *teams().leagueData;
    TeamStore server(phone().cloud);
    // A second member keeps the team alive when the player leaves it.
    server.PutPlayer(Json::Object { { "uid", "other" }, { "name", "Andrew" }, { "score", 40 } });
    server.Join(team.LeagueID, "other");
    teams().LeaveLeague();
    run(1);
    show(team);
    // The page was opened with the old terms and still lets the player tap. Only the refusal
    // brings the new level, 20 + 5 = 25, which must then appear on the page in place of a dialog.
    server.PutTeam(With(With(server.Team(team.LeagueID), "limit", level + 5), "type", "private"));
    ASSERT_FALSE(view->btnEnter->disabled());
    click(view->btnEnter);
    run(1);
    picture("team-too-low");
    EXPECT_TRUE(view->btnEnter->disabled());
    EXPECT_EQ(view->btnEnter->text(), "25");
    EXPECT_EQ(view->txtRequiredLevel->text(), "25");
    EXPECT_TRUE(UISystem::Instance().GetUIParent(UIShowLayer::Dialog)->childItems().isEmpty())
        << "nobody says that the team is gone";
}

// The phone knows of level 21 and the server only of 20, while the team asks for 21. The page
// offers to join, but the server would refuse until it has been told the level.
TEST_F(TeamInfo, JoinsThoughTheServerHasNotHeardOfTheNewLevel)
{
    // Replaces the former table, so a call left out of the list works again. The second use below
    // thereby lets league-update through.
    const auto fail = [this](const QStringList& calls) {
        Json::Object all;
        for (const QString& call : calls)
            all.emplace_back(call.toStdString(), "fail");
        phone().settings.Set("cloudCalls", all);
    };
    TeamStore server(phone().cloud);
    server.PutPlayer(Json::Object { { "uid", "other" }, { "name", "Andrew" }, { "score", 40 } });
    server.Join(teams().leagueData->LeagueID, "other");
    LeagueData team = *teams().leagueData;
    teams().LeaveLeague();
    run(1);
    fail({ "league-init", "league-update" });
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level + 1 } });
    team.LimitCount = level + 1;
    server.PutTeam(With(server.Team(team.LeagueID), "limit", team.LimitCount));
    show(team);
    click(view->btnEnter);
    run(1);
    picture("team-unheard");
    EXPECT_FALSE(teams().IsInLeague());
    EXPECT_FALSE(UISystem::Instance().GetUIParent(UIShowLayer::Dialog)->childItems().isEmpty())
        << "nobody tells the player why";
    EXPECT_FALSE(view->btnEnter->waiting());

    fail({ "league-init" });
    // The same tap now reports the level first and then joins, though league-init still fails.
    click(view->btnEnter);
    run(1);
    EXPECT_TRUE(teams().IsInLeague());
}

// The tap after 0.7 seconds must do nothing, so the veil is still there at 1.1. After that either
// a tap takes it away, or it goes by itself within another 4.5 seconds.
TEST_F(TeamInfo, TheVeilGoesByItself)
{
    const auto veil = [] { return opened("UIPanel_RequestLoading"); };
    for (const bool taps : { true, false }) {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_RequestLoading", UIShowLayer::Popup));
        run(.7);
        click(QPointF(100, 300));
        run(.4);
        EXPECT_TRUE(veil()) << "too early a tap";
        if (taps)
            click(QPointF(100, 300));
        else
            run(4);
        run(.5);
        EXPECT_FALSE(veil());
    }
}

// As long as members' energy waits, the panel offers that and hides the advert.
TEST_F(TeamInfo, EnergyOfMembersComesBeforeTheAdvert)
{
    auto& player = PlayerData::Instance();
    auto& wallet = Currencies::Instance();
    EXPECT_FALSE(player.IsTeamEnergyNew());
    teams().SetSaveDataFromFirestore(Json::parse(
        R"([{"uid":"a","name":"Andrew"},{"uid":"b","name":"Lily","avatar":"Avatar3"},{"uid":"c","name":"Max"}])"));
    EXPECT_TRUE(player.IsTeamEnergyNew());
    // Leaves exactly 87, so three takes of 5 lead to 92, 97 and 102. The last may go past 100, but
    // at 102 another one is refused.
    wallet.Spend(CurrencyID::Energy, wallet.Energy() - 87, "test");

    UISystem::Instance().ShowUI(TopPopupData());
    run(1.5);
    auto* panel = opened("UIPanel_TopPopup");
    auto* advert = findItem(panel, "watch");
    EXPECT_FALSE(advert->isVisible());
    EXPECT_FALSE(player.IsTeamEnergyNew()) << "the player has seen it";
    picture("team-energy");
    for (const int now : { 92, 97, 102 }) {
        click(findItem(panel, "take"));
        // The taps follow each other quickly, and each must count.
        run(.1);
        EXPECT_EQ(wallet.Energy(), now);
    }
    run(1);
    EXPECT_TRUE(advert->isVisible());

    teams().SetSaveDataFromFirestore(Json::parse(R"([{"uid":"a","name":"Andrew"}])"));
    run(1);
    click(findItem(panel, "take"));
    EXPECT_EQ(wallet.Energy(), 102) << "there is plenty";
    EXPECT_FALSE(player.IsTeamEnergyNew());
    // Only the month differs, so a check of the day's number alone would take this for the day on
    // which the player saw it.
    setClocks("2026-04-02T10:00:00Z"); // the same day of another month
    EXPECT_TRUE(player.IsTeamEnergyNew());
}

// The last energy gives way to the advert, and a player who is still tapping must not start it by
// accident.
TEST_F(TeamInfo, WhoTapsOnAfterTheLastEnergyStartsNoAdvert)
{
    phone().settings.Set("advert", "succeed");
    phone().settings.Set("advertSeconds", 1);
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {}); // without the server's time there is no advert
    auto& wallet = Currencies::Instance();
    wallet.Spend(CurrencyID::Energy, wallet.Energy() - 20, "test");
    UISystem::Instance().ShowUI(TopPopupData());
    run(1);
    // Taps per second, from slow to fast. Two portions wait each time, so exactly 10 energy must
    // come, from 20 up to 50 in the three turns. The tapping stays on one point, found before the
    // first tap.
    for (const double aSecond : { 2, 3, 4 }) {
        const int energy = wallet.Energy();
        teams().SetSaveDataFromFirestore(Json::parse(R"([{"uid":"a","name":"Andrew"},{"uid":"b","name":"Lily"}])"));
        run(1);
        picture();
        tapOnAndOn(centerOf(findItem(opened("UIPanel_TopPopup"), "take")), aSecond);
        EXPECT_EQ(wallet.Energy(), energy + 10) << aSecond;
    }
    run(1);
    click(findItem(opened("UIPanel_TopPopup"), "watch"));
    run(5);
    EXPECT_TRUE(findItem(stage().canvas, "collect")) << "a calm tap does";
}

TEST_F(TeamInfo, WhoLooksForATeamIsAskedForANameOnceADay)
{
    const LeagueData team = *teams().leagueData;
    teams().leaguePlayerData->LeagueID.clear();
    // Opens or refreshes the page and tells whether the player was asked. The panel is closed
    // again, or the next call would find the old one.
    const auto asks = [&] {
        show(team);
        auto* panel = opened("UIPanel_ChangeName");
        if (panel)
            panel->Close();
        run(1);
        return bool(panel);
    };
    // The names that need no question come first, because being asked uses up the day. Only
    // "Player_" with a number counts as a name not yet chosen; "PLAYER ONE" doesn't.
    EXPECT_FALSE(asks());
    PlayerData::Instance().SetPlayerName("PLAYER ONE"); // a name that the player has chosen
    EXPECT_FALSE(asks());
    PlayerData::Instance().SetPlayerName("Player_123456");
    EXPECT_TRUE(asks());
    EXPECT_FALSE(asks());
    // The same day of the next month must count as a new day.
    setClocks("2026-04-02T10:00:00Z");
    EXPECT_TRUE(asks());
}
