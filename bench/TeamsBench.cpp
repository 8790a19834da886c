// What a call to the teams' server takes where 300 teams with 200 messages each are in the cloud. The phone waits for
// it, and so does everybody else who plays there.
#include "native/Records.h"
#include "native/TeamStore.h"
#include "tests/native/PhoneTest.h"
#include <benchmark/benchmark.h>

static void teamsAnswer(benchmark::State& state)
{
    struct Phone : PhoneTest {
        void TestBody() override {}
        using PhoneTest::answersTo;
        using PhoneTest::call;
        using PhoneTest::phone;
        using PhoneTest::set;
    } game;
    game.set("town", "alive");
    game.answersTo("signIn");
    CloudStore& cloud = game.phone->cloud;
    cloud.Together([&] {
        TeamStore teams(cloud, clocks().server.now() - 7 * 86'400'000);
        Json messages = Json::Object();
        for (int i = 0; i < 200; ++i) {
            const auto id = std::to_string(teams.now + i * 3'000'000);
            messages.set(id, Json::Object { { "_id", id }, { "uid", "0" }, { "type", "helps" }, { "need_helps", 5 } });
        }
        for (int i = 0; i < 300; ++i) {
            const QString id = QString::number(i);
            teams.PutPlayer(Json::Object { { "uid", id }, { "score", 20 } });
            teams.Found(Json::Object { { "league_id", id }, { "count", 50 } }, id);
            cloud.Set("chats", TeamStore::KeyOfChat(id), messages);
        }
    });
    const auto ask = [&] { game.call("cloudfunction", { "league-request", "{}" }); };
    ask(); // the first call builds the town's own teams
    for (auto _ : state)
        ask();
}
BENCHMARK(teamsAnswer)->Unit(benchmark::kMillisecond);
