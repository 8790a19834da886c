// Leads from the command line to the first screen, and back when the window closes.
#pragma once

int StartGame(int count, char** arguments); // returns what main() returns

// Forgets everything in memory, as at the end of the program, and begins the game anew with what is saved. Made for
// callers that have replaced saved values as a whole, like a cloud copy, and for a new day after a night in the phone's
// memory: no feature needs to know how to read its values once more. What is saved at this moment counts: nothing that
// the old game sets afterwards is kept.
void BeginAnew(); // happens once the caller has returned
bool IsBeginningAnew();
