// What the month's pass brings to the home page: its banner, and the town square in the picture's place.
#include "game/menu/UI_MainMenu.h"
#include "game/menu/wallpapers/ChooseSkinSystem.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

// Plays the home page through restarts at a chosen level, clock and state of the pass. start
// brings the game up again, comeHome shows the menu afresh, and meetSquare also waits until the
// square has grown and closes the panels that follow. The static helpers look things up at each
// call, because a restart or a closed menu would leave a kept pointer stale; menu() is null while
// the menu is closed, and so page() and banner() need it open.
struct HomeSquare : MainlineTest {
    HomeSquare() { startAt(4); }
    void startAt(int level)
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        start();
    }
    void start(void (SavedGameTest::*how)() = &SavedGameTest::restart)
    {
        // After the restart the wallet is made again and a lesson that began by itself is closed,
        // or it would get in the way of the taps.
        restartGame(how);
        TopResourceManager::Make();
        UI_TutorManager::Instance().CloseTutor();
    }
    // The seconds count from the moment the menu is shown, so a test can look into the middle of
    // what happens there: at 1.5 the square is still growing.
    void comeHome(double seconds)
    {
        panels().HideUI("UI_MainMenu");
        run(1);
        panels().ShowUI(UIPanelData_MainMenu());
        run(seconds);
    }
    void meetSquare() // comes home, and closes what tells of the square and the month
    {
        comeHome(6);
        panels().HideAllUI();
        run(1);
    }
    static UISystem& panels() { return UISystem::Instance(); }
    static BattlePassSystem& pass() { return BattlePassSystem::Instance(); }
    static ChooseSkinSystem& skins() { return ChooseSkinSystem::Instance(); }
    static UI_MainMenu* menu() { return panels().TryGetUI<UI_MainMenu>("UI_MainMenu"); }
    static Page_Play* page() { return menu()->pagePlay; }
    static auto* banner() { return findItem<UI_Battlepass_MainBanner>(menu(), "UI_Battlepass_MainBanner"); }
    static bool hasSquare() { return findItem(menu(), "UI_DressUp"); }
    static bool isOpen(const char* panel) { return panels().TryGetUIOnlyOpen(panel); }
};

TEST_F(HomeSquare, GrowsOnceOverTheOldPictureHoweverFarThePlayerIs)
{
    startAt(3);
    comeHome(4);
    EXPECT_FALSE(hasSquare() || banner()->isVisible());
    for (const int level : { 4, 18 }) {
        // Clearing the flag makes the growth due again, so the same save can go through it at
        // level 4 and at level 18.
        SaveUtils::SetBool("DressUpChangePage", false);
        startAt(level);
        comeHome(1.5);
        // While it grows, the square and the old picture are both visible; a hidden picture means
        // that it is done.
        EXPECT_TRUE(hasSquare() && page()->skin->isVisible()) << level;
        picture("home-square-grows");
        click(page()->btn_Start);
        run(.5);
        EXPECT_TRUE(menu()) << "nobody taps away what is awaited";

        // The game is killed soon after the growth began, and still it must not grow a second
        // time.
        start(&SavedGameTest::kill);
        comeHome(.8);
        EXPECT_TRUE(hasSquare() && !page()->skin->isVisible()) << level;
        picture("home-square");
        click(page()->btn_Start);
        run(3);
        EXPECT_FALSE(menu()) << "nothing grows any more";
    }
}

TEST_F(HomeSquare, NobodyIsToldOfTheMonthOnTheWayToTheBoard)
{
    // Waits in steps of .1 seconds until the old picture is gone, so the tap on start falls
    // between the growth and the panel that would follow it.
    for (comeHome(1.5); page()->skin->isVisible(); run(.1)) {}
    run(1.1);
    click(page()->btn_Start);
    run(4);
    EXPECT_FALSE(menu() || isOpen("UIPanel_TutorBattlepass"));
}

// Without a network no month begins: a clock that shows a time before 1970 doesn't know the time.
TEST_F(HomeSquare, GrowsWhenTheMonthIsKnownAtLastAndThePlayerRests)
{
    // Without saved data and without a valid time the pass has no month to open, so there is no
    // square either.
    pass().SetSaveDataFromFirestore({});
    clocks().device.set(-1e12);
    start();
    comeHome(10);
    EXPECT_FALSE(pass().IsOpen() || hasSquare());
    const QPointF pavement(540, 1000);
    press(pavement);
    clocks().device.set(clocks().server.now());
    // The month opens under the resting finger, but the growth waits for its release, however long
    // that takes.
    run(400);
    EXPECT_TRUE(pass().IsOpen());
    EXPECT_FALSE(hasSquare()) << "a finger is down";
    release(pavement);
    run(2);
    EXPECT_TRUE(hasSquare());
    // The popup is queued during the growth and must come out only after it.
    panels().AddToWaitShowList(UIPanelDataBase("UIPanel_Mail", UIShowLayer::Popup));
    run(.5);
    EXPECT_TRUE(page()->skin->isVisible() && panels().IsOnlyShowMainMenuUI()) << "nothing covers it as it grows";
    run(4);
    EXPECT_TRUE(isOpen("UIPanel_Mail"));
}

TEST_F(HomeSquare, TheMonthTellsAtOnceWhatItIsForAndItsNumbersLeadToThePass)
{
    comeHome(5);
    EXPECT_TRUE(isOpen("UIPanel_TutorBattlepass"));
    // Closing the panel must not bring up the next thing in line during the same visit.
    panels().HideAllUI();
    run(4);
    EXPECT_TRUE(panels().IsOnlyShowMainMenuUI() && !UI_TutorManager::Instance().IsTutoring())
        << "what else is due comes the next time";
    click(findItem(menu(), "square_1"));
    run(1);
    EXPECT_TRUE(isOpen("UIPanel_BattlePass"));
}

TEST_F(HomeSquare, OfANewMonthItSaysFirstOfAllWhyItIsBare)
{
    meetSquare();
    pass().AddExpByCompleteDailyTask(500);
    // Unlocks pieces until none can be had, so the old month ends with a dressed square.
    while (DressUpManager::Instance().TryUnlockNext()) {}
    // Two things now wait for the player at home; the farewell must come first and the reward
    // after it is closed.
    OwedRewards::Instance().KeepForHome({ { "coins", 5 } }, "test", "Something else that waits");
    setClocks("2026-02-01T10:00:00Z");
    start();
    comeHome(3);
    picture("home-square-farewell");
    EXPECT_TRUE(isOpen("UIPanel_EndBattlePass"));
    panels().HideAllUI();
    run(2);
    EXPECT_TRUE(isOpen("UIPanel_ShowRewards"));
}

TEST_F(HomeSquare, ANewPieceIsUnveiledBeforeThePlayersEyes)
{
    meetSquare();
    auto& square = DressUpManager::Instance();
    // Another picture, another page and an open popup: the unveiling has to clear away all three
    // by itself.
    skins().SetSkinByName("chapter00_Skin");
    EXPECT_FALSE(hasSquare());
    menu()->pageView->SetCurrentPage(HVPageView::Events);
    run(1);
    panels().ShowUI(UIPanelDataBase("UIPanel_Mail", UIShowLayer::Popup));
    run(1);

    square.TryUnlockNext();
    square.TryUnlockNext();
    panels().AddToWaitShowList(UIPanelDataBase("UIPanel_MoreGame", UIShowLayer::Popup));
    run(2);
    picture("home-square-unveils");
    EXPECT_TRUE(hasSquare());
    EXPECT_TRUE(panels().IsOnlyShowMainMenuUI()) << "what comes by itself waits";
    EXPECT_EQ(menu()->pageView->CurrentPage(), HVPageView::Home);
    // The page's controls stay hidden during both unveilings: at 2 and 6 seconds they are gone, at
    // 10 they are back and usable.
    EXPECT_EQ(page()->mainActiveMask->opacity(), 0);
    EXPECT_FALSE(isOpen("UIPanel_Evaluate"));
    run(4);
    EXPECT_EQ(page()->mainActiveMask->opacity(), 0) << "the second one";
    run(4);
    EXPECT_EQ(page()->mainActiveMask->opacity(), 1);
    EXPECT_TRUE(page()->mainActiveMask->isEnabled());
    EXPECT_TRUE(isOpen("UIPanel_MoreGame"));
}

TEST_F(HomeSquare, StandsStillWhereItIsChosenInAPanel)
{
    meetSquare();
    // Compares the square's time half a second apart. The square is looked up at each call, since
    // a change of picture removes it, and it must be there when this is called.
    const auto moves = [this] {
        const auto* square = findItem(menu(), "UI_DressUp");
        const QVariant before = square->property("time");
        run(.5);
        return square->property("time") != before;
    };
    EXPECT_TRUE(moves());
    skins().SetSkinByName("chapter00_Skin");
    panels().ShowUI(UIPanelDataBase("UIPanel_Mail", UIShowLayer::Popup));
    run(1);
    // The square comes back behind the open popup and has to stand still until that is closed.
    skins().WearSquare();
    EXPECT_FALSE(moves());
    panels().HideAllUI();
    run(1);
    EXPECT_TRUE(moves());
}

TEST_F(HomeSquare, WhoTapsOnAfterThePieceStaysThere)
{
    meetSquare();
    // As if the month had begun while the player was here: the square is still to grow.
    SaveUtils::SetBool("DressUpChangePage", false);
    DressUpManager::Instance().TryUnlockNext();
    EXPECT_FALSE(hasSquare());
    // The place of the button is taken before the first tap, so all three taps land there whatever
    // the page does meanwhile.
    const QPointF play = page()->btn_Start->mapToItem(stage().canvas, { 99, 99 });
    for (int tap = 0; tap < 3; ++tap) {
        run(.3);
        click(play);
    }
    run(2);
    EXPECT_TRUE(menu());
}

TEST_F(HomeSquare, AsksHowTheGameIsOnceThePlayerHasSeenAPiece)
{
    meetSquare();
    const auto unveil = [this](double seconds) {
        DressUpManager::Instance().TryUnlockNext();
        run(seconds);
    };
    unveil(1);
    // Turning away one second into the unveiling means the piece wasn't really seen, so the
    // question stays due for the next one.
    menu()->pageView->SetCurrentPage(HVPageView::Shop);
    run(5);
    EXPECT_FALSE(isOpen("UIPanel_Evaluate")) << "the player has left before";
    // The next piece brings the question, the one after it doesn't.
    for (const bool asks : { true, false }) {
        unveil(5);
        EXPECT_EQ(isOpen("UIPanel_Evaluate"), asks);
        panels().HideAllUI();
        run(1);
    }
}

TEST_F(HomeSquare, IsOneOfThePicturesThatCanBeWorn)
{
    const QString square = ChooseSkinSystem::squareSkin;
    EXPECT_FALSE(skins().ReturnUnLockSkinList().contains(square)) << "it hasn't been seen yet";
    meetSquare();
    EXPECT_EQ(skins().curSkinName(), square);
    // The picture worn last wins: a festival's prize replaces the square, and a new piece puts the
    // square back.
    skins().SetFestivalSkin(MergeLevelType::daily8);
    EXPECT_EQ(skins().curSkinName(), "daily8_Skin") << "what has just been won is seen";
    DressUpManager::Instance().TryUnlockNext();
    EXPECT_EQ(skins().curSkinName(), square);
    skins().SetSkinByName("chapter00_Skin");
    // The player's own choice outlasts a restart within the month, but not the start of another
    // month.
    start();
    EXPECT_EQ(skins().curSkinName(), "chapter00_Skin");
    setClocks("2026-02-01T10:00:00Z");
    start();
    EXPECT_EQ(skins().curSkinName(), square) << "another month begins";

    // Taken while the square is worn. Without the pass the square can't be shown and an ordinary
    // picture stands in; once the pass is back, loading this copy brings the square back over
    // daily8.
    const Json copy = skins().GetSaveDataToFirestore();
    startWithoutPass();
    TopResourceManager::Make();
    comeHome(1);
    EXPECT_FALSE(hasSquare());
    EXPECT_EQ(page()->skin->source(), "chapter00_Skin");
    EXPECT_FALSE(skins().ReturnUnLockSkinList().contains(square));
    start();
    skins().SetSkinByName("daily8_Skin");
    skins().SetSaveDataFromFirestore(copy);
    EXPECT_EQ(skins().curSkinName(), square);
}

TEST_F(HomeSquare, TheBannerTellsHowFarThePassIs)
{
    meetSquare();
    EXPECT_TRUE(banner()->go_claim->isVisible() && !banner()->progress_lv->isVisible()) << "its gift waits";
    // The waiting gift hides the progress, so it has to be claimed before the numbers can be
    // checked.
    EXPECT_TRUE(pass().TryClaimReward(BattlePassDefinition::gift, RewardLadder::Free, {}));
    pass().AddExpByCompleteDailyTask(5);
    run(1);
    picture("home-pass-banner");
    EXPECT_FALSE(banner()->go_claim->isVisible());
    EXPECT_EQ(banner()->progress_lv->text(), QString("5/%1").arg(BattlePassDefinition::Find(1)->allExp));
    // The package leads to the last stage, where the bar is full; the banner shows it without
    // another frame.
    pass().BuySpeedUpPackage();
    EXPECT_EQ(banner()->t_lv->text(), QString::number(BattlePassDefinition::MaxStage()));
    EXPECT_EQ(banner()->progress_lv->value(), 1);
    // This restart doesn't go through start(), so the wallet has to be made here.
    startWithoutPass();
    TopResourceManager::Make();
    comeHome(1);
    EXPECT_FALSE(banner()->isVisible());
}

TEST_F(HomeSquare, ALinkLeadsToThePassOnce)
{
    startAt(3); // below the pass's level, a note says when it opens
    // The target must match as a whole: bpp begins with bp and still leads nowhere.
    for (const auto& [text, leads] :
        { std::pair("vantorel://open?to=bpp", false), { "vantorel://open?to=bp", true } }) {
        // A fresh start for each link, since the game remembers one it has followed: the same link
        // given again in the same run opens nothing.
        start();
        for (const bool isFirst : { true, false }) {
            Quelto::BraxoSdkListener::Instance().DeepLinkReceivedData = text;
            comeHome(1.5);
            EXPECT_EQ(isOpen("UIPanel_LockAndComingSoon"), leads && isFirst) << text;
            panels().HideAllUI();
            run(1);
        }
    }
}
