#include "app/start/Start.h"
#include "app/drive/Drive.h"
#include "app/start/EngineStart.h"
#include "app/start/Features.h"
#include "app/start/GameLoader.h"
#include "app/start/Heartbeat.h"
#include "app/start/PhoneDialogs.h"
#include "engine/Catalogue.h"
#include "engine/Clock.h"
#include "engine/DataFolder.h"
#include "engine/Loop.h"
#include "engine/Single.h"
#include "engine/Sound.h"
#include "engine/Stage.h"
#include "native/LocalNative.h"
#include "sdk/bridge/Preferences.h"
#include "sdk/core/config/WebAddresses.h"
#include "ui/widgets/paint/UiPalette.h"
#include <QCommandLineParser>
#include <QDir>
#include <QScreen>
#include <QStandardPaths>
#include <QThread>
#include <fcntl.h>
#include <sys/file.h>

static void fitToScreen(QWindow& window)
{
    const QSizeF room = window.screen()->availableGeometry().size() * .94; // the rest is for its frame
    window.resize(QSizeF(window.size()).scaled(room, Qt::KeepAspectRatio).boundedTo(window.size()).toSize());
}

struct Options {
    QString data, server;
    qint64 clock;
    bool sheet;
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
    parser.addOption({ "server", "Looks for newer tables and pictures there; see tools/server.", "address" });
    parser.addOption({ "sheet", "Opens the sheet of all widgets in place of the game." });
    parser.addOption({ "drive", "Plays by commands on standard input; \"help\" lists them." });
    parser.addOption({ "clock", "With --drive: when it begins, like 2026-03-01T10:00:00Z.", "time" });
    parser.process(application);

    const QString folder = parser.value("data"), clock = parser.value("clock");
    const auto time = clock.isEmpty() ? QDateTime::currentDateTime() : timeFrom(clock);
    if (!QDir().mkpath(folder))
        refuse("The folder " + folder + " can't be made.");
    if (!time.isValid())
        refuse("'" + clock + "' is no time like 2026-03-01T10:00:00Z.");
    return { folder, parser.value("server"), time.toMSecsSinceEpoch(), parser.isSet("sheet") };
}

// A second game on the same folder could save nothing. The system lets go of the folder however this one ends.
static void claim(const QString& folder)
{
    const int handle = open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    for (int tries = 0; flock(handle, LOCK_EX | LOCK_NB) && errno == EWOULDBLOCK; ++tries) {
        if (tries == 20)
            refuse("The game is open already.");
        QThread::msleep(50); // the one before may be about to end
    }
}

int StartGame(int count, char** arguments)
{
    const auto has = [&](std::string_view option) { return std::count(arguments, arguments + count, option) > 0; };
    const bool driven = has("--drive");
    EngineStart engine(count, arguments, driven || has("--help") ? EngineStart::Offscreen : EngineStart::Window);
    const auto options = readOptions(engine.application);
    claim(options.data);
    const FaultLog faults;
    setDataFolder(options.data);
    LocalNative native(options.data);
    PhoneDialogs dialogs(!driven);
    native.screen = &dialogs;
    SetNativeSide(&native);
    Quelto::preferences().UseFile(options.data + "/preferences.sqlite");
    std::optional<Drive> drive;
    std::optional<Heartbeat> heartbeat;
    if (driven) {
        clocks().device.set(options.clock);
        clocks().server.set(options.clock);
        drive.emplace(native, faults).Listen();
    } else {
        setSound(makeSpeakers());
        fitToScreen(stage().window);
        heartbeat.emplace();
    }
    stage().window.setTitle("Vantorel");
    stage().window.setColor(palette().skyTop); // until there is a screen
    stage().window.show();
    if (!options.server.isEmpty())
        Quelto::WebAddresses::Instance().UseServer(options.server);
    if (options.sheet)
        catalogue().make("UIPanel_WidgetSheet", stage().canvas)->setObjectName("UIPanel_WidgetSheet");
    else {
        PlugInFeatures();
        auto& loader = GameLoader::Instance();
        loop().startSteps(&loader, [&loader] { return loader.StartLoading(); });
    }
    const int result = engine.application.exec();

    loop().clear();
    renewSingles(); // while the phone's side is still there for what they save
    SetNativeSide(nullptr);
    return result;
}
