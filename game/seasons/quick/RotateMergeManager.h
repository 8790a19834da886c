// Andrew's belt: whether it runs today, and the prize that it pays once a day.
#pragma once
#include "base/Saved.h"
#include "engine/Single.h"
#include "game/seasons/quick/RotateMergeRun.h"
#include <QDateTime>

class RotateMergeManager {
public:
    static RotateMergeManager& Instance();
    void InitSystem(); // at the start

    int GetOpenLv() const;     // of the town; -1: it never opens
    bool IsUnlocked() const;   // it is there, if not always today
    bool IsOpen() const;       // and today's prize is still to be won
    QDateTime NextDay() const; // when it opens again, by the server's clock

    std::shared_ptr<RotateMergeRun> Begin(); // on a board of its own, which is opened; null: it can't be played now

private:
    friend class RotateMergeRun;
    void CompeleteLevel_today(const MergeRewardItem& reward); // a run was won: it pays

    Saved<bool> IsClaimReward_today { "saveKey_RotateMerge_ClaimToday" };
    Saved<QDateTime> lastOpenTime { "saveKey_RotateMerge_LastOpenTime" }; // the day that this is about
};
