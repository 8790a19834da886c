// What is offered at Andrew's belt for an advert or for coins ends one way, however the player gets there.
#include "game/ads/AdRetry.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/seasons/quick/UIPanelData_WatchAD.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

struct BeltOffer : MainlineTest {
    void show(int price)
    {
        TopResourceManager::Make();
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        offer(price);
        run(1);
    }
    void offer(int price)
    {
        ends.clear();
        UIPanelData_WatchAD request(
            "The oven is empty", "Andrew could bake another tray.", price, "test", [this] { ends << "more"; },
            [this] { ends << "no"; });
        request.canUse = [this] { return !isOver; };
        UISystem::Instance().ShowUI(request, { .skipHide = true });
    }
    void does(const QString& step)
    {
        if (step == "reward" || step == "closed")
            Quelto::BraxoSdkListener::Instance().Receive(step == "reward" ? "onReceiveReward" : "onVideoAdClosed",
                step == "reward" ? "0|1|RefreshDiscount" : "RefreshDiscount");
        else if (step == "board")
            click({ 540, 1900 });
        else if (step == "won")
            isOver = true;
        else if (auto* button = findItem(stage().canvas, step))
            click(button);
        else
            run(step.toDouble());
    }
    QStringList ends;
    bool isOver = false; // the run is over, and more goods would be of no use
};

TEST_F(BeltOffer, EndsOnce)
{
    const struct {
        const char *steps, *advert, *ends;
        int coins = 0, advertSeconds = 3;
    } cases[] = {
        { "close", "succeed", "no" }, { "close close", "succeed", "no" }, { "pay pay 1 pay", "succeed", "more", 30 },
        { "pay close", "succeed", "more", 30 }, { "close pay", "succeed", "no" },
        { "watch watch 8 watch", "succeed", "more" }, { "watch 8 close", "cancel", "no" },
        { "watch 8 pay", "fail", "more", 30 }, { "watch 8 pay", "none", "more", 30 },
        { "watch pay 8", "succeed", "more" }, { "watch close 8", "succeed", "more" },
        { "watch close 8", "cancel", "no" }, { "watch 30 closed close .5 reward", "succeed", "more", 0, 300 },
        { "watch 30 close .5 reward", "succeed", "more", 0, 300 }, { "watch 30 close 3", "succeed", "no", 0, 300 },
        { "watch 2 close 20 board 3", "succeed", "no", 0, 300 }, { "won pay", "succeed", "no" },
        { "won watch 8 close", "succeed", "no" },
        { "watch 30 close 3 reward", "succeed", "no more", 0, 300 }, // the reward still counts, since the run may go on
    };
    for (const auto& test : cases) {
        restartGame();
        isOver = false;
        adverts(test.advert);
        phone().settings.Set("advertSeconds", test.advertSeconds);
        auto& wallet = Currencies::Instance();
        wallet.Add(CurrencyID::Coins, 30, "test");
        const int coins = wallet.Coins();
        show(30);
        for (const auto& step : QString(test.steps).split(' '))
            does(step);
        run(2);
        EXPECT_EQ(ends.join(' '), test.ends) << test.steps << ", " << test.advert;
        EXPECT_EQ(coins - wallet.Coins(), test.coins) << test.steps << ", " << test.advert;
        EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_WatchAD")) << test.steps << ", " << test.advert;
        EXPECT_FALSE(AdRetry::Instance().OnOffer()) << test.steps << ", " << test.advert;
    }
}

TEST_F(BeltOffer, WaitsWhileThePlayerLooksForCoins)
{
    auto& wallet = Currencies::Instance();
    const int price = wallet.Coins() + 10;
    show(price);
    picture("belt-offer");
    for (const auto& [button, panel] : {
             std::pair { "UIPanel_WatchAD/pay", "UI_InternalShop" },
             { "energy", "UIPanel_TopPopup" },
             { "level", "UIPanel_LevelGrowthFund" },
             { "settings", "UIPanel_Setting" },
         }) {
        does(button);
        run(2);
        ASSERT_TRUE(UISystem::Instance().IsFirstUI(panel)) << panel;
        does(QString(panel) + "/close");
        run(2);
        EXPECT_TRUE(ends.isEmpty()) << panel;
    }
    wallet.Add(CurrencyID::Coins, 10, "test");
    does("UIPanel_WatchAD/pay");
    run(1);
    EXPECT_EQ(ends, QStringList("more"));
    EXPECT_EQ(wallet.Coins(), 0);
}

TEST_F(BeltOffer, IsNoTrapForWhoTapsAway)
{
    show(30);
    const QPointF plate(40, 1300); // where a plate was on the belt
    QList<QPointF> places { plate };
    for (const char* name : { "pay", "watch", "close" })
        places << centerOf(findItem(stage().canvas, QString("UIPanel_WatchAD/") + name));
    UISystem::Instance().HideUI("UIPanel_WatchAD");
    run(2);
    const struct {
        int taps;
        double pause;
        bool inTurn; // every other tap is for the plate
    } hands[] = { { 12, .2, false }, { 3, .3, true } };
    for (const auto place : places)
        for (const auto& hand : hands) {
            offer(30);
            for (int tap = 0; tap < hand.taps; ++tap) {
                click(hand.inTurn && tap % 2 ? plate : place);
                run(hand.pause);
            }
            EXPECT_TRUE(ends.isEmpty()) << place.x();
            EXPECT_TRUE(AdManager::Instance().IsCalm()) << place.x();
            UISystem::Instance().HideUI("UIPanel_WatchAD");
            run(2);
            EXPECT_EQ(ends, QStringList("no")) << place.x();
        }
}
