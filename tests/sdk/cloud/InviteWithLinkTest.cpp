#include "sdk/cloud/InvitePlayerWithLinkSystem.h"
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/saving/SaveUtils.h"
#include "tests/sdk/cloud/CloudPhone.h"
#include "tests/support/WebServer.h"

using namespace Quelto;

struct InviteWithLinkTest : CloudPhoneTest {
    InviteWithLinkTest()
    {
        phone.answers["getConfig"] = "7";
        WebAddresses::Instance().UseServer(server.address(""));
        server.answer = [this](const WebServer::Asked&) -> WebServer::Answer { return { status, reply }; };
    }
    void fetch(bool checkInvite)
    {
        invites.GetInviteDataAsync([this](auto& notices) { note(notices); }, checkInvite);
    }
    void note(const QMap<QString, QString>& notices)
    {
        told << "notices";
        for (auto i = notices.begin(); i != notices.end(); ++i)
            told << i.key() + ": " + i.value();
    }
    QStringList asked() // what the server was asked until the game heard something
    {
        EXPECT_TRUE(waitFor([this] { return !told.isEmpty(); }));
        QStringList all;
        for (const auto& one : std::exchange(server.asked, {}))
            all << QString::fromUtf8(one.method + one.path + ' ' + one.body);
        return all;
    }
    static QString unsent() { return SaveUtils::GetString("invite_with_link_last_json"); }

    WebServer server;
    int status = 200;
    QByteArray reply = R"({"result":"ok","data":{"n1":"{\"num\":5}","n2":{"num":6}}})";
    InvitePlayerWithLinkSystem& invites = InvitePlayerWithLinkSystem::Instance();
};

TEST_F(InviteWithLinkTest, OnlyWhoSharedALinkAsksForNotices)
{
    fetch(true);
    EXPECT_EQ(news(), QStringList("notices"));
    invites.InvitePlayer();
    EXPECT_EQ(phone.askedFor("invitePlayers"), QStringList("invitePlayers()"));
    const QString question = R"(POST/invite/notices {"app_token":"vt7","uid":"7"})";
    fetch(true);
    EXPECT_EQ(asked(), QStringList(question));
    EXPECT_EQ(news(), QStringList({ "notices", R"(n1: {"num":5})", R"(n2: {"num":6})" }));

    status = 500;
    fetch(false);
    ASSERT_TRUE(waitFor([this] { return server.asked.size() == 1; }));
    status = 200;
    fetch(false);
    EXPECT_EQ(asked(), QStringList({ question, question }));
    EXPECT_EQ(news().size(), 3) << "a failed question has no answer";
}

TEST_F(InviteWithLinkTest, ANoticeGoesAgainUntilItHasArrived)
{
    const QString notice = R"({"num":5})",
                  sent = R"(POST/invite/notify {"data":"{\"num\":5}","target":"mia","app_token":"vt7","uid":"7"})";
    invites.NotifyInviter(notice);
    EXPECT_EQ(unsent(), "") << "nobody invited this player";
    SaveUtils::SetString("_attribution_data", "mia");
    status = 500;
    invites.NotifyInviter(notice);
    EXPECT_EQ(unsent(), notice) << "the game may be closed before the answer comes";
    ASSERT_TRUE(waitFor([this] { return server.asked.size() == 1; }));
    EXPECT_EQ(unsent(), notice);

    status = 200;
    fetch(true);
    EXPECT_TRUE(waitFor([] { return unsent().isEmpty(); }));
    EXPECT_EQ(asked(), QStringList({ sent, sent }));
}

TEST_F(InviteWithLinkTest, RepliesThatSayNothing)
{
    for (const auto& [json, expected] : {
             std::pair { R"({"result":"ok","data":{}})", QStringList("notices") },
             { R"({"result":"ok"})", QStringList("notices") },
             { R"({"result":"no","data":{"n1":"x"}})", QStringList("notices") },
             { R"({"result":"ok","data":[1]})", QStringList() },
             { "<html>", QStringList() },
             { "", QStringList() },
         }) {
        invites.ParseInviteData(json, [this](auto& notices) { note(notices); });
        EXPECT_EQ(news(), expected) << json;
    }
}
