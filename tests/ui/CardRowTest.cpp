#include "tests/support/Game.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SmoothTweenItem.h"
#include "ui/widgets/scroll/SmoothTweenScrollRectExtend.h"

struct CardRow : GameTest {
    SmoothTweenScrollRectExtend* row = qobject_cast<SmoothTweenScrollRectExtend*>(
        fromText("SmoothTweenScrollRectExtend { viewWidth: 1000; spacing: 10; leftPadding: 20; rightPadding: 20 }"));
    SmoothTweenItem* card(const QByteArray& more = {})
    {
        auto* item = fromText("Rectangle { width: 200; height: 100; SmoothTweenItem { " + more + " } }");
        item->setParentItem(row);
        return item->findChild<SmoothTweenItem*>();
    }
    static QList<double> places(const QList<SmoothTweenItem*>& cards)
    {
        QList<double> places;
        for (auto* card : cards)
            places << card->item()->x();
        return places;
    }
};

TEST_F(CardRow, AShortRowStandsInTheMiddleBesideThePinnedCard)
{
    auto *pinned = card("pinLeft: true"), *a = card(), *b = card();
    row->ResetElements({ pinned, a, b }, false);
    EXPECT_EQ(places({ pinned, a, b }), QList<double>({ 20, 295, 505 }));
    EXPECT_EQ(row->width(), 1000);
    row->setProperty("viewWidth", 1200); // the window grew
    EXPECT_EQ(places({ pinned, a, b }), QList<double>({ 20, 395, 605 }));
    row->setProperty("viewWidth", 1000);
    QList<SmoothTweenItem*> many { pinned, a, b };
    while (many.size() < 6)
        many << card();
    row->ResetElements(many, false);
    EXPECT_EQ(places({ pinned, a }), QList<double>({ 20, 230 }));
    EXPECT_EQ(row->width(), 20 + 6 * 210 - 10 + 20);
}

TEST_F(CardRow, LowPinnedCardsStandOneAboveTheOther)
{
    row->setHeight(200);
    auto *a = card("pinLeft: true"), *b = card("pinLeft: true"), *c = card("pinLeft: true"), *d = card();
    row->ResetElements({ a, b, c, d }, false);
    EXPECT_EQ(places({ a, b, c }), QList<double>({ 20, 20, 230 }));
    EXPECT_GT(d->item()->x(), 430);
    EXPECT_EQ(a->item()->y(), 0);
    EXPECT_EQ(b->item()->y(), 100);
    EXPECT_EQ(c->item()->y(), 100) << "alone, it stands at the foot";
    row->ResetElements({ b, d }, false);
    EXPECT_EQ(b->item()->y(), 100);
}

TEST_F(CardRow, EveryChangeEndsWithTheCardsAtTheirPlaces)
{
    auto *a = card(), *b = card(), *c = card(), *d = card();
    QPointer<QQuickItem> gone = a->item();
    int settled = 0;
    for (auto* one : { b, c, d })
        one->settled.listen(nullptr, [&] { ++settled; });
    row->ResetElements({ a, b, c });
    run(.2);
    row->ResetElements({ c, b, d }); // while the first cards still pop in
    run(.1);
    EXPECT_EQ(c->item()->z(), 1);
    EXPECT_EQ(d->item()->scale(), 0);
    run(1);
    EXPECT_FALSE(gone);
    EXPECT_EQ(settled, 3);
    EXPECT_EQ(places({ c, b, d }), QList<double>({ 190, 400, 610 }));
    for (auto* one : { b, c, d })
        EXPECT_TRUE(one->item()->isVisible() && one->item()->scale() == 1 && one->item()->z() == 0);
}

TEST_F(CardRow, ACardThatIsKeptCanComeBack)
{
    auto *a = card(), *b = card("disableOnRemove: true");
    row->ResetElements({ a, b });
    run(1);
    row->ResetElements({ a });
    run(.1);
    row->AddTweenItem(b, 0); // the card comes back before it is quite gone
    run(1);
    EXPECT_TRUE(b->item()->isVisible());
    EXPECT_EQ(b->item()->scale(), 1);
    EXPECT_LT(b->item()->x(), a->item()->x());
}

struct TappedCard : CardRow {
    SmoothTweenItem* tapped = button("disableOnRemove: true");
    SmoothTweenItem* other = button();
    int taps = 0;

    SmoothTweenItem* button(const QByteArray& more = {})
    {
        auto* item = fromText("UiButton { width: 200; height: 100; SmoothTweenItem { " + more + " } }");
        item->setParentItem(row);
        return item->findChild<SmoothTweenItem*>();
    }
    void onTap(const QList<SmoothTweenItem*>& cards)
    {
        qobject_cast<UiButton*>(tapped->item())->onClick = [=, this] {
            ++taps;
            row->ResetElements(cards);
        };
    }
};

TEST_F(TappedCard, ThatLeavesAnswersNoSecondTap)
{
    onTap({ other });
    for (const int expected : { 1, 2 }) {
        row->ResetElements({ tapped, other }, false);
        click(tapped->item());
        run(.05);
        click(tapped->item());
        EXPECT_EQ(taps, expected);
        run(1);
    }
}

TEST_F(TappedCard, IsWholeAgainWhenTheRowMoves)
{
    onTap({ other, tapped });
    row->ResetElements({ tapped, other }, false);
    press(centerOf(tapped->item()));
    run(.2);
    release(centerOf(tapped->item()));
    run(1);
    EXPECT_EQ(tapped->item()->mapRectToItem(row, tapped->item()->boundingRect()).width(), 200);
}
