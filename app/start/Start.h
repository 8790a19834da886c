// The way from the command line to the first screen, in its order, and down again when the window closes.
#pragma once

int StartGame(int count, char** arguments); // what main() returns

// Everything that is in memory goes, as at the end of the program, and the game begins anew with what is saved. For who
// has replaced saved values as a whole, as a cloud copy does, and for a new day after a night in the phone's memory: no
// feature needs to know how to read its own once more.
// What is saved at this moment counts: nothing that the old game sets afterwards is kept.
void BeginAnew(); // once the caller has returned
bool IsBeginningAnew();
