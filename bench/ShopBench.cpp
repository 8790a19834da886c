// The shop at 540 x 1080: what it costs to come, new or kept, and its worst frame while it is scrolled from end to end.
#include "bench/HomeScreen.h"
#include "game/shell/wallet/InternalShopData.h"

static void shopIsScrolled(benchmark::State& state)
{
    const HomeScreen game;
    leafThrough(state, game, HVPageView::Shop);
}
BENCHMARK(shopIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);

// All of it in front of the home page: the time that the program needs until it begins to move, and its longest frame.
static void shopOpens(benchmark::State& state)
{
    const HomeScreen game;
    game.ComeToRest();
    double opening = 0, closing = 0;
    const auto seconds = [](auto since) { return double(std::clock() - since) / CLOCKS_PER_SEC; };
    for (auto _ : state) {
        double made = 0;
        for (int frame = 0; frame < 4; ++frame) {
            const auto before = std::clock();
            if (frame == 0)
                UISystem::Instance().ShowUI(InternalShopData(CurrencyID::Gems));
            loop().tick(1 / 60.);
            made += seconds(before);
            DrawFrame();
            opening = std::max(opening, 1000 * seconds(before));
        }
        state.SetIterationTime(made);
        opening = std::max(opening, worstFrame(1));
        auto* shop = UISystem::Instance().TryGetUIOnlyOpen("UI_InternalShop");
        shop->NeedCycle = state.range(0);
        closing = std::max(closing, worstClosing(shop));
    }
    state.counters["opening"] = opening;
    state.counters["closing"] = closing;
}
BENCHMARK(shopOpens)->ArgName("kept")->Arg(0)->Arg(1)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);
