// One item as it lies on a board, in the storage or in a bubble: all that is saved of it, and what it gives as a producer.
// It knows nothing of what shows it; that listens to `changed`.
//
// A producer belongs to the board that is open: there it looks for its neighbours, and what it does is saved with it.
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
    static MergeItemPtr Create(const QString& prefabName); // a new one; null: there is no such item
    explicit MergeItemData(const MergeItemDefinition& definition);

    // Its saved form, also in the cloud. Null: it can't be read, or its item is in no table any more.
    Json DataToJson() const;
    static MergeItemPtr JsonToData(const Json& data);

    const MergeItemDefinition& Definition;
    const QString& PrefabName() const { return Definition.PrefabName; }

    BoardCell GridPos;
    bool IsLocked = false; // in a web: an equal item frees it
    bool IsInBox = false;  // until a neighbour merges
    bool IsInBubble = false;
    QDateTime bubbleDieTime; // by the server's clock, as all that boosters do; charges and cool-downs go by the phone's
    bool IsFree() const { return !IsLocked && !IsInBox && !IsInBubble; }
    bool CanMerge() const;
    bool CanMergeWith(const MergeItemData& other) const;
    void SetData_OpenPack(); // it leaves its web
    void SetData_OpenBox();

    // For whoever shows it.
    enum Change {
        States,      // what it can do or waits for
        OpenedPack,  // it left its web
        OpenedBox,   // its box broke
        ClearedCD,   // its waiting time was ended
        BeganToOpen, // and will take its time
    };
    Signal<Change> changed;

    // ---- Producing. Taps take from one charge, what works by itself from the other. A charge is so many items; those
    // not opened yet are the stock, to which one comes each time the clock runs out.
    struct Charge {
        int remainUseTimes = 0;    // of the opened one
        int totalChargedCount = 0; // the stock
        QDateTime finishDate;      // when the next one comes; no date: the clock stands
        bool HasUse() const { return remainUseTimes > 0 || totalChargedCount > 0; }
    };
    Charge charge, charge_Auto;

    bool CanSpawnItem() const;
    void SpawnOneItem(); // by a tap: takes one from the charge. The item itself is the caller's
    bool CanSpawnItem_Auto() const;
    void SpawnOneItem_Auto();
    bool IsSpawnFinish() const; // used up: it goes
    int LeftSpawnCount() const; // by taps, without waiting

    // What it waits for before it can give more.
    struct CoolDown {
        QDateTime end;
        int seconds; // in all
    };
    std::optional<CoolDown> GetCoolDown() const; // none: it doesn't wait
    bool IsInCD() const;
    void ClearCD();               // it is over
    bool ClearCD(double seconds); // so much of it is; false: it doesn't wait
    int GetClearCDCost() const;   // in gems

    // Boxes that take their time to open, once they are told to.
    bool CanStartOpenDelay() const;
    void StartOpenDelay();
    bool IsInOpenDelay() const { return boxOpenDelayEndTime.isValid(); }
    bool boxOpenDelayStart = false;
    QDateTime boxOpenDelayEndTime;
    QString firstOpenTaskBoxPond; // of an order's parcel: what it holds for the level at which it was opened
    void CheckFirstOpenTaskBoxPond();

    QString PondId() const; // what it draws from now
    int poolSpawnCount = 0; // how many it gave as the first lesson wants them

    // Producers that want to be fed first.
    bool canSwallow = false;
    QMap<QString, int> curSwallowItemDic, swallowedItemDic; // how many it wants, and has had, of each
    bool SwallowMergeItem(const QString& name);             // false: it doesn't want that

    // Boosters let producers around them wait half as long, others let all do without waiting.
    void StartUpBooster();
    bool IsBoosterStart() const { return boosterDieTime.isValid(); }
    void StartUpBuff();
    bool IsBuffStart() const { return buffDieTime.isValid(); }
    bool IsWornOut() const; // one of them, or a bubble, whose time is over
    QDateTime boosterDieTime, buffDieTime;
    bool IsAffectedByBooster() const { return boosterAffectEndTime.isValid(); }

    void ResetBubbleEndTime(); // five minutes from now
    void Tick();               // once a second, while its board is open

private:
    template <class Item, class Archive> static void Archived(Item& item, Archive&& archive);
    bool Refills() const; // by the clock
    void ResetSwallowItem();
    bool IsFullSwallow() const;
    QDateTime* RunningClock(); // of its cool-down; null: it doesn't wait
    void RefreshCharge(Charge& of, int most, int seconds);
    void CheckModelSwitch();
    void CheckAffectByBooster();
    void Changed(Change what = States);

    int spawnCount = 0, autoSpawnCount = 0;
    QDateTime modelSwitchStartTime;
    bool modelSwitchChanged = false;
    QDateTime boosterAffectEndTime, boosterAffectLastCheckTime;
    bool ISReduceCD = false; // a booster has halved this cool-down
};
