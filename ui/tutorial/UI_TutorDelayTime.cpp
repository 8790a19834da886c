/*
 * A step that shows no lights and goes on by itself after the delay given under its own word,
 * "wait".
 */
#include "ui/tutorial/UI_TutorDelayTime.h"
#include "engine/run/Loop.h"

static const TutorStepKind wait("wait", {}, [](auto& settings) { return new UI_TutorDelayTime(settings); });

UI_TutorDelayTime::UI_TutorDelayTime(const Json& settings)
    : UI_TutorAtomBaseData(settings), DelayTime_(settings["wait"].toDouble())
{
}

void UI_TutorDelayTime::OnBeginTutor(UI_TutorLayer&)
{
    // If another step is current by then, GoNext does nothing.
    loop().after(DelayTime_, this, [this] { GoNext(); });
}
