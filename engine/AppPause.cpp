#include "engine/AppPause.h"
#include "engine/Single.h"
#include <QGuiApplication>

AppPause& appPause() { return single<AppPause>(); }

AppPause::AppPause()
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, &AppPause::follow);
    connect(qGuiApp, &QGuiApplication::aboutToQuit, this, [this] { follow(Qt::ApplicationSuspended); });
}

// A phone says one of the two, or one after the other. A window that only lost the keyboard plays on.
void AppPause::follow(Qt::ApplicationState state)
{
    const bool isOn = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
    if (std::exchange(m_isOn, isOn) != isOn)
        changed(isOn);
}
