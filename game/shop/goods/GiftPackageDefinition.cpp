#include "game/shop/goods/GiftPackageDefinition.h"
#include "engine/Single.h"

namespace {
struct Table {
    QList<GiftPackageDefinition> rows;
};
}

PayPackDefinition GiftPackageDefinition::Pack() const
{
    return {
        .SaveID = SaveID, .PayIdText = PayIdText, .RewardItems = ItemRewardList + CoinOrGemRewardList, .Cost = Cost
    };
}

void GiftPackageDefinition::Init() {}
const GiftPackageDefinition* GiftPackageDefinition::Find(int) { return nullptr; }
const QList<GiftPackageDefinition>& GiftPackageDefinition::All() { return single<Table>().rows; }
