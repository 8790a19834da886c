#include "app/start/Start.h"

int main(int count, char** arguments) { return StartGame(count, arguments); }
