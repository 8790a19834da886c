/*
 * Keeps a destroyer for each living instance and runs them from the youngest to the oldest.
 */
#include "engine/Single.h"

static std::vector<std::function<void()>> living;

void listSingle(std::function<void()> destroy) { living.push_back(std::move(destroy)); }

void renewSingles()
{
    while (!living.empty()) {
        // Off the list first: destroy() may list new ones, which this loop then takes too.
        const auto destroy = std::move(living.back());
        living.pop_back();
        destroy();
    }
}
