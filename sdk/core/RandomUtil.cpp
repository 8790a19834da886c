#include "sdk/core/RandomUtil.h"
#include <cmath>

namespace Quelto::RandomUtil {

int RandomInt(int min, int max)
{
    const auto drawn = qint64(std::floor(Random(float(min), float(max) + 0.9999f))); // down also below 0
    if (drawn <= max)
        return int(drawn);
    LogUtils::ErrorMessage("Error in RandomInt()"); // large numbers have gaps between floats
    return max;
}

}
