#include "game/shop/purchase/PayPackDefinition.h"
#include "base/GameConfig.h"
#include "engine/wiring/Single.h"
#include "game/items/RewardText.h"

namespace {
struct Table {
    QList<PayPackDefinition> packs;
};
}

void PayPackDefinition::Init()
{
    auto& packs = single<Table>().packs;
    packs.clear();
    for (const TableRow row : GameConfig::GetTable("MergeShopPayConfig")) {
        if (!row.Has("AppleID")) // sold in no store
            continue;
        PayPackDefinition pack { row.Text("Save ID"), row.Text(PayIdColumn) };
        if (Find(pack.SaveID)) {
            GameConfig::ReportRepeatedKey("MergeShopPayConfig", pack.SaveID);
            continue;
        }
        pack.RewardItems = RewardText::ParseList(row.Text("Default Reward"));
        row.Read("Cost", pack.Cost);
        pack.iconPrefab = row.Text("Icon Prefab");
        packs << pack;
    }
}

const QList<PayPackDefinition>& PayPackDefinition::Definitions() { return single<Table>().packs; }

const PayPackDefinition* PayPackDefinition::Find(const QString& saveId)
{
    const auto& packs = Definitions();
    const auto found = std::ranges::find(packs, saveId, &PayPackDefinition::SaveID);
    return found == packs.end() ? nullptr : &*found;
}
