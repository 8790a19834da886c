// Andrew's belt: whether it runs today, and the prize that it pays once a day, by the server's clock.
#pragma once
#include "base/Saved.h"
#include "engine/Single.h"
#include "game/seasons/quick/RotateMergeRun.h"
#include <QDateTime>

class RotateMergeManager {
public:
    static RotateMergeManager& Instance() { return single<RotateMergeManager>(); }

    static int GetOpenLv();    // of the town; -1: it never opens
    static bool IsUnlocked();  // it is there, if not always today
    bool IsOpen() const;       // and today's prize is still to be won
    QDateTime NextDay() const; // when it opens again

    std::shared_ptr<RotateMergeRun> Begin(); // on a board of its own, which is opened; null: it can't be played now

    Saved<QDateTime> lastOpenTime { "saveKey_RotateMerge_LastOpenTime" }; // when the last run began

private:
    friend class RotateMergeRun;
    void CompeleteLevel_today(const MergeRewardItem& reward); // a run was won: it pays

    Saved<bool> IsClaimReward_today { "saveKey_RotateMerge_ClaimToday" }; // of the day on which that was
};
