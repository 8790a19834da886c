// A player's hand and eye for tests and for --drive: touches on the canvas, and what the window shows.
#pragma once
#include <QImage>
#include <QObject>
#include <QPointF>

void PressAt(QPointF canvas);
void MoveTo(QPointF canvas);
void ReleaseAt(QPointF canvas);
void Drag(QPointF from, QPointF to, int frames = 10); // the game runs on for so many frames

void DrawFrame();    // draws as if the window system had asked for it, which also settles Qt's lists and layouts
QImage Photograph(); // what the window shows

// Installed on a window, lets it draw only for DrawFrame() and Photograph(): nobody else is looking.
struct Curtain : QObject {
    bool eventFilter(QObject* window, QEvent* event) override;
};
