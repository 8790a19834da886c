// Of a timed activity, of the registry of all, and of what they load.
#pragma once

namespace Quelto::Activity {
enum class ActivityModuleState {
    None, // not looked at yet
    Success,
    Error,
    Closed,
    NeedRefresh, // its round has ended
    Initializing
};
}
