// The shop's shelves, and what is sold from them for coins, gems, an advert or nothing. What costs money is on the shelves
// too, but is bought from Billing.
//
// A new day (midnight, UTC) renews most of them. What comes of the open orders stays until it has been bought or its time
// is over. Its rules stand in files of their own: ShopSystemShelves, ShopSystemBags, ShopSystemOffers.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/shell/tips/ItemShop.h"
#include "game/shop/goods/Shelf.h"
#include "game/shop/goods/ShopPackData.h"
#include "game/shop/goods/ShopPackDefinition.h"
#include "game/shop/purchase/PayPackDefinition.h"

class ShopSystem : public ItemShop {
public:
    static ShopSystem& Instance();

    void InitSystem();          // the shelves as they were saved, or new ones
    bool TryRefreshAllData();   // true: a new day has come, and they were renewed
    Signal<> refreshShopAction; // the shelves have changed

    // Takes the price and gives the goods, which fly from there. False: it is sold out, or the player can't pay it, and has
    // been told. An advert has been watched by then.
    bool BuyShopItem(ShopTag shelf, const ShopPack& pack, QPointF from);

    // ---- For coins, gems, an advert or nothing
    const QList<ShopPack>& DailyGoods() const;                              // others each day, one for each place
    const QList<ShopPack>& GetMainLineTaskList() const { return m_orders; } // what open orders lack, and more
    const QList<ShopPack>& boxPackDataList() const { return m_box; }
    const QList<ShopPack>& ShopRandomBagList(); // baskets for the open orders, while they are on offer
    QList<ShopPack> GetDiscountList();          // goods for the board that is played
    void RenewMainLineTaskPack();               // the player has paid for other ones
    void RenewDiscountList(MergeLevelType board);
    void TakeUpNewOrders();                     // a new level: their goods come in place of what no order wants now
    bool HasGift() const;                       // something of today can be had for nothing, or an advert

    // ---- For money. What is bought from a list leaves it when it is delivered, see app/start/FeaturesShop.cpp
    QList<PayPackDefinition> gemsPayPackDefList() const;  // the cheapest first
    QList<PayPackDefinition> coinsPayPackDefList() const; // these, too
    QList<PayPackDefinition> OfferList() const;           // large packs, which grow with the player
    void RemoveOfferList();                               // the one that each player can have once
    const QList<PayPackDefinition>& CoinsRandomBagList(); // baskets for the open orders, while they are on offer
    void RemoveCoinsRandomBagList(const PayPackDefinition& pack);
    QList<PayPackDefinition> DungeonBagList() const; // today's for the dungeon that is played
    void RemoveDungeonBagList(const PayPackDefinition& pack);
    void RefreshPersonalShopData(); // at the start and after each level: baskets for the new orders

    // ---- For item tips and order cards: the first six of what open orders lack
    bool ChickItemCanBuy(const QString& item) const override;
    int GetItemPrice(const QString& item) const override;
    void BuyShopItem(const QString& item, QPointF from, std::function<void(bool bought)> answer) override;

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void FillEmptyShelves();
    void RefreshTodayDailyPack();
    void RefreshTodayBoxPack();
    void ReplaceBoxPack(const ShopPack& sold);
    QList<ShopPack> GoodsForOrders(const QList<ShopPack>& others) const;
    void FillMainLineTaskPack(QList<ShopPack> packs = {}); // these stay, unless they are sold out
    void CountForOrders(const ShopPack& bought);
    void FillDiscountList(MergeLevelType board);
    ShopPack FindForOrder(const QString& item) const;

    QDateTime LastRefresh() const { return SaveUtils::FromTicks(m_lastRefresh); }

    Saved<qint64> m_lastRefresh { "Shop_LastRefreshDate" };
    Shelf<ShopPack> m_daily { "Shop_Daily" }, m_orders { "Shop_MainLineTask" }, m_box { "Shop_Box" };
    Shelf<ShopPack> m_boughtForOrders { "Shop_MainLineTaskBought" }; // today: their limit holds when they come back
    Shelf<ShopPack> m_discount { "Shop_Discount" };                  // for all boards that have been played today
    Shelf<ShopPack> m_personal { "ShopRandomBagList" };
    Shelf<PayPackDefinition> m_baskets { "CoinsRandomBagList" };
};
