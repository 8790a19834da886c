// The way from the command line to the first screen, in its order, and down again when the window closes.
#pragma once

int StartGame(int count, char** arguments); // what main() returns
