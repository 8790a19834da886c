#include "app/drive/Hand.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include <QCoreApplication>
#include <QMouseEvent>

static void send(QEvent::Type type, QPointF canvas, Qt::MouseButton button, Qt::MouseButtons held)
{
    auto& window = stage().window;
    const QPointF point = stage().canvas->mapToScene(canvas);
    QMouseEvent event(type, point, window.mapToGlobal(point), button, held, Qt::NoModifier);
    event.setTimestamp(quint64(loop().unscaledTime * 1000) + 1);
    QCoreApplication::sendEvent(&window, &event);
}

void PressAt(QPointF canvas) { send(QEvent::MouseButtonPress, canvas, Qt::LeftButton, Qt::LeftButton); }
void MoveTo(QPointF canvas) { send(QEvent::MouseMove, canvas, Qt::NoButton, Qt::LeftButton); }
void ReleaseAt(QPointF canvas) { send(QEvent::MouseButtonRelease, canvas, Qt::LeftButton, Qt::NoButton); }

void Drag(QPointF from, QPointF to, int frames)
{
    PressAt(from);
    for (int i = 1; i <= frames; ++i) {
        MoveTo(from + (to - from) * i / frames);
        loop().tick(1 / 60.);
    }
    ReleaseAt(to);
}

void DrawFrame()
{
    stage().window.update();
    QEvent request(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(&stage().window, &request);
}

QImage Photograph()
{
    stage().window.grabWindow(); // layers are missing from the first one
    return stage().window.grabWindow();
}
