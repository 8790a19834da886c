// Brings Qt and the engine up, once in a process: the same for the game, the test programs and the benches.
#pragma once
#include <QGuiApplication>

class EngineStart {
public:
    enum Display { Window, Offscreen }; // Offscreen: no window system, no graphics card, unless the environment says so
    EngineStart(int& count, char** arguments, Display display);

    QGuiApplication application;
};
