// The last step of every lesson: the light comes back.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorEnd : public UI_TutorAtomBaseData {
public:
    void OnBeginTutor(UI_TutorLayer& layer) override;
};
