#include "ui/tutorial/UI_TutorEnd.h"
#include "engine/run/Loop.h"
#include "ui/tutorial/UI_TutorManager.h"

void UI_TutorEnd::OnBeginTutor(UI_TutorLayer&)
{
    constexpr double fadeOutTime = .3;
    loop().after(fadeOutTime, this, [this] {
        if (UI_TutorManager::Instance().CurrentStep() == this)
            UI_TutorManager::Instance().EndCurrentTutor();
    });
}
