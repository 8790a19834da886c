// Documents, functions and chat, as two phones find them in one cloud.
#include "engine/run/Clock.h"
#include "native/Records.h"
#include "tests/native/PhoneTest.h"
#include <sqlite3.h>

// What the tests share: signing in as somebody else, reading the user's id, and turning the
// callbacks of one call into a text that can be compared.
struct CloudTest : PhoneTest {
    // Joins the callbacks with ", ", so that silence reads as the empty text and an answer given
    // twice as "x, x".
    QString ask(const char* method, const QVariantList& arguments = {})
    {
        return answersTo(method, arguments).join(", ");
    }
    void becomeAnother() // signs in by e-mail first: a guest who signs out would be the same again
    {
        // The address takes the first eight letters of the current id, so guests whose ids differ
        // there get different accounts.
        answersTo("signInWithEmailAndPassword", { user().left(8) + "@home.example", "secret1" });
        call("signOutFirestore");
        answersTo("signIn");
    }
    QString user() { return call("getFirebaseUserId").toString(); }
    void calls(const char* text) { set("cloudCalls", Json::parse(text)); }
};

TEST_F(CloudTest, DocumentsBelongToTheirAccount)
{
    // A read before signing in must fail, while a document that a signed-in user has not written
    // yet reads as {}. A game can thus tell "no access" from "nothing saved".
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadFail player_data|nobody is signed in");
    answersTo("signIn");
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadData player_data|{}");
    EXPECT_EQ(
        ask("setFirestore", { "player_data", R"({"level":5,"name":"a|b"})" }), "onFirestoreSetSuccess player_data");
    // An update merges: level goes from 5 to 6 and name stays. The bar inside "a|b" is not
    // escaped, so a reader may split an answer only at its first bars.
    EXPECT_EQ(
        ask("updateFirestore", { "player_data", "op", R"({"level":6})" }), "onFirestoreUpdateSuccess player_data|op");
    const QString document = R"(onFirestoreReadData player_data|{"level":6,"name":"a|b"})";
    // After a new start both the account and the document must come from the disk.
    restart();
    EXPECT_EQ(ask("readFirestore", { "player_data" }), document);
    // The first text is no JSON, the second is JSON but no object. Both are refused, and the read
    // below shows that the stored document is untouched.
    EXPECT_EQ(ask("setFirestore", { "player_data", "no document" }), "onFirestoreSetFail player_data");
    EXPECT_EQ(ask("updateFirestore", { "player_data", "op", "[]" }), "onFirestoreUpdateFail player_data|op");
    EXPECT_EQ(ask("readFirestore", { "player_data" }), document);

    const QString mine = user();
    becomeAnother();
    EXPECT_EQ(ask("readFirestore", { "player_data" }), "onFirestoreReadData player_data|{}");
    // Two arguments make one path below the reader's own account. Somebody else's id as the first
    // part therefore leads to an empty document and not to theirs.
    EXPECT_EQ(ask("readFirestore", { mine, "player_data" }), "onFirestoreReadData " + mine + "|player_data|{}");
    // A single name may not climb out with "..", hold a slash, be empty or hold a line break.
    for (const QString& odd : { "../" + mine + "/player_data", mine + "/player_data", QString(""), QString("a\nb") })
        EXPECT_TRUE(ask("readFirestore", { odd }).startsWith("onFirestoreReadFail")) << odd.toStdString();
}

TEST_F(CloudTest, AFailedReadIsNoEmptyDocument)
{
    answersTo("signIn");
    ask("setFirestore", { "player_data", R"({"level":5})" });
    sqlite3* file;
    sqlite3_open(folder.filePath("cloud.sqlite").toUtf8().constData(), &file);
    // Cuts the stored text off in the middle of a name, past the phone, so that it no longer
    // parses.
    sqlite3_exec(file, "update records set value = '{\"lev' where kind = 'documents'", nullptr, nullptr, nullptr);
    sqlite3_close(file);
    EXPECT_TRUE(ask("readFirestore", { "player_data" }).startsWith("onFirestoreReadFail player_data|"));
    // Even an update that adds nothing has to read the old document first. If it took the damaged
    // one for {}, it would write that over what is left of the user's data.
    EXPECT_EQ(ask("updateFirestore", { "player_data", "op", "{}" }), "onFirestoreUpdateFail player_data|op");
}

TEST_F(CloudTest, EachCallGoesAsItsSettingSays)
{
    answersTo("signIn");
    const QString done = "onFirestoreSetSuccess a";
    // Looks into the store itself, since the answer alone doesn't tell whether the write took
    // place: "unheard" writes without a word.
    const auto level = [this] { return phone->cloud.Get("documents", user() + "/a")["level"].toInt(); };
    const auto write = [this](int to) { return ask("setFirestore", { "a", QString(R"({"level":%1})").arg(to) }); };
    // Each row gives the general setting, the exceptions to it, the answer at once, the answer
    // after a new start, and whether the write is done. The closest exception wins: "setFirestore
    // a" goes before "a", "a" before "setFirestore", and that before the general setting. An
    // exception for another method or name changes nothing.
    const struct {
        const char *cloud, *calls;
        QString answer, atNextStart;
        bool isDone;
    } cases[] {
        { R"("fail")", "{}", "onFirestoreSetFail a", "", false },
        { R"("silent")", "{}", "", "", false },
        { R"("unheard")", "{}", "", "", true },
        { R"("twice")", "{}", done + ", " + done, "", true },
        { R"("later")", "{}", "", done, true },
        { R"("fail")", R"({"a":"succeed"})", done, "", true },
        { R"("succeed")", R"({"setFirestore":"silent","a":"fail"})", "onFirestoreSetFail a", "", false },
        { R"("succeed")", R"({"a":"fail","setFirestore a":"silent"})", "", "", false },
        { R"("succeed")", R"({"readFirestore a":"fail","b":"fail"})", done, "", true },
    };
    // next is the level being written, last the one that should be stored. The first two rows
    // write 1 and 2 in vain and leave 0, which a missing document gives too; the third stores 3.
    int last = 0, next = 0;
    for (const auto& one : cases) {
        SCOPED_TRACE(std::string(one.cloud) + one.calls);
        set("cloud", Json::parse(one.cloud));
        calls(one.calls);
        // A new number for each row, so that a write which should not have happened shows.
        EXPECT_EQ(write(++next), one.answer);
        EXPECT_EQ(level(), one.isDone ? next : last);
        last = int(level());
        for (const QString& late : { one.atNextStart, QString() }) { // the late answer comes only once
            restart();
            // A late answer waits until the game calls onCreate. The filter leaves out callbacks
            // of the start that have nothing to do with documents.
            EXPECT_EQ(answersTo("onCreate").filter("onFirestore").join(", "), late);
        }
    }
    set("cloud", 3);
    // A number as the setting delays the answer by so many seconds: nothing comes with the call,
    // and waiting three seconds brings it.
    EXPECT_EQ(write(99), "");
    EXPECT_EQ(answers(3), QStringList(done));
}

TEST_F(CloudTest, WhatAnotherPhoneWritesReachesTheWatchOnce)
{
    QTemporaryDir pocket;
    // The second phone keeps its own things in its own folder but has its cloud in the first
    // one's, which is how the two meet.
    LocalNative other(pocket.path(), folder.path());
    const auto there = [&](const char* method, const QVariantList& arguments) { other.CallStatic(method, arguments); };
    EXPECT_EQ(answersTo("signInWithEmailAndPassword", { "mia@home.example", "secret1" }).size(), 1);
    there("signInWithEmailAndPassword", { "mia@home.example", "secret1" });
    // The rest means nothing unless both phones are in the same account, so the test stops here
    // otherwise.
    ASSERT_EQ(other.CallStatic("getFirebaseUserId", {}), user());

    const QString told = "onFirestoreSnapshot messages|";
    // A new watch tells the present state at once, {} when there is no document.
    EXPECT_EQ(ask("snapshotFirestore", { "messages" }), told + "{}");
    EXPECT_EQ(ask("snapshotFirestore", { "messages" }), told + "{}"); // asked again, as by a game that begins anew
    there("updateFirestore", { "messages", "op", R"({"mail_message":1})" });
    EXPECT_EQ(answers(1), QStringList(told + R"({"mail_message":1})"));
    // Setting replaces the whole document: mail_message is gone from the text expected further
    // down.
    EXPECT_EQ(ask("setFirestore", { "messages", R"({"time":"now"})" }), "onFirestoreSetSuccess messages");
    EXPECT_EQ(answers(1), QStringList()); // no notice of what the phone itself has written

    there("updateFirestore", { "messages", "op", R"({"a":1})" });
    // The update must build on what is in the cloud now and not on what this phone last heard, or
    // the other's "a" would be lost. The watch then tells the merged document, as it holds
    // something that came from elsewhere.
    call("updateFirestore", { "messages", "op", R"({"b":1})" }); // before this phone has heard of the other's change
    EXPECT_TRUE(answers(1).contains(told + R"({"time":"now","a":1,"b":1})"));

    const QString mia = user();
    call("signOutFirestore");
    EXPECT_EQ(answers(1), QStringList());
    call("signIn");
    EXPECT_TRUE(answers(1).contains(told + "{}")); // the watch follows the account
    // A change in the account that was left stays unheard; the same name in the new account is
    // told.
    phone->cloud.Set("documents", mia + "/messages", Json::Object());
    EXPECT_EQ(answers(1), QStringList());
    phone->cloud.Set("documents", user() + "/messages", Json::Object { { "force_download", true } });
    EXPECT_EQ(answers(1), QStringList(told + R"({"force_download":true})"));
}

TEST_F(CloudTest, EverybodyReadsTheSharedDocuments)
{
    phone->cloud.Set("shared", "global_notify/mails", Json::Object { { "a", "x|y" } });
    // Shared documents need no signing in. The two arguments are joined with a slash in the store
    // and with a bar in the answer.
    EXPECT_EQ(
        ask("readFirestore", { "global_notify", "mails" }), R"(onFirestoreReadData global_notify|mails|{"a":"x|y"})");
    set("cloud", "fail");
    EXPECT_EQ(ask("readFirestore", { "global_notify", "mails" }),
        "onFirestoreReadFail global_notify|mails|the cloud can't be reached");
}

TEST_F(CloudTest, FunctionsReplyToTheirCaller)
{
    set("functions", Json::parse(R"({"redeem":{"result":"ok"}})"));
    EXPECT_EQ(ask("cloudfunction", { "redeem" }), R"(onCloudFunctionResult redeem|{"result":"ok"})");
    // The caller's func_unique_id comes back inside the reply, on failure too, so that a game can
    // match replies with its calls.
    EXPECT_EQ(ask("cloudfunction", { "redeem", R"({"func_unique_id":"7"})" }),
        R"(onCloudFunctionResult redeem|{"result":"ok","func_unique_id":"7"})");
    EXPECT_EQ(ask("cloudfunction", { "dance", R"({"func_unique_id":"a|b"})" }),
        R"(onCloudFunctionFailed dance|{"message":"not_supported","func_unique_id":"a|b"})");
}

TEST_F(CloudTest, ACodeIsClaimedOnceByEachAccount)
{
    // The time lies exactly on two borders: LANTERN, from 5000, is already open, and MARCH, until
    // 5000, is already over.
    clocks().server.set(5000);
    const auto claim = [this](const char* code, const char* id = "") {
        const QString given = QString(R"({"cdk":"%1","func_unique_id":"%2"})").arg(code, id);
        const QString told = ask("cloudfunction", { "admin-claim_cdk", given });
        // Takes all that follows the first bar, so bars within the JSON do no harm.
        const Json answer = Json::parse(told.section('|', 1).toUtf8());
        return answer["result"].toText() == "ok" ? answer["data"]["gift"].write() : answer["code"].toText();
    };
    const Json codes = Json::parse(R"({
        "LANTERN": { "gift": [{"name":"gems","num":50}], "from": 5000, "until": 9000, "most": 2 },
        "MAY": { "from": 6000 },
        "MARCH": { "until": 5000 } })");
    for (const auto& [name, code] : codes.object())
        phone->cloud.Set("codes", QString::fromStdString(name), code);
    // A claim without an account fails and uses up none of the two places that LANTERN has.
    EXPECT_TRUE(
        ask("cloudfunction", { "admin-claim_cdk", R"({"cdk":"LANTERN"})" }).startsWith("onCloudFunctionFailed"));
    answersTo("signIn");
    // The same id again repeats the gift instead of refusing it; another id or none, as below, is
    // told "claimed".
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(claim("LANTERN", "a"), R"([{"name":"gems","num":50}])") << "the first answer may be lost";
    EXPECT_EQ(claim("LANTERN", "b"), "claimed");
    EXPECT_EQ(claim("LANTERN"), "claimed");
    EXPECT_EQ(claim("MAY"), "not_started");
    EXPECT_EQ(claim("MARCH"), "expired");
    EXPECT_EQ(claim("lantern?"), "not_exists");
    // The first account counts once despite its repeated claims. The second one takes the last of
    // two places, and the third finds none.
    for (const char* expected : { R"([{"name":"gems","num":50}])", "max_limit" }) {
        becomeAnother();
        EXPECT_EQ(claim("LANTERN"), expected);
    }
}

TEST_F(CloudTest, ChatsKeepTheirOrderAndReachWhoListens)
{
    clocks().server.set(1'700'000'000'000);
    const QString base = "https://chat.example", team = "chats/team1";
    const auto say = [&](const char* text) {
        return answersTo("sendChat", { base, team, QString(R"({"content":"%1"})").arg(text) });
    };
    EXPECT_EQ(say("early"), QStringList());
    // The message sent before anybody listened was kept and comes now.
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
    // With "early" and "now", 252 messages were sent; the newest 200 stay and the oldest 52 are
    // dropped.
    EXPECT_EQ(kept.size(), 200);
    // Compares what follows the "_id" key, so the ids have to rise as plain text in the order of
    // arrival.
    EXPECT_TRUE(std::is_sorted(
        kept.begin(), kept.end(), [](auto& a, auto& b) { return a.section("\"_id\"", 1) < b.section("\"_id\"", 1); }));

    EXPECT_EQ(answersTo("listen", { base, team }), kept) << "the game has emptied its list before it asks again";

    const QString last = Json::parse(kept.last().section(' ', 1).toUtf8())["_id"].toQString();
    Json messages = phone->cloud.Get("chats", team);
    // A chat is one object with its messages under their ids. Only one entry differs, so one
    // callback comes, and it carries the whole message, not just the new field.
    messages.set(last.toStdString(), With(messages[last.toStdString()], "helped", Json::Array { "mia" }));
    phone->cloud.Set("chats", team, messages); // as the server does when somebody has helped
    const auto changed = answers(1).value(0);
    EXPECT_TRUE(changed.startsWith("onChatMessageChanged "));
    const Json now = Json::parse(changed.section(' ', 1).toUtf8());
    EXPECT_EQ(now["_id"].toQString(), last);
    EXPECT_EQ(now["content"].toText(), "more");
    EXPECT_EQ(now["helped"][0].toText(), "mia");

    set("cloud", "fail");
    call("deleteFirebaseDatabasePath", { base, team });
    set("cloud", "succeed");
    EXPECT_TRUE(answersTo("deleteFirebaseDatabasePath", { base, team + '/' + last })
                    .value(0)
                    .startsWith("onChatMessageRemoved"));
    call("unlistenFirebaseDatabase", { base, team });
    // Nobody hears of the removal after unlisten, but it happens: listening again finds no
    // messages.
    EXPECT_EQ(answersTo("deleteFirebaseDatabasePath", { base, team }), QStringList());
    EXPECT_EQ(answersTo("listen", { base, team }), QStringList());

    EXPECT_EQ(logged, QStringList());
    // No name, a step upwards, too deep a path, another root and a line break: each is refused
    // with one line in the log.
    for (const char* odd : { "chats/", "chats/../x", "chats/a/b/c", "games/team1", "chats/a\nb" })
        answersTo("sendChat", { base, odd, "{}" });
    EXPECT_EQ(logged.size(), 5);
}
