// The track of a season at 540 x 1080: the longest frame while it comes, while one leafs through it, while a gift is
// claimed, and while it goes.
#include "bench/HomeScreen.h"
#include "game/seasons/boards/BranchSystem.h"
#include "game/seasons/branch/BranchRedeemCell.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/seasons/branch/UIPanel_BranchRedeem.h"

static void trackIsScrolled(benchmark::State& state)
{
    const HomeScreen game;
    auto& season = BranchSystem::Instance();
    const auto board = season.Board();
    // Adds as much score as the key of the fifth step, so that there are gifts to claim. It
    // happens before ComeToRest, to keep its effects out of the measured frames.
    season.AddScore(board, season.Track(board).steps[4].key);
    game.ComeToRest();
    double opening = 0, flick = 0, claim = 0, closing = 0;
    for (auto _ : state) {
        UISystem::Instance().ShowUI(UIPanelData_BranchRedeem(board));
        // Two seconds are 120 frames. Like the other figures, this keeps the worst of all rounds,
        // not an average.
        opening = std::max(opening, worstFrame(2));
        auto* panel = UISystem::Instance().TryGetUIOnlyOpen<UIPanel_BranchRedeem>("UIPanel_BranchRedeem");
        flick = std::max(flick, worstFlicks(1700, 900, 5));
        // Claims one gift a round, the first whose button shows, and leaves the loop at once. If
        // no button ever shows, "claim" stays 0.
        for (auto* step : panel->scrollController->cells<BranchRedeemCell>())
            if (step->btnClaim->isVisible()) {
                step->btnClaim->onClick();
                claim = std::max(claim, worstFrame(1));
                break;
            }
        // Closing ends the round, so that the next ShowUI opens the panel afresh.
        closing = std::max(closing, worstClosing(panel));
    }
    state.counters["opening"] = opening;
    state.counters["flick"] = flick;
    state.counters["claim"] = claim;
    state.counters["closing"] = closing;
}
BENCHMARK(trackIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);
