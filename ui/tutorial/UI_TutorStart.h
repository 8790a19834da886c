// The first step of every lesson: the screen grows dark.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorStart : public UI_TutorAtomBaseData {
public:
    void OnBeginTutor(UI_TutorLayer& layer) override;
};
