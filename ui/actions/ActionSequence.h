// A motion of one item, told as data: steps that follow each other, unless one says `isParallel_` and when it begins.
// content/settings/GameActions.json holds all of them and shows how they are written.
#pragma once
#include "engine/data/Json.h"
#include "engine/run/Tween.h"

class ActionSequence {
public:
    explicit ActionSequence(Json steps = {}) : m_steps(std::move(steps)) {}

    bool isEmpty() const { return m_steps["tweenList_"].array().empty(); }
    tw::PlayPtr Run(QQuickItem* target, const tw::ClipPtr& last = {}) const; // shows the motion's start at once

    static void Reset(QQuickItem* target); // puts the item back from where moves have moved it

private:
    Json m_steps;
};
