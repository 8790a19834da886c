// The portraits that the player can wear: eleven that everybody has, and those that were won. PlayerData knows which
// one is worn.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"

class AvatarSystem {
public:
    static AvatarSystem& Instance();

    static QStringList normalAvatarList();
    const QStringList& mySpecialAvatarList() const { return m_special; } // in the order in which they were won
    void GetNewAvatar(const QString& name); // `name`: a reward like "Avatar_BP1"; others are ignored

    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& block);

private:
    Saved<QStringList> m_special { "saveKey_myAvatarList" };
};
