// Our other games: their list, the promotion of one of them, and the screens that show them.
#include "app/start/ActivitySystemOpenConfig.h"
#include "app/start/Features.h"
#include "base/Localization.h"
#include "engine/run/Clock.h"
#include "game/menu/panels/UIPanel_CrossPromotion.h"
#include "game/menu/panels/UIPanel_ExitGame.h"
#include "game/menu/panels/UIPanel_MoreGame.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

using namespace Quelto::Activity;

struct CrossPromotionTest : SavedGameTest {
    CrossPromotionTest() { begin(); }
    void begin()
    {
        PlugInFeatures();
        Currencies::Instance().Init();
        OwedRewards::Instance().GiveAll();
        Quelto::BraxoSdkListener::Instance().Enable();
        clocks().server.set(now);
        if (!config.isNull())
            phone().settings.Set("remoteConfig", Json::Object { { "activity_cross_promotion", config } });
        ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
        run(.1);
    }
    void beginWith(const Json& text)
    {
        config = text;
        restart();
        begin();
    }
    void pass(qint64 seconds)
    {
        clocks().server.set(now += seconds * 1000);
        run(.1);
    }
    template <class T> T* open(const char* name)
    {
        UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup));
        run(1.5);
        return UISystem::Instance().TryGetUI<T>(name);
    }
    static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }

    static constexpr auto owl = "com.vantorel.owlpost";
    qint64 now = timeFrom("2026-03-03T12:00:00Z").toMSecsSinceEpoch();
    Json config;
};

TEST_F(CrossPromotionTest, WithoutAListNothingOfItIsThere)
{
    using enum ActivityModuleState;
    const std::pair<Json, ActivityModuleState> cases[] {
        { "", Closed },
        { R"({"duration": 60, "texture_url": "http://a", "app_info": []})", Closed },
        { "no list", Error },
        { R"({"app_info": [{"android": "a"}], "rewards": [{"name": "gems", "num": "many"}]})", Error },
        { R"({"app_info": [{"android": "a"}], "rewards": [{"name": "gems"}]})", Error },
        { R"({"app_info": [{"android": "a"}], "rewards": [{"num": 20}]})", Error },
        { R"({"app_info": [{"android": "a"}]})", Success },
    };
    for (const auto& [text, state] : cases) {
        beginWith(text);
        EXPECT_EQ(games().InitState(), state) << text.write();
        EXPECT_EQ(games().HasGames(), state == Success);
        EXPECT_EQ(open<UIPanel_ExitGame>("UIPanel_ExitGame")->moreGameBanner->isVisible(), state == Success);
    }
}

TEST_F(CrossPromotionTest, AVisitIsThankedForOnce)
{
    EXPECT_FALSE(games().HasPromotion());
    EXPECT_FALSE(open<UIPanelBase>("UIPanel_CrossPromotion"));
    games().SaveNewPromotion(owl);
    const int before = Currencies::Instance().Gems();
    EXPECT_FALSE(games().TryClaimRewards()) << "it isn't installed";
    phone().settings.Set("otherApps", "com.else com.vantorel.owlpost");
    EXPECT_TRUE(games().TryClaimRewards());
    EXPECT_FALSE(games().TryClaimRewards());
    run(.1);
    kill();
    begin();
    run(1);
    EXPECT_EQ(Currencies::Instance().Gems(), before + 20);
    EXPECT_FALSE(games().HasPromotion());
    EXPECT_FALSE(games().TryClaimRewards());
}

TEST_F(CrossPromotionTest, APromotionEndsByTheServersClock)
{
    games().SaveNewPromotion(owl);
    pass(259'199);
    EXPECT_TRUE(games().HasPromotion());
    restart();
    begin();
    EXPECT_TRUE(games().HasPromotion()) << "it outlives a restart";
    phone().settings.Set("otherApps", owl);
    pass(1);
    EXPECT_FALSE(games().HasPromotion());
    EXPECT_FALSE(games().TryClaimRewards());
    run(2);
    EXPECT_TRUE(games().HasGames());
}

TEST_F(CrossPromotionTest, AGameThatLeftTheListIsNotPromoted)
{
    games().SaveNewPromotion(owl);
    games().SaveNewPromotion("com.else");
    EXPECT_TRUE(games().HasPromotion()) << "an unknown one doesn't end it";
    beginWith(R"({"app_info": [{"android": "com.vantorel.trams"}]})");
    EXPECT_FALSE(games().HasPromotion());
}

TEST_F(CrossPromotionTest, TravelsWithThePlayer)
{
    EXPECT_EQ(games().GetLocalDataForCloudData().write(), "{}");
    games().SaveNewPromotion(owl);
    const Json block = games().GetLocalDataForCloudData();
    pickUp(1);
    begin();
    games().SetCloudDataToLocalData(Json::Object());
    EXPECT_EQ(games().GetLocalDataForCloudData().write(), "{}");
    games().SetCloudDataToLocalData(block);
    ActivitySystem::Instance().RefreshActivity(true);
    EXPECT_TRUE(games().HasPromotion());
    EXPECT_EQ(games().GetPackageName(), "The Owl Post");
}

TEST_F(CrossPromotionTest, ThePanelLeadsThereAndThanks)
{
    games().SaveNewPromotion(owl);
    auto* panel = open<UIPanel_CrossPromotion>("UIPanel_CrossPromotion");
    ASSERT_TRUE(panel);
    picture("promotion");
    click(panel->btn_ok);
    run(1);
    EXPECT_FALSE(games().ActivityData().Claimed);
    phone().settings.Set("otherApps", owl);
    GameManager::Instance().paused(false);
    EXPECT_EQ(panel->btn_ok->text(), Localization::Translate("Obj/SpurLine/Reward/Btn1"));
    click(panel->btn_ok);
    EXPECT_TRUE(games().ActivityData().Claimed);
    EXPECT_EQ(panel->btn_ok->text(), Localization::Translate("Obj/SpurLine/Reward/Btn2"));
    run(2);
    EXPECT_TRUE(UISystem::Instance().TryGetUI("UIPanel_ShowRewards"));
}

TEST_F(CrossPromotionTest, EachGameHasItsBanner)
{
    auto* panel = open<UIPanel_MoreGame>("UIPanel_MoreGame");
    picture("more-games");
    QStringList names;
    for (auto* child : panel->layoutGroup->childItems())
        names << qobject_cast<UI_MoreGame_Banner*>(child)->text_name->text();
    EXPECT_EQ(names, QStringList({ "Otters on Trams", "The Owl Post", "Cloud Harbour" }));
}

TEST_F(CrossPromotionTest, WhoLeavesSeesTheNextOneEachTime)
{
    QStringList names;
    for (int i = 0; i < 4; ++i) {
        auto* panel = open<UIPanel_ExitGame>("UIPanel_ExitGame");
        names << panel->moreGameBanner->text_name->text();
        picture("exit-game");
        panel->Close();
        run(1);
    }
    EXPECT_EQ(names, QStringList({ "Otters on Trams", "The Owl Post", "Cloud Harbour", "Otters on Trams" }));
}
