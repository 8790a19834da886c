/*
 * Rewarded adverts are asked for here on a pretend phone, whose settings decide how long an advert
 * lasts and how it ends. A request goes out through AdManager, the phone or the test itself
 * answers through BraxoSdkListener, and the callbacks write the outcome into told, where both the
 * words and their order count. After a restart or a kill the listener has to be connected again
 * before the next request. AdButton puts the same requests behind a button that OfferAd has set
 * up, and Retry starts from a refused request that a notice may offer once more.
 */
#include "base/AudioManager.h"
#include "engine/run/Clock.h"
#include "engine/sound/Sound.h"
#include "game/ads/AdOffer.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"

struct Adverts : SavedGameTest {
    Adverts()
    {
        setClocks("2026-03-01T10:00:00Z");
        Connect("succeed");
    }
    void Connect(const char* ending)
    {
        phone().settings.Set("advert", ending);
        phone().settings.Set("advertSeconds", 3);
        Quelto::BraxoSdkListener::Instance().Enable();
    }
    // Both callbacks run long after this call has returned, so they hold a copy of the name. The
    // name goes in front of the outcome, which tells apart several requests with the same tag.
    void Ask(ADTag tag, const QString& name = "")
    {
        AdManager::Instance().PlayAd(
            {}, tag, [=, this] { told << name + "paid"; }, "SaveAD_Daily", [=, this] { told << name + "refused"; });
    }
    // Forgets earlier answers first, so the result holds what this one request was told. Seven
    // seconds are enough for an advert of three seconds, and also for the search to be given up
    // when the phone has none.
    QStringList Watch(ADTag tag, double seconds = 7)
    {
        told.clear();
        Ask(tag);
        run(seconds);
        return told;
    }
    QStringList told;
};

TEST_F(Adverts, EachEndIsToldOnce)
{
    // The keys are pointers, so the map sorts them by address and the four ends may come in any
    // order. The totals below hold in each order, because just one of the four pays.
    const std::map<const char*, QString> ends { { "succeed", "paid" }, { "fail", "refused" }, { "cancel", "refused" },
        { "none", "refused" } };
    for (const auto& [ending, expected] : ends) {
        phone().settings.Set("advert", ending);
        EXPECT_EQ(Watch(ADTag::None), QStringList(expected)) << ending;
    }
    EXPECT_EQ(PlayerData::Instance().Total_Reward_Ads, 1);
    EXPECT_EQ(SaveUtils::GetInt("showADCount"), 1);
    // The counter for today is named after the fourth argument of PlayAd. Refused adverts must not
    // raise it.
    EXPECT_EQ(SaveUtils::GetInt("ADTodayTimes_SaveAD_Daily"), 1);
}

// The later two are refused while the first advert is still on its way or playing, so their
// answers stand before its payment in told. If a request replaced the one before it, "energy paid"
// would be missing.
TEST_F(Adverts, AnAnswerBelongsToItsRequest)
{
    Ask(ADTag::Energy, "energy ");
    Ask(ADTag::Energy, "second tap ");
    run(1);
    Ask(ADTag::DoubleStarReward, "star "); // while the first advert plays
    run(7);
    EXPECT_EQ(told, QStringList({ "second tap refused", "star refused", "energy paid" }));
}

TEST_F(Adverts, ARewardThatComesAfterTheEndCounts)
{
    // An advert this long never ends by itself within the test, so the messages sent by hand are
    // the ones that decide.
    phone().settings.Set("advertSeconds", 300);
    Ask(ADTag::Energy);
    auto& listener = Quelto::BraxoSdkListener::Instance();
    listener.Receive("onVideoAdClosed", "Energy");
    // A close without a reward isn't a refusal yet: half a second later the reward must still find
    // its request.
    run(.5);
    listener.Receive("onReceiveReward", "0|1"); // some phones don't say for which advert
    run(2);
    EXPECT_EQ(told, QStringList("paid"));
}

TEST_F(Adverts, MusicWaitsUntilTheyAreClosed)
{
    struct Ears : SilentSound {
        void setVolume(double, double music) override { isHeard = music > 0; }
        bool isHeard = false;
    };
    // Three endings: the phone reports reward and close, the reward alone, or nothing at all. In
    // the last two a touch has to bring the music back.
    for (const char* tellsItsEnd : { "closed", "paid", "" }) {
        restart();
        Connect("succeed");
        phone().settings.Set("advertSeconds", 300);
        // The new sound must be in place before the music starts, or Ears wouldn't hear the volume
        // being set.
        setSound(std::make_unique<Ears>());
        const auto& isHeard = static_cast<Ears&>(sound()).isHeard;
        AudioManager::Instance().PlayBGM();
        auto& listener = Quelto::BraxoSdkListener::Instance();
        Ask(ADTag::Energy);
        run(20);
        EXPECT_FALSE(isHeard);
        if (*tellsItsEnd) {
            listener.Receive("onReceiveReward", "0|1|Energy");
            run(2);
            EXPECT_EQ(told.last(), "paid");
            // A reward can come while the advert is still on the screen, so it doesn't start the
            // music.
            EXPECT_FALSE(isHeard);
        }
        listener.Receive("onReceiveReward", "1|1|StarReward"); // 1: an advert that failed, and not the one that plays
        EXPECT_FALSE(isHeard);
        // One side has to be a QString: two plain char pointers would be compared by address and
        // not by their text.
        if (tellsItsEnd == QString("closed"))
            listener.Receive("onVideoAdClosed", "Energy");
        else {
            click({ 540, 900 }); // a touch: the player is back in the game
            run(.1);
            EXPECT_TRUE(AdManager::Instance().IsCalm());
        }
        EXPECT_TRUE(isHeard) << tellsItsEnd;
    }
}

TEST_F(Adverts, WhoAsksAgainRightAfterTheEndTakesNothingFromTheNextOne)
{
    phone().settings.Set("advertSeconds", 300);
    Ask(ADTag::Energy, "closed ");
    run(30);
    Quelto::BraxoSdkListener::Instance().Receive("onVideoAdClosed", "Energy");
    // Half a second after the close the first request still waits for a late reward, so a new one
    // is refused. After another second the wait is over: the first is told "refused", and the
    // reward that follows belongs to the third request.
    run(.5);
    Ask(ADTag::Energy, "too early ");
    run(1);
    Ask(ADTag::Energy, "next ");
    run(1);
    Quelto::BraxoSdkListener::Instance().Receive("onReceiveReward", "0|1|Energy");
    run(.2);
    EXPECT_EQ(told, QStringList({ "too early refused", "closed refused", "next paid" }));
}

TEST_F(Adverts, WhoAsksAgainAfterALostAnswerGetsANewOne)
{
    phone().settings.Set("advertSeconds", 300);
    Ask(ADTag::Energy, "lost ");
    // After 20 seconds without any word from the phone a new request takes the place of the old
    // one. The old one is told "refused" first, so nobody waits forever.
    run(20);
    Ask(ADTag::Energy, "new ");
    Quelto::BraxoSdkListener::Instance().Receive("onReceiveReward", "0|1|Energy");
    run(.2);
    EXPECT_EQ(told, QStringList({ "lost refused", "new paid" }));
}

TEST_F(Adverts, AnEndThatIsToldTwicePaysOnce)
{
    phone().settings.Set("advertSeconds", 300);
    auto& listener = Quelto::BraxoSdkListener::Instance();
    // The short run lets the answer reach its callback before told is looked at.
    const auto end = [&] {
        listener.Receive("adReward", "Energy|1");
        run(.2);
    };
    Ask(ADTag::Energy, "first ");
    run(1);
    end();
    end();
    Ask(ADTag::Energy, "second ");
    end(); // told once more for the first advert
    EXPECT_EQ(told, QStringList("first paid"));
    // The first advert has been paid, so a reward that comes before the phone reports the second
    // one as shown is taken for a repetition. After this report the same message pays.
    listener.Receive("onAdShow", "2|Energy");
    end();
    run(1);
    EXPECT_EQ(told, QStringList({ "first paid", "second paid" }));
}

TEST_F(Adverts, AKilledOnePaysNothingAndCostsNothing)
{
    Ask(ADTag::ClearItemCD);
    run(1);
    kill();
    // The fixture and its told outlive the kill, so an answer to the request from before would
    // still be seen here.
    Connect("succeed");
    run(10);
    EXPECT_TRUE(told.isEmpty());
    EXPECT_EQ(PlayerData::Instance().Total_Reward_Ads, 0);
    // Two paid adverts in a row show that the killed one took none of the two places in the hour.
    EXPECT_EQ(Watch(ADTag::ClearItemCD), QStringList("paid"));
    EXPECT_EQ(Watch(ADTag::ClearItemCD), QStringList("paid")) << "two an hour";
}

TEST_F(Adverts, AnOverlayWaitsForOneThatIsStillLoading)
{
    phone().settings.Set("advert", "none");
    Ask(ADTag::Energy);
    run(2);
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_LoadingAD"));
    picture("loadingAd");
    // The request from before is still open. It finds this advert by itself, and five seconds
    // cover the rest of the search and the three seconds of playing.
    phone().settings.Set("advert", "succeed");
    run(5);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_LoadingAD"));
    EXPECT_EQ(told, QStringList("paid"));
}

TEST_F(Adverts, AnHourHasItsLimits)
{
    // Watches until something other than a payment comes, then makes sure that it was a refusal
    // and that CanShowAD_Normal agrees. The refused try isn't counted.
    const auto watchable = [this](ADTag tag) {
        int count = 0;
        while (Watch(tag) == QStringList("paid"))
            ++count;
        EXPECT_EQ(told, QStringList("refused"));
        EXPECT_FALSE(AdManager::Instance().CanShowAD_Normal(tag));
        return count;
    };
    EXPECT_EQ(AdManager::Instance().LeftWatchADTime(), 0);
    EXPECT_EQ(watchable(ADTag::ClearItemCD), 2);
    run(600);
    EXPECT_EQ(watchable(ADTag::Energy), 4);
    // The last paid advert and the refused try after it take 7 seconds each, so at most 14 of the
    // 3600 seconds have gone, within the 20 allowed.
    EXPECT_NEAR(AdManager::Instance().LeftWatchADTime(), 3600, 20); // the last advert for energy begins a new hour
    // All tags share 25 adverts an hour. ClearItemCD has used 2 and Energy 4, which leaves 19, and
    // the whole test up to here stays far below an hour.
    EXPECT_EQ(watchable(ADTag::None), 25 - 6);

    // Kept for the end of the test, where it lies more than an hour before the adverts watched
    // last.
    const qint64 now = clocks().device.now();
    restart();
    Connect("succeed");
    EXPECT_FALSE(AdManager::Instance().CanShowAD_Normal(ADTag::Energy));
    // A limit may be written as a number or as text. ClearItemCD isn't named and still gets its 2,
    // and 1 + 2 + 2 makes up the new total of 5.
    phone().settings.Set("remoteConfig",
        Json::Object { { "reward_ads_times", 5 }, { "ads_limit", R"({"Energy": 1, "cycle_gift": "2"})" } });
    run(3600);
    EXPECT_EQ(watchable(ADTag::Energy), 1);
    EXPECT_EQ(watchable(ADTag::cycle_gift), 2);
    EXPECT_EQ(watchable(ADTag::ClearItemCD), 2);

    clocks().device.set(now); // as if the phone's clock had been ahead
    EXPECT_TRUE(AdManager::Instance().CanShowAD_Normal(ADTag::Energy));
}

TEST_F(Adverts, ThePassPaysAtOnceWithinTheLimits)
{
    // The phone has no adverts at all, so what is paid below comes from the pass. With 0 seconds
    // to run, the answer must come at once.
    phone().settings.Set("advert", "none");
    PlayerData::Instance().buyADTime = timeFrom("2026-02-01T10:00:00Z");
    EXPECT_EQ(Watch(ADTag::ClearItemCD), QStringList("paid"));
    EXPECT_EQ(Watch(ADTag::ClearItemCD, 0), QStringList("paid"));
    EXPECT_EQ(Watch(ADTag::ClearItemCD, 0), QStringList("refused"));
    // What the pass pays uses up the hour's limit, but isn't counted as an advert that was shown.
    EXPECT_EQ(SaveUtils::GetInt("showADCount"), 0);
}

// The members are set before the constructor's body runs, so the button exists when the first
// offer is made.
struct AdButton : Adverts {
    AdButton()
    {
        button->setPosition({ 400, 900 });
        offer("paid");
    }
    // Each call replaces what the button offered before. The word is copied into the reward, while
    // can is read anew whenever the button asks.
    void offer(const QString& word)
    {
        OfferAd(button, ADTag::ClearItemCD, [=, this](QPointF) { told << word; }, { .can = [this] { return can; } });
    }
    void tap(double seconds)
    {
        click(button);
        run(seconds);
    }
    UiButton* button = qobject_cast<UiButton*>(fromText("UiButton {}"));
    bool can = true;
};

TEST_F(AdButton, WaitsForEachAnswer)
{
    tap(1);
    EXPECT_TRUE(button->waiting());
    tap(1); // a second tap does nothing while the button waits
    // The running advert pays what was offered when it was tapped. The new offer is for the next
    // tap, which is cancelled below and so adds no word.
    offer("paid for the next one");
    run(5);
    EXPECT_EQ(told, QStringList("paid"));
    EXPECT_FALSE(button->waiting());

    phone().settings.Set("advert", "cancel");
    tap(7);
    EXPECT_EQ(told, QStringList("paid"));
    EXPECT_FALSE(button->waiting());
}

TEST_F(AdButton, IsThereOnlyWhileAnAdvertIs)
{
    can = false;
    // The button asks again each second whether it may offer, so a little more than a second shows
    // the change.
    run(1.1);
    tap(5);
    EXPECT_TRUE(button->disabled() && told.isEmpty());
    can = true;
    run(1.1);
    EXPECT_FALSE(button->disabled());
    tap(7);
    tap(7);
    EXPECT_TRUE(button->disabled()) << "two an hour";
    run(3600);
    EXPECT_FALSE(button->disabled());
}

TEST_F(AdButton, PaysWhenItHasGone)
{
    tap(1);
    // The reward refers to the fixture and not to the button, so it can still be paid without it.
    destroyItem(button);
    run(6);
    EXPECT_EQ(told, QStringList("paid"));
}

// A shop draws its shelf anew when an advert pays, and each second.
TEST_F(AdButton, FollowsItsNewestOffer)
{
    const auto drawAnew = [this] { OfferAd(button, ADTag::ShopDaily, {}, { .can = [] { return false; } }); };
    AdManager::Instance().playAdEvent.listen(button, drawAnew);
    // The advert was asked for under the offer from before drawAnew. Small steps stop right after
    // the payment, to see the button before a later second could put it right.
    tap(0);
    while (told.isEmpty())
        run(.02);
    EXPECT_EQ(told, QStringList("paid"));
    EXPECT_TRUE(button->disabled() && !button->waiting());

    Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(button, drawAnew);
    offer("paid"); // from now on the button hears each second after drawAnew
    run(1.1);
    EXPECT_TRUE(button->disabled());
}

TEST_F(AdButton, AsksAgainWhenItIsTapped)
{
    // No second passes between this change and the tap, so the button still looks enabled. It has
    // to ask at the tap itself.
    can = false;
    tap(7);
    EXPECT_TRUE(button->disabled() && told.isEmpty());
}

TEST_F(AdButton, TriesAgainAfterALostAnswer)
{
    phone().settings.Set("advertSeconds", 300);
    tap(5);
    tap(6);
    EXPECT_EQ(told, QStringList());
    tap(1);
    // However the earlier taps were taken, the one reward below must pay one word and not one for
    // each tap.
    EXPECT_TRUE(button->waiting()) << "for the second one";
    Quelto::BraxoSdkListener::Instance().Receive("onReceiveReward", "0|1|ClearItemCD");
    run(.2);
    EXPECT_EQ(told, QStringList("paid"));
}

// What the phone didn't have is offered again, once, by a notice.
struct Retry : Adverts {
    Retry()
    {
        // A notice only comes over an open screen.
        panels.ShowUI(UIPanelDataBase("UIPanel_LoadingAD", UIShowLayer::Normal));
        run(2);
        phone().settings.Set("advert", "none");
        // The last argument is asked later whether the reward still has a point. Without it a
        // notice could offer something useless.
        AdManager::Instance().PlayAd(
            {}, ADTag::Energy, [this] { told << "paid"; }, "", [this] { told << "refused"; }, [this] { return can; });
        run(7);
        // Takes the refusal out of told, so that each test starts with an empty list.
        EXPECT_EQ(std::exchange(told, {}), QStringList("refused"));
    }
    // Gives null when no notice is up after these seconds, so it can be checked like a bool.
    QQuickItem* notice(double seconds = 6)
    {
        run(seconds);
        return findItem(stage().canvas, "UIPanel_TopNoticeBar/go");
    }
    void haveOne() { phone().settings.Set("advert", "succeed"); }
    UISystem& panels = UISystem::Instance();
    bool can = true;
};

TEST_F(Retry, PaysWhatTheFirstOneWouldHave)
{
    EXPECT_FALSE(notice()) << "there is still none";
    haveOne();
    ASSERT_TRUE(notice());
    picture("ad_notice");
    click(notice(0));
    click(notice(0)); // a second tap does nothing
    run(7);
    EXPECT_EQ(told, QStringList("paid"));
    EXPECT_FALSE(notice(60)) << "it was offered once";
    EXPECT_EQ(PlayerData::Instance().Total_Reward_Ads, 1);
}

TEST_F(Retry, LeavesByItself)
{
    haveOne();
    EXPECT_TRUE(notice());
    EXPECT_FALSE(notice(15));
    EXPECT_FALSE(notice(60));
}

TEST_F(Retry, GivesWayToWhatWaits)
{
    haveOne();
    EXPECT_TRUE(notice());
    // The waiting popup must get its turn within two seconds, although the notice would have
    // stayed longer.
    panels.AddToWaitShowList(UIPanelDataBase("UIPanel_NeedleTutor", UIShowLayer::Popup));
    EXPECT_FALSE(notice(2));
    EXPECT_TRUE(panels.TryGetUI("UIPanel_NeedleTutor"));
}

TEST_F(Retry, StaysAwayWhereItHasNoPointAnyMore)
{
    can = false;
    haveOne();
    EXPECT_FALSE(notice());
}

TEST_F(Retry, StaysAwayFromWhoHasAskedAgain)
{
    haveOne();
    EXPECT_EQ(Watch(ADTag::Energy), QStringList("paid"));
    EXPECT_FALSE(notice());
}

TEST_F(Retry, IsForgottenAfterSomeMinutes)
{
    // The phone has nothing during these five minutes. The advert that turns up afterwards comes
    // too late for the old request.
    run(300);
    haveOne();
    EXPECT_FALSE(notice());
}
