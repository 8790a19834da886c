// How the program lets the frame loop run.
#pragma once

struct Pace {
    int framesPerSecond = 60;  // while somebody plays, or something moves that will end
    int calmFrames = 30;       // a second, while only small things move that never end
    int lonelyFrames = 10;     // a second, in a calm game that nobody has touched for half a minute
    double heldUp = 0;         // seconds that the loop left out: the game hung or was put away, or the device slept
    double sinceStart() const; // seconds of real time, `heldUp` included
};
Pace& pace();
