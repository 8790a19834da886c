// A player's hand and eye for tests and for --drive: touches on the canvas, and what the window shows.
#pragma once
#include <QImage>
#include <QObject>
#include <QPointF>

void PressAt(QPointF canvas);
void MoveTo(QPointF canvas);
void ReleaseAt(QPointF canvas);
void Drag(QPointF from, QPointF to, int frames = 10); // takes time: that of its frames

void DrawFrame();    // as the window system would ask for it: also settles Qt's own lists and layouts
QImage Photograph(); // what the window shows

// On a window: nobody looks at it but by the two above, and it draws nothing else.
struct Curtain : QObject {
    bool eventFilter(QObject* window, QEvent* event) override;
};
