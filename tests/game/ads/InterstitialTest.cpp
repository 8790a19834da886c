// Adverts that come by themselves: when they may, and when they stay away.
#include "engine/run/Clock.h"
#include "game/ads/AdManager.h"
#include "game/ads/InterstitialADManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

using Interstitials = InterstitialADManager;

struct InterstitialTest : SavedGameTest {
    InterstitialTest() { begin(); }
    // Starts a new game under this rule. Here 2 means open and 1 closed. Numbers may be written as
    // text, and a whole entry may be text that holds JSON, as with backMainMenu, so the default
    // has some of each.
    void begin(const char* rule = R"({"isOpen":2,"openLv":"8","wait":100,"adDef":{"finishLevel":{"isOpen":2,"time":150},
        "finishOrder":{"isOpen":"2"},"openGame":{"isOpen":1},"backMainMenu":"{\"isOpen\":2}"}})")
    {
        restart();
        clocks().server.set(timeFrom("2026-03-01T10:00:00Z").toMSecsSinceEpoch());
        // The rule and the player have to be set before Init, and the advert's settings before the
        // first try.
        phone().settings.Set("remoteConfig", Json::Object { { "InterstitialAD", rule } });
        phone().settings.Set("advert", "succeed");
        phone().settings.Set("advertSeconds", 3);
        Quelto::BraxoSdkListener::Instance().Enable();
        player().curLevelIndex = 8;
        player().Pay_Totals = 0;
        player().buyADTime = QDateTime();
        // An advert only comes over an open screen.
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_LoadingAD", UIShowLayer::Normal));
        guard("Init", [] { Interstitials::Instance().Init(); });
        // Passes both the pause of 100 seconds between any two and the 150 of finishLevel, so the
        // first try isn't held back by either.
        run(151);
    }
    static PlayerData& player() { return PlayerData::Instance(); }
    // Counts what was really shown through the player's total. A try that was accepted may still
    // be given up later.
    int comes(Interstitials::Type type = Interstitials::finishLevel, double seconds = 5) // how many adverts were seen
    {
        const int before = player().Total_Full_Ads;
        Interstitials::Instance().TryPlayInterstitialAD(type);
        run(seconds);
        return player().Total_Full_Ads - before;
    }
};

TEST_F(InterstitialTest, OnlySomeMeetThem)
{
    // Each entry changes one thing after a new begin, so no reason can hide behind another. The
    // last two call begin once more with a rule of their own.
    const std::pair<const char*, std::function<void()>> nobody[] {
        { "below the level", [] { player().curLevelIndex = 7; } },
        { "has paid once", [] { player().Pay_Totals = .99f; } },
        { "has the pass", [] { player().AddADGift(); } },
        { "the phone has none", [this] { phone().settings.Set("advert", "none"); } },
        { "closed from afar", [this] { begin(R"({"isOpen":1,"adDef":{"finishLevel":{"isOpen":2}}})"); } },
        { "damaged", [this] { begin(R"({"isOpen":2,"adDef":"{finishLevel"})"); } },
    };
    EXPECT_EQ(comes(), 1);
    for (const auto& [who, change] : nobody) {
        begin();
        change();
        EXPECT_EQ(comes(), 0) << who;
    }
    phone().settings.Set("advert", "succeed");
    begin();
    EXPECT_EQ(comes(Interstitials::openGame) + comes(Interstitials::enterMerge), 0) << "closed, and not named";
    // Its entry is the one written as text inside the rule, so this also shows that such an entry
    // is read.
    EXPECT_EQ(comes(Interstitials::backMainMenu), 1);
}

TEST_F(InterstitialTest, TheyKeepTheirPauses)
{
    clocks().server.set(timeFrom("2026-02-01T10:00:00Z").toMSecsSinceEpoch()); // the clock was ahead, and is set right
    // The 95 seconds run after the try, so the next one falls short of the 100. Ten more make 105,
    // and then it may come.
    EXPECT_EQ(comes(Interstitials::finishLevel, 95), 1);
    EXPECT_EQ(comes(Interstitials::finishOrder, 10), 0) << "too soon after any other";
    EXPECT_EQ(comes(Interstitials::finishOrder, 10), 1);
    run(100);
    AdManager::Instance().PlayAd({}, ADTag::Energy, {});
    run(10);
    // An advert the player asked for starts the common pause too: 10 seconds later nothing comes,
    // 105 seconds later it does.
    EXPECT_EQ(comes(Interstitials::finishOrder, 95), 0) << "the player has just chosen to watch one";
    EXPECT_EQ(comes(Interstitials::finishOrder, 105), 1);
    EXPECT_EQ(comes(Interstitials::finishLevel, 105), 1);
    // Only 105 seconds have passed since the last finishLevel, less than its own 150. For
    // finishOrder the common 100 are enough, so it comes right after.
    EXPECT_EQ(comes(Interstitials::finishLevel), 0) << "this one has a longer pause";
    EXPECT_EQ(comes(Interstitials::finishOrder), 1);
}

TEST_F(InterstitialTest, TheyWaitForACalmMomentOrStayAway)
{
    auto* button = fromText("TouchItem { width: 200; height: 200 }");
    // A finger on the screen holds the advert back. After five seconds the try has been dropped,
    // so letting go doesn't bring it.
    press(centerOf(button));
    EXPECT_EQ(comes(), 0);
    release(centerOf(button));
    run(10);
    EXPECT_EQ(player().Total_Full_Ads, 0) << "it has given up";

    press(centerOf(button));
    // This time the finger lifts after one second, while the try still waits. The advert then
    // keeps away for at least 0.4 seconds and comes within 1.4.
    EXPECT_EQ(comes(Interstitials::finishLevel, 1), 0);
    release(centerOf(button));
    run(.4);
    EXPECT_EQ(player().Total_Full_Ads, 0) << "a quick finger would hit it";
    run(1);
    EXPECT_EQ(player().Total_Full_Ads, 1);
}

TEST_F(InterstitialTest, APanelThatWaitsComesInTheirPlace)
{
    auto* button = fromText("TouchItem { width: 200; height: 200 }");
    press(centerOf(button));
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_ChangeDoubleEnergy", UIShowLayer::Popup));
    // The panel can't open under the finger either, but that it waits is enough to turn the advert
    // down.
    EXPECT_FALSE(Interstitials::Instance().TryPlayInterstitialAD(Interstitials::finishLevel));
    release(centerOf(button));
    run(2);
    UISystem::Instance().HideUI("UIPanel_ChangeDoubleEnergy");
    run(2);
    // The try that was turned down hasn't started a pause, so the next one succeeds at once.
    EXPECT_EQ(comes(), 1);
}

TEST_F(InterstitialTest, WhoPaysWhileOneWaitsIsSparedIt)
{
    // The payment comes after one second, before the 1.5 given here are over. So the conditions
    // must be looked at again just before the advert, not only when it is asked for.
    Interstitials::Instance().TryPlayInterstitialAD(Interstitials::finishOrder, 1.5);
    run(1);
    player().Pay_Totals = 4.99f;
    run(5);
    EXPECT_EQ(player().Total_Full_Ads, 0);
}
