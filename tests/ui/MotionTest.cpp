// Level lines, and what moves only to please.
#include "tests/support/Game.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/layout/ScreenInsets.h"
#include "ui/widgets/motion/BtnOutlineFX.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/motion/ObjectAnim.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/surfaces/UI_MiddleProgress.h"

struct LevelLine : GameTest {
    QQuickItem* screen = fromText(R"(Item { width: 1080; height: 2160
        UiBackdrop { anchors.fill: parent; color: UiPalette.sand; foot: UiPalette.sandFoot }
        Flickable { objectName: "list"; x: 40; y: 300; width: 1000; height: 1500; clip: true; contentHeight: 1700
            UI_MiddleProgress { objectName: "line"; anchors.horizontalCenter: parent.horizontalCenter
                f_cellTop: -106; f_cellBottom: 106; f_cellH: 212; waitTime: .5 }
            Repeater { model: 8; Item { y: index * 212; width: 1000; height: 212
                UiCard { x: 74; y: 10; width: 300; height: 192 }
                UiCard { x: 626; y: 10; width: 300; height: 192 } } } } })");
    UI_MiddleProgress* line = findItem<UI_MiddleProgress>(screen, "list/line");
    // Counts a step if its "Unlock" is visible and its "Lock" is not, so a cell that shows both at
    // once is no golden one.
    int reached() const // how many steps are golden
    {
        int count = 0;
        for (auto* cell : line->trans_cellList->childItems())
            count += findItem(cell, "Unlock")->isVisible() && !findItem(cell, "Lock")->isVisible();
        return count;
    }
};

TEST_F(LevelLine, FillsToTheStepThatIsReached)
{
    line->f_cellTop = 50;
    line->f_cellBottom = 30;
    line->f_cellH = 100;
    line->valueOffset = 20;
    line->valueZero = 12;
    line->SetData(3); // allowed before Init()
    line->Init({ "1", "2", "3", "4", "5" });
    EXPECT_EQ(line->height(), 600);
    // Of the height of 600, step 1 takes 50 + 20 + 100 = 170, and 170 / 600 = .2833. Each further
    // step adds 100, up to .7833. The two ends go by rules of their own: step 0 is valueZero, 12 /
    // 600 = .02, and the last step fills the line to 1 instead of stopping at 570 / 600 = .95.
    const double fills[] { .02, .2833, .45, .6167, .7833, 1 };
    for (int step = 0; step <= 5; ++step) {
        line->SetData(step);
        EXPECT_NEAR(line->value(), fills[step], 1e-4);
        EXPECT_EQ(reached(), step);
    }
    line->Init({ "1", "2" });
    // Init() replaces the cells and doesn't add to the five from before.
    EXPECT_EQ(line->trans_cellList->childItems().size(), 2);
}

TEST_F(LevelLine, ShowsAGainStepByStep)
{
    QStringList story;
    const auto note = [&](const QString& what) { story << QString("%1 %2").arg(what).arg(loop().time, 0, 'f', 1); };
    line->Init({ "1", "2", "3", "4", "5", "6", "7", "8" });
    line->SetUpDataAction([&](int step) { note(QString::number(step)); });
    // The clock is set back so that the story counts from the call of ShowAinm(). "begins 0.5" is
    // then the waitTime of the fixture.
    loop().time = 0;
    line->ShowAinm(
        2, 5, [&] { note("begins"); }, [&] { note("ends"); });
    run(1.3);
    // 1.3 s lies between step 3 at 1.1 and step 4 at 1.7, so the gain is caught halfway.
    EXPECT_EQ(reached(), 3);
    picture("level_line");
    run(2);
    EXPECT_EQ(story, QStringList({ "begins 0.5", "3 1.1", "4 1.7", "5 2.4", "ends 2.7" }));
    EXPECT_EQ(reached(), 5);
    EXPECT_EQ(line->value(), line->GetProgressValue(5));
}

TEST_F(LevelLine, ANewOneIsWholeWhileTheOldGainStillRuns)
{
    line->Init({ "1", "2", "3" });
    line->ShowAinm(0, 3);
    // After the wait of half a second the gain is in full run. Init() then puts new cells in
    // place, and what is left of the old gain must not leave one of them at a wrong size.
    run(1);
    line->Init({ "1", "2", "3" }); // the panel was opened anew
    line->SetData(3);
    run(3);
    for (auto* cell : line->trans_cellList->childItems())
        EXPECT_EQ(findItem(cell, "Unlock")->scale(), 1);
}

TEST_F(LevelLine, ScrollsWithItsList)
{
    line->Init({ "1", "2", "3", "4", "5", "6", "7", "8" });
    const double before = centerOf(line).y();
    // Begins on the line itself, at 40 + 500 = 540, so the line has to leave the finger to the
    // list. The check asks for 50 of the 150 units, as a list may use up some of the way before it
    // moves.
    drag({ 540, 1500 }, { 540, 1350 });
    EXPECT_LT(centerOf(line).y(), before - 50);
}

struct Motions : GameTest {
    QQuickItem* item(const QByteArray& more) { return fromText("UiPlate { x: 400; y: 800; " + more + " }"); }
};

TEST_F(Motions, BobsBreathesAndBlinksWhileItIsSeen)
{
    auto* bob = item("ObjBreathAnim { m_type: ObjBreathAnim.UpDown; degree: 2 }");
    auto* breath = item("ObjBreathAnim { m_type: ObjBreathAnim.Breath }");
    auto* blink = item("ObjBreathAnim { m_type: ObjBreathAnim.Fade; degree: 2 }");
    // Measured on the canvas, so it includes the motion whichever way the plate is moved. 800 is
    // where the plate rests.
    const auto high = [&] { return std::lround(bob->mapToItem(stage().canvas, {}).y()) - 800; };
    run(1 / 60.); // the motion begins with the next frame
    // Looked at once a second: the plate goes from top to bottom in two seconds and is back at the
    // top after four.
    for (int at : { -20, 0, 20, 0, -20 }) {
        run(1);
        EXPECT_NEAR(high(), at, 1);
    }
    EXPECT_NEAR(Nudge::Find(breath)->pose.stretch.x(), 1.05, .001);
    EXPECT_NEAR(blink->opacity(), 1, .1);
    // Half a second leads the blinking from fully visible to gone.
    run(.5);
    EXPECT_NEAR(blink->opacity(), 0, .1);
    // Hidden in mid-motion, each must return to its rest, or it would stay shifted, stretched or
    // faint.
    for (auto* one : { bob, breath, blink })
        one->setVisible(false);
    EXPECT_EQ(high(), 0);
    EXPECT_EQ(Nudge::Find(breath)->pose.stretch.x(), 1);
    EXPECT_EQ(blink->opacity(), 1);
}

TEST_F(Motions, ALightRunsAlongAButtonNowAndThen)
{
    auto* button = fromText("UiButton { x: 300; y: 800; width: 480; BtnOutlineFX { objectName: 'shine' } }");
    auto* shine = findItem<BtnOutlineFX>(button, "shine");
    // The star is left out here because it is asked by isPlaying() instead.
    const auto isLit = [&] {
        const auto parts = shine->childItems();
        return std::any_of(
            parts.begin(), parts.end(), [&](auto* part) { return part != shine->starParticle && part->isVisible(); });
    };
    // One round takes 1.9 + 2 + 2.5 + 2.3 = 8.7 s. It is dark at 1.9, lit at 3.9 and has its star
    // at 6.4, and the second round must keep the same times.
    for (int rounds = 0; rounds < 2; ++rounds) {
        run(1.9);
        EXPECT_FALSE(isLit());
        run(2);
        EXPECT_TRUE(isLit());
        run(2.5);
        picture("light-on-a-rim");
        EXPECT_TRUE(shine->starParticle->isPlaying());
        run(2.3);
    }
    run(3);
    shine->StopFX();
    // Longer than a whole round, so a light that was merely between two runs would show up.
    run(9);
    EXPECT_FALSE(isLit() || shine->starParticle->isPlaying());
    button->setVisible(false);
    button->setVisible(true);
    run(3);
    EXPECT_TRUE(isLit()) << "it begins anew";
}

TEST_F(Motions, AJumpIsNotBegunTwice)
{
    auto* plate = item("");
    ObjectAnim::PlayGrabbed(plate);
    run(.1);
    const double grown = Nudge::Find(plate)->scale;
    EXPECT_GT(grown, 1.1);
    ObjectAnim::PlayGrabbed(plate);
    run(.9);
    // One second after the first call the jump is over and the size is exactly 1 again, although a
    // second call came in the middle. Once it has ended, another motion may begin, as the next
    // lines show.
    EXPECT_EQ(Nudge::Find(plate)->scale, 1);
    ObjectAnim::PlayNewUIIconObjectAppear(plate);
    run(.1);
    EXPECT_NE(Nudge::Find(plate)->scale, 1);
}

TEST_F(Motions, ASceneCoversOrFits)
{
    const auto make = [this](const QByteArray& more) {
        const QByteArray scale = "AutoRectScale { adaptRectTrans: screen; " + more + " }";
        return fromText("Item { id: screen; width: 200; height: 100; Item { width: 100; height: 100; " + scale + "} }")
            ->childItems()[0];
    };
    // The scene of 100 by 100 stands in a screen of 200 by 100. Covering takes the larger ratio,
    // 200 / 100 = 2, and fitting the smaller, 100 / 100 = 1. Both double with the window.
    for (const auto& [more, scale] : { std::pair("", 2), { "useBig: false", 1 } }) {
        auto* scene = make(more);
        EXPECT_EQ(scene->scale(), scale);
        scene->parentItem()->setSize({ 400, 200 }); // the window grows
        EXPECT_EQ(scene->scale(), 2 * scale);
    }
    auto* scene = make("fixBannerH: true");
    const double before = centerOf(scene).y();
    // A banner of 60 canvas units, turned into window pixels. The scene moves by half of it, 30.
    ScreenInsets::Instance().SetBanner(60 * stage().scale());
    EXPECT_NEAR(centerOf(scene).y(), before + 30, 1e-9);
}

TEST_F(Motions, AQuickTapLeavesNothingSmall) // the tap opens a panel, and the screen below becomes a picture
{
    auto* row = fromText("Item { width: 1080; height: 2160; UiClickable { x: 400; y: 400; width: 200; height: 200 } }");
    auto* card = qobject_cast<UiClickable*>(row->childItems().first());
    // The card is still small from the finger when its screen is turned into a picture. It has to
    // get its size back all the same.
    card->onClick = [=] { motion::asPicture(row, true); };
    click(card);
    run(1);
    EXPECT_EQ(Nudge::Of(card)->scale, 1);
}
