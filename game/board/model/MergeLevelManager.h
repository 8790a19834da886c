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

    void InitManager();                                             // every board from its map, as it was saved
    void AddTemporarilyManager(std::shared_ptr<MergeMapData> data); // in place of the one of that kind
    MergeMapData* Find(MergeLevelType type) const; // null: there is none. Kinds without a board: that of the main line

    // The board that is played. It is closed when another one opens.
    const std::shared_ptr<MergeMapData>& CurrentMapData() const { return m_current; } // null: none
    MergeLevelType CurrentLevelType() const { return m_currentType; }
    bool ChangeMergeLevelByLevelType(MergeLevelType type); // false: it has no board
    void CloseMapData();

    void TryDeleteMapDataByDungeonType(MergeLevelType type); // an event's board begins anew; the main line's never does
    void ForgetFair();                           // so do all boards of its seasons, festivals and expeditions
    void TryNewDiscoveryItemByEnterNewDungeon(); // what lies free on the board that opens is found

    int ReturnItemNumByPrefabName(const QString& prefabName, MergeLevelType type) const;
    bool HasItems(MergeLevelType type, const Rewards& items) const;
    QList<MergeItemPtr> RemoveDateFromMap(MergeLevelType type, const Rewards& items); // what an order takes

    // Of the main board, for notices: seconds until the last producer has charged, and until the first box opens. 0: none.
    int ReturnCurrentChargeOverTime() const;
    int ReturnCurrentBoxOpenTime() const;

    // The cloud copy keeps the boards in two parts; newer ones stay on the device.
    Json GetSaveDataToFirestore(int mapGroup) const;
    void SetSaveDataFromFirestore(const Json& boards); // an Error, and nothing changes, where it is damaged

private:
    void SaveChanges();

    std::map<MergeLevelType, std::shared_ptr<MergeMapData>> m_boards;
    std::shared_ptr<MergeMapData> m_current;
    MergeLevelType m_currentType = MergeLevelType::none;
};
