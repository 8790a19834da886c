// A step that only waits, so that the player can watch something.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorDelayTime : public UI_TutorAtomBaseData {
public:
    explicit UI_TutorDelayTime(const Json& settings);
    void OnBeginTutor(UI_TutorLayer& layer) override;

private:
    const double DelayTime_;
};
