// Documents, functions and chat.
#include "engine/Clock.h"
#include "tests/native/PhoneTest.h"

struct CloudTest : PhoneTest {
    QString ask(const char* method, const QVariantList& arguments) { return answersTo(method, arguments).join(", "); }
};

TEST_F(CloudTest, DocumentsBelongToTheirAccount)
{
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadFail player_data|nobody is signed in");
    answersTo("signIn");
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadData player_data|{}");
    EXPECT_EQ(
        ask("setFirestore", { "player_data", R"({"level":5,"name":"a|b"})" }), "onFirestoreSetSuccess player_data");
    EXPECT_EQ(
        ask("updateFirestore", { "player_data", "op", R"({"level":6})" }), "onFirestoreUpdateSuccess player_data|op");
    const QString document = R"(onFirestoreReadData player_data|{"level":6,"name":"a\u007cb"})";
    restart();
    EXPECT_EQ(ask("readFirestore", { "player_data" }), document);
    EXPECT_EQ(ask("setFirestore", { "player_data", "no document" }), "onFirestoreSetFail player_data");
    EXPECT_EQ(ask("updateFirestore", { "player_data", "op", "[]" }), "onFirestoreUpdateFail player_data|op");
    EXPECT_EQ(ask("readFirestore", { "player_data" }), document);

    const QString mine = call("getFirebaseUserId").toString();
    call("signOutFirestore");
    answersTo("signIn");
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadData player_data|{}");
    for (const QString& odd : { "../" + mine + "/player_data", mine + "/player_data", QString(""), QString("a\nb") })
        EXPECT_TRUE(ask("readFirestore", { odd }).startsWith("onFirestoreReadFail")) << odd.toStdString();
}

TEST_F(CloudTest, AFailedReadIsNoEmptyDocument)
{
    answersTo("signIn");
    ask("setFirestore", { "player_data", R"({"level":5})" });
    phone->store.set(call("getFirebaseUserId").toString() + "/player_data", "{\"lev", "phone:documents"); // damaged
    EXPECT_TRUE(ask("readFirestore", { "player_data" }).startsWith("onFirestoreReadFail player_data|"));
    set("cloud", "fail");
    EXPECT_EQ(ask("readFirestore", { "billings" }), "onFirestoreReadFail billings|the cloud can't be reached");
    EXPECT_EQ(ask("readFirestore", { "global_notify", "mails" }),
        R"(onFirestoreReadFail global_notify|mails|{"error":"the cloud can't be reached"})");
    call("deleteFirestore", { "player_data" }); // what can't be reached can't be deleted
    EXPECT_NE(phone->store.keys("phone:documents"), QStringList());
    set("cloud", "silent");
    EXPECT_EQ(ask("readFirestore", { "billings" }), "");
}

TEST_F(CloudTest, WatchedDocumentsTellWhatOthersChange)
{
    answersTo("signIn");
    EXPECT_EQ(ask("snapshotFirestore", { "messages" }), "onFirestoreSnapshot messages|{}");
    EXPECT_EQ(ask("changeFromOutside", { "messages", R"({"mail_message":1})" }),
        R"(onFirestoreSnapshot messages|{"mail_message":1})");
    EXPECT_EQ(ask("setFirestore", { "messages", R"({"time":"now"})" }), "onFirestoreSetSuccess messages");
    set("sharedDocuments", Json::parse(R"({"global_notify":{"mails":{"a":1}}})"));
    EXPECT_EQ(ask("readFirestore", { "global_notify", "mails" }), R"(onFirestoreReadData global_notify|mails|{"a":1})");
}

TEST_F(CloudTest, FunctionsReplyToTheirCaller)
{
    set("functions", Json::parse(R"({"redeem":{"result":"ok"}})"));
    EXPECT_EQ(ask("cloudfunction", { "redeem" }), R"(onCloudFunctionResult redeem|{"result":"ok"})");
    EXPECT_EQ(ask("cloudfunction", { "redeem", R"({"func_unique_id":"7"})" }),
        R"(onCloudFunctionResult redeem|{"result":"ok","func_unique_id":"7"})");
    const auto failed = ask("cloudfunction", { "dance", R"({"func_unique_id":"a|b"})" });
    EXPECT_TRUE(failed.startsWith("onCloudFunctionFailed dance|{"));
    EXPECT_EQ(failed.count('|'), 1);
}

TEST_F(CloudTest, ChatsKeepTheirOrderAndReachWhoListens)
{
    clocks().server.set(1'700'000'000'000);
    const QString base = "https://chat.example", team = "chats/team1";
    const auto say = [&](const char* text) {
        return answersTo("sendChat", { base, team, QString(R"({"content":"%1"})").arg(text) });
    };
    EXPECT_EQ(say("early"), QStringList());
    EXPECT_EQ(answersTo("listen", { base, team }).size(), 1);
    const auto told = say("now").value(0);
    const Json message = Json::parse(told.section(' ', 1).toUtf8());
    EXPECT_EQ(message["path"].toText(), "chats/team1");
    EXPECT_EQ(message["content"].toText(), "now");
    EXPECT_NE(message["_id"].toText(), "");
    for (int i = 0; i < 250; ++i)
        call("sendChat", { base, team, R"({"content":"more"})" });
    answers();
    restart();
    const auto kept = answersTo("listen", { base, team });
    EXPECT_EQ(kept.size(), 200);
    EXPECT_TRUE(std::is_sorted(
        kept.begin(), kept.end(), [](auto& a, auto& b) { return a.section("\"_id\"", 1) < b.section("\"_id\"", 1); }));

    EXPECT_EQ(answersTo("listen", { base, team }), kept) << "the game has emptied its list before it asks again";

    const QString last = Json::parse(kept.last().section(' ', 1).toUtf8())["_id"].toQString();
    const auto changed = answersTo("changeFromOutside", { base, team + '/' + last, R"({"helped":["mia"]})" }).value(0);
    EXPECT_TRUE(changed.startsWith("onChatMessageChanged "));
    const Json now = Json::parse(changed.section(' ', 1).toUtf8());
    EXPECT_EQ(now["_id"].toQString(), last);
    EXPECT_EQ(now["content"].toText(), "more");
    EXPECT_EQ(now["helped"][0].toText(), "mia");
    EXPECT_EQ(answersTo("changeFromOutside", { base, team + "/nobody", "{}" }), QStringList());

    set("cloud", "fail");
    call("deleteFirebaseDatabasePath", { base, team });
    set("cloud", "succeed");
    EXPECT_TRUE(answersTo("deleteFirebaseDatabasePath", { base, team + '/' + last })
                    .value(0)
                    .startsWith("onChatMessageRemoved"));
    call("unlistenFirebaseDatabase", { base, team });
    EXPECT_EQ(answersTo("deleteFirebaseDatabasePath", { base, team }), QStringList());
    EXPECT_EQ(answersTo("listen", { base, team }), QStringList());

    EXPECT_EQ(logged, QStringList());
    for (const char* odd : { "chats/", "chats/../x", "chats/a/b/c", "games/team1", "chats/a\nb" })
        answersTo("sendChat", { base, odd, "{}" });
    EXPECT_EQ(logged.size(), 5);
}
