// The album at 540 x 1080, drawn in software: "swipe" is the longest frame while a page follows the finger and comes to
// rest, which stays below 8 ms; "first" the same where nobody has seen the pages yet, "opening" while the album comes.
#include "bench/WorstFrame.h"
#include "engine/drawing/Picture.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "tests/game/cards/OpenAlbum.h"
#include <benchmark/benchmark.h>

static double worstSwipe(double by, double seconds)
{
    double worst = 0;
    PressAt({ 540, 900 });
    for (int step = 1; step <= 20; ++step) {
        MoveTo({ 540 + by * step / 20, 900 });
        worst = std::max(worst, worstFrame(1 / 60.));
    }
    ReleaseAt({ 540 + by, 900 });
    return std::max(worst, worstFrame(seconds));
}

namespace {
struct FullAlbum : OpenAlbum { // all but the first card of each page
    FullAlbum()
    {
        for (const auto* group : album().Groups()) {
            for (const auto* card : group->cardList)
                if (card != group->cardList.first())
                    album().AddCardByNameAndCount(card->cardName, 1 + card->rarity % 3);
            album().TrySetCardNotNew(group->groupName);
        }
        UISystem::Instance().HideAllUI();
        worstFrame(1);
    }
    void TestBody() override {}
};
}

static void albumPages(benchmark::State& state)
{
    const FullAlbum game;
    double opening = 0, first = 0, swipe = 0;
    for (auto _ : state) {
        forgetLooks();
        UISystem::Instance().ShowUI(UIPanel_CollectCardData_Vorl("Season1_Town"));
        opening = std::max(opening, worstFrame(3));
        for (int page = 1; page < 6; ++page)
            first = std::max(first, worstSwipe(-600, .6));
        for (const double by : { 600, 600, 600, 600, 600, -600, -600 })
            swipe = std::max(swipe, worstSwipe(by, 1.5));
        UISystem::Instance().HideUI("UIPanel_CollectCard");
        worstFrame(1);
    }
    state.counters["opening"] = opening;
    state.counters["first"] = first;
    state.counters["swipe"] = swipe;
}
BENCHMARK(albumPages)->Unit(benchmark::kMillisecond)->Iterations(3);
