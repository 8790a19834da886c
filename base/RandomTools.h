// Chance that feels fair: of as many rolls as it takes on average for one success, exactly one succeeds. At a chance of
// 0.2 that is one in every five.
#pragma once

class RandomTools {
public:
    explicit RandomTools(float chance); // 0 to 1

    bool NextRandomResult();

private:
    const float m_chance, m_cycle; // m_cycle: how many rolls have one success
    int m_rolls = 0;               // rolls in this cycle so far
    bool m_succeeded = false;      // a roll in this cycle has succeeded
};
