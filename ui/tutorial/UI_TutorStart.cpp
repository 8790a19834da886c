#include "ui/tutorial/UI_TutorStart.h"
#include "engine/Loop.h"
#include "ui/tutorial/UI_TutorLayer.h"

void UI_TutorStart::OnBeginTutor(UI_TutorLayer& layer)
{
    constexpr double fadeInTime = .3;
    layer.night->setOpacity(0);
    layer.SetDark(true, fadeInTime);
    loop().after(fadeInTime, this, [this] { GoNext(); });
}
