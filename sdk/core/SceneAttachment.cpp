#include "sdk/core/SceneAttachment.h"
#include <QGuiApplication>

namespace Quelto {

SceneAttachment::SceneAttachment()
{
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, &SceneAttachment::changeTo);
}

// A window that only lost the keyboard goes on playing.
void SceneAttachment::changeTo(Qt::ApplicationState state)
{
    const bool isPaused = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
    if (std::exchange(m_isPaused, isPaused) != isPaused)
        m_paused(isPaused);
}

}
