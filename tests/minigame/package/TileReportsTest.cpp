// What the tile game tells others, and asks them.
#include "minigame/package/reports/GameNetManager.h"
#include "minigame/package/reports/TrackEventManager.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"

struct TileReportsTest : GameTest {};

TEST_F(TileReportsTest, AnEventsTextsAreFilledIn)
{
    const struct {
        const char* event;
        QStringList values;
        QString category, content;
    } cases[] {
        { R"("mCategoryStr_": "won", "mContentStr_": "all {0}")", { "1" }, "won", "all {0}" },
        { R"("mCategoryStr_": "{1} {0}", "mCategoryParametersList_": [FILL, FILL],
             "mContentStr_": "{0}, {0}", "mContentParametersList_": [FILL])",
            { "1", "{0}", "3" }, "{0} 1", "3, 3" },
        { R"("mCategoryStr_": "{0}{1}{2}", "mCategoryParametersList_": [BIND, {}, FILL])", { "1" }, "five1", "" },
        // A name that nobody registered takes no place, nor does an empty text take values.
        { R"("mCategoryStr_": "{0}|{1}", "mCategoryParametersList_": [{ "mCodeBindName_": "?" }, FILL])", { "1" }, "1|",
            "" },
        { R"("mCategoryParametersList_": [FILL], "mContentStr_": "{0}", "mContentParametersList_": [FILL])", { "1" },
            "", "1" },
        { R"("mContentStr_": "{10}", "mContentParametersList_":
             [FILL, FILL, FILL, FILL, FILL, FILL, FILL, FILL, FILL, FILL, BIND])",
            {}, "", "five" },
    };
    Match::TrackEventManager tracker;
    tracker.RegisterBindParameterCallBack("lives", [] { return "five"; });
    for (const auto& [event, values, category, content] : cases) {
        QByteArray text = event;
        text.replace("FILL", R"({ "mCodeFillName_": "level" })").replace("BIND", R"({ "mCodeBindName_": "lives" })");
        QStringList told;
        tracker.Init([&told](const QString& category, const QString& content) { told << category << content; },
            Json::parse(R"({ "mDatas_": [{ )" + text + "}] }"));
        for (const int index : { -1, 0, 1 }) // there is only one event
            tracker.TrackEvent(index, values);
        EXPECT_EQ(told, QStringList({ category, content })) << event;
    }
    EXPECT_TRUE(tracker.UnRegisterBindParameterCallBack("lives"));
    EXPECT_FALSE(tracker.UnRegisterBindParameterCallBack("lives"));
    EXPECT_FALSE(Match::TrackEventManager::GetData()["mDatas_"].array().empty());
}

TEST_F(TileReportsTest, TheDateIsAskedForUntilItComes)
{
    WebServer server;
    server.answer = [&](const WebServer::Asked&) -> WebServer::Answer {
        return { server.asked.size() < 3 ? 500 : 200, "Monday" };
    };
    auto& date = Match::GameNetManager::Instance();
    date.mURL_ = server.address("/date");
    QStringList got;
    const auto ask = [&](int times) {
        date.GetServerTimeSpan([&](const QString& answer) { got << answer; }, [&] { got << "none"; }, times, 5);
        EXPECT_TRUE(waitFor([&] { return !got.isEmpty(); }));
        return std::exchange(got, {}).join(' ');
    };
    EXPECT_EQ(ask(0), "none");
    EXPECT_EQ(server.asked.size(), 0);
    EXPECT_EQ(ask(2), "none");
    EXPECT_EQ(server.asked.size(), 2);
    EXPECT_EQ(ask(2), "Monday");
    date.mURL_.clear();
    EXPECT_EQ(ask(2), "none");
}
