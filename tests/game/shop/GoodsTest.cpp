// What lies on the shop's shelves, from day to day, and what becomes of it when it is bought.
#include "game/shop/goods/ShopSystem.h"
#include "tests/support/Boards.h"

struct Goods : BoardTest {
    static ShopSystem& shop() { return ShopSystem::Instance(); }
};

static std::string told(const QList<ShopPack>& packs)
{
    QString text;
    for (const auto& pack : packs)
        text += QString("%1 %2 x%3 for %4 of %5, %6 a day\n").arg(pack->saveID, pack->rewardItem[0].name).arg(pack->rewardItem[0].num).arg(pack->cost).arg(int(pack->currencyID)).arg(pack->countLimit);
    return text.toStdString();
}

TEST_F(Goods, Smoke)
{
    std::cerr << told(shop().DailyGoods()) << "\n" << told(shop().GetMainLineTaskList()) << "\n" << told(shop().boxPackDataList());
}
