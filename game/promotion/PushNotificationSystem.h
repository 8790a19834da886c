// What the phone tells of the game while nobody plays. Notices are planned when the player leaves, and taken back when
// they return: only what is true, and at a time that lies ahead.
//
// A feature that has something to tell adds a row to the table in PushNotificationSystem.cpp.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class PushNotificationSystem {
public:
    static PushNotificationSystem& Instance();
    PushNotificationSystem(); // listens from now on for the player to leave

    void InitSystem(); // the player is here: cancels what was planned
    void PushNotification();

    static constexpr int maxPushCount = 20; // in a day

private:
    int ShownToday() const;

    Saved<int> pushCountToday { "SaveKey_Push_Count" };    // notices shown on the day of curTime
    Saved<QDateTime> curTime { "SaveKey_Push_CurTime" };   // when notices were last counted
    Saved<QString> pushDataDic { "SaveKey_Push_KeyList" }; // what the phone was given: times, by the notices' keys
};
