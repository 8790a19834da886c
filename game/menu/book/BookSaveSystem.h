// What the player has found, item by item. A find waits in the collection book as a gift until it is opened there.
//
//   if (BookSaveSystem::Instance().State("Lamp_7") == MergeItemDiscoveryState::Unlock)
//       …                                       its gift waits
//
// The event "refreshcollectpointevent" of the SDK's bus tells that a gift was opened.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/shell/tips/ItemBook.h"
#include <QHash>
#include <QPointF>

enum class MergeItemDiscoveryState { // the cloud copy has the numbers of these
    NONE,
    Undiscovered,
    Unlock,    // found, its gift waits
    Discovered // found, and its gift opened
};

class BookSaveSystem : public ItemBook {
public:
    static BookSaveSystem& Instance();
    void LoadData(); // call it once the items, the boards and the orders are there

    MergeItemDiscoveryState State(const QString& key) const
    {
        return m_states.value(key, MergeItemDiscoveryState::Undiscovered);
    }
    bool IsDiscovered(const QString& key) const override { return State(key) >= MergeItemDiscoveryState::Unlock; }
    bool TryNewDiscoveryItem(const QString& key) override;
    bool OpenGift(const QString& key, QPointF from); // the player gets what is in it; false: no gift waits

    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& block);

private:
    void Load(const QString& key);
    void BeginLate();
    void SaveData(const QString& key, MergeItemDiscoveryState state);

    QHash<QString, MergeItemDiscoveryState> m_states;
};
