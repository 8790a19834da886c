// Which outfits the player has won for his townsfolk, and which of them they wear at their orders.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/events/signin/DressNpcAsset.h"
#include <QMap>

class DressNpcManager {
public:
    static DressNpcManager& Instance();
    DressNpcManager();
    void Init(); // they put on what they wear

    int GetNpcSkinIndex(const QString& name) const { return CurNpcUseSkin.value(name); } // that is worn
    QList<int> GetNpcGetSkinList(const QString& name) const; // that are his; 0 is always among them
    bool IsOwned(const NPCDressData& outfit) const;
    void SetCurNpcSkin(const QString& name, int id); // if it is his
    void TryAddNewSkin(const QString& name, int id);
    QString TryGetNotAcquiredSkin(int cycleIndex) const; // "Rozez_1": the prize of this cycle of the sign-in
    Signal<const QString&> changed;                      // somebody wears something else

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    void Save() const;
    void PutOn(const QString& name) const;

    QMap<QString, int> CurNpcUseSkin; // by name of the figure
    QMap<QString, QList<int>> MySkinDict;
};
