// All boards of the game, and which of them is played now.
#pragma once
#include "engine/wiring/Single.h"
#include "game/board/model/MergeMapData.h"
#include "game/items/MergeRewardItem.h"

class MergeLevelManager {
public:
    static MergeLevelManager& Instance();
    MergeLevelManager();
    ~MergeLevelManager();

    void InitManager();                                             // loads all boards
    void AddTemporarilyManager(std::shared_ptr<MergeMapData> data); // replaces the board of the same kind
    MergeMapData* Find(MergeLevelType type) const; // null: there is none. Kinds without a map share the main board
    // The board that has the item on a cell or in a bubble, whether it is played or not; null: none has it.
    MergeMapData* BoardOf(const MergeItemData& item) const;

    // The board that is played. It is closed when another one opens.
    const std::shared_ptr<MergeMapData>& CurrentMapData() const { return m_current; } // null: none
    MergeLevelType CurrentLevelType() const { return m_currentType; }
    bool ChangeMergeLevelByLevelType(MergeLevelType type); // false: this kind has no board
    void CloseMapData();

    void TryDeleteMapDataByDungeonType(MergeLevelType type); // an event's board begins anew; the main board never does
    void ForgetFair();                           // all boards of seasons, festivals and expeditions begin anew
    void TryNewDiscoveryItemByEnterNewDungeon(); // tells the collection book what lies free on the board that opens

    int ReturnItemNumByPrefabName(const QString& prefabName, MergeLevelType type) const;
    bool HasItems(MergeLevelType type, const Rewards& items) const;
    QList<MergeItemPtr> RemoveDateFromMap(MergeLevelType type, const Rewards& items); // takes what an order needs

    // For notices about the main board: seconds until the last producer is charged, and the first box opens. 0: none.
    int ReturnCurrentChargeOverTime() const;
    int ReturnCurrentBoxOpenTime() const;

    // The cloud copy has three documents for boards: `mapGroup` is 1, 2 or 3.
    Json GetSaveDataToFirestore(int mapGroup) const;
    void SetSaveDataFromFirestore(const Json& boards); // throws an Error, and changes nothing, if the copy is damaged

private:
    void SaveChanges();

    std::map<MergeLevelType, std::shared_ptr<MergeMapData>> m_boards;
    std::shared_ptr<MergeMapData> m_current;
    MergeLevelType m_currentType = MergeLevelType::none;
};
