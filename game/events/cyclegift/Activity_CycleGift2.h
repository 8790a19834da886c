// The chain of gifts that opens with the other timed activities, and anew as soon as its round has ended.
#pragma once
#include "engine/wiring/Single.h"
#include "game/events/cyclegift/CycleGiftChain.h"

class Activity_CycleGift2 : public CycleGiftChain {
public:
    static Activity_CycleGift2& Instance() { return single<Activity_CycleGift2>(); }
    Activity_CycleGift2() : CycleGiftChain("CycleGift", "2", { 2, "CycleGift2_" }) {}
};
