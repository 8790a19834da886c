// How the program lets the frame loop run.
#pragma once

struct Pace {
    int framesPerSecond = 60;  // what it aims at
    double heldUp = 0;         // seconds that it left out: the game hung, or the device slept
    double sinceStart() const; // seconds of real time, those included
};
Pace& pace();
