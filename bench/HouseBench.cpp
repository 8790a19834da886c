// The house of a festival at 540 x 1080: the longest frame while it comes, while one looks up and down its floors,
// while a window flies open, and while it goes.
#include "bench/HomeScreen.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/festival/FestivalRewardItem.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"
#include "game/seasons/festival/UIPanel_FestivalRedeem.h"

// Gives the festival a saved score with nothing claimed yet, then in each round opens its panel,
// flicks through it, claims a free reward if one is offered, and closes it by the cross. Clock,
// saved data and InitSystem come in this order, and before ComeToRest, so that panels they may
// bring are closed before anything is measured.
static void houseIsScrolled(benchmark::State& state)
{
    const HomeScreen game;
    constexpr auto board = MergeLevelType::halloween;
    Game::setClocks("2027-10-25T10:00:00Z");
    FestivalSystem::Instance().SetSaveDataFromFirestore(Json::parse(
        R"({"halloween":{"score":300,"gemBuy":false,"taskIds":["1_1_1"],"claimIndexs":[],"gemClaimIndexs":[]}})"));
    FestivalSystem::Instance().InitSystem();
    game.ComeToRest();
    double opening = 0, flick = 0, claim = 0, closing = 0;
    for (auto _ : state) {
        UISystem::Instance().ShowUI(UIPanelData_FestivalRedeem(board));
        opening = std::max(opening, worstFrame(3));
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_FestivalRedeem>("UIPanel_FestivalRedeem");
        flick = std::max(flick, worstFlicks(1700, 900, 5));
        // Only the first floor with a visible button is claimed in a round; if there is none,
        // claim keeps its earlier value, or 0.
        for (auto* floor : panel->scrollView->cells<FestivalRewardItem>())
            if (floor->free->btn_Claim->isVisible()) {
                // Called directly, so it does not matter where the button stands after the flicks.
                floor->free->onClick();
                claim = std::max(claim, worstFrame(2));
                break;
            }
        closing = std::max(closing, worstClosing(panel));
    }
    state.counters["opening"] = opening;
    state.counters["flick"] = flick;
    state.counters["claim"] = claim;
    state.counters["closing"] = closing;
}
BENCHMARK(houseIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);
