#include "app/start/EngineStart.h"
#include "engine/wiring/Single.h"
#include <benchmark/benchmark.h>

int main(int count, char** arguments)
{
    const EngineStart engine(count, arguments, EngineStart::Offscreen);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
    renewSingles(); // its window goes before Qt does
}
