// How many adverts may be watched for a reward: all together, and for some purposes. An hour after the first one all
// counts begin anew, as the remote values "reward_ads_times" and "ads_limit" have them then.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"

class AdLimits {
public:
    bool HasAdTimes(const QString& purpose) const;
    void MinusAdTimes(const QString& purpose);
    int LeftWatchADTime() const; // seconds; 0: no hour runs

private:
    struct Counts {
        int all;
        Json of; // by purpose; one that is missing has no limit of its own
    };
    Counts Left() const;

    Saved<qint64> m_hourBegan { "DiscountRefreshLastDate" };
    Saved<int> m_all { "DiscountRemainADTimes", 25 };
    Saved<QString> m_of { "ADTagWatchTimes" };
};
