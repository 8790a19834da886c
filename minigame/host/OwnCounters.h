// The easel and the picnic have counters of their own, in the place of the town's bar. That comes with whatever opens in front
// of them, for who pays or gets something, and stays until the prizes have flown to it.
#pragma once

class OwnCounters {
public:
    bool Refresh(bool isInFront, double seconds); // in every frame; false: the town's bar stands there
private:
    double m_untilTheyLand = 0;
};
