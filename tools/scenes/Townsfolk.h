// Who lives in the town. Some have only a head and get their clothes from Scene::person.
#pragma once
#include "Scene.h"

constexpr auto alex = "1f468-1f3fc-200d-1f527", rosalie = "1f469-1f3fb-200d-1f33e", andrew = "1f468-1f3fe-200d-1f373",
               benjamin = "1f468-1f3fb-200d-1f3a8", lena = "1f469-1f3fd-200d-1f3eb", robert = "1f468-1f3fd-200d-1f33e",
               william = "1f935-1f3fe-200d-2642-fe0f";

inline void george(Scene& s, double x, double foot, double size) { s.person("1f474-1f3fc", x, foot, size, 0x2E5E9E); }
inline void lily(Scene& s, double x, double foot, double size) { s.person("1f467-1f3fe", x, foot, size, 0xF2B632); }
inline void max(Scene& s, double x, double foot, double size) { s.person("1f466-1f3fb", x, foot, size, 0x4FA436); }
inline void victoria(Scene& s, double x, double foot, double size) { s.person("1f475-1f3fb", x, foot, size, 0x9858EA); }
