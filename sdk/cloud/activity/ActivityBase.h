// What every timed activity is made of: its settings come as one text from afar, its state is saved on the phone and
// travels with the player through the cloud.
#pragma once
#include "engine/Json.h"
#include "engine/Signal.h"

namespace Quelto::Activity {
enum class ActivityModuleState { None, Success, Error, Closed, NeedRefresh, Initializing };

class ActivityBase {
public:
    virtual ~ActivityBase() = default;
    virtual void InitActivity(const QString& config) = 0; // leaves it open, closed or faulty

    ActivityModuleState InitState() const; // while the registry isn't ready, that of the registry
    bool IsOpen() const { return InitState() == ActivityModuleState::Success; }
    Signal<> OnActivityStateChanged;

    // All that it has saved, by its keys; an empty object where it has saved nothing yet.
    virtual Json GetLocalDataForCloudData() const { return Json::Object(); }
    virtual void SetCloudDataToLocalData(const Json&) {}

protected:
    void SetInitState(ActivityModuleState state);

private:
    ActivityModuleState m_state = ActivityModuleState::None;
};
}
