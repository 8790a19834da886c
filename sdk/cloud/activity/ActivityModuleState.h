// The state of a timed activity, of ActivitySystem, or of what they load.
#pragma once

namespace Quelto::Activity {
enum class ActivityModuleState {
    None, // not looked at yet
    Success,
    Error,
    Closed,
    NeedRefresh, // the round has ended
    Initializing
};
}
