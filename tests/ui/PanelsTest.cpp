/*
 * Plays the panel system as a whole: a test asks UISystem for panels, lets time pass with run()
 * and looks at what stands on the canvas. The fixture brings a pack of test panels, and request()
 * gives each name its layer. seen() lists the visible panels, front one first, and open() keeps
 * those whose content is fully opaque, so a panel that waits under another drops out. The tests up
 * to PanelWalk play fixed scenes. PanelWalk strings random acts together and checks that the
 * screen can still be used.
 */
#include "engine/run/Random.h"
#include "engine/scene/Touch.h"
#include "sdk/core/run/EventManager.h"
#include "tests/support/Game.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include <QCoreApplication>
#include <QResource>
#include <QTest>
#include <QtTest/qtesttouch.h>

struct Panels : GameTest {
    Panels()
    {
        QResource::registerResource(pack); // before the game's pack, whose panels it replaces
        catalogue().open(pack);
    }
    // Taken out again, or the next fixture in this process would find the test panels in place of
    // the game's.
    ~Panels() override { QResource::unregisterResource(pack); }
    // Set before the body of the constructor runs, although it is written below it.
    const QString pack = QCoreApplication::applicationDirPath() + "/tests/panels.rcc";

    // The layer decides what a panel replaces and what it leaves alone. A name without a line of
    // its own, such as "NoSuchPanel", counts as a popup.
    static UIPanelDataBase request(const QString& name)
    {
        return { name,
            name == "UI_MainMenu"           ? UIShowLayer::MainMenu
                : name == "UIPanel_Merge"   ? UIShowLayer::Normal
                : name == "UIPanel_Loading" ? UIShowLayer::Loading
                : name == "Test_Tip"        ? UIShowLayer::TopPopup
                                            : UIShowLayer::Popup };
    }
    static void tap(QPointF canvas) // with a finger, as on a phone
    {
        static auto* device = QTest::createTouchDevice();
        const QPoint point = stage().canvas->mapToScene(canvas).toPoint();
        // Press and release are sent as two events, each at the end of its statement. The device
        // is static, so all taps come from the same screen.
        QTest::touchEvent(&stage().window, device).press(0, point);
        QTest::touchEvent(&stage().window, device).release(0, point);
    }
    void show(const QString& name)
    {
        panels().ShowUI(request(name));
        run(1);
    }
    UISystem& panels() { return UISystem::Instance(); }

    // All that stands on the screen, the front one first.
    QList<UIPanelBase*> seen() const
    {
        // The last child of the canvas holds the layers from back to front. Each panel found is
        // put before the earlier ones, which turns the order round.
        QList<UIPanelBase*> found;
        for (auto* layer : stage().canvas->childItems().last()->childItems())
            for (auto* item : layer->childItems())
                if (auto* panel = qobject_cast<UIPanelBase*>(item); panel && panel->isVisible())
                    found.prepend(panel);
        return found;
    }
    QStringList open() const
    {
        QStringList names;
        for (auto* panel : seen())
            if (panel->mainGroup->opacity() == 1)
                names << panel->UIPanelData->UIPrefabName;
        return names;
    }
};

TEST_F(Panels, AMessageAnswersOnce)
{
    int agreed = 0;
    panels().ShowUI(UIPanelData_LoginTip("Hello", "The mill is open again.", "Lovely", [&] { ++agreed; }));
    run(1);
    auto* panel = panels().IsFirstUI<UIPanel_LoginTip>("UIPanel_LoginTip");
    ASSERT_TRUE(panel);
    picture("login-tip");
    click(panel->btn_ok);
    click(panel->btn_ok); // the panel has its answer already
    run(1);
    EXPECT_EQ(agreed, 1);
    EXPECT_FALSE(panels().HasUI());
}

TEST_F(Panels, ANoteIsClosedByItsButton)
{
    panels().ShowUI(UIPanelData_LockAndComingSoon("The harbour opens at level 6."));
    run(1);
    picture("coming-soon");
    click(findItem(seen().first(), "continue"));
    run(1);
    EXPECT_FALSE(panels().HasUI());
}

TEST_F(Panels, APopupTakesThePlaceOfTheOneInFrontATipDoesNot)
{
    show("UI_MainMenu");
    show("Test_Popup");
    show("Test_Tip");
    // The tip has taken the popup's content off the screen but not the popup itself, which is back
    // as soon as the tip is hidden. The menu isn't touched by either.
    EXPECT_EQ(open(), QStringList({ "Test_Tip", "UI_MainMenu" }));
    panels().HideUI("Test_Tip");
    run(1);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UI_MainMenu" }));
    show("Test_Kept");
    EXPECT_EQ(open(), QStringList({ "Test_Kept", "UI_MainMenu" }));
    // Takes the popups away and leaves the menu standing.
    panels().HideAllUI();
    run(1);
    EXPECT_EQ(open(), QStringList({ "UI_MainMenu" }));
}

TEST_F(Panels, TheScreenBehindAPopupDarkensAndNeverFlashes)
{
    show("UI_MainMenu");
    // Not by picture(), which draws twice and would miss a flash in the first drawing.
    const auto light = [] { return stage().window.grabWindow().pixelColor(20, 900).lightness(); };
    const int first = light();
    int before = first;
    panels().ShowUI(request("Test_Popup"));
    for (int i = 0; i < 40; ++i) {
        run(1 / 60.);
        // Each frame may be as light as the last one or darker. A single lighter frame would be
        // the flash.
        EXPECT_LE(light(), before) << "frame " << i;
        before = light();
    }
    EXPECT_LT(before, first);
}

TEST_F(Panels, WhatOpensByItselfWaitsForAFreeScreen)
{
    show("UI_MainMenu");
    for (const char* name : { "Test_Popup", "Test_Popup", "Test_Kept", "Test_Popup" })
        panels().AddToWaitShowList(request(name));
    run(1);
    QStringList shown;
    // The limit of 9 ends the loop if a panel keeps coming back.
    while (panels().HasUI() && shown.size() < 9) {
        shown << open().first();
        panels().HideUI(seen().first());
        run(1);
    }
    // Four requests, three panels: the same name twice in a row counts once, but it may come again
    // after another one.
    EXPECT_EQ(shown, QStringList({ "Test_Popup", "Test_Kept", "Test_Popup" }));
}

TEST_F(Panels, WhatThePlayerHasOpenedDoesNotOpenByItselfAfterwards)
{
    show("UI_MainMenu");
    auto popup = request("Test_Popup");
    // The player's tap comes before this pause is over. The panel that the tap opens has to use up
    // the waiting request, or it would open a second time after it is closed.
    popup.pause = .5;
    panels().AddToWaitShowList(popup);
    auto* button = findItem<UiButton>(seen().first(), "front");
    button->onClick = [&] { panels().ShowUI(request("Test_Popup")); };
    tap(centerOf(button));
    run(1);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UI_MainMenu" }));
    panels().AddToWaitShowList(popup); // asked for again while the player has it open
    panels().HideUI("Test_Popup");
    // Longer than the pause, so a request that was still waiting would show.
    run(2);
    EXPECT_EQ(open(), QStringList({ "UI_MainMenu" }));
}

TEST_F(Panels, NothingOpensByItselfOverAGameAgainstTheClock)
{
    show("UIPanel_Merge");
    // Holds back what opens by itself. The request isn't dropped: it waits until the menu has
    // taken the place of the board.
    seen().first()->isUndisturbed = true;
    panels().AddToWaitShowList(request("Test_Popup"));
    run(1);
    EXPECT_EQ(open(), QStringList({ "UIPanel_Merge" }));
    panels().HideMergeUIAndShowMain();
    run(2);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UI_MainMenu" }));
}

TEST_F(Panels, WhatCannotBeMadeLeavesTheScreenAsItWas)
{
    show("UI_MainMenu");
    show("Test_Popup");
    panels().ShowUI(request("NoSuchPanel"));
    run(1);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UI_MainMenu" }));
    // A failed request must not stay behind as one that is still being shown. It leaves the popup
    // where it was and exactly one line in the log.
    EXPECT_FALSE(panels().HasInShowingUI());
    EXPECT_EQ(logged.size(), 1) << logged.join('\n').toStdString();
}

TEST_F(Panels, WhatCannotBeMadeLeavesTheDarkOfAPanelThatIsNeverCovered)
{
    // Made from a test popup, put into the loading layer and known to the system as
    // "UIPanel_Loading" from the next line on.
    auto* loading
        = qobject_cast<UIPanelBase*>(catalogue().make("Test_Popup", panels().GetUIParent(UIShowLayer::Loading)));
    panels().AddResident("UIPanel_Loading", loading);
    show("UIPanel_Loading");
    show("NoSuchPanel");
    // The failed request must not have taken the mask from the panel in front.
    EXPECT_EQ(loading->maskGroup->opacity(), 1);
}

TEST_F(Panels, HidingEndsAShowWhereverItHasGot)
{
    show("UI_MainMenu");
    // Hides the panel within the call itself, one frame later and two frames later, as the opening
    // goes through several stages.
    for (const int frames : { 0, 1, 2 }) {
        SCOPED_TRACE(frames);
        bool stands = false;
        panels().ShowUI(request("Test_Popup"),
            { .startCB =
                    [&] {
                        if (!frames) // hides the panel before its OnInitUI
                            panels().HideUI(seen().first());
                    },
                .endCB = [&] { stands = true; } });
        run(frames / 60.);
        // If the panel stood already, the hiding below would no longer interrupt anything.
        ASSERT_FALSE(stands);
        panels().HideUI(seen().first());
        run(1);
        EXPECT_FALSE(stands);
        EXPECT_FALSE(panels().HasUI());
        // The menu alone is left, and endCB hasn't been called for a panel that never stood.
        EXPECT_EQ(seen().size(), 1);
    }
}

TEST_F(Panels, WhatIsToldToLeaveBeforeItIsThereStaysAway)
{
    show("UI_MainMenu");
    for (const char* below : { "Test_Popup", "Test_Page" }) {
        show(below);
        // The last wait ends just after that half second, when the tip has barely begun to come.
        for (const double wait : { 0., .1, .2, .51 }) { // seconds: the panel in front needs half a one to make room
            int told = 0;
            panels().ShowUI(request("Test_Tip"));
            run(wait);
            panels().HideUI("Test_Tip", {}, [&] { ++told; });
            run(1);
            EXPECT_EQ(open(), QStringList({ below, "UI_MainMenu" })) << wait;
            EXPECT_EQ(seen().first()->mainGroup->scale(), 1);
            // The callback comes once, even if the tip was told to leave before it was there. The
            // panel below is back at full size by then.
            EXPECT_EQ(told, 1);
        }
        panels().HideUI(below);
        run(1);
    }
}

TEST_F(Panels, TheSecondTapOnAButtonDoesNotCloseWhatTheFirstOneOpened)
{
    show("UI_MainMenu");
    panels().ShowUI(request("Test_Popup"));
    // Too early for the popup to be closed by a tap beside it. The same tap a second later does
    // close it.
    run(.15);
    click(QPointF(540, 40));
    run(1);
    EXPECT_EQ(seen().size(), 2);
    click(QPointF(540, 40));
    run(1);
    EXPECT_EQ(seen().size(), 1);
}

TEST_F(Panels, AFingerThatWasThereFirstClosesNothing)
{
    const auto* panel = "Test_Popup";
    panels().ShowUI(request(panel));
    run(.05);
    // The finger comes down .05 s after the request and is lifted when the popup has long been
    // ready. What counts is when the touch began, so a fresh tap is needed to close it.
    press({ 540, 2100 });
    run(1);
    release({ 540, 2100 });
    run(1);
    EXPECT_TRUE(panels().TryGetUI(panel));
    click(QPointF(540, 2100));
    run(1);
    EXPECT_FALSE(panels().TryGetUI(panel));
}

TEST_F(Panels, WhatOpensByItselfTakesNoTouchMeantForTheScreenBelow)
{
    int bought = 0, played = 0;
    // Waits, taps the button on the popup and returns the purchases so far, not those of this tap.
    // The handler is set anew each time, as the popup may be another object by then.
    const auto buyAfter = [&](double seconds) {
        run(seconds);
        auto* button = findItem<UiButton>(panels().TryGetUI("Test_Popup"), "front");
        button->onClick = [&] { ++bought; };
        button->costs = true;
        click(button);
        return bought;
    };
    show("UI_MainMenu");
    auto* below = findItem<UiButton>(seen().first(), "front");
    below->onClick = [&] { ++played; };
    panels().ShowUI(request("Test_Popup"));
    EXPECT_EQ(buyAfter(.4), 0);
    // Two seconds of taps, .1 s apart. Each one that is refused makes the wait begin again, so the
    // popup doesn't give in to somebody who keeps tapping.
    for (int i = 0; i < 20; ++i)
        EXPECT_EQ(buyAfter(.1), 0) << "who taps on and on hasn't seen it";
    click(below);
    // Once as a click and once as a touch, since both ways have to be closed to the button below.
    tap(centerOf(below));
    EXPECT_EQ(played, 0) << "nor does what it covers now";
    // .7 s without a touch is enough.
    EXPECT_EQ(buyAfter(.7), 1);
    show("Test_Tip");
    panels().HideUI("Test_Tip");
    // Together with the wait in the next line .4 s, which is too soon once more: a popup that
    // returns from under a tip is treated like a new one.
    run(.3);
    EXPECT_EQ(buyAfter(.1), 1) << "it comes back by itself, too";
    EXPECT_EQ(buyAfter(2), 2);
    panels().HideAllUI();
    run(1);

    auto* offer = qobject_cast<UiButton*>(fromText("UiButton { text: 'Offer' }"));
    offer->onClick = [&] { panels().ShowUI(request("Test_Popup")); };
    tap(centerOf(offer));
    // Opened from within a tap, so it takes the next tap after .1 s already. The same wait was
    // refused above.
    EXPECT_EQ(buyAfter(.1), 3) << "the player asked for it";
    panels().HideAllUI();
    run(1);

    panels().ShowUI(request("Test_Popup"));
    run(.1);
    // A quick button takes a tap .2 s after the opening, without the wait.
    findItem<UiButton>(panels().TryGetUI("Test_Popup"), "front")->quick = true;
    EXPECT_EQ(buyAfter(.1), 4) << "it costs nothing";
}

// Before the popup is back, only the screen below can be seen. A player who taps on and on means the popup, not that
// screen.
TEST_F(Panels, WhileAPopupComesBackNothingBelowCanBeTouched)
{
    int played = 0;
    show("UI_MainMenu");
    auto* below = findItem<UiButton>(seen().first(), "front");
    below->onClick = [&] { ++played; };
    show("Test_Popup");
    show("Test_Tip");
    panels().HideUI("Test_Tip");
    // A tap in each of 40 frames, about .67 s, which covers the way back of the popup. None may
    // reach the menu, and none may close the popup either.
    for (int frame = 0; frame < 40; ++frame) {
        run(1 / 60.);
        tap(centerOf(below));
    }
    EXPECT_EQ(played, 0);
    EXPECT_TRUE(panels().TryGetUI("Test_Popup"));
}

TEST_F(Panels, WhoeverDestroysAPanelGivesBackTheOneBelow)
{
    show("UI_MainMenu");
    show("Test_Popup");
    show("Test_Tip");
    // Goes past HideUI(), so the system has to notice by itself that the front panel is gone.
    destroyItem(seen().first());
    run(1);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UI_MainMenu" }));
}

TEST_F(Panels, WhoAsksForTheNextPanelAndClosesStillLeavesInPeace)
{
    show("UI_MainMenu");
    show("Test_Popup");
    panels().ShowUI(request("Test_Tip"));
    // The popup would have made room for the tip anyway. Told to close as well, it must still take
    // its time: two panels are visible after .1 s and one after .3 s.
    panels().HideUI("Test_Popup");
    run(.1);
    EXPECT_EQ(seen().size(), 2);
    run(.2);
    EXPECT_EQ(seen().size(), 1);
}

TEST_F(Panels, TheSamePanelOpensTwiceOnlyWhereAsked)
{
    for (const bool again : { false, true }) {
        // Both requests come in the same frame, so the second has to be recognised before the
        // first panel stands.
        for (int i = 0; i < 2; ++i)
            panels().ShowUI(request("Test_Tip"), { .CanSameAsLast = again });
        run(1);
        EXPECT_EQ(panels().TryGetUIList({ "Test_Tip" }).size(), again ? 2 : 1);
        panels().HideAllUI();
        run(1);
    }
}

TEST_F(Panels, TheMenuTakesTheBoardsPlaceBehindTheAwning)
{
    show("UIPanel_Merge");
    // Asking for the board twice must not leave a second one behind when the menu comes.
    show("UIPanel_Merge");
    panels().HideMergeUIAndShowMain();
    // The change is in full course now, with the curtain in front. A second later it has to be out
    // of the way.
    run(.3);
    picture("awning");
    EXPECT_TRUE(panels().Curtain()->isVisible());
    run(1);
    EXPECT_EQ(open(), QStringList({ "UI_MainMenu" }));
    EXPECT_FALSE(panels().Curtain()->isVisible());
}

TEST_F(Panels, AScreenTakesThePlaceOfAllOthersOrTheMenuComes)
{
    show("UI_MainMenu");
    panels().ChangeScreen(UIPanelDataBase("UIPanel_Merge", UIShowLayer::Normal));
    run(2);
    EXPECT_EQ(open(), QStringList({ "UIPanel_Merge" }));
    // The old board is given up before it is known that the next screen can't be made. The menu
    // then fills the gap, and the curtain must rise as usual.
    panels().ChangeScreen(UIPanelDataBase("NoSuchPanel", UIShowLayer::Normal));
    run(2);
    EXPECT_EQ(open(), QStringList({ "UI_MainMenu" }));
    EXPECT_FALSE(panels().Curtain()->isVisible());
}

TEST_F(Panels, BehindTheCurtainOneScreensPopupsGoAndTheNextOnesStand)
{
    show("UI_MainMenu");
    show("Test_Page");
    auto* curtain = panels().Curtain();
    panels().ChangeScreen(request("UIPanel_Merge"),
        { .dress = "Test_View",
            .downCB =
                [&] {
                    EXPECT_TRUE(curtain->IsDown());
                    EXPECT_FALSE(curtain->awning->isVisible());
                    // Called while the curtain is down, so nobody sees the page of the old screen
                    // go.
                    panels().HideAllUI();
                },
            .standsCB =
                [&] {
                    EXPECT_EQ(open(), QStringList({ "UIPanel_Merge" }));
                    // The curtain waits for this popup, too. When it begins to rise, the popup has
                    // to stand at full size and opacity.
                    panels().ShowUI(request("Test_Popup"));
                } });
    // Gives the curtain time to come down, or the loop below would end before it began.
    run(.3);
    while (curtain->IsDown())
        run(1 / 60.);
    EXPECT_EQ(open(), QStringList({ "Test_Popup", "UIPanel_Merge" }));
    EXPECT_EQ(seen().first()->mainGroup->scale(), 1);
    run(1);
    EXPECT_FALSE(curtain->isVisible());

    // A callback that throws must not keep the curtain down. The error becomes one line in the
    // log, which is counted and taken out at the end.
    panels().HideMergeUIAndShowMain({ .standsCB = [] { throw std::runtime_error("a damaged record"); } });
    run(.3);
    EXPECT_TRUE(curtain->awning->isVisible()) << "it wears the dress no longer";
    run(2);
    EXPECT_FALSE(curtain->isVisible());
    EXPECT_EQ(std::exchange(logged, {}).size(), 1);
}

TEST_F(Panels, NothingIsLostBehindTheMenuWhenItComes)
{
    show("UIPanel_Merge");
    show("Test_Popup");
    panels().AddToWaitShowList(request("Test_Kept"));
    panels().HideUI("Test_Popup"); // "Home" on a popup does this and the next line
    panels().HideMergeUIAndShowMain();
    // The queued panel must not open over the board that is just leaving. It has to wait for the
    // menu and come in front of it.
    run(3);
    EXPECT_EQ(open(), QStringList({ "Test_Kept", "UI_MainMenu" }));

    show("UIPanel_Merge");
    // With the menu hidden as well, the change has to bring it back by itself.
    panels().HideUI("UI_MainMenu");
    panels().HideMergeUIAndShowMain();
    run(.3);
    // Asked for in the middle of the change. It has to end up in front of the menu, though the
    // menu comes later.
    panels().ShowUI(request("Test_Page")); // as a late answer does
    run(3);
    EXPECT_EQ(open(), QStringList({ "Test_Page", "UI_MainMenu" }));
}

TEST_F(Panels, FromOnePopupToTheNextTheScreenStaysDark)
{
    show("UI_MainMenu");
    show("Test_Popup");
    panels().ShowUI(request("Test_Kept"));
    for (int frame = 0; frame < 90; ++frame) {
        run(1 / 60.);
        // The masks of all visible panels are added up, because one fades out while the other
        // fades in and neither needs to be dark enough by itself. Panels without a mask count as
        // 0.
        double dark = 0;
        for (auto* panel : seen())
            dark += panel->maskGroup ? panel->maskGroup->opacity() : 0;
        ASSERT_GT(dark, .8) << frame;
    }
    EXPECT_EQ(open().first(), "Test_Kept");
}

// Prizes may open over a page, say after a late delivery. The page's mask must stay, or the screen below would shine
// through.
TEST_F(Panels, TheWallBehindAPageStaysWhileItsPrizesAreShown)
{
    show("UI_MainMenu");
    show("Test_Page");
    auto* page = panels().TryGetUI("Test_Page");
    // By default a covered panel gives up its mask. With this off, the mask stays at 1 in each
    // frame while the content of the page goes to 0.
    page->AutoChangeMaskAlphaWhenCovered = false;
    panels().ShowUI(request("Test_Popup"));
    for (int frame = 0; frame < 90; ++frame) {
        run(1 / 60.);
        ASSERT_EQ(page->maskGroup->opacity(), 1) << frame;
    }
    EXPECT_EQ(page->mainGroup->opacity(), 0);
    EXPECT_EQ(open().first(), "Test_Popup");
}

TEST_F(Panels, WhatOpensWhileTheBoardIsComingStaysInFrontOfIt)
{
    // The popup is asked for in the same frame as the board and one or two frames later, as the
    // board may be at a different stage each time.
    for (const int framesLater : { 0, 1, 2 }) {
        SCOPED_TRACE(framesLater);
        panels().ShowUI(request("UIPanel_Merge"));
        run(framesLater / 60.);
        panels().ShowUI(request("Test_Kept")); // ready sooner than the board, as it was made before
        panels().AddToWaitShowList(request("Test_Popup"));
        run(1);
        EXPECT_EQ(open(), QStringList({ "Test_Kept", "UIPanel_Merge" }));
        panels().HideUI("Test_Kept");
        run(1);
        // The queued popup has waited for the first one to close and then opens over the board.
        EXPECT_EQ(open(), QStringList({ "Test_Popup", "UIPanel_Merge" }));
        panels().HideUI("Test_Popup");
        panels().HideUI("UIPanel_Merge");
        run(1);
    }
}

TEST_F(Panels, TheAwningStaysAwayWhereTheLoadingScreenHidesTheChange)
{
    int told = 0;
    panels().Curtain()->needTween = false;
    panels().TransitionAnimationDown([&] { ++told; });
    EXPECT_FALSE(panels().Curtain()->isVisible());
    panels().TransitionAnimationUp([&] { ++told; });
    // No run() in between: without the tween both callbacks are called at once and the curtain
    // never shows.
    EXPECT_EQ(told, 2);
}

// Taps, openings and closings in any order. The number in a failed test's name is its seed.
struct PanelWalk : Panels, testing::WithParamInterface<int> {
    // Listens to the event that the panels send, so check() can compare the last word it got with
    // HasUIInShow().
    struct Home : QObject {
        void Freeze(bool on) { isFrozen = on; }
        bool isFrozen = false;
    } home;

    PanelWalk()
    {
        // Everything random below is drawn from here, so one seed gives the same walk again as
        // long as the draws keep their number and order.
        chance().seed(GetParam());
        Quelto::EventManager::RegisterEvent("dressupanimsetfreezeevent", &home, &Home::Freeze);
    }

    static QString any(const QStringList& names) { return names[chance().below(int(names.size()))]; }
    // Does one random thing and returns it in words for the story of a failed round. Both names
    // are drawn first, whether the act needs them or not. Case 12 has no branch, so it ends in the
    // wait at the bottom, like the cases that break.
    QString act()
    {
        // Popup, kept panel and tip stand here twice, so each has two chances in nine and the
        // others one.
        const QString name = any({ "UIPanel_Merge", "Test_Popup", "Test_Popup", "Test_Kept", "Test_Kept", "Test_Tip",
            "Test_Tip", "Test_Page", "NoSuchPanel" });
        const QString other = any({ "Test_Popup", "Test_Kept", "Test_Tip", "Test_Page" });
        switch (chance().below(13)) {
        case 0:
        case 1:
            panels().ShowUI(request(name));
            return "show " + name;
        case 2:
            panels().ShowUI(request(name), { .CanSameAsLast = true });
            return "show again " + name;
        case 3:
            panels().AddToWaitShowList(request(name));
            return "queue " + name;
        case 4:
            panels().HideUI(name);
            return "hide " + name;
        case 5:
            // Goes on in one of four cases and waits otherwise, since clearing the screen too
            // often would leave little to go wrong.
            if (chance().below(4))
                break;
            panels().HideAllUI();
            return "hide all";
        case 6:
            if (chance().below(3))
                break;
            if (chance().below(2)) {
                panels().HideUI("UI_MainMenu");
                panels().ShowUI(request("UIPanel_Merge"));
                // None, one or two frames, so the second panel meets the board at different
                // stages.
                run(chance().below(3) / 60.);
                panels().ShowUI(request(other)); // may be ready before the board
                return "to the board, with " + other;
            }
            panels().HideMergeUIAndShowMain();
            return "to the menu";
        case 7:
        case 8: {
            // Anywhere on the canvas: on a button, beside a popup or on nothing.
            const QPointF point(chance().between(0, 1080), chance().between(0, 2160));
            click(point);
            return QString("click %1 %2").arg(point.x()).arg(point.y());
        }
        case 9: {
            auto first = request(name);
            // The next panel is asked for while the first one is ending, when the queue may be
            // about to open another.
            first.HideEndCallBack = [this, other](auto*) { panels().ShowUI(request(other)); };
            panels().AddToWaitShowList(first);
            return "queue " + name + ", which leads to " + other;
        }
        case 10:
            panels().ShowUI(request("Test_Tip"), { .skipHide = true });
            return "show a tip beside the rest";
        case 11:
            if (chance().below(3) || seen().isEmpty())
                break;
            // Takes one of the visible panels, the menu included, without telling the system.
            destroyItem(seen()[chance().below(int(seen().size()))]);
            return "destroy one";
        }
        // Up to .7 s: at times an opening is cut short by the next act, at times it can finish.
        const double seconds = chance().between(0, .7);
        run(seconds);
        return QString("wait %1").arg(seconds);
    }
    // Expects a screen at rest. What the system lists and what is visible must be the same in
    // number, no show may be pending, and the front panel has to stand at full size and opacity.
    void check(const QString& story)
    {
        SCOPED_TRACE(story.toStdString());
        const auto all = seen();
        const auto open = panels().TryGetUIList(
            { "UI_MainMenu", "UIPanel_Merge", "Test_Popup", "Test_Kept", "Test_Tip", "Test_Page" });
        EXPECT_FALSE(panels().HasInShowingUI());
        EXPECT_EQ(home.isFrozen, panels().HasUIInShow());
        EXPECT_EQ(all.size(), open.size());
        // Everything may have been hidden or destroyed, and then there is no front panel to look
        // at.
        if (open.isEmpty())
            return;
        auto* front = open.first();
        for (auto* panel : all) // only the front panel may have its dark mask
            EXPECT_TRUE(panel == front || !panel->maskGroup || panel->maskGroup->opacity() == 0);
        // Nothing is lost behind the menu, and nothing waits for ever.
        EXPECT_TRUE(open.size() == 1 || front->UIPanelData->UIPrefabName != "UI_MainMenu");
        // If nothing but the menu is showing, the system must not claim to have another panel.
        EXPECT_TRUE(!panels().IsOnlyShowMainMenuUI() || !panels().HasUI());
        EXPECT_EQ(front->mainGroup->opacity(), 1);
        EXPECT_EQ(front->mainGroup->scale(), 1);
        EXPECT_TRUE(!front->maskGroup || front->maskGroup->opacity() == 1);
        auto* button = findItem<UiButton>(front, "front");
        int clicks = 0;
        button->onClick = [&] { ++clicks; };
        // The real proof: a panel may look right and still lie under something that takes its
        // touches.
        click(button);
        EXPECT_EQ(clicks, 1) << front->UIPanelData->UIPrefabName.toStdString();
        // The handler refers to a local counter, and the panel may live on into the next round.
        button->onClick = {};
    }
};

TEST_P(PanelWalk, LeavesAUsableScreen)
{
    show("UI_MainMenu");
    // The rounds build on each other, as the screen isn't cleared in between. They stop at the
    // first failure, since the later ones would only repeat it.
    for (int round = 0; round < 100 && !HasFailure(); ++round) {
        QStringList story;
        // Draws 0 to 11 and counts down to 0, so a round has 1 to 12 acts.
        for (int i = chance().below(12); i >= 0; --i)
            story << act();
        // Lets openings, closings and the queue come to rest before the check.
        run(3);
        check(story.join(", "));
    }
}
// Ten walks, with the seeds 0 to 9.
INSTANTIATE_TEST_SUITE_P(Seeds, PanelWalk, testing::Range(0, 10));
