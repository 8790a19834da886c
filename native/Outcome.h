// How something ends that the player, or the world outside, decides: a purchase, an advert, a sign-in. A setting may
// say it in advance; with "ask" the player chooses, and where there is no screen it succeeds.
#pragma once
#include "native/PhoneScreen.h"

class LocalNative;

enum class Outcome {
    Succeed,
    Fail,
    Cancel, // the player closed it early
    None,   // there is no store, or no advert
    Later,  // it succeeds, but the game hears of it after its next start
};

// Hears the outcome: always later, never inside the call of Decide.
using Decided = std::function<void(Outcome, const PhoneChoice&)>;
void Decide(LocalNative& phone, const char* setting, const PhoneDialog& dialog, Decided decided);
void DecideSignIn(LocalNative& phone, PhoneDialog dialog, Decided decided); // asks for a name; an empty one cancels

bool IsAvailable(const LocalNative& phone, const char* setting); // false: the setting says "none"
