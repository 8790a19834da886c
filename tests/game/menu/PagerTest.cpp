// The pages of the home screen under fingers of all kinds.
#include "engine/run/Random.h"
#include "engine/scene/Touch.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/run/EventManager.h"
#include "tests/sdk/Phone.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QTest>

namespace {

// From left to right, and equal to place() when the pages are at rest. Some checks calculate with
// these numbers, so their order matters.
enum { Shop, Book, Home, Team, Events };

// Starts every test at rest on Home. Fingers work in canvas units, in which a page is 1080 wide.
struct MenuPager : PhoneTest {
    MenuPager() { show(Home); }
    // Also brings the menu back after it was hidden, and looks up both pointers anew.
    void show(int page)
    {
        panels.ShowUI(UIPanelData_MainMenu(page));
        run(2.5);
        menu = panels.TryGetUI<UI_MainMenu>("UI_MainMenu");
        pages = menu->pageView;
    }
    // The scroll position counted in pages: 2 is Home at rest and 2.5 is halfway to Team. Below 0
    // or above 4 the pages are pulled beyond their ends.
    double place() const { return pages->item()->property("contentX").toDouble() / pages->item()->width(); }
    // The pages in sight, and how far from the middle each stands, in pages.
    QMap<int, double> sight() const
    {
        // At place 2.25 Home stands at -.25 and Team at .75. The distance comes from where a page
        // really lies, not from its number, because a long jump puts distant pages side by side.
        QMap<int, double> all;
        for (int i = 0; i < pages->PageCount(); ++i)
            if (pages->PageAt(i)->isVisible())
                all[i] = pages->PageAt(i)->x() / pages->item()->width() - place();
        return all;
    }
    QList<int> seen() const { return sight().keys(); }
    // Every bit of the screen has its page, in every frame, and none leaps.
    void watch(double seconds, const char* after, QMap<int, double> before = {})
    {
        for (int n = qRound(seconds * 60); n > 0; --n) {
            run(1 / 60.);
            const auto now = sight();
            double filled = 0;
            // A page covers 1 less its distance from the middle: at -.25 and .75 two pages fill
            // .75 and .25, together the whole screen.
            for (const double way : now)
                filled += std::max(0., 1 - std::abs(way));
            for (const auto& [page, way] : before.asKeyValueRange())
                if (std::abs(way) < .6) {
                    EXPECT_NEAR(now.value(page, HUGE_VAL), way, .4) << after << ", page " << page;
                }
            before = now;
            // Beyond the first or last page an empty strip is allowed: at place -.3 the shop fills
            // .7 and .3 is beyond. The upper limit below is for the pages alone, so they may not
            // overlap either.
            const double beyond = std::max({ 0., -place(), place() - double(Events) });
            EXPECT_GT(filled + beyond, .999) << after << " at " << place();
            EXPECT_LT(filled, 1.001) << after << " at " << place();
        }
    }
    // Gives the pages .6 s to settle and watches them on the way. At the end just one page may be
    // left in sight, exactly in the middle.
    void expectRest(int page, const char* after)
    {
        watch(.6, after);
        EXPECT_EQ(pages->CurrentPage(), page) << after;
        EXPECT_NEAR(place(), page, .001) << after;
        EXPECT_EQ(seen(), QList { page }) << after;
    }
    // The number of moves sets the speed: -200 in 5 moves is a quick flick of 40 a frame, -520 in
    // 60 a slow drag of less than 9. Follow it with letGo, which lifts the finger where this left
    // it.
    void pull(double way, int moves, QPointF from = { 540, 900 }) // drags, and keeps the finger down
    {
        press(from);
        for (int i = 1; i <= moves; ++i)
            moveTo(from + QPointF(way * i / moves, 0));
        m_finger = from + QPointF(way, 0);
    }
    void letGo() { release(m_finger); }

    UISystem& panels = UISystem::Instance();
    QPointer<UI_MainMenu> menu;
    QPointer<HVPageView> pages;
    QPointF m_finger;
};

}

TEST_F(MenuPager, FollowTheFinger)
{
    pull(-300, 60);
    const double before = place();
    // The finger was at 240, so this is 10 further to the left.
    moveTo({ 230, 900 });
    EXPECT_NEAR(place(), before + 10. / 1080, .001) << "in the same frame";
    EXPECT_EQ(seen(), (QList { int(Home), int(Team) }));
    picture("home-turning");
    // Let go after 310 of 1080, about .29 of a page and without speed, so the page falls back.
    letGo();
    expectRest(Home, "less than a third, slowly");

    // Each swipe starts from the page where the last one ended. A slow drag of 520 turns the page,
    // being over a third of its width; a quick one needs far less, such as 150 in 5 frames.
    // However far or fast, it turns one page at most, and none at the ends.
    const struct {
        double way;
        int moves, to;
    } swipes[] { { -520, 60, Team }, { -200, 5, Events }, { -900, 5, Events }, { 150, 5, Team }, { 900, 60, Home },
        { 200, 2, Book }, { 160, 1, Shop }, { 900, 9, Shop } };
    for (const auto& [way, moves, to] : swipes) {
        pull(way, moves);
        letGo();
        expectRest(to, qPrintable(QString("%1 in %2 frames").arg(way).arg(moves)));
    }
    // The finger goes nearly a whole page, .93, but the pages follow by half a page at most. It
    // starts at the left edge to have room for that.
    pull(1000, 50, { 40, 900 });
    EXPECT_LT(place(), -.3) << "it gives way at the end";
    EXPECT_GE(place(), -.5);
    letGo();
    expectRest(Shop, "there is none beyond");
}

TEST_F(MenuPager, ComeToRestWhateverInterrupts)
{
    const QSize usual = stage().window.size();
    const auto resize = [](QSize size) {
        stage().window.resize(size);
        QCoreApplication::processEvents();
    };
    const auto otherWindow = [&] { resize({ 900, 700 }); };
    // The drag of -500 is .46 of a page and would turn to Team if let go. A popup or a new window
    // size calls it off, while losing the finger counts as letting go. A glide under way still
    // reaches its page, unless a jump names another.
    const struct {
        const char* name;
        std::function<void()> act;
        int dragged, gliding; // the page where they come to rest after a drag, or from a glide
    } disturbances[] {
        { "a popup", [this] { panels.ShowUI(UIPanelData_LockAndComingSoon("Soon")); }, Home, Team },
        { "a jump", [] { HVPageView::SkipToPage(Shop); }, Shop, Shop },
        { "another window", otherWindow, Home, Team },
        { "the phone takes the finger", [this] { pages->item()->ungrabMouse(); }, Team, Team },
    };
    for (const auto& [name, act, dragged, gliding] : disturbances)
        for (const bool isDragged : { true, false }) {
            isDragged ? pull(-500, 50) : HVPageView::SkipToPage(Team);
            run(.05);
            act();
            run(.3);
            if (isDragged) {
                // The drag is already over, so this movement must not pull the pages any more.
                moveTo(m_finger + QPointF(90, 0)); // the finger hasn't noticed the disturbance
                letGo();
            }
            expectRest(isDragged ? dragged : gliding, name);
            // Back to Home in the usual window, so that the next disturbance starts from the same
            // state.
            panels.HideAllUI();
            resize(usual);
            HVPageView::SkipToPage(Home);
            run(1);
        }
}

TEST_F(MenuPager, AreCaughtWhileTheyGlide)
{
    HVPageView::SkipToPage(Team);
    run(.08);
    // Holds the glide for a whole second. As the finger never moves, the glide goes on to Team
    // once it is lifted.
    press({ 540, 900 }); // a finger that only rests there
    run(1);
    release({ 540, 900 });
    expectRest(Team, "pressed");
    // A flick towards Events, caught on its way by one in the other direction, ends where both
    // began.
    pull(-200, 4);
    letGo();
    run(.05);
    pull(200, 4);
    letGo();
    expectRest(Team, "there and back");
    HVPageView::SkipToPage(Events);
    run(.03);
    // Slow and only .06 of a page, too little to turn one by itself. The pages keep the goal they
    // had before they were touched.
    pull(-60, 30);
    letGo();
    expectRest(Events, "led on to where it was going");
}

TEST_F(MenuPager, ChangeTheirWayAtOnce)
{
    HVPageView::SkipToPage(Team);
    run(.06);
    // The way back begins at once: from here the pages must not run on towards Team, not even for
    // a frame.
    const double reached = place();
    HVPageView::SkipToPage(Home);
    for (int i = 0; i < 30; ++i) {
        run(1 / 60.);
        EXPECT_LE(place(), reached);
    }
    expectRest(Home, "back");

    HVPageView::SkipToPage(Shop);
    watch(.1, "a long jump");
    EXPECT_EQ(seen(), (QList { int(Shop), int(Home) })) << "none between them";
    // During the long jump Home lies right beside Shop. A pull to the left therefore leads to
    // Home, the page in sight, and not to Book, which would be next by number.
    pull(-400, 40);
    letGo();
    expectRest(Home, "back to what the finger saw there");

    for (const int page : { Shop, Events, Book, Team, Shop, Home }) {
        // Taken before the jump, so that a leap in its very first frame is noticed too. With .07 s
        // between them, every jump interrupts the one before.
        const auto before = sight();
        HVPageView::SkipToPage(page);
        watch(.07, "one jump after another", before);
    }
    expectRest(Home, "jumps");

    // Hidden in the middle of a glide. When shown again, the menu must stand still on the page
    // asked for and not finish the old way.
    HVPageView::SkipToPage(Shop);
    run(.1);
    panels.HideUI("UI_MainMenu");
    run(1);
    show(Home);
    expectRest(Home, "hidden on the way");
}

TEST_F(MenuPager, KeepStrayTapsFromWhatSlidThere)
{
    int taps = 0;
    // Large enough to lie under every tap below as soon as Team has slid in.
    auto* button = new TouchItem(pages->PageAt(Team));
    button->setPosition({ 0, 500 });
    button->setSize({ 1080, 900 });
    button->onClick = [&] { ++taps; };
    HVPageView::SkipToPage(Team);
    // The taps go on for .8 s and none may reach the button. After .3 s of quiet the next one
    // counts.
    for (int i = 0; i < 8; ++i) { // somebody taps on and on
        run(.1);
        click(QPointF(540, 900));
    }
    EXPECT_EQ(taps, 0);
    run(.3);
    click(QPointF(540, 900));
    EXPECT_EQ(taps, 1);
}

TEST_F(MenuPager, LeaveTheirListsTheDragsThatAreTheirs)
{
    // Stands in for a page with a long list. It scrolls up and down, and the strip across it at
    // 1200 scrolls sideways, so both compete with the pages for a drag.
    QQuickItem* list = fromText(R"(Flickable { width: 1080; height: 1900; contentWidth: 1080; contentHeight: 6000
        UI_NestedScrollRect {}
        Repeater { model: 20; TouchItem { y: 300 * index; width: 1080; height: 290 } }
        Flickable { objectName: "strip"; y: 1200; width: 1080; height: 290; contentWidth: 4000
            TouchItem { anchors.fill: parent } } })");
    list->setParentItem(pages->PageAt(Team));
    const auto* strip = findItem(list, "strip");
    HVPageView::SkipToPage(Team);
    run(.1);
    drag({ 700, 1000 }, { 700, 600 }); // before the page has come to rest
    EXPECT_GT(list->property("contentY").toDouble(), 200);
    expectRest(Team, "a drag upwards");
    // Back to the top, or the strip would no longer lie under the drag at 1300.
    list->setProperty("contentY", 0);
    drag({ 900, 1300 }, { 300, 1300 });
    EXPECT_GT(strip->property("contentX").toDouble(), 200);
    expectRest(Team, "a drag of the strip");
    // Mostly sideways and above the strip, so neither list wants it and the page turns.
    drag({ 900, 400 }, { 300, 430 });
    expectRest(Events, "a swipe over the list");
}

TEST_F(MenuPager, FollowOneFingerOfAHand)
{
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    auto fingers = QTest::touchEvent(&stage().window, screen.get());
    // Touch events take points of the window, while the other fingers of these tests use the
    // canvas.
    const auto at = [](double x) { return stage().canvasToWindow({ x, 900 }).toPoint(); };
    const auto pass = [&] {
        fingers.commit();
        run(1 / 60.);
    };
    fingers.press(1, at(800));
    pass();
    for (int x = 780; x >= 500; x -= 20) {
        fingers.move(1, at(x));
        pass();
    }
    EXPECT_GT(place(), 2.1);
    // Every finger that is still down has to be named in each event, even if it rests.
    fingers.stationary(1).press(2, at(200));
    pass();
    for (int x = 200; x < 900; x += 50) {
        fingers.stationary(1).move(2, at(x));
        pass();
    }
    fingers.release(1, at(500)).stationary(2);
    pass();
    fingers.release(2, at(900));
    pass();
    run(1);
    // Which page it is doesn't matter here, only that the pages settle on one.
    expectRest(pages->CurrentPage(), "two fingers");
}

// Lists of Qt mix up several fingers: pages would leap, or hang on a finger that has long left.
TEST_F(MenuPager, TurnAfterWhateverTwoFingersDid)
{
    // A fixed seed, so that the fingers do the same in every run and a failure can be repeated.
    chance().seed(32);
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    QPoint place[2];
    bool isDown[2] {};
    // One frame with both fingers in a single event. The pages in sight are noted before it is
    // sent, so that a leap caused by the event itself is seen.
    const auto pass = [&](const auto& act) {
        auto fingers = QTest::touchEvent(&stage().window, screen.get());
        act(fingers, 0);
        act(fingers, 1);
        const auto before = sight();
        fingers.commit();
        watch(1 / 60., "two fingers", before);
    };
    const auto lift = [&](auto& fingers, int i) {
        // Does nothing for a finger that isn't down, so it can be called for both.
        if (std::exchange(isDown[i], false))
            fingers.release(i, place[i]);
    };
    for (int round = 0; round < 40; ++round) {
        for (int steps = chance().below(20); steps > 0; --steps)
            pass([&](auto& fingers, int i) {
                // In each frame a lifted finger comes down one time in three. One that is down
                // lifts one time in five and otherwise wanders, mostly sideways.
                if (!isDown[i] && chance().below(3) == 0) {
                    place[i] = { 20 + chance().below(500), 150 + chance().below(650) };
                    fingers.press(i, place[i]);
                    isDown[i] = true;
                } else if (isDown[i] && chance().below(5) == 0)
                    lift(fingers, i);
                else if (isDown[i])
                    fingers.move(i, place[i] += { chance().below(200) - 100, chance().below(20) - 10 });
            });
        // Now and then the menu is hidden while fingers may still be down, and they are lifted
        // only after it is back.
        if (round % 8 == 0) {
            panels.HideUI("UI_MainMenu");
            run(1);
            show(Home);
        }
        pass(lift);
        // To the left for the next page, but to the right from Events, which has none after it. So
        // a proper swipe can turn the page in every round.
        const int from = pages->CurrentPage(), way = from < Events ? -40 : 40;
        for (int i = 0; i < 9; ++i)
            pass([&](auto& fingers, int finger) {
                // From the first page this runs from 430 to 110 in steps of 40: pressed in the
                // first frame and released in the ninth.
                const QPoint there(270 + way * (i - 4), 450);
                if (finger == 0)
                    i == 0 ? fingers.press(0, there) : i == 8 ? fingers.release(0, there) : fingers.move(0, there);
            });
        EXPECT_NE(pages->CurrentPage(), from) << "round " << round;
        // Up to .45 s, so some rounds begin while the pages still glide.
        watch(.05 * chance().below(10), "a swipe");
    }
}

TEST_F(MenuPager, ComeToRestWhenThePhoneNeedsTheFinger)
{
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    // Events is the last page, so there the finger is taken while the pages are pulled beyond
    // their end.
    for (const int page : { Home, Team, Events }) {
        HVPageView::SkipToPage(page);
        run(1);
        auto finger = QTest::touchEvent(&stage().window, screen.get());
        for (int x = 800; x >= 500; x -= 20) {
            const QPoint point = stage().canvasToWindow({ double(x), 900 }).toPoint();
            x == 800 ? finger.press(1, point) : finger.move(1, point);
            finger.commit();
            run(1 / 60.);
        }
        EXPECT_GT(place(), page + .05);
        // Sent when the system takes a touch over: no release follows, so the pages have to settle
        // without one.
        QTouchEvent cancel(QEvent::TouchCancel, screen.get());
        QCoreApplication::sendEvent(&stage().window, &cancel);
        expectRest(pages->CurrentPage(), "it was pulled");
        EXPECT_FALSE(pages->item()->property("dragging").toBool());
    }
}

TEST_F(MenuPager, StandAboveTheRoundCornersOfTheScreen)
{
    stage().setInsets({ 0, 30, 0, 30 });
    run(.1);
    picture("home-corners");
    const auto bottom = [](const QQuickItem* item) {
        return item->mapToItem(stage().canvas, { 0, item->height() }).y();
    };
    // The window is half as large as the canvas here, so an inset of 30 lifts the tabs by 60. The
    // bar itself still reaches the lower edge.
    EXPECT_EQ(bottom(findItem(menu, "tabs/tab0")), stage().canvas->height() - 60);
    EXPECT_EQ(bottom(pages->tabbar), stage().canvas->height());
    EXPECT_LT(bottom(findItem(menu, "start")), pages->tabbar->y());
    stage().setInsets({});
}

TEST_F(MenuPager, TellEachPageOnceWhenItComesAndGoes)
{
    QString heard;
    pages->OnPageEnterEvent.listen(menu, [&](int page) { heard += QString("+%1 ").arg(page); });
    pages->OnPageExitEvent.listen(menu, [&](int page) { heard += QString("-%1 ").arg(page); });
    pull(-500, 10);
    letGo();
    run(1);
    click(findItem(menu, "tabs/tab0"));
    // The second tap and the jump after it lead where the first one already goes, so they must not
    // be told as new visits.
    click(findItem(menu, "tabs/tab0"));
    HVPageView::SkipToPage(Shop);
    run(1);
    panels.HideUI("UI_MainMenu");
    run(1);
    // Without a home screen there is no play button for rewards to fly to.
    EXPECT_FALSE(FlyTargets::Instance().play);
    const auto* before = menu.get();
    show(Book);
    EXPECT_EQ(menu, before) << "it is kept";
    // The swipe to Team gives +3 -2, the tab of the shop +0 -3 and the menu shown again at Book +1
    // -0. The new page is told before the old one, and hiding the menu tells nothing.
    EXPECT_EQ(heard, "+3 -2 +0 -3 +1 -0 ");
    expectRest(Book, "as asked");
    EXPECT_TRUE(FlyTargets::Instance().play->isVisible());
}

// Unlike the pager tests these need the items and lessons of the game, to see the badge of the
// book and the lesson that points at its tab.
struct HomeTabs : MainlineTest {
    HomeTabs()
    {
        UISystem::Instance().ShowUI(UIPanelData_MainMenu());
        run(2.5);
        pages = UISystem::Instance().TryGetUI<UI_MainMenu>("UI_MainMenu")->pageView;
    }
    QString dot() const { return pages->tabbar->badges().value(Book); }
    QPointer<HVPageView> pages;
};

TEST_F(HomeTabs, TellWhatIsNewWhileThePlayerIsElsewhere)
{
    EXPECT_EQ(dot(), "");
    BookSaveSystem::Instance().TryNewDiscoveryItem("Lamp_7");
    // The badge is looked up anew on this event, so it changes without any turn of a page.
    Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
    EXPECT_EQ(dot(), "!") << "at once";
    HVPageView::SkipToPage(Book);
    // No badge on the page where the player is. The lamp stays unopened, so the badge is back as
    // soon as the player leaves.
    EXPECT_EQ(dot(), "");
    run(2);
    EXPECT_EQ(dot(), "");
    HVPageView::SkipToPage(Home);
    EXPECT_EQ(dot(), "!");
}

TEST_F(HomeTabs, AreWhereALessonLeadsOver)
{
    auto& lessons = UI_TutorManager::Instance();
    ASSERT_TRUE(lessons.RunTutorWithName("ShowPaper"));
    run(1);
    EXPECT_EQ(lessons.CurrentStep()->speech, "Lesson/Paper");
    picture("lesson-over-the-bar");
    click(findItem(pages->tabbar, "tab1"));
    run(1);
    EXPECT_EQ(pages->CurrentPage(), Book);
    EXPECT_FALSE(lessons.IsTutoring());
    // The lesson can still be started, but it ends by itself since its page is already open.
    ASSERT_TRUE(lessons.RunTutorWithName("ShowPaper"));
    run(1);
    EXPECT_FALSE(lessons.IsTutoring()) << "the player is there already";

    HVPageView::SkipToPage(Home);
    ASSERT_TRUE(lessons.RunTutorWithName("ShowPaper"));
    run(2);
    // The lesson doesn't hold the pages: a swipe to another page than the one it points at works,
    // and ends it too.
    drag({ 900, 900 }, { 200, 900 });
    run(1);
    EXPECT_NE(pages->CurrentPage(), Home) << "it only points";
    EXPECT_FALSE(lessons.IsTutoring());
    // A step that names a page that doesn't exist isn't made at all.
    EXPECT_FALSE(UI_TutorData::MakeStep(Json::parse(R"({ "page": "Attic" })")));
}
