#include "app/start/EngineStart.h"
#include "engine/wiring/Single.h"
#include <benchmark/benchmark.h>

int main(int count, char** arguments)
{
    const EngineStart engine(count, arguments, EngineStart::Offscreen);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
    renewSingles(); // the game's window has to go before Qt does
}
