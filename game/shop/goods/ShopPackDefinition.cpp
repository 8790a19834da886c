#include "game/shop/goods/ShopPackDefinition.h"
#include "engine/Single.h"
#include <QMap>

namespace {
struct Table {
    QMap<ShopTag, QList<ShopPackDefinition>> rows;
};
}

bool ShopPackDefinition::Isunlock() const { return true; }
bool ShopPackDefinition::IsClose() const { return false; }

void ShopPackDefinition::Init() {}
const ShopPackDefinition* ShopPackDefinition::Find(const QString&) { return nullptr; }
const QList<ShopPackDefinition>& ShopPackDefinition::Of(ShopTag tag) { return single<Table>().rows[tag]; }
