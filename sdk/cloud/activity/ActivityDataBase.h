// What a timed activity has saved, under keys of its own.
#pragma once
#include "sdk/cloud/activity/ActivityConfigBase.h"

namespace Quelto::Activity {
class ActivityDataBase {
public:
    virtual ~ActivityDataBase() = default;
    virtual int DataVersion() const = 0; // saved with the rest
    virtual void LoadFromLocal() = 0;    // LoadState tells whether it worked
    virtual void SaveToLocal() = 0;
    virtual void Clear() = 0; // for when a new round begins

    ActivityModuleState LoadState = ActivityModuleState::None;
    QDateTime EndDate; // end of the round that this was saved in
};
}
