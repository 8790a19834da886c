#include "app/savegame/CloudSystem.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/Start.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "game/teams/LeagueManager.h"
#include "native/Records.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "tests/app/StartTest.h"

using Quelto::FirebaseSystem;

// A player with a saved game in the cloud starts the program on a phone that has none.
struct CloudStartTest : StartTest {
    CloudStartTest()
    {
        EXPECT_TRUE(startPlaying());
        PlayerData::Instance().Experience = 60;
        gems = Currencies::Instance().Gems();
        bool isSaved = false;
        run(3);
        CloudSystem::Instance().SavePlayerDataAndUploadCloud([&](bool done) { isSaved = done; });
        run(1);
        EXPECT_TRUE(isSaved);
        const QString user = FirebaseSystem::Instance().FirebaseID();
        const Json copy = phone().cloud.Get("documents", user + "/player_data");
        pickUp(1);
        phone().CallStatic("signIn", {});
        const QString here = phone().CallStatic("getFirebaseUserId", {}).toString();
        phone().cloud.Set("documents", here + "/player_data", With(copy, "firebaseID", here));
    }

    int gems = 0; // in the saved game
    void cloudCalls(const char* how) { phone().settings.Set("cloudCalls", Json::parse(how)); }
    static bool isLoading() { return UISystem::Instance().IsFirstUI("UIPanel_Loading"); }
};

TEST_F(CloudStartTest, TheGameIsThereBeforeANewOneBegins)
{
    start();
    ASSERT_TRUE(waitFor(IsBeginningAnew));
    EXPECT_TRUE(isLoading());
    EXPECT_FALSE(film());
    restart();
    start();
    EXPECT_TRUE(waitFor(isHome));
    EXPECT_EQ(PlayerData::Instance().Experience, 60);
}

TEST_F(CloudStartTest, ACloudThatIsSilentHoldsANewPlayerUpForTenSeconds)
{
    cloudCalls(R"({"readFirestore player_data":"silent"})");
    start();
    EXPECT_FALSE(waitFor(film, 10));
    EXPECT_TRUE(waitFor(film, 5));
    click(stage().center());
    EXPECT_TRUE(waitFor(isPlaying));
}

TEST_F(CloudStartTest, AGameThatComesLateComesBehindTheLoadingScreen)
{
    cloudCalls(R"({"readFirestore player_data":7})"); // seconds; the game is asked for twice
    start();
    ASSERT_TRUE(waitFor(film, 15));
    click(stage().center());
    ASSERT_TRUE(waitFor(isPlaying));
    ASSERT_TRUE(waitFor([] { return CloudSystem::Instance().IsReplacing(); }, 10));
    phone().SendCallback("onOfferwallAdCredited", "25|x"); // for an odd job; the phone tells it only once
    ASSERT_TRUE(waitFor(IsBeginningAnew));
    EXPECT_TRUE(isLoading());
    restart();
    start();
    ASSERT_TRUE(waitFor(isHome));
    run(6);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 25);
}

TEST_F(CloudStartTest, WhoStartsWithoutANetworkIsSignedInWhenThereIsOne)
{
    phone().settings.Set("cloud", "fail");
    start();
    ASSERT_TRUE(waitFor(film, 5)) << "nobody waits for it";
    phone().settings.Set("cloud", "succeed");
    EXPECT_TRUE(waitFor(IsBeginningAnew, 65)) << "nothing has been played yet: here is the saved game";
}

TEST_F(CloudStartTest, AnOddJobIsPaidIntoTheGameThatThePlayerChooses)
{
    phone().settings.Set("cloud", "fail");
    ASSERT_TRUE(startPlaying());
    PlayerData::Instance().Experience = 5;
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } }); // a team is open
    phone().settings.Set("offerwall", "later"); // the wall pays after the next start
    Quelto::BraxoSdk::Instance().DisplayOfferwall();
    run(1);
    phone().settings.Set("cloud", "succeed");
    restart();
    cloudCalls(R"({"readFirestore player_data":6})"); // seconds; the game is asked for twice
    start();
    const auto question = [] { return UISystem::Instance().IsFirstUI<UI_NewFiling>("UI_NewFiling"); };
    ASSERT_TRUE(waitFor(question, 30));
    GameManager::Instance().GiveRewardItem(
        Rewards { { "coins", 5 } }, "Billing", RewardPopup()); // paid for just before
    const auto prizes = [] { return UISystem::Instance().IsFirstUI<UIPanel_ShowRewards>("UIPanel_ShowRewards"); };
    ASSERT_TRUE(waitFor(prizes));
    run(2);
    click(prizes()->btnClose);
    ASSERT_TRUE(waitFor(question)) << "it still wants an answer";
    LeagueManager::Instance().TryAgain(); // as the team page does
    run(10);                              // the player thinks about it
    EXPECT_FALSE(LeagueManager::Instance().isInitSucess) << "what members gave would come into the game that goes";
    phone().settings.Set("cloud", "silent");
    click(question()->btn_OK);
    ASSERT_TRUE(waitFor([] { return UISystem::Instance().IsFirstUI("UIPanel_LoginTip"); }, 60)) << "no answer";
    run(10);

    restart();
    start();
    ASSERT_TRUE(waitFor(question, 30));
    run(2);
    click(question()->btn_OK);
    ASSERT_TRUE(waitFor(IsBeginningAnew));
    restart();
    start();
    ASSERT_TRUE(waitFor(isHome));
    run(6);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 25);
}
