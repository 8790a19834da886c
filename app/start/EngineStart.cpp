#include "app/start/EngineStart.h"
#include "engine/run/Loop.h"
#include "engine/scene/Node.h"
#include <QFile>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQuickWindow>
#include <QThreadPool>
#include <cstdio>
#include <malloc.h>

static void explain(QtMsgType type, const QMessageLogContext&, const QString&)
{
    if (type != QtFatalMsg)
        return;
    std::fputs("The game needs a display, and none can be reached.\n", stderr);
    std::_Exit(1);
}

static int& prepare(int& count, EngineStart::Display display)
{
    // Frames take and free pictures of the whole screen: new memory for each would take longer than to paint it.
    mallopt(M_MMAP_THRESHOLD, 4 << 20);
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
    mallopt(M_ARENA_MAX, 1); // one heap for all threads: each that unpacks pictures would keep as much for itself
    qputenv("QSG_RENDER_LOOP", "basic");    // items draw on the main thread, so the shared pictures need no lock
    qputenv("QML_DISABLE_DISK_CACHE", "1"); // the cache knows a template by name and time, and an update may keep both
    if (display == EngineStart::Offscreen)
        for (auto [name, value] : { std::pair { "QT_QPA_PLATFORM", "offscreen" }, { "QT_QUICK_BACKEND", "software" } })
            if (!qEnvironmentVariableIsSet(name))
                qputenv(name, value);
    qInstallMessageHandler(explain);
    return count;
}

// Desktops only: on phones and small boards, nearly each make of graphics card has a device file of its own name.
static bool lacksGraphicsDriver()
{
#if defined(Q_PROCESSOR_X86) && !defined(Q_OS_ANDROID)
    constexpr const char* drivers[] { "/dev/dri", "/dev/nvidiactl", "/dev/dxg" };
    return std::ranges::none_of(drivers, [](const char* file) { return QFile::exists(file); });
#else
    return false;
#endif
}

// Without a graphics card the system only imitates one, and Qt draws the same with a tenth of the work.
static bool hasGraphicsCard()
{
    if (lacksGraphicsDriver())
        return false; // asking OpenGL takes a tenth of a second, and 50 MB for the compiler of an imitated card
    constexpr const char* played[] { "llvmpipe", "softpipe", "swrast", "software" };
    QOpenGLContext context;
    QOffscreenSurface surface;
    surface.create();
    if (!context.create() || !context.makeCurrent(&surface))
        return false;
    const auto* name = reinterpret_cast<const char*>(context.functions()->glGetString(GL_RENDERER));
    return std::none_of(std::begin(played), std::end(played),
        [renderer = QByteArray(name).toLower()](const char* one) { return renderer.contains(one); });
}

EngineStart::EngineStart(int& count, char** arguments, Display display)
    : application(prepare(count, display), arguments)
{
    qInstallMessageHandler(nullptr);
    if (!qEnvironmentVariableIsSet("QT_QUICK_BACKEND") && !hasGraphicsCard())
        QQuickWindow::setSceneGraphBackend("software");
    QThreadPool::globalInstance()->setMaxThreadCount(1); // Qt wakes all threads for each painting, however small
    application.setApplicationName("vantorel");
    application.setApplicationDisplayName("Vantorel");
    application.setQuitOnLastWindowClosed(display == Window);
    loop().driver.install();
    TypeRegistration::runAll();
}
