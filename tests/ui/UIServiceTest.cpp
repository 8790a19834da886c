/*
 * Opens and closes small test views on the popup layer and checks which exist, which can be seen
 * and in what order. The views are told apart by one-letter ids, so a whole stack reads as a short
 * string such as "ast".
 */
#include "ui/panels/UIService.h"
#include "tests/support/Game.h"
#include <QCoreApplication>

using namespace Quelto::UI2;

struct Views : GameTest {
    UIService& service = UIService::Instance();
    Views()
    {
        catalogue().open(QCoreApplication::applicationDirPath() + "/tests/panels.rcc");
        service.Initialize();
    }
    static UIDataBase request(
        const QString& id, UIPriority priority = UIPriority::Foreground, UIVisibleType kind = UIVisibleType::Exclude)
    {
        return { "Test_View", priority, kind, id };
    }
    void open(const UIDataBase& request) { service.Open(AUILayer::Popup, request); }
    // The request is built with the default priority and kind, also for a view that was opened
    // with others: closing has to go by the id.
    void close(const QString& id) { service.Close(AUILayer::Popup, request(id)); }
    // Holds covered views too, while seen() leaves them out.
    QList<AUIView*> all() const { return service.GetUILayer(AUILayer::Popup)->GetVisibleViews(); }
    QString seen() const // the front view is the last
    {
        QString ids;
        for (auto* view : all())
            if (view->isVisible())
                ids += view->data.UniqueId;
        return ids;
    }
};

// "a" opens at once and "b" waits. "c" doesn't wait and covers "a", so two views exist. The second
// "b" and "c" add nothing, or something would be left at the end.
TEST_F(Views, WaitUntilNoOtherIsOpenUnlessTheyAreUrgent)
{
    open(request("a", UIPriority::Enqueue));
    open(request("b", UIPriority::Enqueue));
    open(request("b", UIPriority::Enqueue));
    open(request("c"));
    open(request("c"));
    EXPECT_EQ(seen(), "c");
    EXPECT_EQ(all().size(), 2);
    close("c");
    EXPECT_EQ(seen(), "a");
    close("a");
    EXPECT_EQ(seen(), "b");
    close("b");
    EXPECT_EQ(seen(), "");
}

TEST_F(Views, AreCoveredAsTheirKindSays)
{
    open(request("a"));
    open(request("s", UIPriority::Foreground, UIVisibleType::Stand));
    open(request("t", UIPriority::Foreground, UIVisibleType::Attach));
    EXPECT_EQ(seen(), "ast");
    // "x" hides "a" and the attached "t", but not "s", which stands by itself.
    open(request("x"));
    EXPECT_EQ(seen(), "sx");
    close("x");
    EXPECT_EQ(seen(), "ast");
}

TEST_F(Views, LineUpWhileTheirLayerIsPaused)
{
    auto* popups = service.GetUILayer(AUILayer::Popup);
    popups->SetPauseEnterScheduled(true);
    open(request("a"));
    EXPECT_EQ(seen(), "");
    popups->SetPauseEnterScheduled(false);
    EXPECT_EQ(seen(), "a");
}

TEST_F(Views, AreKeptOrGoOneAFrame)
{
    for (const char* id : { "a", "b", "c" })
        open(request(id));
    // A QPointer turns null when its view is deleted, which shows the frame in which each one
    // goes.
    const QPointer<AUIView> kept = all()[0], first = all()[1], second = all()[2];
    kept->caching = true;
    service.HideAllUI();
    run(1 / 60.);
    EXPECT_TRUE(kept);
    EXPECT_FALSE(first);
    EXPECT_TRUE(second);
    run(1 / 60.);
    EXPECT_FALSE(second);
    open(request("d"));
    // The kept view is the only one in the list, so it now serves "d".
    EXPECT_EQ(all(), QList<AUIView*>({ kept }));
}

TEST_F(Views, ThatCannotBeMadeKeepNobodyWaiting)
{
    open({ "NoSuchView" });
    open(request("a", UIPriority::Enqueue));
    EXPECT_EQ(seen(), "a");
    EXPECT_EQ(logged.size(), 1);
}
