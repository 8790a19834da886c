// The widget sheet played as a whole: what stands on it works, in every shape of window.
#include "base/AudioManager.h"
#include "tests/support/Game.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/controls/UiTabs.h"
#include "ui/widgets/popup/UiPopup.h"
#include "ui/widgets/surfaces/UiCell.h"
#include "ui/widgets/words/UiCounter.h"
#include <QCoreApplication>

// Opens the widget sheet, taps its items by path and reads the outcome from the widgets, the audio
// settings and the places on the canvas. Tests call openSheet first, since find, touch and placeOf
// search in the sheet it stores. touch lets a second pass after the click, so tests that need two
// clicks in a row call click directly. When a test ends, the destructor expects an empty log and
// gives the window its usual size back.
struct Sheet : GameTest {
    ~Sheet() override
    {
        EXPECT_EQ(logged.join('\n').toStdString(), "");
        shape(540, 1080);
    }
    void openSheet() { sheet = open("UIPanel_WidgetSheet"); }
    void shape(int width, int height)
    {
        stage().window.resize(width, height);
        // Handles the resize at once, so that sizes read next belong to the new window.
        QCoreApplication::processEvents();
    }
    template <class T = UiButton> T* find(const QString& path) { return findItem<T>(sheet, path); }
    void touch(const QString& path)
    {
        click(findItem(sheet, path));
        run(1);
    }
    QRectF placeOf(const QString& path)
    {
        auto* item = findItem(sheet, path);
        // Canvas coordinates make items with different parents comparable with each other and with
        // the screen.
        return item->mapRectToItem(stage().canvas, item->boundingRect());
    }
    QQuickItem* sheet = nullptr;
};

TEST_F(Sheet, EveryTemplateOpensWithoutAWord)
{
    for (const auto& address : catalogue().addresses("templates")) {
        auto* item = open(address);
        EXPECT_TRUE(item) << address.toStdString();
        run(.1);
        picture();
        destroyItem(item);
        run(.1);
        EXPECT_EQ(logged.join('\n').toStdString(), "") << address.toStdString();
        // Emptied so that one template's messages are not counted against the next, nor again in
        // the destructor.
        logged.clear();
    }
}

TEST_F(Sheet, FitsEveryWindow)
{
    struct {
        const char* name;
        int width, height;
        // Margins run left, top, right, bottom: { 0, 60, 0, 30 } takes 60 at the top and 30 at the
        // bottom.
        QMarginsF insets;
    } const windows[] { { "usual", 540, 1080, {} }, { "tall", 540, 1200, {} }, { "wide", 800, 1080, {} },
        { "notch", 540, 1200, { 0, 60, 0, 30 } }, { "short", 540, 1080, { 0, 60, 0, 30 } } };
    openSheet();
    for (const auto& window : windows) {
        shape(window.width, window.height);
        stage().setInsets(window.insets);
        // Read only after the new shape and insets are set, as both rectangles depend on them.
        const QRectF screen(QPointF(), stage().canvas->size()), safe = screen.marginsRemoved(stage().safeArea());
        for (int page = 0; page < 5; ++page) {
            touch(QString("tabs/tab%1").arg(page));
            picture(QString("sheet_%1%2").arg(window.name).arg(page));
            for (const char* path : { "question/close", "question/keep", "tabs" })
                EXPECT_TRUE(safe.contains(placeOf(path))) << window.name << ' ' << path;
            EXPECT_LT(placeOf("question/keep").bottom(), placeOf("tabs").top());
            // The bar shows on the last page alone; on the others it lies below the screen's edge.
            EXPECT_EQ(placeOf("bar").top() < screen.bottom(), page == 4) << window.name;
        }
        // Page 4 is still open here. The bar reaches the screen's real edge, not just that of the
        // safe area.
        EXPECT_EQ(placeOf("bar").bottom(), screen.bottom()) << window.name;
    }
    // The destructor restores only the size, so the insets are reset here.
    stage().setInsets({});
}

TEST_F(Sheet, KeepsNameAndSwitches)
{
    openSheet();
    EXPECT_TRUE(AudioManager::Instance().isEffectOn);
    touch("sounds");
    EXPECT_FALSE(AudioManager::Instance().isEffectOn);

    find<UiField>("name")->SetText("Mia");
    touch("save");
    // Destroying the sheet drops its field, so the name read afterwards must have been kept
    // outside it.
    destroyItem(sheet);
    openSheet();
    EXPECT_EQ(find<UiField>("name")->text(), "Mia");
    EXPECT_FALSE(AudioManager::Instance().isEffectOn);
}

TEST_F(Sheet, PopupGivesItsPrizesOnce)
{
    openSheet();
    const auto coins = [this] { return find<UiCounter>("board/coins")->value(); };
    const auto before = coins();
    touch("controls/play");
    picture("popup");
    touch("twice");
    touch("twice"); // the second time, the button says no
    // No time passes between these clicks, so the second arrives before the popup can have gone.
    // The prize of 500 must still come once.
    click(find("collect"));
    click(find("collect"));
    run(1);
    EXPECT_EQ(coins(), before + 500);
    touch("sell");
    touch("sell");
    // Two touches on sell add 40 in all, and the single undo below takes the 40 away again.
    EXPECT_EQ(coins(), before + 540);
    touch("keep"); // the button says "Undo" by now
    EXPECT_EQ(coins(), before + 500);
}

TEST_F(Sheet, BoardMakesAndSells)
{
    openSheet();
    touch("tabs/tab1");
    const auto items = [this] {
        int count = 0;
        for (int i = 0; i < 24; ++i)
            count
                += !find<QQuickItem>(QString("cell%1").arg(i))->childItems()[0]->property("icon").toString().isEmpty();
        return count;
    };
    const int before = items();
    EXPECT_TRUE(find("board/sell")->disabled()); // the blender is chosen, which can't be sold
    touch("cell8");
    EXPECT_EQ(items(), before + 1);
    touch("cell10");
    EXPECT_EQ(find("board/sell")->text(), "32");
    touch("board/sell");
    touch("board/sell");
    EXPECT_EQ(items(), before);
    // The price of 32 is paid once although the button was touched twice.
    EXPECT_EQ(find<UiCounter>("board/coins")->value(), 2450 + 32);
    EXPECT_EQ(find<UiCounter>("board/energy")->value(), 83);
}

TEST_F(Sheet, FairGoesRoundUntilItIsToldNotTo)
{
    openSheet();
    touch("tabs/tab3");
    auto* dots = find<UiChoice>("fair/dots");
    run(3);
    // Nobody has touched the dots, so the fair has moved on by itself.
    EXPECT_EQ(dots->chosen(), 1);
    touch("byItself");
    run(5);
    // Switched off, it must stay where it was for longer than it needed for the first turn.
    EXPECT_EQ(dots->chosen(), 1);
    touch("dots/tab0");
    touch("fair/step");
    touch("fair/step"); // the second tap comes too soon to count
    EXPECT_EQ(dots->chosen(), 0);
    // The value .3125 is 5/16, which a double holds exactly, so no tolerance is needed.
    EXPECT_EQ(findItem(sheet, "track/line")->property("value"), .3125);
}
