// An item on a board, in the storage or in a bubble: all that is saved of it, and what it gives as a producer. Screens
// listen to `changed`.
//
// A producer works on the board that is open: it looks for its neighbours there.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardCell.h"
#include "game/items/MergeItemDefinition.h"
#include <QDateTime>
#include <memory>

class MergeItemData;
using MergeItemPtr = std::shared_ptr<MergeItemData>;

class MergeItemData {
public:
    static MergeItemPtr Create(const QString& prefabName); // a new item; null: no item has this name
    explicit MergeItemData(const MergeItemDefinition& definition);

    // The saved form, for the phone and the cloud copy. Null: it can't be read, or no table has the item any more.
    Json DataToJson() const;
    static MergeItemPtr JsonToData(const Json& data);

    const MergeItemDefinition& Definition;
    const QString& PrefabName() const { return Definition.PrefabName; }

    BoardCell GridPos;
    bool IsLocked = false; // the item is in a web: merging it with an equal one frees it
    bool IsInBox = false;  // the item is in a box, which opens when items merge beside it
    bool IsInBubble = false;
    QDateTime bubbleDieTime; // server's clock, like all times of boosters; charges and cool-downs go by the phone's
    bool IsFree() const { return !IsLocked && !IsInBox && !IsInBubble; }
    bool CanMerge() const;
    bool CanMergeWith(const MergeItemData& other) const;
    void SetData_OpenPack(); // takes the item out of its web
    void SetData_OpenBox();

    // What `changed` tells.
    enum Change {
        States,      // what the item can do, or what it waits for
        OpenedPack,  // the item has left its web
        OpenedBox,   // the item's box has broken
        ClearedCD,   // the waiting time was ended at once
        BeganToOpen, // a box has been told to open, and takes its time
    };
    Signal<Change> changed;

    // ---- Producing. A tap takes from `charge`; what a producer gives by itself comes from `charge_Auto`. One charge
    // is good for several items. The stock holds charges that aren't begun yet, and gets one more each time the clock
    // runs out.
    struct Charge {
        int remainUseTimes = 0;    // items left in the charge that is begun
        int totalChargedCount = 0; // charges in the stock
        QDateTime finishDate;      // when the stock gets its next charge; no date: the clock stands
        bool HasUse() const { return remainUseTimes > 0 || totalChargedCount > 0; }
    };
    Charge charge, charge_Auto;

    bool CanSpawnItem() const;
    void SpawnOneItem(); // after a tap: takes one from the charge. The caller creates the item
    bool CanSpawnItem_Auto() const;
    void SpawnOneItem_Auto();
    bool IsSpawnFinish() const; // the producer has given all it had, and leaves the board
    int LeftSpawnCount() const; // how many taps give something before the producer has to wait

    // What the item waits for before it can give more.
    struct CoolDown {
        QDateTime end;
        int seconds; // how long the whole waiting time is
    };
    std::optional<CoolDown> GetCoolDown() const; // no value: the item doesn't wait
    bool IsInCD() const;
    void ClearCD();               // ends the waiting time
    bool ClearCD(double seconds); // makes the waiting time so much shorter; false: the item doesn't wait
    int GetClearCDCost() const;   // gems

    // ---- Boxes that take their time to open, once they are told to
    bool CanStartOpenDelay() const;
    void StartOpenDelay();
    bool IsInOpenDelay() const { return boxOpenDelayEndTime.isValid(); }
    bool boxOpenDelayStart = false;
    QDateTime boxOpenDelayEndTime;
    QString firstOpenTaskBoxPond; // the pool of an order's parcel, by the player's level when it was told to open
    void CheckFirstOpenTaskBoxPond();

    QString PondId() const; // the pool that the next item is drawn from
    int poolSpawnCount = 0; // how many items of the first lesson the producer has given: see FindItemFromPool

    // ---- Producers that want to be fed first
    bool canSwallow = false;
    QMap<QString, int> curSwallowItemDic, swallowedItemDic; // by item: how many the producer wants, and has had
    bool SwallowMergeItem(const QString& name);             // false: the producer doesn't want this item

    // ---- Boosters shorten the cool-downs of producers around them; buffs let the whole board work without waiting
    void StartUpBooster();
    bool IsBoosterStart() const { return boosterDieTime.isValid(); }
    void StartUpBuff();
    bool IsBuffStart() const { return buffDieTime.isValid(); }
    bool IsWornOut() const; // the time of this booster, buff or bubble is over
    QDateTime boosterDieTime, buffDieTime;
    bool IsAffectedByBooster() const { return boosterAffectEndTime.isValid(); }

    // The bubble bursts five minutes from now, so that it outlives an advert. How long a bubble lives by itself, 60 s,
    // stands in tools/from-items.
    void ResetBubbleEndTime();
    void Tick(); // called once a second while the item's board is open

private:
    template <class Item, class Archive> static void Archived(Item& item, Archive&& archive);
    bool Refills() const; // the clock brings new charges
    void ResetSwallowItem();
    bool IsFullSwallow() const;
    QDateTime* RunningClock(); // the end of the cool-down; null: the item doesn't wait
    void RefreshCharge(Charge& of, int most, int seconds);
    void CheckModelSwitch();
    void CheckAffectByBooster();
    void Changed(Change what = States);

    int spawnCount = 0, autoSpawnCount = 0;
    QDateTime modelSwitchStartTime;
    bool modelSwitchChanged = false;
    QDateTime boosterAffectEndTime, boosterAffectLastCheckTime;
    bool ISReduceCD = false; // a booster has halved the cool-down that runs now
};
