// The pages of the home screen under fingers of all kinds.
#include "app/drive/Hand.h"
#include "engine/Touch.h"
#include "game/menu/UI_MainMenu.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/run/EventManager.h"
#include "tests/game/mainline/Mainline.h"
#include "tests/sdk/Phone.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QTest>

namespace {

// The order from left to right, so each value is a page's index and also what place() gives when
// that page is at rest.
enum { Shop, Book, Home, Team, Events };

// Opens the main menu and moves its pages by finger or by jump. pull and letGo make one drag
// between them, and expectRest then demands a single page at its place. Gestures within a test
// build on each other: each starts from the page where the last one ended.
struct HomePages : PhoneTest {
    HomePages() { show(Home); }
    // Fetches menu and pages anew, so a test may hide the menu and show it again.
    void show(int page)
    {
        panels.ShowUI(UIPanelData_MainMenu(page));
        run(2.5);
        menu = panels.TryGetUI<UI_MainMenu>("UI_MainMenu");
        pages = menu->pageView;
    }
    // The scroll position counted in pages: 2.25 is a quarter of the way from Home to Team. Below
    // 0 or above 4 the view is pulled past its ends.
    double place() const { return pages->item()->property("contentX").toDouble() / pages->item()->width(); }
    // How many pages come to rest in sight; each of them fills the screen.
    QList<int> seen() const
    {
        QList<int> all;
        for (int i = 0; i < pages->PageCount(); ++i)
            if (pages->PageAt(i)->isVisible())
                all << i;
        return all;
    }
    // Every bit of the screen has its page, in every frame.
    void watch(double seconds, const char* after)
    {
        for (int n = qRound(seconds * 60); n > 0; --n) {
            run(1 / 60.);
            double filled = 0;
            // Each visible page adds the share of the screen it covers: at 2.3 Home gives .7 and
            // Team .3. The page's own x counts, not its index, since a long jump sets distant
            // pages side by side.
            for (int page : seen())
                filled += std::max(0., 1 - std::abs(pages->PageAt(page)->x() / pages->item()->width() - place()));
            // Past an end nothing can fill the gap: at -.3 Shop covers .7, and no more is asked.
            const double beyond = std::max({ 0., -place(), place() - double(Events) });
            EXPECT_NEAR(filled, 1 - beyond, .001) << after << " at " << place();
        }
    }
    void expectRest(int page, const char* after)
    {
        // The pages get .6 seconds, 36 frames, to settle, and a gap in one of them fails even if
        // the end is right.
        watch(.6, after);
        EXPECT_EQ(pages->CurrentPage(), page) << after;
        EXPECT_NEAR(place(), page, .001) << after;
        EXPECT_EQ(seen(), QList { page }) << after;
    }
    void pull(double way, int moves, QPointF from = { 540, 900 }) // and holds on
    {
        press(from);
        // More moves over the same way make a slower finger, and speed decides whether a short
        // pull turns the page.
        for (int i = 1; i <= moves; ++i)
            moveTo(from + QPointF(way * i / moves, 0));
        // letGo lifts the finger here, even if a test has moved it further since.
        m_finger = from + QPointF(way, 0);
    }
    void letGo() { release(m_finger); }

    UISystem& panels = UISystem::Instance();
    QPointer<UI_MainMenu> menu;
    QPointer<HVPageView> pages;
    QPointF m_finger;
};

}

TEST_F(HomePages, FollowTheFinger)
{
    pull(-300, 60);
    const double before = place();
    moveTo({ 230, 900 });
    EXPECT_NEAR(place(), before + 10. / 1080, .001) << "in the same frame";
    EXPECT_EQ(seen(), (QList { int(Home), int(Team) }));
    picture("home-turning");
    letGo();
    expectRest(Home, "less than a third, slowly");

    // Each swipe starts where the one before came to rest. Slowly, 520 of 1080 turns the page
    // because it is more than a third; quickly, 160 in a single move is enough. A swipe turns one
    // page at most: 900 in 5 moves on Events stays there.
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
    // Followed fully, 1000 units would bring the view to about -.93; at the end it must lag behind
    // the finger and stay within half a page.
    pull(1000, 50, { 40, 900 });
    EXPECT_LT(place(), -.3) << "it gives way at the end";
    EXPECT_GE(place(), -.5);
    letGo();
    expectRest(Shop, "there is none beyond");
}

TEST_F(HomePages, ComeToRestWhateverInterrupts)
{
    const QSize usual = stage().window.size();
    const auto resize = [](QSize size) {
        stage().window.resize(size);
        QCoreApplication::processEvents();
    };
    const auto otherWindow = [&] { resize({ 900, 700 }); };
    // A glide goes on to its goal through a popup or a new window size, while a drag is given up
    // and falls back to Home. A finger taken by the phone counts as lifted, so the page still
    // turns.
    const struct {
        const char* name;
        std::function<void()> act;
        int dragged, gliding; // where they come to rest
    } disturbances[] {
        { "a popup", [this] { panels.ShowUI(UIPanelData_LockAndComingSoon("Soon")); }, Home, Team },
        { "a jump", [] { HVPageView::SkipToPage(Shop); }, Shop, Shop },
        { "another window", otherWindow, Home, Team },
        { "the phone takes the finger", [this] { pages->item()->ungrabMouse(); }, Team, Team },
    };
    for (const auto& [name, act, dragged, gliding] : disturbances)
        for (const bool isDragged : { true, false }) {
            // 500 units are .46 of a page, enough to turn it on release, so a rest on Home shows
            // that the drag was dropped.
            isDragged ? pull(-500, 50) : HVPageView::SkipToPage(Team);
            run(.05);
            act();
            run(.3);
            if (isDragged) {
                moveTo(m_finger + QPointF(90, 0)); // which hasn't noticed
                letGo();
            }
            expectRest(isDragged ? dragged : gliding, name);
            // The next round needs the same start: no popup, the usual window and Home at rest.
            panels.HideAllUI();
            resize(usual);
            HVPageView::SkipToPage(Home);
            run(1);
        }
}

TEST_F(HomePages, AreCaughtWhileTheyGlide)
{
    HVPageView::SkipToPage(Team);
    run(.08);
    press({ 540, 900 }); // a finger that only rests there
    run(1);
    release({ 540, 900 });
    expectRest(Team, "pressed");
    pull(-200, 4);
    letGo();
    // The second swipe catches the pages on their way to Events and must send them back by one
    // page, not by two.
    run(.05);
    pull(200, 4);
    letGo();
    expectRest(Team, "there and back");
    HVPageView::SkipToPage(Events);
    run(.03);
    // A slow pull of 60 units is .06 of a page and would turn nothing by itself; here it must not
    // stop the jump that is under way.
    pull(-60, 30);
    letGo();
    expectRest(Events, "led on to where it was going");
}

TEST_F(HomePages, ChangeTheirWayAtOnce)
{
    HVPageView::SkipToPage(Team);
    run(.06);
    const double reached = place();
    HVPageView::SkipToPage(Home);
    for (int i = 0; i < 30; ++i) {
        run(1 / 60.);
        // Not one frame may carry on towards Team after the new order.
        EXPECT_LE(place(), reached);
    }
    expectRest(Home, "back");

    HVPageView::SkipToPage(Shop);
    watch(.1, "a long jump");
    EXPECT_EQ(seen(), (QList { int(Shop), int(Home) })) << "none between them";
    // 400 units are .37 of a page, enough for the neighbour. That is Home, which stands beside
    // Shop during this jump, and not Book, whose index comes next.
    pull(-400, 40);
    letGo();
    expectRest(Home, "back to what the finger saw there");

    for (const int page : { Shop, Events, Book, Team, Shop, Home }) {
        // Four frames later the next jump begins, so each starts from a layout that is still in
        // motion.
        HVPageView::SkipToPage(page);
        watch(.07, "one jump after another");
    }
    expectRest(Home, "jumps");

    HVPageView::SkipToPage(Shop);
    run(.1);
    // The unfinished jump to Shop must not go on when the menu is shown again.
    panels.HideUI("UI_MainMenu");
    run(1);
    show(Home);
    expectRest(Home, "hidden on the way");
}

TEST_F(HomePages, KeepStrayTapsFromWhatSlidThere)
{
    int taps = 0;
    auto* button = new TouchItem(pages->PageAt(Team));
    button->setPosition({ 0, 500 });
    button->setSize({ 1080, 900 });
    button->onClick = [&] { ++taps; };
    HVPageView::SkipToPage(Team);
    // The last taps come .8 seconds after the jump, when the page already lies still. They don't
    // count either; it takes a pause of .3 seconds before a tap does.
    for (int i = 0; i < 8; ++i) { // somebody taps on and on
        run(.1);
        click(QPointF(540, 900));
    }
    EXPECT_EQ(taps, 0);
    run(.3);
    click(QPointF(540, 900));
    EXPECT_EQ(taps, 1);
}

TEST_F(HomePages, LeaveTheirListsTheDragsThatAreTheirs)
{
    QQuickItem* list = fromText(R"(Flickable { width: 1080; height: 1900; contentWidth: 1080; contentHeight: 6000
        UI_NestedScrollRect {}
        Repeater { model: 20; TouchItem { y: 300 * index; width: 1080; height: 290 } }
        Flickable { objectName: "strip"; y: 1200; width: 1080; height: 290; contentWidth: 4000
            TouchItem { anchors.fill: parent } } })");
    list->setParentItem(pages->PageAt(Team));
    const auto* strip = findItem(list, "strip");
    HVPageView::SkipToPage(Team);
    run(.1);
    // The list gets the upward drag although its page is still gliding, and the glide must reach
    // Team all the same. The limit of 200 leaves room for the part of the way spent before the
    // drag is recognised.
    drag({ 700, 1000 }, { 700, 600 }); // before it has come to rest
    EXPECT_GT(list->property("contentY").toDouble(), 200);
    expectRest(Team, "a drag upwards");
    // Back at the top, the strip lies at 1200 to 1490, under the next drag at 1300.
    list->setProperty("contentY", 0);
    drag({ 900, 1300 }, { 300, 1300 });
    EXPECT_GT(strip->property("contentX").toDouble(), 200);
    expectRest(Team, "a drag of the strip");
    // 600 sideways against 30 down is a swipe, so neither the list nor its rows may keep it from
    // the pages.
    drag({ 900, 400 }, { 300, 430 });
    expectRest(Events, "a swipe over the list");
}

TEST_F(HomePages, FollowOneFingerOfAHand)
{
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    auto fingers = QTest::touchEvent(&stage().window, screen.get());
    const auto at = [](double x) { return stage().canvasToWindow({ x, 900 }).toPoint(); };
    const auto pass = [&] {
        fingers.commit();
        run(1 / 60.);
        DrawFrame(); // Qt keeps their moves until then
    };
    fingers.press(1, at(800));
    pass();
    for (int x = 780; x >= 500; x -= 20) {
        fingers.move(1, at(x));
        pass();
    }
    EXPECT_GT(place(), 2.1);
    // A commit sends just the points named since the last one, so the resting finger has to be
    // named each time.
    fingers.stationary(1).press(2, at(200));
    pass();
    for (int x = 200; x < 900; x += 50) {
        fingers.stationary(1).move(2, at(x));
        pass();
    }
    // The finger that led goes first while the other stays down; the pages must neither jump to
    // that one nor hang between two places.
    fingers.release(1, at(500)).stationary(2);
    pass();
    fingers.release(2, at(900));
    pass();
    run(1);
    expectRest(pages->CurrentPage(), "two fingers");
}

TEST_F(HomePages, ComeToRestWhenThePhoneNeedsTheFinger)
{
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    // Events is the last page, so there the finger is taken while the view is pulled past its end.
    for (const int page : { Home, Team, Events }) {
        HVPageView::SkipToPage(page);
        run(1);
        auto finger = QTest::touchEvent(&stage().window, screen.get());
        for (int x = 800; x >= 500; x -= 20) {
            const QPoint point = stage().canvasToWindow({ double(x), 900 }).toPoint();
            x == 800 ? finger.press(1, point) : finger.move(1, point);
            finger.commit();
            run(1 / 60.);
            DrawFrame();
        }
        EXPECT_GT(place(), page + .05);
        QTouchEvent cancel(QEvent::TouchCancel, screen.get());
        QCoreApplication::sendEvent(&stage().window, &cancel);
        // CurrentPage is read right after the cancel, before the pages settle, so it must already
        // name the page they will rest on.
        expectRest(pages->CurrentPage(), "it was pulled");
        EXPECT_FALSE(pages->item()->property("dragging").toBool());
    }
}

TEST_F(HomePages, StandAboveTheRoundCornersOfTheScreen)
{
    stage().setInsets({ 0, 30, 0, 30 });
    run(.1);
    picture("home-corners");
    const auto bottom = [](const QQuickItem* item) {
        return item->mapToItem(stage().canvas, { 0, item->height() }).y();
    };
    // The tab keeps clear of the inset, while the bar behind it still reaches the lower edge.
    EXPECT_EQ(bottom(findItem(menu, "tabs/tab0")), stage().canvas->height() - 60);
    EXPECT_EQ(bottom(pages->tabbar), stage().canvas->height());
    EXPECT_LT(bottom(findItem(menu, "start")), pages->tabbar->y());
    stage().setInsets({});
}

TEST_F(HomePages, TellEachPageOnceWhenItComesAndGoes)
{
    QString heard;
    // Listening starts when Home is already open, so its own entry isn't heard.
    pages->OnPageEnterEvent.listen(menu, [&](int page) { heard += QString("+%1 ").arg(page); });
    pages->OnPageExitEvent.listen(menu, [&](int page) { heard += QString("-%1 ").arg(page); });
    pull(-500, 10);
    letGo();
    run(1);
    click(findItem(menu, "tabs/tab0"));
    click(findItem(menu, "tabs/tab0"));
    HVPageView::SkipToPage(Shop);
    run(1);
    panels.HideUI("UI_MainMenu");
    run(1);
    EXPECT_FALSE(FlyTargets::Instance().play);
    const auto* before = menu.get();
    show(Book);
    EXPECT_EQ(menu, before) << "it is kept";
    // Entering is told before leaving. Two taps and a jump to the same page give one pair, and
    // hiding the menu gives none until Book is opened.
    EXPECT_EQ(heard, "+3 -2 +0 -3 +1 -0 ");
    expectRest(Book, "as asked");
    EXPECT_TRUE(FlyTargets::Instance().play->isVisible());
}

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
    Quelto::EventManager::ExecuteEvent("refreshcollectpointevent");
    EXPECT_EQ(dot(), "!") << "at once";
    // No frame runs before the check: the dot goes with the order to turn, not with the arrival.
    HVPageView::SkipToPage(Book);
    EXPECT_EQ(dot(), "");
    run(2);
    EXPECT_EQ(dot(), "");
    // The visit hid the dot only while the player was there; the new item still counts as new.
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
    // 700 units would turn the page at other times; during the lesson only the tab it points to
    // leads on.
    drag({ 900, 900 }, { 200, 900 });
    run(1);
    EXPECT_EQ(pages->CurrentPage(), Home);
    click(findItem(pages->tabbar, "tab1"));
    run(1);
    EXPECT_EQ(pages->CurrentPage(), Book);
    EXPECT_EQ(lessons.CurrentStep()->speech, "") << "the next step";
    lessons.ForceEndTutor();
    ASSERT_TRUE(lessons.RunTutorWithName("ShowPaper"));
    run(1);
    EXPECT_EQ(lessons.CurrentStep()->speech, "") << "he is there already";
    // A step that names an unknown page is refused when it is made.
    EXPECT_FALSE(UI_TutorData::MakeStep(Json::parse(R"({ "page": "Attic" })")));
}
