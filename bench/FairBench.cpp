// The events page at 540 x 1080 with all the stalls that it can have: its worst frames while the menu turns to it,
// while it is flicked through, and at rest.
#include "bench/HomeScreen.h"
#include "game/mainline/orders/TaskGoalsManager.h"

static void eventsPageIsScrolled(benchmark::State& state)
{
    const HomeScreen game("2027-10-25T10:00:00Z");                                           // a festival runs
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 60 } }); // all expeditions are open
    leafThrough(state, game, HVPageView::Events);
}
BENCHMARK(eventsPageIsScrolled)->Unit(benchmark::kMillisecond)->Iterations(3);
