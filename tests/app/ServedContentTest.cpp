#include "sdk/core/config/ServedContent.h"
#include "base/SaveUtils.h"
#include "engine/run/AppPause.h"
#include "engine/run/Random.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/config/ConfigService.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "tests/app/StartTest.h"

// Two things that come from afar: a table, and a value.
struct ServedContentTest : StartTest {
    static Json builtIn() { return Json::parse(catalogue().read("net_config")); }
    static void serve(int version, const char* news)
    {
        Json tables = builtIn();
        tables.set("news", news);
        serve(version, std::move(tables));
    }
    static void serve(int version, Json tables)
    {
        tables.set("version", version);
        SaveUtils::SetLong("net_config_lastversion", version);
        SaveUtils::SetString(QString("net_config_%1").arg(version), QString::fromStdString(tables.write()));
    }
    QString begin() // starts the game, and tells which table and value are in use
    {
        phone().settings.Set("remoteConfig", Json::Object { { "weather", "sunny" } });
        start();
        EXPECT_TRUE(waitFor(film) || isHome());
        const auto news = Quelto::ConfigService::TryGetValue("news");
        return (news ? news->toQString() : "") + ' '
            + Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String("weather");
    }
};

TEST_F(ServedContentTest, IsLeftOutForADayAfterTwoStartsThatFailed)
{
    serve(7, "The bridge burns");
    for (const char* used : { "The bridge burns sunny", "The bridge burns sunny", " ", " " }) {
        EXPECT_EQ(begin(), used);
        kill();
    }
    EXPECT_EQ(begin(), " ");
    click(stage().center());
    ASSERT_TRUE(waitFor(isPlaying));
    run(6);
    restart();
    EXPECT_EQ(begin(), " ") << "it would burn again";
    run(6);
    for (const char* used : { "The bridge burns sunny", " " }) {
        kill();
        setClocks("2026-03-02T10:00:00Z");
        EXPECT_EQ(begin(), used);
    }
}

TEST_F(ServedContentTest, StaysWhereThePlayerHasLeftDuringTheStart)
{
    serve(7, "The bridge is lit");
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(begin(), "The bridge is lit sunny");
        appPause().changed(true);
        run(1 / 60.); // the game has one more frame after the player leaves
        kill();
    }
}

TEST_F(ServedContentTest, IsLeftOutWhereTheStartNeverEndsAndThePlayerLeavesIt)
{
    for (const bool isLeftOut : { false, false, true }) {
        Quelto::ServedContent::Instance().BeginStart();
        EXPECT_EQ(Quelto::ServedContent::Instance().IsLeftOut(), isLeftOut);
        run(90);
        appPause().changed(true);
        restart();
    }
}

// Cells that are lacking, empty, of another kind, or full of what nobody knows.
static Json nonsense(const Json& table)
{
    static const Json odd[] { {}, "", -1, "0", "1;2;3;4", "coins,", "x,-5;;", true, Json::Array { 7 }, "99999999999" };
    Json::Array rows;
    for (const Json& row : table.array()) {
        Json::Object cells;
        for (const auto& [name, value] : row.object())
            if (const int luck = chance().below(100); luck < 96)
                cells.emplace_back(name, value);
            else if (luck < 98)
                cells.emplace_back(name, odd[chance().below(int(std::size(odd)))]);
        rows.emplace_back(std::move(cells));
    }
    return rows;
}

TEST_F(ServedContentTest, NoRowKeepsThePlayerOutOfTheGame)
{
    PlayerData::Instance().curLevelIndex = 60; // nearly every feature is open at this level
    for (int seed = 1; seed <= 4; ++seed) {
        chance().seed(seed);
        const Json whole = builtIn();
        Json tables = whole;
        for (const auto& [name, table] : whole.object())
            if (table.isArray())
                tables.set(name, nonsense(table));
        Json items = tables["MergeObjectConfig"];
        items.add(Json::Object { { "PrefabName", "Alone_1" }, { "Key - Chain", "Alone" }, { "BookType", "1_1" } });
        tables.set("MergeObjectConfig", std::move(items)); // "Alone_1" has no level
        serve(seed + 7, std::move(tables));
        start();
        ASSERT_TRUE(waitFor(film) || isHome()) << seed;
        EXPECT_FALSE(Quelto::ServedContent::Instance().IsLeftOut());
        Quelto::ServedContent::Instance().HasComeUp();
        restart();
    }
}
