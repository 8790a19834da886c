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
        finiteContainer, // a chest: gives what it holds and is gone
        boxed,
        opened,
        produced, // a producer that works by itself
        wake,
        dualSkills,  // a producer that does both
        modelSwitch, // a producer with two pools that take turns
        booster,
        timeBoster, // lets waiting times pass at once
        taskBox,
        universal, // merges with anything
        splitUp,   // makes two smaller ones of an item
        used,
        clean,
        swallowC, // works once it has eaten what it wants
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
    }; // of its info button
    Q_ENUM(MergeItemWindowType)

    static void LoadDefinition();
    static const MergeItemDefinition* Find(const QString& prefabName);                   // null: there is none
    static const QList<const MergeItemDefinition*>& All();                               // in the table's order
    static QList<const MergeItemDefinition*> OfCategory(MergeItemCategoryType category); // those that name it

    int ItemId = 0;
    QString PrefabName; // its key: of its template, its picture, as a reward
    MergeItemCategoryType CategoryType = simple;
    MergeItemWindowType WindowType = MergeItemWindowType::universal;
    int Level = 0;
    int RarityType = 0; // stars
    int Hierarchy = 0;  // the higher one is drawn above
    bool CanSelect = false, CanMove = false, CanMerge = false;

    int PriceCoins = 0, PriceGems = 0;                              // in the shop
    int SellValue = 0;                                              // in coins
    int BubbleUnlockCost = 0, UnLockCost = 0, FinishChargeCost = 0; // in gems

    // Merging two of them.
    QString MergeOutputPrefab; // empty: the last one of its chain
    Rewards fixedSpawnList;    // comes in addition
    float BubbleEqul = 0;      // the chance of a bubble with a copy, in percent
    int DieTime = 0;           // of that bubble, in seconds
    QString BubbleDieOutputPrefab;

    // Producing.
    bool NeedEnergy = false;
    QString PondId; // what it draws from: a loot table or an item
    QString autoSpawnPrefab;
    int CanSpawnCountByOneCharge = 0, CanSpawnCountByOneCharge_Auto = 0;
    int TotalChargeCount = 0, TotalChargeCount_Auto = 0;
    int ChargeLoopCDSecond = 0, ChargeLoopCDSecond_Auto = 0;
    int BoxOpenTime = 0;
    QString DieCreatePrefab; // what is left of it
    QString ModelSwitchPondID1, ModelSwitchPondID2;
    int ModelSwitchSpawnCount1 = 0, ModelSwitchSpawnCount2 = 0, ModelSwitchCDTime = 0;
    QStringList swallowPondIdList;      // what it eats
    QList<int> swallowCountList;        // and how many of each
    QMap<int, QString> taskBoxPondDict; // by the main line's level up to which it holds: lowerBound(level) finds it
    int BuffSeconds = 0, SpeedUpSenconds = 0;
    MergeRewardItem Strength; // what a consumable gives
    bool NeedShowChargeIcon = false, NeedShowParticle = false, NeedShowSpawnEffect = false, NeedShowSwallowIcon = false;

    // For other features.
    int ContainerChainLevel = 0; // the main line's level from which it may be a random producer reward; 0: never
    int OutputChainLevel = 0;
    int BatterPassExp = 0;
    int TopStoreLevel = 0; // the main line's level from which the top store takes it; below 1: never
    bool NeedJoinCollection = false;
    MergeRewardItem BookUnlockReward;
    QString bookType;
    bool isOfEvent = false; // only its boards have a use for it
    QString SameKind;
    int ShopRandomBagID = 0, GemsRandomBagID = 0, CoinsRandomBagID = 0;
    QStringList originList; // the producers that give it

    QString locKey_Name, locKey_Description, locKey_Chain, KeyGiftName, locKey_Output;

    int ChainPosition = -1; // from 1; -1 without a chain
    const MergeItemChain* ChainObj = nullptr;

    bool IsForBoards() const { return ItemId < 900000; } // the others are only pictures of rewards
    bool HasChain() const { return !locKey_Chain.isEmpty(); }
    const QString& ChainID() const { return locKey_Chain; }
    bool IsMaxLevel() const { return MergeOutputPrefab.isEmpty(); }
    bool IsBestOfItsKind() const { return IsMaxLevel() && ChainPosition > 1; } // others have no kind, or are alone
    bool IsSpawnPrefabWithDie() const { return !DieCreatePrefab.isEmpty(); }
    bool CanUseDoubleEnergy() const { return CategoryType == container; }
    bool IsEater() const { return CategoryType == swallowC || CategoryType == swallowZ || CategoryType == swallowF; }
    bool IsCanUseSplitUpAndUniversal() const; // whether such an item may act on it

    QString GetTranslatedItemName() const;
    QString GetTranslatedItemDesc() const;
    QString GetTranslatedChainName() const;

private:
    void LoadBaseData(const TableRow& row);
    void LoadProducing(const TableRow& row);
    void LoadForFeatures(const TableRow& row);
    void Read(const TableRow& row, const char* column, std::initializer_list<int*> fields) const;
};
