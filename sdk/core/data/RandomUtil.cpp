#include "sdk/core/data/RandomUtil.h"

namespace Quelto::RandomUtil {

int RandomInt(int min, int max)
{
    // Down, not towards 0, which would come twice as often while a negative end never came.
    const auto drawn = qint64(std::floor(Random(float(min), float(max) + 0.9999f)));
    if (drawn <= max)
        return int(drawn);
    LogUtils::ErrorMessage("Error in RandomInt()"); // large numbers have gaps between floats
    return max;
}

}
