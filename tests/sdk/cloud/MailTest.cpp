// Letters: each good one shows, and pays once, whatever the cloud, the player and the battery do.
#include "engine/run/Clock.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/cloud/SnapMessageSystem.h"
#include "sdk/cloud/mail/MailClaims.h"
#include "sdk/cloud/mail/MailSystem.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/support/FullDisk.h"
#include "tests/support/SavedGame.h"

using namespace Quelto;
using namespace Quelto::Mail;

struct MailTest : SavedGameTest {
    MailTest()
    {
        start();
        signInAs("mia");
        connect();
    }

    static MailSystem& post() { return MailSystem::Instance(); }
    static void start()
    {
        BraxoSdkListener::Instance().Enable();
        FirebaseSystem::Instance().InitSystem();
        post().payRewards = [](const MailData& mail) { // stands for the wallet, and is saved like it
            SaveUtils::SetInt("gems", SaveUtils::GetInt("gems") + mail.gift.Rewards().value(0).Num);
        };
    }
    static void signInAs(const QString& name)
    {
        BraxoSdk::Instance().SignInWithEmailAndPassword(name + "@home.example", "secret1");
    }
    void connect(double seconds = 1)
    {
        FirebaseSystem::Instance().SignInAuto({}, {});
        run(.3);
        SnapMessageSystem::Instance().InitSystem();
        post().InitSystem([this] { ++announced; });
        run(seconds);
    }
    void killAndStart()
    {
        kill();
        start();
        connect();
    }
    static int gems() { return SaveUtils::GetInt("gems"); }

    void cloudIs(const char* calls) { phone().settings.Set("cloudCalls", Json::parse(calls)); }
    static QString document(const char* collection)
    {
        return FirebaseSystem::Instance().FirebaseID() + '/' + collection;
    }
    void write(const char* collection, const QByteArray& json)
    {
        phone().cloud.Set("documents", document(collection), Json::parse(json));
    }
    Json read(const char* collection) { return phone().cloud.Get("documents", document(collection)); }
    static QStringList shown()
    {
        QStringList ids;
        for (const auto& mail : post().GetShowEmails())
            ids << mail.ID();
        return ids;
    }
    static void claim(int index = 0) { post().SetMailReceived(post().GetShowEmails().value(index)); }

    int announced = 0;
};

static QByteArray letterWithGems(int id = 7)
{
    return QByteArray(R"({ "users": [{ "id": %1, "record_time": 1, "expired_time": 99999999999999,
        "gift": [{ "name": "gems", "num": 50 }] }] })")
        .replace("%1", QByteArray::number(id));
}

TEST_F(MailTest, GoodLettersShowWhateverLiesBetweenThem)
{
    clocks().server.set(1'000'000'000'000);
    const auto letters = [](const char* member, int offset) {
        const QString day = "999999999999"; // just before the time on the server's clock
        return QString(R"({ "version": 3, "%1": [
            { "id": %2, "record_time": %3, "title": {"en":"Hello"}, "gift": [{"name":"gems","num":"5"}, 7, {"num":1},
              {"name":"coins","num":0}, {"name":"coins","num":"many"}, {"name":"coins","num":2}] },
            null, 5, "letter", { "title": "no id" }, { "id": "x" },
            { "id": "%4", "record_time": "%3", "expired_time": null, "gift": "none" },
            { "id": %2, "record_time": %3, "title": "again" },
            { "id": 8, "record_time": 740800000000 }, { "id": 9, "record_time": %3, "expired_time": 999999999998 },
            { "id": 10, "record_time": %3, "received": "True" }, { "id": 11, "record_time": %3, "is_delete": true },
            { "id": %5, "record_time": 9223372036854775807, "expired_time": 9223372036854775807, "from": "tomorrow" }
            ]})")
            .arg(member)
            .arg(offset + 1)
            .arg(day)
            .arg(offset + 2)
            .arg(offset + 3)
            .toUtf8();
    };
    write("user_mails", letters("users", 100));
    write("system_mails",
        QString::fromStdString(
            Json(Json::Object { { "systems", Json::parse(letters("systems", 200))["systems"].write() } }).write())
            .toUtf8()); // here the list is saved as a text
    connect();
    EXPECT_EQ(shown(), QStringList({ "103", "203", "101", "102", "201", "202" }));
    const auto all = post().GetShowEmails();
    EXPECT_EQ(all[2].gift.ToString(), "mail,:gems,5,mail;coins,2,mail");
    EXPECT_EQ(all[2].title, R"({"en":"Hello"})");
    EXPECT_TRUE(all[4].IsSystem() && !all[2].IsSystem());

    post().SetMailRead(all[2]);
    run(1);
    Json expected = Json::parse(letters("users", 100)); // nothing else in the document may change
    Json::Array list = expected["users"].array();
    list[0].set("is_read", true);
    list[7].set("is_read", true);
    expected.set("users", list);
    EXPECT_EQ(read("user_mails").write(), expected.write());
}

TEST_F(MailTest, AReadLetterIsRememberedUntilItsGiftIsTaken)
{
    write("user_mails", R"({ "users": [
        { "id": 7, "record_time": 3, "expired_time": 99999999999999, "gift": [{ "name": "gems", "num": 50 }] },
        { "id": 8, "record_time": 2, "expired_time": 99999999999999, "gift": [{ "name": "gems", "num": 50 }],
          "link": "https://example.org" },
        { "id": 9, "record_time": 1, "expired_time": 99999999999999 }] })");
    connect();
    EXPECT_EQ(post().UnreadCount(), 3);
    for (const auto& mail : post().GetShowEmails())
        post().SetMailRead(mail);
    run(1);
    EXPECT_EQ(post().UnreadCount(), 1);
    claim();
    run(1);
    EXPECT_FALSE(post().HasUnread());
    EXPECT_EQ(shown(), QStringList({ "8", "9" }));
}

TEST_F(MailTest, ALetterIsPaidOnceHoweverTheCloudAnswers)
{
    int id = 0;
    for (const char* call : { "readFirestore", "updateFirestore" })
        for (const char* way : { "'succeed'", "'fail'", "'silent'", "'unheard'", "'twice'", "'later'", "12" })
            for (const double killedAfter : { .0, .05, 15. }) {
                SCOPED_TRACE(testing::Message() << call << " " << way << ", killed after " << killedAfter);
                write("user_mails", letterWithGems(++id));
                connect(.3);
                cloudIs(qPrintable(QString("{\"%1 user_mails\":%2}").arg(call, way).replace('\'', '"')));
                claim();
                claim();
                run(killedAfter);
                claim();
                cloudIs("{}");
                killAndStart();
                if (killedAfter == 0 && shown().size() == 1) { // killed before the phone saved the tap
                    claim();
                    run(.5);
                }
                EXPECT_EQ(gems(), 50 * id);
                EXPECT_EQ(shown(), QStringList());
            }
}

TEST_F(MailTest, WhoClaimsHearsHowItEnded)
{
    QStringList heard;
    const auto tap = [&] {
        post().SetMailReceived(
            post().GetShowEmails().value(0), [&] { heard << QString("paid, %1 gems").arg(gems()); },
            [&] { heard << "failed"; });
    };
    write("user_mails", letterWithGems());
    connect();
    cloudIs(R"({"updateFirestore":"fail"})");
    tap();
    tap();
    run(1);
    EXPECT_EQ(std::exchange(heard, {}), QStringList({ "failed", "failed" }));
    EXPECT_EQ(shown(), QStringList("7"));
    cloudIs(R"({"updateFirestore":"silent"})");
    tap();
    run(12);
    EXPECT_EQ(std::exchange(heard, {}), QStringList("failed"));
    cloudIs("{}");
    tap();
    tap();
    run(1);
    EXPECT_EQ(std::exchange(heard, {}), QStringList({ "paid, 50 gems", "paid, 50 gems" }));
    tap(); // the letter is gone by now
    EXPECT_EQ(heard, QStringList("failed"));
}

TEST_F(MailTest, NothingIsCollectedThatCantBeSaved)
{
    write("user_mails", letterWithGems());
    connect();
    SaveUtils::SetString("much", QString(300'000, 'x'));
    run(.1);
    {
        const FullDisk full(100'000); // the phone's disk is full, the cloud's isn't
        claim();
        run(1);
    }
    killAndStart();
    EXPECT_EQ(shown(), QStringList("7"));
    claim();
    run(1);
    EXPECT_EQ(gems(), 50);
}

TEST_F(MailTest, ACollectedLetterIsPaidHoweverLongThePlayerWasAway)
{
    clocks().server.set(1'000'000'000'000);
    write("user_mails", R"({ "users": [{ "id": 7, "record_time": 1, "expired_time": 1000000900000,
        "gift": [{ "name": "gems", "num": 50 }] }] })");
    connect();
    cloudIs(R"({"updateFirestore user_mails":"unheard"})");
    claim();
    run(1);
    cloudIs("{}");
    clocks().server.set(1'100'000'000'000);
    killAndStart();
    EXPECT_EQ(gems(), 50);
}

TEST_F(MailTest, OfTwoPhonesOneIsPaid)
{
    pickUp(1);
    start();
    signInAs("mia");
    for (int frames = 0; frames < 14; frames += 2) {
        SCOPED_TRACE(frames);
        connect(.3);
        write("user_mails", letterWithGems(frames + 1));
        int sum = 0;
        for (const int which : { 0, 1, 0, 1 }) {
            pickUp(which);
            start();
            connect(.5);
            sum = which ? sum + gems() : gems();
            claim();
            run(which ? .5 : frames / 60.); // phone 0 is left in the middle of its claim
        }
        EXPECT_EQ(sum, 50 * (frames / 2 + 1));
    }
}

TEST_F(MailTest, WhatAnotherPhoneWritesOverAClaimIsSeen)
{
    const Json fresh = Json::parse(letterWithGems());
    const auto takenBy = [&](const char* receiver) {
        Json letter = fresh["users"][0];
        letter.set("received", true);
        letter.set("receiver", receiver);
        return Json(Json::Object { { "users", Json::Array { letter } } });
    };
    write("user_mails", letterWithGems());
    connect();
    claim();
    while (read("user_mails") == fresh)
        run(1 / 60.);
    // The other phone asked at the same moment.
    phone().cloud.Set("documents", document("user_mails"), takenBy("the other phone"));
    run(1);
    EXPECT_EQ(gems(), 0);
    EXPECT_EQ(shown(), QStringList());

    write("user_mails", letterWithGems());
    connect();
    claim();
    run(1);
    EXPECT_EQ(gems(), 50);
    write("user_mails", letterWithGems()); // another phone marks a letter, and writes back the old list
    connect();
    EXPECT_EQ(shown(), QStringList());
    EXPECT_EQ(gems(), 50);
    EXPECT_TRUE(read("user_mails")["users"][0]["received"].toBool());
}

TEST_F(MailTest, LettersToEverybodyAreCopiedOnceAndHarmNoOthers)
{
    clocks().server.set(1'000'000'000'000);
    phone().cloud.Set("shared", "global_notify/mails", Json::parse(R"({
        "a": { "type": "system", "id": 1, "record_time": 1, "expired_time": 1000000900000, "title": "one" },
        "b": "{\"type\":\"system\",\"id\":2,\"record_time\":1,\"expired_time\":1000000900000}",
        "c": { "type": "system", "id": 3, "record_time": 1, "expired_time": 999999999999 },
        "d": { "type": "system", "id": 4, "record_time": 1, "expired_time": 0 },
        "e": { "id": 5, "record_time": 1, "expired_time": 1000000900000 },
        "f": { "type": "system", "id": 6, "record_time": 1, "expired_time": 1000000900000,
               "para1": "update", "para2": "0.0.1,0.0.2" },
        "g": 7 })"));
    connect();
    EXPECT_EQ(shown(), QStringList({ "1", "2" }));
    write("system_mails", R"({ "systems": [{ "id": 20, "record_time": 999999999999 },
        { "id": 1, "record_time": 1, "expired_time": 1000000900000, "received": true }] })");
    const Json before = read("system_mails");
    cloudIs(R"({"readFirestore system_mails":"fail"})");
    connect();
    EXPECT_EQ(read("system_mails"), before);
    cloudIs(R"({"global_notify":.5})"); // seconds late
    connect();
    EXPECT_EQ(shown(), QStringList({ "20", "2" }));
    const Json after = read("system_mails");
    EXPECT_EQ(after["systems"].array().size(), 3);
    connect();
    EXPECT_EQ(read("system_mails"), after);
}

TEST_F(MailTest, EachAccountHasItsOwnLetters)
{
    auto& cloud = FirebaseSystem::Instance();
    const auto changeTo = [&](const char* name) {
        BraxoSdk::Instance().SignOutFirestore();
        signInAs(name);
        connect();
        write("user_mails", letterWithGems()); // a letter with the same number as in the other account
        run(12);
        EXPECT_EQ(shown(), QStringList());
        cloud.SaveFirebaseID(); // the account's own game has come from the cloud
        connect();
    };
    write("user_mails", letterWithGems());
    connect();
    cloudIs(R"({"updateFirestore user_mails":"unheard"})");
    claim();
    run(.2);
    cloudIs("{}");
    const Json taken = read("user_mails");
    changeTo("noah");
    EXPECT_EQ(shown(), QStringList("7"));
    EXPECT_EQ(gems(), 0);
    EXPECT_EQ(read("user_mails"), Json::parse(letterWithGems()));
    changeTo("mia");
    EXPECT_EQ(shown(), QStringList());
    EXPECT_EQ(gems(), 50);
    EXPECT_EQ(read("user_mails"), taken);
}

TEST_F(MailTest, AnotherSavedGameHasTheGiftOnceToo)
{
    const auto takeOver = [&](const Json& letters, int itsGems) {
        MailClaims::Instance().SetSaveDataFromFirestore(letters);
        SaveUtils::SetInt("gems", itsGems);
        run(.1);
        killAndStart();
    };
    write("user_mails", letterWithGems());
    connect();
    const Json before = MailClaims::Instance().GetSaveDataToFirestore();
    claim();
    run(1);
    const Json after = MailClaims::Instance().GetSaveDataToFirestore();
    takeOver(before, 0);
    EXPECT_EQ(gems(), 50);
    takeOver(after, 50);
    EXPECT_EQ(gems(), 50);
}

TEST_F(MailTest, NewPostIsAnnounced)
{
    const qint64 now = 1'000'000'000'000;
    clocks().server.set(now);
    connect();
    EXPECT_EQ(announced, 0);
    write("user_mails", letterWithGems());
    const auto notice = [&](const Json& time) {
        phone().cloud.Set("documents", document("messages"), Json::Object { { "mail_message", time } });
        run(2);
        return std::exchange(announced, 0);
    };
    EXPECT_EQ(notice("soon"), 0);
    EXPECT_EQ(notice(now), 0) << "this was seen";
    EXPECT_EQ(notice(QString::number(now + 2000)), 1);
    EXPECT_EQ(notice(now + 2000), 0);
    EXPECT_EQ(shown(), QStringList("7"));
}

TEST_F(MailTest, AThousandLettersAreAllPaid)
{
    Json::Array letters;
    for (int i = 1; i <= 1000; ++i)
        letters.push_back(Json::Object { { "id", i }, { "record_time", 1 }, { "expired_time", 99999999999999 },
            { "gift", Json::Array { Json::Object { { "name", "gems" }, { "num", 1 } } } } });
    phone().cloud.Set("documents", document("user_mails"), Json::Object { { "users", letters } });
    connect();
    ASSERT_EQ(shown().size(), 1000);
    for (const auto& mail : post().GetShowEmails())
        post().SetMailReceived(mail);
    run(1);
    EXPECT_EQ(gems(), 1000);
    EXPECT_EQ(shown().size(), 0);
}
