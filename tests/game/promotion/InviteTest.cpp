// Who invites friends is thanked for each of them once, and for nothing else.
#include "base/TimeManager.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/UIPanel_InviteFriends.h"
#include "sdk/core/config/WebAddresses.h"
#include "tests/support/Boards.h"
#include "tests/support/WebServer.h"
#include "ui/panels/UISystem.h"
#include <QClipboard>
#include <QGuiApplication>

struct InviteTest : BoardTest {
    InviteTest()
    {
        server.answer = [this](const WebServer::Asked&) -> WebServer::Answer { return { 200, reply }; };
        begin();
    }
    void begin()
    {
        Quelto::WebAddresses::Instance().UseServer(server.address(""));
        phone().settings.Set("remoteConfig", Json::Object { { "invitefriends", terms } });
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 12 }, { "keptOpen", "" } });
        invites().InitRemote();
    }
    void beginWith(const char* remote)
    {
        terms = Json::parse(remote);
        restartGame();
        begin();
    }
    static InviteSystem& invites() { return InviteSystem::Instance(); }
    static int energy() { return Currencies::Instance().Energy(); }
    static UIPanel_InviteFriends* panel()
    {
        return UISystem::Instance().TryGetUI<UIPanel_InviteFriends>("UIPanel_InviteFriends");
    }

    WebServer server;
    QByteArray reply = "{}";
    Json terms = Json::Object { { "isopen", 2 }, { "open_lv", 10 }, { "goal_lv", 6 }, { "reward_count", 50 } };
};

TEST_F(InviteTest, ForgedNoticesGiveNothing)
{
    const char* notices[] {
        R"({"name":"energy","num":80})", // a friend's game may have other terms
        R"({"name":"energy","num":1})",
        R"({"name":"energy","num":101})",
        R"({"name":"energy","num":0})",
        R"({"name":"energy","num":-50})",
        R"({"name":"energy","num":1e9})",
        R"({"name":"energy","num":99999999999999})",
        R"({"name":"energy","num":"many"})",
        R"({"name":"energy"})",
        R"({"name":"gems","num":50})",
        R"({"name":"InfiniteEnergy","num":50})",
        R"({"name":"../energy","num":50})",
        R"({"num":50})",
        R"([{"name":"energy","num":50}])",
        "50",
        "energy",
        "",
    };
    InviteSystem::Notices all;
    for (const char* notice : notices)
        all["friend-" + QString::number(all.size())] = notice;
    const int before = energy();
    invites().GetReward(all);
    run(.1); // one frame saves all of it, however the game ends
    restartGame(&SavedGameTest::kill);
    OwedRewards::Instance().GiveAll();
    EXPECT_EQ(energy(), before + 81);
    invites().GetReward(all);
    run(.1);
    restartGame(&SavedGameTest::kill);
    OwedRewards::Instance().GiveAll();
    EXPECT_EQ(energy(), before + 81) << "each of them once";
}

TEST_F(InviteTest, WhatFriendsHaveLeftIsHeardOfAtTheStart)
{
    const std::pair<const char*, int> starts[] {
        { R"({"result":"ok","data":{"a.b/c d":{"name":"energy","num":50}}})", 50 },
        { R"({"result":"ok","data":{"a.b/c d":{"name":"energy","num":50},"new":{"name":"energy","num":20}}})", 20 },
    };
    for (const auto& [left, given] : starts) {
        reply = left;
        restartGame();
        OwedRewards::Instance().GiveAll();
        const int before = energy();
        begin();
        EXPECT_TRUE(waitFor([] { return UISystem::Instance().TryGetUI("UIPanel_ShowRewards"); }));
        run(2);
        picture("invite thanks");
        click(findItem(UISystem::Instance().TryGetUI("UIPanel_ShowRewards"), "collect"));
        run(2);
        EXPECT_EQ(energy(), before + given);
    }
}

TEST_F(InviteTest, AFriendLeavesWordAtTheGoal)
{
    beginWith(R"({"reward_count":80,"goal_lv":7})");
    SaveUtils::SetString("_attribution_data", "mia");
    const auto unsent = [] { return SaveUtils::GetString("invite_with_link_last_json"); };
    for (const int level : { 6, 8 })
        TaskGoalsManager::Instance().changeLevelAction(level);
    EXPECT_EQ(unsent(), "");
    TaskGoalsManager::Instance().changeLevelAction(7);
    EXPECT_EQ(unsent(), R"({"name":"energy","num":80})");
}

TEST_F(InviteTest, ItIsOpenOnItsTermsAndComesOnceAWeek)
{
    const std::pair<const char*, bool> cases[] {
        { "{}", false },
        { R"("no terms")", false },
        { R"({"isopen":1,"open_lv":5})", false },
        { R"({"isopen":2})", false },
        { R"({"isopen":2,"open_lv":13})", false },
        { R"({"isopen":2,"open_lv":12})", true },
    };
    for (const auto& [remote, isOpen] : cases) {
        beginWith(remote);
        EXPECT_EQ(invites().IsOpen(), isOpen) << remote;
        EXPECT_EQ(invites().OfferOnce(), isOpen) << remote;
    }
    EXPECT_FALSE(invites().OfferOnce());
    passSeconds(7 * 86400 - 60);
    EXPECT_FALSE(invites().OfferOnce());
    passSeconds(61);
    EXPECT_TRUE(invites().OfferOnce());

    SaveUtils::SetDate("InvitePopTime", TimeManager::ServerUtcNow().addYears(4));
    beginWith(R"({"isopen":2,"open_lv":12})");
    EXPECT_TRUE(invites().OfferOnce()) << "the clock was ahead then";
}

TEST_F(InviteTest, ThePanelSharesTheLink)
{
    phone().settings.Set("share", "succeed");
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_InviteFriends", UIShowLayer::Popup));
    run(1);
    ASSERT_TRUE(panel());
    EXPECT_EQ(panel()->t_RewardCount->text(), "50");
    picture("invite");
    click(panel()->btn_share1);
    run(.1);
    EXPECT_TRUE(QGuiApplication::clipboard()->text().startsWith("https://vantorel.example/join/"));

    invites().GetReward({ { "friend", R"({"name":"energy","num":50})" } });
    run(1);
    ASSERT_TRUE(panel()) << "what comes by itself doesn't take it away";
    click(findItem(panel(), "close"));
    run(2);
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_ShowRewards"));
}
