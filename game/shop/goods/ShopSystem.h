// The shop's shelves, and what is sold from them for coins, gems, an advert or nothing. Packs for money lie here, too,
// but Billing sells them.
//
// A new day (midnight, UTC) renews most shelves. Baskets for open orders stay until they are bought or their time is
// over. Its sources: ShopSystem.cpp, ShopSystemShelves.cpp, ShopSystemBags.cpp for baskets, and ShopSystemOffers.cpp.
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

    void InitSystem();          // loads the shelves, or fills new ones
    bool TryRefreshAllData();   // true: a new day has come, and the shelves were renewed
    Signal<> refreshShopAction; // the shelves have changed

    // Takes the price and gives the goods, which fly from `from`. An advert was watched before. False: the pack is sold
    // out, or the player can't pay, and has been told so.
    bool BuyShopItem(ShopTag shelf, const ShopPack& pack, QPointF from);

    // ---- For coins, gems, an advert or nothing
    const QList<ShopPack>& DailyGoods() const;                              // one for each place, others each day
    const QList<ShopPack>& GetMainLineTaskList() const { return m_orders; } // items that open orders lack, and more
    const QList<ShopPack>& boxPackDataList() const { return m_box; }
    const QList<ShopPack>& ShopRandomBagList(); // baskets for open orders, as long as they are on offer
    QList<ShopPack> GetDiscountList();          // goods for the event's board that is played
    void RenewMainLineTaskPack();               // replaces the goods for open orders; the player has paid for that
    void RenewDiscountList(MergeLevelType board);
    void TakeUpNewOrders(); // after a new level: replaces goods that no order wants any more
    bool HasGift() const;   // a pack of today is free, or costs an advert

    // ---- For money. When a pack is delivered, it leaves its list: see app/start/FeaturesShop.cpp
    QList<PayPackDefinition> gemsPayPackDefList() const;  // the cheapest first
    QList<PayPackDefinition> coinsPayPackDefList() const; // the cheapest first
    QList<PayPackDefinition> OfferList() const;           // large packs, which grow with the player
    void RemoveOfferList();                               // removes the one pack that each player can buy only once
    const QList<PayPackDefinition>& CoinsRandomBagList(); // baskets for open orders, as long as they are on offer
    void RemoveCoinsRandomBagList(const PayPackDefinition& pack);
    QList<PayPackDefinition> DungeonBagList() const; // today's packs for the expedition that is played
    void RemoveDungeonBagList(const PayPackDefinition& pack);
    void RefreshPersonalShopData(); // fills up the baskets for open orders; called at the start and after each level

    // ---- For item tips and order cards, which sell from GetMainLineTaskList()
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
    void FillMainLineTaskPack(QList<ShopPack> packs = {}); // `packs` stay, unless they are sold out
    void CountForOrders(const ShopPack& bought);
    void FillDiscountList(MergeLevelType board);
    ShopPack FindForOrder(const QString& item) const;

    QDateTime LastRefresh() const { return SaveUtils::FromTicks(m_lastRefresh); }

    Saved<qint64> m_lastRefresh { "Shop_LastRefreshDate" };
    Shelf<ShopPack> m_daily { "Shop_Daily" }, m_orders { "Shop_MainLineTask" }, m_box { "Shop_Box" };
    Shelf<ShopPack> m_boughtForOrders { "Shop_MainLineTaskBought" }; // bought today: the limit holds if they come back
    Shelf<ShopPack> m_discount { "Shop_Discount" };                  // for all event boards that were played today
    Shelf<ShopPack> m_personal { "ShopRandomBagList" };
    Shelf<PayPackDefinition> m_baskets { "CoinsRandomBagList" };
};
