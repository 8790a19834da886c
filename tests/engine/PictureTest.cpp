/*
 * Checks how pictures are made, kept and drawn. pictureOf() gives the image of one look directly,
 * picture() that of the whole window, and at() reads a single point of it. Painted counts its
 * paintings and Collage is measured by pixelsMade(), so the tests can tell a kept picture from a
 * new one. By alternating run() and picture() they follow how work for items nobody sees yet is
 * spread over frames. Painted's counter is static, so a test that counts sets it to 0 first.
 */
#include "engine/drawing/Picture.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/ImageNode.h"
#include "tests/support/Game.h"
#include <QPainter>
#include <QTest>

namespace {

struct PictureTest : GameTest {
    PictureTest() { fromText("Rectangle { width: 1080; height: 2160; color: 'white' }"); }
    // Takes canvas units: at a scale of .5 the point (700, 1020) is read from pixel (350, 510).
    QColor at(double x, double y) { return picture().pixelColor((QPointF(x, y) * stage().scale()).toPoint()); }
};

// Counts how often its picture is painted.
class Painted : public QQuickItem {
public:
    explicit Painted(QString key) : QQuickItem(stage().canvas), m_key(std::move(key))
    {
        setFlag(ItemHasContents);
        setSize({ 100, 100 });
    }
    static inline int times = 0;
    static inline QSize pixels;

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override
    {
        // The four tens are a margin around the item. The lambda runs only when no fitting picture
        // is kept for this key, so times counts paintings, not frames.
        return paintedNode(old, this, m_key, { 10, 10, 10, 10 }, [](QPainter& painter) {
            ++times;
            pixels = { painter.device()->width(), painter.device()->height() };
            painter.fillRect(QRectF(0, 0, 100, 100), Qt::red);
        });
    }

private:
    const QString m_key;
};

}

TEST_F(PictureTest, RecoloursOnlyWhatIsVisible)
{
    const auto look = [](QColor tint, bool grey) { return pictureOf({ "1f34e", { 80, 80 }, tint, grey }); };
    const QImage plain = look(Qt::white, false), grey = look(Qt::white, true), blue = look(Qt::blue, false);
    ASSERT_EQ(plain.size(), QSize(80, 80));
    for (int y = 0; y < 80; ++y)
        for (int x = 0; x < 80; ++x) {
            ASSERT_EQ(qAlpha(plain.pixel(x, y)), qAlpha(grey.pixel(x, y)));
            ASSERT_EQ(qAlpha(plain.pixel(x, y)), qAlpha(blue.pixel(x, y)));
        }
    const QColor apple = plain.pixelColor(40, 50), ash = grey.pixelColor(40, 50), night = blue.pixelColor(40, 50);
    EXPECT_GT(apple.red(), apple.blue() + 50);
    EXPECT_NEAR(ash.red(), ash.blue(), 1);
    // A tint multiplies each channel: blue is (0, 0, 255), so red falls to 0 and blue keeps its
    // value.
    EXPECT_EQ(night.red(), 0);
    EXPECT_EQ(night.blue(), apple.blue());
}

TEST_F(PictureTest, WearsItsBadgeAtTheLowerRight)
{
    const QString address = "Items[EnergyChest]";
    const auto parts = catalogue().picture(address);
    ASSERT_FALSE(parts.badge.isEmpty());
    const QSize size(200, 200);
    const QImage bare = pictureOf({ parts.picture, size }), whole = pictureOf({ address, size });
    const QRect corner(110, 110, 90, 90);
    EXPECT_NE(whole.copy(corner), bare.copy(corner));
    // These two rectangles, 200 x 110 on top and 110 x 90 at the lower left, cover what the corner
    // leaves of the 200 x 200.
    for (const QRect rest : { QRect(0, 0, 200, 110), QRect(0, 110, 110, 90) })
        EXPECT_EQ(whole.copy(rest), bare.copy(rest));
    for (int i = 0; i < whole.width() * whole.height(); ++i) { // a colour above its alpha would shine as a seam
        // One flat index will do for the whole image: at 32 bits a pixel, rows have no padding
        // between them.
        const QRgb pixel = reinterpret_cast<const QRgb*>(whole.constBits())[i];
        ASSERT_LE(std::max({ qRed(pixel), qGreen(pixel), qBlue(pixel) }), qAlpha(pixel)) << i;
    }
}

TEST_F(PictureTest, FollowsItsProperties)
{
    auto* apple = fromText("Picture { x: 600; y: 900; width: 200; height: 200; source: '1f34e' }");
    const QColor red = at(700, 1020);
    EXPECT_GT(red.red(), red.green() + 50);
    apple->setProperty("grey", true);
    EXPECT_NEAR(at(700, 1020).red(), at(700, 1020).green(), 1);
    apple->setProperty("source", "");
    EXPECT_EQ(at(700, 1020), Qt::white);
    apple->setProperty("grey", false);
    apple->setProperty("source", "1f34e");
    // The centre moves from x 700 to 800, which was the right edge before, so red there proves
    // that the new width was taken up.
    apple->setWidth(400);
    EXPECT_GT(at(800, 1020).red(), at(800, 1020).green() + 50);
}

TEST_F(PictureTest, MissingOneIsNamedOnce)
{
    for (const QByteArray wrong : { "nobody", "homeBgm" }) { // the second one is a sound
        logged.clear();
        fromText("Row { Repeater { model: 3; Picture { width: 50; height: 50; source: '" + wrong + "' } } }");
        picture();
        ASSERT_EQ(logged.size(), 1);
        EXPECT_TRUE(logged[0].contains(wrong));
    }
}

TEST_F(PictureTest, PaintsEachLookOnce)
{
    Painted::times = 0;
    Painted first("same"), second("same"), other("other");
    second.setX(200);
    other.setX(400);
    EXPECT_EQ(at(250, 50), Qt::red);
    // Three items but two keys: the second item shares the first one's picture.
    EXPECT_EQ(Painted::times, 2);

    first.setPosition({ 300, 300 });
    first.setScale(2);
    first.setOpacity(.5);
    first.update();
    picture();
    // Moving, scaling and fading reuse the kept picture, even after update().
    EXPECT_EQ(Painted::times, 2);
    EXPECT_EQ(Painted::pixels, QSize(60, 60)); // 100 units and 10 around them, half a pixel each

    stage().window.resize(1080, 2160);
    EXPECT_TRUE(QTest::qWaitFor([] { return stage().scale() == 1; })); // a real window system takes a moment
    picture();
    // A picture fits one scale of the stage only: both keys are painted again, 2 + 2 = 4, now at
    // one pixel a unit, 100 + 10 + 10 = 120.
    EXPECT_EQ(Painted::times, 4);
    EXPECT_EQ(Painted::pixels, QSize(120, 120));

    fonts().setLanguage("tr"); // a text may look different in another language
    picture();
    EXPECT_EQ(Painted::times, 6);
}

TEST_F(PictureTest, HiddenOnesDontHoldUpTheScreenThatOpens)
{
    QQuickItem page(stage().canvas);
    page.setVisible(false);
    std::vector<std::unique_ptr<Painted>> items;
    for (int i = 0; i < 50; ++i) {
        items.push_back(std::make_unique<Painted>(QString("hidden %1").arg(i)));
        items.back()->setParentItem(&page);
    }
    Painted::times = 0;
    picture();
    // One frame does just a part of the hidden work.
    EXPECT_LT(Painted::times, 20);
    items[49]->setParentItem(stage().canvas);
    items[0]->setParentItem(stage().canvas);
    items[0]->setX(200);
    EXPECT_EQ(at(50, 50), Qt::red); // what is shown is painted at once
    EXPECT_EQ(at(250, 50), Qt::red);
    for (int i = 0; i < 30; ++i) {
        run(1 / 60.);
        picture();
    }
    // The two that were shown ahead of their turn are not painted again when the rest catches up.
    EXPECT_EQ(Painted::times, 50);
}

TEST_F(PictureTest, APanelThatIsStillTransparentLearnsWhenAllOfItIsThere)
{
    QQuickItem panel(stage().canvas);
    panel.setOpacity(0);
    std::vector<std::unique_ptr<Painted>> items;
    for (int i = 0; i < 50; ++i) {
        items.push_back(std::make_unique<Painted>(QString("to come %1").arg(i)));
        items.back()->setParentItem(&panel);
    }
    Painted::times = 0;
    int frames = 0;
    do {
        EXPECT_LT(Painted::times, 50);
        run(1 / 60.);
        picture();
    } while (++frames < 100 && Painted::times < 50);
    EXPECT_GT(frames, 3);
    // The last paintings have only just been made here; the flag falls after frames that bring no
    // new ones, which the run below provides.
    EXPECT_TRUE(imagesWait());
    run(2 / 60.);
    EXPECT_FALSE(imagesWait());
}

TEST_F(PictureTest, AHiddenPageWaitsForAPanelThatComes)
{
    QQuickItem page(stage().canvas), panel(stage().canvas);
    page.setVisible(false);
    panel.setOpacity(0);
    std::vector<std::unique_ptr<Painted>> items;
    for (int i = 0; i < 100; ++i) {
        items.push_back(std::make_unique<Painted>(QString("page or panel %1").arg(i)));
        items.back()->setParentItem(i < 50 ? &page : &panel);
    }
    Painted::times = 0;
    do {
        run(1 / 60.);
        picture();
    } while (imagesWait());
    EXPECT_GE(Painted::times, 50);
    // The panel's 50 and fewer than 30 of the page's 50: the hidden page gives way to the panel,
    // though neither can be seen yet.
    EXPECT_LT(Painted::times, 80) << "the page is still to come";
    for (int i = 0; i < 30; ++i) {
        run(1 / 60.);
        picture();
    }
    EXPECT_EQ(Painted::times, 100);
}

// One painting of many pictures: while nobody sees it, no frame has to load them all.
class Collage : public QQuickItem {
public:
    explicit Collage(QQuickItem* parent) : QQuickItem(parent)
    {
        setFlag(ItemHasContents);
        setSize({ 1000, 1000 });
    }

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override
    {
        return paintedNode(old, this, "collage", {}, [](QPainter& painter) {
            // The sizes 180 to 199 make twenty pictures within a single painting, so spreading
            // work by whole paintings would not be enough.
            for (int side = 180; side < 200; ++side) // each size is a picture of its own
                paintPicture(painter, { (side - 180) * 40., 0, double(side), double(side) }, { .address = "1f34e" });
        });
    }
};

TEST_F(PictureTest, AHiddenPaintingGetsItsPicturesOverSeveralFrames)
{
    QImage seenAtOnce;
    const auto begun = pixelsMade();
    {
        const Collage shown(stage().canvas);
        seenAtOnce = picture();
    }
    const auto madeAtOnce = pixelsMade() - begun;
    // Otherwise the hidden collage could use what the shown one left behind, and there would be no
    // work to spread.
    forgetLooks();
    QQuickItem page(stage().canvas);
    page.setVisible(false);
    const Collage hidden(&page);
    quint64 most = 0;
    for (int i = 0; i < 30; ++i) {
        const auto before = pixelsMade();
        run(1 / 60.);
        picture();
        most = std::max(most, pixelsMade() - before);
    }
    EXPECT_LT(most, madeAtOnce * .7);
    page.setVisible(true);
    const auto ready = pixelsMade();
    EXPECT_EQ(picture(), seenAtOnce);
    // Nothing is left to make once the page shows: the painting was finished while hidden, and it
    // equals the one made at once.
    EXPECT_EQ(pixelsMade(), ready);
}

TEST_F(PictureTest, ForgetsWhatWasNotShownForLong)
{
    Painted::times = 0;
    const auto show = [&] {
        Painted item("old");
        picture();
    };
    show();
    show();
    EXPECT_EQ(Painted::times, 1);
    // The heights differ, so each is a look of its own; together some 17 * 4 = 68 MB push the old
    // one out.
    for (int i = 0; i < 17; ++i)
        pictureOf({ "1f34e", { 1000, 1000 + i } }); // 4 MB each, until the oldest look is forgotten
    show();
    EXPECT_EQ(Painted::times, 2);
}

TEST_F(PictureTest, ComesBackAfterTheSceneGraphWasDropped)
{
    fromText("Picture { width: 200; height: 200; source: '1f34e' }");
    fromText("Picture { x: 300; width: 200; height: 200; source: '1f34e' }");
    const QImage before = picture();
    // Without persistence, hiding the window may give up the scene graph and its graphics
    // resources, so the items have to build their nodes afresh.
    stage().window.setPersistentSceneGraph(false);
    stage().window.setPersistentGraphics(false);
    stage().window.hide();
    // Shows that the window is really drawn anew: without the canvas it must look different, and
    // the same as before once the canvas is back.
    stage().canvas->setParentItem(nullptr);
    stage().window.show();
    EXPECT_NE(picture(), before);
    stage().canvas->setParentItem(stage().window.contentItem());
    EXPECT_EQ(picture(), before);
}

TEST_F(PictureTest, MasksWithASmoothEdge)
{
    fromText("MaskedPicture { width: 200; height: 200; source: '1f7e5'; radius: 100 }");
    fromText("MaskedPicture { x: 200; width: 200; height: 200; source: '1f7e5'; fill: .25 }");
    const QImage image = picture("masks");
    const auto isRed = [&](int x, int y) { return image.pixelColor(x, y).green() < 128; };
    // These are pixels at half scale: the circle has its centre at (50, 50) and a radius of 50,
    // and (12, 12) lies 53.7 away, just outside. The second picture has its centre at (150, 50).
    EXPECT_TRUE(isRed(50, 50));
    EXPECT_FALSE(isRed(12, 12));
    EXPECT_TRUE(isRed(155, 40)); // the first quarter of the clock
    EXPECT_FALSE(isRed(155, 60));
    EXPECT_FALSE(isRed(145, 40));
    int between = 0;
    // Row 20 is 30 above the centre, so the circle's edge crosses it at x = 50 - sqrt(2500 - 900)
    // = 10; a hard edge would leave no blended pixel there.
    for (int x = 0; x < 50; ++x)
        between += image.pixelColor(x, 20).green() > 90 && image.pixelColor(x, 20).green() < 250;
    EXPECT_GT(between, 0);
}
