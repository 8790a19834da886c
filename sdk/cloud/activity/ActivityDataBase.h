// What a timed activity has saved, under keys of its own.
#pragma once
#include "sdk/cloud/activity/ActivityConfigBase.h"

namespace Quelto::Activity {
class ActivityDataBase {
public:
    virtual ~ActivityDataBase() = default;
    virtual int DataVersion() const = 0; // saved with the rest
    virtual void LoadFromLocal() = 0;    // leaves in LoadState whether it could
    virtual void SaveToLocal() = 0;
    virtual void Clear() = 0; // a new round begins

    ActivityModuleState LoadState = ActivityModuleState::None;
    QDateTime EndDate; // of the round that it belongs to
};
}
