// One frame of the window, drawn whole before the call returns, the way the window system would ask for it: polishing,
// scene graph, painting and showing, but no copy of the result. For benches that measure drawing.
#pragma once
#include "engine/Stage.h"
#include <QCoreApplication>
#include <QEvent>

inline void drawFrame()
{
    stage().window.update();
    QEvent request(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(&stage().window, &request);
}
