// Benjamin's easel without its screens: what a piece costs and brings, and what the collection's chests do.
#include "minigame/host/MatchGameManager.h"
#include "engine/run/Random.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/shell/rewards/OwedRewards.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "tests/support/Boards.h"

using Chest = MatchGameManager::Chest;

// Each test starts with one open turn of the easel and exactly 1000 coins. again() restarts the
// game with the same group and fills the purse up again, so coins spent before it can't be seen
// afterwards.
struct EaselTest : BoardTest {
    EaselTest() { again(); }
    void again(const char* group = "Seasons")
    {
        restartGame([&] {
            restart();
            const Json turn = Json::Object { { "activeid", group }, { "start_time", "2026-01-01T00:00:00Z" },
                { "end_time", "2027-01-01T00:00:00Z" }, { "isopen", 2 } };
            phone().settings.Set("remoteConfig", Json::Object { { "match_active", Json::Array { turn } } });
        });
        wallet().Add(CurrencyID::Coins, 1000 - wallet().Coins(), "test");
    }
    static QSet<QString> winPicture() // wins all levels without their screens; gives the last prize of each
    {
        QSet<QString> prizes;
        // The piece is chosen by hand instead of through StartGame, so nothing is paid and no
        // screen has to open. The prizes must be drawn before WinLevel gives them.
        for (int piece = 0; piece < Match::JigsawActiveManager::pieces; ++piece) {
            jigsaw()._GameItemIndex = piece;
            prizes << easel().SetCurLvReward().last().name;
            easel().WinLevel();
        }
        return prizes;
    }
    static MatchGameManager& easel() { return MatchGameManager::Instance(); }
    static Match::JigsawActiveManager& jigsaw() { return Match::JigsawActiveManager::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
};

TEST_F(EaselTest, APieceIsPaidForOnceInATurn)
{
    EXPECT_FALSE(easel().StartGame(1, 0)); // a piece of a later picture
    EXPECT_FALSE(easel().StartGame(0, 25));
    EXPECT_EQ(wallet().Coins(), 1000);
    EXPECT_TRUE(easel().StartGame(0, 3));
    EXPECT_FALSE(easel().StartGame(0, 5)); // another level is opening already
    // Lets the level finish opening; until then StartGame refuses another one, whatever it costs.
    run(3);
    EXPECT_TRUE(easel().StartGame(0, 4, true)); // true: this one is free
    // 1000 less 100 for piece 3; piece 4 was free, and the refused calls took nothing.
    EXPECT_EQ(wallet().Coins(), 900);
    again();
    EXPECT_TRUE(easel().StartGame(0, 3));
    run(3);
    EXPECT_TRUE(easel().StartGame(0, 4));
    EXPECT_EQ(wallet().Coins(), 1000); // again() has set 1000, and none were spent since
}

TEST_F(EaselTest, AWonLevelBringsWhatWasDrawnOnce)
{
    ASSERT_TRUE(easel().StartGame(0, 3));
    // The draw belongs to the level still to be won, not to the piece: it outlives a restart and
    // is the same when piece 4 is chosen instead of 3.
    const Rewards drawn = easel().curMatchLvReward();
    again();
    ASSERT_TRUE(easel().StartGame(0, 4));
    EXPECT_EQ(easel().curMatchLvReward(), drawn);

    const int energy = wallet().Energy();
    easel().WinLevel();
    // A second win of the same piece must bring nothing, so the energy below grows by the first
    // prize just once.
    easel().WinLevel();
    EXPECT_EQ(wallet().Energy(), energy + drawn[0].num);
    EXPECT_FALSE(jigsaw().CanStartGame(0, 4));
    EXPECT_TRUE(jigsaw().CanStartGame(0, 3));
    EXPECT_EQ(easel().curMatchLvReward(), drawn); // still known to the panel that shows the prizes
}

TEST_F(EaselTest, BringsEnergyInOnePrizeAlsoWhereTheOrdersLackNothing)
{
    // The stored list for the jigsaw names nothing but energy. Even so there must be three prizes,
    // with the energy together in the first.
    const Json nothing = Json::Object { { "namedict", R"({"matchjigsaw":"energy"})" } };
    MainlineDynamicRewardManager::Instance().SetSaveDataFromFirestore(nothing);
    const Rewards prizes = easel().SetCurLvReward();
    EXPECT_EQ(prizes.size(), 3);
    EXPECT_EQ(prizes[0], (MergeRewardItem { "energy", 60 }));
}

TEST_F(EaselTest, BringsCardsOnlyWhileThereIsAnAlbum)
{
    TestSeason season;
    // The draw is random; a fixed seed makes sure that a whole picture yields a card pack each
    // time the test runs.
    chance().seed(1);
    EXPECT_TRUE(winPicture().contains("Season_Pack1"));
    season.runs = false;
    EXPECT_EQ(winPicture(), (QSet<QString> { "Remove", "Undo", "Random" }));
}

TEST_F(EaselTest, AChestOpensWithItsPicturesAndOnce)
{
    EXPECT_FALSE(easel().TryClaimChest("Seasons", 1));
    // One finished picture makes chest 1 ready, but neither chest 2 nor a chest of another group.
    // A group that doesn't exist is answered with Shut.
    winPicture();
    EXPECT_EQ(easel().ChestState("Seasons", 1), Chest::Ready);
    EXPECT_EQ(easel().ChestState("Seasons", 2), Chest::Shut);
    EXPECT_EQ(easel().ChestState("Neighbours", 1), Chest::Shut);
    EXPECT_EQ(easel().ChestState("Nobody", 0), Chest::Shut);

    const int gems = wallet().Gems();
    EXPECT_TRUE(easel().TryClaimChest("Seasons", 1));
    EXPECT_FALSE(easel().TryClaimChest("Seasons", 1));
    again();
    EXPECT_EQ(easel().ChestState("Seasons", 1), Chest::Claimed);
    // Claiming marks the chest at once, while the gift waits among the owed rewards, also across
    // the restart. So the 10 gems are counted after GiveAll, from a sum taken before the claim.
    OwedRewards::Instance().GiveAll(); // the chest's gift still lay in a popup
    EXPECT_EQ(wallet().Gems(), gems + 10);
}

TEST_F(EaselTest, LivesOfACloudCopyHaveGrownByItsPass)
{
    const Json before = easel().GetSaveDataToFirestore();
    easel().BuyMatchPass();
    Match::GameManager::Instance().ChangePower(-1);
    const Json copy = easel().GetSaveDataToFirestore();
    // Back to the state without the pass, so that the limit of 7 can come only from the copy
    // loaded afterwards.
    easel().SetSaveDataFromFirestore(before);
    again();
    // The copy holds 4 lives. At one each half hour, 3 hours are enough for 6 more, so the count
    // ends at the limit: 7 with the pass, where it would be 5 without.
    setClocks(clocks().server.now() + 3 * 3'600'000);
    easel().SetSaveDataFromFirestore(copy);
    again();
    EXPECT_EQ(Match::GameManager::Instance().Power(), 7);
}
