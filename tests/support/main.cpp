#include "app/start/EngineStart.h"
#include <gtest/gtest.h>

int main(int count, char** arguments)
{
    const EngineStart engine(count, arguments, EngineStart::Offscreen);
    testing::InitGoogleTest(&count, arguments);
    return RUN_ALL_TESTS();
}
