// What the phone tells of the game while nobody plays. It is planned when the player leaves, and taken back when he returns:
// only what is true, and at a time that lies ahead.
//
// A feature that has something to tell adds a row to the table in PushNotificationSystem.cpp.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"

class PushNotificationSystem {
public:
    static PushNotificationSystem& Instance();
    PushNotificationSystem(); // from now on it knows when he leaves

    void InitSystem(); // he is here: nothing is planned any more
    void PushNotification();

    static constexpr int maxPushCount = 20; // in a day

private:
    int ShownToday() const;

    Saved<int> pushCountToday { "SaveKey_Push_Count" };    // shown
    Saved<QDateTime> curTime { "SaveKey_Push_CurTime" };   // on this day
    Saved<QString> pushDataDic { "SaveKey_Push_KeyList" }; // what the phone was given: when, by its key
};
