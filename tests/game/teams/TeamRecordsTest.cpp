// What comes from the server and from other players: some of it is newer, damaged or forged.
#include "base/SaveUtils.h"
#include "game/teams/LeagueManager.h"
#include "game/teams/client/ChatModule_Private.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/OnlineGame.h"

// Feeds incomplete, oversized and misdirected data to the team and chat code and checks what is
// kept. Records are parsed straight from JSON. Cloud answers are put under "functions" in the
// phone's settings, and callbacks are checked after run() has let time pass. Chat messages are
// fired through the signals of BraxoSdkListener, as if the phone had delivered them. TeamRecords
// adds nothing to the online game it starts from, while TeamChat builds on it with a team chat
// that is already listening.
struct TeamRecords : OnlineGameTest {};

TEST_F(TeamRecords, ATeamIsReadWithWhatIsWholeInIt)
{
    LeagueData team;
    // A team needs both its id and its name: either one alone makes the whole record fail, whereas
    // damage further in costs just the damaged part.
    EXPECT_FALSE(team.FromJsonObject(Json::parse(R"({"name":"Tea"})")));
    EXPECT_FALSE(team.FromJsonObject(Json::parse(R"({"league_id":"t1"})")));
    // Of eight members three remain. "y" repeats the uid of "x", "d" has no uid, "e" and "g" are
    // no objects, and the score of "f" is no number. "join" is a string that itself holds JSON,
    // and its 8 is skipped.
    ASSERT_TRUE(team.FromJsonObject(Json::parse(R"({"league_id":"t1","name":"Tea","count":"50","limit":[],
        "create":638700000000000000,"banned_all":"","leader_uid":"b","members":{
            "x":{"uid":"a","score":9,"helps":1},"b":{"uid":"b","score":9,"helps":3},"c":{"uid":"c","score":12},
            "y":{"uid":"a","score":99},"d":{"score":50},"e":7,"f":{"uid":"f","score":"many"},"g":null},
        "join":"[{\"uid\":\"k\",\"name\":\"Kim\"},8]"})")));
    QStringList order;
    for (const auto& member : team.Members_InOrder)
        order << member.FirebaseID + QString::number(member.OrderIndex) + (member.IsLeader ? "!" : "");
    // Highest score first: c has 12, while b and a share 9, so b with more helps, who also leads,
    // comes before a. OrderIndex counts from 1.
    EXPECT_EQ(order.join(' '), "c1 b2! a3");
    // 9 + 9 + 12. The 99 of the repeated uid must not be counted, nor the 50 of the member without
    // one.
    EXPECT_EQ(team.TotalScore, 30);
    EXPECT_EQ(team.TotalHelps, 4);
    EXPECT_EQ(team.MaxCount, 50);
    // The date counts steps of 100 ns from year 1: 638700000000000000 / 10,000,000 / 86,400 is
    // about 739,236 days, which ends in December 2024.
    EXPECT_EQ(team.CreateDate.date().year(), 2024);
    ASSERT_EQ(team.WaitJoinList.size(), 1);
    EXPECT_EQ(team.WaitJoinList[0].PlayerName, "Kim");

    // What is written must be readable again with the same members and requests, or a team would
    // shrink each time it is stored.
    LeagueData same;
    ASSERT_TRUE(same.FromJsonObject(team.ToJsonObject()));
    EXPECT_EQ(same.Members.keys(), team.Members.keys());
    EXPECT_EQ(same.WaitJoinList.size(), 1);
}

TEST_F(TeamRecords, WhatOthersHaveWrittenIsCutToWhatCanBeShown)
{
    // U+202E and U+2066 change the direction of writing and could turn the text around a name as
    // well. They and the line break must go, leaving "Ann" in the member list, the join list and
    // the chat alike.
    const QString endless(1'000'000, 'a'), turned = "\u202EAnn\n\u2066";
    const Json person = Json::Object { { "uid", "ann" }, { "name", turned } };
    LeagueData team;
    ASSERT_TRUE(team.FromJsonObject(Json::Object { { "league_id", "t1" }, { "name", endless }, { "desc", endless },
        { "members", Json::Object { { "ann", person } } }, { "join", Json::Array { person } } }));
    EXPECT_EQ(team.LeagueName.size(), 20);
    EXPECT_EQ(team.LeagueDescription.size(), 500);
    EXPECT_EQ(team.Members["ann"].PlayerName, "Ann");
    EXPECT_EQ(team.WaitJoinList[0].PlayerName, "Ann");
    const auto message = Quelto::FromJson<ChatMsg_Text>(
        Json::Object { { "type", "text" }, { "name", turned }, { "content", "12" + endless } });
    EXPECT_EQ(message.speakerName, "Ann");
    EXPECT_EQ(message.content.size(), 500);
}

TEST_F(TeamRecords, WhereThePlayerStands)
{
    const auto stateOf = [](const char* league, const char* door, const char* result) {
        LeaguePlayerData player;
        player.LeagueID = league;
        player.JoinLeagueID = door;
        player.JoinResult = result;
        return player.JoinState();
    };
    // A league id outweighs a request that still waits. Without one, waiting takes both a door and
    // a result of exactly "wait", so "Wait" and "accept" count as no league.
    EXPECT_EQ(stateOf("t1", "t2", "wait"), LeaguePlayerState::InLeague);
    EXPECT_EQ(stateOf("", "t2", "wait"), LeaguePlayerState::WaitForJoin);
    EXPECT_EQ(stateOf("", "", "wait"), LeaguePlayerState::NoLeague);
    EXPECT_EQ(stateOf("", "t2", "Wait"), LeaguePlayerState::NoLeague);
    EXPECT_EQ(stateOf("", "t2", "accept"), LeaguePlayerState::NoLeague);
}

TEST_F(TeamRecords, WhoCanHelpAndWhoCanTake)
{
    const ChatMsgProfileCore me { Quelto::cloud().FirebaseID(), "Me", "" }, ann { "ann", "Ann", "" };
    const auto helpers = [](std::initializer_list<ChatMsgProfileCore> all) {
        ChatProfiles by;
        for (const auto& one : all)
            by[one.speakerUID] = one;
        return by;
    };
    ChatMsg_Helps theirs(ann, 2), mine(me, 2);
    EXPECT_TRUE(theirs.CanHelp());
    EXPECT_FALSE(mine.CanHelp() || mine.CanClaim());
    // One of two helps is given, so there is still room, but nobody may help the same request
    // twice.
    theirs.current_helps = helpers({ me });
    EXPECT_TRUE(theirs.HadHelp());
    EXPECT_FALSE(theirs.CanHelp());
    // Two helps of two: the request is full for everyone else, and only its owner could claim
    // them.
    theirs.current_helps = helpers({ { "b" }, { "c" } });
    EXPECT_FALSE(theirs.CanHelp() || theirs.CanClaim());
    // Two have helped and one help is claimed, so one is left to take. Once both lists are equal,
    // nothing is.
    mine.current_helps = helpers({ ann, { "b" } });
    mine.claimed_helps = helpers({ ann });
    EXPECT_TRUE(mine.CanClaim());
    mine.claimed_helps = mine.current_helps;
    EXPECT_FALSE(mine.CanClaim());

    ChatMsg_Share gift(ann, 1, "Card");
    EXPECT_TRUE(gift.CanClaim());
    // Neither one's own gift nor a gift of zero pieces can be taken.
    EXPECT_FALSE(ChatMsg_Share(me, 1, "Card").CanClaim() || ChatMsg_Share(ann, 0, "Card").CanClaim());
    // The single piece went to b, so none is left although this player has taken nothing.
    gift.claimed = helpers({ { "b" } });
    EXPECT_FALSE(gift.CanClaim());
}

TEST_F(TeamRecords, ADamagedListOfGiversKeepsThoseThatAreWhole)
{
    // The text breaks off inside its fourth entry. The two whole givers must survive both that and
    // the 7 between them.
    SaveUtils::SetString(
        "chatMsgProfileCores", R"([{"uid":"a","name":"Ann"},7,{"uid":"c","name":"Cy"},{"uid":"d","na)");
    auto& teams = LeagueManager::Instance();
    ASSERT_EQ(teams.chatMsgProfileCores().size(), 2);
    EXPECT_EQ(teams.chatMsgProfileCores()[1].speakerName, "Cy");
    const Json copy = teams.GetSaveDataToFirestore();
    restart();
    goOnline();
    // The copy from before the restart goes to the manager as it is now. Two entries, not four,
    // also shows that applying it doesn't double a list that is already there.
    LeagueManager::Instance().SetSaveDataFromFirestore(copy);
    EXPECT_EQ(LeagueManager::Instance().chatMsgProfileCores().size(), 2);
}

TEST_F(TeamRecords, WhatServersOfOtherGamesCanDo)
{
    phone().settings.Set("functions", Json::parse(R"({"league-helps_request":{"result":"ok","message":"asked"},
        "league-helps_cancel":{"result":"error","message":"no"},"league-race_get":{"laps":[7]}})"));
    QStringList told;
    const auto hear = [&](const QString& text) { told << text; };
    const auto& server = LeagueSystem::Instance();
    server.RequestHelpAsync({ ChatMsg_Helps({ "me", "Me" }, 5).ToJsonObject(), "t1" }, hear);
    run(.2);
    server.CancelHelpAsync({ "1", "t1" }, {}, hear);
    // The two cancels together add one entry to told. It is "parse_json_error", not the server's
    // own "no".
    server.CancelHelpAsync({ "1", "" }, hear, hear);
    run(.2);
    server.RaceGetAsync(R"({"round":2})", hear);
    run(.2);
    server.ProcessJoinCallBackLeagueAsync(
        ProcessJoinCallBackCFP { {}, { "t1" } }, [&](const PlayerAndLeague& now) { told << now.player.FirebaseID; });
    run(.2);
    ASSERT_EQ(told.size(), 4);
    EXPECT_EQ(told[0], "asked");
    EXPECT_EQ(told[1], "parse_json_error");
    EXPECT_EQ(Json::parse(told[2].toUtf8())["laps"][0].toInt(), 7);
    EXPECT_EQ(told[3], Quelto::cloud().FirebaseID());
}

TEST_F(TeamRecords, WhatACallerHearsOfAnAnswerThatIsNoUse)
{
    const auto& server = LeagueSystem::Instance();
    // Sets the answer of one function, asks, and returns the error heard, or "none". The callback
    // writes to the local why, so an answer has to arrive within run(.2), before why is gone.
    const auto whyNot = [this](const char* function, const char* answer, const auto& ask) {
        phone().settings.Set("functions", Json::Object { { function, Json::parse(answer) } });
        QString why = "none";
        ask([&](const QString& error) { why = error; });
        run(.2);
        return why;
    };
    const char *refusal = R"({"result":"error","message":"same_name"})",
               *teamless = R"({"result":"ok","data":{"player":{"uid":"a","league_id":"t1"}}})";
    const auto init = [&](auto hear) { server.InitLeagueAsync(InitCloudFuncParams(), {}, hear); };
    const auto search = [&](auto hear) { server.SearchLeagueAsync(SearchCloudFuncParams { "", 20 }, {}, hear); };
    const auto help = [&](auto hear) { server.HelpOthersAsync(AddHelpsParams { 1, "1" }, {}, hear); };
    const auto create = [&](auto hear) { server.CreateLeagueAsync(CreateCloudFuncParams { "Tea" }, {}, hear); };
    // Init looks for the player first and the team second: a refusal has neither, while the
    // teamless answer gets past the player. Of the calls refused here, only create passes on the
    // server's own reason.
    EXPECT_EQ(whyNot("league-init", refusal, init), "parse_player_json_error");
    EXPECT_EQ(whyNot("league-init", teamless, init), "parse_league_json_error");
    EXPECT_EQ(whyNot("league-create", refusal, create), "same_name");
    EXPECT_EQ(whyNot("league-search", refusal, search), "parse_json_error");
    // An empty list of teams is reported like an unreadable answer.
    EXPECT_EQ(whyNot("league-search", R"({"result":"ok","data":{"leagues":[]}})", search), "parse_json_error");
    EXPECT_EQ(whyNot("league-helps_add", teamless, help), "parse_player_json_error");
}

TEST_F(TeamRecords, ATeamsNameIsPlainWriting)
{
    for (const char* name : { "Tea", "Tea & Co.", "Чай 5", "com" })
        EXPECT_TRUE(LeagueSystem::IsValidLeagueName(name)) << name;
    // Dots and "com" are fine by themselves, as "Tea & Co." and "com" show, but together they make
    // a web address. The second emoji lies beyond 16 bits and takes two QChars.
    for (const char* name : { "", "  ", "Tea+", "☕", "🫖", "www.tea", "tea://", "tea.com" })
        EXPECT_FALSE(LeagueSystem::IsValidLeagueName(name)) << name;
}

// Keeps two views of one chat: told has the ids in the order the events came, stored() has them in
// the order the chat shows them. Listening to the events starts before the chat does, so no
// message can be missed.
struct TeamChat : TeamRecords {
    TeamChat()
    {
        chat.InitSystem("https://chat.example/");
        chat.MessageCallBackEvent.listen(nullptr, [this](const ChatMessage& message) { told << message->messageID; });
        chat.StartListenChat("t1");
    }
    static void hear(
        const char* message, Signal<const QString&>& how = Quelto::BraxoSdkListener::Instance().OnChatMessage)
    {
        how(message);
    }
    QString stored() const
    {
        QStringList ids;
        for (const auto& message : chat.ChatMsg.ChatMessage_InOrder())
            ids << message->messageID;
        return ids.join(' ');
    }
    LeagueChatSystem chat;
    QStringList told;
};

TEST_F(TeamChat, KeepsMessagesInTheirOrder)
{
    auto& phone = Quelto::BraxoSdkListener::Instance();
    hear(R"({"path":"chats/t1","_id":"3","type":"text","timestamp":"2000","uid":"a","content":"later"})");
    hear(R"({"path":"chats/t1","_id":"2","type":"join","timestamp":"1000","uid":"a"})");
    hear(R"({"path":"chats/t1","_id":"1","type":"bpsend","timestamp":"1000","uid":"a","share_count":20})");
    // Messages 1 and 2 have the same time, so the id decides, although 2 arrived first.
    EXPECT_EQ(stored(), "1 2 3");
    // A changed message is sorted again: with 3000 instead of 1000 it moves from the front to the
    // end.
    hear(R"({"path":"chats/t1","_id":"1","type":"bpsend","timestamp":"3000","uid":"a","share_count":20})",
        phone.OnChatMessageChanged);
    EXPECT_EQ(stored(), "2 3 1");
    hear(R"({"path":"chats/t1","_id":"2","type":"join","timestamp":"1000"})", phone.OnChatMessageRemoved);
    // Nothing was stored under 9, so its removal changes nothing and raises no event: told ends
    // with the 2.
    hear(R"({"path":"chats/t1","_id":"9","type":"join","timestamp":"1000"})", phone.OnChatMessageRemoved);
    EXPECT_EQ(stored(), "3 1");
    EXPECT_EQ(told.join(' '), "3 2 1 1 2");
}

TEST_F(TeamChat, DropsWhatItCantUse)
{
    for (const char* message : { "", "<html>", "[1]", R"({"path":"chats/t1"})",
             R"({"path":"chats/t2","_id":"1","type":"text","timestamp":"1"})", // of another team
             R"({"path":"chats/t1","_id":"1","type":"Text","timestamp":"1"})", // of no known kind
             R"({"path":"chats/t1","_id":"","type":"text","timestamp":"1"})",  // without its id
             R"({"path":"chats/t1","_id":"1","type":"text","timestamp":""})",  // without its date
             R"({"path":"chats/t1","_id":"1","type":"helps","timestamp":"1","need_helps":"many"})",
             R"({"path":"chats/t1","_id":"1","type":"share","timestamp":"1","claimed":[1]})" })
        hear(message);
    EXPECT_EQ(stored(), "");
    EXPECT_EQ(told, QStringList());

    hear(R"({"_id":"1","type":"text","timestamp":"1"})"); // some phones don't say where it was said
    EXPECT_EQ(stored(), "1");
    // Stopping empties the chat, and a message for the same team that arrives afterwards is not
    // taken in.
    chat.StopListenChat();
    EXPECT_EQ(stored(), "");
    hear(R"({"path":"chats/t1","_id":"1","type":"text","timestamp":"1"})");
    EXPECT_EQ(stored(), "");
}

TEST_F(TeamRecords, PrivateMessagesAreSortedByTheOtherPlayer)
{
    ChatModule_Private chat;
    const QString me = Quelto::cloud().FirebaseID();
    const auto hear = [&](const QString& from, const QString& to) {
        const Json message = Json::Object { { "path", "chats/" + me }, { "_id", from + to }, { "type", "text" },
            { "timestamp", "1000" }, { "uid", from }, { "listener_id", to } };
        Quelto::BraxoSdkListener::Instance().OnChatMessage(QString::fromStdString(message.write()));
    };
    chat.StartListenChat(me, "https://chat.example/");
    // All four arrive in this player's own chat and are filed under whoever is at the other end,
    // sender or receiver. The last one, from ann to bob, must not join the two that ann and this
    // player exchanged.
    hear("ann", me);
    hear(me, "ann");
    hear(me, "bob");
    hear("ann", "bob");
    EXPECT_EQ(chat.ChatMsgDic.keys().join(' '), "ann bob");
    EXPECT_EQ(chat.ChatMsgDic["ann"].ChatMessage_InOrder().size(), 2);

    chat.SendChatMessage(ChatMsg_Text({ me, "Me", "" }, "Hello", "ann"));
    // The messages heard above came by signal and never reached the cloud, so the one just sent is
    // alone in both chats.
    for (const QString& player : { me, QString("ann") })
        EXPECT_EQ(phone().cloud.Get("chats", "chats/" + player).object().size(), 1)
            << "each has it in a chat of their own";
    // Takes away the whole conversation with ann and leaves bob's.
    chat.DeleteChatMessage("ann");
    EXPECT_EQ(chat.ChatMsgDic.keys().join(' '), "bob");
}
