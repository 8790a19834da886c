// What lay in the bag of an event's board when the event ended.
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/shell/wallet/Currencies.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"

struct ClosedBoard : WithoutPass {
    // Adds up the numbers of all entries with this name, in the main line's bag unless another
    // board is given.
    static int inBag(const char* name, MergeLevelType board = MergeLevelType::mainLine)
    {
        int count = 0;
        for (const auto& item : RewardBoxManager::Instance().ItemsToShow(board))
            count += item.name == name ? item.num : 0;
        return count;
    }
};

TEST_F(ClosedBoard, GivesWhatLiesInItsBag)
{
    const auto bags = []() -> RewardBoxManager& { return RewardBoxManager::Instance(); };
    // One item of each fate: the chest moves to the main line, the Easter items are sold, and the
    // unknown one is kept.
    for (const auto& [name, num] : { std::pair("CoinChest", 2), { "Easter_5", 3 }, { "OfANewerGame", 1 } })
        bags().AddRewardItem(MergeLevelType::daily8, { name, num });
    bags().AddRewardItem(MergeLevelType::mainLine, { "Easter_5", 1 }); // the main line's bag stays as it is
    const auto comeHome = [this] {
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        run(4);
        return UISystem::Instance().TryGetUI("UIPanel_ShowRewards");
    };
    EXPECT_FALSE(comeHome()) << "on one day alone the clock may be wrong";
    // The board has to be found closed on a second day as well, so the clock moves on by 24 hours
    // before the next start.
    passSeconds(86400);
    startWithoutPass();
    const int coins = Currencies::Instance().Coins(), price = MergeItemDefinition::Find("Easter_5")->PriceCoins;
    // A quarter of the price is paid, rounded down. Below 4 that would be nothing, and the check
    // of the coins would prove nothing.
    ASSERT_GT(price, 3);

    auto* popup = comeHome();
    ASSERT_TRUE(popup);
    picture("closed-board");
    click(findItem(popup, "collect"));
    run(3);
    EXPECT_EQ(inBag("CoinChest"), 2);
    EXPECT_EQ(inBag("Easter_5"), 1);
    // Each item is rounded on its own: at a price of 10, three of them bring 3 * 2 = 6 coins, not
    // 7.
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 3 * (price / 4));
    // An item that the tables don't know stays where it was, so a newer game can still hand it
    // out.
    EXPECT_EQ(bags().GetSaveDataToFirestore()["daily8"].write(), R"(["OfANewerGame"])");
}
