// Every call from the engine into game code goes through guard(): a fault costs one log line, never the frame.
#pragma once
#include <exception>

void reportFault(const char* where, const char* what);
int faultCount(); // since the program began

template <class F> bool guard(const char* where, F&& f)
{
    try {
        f();
        return true;
    } catch (const std::exception& e) {
        reportFault(where, e.what());
    } catch (...) {
        reportFault(where, "unknown exception");
    }
    return false;
}
