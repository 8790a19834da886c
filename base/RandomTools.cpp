#include "base/RandomTools.h"
#include "engine/run/Random.h"
#include <algorithm>
#include <cmath>

RandomTools::RandomTools(float chance) : m_chance(std::clamp(chance, 0.f, 1.f)), m_cycle(std::nearbyint(1 / m_chance))
{
}

bool RandomTools::NextRandomResult()
{
    if (m_chance == 0)
        return false;
    if (m_rolls >= m_cycle) {
        m_rolls = 0;
        m_succeeded = false;
    }
    ++m_rolls;
    const int drawn = chance().below(100);
    const bool succeeds = !m_succeeded && (m_rolls >= m_cycle || m_chance * m_rolls * 100 > drawn);
    m_succeeded |= succeeds;
    return succeeds;
}
