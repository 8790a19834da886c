/*
 * Checks helpers around the running game, from error reports and listeners to singletons, frame
 * rate, version, screen limits and screenshots. The Utilities tests read the calls that the
 * connected phone has recorded. The ScreenShots tests show a small scene, write pictures of it to
 * a temporary data folder and read the files back. Their callbacks come a frame after the packing,
 * so a test has to call write() before it looks at paths.
 */
#include "engine/data/DataFolder.h"
#include "engine/run/Pace.h"
#include "sdk/core/reports/LogUtils.h"
#include "sdk/core/reports/ScreenShotUtil.h"
#include "sdk/core/run/Error.h"
#include "sdk/core/run/GameUtil.h"
#include "sdk/core/run/SceneAttachment.h"
#include "sdk/core/run/SystemMonoEvent.h"
#include "tests/sdk/Phone.h"
#include <QGuiApplication>
#include <QTemporaryDir>

using namespace Quelto;

struct Utilities : PhoneTest {
    Utilities() { connect(); }
};

TEST_F(Utilities, AnErrorReportNamesThePlayer)
{
    // A blank id counts as unknown, and an empty message sends nothing even with an error, so five
    // calls make three reports.
    LogUtils::LogErrorToSDK("x");
    LogUtils::SetUserId("  ");
    LogUtils::LogErrorToSDK("x", Error("broken"));
    LogUtils::SetUserId("ada");
    LogUtils::LogErrorToSDK("x");
    LogUtils::LogErrorToSDK("");
    LogUtils::LogErrorToSDK("", Error("broken"));
    EXPECT_EQ(phone.asked,
        QStringList({ "logError('msg:x, uid:unknow')", "logError('msg:x, uid:unknow, e:broken ,stack:')",
            "logError('msg:x, uid:ada')" }));
}

TEST_F(Utilities, AnErrorReportThatFailsIsOneLogLine)
{
    // The report catches its own failure and leaves a single line in the log.
    phone.fails = true;
    LogUtils::LogErrorToSDK("x", Error("broken"));
    EXPECT_EQ(logged.size(), 1);
}

struct Listener : QObject {
    void count() { ++frames; }
    // Removes itself while the listeners are being called, which must not upset the walk through
    // them.
    void leave()
    {
        ++frames;
        SceneAttachment::RemoveUpdateListener(this, &Listener::leave);
    }
    void pause(bool isPaused) { pauses << isPaused; }
    int frames = 0;
    QList<bool> pauses;
};

TEST_F(Utilities, SceneAttachmentTellsFramesAndPauses)
{
    Listener steady, brief;
    SceneAttachment::AddUpdateListener(&steady, &Listener::count);
    // Adding the same listener again has no effect: three frames count 3, not 6.
    SceneAttachment::AddUpdateListener(&steady, &Listener::count);
    SceneAttachment::AddUpdateListener(&brief, &Listener::leave);
    run(3 / 60.);
    EXPECT_EQ(steady.frames, 3);
    EXPECT_EQ(brief.frames, 1);

    SceneAttachment::AddPauseListener(&steady, &Listener::pause);
    // Four states are told but the listener hears two changes, since a pause that goes on isn't
    // told again.
    for (auto state :
        { Qt::ApplicationInactive, Qt::ApplicationHidden, Qt::ApplicationSuspended, Qt::ApplicationActive })
        emit qGuiApp->applicationStateChanged(state);
    EXPECT_EQ(steady.pauses, QList<bool>({ true, false }));
}

struct Conductor : Singleton<Conductor> {};
struct Board : Singleton<Board, Node> {};

TEST_F(Utilities, ASingletonIsFoundOrMade)
{
    EXPECT_FALSE(Conductor::Exists());
    auto* conductor = Conductor::GetInstance();
    EXPECT_EQ(Conductor::GetInstance(), conductor);
    EXPECT_TRUE(conductor->isActive());
    conductor->Dispose();
    EXPECT_FALSE(Conductor::Exists());
    EXPECT_TRUE(Conductor::GetInstance()->isActive());

    // The board made first is the one that counts. Asking twice shows that the log line about the
    // second board isn't repeated.
    Board first, second;
    EXPECT_EQ(Board::GetInstance(), &first);
    EXPECT_EQ(Board::GetInstance(), &first);
    EXPECT_EQ(logged.size(), 1); // told once: there are two boards
}

TEST_F(Utilities, ASequenceNeedsNoObjectOfItsOwn)
{
    bool isDone = false;
    // A sequence needs an object to belong to; SystemMonoEvent lends itself to code that has none.
    loop().startSteps(&SystemMonoEvent::Instance(), [&]() -> Steps {
        co_await WaitSeconds { 0.1 };
        isDone = true;
    });
    run(0.2);
    EXPECT_TRUE(isDone);
}

TEST_F(Utilities, TheScreenSetsTheFrameRateWithinLimits)
{
    // Rates are held between 60 and 120, so a screen of 50 gets 60 and one of 143.9 gets 120.
    for (auto [refresh, rate] : { std::pair { 50., 60 }, { 90., 90 }, { 143.9, 120 } })
        EXPECT_EQ(GameUtil::FrameRateFor(refresh), rate);
    // The 0 makes sure that the rate checked below was set by this call.
    pace().framesPerSecond = 0;
    GameUtil::AutoCheckGameQuality();
    EXPECT_GE(pace().framesPerSecond, 60);
}

TEST_F(Utilities, TheVersionIsAskedForOnce)
{
    // The first answer is kept, so the phone sees one question for two calls.
    phone.answer = "1.2.1";
    EXPECT_EQ(GameUtil::GetVersion(), "1.2.1");
    EXPECT_EQ(GameUtil::GetVersion(), "1.2.1");
    EXPECT_EQ(phone.asked, QStringList("getConfig(9)"));
}

TEST_F(Utilities, TheScreenEndsWhereTheCanvasEnds)
{
    const QRectF world = GameUtil::GetMainCameraViewportToWorldRect();
    EXPECT_EQ(world.center(), QPointF());
    EXPECT_NEAR(world.height(), stage().canvas->height() / Stage::unit, 1e-9);
    // Points 0.1 to either side of the lower edge show that the limit lies there.
    EXPECT_TRUE(GameUtil::IsInScreen({ 0, world.bottom() - 0.1 }));
    EXPECT_FALSE(GameUtil::IsInScreen({ 0, world.bottom() + 0.1 }));
}

struct ScreenShots : GameTest {
    ScreenShots()
    {
        setDataFolder(folder.path());
        fromText("Rectangle { width: 100; height: 100; color: '#ff0000'\n"
                 "Rectangle { objectName: 'inner'; x: 50; width: 20; height: 10; color: '#00ff00' } }");
    }
    // The data folder is set back here because the temporary one is removed with the members,
    // after this body.
    ~ScreenShots() override { setDataFolder("."); }
    // The first frame draws and takes the picture, waitForDone() lets the packing threads finish
    // their files, and the second frame runs the callbacks. Without that last frame paths would
    // still be empty.
    void write()
    {
        run(1 / 60.);
        ScreenShotUtil::Packers().waitForDone();
        run(1 / 60.);
    }
    ScreenShotUtil::PathCallback keep = [this](const QString& path) { paths << path; };
    QTemporaryDir folder;
    QStringList paths;
};

TEST_F(ScreenShots, LieInTheirFolder)
{
    // The left half ends at x = 50, where the green item begins, so its centre is red. At the time
    // of the call nothing is told yet.
    ScreenShotUtil::CaptureScreenShot({ 0, 0, 50, 100 }, keep, "part");
    ScreenShotUtil::FullScreenShot(keep);
    EXPECT_EQ(paths, QStringList());
    write();
    paths.sort(); // the smaller picture may be written first
    ASSERT_EQ(paths,
        QStringList({ folder.path() + "/ScreenShot/part.png", folder.path() + "/ScreenShot/tempScreenShot.png" }));
    const QImage part(paths[0]), whole(paths[1]);
    EXPECT_EQ(part.pixelColor(part.rect().center()), QColor("#ff0000"));
    EXPECT_EQ(whole.size(), stage().window.size());
}

TEST_F(ScreenShots, ShowOneItemAlone)
{
    ScreenShotUtil::CaptureCamera(findItem(stage().canvas, "inner"), keep, "inner");
    picture(); // the window draws
    write();
    // The checks below index paths, so a missing picture has to stop the test here.
    ASSERT_EQ(paths.size(), 1);
    const QImage inner(paths[0]);
    // The picture has the item's own size and begins at its corner, wherever it lies in the scene.
    EXPECT_EQ(inner.size(), QSize(20, 10));
    EXPECT_EQ(inner.pixelColor(10, 5), QColor("#00ff00"));
}

TEST_F(ScreenShots, AFileThatCannotBeWrittenIsOneLogLine)
{
    // A device file can't hold a folder, so writing below it must fail. The callback then isn't
    // called, and the log line is the one sign of it.
    setDataFolder("/dev/null");
    ScreenShotUtil::FullScreenShot(keep);
    write();
    EXPECT_EQ(paths, QStringList());
    EXPECT_EQ(logged.size(), 1);
}
