// Runs one or more steps of the start. A step that fails costs a line in the log and one in the phone's error log, both
// with its name, and the start goes on.
#pragma once
#include <initializer_list>

struct Loader {
    const char* name;
    void (*load)();
};
void LoadGroup(std::initializer_list<Loader> loaders);
