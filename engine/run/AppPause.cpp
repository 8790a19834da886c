#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include <QGuiApplication>
#include <malloc.h>

AppPause& appPause() { return single<AppPause>(); }

AppPause::AppPause()
{
    // A phone that puts the game away tells of Suspended, of Hidden, or of both in turn. A window that has only lost
    // the keyboard plays on.
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
        m_isAway = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
        look();
    });
    connect(qGuiApp, &QGuiApplication::aboutToQuit, this, [this] {
        m_isAway = true;
        look();
    });
    connect(&stage().window, &QWindow::visibilityChanged, this, &AppPause::look);
}

void AppPause::cover(std::function<void(double)> by)
{
    loop().standStill(std::move(by));
    look();
}

void AppPause::look()
{
    const bool isOn = m_isAway || loop().standsStill() || stage().window.visibility() == QWindow::Minimized;
    if (std::exchange(m_isOn, isOn) == isOn)
        return;
    constexpr double quickTap = .3; // seconds: a second tap on an advert's cross hits nothing of the game
    stage().ignoreFingers(isOn ? 0 : quickTap);
    changed(isOn);
    if (isOn)
        malloc_trim(0); // a phone that needs memory ends the game that keeps most of it
}
