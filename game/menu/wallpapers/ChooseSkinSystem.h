// The pictures that the home page can wear: one for each chapter, won at its end, one for each festival, won there, and
// the town square, for as long as the month's pass rebuilds it. A picture is known by its name, which is also its
// address.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"

class ChooseSkinSystem {
public:
    static ChooseSkinSystem& Instance();
    static constexpr auto squareSkin = "square_Skin"; // the finished town square, as it hangs in the gallery

    QString curSkinName() const;
    void SetSkinByName(const QString& name);    // the home page wears it from now on, if it has been won
    void CompleteLevel(int level);              // the last one of a chapter wins its picture, which is worn at once
    void SetFestivalSkin(MergeLevelType board); // the festival's picture has been won, and is worn at once
    bool AddFestivalSkin(MergeLevelType board); // won, but not worn; false: it was won before, or there is none
    void WearSquare();                          // the home page wears the town square from now on

    QStringList ReturnAllSkinList(int* usable = nullptr) const; // first the `usable` ones, which can be worn or won now
    QStringList ReturnUnLockSkinList() const;    // pictures that can be worn, in the order of the town's story
    static QString SkinOf(MergeLevelType board); // empty: this board has no picture as a prize

    // Translated.
    QString GetSkinTitle(const QString& name) const;
    QString GetSkinChapter(const QString& name) const; // "Chapter 3"
    QString GetSkinDescStory(const QString& name) const;
    QString GetLockDesc(const QString& name) const; // how the picture is won

    QString LastWonSkin() const { return m_lastWonSkin; } // empty: not known

    // Pictures that have been won and not been looked at.
    bool IsNew(const QString& name) const;
    bool HasNews() const { return !m_newSkins->isEmpty(); }
    void SetSeen();

    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& block);

private:
    void Wear(const QString& name);
    void Win(const QString& name);

    Saved<QString> m_curSkinName { "SaveKey_ChooseSkin", "chapter00_Skin" };
    Saved<bool> m_wearsSquare { "SaveKey_ChooseSquare" }; // while there is a square, it hides the chosen picture
    Saved<QString> m_newSkins { "SaveKey_NewSkins" };     // "chapter01_Skin,chapter02_Skin"
    Saved<QString> m_lastWonSkin { "SaveKey_LastWonSkin" };
    Saved<QStringList> m_festivalSkins { "ChooseFestivalSkin" }; // in the order in which they were won
};
