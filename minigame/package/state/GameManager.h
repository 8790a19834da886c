// What a player of the tile game has: lives, which come back with time, and what helps on the board. GameSaver keeps it.
#pragma once
#include "engine/Signal.h"
#include "engine/Single.h"
#include <QDateTime>
#include <array>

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
    int GetGamePropCount(GamePropType type) const;
    bool CheckGameProp(GamePropType type, int value) const { return GetGamePropCount(type) >= value; }
    void ChangeGamePropCount(GamePropType type, int value); // also beyond the most lives; never below 0

    // ---- Lives, by the server's clock
    int Power() const { return GetGamePropCount(GamePropType::ePowerProp); }
    int PowerMaxValue() const; // that come back by themselves
    bool IsPowerMax() const { return Power() >= PowerMaxValue(); }
    void ChangePower(int v, bool allowOutOfMax = false);
    int PowerRecoverySecond() const; // until the next one; 0: none is to come
    bool IsPowerUnlimit() const { return PowerUnlimitSecond() > 0; }
    int PowerUnlimitSecond() const; // that are left

    Signal<> changed; // any of these, but for seconds that pass

    bool mIsShowIceTeach_ = false; // the player knows what ice is for
};

}
