#include "game/shop/purchase/PayPackDefinition.h"
#include "engine/Single.h"

namespace {
struct Table {
    QList<PayPackDefinition> packs;
};
}

void PayPackDefinition::Init() {}

const QList<PayPackDefinition>& PayPackDefinition::Definitions() { return single<Table>().packs; }

const PayPackDefinition* PayPackDefinition::Find(const QString& saveId)
{
    const auto& packs = Definitions();
    const auto found = std::ranges::find(packs, saveId, &PayPackDefinition::SaveID);
    return found == packs.end() ? nullptr : &*found;
}
