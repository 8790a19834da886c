// Everything that turns pages, played by touch.
#include "engine/run/Random.h"
#include "tests/support/Game.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/scroll/AutoMoveScrollView.h"
#include "ui/widgets/scroll/AutoScrollWindow.h"
#include "ui/widgets/scroll/SlideScrollView.h"
#include <span>

// Turns pages by simulated touch and checks where the view comes to rest, what the pager announces
// and which dot is chosen. Fixtures built on Scroll put one pager and its cards into a Flickable
// made from QML text, while Nested sets Flickables inside each other. A test presses, moves and
// releases at given points, then lets time pass with run, because a turn needs time to settle
// before its result is read. SlideScrollView and AutoMoveScrollView count pages from 1, the
// carousel and the dots from 0, so page 3 rests at 1800 with dot 2 chosen.
struct Scroll : GameTest {
    // A view of 900 x 500 with cards in it, on a panel with dots below.
    template <class T> T* make(const QByteArray& pager, const QByteArray& cards)
    {
        // The text leaves the Flickable and the root Item open, and the last piece closes both. So
        // pager and cards must be complete QML objects, and they may use the ids dots and view.
        // Until this has run, view and dots are null, and place and swipe can't be used.
        auto* screen = fromText(R"(Item { width: 1080; height: 2160
            component Card: UiCard { id: card; property string icon; width: 900; height: 500
                UiPlate { anchors.centerIn: parent; icon: card.icon; text: "x5" } }
            UiBackdrop { anchors.fill: parent }
            UiFrame { x: 60; y: 260; width: 960; height: 660 }
            ToggleView { id: dots; objectName: "dots"; anchors.horizontalCenter: parent.horizontalCenter; y: 840 }
            Flickable { id: view; objectName: "view"; x: 90; y: 300; width: 900; height: 500; clip: true
                )"
            + pager + cards + "} }");
        view = findItem(screen, "view");
        dots = findItem<ToggleView>(screen, "dots");
        return view->findChild<T*>();
    }
    static QByteArray row(int cards)
    {
        return "Row { Repeater { model: " + QByteArray::number(cards) + "; Card { icon: '1f48e' } } }";
    }
    double place() const { return view->property("contentX").toDouble(); }
    void swipe(double way) // the way that the cards go: the finger moves 60 more before they follow
    {
        const double side = way < 0 ? -1 : 1;
        press(from);
        // With way = -5 the finger goes to -50, -60, -62.5 and -65, so the cards are meant to
        // travel only 5. Halving the way gives two moves after the cards have begun to follow.
        for (double far : { side * 50, side * 60, side * 60 + way / 2, side * 60 + way })
            moveTo(from + QPointF(far, 0));
        release(from + QPointF(side * 60 + way, 0));
    }
    const QPointF from { 540, 500 };
    QQuickItem* view = nullptr;
    ToggleView* dots = nullptr;
};

struct Pages : Scroll {
    Pages()
    {
        // The body runs after all members are initialised, so told is ready although it is
        // declared below pages.
        pages->OnChangePage.listen(nullptr, [this](int page) { told << page; });
    }
    // The base is complete at this point, so make can set view and dots without their null
    // initialisers overwriting them later.
    SlideScrollView* pages = make<SlideScrollView>("SlideScrollView { totalItemNum: 3; boxGroup: dots }", row(3));
    QList<int> told;
};

TEST_F(Pages, TheShortestSwipeTurnsOne)
{
    swipe(-5);
    run(.2);
    picture("pages");
    run(.4);
    EXPECT_EQ(place(), 900);
    swipe(-800);
    run(1);
    swipe(-800); // there is no fourth page
    run(1);
    EXPECT_EQ(place(), 1800);
    EXPECT_EQ(dots->chosen(), 2);
    swipe(5);
    run(1);
    EXPECT_EQ(place(), 900);
    // Four swipes give three entries: the one beyond the last page is not announced.
    EXPECT_EQ(told, QList<int>({ 2, 3, 2 }));
}

TEST_F(Pages, WhereAShortDragIsTakenBackAQuickOneStillTurns)
{
    pages->setProperty("leastDrag", .25);
    // Each case starts from the page where the one before it ended. 150 is a sixth of the 900 wide
    // view, less than .25, so the slow drag falls back to page 1 and only the quick one turns. 400
    // is .44 of it and turns even when slow.
    for (const auto& [way, seconds, page] : { std::tuple(-150, .5, 1), { -150, .1, 2 }, { -400, .5, 3 } }) {
        press(from);
        for (int step = 1; step <= 5; ++step) {
            moveTo(from + QPointF(way * step / 5., 0));
            // Spreading the time over the steps gives the drag an even speed: 150 in .5 seconds is
            // 300 a second, in .1 seconds 1500.
            run(seconds / 5);
        }
        release(from + QPointF(way, 0));
        run(1);
        EXPECT_EQ(pages->CurrenIndex(), page);
        EXPECT_EQ(place(), (page - 1) * 900);
    }
}

TEST_F(Pages, AFlickOfASingleMoveTurnsOne)
{
    // No time is run between the moves and the release. The first case stays below the 60 that a
    // finger normally needs before the cards follow, yet it must turn a page.
    for (const auto& [way, moves] : { std::pair(-40, 1), { -200, 2 }, { 200, 1 } }) {
        press(from);
        run(.02);
        for (int i = 1; i <= moves; ++i)
            moveTo(from + QPointF(double(way) * i / moves, 0));
        release(from + QPointF(way, 0));
        run(1);
        EXPECT_EQ(place(), (pages->CurrenIndex() - 1) * 900);
    }
    EXPECT_EQ(told, QList<int>({ 2, 3, 2 }));
}

TEST_F(Pages, AFingerCatchesThemOnTheirWay)
{
    // MoveLeft sends the cards to the left, which means on to page 2. After .2 seconds they are
    // still between the pages when the finger comes down.
    pages->MoveLeft();
    run(.2);
    press(from);
    run(.1);
    const double caught = place();
    moveTo(from + QPointF(50, 0));
    moveTo(from + QPointF(60, 0));
    EXPECT_NEAR(place(), caught, 50); // the cards don't jump to the finger
    // The place is read again once the finger has taken hold. From here the cards follow one to
    // one: 50 to the right lowers contentX by 50.
    const double taken = place();
    moveTo(from + QPointF(110, 0));
    EXPECT_NEAR(place(), taken - 50, 1);
    release(from + QPointF(110, 0));
    run(1);
    EXPECT_EQ(place(), 0);
    EXPECT_EQ(pages->CurrenIndex(), 1);
}

TEST_F(Pages, ArrowsDotsAndPagesThatAreNotThere)
{
    // A step before the first page or after the last changes nothing and is not announced.
    pages->MoveRight();
    EXPECT_EQ(pages->CurrenIndex(), 1);
    click(findItem(dots, "tab2"));
    run(1);
    EXPECT_EQ(place(), 1800);
    pages->MoveLeft();
    run(1);
    EXPECT_EQ(place(), 1800);
    // A page out of range leads to the first one. SetPage works at once, so no run is needed, and
    // told still holds only the 3 from the dot.
    pages->SetPage(7);
    EXPECT_EQ(place(), 0);
    EXPECT_EQ(told, QList<int>({ 3 }));
    pages->SetPage(2);
    EXPECT_EQ(place(), 900);
    view->setWidth(500); // the window has another shape
    // Page 2 has to stay in view, so its place follows the new width without any run: (2 - 1) *
    // 500.
    EXPECT_EQ(place(), 500);
}

struct Carousel : Scroll {
    static constexpr const char* icons[] { "1f48e", "1fa99", "26a1", "1f381" };
    AutoScrollWindow* offers(const QByteArray& more, int cards = 4)
    {
        QByteArray cells;
        // cards must not exceed the four icons, since the span would read past the array.
        for (const char* icon : std::span(icons, cards))
            cells += QByteArray("Card { icon: '") + icon + "' }";
        auto* window = make<AutoScrollWindow>("AutoScrollWindow { cellSize: Qt.size(900, 500); " + more + " }", cells);
        // Listening starts after the window is built, so told holds only later changes.
        window->OnIndexChange.listen(nullptr, [this](int index) { told << index; });
        return window;
    }
    int seen() const // the card that fills the view; -1: none does
    {
        const auto cards = view->property("contentItem").value<QQuickItem*>()->childItems();
        // A card counts as seen when its top left corner lies on that of the view, so in the
        // middle of a turn the answer is -1. Reading positions rather than CurrentIndex shows what
        // the player really sees.
        for (qsizetype i = 0; i < cards.size(); ++i)
            if (cards[i]->mapToItem(view, {}).manhattanLength() < .01)
                return i;
        return -1;
    }
    QList<int> told;
};

TEST_F(Carousel, GoesRoundInBothDirections)
{
    auto* window = offers("");
    dots->RefreshToggles(window, 4);
    // From card 0, a swipe to the right goes back past the start, so 3 comes first. The second
    // loop crosses the same seam the other way, from 3 to 0.
    for (int card : { 3, 2, 1, 0, 3 }) {
        swipe(300);
        run(.05);
        if (card == 2)
            picture("carousel");
        run(.3);
        EXPECT_EQ(seen(), card);
    }
    for (int card : { 0, 1, 2, 3, 0 }) {
        swipe(-300);
        run(.3);
        EXPECT_EQ(seen(), card);
    }
    click(findItem(dots, "tab2"));
    run(.3);
    EXPECT_EQ(seen(), 2);
    EXPECT_EQ(dots->chosen(), 2);
    EXPECT_EQ(told, QList<int>({ 3, 2, 1, 0, 3, 0, 1, 2, 3, 0, 2 }));
}

TEST_F(Carousel, AFifthOfACardIsEnough)
{
    auto* window = offers("");
    // A fifth of the 900 wide cell is 180: 170 falls back, 190 turns.
    swipe(-170);
    run(.3);
    EXPECT_EQ(seen(), 0);
    swipe(-190);
    run(.3);
    EXPECT_EQ(seen(), 1);
    swipe(190);
    run(.3);
    EXPECT_EQ(seen(), 0);
    EXPECT_EQ(window->CurrentIndex(), 0);
}

TEST_F(Carousel, MayStandUpright)
{
    auto* window = offers("vertical: true");
    drag(from, from - QPointF(0, 300));
    run(.3);
    EXPECT_EQ(seen(), 1);
    // Cards are 500 high, so the second one rests at contentY 500.
    EXPECT_EQ(view->property("contentY"), 500);
    window->MoveToIndex(0);
    run(.3);
    EXPECT_EQ(seen(), 0);
}

TEST_F(Carousel, GoesOnByItselfWhileNobodyHoldsIt)
{
    auto* window = offers("autoLoop: true; loopSpace: 2");
    run(2.5);
    EXPECT_EQ(seen(), 1);
    press(from);
    // At one turn every 2 seconds, two turns would fall due in this time.
    run(5);
    EXPECT_EQ(seen(), 1) << "it would slide away from under the finger";
    moveTo(from - QPointF(60, 0));
    moveTo(from - QPointF(70, 0));
    moveTo(from - QPointF(90, 0));
    run(5);
    EXPECT_EQ(told, QList<int>({ 1 }));
    // The finger went 90, of which the first 60 only take hold. That leaves about 30, far below a
    // fifth of a card, so card 1 comes back.
    release(from - QPointF(90, 0));
    run(.3);
    EXPECT_EQ(seen(), 1);
    // Half a second more than three intervals: the turns go from card 1 to 2, 3 and 0.
    run(2 * 3 + .5);
    EXPECT_EQ(seen(), 0);
    // 3600 is a multiple of 4, so the round ends on card 0 again. Each fourth step asks for index
    // 4, which has to wrap to 0. Without folding the way back, the place would be near 3600 * 900
    // = 3240000 instead of within 4000.
    for (int hour = 0; hour < 3600; ++hour)
        window->MoveToIndex(window->CurrentIndex() + 1);
    run(.3);
    EXPECT_EQ(seen(), 0);
    EXPECT_LT(std::abs(place()), 4000); // far out, places are no longer exact
}

TEST_F(Carousel, CardsComeAndGo)
{
    auto* window = offers("autoLoop: true", 1);
    swipe(-400);
    run(3);
    EXPECT_EQ(seen(), 0); // a single card stays in place
    window->AddChild(fromText("UiCard {}"));
    run(1.5);
    EXPECT_EQ(seen(), 1);
    window->Clear();
    EXPECT_EQ(window->CellCount(), 0);
    run(3);
    // The only turn announced is the one made with two cards. Neither the swipe on a single card,
    // nor Clear, nor the loop over an empty window adds an entry.
    EXPECT_EQ(told, QList<int>({ 1 }));
}

struct Itself : Scroll {
    AutoMoveScrollView* cards(int count, const QByteArray& more)
    {
        // The pager is told the same number that the row really holds.
        const QByteArray pages = "totalItemNum: " + QByteArray::number(count);
        return make<AutoMoveScrollView>(
            "AutoMoveScrollView { boxGroup: dots; " + pages + "; " + more + " }", row(count));
    }
};

TEST_F(Itself, GoesThereAndBack)
{
    // This local view is the pager and hides the Flickable of the fixture, which place still
    // reads.
    auto* view = cards(4, "autoPlay: true; intervalTime: 2");
    QList<int> pages;
    for (int i = 0; i < 8; ++i) {
        // Looking one second into each interval of two keeps the check away from the moment of
        // turning.
        run(1);
        pages << view->CurrenIndex();
        EXPECT_NEAR(place(), (pages.back() - 1) * 900, .01);
        run(1);
    }
    EXPECT_EQ(pages, QList<int>({ 1, 2, 3, 4, 3, 2, 1, 2 }));
}

TEST_F(Itself, ASwipeTurnsOnePageAndATremorNone)
{
    auto* view = cards(3, "");
    // Three pages can scroll 2 * 900 = 1800 in all, and 15 is .8 percent of that. The swipe of 100
    // below is 5.6 percent and turns.
    swipe(-15); // less than a hundredth of the way
    run(1);
    EXPECT_EQ(place(), 0);
    swipe(-100);
    run(.15);
    picture("cards");
    run(1);
    EXPECT_EQ(place(), 900);
    click(findItem(dots, "tab2"));
    run(1);
    EXPECT_EQ(place(), 1800);
    // A page below the first leads to the first.
    view->MoveTo(-3);
    run(1);
    EXPECT_EQ(place(), 0);
}

TEST_F(Itself, ASinglePageStays)
{
    cards(1, "autoPlay: true; intervalTime: 1");
    run(5);
    swipe(-300);
    run(1);
    EXPECT_EQ(place(), 0);
}

// Lists inside a view that pages: who gets the drag?
struct Nested : GameTest {
    QQuickItem* outer = fromText(R"(Flickable { width: 1080; height: 2160; contentWidth: 3240
        Flickable { objectName: "list"; width: 1080; height: 2160; contentWidth: 1200; contentHeight: 5000
            UI_NestedScrollRect {} UiButton { x: 400; y: 900; width: 300; height: 300 } }
        Flickable { objectName: "strip"; width: 1080; height: 300; contentWidth: 3000
            SlideScrollView { totalItemNum: 3 } UiButton { x: 400; width: 300; height: 300 } } })");
    QQuickItem *list = findItem(outer, "list"), *strip = findItem(outer, "strip");
    void swipe(QPointF from, double degreesFromUp)
    {
        const double angle = degreesFromUp * M_PI / 180;
        // At 30 degrees the finger goes 100 left and 173 up, at 60 degrees 173 left and 100 up, at
        // 90 degrees straight left.
        drag(from, from - 200 * QPointF(std::sin(angle), std::cos(angle)));
        run(2);
    }
    // Only growing places count, which fits drags to the left and up. The limit of 50 leaves out
    // small shifts.
    static bool hasMoved(QQuickItem* view, const char* to) { return view->property(to).toDouble() > 50; }
};

TEST_F(Nested, EachDragGoesToTheListOfItsDirection)
{
    swipe({ 540, 1000 }, 30); // on a button, which is no obstacle
    EXPECT_TRUE(hasMoved(list, "contentY"));
    EXPECT_FALSE(hasMoved(outer, "contentX"));
    // Back to the top, or the first swipe would still count as movement in the next check.
    list->setProperty("contentY", 0);
    swipe({ 100, 1000 }, 60);
    EXPECT_FALSE(hasMoved(list, "contentY") || hasMoved(list, "contentX"));
    EXPECT_TRUE(hasMoved(outer, "contentX"));
}

TEST_F(Nested, AStripKeepsItsDrags)
{
    swipe({ 540, 150 }, 90);
    // One page of the strip is 1080 wide, so it has turned exactly once, although the outer view
    // could have taken the same drag.
    EXPECT_EQ(strip->property("contentX"), 1080);
    EXPECT_FALSE(hasMoved(outer, "contentX"));
}

// Somebody who never looks: fingers come down and leave anywhere at any time, while the game turns pages, adds some and
// takes some away. Whatever happened, a whole page is to be seen in the end, and the dots tell which.
struct Careless : Carousel, testing::WithParamInterface<int> {
    // The seed makes each run repeatable, so a failure comes back with the same parameter.
    Careless() { chance().seed(GetParam()); }
    void play(const std::vector<std::function<void()>>& game, const std::function<int()>& page)
    {
        QPointF finger;
        bool isDown = false;
        const auto touch = [&] {
            // The area is larger than the view, which spans 90 to 990 and 300 to 800, so fingers
            // also land beside it and on the dots. Braces fix the order of the two calls, which
            // keeps a seed's run the same.
            isDown ? release(finger) : press(finger = { chance().between(60, 1020), chance().between(250, 900) });
            isDown = !isDown;
        };
        for (int round = 0; round < 30; ++round) {
            for (int i = 0; i < 20; ++i) {
                // Of twelve deeds, one is a game action, three touch and four move. With no finger
                // down, a move becomes a wait.
                const int deed = chance().below(12);
                if (deed == 0)
                    game[chance().below(int(game.size()))]();
                else if (deed < 4)
                    touch();
                else if (deed < 8 && isDown)
                    moveTo(finger += { chance().between(-120, 120), chance().between(-40, 40) });
                else
                    run(chance().between(0, .2));
            }
            // Each round ends with the finger up and the view shown, then gets a second to settle,
            // as only a view at rest must show a whole page.
            if (isDown)
                touch();
            view->setVisible(true);
            run(1);
            // remainder gives the distance to the nearest page, so 899.999 counts as -.001, where
            // fmod would give 899.999.
            ASSERT_NEAR(std::remainder(place(), 900), 0, .01);
            ASSERT_EQ(dots->chosen(), page());
        }
    }
    const std::function<void()> hide = [this] { view->setVisible(false); }, show = [this] { view->setVisible(true); };
};

TEST_P(Careless, FingersLeaveWholePages)
{
    auto* pages = make<AutoMoveScrollView>("AutoMoveScrollView { boxGroup: dots; totalItemNum: 3 }", row(5));
    // MoveTo gets 0 to 5 and the total becomes 1 to 5, so pages before the first and after the
    // last are asked for too. The row always holds five cards, enough for any total.
    play({ hide, show, [&] { pages->MoveLeft(); }, [&] { pages->MoveTo(chance().below(6)); },
             [&] { pages->SetTotalItemNum(1 + chance().below(5)); } },
        [&] {
            EXPECT_EQ(place(), (pages->CurrenIndex() - 1) * 900);
            EXPECT_LE(pages->CurrenIndex(), pages->totalItemNum());
            return pages->CurrenIndex() - 1;
        });
}

TEST_P(Careless, FingersLeaveWholeCards)
{
    auto* window = offers("");
    // The dots are given the new number after each change, so that the chosen one can be compared
    // with CurrentIndex.
    const auto count = [&] { dots->RefreshToggles(window, window->CellCount()); };
    count();
    const auto add = [&] {
        window->AddChild(fromText("UiCard {}"));
        count();
    };
    const auto clear = [&] {
        window->Clear();
        count();
    };
    // add stands here three times to be drawn three times as often as clear, so that the window
    // fills up between clearings.
    play({ hide, show, add, add, add, clear, [&] { window->MoveToIndex(chance().below(window->CellCount())); } },
        [&] { return window->CurrentIndex(); });
}

// Range leaves out its end: seeds 0 to 7, each for both tests.
INSTANTIATE_TEST_SUITE_P(Seed, Careless, testing::Range(0, 8));
