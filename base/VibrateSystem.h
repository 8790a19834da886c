// Where the game would have the phone vibrate. Haptics are off, whatever the player's switch says.
#pragma once

namespace VibrateSystem {

enum HapticTypes { Selection, Success, LightImpact };

inline void SetHapticsActive(bool) {}
inline void Haptic(HapticTypes) {}

}
