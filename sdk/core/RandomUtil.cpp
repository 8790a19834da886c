#include "sdk/core/RandomUtil.h"

namespace Quelto::RandomUtil {

int RandomInt(int min, int max)
{
    const auto drawn = qint64(Random(float(min), float(max) + 0.9999f));
    if (drawn <= max)
        return int(drawn);
    LogUtils::ErrorMessage("Error in RandomInt()"); // large numbers have gaps between floats
    return max;
}

}
