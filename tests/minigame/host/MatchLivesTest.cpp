// The lives of the tile game as the player sees them.
#include "minigame/host/MatchLives.h"
#include "engine/run/Clock.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/purchase/PayButton.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/game/UIPanel_Match_RecoveryLife.h"
#include "minigame/package/state/GameManager.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

using enum Match::GamePropType;

struct MatchLivesTest : GameTest {
    Match::GameManager& player = Match::GameManager::Instance();
};

TEST_F(MatchLivesTest, TheCounterTellsHowManyAndUntilWhen)
{
    auto* lives = qobject_cast<MatchLives*>(fromText("MatchLives {}"));
    // Moves the server's clock on and then runs one second, so each call takes a second more than
    // it says.
    const auto shown = [&](int secondsLater) {
        setClocks(clocks().server.now() + 1000 * secondsLater);
        run(1); // the lives are looked at once a second
        return (lives->endless() ? "endless" : QString::number(lives->value())) + ' ' + lives->timer();
    };
    EXPECT_EQ(shown(0), "5 ");
    player.ChangePower(-2);
    EXPECT_EQ(lives->timer(), "30:00") << "at once";
    // 99 + 1 seconds are 1:40, and 30:00 less that is 28:20.
    EXPECT_EQ(shown(99), "3 28:20");
    // Another 1700 seconds use up the 28:20 exactly: a fourth life comes and the half hour for the
    // next begins.
    EXPECT_EQ(shown(1699), "4 30:00");
    // This prop is counted in seconds. One passes in shown(0), and 5400 are 1h 30m.
    player.ChangeGamePropCount(ePowerUnlimitTimeProp, 5401);
    EXPECT_EQ(shown(0), "endless 1h 30m");
    // Ordinary lives go on growing under the endless ones: an hour and a half is more than the
    // half hour which the fifth needed.
    EXPECT_EQ(shown(5399), "5 ") << "grew meanwhile";
}

// Starts with no lives and the panel open. begin() stands apart because a restart closes the
// panel, and a test that restarts must open it again and get the new pointer.
struct RecoveryLife : BoardTest {
    RecoveryLife()
    {
        Match::GameManager::Instance().ChangePower(-5);
        begin();
    }
    void begin()
    {
        for (const char* call : { "advert", "payment" })
            phone().settings.Set(call, "succeed");
        phone().settings.Set("advertSeconds", 1);
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_RecoveryLife", UIShowLayer::Popup));
        run(2);
        panel = UISystem::Instance().IsFirstUI<UIPanel_Match_RecoveryLife>("UIPanel_Match_RecoveryLife");
    }
    UIPanel_Match_RecoveryLife* panel;
};

TEST_F(RecoveryLife, ComesForGemsOrAnAdvert)
{
    auto& wallet = Currencies::Instance();
    // Leaves 39 gems, enough for one refill at 20 but not for two.
    wallet.Spend(CurrencyID::Gems, wallet.Gems() - 39, "test");
    click(panel->btn_AD);
    run(4);
    EXPECT_EQ(panel->text_Forever->text(), "1");
    // 2 seconds in begin() and 4 here. The life from the advert doesn't start the half hour anew.
    EXPECT_EQ(panel->t_clock->text(), "29:54");
    click(panel->btn_Pay);
    run(2);
    // One life from the advert and five from the refill; a purchase may go over the limit of 5,
    // though nothing grows there.
    EXPECT_EQ(panel->text_Forever->text(), "6") << "beyond the most";
    EXPECT_EQ(wallet.Gems(), 19);
    EXPECT_TRUE(panel->go_max->isVisible());
    EXPECT_TRUE(panel->btn_AD->disabled());
    EXPECT_EQ(panel->btn_AD->text(), "Free") << "adverts are left; it isn't time that is lacking";
    picture("lives");

    click(panel->btn_Pay);
    run(2);
    EXPECT_EQ(panel->text_Forever->text(), "6");
    EXPECT_EQ(wallet.Gems(), 19);
}

TEST_F(RecoveryLife, FiveAreNotFullWhereThereAreSevenPlaces)
{
    MatchGameManager::Instance().BuyMatchPass();
    // Five lives would be full without the pass. With its limit of 7 the clock must go on and
    // adverts stay on offer.
    Match::GameManager::Instance().ChangePower(5);
    run(1);
    EXPECT_FALSE(panel->go_max->isVisible());
    EXPECT_TRUE(panel->clock->isVisible());
    EXPECT_FALSE(panel->btn_AD->disabled());
}

TEST_F(RecoveryLife, APackIsSoldOnlyWhole)
{
    // Restarts with this offer set from afar and gives the panel's buy button. The panel is a new
    // one each time, so buttons from earlier calls must not be used.
    const auto sell = [&](const char* remote) {
        restartGame([&] {
            restart();
            phone().settings.Set("remoteConfig", Json::Object { { "match_refillpack", Json::parse(remote) } });
        });
        begin();
        return findItem(panel, "buyPack");
    };
    // If one part is missing, unknown or worth nothing, the whole pack stays hidden, so that
    // nobody pays for less than is shown.
    for (const char* remote : {
             R"({ "matchenergy": 5, "reward1": "gems,220", "reward2": "Remove,5" })", // no "payid": can't be sold
             R"({ "payid": 84, "reward1": "gems,220" })",
             R"({ "payid": 84, "reward1": "gems,220", "reward2": "Remove" })",
             R"({ "payid": 84, "reward1": "gems,220", "reward2": "Balloon,5" })", // "Balloon" is from a newer game
             R"({ "payid": 84, "matchenergy": 0, "reward1": "gems,220", "reward2": "Remove,5" })",
         })
        EXPECT_FALSE(sell(remote)->isVisible()) << remote;

    auto* buy = sell(R"({ "payid": 84, "matchenergy": 7, "reward1": "gems,220", "reward2": "Remove,5" })");
    EXPECT_EQ(qobject_cast<PayButton*>(buy)->text(), "$2.99") << "the store knows its number";
    const int gems = Currencies::Instance().Gems();
    click(buy);
    run(2);
    click(findItem(stage().canvas, "collect"));
    run(3);
    // All 7 lives of the pack arrive, although only 5 would grow by themselves. "Remove" is the
    // helper that clears the tray.
    EXPECT_EQ(panel->text_Forever->text(), "7");
    EXPECT_EQ(Match::GameManager::Instance().GetGamePropCount(eMatchRecycleProp), 5);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 220);
}
