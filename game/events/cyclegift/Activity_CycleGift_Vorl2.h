// A chain of gifts that opens when the game starts. Its next round begins with the first start after the last one's
// end.
#pragma once
#include "game/events/cyclegift/CycleGiftChain.h"

class Activity_CycleGift_Vorl2 : public CycleGiftChain {
public:
    explicit Activity_CycleGift_Vorl2(const QString& number)
        : CycleGiftChain("CycleGift" + number, number, { 1, "CycleGift_Vorl2_", "activity_cyclegift" + number })
    {
    }
};
