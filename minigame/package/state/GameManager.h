// What the player has in the tile game: lives, which grow back, and helpers for the board. GameSaver keeps it.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"

namespace Match {

enum class GamePropType {
    eNone = -1,
    eGoldProp,
    ePowerProp,
    ePowerUnlimitTimeProp,
    eMatchRecycleProp,
    eMatchRollBackProp,
    eMatchShuffleProp
};

class GameManager {
public:
    static GameManager& Instance();

    // ---- How many the player has: gold, lives, seconds of endless lives, "Aside", "Undo", "Shuffle". Each change is
    // saved at once.
    int GetGamePropCount(GamePropType type);
    bool CheckGameProp(GamePropType type, int value) { return GetGamePropCount(type) >= value; }
    void ChangeGamePropCount(GamePropType type, int value); // may exceed PowerMaxValue(); never below 0

    // ---- Lives, by the server's clock. Each call first adds those that have grown until now
    int Power() { return GetGamePropCount(GamePropType::ePowerProp); }
    int PowerMaxValue() const; // lives grow back up to this number
    bool IsPowerMax() { return Power() >= PowerMaxValue(); }
    void ChangePower(int v, bool allowOutOfMax = false);
    int PowerRecoverySecond(); // seconds until the next life; 0: all are there
    bool IsPowerUnlimit() { return PowerUnlimitSecond() > 0; }
    // Seconds of endless lives that are left.
    int PowerUnlimitSecond() { return GetGamePropCount(GamePropType::ePowerUnlimitTimeProp); }

    Signal<> changed; // any number above has changed; not sent for each second that passes

    bool mIsShowIceTeach_ = false; // the player knows what ice is for

private:
    friend struct SavedRecord; // in GameSaver.cpp: reads and writes the fields below
    int* Counter(GamePropType type);
    bool LetTimePass(); // true: something has changed that should be saved
    void CountRecovery();

    bool mLoaded_ = false; // false: the saved game isn't read yet, and nothing may be saved over it
    int mGold_ = 0, mPower_ = PowerMaxValue();
    int mMatchProp_RollBack_Count_ = 0, mMatchProp_Recycle_Count_ = 0, mMatchProp_Shuffle_Count_ = 0;
    int mPowerRecoverySecond_ = 0, mPowerUnlimitSecond_ = 0; // seconds that were left at mCurrentTotalSecond_
    qint64 mCurrentTotalSecond_ = 0;                         // when time was last counted, in seconds since 1970
};

}
