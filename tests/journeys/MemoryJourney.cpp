// The start and a round through the fullest screen under valgrind: no access to freed memory, no uninitialised value,
// no leak. It takes long, so it runs by itself: ./test memory
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

static const QStringList valgrind { "valgrind", "--quiet", "--error-exitcode=9", "--leak-check=full",
    "--errors-for-leak-kinds=definite" };

TEST(Memory, StaysCleanWhileTheGameStarts)
{
    Player player(valgrind);
    player.wait(3);
    player.touch("IntroFilm");
    player.wait(2);
    player.quit();
}

TEST(Memory, StaysClean)
{
    Player player(valgrind, { "--sheet" });
    for (const char* place : { "controls/play", "prizes/collect", "tabs/tab1" }) {
        player.touch(place);
        player.wait(.4);
    }
    player.quit();
}
