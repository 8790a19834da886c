// The house of the player's own team, by touch.
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/LeagueSystem.h"
#include "game/teams/page/LeagueJoined.h"
#include "tests/game/teams/Talk.h"
#include "tests/support/OnlineGame.h"

struct ClubHouse : OnlineGameTest {
    ClubHouse()
    {
        PlayerData::Instance().curLevelIndex = 20;
        Currencies::Instance().Add(CurrencyID::Gems, 100, "test");
        TaskGoalsManager::Instance().LoadData();
        teams().InitLeagueManager();
        run(1);
        teams().CreateLeague({ .leagueName = "Tea", .leagueFlag = "flag_2", .leagueType = "private" });
        run(2);
        house = open<LeagueJoined>("UI_League_JoinedSocail");
        house->LeagueInit();
        run(2);
    }
    void pass(qint64 seconds)
    {
        setClocks(clocks().server.now() + seconds * 1000);
        run(1.1);
    }
    static LeagueManager& teams() { return LeagueManager::Instance(); }
    LeagueJoined* house;
};

TEST_F(ClubHouse, TheCatSleepsUntilSomebodySpeaks)
{
    EXPECT_TRUE(house->quiet->isVisible());
    picture("club-quiet");
    click(house->btnSubmit); // nothing is written yet
    run(1);
    house->inputMessage->SetText("Who took the other ladder?");
    click(house->btnSubmit);
    EXPECT_TRUE(house->inputMessage->text().isEmpty());
    run(2);
    EXPECT_FALSE(house->quiet->isVisible());
    EXPECT_EQ(house->messageScroll->data().size(), 2);
    EXPECT_EQ(house->messageScroll->data().last()->msgType, ChatMsg_Text::type);
}

TEST_F(ClubHouse, ALongTalkIsReadFromItsEnd)
{
    for (const auto& message : Talk::Of(200))
        LeagueSystem::Instance()._ChatSystem.ChatMsg.TryAddChatMessage(message);
    house->LeagueInit();
    EXPECT_LT(house->messageScroll->data().size(), 100) << "to measure all at once would be seen";
    const auto last = house->messageScroll->data().last();
    run(.5);
    EXPECT_EQ(house->messageScroll->data(), teams().GetLeagueChatData());
    EXPECT_EQ(house->messageScroll->data().last(), last);
    EXPECT_TRUE(house->messageScroll->IsAtEnd());
}

TEST_F(ClubHouse, TheLastMessagesStayInSightHoweverShortTheyAre)
{
    stage().window.resize(540, 1260); // on a long phone there is room for more messages than come at once
    QCoreApplication::processEvents();
    for (int i = 1; i < 60; ++i)
        LeagueSystem::Instance()._ChatSystem.ChatMsg.TryAddChatMessage(
            Talk::By<ChatMsg_Join>("max", QString::number(1000 + i)));
    house->LeagueInit();
    run(.5);
    EXPECT_EQ(house->messageScroll->data().size(), 60);
    EXPECT_TRUE(house->messageScroll->IsAtEnd());
}

TEST_F(ClubHouse, WhoComesInSeesTheGiftThatWaits)
{
    const auto parcel = Talk::By<ChatMsg_BPSend>("lily", "0000");
    parcel->share_count = 20;
    auto& chat = LeagueSystem::Instance()._ChatSystem.ChatMsg;
    chat.TryAddChatMessage(parcel);
    for (int i = 1; i < 40; ++i)
        chat.TryAddChatMessage(Talk::Says(QString::number(1000 + i), "max", "Has anybody seen the parcel?"));
    house->LeagueInit();
    run(1);
    EXPECT_TRUE(house->messageScroll->IsAtEnd()) << "the player reads";
    house->setVisible(false);
    run(1);
    house->setVisible(true);
    run(2);
    const auto inView = house->messageScroll->scroller->cells<ItemMessage>();
    EXPECT_TRUE(std::ranges::any_of(inView, [&](auto* cell) { return cell->data() == parcel; }));
}

TEST_F(ClubHouse, EnergyIsAskedForOnceAnHour)
{
    click(house->btnRequest);
    run(2);
    EXPECT_TRUE(house->btnRequest->disabled());
    EXPECT_EQ(house->messageScroll->data().size(), 2);
    pass(3597);
    EXPECT_TRUE(house->btnRequest->disabled()) << "no other request would be sent yet";
    EXPECT_EQ(house->btnRequest->text(), "1s");
    pass(2);
    EXPECT_FALSE(house->btnRequest->disabled());
    EXPECT_EQ(house->messageScroll->data().size(), 1) << "it is too old to help with";
}

TEST_F(ClubHouse, WhatMembersSentIsTakenFirst)
{
    const Json giver = Json::Object { { "uid", "ann" }, { "name", "Ann" } };
    teams().SetSaveDataFromFirestore(Json::Array(5, giver));
    click(house->btnRequest);
    run(2);
    EXPECT_FALSE(teams().GetNearHelpTimeOffset().isValid());
    teams().SetSaveDataFromFirestore(Json::Array(4, giver));
    click(house->btnRequest);
    run(2);
    EXPECT_TRUE(teams().GetNearHelpTimeOffset().isValid());
}

TEST_F(ClubHouse, WhoIsBannedReadsAlongUntilItEnds)
{
    teams().leaguePlayerData->BannedDate_Chat = Quelto::TimerSystem::ServerUtcNow().addSecs(60);
    run(1.1);
    EXPECT_FALSE(house->inputMessage->isEnabled());
    EXPECT_TRUE(house->btnSubmit->disabled() && house->btnRequest->disabled());
    pass(60);
    EXPECT_TRUE(house->inputMessage->isEnabled());
    EXPECT_FALSE(house->btnSubmit->disabled() || house->btnRequest->disabled());
}

TEST_F(ClubHouse, ItsLeaderHearsWhoKnocks)
{
    EXPECT_FALSE(house->requestMessages->isVisible());
    const double before = house->messageScroll->height();
    const auto ask = [&](const char* function, const Json& given) {
        otherPhone().CallStatic("cloudfunction", { QString(function), QString::fromStdString(given.write()) });
    };
    otherPhone().CallStatic("signIn", {});
    run(.2);
    ask("league-init", Json::Object { { "name", "Ann" }, { "score", 20 } });
    ask("league-join", Json::Object { { "league_id", teams().leagueData->LeagueID } });
    run(1);
    teams().RequestMyselfLeagueAsync();
    run(1);
    house->RefreshUI();
    EXPECT_TRUE(house->requestMessages->isVisible());
    EXPECT_EQ(house->countRequests->text(), "1");
    EXPECT_LT(house->messageScroll->height(), before);
    EXPECT_TRUE(house->messageScroll->IsAtEnd());
    picture("club-knock");
}
