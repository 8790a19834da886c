/*
 * Plays a season's town square on a small stage and checks which of its pieces stand, move and
 * answer taps. The tests unlock pieces through the manager, have the square take this up by
 * RefreshUI(), by being shown again or by Unveil(), and then read the pieces' look, chalk and
 * step. Time passes only in run(), so a check right after a call sees what the call itself did,
 * and one after run() sees what the animation made of it.
 */
#include "engine/drawing/Picture.h"
#include "game/seasons/pass/DressUpItem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/seasons/pass/UI_DressUp.h"
#include "tests/support/Game.h"
#include "ui/widgets/motion/Nudge.h"
#include "ui/widgets/words/UiTip.h"

struct TownSquare : GameTest {
    static auto& manager() { return DressUpManager::Instance(); }
    // Only adds: it unlocks until count pieces are there, so bring(4) after bring(3) unlocks one
    // more, and a smaller count does nothing.
    static void bring(int count)
    {
        while (manager().unlockList().size() < count)
            manager().TryUnlockNext();
    }
    DressUpPiece* piece(int number) const
    {
        for (auto* item : square->childItems())
            if (auto* found = qobject_cast<DressUpPiece*>(item); found && found->number() == number)
                return found;
        return nullptr;
    }
    QList<int> standing() const
    {
        QList<int> numbers;
        for (int number = 1; number <= DressUpManager::Pieces; ++number)
            if (piece(number)->look() == DressUpPiece::There)
                numbers << number;
        return numbers;
    }
    // Compares two pictures .2 seconds apart, so anything at all that is moving on the stage
    // counts.
    bool moves()
    {
        const QImage before = picture();
        run(.2);
        return picture() != before;
    }
    QPointF at(double x, double y) const // a place on the square's own canvas
    {
        // The places in these tests are measured on a square 1080 wide. On one 540 wide, (540,
        // 1330) becomes (270, 665) before it is mapped to the canvas.
        return square->mapToItem(stage().canvas, QPointF(x, y) * square->width() / 1080);
    }
    UI_DressUp* square = open<UI_DressUp>("UI_DressUp");
};

TEST_F(TownSquare, ShowsWhatStandsAndFillsEveryScreen)
{
    square->RefreshUI();
    for (const QSize size : { QSize(540, 1080), { 540, 1200 }, { 800, 1080 } }) {
        stage().window.resize(size);
        QCoreApplication::processEvents();
        run(.1);
        const QRectF seen = square->mapRectToItem(stage().canvas, square->boundingRect());
        // One pixel more on each side forgives rounding; apart from that, no strip of the canvas
        // may stay uncovered in any of the three shapes.
        EXPECT_TRUE(seen.adjusted(-1, -1, 1, 1).contains(QRectF({}, stage().canvas->size()))) << size.height();
        EXPECT_NEAR(piece(1)->mapToItem(square, piece(1)->boundingRect().center()).x() / square->width(), .51, .02);
        EXPECT_EQ(piece(1)->chalk->width(), piece(1)->width()) << "it would be cut";
    }
    EXPECT_EQ(standing(), QList<int>());
    bring(3);
    square->RefreshUI();
    EXPECT_EQ(standing(), QList({ 1, 2, 3 }));
    EXPECT_FALSE(piece(3)->step->isVisible());
    EXPECT_TRUE(piece(4)->step->isVisible());
    EXPECT_FALSE(piece(5)->step->isVisible()) << "one after the other";
    EXPECT_LT(piece(5)->chalk->opacity(), piece(4)->chalk->opacity());
    square->setVisible(false);
    bring(4);
    square->setVisible(true);
    EXPECT_EQ(standing(), QList({ 1, 2, 3, 4 })) << "what came meanwhile";
    manager().ResetDressUp(0);
    EXPECT_EQ(standing(), QList<int>());
}

TEST_F(TownSquare, HoldsItsBreathUntilAPieceIsUnveiled)
{
    bring(2);
    square->RefreshUI();
    run(.5);
    EXPECT_TRUE(moves());
    int done = 0;
    // The piece counts as unlocked from the start, but look() may say There only once the chalk
    // has gone, about 1.5 seconds later, and the callback comes later still.
    square->Unveil(2, [&] { ++done; });
    EXPECT_EQ(standing(), QList({ 1 })) << "although it is saved already";
    run(.1);
    EXPECT_FALSE(moves());
    square->RefreshUI(); // as when something else has changed
    EXPECT_EQ(standing(), QList({ 1 }));
    run(1.5);
    EXPECT_EQ(standing(), QList({ 1, 2 }));
    EXPECT_TRUE(piece(3)->step->isVisible());
    EXPECT_EQ(done, 0) << "the baker still takes his bow";
    run(2.5);
    EXPECT_EQ(done, 1);
    EXPECT_TRUE(moves());

    bring(4); // two more pieces at once
    square->Unveil(3, [&] { ++done; });
    run(.5);
    // A second Unveil() ends the first one on the spot: piece 3 stands at once and its callback
    // runs, so done is 2 before any time has passed. Only piece 4 is still awaited.
    square->Unveil(4, [&] { ++done; });
    EXPECT_EQ(done, 2);
    EXPECT_EQ(standing(), QList({ 1, 2, 3 }));
    run(4);
    EXPECT_EQ(done, 3);
    EXPECT_EQ(standing(), QList({ 1, 2, 3, 4 }));
    square->Unveil(13, [&] { ++done; });
    EXPECT_EQ(done, 4) << "nobody waits for what isn't there";

    manager().ResetDressUp(0); // next month all pieces are chalk again
    run(.1);
    // Unveiling changes the chalk and the step, so both must be back at full size or the next
    // month would begin with pieces half wiped.
    EXPECT_EQ(piece(2)->chalk->width(), piece(2)->width());
    EXPECT_EQ(piece(2)->step->scale(), 1);
}

TEST_F(TownSquare, StandsStillUnderAPanel)
{
    bring(12);
    square->RefreshUI();
    run(.5);
    square->SetFreeze(true);
    run(.1);
    EXPECT_FALSE(moves());
    square->SetFreeze(false);
    EXPECT_TRUE(moves());
}

TEST_F(TownSquare, AnswersATapWhereSomethingIs)
{
    run(.5);
    const auto isMoved = [this](int number, QPointF place) {
        click(place);
        // The nudge is looked at while it is under way, as its scale is 1 again at the end. The
        // second that follows lets it finish, so that it can't be taken for the answer to the next
        // tap.
        run(.03);
        const auto* nudge = Nudge::Find(piece(number));
        const bool isMoved = nudge && nudge->scale != 1;
        run(1);
        return isMoved;
    };
    EXPECT_FALSE(isMoved(1, at(540, 1330))) << "chalk, below its number";
    bring(12);
    square->RefreshUI();
    run(.5);
    EXPECT_TRUE(isMoved(1, at(540, 1330))) << "the fountain";
    EXPECT_FALSE(isMoved(1, at(300, 1160))) << "beside it, but still in its rectangle, stands a bench";
    EXPECT_TRUE(isMoved(2, at(160, 1122)));
    EXPECT_FALSE(isMoved(12, at(540, 1700))) << "bare stones";

    QString before;
    for (int i = 0; i < 12; ++i) {
        click(at(540, 850)); // there stands Mirel
        const auto tips = stage().canvas->findChildren<UiTip*>();
        ASSERT_FALSE(tips.isEmpty());
        EXPECT_FALSE(tips.last()->text().isEmpty());
        EXPECT_NE(tips.last()->text(), before);
        before = tips.last()->text();
        run(.5);
    }
}

TEST_F(TownSquare, LetsAListTakeTheFinger)
{
    auto* list = fromText(R"(Flickable { width: 1080; height: 2160; contentWidth: 3000; contentHeight: 2160
        Item { width: 1080; height: 2160; objectName: "page"; UI_DressUp {} } })");
    run(.2);
    // The finger goes 400 to the left, but a Flickable only follows once the drag has passed a
    // threshold, so 200 is enough to show that the square has let go of it.
    drag({ 540, 1230 }, { 140, 1230 });
    EXPECT_GT(list->property("contentX").toDouble(), 200);
}
