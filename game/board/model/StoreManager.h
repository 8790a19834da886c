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
    int NextGridCoins() const; // the price of one more place; those bought for gems don't raise it
    int NextGridsGems() const; // of five more
    bool CanBuyByGem() const;
    bool UnlockStoreGridByCoin(); // pays for it; false: the player can't, or there are all
    bool UnlockStoreGridByGem();

    // The top store keeps one of each item that may be there, from that item's level of the main line on.
    int TopOpenLV() const; // the first such level; -1: no item may
    bool CanMoveInTopStore(const QString& prefabName) const;
    bool IsTipsTopStore() const; // something new may be there since the player last looked
    void RefreshTips();          // the player looks

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    int maxFreeStoreGridCount() const; // all but those bought for gems

    Saved<QString> m_free { "StoreUnlock" }; // a number as text
    Saved<int> buyGridByGemIndex { "StoreUnlockByGem" }, lastOpenLv { "StoreTopLastOpenLv" };
};
