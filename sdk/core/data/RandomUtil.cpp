#include "sdk/core/data/RandomUtil.h"

namespace Quelto::RandomUtil {

int RandomInt(int min, int max)
{
    // Rounds down. Rounding towards 0 would draw 0 twice as often, and a negative `min` never.
    const auto drawn = qint64(std::floor(Random(float(min), float(max) + 0.9999f)));
    if (drawn <= max)
        return int(drawn);
    LogUtils::ErrorMessage("Error in RandomInt()"); // large numbers have gaps between floats
    return max;
}

}
