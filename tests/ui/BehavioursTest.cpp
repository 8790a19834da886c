// The small things that stand inside others: countdowns, motions, what keeps clear of the screen's edges.
#include "base/PlayGameTimeManager.h"
#include "engine/run/Clock.h"
#include "tests/support/SavedGame.h"
#include "ui/panels/TextTipSystem.h"
#include "ui/panels/UISystem.h"
#include "ui/panels/UI_Nosignal.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/layout/ScreenInsets.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTip.h"

struct Behaviours : GameTest {
    static QRectF seen(const QQuickItem* item) { return item->mapRectToItem(stage().canvas, item->boundingRect()); }
};

TEST_F(Behaviours, ATextTipCanBeReadWhereverItRises)
{
    const auto tips = [] { return UISystem::Instance().GetUIParent(UIShowLayer::Dialog)->childItems(); };
    const QRectF screen({}, stage().canvas->size());
    for (const QPointF corner : { screen.topLeft(), screen.topRight(), screen.bottomLeft(), screen.bottomRight() }) {
        TextTipSystem::Instance().ShowTip(
            stage().canvasToWorld(corner), "You have all the energy that you can carry.", TextTipColorType::Red);
        ASSERT_EQ(tips().size(), 1); // the tip before has made room
        for (const double seconds : { .5, 1., .4 }) {
            run(seconds);
            EXPECT_TRUE(screen.contains(seen(tips().first())));
            EXPECT_EQ(tips().first()->opacity(), 1);
        }
    }
    run(1);
    EXPECT_EQ(tips().size(), 0);

    TextTipSystem::Instance().ShowTip({ 0, 1 }, "Watch the film first", TextTipColorType::Yellow);
    const double from = seen(tips().first()).center().y();
    EXPECT_EQ(from, stage().worldToCanvas({ 0, 1 }).y());
    run(.6);
    EXPECT_NEAR(seen(tips().first()).center().y(), from - 100, 1e-6);
    picture("text-tip");
    for (int i = 0; i < 8; ++i) { // quick taps on what can't be had
        TextTipSystem::Instance().ShowTip({ 0, 1 }, "Watch the film first", TextTipColorType::Yellow);
        run(.1);
    }
    EXPECT_EQ(tips().first()->opacity(), 1);
}

struct Clock : Behaviours {
    QQuickItem* label = fromText("UiTag { text: clock.text; ClockItem { id: clock } }");
    ClockItem* clock = label->findChild<ClockItem*>();
    QString shown() const { return label->property("text").toString(); }
};

TEST_F(Clock, CountsDownAndTellsItsEndOnce)
{
    int ended = 0;
    clock->SetEndSecond(63, true, [&] { ++ended; });
    run(3);
    EXPECT_EQ(shown(), "1m 3s");
    clock->StartTime();
    run(3.1);
    EXPECT_EQ(shown(), "1m 0s");
    clock->SetEndSecond(3, false, [&] { ++ended; }); // a clock that is set anew still loses one second at a time
    EXPECT_EQ(shown(), "2s");
    run(1.1);
    EXPECT_EQ(shown(), "1s");
    run(5);
    EXPECT_EQ(shown(), "0");
    EXPECT_EQ(ended, 1);

    clock->SetEndSecond(2, false, [&] { ++ended; });
    clock->CleanCB();
    run(5);
    EXPECT_EQ(ended, 1);
}

TEST_F(Clock, WhoseEndBeginsTheNextRoundGoesOn)
{
    int rounds = 0;
    std::function<void()> next = [&] {
        ++rounds;
        clock->SetEndSecond(3, false, next);
    };
    next();
    run(4.1);
    EXPECT_EQ(rounds, 3);
    EXPECT_EQ(shown(), "2s");
}

TEST_F(Clock, FollowsAMoment)
{
    clocks().server.release(); // follows the phone's clock until the server has told the time
    clocks().device.set(timeFrom("2026-03-01T10:00:00Z").toMSecsSinceEpoch());
    clock->RefreshEndTime(timeFrom("2026-03-02T11:00:01Z"));
    EXPECT_EQ(shown(), "1d 1h");
    clock->RefreshEndTime(timeFrom("2026-03-01T10:00:03Z"));
    run(1.1);
    EXPECT_EQ(shown(), "2s");
    run(3);
    EXPECT_EQ(shown(), "--:--");
    clock->RefreshEndTime({});
    EXPECT_EQ(shown(), "--:--");

    TimeManager::TryExcuteWithServerUtc([] {});
    clocks().device.set(timeFrom("2026-03-05T10:00:00Z").toMSecsSinceEpoch()); // the player turns the phone's clock
    clock->RefreshEndTime(timeFrom("2026-03-05T11:00:00Z"), TimeManager::UtcNow);
    EXPECT_EQ(shown(), "1h 0m");
    clock->RefreshEndTime(timeFrom("2026-03-05T11:00:00Z"));
    EXPECT_EQ(shown(), "4d 0h");
}

TEST_F(Behaviours, ADotAsksOnceASecondWhileItCanBeSeen)
{
    auto* owner = fromText("Item { UiDot { RedPoint {} } }");
    auto* dot = qobject_cast<UiDot*>(owner->childItems()[0]);
    auto* point = dot->findChild<RedPoint*>();
    EXPECT_FALSE(point->IsShown()) << "nobody has told it what to ask";
    int letters = 0, asked = 0;
    point->Ask([&] {
        ++asked;
        return letters ? QString::number(letters) : QString();
    });
    letters = 3;
    run(1.1);
    EXPECT_TRUE(point->IsShown());
    EXPECT_EQ(dot->text(), "3");
    letters = 0;
    run(1.1);
    EXPECT_FALSE(point->IsShown());

    owner->setVisible(false);
    asked = 0;
    letters = 1;
    run(5);
    EXPECT_EQ(asked, 0);
    owner->setVisible(true);
    EXPECT_TRUE(point->IsShown()) << "at once";
}

TEST_F(Behaviours, ADotBouncesWhereSomethingWaits)
{
    struct Case {
        const char *point, *answer;
        bool bounces;
    };
    for (const auto& [point, answer, bounces] : {
             Case { "RedPoint {}", "!", true },
             Case { "RedPoint {}", "", false },
             Case { "RedPoint { bounces: false }", "!", false },
         }) {
        auto* dot = fromText(QByteArray("UiDot { ") + point + " }");
        dot->findChild<RedPoint*>()->Ask([=] { return answer; });
        const QRectF rest = seen(dot);
        run(.2);
        EXPECT_EQ(seen(dot) != rest, bounces) << point << answer;
        destroyItem(dot);
    }
}

TEST_F(Behaviours, RoomsKeepClearOfNotchFootAndBanner)
{
    auto* top = fromText("UI_NotchAdapter {}");
    auto* foot = fromText("UI_BottomAdapter {}");
    auto* column = fromText("UI_LayOutFix { f_Top: 10; bottomPadding: 20; spacing: 5; addAdapter: true;"
                            " Item { width: 9; height: 100 } Item { width: 9; height: 200; visible: false }"
                            " Item { width: 9; height: 300 } }");
    const double height = stage().canvas->height();
    for (const double pixels : { 0, 30, 30, 0, 45 }) { // the result doesn't depend on the insets before
        stage().setInsets({ 0, pixels, 0, 2 * pixels });
        ScreenInsets::Instance().SetBanner(pixels);
        column->ensurePolished();
        const double taken = pixels / stage().scale();
        EXPECT_EQ(seen(top), QRectF(0, taken, 1080, height - taken));
        EXPECT_EQ(seen(foot), QRectF(0, 0, 1080, height - 3 * taken));
        EXPECT_EQ(column->height(), 10 + 100 + 5 + 300 + 20 + taken);
    }
    stage().setInsets({});
}

TEST_F(Behaviours, PaintedScenesCoverEveryScreen)
{
    auto* scene = fromText("AutoScreenScale {}");
    for (const QSize window : { QSize(540, 1080), { 540, 960 }, { 540, 1170 }, { 810, 1080 } }) {
        stage().window.resize(window);
        const QRectF screen({}, stage().canvas->size());
        EXPECT_TRUE(seen(scene).adjusted(-.01, -.01, .01, .01).contains(screen));
        EXPECT_TRUE(qFuzzyCompare(seen(scene).width(), screen.width())
            || qFuzzyCompare(seen(scene).height(), screen.height())); // the scene is no larger than it must be
    }
    stage().window.resize(540, 1080);
}

TEST_F(Behaviours, MotionsEndWhereTheyBegan)
{
    struct Case {
        const char* kind;
        double extreme; // seconds until the motion has gone furthest
        QRectF then;    // an item of 100 x 100 at 0, 0
        double round;   // seconds until the item is back
    };
    for (const auto& [kind, extreme, then, round] : {
             Case { "AutoTweenScale", 1, { -10, -10, 120, 120 }, 2 },
             Case { "DelayAutoTweenScale", 1.125, { -5, -5, 110, 110 }, 1.5 },
             Case { "UIButtonScale", 1.9, { -5, -5, 110, 110 }, 2.6 },
             Case { "LightingAnimation", 1, { 0, 20, 100, 100 }, 1.293 },
             Case { "RedPointAnimation", .4, { 0, 10, 100, 80 }, 1.7 },
         }) {
        SCOPED_TRACE(kind);
        auto* item = fromText(QByteArray("TouchItem { width: 100; height: 100; ") + kind + " {} }");
        const auto isAt = [&](QRectF place) {
            const QRectF now = seen(item);
            return std::abs(now.top() - place.top()) < .5 && std::abs(now.width() - place.width()) < .5
                && std::abs(now.height() - place.height()) < .5;
        };
        loop().run(extreme, .005);
        EXPECT_TRUE(isAt(then)) << seen(item).y() << ' ' << seen(item).width() << ' ' << seen(item).height();
        loop().run(round - extreme, .005);
        EXPECT_TRUE(isAt({ 0, 0, 100, 100 })) << seen(item).y() << ' ' << seen(item).width();
        run(.3);
        item->setVisible(false);
        EXPECT_EQ(seen(item), QRectF(0, 0, 100, 100));
        destroyItem(item);
    }
}

TEST_F(Behaviours, AButtonBreathesUntilItIsPressed)
{
    auto* button = fromText("TouchItem { width: 100; height: 100; UIButtonScale {} }");
    run(1.8);
    EXPECT_GT(seen(button).width(), 101);
    click(button);
    run(1);
    EXPECT_EQ(seen(button).width(), 100);
    run(.9);
    EXPECT_EQ(seen(button).width(), 100);
}

TEST_F(Behaviours, WhatIsHeldFadesAndComesBack)
{
    auto* item = fromText("CanvasGroupClickFade { width: 100; height: 100 }");
    press(centerOf(item));
    run(.25);
    EXPECT_NEAR(item->opacity(), .5, .05);
    run(1);
    EXPECT_EQ(item->opacity(), 0);
    release(centerOf(item));
    run(.6);
    EXPECT_EQ(item->opacity(), 1);
}

TEST_F(Behaviours, ATipClosesWhenSomethingElseIsTouched)
{
    auto* tip = fromText("Item { x: 100; y: 100; width: 300; height: 200; PanelTipScale {} }");
    for (int round = 0; round < 2; ++round) {
        run(.3);
        click(QPointF(390, 290));
        run(.3);
        EXPECT_TRUE(tip->isVisible());
        EXPECT_EQ(tip->scale(), 1);
        click(QPointF(500, 500));
        click(QPointF(500, 600));
        EXPECT_TRUE(tip->isVisible());
        run(.3);
        EXPECT_FALSE(tip->isVisible());
        tip->setVisible(true);
    }
}

TEST_F(Behaviours, NoSignalIsToldAndClosed)
{
    for (const bool byCross : { true, false }) {
        UISystem::Instance().ShowUI(UIPanelDataBase("UI_Nosignal", UIShowLayer::Dialog));
        run(1);
        auto* panel = UISystem::Instance().IsFirstUI<UI_Nosignal>("UI_Nosignal");
        ASSERT_TRUE(panel);
        picture("no-signal");
        click(byCross ? findItem(panel, "close") : panel->btnOK);
        run(1);
        EXPECT_FALSE(UISystem::Instance().HasUI());
    }
}

struct FirstDay : SavedGameTest {};

TEST_F(FirstDay, HasNoAdverts)
{
    const auto make = [this] {
        return fromText("Item { Item { objectName: 'film'; ADIgnoreComponent { go_replace: gift } }"
                        " Item { id: gift; objectName: 'gift'; visible: false } }");
    };
    setClocks("2026-03-01T10:00:00Z");
    PlayGameTimeManager::Instance().SetFirstGame();
    auto* first = make();
    EXPECT_FALSE(findItem(first, "film")->isVisible());
    EXPECT_TRUE(findItem(first, "gift")->isVisible());
    setClocks("2026-03-02T10:00:01Z");
    auto* second = make();
    EXPECT_TRUE(findItem(second, "film")->isVisible());
    EXPECT_FALSE(findItem(second, "gift")->isVisible());
}
