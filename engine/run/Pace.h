// How the program lets the frame loop run.
#pragma once

struct Pace {
    int framesPerSecond = 60;  // what it aims at
    int calmFrames = 30;       // and while only small things move that never end
    double heldUp = 0;         // seconds that it left out: the game hung or was put away, or the device slept
    double sinceStart() const; // seconds of real time, those included
};
Pace& pace();
