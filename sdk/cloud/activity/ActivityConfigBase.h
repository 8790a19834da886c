// How a timed activity is set from afar, in one text: {"start": "2026-01-05", "end": "2026-01-08", "cycle": 7, …}. With
// a "notice" the activity may be seen before it starts. What else the text holds is read by the activity's own class.
#pragma once
#include "engine/data/Json.h"
#include "sdk/cloud/activity/ActivityModuleState.h"
#include "sdk/core/time/TimeWindow.h"

namespace Quelto::Activity {
class ActivityConfigBase {
public:
    explicit ActivityConfigBase(const QString& config);
    ActivityModuleState LoadState = ActivityModuleState::None;
    TimeWindow Window; // begins with the notice, if there is one

protected:
    Json json;
};
}
