/*
 * Calls the reporting helpers and compares what reaches the phone, or a local web server, with the
 * expected text. Calls to the phone are read back from phone.asked, requests to the server from
 * server.asked, which fills while a test waits. Where time matters, a test moves the game on with
 * run() before it looks.
 */
#include "sdk/core/config/WebAddresses.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "sdk/core/reports/SDKHelper.h"
#include "tests/sdk/Phone.h"
#include "tests/support/WebServer.h"
#include <QGuiApplication>

using namespace Quelto;

struct ReportsTest : PhoneTest {
    ReportsTest() { connect(); }
    QString asked() { return std::exchange(phone.asked, {}).join(" "); }
};

TEST_F(ReportsTest, EventsTravelAsFlatText)
{
    // The name is trimmed and the pair with an empty value is left out. Commas separate the
    // fields, so the one in the value x,y turns into a dash, while the one in the key stays.
    AnalyticsUtils::TrackEvent(" win ", AnalyticsUtils::Texts { { "a", "1" }, { "b", "" }, { "c,d", "x,y" } });
    EXPECT_EQ(asked(), "trackEvent('win', 'a,1,c,d,x-y,')");
    AnalyticsUtils::TrackEvent(" win ");
    EXPECT_EQ(asked(), "trackEvent(' win ', '')");
    AnalyticsUtils::TrackEventWithTypes("win", { { "n", 3 }, { "share", .1f }, { "sum", 1e6 }, { "json", "[1,2]" } });
    EXPECT_EQ(asked(), "trackEvent('win', 'n,3,share,0.1,sum,1000000,json,[1-2],')");
    // One invalid value drops the whole event, not just its own pair; an empty name does the same.
    AnalyticsUtils::TrackEventWithTypes("win", { { "n", 3 }, { "none", QVariant() } });
    AnalyticsUtils::TrackEventWithTypes("", { { "n", 3 } });
    AnalyticsUtils::TrackActivityEvent("a", "b", 0, true);
    EXPECT_EQ(asked(), "");
    AnalyticsUtils::InAppMessage_aim_clicked({});
    EXPECT_EQ(asked(), "trackEvent('aim_clicked', '')");
    // This form puts a letter for the type between key and value, skips the pair without a key and
    // ends without a comma.
    EXPECT_EQ(
        AnalyticsUtils::ConvertKeyValueDataV2({ { "n", 3 }, { "", 1 }, { "s", "a,b" }, { "big", qint64(1) << 33 } }),
        "n,i,3,s,s,a-b,big,l,8589934592");
}

TEST_F(ReportsTest, AFaultOfThePhoneNeverReachesTheGame)
{
    phone.fails = true;
    AnalyticsUtils::TrackEvent("win", AnalyticsUtils::Texts {});
    AnalyticsUtils::TrackMainLine("level", 5);
}

TEST_F(ReportsTest, PlayIsToldInWholeSecondsAndNoneIsLost)
{
    SDKHelper& helper = SDKHelper::Instance();
    const auto playAndTell = [&](double seconds) {
        run(seconds);
        helper.TrackEngagementTime();
        return asked();
    };
    asked();
    playAndTell(10); // clears what was counted before
    // Four seconds are too few to be told but stay counted: 4 + 8.6 = 12.6 goes out as 12. In the
    // same way 3 + 6.5 = 9.5 gives 9, this time because the app is suspended, without a call to
    // TrackEngagementTime.
    EXPECT_EQ(playAndTell(4), "");
    EXPECT_EQ(playAndTell(8.6), "trackEngagement(12L)");
    EXPECT_EQ(playAndTell(3), "");
    run(6.5);
    emit qGuiApp->applicationStateChanged(Qt::ApplicationSuspended);
    EXPECT_EQ(asked(), "trackEngagement(9L)");
    emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
}

TEST_F(ReportsTest, PlayIsToldOnceThoughTheGameBeginsAnew)
{
    run(10.5);
    SDKHelper::Instance().TrackEngagementTime();
    endGame();
    connect();
    // If the second connect() made the seconds count twice, 13 would be told here.
    run(6.5);
    SDKHelper::Instance().TrackEngagementTime();
    EXPECT_EQ(asked(), "trackEngagement(6L)");
}

TEST_F(ReportsTest, TheHelpDeskIsAskedOnceAMinuteWhileItAnswers)
{
    WebServer server;
    QByteArray answer;
    server.answer = [&](const WebServer::Asked&) -> WebServer::Answer {
        return { answer.isEmpty() ? 500 : 200, answer };
    };
    WebAddresses::Instance().UseServer(server.address(""));
    QStringList news;
    const auto listen = [&](bool success, bool hasNewMsg, const QString& text) {
        news << QString("%1 %2 %3").arg(success).arg(hasNewMsg).arg(text);
    };
    SDKHelper::Instance().HelpEngagement("game", "me", "", listen);
    run(100);
    EXPECT_EQ(server.asked.size(), 0);
    SDKHelper::Instance().HelpEngagement("game", "me", "{}", listen);
    run(3);
    // The flag hasnew may be a bool or the text True, and content is held back when it is false. A
    // result other than ok, a text that isn't JSON and the status 500 sent for an empty answer are
    // told as failures without text.
    for (const auto& [text, expected] : {
             std::pair { R"({"result":"ok","response":{"success":true,"hasnew":"True","content":"hi"}})", "1 1 hi" },
             { R"({"result":"ok","response":{"success":true,"hasnew":false,"content":"hi"}})", "1 0 " },
             { R"({"result":"no","response":{"success":true,"hasnew":true,"content":"hi"}})", "0 0 " },
             { "<html>", "0 0 " },
             { "", "0 0 " },
         }) {
        answer = text;
        news.clear();
        run(59);
        EXPECT_EQ(news.size(), 0);
        EXPECT_TRUE(waitFor([&] { return !news.isEmpty(); }));
        EXPECT_EQ(news, QStringList(expected));
    }
    EXPECT_EQ(server.asked[0].body, "customerId=me&projectId=game");
}

TEST_F(ReportsTest, WhatPlayersWriteIsPostedAsItIs)
{
    WebServer server;
    WebAddresses::Instance().UseServer(server.address(""));
    // An empty text isn't posted, so the first request the server sees belongs to the second call.
    AnalyticsUtils::SendRateFeedback("");
    AnalyticsUtils::SendRateFeedback(R"({"rate":5,"feedback":"schön & gut"})");
    EXPECT_TRUE(waitFor([&] { return !server.asked.isEmpty(); }));
    EXPECT_EQ(server.asked[0].method + server.asked[0].path, "POST/rate");
    EXPECT_EQ(server.asked[0].body, R"({"rate":5,"feedback":"schön & gut"})");
    EXPECT_EQ(server.asked[0].headers.value("content-type"), "application/json");
}

TEST_F(ReportsTest, TheHelpDesksIntervals)
{
    SDKHelper& helper = SDKHelper::Instance();
    // Each wait is worked out from the one before. Index 0 holds the start value; 1 to 3 are 60, 4
    // to 6 share one value out of 10, 30 and 60, 7 to 9 share one as well, and 10 to 12 are 60
    // again.
    QList<int> waits { -1 };
    for (int i = 0; i < 12; ++i)
        waits << helper.GetSACheckInterval(waits.last());
    EXPECT_EQ(waits.mid(1, 3), QList<int>({ 60, 60, 60 }));
    EXPECT_TRUE(QList<int>({ 10, 30, 60 }).contains(waits[4]));
    EXPECT_EQ(waits.mid(4, 3), QList<int>(3, waits[4]));
    EXPECT_EQ(waits.mid(7, 3), QList<int>(3, waits[7]));
    EXPECT_EQ(waits.mid(10, 3), QList<int>({ 60, 60, 60 }));
    EXPECT_EQ(SDKHelper::GetSAMax({}), 88);
}
