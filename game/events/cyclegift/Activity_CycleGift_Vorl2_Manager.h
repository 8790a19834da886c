// The third and the fourth chain of gifts: opens them, and carries what they have saved to the cloud and back.
#pragma once
#include "engine/wiring/Single.h"
#include "game/events/cyclegift/Activity_CycleGift_Vorl2.h"

class Activity_CycleGift_Vorl2_Manager {
public:
    static Activity_CycleGift_Vorl2_Manager& Instance();
    void Init();

    Activity_CycleGift_Vorl2 cycleGift3 { "3" }, cycleGift4 { "4" };

    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data); // takes effect at the next start of the game
};
