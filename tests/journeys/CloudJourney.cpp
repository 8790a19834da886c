// One cloud under several running games, and tools/cloud, as a developer uses it.
#include "native/TeamStore.h"
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

struct CloudJourney : testing::Test {
    QTemporaryDir folder;
    CloudStore cloud { folder.path() };

    QString tool(const QStringList& arguments, int expected = 0) // what the tool prints
    {
        QProcess program;
        program.start(SOURCE_DIR "/tools/cloud", QStringList { "--cloud", folder.path() } + arguments);
        EXPECT_TRUE(program.waitForFinished(Player::patience));
        EXPECT_EQ(program.exitCode(), expected) << program.readAllStandardError().toStdString();
        return program.readAllStandardOutput();
    }
    static QString enter(Player& player)
    {
        player.ask("signOutFirestore", {});
        player.ask("signInWithEmailAndPassword", { "mia@home.example", "secret1" });
        return player.ask("getFirebaseUserId", {}).toQString();
    }
};

TEST_F(CloudJourney, NoWriteIsLostBetweenTwoPhones)
{
    const QStringList options { "--cloud", folder.path() };
    Player phones[] { Player({}, options), Player({}, options) };
    const QString user = enter(phones[0]);
    ASSERT_EQ(enter(phones[1]), user);
    constexpr int writes = 100;
    for (int i = 0; i < writes; ++i)
        for (auto& phone : phones)
            phone.send(QString(R"(ask updateFirestore ["billings","op","{\"%1 %2\":1}"])").arg(&phone - phones).arg(i));
    for (auto& phone : phones)
        for (int i = 0; i < writes; ++i)
            phone.answer();
    EXPECT_EQ(cloud.Get("documents", user + "/billings").object().size(), 2 * writes);
}

TEST_F(CloudJourney, ADeveloperPostsBlocksAndAddsCodes)
{
    tool({ "accounts" }, 1); // fails: no game has used this cloud yet
    cloud.Set("accounts", "a1", Json::Object { { "password", "mia@home.example" } });
    cloud.Set("accounts", "a2", Json::Object());
    cloud.Set("documents", "a1/messages", Json::Object { { "league_change", 1 } });
    EXPECT_EQ(tool({ "accounts" }).count('\n'), 2);

    tool({ "letter", "Dear | \"Mia\"", "Thank you!", "--gift", "gems=50,energy=20", "--to", "mia@home.example" });
    tool({ "letter", R"({"en": "Again", "de": "Noch einmal"})", "More", "--to", "a1", "--link",
        "https://song.example" });
    const Json letters = cloud.Get("documents", "a1/user_mails")["users"];
    ASSERT_EQ(letters.array().size(), 2);
    EXPECT_EQ(Json::parse(letters[0]["title"].toText())["en"].toText(), "Dear | \"Mia\"");
    EXPECT_EQ(Json::parse(letters[1]["title"].toText())["de"].toText(), "Noch einmal");
    EXPECT_EQ(letters[1]["link"].toText(), "https://song.example");
    EXPECT_EQ(letters[0]["gift"].write(), R"([{"name":"gems","num":50},{"name":"energy","num":20}])");
    EXPECT_LT(letters[0]["id"].toInt(), letters[1]["id"].toInt());
    EXPECT_EQ(cloud.Get("documents", "a1/messages").object().size(), 2) << "the other notice stays";
    EXPECT_TRUE(cloud.Get("documents", "a2/messages").isNull());

    for (const QStringList& senseless : { QStringList { R"({"en": "Rain")" }, { R"({"de": "Regen"})" },
             { R"({"en": ["Rain"]})" }, { "Rain", "--link", "song.example" }, { "Rain", "--link", "file:///etc/motd" },
             { "Rain", "--link", "https://song.example", "--gift", "gems=50" },
             { "Rain", "--to", "a1", "--versions", "1.0.0" } })
        tool(QStringList { "letter", "Rain" } + senseless, 2);
    EXPECT_TRUE(cloud.Get("shared", "global_notify/mails").isNull());
    EXPECT_EQ(cloud.Get("documents", "a1/user_mails")["users"].array().size(), 2);

    tool({ "--clock", "2026-03-01T10:00:00Z", "letter", "Rain", "Have a cocoa", "--days", "1", "--versions",
        "0.9, 1.0.0" });
    const Json notices = cloud.Get("shared", "global_notify/mails");
    ASSERT_EQ(notices.object().size(), 1);
    const Json& notice = notices.object()[0].second;
    EXPECT_EQ(notice["type"].toText(), "system");
    EXPECT_EQ(notice["para2"].toText(), "0.9,1.0.0");
    EXPECT_EQ(notice["record_time"].toInt(), 1772359200000);
    EXPECT_EQ(notice["expired_time"].toInt(), 1772359200000 + 86'400'000);
    EXPECT_EQ(cloud.Get("documents", "a2/messages")["mail_message"].toInt(), 1772359200000);

    tool({ "code", "LANTERN", "--gift", "gems=5", "--until", "2026-03-01T10:00:00Z", "--most", "3" });
    EXPECT_EQ(
        cloud.Get("codes", "LANTERN").write(), R"({"gift":[{"name":"gems","num":5}],"until":1772359200000,"most":3})");

    tool({ "block", "mia@home.example" });
    EXPECT_EQ(cloud.Get("documents", "a1/black_board").write(), R"({"block":1})");
    EXPECT_TRUE(tool({ "accounts" }).contains("BLOCKED"));
    tool({ "block", "a2", "--upload" });
    EXPECT_EQ(cloud.Get("documents", "a2/black_board").write(), R"({"block_local":1})");
    tool({ "unblock", "a1" });
    EXPECT_EQ(cloud.Get("documents", "a1/black_board").write(), "{}");
    tool({ "download", "a1" });
    EXPECT_TRUE(cloud.Get("documents", "a1/messages")["force_download"].toBool());

    TeamStore teams(cloud, 1772359200000);
    teams.PutPlayer(Json::Object { { "uid", "a1" }, { "name", "Mia" }, { "score", 20 } });
    teams.Found(Json::Object { { "league_id", "oak" }, { "name", "Oaks" } }, "a1");
    tool({ "--clock", "2026-03-01T10:00:00Z", "ban", "a1", "--days", "2" });
    EXPECT_TRUE(teams.IsBanned("a1"));
    EXPECT_FALSE(TeamStore(cloud, teams.now + 2 * 86'400'000).IsBanned("a1"));
    tool({ "unban", "a1" });
    EXPECT_FALSE(teams.IsBanned("a1"));
    EXPECT_TRUE(tool({ "teams" }).contains("Mia"));

    tool({ "block", "a" }, 1); // fails: both accounts begin with "a"
    tool({ "block", "nobody" }, 1);
}
