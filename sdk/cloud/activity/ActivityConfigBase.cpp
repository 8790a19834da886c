/*
 * Reads the settings that timed activities have in common: whether the text can be used, and the
 * window of the rounds.
 */
#include "sdk/cloud/activity/ActivityConfigBase.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"

namespace Quelto::Activity {
ActivityConfigBase::ActivityConfigBase(const QString& config)
    : LoadState(config.isEmpty() ? ActivityModuleState::Closed : ActivityModuleState::Error),
      json(Json::parse(config.toUtf8()))
{
    // A missing "cycle" counts as 0 days; one that is no number leaves the state at Error.
    const Json* cycle = json.find("cycle");
    const auto days = cycle ? ConvertExtensions::Parse<int>(ConvertExtensions::Text(*cycle)) : 0;
    if (!json.isObject() || !days)
        return;
    LoadState = ActivityModuleState::Success;
    const auto date = [this](const char* name) { return DateTimeExtensions::ParseDate(json[name].toQString()); };
    // A notice on the 3rd, a start on the 5th and an end on the 8th give a window from the 3rd to
    // the 8th.
    const QDateTime start = date("start"), end = date("end"), notice = date("notice");
    if (start.isValid() && start < end && (!notice.isValid() || notice <= start))
        Window = { .start = notice.isValid() ? notice : start, .end = end, .cycleDays = *days, .withEdges = false };
}
}
