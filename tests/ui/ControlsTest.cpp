// The widgets that are moved, typed into and switched, played by touch.
#include "engine/sound/Sound.h"
#include "tests/support/Game.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/controls/UiTabBar.h"
#include "ui/widgets/controls/UiTabs.h"
#include "ui/widgets/controls/UiToggle.h"
#include "ui/widgets/popup/UiPopup.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiCounter.h"
#include "ui/widgets/words/UiTip.h"
#include <QTest>
#include <QtTest/qtesttouch.h>

struct Controls : GameTest {
    // Wraps the widget in an item as large as the canvas and returns the first child of it. The
    // result is null if the QML doesn't load or the child is no T, so further siblings in qml have
    // to be looked up by name.
    template <class T> T* make(const QByteArray& qml)
    {
        auto* item = fromText("Item { width: 1080; height: 2160; " + qml + " }");
        return item ? qobject_cast<T*>(item->childItems().first()) : nullptr;
    }
    // Sends the keys to the window and not to a field, so they go wherever the keyboard focus is.
    // That lets a test show that a field without focus gets nothing.
    void type(const char* keys)
    {
        for (; *keys; ++keys)
            QTest::keyClick(&stage().window, *keys);
    }
    QPointF at(const QQuickItem* item, double x, double y) const { return item->mapToItem(stage().canvas, { x, y }); }
};

TEST_F(Controls, BarRunsToItsValue)
{
    auto* bar = make<UiBar>("UiBar { value: .2 }");
    // The first value stands at once. Later ones are run to: .1 s after SetValue(1) the bar is
    // still on its way between .3 and .9, and .6 s after it the bar is there exactly.
    EXPECT_EQ(bar->shown(), .2);
    bar->SetValue(1);
    run(.1);
    EXPECT_GT(bar->shown(), .3);
    EXPECT_LT(bar->shown(), .9);
    run(.5);
    EXPECT_EQ(bar->shown(), 1);
    bar->SetValue(-3);
    // Values below 0 are cut off. This reads value(), which changes at once, while shown() would
    // still be running.
    EXPECT_EQ(bar->value(), 0);
}

TEST_F(Controls, AFieldLetsThePageScroll)
{
    auto* page = make<QQuickItem>("Flickable { anchors.fill: parent; contentHeight: 4000;"
                                  "UiField { objectName: 'field'; y: 1200 } }");
    auto* field = findItem<UiField>(page, "field");
    // A field can have active focus only in an active window, and the activation has to be
    // delivered before the first touch.
    stage().window.requestActivate();
    QCoreApplication::processEvents();
    drag(centerOf(field), centerOf(field) + QPointF(0, 400)); // scrolls nothing: the page is at its top already
    EXPECT_FALSE(field->input->hasActiveFocus());
    // The same way upwards does scroll, as 4000 units of content lie in a page of 2160. A field
    // that took the finger for itself would keep contentY at 0.
    drag(centerOf(field), centerOf(field) - QPointF(0, 400));
    EXPECT_GT(page->property("contentY").toDouble(), 100);
    EXPECT_FALSE(field->input->hasActiveFocus());
}

TEST_F(Controls, ToggleTurnsOver)
{
    auto* toggle = make<UiToggle>("UiToggle { x: 100; y: 100 }");
    QList<bool> told;
    toggle->onChange = [&](bool on) { told << on; };
    click(toggle);
    EXPECT_TRUE(toggle->isOn());
    drag(at(toggle, 130, 44), at(toggle, 30, 44)); // pushes the knob over
    EXPECT_FALSE(toggle->isOn());
    // The toggle is off and the push goes towards off, so nothing is reported. The tap after it
    // lies 10 units above the toggle and still turns it on.
    drag(at(toggle, 80, 44), at(toggle, 20, 44)); // pushes a knob that is there already
    click(at(toggle, 80, -10));                   // a finger is larger than the toggle
    EXPECT_TRUE(toggle->isOn());
    drag(at(toggle, 130, 44), at(toggle, 130, 300)); // the finger leaves the toggle, and nothing changes
    EXPECT_TRUE(toggle->isOn());
    toggle->SetOn(false); // by code
    // One report each for the tap, the push and the tap above the edge. The idle push, the finger
    // that left and SetOn() add none.
    EXPECT_EQ(told, QList<bool>({ true, false, true }));
}

TEST_F(Controls, TabsTellTheChosenOneOnce)
{
    // Both kinds are played through UiChoice, so they have to keep the same rules for onChange.
    for (const QByteArray kind : { "UiTabs { labels: ['A', 'B', 'C'] }", "UiTabBar { labels: ['A', 'B', 'C'] }" }) {
        auto* tabs = make<UiChoice>(kind);
        QList<int> told;
        tabs->onChange = [&](int tab) { told << tab; };
        click(findItem(tabs, "tab2"));
        click(findItem(tabs, "tab2"));
        run(.1); // the plate still moves to the second tab
        // Comes while the plate is moving, and must count nevertheless. The second tap on tab2 was
        // no change and is missing from told.
        click(findItem(tabs, "tab1"));
        run(1);
        EXPECT_EQ(tabs->chosen(), 1);
        EXPECT_EQ(told, QList<int>({ 2, 1 })) << kind.data();
        // The parent is the page that make() put around the widget. It goes as a whole, so that
        // the next kind has the canvas for itself.
        destroyItem(tabs->parentItem());
    }
}

TEST_F(Controls, FieldTakesOneLineOfPlainText)
{
    auto* field = make<UiField>("UiField { y: 400; limit: 12 }");
    QStringList changes, done;
    field->onChange = [&](const QString& text) { changes << text; };
    field->onDone = [&](const QString& text) { done << text; };
    stage().window.requestActivate();
    QCoreApplication::processEvents();

    type("x"); // the field doesn't have the keyboard yet
    click(field);
    type(" <b>Mia</b> and friends");
    EXPECT_EQ(field->text(), "<b>Mia</b>"); // 12 letters, without the spaces around them
    // One report for each key that was taken. The space in front, the 10 letters of the name with
    // its tags and the space behind make 12, and the rest of the keys are refused without a
    // report. text() then leaves out both spaces, but they did count towards the limit.
    EXPECT_EQ(changes.size(), 12);
    QTest::keyClick(&stage().window, Qt::Key_Return);
    EXPECT_EQ(done, QStringList("<b>Mia</b>"));
    // Return has ended the typing, so this key must not reach the field.
    type("y");
    EXPECT_EQ(field->text(), "<b>Mia</b>");

    // "eleven lett" has 11 units and the emoji takes two, which makes 13. A cut at 12 would leave
    // one half of the pair, so the field drops both.
    field->SetText("eleven lett\U0001F600"); // half an emoji is no letter
    EXPECT_EQ(field->input->property("text"), "eleven lett");
    click(field);
    EXPECT_TRUE(field->input->hasActiveFocus());
    click(QPointF(500, 1800)); // a tap elsewhere takes the keyboard away
    run(.05);
    EXPECT_FALSE(field->input->hasActiveFocus());
}

TEST_F(Controls, AButtonBesideTheFieldStaysUnderTheFingerThatPutsTheKeyboardAway)
{
    auto* page = fromText("Item { width: 1080; height: 2160; UiField { y: 1700 } UiButton { x: 700; y: 1700 } }");
    auto* field = qobject_cast<UiField*>(page->childItems()[0]);
    // Children come in the order of the QML: the field first, then the button beside it.
    auto* button = qobject_cast<UiButton*>(page->childItems()[1]);
    int clicks = 0;
    button->onClick = [&] { ++clicks; };
    stage().window.requestActivate();
    QCoreApplication::processEvents();
    click(field);
    stage().setKeyboard(stage().window.height() / 2.);
    // The canvas has to be pushed up here, or the click below would prove nothing about a screen
    // that moves under the finger.
    ASSERT_LT(stage().canvas->y(), 0);
    run(.5);
    // This tap also puts the keyboard away, which lets the canvas slide back to 0. The button must
    // get its click all the same and not lose it to the movement.
    click(button);
    EXPECT_EQ(clicks, 1);
    run(.05);
    EXPECT_EQ(stage().canvas->y(), 0);
    stage().setKeyboard(0);
}

TEST_F(Controls, APasswordIsTakenAsItIsAndShownAsDots)
{
    auto* field = make<UiField>("UiField { y: 400; kind: UiField.Password }");
    stage().window.requestActivate();
    QCoreApplication::processEvents();
    click(field);
    type(" a  b ");
    // Spaces stay in a password, unlike in a plain field, where text() leaves out those at the
    // ends.
    EXPECT_EQ(field->text(), " a  b ");
    // Six dots for " a  b ": four spaces and two letters. The input's own displayText is looked at
    // as well, since the letters must not show there either.
    EXPECT_EQ(field->property("text").toString(), QString(6, QChar(0x2022)));
    EXPECT_FALSE(field->input->property("displayText").toString().contains('a'));
}

TEST_F(Controls, CounterCountsToItsValue)
{
    auto* counter = make<UiCounter>("UiCounter { icon: '1fa99'; value: 100 }");
    int taps = 0;
    counter->onClick = [&] { ++taps; };
    counter->SetValue(2100);
    run(.1);
    EXPECT_GT(counter->shown(), 100);
    EXPECT_LT(counter->shown(), 2100);
    // The new goal lies below the number shown, so the counter has to turn round in mid-run and
    // still end on 50 exactly.
    counter->SetValue(50); // the value changes while the counter still runs
    run(.5);
    EXPECT_EQ(counter->shown(), 50);
    click(at(counter, 20, 50)); // a tap on the picture counts, too
    EXPECT_EQ(taps, 1);
}

TEST_F(Controls, AnswerWhileTheGameStandsStill)
{
    auto* screen = make<QQuickItem>(R"(Item { UiToggle { objectName: "toggle" }
        UiTabs { objectName: "tabs"; y: 400; labels: ["A", "B"] } UiBar { objectName: "bar"; y: 800 } })");
    auto* bar = findItem<UiBar>(screen, "bar");
    run(.1);
    const QImage before = picture();
    // Game time stands still from here on, as in a pause. The widgets must move by another clock,
    // or the run(1) below would change nothing.
    loop().scale = 0;
    click(findItem(screen, "toggle"));
    click(findItem(screen, "tabs/tab1"));
    bar->SetValue(1);
    run(1);
    EXPECT_EQ(bar->shown(), 1);
    const QImage after = picture();
    for (const char* name : { "toggle", "tabs" }) {
        // The bar tells its progress by number, but the toggle and the tabs are compared by their
        // pixels: a piece of 160 by 80 units at the corner of each, before and after the taps.
        const QRect there = findItem(screen, name)->mapRectToScene({ 0, 0, 160, 80 }).toRect();
        EXPECT_NE(before.copy(there), after.copy(there)) << name;
    }
}

TEST_F(Controls, DisabledButtonSaysWhy)
{
    auto* button = make<UiButton>("UiButton { x: 900; disabled: true; whyNot: 'Opens at level 40' }");
    click(button);
    // A second tap must not put a second tip over the first: just one is found below.
    click(button);
    run(.5);
    QList<UiTip*> tips;
    // A tip is a child of the canvas and not of its button, so its position can be compared with
    // the canvas directly.
    for (auto* item : stage().canvas->childItems())
        if (auto* tip = qobject_cast<UiTip*>(item))
            tips << tip;
    ASSERT_EQ(tips.size(), 1);
    EXPECT_EQ(tips[0]->text(), "Opens at level 40");
    const QRectF there(tips[0]->position(), tips[0]->size());
    EXPECT_TRUE(QRectF({}, stage().canvas->size()).contains(there)); // though the button stands in the corner
    // Long enough for the tip to leave by itself.
    run(3);
    EXPECT_EQ(stage().canvas->childItems().size(), 1);
}

struct Popup : Controls {
    Popup()
    {
        auto* screen = make<QQuickItem>(R"(Item { id: screen; anchors.fill: parent
                UiButton { objectName: "below"; x: 40; y: 40 } UiButton { objectName: "covered"; x: 400; y: 1000 } }
            UiPopup { objectName: "popup"; behind: screen; title: "Sure?"; prizes: [prize]
                UiPlate { id: prize; objectName: "prize" }
                buttons: UiButton { objectName: "yes" } })");
        below = findItem<UiButton>(screen, "below");
        // The popup is the sibling of the screen it covers, and make() returns the first child, so
        // it is looked up from the parent.
        popup = findItem<UiPopup>(screen->parentItem(), "popup");
        // Both buttons share one counter, whichever of them a touch falls through to.
        below->onClick = findItem<UiButton>(screen, "covered")->onClick = [this] { ++fallenThrough; };
        popup->onClosed = [this] { ++closed; };
    }
    UiButton* below;
    UiPopup* popup;
    int fallenThrough = 0, closed = 0;
};

TEST_F(Popup, TakesAllTouchesWhileItIsThere)
{
    popup->Open();
    // The waits add up, so the taps come 0, .05, .15 and 1.15 s after Open(): before, during and
    // after the opening. The second tap of each round hits "covered", which lies in the middle of
    // the screen.
    for (double wait : { 0., .05, .1, 1. }) {
        run(wait);
        click(below);
        click(QPointF(500, 1060));
    }
    popup->Close();
    run(.05);
    // Still taken .05 s into the closing. The tap a second later is the first to reach the button.
    click(below);
    EXPECT_EQ(fallenThrough, 0);
    run(1);
    click(below);
    EXPECT_EQ(fallenThrough, 1);
    EXPECT_EQ(logged.join('\n').toStdString(), "");
}

TEST_F(Popup, EndsWhatWasGoingOnBelow)
{
    auto* field = qobject_cast<UiField*>(fromText("UiField { y: 400; z: -1 }"));
    stage().window.requestActivate();
    QCoreApplication::processEvents();
    static auto* const finger = QTest::createTouchDevice();
    const QPoint there = stage().canvasToWindow(centerOf(below)).toPoint();
    // The sequence sends its event when the temporary object dies at the end of the statement, so
    // the finger is down from here until the release below.
    QTest::touchEvent(&stage().window, finger).press(1, there);
    EXPECT_TRUE(below->isHeld());
    // Focus is given by code, as the one finger is busy holding the button. Open() has to take
    // both away: the letters don't reach the field, and the release is no click.
    field->input->forceActiveFocus();
    popup->Open();
    type("abc");
    QTest::touchEvent(&stage().window, finger).release(1, there);
    EXPECT_EQ(field->text(), "");
    EXPECT_EQ(fallenThrough, 0);
    EXPECT_FALSE(below->isHeld());
}

TEST_F(Popup, NoButtonWorksTwice)
{
    auto* yes = findItem<UiButton>(popup, "yes");
    int answers = 0;
    yes->onClick = [&] {
        ++answers;
        popup->Close();
    };
    popup->Open();
    run(.1);
    click(yes); // the popup still opens, and takes no taps
    EXPECT_EQ(answers, 0);
    run(1);
    EXPECT_EQ(findItem(popup, "prize")->scale(), 1);
    click(yes);
    // The first answer has already called Close(), so neither this tap nor the one on "close" may
    // do anything more.
    click(yes);
    click(findItem(popup, "close"));
    run(1);
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(popup->isVisible());

    popup->Open(); // a popup can be opened again
    run(1);
    click(findItem(popup, "close"));
    run(.1);
    const double faded = popup->panel->opacity();
    popup->Open(); // opened again while it still fades
    run(.1);
    // Opening goes on from the opacity that the fading had reached.
    EXPECT_GT(popup->panel->opacity(), faded);
    run(1);
    click(findItem(popup, "close"));
    run(1);
    // The first closing made one and the last makes two. The one that was interrupted doesn't
    // report.
    EXPECT_EQ(closed, 2);
}

TEST_F(Popup, IsGoneWhenItsScreenComesBack)
{
    popup->Open();
    run(.1);
    // Hidden in the middle of the opening. The popup must not come back half open with its screen,
    // and the next Open() has to reach full size from whatever was left.
    popup->parentItem()->setVisible(false);
    run(1);
    popup->parentItem()->setVisible(true);
    run(1);
    EXPECT_FALSE(popup->isVisible());
    popup->Open();
    run(1);
    EXPECT_EQ(popup->panel->scale(), 1);
}
