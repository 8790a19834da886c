// Runs the game's lessons, one at a time: a hand points at what to touch, and everything else rests. A screen that has
// something to teach says so and need not remember it:
//
//   UI_TutorManager::Instance().TeachOnce("MergeOpenBox");
#pragma once
#include "engine/Single.h"
#include <functional>

class UI_TutorManager {
public:
    static UI_TutorManager& Instance() { return single<UI_TutorManager>(); }

    bool IsTutoring() const { return false; }

    // False: the player knows it, another lesson runs, or there is none of that name.
    bool TeachOnce(const QString& name, std::function<void()> endCallBack = {});
    bool RunTutorWithName(const QString& name, std::function<void()> endCallBack = {}); // known or not
};
