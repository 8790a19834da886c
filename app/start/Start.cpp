#include "app/start/Start.h"
#include "app/drive/Drive.h"
#include "app/start/EngineStart.h"
#include "engine/Catalogue.h"
#include "engine/Clock.h"
#include "engine/Loop.h"
#include "engine/Single.h"
#include "engine/Stage.h"
#include "native/LocalNative.h"
#include <QCommandLineParser>
#include <QDir>
#include <QElapsedTimer>
#include <QScreen>
#include <QStandardPaths>
#include <QTimer>

static void showWindow()
{
    auto& window = stage().window;
    const QSizeF room = window.screen()->availableGeometry().size() * .94; // for the window's frame
    window.resize(Stage::design.scaled(room, Qt::KeepAspectRatio).boundedTo(Stage::design / 2).toSize());
    window.setTitle("Vantorel");
    window.show();
}

static void openFirstScreen()
{
    if (auto* sheet = catalogue().make("UIPanel_WidgetSheet", stage().canvas))
        sheet->setObjectName("UIPanel_WidgetSheet");
}

// Lets time pass as it does outside. After a hold-up the game goes on where it was.
class Heartbeat {
public:
    Heartbeat()
    {
        m_timer.setTimerType(Qt::PreciseTimer);
        QObject::connect(&m_timer, &QTimer::timeout, [this] {
            const double seconds = m_since.nsecsElapsed() / 1e9;
            m_since.start();
            loop().tick(std::min(seconds, .25));
        });
        m_since.start();
        m_timer.start(16);
    }

private:
    QTimer m_timer;
    QElapsedTimer m_since;
};

struct Options {
    QString data;
    QDateTime clock;
};

static Options readOptions(const QCoreApplication& application)
{
    const QString home = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
    const QString now = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
    QCommandLineParser parser;
    parser.addHelpOption();
    parser.addOption({ "data", "Where everything saved lives.", "folder", home });
    parser.addOption({ "drive", "Plays by commands on standard input; \"help\" lists them." });
    parser.addOption({ "clock", "With --drive: when it begins.", "time", now });
    parser.process(application);
    return { parser.value("data"), QDateTime::fromString(parser.value("clock"), Qt::ISODateWithMs) };
}

int StartGame(int count, char** arguments)
{
    const bool driven = std::find(arguments, arguments + count, std::string_view("--drive")) != arguments + count;
    EngineStart engine(count, arguments, driven ? EngineStart::Offscreen : EngineStart::Window);
    const auto options = readOptions(engine.application);
    if (!QDir().mkpath(options.data)) {
        qCritical("the folder %s can't be made", qPrintable(options.data));
        return 1;
    }
    const FaultLog faults;
    LocalNative native(options.data);
    std::optional<Drive> drive;
    std::optional<Heartbeat> heartbeat;
    if (driven) {
        drive.emplace(native, faults);
        clocks().device.set(options.clock.toMSecsSinceEpoch());
        clocks().server.set(options.clock.toMSecsSinceEpoch());
    } else
        heartbeat.emplace();

    showWindow();
    openFirstScreen();
    const int result = engine.application.exec();

    loop().clear();
    renewSingles(); // while the phone's side is still there for what they save
    return result;
}
