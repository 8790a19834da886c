// Our other games as this one knows them by itself, the popup with their posters, and the ways to their pages.
#include "engine/run/Clock.h"
#include "game/promotion/games/CrossPromotionSystem.h"
#include "game/promotion/games/LoadingPromotionSystem.h"
#include "game/promotion/games/PennocUI_ResumePromotion.h"
#include "game/promotion/games/PennocUI_ResumePromotion_BottomItem.h"
#include "game/shell/GameManager.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/UISystem.h"

struct OurGamesTest : SavedGameTest {
    OurGamesTest() { begin(); }
    void begin()
    {
        clocks().device.set(now);
        games().InitSystem();
    }
    void pass(qint64 seconds) { clocks().device.set(now += seconds * 1000); }
    bool toldOf(const char* label, const char* game) const
    {
        return reports().contains(QString("label,%1,promoteapp,%2,").arg(label, game).toUtf8());
    }
    static CrossPromotionSystem& games() { return CrossPromotionSystem::Instance(); }

    qint64 now = QDateTime::fromString("2026-03-03T12:00:00Z", Qt::ISODate).toMSecsSinceEpoch();
};

TEST_F(OurGamesTest, EitherNameFindsAGameAndItsPicture)
{
    games().Parse(R"({"texture_url": "http://a", "app_info": [
        {"android": "com.vantorel.game", "name": "this one"},
        {"android": "com.owl", "ios": "id7", "icon": "owl.png"},
        {"android": "com.owl", "bg": "sky.png", "icon": "late.png", "banner": "wide.png"}]})");
    EXPECT_FALSE(games().Find("com.vantorel.game")) << "no game recommends itself";
    ASSERT_TRUE(games().TryGetCurrentAppInfo());
    EXPECT_EQ(games().TryGetCurrentAppInfo()->name, "this one");
    EXPECT_FALSE(games().Find(""));
    EXPECT_EQ(games().GetShowMoreGameAppInfo().size(), 1) << "the other one lacks pictures";
    using enum CrossPromotionGames::Art;
    EXPECT_EQ(games().GetCrossPromoteUrl("id7", Icon), "http://a/owl.png");
    EXPECT_EQ(games().GetCrossPromoteUrl("id7", Banner), "");
    EXPECT_EQ(games().GetCrossPromoteUrl("com.owl", Icon), "http://a/owl.png");
    EXPECT_EQ(games().GetCrossPromoteUrl("com.owl", Banner), "http://a/wide.png") << "its first entry has none";
    games().GetMoreGameApp("id7");
    games().GetMoreGameApp("com.else");
    EXPECT_TRUE(toldOf("unknow", "com.owl"));
    EXPECT_FALSE(reports().contains("com.else"));

    games().Parse("no list");
    EXPECT_FALSE(games().HasGames());
    EXPECT_FALSE(games().TryGetCurrentAppInfo());
    EXPECT_FALSE(games().CanShowResumePromotion());
}

TEST_F(OurGamesTest, WhoComesBackIsLeftInPeaceAtFirst)
{
    EXPECT_FALSE(games().CanShowResumePromotion()) << "it only starts the clock";
    pass(21'599);
    EXPECT_FALSE(games().CanShowResumePromotion());
    restart();
    begin();
    pass(1);
    EXPECT_TRUE(games().CanShowResumePromotion());
    GameManager::Instance().paused(true);
    pass(299);
    EXPECT_FALSE(games().CanShowResumePromotion()) << "only a short while away";
    pass(1);
    games().SetResumePromotionActive(false);
    games().CheckCanShow();
    EXPECT_FALSE(games().IsShowingResumePromotion());
    games().SetResumePromotionActive(true);
    games().CheckCanShow();
    run(1);
    auto* popup = UISystem::Instance().TryGetUI("PennocUI_ResumePromotion");
    ASSERT_TRUE(popup);
    EXPECT_FALSE(games().CanShowResumePromotion()) << "one has just come";
    pass(301);
    EXPECT_TRUE(games().CanShowResumePromotion());
    games().CheckCanShow();
    popup->Close();
    run(2);
    EXPECT_FALSE(UISystem::Instance().HasUI()) << "no second one waited behind it";
    EXPECT_FALSE(games().IsShowingResumePromotion());
}

TEST_F(OurGamesTest, PostersGoOnByThemselvesAndLeadThere)
{
    games().ShowResumePromotionUI();
    run(1);
    auto* panel = UISystem::Instance().TryGetUI<PennocUI_ResumePromotion>("PennocUI_ResumePromotion");
    ASSERT_TRUE(panel);
    QSet<QString> names;
    for (int i = 0; i < 3; ++i, run(4.3)) {
        names << panel->txt_Title->text();
        picture("poster " + panel->txt_Title->text());
    }
    EXPECT_EQ(names, QSet<QString>({ "Otters on Trams", "The Owl Post", "Cloud Harbour" }));

    const QPointF play = centerOf(panel->strip) + QPointF(0, 386);
    run(1);
    const QString before = panel->txt_Title->text();
    drag(play - QPointF(200, 400), play - QPointF(-300, 400));
    EXPECT_NE(panel->txt_Title->text(), before);
    click(play);
    EXPECT_FALSE(reports().contains("click_promote_link")) << "it has only just slid there";
    run(1);
    click(play);
    const std::pair<const char*, const char*> packages[] { { "Otters on Trams", "com.vantorel.trams" },
        { "The Owl Post", "com.vantorel.owlpost" }, { "Cloud Harbour", "com.vantorel.clouds" } };
    for (const auto& [name, package] : packages)
        EXPECT_EQ(toldOf("crosspromotion", package), panel->txt_Title->text() == name);
    run(1);
    click(QPointF(540, 300));
    run(1);
    EXPECT_FALSE(UISystem::Instance().HasUIInShow());
}

TEST_F(OurGamesTest, TheLoadingScreensGameComesFromThePhone)
{
    auto& loading = LoadingPromotionSystem::Instance();
    loading.InitSystem();
    EXPECT_FALSE(loading.PackageInfoDict);
    phone().settings.Set("loadingPromotion",
        Json::Object { { "icon_path", "otter.gif" }, { "package_name", "com.vantorel.trams" }, { "anchor_x", "" } });
    loading.InitSystem();
    loading.ParsePackage("{");
    ASSERT_TRUE(loading.PackageInfoDict);
    EXPECT_TRUE(loading.PackageInfoDict->IsGif());
    EXPECT_EQ(loading.PackageInfoDict->anchor_y, .6F);
    loading.GetApp(loading.PackageInfoDict->package_name);
    EXPECT_TRUE(toldOf("loading", "com.vantorel.trams"));
}
