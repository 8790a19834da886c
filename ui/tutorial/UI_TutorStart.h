// The first step of every lesson: a breath before the guide points at something.
#pragma once
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorStart : public UI_TutorAtomBaseData {
public:
    void OnBeginTutor(UI_TutorLayer& layer) override;
};
