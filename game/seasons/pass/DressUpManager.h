// The town square, which the pass rebuilds: each month its twelve pieces come back one by one. This class knows which
// ones stand; UI_DressUp shows how they look and move.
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
    bool IsShowChangeAnim() const; // the square hasn't been shown yet: first it grows over the old picture
    void SetShown();               // the square has been shown

    const QList<int>& unlockList() const { return m_unlocked; } // the pieces that stand: 1, 2, 3
    int TryUnlockNext();                                        // the piece that now stands; 0: all stand already
    Signal<int> unlocked;                                       // this piece stands now, and the home page unveils it
    Signal<> begun; // another month has begun: pieces that it hasn't given yet are chalk
    void ResetDressUp(int pieces);

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

private:
    void Save() const;
    QList<int> m_unlocked;
};
