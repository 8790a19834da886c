#include "ui/tutorial/UI_TutorEnd.h"
#include "engine/run/Loop.h"
#include "ui/tutorial/UI_TutorLayer.h"
#include "ui/tutorial/UI_TutorManager.h"

void UI_TutorEnd::OnBeginTutor(UI_TutorLayer& layer)
{
    constexpr double fadeOutTime = .3;
    layer.SetDark(false, fadeOutTime);
    loop().after(fadeOutTime, this, [this] {
        if (UI_TutorManager::Instance().CurrentStep() == this)
            UI_TutorManager::Instance().EndCurrentTutor();
    });
}
