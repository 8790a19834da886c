// What lies on the shop's shelves, and how it is bought by touch.
#include "base/PlayGameTimeManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/shelves/UI_Shop_GemsOrCoins.h"
#include "tests/support/Boards.h"

struct Shelves : BoardTest {
    UI_Shop_NormalItem* cell(int place)
    {
        auto* cell = open<UI_Shop_NormalItem>("UI_Shop_NormalItem");
        cell->setPosition({ 20. + place % 3 * 352, 300. + place / 3 * 390 });
        return cell;
    }
    static ShopPack pack(const MergeRewardItem& reward, CurrencyID currency, int cost = 0, int limit = 0)
    {
        return std::make_shared<ShopPackData>(ShopPackData { .saveID = reward.name,
            .rewardItem = { reward },
            .countLimit = limit,
            .cost = cost,
            .currencyID = currency });
    }
};

TEST_F(Shelves, ACellShowsWhatItSells)
{
    fromText("UiBackdrop { width: 1080; height: 2160; color: UiPalette.sand; foot: UiPalette.sandFoot }");
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
    int at = 0;
    const auto show = [&](const auto& what) {
        cell(at)->SetItemInfo(what, [](QPointF) {});
        return at++;
    };
    show(pack({ "Tulip_5", 1 }, CurrencyID::Free, 0, 1));
    show(pack({ "Desserts_4", 1 }, CurrencyID::Coins, 1350, 2));
    show(pack({ "EnergyChest", 1 }, CurrencyID::AD, 0, 3));
    auto sold = pack({ "Blender_4", 3 }, CurrencyID::Gems, 8, 1);
    sold->todayBuyCount = 1;
    show(sold);
    show(PayPackDefinition { .SaveID = "Gems1", .PayIdText = "1", .RewardItems = { { "gems", 60 } }, .Cost = .99f });
    show(PayPackDefinition { .SaveID = "Coins1",
        .PayIdText = "7",
        .RewardItems = { { "coins", 14000 }, { "Season_Pack3", 2 } },
        .Cost = 4.99f });
    auto basket = pack({ "Tulip_5", 1 }, CurrencyID::Gems, 40, 1);
    basket->rewardItem << MergeRewardItem { "energy", 20 } << MergeRewardItem { "Needle", 2 };
    basket->refreshTime = TimeManager::ServerUtcNow().addSecs(7200).toSecsSinceEpoch();
    show(basket);
    run(1);
    picture("shop_cells");
}

TEST_F(Shelves, StandBelowEachOther)
{
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
    auto* page = fromText("UiBackdrop { width: 1080; height: 4320; color: UiPalette.sand; foot: UiPalette.sandFoot\n"
                          "Column { objectName: 'column'; x: 20; y: 30; spacing: 34 } }");
    auto* column = findItem(page, "column");
    for (const char* name : { "UI_Shop_Daily", "UI_Shop_MainLineTask", "UI_Shop_Personal", "UI_Shop_Packages",
             "UI_Shop_GemsOrCoins", "UI_Shop_GemsOrCoins", "UI_Shop_Dungeon", "UI_Shop_Discount" }) {
        auto* shelf = qobject_cast<ShopShelf*>(catalogue().make(name, column));
        if (auto* money = qobject_cast<UI_Shop_GemsOrCoins*>(shelf))
            money->isForCoins = column->childItems().size() == 6;
        shelf->setVisible(shelf->RefreshUIData());
    }
    run(1);
    picture("shop_shelves");
    page->setY(-1900);
    picture("shop_shelves_below");
}
