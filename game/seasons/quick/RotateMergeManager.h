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

    static int GetOpenLv();   // of the town; -1: it never opens
    static bool IsUnlocked(); // it is there, if not always today
    bool IsOpen() const { return IsUnlocked() && !IsClaimReward_today(); }
    bool IsClaimReward_today() const; // the prize was won
    QDateTime NextDay() const;        // when the next one can be won

    std::shared_ptr<RotateMergeRun> Begin(); // on a board of its own, which is opened; null: it can't be played now

    // Of the last run that was won: over midnight it is still of the day on which it began.
    Saved<QDateTime> lastOpenTime { "saveKey_RotateMerge_LastOpenTime" };

private:
    friend class RotateMergeRun;
    void CompeleteLevel_today(const RotateMergeRun& run); // it was won, and pays
};
