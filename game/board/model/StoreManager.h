// How many places the storage of every board has, what more of them cost, and which items the top store takes.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"

class StoreManager {
public:
    static StoreManager& Instance();

    static constexpr int MaxGridNum = 40, addGridNumByGemOnce = 5;
    int curMaxStoreGridCount() const;
    int NextGridCoins() const; // for one more place; places bought for gems don't raise this price
    int NextGridsGems() const; // for addGridNumByGemOnce more places
    bool CanBuyByGem() const;
    bool UnlockStoreGridByCoin(); // pays and adds a place; false: too few coins, or no more places for coins
    bool UnlockStoreGridByGem();

    // The top store takes certain items, one of each, once the main line has reached a level that depends on the item.
    int TopOpenLV() const; // the level from which the top store takes its first item; -1: it takes none
    bool CanMoveInTopStore(const QString& prefabName) const;
    bool IsTipsTopStore() const; // the top store takes an item that it didn't when the player last looked
    void RefreshTips();          // called when the player looks into the top store

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    int maxFreeStoreGridCount() const; // all places but those bought for gems

    Saved<QString> m_free { "StoreUnlock" }; // a number as text
    Saved<int> buyGridByGemIndex { "StoreUnlockByGem" }, lastOpenLv { "StoreTopLastOpenLv" };
};
