// The town square, which the pass rebuilds: each month its twelve pieces come back one by one. Here is which ones stand; how
// they look and move: UI_DressUp.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"

class DressUpManager {
public:
    static DressUpManager& Instance();
    static constexpr int Pieces = 12;
    void Init(); // at the start, before the month may begin anew

    bool IsOpen() const;           // the home page may show the square
    bool IsShowChangeAnim() const; // but it hasn't been shown yet: first it grows over the old picture
    void SetShown();               // it has

    const QList<int>& unlockList() const { return m_unlocked; } // the pieces that stand: 1, 2, 3
    int TryUnlockNext();                                        // which one; 0: all stand already
    Signal<int> unlocked; // this piece. It is saved; the home page comes up and unveils it
    Signal<> begun;       // another month: all but so many are chalk again
    void ResetDressUp(int pieces);

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

private:
    void Save() const;
    QList<int> m_unlocked;
};
