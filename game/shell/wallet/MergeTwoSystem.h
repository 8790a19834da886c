// The player's switch for taps that cost twice the energy and give an item one level higher.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"

class MergeTwoSystem {
public:
    static MergeTwoSystem& Instance();

    static constexpr int UnlockDoubleEnergyLevel = 10; // the main line's level that unlocks the switch
    static bool UnlockDoubleEnergy();

    bool DoubleEnergyType() const { return m_isOn; }
    void SetDoubleEnergy(bool active);
    static void ShowSwitchPanel();

    Signal<> doubleEnergy; // the switch was turned

private:
    Saved<bool> m_isOn { "MergeTwo_DoubleEnergy" };
};
