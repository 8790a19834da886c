// The shop's large packs for money, from the small first one to the largest.
#include "base/SaveUtils.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shop/goods/ShopSystem.h"

// The chains of producers whose items are in the packs, up to this level of the main line.
struct Producers {
    // Inclusive: at level 15 the first row still holds, and at 16 the second.
    int toLevel;
    std::array<const char*, 4> chains;
};
// The rows must stay in rising order, since the first one that reaches the player's level is
// taken: level 30 gets the second row, level 31 the third. The last row has to keep INT_MAX, so
// that a row is found for every level. From 241 on, that is the row used.
static constexpr Producers producers[] {
    { 15, { "GardeningToolBox", "CoffeeCup", "Drawer", "Blender" } },
    { 30, { "ToolBox", "GardeningToolBox", "CoffeeCup", "Drawer" } },
    { 45, { "FlowerPot", "ToolBox", "GardeningToolBox", "CoffeeCup" } },
    { 75, { "Tree", "FlowerPot", "ToolBox", "GardeningToolBox" } },
    { 90, { "BroomCabinet", "Tree", "FlowerPot", "ToolBox" } },
    { 105, { "Fishing", "BroomCabinet", "Tree", "FlowerPot" } },
    { 135, { "Cupboard", "Fishing", "BroomCabinet", "Tree" } },
    { 150, { "BroomCabinet", "Fishing", "Cupboard", "Fridge" } },
    { 165, { "Fishing", "Cupboard", "Fridge", "Heating" } },
    { 180, { "Cupboard", "Fridge", "Heating", "SushiCraft" } },
    { 195, { "Fridge", "Heating", "SushiCraft", "Oven" } },
    { 210, { "Heating", "SushiCraft", "Oven", "FoodTruck" } },
    { 225, { "SushiCraft", "Oven", "FoodTruck", "IceMachine" } },
    { 240, { "Oven", "FoodTruck", "IceMachine", "SnackStorage" } },
    { INT_MAX, { "Cupboard", "Fishing", "BroomCabinet", "Tree" } },
};

// The fixed part of an offer is in `pack`. The items that depend on the player's progress are
// added by `OfferList`.
struct Offer {
    PayPackDefinition pack;
    // The numbers go by position with `Producers::chains`, so changing the order of a row's chains
    // also changes which chain gets the higher level. The two small packs leave all four at 0.
    std::array<int, 4> partLevels {}; // the item's level in each of the producers' chains; 0: the pack has none
};

// A pack's picture and colours go by its tag, see UI_Shop_OfferItem.
static const Offer offers[] {
    { { .SaveID = "shopPackage_0",
        .PayIdText = "32",
        .RewardItems = { { "gems", 140 }, { "EnergyChest", 2 }, { "FancyChest_1", 1 }, { "BrownChest_1", 1 },
            { "PiggyBank_1", 2 }, { "RewardChest_1", 2 } },
        .Cost = .99f,
        .sameKind = "Obj/Shop/Packper/Name1",
        .tag = "img_tag7",
        .payType = "HOT",
        .LimitToOne = true } },
    { { .SaveID = "shopPackage_1",
        .PayIdText = "34",
        .RewardItems = { { "gems", 150 }, { "EnergyChest", 3 }, { "FancyChest_1", 1 }, { "BrownChest_1", 1 },
            { "PiggyBank_1", 3 }, { "RewardChest_1", 2 } },
        .Cost = 1.99f,
        .sameKind = "Obj/Shop/Packper/Name2",
        .tag = "img_tag2" } },
    { { .SaveID = "shopPackage_2",
          .PayIdText = "33",
          .RewardItems = { { "gems", 570 }, { "Energy", 200 }, { "FancyChest_2", 1 }, { "BrownChest_2", 1 } },
          .Cost = 9.99f,
          .sameKind = "Obj/Shop/Packper/Name3",
          .tag = "img_tag3" },
        { 5, 5, 5, 6 } },
    { { .SaveID = "shopPackage_3",
          .PayIdText = "35",
          .RewardItems = { { "gems", 1250 }, { "Energy", 400 }, { "FancyChest_2", 2 }, { "BrownChest_2", 2 } },
          .Cost = 19.99f,
          .sameKind = "Obj/Shop/Packper/Name4",
          .tag = "img_tag4",
          .payType = "POP" },
        { 6, 6, 6, 7 } },
    { { .SaveID = "shopPackage_4",
          .PayIdText = "36",
          .RewardItems = { { "gems", 1900 }, { "Energy", 600 }, { "FancyChest_2", 3 }, { "BrownChest_2", 3 } },
          .Cost = 29.99f,
          .sameKind = "Obj/Shop/Packper/Name5",
          .tag = "img_tag5" },
        { 7, 6, 6, 7 } },
    { { .SaveID = "shopPackage_5",
          .PayIdText = "37",
          .RewardItems
          = { { "gems", 4000 }, { "Energy", 900 }, { "FancyChest_3", 2 }, { "BrownChest_3", 2 }, { "Coins", 3000 } },
          .Cost = 69.99f,
          .sameKind = "Obj/Shop/Packper/Name6",
          .tag = "img_tag6" },
        { 8, 7, 7, 8 } },
    { { .SaveID = "shopPackage_6",
          .PayIdText = "38",
          .RewardItems
          = { { "gems", 7500 }, { "Energy", 1250 }, { "FancyChest_3", 3 }, { "BrownChest_3", 3 }, { "Coins", 9900 } },
          .Cost = 99.99f,
          .sameKind = "Obj/Shop/Packper/Name7",
          .tag = "img_tag1",
          .payType = "BEST" },
        { 8, 8, 8, 9 } },
};

static const char* const hadLimited = "BuyLimitGift"; // the save key

QList<PayPackDefinition> ShopSystem::OfferList() const
{
    const int level = TaskGoalsManager::Instance().curLevelIndex();
    // The result is dereferenced without a check, which holds only because the last row fits any
    // level.
    const auto& chains = std::ranges::find_if(producers, [&](auto& one) { return level <= one.toLevel; })->chains;
    QList<PayPackDefinition> list;
    for (const Offer& offer : offers) {
        // The pack is copied, and the items are added to the copy; the table itself stays as it is
        // for the next call. At level 20, shopPackage_2 with 5, 5, 5, 6 gets ToolBox_5,
        // GardeningToolBox_5, CoffeeCup_5 and Drawer_6, one of each, after its four fixed rewards.
        list << offer.pack;
        for (size_t i = 0; i < chains.size(); ++i)
            if (offer.partLevels[i])
                list.last().RewardItems << MergeRewardItem { QString("%1_%2").arg(chains[i]).arg(offer.partLevels[i]),
                    1 };
    }
    // Once the limited pack is bought, the list begins with shopPackage_1 and shopPackage_2, which
    // is already a small pack and a larger one. Before that it would begin with two small ones, so
    // the swap makes it 0, 2, 1, 3 and so on.
    if (SaveUtils::GetBool(hadLimited))
        list.removeIf([](auto& offer) { return offer.LimitToOne; });
    else
        list.swapItemsAt(1, 2); // so that a small pack and a larger one stand first
    return list;
}

void ShopSystem::RemoveOfferList()
{
    // One flag stands for all offers with `LimitToOne`. There is one such offer now; a second
    // would vanish together with it. The flag is set before the refresh, so that a list built in
    // answer to it no longer has the pack.
    SaveUtils::SetBool(hadLimited, true);
    refreshShopAction();
}
