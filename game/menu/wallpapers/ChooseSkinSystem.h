// The pictures that the home page can wear: one for each chapter, won at its end, and one for each festival, won there.
// A picture is known by its name, which is also its address.
#pragma once
#include "base/Saved.h"
#include "engine/Json.h"
#include "engine/Single.h"
#include "game/items/MergeLevelType.h"

class ChooseSkinSystem {
public:
    static ChooseSkinSystem& Instance() { return single<ChooseSkinSystem>(); }

    enum getSkinType {
        None,
        completeChapter,
        HalloweenParty,
        ChristmasParty,
        LoverParty,
        ThanksgivingParty,
        NewYear,
        Easter
    };

    QString curSkinName() const { return m_curSkinName; }
    void SetSkinByName(const QString& name);    // the home page wears it from now on
    void SetFestivalSkin(MergeLevelType board); // it has been won there, and is worn at once

    QStringList ReturnAllSkinList(int* usable = nullptr) const; // first those that can be worn or won now: so many
    QStringList ReturnUnLockSkinList() const;
    getSkinType ReturnGetSkinTypeByName(const QString& name) const;
    QString GetSkinDescStory(const QString& name) const; // translated

    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& block);

private:
    Saved<QString> m_curSkinName { "SaveKey_ChooseSkin", "chapter00_Skin" };
};
