#include "ui/tutorial/UI_TutorDelayTime.h"
#include "engine/run/Loop.h"
#include "ui/tutorial/UI_TutorLayer.h"

static const TutorStepKind wait("wait", {}, [](auto& settings) { return new UI_TutorDelayTime(settings); });

UI_TutorDelayTime::UI_TutorDelayTime(const Json& settings)
    : UI_TutorAtomBaseData(settings), DelayTime_(settings["wait"].toDouble())
{
}

void UI_TutorDelayTime::OnBeginTutor(UI_TutorLayer& layer)
{
    layer.SetDark(false, .2);
    loop().after(DelayTime_, this, [this] { GoNext(); });
}

void UI_TutorDelayTime::OnEndTutor(UI_TutorLayer& layer) { layer.SetDark(true, .2); }
