// The picnic's screen: what its three helpers take and give, and that nothing else happens meanwhile.
#include "base/LanguageManager.h"
#include "game/menu/settings/UIPanel_ChangeName.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "minigame/host/game/Match_InGame.h"
#include "minigame/host/game/UI_TutorMatchPick.h"
#include "minigame/package/state/GameManager.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/words/UiTip.h"
#include <QTest>

using Match::GamePropType;

// Opens the picnic with a small known level and an empty purse. Tests add exactly the gems they
// need, and read what a helper has cost from what is left.
struct PicnicTest : BoardTest {
    PicnicTest()
    {
        // The lesson must count as known before the screen opens, since helpers don't answer their
        // keys during a lesson.
        UI_TutorManager::SetKnown("FirstMatchTile");
        TopResourceManager::Make();
        UISystem::Instance().ChangeScreen(UIPanelData_MatchInGame(level()));
        run(5);
        screen = UISystem::Instance().IsFirstUI<Match_InGame>("Match_InGame");
        wallet.Spend(CurrencyID::Gems, wallet.Gems(), "test");
    }
    // One layer of 3 rows with 6 tiles each: 18 tiles, which are 6 kinds of 3.
    static std::shared_ptr<const Match::MatchLevelConfig> level() // all tiles lie free, three of each kind
    {
        return Match::MatchLevelConfig::Read(Json::parse(
            R"({ "kinds": 6, "carry": 3, "seconds": 90, "layers": [{ "at": [0, 0], "rows": ["xxxxxx", "xxxxxx", "xxxxxx"] }] })"));
    }
    Match::Manager_MatchGame& game() { return *screen->Game(); }
    // Takes tiles of different faces, so that no triple forms and the tray holds exactly this many
    // more. The level has 6 kinds, and a greater count would run past the last tile.
    void takeDifferent(int count)
    {
        QStringList taken;
        for (int tile = 0; taken.size() < count; ++tile)
            if (const QString& face = game().Tiles()[tile].mFaceTypeStr_; !taken.contains(face)) {
                taken << face;
                game().Collect(tile);
            }
        // The tiles need time to reach the tray; callers rely on them having landed.
        run(2);
    }
    // Goes kind by kind, so that each triple is complete before the next kind fills the tray. It
    // doesn't wait: on return the last tiles are still flying.
    void takePile()
    {
        QMap<QString, QList<int>> kinds;
        for (int tile = 0; tile < int(game().Tiles().size()); ++tile)
            kinds[game().Tiles()[tile].mFaceTypeStr_] << tile;
        for (const auto& kind : kinds)
            for (const int tile : kind)
                game().Collect(tile);
    }
    bool isBarThere() { return UISystem::Instance().TryGetUI("UI_TopResource")->isVisible(); }

    Match_InGame* screen = nullptr;
    Match::GameManager& player = Match::GameManager::Instance();
    Currencies& wallet = Currencies::Instance();
};

TEST_F(PicnicTest, AHelperTakesOneOfItsKindOrGems)
{
    const struct {
        PropButton* button;
        GamePropType type;
        // What is left of two tiles in the tray: the first helper clears it, the undo takes one
        // back, and the shuffle leaves both.
        int price, trayAfter;
    } helpers[] {
        { screen->btn_Recycle, GamePropType::eMatchRecycleProp, 10, 0 },
        { screen->btn_Rollback, GamePropType::eMatchRollBackProp, 3, 1 },
        { screen->btn_Shuffle, GamePropType::eMatchShuffleProp, 8, 2 },
    };
    for (const auto& [button, type, price, trayAfter] : helpers) {
        const auto use = [&, button = button] {
            screen->Begin(level(), Match::MatchGameMode::eJigsaw);
            takeDifferent(2);
            click(button);
            // Read at once after the click, before the helper's movement ends. A shuffle shows
            // itself by blocking the cards, the other two by a smaller tray; a refused tap does
            // neither.
            const bool isUsed = !game().IsPopCardAction() || game().CollectingItems().size() < 2;
            run(2);
            return isUsed;
        };
        // Enough for one purchase but not for two. At a price of 10 that is 19: the first use
        // takes the owned helper and leaves 19, the second pays and leaves 9, the third is
        // refused.
        wallet.Add(CurrencyID::Gems, 2 * price - 1, "test");
        player.ChangeGamePropCount(type, 1);
        EXPECT_TRUE(button->count->isVisible());
        picture("picnic");

        EXPECT_TRUE(use());
        EXPECT_EQ(game().CollectingItems().size(), trayAfter);
        EXPECT_EQ(player.GetGamePropCount(type), 0);
        EXPECT_EQ(wallet.Gems(), 2 * price - 1);
        EXPECT_TRUE(button->price->isVisible());

        EXPECT_TRUE(use());
        EXPECT_EQ(wallet.Gems(), price - 1);
        EXPECT_FALSE(isBarThere());

        EXPECT_FALSE(use()) << "too few";
        EXPECT_TRUE(UISystem::Instance().IsFirstUI("UI_InternalShop"));
        EXPECT_TRUE(isBarThere()) << "one sees gems come";
        UISystem::Instance().HideAllUI();
        run(2);
        EXPECT_FALSE(isBarThere());
        // Spends the rest, so that the next helper begins with no gems again.
        wallet.Spend(CurrencyID::Gems, price - 1, "test");
    }
}

TEST_F(PicnicTest, WhatCannotHelpIsDisabledAndCostsNothing)
{
    // Gives each button's reason for being disabled, in order, or "usable". The disabled ones are
    // clicked as well, to prove that such a tap costs nothing; usable ones aren't, as that would
    // change the game.
    const auto tap = [&] {
        QStringList whyNot;
        for (PropButton* button : { screen->btn_Recycle, screen->btn_Rollback, screen->btn_Shuffle })
            if (button->disabled()) {
                whyNot << button->whyNot;
                click(button);
                run(2);
            } else
                whyNot << "usable";
        return whyNot;
    };
    wallet.Add(CurrencyID::Gems, 100, "test");
    EXPECT_EQ(tap(),
        QStringList({ "The tray is empty already. How tidy!", "Nothing to take back since the last triple or shuffle.",
            "usable" }));
    // One tile of each kind now lies in the tray: there is something to clear and to take back,
    // but the shuffle has become useless.
    takeDifferent(6);
    EXPECT_EQ(tap(), QStringList({ "usable", "usable", "A shuffle wouldn't help here." }));
    EXPECT_EQ(wallet.Gems(), 100);
    // The button draws attention to itself only where the player owns such a helper; 100 gems to
    // buy one with aren't enough.
    EXPECT_FALSE(screen->btn_Recycle->pulse()) << "nobody is pressed to buy it";
    player.ChangeGamePropCount(GamePropType::eMatchRecycleProp, 1);
    EXPECT_TRUE(screen->btn_Recycle->pulse());
}

TEST_F(PicnicTest, AShuffleThatWouldChangeNothingSaysSoAndSendsNobodyToTheShop)
{
    // Six tiles on top of one another, so only the uppermost, number 5, can be taken at first,
    // then 4, then 3.
    const auto column = Match::MatchLevelConfig::Read(Json::parse(R"({ "kinds": 2, "carry": 3, "layers": [
        { "rows": ["x"] }, { "rows": ["x"] }, { "rows": ["x"] }, { "rows": ["x"] }, { "rows": ["x"] }, { "rows": ["x"] }] })"));
    // Deals anew until the cards can be moved and yet a shuffle would change nothing, as when the
    // three tiles left are of one kind and look the same in whatever order.
    do {
        screen->Begin(column, Match::MatchGameMode::eJigsaw);
        for (int tile = 5; tile > 2; --tile)
            game().Collect(tile);
    } while (!game().IsPopChangePosition() || game().WouldShuffle());
    run(2);
    // With no gems the tap could wrongly lead to the shop, and with 100 it could wrongly be paid
    // for; both must end with the tip alone.
    for (const int gems : { 0, 100 }) {
        wallet.Add(CurrencyID::Gems, gems, "test");
        click(screen->btn_Shuffle);
        const auto tips = stage().canvas->findChildren<UiTip*>();
        ASSERT_FALSE(tips.isEmpty()) << gems;
        EXPECT_EQ(tips.last()->text(), "A shuffle wouldn't help here.");
        run(2);
        EXPECT_TRUE(UISystem::Instance().IsFirstUI("Match_InGame")) << gems;
        EXPECT_EQ(wallet.Gems(), gems);
    }
}

// Quick taps must not slip from the last owned helper into buying the next one.
TEST_F(PicnicTest, WhoTapsOnAndOnPaysNothing)
{
    for (const double aSecond : { 2.5, 4., 8. }) {
        // The last round has used up its undo, so each speed starts with exactly one, six tiles in
        // the tray and 100 gems.
        player.ChangeGamePropCount(GamePropType::eMatchRollBackProp, 1);
        wallet.Add(CurrencyID::Gems, 100 - wallet.Gems(), "test");
        screen->Begin(level(), Match::MatchGameMode::eJigsaw);
        takeDifferent(6);
        tapOnAndOn(centerOf(screen->btn_Rollback), aSecond);
        EXPECT_EQ(player.GetGamePropCount(GamePropType::eMatchRollBackProp), 0);
        EXPECT_EQ(wallet.Gems(), 100) << aSecond << " taps a second";
    }
    for (const double pause : { 1., 2., 2. }) { // the second tap comes while tiles still whirl
        click(screen->btn_Shuffle);
        run(pause);
    }
    // Two of the three shuffles are paid, 100 - 2 * 8. The tap that came one second after the
    // first was ignored.
    EXPECT_EQ(wallet.Gems(), 84);
}

TEST_F(PicnicTest, AKeyTapsItsHelpersButton)
{
    // Fills the purse up to 100 and gives what the key has cost. No helper is owned in this test,
    // so the price tells which button was tapped: 8 for the shuffle, 10 for clearing the tray, 3
    // for the undo. The sum is read before time runs on, so a key must pay at once.
    const auto paidFor = [&](Qt::Key key, bool isHeld = false) {
        wallet.Add(CurrencyID::Gems, 100 - wallet.Gems(), "test");
        QKeyEvent event(QEvent::KeyPress, key, Qt::NoModifier, {}, isHeld);
        QCoreApplication::sendEvent(&stage().window, &event);
        const int paid = 100 - wallet.Gems();
        run(2);
        return paid;
    };
    takeDifferent(3);
    EXPECT_EQ(paidFor(Qt::Key_Space), 8);
    EXPECT_EQ(paidFor(Qt::Key_Z), 0) << "nothing to take back after a shuffle";
    EXPECT_EQ(paidFor(Qt::Key_A), 10);
    EXPECT_EQ(game().CollectingItems().size(), 0);

    // A new game, since the tray was just cleared and the undo needs tiles to take back.
    screen->Begin(level(), Match::MatchGameMode::eJigsaw);
    takeDifferent(3);
    EXPECT_EQ(paidFor(Qt::Key_Z, true), 0) << "the key is only held down";
    auto& panels = UISystem::Instance();
    panels.ShowUI(UIPanelDataBase("UIPanel_ChangeName", UIShowLayer::Popup));
    run(2);
    UiField* field = panels.IsFirstUI<UIPanel_ChangeName>("UIPanel_ChangeName")->intputPlayerName;
    click(field);
    // These letters are also the helpers' keys. While a text field has the focus they must end up
    // in the text.
    for (const char letter : { 'a', 'z', ' ', 'a' })
        QTest::keyClick(&stage().window, letter);
    EXPECT_EQ(field->text(), "az a");
    panels.HideAllUI();
    run(2);
    UI_TutorManager::Instance().RunTutorWithName("FirstMatchTile");
    run(1);
    EXPECT_EQ(paidFor(Qt::Key_Z), 0) << "during a lesson";
    UI_TutorManager::Instance().ForceEndTutor();
    run(2);
    // Still three: neither the typed letters nor the key during the lesson touched the tray. As
    // paidFor fills the purse again, the gems alone wouldn't tell that of the letters. The same
    // key works once the lesson is over.
    EXPECT_EQ(game().CollectingItems().size(), 3);
    EXPECT_EQ(paidFor(Qt::Key_Z), 3);
    EXPECT_EQ(game().CollectingItems().size(), 2);
}

TEST_F(PicnicTest, SeveralTilesAreTakenBackByAsManyTaps)
{
    player.ChangeGamePropCount(GamePropType::eMatchRollBackProp, 3);
    wallet.Add(CurrencyID::Gems, 100, "test");
    takeDifferent(6);
    // The three owned undos bring 6 tiles down to 3. Later taps find 100 gems but must not spend
    // them.
    tapOnAndOn(centerOf(screen->btn_Rollback), 2); // taps go on when no undo is left
    EXPECT_EQ(game().CollectingItems().size(), 3);
    EXPECT_EQ(wallet.Gems(), 100);
}

TEST_F(PicnicTest, AHelperTakesNoFingerThatCameBeforeItWasOfUse)
{
    wallet.Add(CurrencyID::Gems, 100, "test");
    const QPointF undo = centerOf(screen->btn_Rollback);
    // The finger goes down while there is nothing to take back, and the button becomes useful
    // under it. Neither this release nor a tap right after it may buy an undo; two seconds later a
    // tap is meant and costs 3.
    press(undo);
    takeDifferent(2);
    release(undo);
    click(undo);
    EXPECT_EQ(wallet.Gems(), 100);
    run(2);
    click(undo);
    EXPECT_EQ(wallet.Gems(), 97);
}

TEST_F(PicnicTest, TheFirstLevelBeginsWithThreeEqualOnesFree)
{
    // Forgets the lesson again, which the fixture has marked as known, so that the deals are those
    // of a new player.
    SaveUtils::DeleteKey("Tutorial_FirstMatchTile");
    const auto easy = Match::JigsawDifficulty::Easy;
    // Deals are random, so the easy levels are gone through again and again. In each deal the
    // lesson must find tiles to point at.
    for (int deal = 0; deal < 200; ++deal) {
        const int level = deal % Match::MatchLevelConfig::Count(easy);
        screen->Begin(Match::MatchLevelConfig::Load(easy, level), Match::MatchGameMode::eJigsaw);
        ASSERT_FALSE(UI_TutorMatchPick::Wanted(game()).isEmpty()) << level;
    }
}

TEST_F(PicnicTest, TheLessonAlsoLeadsToThreeWhereAnotherTileWasTaken)
{
    auto& lessons = UI_TutorManager::Instance();
    lessons.RunTutorWithName("FirstMatchTile");
    // Two different tiles are in the tray, though the lesson would have chosen equal ones. It must
    // now point at what completes one of them.
    takeDifferent(2);
    for (int taken = 2; taken < 4; ++taken) {
        ASSERT_FALSE(lessons.CurrentStep()->Lights().isEmpty());
        click(lessons.CurrentStep()->Lights().first().place.center());
        run(1.5);
    }
    EXPECT_FALSE(lessons.IsTutoring("FirstMatchTile"));
    // Two taken by hand and two by the lesson make 4; the triple vanishes and the odd tile stays.
    EXPECT_EQ(game().CollectingItems().size(), 1);
}

TEST_F(PicnicTest, LearnsAnotherLanguage) // the settings can be opened over this screen, from the shop
{
    Localization::SpeakLike([](const QString& text) { return text + "us"; });
    // Announces the change by hand. Texts that were set when the screen opened, such as the reason
    // on a disabled button, must be written anew.
    LanguageManager::OnLanguageChangeFinishEvent()();
    EXPECT_EQ(screen->btn_Rollback->t_name->text(), "Undous");
    EXPECT_TRUE(screen->btn_Rollback->whyNot.endsWith("us"));
}

TEST_F(PicnicTest, TheClockRunsOnlyInFrontAndNothingOpensByItself)
{
    auto& panels = UISystem::Instance();
    const int before = game().LeftTime();
    // A panel in the waiting list has to wait as long as this screen is in front, so the clock
    // loses its 5 seconds undisturbed. One second of tolerance covers rounding.
    panels.AddToWaitShowList(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup));
    run(5);
    EXPECT_NEAR(game().LeftTime(), before - 5, 1);
    EXPECT_EQ(panels.IsFirstUI("Match_InGame"), screen);

    // Shown directly, the panel does cover the screen, and the clock must stand still for all of
    // the 20 seconds.
    panels.ShowUI(UIPanelDataBase("UIPanel_Setting", UIShowLayer::TopPopup));
    const int stands = game().LeftTime();
    run(20);
    panels.HideAllUI();
    EXPECT_NEAR(game().LeftTime(), stands, 1);

    panels.HideMergeUIAndShowMain();
    run(4);
    EXPECT_TRUE(isBarThere());
}

TEST_F(PicnicTest, WhoHasJustWonIsNotAskedWhetherToLeave)
{
    // The game is won as soon as the last tile is taken, while it still flies and the screen is
    // still open. That is the moment in which the option button is clicked.
    takePile();
    ASSERT_TRUE(game().IsWon());
    click(screen->btn_Option);
    run(.2);
    EXPECT_FALSE(UISystem::Instance().TryGetUI("UIPanel_Match_ExitGame"));
}

TEST_F(PicnicTest, IceCountsOnceItHasFlownToItsCounter)
{
    // A copy, since the level itself is const. Its only pile is put in twice, so that the game
    // goes on after the first.
    auto twoPiles = std::make_shared<Match::MatchLevelConfig>(*level());
    twoPiles->mGroupsConfigList_.push_back(twoPiles->mGroupsConfigList_.front());
    const auto counter = [&] { return screen->collect->isVisible() ? screen->text_IceCubeValue->text() : ""; };
    // Takes the first tile with ice and lets the given time pass. There must be one left, or the
    // number would lie behind the last tile.
    const auto takeIce = [&](double seconds) {
        const auto& tiles = game().Tiles();
        game().Collect(int(std::ranges::find_if(tiles, &Match::MatchTile::ice) - tiles.begin()));
        run(seconds);
        return counter();
    };
    screen->Begin(twoPiles, Match::MatchGameMode::eNormal);
    EXPECT_EQ(counter(), "") << "the player doesn't know yet what ice is for";
    takePile();
    run(4);
    EXPECT_EQ(counter(), "0 / 3");
    // An ice needs more than .5 and at most .9 seconds to its counter. After .5 + .4 the first has
    // landed and the second has been on its way for .4; another .5 brings that one in too.
    EXPECT_EQ(takeIce(.5), "0 / 3");
    EXPECT_EQ(takeIce(.4), "1 / 3") << "the second ice is still on its way";
    run(.5);
    EXPECT_EQ(counter(), "2 / 3");

    // The third ice is still flying when a new game begins. It must not land in the new counter,
    // which a second later still shows 0. The player knows ice by now, so the counter is there
    // from the start.
    takeIce(.1);
    screen->Begin(twoPiles, Match::MatchGameMode::eNormal);
    run(1);
    EXPECT_EQ(counter(), "0 / ??");
}
