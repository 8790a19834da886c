/*
 * Sends rank requests to a local web server and checks the text that goes out and the callback
 * that comes back. The server answers with whatever status and body hold at that moment, so a case
 * sets those first and then calls through heardOf. That clears the shared list heard, waits until
 * a callback has written to it and returns the lines joined.
 */
#include "sdk/cloud/social/RankSystem.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"

using namespace Quelto;

struct RankTest : GameTest {
    RankTest()
    {
        server.answer = [this](auto&) { return WebServer::Answer { status, body }; };
    }
    QString heardOf(const std::function<void()>& call)
    {
        heard.clear();
        call();
        waitFor([this] { return !heard.isEmpty(); });
        return heard.join("; ");
    }
    SocialClient::Told fails()
    {
        return [this](const QString& why) { heard << "failed: " + why; };
    }

    WebServer server;
    int status = 200;
    QByteArray body;
    QStringList heard;
    RankSystem& ranks = RankSystem::Instance();
};

TEST_F(RankTest, ScoresArePostedAsForms)
{
    const auto post = [&] {
        ranks.SetScoreAsync(
            server.address(), FuncParams_SetScore { "u1", "week", 9'000'000'000, "Ada & Bo", {}, 5 },
            [&](bool) { heard << "set"; }, fails());
    };
    body = R"({"result":"ok"})";
    EXPECT_EQ(heardOf(post), "set");
    // The score is beyond 32 bits and must arrive whole. The fifth parameter, left as {}, has no
    // field in the form.
    EXPECT_EQ(server.asked[0].body, "uid=u1&rank_id=week&score=9000000000&name=Ada%20%26%20Bo&level=5");
    body = "?";
    EXPECT_EQ(heardOf(post), "failed: result false");
    status = 500;
    EXPECT_EQ(heardOf(post), "failed: status 500");

    ranks.SetScoreAsync(server.address(), FuncParams_SetScore { "", "week" }, {}, fails());
    ranks.SetScoreAsync("", FuncParams_SetScore { "u1", "week" }, {}, fails());
    ranks.GetRankAsync(server.address(), "no JSON", fails(), fails());
    // Gives a stray request time to arrive; the three sent through heardOf must stay the only
    // ones.
    run(1);
    EXPECT_EQ(server.asked.size(), 3);
}

TEST_F(RankTest, ListsComeInTheirOrder)
{
    const auto get = [&] {
        ranks.GetRankAsync(
            server.address(), FuncParams_GetRank { "u1", "week", 0, 3 },
            [&](const RankData<>& list) {
                heard << list.RankID << (list.MyData ? QString::number(list.MyData->Score) : "no place");
                for (const RankMemberData& member : list.Members)
                    heard << member.UID;
            },
            fails());
    };
    body = R"({"result":"ok","rank":"week","my":{"uid":"u1","score":"9000000000","level":null},"data":[
        {"uid":"c","rank":3,"score":"1"},{"uid":"a","rank":1,"score":"?"},{"uid":"b","rank":2},
        {"uid":"d","rank":3,"score":"2"}]})";
    // Members c and d share rank 3, so the higher score, 2 against 1, puts d first. The unreadable
    // score of a doesn't drop it.
    EXPECT_EQ(heardOf(get), "week; 9000000000; a; b; d; c");
    body = R"({"result":"ok","my":{"rank":"first"},"data":[]})";
    EXPECT_EQ(heardOf(get), "; no place");
    for (const char* bad : { R"({"result":"ok"})", R"({"result":"no","data":[]})", R"({"result":"ok","data":[1]})" }) {
        body = bad;
        EXPECT_EQ(heardOf(get), "failed: parse_json_error") << bad;
    }
    // With parameters given as text, the first callback gets the body unparsed, here the last one
    // that the typed call refused.
    EXPECT_EQ(
        heardOf([&] { ranks.GetRankAsync(server.address(), R"({"uid":"u1"})", fails()); }), "failed: " + QString(body));
}
