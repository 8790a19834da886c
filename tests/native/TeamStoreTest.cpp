// Who comes into a team and who leads it, and what its chat keeps, as the cloud has them.
#include "native/TeamStore.h"
#include "native/Records.h"
#include "tests/native/PhoneTest.h"
#include <sqlite3.h>

// Works on the store of teams directly, with no phone's call between. now is fixed, and a later
// moment is another TeamStore on the same cloud.
struct TeamStoreTest : PhoneTest {
    // Taken from the present phone, so a test here must not restart() and go on using cloud or
    // teams.
    CloudStore& cloud = phone->cloud;
    TeamStore teams { cloud, 1'700'000'000'000 };

    void SetUp() override
    {
        // townMax has the highest score but isn't one who plays, so the lead must pass it by. All
        // four reach the limit of 10, and the fourth is one too many for the count of 3.
        for (const char* user : { "mia", "rob", "ada", "townMax" })
            teams.PutPlayer(Json::Object { { "uid", user }, { "name", user }, { "avatar", "" },
                { "score", QString(user) == "townMax" ? 90 : 10 } });
        teams.Found(Json::Object { { "league_id", "oak" }, { "name", "Oak" }, { "count", 3 }, { "limit", 10 } }, "mia");
    }
    QString said() // like "join mia, text rob"
    {
        QStringList all;
        const Json messages = teams.Messages("oak");
        for (const auto& [_, one] : messages.object())
            all << one["type"].toQString() + ' ' + one["uid"].toQString();
        return all.join(", ");
    }
    void spoil(const char* kind, const char* key)
    {
        sqlite3* file;
        sqlite3_open(folder.filePath("cloud.sqlite").toUtf8().constData(), &file);
        // Leaves the row in place with text that breaks off inside a string, so that reading it
        // fails in parsing and not in finding.
        const auto text
            = QString("update records set value = '{ \"le' where kind = '%1' and key = '%2'").arg(kind, key);
        sqlite3_exec(file, text.toUtf8().constData(), nullptr, nullptr, nullptr);
        sqlite3_close(file);
    }
    bool isTold(const char* user, const char* notice)
    {
        const QString key = user + QString("/messages");
        // find() points into a record that ends with this line, so it becomes a bool at once. The
        // notices are then emptied, and the next isTold() sees new ones alone.
        const bool is = cloud.Get("documents", key).find(notice);
        cloud.Set("documents", key, {});
        return is;
    }
};

TEST_F(TeamStoreTest, TheLeadGoesToTheHighestWhoPlaysAndTheLastOneEndsTheTeam)
{
    EXPECT_STREQ(teams.Join("oak", "townMax"), nullptr);
    EXPECT_STREQ(teams.Join("oak", "rob"), nullptr);
    EXPECT_STREQ(teams.Join("oak", "rob"), nullptr) << "Rob is in it";
    EXPECT_STREQ(teams.Join("oak", "ada"), "full");
    EXPECT_EQ(teams.Team("oak")["members_count"].toInt(), 3);
    teams.Leave("mia");
    teams.Leave("mia");
    // Leaving twice writes one message.
    EXPECT_EQ(said(), "join mia, join townMax, join rob, leave mia");
    EXPECT_EQ(teams.Team("oak")["leader_uid"].toText(), "rob");
    EXPECT_TRUE(isTold("rob", "league_leader"));

    EXPECT_STREQ(teams.Knock("oak", "ada"), nullptr);
    EXPECT_TRUE(isTold("rob", "league_change"));
    teams.Leave("townMax");
    // With rob the last one goes: team and chat are removed, and ada, who still waits, must be
    // refused and told.
    teams.Leave("rob");
    EXPECT_TRUE(teams.Team("oak").isNull());
    EXPECT_TRUE(teams.Messages("oak").isNull());
    EXPECT_EQ(teams.Player("ada")["join_result"].toText(), "reject");
    EXPECT_TRUE(isTold("ada", "league_join"));
    EXPECT_STREQ(teams.Join("oak", "ada"), "gone");
}

TEST_F(TeamStoreTest, WhoKnocksWaitsAtOneDoor)
{
    teams.Found(Json::Object { { "league_id", "elm" } }, "rob");
    EXPECT_STREQ(teams.Knock("oak", "ada"), nullptr);
    EXPECT_STREQ(teams.Knock("oak", "ada"), nullptr);
    EXPECT_EQ(teams.Team("oak")["join"].array().size(), 1);
    EXPECT_STREQ(teams.Knock("elm", "ada"), nullptr);
    EXPECT_EQ(teams.Team("oak")["join"].array().size(), 0);
    EXPECT_STREQ(teams.AnswerKnock("oak", "ada", true), nullptr) << "Ada has gone";
    EXPECT_EQ(teams.TeamOf("ada"), "");
    // The limit is now above ada's 10. It is checked when knocking, not when the leader answers.
    teams.PutTeam(With(teams.Team("elm"), "limit", 30));
    EXPECT_STREQ(teams.AnswerKnock("elm", "ada", true), nullptr) << "Ada asked to join while the level was lower";
    EXPECT_EQ(teams.TeamOf("ada"), "elm");
    EXPECT_EQ(teams.Player("ada")["join_result"].toText(), "accept");
    EXPECT_EQ(teams.Team("elm")["join"].array().size(), 0);
    EXPECT_TRUE(isTold("ada", "league_join"));
}

TEST_F(TeamStoreTest, WhatIsNotFetchedOutlivesTheChat)
{
    teams.Join("oak", "rob");
    for (const char* type : { "helps", "text", "helps" })
        teams.Post("oak", "mia", Json::Object { { "type", type }, { "need_helps", 1 } });
    const Json messages = teams.Messages("oak");
    // 0 and 1 are the joins of mia and rob; then come helps, text, helps.
    const std::string first = messages.object()[2].first, second = messages.object()[4].first;
    EXPECT_STREQ(teams.Help("oak", first, "mia"), "no_right");
    EXPECT_STREQ(teams.Help("oak", first, "ada"), "no_right");
    EXPECT_STREQ(teams.Help("oak", messages.object()[3].first, "rob"), "gone");
    EXPECT_STREQ(teams.Help("oak", first, "rob"), nullptr);
    EXPECT_STREQ(teams.Help("oak", first, "rob"), "done");
    // 3'600'100 ms is a tenth of a second over an hour, when the request has closed.
    EXPECT_STREQ(TeamStore(cloud, teams.now + 3'600'100).Help("oak", second, "rob"), "too_late");
    EXPECT_EQ(teams.Team("oak")["members"]["rob"]["helps"].toInt(), 1);
    for (int i = 0; i < 250; ++i)
        teams.Post("oak", "rob", Json::Object { { "type", "text" } });
    const Json kept = teams.Messages("oak");
    // 5 and 250 messages were written and 200 stay: the newest 199 and the first request, where
    // rob's help hasn't been fetched. The second, which nobody helped, goes with the old ones.
    EXPECT_EQ(kept.object().size(), 200);
    EXPECT_EQ(kept.object()[0].first, first);
    EXPECT_EQ(kept[first]["current_helps"]["rob"]["name"].toText(), "rob");
    EXPECT_FALSE(kept.find(second));
}

TEST_F(TeamStoreTest, WhoHasGoneIsGivenNothingMoreAndLosesNothing)
{
    teams.Join("oak", "rob");
    teams.Join("oak", "ada");
    const auto ask = [&](const char* type) {
        return teams.Post("oak", "rob", Json::Object { { "type", type }, { "need_helps", 5 } });
    };
    const auto open = ask("collectcard"), helped = ask("helps");
    EXPECT_STREQ(teams.Help("oak", helped, "ada"), nullptr);
    teams.Leave("rob");
    EXPECT_STREQ(teams.Help("oak", open, "mia"), "gone");
    // Closed by rob's leaving, the helped request takes no more but stays with ada's help in it;
    // the one without help is gone.
    EXPECT_STREQ(teams.Help("oak", helped, "mia"), "enough");
    EXPECT_TRUE(teams.Messages("oak")[helped]["current_helps"].find("ada"));
}

TEST_F(TeamStoreTest, WhatWaitsInATeamThatEndsWaitsInTheNextOne)
{
    teams.Join("oak", "rob");
    teams.Join("oak", "ada");
    for (const char* user : { "rob", "mia" })
        teams.Help("oak", teams.Post("oak", user, Json::Object { { "type", "helps" }, { "need_helps", 5 } }), "ada");
    for (const char* user : { "rob", "ada", "mia" })
        teams.Leave(user);
    teams.Found(Json::Object { { "league_id", "elm" } }, "ada");
    for (const char* user : { "rob", "mia" }) {
        // Heard before joining and twice after it, so that a request carried over too early or
        // twice would show in the list below.
        teams.Hear(user);
        teams.Join("elm", user);
        teams.Hear(user);
        teams.Hear(user);
    }
    QStringList helped;
    const Json messages = teams.Messages("elm");
    for (const auto& [id, message] : messages.object())
        if (message["current_helps"].find("ada"))
            helped << message["uid"].toQString() + ' ' + teams.Help("elm", id, "mia");
    // One request each has come over. rob's is closed, and mia's is her own, which she can't help.
    EXPECT_EQ(helped.join(", "), "rob enough, mia no_right");
}

TEST_F(TeamStoreTest, AClockThatWasWrongLeavesNoRequestThatNeverEnds)
{
    teams.Join("oak", "rob");
    // A text from a day ahead stands last in the chat. The request after it must still end an hour
    // after its own time and not a day later.
    TeamStore(cloud, teams.now + 86'400'000).Post("oak", "rob", Json::Object { { "type", "text" } });
    const auto request = teams.Post("oak", "mia", Json::Object { { "type", "helps" }, { "need_helps", 5 } });
    EXPECT_STREQ(TeamStore(cloud, teams.now + 3'600'100).Help("oak", request, "rob"), "too_late");
}

TEST_F(TeamStoreTest, DamageCostsOneRecord)
{
    teams.Found(Json::Object { { "league_id", "elm" } }, "ada");
    teams.Join("oak", "rob");
    spoil("players", "rob");
    EXPECT_EQ(teams.TeamOf("rob"), "oak") << "the team remembers Rob";
    spoil("chats", "chats/oak");
    // The damaged chat begins anew, so the joins are missing from it.
    teams.Post("oak", "rob", Json::Object { { "type", "text" } });
    EXPECT_EQ(said(), "text rob");
    spoil("teams", "oak");
    EXPECT_EQ(teams.Teams().size(), 1);
    // After Hear() rob no longer counts as a member of the team that can't be read, and elm takes
    // him.
    teams.Hear("rob");
    EXPECT_STREQ(teams.Join("elm", "rob"), nullptr);
    // The damaged record is set aside under another kind and not thrown away.
    EXPECT_EQ(cloud.Keys("damaged teams"), QStringList("oak"));
}
