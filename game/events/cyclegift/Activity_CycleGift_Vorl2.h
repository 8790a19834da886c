// A chain of gifts that opens when the game starts: one round lasts until its end, the next one begins with another start.
#pragma once
#include "game/events/cyclegift/CycleGiftChain.h"

class Activity_CycleGift_Vorl2 : public CycleGiftChain {
public:
    explicit Activity_CycleGift_Vorl2(const QString& number)
        : CycleGiftChain("CycleGift" + number, number, { 1, "CycleGift_Vorl2_", "activity_cyclegift" + number })
    {
    }
};
