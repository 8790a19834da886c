// The home page by touch: the buttons of its features, and what waits for the player who comes back.
#include "app/drive/Hand.h"
#include "app/start/ActivitySystemOpenConfig.h"
#include "engine/run/Pace.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/signin/SignInSystem.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/panels/chapter/UIPanel_Jigsaw.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/offers/OfferPushChain.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "tests/support/Mainline.h"
#include "ui/actions/UI_Manager.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorLayer.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/Nudge.h"
#include <QCoreApplication>

struct HomePage : WithoutPass {
    HomePage()
    {
        TopResourceManager::Make();
        features.clear();
        OfferPushChain::Instance();
        pace().heldUp += 1000; // the game has been open for a while
    }
    void comeBack(double seconds = 1.5)
    {
        panels.HideUI("UI_MainMenu");
        run(1);
        panels.ShowUI(UIPanelData_MainMenu());
        run(seconds);
        page = panels.TryGetUI<UI_MainMenu>("UI_MainMenu")->pagePlay;
    }
    static void goToLevel(int level)
    {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", level }, { "finalTask", QString("%1_final").arg(level) }, { "idList", "[]" } });
    }
    static void haveOffers() // a package, the ferry's tickets, and the lunch box, which was offered yesterday
    {
        for (const char* lesson :
            { "ShowPaper", "SettingChangePosTip", "YurnLevelChest1", "YurnLevelReward1", "YurnLeagueGuide" })
            UI_TutorManager::SetKnown(lesson);
        Quelto::TimerSystem::Instance().InitSystem();
        loop().startSteps(nullptr, InitActivity);
        goToLevel(5);
        line().levelCompleted(3);
        Saved<QDateTime>("NewComerGift_endTime") = TimeManager::ServerUtcNow().addDays(1);
    }

    HomeFeature feature(HomeFeature::Place place, const char* picture, const char* label)
    {
        return { .name = label,
            .place = place,
            .picture = picture,
            .label = label,
            .isOpen = [] { return true; },
            .open = [this, label] { opened << label; } };
    }
    QStringList labels(const QQuickItem* side) const // labels from top to foot
    {
        QMap<double, QString> found;
        for (auto* child : side->property("contentItem").value<QQuickItem*>()->childItems())
            if (auto* button = qobject_cast<HomeButton*>(child))
                found[button->y()] = button->label->text();
        return found.values();
    }
    HomeButton* button(const char* name) const { return findItem<HomeButton>(page, name); }

    // Does all that the lesson asks for. Returns what the lesson says first.
    QString learn()
    {
        auto& lessons = UI_TutorManager::Instance();
        QString speech;
        for (int i = 0; i < 60 && lessons.IsTutoring(); ++i) {
            const auto lights = lessons.CurrentStep()->Lights();
            if (speech.isEmpty())
                speech = lessons.CurrentStep()->speech;
            run(1);
            if (!lights.isEmpty())
                click(lights.first().place.center());
            run(.5);
        }
        panels.HideAllUI();
        run(1);
        return speech;
    }

    UISystem& panels = UISystem::Instance();
    const QList<HomeFeature> ofTheGame = HomeFeature::All();
    QList<HomeFeature>& features = HomeFeature::All();
    QPointer<Page_Play> page;
    QStringList opened;
};

TEST_F(HomePage, AFeatureComesCountsDownAndGoes)
{
    bool isOpen = false;
    QString picture = "1f9ed";
    HomeFeature trip = feature(HomeFeature::Left, "", "Trip");
    trip.picture = [&] { return picture; };
    trip.isOpen = [&] { return isOpen; };
    trip.end = [end = TimeManager::ServerUtcNow().addSecs(3600)] { return end; };
    trip.news = [] { return "!"; };
    features << feature(HomeFeature::Left, "1f381", "Free") << trip << feature(HomeFeature::Left, "1f3b4", "Album")
             << feature(HomeFeature::Right, "1f437", "Bank");
    comeBack();
    EXPECT_EQ(labels(page->leftSide), QStringList({ "Free", "Album" }));
    EXPECT_EQ(labels(page->rightSide), QStringList { "Bank" });

    isOpen = true;
    run(2);
    this->picture("home-features");
    EXPECT_EQ(labels(page->leftSide), QStringList({ "Free", "59m 56s", "Album" }));
    const QPointF place = centerOf(button("Trip"));
    click(place);
    EXPECT_EQ(opened, QStringList { "Trip" });
    picture = "1f383";
    run(1);
    EXPECT_EQ(button("Trip")->face->source(), picture);

    clocks().server.set(clocks().server.now() + 3'600'000);
    click(place);
    while (labels(page->leftSide).size() == 3)
        run(.1);
    for (int tenths = 0; tenths < 4; ++tenths, run(.1)) // taps for the trip hit nothing in its place
        click(place);
    EXPECT_EQ(labels(page->leftSide), QStringList({ "Free", "Album" }));
    EXPECT_EQ(opened, QStringList { "Trip" });
    run(1);
    click(place);
    EXPECT_EQ(opened, QStringList({ "Trip", "Album" }));
}

TEST_F(HomePage, APackageComesOnceByItselfAndStaysAtHand)
{
    GiftPackageDefinition::Init();
    features << *std::ranges::find(ofTheGame, QString("package"), &HomeFeature::name);
    for (const char* lesson : { "SettingChangePosTip", "YurnLevelChest1", "ShowPaper" })
        UI_TutorManager::SetKnown(lesson);
    comeBack(4);
    EXPECT_FALSE(button("package"));
    goToLevel(4);
    line().levelCompleted(3);
    const auto isOpen = [&] { return panels.TryGetUIOnlyOpen("UIPanel_NovicePackage2") != nullptr; };
    for (const bool isFirst : { true, false }) {
        comeBack(4);
        EXPECT_EQ(isOpen(), isFirst);
        panels.HideUI("UIPanel_NovicePackage2");
        run(1);
    }
    picture("home-package");
    click(button("package"));
    run(1);
    EXPECT_TRUE(isOpen());
    panels.HideUI("UIPanel_NovicePackage2");
    GiftPackageManager::Instance().Bought(GiftPackageDefinition::Find(1001)->Pack());
    run(2);
    EXPECT_FALSE(button("package"));
}

TEST_F(HomePage, WhatOnlySellsLiesOnTheStall)
{
    bool isSold = false;
    HomeFeature tea = feature(HomeFeature::Stall, "tray", "Tea"), jar = feature(HomeFeature::Stall, "jar_gems", "Jar");
    tea.isOpen = [&] { return !isSold; };
    tea.news = [] { return "!"; };
    features << *std::ranges::find(ofTheGame, QString("stall"), &HomeFeature::name) << tea << jar;
    comeBack();
    EXPECT_EQ(labels(page->rightSide).size(), 1);
    EXPECT_EQ(button("stall")->news->text(), "!");
    for (const char* offer : { "Tea", "Jar" }) {
        EXPECT_FALSE(button(offer));
        click(button("stall"));
        run(1);
        click(findItem<HomeButton>(stage().canvas, offer));
        panels.HideAllUI();
        run(1);
    }
    EXPECT_EQ(opened, QStringList({ "Tea", "Jar" }));

    click(button("stall"));
    run(1);
    isSold = true;
    run(1.2);
    EXPECT_FALSE(findItem<HomeButton>(stage().canvas, "Tea"));
    panels.HideAllUI();
    run(1);
    EXPECT_EQ(labels(page->rightSide), QStringList { "Jar" }) << "one alone needs no stall";
}

TEST_F(HomePage, AButtonAnswersOnItsNameToo)
{
    constexpr auto title = "The Fountain Runs Again, and So Does Captain George";
    HomeFeature message = feature(HomeFeature::Left, "1f5de-fe0f", title);
    message.end = [end = TimeManager::ServerUtcNow().addSecs(3600)] { return end; };
    message.keepsLabel = true;
    features << feature(HomeFeature::Left, "1f381", "Free") << message << feature(HomeFeature::Left, "1f3b4", "Album");
    comeBack();
    picture("home-title");
    EXPECT_EQ(button(title)->caption->text(), title);
    EXPECT_TRUE(button(title)->label->isTime());
    for (const char* name : { "Free", title, "Album" }) {
        const auto* shown = button(name);
        click(shown->caption->isVisible() ? shown->caption : shown->label);
        run(1);
    }
    EXPECT_EQ(opened, QStringList({ "Free", title, "Album" }));
}

TEST_F(HomePage, TwentyFeaturesAreAllInReach)
{
    for (int i = 0; i < 19; ++i)
        features << feature(i % 2 ? HomeFeature::Right : HomeFeature::Left, "1f381", "Free");
    features << feature(HomeFeature::Right, "1f437", "Last");
    comeBack();
    picture("home-many");
    for (int i = 0; i < 2; ++i) {
        const QPointF foot = page->rightSide->mapToItem(stage().canvas, QPointF(88, 1300));
        drag(foot, foot - QPointF(0, 1000));
        run(2);
    }
    picture("home-many-below");
    click(button("Last"));
    EXPECT_EQ(opened, QStringList { "Last" });

    for (const QSize shape : { QSize(800, 600), QSize(450, 1080), QSize(540, 1080) }) {
        stage().window.resize(shape);
        QCoreApplication::processEvents();
        run(.5);
        picture(QString("home-%1x%2").arg(shape.width()).arg(shape.height()));
        EXPECT_EQ(page->size(), stage().canvas->size());
    }
}

TEST_F(HomePage, AllFeaturesOfTheGameHaveRoomTogether)
{
    features = ofTheGame;
    for (auto& feature : features) {
        feature.isOpen = [] { return true; };
        if (feature.end)
            feature.end = [end = TimeManager::ServerUtcNow().addDays(2)] { return end; };
    }
    comeBack();
    const auto findNames = [&](bool onStall) {
        for (const auto& feature : features) {
            if ((feature.place == HomeFeature::Stall) != onStall)
                continue;
            const auto* one = findItem<HomeButton>(stage().canvas, feature.name.toUtf8());
            ASSERT_TRUE(one) << feature.name.toStdString();
            EXPECT_FALSE(one->label->text().isEmpty()) << feature.name.toStdString();
        }
    };
    findNames(false);
    click(button("stall"));
    run(1);
    picture("home-stall-full");
    findNames(true);
    panels.HideAllUI();
    run(1);
    for (const QSize shape : { QSize(540, 1080), QSize(800, 600), QSize(450, 1080) }) {
        stage().window.resize(shape);
        QCoreApplication::processEvents();
        run(.5);
        picture(QString("home-all-%1x%2").arg(shape.width()).arg(shape.height()));
    }
}

TEST_F(HomePage, WhoComesBackFindsOneThingAtATime)
{
    goToLevel(2);
    for (const char* speech : { "Lesson/Paper", "Lesson/Settings", "", "" }) {
        comeBack();
        EXPECT_EQ(panels.HasUI(), false);
        EXPECT_EQ(learn(), speech);
        EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring() || panels.HasUI());
    }
}

TEST_F(HomePage, AChestWhoseLessonGaveWayIsOpenedWithoutOne)
{
    line().SetSaveDataFromFirestore(Json::Object { { "starNum", 100 }, { "level", 2 } });
    ASSERT_TRUE(line().CanOpenStarChest());
    comeBack();
    EXPECT_EQ(learn(), "Lesson/Paper");
    panels.ShowUI(UIPanelDataBase("UIPanel_StarRewards", UIShowLayer::TopPopup));
    run(2);
    ASSERT_TRUE(panels.TryGetUIOnlyOpen("UIPanel_StarRewards"));
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());
}

TEST_F(HomePage, OneThingIsOfferedInAQuarterOfAnHour)
{
    haveOffers();
    comeBack(4);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << "who opens the game wants to play it";
    OfferPushChain::Instance().Rest();
    comeBack(4);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << "right after one on the board";
    passSeconds(900);
    comeBack(.6);
    panels.AddToWaitShowList(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
    run(1);
    panels.HideUI("UIPanel_FollowFaceBook");
    run(4);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << "something else has come first";
    for (const char* offered : { "UIPanel_NovicePackage2", "UIPanel_MonthCard", "UIPanel_NewComerGift", "", "" }) {
        comeBack(4);
        EXPECT_EQ(panels.TryGetUIOnlyOpen(offered) != nullptr, *offered != 0) << offered;
        panels.HideUI(offered);
        run(2);
        comeBack(4);
        EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << offered;
        passSeconds(1000);
    }
}

TEST_F(HomePage, TheLunchBoxHoldsBackOffersOnlyRightBeforeItComes)
{
    haveOffers();
    Saved<QDateTime>("NewComerGift_endTime") = QDateTime(); // as if energy had never run out
    auto& wallet = Currencies::Instance();
    comeBack();
    for (const int energy : { 5, 60 }) {
        wallet.Spend(CurrencyID::Energy, wallet.Energy(), "test");
        wallet.Add(CurrencyID::Energy, energy, "test");
        comeBack(4);
        EXPECT_EQ(panels.TryGetUIOnlyOpen("UIPanel_NovicePackage2") != nullptr, energy == 60) << energy;
    }
}

TEST_F(HomePage, WhoHasJustBegunIsOfferedNothingWhileThereIsEnergy)
{
    pace().heldUp -= 800;
    haveOffers();
    comeBack();
    comeBack(4);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI());
    Currencies::Instance().Spend(CurrencyID::Energy, Currencies::Instance().Energy(), "test");
    comeBack(4);
    EXPECT_TRUE(panels.TryGetUIOnlyOpen("UIPanel_NovicePackage2"));
}

TEST_F(HomePage, ADayToSignInForIsShownOnceARunAndNothingIsOfferedWithIt)
{
    haveOffers();
    goToLevel(6);
    UI_TutorManager::SetKnown("OpenDressNpcPage");
    SignInSystem::Instance().Init();
    comeBack(1);
    click({ 540, 600 }); // the player is busy already
    run(1);
    panels.HideUI("UI_MainMenu");
    panels.ShowUI(UIPanelDataBase("UIPanel_Merge", UIShowLayer::Normal));
    run(4);
    EXPECT_FALSE(panels.TryGetUIOnlyOpen("UIPanel_SignIn")) << "over the board";
    panels.HideUI("UIPanel_Merge");
    for (const char* comes : { "UIPanel_SignIn", "UIPanel_NovicePackage2" }) {
        comeBack(4);
        EXPECT_TRUE(panels.TryGetUIOnlyOpen(comes)) << comes;
        panels.HideUI(comes);
        run(2);
        EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << comes;
    }
}

TEST_F(HomePage, WhatIsOwedComesTwoAtATime)
{
    haveOffers();
    goToLevel(6);
    UI_TutorManager::SetKnown("OpenDressNpcPage");
    SignInSystem::Instance().Init();
    SaveUtils::SetString("Save_Key_DailyActiveSystem",
        R"({"Daily_Type":14,"LastDailyType":13,"LastRewardList":[{"name":"Coins","num":55}]})");
    SaveUtils::SetLong("SaveKey_Daily_LastRefreshDate", SaveUtils::Ticks(TimeManager::ServerUtcNow()));
    SaveUtils::SetBool("Save_Key_DailyGuaranteeRewardsPop", true);
    DailyActiveSystem::Instance().TryInitDailyActiveSystem();
    comeBack(.1);
    press({ 540, 600 });
    panels.AddToWaitShowList(UIPanelDataBase("UIPanel_FollowFaceBook", UIShowLayer::Popup));
    run(.1);
    release({ 540, 600 });
    run(4);
    for (const char* over : { "season", "festival", "bag" })
        OwedRewards::Instance().KeepForHome({ { "coins", 5 } }, over, "This is yours.");
    for (const QStringList& visit : { QStringList { "UIPanel_FollowFaceBook", "UIPanel_SignIn" },
             { "UIPanel_ShowRewards", "UIPanel_ShowRewards" }, { "UIPanel_ShowRewards", "UI_Panel_Daily" } }) {
        for (const auto& comes : visit) {
            EXPECT_TRUE(panels.TryGetUIOnlyOpen(comes)) << comes.toStdString();
            panels.HideUI(comes);
            run(6);
        }
        EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << "after " << visit.last().toStdString();
        comeBack(4);
    }
}

TEST_F(HomePage, AMessageComesInACalmMomentAndAsksForMoneyOnlyAlone)
{
    Quelto::BraxoSdkListener::Instance().Enable();
    InAppMessageSystem::Instance().InitSystem();
    const auto send = [&](const char* id, const char* action) {
        const Json json = Json::Object { { "id", id }, { "title", "A letter" }, { "action", action } };
        phone().SendCallback("onInAppMessageDisplayed", QString::fromStdString(json.write()));
        run(4);
    };
    const auto takeAway = [&](const char* panel) {
        const bool wasThere = panels.TryGetUIOnlyOpen(panel);
        panels.HideUI(panel);
        run(2);
        return wasThere;
    };
    haveOffers();
    comeBack(1);
    comeBack(4);
    send("sale", "app://pack?type=iap&payid=24&rewards=gems:5");
    EXPECT_TRUE(takeAway("UIPanel_NovicePackage2"));
    run(4);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << "one thing a visit";
    for (const char* offered : { "UIPanel_MonthCard", "UIPanel_NewComerGift" }) {
        passSeconds(1000);
        comeBack(4);
        EXPECT_TRUE(takeAway(offered));
    }
    passSeconds(900);
    comeBack(4);
    EXPECT_TRUE(takeAway("UIPanel_InAppMessage"));

    HVPageView::SkipToPage(HVPageView::Book);
    run(1);
    send("words", "app://pack?type=ui");
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI());
    HVPageView::SkipToPage(HVPageView::Home);
    run(1);
    press({ 540, 1000 });
    run(3);
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI());
    release({ 540, 1000 });
    run(3);
    EXPECT_TRUE(takeAway("UIPanel_InAppMessage"));
    Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
    send("game", "app://crosspromotion?pkg=com.vantorel.owlpost");
    EXPECT_TRUE(takeAway("UIPanel_CrossPromotion"));
}

TEST_F(HomePage, WhatThePlayerHasLookedAtIsNotOfferedAgain)
{
    haveOffers();
    for (const char* name : { "package", "newcomer", "tickets" }) {
        std::ranges::find(ofTheGame, QString(name), &HomeFeature::name)->open();
        run(2);
        EXPECT_FALSE(panels.IsOnlyShowMainMenuUI()) << name;
        panels.HideAllUI();
        run(1);
    }
    for (int visit = 0; visit < 3; ++visit) {
        comeBack(4);
        EXPECT_TRUE(panels.IsOnlyShowMainMenuUI()) << visit;
    }
}

TEST_F(HomePage, ALessonWaitsForACalmMoment)
{
    goToLevel(2);
    comeBack(.1);
    panels.HideUI("UI_MainMenu"); // the player leaves at once
    run(2);
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());

    comeBack(.1);
    panels.ShowUI(UIPanelDataBase("UIPanel_StarRewards", UIShowLayer::Popup));
    run(2);
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());
    HVPageView::SkipToPage(HVPageView::Book); // the book's page hides what the lesson wants to show
    panels.HideUI("UIPanel_StarRewards");
    run(2);
    EXPECT_FALSE(UI_TutorManager::Instance().IsTutoring());
    HVPageView::SkipToPage(HVPageView::Home);
    run(1.5);
    EXPECT_EQ(learn(), "Lesson/Paper");
}

TEST_F(HomePage, StaysToBeSeenBehindWhatComes)
{
    comeBack();
    panels.ShowUI(UIPanelDataBase("UIPanel_DailyTask", UIShowLayer::Popup));
    for (int frame = 0; frame < 45; ++frame, run(1 / 60.)) {
        const QImage seen = Photograph();
        for (int y = 5; y < seen.height(); y += 20)
            ASSERT_NE(seen.pixelColor(5, y), QColor(Qt::black)) << frame;
    }
}

TEST_F(HomePage, WhatALessonSaysLeavesWithThePageItIsAbout)
{
    features << feature(HomeFeature::Right, "1f457", "wardrobe");
    goToLevel(8);
    comeBack();
    UI_TutorManager::Instance().ForceEndTutor();
    ASSERT_TRUE(UI_TutorManager::Instance().RunTutorWithName("OpenDressNpcPage"));
    run(.5);
    const auto* says = panels.GetUIParent(UIShowLayer::Dialog)->findChild<UI_TutorLayer*>();
    ASSERT_TRUE(says);
    EXPECT_TRUE(says->isVisible());
    HVPageView::SkipToPage(HVPageView::Book);
    run(1.5);
    EXPECT_FALSE(says->isVisible());
    HVPageView::SkipToPage(HVPageView::Home);
    run(.8);
    EXPECT_TRUE(says->isVisible());
}

TEST_F(HomePage, WhoComesHomeIsGreetedBeforeAnyLesson)
{
    goToLevel(2);
    comeBack(.3);
    int greeted = 0;
    for (int i = 0; i < 60 && !UI_TutorManager::Instance().IsTutoring(); ++i, run(.05))
        greeted += std::ranges::any_of(page->people, [](auto* one) { return Nudge::Of(one)->shift.y() < 0; });
    EXPECT_GT(greeted, 5);
}

TEST_F(HomePage, ThePicturesOfLevel7LeadToTheTownsPostcardsAlone)
{
    haveOffers();
    comeBack();
    for (const int level : { 7, 8 }) {
        goToLevel(level);
        passSeconds(1000);
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(3);
        panels.ShowUI(UIPanelDataBase("UIPanel_Jigsaw", UIShowLayer::TopPopup));
        run(9);
        click(panels.TryGetUI<UIPanel_Jigsaw>("UIPanel_Jigsaw")->btn_Continue);
        run(4);
        EXPECT_EQ(panels.TryGetUI("UIPanel_FollowFaceBook") != nullptr, level == 8);
        panels.HideUI("UIPanel_FollowFaceBook");
        run(4);
        EXPECT_EQ(panels.IsOnlyShowMainMenuUI(), level == 8) << "no offer on top of them";
        learn();
    }
}

TEST_F(HomePage, InEveryPictureSomebodyAnswersATouch)
{
    goToLevel(line().PlayerMaxLevel() + 1);
    comeBack();
    learn(); // the lesson leads elsewhere
    HVPageView::SkipToPage(HVPageView::Home);
    run(1);
    for (const auto& chapter : ChapterData::All()) {
        ChooseSkinSystem::Instance().SetSkinByName(chapter.picture);
        run(.1);
        EXPECT_EQ(page->skin->source(), chapter.picture);
        int seen = 0;
        for (auto* neighbour : page->people)
            if (neighbour->isVisible()) {
                ++seen;
                click(neighbour);
                run(.1);
                EXPECT_LT(Nudge::Of(neighbour)->shift.y(), 0) << chapter.picture.toStdString();
                run(.5);
                EXPECT_EQ(Nudge::Of(neighbour)->shift.y(), 0);
            }
        EXPECT_TRUE(seen) << chapter.picture.toStdString();
    }
    ChooseSkinSystem::Instance().SetSaveDataFromFirestore(Json::Object { { "curName", "from a later version" } });
    UI_Manager::InvokeRefreshEvent({}, "page_Play_RefreshBackground");
    EXPECT_EQ(page->skin->source(), ChapterData::All().last().picture) << "rather than an empty sky";
}

TEST_F(HomePage, SaysWhenAllLevelsAreDone)
{
    goToLevel(line().PlayerMaxLevel());
    comeBack();
    EXPECT_EQ(page->btn_Start->sub(), QString("Level %1").arg(line().PlayerMaxLevel()));
    ASSERT_TRUE(line().CompleteLevel());
    run(1);
    panels.HideAllUI();
    comeBack();
    picture("home-all-done");
    EXPECT_EQ(page->btn_Start->sub(), "More levels soon");
}
