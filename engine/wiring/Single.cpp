#include "engine/wiring/Single.h"

static std::vector<std::function<void()>> first, others;

void listSingle(std::function<void()> destroy, bool isFirst)
{
    (isFirst ? first : others).push_back(std::move(destroy));
}

static int renewed = 0;
int renewals() { return renewed; }

void renewSingles()
{
    while (!first.empty() || !others.empty()) { // one that goes may ask for another that has gone
        auto& from = first.empty() ? others : first;
        const auto destroy = std::move(from.back());
        from.pop_back();
        destroy();
    }
    ++renewed;
}
