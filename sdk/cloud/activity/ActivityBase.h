// What every timed activity is made of: its settings come as one text from afar, its state is saved on the phone and
// travels with the player through the cloud. There is one object of each kind, for as long as the game runs.
#pragma once
#include "engine/wiring/Signal.h"
#include "sdk/cloud/activity/ActivityDataBase.h"

namespace Quelto::Activity {
class ActivityBase {
public:
    virtual ~ActivityBase() = default;
    virtual void InitActivity(const QString& config) = 0; // opens the activity, or leaves it closed or faulty

    ActivityModuleState InitState() const; // that of ActivitySystem, until this is ready
    bool IsOpen() const { return InitState() == ActivityModuleState::Success; }
    Signal<> OnActivityStateChanged;

    // All that the activity has saved, by its keys; an empty object if it has saved nothing yet.
    virtual Json GetLocalDataForCloudData() const { return Json::Object(); }
    virtual void SetCloudDataToLocalData(const Json&) {}

protected:
    void SetInitState(ActivityModuleState state);
    // Opens the round that holds now, with what was saved in it, and asks to be opened anew when it ends. False: no
    // round holds, or something can't be read.
    bool OpenRound(const ActivityConfigBase& config, ActivityDataBase& data);
    void RefreshAfter(const QDateTime& end); // asks to be opened anew after `end`; only the last call counts

private:
    ActivityModuleState EnterRound(const ActivityConfigBase& config, ActivityDataBase& data);

    ActivityModuleState m_state = ActivityModuleState::None;
    std::unique_ptr<QObject> m_round; // the timer of RefreshAfter ends with this object
};
}
