/*
 * Checks the text item by what can be measured from outside: its size and the pixels it draws on
 * white paper. Pictures are half the scene's size, so a label 300 wide fills 150 columns. hasRed()
 * looks for coloured text or emoji, ink() counts dark pixels, and isPartOf() compares a half-typed
 * text with the finished one.
 */
#include "engine/drawing/Label.h"
#include "engine/drawing/Fonts.h"
#include "tests/support/Game.h"

namespace {

struct LabelTest : GameTest {
    LabelTest() { fromText("Rectangle { width: 1080; height: 2160; color: 'white' }"); }
    Label* label(const QByteArray& properties = {})
    {
        return qobject_cast<Label*>(fromText("Label {" + properties + "}"));
    }
};

bool hasRed(const QImage& image) // the picture as a whole: the edges of black letters are coloured, too
{
    // Reddish and bluish edges of black letters about cancel out in this sum. A full red pixel
    // adds 255, so it takes some 40 of them to pass the limit. Just the top 50 rows are summed, so
    // the label has to stand there.
    int more = 0;
    for (int y = 0; y < 50; ++y)
        for (int x = 0; x < image.width(); ++x)
            more += image.pixelColor(x, y).red() - image.pixelColor(x, y).blue();
    return more > 10000;
}

// What is drawn in `part` stands at the same place in `whole`.
bool isPartOf(const QImage& part, const QImage& whole)
{
    // Only dark against light counts; greys between 60 and 160 are let through, so slightly
    // different soft edges do no harm.
    int differing = 0;
    for (int y = 0; y < part.height(); ++y)
        for (int x = 0; x < part.width(); ++x)
            differing += part.pixelColor(x, y).value() < 60 && whole.pixelColor(x, y).value() > 160;
    return differing == 0;
}

int ink(const QImage& image)
{
    int pixels = 0;
    for (int y = 0; y < image.height(); ++y)
        for (int x = 0; x < image.width(); ++x)
            pixels += image.pixelColor(x, y).value() < 128;
    return pixels;
}

}

TEST_F(LabelTest, ReadsMarkupOnlyWhenStyled)
{
    auto* name = label("text: \"<font color='#ff0000'>Bob</font>\"");
    // Unstyled, the tags are letters like any others and make the label wide; styled, only Bob is
    // left to draw.
    EXPECT_GT(name->width(), 500);
    EXPECT_FALSE(hasRed(picture()));
    name->setProperty("styled", true);
    EXPECT_LT(name->width(), 100);
    EXPECT_TRUE(hasRed(picture()));

    const QString rude = "<font color='#ff0000'>&  \"Eve\"</font>";
    // Escaped text in a styled label must come out like the raw text in an unstyled one, down to
    // the two spaces in a row.
    name->setText("from " + escaped(rude));
    EXPECT_FALSE(hasRed(picture()));
    EXPECT_NEAR(name->width(), label("text: \"from <font color='#ff0000'>&  \\\"Eve\\\"</font>\"")->width(), 2);
}

TEST_F(LabelTest, GrowsWithItsTextAndWrapsInAWidth)
{
    const double line = label("text: 'one'")->height();
    for (const QByteArray limit : { "", "lines: 1;", "lines: 2;", "shrinks: true;" }) {
        auto* free = label(limit + "text: 'one'");
        // The width hangs on implicitWidth, which therefore mustn't depend on the width: otherwise
        // the label would stay 300 wide once its text is short again.
        auto* bound = label(limit + "text: 'one'; width: Math.min(implicitWidth, 300)");
        const double word = free->width();
        EXPECT_EQ(bound->width(), word);
        for (auto* label : { free, bound })
            label->setText("one two three four five six");
        EXPECT_GT(free->width(), 5 * word) << limit.constData();
        EXPECT_EQ(free->height(), line) << limit.constData();
        EXPECT_EQ(bound->width(), 300) << limit.constData();
        for (auto* label : { free, bound })
            label->setText("one");
        EXPECT_EQ(free->width(), word) << limit.constData();
        EXPECT_EQ(bound->width(), word) << limit.constData();
    }

    auto* measure = label("visible: false; width: 450"); // how a list asks for the height of a row
    // The height is asked for at once, with no frame in between and the label hidden, so it can't
    // wait for drawing.
    measure->setText("A long message that needs more than one line in the chat, 한국어도");
    EXPECT_GE(measure->implicitHeight(), 2 * line - 1);
    EXPECT_EQ(measure->width(), 450);
    measure->setText("short");
    EXPECT_EQ(measure->implicitHeight(), line);
}

TEST_F(LabelTest, CutsWhatHasNoRoom)
{
    const QByteArray endless = "width: 300; text: 'A name that never ends ' + 'and never ends '.repeat(20);";
    auto* one = label(endless + "lines: 1");
    auto* two = label(endless + "lines: 2; y: 200");
    EXPECT_EQ(two->height(), 2 * one->height());
    const QImage image = picture("cut");
    EXPECT_GT(ink(image.copy(0, 0, 150, 200)), 100);
    // Nothing may be drawn to the right of the label's 150 columns; column 150 itself is left out
    // of the check.
    EXPECT_EQ(ink(image.copy(151, 0, 389, 200)), 0);

    auto* shrunk = label("y: 400; width: 300; shrinks: true; text: 'Just a bit too long'"); // in one line, smaller
    EXPECT_LT(shrunk->height(), one->height());
}

TEST_F(LabelTest, TypesEachLetterAtItsFinalPlace)
{
    auto* story = label("width: 400; align: Qt.AlignHCenter; text: 'Tom & \"Jerry\" ran <home> as fast as they could'");
    // Taken before type(), as the measure for each stage. The centred lines would shift if they
    // were laid out by the letters shown so far.
    const QImage whole = picture("typed");
    const double height = story->height();
    int ends = 0;
    QObject::connect(story, &Label::typed, [&] { ++ends; });
    story->type(20);
    int before = 0;
    // Four half seconds at 20 letters a second bring 40 of the 46 letters, so typing isn't done
    // yet. It ends after 2.3 s, within the second that follows the loop.
    for (int i = 0; i < 4; ++i) {
        run(.5);
        const QImage part = picture();
        EXPECT_EQ(story->height(), height);
        EXPECT_TRUE(isPartOf(part, whole));
        EXPECT_GT(ink(part), before);
        before = ink(part);
    }
    EXPECT_LT(before, ink(whole));
    EXPECT_EQ(ends, 0);
    run(1);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(picture(), whole);
}

TEST_F(LabelTest, TypingCanBeCutShort)
{
    auto* story = label("styled: true; text: 'Once <b>upon</b> a time'");
    const QImage whole = picture();
    int ends = 0;
    QObject::connect(story, &Label::typed, [&] { ++ends; });
    story->type();
    run(.1);
    // Showing everything counts as an end and sends typed. The new text below stops the typing
    // without it, so ends stays at 1.
    story->showAll();
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(picture(), whole);
    story->type();
    story->setText("Another one");
    run(5);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(story->isTyping());
}

TEST_F(LabelTest, EmojiComeWhenTheirTurnIs)
{
    auto* story = label("text: 'ab🍎cd'");
    story->type(10);
    // At 10 letters a second the apple, third in line, isn't due after .15 s but is after .35 s.
    // Its red gives it away among black letters.
    run(.15);
    EXPECT_FALSE(hasRed(picture()));
    run(.2);
    EXPECT_TRUE(hasRed(picture()));
}
