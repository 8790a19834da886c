// Who lives in the town. Some have only a head and get their clothes from Scene::person.
#pragma once
#include "Scene.h"

constexpr auto alex = "👨🏼‍🔧", rosalie = "👩🏻‍🌾", andrew = "👨🏾‍🍳",
               benjamin = "👨🏻‍🎨", lena = "👩🏽‍🏫", robert = "👨🏽‍🌾",
               william = "🤵🏾‍♂️";

inline void george(Scene& s, double x, double foot, double size) { s.person("👴🏼", x, foot, size, 0x2E5E9E); }
inline void lily(Scene& s, double x, double foot, double size) { s.person("👧🏾", x, foot, size, 0xF2B632); }
inline void max(Scene& s, double x, double foot, double size) { s.person("👦🏻", x, foot, size, 0x4FA436); }
inline void victoria(Scene& s, double x, double foot, double size) { s.person("👵🏻", x, foot, size, 0x9858EA); }
