// Messages from the game's makers: what they may bring, how long they stay, and that each pays once. Without a window.
#include "app/start/ActivitySystemOpenConfig.h"
#include "base/SaveUtils.h"
#include "game/events/activity/Activity_CycleGift.h"
#include "game/items/RewardText.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageEvent.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/GameManager.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/Boards.h"

using enum InAppMessagePackType;

struct Messages : BoardTest {
    Messages() { begin(); }
    void begin()
    {
        phone().settings.Set("payment", "succeed");
        Quelto::BraxoSdkListener::Instance().Enable();
        Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
        messages().InitSystem();
        Billing::Instance().QueryOrder();
        OwedRewards::Instance().GiveAll();
        run(1.5);
    }
    void startAgain(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        restartGame(how);
        begin();
    }
    void sendText(const QString& json)
    {
        phone().SendCallback("onInAppMessageDisplayed", json);
        run(1.2);
    }
    void send(const char* id, const QString& action)
    {
        const Json json = Json::Object { { "id", id }, { "title", "A letter" }, { "action", action } };
        sendText(QString::fromStdString(json.write()));
    }
    static InAppMessageSystem& messages() { return InAppMessageSystem::Instance(); }
    static QString current()
    {
        const auto* message = messages().CurrentPackData();
        return message ? message->id : QString();
    }
    void take(const QString& id) // as a panel does that still shows the message
    {
        InAppMessagePackData message;
        message.id = id;
        message.RewardsContainer.AddReward({ "gems", 45 });
        messages().SetPackCollect(message, QPointF());
        run(.1);
    }
    void takeAway(const char* id)
    {
        messages().SetPackShow(id);
        messages().SetPackHide(id);
        run(1.2);
    }
    static int gems() { return Currencies::Instance().Gems(); }
};

TEST_F(Messages, SayWhatTheyBring)
{
    phone().settings.Set("remoteConfig",
        Json::Object { { "group_sweets", Json::Array { "Desserts_2" } },
            { "spring", "app://pack?type=coins&num=30&rewards=gems:7" } });
    const struct {
        const char* action;
        InAppMessagePackType type;
        int cost, lifeTime;
        const char* rewards;
    } cases[] {
        { "app://pack?type=free&lt=3600&rewards=Desserts_1:1,gems:450", Free, 0, 3600, "Desserts_1,1;gems,450" },
        { "x://?rewards=gems:5&&type=gold&num=20&lt=soon", Coins, 20, 0, "gems,5" },
        { "app://pack?type=gem&num=20&rewards=group_sweets:3,Forged_1:9,coins:0,coins", Gems, 20, -1, "Desserts_2,3" },
        { "app://pack?type=iap&payid=24&rewards=Desserts_1:5000", Pay, 0, -1, "Desserts_1,999" },
        { "app://pack?type=ad&rewards=energy:20", AD, 0, -1, "energy,20" },
        { "app://pack?type=ui", UI, 0, -1, "" },
        { "app://pack?type=remote_config&config_key=spring&lt=60", Coins, 30, 60, "gems,7" },
        { "app://cross_promotion?pkg=com.vantorel.owlpost", CrossPromotion, 0, -1, "" },
    };
    for (const auto& [action, type, cost, lifeTime, rewards] : cases) {
        send(action, action);
        const auto* message = messages().CurrentPackData();
        ASSERT_TRUE(message) << action;
        EXPECT_EQ(message->id, action);
        EXPECT_EQ(message->packType, type) << action;
        EXPECT_EQ(message->costNum, cost) << action;
        EXPECT_EQ(message->lifeTime, lifeTime) << action;
        EXPECT_EQ(RewardText::FromPacks(message->RewardsContainer), RewardText::ParseList(rewards)) << action;
        take(action);
    }
}

TEST_F(Messages, ForgedOnesGetNothing)
{
    phone().settings.Set("remoteConfig", Json::Object { { "ring", "app://pack?type=remote_config&config_key=ring" } });
    const int before = gems();
    for (const char* text :
        { "", "free gems", "[]", "{", R"({"id": "forged"})", R"({"action": "app://pack?type=free&rewards=gems:5"})" }) {
        sendText(text);
        EXPECT_EQ(current(), "") << text;
    }
    for (const char* action : {
             "",
             "gems",
             "app://pack?type=Free&rewards=gems:5",
             "app://pack?type=free",
             "app://pack?type=free&rewards=gems",
             "app://pack?type=free&rewards=gems:0",
             "app://pack?type=free&rewards=gems:-5",
             "app://pack?type=free&rewards=gems:99999999999",
             "app://pack?type=free&rewards=Forged_1:1",
             "app://pack?type=free&rewards=../gems:1",
             "app://pack?type=free&rewards=group_of_nothing:1",
             "app://pack?type=free&rewards=AvatarForged:1",
             "app://pack?type=gems&rewards=coins:5",
             "app://pack?type=gems&num=-500&rewards=coins:5",
             "app://pack?type=coins&num=5",
             "app://pack?type=iap&rewards=gems:5",
             "app://pack?type=iap&payid=free&rewards=gems:5",
             "app://pack?type=iap&payid=24&rewards=Forged_1:1",
             "app://pack?type=ad",
             "app://pack?type=remote_config&rewards=gems:5",
             "app://pack?type=remote_config&config_key=nowhere&rewards=gems:5",
             "app://pack?type=remote_config&config_key=ring&rewards=gems:5",
             "app://cross_promotion",
             "app://cross_promotion?pkg=com.forged",
             "app://cycle_gift?remote_key=activity_cycle_gift",
             "app://event?type=free&rewards=gems:5",
         }) {
        send("forged", action);
        EXPECT_EQ(current(), "") << action;
        take("forged");
    }
    EXPECT_EQ(gems(), before);
}

TEST_F(Messages, PayOnceWhateverComesTwiceAndAgainTheNextDay)
{
    const auto gift = "app://pack?type=free&lt=3600&rewards=gems:45";
    const int before = gems();
    for (int day = 1; day < 3; ++day) {
        clocks().server.set(QDateTime({ 2026, 3, day }, { 23, 59 }, Qt::UTC).toMSecsSinceEpoch());
        send("a", gift);
        send("a", gift);
        messages().SetPackShow("a");
        take("a");
        take("a");
        send("a", gift);
        EXPECT_EQ(current(), "");
        clocks().server.set(clocks().server.now() + 11 * 60 * 60 * 1000);
        startAgain(&SavedGameTest::kill);
        send("a", gift);
        EXPECT_EQ(current(), "");
        EXPECT_EQ(gems(), before + 45 * day);
    }
    EXPECT_EQ(SaveUtils::GetList("Quelto_InAppMessage_Taken").size(), 1) << "the last one alone";
}

TEST_F(Messages, AGiftThatIsClosedIsTakenAll)
{
    const int before = gems();
    send("gift", "app://pack?type=free&rewards=gems:45");
    takeAway("gift");
    EXPECT_EQ(gems(), before + 45);
    send("lasting", "app://pack?type=free&lt=60&rewards=gems:45");
    takeAway("lasting");
    EXPECT_EQ(gems(), before + 45) << "it is still there";
    EXPECT_EQ(current(), "lasting");
    send("sale", "app://pack?type=coins&num=5&rewards=gems:45");
    messages().SetPackHide("sale"); // hides nothing, since another message is open
    take("lasting");
    run(1.2);
    takeAway("sale");
    EXPECT_EQ(gems(), before + 90);
    EXPECT_EQ(current(), "");
    send("late", "app://pack?type=free&rewards=gems:45");
    messages().isGameLeaving = true; // its panel closes with all others
    takeAway("late");
    EXPECT_EQ(gems(), before + 90);
    EXPECT_EQ(current(), "late") << "it opens again in the game that comes";
}

TEST_F(Messages, LastFromTheFirstLookByTheServersClock)
{
    send("sale", "app://pack?type=gems&num=5&lt=3600&rewards=coins:45");
    passSeconds(86400);
    startAgain(&SavedGameTest::kill);
    ASSERT_EQ(current(), "sale") << "nobody has seen it yet";
    EXPECT_TRUE(messages().TryShowPackUIAuto());
    messages().SetPackShow("sale");
    send("next", "app://pack?type=ui");
    passSeconds(1800);
    startAgain(&SavedGameTest::kill);
    ASSERT_EQ(current(), "sale");
    EXPECT_FALSE(messages().TryShowPackUIAuto()) << "the player knows it";
    clocks().device.set(clocks().device.now() + 86'400'000); // the phone's clock is turned
    messages().SetPackShow("sale");
    run(1.2);
    EXPECT_EQ(current(), "sale");
    clocks().server.set(messages().CurrentPackData()->ShowEndDate.toMSecsSinceEpoch());
    run(1.2);
    EXPECT_EQ(current(), "next");
    const int before = gems();
    take("sale");
    EXPECT_EQ(gems(), before);
}

TEST_F(Messages, OneThatDoesntLastStaysUntilItsPanelHasGone)
{
    send("words", "app://pack?type=ui");
    send("next", "app://pack?type=ui");
    messages().SetPackShow("words");
    run(5);
    EXPECT_EQ(current(), "words");
    startAgain(&SavedGameTest::kill);
    EXPECT_EQ(current(), "words");
    EXPECT_TRUE(messages().TryShowPackUIAuto());
    takeAway("words");
    EXPECT_EQ(current(), "next");
}

TEST_F(Messages, FiveWait)
{
    for (const char* id : { "0", "1", "2", "3", "4", "5", "6" })
        send(id, "app://pack?type=ui");
    for (const char* id : { "0", "2", "3", "4", "5", "6", "" }) {
        EXPECT_EQ(current(), id);
        startAgain();
        takeAway(id);
    }
}

TEST_F(Messages, NobodysGiftWaitsBehindWhatIsForMoney)
{
    const auto sale = "app://pack?type=iap&payid=24&rewards=gems:5";
    send("sale", sale);
    EXPECT_FALSE(messages().TryShowPackUIAuto(false));
    send("other sale", sale);
    send("gift", "app://pack?type=free&rewards=gems:45");
    send("words", "app://pack?type=ui");
    for (const char* id : { "gift", "words" }) {
        EXPECT_TRUE(messages().TryShowPackUIAuto(false));
        EXPECT_EQ(current(), id);
        takeAway(id);
    }
    for (const char* id : { "sale", "other sale" }) {
        EXPECT_FALSE(messages().TryShowPackUIAuto(false));
        EXPECT_TRUE(messages().TryShowPackUIAuto());
        EXPECT_EQ(current(), id);
        takeAway(id);
    }
}

TEST_F(Messages, WhatIsPaidForWhileAnotherHasItsTurnIsOver)
{
    send("sale", "app://pack?type=iap&payid=24&rewards=gems:5");
    const auto sale = messages().CurrentPackData()->ForSale();
    send("gift", "app://pack?type=free&rewards=gems:45");
    EXPECT_TRUE(messages().TryShowPackUIAuto(false));
    Billing::Instance().TryMakePurchase(sale, {});
    run(1);
    takeAway("gift");
    EXPECT_EQ(current(), "");
}

TEST_F(Messages, AnAdvertPaysEvenIfItsMessageHasEnded)
{
    for (const char* action : { "app://pack?type=ad&rewards=gems:5", "app://pack?type=ad&lt=10&rewards=gems:5" }) {
        const int before = gems();
        send(action, action);
        messages().SetPackShow(action);
        const auto message = *messages().CurrentPackData();
        passSeconds(20);
        messages().SetPackHide(action);
        run(1.2);
        EXPECT_EQ(current(), "");
        for (int advert = 0; advert < 2; ++advert) {
            messages().SetPackCollect(message, QPointF());
            EXPECT_EQ(gems(), before + 5);
            EXPECT_FALSE(messages().CanCollect(message));
        }
        send(action, action);
        EXPECT_EQ(current(), "");
    }
}

TEST_F(Messages, WhatWasBoughtComesOnceAndAlsoLate)
{
    const auto sale = "app://pack?type=iap&payid=24&lt=3600&rewards=gems:300";
    for (const char* payment : { "succeed", "later" }) {
        const int before = gems();
        send(payment, sale);
        messages().SetPackShow(payment);
        phone().settings.Set("payment", payment);
        Billing::Instance().TryMakePurchase(messages().CurrentPackData()->ForSale(), {});
        run(.3);
        startAgain(&SavedGameTest::kill);
        EXPECT_EQ(current(), "");
        send(payment, sale);
        EXPECT_EQ(current(), "");
        startAgain();
        EXPECT_EQ(gems(), before + 300);
    }
}

TEST_F(Messages, WhatComesLateLeavesTheNextOneAlone)
{
    const auto sale = "app://pack?type=iap&payid=24&lt=3600&rewards=gems:300";
    send("weekly", sale);
    messages().SetPackShow("weekly");
    phone().settings.Set("payment", "later");
    Billing::Instance().TryMakePurchase(messages().CurrentPackData()->ForSale(), {});
    const int before = gems();
    passSeconds(7 * 86400);
    run(1.2);
    send("weekly", sale);
    messages().SetPackShow("weekly");
    startAgain();
    EXPECT_EQ(current(), "weekly");
    startAgain();
    EXPECT_EQ(gems(), before + 300);
}

TEST_F(Messages, TheirSavedFormStays)
{
    SaveUtils::SetString(
        "Quelto_InAppMessage_CurrentPack", R"({ "version": 2, "id": "old", "packType": 1, "costNum": 20,
        "discount": "1.5", "hasShow": true, "lifeTime": 3600, "ShowEndDate": "638500000000000000",
        "rewards": "inappmessage,:gems,450;Desserts_1,1" })");
    InAppMessageSystem saved;
    const auto* message = saved.CurrentPackData();
    ASSERT_TRUE(message);
    EXPECT_EQ(message->packType, Gems);
    EXPECT_EQ(message->costNum, 20);
    EXPECT_TRUE(message->hasShow);
    EXPECT_EQ(message->ShowEndDate, timeFrom("2024-04-29T15:06:40Z"));
    EXPECT_EQ(RewardText::FromPacks(message->RewardsContainer), RewardText::ParseList("gems,450;Desserts_1,1"));
}

TEST_F(Messages, DamageCostsOnlyWhatIsDamaged)
{
    for (const char* id : { "a", "b", "c", "d" })
        send(id, "app://pack?type=ui");
    const auto damage = [](const QString& key) {
        const QString text = SaveUtils::GetString(key);
        SaveUtils::SetString(key, text.chopped(20));
        return text.chopped(20);
    };
    const QString waiting = damage("Quelto_InAppMessage_WaitList"), open = damage("Quelto_InAppMessage_CurrentPack");
    startAgain();
    EXPECT_EQ(SaveUtils::GetString("Quelto_InAppMessage_WaitList_damaged"), waiting);
    EXPECT_EQ(SaveUtils::GetString("Quelto_InAppMessage_CurrentPack_damaged"), open);
    for (const char* id : { "b", "c", "" }) {
        EXPECT_EQ(current(), id);
        takeAway(id);
    }
}

TEST_F(Messages, RecommendAGameWhileNoOtherIsPromoted)
{
    const auto owl = "app://crosspromotion?package=com.vantorel.owlpost",
               trams = "app://crosspromotion?pkg=com.vantorel.trams";
    auto& games = Activity_CrossPromotion::Instance();
    send("owl", owl);
    EXPECT_FALSE(games.HasPromotion()) << "it begins when it is seen";
    EXPECT_TRUE(messages().TryShowPackUIAuto());
    run(1);
    EXPECT_EQ(games.GetPackageName(), "The Owl Post");
    EXPECT_EQ(current(), "");
    send("trams", trams);
    EXPECT_EQ(current(), "");
    EXPECT_EQ(games.GetPackageName(), "The Owl Post");
    send("words", "app://pack?type=ui");
    EXPECT_TRUE(messages().TryShowPackUIAuto());
    phone().settings.Set("otherApps", "com.vantorel.owlpost");
    EXPECT_TRUE(games.TryClaimRewards());
    takeAway("words");
    startAgain();
    send("owl", owl);
    EXPECT_EQ(current(), "") << "it would be paid once more";
}

TEST_F(Messages, StartAChainOfGiftsWhereTheGameHasIt)
{
    phone().settings.Set("remoteConfig", Json::Object { { "eggs", R"({"duration": 3600, "packages": []})" } });
    auto& gifts = Activity_CycleGift::Instance();
    send("a", "app://cyclegift?remote_key=eggs");
    EXPECT_EQ(current(), "") << "it isn't in this game, and nobody waits for it";

    using namespace Quelto::Activity;
    ActivitySystem::Instance().InitSystemAsync({ { ActivityType::CycleGift, "", "", "", &gifts } });
    send("b", "app://cycle_gift?config_key=eggs");
    ASSERT_EQ(current(), "b");
    EXPECT_TRUE(messages().TryShowPackUIAuto());
    run(2);
    EXPECT_TRUE(gifts.HasCycleGift());
    EXPECT_EQ(current(), "b") << "the player is reading it";
    takeAway("b");
    send("c", "app://cyclegift?remote_key=eggs");
    EXPECT_EQ(current(), "") << "one at a time";
}

TEST_F(Messages, AreHeardByWhoOnlyListens)
{
    auto& events = InAppMessageEvent::Instance();
    QStringList heard;
    send("a", "app://event?type=festival&name=lanterns");
    send("b", "app://event?type=festival&name=boats");
    send("c", "app://event?name=nobody's");
    auto listener = std::make_unique<QObject>();
    events.Register("festival", listener.get(), [&](const auto& content) { heard << content["name"]; });
    EXPECT_EQ(heard, QStringList("boats"));
    events.Register("festival", nullptr, [&](const auto& content) { heard << content["name"].toUpper(); });
    send("d", "app://event?type=festival&name=kites&name=cakes");
    listener.reset();
    send("e", "app://event?type=festival&name=tea");
    EXPECT_EQ(heard, QStringList({ "boats", "KITES", "kites", "TEA" })) << "the newest hears first";
    events.RemoveAllRegister("festival");
    send("f", "app://event?type=festival&name=toast");
    EXPECT_EQ(heard.size(), 4);
    EXPECT_EQ(current(), "");
}
