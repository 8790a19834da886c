// What a player of the tile game has: lives, which come back with time, and what helps on the board. GameSaver keeps it.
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

    // ---- How many there are: gold, lives, seconds of endless lives, "Aside", "Undo", "Shuffle". Each change is saved at once.
    int GetGamePropCount(GamePropType type);
    bool CheckGameProp(GamePropType type, int value) { return GetGamePropCount(type) >= value; }
    void ChangeGamePropCount(GamePropType type, int value); // also beyond the most lives; never below 0

    // ---- Lives, by the server's clock: whoever asks has what has grown until now
    int Power() { return GetGamePropCount(GamePropType::ePowerProp); }
    int PowerMaxValue() const; // that come back by themselves
    bool IsPowerMax() { return Power() >= PowerMaxValue(); }
    void ChangePower(int v, bool allowOutOfMax = false);
    int PowerRecoverySecond(); // until the next one; 0: none is to come
    bool IsPowerUnlimit() { return PowerUnlimitSecond() > 0; }
    int PowerUnlimitSecond() { return GetGamePropCount(GamePropType::ePowerUnlimitTimeProp); } // that are left

    Signal<> changed; // any of these, but for seconds that pass

    bool mIsShowIceTeach_ = false; // the player knows what ice is for

private:
    friend struct SavedRecord; // GameSaver.cpp reads and writes it
    int* Counter(GamePropType type);
    bool LetTimePass(); // true: so much of it that it should be saved
    void CountRecovery();

    bool mLoaded_ = false; // until then nothing is saved
    int mGold_ = 0, mPower_ = PowerMaxValue();
    int mMatchProp_RollBack_Count_ = 0, mMatchProp_Recycle_Count_ = 0, mMatchProp_Shuffle_Count_ = 0;
    int mPowerRecoverySecond_ = 0, mPowerUnlimitSecond_ = 0; // were left at
    qint64 mCurrentTotalSecond_ = 0;                         // this one since 1970
};

}
