/*
 * Sends made-up touches to the stage, and draws or photographs the window on demand. Touches come
 * in canvas units and are converted to the window's. DrawFrame sets isDrawing while it sends an
 * update request, and by that flag Curtain tells it from the requests it swallows.
 */
#include "app/drive/Hand.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include <QCoreApplication>
#include <QScopedValueRollback>

static void touch(QEvent::Type type, QPointF canvas)
{
    // The time stamp follows the loop's time in milliseconds; the 1 keeps it from being 0 at the
    // start.
    stage().touch(type, stage().canvasToWindow(canvas), quint64(loop().unscaledTime * 1000) + 1);
}

void PressAt(QPointF canvas) { touch(QEvent::MouseButtonPress, canvas); }
void MoveTo(QPointF canvas) { touch(QEvent::MouseMove, canvas); }
void ReleaseAt(QPointF canvas) { touch(QEvent::MouseButtonRelease, canvas); }

void Drag(QPointF from, QPointF to, int frames)
{
    PressAt(from);
    for (int i = 1; i <= frames; ++i) {
        MoveTo(from + (to - from) * i / frames);
        loop().tick(1 / 60.);
    }
    ReleaseAt(to);
}

static bool isDrawing = false;

void DrawFrame()
{
    // Restores the flag on every way out, also when drawing throws.
    const QScopedValueRollback drawing(isDrawing, true);
    stage().window.update();
    QEvent request(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(&stage().window, &request);
}

bool Curtain::eventFilter(QObject*, QEvent* event) { return event->type() == QEvent::UpdateRequest && !isDrawing; }

QImage Photograph()
{
    stage().window.grabWindow(); // the first picture lacks the layers
    return stage().window.grabWindow();
}
