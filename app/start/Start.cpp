#include "app/start/Start.h"
#include "app/drive/Drive.h"
#include "app/start/EngineStart.h"
#include "app/start/Features.h"
#include "app/start/GameLoader.h"
#include "app/start/Heartbeat.h"
#include "app/start/PhoneDialogs.h"
#include "engine/data/Catalogue.h"
#include "engine/data/DataFolder.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/sound/Sound.h"
#include "engine/wiring/Single.h"
#include "native/LocalNative.h"
#include "sdk/bridge/BraxoSdk_Android.h"
#include "sdk/bridge/Preferences.h"
#include "sdk/core/config/ServedContent.h"
#include "sdk/core/config/WebAddresses.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QCommandLineParser>
#include <QDir>
#include <QScreen>
#include <QSocketNotifier>
#include <QStandardPaths>
#include <QThread>
#include <csignal>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

static void fitToScreen(QWindow& window)
{
    const QSizeF room = window.screen()->availableGeometry().size() * .94; // leaves room for the window's frame
    const QSizeF fits = QSizeF(window.size()).scaled(room, Qt::KeepAspectRatio).boundedTo(window.size());
    const int width = int(fits.width()) / 54 * 54; // at sizes between, Qt leaves hairlines in rounded rectangles
    window.resize(width, 2 * width);
}

struct Options {
    QString data, cloud, server;
    bool sheet, driven;
    qint64 deviceClock, serverClock; // the clocks of a driven game
};

[[noreturn]] static void refuse(const QString& why)
{
    std::fputs(qPrintable(why + '\n'), stderr);
    std::exit(1);
}

static Options readOptions(const QCoreApplication& application)
{
    const QString home = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    QCommandLineParser parser;
    parser.addHelpOption();
    parser.addOption({ "data", "Where everything saved lives.", "folder", home });
    parser.addOption(
        { "cloud", "Where the cloud lives. Several games that name one folder are phones on one cloud.", "folder" });
    parser.addOption({ "server", "Looks for newer tables and pictures there; see tools/server.", "address" });
    parser.addOption({ "sheet", "Opens the sheet of all widgets in place of the game." });
    parser.addOption({ "drive", "Plays by commands on standard input; \"help\" lists them." });
    parser.addOption({ "clock", "With --drive: when it begins, like 2026-03-01T10:00:00Z.", "time" });
    parser.process(application);

    const QString folder = parser.value("data"), clock = parser.value("clock");
    const QString cloud = parser.isSet("cloud") ? parser.value("cloud") : folder;
    const auto time = clock.isEmpty() ? QDateTime::currentDateTime() : timeFrom(clock);
    for (const auto& needed : { folder, cloud })
        if (!QDir().mkpath(needed))
            refuse("The folder " + needed + " can't be made.");
    if (!time.isValid())
        refuse("'" + clock + "' is no time like 2026-03-01T10:00:00Z.");
    const qint64 now = time.toMSecsSinceEpoch();
    return { folder, cloud, parser.value("server"), parser.isSet("sheet"), parser.isSet("drive"), now, now };
}

// If the program is ended from outside (SIGTERM, or Ctrl+C), it closes as if its window had been closed, and saves what
// isn't saved yet. Asked a second time, it ends at once.
class EndByRequest {
public:
    EndByRequest()
    {
        if (pipe2(ends, O_CLOEXEC | O_NONBLOCK))
            return;
        m_asked.emplace(ends[0], QSocketNotifier::Read);
        QObject::connect(&*m_asked, &QSocketNotifier::activated, [this] {
            m_asked->setEnabled(false);
            QCoreApplication::quit();
        });
        struct sigaction tell {};
        tell.sa_handler = [](int) { [[maybe_unused]] const auto written = write(ends[1], "", 1); };
        tell.sa_flags = int(SA_RESETHAND);
        for (const int request : { SIGTERM, SIGINT })
            sigaction(request, &tell, nullptr);
    }

private:
    static inline int ends[2]; // a pipe, since a signal's handler may do no more than write
    std::optional<QSocketNotifier> m_asked;
};

// A second game on the same folder could save nothing, so it doesn't start. The system frees the folder however this
// game ends.
static void claim(const QString& folder)
{
    const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    for (int tries = 0; flock(handle, LOCK_EX | LOCK_NB) && errno == EWOULDBLOCK; ++tries) {
        if (tries == 20)
            refuse("The game is open already.");
        QThread::msleep(50); // the game before may be about to end
    }
}

static constexpr int again = 200; // a result of the event loop that main() never returns

static bool& beginsAnew()
{
    struct Life {
        bool isOver = false;
    };
    return single<Life>().isOver;
}

void BeginAnew()
{
    Quelto::ServedContent::Instance().HasComeUp(); // tells that this start hasn't failed
    TheNativeSide()->CloseSaves(); // without this, the old game would write what it remembers over the new values
    beginsAnew() = true;
    QCoreApplication::exit(again);
}

bool IsBeginningAnew() { return beginsAnew(); }

// What the player saw last. It stands behind a game that begins anew, until that has a screen.
class LastPicture : public QQuickItem {
public:
    explicit LastPicture(QQuickWindow& window) : QQuickItem(window.contentItem()), m_picture(window.grabWindow())
    {
        setFlag(ItemHasContents);
        setSize(window.size());
        setZ(-1);
    }
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override
    {
        return imageNode(old, this, boundingRect(), "", [this] { return m_picture; });
    }

private:
    const QImage m_picture;
};

// One life of the game, from its first frame until the window closes.
static int Play(EngineStart& engine, Options& options, const FaultLog& faults, QPointer<LastPicture>& lastPicture)
{
    LocalNative native(options.data, options.cloud);
    PhoneDialogs dialogs(!options.driven);
    native.screen = &dialogs;
    SetNativeSide(&native);
    single<Quelto::BraxoSdk_Android>().CreateBridge();
    Quelto::preferences().UseFile(options.data + "/preferences.sqlite");
    std::optional<Drive> drive;
    std::optional<Heartbeat> heartbeat;
    const bool isFirst = !stage().window.isVisible(); // a game that begins anew keeps the window as the player left it
    if (options.driven) {
        clocks().device.set(options.deviceClock);
        clocks().server.set(options.serverClock);
        drive.emplace(native, faults).Listen();
    } else {
        setSound(makeSpeakers());
        if (isFirst)
            fitToScreen(stage().window);
        heartbeat.emplace();
        loop().startSteps(&native.host, []() -> Steps {
            for (;;) {
                co_await WaitSeconds { 20, true };
                co_await WaitUntil { [] { return loop().calmFor() > 0; } }; // it takes some milliseconds of a frame
                catalogue().freeMemory();
            }
        });
    }
    stage().window.setTitle("Vantorel");
    stage().window.setColor(palette().skyTop); // seen until there is a screen
    if (isFirst)
        stage().window.show(); // shown a second time, a large window would shrink
    if (!options.server.isEmpty())
        Quelto::WebAddresses::Instance().UseServer(options.server);
    if (options.sheet)
        catalogue().make("UIPanel_WidgetSheet", stage().canvas)->setObjectName("UIPanel_WidgetSheet");
    else {
        PlugInFeatures();
        auto& loader = GameLoader::Instance();
        loop().startSteps(&loader, [&loader] { return loader.StartLoading(); });
    }
    loop().after(1, &native.host, [&] { delete lastPicture; });
    const int result = engine.application.exec();

    if (result == again)
        delete std::exchange(lastPicture, new LastPicture(stage().window));
    options.deviceClock = clocks().device.now();
    options.serverClock = clocks().server.now();
    stage().keepsWindow = result == again;
    loop().clear();
    renewSingles(); // before SetNativeSide: what saves itself at its end needs the phone's side
    SetNativeSide(nullptr);
    return result;
}

int StartGame(int count, char** arguments)
{
    const auto has = [&](std::string_view option) { return std::count(arguments, arguments + count, option) > 0; };
    const bool driven = has("--drive");
    EngineStart engine(count, arguments, driven || has("--help") ? EngineStart::Offscreen : EngineStart::Window);
    auto options = readOptions(engine.application);
    claim(options.data);
    const EndByRequest endByRequest;
    const FaultLog faults;
    setDataFolder(options.data);
    QPointer<LastPicture> lastPicture;
    int result;
    do
        result = Play(engine, options, faults, lastPicture);
    while (result == again);
    return result;
}
