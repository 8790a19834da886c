#include "engine/Fonts.h"
#include "engine/Sound.h"
#include "tests/support/Game.h"
#include "ui/widgets/UiButton.h"
#include "ui/widgets/UiTitle.h"

struct Widgets : GameTest {
    template <class T> T* make(const QByteArray& qml)
    {
        auto* made = qobject_cast<T*>(fromText(qml));
        EXPECT_TRUE(made) << qml.toStdString();
        return made;
    }
    QImage around(const QQuickItem* item) // what the window shows there
    {
        const QRectF place = item->mapRectToScene(item->boundingRect().adjusted(-10, -10, 10, 10));
        return picture().copy(place.toRect());
    }
};

TEST_F(Widgets, ButtonAnswersAsItsStateAsks)
{
    auto* speakers = new SilentSound;
    setSound(std::unique_ptr<Sound>(speakers));
    QString told;
    UiButton::onRefused = [&](UiButton* button) { told = button->whyNot; };

    struct Case {
        QByteArray state;
        int clicks;
        QString told;
        QStringList heard;
    };
    for (const auto& [state, clicks, expected, heard] : {
             Case { "", 1, "", { "Button" } },
             { "pulse: true", 1, "", { "Button" } },
             { "disabled: true; whyNot: 'Merge three first'", 0, "Merge three first", { "put_down" } },
             { "waiting: true", 0, "", {} },
             { "disabled: true; waiting: true; whyNot: 'Never said'", 0, "", {} },
         }) {
        SCOPED_TRACE(state.toStdString());
        auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Go'; " + state + " }");
        int clicked = 0;
        button->onClick = [&] { ++clicked; };
        speakers->played.clear();
        told.clear();
        click(button);
        EXPECT_EQ(clicked, clicks);
        EXPECT_EQ(told, expected);
        EXPECT_EQ(speakers->played, heard);
        destroyItem(button);
    }
    UiButton::onRefused = {};
}

TEST_F(Widgets, ReplyIsWaitedForOnce)
{
    auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Buy' }");
    int orders = 0;
    button->onClick = [&] {
        ++orders;
        button->SetWaiting(true);
    };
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

TEST_F(Widgets, SmallButtonIsEasyToHit)
{
    auto* button = make<UiButton>("UiButton { x: 300; y: 300; width: 60; height: 60; icon: 'plus' }");
    int clicks = 0;
    button->onClick = [&] { ++clicks; };
    for (QPointF near : { QPointF(280, 330), { 380, 330 }, { 330, 280 }, { 330, 380 } })
        click(near);
    EXPECT_EQ(clicks, 4);
    for (QPointF far : { QPointF(270, 330), { 390, 330 }, { 330, 270 }, { 330, 390 } })
        click(far);
    EXPECT_EQ(clicks, 4);
}

TEST_F(Widgets, ButtonComesBackToItsPlace)
{
    auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Go' }");
    press(centerOf(button));
    run(.2);
    EXPECT_NEAR(button->scale(), .97, 1e-6);
    release(centerOf(button));
    run(.3);
    EXPECT_EQ(button->scale(), 1);

    button->SetDisabled(true);
    click(button);
    run(.05);
    EXPECT_NE(button->x(), 100);
    button->setX(400); // its row is laid out anew while it shakes
    run(.1);
    click(button); // and once more before it rests
    run(.5);
    EXPECT_EQ(button->x(), 400);
    EXPECT_EQ(button->scale(), 1);
}

TEST_F(Widgets, MainCallPulsesOnlyWhileItCanBeTaken)
{
    auto* button = make<UiButton>("UiButton { x: 100; y: 100; text: 'Play'; pulse: true }");
    const auto moves = [&] {
        const double before = button->scale();
        run(.1);
        return button->scale() != before;
    };
    run(.1);
    EXPECT_TRUE(moves());
    click(button);
    run(1);
    EXPECT_TRUE(moves()); // goes on after a click
    button->SetWaiting(true);
    run(1);
    EXPECT_FALSE(moves());
    EXPECT_EQ(button->scale(), 1);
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
    for (const auto& [room, size, lines, cut] : {
             Case { {}, 50, 1, false },
             { { .width = whole }, 50, 1, false },
             { { .width = whole * .8 }, 40, 1, false },
             { { .width = whole * .6 }, 35, 2, false },
             { { .width = whole * .8, .shrinks = false }, 50, 2, false },
             { { .width = whole * .6, .lines = 1 }, 35, 1, true },
             { { .width = whole * .6, .height = 50 }, 35, 1, true },
         }) {
        const auto words = paint::set("Collect everything", letters, room);
        SCOPED_TRACE(words.lines.join('/').toStdString());
        EXPECT_NEAR(words.size, size, .1);
        EXPECT_EQ(words.lines.size(), lines);
        EXPECT_EQ(words.lines.last().endsWith("…"), cut);
        EXPECT_LE(words.area.width(), room.width > 0 ? room.width + 1 : whole);
    }
}

TEST_F(Widgets, TextTakesTheRoomItNeeds)
{
    auto* text = make<UiText>("UiText { text: 'A few words' }");
    const double line = text->height(), wide = text->width();
    EXPECT_GT(line, 38);
    text->setWidth(wide * .7);
    EXPECT_NEAR(text->implicitHeight(), 2 * line, 1);
    text->SetText("A");
    EXPECT_NEAR(text->implicitHeight(), line, 1);
    text->resetWidth();
    EXPECT_LT(text->width(), wide / 2);

    text->SetText("A few words");
    fonts().setLanguage("pl");
    EXPECT_NE(text->width(), wide); // another font, without being asked
}

TEST_F(Widgets, EmojiKeepTheirColoursBesideOutlinedOnes)
{
    auto* column = fromText("Column { spacing: 60; Repeater { model: [30, 44, 60]; Column { spacing: 60;"
                            "UiTitle { text: 'Ann 🎂'; px: modelData } UiText { text: '🎂'; px: modelData } } } }");
    for (auto* pair : column->childItems().mid(0, 3)) {
        const QImage cake = around(pair->childItems()[1]);
        int coloured = 0;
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
        "UiRibbon { text: 'Title' }", "UiAwning {}", "UiShadow {}", "UiShadow { radius: 20 }", "UiTick {}", "UiPlus {}",
        "UiCross {}", "UiArrow {}", "UiBackdrop {}", "UiBackdrop { veil: true; rays: 1; glow: 1 }",
        "UiText { text: 'a' }", "UiTitle { text: 'a' }" };
    fromText("Rectangle { width: 1080; height: 2160; color: UiPalette.wood }");
    const QImage empty = picture();
    for (const auto& widget : all) {
        auto* item = make<QQuickItem>(widget);
        item->setPosition({ 100, 100 });
        EXPECT_TRUE(picture() != empty) << widget.toStdString();
        destroyItem(item);
    }
    EXPECT_EQ(logged, QStringList());
}
