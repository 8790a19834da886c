// Which outfits the player has won for the townsfolk, and which of them they wear at their orders.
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
    void Init(); // dresses the townsfolk, at the start of the game

    // The outfit that this figure wears.
    int GetNpcSkinIndex(const QString& name) const { return CurNpcUseSkin.value(name); }
    QList<int> GetNpcGetSkinList(const QString& name) const; // outfits that the player has won; 0 is always among them
    bool IsOwned(const NPCDressData& outfit) const;
    void SetCurNpcSkin(const QString& name, int id); // does nothing if the player hasn't won this outfit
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
