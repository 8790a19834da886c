#include "app/start/EngineStart.h"
#include "engine/Loop.h"
#include "engine/Node.h"
#include <cstdio>

static void explain(QtMsgType type, const QMessageLogContext&, const QString&)
{
    if (type != QtFatalMsg)
        return;
    std::fputs("The game needs a display, and none can be reached.\n", stderr);
    std::_Exit(1);
}

static int& prepare(int& count, EngineStart::Display display)
{
    qputenv("QSG_RENDER_LOOP", "basic");    // items draw on the main thread, so the shared pictures need no lock
    qputenv("QML_DISABLE_DISK_CACHE", "1"); // it knows a template by name and time: an update may keep both
    if (display == EngineStart::Offscreen)
        for (auto [name, value] : { std::pair { "QT_QPA_PLATFORM", "offscreen" }, { "QT_QUICK_BACKEND", "software" } })
            if (!qEnvironmentVariableIsSet(name))
                qputenv(name, value);
    qInstallMessageHandler(explain);
    return count;
}

EngineStart::EngineStart(int& count, char** arguments, Display display)
    : application(prepare(count, display), arguments)
{
    qInstallMessageHandler(nullptr);
    application.setApplicationName("vantorel");
    application.setApplicationDisplayName("Vantorel");
    application.setQuitOnLastWindowClosed(display == Window);
    loop().driver.install();
    TypeRegistration::runAll();
}
