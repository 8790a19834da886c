// The easel and the picnic have counters of their own, in the place of the town's bar. When something opens in front
// of them, the town's bar comes back, so that the player sees what they pay or get, and stays until the prizes have
// flown to it.
#pragma once

class OwnCounters {
public:
    bool Refresh(bool isInFront, double seconds); // call it in every frame; false: the town's bar is shown instead
private:
    double m_untilTheyLand = 0;
};
