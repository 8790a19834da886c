// From an empty phone to the end of level 3 by touch alone, by players who are led astray by whatever they see.
#include "tests/journeys/Neighbour.h"
#include <gtest/gtest.h>

class FirstTenMinutes : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(Curious, FirstTenMinutes, testing::Range(1, 4));

TEST_P(FirstTenMinutes, EndWithLevelThree)
{
    Neighbour neighbour(GetParam());
    auto& player = neighbour.player;
    const auto playUntil = [&](const std::function<bool()>& isThere) {
        for (int touches = 0; touches < 1500 && !isThere(); ++touches)
            neighbour.Act();
        EXPECT_TRUE(isThere());
    };
    playUntil([&] { return neighbour.Level() == 2 && neighbour.Progress()["leftTaskIdList"].array().size() <= 2; });
    player.wait(2);
    const QString before = neighbour.Owned();
    player.quit();
    player.start();
    EXPECT_EQ(neighbour.Owned(), before);

    playUntil([&] { return neighbour.Level() == 4; });
    player.wait(3);
    player.picture("first-end");
    EXPECT_EQ(player.state()["faults"].array().size(), 0) << player.state()["faults"].write();
    player.quit();
}
