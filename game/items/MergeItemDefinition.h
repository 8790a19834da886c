// Everything that can lie on a board: one row of the table "MergeObjectConfig" for each, which the build makes from
// content/items.json. The rows never change after the start.
//
//   if (const auto* item = MergeItemDefinition::Find("Blender_4"))
//       sell(item->SellValue);
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QMap>
#include <QMetaType>
#include <QStringList>

class MergeItemChain;
class TableRow;

class MergeItemDefinition {
    Q_GADGET
public:
    enum MergeItemCategoryType {
        simple,
        container,       // a producer: taps draw from its pool, for energy
        consumable,      // a tap gives its reward: coins, energy, …
        finiteContainer, // a chest: gives what is in it, and is gone
        boxed,
        opened,
        produced, // a producer that works by itself
        wake,
        dualSkills,  // a producer that works by itself, and by taps too
        modelSwitch, // a producer with two pools that take turns
        booster,
        timeBoster, // lets waiting times pass at once
        taskBox,
        universal, // merges with anything
        splitUp,   // makes two smaller ones of an item
        used,
        clean,
        swallowC, // works once it has eaten other items
        swallowZ,
        swallowT,
        swallowF,
        cardpack,
        bag,
        nocdbuff = 101 // producers need no rest for a while
    };
    Q_ENUM(MergeItemCategoryType)
    enum class MergeItemWindowType {
        universal,
        count,
        output,
        special,
        rare,
        showBG,
        description
    }; // which panel the info button opens: see ItemTips.cpp
    Q_ENUM(MergeItemWindowType)

    static void LoadDefinition();
    static const MergeItemDefinition* Find(const QString& prefabName);                   // null: no such item
    static const QList<const MergeItemDefinition*>& All();                               // in the table's order
    static QList<const MergeItemDefinition*> OfCategory(MergeItemCategoryType category); // rows that name `category`

    int ItemId = 0;
    QString PrefabName; // the item's key, which names its template, its picture, and the item as a reward
    MergeItemCategoryType CategoryType = simple;
    MergeItemWindowType WindowType = MergeItemWindowType::universal;
    int Level = 0;
    int RarityType = 0; // stars
    int Hierarchy = 0;  // items with a higher number are drawn above others
    bool CanSelect = false, CanMove = false, CanMerge = false;

    int PriceCoins = 0, PriceGems = 0;                              // what the shop asks for it
    int SellValue = 0;                                              // in coins
    int BubbleUnlockCost = 0, UnLockCost = 0, FinishChargeCost = 0; // in gems

    // What comes of merging two of this item.
    QString MergeOutputPrefab; // empty: this item is the last one of its chain
    Rewards fixedSpawnList;    // what comes in addition
    float BubbleEqul = 0;      // percent: the chance that a bubble with a copy comes, too
    int DieTime = 0;           // seconds until that bubble bursts
    QString BubbleDieOutputPrefab;

    // What producers, chests and eaters give, and how often.
    bool NeedEnergy = false;
    QString PondId; // what the producer gives: a pool of the LootTable, or one item
    QString autoSpawnPrefab;
    int CanSpawnCountByOneCharge = 0, CanSpawnCountByOneCharge_Auto = 0;
    int TotalChargeCount = 0, TotalChargeCount_Auto = 0;
    int ChargeLoopCDSecond = 0, ChargeLoopCDSecond_Auto = 0;
    int BoxOpenTime = 0;
    QString DieCreatePrefab; // what is left on the board when the producer is used up
    QString ModelSwitchPondID1, ModelSwitchPondID2;
    int ModelSwitchSpawnCount1 = 0, ModelSwitchSpawnCount2 = 0, ModelSwitchCDTime = 0;
    QStringList swallowPondIdList; // what an eater wants
    QList<int> swallowCountList;   // how many of each it wants
    // A task box's pools by the highest level of the main line that gets them: lowerBound(level) finds the right one.
    QMap<int, QString> taskBoxPondDict;
    int BuffSeconds = 0, SpeedUpSenconds = 0;
    MergeRewardItem Strength; // what a consumable gives
    bool NeedShowChargeIcon = false, NeedShowParticle = false, NeedShowSpawnEffect = false, NeedShowSwallowIcon = false;

    // What other features want to know of the item.
    int ContainerChainLevel = 0; // the main line's level from which it may come as a random producer; 0: never
    int OutputChainLevel = 0;
    int BatterPassExp = 0;
    int TopStoreLevel = 0; // the main line's level from which the top store has it; below 1: never
    bool NeedJoinCollection = false;
    MergeRewardItem BookUnlockReward;
    QString bookType;
    bool isOfEvent = false; // true: only the boards of an event have a use for it
    QString SameKind;
    int ShopRandomBagID = 0, GemsRandomBagID = 0, CoinsRandomBagID = 0;
    QStringList originList; // the producers that give this item

    QString locKey_Name, locKey_Description, locKey_Chain, KeyGiftName, locKey_Output;

    int ChainPosition = -1; // from 1; -1 without a chain
    const MergeItemChain* ChainObj = nullptr;

    bool IsForBoards() const { return ItemId < 900000; } // rows from 900000 on only give a reward its picture
    bool HasChain() const { return !locKey_Chain.isEmpty(); }
    const QString& ChainID() const { return locKey_Chain; }
    bool IsMaxLevel() const { return MergeOutputPrefab.isEmpty(); }
    bool IsBestOfItsKind() const { return IsMaxLevel() && ChainPosition > 1; } // not where it is alone in its chain
    bool IsSpawnPrefabWithDie() const { return !DieCreatePrefab.isEmpty(); }
    bool CanUseDoubleEnergy() const { return CategoryType == container; }
    bool IsEater() const { return CategoryType == swallowC || CategoryType == swallowZ || CategoryType == swallowF; }
    // True: an item of category splitUp or universal may be used on this one.
    bool IsCanUseSplitUpAndUniversal() const;

    QString GetTranslatedItemName() const;
    QString GetTranslatedItemDesc() const;
    QString GetTranslatedChainName() const;

private:
    void LoadBaseData(const TableRow& row);
    void LoadProducing(const TableRow& row);
    void LoadForFeatures(const TableRow& row);
    void Read(const TableRow& row, const char* column, std::initializer_list<int*> fields) const;
};
