// Teams as several phones find them in one cloud: who may do what, what is given once, and who hears of it.
#include "native/Records.h"
#include "native/TeamStore.h"
#include "tests/native/PhoneTest.h"
#include <random>

// Three players, each with a phone and a folder of its own, share the cloud in the fixture's
// folder. They act through their phones, and the tests read the outcome through phone->cloud, past
// what a player is allowed to see.
struct TeamsTest : PhoneTest {
    struct Player {
        // Declared before phone, which is built on its path, and therefore removed after phone has
        // been destroyed.
        QTemporaryDir pocket;
        LocalNative phone;
        QList<Json> heard {}; // from the team's chat
        Json answer {};

        // The callback holds this, so a Player must stay where it was built. answer keeps the
        // latest answer alone; everything after the first bar is parsed, so bars inside the JSON
        // do no harm.
        explicit Player(const QString& cloud) : phone(pocket.path(), cloud)
        {
            phone.callback = [this](const QString& name, const QString& text) {
                if (name == "onChatMessage" || name == "onChatMessageChanged")
                    heard << Json::parse(text.toUtf8());
                else if (name.startsWith("onCloudFunction"))
                    answer = Json::parse(text.section('|', 1).toUtf8());
            };
            phone.settings.Set("town", "none");
            phone.CallStatic("signIn", {});
        }
        QString id() { return phone.CallStatic("getFirebaseUserId", {}).toString(); }
    };
    Player mia { folder.path() }, rob { folder.path() }, ada { folder.path() };
    QString team;

    void SetUp() override
    {
        clocks().server.set(1'766'620'800'000); // in the middle of a month
        // Taken down before each use: Mia gets 20, Rob 10 and Ada 0. The tests of the level rely
        // on these.
        int level = 30;
        for (auto& [player, name] :
            std::initializer_list<std::pair<Player&, const char*>> { { mia, "Mia" }, { rob, "Rob" }, { ada, "Ada" } })
            EXPECT_EQ(tell(player, "init",
                          Json::Object { { "name", name }, { "avatar", "Avatar1" }, { "score", level -= 10 } }),
                "ok");
        EXPECT_EQ(found(mia), "ok");
        team = mia.answer["data"]["league"]["league_id"].toQString();
    }
    void pass(qint64 minutes) { clocks().server.set(clocks().server.now() + minutes * 60'000); }

    // Sends one function call, lets the answer come and gives the refusal, or the result when
    // there is none, so a test compares one word. A call repeated with its token gets the former
    // answer. The empty default isn't remembered: found(rob, ...) without a token is refused once
    // with same_name and then with no_name.
    std::string tell(Player& player, const QString& function, Json given = Json::Object(), const char* token = "")
    {
        given.set("func_unique_id", token);
        player.phone.CallStatic("cloudfunction", { "league-" + function, QString::fromStdString(given.write()) });
        run(.05);
        const auto& refusal = player.answer["message"].toText();
        return refusal.empty() ? player.answer["result"].toText() : refusal;
    }
    std::string found(Player& player, const char* name = "Oaks", const char* type = "public", const char* token = "")
    {
        return tell(player, "create",
            Json::Object { { "name", name }, { "flag", "flag_1" }, { "type", type }, { "count", 50 }, { "limit", 0 } },
            token);
    }
    std::string join(Player& player) { return tell(player, "join", Json::Object { { "league_id", team } }); }
    static Json about(const std::string& message) { return Json::Object { { "message_id", message } }; }

    void listen(Player& player) { player.phone.CallStatic("listen", { "https://chat.example", "chats/" + team }); }
    size_t said() { return phone->cloud.Get("chats", "chats/" + team).object().size(); }
    std::string say(Player& player, const char* text) // gives the message's id; empty: the chat didn't take it
    {
        // An accepted message makes the chat longer and stands last. This holds while the chat is
        // below its 200 messages; at that size a new one pushes an old one out, and the count
        // would not grow.
        const size_t before = said();
        // The third argument permits the loose notation of these tests, with bare keys and single
        // quotes.
        Json message = Json::parse(text, nullptr, true);
        if (!message.find("timestamp"))
            message.set("timestamp", QString::number(clocks().server.now()));
        player.phone.CallStatic(
            "sendChat", { "https://chat.example", "chats/" + team, QString::fromStdString(message.write()) });
        const Json now = phone->cloud.Get("chats", "chats/" + team);
        return said() > before ? now.object().back().first : "";
    }
    Json message(const std::string& id) { return phone->cloud.Get("chats", "chats/" + team)[id]; }
    Json record() { return phone->cloud.Get("teams", team); }
};

TEST_F(TeamsTest, AnAnswerTellsWhoAsksAndInWhichTeam)
{
    EXPECT_EQ(join(rob), "ok");
    EXPECT_EQ(join(rob), "ok") << "it is Rob's own";
    // Points into the latest answer, so it is read before the next tell() to rob replaces that.
    const Json& data = rob.answer["data"];
    EXPECT_EQ(data["player"]["league_id"].toQString(), team);
    EXPECT_EQ(data["league"]["leader_uid"].toQString(), mia.id());
    EXPECT_EQ(data["league"]["members_count"].toInt(), 2);
    const Json row = data["league"]["members"][rob.id().toStdString()];
    EXPECT_EQ(row["name"].toText(), "Rob");
    EXPECT_EQ(row["score"].toInt(), 10);
    EXPECT_NEAR(row["refresh"].toQString().toLongLong(), clocks().server.now(), 1000);

    EXPECT_EQ(tell(rob, "update", Json::Object { { "name", "Robin" }, { "score", 11 } }), "ok");
    EXPECT_EQ(record()["members"][rob.id().toStdString()]["name"].toText(), "Robin");

    // Without a team the id is an empty text and there is no league in the answer.
    EXPECT_EQ(tell(ada, "request"), "ok");
    EXPECT_EQ(ada.answer["data"]["player"]["league_id"].toText(), "");
    EXPECT_FALSE(ada.answer["data"].find("league"));
    EXPECT_EQ(tell(rob, "leave"), "ok");
    EXPECT_EQ(tell(rob, "leave"), "ok");
    EXPECT_EQ(record()["members_count"].toInt(), 1);
}

TEST_F(TeamsTest, ATeamIsFoundByNameAndByLevel)
{
    EXPECT_EQ(found(rob, "oaks"), "same_name");
    EXPECT_EQ(found(rob, "no"), "no_name");
    EXPECT_EQ(found(rob, ""), "no_name");
    EXPECT_EQ(found(rob, "Elms & more"), "no_name");
    // Mia keeps the name, which her own team may. The limit of 5 lies between Ada's 0 and Rob's
    // 10, so recommend shows the team to Rob but not to Ada, who is also too_low to join.
    EXPECT_EQ(tell(mia, "change_info",
                  Json::Object { { "league_id", team }, { "name", "Oaks" }, { "count", 50 }, { "limit", 5 } }),
        "ok");
    const auto finds = [&](Player& player, const char* function, const char* key) {
        tell(player, function, Json::Object { { "key", key }, { "count", 30 } });
        return player.answer["data"]["leagues"].object().size();
    };
    EXPECT_EQ(finds(rob, "search", "oAK"), 1);
    EXPECT_EQ(finds(rob, "search", "elm"), 0);
    EXPECT_EQ(finds(rob, "recommend", ""), 1);
    EXPECT_EQ(finds(ada, "recommend", ""), 0);
    // With these there are 31 teams and 30 are asked for, so one must be left out. The thirty have
    // no members and mustn't push Mia's out.
    for (int i = 0; i < 30; ++i) {
        const QString id = QString::number(i);
        phone->cloud.Set("teams", id, Json::Object { { "league_id", id }, { "count", 50 } });
    }
    EXPECT_EQ(finds(rob, "recommend", ""), 30);
    EXPECT_TRUE(rob.answer["data"]["leagues"].find(team.toStdString())) << "the others are deserted";
    EXPECT_EQ(join(ada), "too_low");
    EXPECT_EQ(tell(ada, "request_other", Json::Object { { "league_id", "none" } }), "gone");
}

TEST_F(TeamsTest, OnlyTheLeaderLeads)
{
    join(rob);
    const QString robs = rob.id(), adas = ada.id();
    const Json info
        = Json::Object { { "league_id", team }, { "name", "Oaks" }, { "type", "private" }, { "count", 50 } };
    const Json lead = Json::Object { { "league_id", team }, { "member_uid", robs } };
    // Members are left out, since their rows hold times such as refresh, which may change with a
    // refused call too.
    const Json before = Without(record(), "members");
    for (Player* player : { &rob, &ada }) {
        // Rob is in the team but doesn't lead it; Ada is in none. The two refusals must stay
        // apart.
        const std::string no = player == &rob ? "no_right" : "no_team";
        EXPECT_EQ(tell(*player, "change_info", info), no);
        EXPECT_EQ(tell(*player, "change_leader", lead), no);
        EXPECT_EQ(tell(*player, "remove", Json::Object { { "member_uid", mia.id() } }), no);
        EXPECT_EQ(tell(*player, "process_join", Json::Object { { "accept", true }, { "join_id", adas } }), no);
    }
    EXPECT_EQ(Without(record(), "members"), before);

    EXPECT_EQ(tell(mia, "change_info", info), "ok");
    // The team is private now, so join says ok but leaves Ada waiting at the door until the leader
    // answers.
    EXPECT_EQ(join(ada), "ok");
    EXPECT_EQ(ada.answer["data"]["player"]["join_result"].toText(), "wait");
    EXPECT_EQ(record()["join"][0]["name"].toText(), "Ada");
    const Json answer = Json::Object { { "accept", true }, { "join_id", adas }, { "league_id", team } };
    EXPECT_EQ(tell(mia, "process_join", answer), "ok");
    EXPECT_EQ(mia.answer["data"]["league"]["join"].array().size(), 0);
    EXPECT_TRUE(phone->cloud.Get("documents", adas + "/messages").find("league_join"));
    // Ada has seen the answer now, and so join_result is taken from her record.
    EXPECT_EQ(tell(ada, "process_join_callback"), "ok");
    EXPECT_FALSE(ada.answer["data"]["player"].find("join_result"));
    EXPECT_EQ(ada.answer["data"]["league"]["league_id"].toQString(), team);

    EXPECT_EQ(tell(mia, "change_leader", lead), "ok");
    EXPECT_TRUE(phone->cloud.Get("documents", robs + "/messages").find("league_leader"));
    EXPECT_EQ(tell(mia, "remove", Json::Object { { "member_uid", robs } }), "no_right");
    // The second time Ada is already out. That is ok as well and costs nobody else the place, as
    // the count of two shows.
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(tell(rob, "remove", Json::Object { { "member_uid", adas } }), "ok");
    EXPECT_TRUE(phone->cloud.Get("documents", adas + "/messages").find("league_change"));
    EXPECT_EQ(record()["members_count"].toInt(), 2);
}

TEST_F(TeamsTest, EnergyIsGivenAndFetchedOnce)
{
    join(rob);
    // Asks for 50 and brings a helper along. The count is cut to 5, and the helper is dropped, or
    // players could help themselves.
    const auto request = say(mia, "{ type: 'helps', need_helps: 50, current_helps: { x: { uid: 'x' } } }");
    EXPECT_EQ(message(request)["need_helps"].toInt(), 5);
    EXPECT_FALSE(message(request).find("current_helps"));

    EXPECT_EQ(tell(ada, "helps_add", about(request), "a1"), "no_team");
    EXPECT_EQ(tell(mia, "helps_add", about(request), "m1"), "no_right");
    EXPECT_EQ(tell(rob, "helps_add", about(request), "r1"), "ok");
    EXPECT_EQ(tell(rob, "helps_add", about(request), "r1"), "ok") << "the answer may be lost";
    EXPECT_EQ(tell(rob, "helps_add", about(request), "r2"), "done");
    EXPECT_EQ(message(request)["current_helps"].object().size(), 1);
    EXPECT_EQ(record()["members"][rob.id().toStdString()]["helps"].toInt(), 1);

    EXPECT_EQ(tell(rob, "helps_claim", about(request), "r3"), "no_right");
    // Fetches the help that has come since the last fetch and names its givers. m2 tells Rob even
    // after Ada has helped, since a repeated token gets the old answer; m3 tells Ada alone; m4
    // finds nothing new.
    const auto givers = [&](const char* token) {
        EXPECT_EQ(tell(mia, "helps_claim", about(request), token), "ok");
        QStringList names;
        for (const auto& one : mia.answer["data"]["claim"].array())
            names << one["name"].toQString();
        return names.join(", ");
    };
    EXPECT_EQ(givers("m2"), "Rob");
    join(ada);
    EXPECT_EQ(tell(ada, "helps_add", about(request), "a1"), "no_team") << "what was answered stands";
    EXPECT_EQ(tell(ada, "helps_add", about(request), "a2"), "ok");
    EXPECT_EQ(givers("m2"), "Rob");
    EXPECT_EQ(givers("m3"), "Ada");
    EXPECT_EQ(tell(mia, "helps_claim", about(request), "m4"), "done");

    tell(rob, "leave");
    EXPECT_EQ(tell(rob, "helps_add", about(request), "r1"), "ok") << "Rob has helped, whatever team he is in now";
    // The repeated call changes nothing: Rob stays without a team, though the answer still holds a
    // league.
    EXPECT_EQ(rob.answer["data"]["player"]["league_id"].toText(), "");
    EXPECT_TRUE(rob.answer["data"].find("league"));
    tell(mia, "leave");
    EXPECT_EQ(givers("m3"), "Ada");
    EXPECT_EQ(record()["leader_uid"].toQString(), ada.id());
}

TEST_F(TeamsTest, ATeamIsFoundedOnceForItsToken)
{
    EXPECT_EQ(found(rob, "Elms", "public", "t"), "ok");
    EXPECT_EQ(found(rob, "Elms", "public", "t"), "ok");
    EXPECT_EQ(found(rob, "Limes", "public", "u"), "no_right") << "Rob has one";
    tell(rob, "leave");
    // Rob's Elms ended when he left, and the repeated t gives the old ok without founding it
    // again. So just Oaks is counted below.
    EXPECT_EQ(found(rob, "Elms", "public", "t"), "ok");
    EXPECT_EQ(rob.answer["data"]["player"]["league_id"].toText(), "");
    EXPECT_EQ(phone->cloud.Keys("teams").size(), 1);
}

TEST_F(TeamsTest, ACardIsTakenByTheQuickest)
{
    join(rob);
    join(ada);
    const auto gift = say(mia, "{ type: 'share', share_item: 'c1', share_count: 9 }");
    // The 9 is cut to 1, so the first to claim takes the whole gift.
    EXPECT_EQ(message(gift)["share_count"].toInt(), 1);
    EXPECT_EQ(tell(mia, "share_claim", about(gift), "m"), "no_right");
    EXPECT_EQ(tell(rob, "share_claim", about(gift), "r"), "ok");
    EXPECT_EQ(tell(rob, "share_claim", about(gift), "r"), "ok");
    EXPECT_EQ(tell(rob, "share_claim", about(gift), "r2"), "done");
    // done is for whoever has taken it, enough for one who comes too late.
    EXPECT_EQ(tell(ada, "share_claim", about(gift), "a"), "enough");
    EXPECT_EQ(tell(ada, "share_claim", about(say(mia, "{ type: 'text', content: 'Hi' }")), "a2"), "gone");
    EXPECT_EQ(message(gift)["claimed"][rob.id().toStdString()]["name"].toText(), "Rob");
}

TEST_F(TeamsTest, WhatAPlayerSaysIsCheckedAndPaced)
{
    join(rob);
    const auto greeting = say(rob, "{ type: 'text', content: 'Hi', uid: 'mia', name: 'Mia', _id: '5', claimed: {} }");
    // What must stand in the message whatever rob wrote. Merging it in changes nothing when the
    // message agrees already, so one comparison covers four fields and ignores the others.
    const Json known
        = Json::Object { { "content", "Hi" }, { "_id", greeting }, { "uid", rob.id() }, { "name", "Rob" } };
    EXPECT_EQ(Merged(message(greeting), known), message(greeting));
    EXPECT_FALSE(message(greeting).find("claimed"));

    // Eleven minutes old. A text is taken with another time, while a gift of the same age is
    // refused, as the last of the list below shows.
    const QString late = QString::number(clocks().server.now() - 11 * 60'000);
    EXPECT_NE(message(say(rob, ("{ type: 'text', content: 'Hi', timestamp: '" + late + "' }").toUtf8()))["timestamp"]
                  .toQString(),
        late);
    // Refused in turn: a kind that players don't write themselves, a blank text, an item with a
    // slash, a request without an item, a bpsend before bp is set, and a gift that is too old.
    for (const QByteArray& refused : { QByteArray("{ type: 'join' }"), QByteArray("{ type: 'text', content: ' ' }"),
             QByteArray("{ type: 'share', share_item: 'a/b' }"), QByteArray("{ type: 'collectcard' }"),
             QByteArray("{ type: 'bpsend', share_item: 'energy' }"),
             ("{ type: 'share', share_item: 'c1', timestamp: '" + late + "' }").toUtf8() })
        EXPECT_EQ(say(rob, refused), "") << refused.constData();

    // One request an hour for either kind: the second at once is refused, one after 60 minutes is
    // taken, and collectcard isn't held up by the helps just sent.
    for (const char* request : { "{ type: 'helps' }", "{ type: 'collectcard', need_item: 'c1' }" }) {
        EXPECT_NE(say(rob, request), "");
        EXPECT_EQ(say(rob, request), "");
        pass(60);
        EXPECT_NE(say(rob, request), "");
    }
    // 40 days, so that bp still lasts at the final message, 31 days on.
    const qint64 end = clocks().server.now() + 40 * 86'400'000ll;
    tell(rob, "update", Json::Object { { "name", "Rob" }, { "score", 10 }, { "bp", QString::number(end) } });
    const auto gift = say(rob, "{ type: 'bpsend', share_item: 'mail_monthlyCard' }");
    EXPECT_EQ(message(gift)["share_item"].toText(), "energy");
    EXPECT_EQ(message(gift)["share_count"].toInt(), 20);
    // The next day is too soon. The clock starts in the middle of a month, so this is still the
    // same month; 30 days later it is the next one.
    pass(24 * 60);
    EXPECT_EQ(say(rob, "{ type: 'bpsend' }"), "");
    pass(30 * 24 * 60);
    EXPECT_NE(say(rob, "{ type: 'bpsend' }"), "");
}

TEST_F(TeamsTest, OnlyMembersHearAndSpeak)
{
    EXPECT_EQ(say(rob, "{ type: 'text', content: 'Hi' }"), "");
    join(rob);
    for (Player* player : { &mia, &rob, &ada })
        listen(*player);
    say(mia, "{ type: 'text', content: 'Hi' }");
    run(1);
    // Two joins and the text; listening brings what was said before it too.
    EXPECT_EQ(rob.heard.size(), 3);
    EXPECT_EQ(rob.heard.value(2)["content"].toText(), "Hi");
    EXPECT_EQ(ada.heard.size(), 0);

    // Rob asks to delete the whole chat and then one message; neither may go.
    for (const QString& path : { "chats/" + team, "chats/" + team + '/' + rob.heard.value(2)["_id"].toQString() })
        rob.phone.CallStatic("deleteFirebaseDatabasePath", { "https://chat.example", path });
    EXPECT_EQ(said(), 3);

    tell(mia, "remove", Json::Object { { "member_uid", rob.id() } });
    say(mia, "{ type: 'text', content: 'He has gone' }");
    run(1);
    EXPECT_EQ(rob.heard.size(), 3);
    EXPECT_EQ(mia.heard.value(3)["type"].toText(), "leave");
    // The joins of Mia and Rob, Hi, Rob's leave and the last text make five. Rob stays at three,
    // though he is still listening.
    EXPECT_EQ(mia.heard.size(), 5);

    tell(mia, "leave");
    EXPECT_EQ(say(mia, "{ type: 'share', share_item: 'c1' }"), "") << "the team has ended";
}

TEST_F(TeamsTest, WhoIsBannedOnlyTakes)
{
    join(rob);
    const auto request = say(mia, "{ type: 'helps' }"), gift = say(mia, "{ type: 'share', share_item: 'c1' }");
    auto& cloud = phone->cloud;
    cloud.Set("players", rob.id(),
        With(cloud.Get("players", rob.id()), "banned_chat", QString::number(clocks().server.now() + 60'000)));
    EXPECT_EQ(say(rob, "{ type: 'text', content: 'Hi' }"), "");
    EXPECT_EQ(tell(rob, "helps_add", about(request), "r"), "banned");
    // A ban stops speaking and giving, not taking. The token r is the same as above, yet the
    // answer is new: a token counts within its function.
    EXPECT_EQ(tell(rob, "share_claim", about(gift), "r"), "ok");
    // One minute is the 60'000 ms of the ban, so it is over.
    pass(1);
    EXPECT_NE(say(rob, "{ type: 'text', content: 'Hi' }"), "");
    // This ban stands in the team's record and silences Rob as a member.
    cloud.Set("teams", team, With(record(), "banned_all", QString::number(clocks().server.now() + 60'000)));
    EXPECT_EQ(say(rob, "{ type: 'text', content: 'Hi' }"), "");
}

// Plays 1500 random steps and compares after each what teams and players say of each other.
// Membership is written down twice, in the team's members and in the player's league_id, and a
// step that changes one alone is found here at once.
TEST_F(TeamsTest, WhateverTheyDoTheRecordsAgree)
{
    std::mt19937 chance(7); // the same each time
    // The list mustn't be empty, or the remainder divides by zero. It returns a copy, so the
    // element may outlive the list it came from.
    const auto any = [&](const auto& list) { return list[chance() % std::size(list)]; };
    auto& cloud = phone->cloud;
    const char* functions[] { "init", "create", "join", "join", "join", "cancel_join", "process_join", "process_join",
        "process_join_callback", "leave", "remove", "change_leader", "change_info", "helps_add", "helps_add",
        "helps_claim", "share_claim" };
    const char* names[] { "Oaks", "Elms", "Limes", "", "oaks" };
    const char* messages[] { "{ type: 'helps' }", "{ type: 'share', share_item: 'c1' }",
        "{ type: 'text', content: 'Hi' }" };
    Player* players[] { &mia, &rob, &ada };
    for (int i = 0; i < 1500; ++i) {
        Player& player = *any(players);
        // none is a team that doesn't exist. It also keeps the list from being empty when the last
        // team has ended.
        const QStringList all = cloud.Keys("teams") << "none";
        team = any(all);
        const auto function = any(functions);
        const Json chat = cloud.Get("chats", "chats/" + team);
        const std::string message = chat.isNull() ? "" : any(chat.object()).first;
        player.phone.CallStatic("sendChat",
            { "", "chats/" + team, QString::fromStdString(Json::parse(any(messages), nullptr, true).write()) });
        // One object serves every function, whichever fields that one needs. The step number as
        // token makes each call a new one, so no old answer comes back.
        const Json call = Json::Object { { "league_id", team }, { "member_uid", any(players)->id() },
            { "join_id", any(players)->id() }, { "accept", chance() % 2 == 0 }, { "name", any(names) },
            { "type", any(std::array { "public", "private" }) }, { "count", 2 }, { "score", 9 },
            { "message_id", message }, { "func_unique_id", QString::number(i) } };
        player.phone.CallStatic(
            "cloudfunction", { QString("league-") + function, QString::fromStdString(call.write()) });
        // 0 to 19 minutes, so that requests run out and the waits between them pass on the way.
        pass(chance() % 20);
        // The records must agree right after a call, so the checks don't wait for answers; these
        // are let out at every 50th step.
        if (i % 50 == 0)
            run(.05);

        SCOPED_TRACE(std::to_string(i) + ' ' + function);
        // From the team's side: the leader is a member, and members and those at the door name
        // this team in their own records.
        for (const QString& id : cloud.Keys("teams")) {
            const Json record = cloud.Get("teams", id);
            ASSERT_TRUE(record["members"].find(record["leader_uid"].toText()));
            ASSERT_LE(record["members"].object().size(), 2);
            for (const auto& [user, row] : record["members"].object())
                ASSERT_EQ(cloud.Get("players", user.c_str())["league_id"].toQString(), id);
            for (const Json& one : record["join"].array())
                ASSERT_EQ(cloud.Get("players", one["uid"].toQString())["join_league_id"].toQString(), id);
        }
        // And back from the player's side, which finds what the loop over teams can't: a player
        // who names a team that has ended or doesn't know him.
        for (Player* one : players) {
            const Json record = cloud.Get("players", one->id());
            const QString own = record["league_id"].toQString(), door = record["join_league_id"].toQString();
            ASSERT_TRUE(own.isEmpty() || cloud.Get("teams", own)["members"].find(one->id().toStdString()));
            const Json waiting = cloud.Get("teams", door)["join"];
            // Compares as 1 or 0 with the count below: a player whose result is wait stands at the
            // door exactly once, another not at all.
            const bool waits = record["join_result"].toText() == "wait";
            ASSERT_EQ(
                std::ranges::count(waiting.array(), Json(one->id()), [](auto& row) { return row["uid"]; }), waits);
        }
    }
}
