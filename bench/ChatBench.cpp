// The chat of a team at 540 x 1080, drawn in software: "scroll" is the longest frame while a finger flings 200 messages
// past, which stays below 8 ms; "first" the same where nobody has seen them yet, "opening" while they come, "news"
// while one more does.
#include "bench/WorstFrame.h"
#include "engine/drawing/Picture.h"
#include "game/teams/chat/MessageManager.h"
#include "tests/game/cards/OpenAlbum.h"
#include "tests/game/teams/Talk.h"
#include <benchmark/benchmark.h>

static double worstFling(double by)
{
    double worst = 0;
    for (int fling = 0; fling < 20; ++fling) {
        PressAt({ 540, 1000 - by / 2 });
        for (int step = 1; step <= 10; ++step) {
            MoveTo({ 540, 1000 - by / 2 + by * step / 10 });
            worst = std::max(worst, worstFrame(1 / 60.));
        }
        ReleaseAt({ 540, 1000 + by / 2 });
        worst = std::max(worst, worstFrame(.5));
    }
    return worst;
}

static void teamChat(benchmark::State& state)
{
    struct Members : OpenAlbum {
        void TestBody() override {}
        MessageManager* Open()
        {
            fromText("ClubRoom { width: 1080; height: 2160 }"); // the room behind the chat is drawn again, too
            return open<MessageManager>("MessageManager");
        }
    } game;
    auto* chat = game.Open();
    chat->setY(600);
    chat->setHeight(900);
    auto talk = Talk::Of(200);
    for (const char* picture : { "2b50", "rays" }) // so that Qt loads its image readers before frames are measured
        pictureOf({ picture, { 20, 20 } });
    worstFrame(.1);
    double opening = 0, first = 0, scroll = 0, news = 0;
    for (auto _ : state) {
        forgetLooks();
        loop().after(0, chat, [&] { chat->InitData(talk.last(12)); }); // as the club house does
        opening = std::max(opening, worstFrame(.5));
        chat->UpdateData(talk);
        first = std::max(first, worstFling(800));
        for (const int by : { -800, 800, -800 })
            scroll = std::max(scroll, worstFling(by));
        talk << Talk::Says(QString::number(1000 + talk.size()), "lily", "One more.");
        chat->UpdateData(talk);
        news = std::max(news, worstFrame(.5));
    }
    state.counters["opening"] = opening;
    state.counters["first"] = first;
    state.counters["scroll"] = scroll;
    state.counters["news"] = news;
}
BENCHMARK(teamChat)->Unit(benchmark::kMillisecond)->Iterations(3);
