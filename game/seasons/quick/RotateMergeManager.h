// Andrew's belt: whether it runs today, and the prize that it pays once a day, by the server's clock.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/seasons/quick/RotateMergeRun.h"
#include <QDateTime>

class RotateMergeManager {
public:
    static RotateMergeManager& Instance() { return single<RotateMergeManager>(); }
    void InitSystem();

    static int GetOpenLv();   // the town's level that opens the belt; -1: it never opens
    static bool IsUnlocked(); // the oven stands beside the orders, even if it is cold today
    bool IsOpen() const { return IsUnlocked() && !IsClaimReward_today(); }
    bool IsClaimReward_today() const; // today's prize was won
    QDateTime NextDay() const;        // when the next prize can be won

    std::shared_ptr<RotateMergeRun> Begin(); // opens the run's own board; null: the belt can't be played now

    // When the last run that was won began. A run over midnight counts for the day on which it began.
    Saved<QDateTime> lastOpenTime { "saveKey_RotateMerge_LastOpenTime" };

private:
    friend class RotateMergeRun;
    void CompeleteLevel_today(const RotateMergeRun& run); // the run was won, and pays
};
