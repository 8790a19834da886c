/*
 * Builds widgets from snippets of QML, taps them, moves the clock by hand and checks what is
 * called, heard, measured or painted. Taps are told apart by place and by the time between them,
 * so the lengths given to run are part of what is tested. The later tests leave buttons for text:
 * first how words are set into a room, then whether each widget leaves a mark in the picture of
 * the window.
 */
#include "base/AudioManager.h"
#include "engine/drawing/Fonts.h"
#include "engine/sound/Sound.h"
#include "tests/support/Game.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiTip.h"
#include "ui/widgets/words/UiTitle.h"

struct Widgets : GameTest {
    // A snippet of another type fails the test but still returns null, so the next use of the
    // result would crash; the message shows the snippet.
    template <class T> T* make(const QByteArray& qml)
    {
        auto* made = qobject_cast<T*>(fromText(qml));
        EXPECT_TRUE(made) << qml.toStdString();
        return made;
    }
    // In scene coordinates, so scaling and shaking show up in the result as well as position and
    // size.
    QRectF seen(const QQuickItem* item) { return item->mapRectToScene(item->boundingRect()); }
    QImage around(const QQuickItem* item) // what the window shows at the item's place
    {
        // Ten units more at each side take in outlines and shadows that reach past the item.
        const QRectF place = item->mapRectToScene(item->boundingRect().adjusted(-10, -10, 10, 10));
        return picture().copy(place.toRect());
    }
};

TEST_F(Widgets, ButtonAnswersAsItsStateAsks)
{
    // setSound takes ownership; the plain pointer stays for reading what was played.
    auto* speakers = new SilentSound;
    setSound(std::unique_ptr<Sound>(speakers));
    AudioManager::Instance().isEffectOn = true;

    struct Case {
        QByteArray state;
        int clicks;
        QString told;
        QStringList heard;
    };
    // Waiting wins over disabled: the last case has a reason to tell, yet neither tip nor sound
    // comes.
    for (const auto& [state, clicks, expected, heard] : {
             Case { "", 1, "", { "Button" } },
             { "pulse: true", 1, "", { "Button" } },
             { "disabled: true; whyNot: 'Merge three first'", 0, "Merge three first", { "put_down" } },
             { "waiting: true", 0, "", {} },
             { "disabled: true; waiting: true; whyNot: 'Never said'", 0, "", {} },
         }) {
        SCOPED_TRACE(state.toStdString());
        auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Go'; quick: true; " + state + " }");
        int clicked = 0;
        button->onClick = [&] { ++clicked; };
        speakers->played.clear();
        press(centerOf(button));
        EXPECT_EQ(speakers->played, QStringList()); // a press may still become the drag of a list
        release(centerOf(button));
        EXPECT_EQ(clicked, clicks);
        const auto* tip = qobject_cast<UiTip*>(stage().canvas->childItems().last());
        EXPECT_EQ(tip ? tip->text() : "", expected);
        EXPECT_EQ(speakers->played, heard);
        // The next case puts its button at the same place, so this one has to go first.
        destroyItem(button);
    }
}

TEST_F(Widgets, ReplyIsWaitedForOnce)
{
    auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Buy' }");
    int orders = 0;
    button->onClick = [&] {
        ++orders;
        button->SetWaiting(true);
    };
    // The first click sets the button waiting from within its own handler, so the second already
    // finds it closed.
    click(button);
    click(button);
    run(.5);
    EXPECT_EQ(orders, 1);
    EXPECT_EQ(button->childItems().size(), 1); // the hourglass

    button->SetWaiting(false);
    run(.1);
    EXPECT_EQ(button->childItems().size(), 0);
    click(button);
    EXPECT_EQ(orders, 2);
}

// Another price may stand there by the second tap, and nobody has read that yet.
TEST_F(Widgets, APlaceTakesNoSecondQuickTap)
{
    QString sold;
    const auto offer = [&](const QByteArray& name, const QByteArray& place, auto then) {
        auto* button = make<UiButton>("UiButton { text: '" + name + "'; " + place + " }");
        // The name and `then` are copied, since the handler runs long after this call has
        // returned; `sold` belongs to the test and is shared by the three buttons.
        button->onClick = [&, name, then] {
            sold += name;
            then();
        };
        return button;
    };
    auto* second = offer("b", "y: 300", [] {});
    auto* first = offer("a", "y: 100", [&] { second->setY(100); }); // the next offer moves up into its place
    auto* other = offer("c", "y: 700", [] {});
    const QPointF place = centerOf(first);
    click(place);
    // The second tap on "a" comes at once and sells nothing. Once "a" is hidden, the tap at the
    // same place .3 s later meets "b", and is refused too. Only the tap on "c", at another place,
    // counts, which gives "ac"; after it the old place sells "b".
    click(first);
    first->setVisible(false);
    run(.3);
    click(place);
    click(other);
    EXPECT_EQ(sold, "ac");
    run(.3);
    click(place);
    EXPECT_EQ(sold, "acb");
}

TEST_F(Widgets, WhoTapsOnAndOnBuysOnce)
{
    int dear = 0, dearer = 0;
    auto* first = make<UiButton>("UiButton { text: '5' }");
    auto* next = make<UiButton>("UiButton { text: '4'; visible: false }");
    first->onClick = [&] { ++dear; };
    next->onClick = [&] { ++dearer; };
    // Taps ten times a second, so 30 taps last three seconds. Each tap comes too soon after the
    // one before, and the first alone buys.
    const auto hammer = [&](int taps) {
        for (int i = 0; i < taps; ++i) {
            click(centerOf(first));
            run(.1);
        }
    };
    hammer(30);
    EXPECT_EQ(dear, 1);
    // The dear button has to come first: `dearer` is never reset, and the round without costs
    // leaves it at 1, which would fail the check for 0 after twelve taps.
    for (const bool costs : { true, false }) {
        // With the .1 s that ends hammer this makes a pause of .4 s, enough for the single tap
        // below to buy from `first` again. Two rounds add two to the one from before, hence 3 at
        // the end.
        run(.3);
        next->setVisible(false);
        hammer(1);
        next->setVisible(true);
        next->costs = costs;
        // Twelve taps last 1.2 s and get nothing from either kind. Within the next eight, the
        // button without costs gives once, while the one with costs still refuses.
        hammer(12);
        EXPECT_EQ(dearer, 0);
        hammer(8);
        EXPECT_EQ(dearer, !costs) << "who collects prizes finds no dead button";
    }
    EXPECT_EQ(dear, 3);
}

// A new price isn't paid by a finger that goes on tapping in its place. One that comes from elsewhere means it.
TEST_F(Widgets, APriceThatChangesUnderTheFingerIsNotPaid)
{
    int paid = 0;
    auto* button = make<UiButton>("UiButton { y: 300; text: '4'; costs: true }");
    button->onClick = [&] { ++paid; };
    const QPointF place = centerOf(button);
    // Waits, taps the same place and tells whether that very tap was paid.
    const auto pays = [&](double after) {
        run(after);
        const int before = paid;
        click(place);
        return paid > before;
    };
    EXPECT_TRUE(pays(1.6));
    // Five ways in which the offer may have become another: new text, hidden and shown, disabled
    // and enabled, moved away and back, or renewed by a call.
    for (const std::function<void()>& change : std::initializer_list<std::function<void()>> {
             [&] { button->SetText(button->text() + "0"); },
             [&] { button->setVisible(false), button->setVisible(true); },
             [&] { button->setEnabled(false), button->setEnabled(true); },
             [&] { button->setY(900), run(.1), button->setY(300); },
             [&] { button->Renew(); },
         }) {
        // The last paid tap was .5 s ago, which is too soon; .7 s after this refused tap is long
        // enough while nothing has changed.
        EXPECT_FALSE(pays(.5)) << "the finger taps on and on";
        EXPECT_TRUE(pays(.7));
        run(.7);
        change();
        // By now 1.4 s have passed since the last tap, but only .7 s since the change, and the
        // change is what counts. The next try comes 1.6 s after it and pays.
        EXPECT_FALSE(pays(.7));
        EXPECT_TRUE(pays(.9));
        change();
        click(QPointF(900, 1500));
        EXPECT_TRUE(pays(.1)) << "the finger comes from elsewhere";
        click(QPointF(900, 1500));
        const int before = paid;
        // The change falls between press and release: what was pressed is no longer what would be
        // bought.
        press(place);
        change();
        release(place);
        EXPECT_EQ(paid, before);
        // Leaves the button as it was before the loop, with a tap just paid, so that each change
        // starts alike.
        EXPECT_TRUE(pays(1.6));
    }
}

TEST_F(Widgets, WhatComesInLargeTakesTouchesOnlyWhereItWillRest)
{
    auto* button = make<UiButton>("UiButton { x: 400; y: 400; width: 300; height: 120; scale: 3; quick: true }");
    int clicks = 0;
    button->onClick = [&] { ++clicks; };
    // At rest the button ends at y 520. At scale 3 it is drawn from y 280 to 640, so this point
    // lies on the picture but 40 below the resting place.
    click(QPointF(550, 560)); // the button will rest beside this point
    EXPECT_EQ(clicks, 0);
    click(QPointF(690, 510));
    EXPECT_EQ(clicks, 1);
}

TEST_F(Widgets, SmallButtonIsEasyToHit)
{
    auto* button = make<UiButton>("UiButton { x: 300; y: 300; width: 60; height: 60; icon: 'plus'; quick: true }");
    int clicks = 0;
    button->onClick = [&] { ++clicks; };
    // The button spans 300 to 360 both ways. These points lie 20 outside its edges and still hit;
    // those below lie 30 outside and miss.
    for (QPointF near : { QPointF(280, 330), { 380, 330 }, { 330, 280 }, { 330, 380 } })
        click(near);
    EXPECT_EQ(clicks, 4);
    for (QPointF far : { QPointF(270, 330), { 390, 330 }, { 330, 270 }, { 330, 390 } })
        click(far);
    EXPECT_EQ(clicks, 4);
}

TEST_F(Widgets, ButtonComesBackToItsPlace)
{
    auto* panel = fromText("Item { width: 800; height: 400; UiButton { anchors.centerIn: parent; scale: .8 } }");
    auto* button = qobject_cast<UiButton*>(panel->childItems()[0]);
    const QRectF home = seen(button);
    press(centerOf(button));
    run(.2);
    // The press shrinks the button to .97 of the size it had, on top of its own scale of .8, which
    // must not be lost.
    EXPECT_NEAR(seen(button).width(), home.width() * .97, 1e-3);
    release(centerOf(button));
    run(.3);
    EXPECT_EQ(seen(button), home);

    button->SetDisabled(true);
    click(button);
    run(.05);
    EXPECT_NE(seen(button), home);
    panel->setX(100); // the panel is laid out anew while the button shakes
    panel->setWidth(1000);
    click(button); // shakes again before it rests
    run(.5);
    // The panel moved by 100, and its middle by another 100 as it grew from 800 to 1000. The
    // button has to rest at the new middle, not where the shake began.
    EXPECT_EQ(seen(button), home.translated(200 * stage().scale(), 0));
}

TEST_F(Widgets, MainCallPulsesOnlyWhileItCanBeTaken)
{
    auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Play'; pulse: true }");
    const QRectF home = seen(button);
    // Waits up to 20 frames, a third of a second, for a change, so that a moment of rest isn't
    // taken for the end of the pulse.
    const auto moves = [&] {
        const QRectF before = seen(button);
        for (int frames = 20; frames > 0 && seen(button) == before; --frames) // a pulse stands still where it turns
            run(1 / 60.);
        return seen(button) != before;
    };
    run(.1);
    EXPECT_TRUE(moves());
    click(button);
    run(1);
    EXPECT_TRUE(moves()); // pulses on after a click
    button->SetWaiting(true);
    run(1);
    // Compared exactly: the pulse has to end at the button's own size, not wherever it was
    // stopped.
    EXPECT_EQ(seen(button), home);
}

TEST_F(Widgets, APulseMovesByNoMoreThanTwoPixels)
{
    auto* button = make<UiButton>("UiButton { width: 1000; pulse: true }"); // Qt sets the width last
    double most = 0;
    for (int step = 0; step < 1000; ++step) {
        const double before = seen(button).width();
        // Ticks of a thousandth of a second catch the largest jump in one second of pulsing, which
        // longer frames would blur.
        loop().tick(.001);
        most = std::max(most, std::abs(seen(button).width() - before));
    }
    // Without this a button that doesn't pulse at all would pass.
    EXPECT_GT(most, 0);
    EXPECT_LT(most, 4.001) << "two at each side";
}

TEST_F(Widgets, LongTextShrinksThenWrapsThenIsCut)
{
    const paint::Lettering letters { .size = 50 };
    const double whole = paint::measure("Collect everything", letters).width();
    struct Case {
        paint::Room room;
        double size;
        int lines;
        bool cut;
    };
    // In .8 of the width, size 50 shrinks to 40 and fits one line. In .6 it would need 30, so it
    // wraps at 35 instead, unless one line or a height of 50 is all there is. In .45 one line
    // would need 22.5; it stops at 26 and is cut. A room without a width sets no limit.
    for (const auto& [room, size, lines, cut] : {
             Case { {}, 50, 1, false }, { { .width = whole }, 50, 1, false }, { { .width = whole * .8 }, 40, 1, false },
             { { .width = whole * .6 }, 35, 2, false }, { { .width = whole * .8, .shrinks = false }, 50, 2, false },
             { { .width = whole * .6, .lines = 1 }, 30, 1, false },
             { { .width = whole * .6, .height = 50 }, 30, 1, false },
             { { .width = whole * .45, .lines = 1 }, 26, 1, true },
             { { .width = whole * .35 }, 30, 2, false }, // two lines rather than a broken word
             { { .width = whole * .2 }, 26, 3, false },  // too narrow: a word has to be broken
         }) {
        const auto words = paint::set("Collect everything", letters, room);
        SCOPED_TRACE(words.lines.join('/').toStdString());
        EXPECT_NEAR(words.size, size, .1);
        EXPECT_EQ(words.lines.size(), lines);
        EXPECT_EQ(words.lines.last().endsWith("…"), cut);
        // One unit more is allowed for rounding in the measuring.
        EXPECT_LE(words.area.width(), room.width > 0 ? room.width + 1 : whole);
    }
}

TEST_F(Widgets, JapaneseAndKoreanLinesBreakBetweenWords)
{
    const paint::Lettering letters { .size = 34 };
    const auto lines = [&](const QString& text, double letter) { // letter: the room's width in letters
        // With shrinks off the size stays 34, so a room of 7 letters is 7 * 34 = 238 wide. A
        // single word of eight letters then stays whole and sticks out, which leaves it to the
        // caller to shrink it.
        return paint::set(text, letters, { .width = letter * 34, .height = 90, .shrinks = false }).lines;
    };
    EXPECT_EQ(lines("キャンディテント", 7), QStringList("キャンディテント")); // one word: it rather shrinks
    // Seven letters in a room for six: the line ends where the script changes, not after the sixth
    // letter.
    EXPECT_EQ(lines("エネルギー宝箱", 6), QStringList({ "エネルギー", "宝箱" }));
    EXPECT_EQ(lines("シャボン玉を割る", 6.5), QStringList({ "シャボン玉を", "割る" }));
    EXPECT_EQ(lines("デザートの箱", 5.5), QStringList({ "デザートの", "箱" }));
    EXPECT_EQ(lines("まだおそうじ中", 6), QStringList("まだおそうじ中"));
    EXPECT_EQ(
        lines("もっといいものに。キャラメルもね！", 8.5), QStringList({ "もっといいものに。", "キャラメルもね！" }));
    EXPECT_EQ(lines("キャンディテント", 4).size(), 2); // far too narrow: the word has to be broken
    EXPECT_EQ(lines("마을이 보물함을 보냈어요.", 7), QStringList({ "마을이 보물함을", "보냈어요." }));
    EXPECT_EQ(lines("풍선(Ann)으로 3개를 준대요", 7), QStringList({ "풍선(Ann)으로", "3개를 준대요" }));
    EXPECT_EQ(lines("아이스크림", 4), QStringList("아이스크림"));
    EXPECT_EQ(lines("귀한 물건이에요. 한 번은 되돌릴 수 있어요.", 12),
        QStringList({ "귀한 물건이에요. 한 번은", "되돌릴 수 있어요." }));
}

TEST_F(Widgets, ChineseLinesEndAfterMarksWhereTheyCan)
{
    const paint::Lettering letters { .size = 34 };
    const auto lines = [&](const QString& text, double letter) {
        return paint::set(text, letters, { .width = letter * 34, .height = 130, .shrinks = false }).lines;
    };
    // Nine letters would fit the first line, but it ends after the fifth, at the mark, as the
    // other seven fit the second.
    EXPECT_EQ(lines("星级升啦！有礼物等着你。", 9), QStringList({ "星级升啦！", "有礼物等着你。" }));
    EXPECT_EQ(
        lines("「南瓜夜」結束了。猫说：“请。”真好", 10), QStringList({ "「南瓜夜」結束了。", "猫说：“请。”真好" }));
    EXPECT_EQ(lines("整条街都谢谢你呀", 5), QStringList({ "整条街都", "谢谢你呀" })); // two equal letters stay together
    // Fourteen letters: ending at the comma would leave eight for a room of 7.5, and so a third
    // line. The mark is passed over.
    EXPECT_EQ(lines("小镇很安全，连一块曲奇都没少", 7.5).size(), 2); // a mark is no reason for more lines
}

TEST_F(Widgets, TextTakesTheRoomItNeeds)
{
    auto* text = make<UiText>("UiText { text: 'A few words' }");
    const double line = text->height(), wide = text->width();
    EXPECT_GT(line, 38);
    text->setWidth(wide * .7);
    EXPECT_NEAR(text->implicitHeight(), 2 * line, 1);
    text->SetText("A few words\nand\nmore");
    // Gives up the set width, so the text is again as wide as its longest line, here the first.
    text->resetWidth();
    EXPECT_NEAR(text->width(), wide, 1);
    text->SetText("A");
    EXPECT_NEAR(text->implicitHeight(), line, 1);
    text->resetWidth();
    EXPECT_LT(text->width(), wide / 2);

    text->SetText("A few words");
    fonts().setLanguage("pl");
    EXPECT_NE(text->width(), wide); // takes the new language's font by itself
}

TEST_F(Widgets, ALineAsWideAsItsWordsKeepsItsHeightForLongerOnes)
{
    // The width follows the words while the words shrink to the width. Measured in the width of
    // the short name, the longer words would shrink, and the height with them.
    auto* line = make<UiText>("UiText { width: Math.min(implicitWidth, 600); lines: 1; shrinks: true; text: 'Anna' }");
    const double height = line->height();
    line->SetText("A golden parcel");
    EXPECT_EQ(line->height(), height);
    EXPECT_EQ(line->width(), line->implicitWidth());
}

TEST_F(Widgets, EmojiKeepTheirColoursBesideOutlinedOnes)
{
    auto* column = fromText("Column { spacing: 60; Repeater { model: [30, 44, 60]; Column { spacing: 60;"
                            "UiTitle { text: 'Ann 🎂'; px: modelData } UiText { text: '🎂'; px: modelData } } } }");
    // The Repeater is a child of the column too, so just the first three are taken, one for each
    // size.
    for (auto* pair : column->childItems().mid(0, 3)) {
        const QImage cake = around(pair->childItems()[1]);
        int coloured = 0;
        // Counts strongly coloured, mostly opaque pixels. A cake drawn as a plain white or grey
        // shape would give none.
        for (int y = 0; y < cake.height(); ++y)
            for (int x = 0; x < cake.width(); ++x)
                coloured += cake.pixelColor(x, y).hslSaturation() > 100 && cake.pixelColor(x, y).alpha() > 100;
        EXPECT_GT(coloured, 20);
    }
}

TEST_F(Widgets, EveryStateOfACellCanBeSeen)
{
    const QByteArrayList states { "", "odd: true", "icon: '1f9c1'", "icon: '1f9c1'; producer: true",
        "icon: '1f9c1'; wanted: true", "icon: '1f9c1'; locked: true", "icon: '1f9c1'; selected: true", "boxed: true" };
    std::vector<QImage> seen;
    for (const auto& state : states) {
        auto* cell = make<QQuickItem>("UiCell { x: 100; y: 100; " + state + " }");
        const QImage image = around(cell);
        // Each state is compared with those before it, so eight states make 28 pairs and no two
        // may look alike.
        for (const auto& other : seen)
            EXPECT_TRUE(image != other) << state.toStdString();
        seen.push_back(image);
        destroyItem(cell);
    }
}

TEST_F(Widgets, EverythingIsDrawn)
{
    const QByteArrayList all { "UiButton { text: 'Go' }", "UiFrame {}", "UiCard {}", "UiCard { row: true }",
        "UiPlate { icon: '1fa99'; text: '5' }", "UiTray {}", "UiDot { text: '!' }", "UiTag { text: 'New' }",
        "UiRibbon { text: 'Title' }", "UiAwning {}", "UiShadow {}", "UiShadow { radius: 20 }", "UiSign {}",
        "UiBackdrop {}", "UiBackdrop { veil: true; rays: 1; glow: 1 }", "UiText { text: 'a' }",
        "UiTitle { text: 'a' }" };
    // The coloured ground fills the window, so that white, light and shadow stand out from it as
    // well.
    fromText("Rectangle { width: 1080; height: 2160; color: UiPalette.wood }");
    const QImage empty = picture();
    for (const auto& widget : all) {
        auto* item = make<QQuickItem>(widget);
        item->setPosition({ 100, 100 });
        EXPECT_TRUE(picture() != empty) << widget.toStdString();
        // The next widget is compared with the same empty picture, so nothing of this one may
        // stay.
        destroyItem(item);
    }
    EXPECT_EQ(logged, QStringList());
}
