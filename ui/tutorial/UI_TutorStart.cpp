#include "ui/tutorial/UI_TutorStart.h"
#include "engine/run/Loop.h"

void UI_TutorStart::OnBeginTutor(UI_TutorLayer&)
{
    constexpr double fadeInTime = .3;
    loop().after(fadeInTime, this, [this] { GoNext(); });
}
