// One round through a full screen under valgrind: no access to freed memory, no uninitialised value, no leak. It takes
// seconds, so it is a part of its own: ./test memory
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

TEST(Memory, StaysClean)
{
    Player player(
        { "valgrind", "--quiet", "--error-exitcode=9", "--leak-check=full", "--errors-for-leak-kinds=definite" },
        { "--sheet" });
    for (const char* place : { "controls/play", "prizes/collect", "tabs/tab1" }) {
        player.touch(place);
        player.wait(.4);
    }
    player.quit();
}
