/*
 * Describes the current step of the tutorial as JSON: what it says, whether it waits, and the
 * middle of each place it lights up, under a key for its use.
 */
#include "app/drive/DriveCommand.h"
#include "ui/tutorial/UI_TutorManager.h"

static Json Lesson(Drive&)
{
    const auto* step = UI_TutorManager::Instance().CurrentStep();
    // No step is an ordinary answer and no fault, so a caller can ask at any time.
    if (!step)
        return Json::Object { { "runs", false } };
    Json answer = Json::Object { { "runs", true }, { "say", step->speech } };
    // The key is there only while the lesson waits.
    if (UI_TutorManager::Instance().IsWaiting())
        answer.set("waits", true);
    for (const auto& [place, use, isOpen] : step->Lights())
        answer.set(use == TutorLight::Touch ? "touch"
                : use == TutorLight::Goal   ? "goal"
                                            : "look",
            Json::Array { place.center().x(), place.center().y() });
    return answer;
}

static const DriveCommand lesson("lesson",
    "what the running lesson asks for: where to touch, and to which goal to drag; or that it waits behind a panel",
    Lesson);
